// Stubs for the rest of src/core/. They return nothing, and the screens go without those features. Move each
// function to your own core as you implement it. Only labels, images, buttons and the model of a player must
// always exist.
#include "core/alive_ghost_func.h"
#include "core/anim_element.h"
#include "core/application.h"
#include "core/area_checker.h"
#include "core/audio_func.h"
#include "core/combined_server_func.h"
#include "core/common_func.h"
#include "core/cpp_ui.h"
#include "core/cross_server.h"
#include "core/customer_service.h"
#include "core/device_store.h"
#include "core/dispatcher.h"
#include "core/drag_node.h"
#include "core/escort.h"
#include "core/game_data.h"
#include "core/gd_game.h"
#include "core/guide_func.h"
#include "core/guild_warehouse.h"
#include "core/honour.h"
#include "core/http_post.h"
#include "core/items.h"
#include "core/layout_func.h"
#include "core/login_func.h"
#include "core/marriage.h"
#include "core/minimap.h"
#include "core/networks.h"
#include "core/offer_tips.h"
#include "core/other_players.h"
#include "core/payment.h"
#include "core/pets.h"
#include "core/scene_func.h"
#include "core/screen_layer.h"
#include "core/social_func.h"
#include "core/system_func.h"
#include "core/table_keys.h"
#include "core/task_func.h"
#include "core/team_data_func.h"
#include "core/treasure_hunt.h"
#include "core/vlnotification.h"

namespace {

// Remembers a direction and draws nothing. The overrides are private, but callers reach them
// through the virtual functions of AnimElement, which is the type that createAnimElement() hands
// out.
class Model final : public AnimElement {
    void setLook(Layer, std::int64_t) override {}
    void setEnable(bool) override {}
    void setDirection(int direction) override { facing = direction; }
    int getDirection() const override { return facing; }
    // An act brings its own direction, so it replaces the one from setDirection(): after
    // setDirection(3) and an act with direction 5, getDirection() gives 5.
    void setAct(Act, int direction) override { facing = direction; }
    void showSpeakText(const std::string&, double) override {}

    // The direction of a model that has not been turned yet.
    int facing = 0;
};

} // namespace

// Gives a new model to each caller, who then owns it. The result is not null, in contrast to
// createAnimElementEx() below.
std::unique_ptr<AnimElement> createAnimElement() { return std::make_unique<Model>(); }

// The empty braces create the default of the return type: 0 for numbers, false for bool, an empty
// text, a null pointer or an optional without a value. A function with a new return type can use
// the same form as long as that type has a default.
std::int64_t AliveGhostFunc::getExData(const AliveGhost&, int) { return {}; }
std::string AliveGhostFunc::getExStr(const AliveGhost&, int) { return {}; }
bool AliveGhostFunc::isTheAimFriendly() { return {}; }
void AliveGhostFunc::refreshName() {}

// Stays 0 whatever act setAct() was given, since the model keeps only its direction.
int AnimElement::getActState() { return {}; }
// Null for each id and kind, so the caller has to test the result before using it.
std::unique_ptr<AnimElement> createAnimElementEx(std::int64_t, AnimElement::Kind) { return {}; }
void showSkillEffectNoDirection(Node&, const std::string&) {}
void showSkillEffectDirection(Node&, const std::string&) {}
void showHighLvlKatianEffectDirection(Node&, const std::string&) {}
// The effects above leave their node unchanged, while this one and the next two would hand over a
// node of their own. They give an empty pointer, which must not be added or dereferenced untested.
NodePtr showSkillEffectEx(const std::string&, float) { return {}; }
NodePtr CommonFunc::createSkillShadow(const AnimElement&) { return {}; }
NodePtr CommonFunc::createDeadEffectSprite(Point) { return {}; }
void CommonFunc::createRollNumInLua(Node&, Point, Size, std::int64_t, const std::string&) {}

void Application::openURL(std::string_view) {}
// Both platform questions are answered with false, so code that asks them takes neither the
// Android nor the iPhone branch.
bool Application::isAndroid() { return {}; }
bool Application::isIPhone() { return {}; }

// False even for a cell that is in the list, as the arguments are not looked at.
bool AreaChecker::isinAreaEx(const std::vector<GameData::Cell>&, int, int) { return {}; }

void AudioFunc::playSound(int) {}

void CombinedServerFunc::fetchDoScript(int) {}

// The members of CommonFunc are spread over two files: getWorldTime() and atou8() are defined in
// example/core.cpp. A function that gets a body there has to be removed here, or the linker
// reports a duplicate definition.
std::string CommonFunc::getFormatTime(std::int64_t) { return {}; }
std::string CommonFunc::timeToString(std::int64_t, int) { return {}; }
void CommonFunc::syncWorldDataRequire(const std::vector<int>&) {}
// No item is counted as owned, whatever its id, so a comparison with a required number above 0
// fails.
int CommonFunc::getItemCount(std::int64_t) { return {}; }
int CommonFunc::getItemCountWithPos(std::int64_t, int, int) { return {}; }
NodePtr CommonFunc::getItemIcon(std::int64_t, std::int64_t, bool) { return {}; }
void CommonFunc::showItemTips(std::int64_t, bool, int) {}
void CommonFunc::showItemTipsByIndex(int, int, bool) {}
void CommonFunc::showItemTipsBySidSoul(std::int64_t, int, bool, const CarriedLevels&) {}
void CommonFunc::showItemTipsByIndexSoul(int, int, bool, std::int64_t) {}
NodePtr CommonFunc::getItemIconSprite(std::int64_t, std::int64_t) { return {}; }
int CommonFunc::getItemCountSpl(std::int64_t) { return {}; }
// An empty optional says that there is no value, which a caller can tell apart from the number 0.
std::optional<int> CommonFunc::getStoneList(int) { return {}; }
// A stone with the default values of its members. Unlike the optional above, the type itself does
// not show that nothing was found.
CommonFunc::BagStone CommonFunc::getStoneItemByPos(int) { return {}; }
std::int64_t CommonFunc::getRoleBindMoneycnt() { return {}; }
void CommonFunc::showNumberKeyBoard(int, int, std::int64_t, std::int64_t) {}
void CommonFunc::showNumberBoard(std::int64_t, int, std::int64_t, const std::string&) {}
void CommonFunc::showFloatPanelWithShopErrorTip(int) {}
void CommonFunc::showStallItemTipsByIndex(int, int, bool) {}
void CommonFunc::showTreadBankItemTipsByIid(std::int64_t, int) {}
NodePtr CommonFunc::createEffectSprite(int, bool) { return {}; }
void CommonFunc::addCover(Node&) {}
void CommonFunc::addCoverPart(Node&, Rect) {}
void CommonFunc::setJumpDispatcherBackUIShowHold(bool) {}
void CommonFunc::jumpDispatcherBackUIShowOnce() {}
void CommonFunc::dispatchEvent(int) {}
bool CommonFunc::testspecialword(std::string_view) { return {}; }
std::int64_t CommonFunc::getDressId(int, bool) { return {}; }
std::int64_t CommonFunc::getRoleExdata(int) { return {}; }
// Answers with a number, while bollSkillLearned() further down answers with a bool. Both deny each
// skill now; if only one of them is implemented, they can contradict each other.
std::int64_t CommonFunc::isSkillLearned(std::int64_t) { return {}; }
void CommonFunc::gotoNpc(std::int64_t) {}
int CommonFunc::getCurrentPanelSymbol() { return {}; }
int CommonFunc::getNpcID() { return {}; }
std::int64_t CommonFunc::getMainQuestID() { return {}; }
int CommonFunc::getcurFuncId() { return {}; }
int CommonFunc::getcurEventRemaintime() { return {}; }
std::int64_t CommonFunc::getTheAimID() { return {}; }
// An empty Value, which tests as false.
Value CommonFunc::getDataFuncId(int, int) { return {}; }
int CommonFunc::getGuideNowState() { return {}; }
// The two checks are separate functions and both give false, so replacing one does not change the
// other.
bool CommonFunc::checkIOSisInReview() { return {}; }
bool CommonFunc::NewCheckIOSisInReview() { return {}; }
int CommonFunc::getChannelID() { return {}; }
int CommonFunc::getServerId() { return {}; }
void CommonFunc::RequestSocialdata(int) {}
std::string CommonFunc::ParseHttpResponse(int, std::string_view) { return {}; }
void CommonFunc::copyToClipboard(const std::string&) {}
// Not connected to setSilent(): after setSilent(true) this still gives false. The same holds for
// the pair for effects. A switch that reads its state back therefore shows it as off.
bool CommonFunc::isSilent() { return {}; }
void CommonFunc::setSilent(bool) {}
bool CommonFunc::isEffectSilent() { return {}; }
void CommonFunc::setEffectSilent(bool) {}
void CommonFunc::initControlPanel() {}
// Adding and removing both do nothing, so their calls need not be balanced yet. An implementation
// that keeps a list has to replace both together.
void CommonFunc::addFunctor(int) {}
void CommonFunc::rmvFunctor(int) {}
bool CommonFunc::bollSkillLearned(int) { return {}; }
void CommonFunc::switchScene(int) {}
bool CommonFunc::GetWifiState() { return {}; }
double CommonFunc::GetUnZipPre() { return {}; }
// Agrees with getFriendNum(), which counts no friends.
bool CommonFunc::isFriend(std::int64_t) { return {}; }
bool CommonFunc::isDebugMode() { return {}; }
bool CommonFunc::isHideNameDebugInfo() { return {}; }

// The panels from CppUI are empty pointers, so a screen has to leave out that part when it gets
// none.
NodePtr CppUI::createBagCellPanel(const BagGrid&) { return {}; }
NodePtr CppUI::createSkillPanel(int) { return {}; }
NodePtr CppUI::createMagiChange() { return {}; }
void CommonFunc::setPagePointVisible(bool) {}

void CommonFunc::LeaveCrossServer() {}
void CommonFunc::setRoleAutoMoveToFishState(bool, int) {}
void CommonFunc::setDress(int, std::int64_t) {}

void HttpPostFunc::CSSubmitQuestion(const std::string&, const std::optional<std::string>&) {}
void HttpPostFunc::CSGetMyQusetion() {}
void HttpPostFunc::getQuestionDetail(std::int64_t) {}
void HttpPostFunc::sendPicture() {}
// create() yields no node, while start() and stop() take a reference and so need a real one. The
// result must be tested before it is dereferenced for them.
NodePtr Checker::create() { return {}; }
void Checker::start(Node&) {}
void Checker::stop(Node&) {}

// A value passed to set() is dropped, so get() gives 0 even directly after it, and nothing is
// remembered for the next start.
std::int64_t DeviceStore::get(std::string_view) { return {}; }
void DeviceStore::set(std::string_view, std::int64_t) {}

// The message and its values are discarded, so a screen that waits for an answer to it keeps
// waiting.
void VLMsgHandler::send(const std::string&, const std::vector<Value>&) {}

// Takes the node by value and gives back null. A node that was moved in is therefore lost to the
// caller, who cannot go on using it.
std::unique_ptr<VLDragNode> VLDragNode::create(NodePtr) { return {}; }

void GameData::isgoDistanecCanYB() {}
void GameData::setRoleAutoType() {}
void GameData::setBuffIconHide() {}

// The flag makes no difference here or in the getters below that take one: both of its values lead
// to the same default.
std::string GameData::getRoleName(bool) { return {}; }
std::int64_t GameData::getRoleId(bool) { return {}; }
int GameData::getRoleGender(bool) { return {}; }
std::int64_t GameData::getCombatData(int, bool) { return {}; }
std::string GameData::getStoneGrade(bool) { return {}; }
void GameData::updateStoneArray() {}
bool GameData::isRoleDead() { return {}; }
bool GameData::getMyRoleIsInPeaceArea() { return {}; }
bool GameData::getHeadNameIsOwned(int) { return {}; }
bool GameData::getHeadNameIsWorn(int) { return {}; }
// A structure with the default values of its members, so there is no null to test for.
GameData::LevelExp GameData::getRoleCurExp() { return {}; }
GameData::Cell GameData::getRolePosition() { return {}; }
int GameData::getOtherRoleJob() { return {}; }
int GameData::getOtherRoleLevel() { return {}; }
int GameData::getOtherRoleReborn() { return {}; }
std::int64_t GameData::getOtherRolePKValue() { return {}; }
std::string GameData::getOtherRoleExStr(int) { return {}; }
int GameData::getOtherGuildGuangHuanlvl(int) { return {}; }
// Can say that there is no ring level, which the plain 0 of the function above cannot.
std::optional<int> GameData::getOtherRinglvl() { return {}; }

// The three questions agree that each function is closed, as does canOpenFunction() below. They
// have to be changed together, or a function may count as open in one place and closed in another.
bool gdGame::getFunctionIsOpen(std::string_view) { return {}; }
bool gdGame::getHeroFunctionIsOpen(std::string_view) { return {}; }
bool gdGame::getFunctionIsOpenFast(std::string_view, std::int64_t, int, int) { return {}; }
int gdGame::girlSubmitNPC() { return {}; }
// The price is 0 for each item, which a caller cannot tell apart from a repair that costs nothing.
std::int64_t gdGame::getItemRepairMoney(std::int64_t, std::int64_t) { return {}; }

std::string gdGame::getOpenFunctionName(int) { return {}; }
std::string gdGame::getOpenFunctionNameReborn(int, int) { return {}; }
std::string gdGame::getGuideFunctionName(std::int64_t, int) { return {}; }
std::string gdGame::getNewFunctionNoticeNameByQuest(std::int64_t) { return {}; }
std::string gdGame::getNewFunctionNoticeNameByLvl(int, int) { return {}; }
// No gift is found for any index, so the caller has to test the optional before it reads the gift.
std::optional<gdGame::FunctionGift> gdGame::getNewFunctionNoticeDataByIdx(std::int64_t) { return {}; }
bool CommonFunc::canOpenFunction(std::string_view) { return {}; }
int CommonFunc::checkIsExistRecycleEquip() { return {}; }
void CommonFunc::setDrawNotificationNodeFirst(bool) {}
void Items::useItemBySID(std::int64_t) {}
void AudioFunc::setSilentForStory(bool) {}
// The default Projection, whatever setProjection() was given. Code that saves the projection and
// restores it later gets this default back.
Director::Projection Director::getProjection() { return {}; }
void Director::setProjection(Projection) {}
void Director::ripple(Node&, const Ripple&, int) {}

// Looks up by position and the next function by index, so the two numbers are not interchangeable.
// Both find no item.
std::optional<CommonFunc::WarehouseItem> CommonFunc::getItemToGuildWarehouseByPos(int) { return {}; }
std::optional<CommonFunc::WarehouseItem> CommonFunc::getItemToGuildWarehouseByIdx(int) { return {}; }
std::int64_t CommonFunc::getItemIidByIdx(int) { return {}; }

std::int64_t CommonFunc::getheroHonour() { return {}; }
int CommonFunc::getheroLevel() { return {}; }

void HttpPostFunc::sendHttpPostForm(std::string_view, std::string_view, int, std::string_view) {}
std::string HttpPostFunc::getMD5Encryption(std::string_view) { return {}; }

std::int64_t Items::getItemSID(std::int64_t) { return {}; }
std::int64_t Items::getItemIID(std::int64_t) { return {}; }
int Items::getEquipPutOnPositionByiid(std::int64_t, bool) { return {}; }
// Gives 0 on each call, for any range. A loop that is bounded by getBagEmptyCount() does not get
// here, because that count is 0, too.
int BagOperator::getEmptyPosition(int, int) { return {}; }
int BagOperator::getBagEmptyCount() { return {}; }
void BagOperator::sortBag(int) {}

std::string LayoutFunc::getString(std::string_view, std::string_view) { return {}; }
// A real label without text, because labels must exist even where their layout is unknown. The
// names are ignored, so nothing from a layout is applied to it.
std::unique_ptr<Label> LayoutFunc::getLabelTTF(std::string_view, std::string_view) {
    return std::make_unique<Label>();
}
std::unique_ptr<Image> LayoutFunc::getSprite(std::string_view, std::string_view) {
    return std::make_unique<Image>();
}
// Gives the same plain Image as getSprite(), without any stretching set up.
std::unique_ptr<Image> LayoutFunc::getScale9Sprite(std::string_view, std::string_view) {
    return std::make_unique<Image>();
}
// A default button, so that a caller can go on to configure it without testing for null.
std::unique_ptr<Button> LayoutFunc::getMenuItemImg(std::string_view, std::string_view) {
    return std::make_unique<Button>();
}
// Unlike the widgets above, an icon may be missing, so this result has to be tested.
NodePtr LayoutFunc::getItemIcon(std::int64_t, std::int64_t) { return {}; }

bool LoginFunc::testCreateName(std::string_view) { return {}; }

bool CommonFunc::isMarried() { return {}; }
// Default data for the partner; isMarried() gives false, so callers that ask it first do not need
// them.
Partner CommonFunc::getMarryObjectInfo() { return {}; }

// The map data are accepted and dropped, so the calls can stay in place, but nothing can be looked
// up from them later.
void minimap::setMapInfo(int, const std::string&, const std::string&) {}
void minimap::setMapIcon(const Key&, const std::string&, const std::string&, int, int, int) {}
void minimap::setMapPortal(const Portal&) {}
void minimap::setNPCInfo(int, const std::string&, int, int) {}
void minimap::setMonsterInfo(int, const std::string&, int, int, const Value&) {}

// Nothing is sent, and the Pop functions below give 0 or an empty text without consuming any
// input. A number of entries read this way is 0, so a loop over them ends at once.
void Networks::SendMessage(const Message&) {}
void Networks::BeginRead() {}
std::int64_t Networks::Pop_int16() { return {}; }
std::int64_t Networks::Pop_int32() { return {}; }
std::int64_t Networks::Pop_int64() { return {}; }
std::string Networks::Pop_string() { return {}; }

void CommonFunc::showItemTipsAndSetProps(std::int64_t, bool, int, int, int) {}
void CommonFunc::JieSuanShowItemTips(std::int64_t, bool, int) {}
void CommonFunc::closeItemTips() {}

int CommonFunc::getSelfRank(int) { return {}; }
std::string CommonFunc::getServerName() { return {}; }
std::string CommonFunc::getRoleExstr(int) { return {}; }
void CommonFunc::showItemCompareTips(int, int) {}
void CommonFunc::showBaowuCompareTips(std::int64_t, int) {}
std::int64_t GameData::getOtherRolePid() { return {}; }

// The answer is an int and not a bool, so other values than 0 and 1 fit into it; 0 is given here.
int gdGame::canRecharge() { return {}; }
void CommonFunc::GetUMOrderID(std::int64_t) {}
void CommonFunc::ParseOrderInfo(std::string_view) {}
void CommonFunc::recharge(std::int64_t) {}
int CommonFunc::getMonthCardState() { return {}; }

void CppUI::addPetStaticModel(Node&, std::int64_t, int) {}
void CppUI::showPetSkillTipsPanel(std::int64_t, std::int64_t) {}
NodePtr CppUI::createPetBoothPanel(int) { return {}; }
// The three costs of feeding are 0, so a comparison with what the player owns does not hold it
// back.
std::int64_t gdGame::PetFeedMoney() { return {}; }
std::int64_t gdGame::PetFeedHonor() { return {}; }
std::int64_t gdGame::PetFeedGold() { return {}; }
void addPetSkill(int, const std::string&, const std::string&) {}

int SceneFunc::getCurrentMapID() { return {}; }
void SceneFunc::teleportToNpc(std::int64_t) {}
// Two overloads, without and with further numbers after the first. They are independent, so
// implementing one leaves the other without effect.
void SceneFunc::teleportToMap(std::int64_t) {}
void SceneFunc::teleportToMap(std::int64_t, int, int) {}
void SceneFunc::backToNormalMap() {}
// Opening and closing have no state behind them, so neither order nor repetition matters here.
void SceneFunc::openAutoAttack() {}
void SceneFunc::closeAutoAttack() {}
void SceneFunc::gotoMapKillMonster(std::int64_t, std::int64_t) {}
void SceneFunc::ClearRoleAim() {}
void SceneFunc::AutoMoveToMapPos(std::int64_t, int, int, int) {}
void SceneFunc::autoMoveToNPC(std::int64_t) {}
void SceneFunc::stopAutoMoving() {}
void SceneFunc::SetRoleIDLE() {}

void CommonFunc::hideAllPanels() {}

void CommonFunc::privatechat(std::int64_t, const std::string&) {}
void CommonFunc::inviteteam(std::int64_t) {}
void CommonFunc::inviteguild(std::int64_t) {}
void CommonFunc::addfriend(std::int64_t, const std::string&) {}
void CommonFunc::addenemy(std::int64_t, const std::string&) {}
void CommonFunc::checkequip(std::int64_t, int) {}
void CommonFunc::showGuildAlliancePanel() {}
// With 0 friends and 0 enemies, a loop over their indexes does not run, so getFriendMsg() and
// getEnemyMsg() are not asked. Asked directly, they give a default Relation for any index.
int CommonFunc::getFriendNum() { return {}; }
int CommonFunc::getEnemyNum() { return {}; }
CommonFunc::Relation CommonFunc::getFriendMsg(int) { return {}; }
CommonFunc::Relation CommonFunc::getEnemyMsg(int) { return {}; }
void CommonFunc::deletesocialdata(std::int64_t, int) {}

// The counterparts of LayoutFunc with a single name. Texts are empty and numbers 0, while labels,
// buttons and images are real objects here, too.
std::string SystemFunc::getString(std::string_view) { return {}; }
std::int64_t SystemFunc::getLayoutValue(std::string_view) { return {}; }
Point SystemFunc::getLayoutPoint(std::string_view) { return {}; }
std::unique_ptr<Label> SystemFunc::getLabelTTF(std::string_view) { return std::make_unique<Label>(); }
std::unique_ptr<Button> SystemFunc::getMenuItemFont(std::string_view) { return std::make_unique<Button>(); }
std::unique_ptr<Image> SystemFunc::getSprite(std::string_view) { return std::make_unique<Image>(); }
void SystemFunc::createPlayerOperationPanel(Node&, Point, const std::string&, std::int64_t) {}

// Keeps no key, so setIdEnd() has nothing to finish. The two belong together when they are
// implemented.
void setId(const Key&) {}
void setIdEnd() {}

// 0 stands for the missing task here, so code that passes it on to goDoingTask() still does
// nothing.
std::int64_t TaskFunc::getFirstMainLineTask() { return {}; }
void CommonFunc::dealwithQuest(std::int64_t) {}
void CommonFunc::setCurrentDoingTaskForLua(int) {}
void CommonFunc::setQuestDoingForLua(bool) {}
void CommonFunc::goDoingTask(std::int64_t) {}

void TeamDataFunc::clearData() {}
void TeamDataFunc::getNearbyGhostData() {}
void TeamDataFunc::sendWordChatText(const std::string&) {}

int CommonFunc::getEquipItemBySid(std::int64_t) { return {}; }

// The note is dropped without being shown or queued, so whatever it tells the player has to be
// visible elsewhere.
void vlnotification::addNote(const TextRuns&, int) {}
