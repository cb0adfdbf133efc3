#include "game/hud/buttons/game_run_skill_button.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunSkillButton::init(std::shared_ptr<IPayData>, int32_t, bool) { engine::notBuilt("GameRunSkillButton::init"); }
bool GameRunSkillButton::isGet() { engine::notBuilt("GameRunSkillButton::isGet"); return {}; }
void GameRunSkillButton::RefreshSpecailModel() { engine::notBuilt("GameRunSkillButton::RefreshSpecailModel"); }
void GameRunSkillButton::RefreshIcon() { engine::notBuilt("GameRunSkillButton::RefreshIcon"); }
void GameRunSkillButton::RefreshProgressCD() { engine::notBuilt("GameRunSkillButton::RefreshProgressCD"); }
void GameRunSkillButton::OnClickSkill() { engine::notBuilt("GameRunSkillButton::OnClickSkill"); }
void GameRunSkillButton::onLevelEvent(int32_t) { engine::notBuilt("GameRunSkillButton::onLevelEvent"); }
std::string GameRunSkillButton::useSkill(std::shared_ptr<SkillV2>) { engine::notBuilt("GameRunSkillButton::useSkill"); return {}; }
void GameRunSkillButton::Refresh() { engine::notBuilt("GameRunSkillButton::Refresh"); }
void GameRunSkillButton::RefreshTextCD() { engine::notBuilt("GameRunSkillButton::RefreshTextCD"); }
void GameRunSkillButton::SetMechaEndCDTime() { engine::notBuilt("GameRunSkillButton::SetMechaEndCDTime"); }
void GameRunSkillButton::initPop() { engine::notBuilt("GameRunSkillButton::initPop"); }
void GameRunSkillButton::onEnabled() { engine::notBuilt("GameRunSkillButton::onEnabled"); }
void GameRunSkillButton::onDisabled() { engine::notBuilt("GameRunSkillButton::onDisabled"); }
void GameRunSkillButton::onFrame() { engine::notBuilt("GameRunSkillButton::onFrame"); }
bool GameRunSkillButton::SliderUseSkill() { engine::notBuilt("GameRunSkillButton::SliderUseSkill"); return {}; }

}
