#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

class ObstacleComponent;
struct KeyframeAnimAttribute;
struct TriggerTargetInfo;

// What the motions of obstacles have in common.
namespace motion {

// Shorter ways are none.
inline bool hasLength(Vector3 way) {
    return way.lengthSquared() >= 9.9999994e-11f;
}

// The box below `parent` whose touch starts the obstacle. Uses `target` again when there is one.
void placeTriggerBox(Ref<SceneObject>& target, const TriggerTargetInfo& info, SceneObject& parent);

// Starts the key frame's clip when its time has come. True while it plays: the obstacle stands still.
template <class Attribute> bool isHeldByKeyframe(Attribute& attribute, float deltaTime);

// The player rides on the moving part.
void carryPlayer(const Ref<ObstacleComponent>& obstacle, const SceneObject& part);

// While authoring: seconds from the start of a motion that lasts `length` to the meeting with the player.
float meetingTime(KeyframeAnimAttribute& settings, float length, const Ref<engine::ClipPlayer>& anim);

}

}
