/*
 * Opens the question with its sound and acts on a yes, by way of the SDK on Android and of the
 * device elsewhere.
 */
#include "game/ui/dialogs/exit_ui.h"

#include "game/core/helper/game_helper_build.h"
#include "game/presentation/sound/music_manager.h"
#include "game/server/sdk_instance.h"
#include "game/server/sdk_manager.h"

#include "engine/base/describe.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(ExitUI, AutoFitLanguage, METHODS(Show, OnSure, OnCancel, OnClose))

void ExitUI::Show() {
    open();
    MusicManager::PlayAudioNew("ExitGameUI", true);
}

void ExitUI::OnSure() {
    if (GameHelper::isAndroid())
        SDKManager::Instance()->sdkInstance->ExitGame(); // the store's own way out
    else
        engine::device().isQuitWanted = true;
}

}
