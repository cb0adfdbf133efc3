// What developers put on objects they work on.
#include "game/core/tables/item_manager.h"
#include "game/presentation/aids/fps_counter.h"
#include "game/presentation/aids/gui.h"
#include "game/presentation/aids/jump_tip_gizmos.h"
#include "game/presentation/aids/open_all_level.h"
#include "game/presentation/aids/play_animation.h"
#include "game/track/mesh/authoring/reflection_utils.h"

#include "engine/animation/clip_player.h"
#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/render/debug_draw.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

// The three entries of aniInfo have the indices 0 to 2, and the key 3 must start nothing. With 2
// and 1 held together, Jump, the entry at index 1, must play on rider and bike alike.
TEST(PlayAnimation, DigitsPlayTheirClips) {
    SceneObject& rider = SceneObject::create("Rider");
    SceneObject& bike = SceneObject::create("Bike");
    bike.setPosition({1, 2, 3});
    auto& aid = rider.add<PlayAnimation>();
    aid.playerAni = &rider.add<engine::ClipPlayer>();
    aid.bikeAni = &bike.add<engine::ClipPlayer>();
    for (const char* name : {"Sit", "Jump", "Fall"}) {
        auto clip = std::make_shared<engine::Clip>();
        clip->setPath(name);
        clip->length = 1;
        aid.aniInfo.push_back({clip, clip, &rider});
    }
    // Keys go down before one frame and up before the next, so each call is a press of its own and
    // no key stays held for the following one.
    const auto press = [](std::initializer_list<engine::Key> keys) {
        for (const engine::Key key : keys) engine::input::feedKey(key, true);
        engine::frame::advance(0.02f);
        for (const engine::Key key : keys) engine::input::feedKey(key, false);
        engine::frame::advance(0.02f);
        engine::frame::advance(0.02f);
    };
    press({engine::Key::Num3});
    EXPECT_FALSE(aid.playerAni->isPlaying());
    press({engine::Key::Num2, engine::Key::Num1});
    EXPECT_TRUE(aid.playerAni->isPlaying("Jump"));
    EXPECT_TRUE(aid.bikeAni->isPlaying("Jump"));
    // The bike stood at 1, 2, 3; playing an entry hangs it under the object named there and resets
    // its local position.
    EXPECT_EQ(bike.parent(), &rider);
    EXPECT_EQ(bike.localPosition(), Vector3());
}

TEST(Gui, ShowsAButtonForEachMaterial) {
    SceneObject& model = SceneObject::create("Model");
    auto& renderer = model.add<engine::MeshRenderer>();
    auto& aid = SceneObject::create("Aid").add<Gui>();
    aid.models = {&model};
    for (int i = 0; i < 5; ++i) aid.cubmaps.push_back(std::make_shared<engine::Material>("Vex/Curved"));
    // Places are given from the top of the screen, while touches count from the bottom, so y is
    // turned over. Begin and End need a frame each to be seen as separate phases.
    const auto tap = [](float x, float y) {
        const engine::Vector2 place{x, engine::screen::size().y - y};
        for (const auto phase : {engine::TouchPhase::Begin, engine::TouchPhase::End}) {
            engine::input::feedTouch(0, phase, place);
            engine::frame::advance(0.02f);
        }
        engine::frame::advance(0.02f);
    };
    engine::frame::advance(0.02f);
    const float right = engine::screen::size().x - 60;
    tap(60, 50);
    EXPECT_EQ(renderer.sharedMaterial(), aid.cubmaps[1]);
    tap(60, 80); // nothing there
    EXPECT_EQ(renderer.sharedMaterial(), aid.cubmaps[1]);
    tap(right, 80);
    EXPECT_EQ(renderer.sharedMaterial(), aid.cubmaps[4]);
}

TEST(JumpMark, ShowsTheArcOfAJump) {
    // Marks are recorded rather than drawn, which must be set before the gizmo runs, or there is
    // nothing to measure below.
    engine::debugDraw::setSink(engine::debugDraw::Sink::Recorded);
    SceneObject::create("Jump").add<JumpTipGizmos>().OnDrawGizmos();
    float top = 0, end = 0;
    // Only marks without green are measured: the highest point must be 2.5 up and the farthest 25
    // ahead. The count of 198 below covers marks of all colours.
    for (const auto& mark : engine::debugDraw::marks())
        if (mark.color.g == 0) top = std::max(top, mark.to.y), end = std::max(end, mark.to.z);
    EXPECT_NEAR(top, 2.5f, 0.01f);
    EXPECT_NEAR(end, 25, 0.5f);
    EXPECT_EQ(engine::debugDraw::marks().size(), 2 * 99U);
}

TEST(OpenAllLevel, SetsTheProgressEitherWay) {
    SceneObject::create("Items").add<ItemManager>();
    const auto item = ItemManager::instance->GetItem(ItemID::GameLevel);
    ASSERT_TRUE(item);
    for (const int32_t wanted : {12, 3}) {
        SceneObject& object = SceneObject::create("Aid");
        // Inactive until m_levelData is set, so that the component starts with the wanted value.
        // The second round takes the progress back from 12 to 3.
        object.setActive(false);
        object.add<OpenAllLevel>().m_levelData = wanted;
        object.setActive(true);
        EXPECT_EQ(item->Count(), wanted);
    }
}

TEST(FPSCounter, TellsTheRateOfEachInterval) {
    auto& counter = SceneObject::create("Aid").add<FPSCounter>();
    // After 20 frames, 0.8 seconds, the label still shows its starting 15. Ten more make 1.2
    // seconds, by which one interval has closed with the true rate, 1 / 0.04 = 25.
    for (int i = 0; i < 20; ++i) engine::frame::advance(0.04f);
    EXPECT_EQ(counter.Label().substr(0, 18), "15.00 | QSetting: ");
    for (int i = 0; i < 10; ++i) engine::frame::advance(0.04f);
    EXPECT_NEAR(counter.fps, 25, 0.1f);
    EXPECT_EQ(counter.gotIntervals, 1);
}

TEST(Fields, AreFoundByName) {
    const auto& counter = SceneObject::create("Aid").add<FPSCounter>();
    const engine::Member* field = ReflectionUtils::GetField(&counter, "frames");
    ASSERT_TRUE(field);
    EXPECT_STREQ(field->name, "frames");
    EXPECT_FALSE(ReflectionUtils::GetField(&counter, "wheels"));
    EXPECT_FALSE(ReflectionUtils::GetField(nullptr, "frames"));
}
