/*
 * Pulses an arrow for each move that would work right now, and retires an arrow once its move has
 * been made. Scale hides things for the moment, as the next frame may bring them back;
 * setActive(false) is lasting, since nothing here turns an object on again.
 */
#include "game/hud/run/controls_hint.h"

#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"

#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(ControlsHint, Component, FIELDS(left, right, jump, slide, beat))

void ControlsHint::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const bool isRunning = player && Master::IsGameRun() && !player->isStopRun;
    // Hidden by scale, so that this component still gets frames and can show itself again.
    object().setLocalScale(isRunning ? Vector3::one() : Vector3::zero());
    if (!isRunning) return;
    const bool isGuided = TutorialManager::instance && TutorialManager::instance->isTutorial;
    if (isGuided || runningLevel::isEnemyLevel() || runningLevel::is(LevelType::Fish))
        return object().setActive(false);
    const Character& runner = *player->character;
    const bool isCarried = player->isBalanceShift || player->isRoadSpline;
    const bool canLeap = !isCarried && player->running->canJump();
    const struct {
        const Ref<SceneObject>& arrow;
        bool isUsed, works;
    } moves[] = {{left, runner.trackId != 0, !isCarried},
                 {right, runner.trackId != 0, !isCarried},
                 {jump, runner.isJump, canLeap},
                 {slide, runner.isRoll, canLeap}};
    // The sine's lower half is cut off. With a beat of 1.2 the size peaks at 1.18 after 0.3
    // seconds, then rests at 1 from 0.6 to 1.2.
    const double phase = std::fmod(engine::frame::now(), beat) / beat;
    const float size = 1 + 0.18f * static_cast<float>(std::max(0.0, std::sin(phase * 2 * M_PI)));
    for (const auto& move : moves) {
        if (move.isUsed) move.arrow->setActive(false);
        move.arrow->setLocalScale(Vector3::one() * (move.works ? size : 0));
    }
}

}
