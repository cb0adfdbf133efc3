/*
 * Describes the trigger settings and gives each new instance its own clip object, so that
 * PlayKnockClip can read the name without a null check.
 */
#include "game/obstacles/obstacle/trigger_result_data.h"

#include "game/obstacles/motion/obstacle_anim_clip.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(TriggerResultData, void,
         FIELDS(newPrefab, triggerAnimClip, upSpeed, flySpeed, gravity, bounceTarget, bounceStart,
                openMechanism1, openMechanism2, openMechanism3, openMechanism4, mechanismCount, isCanShift,
                accTime, pickupTrigger))

TriggerResultData::TriggerResultData() : triggerAnimClip(std::make_shared<ObstacleAnimClip>()) {}

}
