/*
 * Offers a gift of three items for a video and holds back the close button for about five seconds.
 * Show resets the panel and restarts the countdown routine, which swaps the countdown for the
 * close button at its end. FreeVideoResult refers to the panel's state only through instance,
 * which it checks first, so it pays even when the panel is gone by then.
 */
#include "game/tasks/offers/super_gift_panel.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/localisation/unescape.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_feast.h"

#include "engine/base/date.h"
#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(SuperGiftPanel, AutoFitLanguage,
         FIELDS(durationTime, countDown, closeBtn, connerADS, countDownText, countDownSlider)
             METHODS(Show, RefreshPage, OnClickWQZVideoBtn, StartCountDown, OnClose, SetVideoPlayer,
                     SetobjTVShowActive, OnFreeVideoClick))

static const DeveloperScreens::Entry superGiftScreen(SuperGiftPanel::c_name, SuperGiftPanel::Show);
static constexpr int32_t video = -14;

void SuperGiftPanel::onWake() {
    Panel::onWake();
    show(connerADS, true);
}

void SuperGiftPanel::Show() {
    openOnTop(500);
    instance->isWatching = false;
    instance->RefreshPage();
}

void SuperGiftPanel::RefreshPage() {
    durationTime = 6;
    show(countDown, true);
    countDownSlider->object().setActive(true);
    show(closeBtn, false);
    // The time runs from 6 down to 1, so the slider goes from 5 to 0.
    countDownSlider->max = durationTime - 1;
    // Without this, showing the panel again could leave two countdowns lowering the same
    // durationTime.
    stopRoutines();
    startRoutine(StartCountDown());
}

Routine SuperGiftPanel::StartCountDown() {
    while (durationTime > 1) {
        // Held at 1, so the slider does not go below 0. The cast drops the fraction: 5.9 reads
        // "00:05", and the single digit after "00:0" relies on a start below 10.
        durationTime = std::max(1.0f, durationTime - engine::frame::delta());
        countDownText->text = engine::str("00:0", static_cast<int32_t>(durationTime));
        countDownSlider->setValue(durationTime - 1);
        co_await engine::nextFrame();
    }
    show(countDown, false);
    countDownSlider->object().setActive(false);
    show(closeBtn, true);
}

void SuperGiftPanel::OnClickWQZVideoBtn() {
    if (std::exchange(isWatching, true)) return;
    UniversalVideoManager::PlayVideo(video, 0, 0, FreeVideoResult);
}

void SuperGiftPanel::FreeVideoResult(bool isWatched) {
    // Stays true after a watched video, so no second one starts before the next Show.
    if (instance) instance->isWatching = isWatched; // it closes
    if (!isWatched) return;
    ItemManager& items = *ItemManager::instance;
    {
        const auto saved = engine::preferences().group();
        engine::preferences().setInt("SupergiftDateTime", engine::DateTime::now().dayOfYear());
        items.AddItem(ItemID::Diamond, 10);
        items.AddItem(7, 1);
        items.AddItem(ItemID::DoubleCoin, 3);
    }
    close();
    const auto text = [](const char* key) { return GameHelper::GetStrByKey(key); };
    GameHelper::ShowAlertTipStright(unescape(engine::format(text("KeyGetPackage1"), text("KeyDia"), 10,
                                                            text("KeyProp3"), 1, text("KeyProp8"), 3)));
    // Only shown, not added: the counts have to follow the amounts paid above.
    RewardFeast::Show({items.CloneItem(1, 10), items.CloneItem(7, 1), items.CloneItem(4, 3)});
}

}
