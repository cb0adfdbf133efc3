/*
 * Registers the panel and makes its OnClose callable by name.
 */
#include "game/app/packs/ui_universa_un_net.h"

namespace game {

DESCRIBE(UIUniversaUnNet, AutoFitLanguage, METHODS(OnClose))

}
