/*
 * Gives members of GameRunSkillUI bodies that hand their own name to engine::notBuilt. None of
 * them reads or writes a field, uses an argument or calls another member. The header's init() and
 * Refresh() both go through RefreshButton(true), so they end in the same report.
 */
#include "game/hud/buttons/game_run_skill_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunSkillUI::Show() { engine::notBuilt("GameRunSkillUI::Show"); }
void GameRunSkillUI::RefreshButton(bool) { engine::notBuilt("GameRunSkillUI::RefreshButton"); }
// The empty braces make a zero int32_t, so callers of this and of getPetSkinID get 0, not the -1
// that m_skillID starts from.
int32_t GameRunSkillUI::getPetID() { engine::notBuilt("GameRunSkillUI::getPetID"); return {}; }
int32_t GameRunSkillUI::getPetSkinID() { engine::notBuilt("GameRunSkillUI::getPetSkinID"); return {}; }
void GameRunSkillUI::initGuid(int32_t) { engine::notBuilt("GameRunSkillUI::initGuid"); }
void GameRunSkillUI::ShowGamePushGuid() { engine::notBuilt("GameRunSkillUI::ShowGamePushGuid"); }
void GameRunSkillUI::ShowGamePush(int32_t) { engine::notBuilt("GameRunSkillUI::ShowGamePush"); }
void GameRunSkillUI::ShowPushFlyIcon(int32_t) { engine::notBuilt("GameRunSkillUI::ShowPushFlyIcon"); }
void GameRunSkillUI::ShowSkillButtonFly(bool) { engine::notBuilt("GameRunSkillUI::ShowSkillButtonFly"); }
void GameRunSkillUI::ShowSkillButtonMech(bool) { engine::notBuilt("GameRunSkillUI::ShowSkillButtonMech"); }
void GameRunSkillUI::showSkill(std::vector<std::string>, std::shared_ptr<Item>, int32_t) { engine::notBuilt("GameRunSkillUI::showSkill"); }
void GameRunSkillUI::hideSkill(Ref<SceneObject>) { engine::notBuilt("GameRunSkillUI::hideSkill"); }
void GameRunSkillUI::onWake() { engine::notBuilt("GameRunSkillUI::onWake"); }
void GameRunSkillUI::Hide() { engine::notBuilt("GameRunSkillUI::Hide"); }
void GameRunSkillUI::setBackSibling() { engine::notBuilt("GameRunSkillUI::setBackSibling"); }

}
