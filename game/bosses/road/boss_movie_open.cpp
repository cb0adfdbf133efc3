#include "game/bosses/road/boss_movie.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The boss begins at once.
void BossMovie::OnStart(Ref<BossControl>, engine::Delegate<void()> bossEvt) { engine::notBuilt("BossMovie::OnStart"); bossEvt(); }
void BossMovie::CreateRoad() { engine::notBuilt("BossMovie::CreateRoad"); }
Routine BossMovie::PlayBossFightCG() { engine::notBuilt("BossMovie::PlayBossFightCG"); co_return; }
void BossMovie::BossMovieEnd() { engine::notBuilt("BossMovie::BossMovieEnd"); }

}
