/*
 * Turns the progress of the hero's skill animation into blows, heals, shakes and effects during a
 * turn-based fight. Each frame Land measures how far the current state has run and lets land
 * whatever lies between the last frame's progress and this one. That progress is kept in the
 * model's m_turnProgressPre.
 */
#include "game/arena/battle/turn_skill_blows.h"

#include "game/arena/battle/turn_based_stop.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/scenes/player_model_controller.h"

#include "engine/animation/animator.h"

namespace game {

DESCRIBE(TurnSkillBlows, Component)

void TurnSkillBlows::onFrame() {
    if (!TurnBasedStop::instance || !Master::IsGameRun()) return;
    const auto hero = object().get<PlayerModelController>();
    if (!hero || !hero->charactorCtrl || !hero->charactorCtrl->IsPlayer() || !hero->isTurnSkill()) return;
    Land(*hero, *PlayerControl::Instance());
}

void TurnSkillBlows::Land(PlayerModelController& hero, PlayerControl& player) {
    const engine::Animator& animator = *hero.aniControl->animator;
    const float before = hero.m_turnProgressPre, now = animator.normalizedTime() * animator.stateLength();
    hero.m_turnProgressPre = hero.m_turnProgressCur = now;
    const auto due = [before, now](const std::vector<float>& moments) {
        // Open at the start and closed at the end, so that a moment on the border between two
        // frames counts once. From 0.30 to 0.45, moments at 0.30, 0.40 and 0.45 give two.
        return std::ranges::count_if(moments, [=](float at) { return before < at && at <= now; });
    };
    const auto states = hero.GetFramesName();
    const auto parts = hero.GetFrames();
    const auto effects = hero.GetFramesEffect();
    for (size_t i = 0; i < parts.size(); ++i) {
        // A new skill is known before its state has begun.
        if (i < states.size() && !animator.isIn(states[i])) {
            // Lies below zero, so that a moment at 0 is still caught in the first frame of the
            // state.
            hero.m_turnProgressPre = -1;
            continue;
        }
        const auto blows = due(parts[i].frames);
        if (blows > 0 && i < effects.size() && effects[i]) {
            effects[i]->setActive(true);
            CharacterControl::PlayEffect(effects[i]);
        }
        if (due(parts[i].framesShake) > 0 && CameraFollow::Instance)
            CameraFollow::Instance->ShakeCameraTurnBased();
        // Heals once per frame however many heal moments are due, while each due blow below
        // strikes separately.
        if (due(parts[i].framesHeal) > 0 && player.character->healthy)
            player.character->healthy->addHealthyTurnBased(parts[i].heal);
        for (auto blow = blows; blow > 0; --blow) player.OnAttackTurnBased(hero.m_turnSkillID);
    }
}

}
