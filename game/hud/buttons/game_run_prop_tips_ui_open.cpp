/*
 * Defines the methods of the prop tips so that each one only reports its name through
 * engine::notBuilt; tweens also hands back an empty list.
 */
#include "game/hud/buttons/game_run_prop_tips_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunPropTipsUI::Show(std::shared_ptr<Item>) { engine::notBuilt("GameRunPropTipsUI::Show"); }
void GameRunPropTipsUI::RefreshName() { engine::notBuilt("GameRunPropTipsUI::RefreshName"); }
void GameRunPropTipsUI::Hide() { engine::notBuilt("GameRunPropTipsUI::Hide"); }
std::vector<Ref<engine::TweenAnimation>> GameRunPropTipsUI::tweens() { engine::notBuilt("GameRunPropTipsUI::tweens"); return {}; }
void GameRunPropTipsUI::RefreshTime(float) { engine::notBuilt("GameRunPropTipsUI::RefreshTime"); }

}
