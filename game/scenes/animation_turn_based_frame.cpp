/*
 * Describes the timing and effect data of a hero's three skills.
 */
#include "game/scenes/animation_turn_based_frame.h"

namespace game {

// The element type of framesSkill1, framesSkill2 and framesSkill3.
DESCRIBE(AnimationTurnBasedFrameName, void, FIELDS(frames, framesShake, framesHeal, heal))
DESCRIBE(AnimationTurnBasedFrame, void,
         FIELDS(framesSkill1, frameName1, frameEffect1, framesSkill2, frameName2, frameEffect2, framesSkill3,
                frameName3, frameEffect3))

}
