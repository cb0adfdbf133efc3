/*
 * Each method passes its name to engine::notBuilt; the two distances have zero as their return
 * value, and Start and End don't touch trackPoint.
 */
#include "game/enemies/enemy_track_info.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

float EnemyTrackInfo::GetLastDistance() const { engine::notBuilt("EnemyTrackInfo::GetLastDistance"); return {}; }
float EnemyTrackInfo::GetPreDistance() const { engine::notBuilt("EnemyTrackInfo::GetPreDistance"); return {}; }
void EnemyTrackInfo::Start() { engine::notBuilt("EnemyTrackInfo::Start"); }
void EnemyTrackInfo::End() { engine::notBuilt("EnemyTrackInfo::End"); }

}
