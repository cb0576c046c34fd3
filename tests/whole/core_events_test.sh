#!/bin/sh
# The list of message events has a source of each way to name one, and none that the layer raises for itself.
# core_events_test.sh PROJECT
set -eu
cd "$1"
list=$(cmake/core_events | tr -s ' ')
has() { printf '%s\n' "$list" | grep -q "^$1"; }

while read -r line; do
    has "$line" || { echo "missing: $line"; exit 1; }
done <<'END'
BuyBackNpcShopItem msg_change
HandleMessageItemUpdSidNotify msg_change
HandleMessageGuildMasterResetResponse msg_change
HandleMessageReviveEntityResponse msg_finish
HandleMessageMapTransferNotify msg_change .*underground_palace
HandleMessageAddHeroNotify
PROPSDATANOTIFY_ATTR_RECHARGE_MONEY
update_player_money .*event_hubs
openNumberKeyBoard msg_change
END

for other in RecyclePutIntoMsg NewFunctionDescGetResponse TradeBankSellPanel openClothshowPag \
    is_refresh_point_bsfpHFPanel CloseWelfarePanel MsgGetOtherPlayerDataRequest MsgZ TimeManager; do
    if has "$other "; then echo "no message event of the core: $other"; exit 1; fi
done
