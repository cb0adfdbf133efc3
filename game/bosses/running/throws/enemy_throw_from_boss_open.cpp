/*
 * Each of these methods reports its own full name through engine::notBuilt. Those that owe a
 * result then return an empty one, so PlayEffect gives 0 and m_tranformPlayer gives a null Ref,
 * which a caller has to test before using it.
 */
#include "game/bosses/running/throws/enemy_throw_from_boss.h"

#include "game/bosses/running/pleb_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void EnemyThrowFromBoss::Init(Ref<PlebControl>, const EnemyTrackInfo&, float, float, float, int32_t, Vector3) { engine::notBuilt("EnemyThrowFromBoss::Init"); }
void EnemyThrowFromBoss::OnRecycle() { engine::notBuilt("EnemyThrowFromBoss::OnRecycle"); }
void EnemyThrowFromBoss::OnRecycleNotClearList() { engine::notBuilt("EnemyThrowFromBoss::OnRecycleNotClearList"); }
float EnemyThrowFromBoss::PlayEffect(Ref<SceneObject>) { engine::notBuilt("EnemyThrowFromBoss::PlayEffect"); return {}; }
Ref<SceneObject> EnemyThrowFromBoss::m_tranformPlayer() const { engine::notBuilt("EnemyThrowFromBoss::m_tranformPlayer"); return {}; }
void EnemyThrowFromBoss::OnTutorial() { engine::notBuilt("EnemyThrowFromBoss::OnTutorial"); }

}
