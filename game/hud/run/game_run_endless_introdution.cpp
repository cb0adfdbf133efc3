/*
 * Describes the panel to the engine and lists it among the developer screens, opened there with an
 * empty callback.
 */
#include "game/hud/run/game_run_endless_introdution.h"

#include "game/ui/panels/developer_screens.h"

namespace game {

DESCRIBE(GameRunEndlessIntrodution, AutoFitLanguage, METHODS(OnClose))

static const DeveloperScreens::Entry gameRunEndlessIntrodutionScreen(GameRunEndlessIntrodution::c_name, [] {
    GameRunEndlessIntrodution::Show({});
});

}
