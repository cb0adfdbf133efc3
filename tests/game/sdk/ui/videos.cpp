/*
 * Plays videos and banners against a simulated phone and checks what the player gets for them.
 * begin() builds the managers and loads one video and one banner; a test then asks
 * UniversalVideoManager for an ad and takes the phone's part itself, reporting with tell() whether
 * the ad played. What follows shows in the diamonds, the tips, the sound and the camera, which the
 * static helpers read back. The managers are shared instances, so begin() has to run before those
 * helpers are used.
 */
#include "game/app/drevan_ui_game_interface.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/tables/item_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ads/ad_helper.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/ui/panels/ui_alert_item.h"
#include "game/ui/panels/ui_manager.h"
#include "game/ui/widgets/adapt_camera_rect.h"
#include "tests/game/sdk/ads/ads_test.h"

#include "engine/audio/audio_source.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/input/screen.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"
#include "engine/ui/text.h"

using namespace game;
using engine::SceneObject;

// The shipped interface, items and sounds, with a video and a banner loaded.
struct Videos : AdsTest {
    // The order counts: the managers exist and the phone has its config before WQZSDK::Init, and
    // load() follows three frames later to report the ads as loaded. The config holds v1 in pool
    // 1, b1 in pool 2, and a limit of 0 for position -9.
    void begin() {
        engine::device().language = engine::Language::English;
        engine::device().languageCode = "en";
        SceneObject::create("Items").add<ItemManager>();
        engine::clone(*engine::resources::loadTemplate("Managers/Interface"));
        KVUIInterface::instance->SetUIInterface(std::make_shared<DrevanUIGameInterface>());
        engine::clone(*engine::resources::loadTemplate("Managers/MusicManager"));
        SceneObject& camera = SceneObject::create("Camera");
        camera.add<engine::Camera>();
        camera.add<AdaptCameraRect>();
        phone->config =
            config(pool(1, "sunny|a|k|v1|1|9|9 sunny|a|k|v2|1|9|5") + "," + pool(2, "sunny|a|k|b1|2|9|2"),
                   R"({"site":-9,"limit":0})");
        WQZSDK::Init();
        frames(3);
        load();
    }
    static void load() {
        tell("onLoadSuccess", "v1");
        tell("onLoadSuccess", "b1", 2);
    }
    static int32_t diamonds() { return ItemManager::instance->GetItem(ItemID::Diamond)->Count(); }
    // Joins the texts of the open tips and removes them, so the next call sees just those that
    // came since. Without a tip the result is empty.
    static std::string takeTip() {
        std::string text;
        for (const UIAlertItem* tip : SceneObject::findComponents<UIAlertItem>()) {
            text += tip->object().getBelow<engine::Text>()->text;
            // The text is copied first because it goes with the object.
            engine::destroyNow(&tip->object());
        }
        return text;
    }
    static bool isMuted() { return MusicManager::instance->audioGame()->isMuted; }
    static float cameraHeight() { return AdaptCameraRect::m_camera->viewport.height; }
};

TEST_F(Videos, PayWhoWatchedToTheEnd) {
    begin();
    // The tests compare with this count, so they don't depend on how many diamonds the items start
    // with.
    const int32_t before = diamonds();
    std::string heard;
    // As screens of the core ask for it.
    GameHelper::evtPlayVideo(-4, 1, 10, [&](bool isWatched) { heard += engine::str(isWatched, ";"); }, {});
    EXPECT_TRUE(isMuted());
    tell("onPlaySuccess", "v1");
    EXPECT_EQ(heard, "True;");
    EXPECT_EQ(diamonds(), before + 10);
    EXPECT_EQ(takeTip(), "You got Diamonds X10");
    EXPECT_FALSE(isMuted());

    pass(4);
    load();
    UniversalVideoManager::PlayVideo(-4, 1, 10,
                                     [&](bool isWatched) { heard += engine::str(isWatched, ";"); });
    EXPECT_TRUE(isMuted());
    tell("onPlayFail", "v1");
    // heard isn't cleared between the two videos, so this also proves that the first callback
    // wasn't called again.
    EXPECT_EQ(heard, "True;False;");
    EXPECT_EQ(diamonds(), before + 10);
    EXPECT_EQ(takeTip(), "The video didn't play to the end. Try again!");
    EXPECT_FALSE(isMuted());
}

TEST_F(Videos, SayWhyThereIsNone) {
    begin();
    // One play is counted against the limit of 0 from begin(), which closes -9 for today. Position
    // -4 has no such limit and still has its ad at the end of the test.
    AdHelper::AddAdPlayedTimesToDayAtPosition(-9);
    UniversalVideoManager::PlayVideo(-9, 1, 10);
    EXPECT_EQ(takeTip(), "That was the last video for today. See you tomorrow!");
    UniversalVideoManager::PlayVideo(3, 0, 0); // interstitials fail without a word
    EXPECT_EQ(takeTip(), "");
    EXPECT_TRUE(GameHelper::isposHasADS(-4));
}

TEST_F(Videos, RewardForAnUnknownItemIsNotAnnounced) {
    begin();
    // The video itself succeeds here; what is missing is an item with this id whose name a tip
    // could give.
    UniversalVideoManager::PlayVideo(-4, 987654, 10);
    tell("onPlaySuccess", "v1");
    EXPECT_EQ(takeTip(), "");
}

TEST_F(Videos, BannerMakesRoomForItself) {
    begin();
    const float screen = engine::screen::size().y;
    // A height that the phone reports is taken as it is, while a report of 0 is replaced by 150.
    // On a screen 1500 high the second round would leave the camera 1 - 150 / 1500 = 0.9 of it.
    for (const auto& [reported, taken] : {std::pair(102, 102.0f), {0, 150.0f}}) {
        phone->bannerHeight = reported;
        UniversalVideoManager::ShowBanner(1, false);
        tell("onPlaySuccess", "b1", 2);
        EXPECT_FLOAT_EQ(cameraHeight(), 1 - taken / screen);
        UniversalVideoManager::HideBanner();
        // The full height is expected after this call, not after HideBanner() alone.
        UniversalVideoManager::SetCameraH(0);
        EXPECT_FLOAT_EQ(cameraHeight(), 1);
        pass(4);
    }
    engine::useProfile("domestic");
    UniversalVideoManager::ShowBanner(1, false);
    EXPECT_TRUE(UniversalVideoManager::isHidebanner);
}

// The colour is given as red, green, blue, alpha. Alpha 0 moves to the front as 00, red 1 becomes
// FF, and green 0.5 is 127.5 of 255, rounded up to 128, or 80.
TEST(VideoColours, AreWrittenWithAlphaFirst) {
    EXPECT_EQ(UniversalVideoManager::ColorToString({1, 0.5f, 0, 0}), "0x00FF8000");
}

TEST_F(Videos, InterstitialsOfIosComeAtEverySecondOpening) {
    engine::useProfile("ios");
    std::string shown;
    for (int i = 1; i <= 4; ++i) {
        // Drops what earlier rounds left behind, so a log found below belongs to this opening.
        takeCalls("");
        UniversalVideoManager::PlayVideoByOpenViewTimes(IosThirdADType::宠物界面, "UIPet");
        // The log call serves as the sign that an interstitial was due. Openings 1 and 3 leave
        // none, 2 and 4 do, hence "24".
        if (!takeCalls("sendFirebaseLog").empty()) shown += std::to_string(i);
    }
    EXPECT_EQ(shown, "24");
    UniversalVideoManager::DeleteVideoKey();
    // The count of openings is kept in the preferences under a key that ends in the view's name.
    EXPECT_FALSE(engine::preferences().has("IosFreeVide_UIPet"));
}
