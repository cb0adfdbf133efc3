/*
 * Opens a notice on the GP and iOS builds alone and counts how often it is closed.
 */
#include "game/tasks/offers/ui_no_ads.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_build.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UINoADS, AutoFitLanguage, METHODS(Show, OnClose))

static const DeveloperScreens::Entry noAdsScreen(UINoADS::c_name, [] { UINoADS::Show(false); });

void UINoADS::Show(bool) {
    if (!GameHelper::IsGP() && !GameHelper::IsIos()) return;
    openOnTop(500);
    MusicManager::PlayAudioNew("NoAdsUI", true);
}

void UINoADS::OnClose() {
    // UIVideoView::isNeed reads this count: from the second closing on, its offer comes every 2
    // runs instead of every 3.
    DataController::setCloseNoAdsTimes(DataController::closeNoAdsTimes() + 1);
    close();
}

}
