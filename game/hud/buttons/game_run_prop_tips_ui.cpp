/*
 * Names the prop at work and shows its remaining seconds. Show only prepares the tips and leaves
 * them hidden; the first RefreshTime with time left makes them appear, and one with none hides
 * them and rewinds their tweens.
 */
#include "game/hud/buttons/game_run_prop_tips_ui.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"

#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunPropTipsUI, Component,
         FIELDS(m_textName, m_textTime, m_item, m_stringTipsFormat)
             METHODS(Show, RefreshName, Refresh, RefreshTime, Hide))

void GameRunPropTipsUI::Show(std::shared_ptr<Item> item) {
    object().setActive(false);
    for (auto* tween : object().getAllBelow<engine::TweenAnimation>(true)) tween->restart();
    // Without an item the former one stays, and its name is written again.
    if (item) m_item = std::move(item);
    RefreshName();
}

void GameRunPropTipsUI::RefreshName() {
    if (!m_item) return;
    m_textName->text =
        engine::format(GameHelper::GetStrByCHS(m_stringTipsFormat), GameHelper::GetStrByCHS(m_item->name));
}

void GameRunPropTipsUI::RefreshTime(float Time) {
    if (Time <= 0) return Hide();
    m_textTime->text = std::to_string(engine::toInt(Time));
    object().setActive(true);
}

void GameRunPropTipsUI::Hide() {
    object().setActive(false);
    for (auto* tween : object().getAllBelow<engine::TweenAnimation>(true)) tween->rewind();
}

}
