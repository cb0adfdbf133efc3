/*
 * Carries the player on from a level's result: into the level again, to the rankings, or to an
 * upgrade. A restart closes the panel only when the level may really be entered, so a refusal
 * leaves the result open. The upgrade part looks for something not yet at its highest level, keeps
 * it in m_payData and opens UpgradeInGame with it. isCanPush asks beforehand whether there is
 * anything to find.
 */
#include "game/hud/results/ui_game_result.h"

#include "game/app/debug_log.h"
#include "game/app/types.h"
#include "game/arena/rank/ui_rank.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/upgrades/upgrade_in_game.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/page/ui_model_leve_buy_physical_panel.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/pets/records/pet_manager.h"

#include "engine/base/random.h"

// Where the result of a level leads: the level once more, the rankings, an upgrade.
namespace game {

namespace {

constexpr char rankKey[] = "isCLickRank";

// No record counts as full, because there is nothing to upgrade.
bool isFull(const std::shared_ptr<IPayData>& record) {
    return !record || GameHelper::isMaxLevel(*record);
}

std::shared_ptr<RoleAttr> currentHero() {
    return RoleManager::instance().getRoleAttr(RoleManager::instance().curRoleID());
}

// A hero without a mech has nothing to improve here. One at its highest level still isn't full
// while isGet is false.
bool isMechFull(const RoleAttr& hero) {
    const auto mech = hero.mechConfig();
    return !mech || (isFull(mech) && mech->isGet());
}

}

// ---------------------------------------------------------------- once more

void UIGameResult::OnClickRestart() {
    // The current level must have a row, since its levelID and physicalConsumption are read
    // directly.
    ModelLevelManager& levels = ModelLevelManager::instance();
    const LevelRow level = levels.getModelLevelMessage();
    if (GameHelper::isSpecialLevel(level->levelID)) { // free, and open whatever is done of the others
        Panel::close();
        return ModelLevelUIController::Enter(level->levelID, GameModel::Boss模式);
    }
    // Special levels returned above, so they skip this check and its cost in physicalConsumption.
    switch (static_cast<EnterGameResult>(levels.CheckCanGame(true, level->physicalConsumption))) {
    case EnterGameResult::Success: {
        Panel::close();
        return ModelLevelUIController::Enter(level->levelID, GameModel::冒险模式);
    }
    case EnterGameResult::Last_Level_Not_Complete:
        return GameHelper::ShowAlertTip("该关卡尚未开启!");
    case EnterGameResult::Lock_Physical:
        // This refusal alone also opens the panel for buying more, besides giving the tip.
        UI_ModelLeveBuyPhysicalPanel::Show();
        return GameHelper::ShowAlertTip("体力不足，无法进入关卡！");
    case EnterGameResult::Lock_Star:
        return GameHelper::ShowAlertTip("已获得星星数不足，无法开启本关卡！");
    }
}

// ---------------------------------------------------------------- rankings

void UIGameResult::OnClickRankUIShow() {
    UIRank::Show(false, true);
}

void UIGameResult::OnclickRankUI() {
    if (GameHelper::isAndroid() && !GameHelper::IsGP())
        GameHelper::ShowAlertTip("排行榜暂未开放");
    else
        OnClickRankUIShow();
    // Saved even when only the tip was shown, so the hand doesn't come back at later results.
    PlayerUtils::Save(rankKey, 1);
    if (ImgFinger) ImgFinger->setActive(false);
}

// ---------------------------------------------------------------- upgrades

void UIGameResult::OnClickUpgrade() {
    DebugLog::SendButtonLog(11, 25, "");
    // Takes whatever the role manager gives as current, without the search that GradePushPlane
    // makes.
    m_payData = GameHelper::getDataCurrent(RoleManager::instance());
    UpgradeInGame::Show(m_payData, false);
}

// Tries the hero, then its mech, then the current pet, and offers the first that isn't full. If
// all three are, it picks at random among the pets that can be unlocked, so two presses may offer
// different ones. With none left it only refreshes the panel.
void UIGameResult::GradePushPlane() {
    PetManager& pets = PetManager::instance();
    const std::shared_ptr<RoleAttr> hero = currentHero();
    if (!isFull(hero)) return initPayData(hero->Iitem());
    if (!isMechFull(*hero)) return initPayData(hero->mechConfig()->Iitem());
    // -1 stands for no current pet; firstPet is tried in its place.
    const int32_t pet = pets.getCurPetItemID() == -1 ? PetManager::firstPet : pets.getCurPetItemID();
    if (const auto record = pets.GetPetAttribute(pet); !isFull(record)) return initPayData(record->Iitem());
    const auto others = GameHelper::getListAvailableUnlock(pets);
    if (others.empty()) return Refresh();
    initPayData(engine::random::pick(others)->Iitem());
}

void UIGameResult::initPayData(const std::shared_ptr<Item>& item) {
    // Cleared first, so an item with another tag leaves no earlier offer behind and opens nothing.
    // The tags are compared exactly, including the capital in "Mech".
    m_payData = nullptr;
    if (item->tag == "role") m_payData = RoleManager::instance().getRoleAttr(item->itemId);
    if (item->tag == "Mech") m_payData = MechManage::instance().getMechByItemId(item->itemId);
    if (item->tag == "pet") m_payData = PetManager::instance().GetPetAttribute(item->itemId);
    if (m_payData) UpgradeInGame::Show(m_payData, false);
}

// True as soon as one thing can be improved. The order differs from GradePushPlane, which doesn't
// matter for a yes or no.
bool UIGameResult::isCanPush() const {
    PetManager& pets = PetManager::instance();
    const std::shared_ptr<RoleAttr> hero = currentHero();
    if (!isFull(hero) || !isMechFull(*hero) || !GameHelper::getListAvailableUnlock(pets).empty()) return true;
    // Pet_ID is not an item ID and has to go through GetPetItemId before the lookup. With -1 no
    // pet is considered.
    const int32_t pet = GameDataManager::getVali(G_DataType::Pet_ID);
    return pet != -1 && !isFull(pets.GetPetAttribute(PetManager::GetPetItemId(pet)));
}

}
