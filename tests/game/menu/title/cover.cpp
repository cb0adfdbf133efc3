/*
 * Plays the cover scene around the title: planes coming home, the white flash on leaving, the
 * flight out into a run, and the offers and questions laid over it. The tests call begin, then one
 * of the cover's entry points, and let time pass in steps of 0.02 s until a condition holds or a
 * callback has run. CoverScene::isFirstShowCover is static and decides whether the arrival is
 * played, so tests that depend on it set it before StartCoverScene.
 */
#include "tests/game/menu/title/title_test.h"

#include "game/app/loading/loading_game_ui.h"
#include "game/core/tables/game_data_manager.h"
#include "game/sdk/ui/push_mgr.h"
#include "game/server/ui_network_link.h"
#include "game/ui/panels/ui_manager.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/animation/clip_player.h"
#include "engine/base/date.h"
#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/tween/tween_animation.h"

using namespace game;

namespace {

struct Cover : TitleTest {
    // A plane that is gone leaves an empty reference in its slot, so the size of the list does not
    // tell how many are left. The list itself is emptied once the title opens.
    static int32_t planes() {
        return static_cast<int32_t>(std::ranges::count_if(cover().planes, [](const auto& p) { return !!p; }));
    }
    // Until it is true, 10 s at most.
    template <class Condition> static float timeUntil(Condition&& isTrue) {
        float time = 0;
        // Tests the condition before each step, so one that already holds gives 0. A result of
        // about 10 means that it did not come true in time.
        for (; time < 10 && !isTrue(); time += 0.02f) seconds(0.02f);
        return time;
    }
};

}

TEST_F(Cover, ThePlanesComeHomeOneByOneThenTheTitleOpens) {
    begin();
    // Times since the start, not gaps: planes go at 1 s and 2 s, so both waits below last 1 s. The
    // 9s keep the other four in place meanwhile.
    cover().destroyPlaneTime = {1, 2, 9, 9, 9, 9};
    cover().StartCoverScene();
    EXPECT_EQ(planes(), 6);
    EXPECT_NEAR(timeUntil([] { return planes() == 5; }), 1, 0.05f);
    EXPECT_FALSE(cover().planes[0]);
    EXPECT_NEAR(timeUntil([] { return planes() == 4; }), 1, 0.05f);
    const float length = cover().startPlaneAnim->state("进去的飞机").length();
    EXPECT_FALSE(isTitleOpen());
    // Two seconds of the clip have passed in the waits above, so a clip of 6 s would have 4 left.
    EXPECT_NEAR(timeUntil(isTitleOpen), length - 2, 0.1f);
    EXPECT_TRUE(cover().planes.empty());

    // Once in a run of the program, also when another scene brings another base.
    SelectModelUI::close(true);
    clone(*engine::resources::loadTemplate("Scene/CoverScene"));
    // The new base has its planes again, but the arrival counts as seen, so the title is open
    // without a single step of time.
    cover().StartCoverScene();
    EXPECT_TRUE(isTitleOpen());
    EXPECT_TRUE(cover().planes.empty());
}

TEST_F(Cover, LeavesThroughAWhiteFlash) {
    begin();
    CoverScene::isFirstShowCover = false;
    cover().StartCoverScene();
    SelectModelUI::close();
    cover().OnEnterSelectScene();
    const float length = cover().startCameraAnim->state("白屏镜头").length();
    EXPECT_NEAR(timeUntil([] { return WhiteScreenUI::instance && WhiteScreenUI::instance->isOn(); }),
                length * cover().whiteScreenKeyframe, 0.1f);
    // The flash fills what is left of the camera's clip: with a keyframe of 0.8 in a clip of 5 s
    // it starts at 4 s and lasts 1 s.
    EXPECT_NEAR(WhiteScreenUI::instance->m_duration, length * (1 - cover().whiteScreenKeyframe), 0.01f);
}

TEST_F(Cover, OnlyARaceStartsWithoutTheFlightOut) {
    begin();
    int starts = 0, cuts = 0;
    cover().RegisterStartGameCallback([&] { ++starts; });
    cover().OnEnterGameScene([&] { ++cuts; });
    EXPECT_TRUE(cover().scenes->isActive());
    EXPECT_EQ(starts, 0);
    EXPECT_LT(timeUntil([&] { return starts > 0; }), 5);
    EXPECT_FALSE(cover().scenes->isActive());
    EXPECT_EQ(DataController::PlayFlyAniTimes(), 1);

    // What comes after the earth: the hero changes planes first.
    bool hasBegun = false;
    // The scene is needed once more for the change of planes, so this callback waits for its end.
    // The one given to OnEnterGameScene has run by the time StartGame returns.
    cover().StartGame([&] { hasBegun = true; });
    EXPECT_EQ(cuts, 1);
    EXPECT_FALSE(hasBegun);
    EXPECT_LT(timeUntil([&] { return hasBegun; }), 5);
    EXPECT_FALSE(cover().scenes->isActive());

    GameDataManager::setVal(G_DataType::Game_Mode, 5);
    cover().OnEnterGameScene({});
    // In this mode the start comes within the call itself, and the number of flights played stays
    // at 1.
    EXPECT_EQ(starts, 2);
    EXPECT_EQ(DataController::PlayFlyAniTimes(), 1);
}

TEST_F(Cover, PostersTakePartInTheFirstOffersOfADay) {
    begin();
    engine::setClock(engine::DateTime::of(2026, 3, 7, 12));
    if (!PushMgr::instance) SceneObject::create("Invitations").add<PushMgr>();
    for (const int32_t times : {1, 2}) {
        const auto poster = std::make_shared<InnerPushCombine>();
        poster->pushContent = std::make_shared<LInnerPushModel>();
        poster->pushContent->mType = LInnerPushType::Banner;
        poster->pushContent->dayPushTimes = times;
        PushMgr::instance->pushList.push_back(poster);
    }
    // Keeps the answer before hiding the panel, then lets a moment pass, so that the next call
    // cannot mistake this panel for a new offer.
    const auto isOffered = [] {
        cover().ShowPush();
        const SceneObject* panel = UIManager::instance->GetPanel("PanelBannerPushUI");
        const bool isOpen = panel && panel->isActive();
        UIManager::instance->HidePanel("PanelBannerPushUI", true);
        seconds(0.1f);
        return isOpen;
    };
    EXPECT_TRUE(isOffered());
    EXPECT_TRUE(isOffered());
    EXPECT_FALSE(isOffered());
    // One more than the offers made: 3 after two of them, and 2 after the first of the next day.
    // The refused third call does not raise it.
    EXPECT_EQ(cover().PanelBannerPushNum, 3);
    // Thirteen hours later but past midnight: the calendar day counts, not a span of 24 hours.
    engine::setClock(engine::DateTime::of(2026, 3, 8, 1));
    EXPECT_TRUE(isOffered());
    EXPECT_EQ(cover().PanelBannerPushNum, 2);
}

// The hero takes his seat meanwhile, and the run takes him out of it.
TEST_F(Cover, ATapCutsTheFlightOutShortButNeverLeavesItOut) {
    begin();
    int starts = 0;
    cover().RegisterStartGameCallback([&] { ++starts; });
    const auto tap = [] {
        engine::input::feedTouch(0, engine::TouchPhase::Begin, {1, 1});
        seconds(0.02f);
    };
    // This tap comes before the flight begins and must not be saved up to cut it short.
    tap();
    cover().OnEnterGameScene({});
    EXPECT_EQ(starts, 0);
    // The finger has to be lifted first, so that the next Begin is a new tap.
    engine::input::feedTouch(0, engine::TouchPhase::End, {1, 1});
    seconds(0.02f);
    tap();
    EXPECT_EQ(starts, 1);
}

TEST_F(Cover, WhoFliesOutStaysInThePicture) {
    begin();
    bool hasBegun = false;
    cover().RegisterStartGameCallback([&] { hasBegun = true; });
    cover().OnEnterGameScene({});
    const engine::Camera& camera = *cover().startCameraAnim->object().get<engine::Camera>();
    const SceneObject& seat = *cover().startPlaneAnim->object().child("player");
    const engine::Vector2 size = camera.screenSize();
    for (; !hasBegun; seconds(0.02f)) {
        const engine::Vector3 place = camera.worldToScreen(seat.position() + engine::Vector3::up());
        // A point behind the camera can still project into the picture, so the depth is checked as
        // well.
        EXPECT_GT(place.z, 0);
        // Within 0.35 of the middle means between 15% and 85% of the width; the height allows 20%
        // to 80%.
        EXPECT_NEAR(place.x / size.x, 0.5f, 0.35f);
        EXPECT_NEAR(place.y / size.y, 0.5f, 0.3f);
    }
}

TEST_F(Cover, AWhiteFlashLeavesTheRainbowToItsEnd) {
    begin();
    WhiteScreenUI::RainFadeOutShow({}, 1);
    seconds(0.5f);
    ASSERT_TRUE(WhiteScreenUI::instance->m_rainbowAnimation->object().isActive());
    // On the clock of this test the first flash starts at 0.5 s and the second at 1.1 s. Neither
    // may put the rainbow out early, and by 1.4 s it has ended by itself.
    WhiteScreenUI::Show({}, 0.2f);
    seconds(0.6f);
    WhiteScreenUI::Show({}, 0.2f);
    EXPECT_TRUE(WhiteScreenUI::instance->m_rainbowAnimation->object().activeSelf());
    seconds(0.3f);
    EXPECT_FALSE(WhiteScreenUI::instance->m_rainbowAnimation->object().activeSelf());
}

TEST_F(Cover, WhoIsOfflineIsAskedOverTheTitle) {
    begin("domestic");
    engine::device().networkOverride = engine::Network::None;
    CoverScene::isFirstShowCover = true;
    auto& loading = engine::SceneObject::create("Loading");
    loading.setActive(false);
    loading.add<LoadingGameUI>().OnGameLoaded();
    // The question is held back while the planes arrive; asked now, it would not lie over the
    // title.
    EXPECT_FALSE(UINetworkLink::instance);
    timeUntil(isTitleOpen);
    ASSERT_TRUE(UINetworkLink::instance);
    EXPECT_EQ(UIManager::instance->GetTopPanel(), &UINetworkLink::instance->object());
}
