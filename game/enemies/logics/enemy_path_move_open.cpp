/*
 * Defines Take, InitMovePath and Update as stubs that do nothing but pass their own names to
 * engine::notBuilt.
 */
#include "game/enemies/logics/enemy_path_move.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void EnemyPathMove::Take(const EnemyControl&) { engine::notBuilt("EnemyPathMove::Take"); }
void EnemyPathMove::InitMovePath(Ref<SceneObject>, Ref<SceneObject>) { engine::notBuilt("EnemyPathMove::InitMovePath"); }
void EnemyPathMove::Update(SceneObject&, Ref<SceneObject>) { engine::notBuilt("EnemyPathMove::Update"); }

}
