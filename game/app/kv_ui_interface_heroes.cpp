/*
 * Answers the screens' questions about heroes and carries out unlocking, upgrading and swapping
 * them. Hero numbers mostly pass through itemOf first, so an index and an item id lead to the same
 * record; StartRelay and ResetRoleView take an index only. Ownership and levels are read from
 * ItemManager, health from the hero's attributes at its current level. Changes that concern a run
 * in progress are passed on to mInf, and a swap also updates the run's display.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/panels/kvui_test.h"
#include "game/app/ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/ui/panels/image_util.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <cmath>

// What the player's heroes add to a run, and the screens' questions about them.
namespace game {

namespace {

constexpr int32_t firstHero = static_cast<int32_t>(ItemID::Role1);

// Callers know a hero by index or by item.
int32_t itemOf(int32_t roleId) {
    // Index 2 becomes firstHero + 2, while a number from firstHero upwards is returned unchanged.
    // This holds as long as indexes stay below the first hero's item id.
    return roleId < firstHero ? firstHero + roleId : roleId;
}

// Runs the test on the indexes from 0 up to GetRolesNum and stops at the first that fails.
template <class Test> bool all(const KVUIInterface& heroes, Test test) {
    for (int32_t i = 0; i < heroes.GetRolesNum(); ++i)
        if (!test(i)) return false;
    return true;
}

int32_t healthOf(const RoleAttr& hero) {
    return hero.getBlood(GameHelper::getLevel(hero));
}

}

// ---------------------------------------------------------------- in a run

void KVUIInterface::CountDeliveryReward() {
    // Adds the item count of the current delivery to the cumulative score; without a delivery the
    // score stays as it is.
    const auto delivery = TaskManger::instance().GetCurMission();
    if (!delivery) return;
    DataController::setTaskCumulativeScore(DataController::TaskCumulativeScore() +
                                           delivery->s_Item()->Count());
    engine::logInfo(engine::str("现累计任务奖励", DataController::TaskCumulativeScore()));
}

int32_t KVUIInterface::GetPlayerSingleRoundCurrencyWithAdd(ItemID type) {
    if (DataController::PackageisSucceed) CountDeliveryReward();
    const auto coins = static_cast<float>(GetPlayerSingleRoundCurrency(type));
    // Fractions of a coin are dropped: a result of 12.7 counts as 12.
    return engine::toInt(std::floor(AdditionManager::instance().CalcCoinResult(coins)));
}

int32_t KVUIInterface::GetPlayerRunScoreWithAdd() {
    const auto score = static_cast<float>(GetPlayerRunScore());
    return engine::toInt(std::floor(AdditionManager::instance().CalcScoreResult(score)));
}

int32_t KVUIInterface::getRoleBlood(int32_t roleID) {
    const auto hero = RoleManager::instance().getRoleAttr(itemOf(roleID));
    // An unknown hero gets 1 rather than 0.
    return hero ? healthOf(*hero) : 1;
}

// The order matters: the hero's id and maximum health are stored before the new figure is created,
// and the revival comes last, when that figure exists.
void KVUIInterface::StartRelay(int32_t id) {
    DataController::SetHeroID(0, id);
    ResetRoleView(id);
    mInf->CreatRole();
    mInf->ChangeAnimatorControl();
    mInf->Resurrection();
}

void KVUIInterface::ResetRoleView(int32_t id) {
    // The lookup counts from 1, so index 0 asks for record 1.
    const auto hero = RoleManager::instance().getRoleAttrsByIndex(id + 1);
    if (!hero) return;
    const int32_t health = healthOf(*hero);
    // Stored before the display is looked up, so the maximum is right even when no display is
    // there.
    GameDataManager::setVal(G_DataType::Health_Max, health);
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!display) return;
    if (display->m_skillUI) display->m_skillUI->Refresh();
    display->RefreshBloods(health);
    const auto portraits = engine::split(hero->Iitem()->spriteName, "|");
    // spriteName holds one portrait per rebirth stage, split by "|". The last one serves for all
    // later stages: with three portraits, a rebirth count of 5 picks index min(5, 2) = 2.
    const auto stage = static_cast<size_t>(GameHelper::getRebornCount(*hero));
    ImageUtil::SetSprite(display->m_iamgeRole, portraits[std::min(stage, portraits.size() - 1)]);
}

// ---------------------------------------------------------------- what is owned

void KVUIInterface::UnlockRole(int32_t roleId, bool) {
    const int32_t id = itemOf(roleId);
    ItemManager::instance->AddItem(id, 1);
    // Lifts a new hero to level 1 and leaves a higher level alone.
    if (ItemManager::instance->GetItem(id)->Level() < 1) ItemManager::instance->UpgradeItemTo(id, 1);
    // Lets an open exchange panel reload its data, so it shows the new hero.
    if (SceneObject* panel = UIManager::instance->GetPanel("ExchangePanel")) panel->send("SetData");
}

bool KVUIInterface::IsRoleUnlock(int32_t roleId) {
    // Owning is decided by the item's count, not by its level, since GetRoleLevel gives 1 even for
    // a hero not owned.
    return ItemManager::instance->GetItem(itemOf(roleId))->Count() > 0;
}
bool KVUIInterface::IsAllRoleUnlock() {
    return all(*this, [this](int32_t i) { return IsRoleUnlock(i); });
}
int32_t KVUIInterface::GetRoleLevel(int32_t roleId) {
    return std::max(1, ItemManager::instance->GetItem(itemOf(roleId))->Level());
}
bool KVUIInterface::IsAllRoleUpgradeToMax() {
    return all(*this, [this](int32_t i) { return GetRoleLevel(i) >= GetRoleMaxLevel(); });
}

void KVUIInterface::UpgradeRole(int32_t roleId) {
    ItemManager::instance->UpgradeItem(itemOf(roleId), 1);
    // Outside the menus the road and the hero are built anew, so the upgrade shows at once.
    if (IsDrevan()) mInf->createRoadAndRole(true);
}
void KVUIInterface::UpgradeMax(int32_t roleId) {
    ItemManager::instance->UpgradeItemTo(itemOf(roleId), GetRoleMaxLevel());
    if (IsDrevan()) mInf->createRoadAndRole(true);
}

Ref<SceneObject> KVUIInterface::GetMaxRoleModel() {
    return KVUITest::instance->GetMaxRoleModel();
}
Ref<SceneObject> KVUIInterface::GetBoatModelByLevel(int32_t level) {
    return KVUITest::instance->GetBoatModelByLevel(level);
}

}
