/*
 * Gives each method of BuildHoleControl a body that passes its own name to engine::notBuilt and
 * returns an empty result where one is due.
 */
#include "game/obstacles/build_hole_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void BuildHoleControl::SetHideHoles(const std::vector<std::string>&) { engine::notBuilt("BuildHoleControl::SetHideHoles"); }
std::string BuildHoleControl::GetHoleIndex(Ref<SceneObject>) const { engine::notBuilt("BuildHoleControl::GetHoleIndex"); return {}; }
std::vector<std::string> BuildHoleControl::GetHideHolesIndex() const { engine::notBuilt("BuildHoleControl::GetHideHolesIndex"); return {}; }
// The result is a null pointer and not an empty record, so test it before use.
std::shared_ptr<BuildHoleControlData> BuildHoleControl::Serialize() const { engine::notBuilt("BuildHoleControl::Serialize"); return {}; }
void BuildHoleControl::onEnabled() { engine::notBuilt("BuildHoleControl::onEnabled"); }

}
