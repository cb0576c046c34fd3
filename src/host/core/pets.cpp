/*
 * Supplies the pet widgets and feeding prices of the core. Texts from the tables are written into
 * loaded layouts, and labels or lists that a layout lacks are skipped. The model picture and the
 * skill tip are attached here, whereas the stall panel goes to the caller, who owns it.
 */
#include "core/pets.h"

#include "core/tables.h"
#include "host/host.h"
#include "logic/tables/static_data.h"
#include "value/text.h"

void CppUI::addPetStaticModel(Node& to, std::int64_t sid, int level) {
    // An unknown pet leaves the parent as it is.
    if (!gdPets[sid]) return;
    auto& model = to.add<Image>(
        format("data-a/animation/static/pet/%s.png", g_get_pet_anim_name(static_cast<int>(sid), level)));
    // The picture takes the full size of its parent, whatever its own proportions are.
    model.setSize(to.size());
    model.setAnchor({0, 0});
}

void CppUI::showPetSkillTipsPanel(std::int64_t skill, std::int64_t level) {
    Host::current().called(format("showPetSkillTipsPanel %d %d", skill, level));
    auto tip = loadWidget("PetSkillTip");
    if (!tip) return;
    const Value row = gdPetSkill[skill][level];
    if (auto* name = dynamic_cast<Label*>(tip->seek("Label_Name")))
        name->setText(format("%s Lv:%d", row["name"], level));
    if (auto* effect = dynamic_cast<Label*>(tip->seek("Label_Desc"))) effect->setText(row["desc"].text());
    // The handler takes a plain pointer because ownership moves to the tips node right after this.
    tip->onTap([shown = tip.get()] { shown->remove(); });
    Host::current().tips.addChild(std::move(tip));
}

NodePtr CppUI::createPetBoothPanel(int grade) {
    Host::current().called(format("createPetBoothPanel %d", grade));
    auto stall = loadWidget("PetStall");
    if (!stall) return nullptr;
    // The title in the layout is itself the format text. Grades count from 0, so grade 0 is shown
    // as 1.
    if (auto* title = dynamic_cast<Label*>(stall->seek("Label_Title")))
        title->setText(format(title->text(), grade + 1));
    if (auto* cells = dynamic_cast<ListView*>(stall->seek("ListView_Cells"))) {
        // Grade 0 has 4 cells, and each further grade adds 2, so grade 2 has 8.
        for (int cell = 0; cell < 4 + 2 * grade; ++cell) cells->addItem();
        // The cells need their positions before the last one can be measured.
        cells->layOut();
        const Node& last = *cells->items().back();
        // Half a cell beyond the centre of the last one is the right edge: a centre at 350 and a
        // width of 100 give 400.
        cells->setSize({last.position().x + last.size().w / 2, last.size().h}); // the layout centres the list
    }
    return stall;
}

std::int64_t gdGame::PetFeedMoney() { return 20000; } // the question shows it in units of ten thousand
std::int64_t gdGame::PetFeedHonor() { return 200; }
std::int64_t gdGame::PetFeedGold() { return 10; }

void addPetSkill(int id, const std::string& icon, const std::string& name) {
    Host::current().called(format("addPetSkill %d %s %s", id, icon, name));
}
