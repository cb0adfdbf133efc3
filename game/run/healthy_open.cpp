/*
 * Answers the health methods by passing their names to engine::notBuilt. Health, protection time
 * and materials stay unchanged, and onFrame counts nothing down.
 */
#include "game/run/healthy.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void Healthy::Init(int32_t) { engine::notBuilt("Healthy::Init"); }
void Healthy::initHealthy() { engine::notBuilt("Healthy::initHealthy"); }
void Healthy::Resurrection() { engine::notBuilt("Healthy::Resurrection"); }
void Healthy::PetResurrection() { engine::notBuilt("Healthy::PetResurrection"); }
// Returns 0, so a caller that shows or adds up the gain sees none.
int32_t Healthy::addHealthyTurnBased(float) { engine::notBuilt("Healthy::addHealthyTurnBased"); return {}; }
// Returns false for a hit of any length, the same as a refusal.
bool Healthy::HasHit(float) { engine::notBuilt("Healthy::HasHit"); return {}; }
void Healthy::LostBlood(int32_t) { engine::notBuilt("Healthy::LostBlood"); }
void Healthy::SetInvincible(float, bool) { engine::notBuilt("Healthy::SetInvincible"); }
void Healthy::SetDead(DeathType) { engine::notBuilt("Healthy::SetDead"); }
void Healthy::ResetFlash() { engine::notBuilt("Healthy::ResetFlash"); }
void Healthy::RefreshRenderers() { engine::notBuilt("Healthy::RefreshRenderers"); }
void Healthy::SetRenderMaterialAlpha(float) { engine::notBuilt("Healthy::SetRenderMaterialAlpha"); }
void Healthy::onFrame() { engine::notBuilt("Healthy::onFrame"); }

}
