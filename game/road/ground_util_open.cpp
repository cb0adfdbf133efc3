/*
 * Answers the same five area tests as ground_util.cpp with false, after passing the name on to
 * engine::notBuilt. The signatures are identical, so one program can link only one of the two.
 */
#include "game/road/ground_util.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool GroundUtil::IsPointInRect(Vector3, Vector3, Vector3, Vector3, Vector3) { engine::notBuilt("GroundUtil::IsPointInRect"); return {}; }
// The four overloads pass on the same name, so it does not tell which of them was called.
bool GroundUtil::IsPointInQuad(Vector3, Vector3, Vector3, Vector3, float, float) { engine::notBuilt("GroundUtil::IsPointInQuad"); return {}; }
bool GroundUtil::IsPointInQuad(Vector3, Ref<SceneObject>, Vector3, float) { engine::notBuilt("GroundUtil::IsPointInQuad"); return {}; }
bool GroundUtil::IsPointInQuad(Vector3, Vector3, Ref<SceneObject>, float, float) { engine::notBuilt("GroundUtil::IsPointInQuad"); return {}; }
bool GroundUtil::IsPointInQuad(Vector3, Ref<SceneObject>, Ref<SceneObject>, float, float) { engine::notBuilt("GroundUtil::IsPointInQuad"); return {}; }

}
