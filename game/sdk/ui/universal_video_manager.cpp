/*
 * Plays advertisements for a reward, and keeps the camera area clear of the banner. A video
 * silences the game, runs through WQZSDK and comes back in a lambda that gives the item, shows a
 * tip, restores the sound and tells the caller. Banner events instead update the static heights
 * and end in SetCameraH, which sets the camera rectangle. The editor takes a shortcut that rewards
 * at once, and both video managers share the same helpers.
 */
#include "game/sdk/ui/universal_video_manager.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/ui/widgets/adapt_camera_rect.h"

#include "engine/audio/audio_source.h"
#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/input/screen.h"

#include <cmath>

namespace game {

DESCRIBE(UniversalVideoManager, void,
         STATICS(cameraHeight, bannerHeight, isHidebanner)
             METHODS(PlayVideo, isAdsOpen, ShowBanner, HideBanner, SetBannerHeight, SetCameraH,
                     PlayVideoByOpenViewTimes, DeleteVideoKey))

namespace {

constexpr int32_t bannerPosition = 100;
constexpr float fullHeight = 1;
constexpr char openings[] = "IosFreeVide_";

// The music volume from before the advertisement, written and read by mute and shared by both
// managers.
float musicVolume = 1;

// What was silent or quiet before the advertisement, as in a pause, stays so.
void mute(bool isMuted) {
    if (!MusicManager::instance) return;
    const Ref<engine::AudioSource> music = MusicManager::audioGame();
    if (isMuted) {
        // Music that is already muted leaves the remembered volume as it was.
        if (!music->isMuted) musicVolume = music->volume;
        return MusicManager::TurnVolumeOff();
    }
    // Sources that are not playing are noted before the volume is turned on, because they are
    // paused again afterwards.
    std::vector<Ref<engine::AudioSource>> silent;
    for (const auto& source : {music, MusicManager::UISource()})
        if (!source->isPlaying()) silent.push_back(source);
    if (music->volume > 0) musicVolume = music->volume; // a tune that began meanwhile
    MusicManager::TurnVolumeOn();
    if (!music->isMuted) music->volume = musicVolume;
    for (const auto& source : silent) source->pause();
}

// Gives what was promised; returns the item's name, empty when nothing was given.
std::string give(int32_t itemId, int32_t itemCount) {
    const Ref<ItemManager> items = ItemManager::instance;
    if (!items || itemId == 0 || itemCount == 0) return "";
    // The count is compared before and after, since AddItem may leave it unchanged. Going from 40
    // to 50 returns the name; staying at 40 returns an empty string, and the caller then announces
    // nothing.
    const int32_t before = items->GetItem(itemId)->Count();
    items->AddItem(itemId, itemCount);
    const auto item = items->GetItem(itemId);
    return item->Count() == before ? "" : item->name;
}

// The editor has no advertisements.
void playInEditor(int32_t itemId, int32_t itemCount, const CallBack_Void_B& callback) {
    if (itemId > 0) give(itemId, itemCount);
    callback(true);
}

const char* failureKey(AdPlayResultCode code) {
    switch (code) {
    case AdPlayResultCode::无数据:
        return "KeyUIAlterT29";
    case AdPlayResultCode::上限:
        return "KeyUIAlterT28";
    case AdPlayResultCode::CD:
        return "KeyUIAlterT27";
    default:
        return "keyVideoPlayFailed";
    }
}

bool hasBanners() {
    return GameHelper::IsGP() || GameHelper::IsIos();
}

// Turns a banner height in pixels into the share of the screen left over: 150 pixels on a screen
// 1500 high leave 1 - 0.1 = 0.9.
float heightBeside(float banner) {
    return fullHeight - banner / engine::screen::size().y;
}

void takeBannerHeight() {
    const int32_t height = WQZSDK::GetBannerHeight();
    // A height of 0 counts as unknown. GP then assumes 150 pixels, while other builds keep the
    // value from before.
    if (height != 0)
        UniversalVideoManager::bannerHeight = static_cast<float>(height);
    else if (GameHelper::IsGP())
        UniversalVideoManager::bannerHeight = 150;
}

void onBanner(bool isShown) {
    using Manager = UniversalVideoManager;
    Manager::isHidebanner = !isShown;
    if (isShown) {
        takeBannerHeight();
        engine::logInfo(
            engine::str("getheight=", Manager::bannerHeight, "     ScreenH=", engine::screen::size().y));
        // The editor keeps the full height, as no banner covers its screen.
        Manager::cameraHeight = engine::device().editor ? fullHeight : heightBeside(Manager::bannerHeight);
        engine::logInfo(engine::str("高度是=", Manager::cameraHeight));
    } else {
        // A negative answer does not prove that the screen is free: if a banner is still showing,
        // its room stays reserved.
        Manager::cameraHeight = WQZSDK::HasBannerShow() ? heightBeside(Manager::bannerHeight) : fullHeight;
    }
    Manager::SetCameraH(Manager::cameraHeight);
}

}

void UniversalVideoManager::Connect() {
    GameHelper::evtPlayVideo.addOnce(PlayVideo);
    GameHelper::_evtIsHasADS.addOnce(isAdsOpen);
}

void UniversalVideoManager::PlayVideo(int32_t _pos, int32_t _itemId, int32_t _itemCount,
                                      const CallBack_Void_B& _callBack, const CallBack_Void&) {
    if (engine::device().editor) return playInEditor(_itemId, _itemCount, _callBack);
    mute(true);
    // The lambda copies the item, the count and the callback, so they remain valid when the answer
    // comes after this method has returned. The reward is given before the callback runs, so the
    // caller already sees the new count. With item 0 nothing is given or announced, which is how
    // PlayVideoByOpenViewTimes uses it.
    WQZSDK::ShowAdAndVideo(_pos, [=](bool isSuccess, PushType type, AdPlayResultCode code, int32_t) {
        if (isSuccess) {
            if (const std::string name = give(_itemId, _itemCount); !name.empty())
                GameHelper::ShowAlertTip(engine::format(GameHelper::GetStrByKey("KeyGetItem1"),
                                                        GameHelper::GetStrByCHS(name), _itemCount));
        } else {
            mute(false);
            // Only a failed video is explained to the player; other kinds of advertisement fail
            // without a tip.
            if (type == PushType::Video) GameHelper::ShowAlertTipWithKey(failureKey(code));
        }
        _callBack(isSuccess);
        mute(false);
    });
}

bool UniversalVideoManager::isAdsOpen(int32_t AdsPos) {
    if (engine::device().editor) {
        // The editor answers from a switch in DataController, and without a controller the answer
        // is false.
        const Ref<DataController> data = DataController::instance;
        return data && data->isADSActive;
    }
    const bool isOpen = WQZSDK::checkCanDisplayVideoEnter(AdsPos);
    engine::logInfo(engine::str("视频位置=", AdsPos, " is  ", isOpen));
    return isOpen;
}

// --- banner

void UniversalVideoManager::ShowBanner(int32_t, bool bottom, bool, const CallBack_Void_B&, bool) {
    if (!hasBanners()) return;
    const Ref<KVUIInterface> game = KVUIInterface::instance;
    // No banner is requested while a game is running.
    if (game && game->mInf && game->mInf->IsGameRunState()) return;
    engine::logInfo("调Banner广告 at ShowBanner");
    const Ref<DataController> data = DataController::instance;
    // The camera is not changed here; onBanner does that when the SDK reports whether the banner
    // is shown.
    WQZSDK::ShowBanner(bannerPosition, ColorToString(data ? data->BannerBGColor : Color()), bottom, onBanner);
}

void UniversalVideoManager::HideBanner() {
    if (!hasBanners()) return;
    engine::logInfo("HideBanner Log");
    isHidebanner = true;
    cameraHeight = fullHeight;
    WQZSDK::HideBanner();
    SetCameraH(cameraHeight);
}

void UniversalVideoManager::SetBannerHeight() {
    const bool isShown = WQZSDK::HasBannerShow();
    engine::logInfo(engine::str("isHidebanner = ", isHidebanner, "   HasBannerShow()", isShown));
    // The height is measured again only on GP, and only if both the own flag and the SDK say that
    // a banner is up. Otherwise the camera keeps its present rectangle.
    if (!GameHelper::IsGP() || isHidebanner || !isShown) return;
    takeBannerHeight();
    cameraHeight = heightBeside(bannerHeight);
    SetCameraH(cameraHeight);
}

void UniversalVideoManager::SetCameraH(float height) {
    if (!hasBanners()) return;
    // 0, the default argument, means the current height: 0.95 in the editor, elsewhere the stored
    // cameraHeight.
    if (height == 0) height = engine::device().editor ? 0.95f : cameraHeight;
    engine::logInfo(engine::str("SetCameraheight==", height));
    AdaptCameraRect::setCameraRect(0, 0, 1, height);
}

std::string UniversalVideoManager::ColorToString(const engine::Color& color) {
    std::string text = "0x";
    // Alpha comes first. Each part is clamped to 0..1, scaled to 0..255 and written as two hex
    // digits, so 0.5 gives 127.5, rounds to 128 and becomes \"80\". Opaque red 1, green 0.5, blue
    // 0 gives \"0xFFFF8000\".
    for (const float part : {color.a, color.r, color.g, color.b}) {
        const auto value = static_cast<uint32_t>(std::lround(engine::clamp01(part) * 255));
        for (const uint32_t digit : {value / 16, value % 16}) text += "0123456789ABCDEF"[digit];
    }
    return text;
}

// --- at every second opening of a screen

void UniversalVideoManager::PlayVideoByOpenViewTimes(IosThirdADType ADType, const std::string& name) {
    if (!GameHelper::IsIos()) return;
    const int32_t count = engine::preferences().getInt(openings + name);
    // Odd counts play: a stored 0 shows nothing and becomes 1, the next opening finds 1, plays and
    // stores 2. The count goes up whether or not the advertisement succeeds.
    if (count % 2 != 0) PlayVideo(static_cast<int32_t>(ADType), 0, 0);
    engine::preferences().setInt(openings + name, count + 1);
}

void UniversalVideoManager::DeleteVideoKey() {
    // The names must match those passed to PlayVideoByOpenViewTimes, as they form the end of the
    // key; counters under other names stay.
    for (const char* name : {"PushPanel", "MechUI", "UIPet"})
        engine::preferences().remove(std::string(openings) + name);
}

// --- the simpler way

void GPVideoManager::PlayGpFreeVideo(int32_t _pos, int32_t _itemId, int32_t _itemCount,
                                     const CallBack_Void_B& _callBack) {
    if (engine::device().editor) return playInEditor(_itemId, _itemCount, _callBack);
    // On other platforms the method ends here, without a reward and without calling the callback.
    if (engine::device().platform != engine::Platform::Android) return;
    mute(true);
    WQZSDK::ShowAdAndVideo(_pos, [=](bool isSuccess, PushType type, AdPlayResultCode code, int32_t) {
        if (isSuccess) {
            if (const std::string name = give(_itemId, _itemCount); !name.empty())
                GameHelper::ShowAlertTip(engine::str("恭喜获得", _itemCount, name));
        } else if (type == PushType::Video) {
            switch (code) {
            case AdPlayResultCode::上限:
                GameHelper::ShowAlertTip("今天视频已看完，明天再来!");
                break;
            case AdPlayResultCode::CD:
                GameHelper::ShowAlertTip("广告CD正在运输途中，请稍候再试！");
                break;
            default:
                GameHelper::ShowAlertTip("当前无可用视频，请稍后再试!");
                // Having no video to offer is an ordinary result, so only the remaining codes are
                // logged as errors.
                if (code != AdPlayResultCode::无数据)
                    engine::logError(engine::str("广告未正常播放： ", code));
            }
        }
        // The sound returns before the callback here, whereas PlayVideo runs the callback first.
        mute(false);
        if (!_callBack) return;
        engine::logInfo("Video Callback Invo");
        _callBack(isSuccess);
    });
}

}
