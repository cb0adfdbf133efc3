/*
 * Tells the player how many pieces were exchanged and what they are worth in coins. Show has to
 * come first: it opens the panel, fills its text and keeps the count in the static num. Onclickok
 * uses that count up for an alert, then closes this panel and the chest panel behind it.
 */
#include "game/tasks/chests/ui_fragment_tip.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/tasks/chests/show_open_box_panel.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIFragmentTip, AutoFitLanguage,
         FIELDS(InstruMess) STATICS(num) METHODS(SetMessage, Onclickok, Onclose, OnClose, Show))

static const DeveloperScreens::Entry fragmentTipScreen(UIFragmentTip::c_name,
                                                       [] { UIFragmentTip::Show(0, {}); });

void UIFragmentTip::Show(int32_t count, const CallBack_Void& callback) {
    openOnTop(1000);
    instance->SetMessage(count);
    UIFragmentTip::callback = callback;
    num = count;
}

void UIFragmentTip::SetMessage(int32_t count) {
    InstruMess->text = engine::format(GameHelper::GetStrByKey("KeyTipFragment"), count, count * c_coins);
}

// Once, however often it is pressed.
void UIFragmentTip::Onclickok() {
    // Three pieces make 3 * 1000 = 3000 coins; num is 0 from then on, so another press finds no
    // coins and shows no alert.
    if (const int32_t coins = std::exchange(num, 0) * c_coins; coins > 0)
        UIManager::instance->showAlertTip(engine::format(GameHelper::GetStrByKey("KeyDailyLogin1"), coins) +
                                          GameHelper::GetStrByKey("KeyCoin"));
    close();
    // There may be no chest panel, as when the tip is opened from the developer screens.
    if (ShowOpenBoxPanel::instance) ShowOpenBoxPanel::instance->OnClose();
}

}
