/*
 * Shows one level of the map with its icon, stars and number, and opens the right panel when it is
 * tapped. LevelMapUI calls init for each button and passes the finger and the star effect only to
 * that of the next level; Refresh then moves them under this button. From there onFrame sizes the
 * button by its height on the screen and decides in each frame whether the star effect is seen.
 */
#include "game/levels/map/map_item_ui.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/tables/item.h"
#include "game/levels/map/level_map_ui.h"
#include "game/levels/map/ui_map_extra_info.h"
#include "game/levels/page/ui_model_level_show_panel.h"
#include "game/levels/rules/model_level_complete_manager.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(MapItemUI, Component,
         FIELDS(m_level, m_stringF, m_textLevel, m_imageLevelType, m_star, m_objectFinger, m_vec3Offset,
                m_objectStars, m_vec3StarsOffset, m_FMin, m_FMax, m_objectOther, m_objectOtherPassed)
             METHODS(Refresh, OnClickStartGame))

void MapItemUI::init(int32_t level, const std::string& stF, SceneObject* finger, Vector3 offset,
                     SceneObject* objectStar, Vector3 offsetStar) {
    m_level = level;
    m_stringF = stF;
    m_objectFinger = finger;
    m_vec3Offset = offset;
    m_objectStars = objectStar;
    m_vec3StarsOffset = offsetStar;
    Refresh();
}

void MapItemUI::Refresh() {
    const ModelLevelCompleteManager& levels = ModelLevelCompleteManager::instance();
    // The next level counts as open too: with 23 passed, m_level 23, shown as 24, is open and
    // m_level 24 is locked. The tables are asked by the shown number, one above m_level.
    const bool isOpen = LevelMapUI::s_itemGameLevel()->Count() >= m_level;
    const int32_t number = m_level + 1;
    GameHelper::SetSpriteCustom(m_imageLevelType,
                                isOpen ? levels.getMapIconPassed(number) : levels.getMapIcon(number));
    if (m_star) m_star->init(levels.GetStarNum(number), 0);
    m_textLevel->text = engine::format(m_stringF, number);
    if (m_objectStars) {
        m_objectStars->setParent(&object(), false);
        // A local position counts from the parent, so the parent is set first. The finger below
        // follows the same order, but hangs on the icon.
        m_objectStars->setLocalPosition(m_vec3StarsOffset);
    }
    if (m_objectFinger) {
        m_objectFinger->setActive(true);
        m_objectFinger->setParent(&m_imageLevelType->object(), false);
        m_objectFinger->setLocalPosition(m_vec3Offset);
    }
    show(m_objectOther, isOpen);
    show(m_objectOtherPassed, !isOpen);
}

void MapItemUI::onFrame() {
    constexpr float edge = 5, lowestStars = -3.6f; // from the middle of the screen
    const float y = object().position().y;
    if (y >= -edge && y <= edge) {
        // A straight line from m_FMax at -5 to m_FMin at 5: with 2 and 1, height 0 gives 2 + 5 *
        // -1 / 10 = 1.5. Outside this range the last scale stays.
        const float scale = m_FMax + (y + edge) * (m_FMin - m_FMax) / (2 * edge);
        object().setLocalScale({scale, scale, 1});
    }
    if (m_objectStars)
        m_objectStars->setActive(y > lowestStars && LevelMapUI::instance &&
                                 LevelMapUI::instance->isStarVisible());
}

void MapItemUI::OnClickStartGame() {
    if (!object().isActive()) return;
    ModelLevelManager& levels = ModelLevelManager::instance();
    // Set before the message is read, since getLevelShowMessage is given no number of its own.
    levels.setCurLevelID(m_level + 1);
    const LevelRow row = levels.getLevelShowMessage()->Full_Message;
    const bool isOpen = LevelMapUI::s_itemGameLevel()->Count() >= m_level;
    // Only a locked level with extras shows those extras; a locked one without them opens the
    // level's page like an open one.
    if (row->listExtraItems().empty() || isOpen)
        UI_ModelLevelShowPanel::Show(m_level + 1, {});
    else
        UIMapExtraInfo::Show(row, false, {});
}

}
