#pragma once

#include "core/enums.h"
#include "logic/role/hero_data.h"

// The posts in a guild. Their numbers don't follow their ranks: an elder (4) ranks above an elite (3).
struct GuildPost {
    const char* colour; // a key of g_get_color
    int rank;
    const char* inHistory; // its name in the guild's history; "" if it doesn't occur there
};

inline GuildPost guildPost(std::int64_t post) {
    constexpr GuildPost posts[] = {{"l", 0, "会员"}, {"d", 5, "新会长"}, {"o", 4, "副会长"},
                                   {"g", 2, "精英"}, {"b", 3, "元老"},   {"r", 1, ""}};
    return post >= 0 && post < std::ssize(posts) ? posts[post] : GuildPost{"l", 1, ""};
}

inline constexpr int viceMasterPost = 2, elitePost = 3, elderPost = 4;

inline std::int64_t ownGuildPost() { return HeroData::getProp(EntityProp::attr_guild_post); }
inline bool leadsGuild() {
    return ownGuildPost() == GuildProp::post_master || ownGuildPost() == viceMasterPost;
}
inline std::int64_t ownContribution() { return HeroData::getProp(EntityProp::attr_guild_contribution); }
