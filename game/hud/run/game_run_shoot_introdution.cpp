/*
 * Registers the screen with DeveloperScreens under c_name, where its entry calls Show with an
 * empty argument; the behaviour comes from GameRunIntroduction.
 */
#include "game/hud/run/game_run_shoot_introdution.h"

#include "game/ui/panels/developer_screens.h"

namespace game {

DESCRIBE(GameRunShootIntrodution, AutoFitLanguage, METHODS(OnClose))

static const DeveloperScreens::Entry gameRunShootIntrodutionScreen(GameRunShootIntrodution::c_name,
                                                                   [] { GameRunShootIntrodution::Show({}); });

}
