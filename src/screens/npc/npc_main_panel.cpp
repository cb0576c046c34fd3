#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "logic/tables/parse_prop.h"
#include "screens/npc/npc_services.h"

namespace {

enum ServiceKind { Dialog = 4, Service = 9 };

struct ServiceScreen {
    const char* file = nullptr;
    bool takesNpc = false; // its only value is the NPC's id
    std::vector<Value> values = {};
};

constexpr bool withNpc = true;

// The screen of each function code of an NPC.
const std::map<std::int64_t, ServiceScreen> services = {
    {1, {"GongXunPanel"}},                      // merit quests
    {2, {"JingYingPanel"}},                     // elite quests
    {3, {"WeiWangPanel"}},                      // prestige quests
    {4, {"ChuMoPanel"}},                        // demon slaying
    {5, {"YCTTPanel"}},                         // sky ladder
    {6, {"StovePanel"}},                        // stove
    {7, {"FengMoGuPanel"}},                     // sealed-demon valley
    {8, {"PaodianPanel", withNpc}},             // bubble-point training
    {9, {"TipsChuangguanPanel", withNpc}},      // stage challenge
    {10, {"TipsDubuPanel", withNpc}},           // peerless under heaven
    {11, {"TipsHundunPanel", withNpc}},         // chaos corridor
    {12, {"TipsJiqingPanel", withNpc}},         // free-for-all brawl
    {13, {"TipsdixiaPanel", withNpc}},          // underground palace
    {14, {"TipsMayaPanel", withNpc}},           // Maya palace
    {15, {"TipsJiuShiShenYiPanel"}},            // healer
    {16, {"TipsLinZhuShenDianPanel", withNpc}}, // lord temple
    {17, {"YaBiaoExtPLGdetailPanel"}},          // escort cart
    {18, {"TipsWanMoTaPanel", withNpc}},        // demon tower
    {19, {"TipsBookShopPanel", withNpc}},       // book shop
    {20, {"TipsShiZiMiGongPanel", withNpc}},    // cross maze
    {21, {"TipsNuZhanLingZhuPanel", withNpc}},  // lord slaying
    {22, {"NpcPanel", withNpc}},                // hands in the escort cart
    {23, {"RegionTransferPanel"}},              // region teleport
    {24, {"CityWorshipPanel"}},                 // city-lord worship
    {25, {"NPCWarehousePanel"}},                // warehouse keepers
    {26, {"NPCWarehousePanel"}},
    {27, {"NPCRecoverPanel"}},               // recycling
    {28, {"ShiZiMiGongenterTips", withNpc}}, // cross-maze reward
    {29, {"RuneLandTransferPanel"}},         // training ground and rune land
    {30, {"TipsGongChengMiDaoPanel"}},       // siege tunnel
    {31, {"TipsJingzhuPanel"}},              // golden pigs
    {32, {"hongmingbukuaitips"}},            // red-name constable
    {33, {"CailiaoPanel"}},                  // material instances
    {34, {"WordBossPanel1"}},                // world boss
    {35, {"StdbPanel"}},                     // beach treasure
    {36, {"TipsAllJieBiaoPanel", withNpc}},  // all-server cart robbing
    {37, {"KuangDong1Panel"}},               // mine
    {38, {"TianxiadiyiPanel"}},              // first under heaven
    {39, {"MoZuRuQinPanel"}},                // demon invasion
    {40, {"DominateRoadPanel", false, {1}}}, // dominate road, opened by an NPC
    {41, {"zhuanshengshendianPanel"}},       // rebirth temple
    {42, {"HeChengDaShiPanel"}},             // composition master
    {43, {"ercefanhuanPanel"}},              // recharge return
    {44, {"YezhanlxPanel"}},                 // field battle
    {45, {"lingxiaotaPanel"}},               // sky tower
    {46, {"TipsShiWangDianPanel"}},          // ghoul hall
    {47, {"TipsTortoiseIslandPanel"}},       // tortoise island
    {48, {"TipsCangqiongPanel"}},            // sky island
    {49, {"TipsExtrPrivilegePanel"}},        // privilege boss
    {50, {"TipsTortoiseIslandPanel1"}},      // tortoise island, second floor
    {51, {"CangqiongQuestPanel"}},           // sky-island quests
    {52, {"CangqiongFirePanel"}},            // sky-island bonfire
    {54, {"TipsJiuShiShenYiPanel"}},         // sky-island healer
    {55, {"lingxiaota1Panel"}},              // sky-tower NPC
};

// Opens when the player touches an NPC. It is an invisible host, which opens the screen of that NPC's service
// and closes with the last screen that it holds.
class NpcMainPanel final : public Screen {
public:
    explicit NpcMainPanel(const OpenArgs& open) : Screen(open) {
        keepMainInterfaceHidden();
        npc = open.event.value(2).num();
        if (!npc) npc = CommonFunc::getNpcID();
        if (ScreenPtr service = buildService()) {
            host(std::move(service));
        } else {
            after(0.2, [this] { close(); });
        }
    }

private:
    void onOpened() override {
        sendRequest(Message(Network::MsgClickNPCRequest).int32(CommonFunc::getNpcID()));
    }

    void onScreenLeft() override {
        if (!holdsScreen()) close();
    }

    ScreenPtr buildService() const {
        if (npc == 56 && HeroData::getLevel() < 60) {
            uiNotify("", "", Error::NotEnoughLevel);
            return nullptr;
        }
        const Value rows = gdNPC[npc]["nFunction"];
        const std::int64_t kind = rows[1]["ntype"].num();
        if (kind == Dialog || (kind == Service && rows[2]["ntype"].num() == Dialog && handsInMainQuest()))
            return loadScene("NpcPanel", {npc});
        if (kind != Service) return nullptr;
        const auto found = services.find(rows[1]["nfunc"].num());
        if (found == services.end()) return nullptr;
        const ServiceScreen& service = found->second;
        return loadScene(service.file, service.takesNpc ? std::vector<Value>{npc} : service.values);
    }

    bool handsInMainQuest() const {
        const QuestOnLine quest = getFirstQuest(QuestProp::line_Main);
        return quest.id > 0 && quest.entry["state"].num() == QuestProp::state_Finished &&
               gdQuests[quest.id]["npc_tgt"].num() == npc;
    }

    void host(ScreenPtr service) {
        auto& cover = add<Panel>(canvasSize);
        cover.setAnchor({0, 0});
        cover.setFill(Colour{0, 0, 0}, 150);
        CommonFunc::addCover(cover);
        if (service->info().file != "DominateRoadPanel") service->setPosition(windowPlace);
        addChild(std::move(service));
        const std::int64_t map = parse_prop::getProp_GhostMapID("gdMaps", npc, "npcs").num();
        if (map == gdvorlen::get_data("scene", "scene_id").num())
            g_dispatcherEvent("ui_open", "NPCTalkPanel", "", {npc, 0, 0, 0, 0});
    }

    // A hosted screen that leads to another one adds that one here before it closes itself.
    bool holdsScreen() const {
        for (const NodePtr& child : children())
            if (dynamic_cast<const Screen*>(child.get())) return true;
        return false;
    }

    std::int64_t npc = 0;
};

const ScreenOf<NpcMainPanel> registered{{"NpcMainPanel", " ", ""}};

} // namespace

std::string screenOfNpc(std::int64_t npc) {
    const Value row = gdNPC[npc]["nFunction"][1];
    const auto found = services.find(row["nfunc"].num());
    return row["ntype"].num() == Service && found != services.end() ? found->second.file : "";
}
