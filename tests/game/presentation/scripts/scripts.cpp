// Small behaviour that scenes and panels put on their objects.
#include "game/economy/deals/button_pay_config.h"
#include "game/presentation/effects/effect_ends.h"
#include "game/presentation/effects/gradient.h"
#include "game/presentation/effects/motion_blur.h"
#include "game/presentation/scripts/anima_effect.h"
#include "game/presentation/scripts/biao_ji_rot_to_camera.h"
#include "game/presentation/scripts/button_click.h"
#include "game/presentation/scripts/change_ads.h"
#include "game/presentation/scripts/delay.h"
#include "game/presentation/scripts/eraser_control.h"
#include "game/presentation/scripts/event_util.h"
#include "game/presentation/scripts/logo_ani_control.h"
#include "game/presentation/scripts/render_queue_setter.h"
#include "game/presentation/scripts/resource_view_group_data.h"
#include "game/presentation/scripts/timestap_util.h"
#include "game/presentation/scripts/turning.h"
#include "game/run/rules/master.h"
#include "game/ui/localisation/language_manager.h"
#include "tests/engine/ui/stage.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/date.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

using namespace game;
using engine::Button;

namespace {

constexpr float frameLength = 0.02f;

// Rounds the time to a number of frames and runs them one by one, so scripts see many short
// frames. The added half keeps a quotient such as 14.9999 for 0.3 seconds from losing a frame: it
// still gives 15.
void seconds(float time) {
    for (int i = engine::toInt(time / frameLength + 0.5f); i > 0; --i) engine::frame::advance(frameLength);
}

}

// A tap puts the price buttons to rest for a while, then gives each one back its former state. At
// 0.8 seconds after the first tap all still rest, at 1.0 they are back.
TEST(ButtonClick, AllPricesRestAfterATap) {
    SceneObject& panel = SceneObject::create("Panel");
    panel.setActive(false);
    std::vector<Button*> buttons;
    for (int i = 0; i < 3; ++i) {
        SceneObject& row = SceneObject::create("Row", &panel);
        row.add<ButtonPayConfig>();
        buttons.push_back(&SceneObject::create("Button", &row).add<Button>());
    }
    auto& free = SceneObject::create("Close", &panel).add<Button>();
    // Off before any tap, so it has to be off after the rest as well: 110 is expected, not 111.
    buttons[2]->isInteractable = false;
    panel.add<ButtonClick>();
    panel.setActive(true);
    const auto state = [&] {
        std::string text;
        for (const Button* button : buttons) text += button->isInteractable ? '1' : '0';
        return text;
    };
    buttons[0]->click();
    EXPECT_EQ(state(), "000");
    EXPECT_TRUE(free.isInteractable);
    seconds(0.4f);
    // The handler is called directly while the buttons already rest. If this second tap recorded
    // the states anew, it would keep 000 and no button would come back.
    buttons[1]->onClick(); // two fingers
    seconds(0.4f);
    EXPECT_EQ(state(), "000");
    seconds(0.2f);
    EXPECT_EQ(state(), "110") << "as they were";
    buttons[0]->click();
    // Closing the panel in the middle of a rest has to restore the states at once; no frame runs
    // before the check.
    panel.setActive(false);
    EXPECT_EQ(state(), "110");
}

TEST(Delay, ShowsItsChildrenAgainAndAgain) {
    SceneObject& object = SceneObject::create("Sparks");
    object.setActive(false);
    SceneObject& child = SceneObject::create("Child", &object);
    auto& sparks = child.add<engine::ParticleSystem>();
    sparks.playsAtOnce = false;
    auto& delay = object.add<Delay>();
    delay.loopDelay = 2;
    Master::particleMode = ParticleMode::Pause;
    object.setActive(true);
    EXPECT_EQ(Master::particleMode, ParticleMode::Play);
    EXPECT_FALSE(child.isActive());
    seconds(0.5f);
    Master::particleMode = ParticleMode::Pause;
    seconds(3);
    EXPECT_FALSE(child.isActive());
    Master::particleMode = ParticleMode::Play;
    seconds(0.6f);
    EXPECT_TRUE(child.isActive());
    EXPECT_TRUE(sparks.isPlaying());
    seconds(2);
    EXPECT_FALSE(child.isActive());
    seconds(1);
    EXPECT_TRUE(child.isActive());
    delay.loopDelay = 0;
    seconds(10);
    EXPECT_TRUE(child.isActive());
}

// Delay2 raises startDelay by 1, from 0.5 to 1.5. Activating the object again must not add a
// second time, which would give 2.5.
TEST(Delay, OfSparksIsAddedOnce) {
    SceneObject& object = SceneObject::create("Sparks");
    auto& sparks = object.add<engine::ParticleSystem>();
    sparks.startDelay = 0.5f;
    object.add<Delay2>();
    object.setActive(false);
    object.setActive(true);
    EXPECT_EQ(sparks.startDelay, 1.5f);
}

// A lifetime of 1 second is counted either in game time, which stands still at time scale 0, or by
// the clock, which goes on. autoDestroy deactivates its object and leaves it alive, while
// EffectScript destroys its own, so the Ref turns false.
TEST(EffectEnds, ByTheGamesTimeOrTheClock) {
    const auto make = [](bool byClock) -> SceneObject& {
        SceneObject& object = SceneObject::create("Effect");
        object.setActive(false);
        auto& end = object.add<autoDestroy>();
        end.t = 1;
        end.unTimescale = byClock;
        object.setActive(true);
        return object;
    };
    SceneObject &game = make(false), &clock = make(true);
    engine::frame::setTimeScale(0);
    seconds(1.1f);
    EXPECT_TRUE(game.isActive());
    EXPECT_FALSE(clock.isActive());
    engine::frame::setTimeScale(1);
    seconds(1.1f);
    EXPECT_FALSE(game.isActive());
    // Each activation starts a fresh count: 0.5 seconds are less than t, although one lifetime has
    // already run out.
    clock.setActive(true);
    seconds(0.5f);
    EXPECT_TRUE(clock.isActive()) << "another time";

    const Ref<SceneObject> effect = &SceneObject::create("Puff").add<EffectScript>().object();
    seconds(1.4f);
    EXPECT_TRUE(effect);
    seconds(0.2f);
    EXPECT_FALSE(effect);
}

TEST(Turning, ByTheClockAndStepByStep) {
    SceneObject& object = SceneObject::create("Fan");
    object.setLocalEulerAngles({90, 0, 0});
    auto& fan = object.add<SimpleRotation>();
    fan.velocity = 2;
    fan.rotationVector = {0, 0, 45};
    fan.mantainOriginalRotation = true;
    SceneObject& wheel = SceneObject::create("Wheel");
    wheel.add<Turn>().angle = {0, 90, 0};
    SceneObject& coin = SceneObject::create("Coin");
    coin.setLocalEulerAngles({0, 0, 90});
    coin.add<SM_rotateThis>().local = false;
    // The fan's angle follows the reading of the frame clock, not the time since the script was
    // added. So the reading at the start enters the expected value: 2 * 45 = 90 degrees per
    // second, times before + 1.
    const float before = static_cast<float>(engine::frame::now());
    seconds(1);
    EXPECT_LT(engine::distance(wheel.forward(), Vector3::right()), 0.01f);
    const Quaternion turned = Quaternion::euler(90, 0, 0) * Quaternion::euler(0, 0, 90 * (before + 1));
    EXPECT_LT(engine::distance(object.right(), turned * Vector3::right()), 0.01f);
    // A quarter turn about the world's x takes forward to down. The coin's own x points up after
    // its 90 degrees about z, and turning about that would have sent forward sideways.
    EXPECT_LT(engine::distance(coin.forward(), Vector3::up() * -1), 0.01f) << "about the world's x";
}

// Rubbing clears a square around the pointer and adds to curPixel the pixels that weren't clear
// yet. A full square counts 64, a second one beside it makes 128, and going back over the first
// adds nothing.
TEST(Eraser, RubsASquareOnce) {
    Stage stage;
    auto& image = stage.add("Card", {100, 50}, {200, 100});
    auto& eraser = image.object().add<EraserControl>();
    Stage::step();
    ASSERT_TRUE(eraser.texRender);
    const int width = eraser.texRender->width(), height = eraser.texRender->height();
    const auto isRubbed = [&](float x, float y) {
        return eraser.texRender
                   ->pixel(engine::toInt(x * static_cast<float>(width)),
                           engine::toInt(y * static_cast<float>(height)))
                   .a == 0;
    };
    Stage::press({100, 50});
    EXPECT_EQ(eraser.curPixel, 64);
    EXPECT_TRUE(isRubbed(0.5f, 0.5f));
    EXPECT_FALSE(isRubbed(0.25f, 0.5f));
    Stage::step(5);
    EXPECT_EQ(eraser.curPixel, 64) << "it hasn't moved";
    Stage::moveTo({50, 50});
    EXPECT_EQ(eraser.curPixel, 128);
    EXPECT_TRUE(isRubbed(0.25f, 0.5f));
    Stage::moveTo({100, 50});
    EXPECT_EQ(eraser.curPixel, 128) << "nothing is left there";
    // The square is centred on the pointer, so at a corner a quarter of it lies on the card: 64 /
    // 4 = 16.
    Stage::moveTo({0, 0}); // a corner
    EXPECT_EQ(eraser.curPixel, 128 + 16);
    Stage::release({0, 0});
    Stage::moveTo({150, 50});
    EXPECT_EQ(eraser.curPixel, 128 + 16);
    EXPECT_FALSE(eraser.CheckPercent());
    eraser.Reset();
    EXPECT_FALSE(isRubbed(0.5f, 0.5f));
}

// Effects wait until the animation reaches their times, and a frame starts one of them at most.
// The jump to 0.5 passes 0.3 and 0.31 together, yet the second object appears a frame after the
// first.
TEST(AnimaEffect, OneAfterTheOther) {
    SceneObject& object = SceneObject::create("Show");
    object.setActive(false);
    auto& show = object.add<AnimaEffect>();
    auto& animator = object.add<engine::Animator>();
    auto controller = std::make_shared<engine::AnimatorController>();
    engine::AnimatorState state;
    state.name = "Show";
    auto clip = std::make_shared<engine::Clip>();
    clip->length = 1;
    state.clip = clip;
    controller->states.push_back(state);
    animator.setController(controller);
    show.animator = &animator;
    SceneObject &first = SceneObject::create("First"), &second = SceneObject::create("Second");
    first.setActive(false);
    second.setActive(false);
    show.effects = {{0.3f, {&first}}, {0.31f, {&second}}};
    object.setActive(true);
    seconds(0.2f);
    EXPECT_FALSE(first.isActive());
    animator.play("Show", 0.5f);
    engine::frame::advance(frameLength);
    EXPECT_TRUE(first.isActive());
    EXPECT_FALSE(second.isActive());
    engine::frame::advance(frameLength);
    EXPECT_TRUE(second.isActive());
}

// The marker keeps its distance from the centre, here 2, and takes its direction from the camera:
// a camera at z -10 gives (0, 0, -2), one at x 10 gives (2, 0, 0).
TEST(Marker, StaysBetweenItsCentreAndTheCamera) {
    SceneObject& camera = SceneObject::create("Camera");
    camera.setTag("MainCamera");
    camera.add<engine::Camera>();
    camera.setPosition({0, 0, -10});
    SceneObject &centre = SceneObject::create("Centre"), &marker = SceneObject::create("Marker");
    marker.setPosition({0, 2, 0});
    marker.setActive(false);
    marker.add<BiaoJiRotToCamera>().rotCenter = &centre;
    marker.setActive(true);
    EXPECT_LT(engine::distance(marker.position(), Vector3(0, 0, -2)), 0.001f);
    camera.setPosition({10, 0, 0});
    seconds(frameLength);
    EXPECT_LT(engine::distance(marker.position(), Vector3(2, 0, 0)), 0.001f);
    marker.setActive(false);
    EXPECT_EQ(marker.localPosition(), Vector3(0, 2, 0));
}

TEST(Logo, ComesInAndGoesOn) {
    SceneObject& logo = SceneObject::create("Logo");
    logo.setActive(false);
    auto& player = logo.add<engine::ClipPlayer>();
    player.autoplay = false;
    for (const char* name : {"LogoAni", "LogoLoopAni"}) {
        player.clips.push_back(std::make_shared<engine::Clip>());
        player.clips.back()->setPath(name);
        player.clips.back()->length = 0.5f;
        // LogoAni loops as well, so it wouldn't end by itself; LogoAniControl has to change clips
        // after its 0.5 seconds.
        player.clips.back()->wrap = engine::WrapMode::Loop;
    }
    logo.add<LogoAniControl>();
    logo.setActive(true);
    seconds(0.3f);
    EXPECT_TRUE(player.isPlaying("LogoAni"));
    seconds(0.3f);
    EXPECT_TRUE(player.isPlaying("LogoLoopAni"));
}

// While a blur lasts, the number of samples runs from 5 to 20 along the curve: half way it is 5 +
// 15 * 0.5 = 12.5, after 0.1 seconds 6.5. Once the time is over it stays at 20; before the first
// SetBlurLength it is the preset 15.
TEST(Blur, FollowsItsCurveAndGoesWithIt) {
    SceneObject& object = SceneObject::create("Camera");
    auto& camera = object.add<engine::Camera>();
    auto& blur = object.add<MotionBlur>();
    blur.curve = engine::Curve::linear(0, 0, 1, 1);
    seconds(0.1f);
    ASSERT_TRUE(camera.effect);
    EXPECT_EQ(camera.effect->number("_IterationNumber"), 15) << "as it is set";
    const auto samples = [&] { return camera.effect->number("_IterationNumber"); };
    blur.SetBlurLength(1);
    seconds(0.5f);
    EXPECT_NEAR(samples(), 5 + 7, 1);
    seconds(2);
    EXPECT_EQ(samples(), 20);
    blur.SetBlurLength(1);
    seconds(0.1f);
    EXPECT_LE(samples(), 7);
    blur.SetBlurLength(0);
    seconds(0.1f);
    EXPECT_EQ(samples(), 20) << "over at once";
    blur.setEnabled(false);
    EXPECT_FALSE(camera.effect);
}

TEST(Gradient, RunsFromTopToBottom) {
    Stage stage;
    auto& image = stage.add("Sky", {}, {100, 100});
    auto& gradient = image.object().add<Gradient>();
    gradient.topColor = {200, 0, 0, 255};
    gradient.bottomColor = {0, 100, 0, 55};
    for (const engine::CanvasVertex& vertex : image.mesh().vertices)
        EXPECT_EQ(vertex.color, vertex.position.y > 0 ? gradient.topColor : gradient.bottomColor);
    engine::CanvasMesh mesh;
    // The mesh reaches from 0 to 4, so y = 1 is a quarter of the way up: red 200 / 4 = 50, green
    // 100 * 3 / 4 = 75, alpha 55 + 200 / 4 = 105.
    mesh.vertices = {{{0, 0, 0}, {}, {}}, {{0, 4, 0}, {}, {}}, {{0, 1, 0}, {}, {}}};
    gradient.modifyMesh(mesh);
    EXPECT_EQ(mesh.vertices[2].color, (engine::Color32{50, 75, 0, 105}));
}

TEST(EventUtil, OnlyTheLastListenerHearsTheClick) {
    SceneObject& object = SceneObject::create("Chest");
    int first = 0, second = 0;
    EventUtil::AddClickEvent(object, [&] { ++first; });
    EventUtil::AddClickEvent(object, [&] { ++second; });
    EXPECT_EQ(object.getAll<engine::BoxCollider>().size(), 1U);
    object.get<engine::PointerEvents>()->pointerClick({});
    // One number tells both counts: 1 means the second listener ran once and the first not at all;
    // 10 would be the first alone, 11 both.
    EXPECT_EQ(first * 10 + second, 1);
}

TEST(Texts, CallAdvertisementsByTheirName) {
    auto& language = SceneObject::create("Language").add<languageManager>();
    engine::frame::advance(frameLength);
    for (const auto& [spoken, word] : {std::pair(engine::Language::Chinese, "广告"),
                                       {engine::Language::ChineseSimplified, "广告"},
                                       {engine::Language::ChineseTraditional, "ADS"},
                                       {engine::Language::English, "ADS"}}) {
        language.curLanguageType = spoken;
        auto& text = SceneObject::create("Chest").add<engine::Text>();
        text.object().add<ChangeADS>();
        engine::frame::advance(frameLength);
        EXPECT_EQ(text.text, word);
    }
}

// The setter works on a material of the renderer's own, so other users of the shared one keep
// their queue. The preset 3100 is there as soon as it is added, a later change with the next
// frame.
TEST(Drawing, MayComeEarlierOrLater) {
    const auto shared = std::make_shared<engine::Material>("Unlit/Texture");
    auto& renderer = SceneObject::create("Figure").add<engine::MeshRenderer>();
    renderer.setMaterial(shared);
    auto& order = renderer.object().add<RenderQueueSetter>();
    EXPECT_EQ(renderer.sharedMaterial()->renderQueue(), 3100);
    EXPECT_NE(shared->renderQueue(), 3100);
    order.renderQueue = 2500;
    engine::frame::advance(frameLength);
    EXPECT_EQ(renderer.sharedMaterial()->renderQueue(), 2500);
}

// A larger unit takes over once the smaller one is exceeded: 60 seconds are still seconds, 61 are
// a minute; 7 days are still days, one second more makes a week. Parts of a unit are dropped, so
// 15 days give 2 weeks. Months stop at 3, and now or the future reads as one second ago.
TEST(Texts, TellHowLongAgoItWas) {
    // The fixed clock is given as local time and turned into UTC. getTime turns it back, so the
    // expected 12:05 doesn't depend on the time zone of the machine.
    engine::setClockSource([] { return engine::DateTime::of(2026, 3, 7, 12, 5, 30).toUtc().ticks; });
    const int64_t now = engine::DateTime::utcNow().secondsSinceEpoch();
    constexpr int64_t minute = 60, hour = 60 * minute, day = 24 * hour;
    const std::pair<int64_t, const char*> ages[] = {
        {-50, "1秒前"},          {0, "1秒前"},
        {45, "45秒前"},          {minute, "60秒前"},
        {minute + 1, "1分钟前"}, {hour, "60分钟前"},
        {3 * hour, "3小时前"},   {day + 1, "1天前"},
        {7 * day, "7天前"},      {7 * day + 1, "1周前"},
        {15 * day, "2周前"},     {31 * day, "1个月前"},
        {61 * day, "2个月前"},   {1000 * day, "3个月前"},
    };
    for (const auto& [age, text] : ages)
        EXPECT_EQ(TimestapUtil::DateStringFromNow(engine::str(now - age)), text) << age;
    EXPECT_EQ(TimestapUtil::getTime(engine::str(now)), "03月07日 12时05分");
    EXPECT_EQ(TimestapUtil::getTime("soon") + TimestapUtil::DateStringFromNow(""), "");
}

// Paths are stored with forward slashes, and one contained in a stored path isn't added. For a
// position out of range GetPath gives an empty string and RemoveAt changes nothing.
TEST(Paths, BelongToAGroupOnce) {
    ResourceViewGroupData group;
    group.AddPath("Assets\\Models\\Hero.v2.glb");
    group.AddPath("Hero.v2.glb"); // a part of it
    group.AddPath("Assets/UI/Main.xml");
    EXPECT_EQ(group.Count(), 2);
    EXPECT_EQ(group.GetPath(0), "Assets/Models/Hero.v2.glb");
    EXPECT_EQ(group.GetPath(2), "");
    EXPECT_EQ(group.FileName(), "Hero.v2.glb");
    // The path added first serves as the default here. Its last dot alone begins the extension, so
    // .v2 remains part of the name.
    EXPECT_EQ(group.PathWithoutExtend(), "Assets/Models/Hero.v2");
    group.setDefaultPath("D:/Game/Assets/A");
    EXPECT_EQ(group.ProjectPath(), "Assets/A");
    group.RemoveAt(5);
    group.RemoveAt(0);
    EXPECT_EQ(group.GetPath(0), "Assets/UI/Main.xml");

    ResourceViewGroupData other;
    other.paths = {"", "x/b.png"};
    EXPECT_EQ(other.DefaultPath(), "x/b.png");
    EXPECT_LT(group.CompareTo(other), 0);
    EXPECT_GT(other.CompareTo(group), 0);
    EXPECT_EQ(other.CompareTo(other), 0);
}
