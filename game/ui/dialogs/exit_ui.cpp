#include "game/ui/dialogs/exit_ui.h"

#include "game/presentation/sound/music_manager.h"

#include "engine/base/describe.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(ExitUI, AutoFitLanguage, METHODS(Show, OnSure, OnCancel, OnClose))

void ExitUI::Show() {
    open();
    MusicManager::PlayAudioNew("ExitGameUI", true);
}

void ExitUI::OnSure() {
    engine::device().isQuitWanted = true;
}

}
