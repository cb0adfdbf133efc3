#include "game/bosses/running/pleb_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

float PlebControl::DistanceFromPlayer() { engine::notBuilt("PlebControl::DistanceFromPlayer"); return {}; }
void PlebControl::OnHurt(int32_t) { engine::notBuilt("PlebControl::OnHurt"); }
void PlebControl::SetSpeed(float) { engine::notBuilt("PlebControl::SetSpeed"); }
void PlebControl::SetPlebRunState(PlebRunState) { engine::notBuilt("PlebControl::SetPlebRunState"); }
void PlebControl::SetHitSpawn(const PlebData&) { engine::notBuilt("PlebControl::SetHitSpawn"); }
void PlebControl::SetSelfSpawn(const PlebData&) { engine::notBuilt("PlebControl::SetSelfSpawn"); }
void PlebControl::SetDropProp(const PlebData&) { engine::notBuilt("PlebControl::SetDropProp"); }
bool PlebControl::CheckHitSpawn(int32_t, const std::vector<PickupData>&) { engine::notBuilt("PlebControl::CheckHitSpawn"); return {}; }
void PlebControl::AddPickupData(int32_t, const std::vector<PickupData>&) { engine::notBuilt("PlebControl::AddPickupData"); }

}
