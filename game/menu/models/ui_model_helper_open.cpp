/*
 * Gives UIModelHelper bodies that do no work of their own: each passes its qualified name to
 * engine::notBuilt. They define the same methods as ui_model_helper.cpp, so one program can link
 * only one of the two. The private helpers need no body here, because none of these methods calls
 * them.
 */
#include "game/menu/models/ui_model_helper.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIModelHelper::init(std::shared_ptr<Item>, bool, int32_t, bool) { engine::notBuilt("UIModelHelper::init"); }
void UIModelHelper::init(int32_t, bool, bool, int32_t) { engine::notBuilt("UIModelHelper::init"); }
void UIModelHelper::RefreshAnimation(bool) { engine::notBuilt("UIModelHelper::RefreshAnimation"); }
void UIModelHelper::PlayTreasureAnimation(CallBack_Void, bool, bool) { engine::notBuilt("UIModelHelper::PlayTreasureAnimation"); }
void UIModelHelper::PlayRoleUpgradeAnimation() { engine::notBuilt("UIModelHelper::PlayRoleUpgradeAnimation"); }
void UIModelHelper::PlayRoleUpgradeEffect() { engine::notBuilt("UIModelHelper::PlayRoleUpgradeEffect"); }
void UIModelHelper::PlayWingUpgrade() { engine::notBuilt("UIModelHelper::PlayWingUpgrade"); }
void UIModelHelper::playUpgradeAnimation() { engine::notBuilt("UIModelHelper::playUpgradeAnimation"); }
void UIModelHelper::PlayPetAniamtion() { engine::notBuilt("UIModelHelper::PlayPetAniamtion"); }
void UIModelHelper::PlaySingleOverAnimation() { engine::notBuilt("UIModelHelper::PlaySingleOverAnimation"); }
void UIModelHelper::PlayEquipmentUpgradeEffect() { engine::notBuilt("UIModelHelper::PlayEquipmentUpgradeEffect"); }
void UIModelHelper::test_modelByItemID() { engine::notBuilt("UIModelHelper::test_modelByItemID"); }
// This and the next two override virtual methods, so the class needs them even if no code calls
// them by name.
void UIModelHelper::onEnabled() { engine::notBuilt("UIModelHelper::onEnabled"); }
void UIModelHelper::onDisabled() { engine::notBuilt("UIModelHelper::onDisabled"); }
// ShowNow, defined in the header, ends up here as well.
void UIModelHelper::onFrame() { engine::notBuilt("UIModelHelper::onFrame"); }
void UIModelHelper::SetParticalSystem(int32_t) { engine::notBuilt("UIModelHelper::SetParticalSystem"); }
void UIModelHelper::SendMessageByModel(const std::string&, const engine::Value&) { engine::notBuilt("UIModelHelper::SendMessageByModel"); }
// The empty braces give 0, so a value is returned should notBuilt come back.
float UIModelHelper::getEquipmentTime() { engine::notBuilt("UIModelHelper::getEquipmentTime"); return {}; }

}
