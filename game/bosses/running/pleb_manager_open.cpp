/*
 * Gives the boss manager bodies that do no more than pass their own name to engine::notBuilt. The
 * calls that hand over a boss return an empty Ref and the yes-or-no ones return false, so a caller
 * here has to cope with no boss at all.
 */
#include "game/bosses/running/pleb_manager.h"

#include "game/bosses/running/pleb_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

Ref<PlebControl> PlebManager::ShowPleb(int32_t) { engine::notBuilt("PlebManager::ShowPleb"); return {}; }
Ref<PlebControl> PlebManager::GetPleb(int32_t) { engine::notBuilt("PlebManager::GetPleb"); return {}; }
bool PlebManager::HasPleb(int32_t) const { engine::notBuilt("PlebManager::HasPleb"); return {}; }
bool PlebManager::CheckPleb(int32_t) const { engine::notBuilt("PlebManager::CheckPleb"); return {}; }
void PlebManager::HidePleb(int32_t) { engine::notBuilt("PlebManager::HidePleb"); }
void PlebManager::HideAllPleb() { engine::notBuilt("PlebManager::HideAllPleb"); }
bool PlebManager::HitItem(Vector3, int32_t, const std::vector<PickupData>&) { engine::notBuilt("PlebManager::HitItem"); return {}; }

}
