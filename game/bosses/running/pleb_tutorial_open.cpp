/*
 * Turns the lesson into reports: each method passes its own name to engine::notBuilt and changes
 * no step, pause or saved setting. isFirst, isFinish and isIndex return false, getPlebTurial
 * returns a default step and m_tutorial an empty Ref. As init does not refresh IsFirst here,
 * waking leaves that field as it was.
 */
#include "game/bosses/running/pleb_tutorial.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool PlebTutorial::isFirst() const { engine::notBuilt("PlebTutorial::isFirst"); return {}; }
void PlebTutorial::setisFirst(bool) { engine::notBuilt("PlebTutorial::setisFirst"); }
void PlebTutorial::init() { engine::notBuilt("PlebTutorial::init"); }
void PlebTutorial::AddPlebTurial() { engine::notBuilt("PlebTutorial::AddPlebTurial"); }
bool PlebTutorial::isFinish() const { engine::notBuilt("PlebTutorial::isFinish"); return {}; }
DataPlebTutorial PlebTutorial::getPlebTurial() { engine::notBuilt("PlebTutorial::getPlebTurial"); return {}; }
bool PlebTutorial::isIndex(int32_t, int32_t) const { engine::notBuilt("PlebTutorial::isIndex"); return {}; }
void PlebTutorial::OnPause(const DataPlebTutorial&, Ref<PlebControl>) { engine::notBuilt("PlebTutorial::OnPause"); }
void PlebTutorial::OnResume() { engine::notBuilt("PlebTutorial::OnResume"); }
void PlebTutorial::OnEnd() { engine::notBuilt("PlebTutorial::OnEnd"); }
Ref<TutorialUI> PlebTutorial::m_tutorial() { engine::notBuilt("PlebTutorial::m_tutorial"); return {}; }
void PlebTutorial::onWake() { engine::notBuilt("PlebTutorial::onWake"); }

}
