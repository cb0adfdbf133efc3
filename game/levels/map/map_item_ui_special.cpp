/*
 * Runs the map's entry to the special level, which is paid for either with an item or with a rest
 * between visits. init shows the entry once enough levels are passed, and Refresh runs the
 * countdown that opens it again. Both buttons go through start, which only checks the price and
 * shows the level's page; Enter, the callback of that page, takes the price and begins the level.
 * The state of a timed entry lies in m_isOpen and in two saved values.
 */
#include "game/levels/map/map_item_ui_special.h"

#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/stage_name.h"
#include "game/hud/types.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/map/level_map_ui.h"
#include "game/levels/page/ui_model_level_show_panel.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/ui/widgets/ui_timer.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE_ENUM(TypeSpecial, Time, ItemConsume)
DESCRIBE(MapItemUISpecial, Component,
         FIELDS(m_levelID, m_type, m_minute, m_timer, m_itemID, m_itemConsumeCount, m_isOpen, key)
             METHODS(init, OnClickStartGame, OnClickStartGameMain))

namespace {

constexpr char newKey[] = "Map_Special", restKey[] = "Map_special_Time"; // one rest for all entries
constexpr auto level = static_cast<int32_t>(TypeLevelSpecial::特殊关卡);

ModelLevelInterface& game() {
    return ModelLevelUIController::ModelLevelImpl();
}

}

bool MapItemUISpecial::isNew() const {
    // Without a saved value the entry counts as new, so its first visit needs no rest.
    return PlayerUtils::GetInt(engine::str(newKey, key), 1) == 1;
}

void MapItemUISpecial::init() {
    const bool isThere = LevelMapUI::s_itemGameLevel()->Count() >= m_levelID;
    object().setActive(isThere);
    if (!isThere) return;
    m_isOpen = isNew();
    Refresh();
}

void MapItemUISpecial::Refresh() {
    if (!m_timer) return;
    m_timer->object().setActive(m_type == TypeSpecial::Time);
    if (m_type != TypeSpecial::Time) return;
    m_timer->StopTime();
    m_timer->RefreshTime("");
    // An open entry, or one without a rest, keeps the empty text and starts no countdown.
    if (m_minute < 1 || m_isOpen) return;
    // Takes the end saved by Enter. All timed entries share it, so a visit through one sets the
    // rest of the others that are no longer new.
    const engine::DateTime end =
        GameHelper::getTimeByKey(restKey, engine::DateTime::now().plusSeconds(60.0 * m_minute));
    m_timer->init({this, &MapItemUISpecial::Open}, {}, end, TypeTimer::Minuts_Seconds, true);
}

void MapItemUISpecial::Open() {
    m_isOpen = true;
    Refresh();
}

void MapItemUISpecial::OnClickStartGame() {
    start("大地图界面");
}

void MapItemUISpecial::OnClickStartGameMain() {
    // Saved before start, which can lead on to the level's page.
    game().SaveDataMain();
    start("选人界面");
}

void MapItemUISpecial::start(const char* page) {
    // Sent before the checks, so refused presses are recorded too.
    GameHelper::sendLogButton(page, "特殊关卡", "");
    if (m_type == TypeSpecial::ItemConsume) {
        const auto item = ItemManager::instance->GetItem(m_itemID);
        // Checks only; the items are used in Enter, so closing the level's page costs nothing.
        if (item->Count() < m_itemConsumeCount)
            return GameHelper::ShowAlertTipStright(GameHelper::GetStrByCHS(stageName(*item)) +
                                                   GameHelper::GetStrByCHS("数量不足"));
    } else if (m_minute > 0 && !m_isOpen) {
        return;
    }
    ModelLevelManager::instance().setCurLevelID(level);
    UI_ModelLevelShowPanel::Show(level, {this, &MapItemUISpecial::Enter});
}

void MapItemUISpecial::Enter() {
    if (m_type == TypeSpecial::ItemConsume) {
        ItemManager::instance->UseItem(m_itemID, m_itemConsumeCount);
    } else {
        // Closes the entry and ends its being new in one go, then saves the end of the rest:
        // m_minute 10 gives 600 seconds from now. After that only the timer in Refresh opens it
        // again.
        m_isOpen = false;
        PlayerUtils::Save(engine::str(newKey, key), 0);
        GameHelper::setTimeByKey(restKey, engine::DateTime::now().plusSeconds(60.0 * m_minute));
    }
    game().HideMain();
    ModelLevelUIController::Enter(level, GameModel::Boss模式);
}

}
