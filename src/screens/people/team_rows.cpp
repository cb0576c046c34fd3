/*
 * Fills the rows of the team screens' lists and puts their level texts together. Labels are looked
 * up by name and left out if a row has none, so that rows of different layouts can share these
 * functions.
 */
#include "screens/people/team_rows.h"

#include "core/system_func.h"
#include "logic/role/job.h"
#include "logic/role/rebirth_level.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

namespace {

// The cast gives null both for a missing node and for one that isn't a label, and then nothing is
// written.
void write(const Node& row, const char* name, std::string text) {
    if (auto* label = dynamic_cast<Label*>(row.seek(name))) label->setText(std::move(text));
}

std::string levelAlone(int level) { return std::to_string(level) + getLayoutString("common", "level"); }

} // namespace

void showTeamMember(const Node& row, const TeamMember& member) {
    write(row, "Label_Name", member.name);
    write(row, "Label_JobAndLvl", isJob(member.job) ? jobName(member.job) : "");
    write(row, "Label_JobAndLvl_0", rebirthLevelText(member.reborn, member.level));
    if (Node* mark = row.seek("Image_TeamLeader")) mark->setVisible(member.teamleader == 1);
    auto* portrait = dynamic_cast<Image*>(row.seek("Image_Role"));
    // For an unknown job the portrait stays as it is in the layout.
    if (portrait && isJob(member.job))
        portrait->setPicture(format("data-a/ui/unplist/team_%s%s.png", member.gender == 2 ? "nv" : "nan",
                                    jobInPictures(member.job)));
}

void showHeadCount(Label& label, int members) {
    label.setText(format("%d/%d", members, teamPlaces));
    // Sets no colour below the limit, so it expects a label that still has its original one.
    if (members >= teamPlaces) label.setColour({255, 0, 0});
}

void showListedPlayer(const Node& row, const ListedPlayer& player) {
    write(row, "Label_Name", player.name);
    // Two rebirths and level 65 give "2转65级". Without a rebirth only "65级" is shown, unlike in
    // teamLevelText().
    write(row, "Label_Level",
          player.reborn > 0 ? teamLevelText(player.reborn, player.level) : levelAlone(player.level));
    write(row, "Label_Job", isJob(player.job) ? jobName(player.job) : "");
}

std::string teamLevelText(int reborn, int level) {
    return std::to_string(reborn) + SystemFunc::getString("team_panel_team_zhuan") + levelAlone(level);
}

bool isTeamNotice(const Event& event) {
    return event.is("msg_change", "HandleMessageTeamInfoNotifyEx") ||
           event.is("msg_change", "HandleMessageTeamInfoUpdNotifyEx") ||
           event.is("msg_change", "HandleMessageTeamInfoRmvNotify");
}
