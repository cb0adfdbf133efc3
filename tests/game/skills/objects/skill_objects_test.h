/*
 * Gives the skill tests their common ground: lay() puts an obstacle ahead of the runner, make()
 * takes a skill from the pool, and until() steps frames up to a limit. Distances count from where
 * the runner is at the call and don't follow him afterwards.
 */
#pragma once

#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_track_info.h"
#include "game/enemies/logics/enemy_logic_base.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/ground.h"
#include "game/skills/objects/skill.h"
#include "game/skills/skill_manager.h"
#include "tests/game/enemies/enemies_test.h"

#include "engine/resources/resources.h"

// An empty road, with what the tests put there.
struct SkillObjects : Enemies {
    static game::SkillManager& skills() { return *game::SkillManager::instance; }
    // So far ahead of the runner, in a lane.
    static game::ObstacleComponent& lay(const char* name, float ahead, int lane = 0) {
        engine::SceneObject& object = engine::clone(*engine::resources::loadTemplate(name));
        // Measured straight along his view, not along the road; lane -1 is one roadWidth to his
        // left.
        object.setPosition(position() + player().trans->forward() * ahead +
                           player().trans->right() * (static_cast<float>(lane) * player().roadWidth));
        object.setActive(true);
        auto& obstacle = *object.get<game::ObstacleComponent>();
        return obstacle;
    }
    static game::Skill& make(const char* path) {
        const auto prefab = engine::resources::loadTemplate(path);
        // May be an object used before, with its old field values. The caller sets what matters
        // and then calls OnStart().
        engine::SceneObject& object = *game::SpawnManager::Instance()->GetSpawnObjectByPrefab(prefab);
        object.setActive(true);
        return *object.get<game::Skill>();
    }
    // Frames until it holds.
    template <class Condition> static int until(Condition&& condition, int most = 1200) {
        // The condition is tried before each frame, so 0 means that it held already. Reaching the
        // limit is no failure here: the caller has to check the count or the condition.
        int count = 0;
        for (; count < most && !condition(); ++count) frame();
        return count;
    }
};
