/*
 * Gathers what screens about levelled items share: it subscribes to level and slider events while
 * enabled, and offers helpers for stage texts, pictures, price buttons and level properties.
 * Derived screens react by overriding the handlers that are registered here. One that overrides
 * onEnabled or onDisabled has to call the base version too, or the subscriptions are missed or
 * left behind.
 */
#include "game/menu/models/item_screen.h"

#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/bonuses/i_property_data.h"
#include "game/menu/models/ui_fighting_number.h"
#include "game/menu/models/ui_property.h"
#include "game/menu/models/ui_slider_listener.h"

#include "engine/base/describe.h"
#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(ItemScreen, AutoFitLanguage, FIELDS(m_UISliderListener, m_fightingNumber))

void ItemScreen::onEnabled() {
    GameHelper::addListenerLevel({this, &ItemScreen::onLevel});
    GameHelper::addListenerLevelChange({this, &ItemScreen::onLevelTrue});
    // Starts hidden at each opening, until something has a new power to tell.
    if (m_fightingNumber) m_fightingNumber->object().setActive(false);
    if (m_UISliderListener) m_UISliderListener->OnSlideEvent += {this, &ItemScreen::OnSlider};
}

// Mirrors onEnabled one for one, so that opening the screen again doesn't register a handler
// twice.
void ItemScreen::onDisabled() {
    GameHelper::removeListenerLevel({this, &ItemScreen::onLevel});
    GameHelper::removeListenerLevelChange({this, &ItemScreen::onLevelTrue});
    if (m_UISliderListener) m_UISliderListener->OnSlideEvent -= {this, &ItemScreen::OnSlider};
}

void ItemScreen::restart(const std::vector<Ref<engine::TweenAnimation>>& motions) {
    for (const Ref<engine::TweenAnimation>& motion : motions) motion->restart();
}

std::string ItemScreen::ofStage(const std::string& list, int32_t stage) {
    // The stage's part is cut out first and then translated, so the language table is asked for
    // single entries, not for the whole list.
    return GameHelper::GetStrByCHS(GameHelper::splitByIndex(list, stage, '|'));
}

void ItemScreen::showPicture(const Ref<engine::Image>& image, const std::string& list, int32_t stage) {
    if (image) GameHelper::SetSpriteCustom(image, GameHelper::splitByIndex(list, stage, '|'));
}

CallBack_Bool_V ItemScreen::always() {
    return [] { return true; };
}

CallBack_Bool_V ItemScreen::belowTop(const std::shared_ptr<IPayData>& record) {
    // The record is captured by shared pointer and asked at each call, so the button follows later
    // level changes and the record lives as long as the callback.
    return [record] { return !GameHelper::isMaxLevel(*record); };
}

void ItemScreen::showLevels(const Ref<UIProperty>& now, const Ref<UIProperty>& next,
                            const Ref<SceneObject>& top, const std::shared_ptr<IPropertyData>& record,
                            int32_t level, bool isAtTop) {
    now->init(record, level, -1);
    next->object().setActive(!isAtTop);
    show(top, isAtTop);
    // At the top there is no level + 1 to ask the record for, so the hidden panel is left as it
    // was.
    if (!isAtTop) next->init(record, level, level + 1);
}

int32_t ItemScreen::fighting(const IPropertyData& record, int32_t level) {
    return AdditionManager::instance().GetAddition(record.getPropertyDataByLevel(level))->fighting;
}

}
