/*
 * Passes the names of the debuff steps to engine::notBuilt. The time step, hit record and id are
 * not read, so no debuff starts, runs down or ends here.
 */
#include "game/run/obstacle_debuff_info.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleDebuffInfo::Init(bool) { engine::notBuilt("ObstacleDebuffInfo::Init"); }
// The record is neither copied nor kept, so it need only live as long as the call.
void ObstacleDebuffInfo::HitDebuff(const ObstacleComponentDebuffVO&) { engine::notBuilt("ObstacleDebuffInfo::HitDebuff"); }
void ObstacleDebuffInfo::Update(float) { engine::notBuilt("ObstacleDebuffInfo::Update"); }
void ObstacleDebuffInfo::UpdateNPC(float) { engine::notBuilt("ObstacleDebuffInfo::UpdateNPC"); }
void ObstacleDebuffInfo::UpdateSelf(float) { engine::notBuilt("ObstacleDebuffInfo::UpdateSelf"); }
void ObstacleDebuffInfo::UpdateCheckDebuff() { engine::notBuilt("ObstacleDebuffInfo::UpdateCheckDebuff"); }
void ObstacleDebuffInfo::HitProp(int32_t) { engine::notBuilt("ObstacleDebuffInfo::HitProp"); }
void ObstacleDebuffInfo::RemovePleb() { engine::notBuilt("ObstacleDebuffInfo::RemovePleb"); }

}
