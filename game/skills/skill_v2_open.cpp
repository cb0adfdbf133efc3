/*
 * Answers a pet lookup by index with engine::notBuilt and null.
 */
#include "game/skills/skill_v2.h"

#include "engine/base/log.h"

namespace game {

std::shared_ptr<IPayData> SkillV2::petByIndex(int32_t) { engine::notBuilt("SkillV2::petByIndex"); return {}; }

}
