#include "game/hud/run/controls_hint.h"

#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"

#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(ControlsHint, Component, FIELDS(left, right, jump, slide, beat))

void ControlsHint::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const bool isRunning = player && Master::IsGameRun() && !player->isStopRun;
    object().setLocalScale(isRunning ? Vector3::one() : Vector3::zero());
    if (!isRunning) return;
    const bool isGuided = TutorialManager::instance && TutorialManager::instance->isTutorial;
    if (isGuided || runningLevel::isEnemyLevel() || runningLevel::is(LevelType::Fish)) return object().setActive(false);
    const Character& runner = *player->character;
    const struct {
        const Ref<SceneObject>& arrow;
        bool isUsed;
    } moves[] = {{left, runner.trackId != 0},
                 {right, runner.trackId != 0},
                 {jump, runner.isJump},
                 {slide, runner.isRoll}};
    const double phase = std::fmod(engine::frame::now(), beat) / beat;
    const float size = 1 + 0.18f * static_cast<float>(std::max(0.0, std::sin(phase * 2 * M_PI)));
    for (const auto& move : moves) {
        if (move.isUsed) move.arrow->setActive(false);
        move.arrow->setLocalScale(Vector3::one() * size);
    }
}

}
