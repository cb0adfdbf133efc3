/*
 * HideLevelHero only reports a name to engine::notBuilt; the hub's fields stay unchanged.
 */
#include "game/menu/hub/ui_main.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIMain::HideLevelHero() { engine::notBuilt("UI_ModelLevelShowPanel::setShowRole"); }

}
