/*
 * Registers the fields and methods of BrokenLineAttribute by name and holds no behaviour of its
 * own.
 */
#include "game/obstacles/broken_line_attribute.h"

#include "game/obstacles/broken_line_anim_event.h"
#include "game/obstacles/obstacle_component.h"
#include "game/obstacles/types.h"

#include "engine/scene/scene_object.h"

namespace game {

// The methods listed are those without arguments. Init, Deserialize, OnCatchItemTrigger,
// CheckObjectName and DrawGizmos take some and are left out, so a method that gains a parameter
// may not belong here.
DESCRIBE(BrokenLineAttribute, void,
         FIELDS(openType, brokenLinePoints, brokenLineEvent, catchTrans, activeDistance, openDistanceMode,
                spawnType, spawnID, catchAnimID, startSpeed, gravity, isInertia, activeType, triggerTarget,
                brokenLinePos, Self, obs, eventIndex, lineIndex, curAnimEvent, direction, target, isMoveEnd,
                isItemFall, curItem, curStartSpeed, offset_y, inertiaDir)
             METHODS(Reset, Logic, RecycleItem, CheckDirection, IsBrokenLinePoint, ChangeAnimEvent,
                     CreateItem))

}
