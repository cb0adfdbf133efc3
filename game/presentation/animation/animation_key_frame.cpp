/*
 * Registers the frame counts and the time method by name.
 */
#include "game/presentation/animation/animation_key_frame.h"

namespace game {

DESCRIBE(AnimationKeyFrame, void, FIELDS(keyFrame, totalFrame) METHODS(GetKeyFrameTime))

}
