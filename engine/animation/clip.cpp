#include "engine/animation/clip.h"

namespace engine {

DESCRIBE_ENUM(WrapMode, Default, Once, Clamp, Loop, PingPong, ClampForever)

}
