/*
 * Checks the component that moves, turns or animates a single building, and the control that hides
 * parts of one. The fixture pauses the game, sets a bare object at a chosen distance and hands the
 * component its settings, so that distance and frames alone decide what happens. The hole test
 * needs no run: it builds a small tree of parts and compares which of them are hidden with the
 * paths the control keeps.
 */
#include "tests/game/run/run_test.h"

#include "game/obstacles/buildings/build_component.h"
#include "game/obstacles/buildings/build_component_info.h"
#include "game/obstacles/buildings/build_hole_control.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/track/data/building_records.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"

using namespace game;
using Paths = std::vector<std::string>;

struct Building : RunTest {
    BuildComponent* life = nullptr;

    // So far ahead of the runner, who stands.
    void build(float ahead, BuildComponentInfo info) {
        begin({1});
        Master::SetState(GameState::Pause);
        SceneObject& object = SceneObject::create("House");
        object.setPosition(position() + player().object().forward() * ahead + player().object().right() * 20);
        life = &object.add<BuildComponent>();
        life->Deserialize(info);
    }
    static BuildComponentInfo move(Vector3 target, float speed, float acceration = 0, float activeDis = 30) {
        BuildComponentInfo info;
        info.target = target;
        info.speed = speed;
        info.acceration = acceration;
        info.activeDis = activeDis;
        return info;
    }
};

TEST_F(Building, SlidesToItsEndOnceTheRunnerIsNear) {
    // The distance that counts is the one ahead. The house also stands 20 to the side, so after
    // the move below it is 29.5 ahead but about 35.6 away in a straight line, and it still starts
    // within its activeDis of 30.
    build(31, move({0, 6, 0}, 3));
    const Vector3 start = life->object().position();
    frames(10);
    EXPECT_EQ(life->object().position(), start) << "a unit too far";
    life->object().move(player().object().forward() * -1.5f, false);
    frames(61);
    EXPECT_NEAR(life->object().position().y, start.y + 3, 0.01f);
    // At 3 units a second these frames would carry it about half a unit past the target, so the
    // exact height shows that it stops there.
    frames(70);
    EXPECT_FLOAT_EQ(life->object().position().y, start.y + 6);
    EXPECT_TRUE(life->isMoveEnd);
    life->object().setActive(false);
    life->object().setActive(true);
    EXPECT_FALSE(life->showEffect || life->isMoveEnd) << "the next placement begins anew";
}

TEST_F(Building, AccelerationCounts) {
    build(0, move({0, 100, 0}, 2, 4));
    const float start = life->object().position().y;
    frames(61);
    // One second from speed 2 with acceleration 4 gives 2 + 2 = 4 units. Adding up speed frame by
    // frame at 60 steps would be off by about 0.03, which the tolerance does not admit.
    EXPECT_NEAR(life->object().position().y - start, 2 + 0.5f * 4, 0.01f);
}

TEST_F(Building, TurnsByRadiansASecond) {
    BuildComponentInfo info = move({}, 1);
    // With this moveType the speed is an angle: 1 radian a second, about 57.3 degrees, and the
    // empty target plays no part in the result.
    info.moveType = static_cast<int32_t>(BuildComponent::MoveType::旋转);
    info.rotateType = static_cast<int32_t>(BuildComponent::RotateType::Y轴);
    build(10, info);
    // A heading other than zero shows that the turn is added to it: 90 becomes about 147.3.
    life->object().setEulerAngles({0, 90, 0});
    frames(61);
    EXPECT_NEAR(life->object().eulerAngles().y, 90 + engine::radiansToDegrees, 0.1f);
}

TEST_F(Building, HoldsItsClipUntilTheRunnerComes) {
    build(200, move({0, 1, 0}, 1));
    auto clip = std::make_shared<engine::Clip>();
    clip->length = 2;
    auto& clips = life->object().add<engine::ClipPlayer>();
    // Without this the player could start the clip by itself, and the test could not tell who did.
    clips.autoplay = false;
    clips.add(clip, "Open");
    life->anim = {&clips};
    life->animType = BuildComponent::AnimType::暂停后播放一次;
    life->animClip = std::make_shared<ObstacleAnimClip>();
    life->animClip->name = "Open";
    life->animClip->speed = 2;
    // The clip was handed over after build() had set the component up, so it is switched off and
    // on to begin anew with it.
    life->object().setActive(false);
    life->object().setActive(true);
    frames(20);
    EXPECT_TRUE(clips.isPlaying("Open"));
    // Playing, yet at time 0: the clip is held at its start while the runner is 200 away and
    // activeDis is 30.
    EXPECT_EQ(clips.state("Open").time, 0);
    // Widening the reach past 200 brings the runner near without moving anything.
    life->activeDis = 300;
    frames(32);
    EXPECT_NEAR(clips.state("Open").time, 1, 0.1);
    // Now 72 frames at double speed, about 2.4 seconds of a clip 2 long, so it has run out and
    // does not begin again.
    frames(40);
    EXPECT_FALSE(clips.isPlaying());
}

TEST(BuildHoles, HideAndComeBack) {
    SceneObject& wall = SceneObject::create("Wall (3)");
    for (const char* name : {"a", "b", "c"}) SceneObject::create(name, &wall);
    for (const char* name : {"a0", "a1"}) SceneObject::create(name, wall.child("a"));
    auto& holes = wall.add<BuildHoleControl>();
    const auto hidden = [&] {
        std::string names;
        for (const char* part : {"a", "b", "c", "a/a0", "a/a1"})
            if (!wall.child(std::string_view(part))->activeSelf()) names += std::string(part) + " ";
        return names;
    };
    // A path is made of child indexes joined by underscores: "0_1" is the second child of "a",
    // which is a/a1. An empty entry hides nothing and keeps its place in the list, and so does one
    // that is no number.
    const struct {
        Paths paths;
        const char* hidden;
        Paths kept;
    } cases[] = {
        {{"1", "", "0_1"}, "b a/a1 ", {"1", "", "0_1"}},
        {{"2", "7", "0"}, "c ", {"2", "", ""}}, // nothing counts after a part that isn't there
        {{"x"}, "", {""}},
        {{}, "", {}},
    };
    for (const auto& c : cases) {
        // The same wall serves all cases, so a call also has to bring back what the one before it
        // hid.
        holes.SetHideHoles(c.paths);
        EXPECT_EQ(hidden(), c.hidden);
        EXPECT_EQ(holes.GetHideHolesIndex(), c.kept);
    }
    holes.SetHideHoles({"0_0"});
    EXPECT_EQ(holes.Serialize()->buildName, "Wall");
    EXPECT_EQ(holes.GetHoleIndex(&SceneObject::create("elsewhere")), "");
    // Shown by hand, the part is hidden again once the wall is switched off and on, because the
    // kept paths are applied anew.
    wall.child("a/a0")->setActive(true);
    wall.setActive(false);
    wall.setActive(true);
    EXPECT_EQ(hidden(), "a/a0 ");
}
