#pragma once

#include "core/device_store.h"
#include "logic/client/user_data.h"
#include "logic/items/reward.h"
#include "logic/role/hero_data.h"

// The download of the resources that the base package lacks. The core downloads and unzips the archive. The
// layer only asks for it and follows its progress, through these events and keys.
namespace Download {
// Sources of events: the first for the layer's "ui_change", the others for the core's "ui_notify".
inline constexpr char start[] = "StartDownloadResourceToLocal";
inline constexpr char progress[] = "DownloadProgressData"; // values 2 to 5: KB/s, percent, bytes, all bytes
inline constexpr char unzipped[] = "UnZipProgressStateIsTrue";

// Keys in the saved settings.
inline constexpr char begunKey[] = "first_download", percentKey[] = "data_download_percent",
                      bytesKey[] = "data_download_now", totalKey[] = "data_download_total";
// Keys in the device's store.
inline constexpr char fetchedKey[] = "FinishDownloadMiniApkZip", unzippedKey[] = "FinishUnzipMiniApkZip";

inline constexpr int claimFunction = 245, giftProperty = 10500;
inline constexpr Reward gifts[] = {
    {50133, 1, true}, {50139, 1, true}, {50261, 20, true}, {60098, 1, true}, {50112, 20, true}};

inline bool hasBegun() { return UserData::getData(begunKey).num() != 0; }
inline bool isFetched() { return DeviceStore::get(fetchedKey) == 1; }
inline bool isUnzipped() { return DeviceStore::get(unzippedKey) == 1; }
inline bool hasGift() { return HeroData::getProp(giftProperty) > 0; }
} // namespace Download
