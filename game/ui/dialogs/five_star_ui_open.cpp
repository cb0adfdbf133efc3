/*
 * Passes the feedback screen's name to engine::notBuilt when advice is asked for.
 */
#include "game/ui/dialogs/five_star_ui.h"

#include "engine/base/log.h"

namespace game {

void FiveStarUI::askForAdvice() { engine::notBuilt("FeedBackUI::Show"); }

}
