// What plays clips on figures and scenery.
#include "game/presentation/animation/animation_trigger.h"
#include "game/presentation/animation/animations.h"
#include "game/presentation/animation/normal_cg_anims.h"
#include "game/presentation/animation/prop_match_camera_event_receiver.h"
#include "game/presentation/animation/random_animation.h"
#include "game/run/player/healthy.h"

#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <map>

using namespace game;
using engine::Clip;
using engine::ClipPlayer;

namespace {

constexpr float frameLength = 0.02f;

// Makes a clip whose path serves as its name and whose only moving curve is y, from 0 at the start
// to 1 at the end. That lets a test read from an object's position whether and how far a clip was
// applied.
std::shared_ptr<Clip> clipOf(const char* name, float length = 1) {
    auto clip = std::make_shared<Clip>();
    clip->setPath(name);
    clip->length = length;
    engine::ClipTrack track; // rises by 1 in its time
    track.target = engine::ClipTrack::Position;
    track.curves.resize(3);
    track.curves[1] = engine::Curve::linear(0, 0, length, 1);
    clip->tracks.push_back(track);
    return clip;
}

// Adding 0.5 rounds to the nearest frame, so that a quotient such as 14.999 still gives 15 frames
// and not 14.
void seconds(float time) {
    for (int i = engine::toInt(time / frameLength + 0.5f); i > 0; --i) engine::frame::advance(frameLength);
}

// Members are set up in the order they stand in, so object must stay first: player and clips are
// added to it.
struct Figure {
    SceneObject& object = SceneObject::create("Figure");
    ClipPlayer& player = object.add<ClipPlayer>();
    Animations& clips = object.add<Animations>();

    Figure() {
        player.autoplay = false;
        const auto group = [](std::initializer_list<const char*> names) {
            std::vector<AnimClip> result;
            for (const char* name : names) result.emplace_back().clip = clipOf(name);
            return result;
        };
        // PlayAnimID numbers the clips by group and place: the tests below meet 1 and 2 for the
        // idles and 11 for Jump, the first of Other.
        clips.Idles = group({"Idle1", "Idle2"});
        clips.Other = group({"Jump", "Down", "Gold"});
        clips.Beaten = group({"Beaten"});
        clips.Die = group({"Die"});
    }
    // While one clip fades into another both are playing, so only the one with more than half the
    // weight is named. Empty if there is none.
    std::string playing() {
        for (const ClipPlayer::State& state : player.states())
            if (state.isPlaying() && state.weight() > 0.5f) return state.name;
        return "";
    }
};

}

TEST(Animations, PlayWhatTheyAreAskedFor) {
    Figure figure;
    const struct {
        void (*ask)(Animations&);
        const char* clip;
    } requests[] = {
        {[](Animations& a) { a.Jump_Anim("tag"); }, "Jump"},
        {[](Animations& a) { a.Down_Anim("tag"); }, "Down"},
        {[](Animations& a) { a.GetGlod_Anim("tag"); }, "Gold"},
        {[](Animations& a) { a.Die_Anim("tag"); }, "Die"},
        {[](Animations& a) { a.Resurrection_Anim("tag"); }, "Idle1"},
        {[](Animations& a) { a.HasHit_Anim("tag", 1); }, "Beaten"},
        {[](Animations& a) { a.PlayAnimID = 0; }, ""},
    };
    // All requests go to one figure, so each must take over from the clip before it. Half a second
    // leaves time for the fade but doesn't reach the end of a clip, which lasts 1; the last
    // request, number 0, stops everything.
    for (const auto& [ask, clip] : requests) {
        ask(figure.clips);
        seconds(0.5f);
        EXPECT_EQ(figure.playing(), clip);
    }
    figure.clips.PlayAnimID = 2;
    seconds(0.5f);
    figure.clips.PlayAnimID = 5; // nobody's number
    seconds(0.2f);
    EXPECT_EQ(figure.playing(), "Idle2");
    EXPECT_EQ(figure.clips.AnimID, 2);
}

// The same hit of 2 leaves 2, 1 or 0 depending on PlayerState. Only at 0 does the figure go to 31
// instead of 21.
TEST(Animations, HitsCountAsTheFigureSays) {
    for (const auto& [state, left, id] : {std::tuple(playerStates::Player_01, 2.0f, 21),
                                          {playerStates::Player_02, 1.0f, 21},
                                          {playerStates::Player_03, 0.0f, 31}}) {
        Figure figure;
        figure.clips.PlayerState = state;
        figure.clips.HasHit_Anim("tag", 2);
        EXPECT_EQ(figure.clips.HealthyValue, left);
        EXPECT_EQ(figure.clips.PlayAnimID, id);
    }
}

// Clips last 1 second: at 0.9 the jump still runs, at 1.1 ifNor has led back to the first idle,
// and at 2.2 that one has given way to the second.
TEST(Animations, IdlesTakeTurnsAndOthersLeadBack) {
    Figure figure;
    figure.clips.Other[0].ifNor = true;
    figure.clips.Jump_Anim("tag");
    seconds(0.9f);
    EXPECT_EQ(figure.clips.PlayAnimID, 11);
    seconds(0.2f);
    EXPECT_EQ(figure.clips.PlayAnimID, 1);
    seconds(1.1f);
    EXPECT_EQ(figure.clips.PlayAnimID, 2);
}

// The watched object outlasts its health for a moment: 0.1 seconds after it falls to 0 the figure
// has changed its clip but the object is still active, and by 0.4 it is gone.
TEST(Animations, GoDownWithTheirHealth) {
    Figure figure;
    SceneObject& watched = SceneObject::create("Watched");
    auto& healthy = watched.add<Healthy>();
    figure.clips.healthy = &healthy;
    healthy.setHealthyValue(1);
    seconds(0.3f);
    EXPECT_TRUE(watched.isActive());
    healthy.setHealthyValue(0);
    seconds(0.1f);
    EXPECT_EQ(figure.clips.PlayAnimID, 12);
    EXPECT_TRUE(watched.isActive());
    seconds(0.3f);
    EXPECT_FALSE(watched.isActive());
}

// Nothing starts while PlayID is 0. From 1 on, the first clip takes 0.5 seconds and the second, at
// double speed, 0.25, so at 0.4 the first runs, at 0.6 the second, and at 0.9 the object has been
// destroyed.
TEST(Clips, FollowEachOtherAndTakeTheObjectAlong) {
    SceneObject& object = SceneObject::create("Show");
    object.add<ClipPlayer>().autoplay = false;
    auto& show = object.add<NormalCGAnims>();
    show.CGAnim.CG1 = clipOf("First", 0.5f);
    show.CGAnim.CG2 = clipOf("Second", 0.5f);
    show.CGAnim.CG2Value.speed = 2;
    const Ref<SceneObject> alive = &object;
    seconds(1);
    EXPECT_EQ(show.PlayID, 0);
    show.PlayID = 1;
    seconds(0.4f);
    EXPECT_EQ(show.PlayID, 1);
    seconds(0.2f);
    EXPECT_EQ(show.PlayID, 2);
    EXPECT_TRUE(alive);
    seconds(0.3f);
    EXPECT_FALSE(alive);
}

// Clips of 0.1 seconds make some 600 draws in 3000 frames, enough for a share of 0.3 to stay
// within 0.07. Every frame must find a clip playing, so a new one has to start as soon as the last
// ends, and a weight of 0 must never be drawn.
TEST(Clips, ComeByChanceAndWeight) {
    engine::random::seed(1);
    SceneObject& object = SceneObject::create("Bird");
    auto& player = object.add<ClipPlayer>();
    player.autoplay = false;
    player.wrap = engine::WrapMode::Once;
    auto& chance = object.add<RandomAnimation>();
    chance.anims = {clipOf("Peck", 0.1f), clipOf("Look", 0.1f), clipOf("Never", 0.1f)};
    chance.p = {30, 70, 0};
    std::map<std::string, int> seen;
    for (int i = 0; i < 3000; ++i) {
        seconds(frameLength);
        ASSERT_TRUE(player.playing());
        ++seen[player.playing()->name];
    }
    EXPECT_NEAR(seen["Peck"] / 3000.0, 0.3, 0.07);
    EXPECT_EQ(seen.count("Never"), 0U);
}

TEST(Clips, PlayAgainWhenThePlayerComesBy) {
    SceneObject& gate = SceneObject::create("Gate");
    auto& player = gate.add<ClipPlayer>();
    player.autoplay = false;
    player.clips = {clipOf("Open")};
    SceneObject& zone = SceneObject::create("Zone");
    zone.setActive(false);
    zone.add<engine::BoxCollider>().setTrigger(true);
    zone.add<AnimationTrigger>().target = &gate;
    // Lifted off the clip's first value, so that the fall from 5 to 0 shows that activating the
    // zone puts the gate into the clip's opening pose without playing it.
    gate.setLocalPosition({0, 5, 0});
    zone.setActive(true);
    EXPECT_EQ(gate.localPosition().y, 0) << "as the clip begins";
    EXPECT_FALSE(player.isPlaying());

    // Starts the runner outside at x 9 and then moves it into the zone, so that it enters rather
    // than being there from the start. It is destroyed at once, which leaves the zone empty for
    // the next caller. Both name and tag must be Player.
    const auto comeBy = [&](const char* name, const char* tag) {
        SceneObject& runner = SceneObject::create(name);
        runner.setTag(tag);
        runner.add<engine::SphereCollider>();
        runner.add<engine::Body>();
        runner.setPosition({9, 0, 0});
        seconds(0.1f);
        runner.setPosition({});
        seconds(0.1f);
        const bool plays = player.isPlaying();
        engine::destroyNow(&runner);
        return plays;
    };
    EXPECT_FALSE(comeBy("Rival", "Player"));
    EXPECT_FALSE(comeBy("Player", "Untagged"));
    EXPECT_TRUE(comeBy("Player", "Player"));
    seconds(0.5f);
    EXPECT_TRUE(comeBy("Player", "Player"));
    // Without a restart the clip would be at about 0.8 by now.
    EXPECT_LT(player.playing()->time, 0.2) << "from its start";
}

TEST(Clips, AFlashGivesThePictureBack) {
    SceneObject& object = SceneObject::create("Camera");
    object.setTag("MainCamera");
    auto& camera = object.add<engine::Camera>();
    camera.background = Color::white();
    auto& flash = SceneObject::create("Show").add<PropMatchCameraEventReceiver>();
    const auto isBlack = [&] {
        return camera.clearMode == engine::ClearMode::Color && camera.background == Color::black();
    };
    flash.playScreenFlash();
    EXPECT_TRUE(isBlack());
    seconds(0.2f);
    // This second call finds the picture already black and must not take that for the one to give
    // back, or the camera would never return to sky and white.
    flash.playScreenFlash(); // again while it lasts
    seconds(0.2f);
    EXPECT_TRUE(isBlack());
    seconds(0.2f);
    EXPECT_EQ(camera.clearMode, engine::ClearMode::Sky);
    EXPECT_EQ(camera.background, Color::white());
    flash.playScreenFlash();
    // Switching the object off in the middle of a flash must restore the camera too, without
    // waiting for the time to run out.
    flash.object().setActive(false);
    EXPECT_FALSE(isBlack());
}
