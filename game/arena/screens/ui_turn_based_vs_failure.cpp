/*
 * Shows a lost match and offers three ways to get stronger before the level ends. OnClose reports
 * OnGameOver(0) to the level, and hasLeft makes sure this happens once per showing and that no
 * offer opens afterwards.
 */
#include "game/arena/screens/ui_turn_based_vs_failure.h"

#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/ui_package_waist_band.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/upgrades/upgrade_in_game.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/ui_equipment_skill.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/presentation/sound/music_manager.h"

namespace game {

DESCRIBE(UITurnBasedVSFailure, AutoFitLanguage,
         METHODS(Show, OnClose, OnClickWaistBand, OnClickUpgradeInGame, OnClickEquipment))

void UITurnBasedVSFailure::Show() {
    open();
    // Needed when the same instance is shown again: with hasLeft still true, OnClose would return
    // at once and the level would never hear of the end.
    instance->hasLeft = false;
    MusicManager::PlayOneShotUI("GameFail");
}

void UITurnBasedVSFailure::OnClose() {
    if (std::exchange(hasLeft, true)) return;
    close();
    ModelLevelUIController::ModelLevelImpl().OnGameOver(0);
}

void UITurnBasedVSFailure::OnClickWaistBand() {
    if (!hasLeft) UIPackageWaistBand::Show();
}

void UITurnBasedVSFailure::OnClickUpgradeInGame() {
    if (!hasLeft) UpgradeInGame::Show(GameHelper::getDataCurrent(RoleManager::instance()), false);
}

void UITurnBasedVSFailure::OnClickEquipment() {
    const auto hero = RoleManager::instance().getRoleAttrsByItemID(RoleManager::instance().ICurrentID());
    const auto weapon = hero ? hero->equipmentConfig() : nullptr;
    if (hasLeft || !weapon) return;
    using Mode = TypeEquipmentSkill;
    // An owned weapon opens in Evolution_Game, any other in None_Game.
    UIEquipmentSkill::Show(weapon, weapon->isGet() ? Mode::Evolution_Game : Mode::None_Game, {});
}

}
