/*
 * Counts the run's catch when enabled, hides the button at zero and opens UIFishReward through
 * Open; catches made later show at the next enabling.
 */
#include "game/modes/fishing/fish_catch_button.h"

#include "game/modes/fishing/fish_manager.h"
#include "game/modes/fishing/ui_fish_reward.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(FishCatchButton, Component, FIELDS(button, count) METHODS(Open))

void FishCatchButton::onEnabled() {
    const int32_t caught = FishManager::instance().countCatch();
    button->setActive(caught > 0);
    count->text = engine::str(caught);
}

void FishCatchButton::Open() {
    UIFishReward::Show();
}

}
