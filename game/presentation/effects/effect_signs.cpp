/*
 * Reads how long each effect on the player has left, switches its signs and keeps one countdown on
 * the display. Each frame onFrame refreshes every sign through TimeLeft, and a time that rises
 * makes that sign the latest and calls Announce. When the latest runs out, another still running
 * takes over.
 */
#include "game/presentation/effects/effect_signs.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/buttons/game_run_prop_tips_ui.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"
#include "game/skills/skill_control.h"
#include "game/skills/types.h"

#include <cmath>

namespace game {

DESCRIBE(EffectSign, void, FIELDS(effect, itemID, isOfHero, look, blinks, left))
DESCRIBE(EffectSigns, Component, FIELDS(player, signs, blinkTime))

namespace {

Ref<GameRunPropTipsUI> countdown() {
    // Each link may be empty, so callers test the result before use.
    const Ref<GameRunUI> display = GameRunUI::instance;
    return display && display->m_propUI ? display->m_propUI->m_propTips : nullptr;
}

}

float EffectSigns::TimeLeft(const EffectSign& sign) const {
    if (sign.effect != SkillType::NONE) return player->skillControl->TimeLeft(sign.effect);
    return player->character->isChangeToMecha ? player->mechaDuration : 0;
}

void EffectSigns::Announce(const EffectSign& sign) const {
    if (!countdown() || !ItemManager::instance) return;
    // The heroes' items follow one another: with an itemID of 100 and role index 2, item 102 is
    // shown.
    const int32_t hero = sign.isOfHero ? GameDataManager::getCurrentRoleIndex() : 0;
    countdown()->Show(ItemManager::instance->GetItem(sign.itemID + hero));
}

void EffectSigns::onFrame() {
    if (signs.empty() || !player || !player->skillControl) return;
    // Read before the times change, so that the end of the countdown can be noticed below. The
    // at() also checks latest_ once against the list; the plain indexing later relies on that.
    const bool wasShown = signs.at(latest_).left > 0;
    for (size_t i = 0; i < signs.size(); ++i) {
        EffectSign& sign = signs[i];
        const float before = std::exchange(sign.left, TimeLeft(sign));
        // More time than a frame ago means the effect has begun or been renewed. If several rise
        // at once, the last in the list wins.
        if (sign.left > before) Announce(signs[latest_ = i]);
        if (sign.look) sign.look->setActive(sign.left > 0);
        // In the last blinkTime seconds it is on for 0.18 of every 0.3 s: at 0.8 s left the
        // remainder is 0.2 and it shows, at 1 s it is 0.1 and it doesn't.
        if (sign.blinks) sign.blinks->setActive(sign.left > blinkTime || std::fmod(sign.left, 0.3f) > 0.12f);
    }
    // The latest is over: the others count on.
    if (signs[latest_].left <= 0)
        for (size_t i = 0; i < signs.size(); ++i)
            if (signs[i].left > signs[latest_].left) Announce(signs[latest_ = i]);
    // Thanks to wasShown the display still gets the final value in the frame when the last effect
    // ends, and is then left alone.
    if ((wasShown || signs[latest_].left > 0) && countdown()) countdown()->RefreshTime(signs[latest_].left);
}

}
