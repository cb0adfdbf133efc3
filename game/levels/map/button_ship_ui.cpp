/*
 * Places the ship on the level map and pays its coins once for a visit. Enabling puts it at the
 * point for the next level and starts a routine that asks ShipTimeSystem once a second whether the
 * ship is here. A saved flag links that routine with the button: a paid tap sets it, and the
 * routine clears it when it finds the ship away.
 */
#include "game/levels/map/button_ship_ui.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/map/level_map_ui.h"
#include "game/levels/map/ship_time_system.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ShipPoint, void, FIELDS(m_fromPosition, m_toPosition, m_minLevel, m_maxLevel))
DESCRIBE(ButtonShipUI, Component, FIELDS(m_listShip, m_labelTime) METHODS(onClickButton))

namespace {

constexpr char takenKey[] = "button_ship_coins_number"; // the coins of this visit

}

void ButtonShipUI::onWake() {
    instance = this;
}

void ButtonShipUI::onEnabled() {
    Land();
    startRoutine(Count(), "Count");
}

void ButtonShipUI::onDisabled() {
    stopRoutines("Count");
}

void ButtonShipUI::Land() {
    const int32_t next = LevelMapUI::s_itemGameLevel()->Count() + 1;
    // The first point that fits decides. For one from 10 to 20, next level 10 leaves the ship
    // where it lies, 11 to 19 put it at m_toPosition, and 20 goes on to the following points.
    for (const ShipPoint& point : m_listShip) {
        if (point.m_minLevel == next) return;
        if (point.m_minLevel < next && next < point.m_maxLevel)
            return object().setLocalPosition(point.m_toPosition);
    }
}

bool ButtonShipUI::Look() {
    const bool isHere = ShipTimeSystem::instance().showReadyTime(m_labelTime);
    // Writes only if the flag is still set, so a ship that stays away does not cost a save each
    // second.
    if (!isHere && PlayerUtils::GetInt(takenKey, 0) == 1) PlayerUtils::Save(takenKey, 0);
    return isHere;
}

Routine ButtonShipUI::Count() {
    while (true) {
        co_await engine::seconds(1);
        Look();
    }
}

void ButtonShipUI::onClickButton() {
    constexpr int32_t coins = 100;
    const bool isHere = ShipTimeSystem::instance().showReadyTime(m_labelTime);
    if (isHere && PlayerUtils::GetInt(takenKey, 0) != 1) {
        const auto saved = engine::preferences().group();
        PlayerUtils::Save(takenKey, 1);
        ItemManager::instance->AddItem(ItemID::Coin, coins);
        GameHelper::ShowAlertTip("恭喜你获得100金币");
    }
    // Drawn on every tap, whether it paid or not; about one in three goes on to the upgrades.
    const float drawn = engine::random::value();
    if (drawn >= 0.333f && drawn < 0.666f) ModelLevelUIController::ModelLevelImpl().ShowUpgradeAll();
}

}
