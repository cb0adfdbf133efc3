/*
 * Gives the preview methods bodies that only report notBuilt with their own name. They are defined
 * in mech_model_control_preview.cpp as well, so only one of the two sources can be linked into a
 * program.
 */
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"

#include "engine/base/log.h"
#include "engine/physics/collider.h"

// What the menu shows of it.
// clang-format off
namespace game {

void MechModelControl::PreviewMechaInit(int32_t) { engine::notBuilt("MechModelControl::PreviewMechaInit"); }
void MechModelControl::PreviewMechaClose() { engine::notBuilt("MechModelControl::PreviewMechaClose"); }
void MechModelControl::CheckMechaAttack() { engine::notBuilt("MechModelControl::CheckMechaAttack"); }
std::vector<Ref<engine::Collider>> MechModelControl::GetNearestColliders(float) { engine::notBuilt("MechModelControl::GetNearestColliders"); return {}; }
float MechModelControl::GetMechaAttackOffset() const { engine::notBuilt("MechModelControl::GetMechaAttackOffset"); return 0; }
// Called each frame, so it reports only while a preview is on and stays quiet for other mechs.
void MechModelControl::onFrame() { if (isPreviewMecha) engine::notBuilt("MechModelControl::onFrame"); }

}
