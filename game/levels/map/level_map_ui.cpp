/*
 * Runs a page of the level map from its opening to its buttons. Show opens the panel and hands its
 * data to init, which fills the page through Refresh and then lets extras, the dialogue and a
 * pushed pack follow one another by callbacks. What is open or next depends on the count of the
 * GameLevel item, which the buttons of the page read as well. The star effect is shared with
 * MapItemUI: this class makes it and keeps the wish to show it, while the button of the next level
 * holds it and switches it each frame.
 */
#include "game/levels/map/level_map_ui.h"

#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/map/map_item_turn_based_ui.h"
#include "game/levels/map/map_item_ui.h"
#include "game/levels/map/map_item_ui_special.h"
#include "game/levels/map/ui_map_extra_info.h"
#include "game/levels/rewards/drop_box_controller.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/ui/panels/show.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/describe.h"
#include "engine/resources/resources.h"
#include "engine/ui/scroll_view.h"

#include <algorithm>

namespace game {

DESCRIBE(LevelMapUI, AutoFitLanguage,
         FIELDS(m_mapInfo, m_listMapButton, m_listMapButtonTurnbased, m_stringLevelFormat, m_buttonLeft,
                m_buttonRight, m_scrollMap, m_objecetFinger, m_vec3Finger, m_objectStarsTemplate,
                m_objectStars, m_vec3OffsetStars, m_guid, m_isPushPackage, m_mapItemSpecial, m_dropBox)
             FIELDS(m_listPoint, m_pathParent, m_pathPoint, m_distance)
                 METHODS(Hide, setStarVisible, isStarVisible, create_path, destroy_path, OnClose, OnClickLeft,
                         OnClickRight, OnClickMapTurnBased, OnClickRoleLog, OnClickPetLog, OnClickVIPLog,
                         OnClickPackageLog, OnClickFloatLog, OnClickOnlineLog, OnClickFloatLuckyLog,
                         OnClickPackRoleLog, OnClickPackCompaionLog, OnClickPackPetLog))

namespace {

ModelLevelInterface& game() {
    return ModelLevelUIController::ModelLevelImpl();
}

// The handlers at the end of the file that call only this send a record of the press and do
// nothing else.
void log(const char* button) {
    GameHelper::sendLogButton("大地图界面", button, "");
}

}

// ---------------------------------------------------------------- opening

void LevelMapUI::Show(const MapInfo& info, bool isPushPackage) {
    constexpr int32_t depth = -2000; // all else comes before it
    GameHelper::ShowPanelPoor(UIManager::instance, info.Name, depth);
    const SceneObject* panel = UIManager::instance->GetPanel(info.Name);
    instance = panel ? panel->get<LevelMapUI>() : nullptr;
    instance->init(info, isPushPackage);
}

void LevelMapUI::Hide() {
    if (instance) GameHelper::HidePanelPoor(UIManager::instance, instance->m_mapInfo.Name, false);
}

const std::shared_ptr<Item>& LevelMapUI::s_itemGameLevel() {
    // Looked up once, at the first call, and kept for the whole run, so ItemManager must have its
    // items by then.
    static const std::shared_ptr<Item> item = ItemManager::instance->GetItem(ItemID::GameLevel);
    return item;
}

void LevelMapUI::init(const MapInfo& info, bool isPushPackage) {
    m_isPushPackage = isPushPackage;
    // Refresh takes the first level and the arrows from m_mapInfo, so this has to be set before
    // it.
    m_mapInfo = info;
    isStarVisible_ = true;
    if (m_mapItemSpecial) m_mapItemSpecial->init();
    Refresh();
    OfferExtras();
}

// The extras of the next level come before the dialogue: if it has some that are not yet taken,
// their panel gets Guide as its callback, otherwise Guide runs at once. A missing row, as after
// the last level, also leads straight to Guide.
void LevelMapUI::OfferExtras() {
    const LevelRow next = ModelLevelManager::instance().getModelLevelMessage(s_itemGameLevel()->Count() + 1);
    if (next && !next->listExtraItems().empty() && !next->isGetExtra())
        UIMapExtraInfo::Show(next, true, {this, &LevelMapUI::Guide});
    else
        Guide();
}

void LevelMapUI::Guide() {
    if (!m_guid) return;
    m_guid->setActive(false);
    // Runs when the dialogue reports back. The exchange clears m_isPushPackage as it reads it, so
    // the pack is shown once for an opening even if Guide runs again. A page without m_guid
    // returns above and gets neither dialogue nor pack.
    const CallBack_Void_B said{this, [this](bool isNew) {
                                   show(m_guid, true);
                                   setStarVisible(!isNew);
                                   if (std::exchange(m_isPushPackage, false)) game().ShowPushpackage();
                               }};
    game().startSpeak(s_itemGameLevel()->Count() + 1001, said);
}

void LevelMapUI::DropBox() {
    constexpr char visitsKey[] = "LevelMapUI_visits";
    constexpr int32_t first = 3;
    if (!m_dropBox) return;
    // Visits 1, 2 and 3 are passed on as they are, and every later one as -1. The saved count
    // stops at 4, which is enough to tell that the first ones are over.
    const int32_t visits = std::min(PlayerUtils::GetInt(visitsKey, 0) + 1, first + 1);
    PlayerUtils::Save(visitsKey, visits);
    m_dropBox->Drop(visits <= first ? visits : -1, ModelLevelManager::instance().TakeWin());
}

// ---------------------------------------------------------------- what it shows

void LevelMapUI::Refresh() {
    const int32_t progress = s_itemGameLevel()->Count();
    show(m_objecetFinger, false);
    // Cloned under the page itself; setStarVisible later tells by the parent whether a button has
    // taken the stars.
    if (!m_objectStars && m_objectStarsTemplate) {
        m_objectStars = &clone(*m_objectStarsTemplate, &object());
        m_objectStars->setLocalScale(Vector3::one());
    }
    show(m_objectStars, false);
    for (size_t i = 0; i < m_listMapButton.size(); ++i) {
        // Levels count from 0 here, so the one equal to the count passed is the next. With
        // fromLevel 20 and 23 passed, the button at index 3 has level 23, shows number 24 and
        // alone gets the finger and the stars.
        const int32_t level = m_mapInfo.fromLevel + static_cast<int32_t>(i);
        const bool isNext = level == progress;
        m_listMapButton[i]->init(level, m_stringLevelFormat, isNext ? m_objecetFinger.get() : nullptr,
                                 m_vec3Finger, isNext ? m_objectStars.get() : nullptr, m_vec3OffsetStars);
    }
    show(m_buttonLeft, m_mapInfo.fromLevel != 0);
    show(m_buttonRight, !UIMapManager::instance->isMaxLevel(m_mapInfo));
    Center(progress);
    for (const auto& entry : m_listMapButtonTurnbased) entry->object().setActive(false);
}

void LevelMapUI::Center(int32_t progress) {
    constexpr float unitsInWorld = 128;
    // Without buttons the upper bound of the clamp below would be -1, under its lower bound.
    if (m_listMapButton.empty() || !m_scrollMap || !m_scrollMap->content) return;
    const auto last = static_cast<int32_t>(m_listMapButton.size()) - 1;
    // Progress outside this page takes the nearest end: with 25 buttons from level 50, progress 80
    // gives 30 and is held at 24, and progress 40 gives button 0.
    const auto button = static_cast<size_t>(std::clamp(progress - m_mapInfo.fromLevel, 0, last));
    const float height = m_listMapButton[button]->object().position().y;
    SceneObject& content = *m_scrollMap->content;
    // World height becomes units of the content: a button at height 2.5 moves the content down by
    // 320, towards world height 0.
    content.setLocalPosition(content.localPosition() - Vector3(0, unitsInWorld * height, 0));
}

void LevelMapUI::setStarVisible(bool isVisible) {
    // Has to be remembered, not just applied: MapItemUI::onFrame sets the stars anew in each frame
    // and asks isStarVisible.
    isStarVisible_ = isVisible;
    const bool isOnPage = m_objectStars && m_objectStars->parent() != &object();
    show(m_objectStars, isVisible && isOnPage);
}

// ---------------------------------------------------------------- buttons

bool LevelMapUI::isOnTop() const {
    return object().isActive() && UIManager::instance->GetTopPanel() == &object();
}

void LevelMapUI::OnClose() {
    if (!isOnTop()) return;
    Hide();
    game().BackToMenu();
}

void LevelMapUI::OnClickLeft() {
    if (isOnTop()) UIMapManager::instance->ShowPre();
}
void LevelMapUI::OnClickRight() {
    if (isOnTop()) UIMapManager::instance->ShowNext();
}

void LevelMapUI::OnClickMapTurnBased() {
    // The loop runs from the latest fight to the earliest and overwrites its choice, so the
    // earliest one left wins: with only 503 over, it takes 505, then 504, and stays there. If all
    // three are over, 506 remains, whether it is over or not.
    TypeLevelSpecial next = TypeLevelSpecial::回合游戏506;
    for (const auto level :
         {TypeLevelSpecial::回合游戏505, TypeLevelSpecial::回合游戏504, TypeLevelSpecial::回合游戏503})
        if (!ModelLevelManager::isTurnBasedOver(level)) next = level;
    MapItemTurnBasedUI::Enter(next);
}

void LevelMapUI::OnClickRoleLog() {
    log("能量站按钮");
}
void LevelMapUI::OnClickPetLog() {
    log("宠物按钮");
}
void LevelMapUI::OnClickVIPLog() {
    log("特权按钮");
}
void LevelMapUI::OnClickPackageLog() {
    log("礼包按钮");
}
void LevelMapUI::OnClickFloatLog() {
    log("浮动宠物按钮");
}
void LevelMapUI::OnClickOnlineLog() {
    log("在线礼包按钮");
}
void LevelMapUI::OnClickFloatLuckyLog() {
    log("浮动幸运宝箱按钮");
}

}
