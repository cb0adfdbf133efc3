// For authoring.
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/trigger_result_data.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip_player.h"

#include <algorithm>

namespace game {

std::vector<std::string> ObstacleComponent::GetMultiAnimName(int32_t i) {
    std::vector<std::string> names{"空"};
    if (multiAnimList.empty()) return names;
    const ObstacleMultiAnimData& step =
        *multiAnimList[static_cast<size_t>(std::clamp(i, 0, static_cast<int32_t>(multiAnimList.size()) - 1))];
    if (!step.animTarget) return names;
    auto* player = dynamic_cast<engine::ClipPlayer*>(step.anim.get());
    if (!player) player = step.animTarget->getBelow<engine::ClipPlayer>(true);
    if (player)
        for (const engine::ClipPlayer::State& state : player->states()) names.push_back(state.name);
    return names;
}

void ObstacleComponent::CheckMultAnim() {
    for (const auto& step : multiAnimList) {
        if (step->isActive) continue;
        step->SetData(*multiAnimDef);
        step->isActive = false;
    }
}

void ObstacleComponent::AddMultiAnimListAnim() {
    for (const auto& step : multiAnimList)
        if (step->animTarget) step->anim = step->animTarget->getBelow<engine::ClipPlayer>(true);
}

float ObstacleComponent::GetBounceSpeedY(Vector3 target, float speed, float gravity) const {
    if (speed <= 5) return 0;
    const Vector3 way = target - triggerData->bounceStart->position();
    const float time = Vector3(way.x, 0, way.z).length() / speed;
    return time > 0.3f ? way.y / time + gravity * time / 2 : 0;
}

}
