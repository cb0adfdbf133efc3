#include "game/menu/title/select_model_ui.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"

// clang-format off
namespace game {

DESCRIBE(SelectModelUI, AutoFitLanguage, METHODS(OnClose))

void SelectModelUI::Show() { engine::notBuilt("SelectModelUI::Show"); }
void SelectModelUI::StartGame() { engine::notBuilt("SelectModelUI::StartGame"); }
void SelectModelUI::Refresh() { engine::notBuilt("SelectModelUI::Refresh"); }
void SelectModelUI::RefreshSignBtn() { engine::notBuilt("SelectModelUI::RefreshSignBtn"); }
bool SelectModelUI::IsCanShowSevenDay() { engine::notBuilt("SelectModelUI::IsCanShowSevenDay"); return {}; }
void SelectModelUI::ShowSevendayUI(bool) { engine::notBuilt("SelectModelUI::ShowSevendayUI"); }
void SelectModelUI::ShowEffect(bool) { engine::notBuilt("SelectModelUI::ShowEffect"); }
bool SelectModelUI::isCanCollectCompensate() { engine::notBuilt("SelectModelUI::isCanCollectCompensate"); return {}; }
void SelectModelUI::setIsCanCollectCompensate(bool) { engine::notBuilt("SelectModelUI::setIsCanCollectCompensate"); }

}
