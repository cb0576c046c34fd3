// Settings that the layer switches in the core. The stand-in has no sound or combat and only records them.
#include "core/alive_ghost_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "host/host.h"
#include "logic/client/user_data.h"
#include "value/run.h"
#include "value/text.h"

namespace {

// Both flags say "off", so false means that sound plays.
Run<bool> musicIsOff, effectsAreOff;

// Takes over the saved settings of the role, where a number above 0 switches the sound off.
const RoleData saved([](Host&) {
    *musicIsOff = UserData::getData(VLUserData::BGM_OFF).num() > 0;
    *effectsAreOff = UserData::getData(VLUserData::EFFECT_OFF).num() > 0;
});

} // namespace

bool CommonFunc::isSilent() { return *musicIsOff; }
// Changes the flag in memory and saves nothing; a choice that should last must also be stored in
// UserData.
void CommonFunc::setSilent(bool silent) { *musicIsOff = silent; }
bool CommonFunc::isEffectSilent() { return *effectsAreOff; }
void CommonFunc::setEffectSilent(bool silent) { *effectsAreOff = silent; }

void CommonFunc::initControlPanel() { Host::current().called("initControlPanel"); }
void CommonFunc::addFunctor(int tag) { Host::current().called(format("addFunctor %d", tag)); }
void CommonFunc::rmvFunctor(int tag) { Host::current().called(format("rmvFunctor %d", tag)); }
// The lookup returns a number, and any value but 0 counts as learned.
bool CommonFunc::bollSkillLearned(int skillType) { return isSkillLearned(skillType) != 0; }
void AliveGhostFunc::refreshName() { Host::current().called("refreshName"); }
