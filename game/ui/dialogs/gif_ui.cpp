/*
 * Describes GifUI to the engine and puts it on the developers' list, which opens it on top.
 */
#include "game/ui/dialogs/gif_ui.h"

#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(GifUI, Component, METHODS(OnClose))

static const DeveloperScreens::Entry gifScreen(GifUI::c_name, [] { GifUI::openOnTop(); });

}
