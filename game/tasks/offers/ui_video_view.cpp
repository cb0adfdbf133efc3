/*
 * Offers a video for diamonds, at most a few times a day and at intervals of game runs. Show
 * brings the day's counters up to date, asks isNeed, and counts the opening in the preferences.
 * The platform's button leads to play, and isWatching keeps a second video from starting until the
 * first one reports back.
 */
#include "game/tasks/offers/ui_video_view.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"

#include "engine/base/date.h"
#include "engine/base/describe.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(UIVideoView, AutoFitLanguage,
         FIELDS(m_close, IosVideoBtn, GPVideoBtn)
             METHODS(Show, isNeed, isFirsttimeShow, addNums, UpdateSaveTime, ShowClose,
                     OnclickIosFreeVideobtn, OnclickGpFreeVideoBtn, OnResult, OnClose))

static const DeveloperScreens::Entry videoViewScreen(UIVideoView::c_name,
                                                     [] { UIVideoView::openOnTop(500); });

namespace {

constexpr char countKey[] = "VideoNums", dayKey[] = "VideoTime";
constexpr int32_t video = -2, openVideo = -9;

int32_t openings() {
    return engine::preferences().getInt(countKey, 0);
}

}

void UIVideoView::Show() {
    if (GameHelper::isAndroid() && !UniversalVideoManager::isAdsOpen(openVideo)) return;
    // Must come before isNeed, or yesterday's openings and runs would decide about today.
    UpdateSaveTime();
    if (!isNeed()) return;
    openOnTop(500);
    addNums(1);
}

void UIVideoView::UpdateSaveTime() {
    const std::string today = engine::DateTime::now().text("yyyyMMdd");
    const std::string day = engine::preferences().getText(dayKey);
    if (day == today) return;
    // With no day stored, the counters are left as they are and just the day is written.
    if (!day.empty()) {
        DataController::setS_enterGameCount(0);
        engine::preferences().remove(countKey);
    }
    engine::preferences().setText(dayKey, today);
}

bool UIVideoView::isNeed() {
    const int32_t runs = DataController::s_enterGameCount();
    // Openings 0, 1 and 2 pass, so a third can still follow. With fewer than two closings of the
    // no-ads notice, runs 3, 6 and 9 qualify; after that, 2, 4 and 6. Run 0 is ruled out by
    // itself, as its remainder would be 0 too.
    return openings() <= 2 && runs > 0 && runs % (DataController::closeNoAdsTimes() < 2 ? 3 : 2) == 0;
}

bool UIVideoView::isFirsttimeShow() {
    return openings() == 0;
}

void UIVideoView::addNums(int32_t value) {
    engine::preferences().setInt(countKey, value == 1 ? openings() + 1 : value);
}

void UIVideoView::onEnabled() {
    isWatching = false;
    show(m_close, false);
    // Drops a call left from an earlier opening, which could otherwise show the close button
    // before the 3 seconds are over.
    cancelCalls("ShowClose");
    callLater("ShowClose", 3);
    if (!GameHelper::IsIos() && !GameHelper::IsGP()) return;
    show(IosVideoBtn, GameHelper::IsIos());
    show(GPVideoBtn, GameHelper::IsGP());
}

void UIVideoView::ShowClose() {
    show(m_close, true);
}

void UIVideoView::onDisabled() {
    show(m_close, false);
}

void UIVideoView::play() {
    if (std::exchange(instance->isWatching, true)) return;
    UniversalVideoManager::PlayVideo(video, static_cast<int32_t>(ItemID::Diamond), 10, [](bool isWatched) {
        // The panel may be gone by the time the video reports back.
        if (!instance) return;
        // An unwatched video clears the flag, so the player can try again; a watched one keeps it
        // set until the next onEnabled.
        instance->isWatching = isWatched; // it closes
        if (isWatched) instance->OnClose();
    });
}
void UIVideoView::OnclickIosFreeVideobtn() {
    play();
}
void UIVideoView::OnclickGpFreeVideoBtn() {
    play();
}

void UIVideoView::OnResult() {
    // Sets the count to 2 instead of adding 2, which leaves room for one more opening that day.
    addNums(2);
    close();
}

}
