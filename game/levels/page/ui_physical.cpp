/*
 * Displays the stamina and the time to the next point, polling ModelLevelManager once a second
 * while enabled. When stamina becomes permanent, the loop ends and stopUpdatePhysicalMessage puts
 * up the final text and the button.
 */
#include "game/levels/page/ui_physical.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/levels/page/ui_model_leve_buy_physical_panel.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_config.h"
#include "game/ui/panels/show.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UI_Physical, Component,
         FIELDS(physicalPoint, remainTime, button)
             METHODS(OnClickBuyPhysicalButton, stopUpdatePhysicalMessage))

void UI_Physical::onEnabled() {
    // Hidden on each enabling; Count brings it back if stamina is already permanent.
    show(button, false);
    startRoutine(Count(), "Count");
}

void UI_Physical::onDisabled() {
    stopRoutines("Count");
}

Routine UI_Physical::Count() {
    ModelLevelManager& levels = ModelLevelManager::instance();
    while (!levels.isPermanent()) {
        const int32_t points = levels.getPhysicalNumber();
        physicalPoint->text = engine::str("x", points);
        // The time appears only below the maximum: at 99 of 100 it is shown, at 100 it is blank.
        remainTime->text =
            points < levels.getMaxPhysicalNumber() ? levels.getRemainTimeForRecoverPhysicalString() : "";
        co_await engine::seconds(1);
    }
    stopUpdatePhysicalMessage();
}

void UI_Physical::stopUpdatePhysicalMessage() {
    physicalPoint->text = GameHelper::GetStrByCHS(ConstType::PERMANENT_PHYSICAL);
    remainTime->text = "";
    show(button, true);
    // Matters when called from outside Count: a running loop would overwrite the permanent text on
    // its next pass.
    stopRoutines("Count");
}

void UI_Physical::OnClickBuyPhysicalButton() {
    UI_ModelLeveBuyPhysicalPanel::Show();
}

}
