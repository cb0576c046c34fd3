/*
 * Keeps the insurance flag in the device store under a key per player, so characters don't share
 * it.
 */
#include "logic/activity/escort.h"

#include "core/device_store.h"

namespace {

std::string insuranceKey() {
    return "YaBiao_isBY_VLUserData.DATA_DEPEND_PID_" + std::to_string(HeroData::getPID());
}

} // namespace

bool isEscortInsured() { return DeviceStore::get(insuranceKey()) != 0; }
void setEscortInsured(bool insured) { DeviceStore::set(insuranceKey(), insured); }
