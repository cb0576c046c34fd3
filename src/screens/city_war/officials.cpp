// Shows who holds the city and its posts. The city's master fills a post in a dialog.
#include "core/audio_func.h"
#include "core/layout_func.h"
#include "core/vlnotification.h"
#include "logic/activity/instances.h"
#include "logic/events/event_counter.h"
#include "logic/guild/city_war.h"
#include "logic/guild/guild_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "screens/figures/figure.h"
#include "screens/guild/guild_rows.h"
#include "screens/parts/follow.h"
#include "screens/parts/look_fetcher.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

using namespace HeroModelType;

// Shared by both screens below: one redraws the post, the other closes its dialog. Failed answers
// count for neither.
bool isAppointment(const Event& event) {
    return event.is("msg_finish", "HandleMessageGuildGCZSetJobResponse") && hasSucceeded(event);
}

// The post's property is part of the kind, so that requests for different posts can be told apart
// when an answer comes.
RequestKind appointmentTo(int post) { return {Network::MsgGuildGCZSetJobRequest, {cityPostProperty(post)}}; }

// A post's world data holds the player's id in X and the name in S.
std::int64_t holderOfPost(int post) { return getWorldDataX(cityPostProperty(post)); }

// Needs both a name and a Z that isn't negative. An id alone, which is enough to fetch looks,
// doesn't make a post count as held here.
bool isHeld(int post) {
    return !getWorldDataS(cityPostProperty(post)).empty() && getWorldDataZ(cityPostProperty(post)) >= 0;
}
// The master can't appoint while the event's state is 1, so the buttons come and go with that
// state as well as with the role.
bool appoints() { return isCityMaster() && eventState(EID::gcz) != 1; }

// Names, buttons and figures of the posts are drawn by refreshUnit(). It runs for the whole set
// when the chain of fetches ends or the owner changes, and for a single post after an appointment.
class LongChengHegemonyPanel final : public Screen {
public:
    explicit LongChengHegemonyPanel(const OpenArgs& open) : Screen(open) {
        showNextSiege(find<Label>("Label_28"));
        find<Button>("Button_Go").onTap(enterSiege);
        followNumber(find<Label>("Label_2_1"), daysCityHeld);
        for (int post = 1; post <= cityPosts; ++post) {
            // Has to come before the first refreshUnit(), which looks up the label added here by
            // its name.
            addNameLabel(unit(post));
            find<Button>("Button_Set", &unit(post)).onTap([this, post] {
                addPopup(*this, "LongChengSetPanel", {post});
            });
        }
        showGuild();
        collectFrom(1);
        follow(*this, appoints, [this] {
            for (int post = 1; post <= cityPosts; ++post) offerAppointment(post);
        });
        // Of the posts, just the first is watched. A change to another one is drawn when the
        // answer to an appointment arrives.
        follow(
            *this,
            [] { return std::tuple(holdingGuild(), holderOfPost(1), getWorldDataS(cityPostProperty(1))); },
            [this] { showOwner(); }, 1);
    }

    void onEvent(const Event& event) override {
        // Passes events on to the fetcher, which the callbacks given to fetch() depend on.
        fetcher.handleEvent(event);
        if (isAppointment(event)) showAppointed();
        if (event.is("msg_finish", "HandleMessageMapTransferNotify") && hasSucceeded(event))
            AudioFunc::playSound(SoundEffect::transmit);
    }

private:
    // The defaults, a basic body and no weapon, dress a holder whose data couldn't be loaded.
    struct Looks {
        std::string body = modelOfRole(Type_Cloth, -1, 0), weapon{};
    };

    static void enterSiege() {
        // A player in this event gets a red note and stays here: neither the entry request nor the
        // closing message is sent.
        if (HeroData::isInEvent(EID::mnhs))
            return vlnotification::addNote({{"押镖过程中无法参与攻城活动！", {}}}, noteType::CENTER_TIP_RED);
        sendEntry(instanceRequest(EID::gcz));
        uiMessage("closeLongHegemonyPanel");
    }

    // Centres the label below the title: a title 200 wide puts it at x 100, 20 under the lower
    // edge.
    static void addNameLabel(Widget& title) {
        Node& label = title.addChild(LayoutFunc::getLabelTTF("guild", "guildLongchengName"));
        label.setName("Label_Holder");
        label.setPosition({title.size().w / 2, -20});
    }

    void onOpened() override { requestAllianceCount(); }

    void showGuild() {
        const auto guild = holdingGuild();
        find<Label>("Label_day").setVisible(guild.has_value());
        find<Label>("Label_GuildName").setText(guild.value_or(noGuild));
        // Without a holding guild the posts are disabled as well as the day label hidden.
        for (int post = 1; post <= cityPosts; ++post) unit(post).setEnabled(guild.has_value());
    }

    // The names are known at once, but the looks have to be fetched.
    void showOwner() {
        showGuild();
        refreshUnits();
        // Clears the fetcher first, because collectFrom() starts a new chain from post 1.
        fetcher.clear();
        collectFrom(1);
    }

    // The posts are drawn together, once the last holder has been fetched.
    void collectFrom(int post) {
        while (post <= cityPosts && holderOfPost(post) <= 0) ++post;
        // Fetches one holder at a time and goes on from the callback. With three posts of which 1
        // and 3 are held, it fetches 1, skips 2, fetches 3, and then collectFrom(4) draws them.
        if (post <= cityPosts) return fetch(post, [this, post] { collectFrom(post + 1); });
        refreshUnits();
    }

    void refreshUnits() {
        for (int post = 1; post <= cityPosts; ++post) refreshUnit(post);
    }

    void showAppointed() {
        if (!answeredRequest()) return collectFrom(1); // too late to tell which post it was
        // Finds the post by comparing the answered request with the one that each post would have
        // sent. Then just that holder's looks are fetched and that post is drawn.
        for (int post = 1; post <= cityPosts; ++post)
            if (answersRequest(appointmentTo(post))) fetch(post, [this, post] { refreshUnit(post); });
    }

    void fetch(int post, Callback then) {
        // The id is captured here, because the post may have changed hands by the time the answer
        // comes. The looks are then still stored under the player they belong to.
        const std::int64_t holder = holderOfPost(post);
        fetcher.fetch(holder, [this, holder, then](bool isLoaded) {
            // Copies the looks before then() runs, since that may draw them or start the fetch of
            // another player.
            looks[holder] = isLoaded ? Looks{modelOfViewed(Type_Cloth), modelOfViewed(Type_Weapon)} : Looks{};
            then();
        });
    }

    void refreshUnit(int post) {
        offerAppointment(post);
        find<Label>("Label_Holder", &unit(post))
            .setText(isHeld(post) ? getWorldDataS(cityPostProperty(post)) : "");
        showHeroModel(post);
    }

    // A vacant post shows the "empty" label to those who can't appoint and the button to the one
    // who can. Post 1 differs from the rest: once it is held, its button remains visible but can't
    // be used.
    void offerAppointment(int post) {
        find<Label>("Label_Empty", &unit(post)).setVisible(!isHeld(post) && !appoints());
        auto& set = find<Button>("Button_Set", &unit(post));
        set.setVisible(appoints());
        setUsableWithPicture(set, post != 1 || !isHeld(post));
    }

    void showHeroModel(int post) {
        auto& place = find<Panel>(format("Panel_Model%d", post));
        // The old figure goes first, so a vacated post ends up bare and a new holder doesn't stand
        // on top of the last one.
        place.removeChildren();
        if (!isHeld(post)) return;
        auto& figure = place.add<Figure>();
        // For a player who hasn't been fetched yet, the map adds an entry with the default looks,
        // so the figure wears the basic body for now.
        const Looks& worn = looks[holderOfPost(post)];
        figure.wear(Type_Cloth, worn.body);
        figure.wear(Type_Weapon, worn.weapon);
    }

    Widget& unit(int post) { return find<Widget>(format("Image_Title%d", post)); }

    // Reads the layout's own text while the members are initialised, before the constructor's body
    // lets showGuild() overwrite it.
    const std::string noGuild = find<Label>("Label_GuildName").text();
    LookFetcher fetcher{*this, 0};
    // Keeps looks by player rather than by post, so they still fit after the posts are handed
    // round.
    std::map<std::int64_t, Looks> looks; // by player
};

// Lists the guild's members for one post. The ids are gathered at once, a timer turns them into
// rows, and the agree button sends the chosen id.
class LongChengSetPanel final : public Screen {
public:
    explicit LongChengSetPanel(const OpenArgs& open)
        : Screen(open), post(static_cast<int>(open.value(1).num())) {
        for (int row = 1, rows = GuildData::getGuildMemberCnt(); row <= rows; ++row)
            members.push_back(GuildData::getGuildMemberPID(row));
        // Adds one row per tick to spread the work: 100 members take about three seconds. The tick
        // after the last row stops the timer, as does the first tick of an empty guild.
        timer = every(0.03, [this] {
            if (list.items().size() < members.size())
                addRow();
            else
                stop(timer);
        });
        closeOnTap("Button_Close");
        find<Button>("Button_Agree").onTap([this] {
            // Until the first row has been added there is nobody to appoint, and a tap sends
            // nothing.
            if (selection.hasRow())
                sendRequest(
                    Message(Network::MsgGuildGCZSetJobRequest).int16(cityPostProperty(post)).int64(chosen));
        });
    }

    void onEvent(const Event& event) override {
        // The answer is checked against this dialog's own post before it closes.
        if (isAppointment(event) && mayAnswer(appointmentTo(post))) close();
    }

private:
    void addRow() {
        using namespace GuildData;
        // The number of rows so far is the index of the next member, so it must be read before
        // addItem() raises it.
        const Number member = members[list.items().size()];
        Widget& row = list.addItem();
        find<Label>("Label_Name", &row).setText(getGuildMemberNameByPID(member));
        find<Label>("Label_Level", &row)
            .setText(format(getLayoutString("common", "rebornAndLvl"), getGuildMemberRebornByPID(member),
                            getGuildMemberLevelByPID(member)));
        find<Label>("Label_Job", &row)
            .setText(getLayoutString("common", format("job%d", getGuildMemberJobByPID(member))));
        selection.offer(row, [this, member] { chosen = member; });
        // The first row is selected from the start, with chosen set beside it, so the button has a
        // member before the player picks one. Later rows leave the selection alone.
        if (selection.hasRow()) return;
        selection.select(row);
        chosen = member;
    }

    const int post;
    ListView& list = find<ListView>("ListView_Name");
    std::vector<std::int64_t> members;
    RowSelection selection;
    std::int64_t chosen = 0;
    int timer = 0;
};

const ScreenOf<LongChengHegemonyPanel> officials{"LongChengHegemonyPanel"};
const ScreenOf<LongChengSetPanel> appointment{"LongChengSetPanel"};

} // namespace
