/*
 * The language methods and onWake do nothing here but pass their own name to engine::notBuilt; the
 * lists of texts and images stay untouched.
 */
#include "game/ui/auto_fit_language.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void AutoFitLanguage::SetLan() { engine::notBuilt("AutoFitLanguage::SetLan"); }
void AutoFitLanguage::SetautoFitLanguage() { engine::notBuilt("AutoFitLanguage::SetautoFitLanguage"); }
void AutoFitLanguage::OnReplaceAllText() { engine::notBuilt("AutoFitLanguage::OnReplaceAllText"); }
void AutoFitLanguage::onWake() { engine::notBuilt("AutoFitLanguage::onWake"); }

}
