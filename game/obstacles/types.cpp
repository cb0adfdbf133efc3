#include "game/obstacles/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(BuildStyle, 普通, 雪地, None)
DESCRIBE_ENUM(ObstacleEndPointsMode, AUTO, AUTOCLOSED, EXPLICIT)
DESCRIBE_ENUM(ObstacleWrapMode, ONCE, LOOP)

}
