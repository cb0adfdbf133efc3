/*
 * Tests the clip player, the animator and the files behind them, mostly by moving one handle and
 * reading its x. The fixture writes small clips and builds a door with a handle and a Lamp; the
 * tests then advance frames of 0.1 s, so expected positions can be worked out by hand. Open moves
 * x from 0 to 10 in one second and Swing holds it at -10, so x tells both the time in a clip and
 * the share of a blend. Events are checked through the calls the Lamp writes down.
 */
#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "tests/engine/resources/content.h"

using namespace engine;

namespace {

enum class Mood : int32_t { Calm, Angry };
ENUM_NAMES(Mood)
DESCRIBE_ENUM(Mood, Calm, Angry)

struct Glow {
    DESCRIBED(Glow)
    float power = 0;
};
DESCRIBE(Glow, void, FIELDS(power))

class Lamp : public Component {
    DESCRIBED(Lamp)
public:
    Color color = Color::white();
    Glow glow;
    Mood mood = Mood::Calm;
    float height = 0;
    std::string trace;
    float Height() const { return height; }
    // Stores twice the value, so the result shows that a clip moving Height went through this
    // setter: a key of 4 gives a height of 8.
    void setHeight(float v) { height = v * 2; }
    void Ring(int n) { trace += "ring" + std::to_string(n) + " "; }
    void Note(const std::string& what) { trace += what + " "; }
    void Stop() { object().get<ClipPlayer>()->stop(); }
};
DESCRIBE(Lamp, Component, FIELDS(color, glow, mood) PROPERTY(Height) METHODS(Ring, Note, Stop))

void step(int frames = 1) {
    for (int i = 0; i < frames; ++i) frame::advance(0.1f);
}

// A door with a handle and a lamp; clips move the handle along x.
class Animation : public ContentTest {
protected:
    SceneObject& door = SceneObject::create("Door");
    SceneObject& handle = SceneObject::create("Handle", &door);
    Lamp& lamp = door.add<Lamp>();

    void SetUp() override {
        ContentTest::SetUp();
        // All tangents are 10, so x is a straight line, 10 times the time. The event at 0.55 falls
        // between two frames, and it is listed after the one at 1 although it has to fire first.
        write("Open.clip", R"xml(<clip>
            <position object="Handle" x="0:0:10:10 1:10:10:10"/>
            <event time="0" call="Ring(0)"/><event time="1" call="Ring(1)"/><event time="0.55" call="Note('half')"/>
        </clip>)xml");
        write("Swing.clip",
              R"(<clip wrap="Loop"><position object="Handle" x="0:-10:0:0 1:-10:0:0"/></clip>)");
    }
    float x() const { return handle.localPosition().x; }
    // Empties the trace as well, so a check sees just the calls since the one before.
    std::string trace() { return std::exchange(lamp.trace, {}); }
    ClipPlayer& player(std::initializer_list<const char*> clips) {
        // The door is inactive while the player gets its clips and loses autoplay; otherwise the
        // player could start before the test has set it up.
        door.setActive(false);
        ClipPlayer& player = door.add<ClipPlayer>();
        for (const char* clip : clips) player.clips.push_back(resources::load<Clip>(clip));
        player.autoplay = false;
        door.setActive(true);
        return player;
    }
    Animator& animator(std::string_view content) {
        write("Door.animator", content);
        Animator& animator = door.add<Animator>();
        animator.setController(resources::load<AnimatorController>("Door"));
        return animator;
    }
};

}

TEST_F(Animation, AOnceClipReallyEnds) {
    ClipPlayer& door = player({"Open"});
    EXPECT_FALSE(door.play("open"));
    EXPECT_TRUE(door.play());
    step(4);
    EXPECT_NEAR(x(), 4, 1e-3f);
    EXPECT_TRUE(door.play("Open")) << "goes on";
    step(1);
    EXPECT_NEAR(door.state("Open").normalizedTime(), 0.5f, 1e-3f);
    EXPECT_EQ(trace(), "ring0 ");
    step(6);
    EXPECT_FALSE(door.isPlaying());
    // After 1.1 s the clip is over: its time is back at 0, yet the handle keeps the last pose.
    EXPECT_EQ(door.state("Open").time, 0);
    EXPECT_NEAR(x(), 10, 1e-3f);
    EXPECT_EQ(trace(), "half ring1 ");
    EXPECT_THROW(door.state("Shut"), Missing);
    EXPECT_EQ(takeErrors(), "");
}

TEST_F(Animation, WrapModesSpeedsAndTimesSetByHand) {
    ClipPlayer& player = this->player({"Open"});
    ClipPlayer::State& open = player.state("Open");
    // Each case runs 1.3 s in a clip of 1 s. Loop is then at 0.3 and x 3, PingPong on its way back
    // at 0.7. Speed -1 gives -0.3, which wraps to 0.7; a start at 0.1 with speed 2 gives 2.7, so x
    // is 7 again. normalizedTime is neither wrapped nor clamped.
    const struct {
        WrapMode wrap;
        float speed, time, x, normalized;
    } cases[] = {
        {WrapMode::Loop, 1, 0, 3, 1.3f},          {WrapMode::PingPong, 1, 0, 7, 1.3f},
        {WrapMode::ClampForever, 1, 0, 10, 1.3f}, {WrapMode::ClampForever, 0, 0.4f, 4, 0.4f},
        {WrapMode::Loop, -1, 0, 7, -0.3f},        {WrapMode::Loop, 2, 0.1f, 7, 2.7f},
    };
    for (const auto& each : cases) {
        player.stop();
        open.wrap = each.wrap;
        open.speed = each.speed;
        open.time = each.time;
        player.play();
        step(13);
        EXPECT_NEAR(x(), each.x, 1e-2f) << str(each.wrap, " ", each.speed);
        EXPECT_NEAR(open.normalizedTime(), each.normalized, 1e-3f);
        EXPECT_TRUE(player.isPlaying("Open"));
    }
    // Once with a negative speed begins at the clip's end: after 0.3 s it is at 0.7, and after 1.1
    // s it has ended at x 0.
    open.wrap = WrapMode::Once;
    open.speed = -1;
    player.stop();
    player.play();
    step(3);
    EXPECT_NEAR(x(), 7, 1e-2f) << "backwards from the end";
    step(8);
    EXPECT_FALSE(player.isPlaying());
    EXPECT_NEAR(x(), 0, 1e-3f);

    // Nothing plays at this point, so stop() leaves the time that was set. sample() then poses the
    // handle without a frame going by.
    open.time = 0.5;
    player.stop();
    player.play();
    player.sample();
    player.stop();
    EXPECT_NEAR(x(), 5, 1e-3f) << "posed and standing still";
}

TEST_F(Animation, EventsThatAFrameStepsOverFireOncePerPass) {
    ClipPlayer& player = this->player({"Open"});
    player.state("Open").wrap = WrapMode::Loop;
    player.play();
    // One frame now covers 2.5 s: two whole passes and half of a third. The third has fired its
    // event at 0 but not yet the one at 0.55, which comes in the next frame.
    frame::setTimeScale(25);
    step();
    EXPECT_EQ(trace(), "ring0 half ring1 ring0 half ring1 ring0 ");
    frame::setTimeScale(1);
    step();
    EXPECT_EQ(trace(), "half ");
    player.state("Open").wrap = WrapMode::PingPong;
    player.rewind();
    // One frame of 2 s goes up and back and just reaches the third pass. An event at a turning
    // point fires for the pass that ends there and for the one that begins, hence ring1 and ring0
    // twice. After rewind() the event at 0 doesn't fire first.
    frame::setTimeScale(20);
    step();
    EXPECT_EQ(trace(), "half ring1 ring1 half ring0 ring0 ");
}

TEST_F(Animation, FadesAcrossAlsoWhenAskedEveryFrame) {
    ClipPlayer& player = this->player({"Open", "Swing"});
    player.state("Open").speed = 0;
    player.play("Open");
    step();
    for (int i = 0; i < 2; ++i) {
        // Asked again within the fade: after 0.2 of 0.4 s both clips weigh half, and 0 and -10
        // give -5. If the second call began the fade anew, x would still be nearer to 0.
        player.crossFade("Swing", 0.4f);
        step();
    }
    EXPECT_NEAR(x(), -5, 1e-3f);
    EXPECT_EQ(player.playing()->name, "Open");
    step(2);
    EXPECT_NEAR(x(), -10, 1e-3f);
    EXPECT_FALSE(player.isPlaying("Open"));
}

TEST_F(Animation, QueuedClipsFollowWithoutAGap) {
    ClipPlayer& player = this->player({"Open", "Swing"});
    player.play("Open");
    // Queuing the clip that is playing adds a whole further pass, whereas play() would just go on.
    // Two passes take 20 frames, so the 21st is in Swing.
    player.queue("Open");
    player.queue("Swing");
    for (int i = 0; i < 21; ++i) {
        EXPECT_TRUE(player.isPlaying());
        step();
    }
    EXPECT_EQ(trace(), "ring0 half ring1 ring0 half ring1 ");
    EXPECT_TRUE(player.isPlaying("Swing"));
}

TEST_F(Animation, StandsStillWhileInactiveAndAutoplaysWhenShown) {
    ClipPlayer& player = this->player({"Open"});
    player.autoplay = true;
    // Autoplay was switched on with the door already active, so the door is hidden and shown to
    // start it. Hiding it later only pauses the clip: 3 frames, a gap and 1 more make 0.4 s.
    door.setActive(false);
    door.setActive(true);
    step(3);
    door.setActive(false);
    step(3);
    door.setActive(true);
    step();
    EXPECT_NEAR(player.state("Open").time, 0.4f, 1e-3f);
    step(7);
    EXPECT_FALSE(player.isPlaying());
    door.setActive(false);
    door.setActive(true);
    EXPECT_TRUE(player.isPlaying());
}

TEST_F(Animation, MovesFieldsAndSwitchesObjects) {
    SceneObject& flash = SceneObject::create("Flash", &door);
    write("Flash.clip", R"xml(<clip length="1">
        <active object="Flash" value="0:1 0.5:0"/>
        <field name="Lamp.color" a="0:1:-1:-1 1:0:-1:-1"/>
        <field name="Lamp.glow.power" value="0:3 1:3"/>
        <field name="Lamp.Height" value="0:4 1:4"/>
        <field name="Lamp.mood" value="0:0 0.3:1"/>
        <field name="Lamp.size" value="0:0"/>
        <rotation object="Handle" z="0:0:720:720 1:720:720:720"/>
        <event time="0.55" call="Stop"/>
    </clip>)xml");
    ClipPlayer& player = this->player({"Flash"});
    // The clip keys only z, so the handle's 30 degrees about y must stay. At 0.3 s z is 0.3 * 720
    // = 216.
    handle.setLocalEulerAngles({0, 30, 0});
    player.play();
    step(3);
    EXPECT_EQ(takeErrors(), "Flash: \"Door\" has no field \"Lamp.size\" to move\n");
    EXPECT_NEAR(lamp.color.a, 0.7f, 1e-4f);
    EXPECT_EQ(lamp.color.r, 1);
    EXPECT_EQ(lamp.glow.power, 3);
    EXPECT_EQ(lamp.height, 8);
    EXPECT_EQ(lamp.mood, Mood::Angry);
    EXPECT_TRUE(flash.activeSelf());
    EXPECT_LT(angle(handle.localRotation(), Quaternion::euler(0, 30, 216)), 0.1f);
    step(3);
    EXPECT_FALSE(flash.activeSelf());
    EXPECT_FALSE(player.isPlaying()) << "an event stopped it";
}

TEST_F(Animation, MistakesInFilesAreLinesAndTheRestWorks) {
    write("Bad.clip", "<clip wrap=\"Never\">\n<position object=\"Handle\" x=\"0:1\" "
                      "q=\"1\"/>\n<sound/><event time=\"0\" call=\"(\"/></clip>");
    EXPECT_EQ(resources::load<Clip>("Bad")->tracks.size(), 1u);
    EXPECT_NE(takeErrors().find("Bad.clip:2: <position> has no \"q\""), std::string::npos);
    write("Broken.clip", "<clip>");
    EXPECT_FALSE(resources::load<Clip>("Broken"));
    write(
        "Bad.animator",
        R"(<animator start="Nowhere"><state name="A"><to state="B" when="x"/><to state="A"/></state></animator>)");
    // Drops what the broken clip has logged, so the errors read below belong to the animator
    // alone.
    takeErrors();
    const auto controller = resources::load<AnimatorController>("Bad");
    ASSERT_TRUE(controller);
    EXPECT_TRUE(controller->states[0].transitions.empty());
    const std::string errors = takeErrors();
    for (const char* part :
         {"no state \"B\"", "no parameter \"x\"", "needs \"when\"", "no state \"Nowhere\""})
        EXPECT_NE(errors.find(part), std::string::npos) << part << "\n" << errors;
}

// blend="0" makes switches immediate unless a transition has its own value, as the one to Swinging
// has. The three conditions for Opening must hold together. Kick's transition stands outside the
// states and so applies from any of them. Opening lasts 1 s / pace 2 = 0.5 s.
constexpr const char* doorStates = R"(<animator blend="0" start="Shut">
    <trigger name="Open"/><trigger name="Kick"/><bool name="isLocked"/><int name="visitors" value="2"/>
    <float name="pace" value="2"/>
    <to state="Kicked" when="Kick"/>
    <state name="Shut" tag="Still"><to state="Opening" when="Open, !isLocked, visitors>1"/></state>
    <state name="Opening" clip="Open" speedBy="pace" tag="Move"><to state="Swinging" after="1" blend="0.2"/></state>
    <state name="Swinging" clip="Swing"/>
    <state name="Kicked"><to state="Shut" after="0.5"/></state>
</animator>)";

TEST_F(Animation, AdvancingByNoneShowsTheNewStateAtOnce) {
    Animator& animator = this->animator(doorStates);
    EXPECT_EQ(takeErrors(), "");
    animator.setTrigger("Open");
    animator.setBool("isLocked", true);
    step(2);
    EXPECT_TRUE(animator.isIn("Shut"));
    EXPECT_TRUE(animator.getBool("Open")) << "a trigger waits";
    animator.setBool("isLocked", false);
    // Advancing by 0 takes the transition without moving time. The trigger is used up only now
    // that the whole condition holds.
    animator.advance(0);
    EXPECT_TRUE(animator.isIn("Opening"));
    EXPECT_TRUE(animator.hasTag("Move"));
    EXPECT_FLOAT_EQ(animator.stateLength(), 0.5f);
    EXPECT_FALSE(animator.getBool("Open"));
    EXPECT_EQ(x(), 0);
    animator.advance(0.25f);
    EXPECT_NEAR(x(), 5, 1e-3f);

    animator.play("Swinging");
    animator.advance(0);
    EXPECT_EQ(x(), -10);
    EXPECT_TRUE(animator.stateLoops());
    step(15);
    EXPECT_NEAR(animator.normalizedTime(), 1.5f, 1e-3f);
    animator.play("Swinging");
    EXPECT_NEAR(animator.normalizedTime(), 1.5f, 1e-3f) << "goes on";
    animator.playAgain();
    EXPECT_EQ(animator.normalizedTime(), 0);
}

TEST_F(Animation, TransitionsAtTheClipsEndFromAnyStateAndWhilePaused) {
    Animator& animator = this->animator(doorStates);
    animator.setTrigger("Open");
    // The first frame only enters Opening; the other four move it by 0.1 * 2 each, to 0.8. The
    // sixth frame reaches the end and leaves.
    step(5);
    EXPECT_TRUE(animator.isIn("Opening"));
    EXPECT_NEAR(x(), 8, 1e-3f);
    step(1);
    EXPECT_TRUE(animator.isIn("Swinging"));
    EXPECT_EQ(trace(), "ring0 half ring1 ");
    step(1);
    EXPECT_NEAR(x(), 0, 1e-3f) << "halfway from one clip to the other";
    step(2);
    EXPECT_NEAR(x(), -10, 1e-3f);

    animator.speed = 0;
    // Speed 0 stops a state's time but not the checking of triggers, so Kick still switches.
    animator.setTrigger("Kick");
    step(3);
    EXPECT_TRUE(animator.isIn("Kicked"));
    EXPECT_EQ(animator.normalizedTime(), 0);
    EXPECT_EQ(x(), 0) << "what no clip moves returns to rest";
    animator.speed = 1;
    step(6);
    EXPECT_TRUE(animator.isIn("Shut"));
}

TEST_F(Animation, ControllersAreSwappedAndBuiltOnOthers) {
    // Slow takes from Door whatever it doesn't name itself. It can be written before Door.animator
    // exists, since the base is needed only when Slow is loaded.
    write(
        "Slow.animator",
        R"(<animator base="Door"><int name="visitors" value="0"/><state name="Opening" speed="0.5"/></animator>)");
    Animator& animator = this->animator(doorStates);
    animator.play("Swinging");
    step();
    animator.setController(resources::load<AnimatorController>("Slow"));
    EXPECT_EQ(takeErrors(), "");
    EXPECT_EQ(x(), 0);
    EXPECT_TRUE(animator.isIn("Shut"));
    EXPECT_EQ(animator.getInt("visitors"), 0);
    animator.play("Opening");
    // The clip's 1 s divided by speed 0.5 * pace 2, the pace coming from the base.
    EXPECT_FLOAT_EQ(animator.stateLength(), 1);
    EXPECT_EQ(animator.controller()->clips().at(0)->name(), "Open");
    animator.setController(nullptr);
    animator.advance(1);
    animator.play("Opening");
    EXPECT_EQ(animator.stateName(), "");
    EXPECT_EQ(animator.stateLength(), 0);
}

TEST_F(Animation, StatesKeepTheirPlaceWhenClipsAreAdded) {
    ClipPlayer& player = this->player({"Open"});
    // This reference is used again after 20 more states are added, so adding must not move
    // existing states in memory, or it would dangle.
    ClipPlayer::State& open = player.state("Open");
    for (int i = 0; i < 20; ++i) player.add(resources::load<Clip>("Swing"), "Swing" + std::to_string(i));
    open.speed = 2;
    player.play("Open");
    step(2);
    EXPECT_NEAR(x(), 4, 1e-3f);
}

TEST_F(Animation, AChildMadeAnewMovesOn) {
    ClipPlayer& player = this->player({"Open"});
    player.play();
    step(2);
    destroy(&handle);
    step(2);
    SceneObject& anew = SceneObject::create("Handle", &door);
    step(2);
    // Read from the new object, since x() uses `handle`, which is destroyed by now. The clip's
    // time ran on without a child to move, so 0.6 s give 6.
    EXPECT_NEAR(anew.localPosition().x, 6, 1e-3f);
    EXPECT_EQ(takeErrors(), "");
}
