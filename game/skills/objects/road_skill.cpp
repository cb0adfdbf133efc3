/*
 * Sends off the objects that wait below one parent and gives out obstacles to those that shoot.
 * Use first releases all of them into the run's scope, starting movers and escorts as it goes, and
 * collects the shots. Shoot then gives targets to the whole batch at once, which is how two shots
 * get different obstacles.
 */
#include "game/skills/objects/road_skill.h"

#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"
#include "game/skills/objects/road_move_base.h"
#include "game/skills/objects/skill_base.h"
#include "game/skills/objects/skill_rabbit.h"

#include "engine/physics/collider.h"

#include <algorithm>

namespace game {

DESCRIBE(RoadSkill, Component, FIELDS(waiting, reach) METHODS(Use))

void RoadSkill::Use() {
    std::vector<Ref<SkillRabbit>> shots;
    // Reparenting takes the child out of `waiting`, so child(0) is the next one each time and the
    // loop ends.
    while (waiting && waiting->childCount() > 0) {
        SceneObject& sent = *waiting->child(0);
        // Read before setParent, as a local position has meaning only below the old parent; its z
        // becomes the escort's lead on the runner.
        const Vector3 ahead = sent.localPosition();
        sent.setParent(&RunScope::things());
        // The lane must be set before setActive, since SkillMove places itself by trackId when it
        // is enabled.
        if (const auto runner = sent.get<SkillMove>())
            runner->trackId = PlayerControl::Instance()->character->trackId;
        sent.setActive(true);
        if (const auto escort = sent.get<RoadMoveBase>())
            escort->Init(escort->duration, escort->speed, ahead);
        if (const auto shot = sent.get<SkillRabbit>()) shots.emplace_back(shot);
    }
    Shoot(shots);
}

// At what would hurt the runner, the nearest first. What finds nothing flies straight ahead.
void RoadSkill::Shoot(const std::vector<Ref<SkillRabbit>>& shots) const {
    if (shots.empty()) return;
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    std::vector<std::pair<float, ObstacleComponent*>> targets;
    for (ObstacleComponent* obstacle : SceneObject::findComponents<ObstacleComponent>()) {
        // Distance along the runner's view, not straight to the obstacle; what lies behind him
        // comes out negative and is dropped.
        const float way = dot(runner.forward(), obstacle->object().position() - runner.position());
        if (way > 0 && way < reach && obstacle->CanUseSkill()) targets.emplace_back(way, obstacle);
    }
    std::ranges::sort(targets, {}, &std::pair<float, ObstacleComponent*>::first);
    // With obstacles 20 and 50 ahead and three shots, the first takes 20, the second 50 and the
    // third flies straight. A target without a collider also leaves its shot flying straight.
    for (size_t i = 0; i < shots.size(); ++i) {
        const auto target =
            i < targets.size() ? targets[i].second->object().getBelow<engine::Collider>() : nullptr;
        if (target)
            shots[i]->Init(target);
        else
            shots[i]->Init(runner.forward(), reach);
    }
}

}
