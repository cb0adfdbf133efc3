#include "game/run/player/player_control.h"

#include "game/run/runner/character.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlayerControl::OnAttackTurnBased(int32_t) { engine::notBuilt("PlayerControl::OnAttackTurnBased"); }
void PlayerControl::OnAttackBox() { engine::notBuilt("PlayerControl::OnAttackBox"); }
void PlayerControl::StartFly2() { engine::notBuilt("PlayerControl::StartFly2"); }

void PlayerControl::UpdateFlyingObject() { if (curFlyingObject) engine::notBuilt("FlyBase::Update"); }
float PlayerControl::FlyingBonus() const { if (curFlyingObject) engine::notBuilt("FlyBase::GetScoresAddition"); return 0; }
void PlayerControl::EndFlyingObject() { engine::notBuilt("FlyBase::Destroy"); curFlyingObject = nullptr; }

}
