/*
 * Sets up single effects in a bare scene, without a run, and steps the engine in frames of 0.02
 * seconds. What matters is mostly when something happens, so secondsUntil() measures the time to
 * an event and the cases compare it with the length they expect. Some effects also need a manager
 * in the scene, such as the pool or the road, from which they take the state or the values they
 * follow.
 */
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_effect.h"
#include "game/presentation/camera/camera_effect_plane.h"
#include "game/presentation/effects/distort_control.h"
#include "game/presentation/effects/effect_ends.h"
#include "game/presentation/effects/sky.h"
#include "tests/game/run/run_test.h"

#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"

using namespace game;
using engine::Material;

static constexpr float frameLength = 0.02f;

// Asks before it steps, so what is already done takes 0 seconds. After 10 seconds it gives up,
// which makes an expectation fail instead of hanging the test.
static float secondsUntil(const auto& done) {
    float seconds = 0;
    for (; seconds < 10 && !done(); seconds += frameLength) engine::frame::advance(frameLength);
    return seconds;
}

TEST(Lens, GetsWetAndDries) {
    SceneObject& object = SceneObject::create("Camera");
    auto& camera = object.add<engine::Camera>();
    auto& panes = object.add<CameraEffectPlane>();
    panes.Cam = &camera;
    panes.MainCam = &object;
    // The copy is made of a sleeping object, so its parts wake up only when the cameras they refer
    // to have been set.
    object.setActive(false);
    SceneObject& lens = engine::clone(object);
    lens.setActive(true); // now it comes up with all that it needs
    auto& drops = lens.add<CameraEffect>();
    drops.camPlane = lens.get<CameraEffectPlane>();
    drops.DropletMat = std::make_shared<Material>("Particles/Alpha Blended");
    drops.WaterDroplets = {std::make_shared<engine::Texture>(4, 4), std::make_shared<engine::Texture>(4, 4)};
    const Ref<SceneObject> pane = drops.camPlane->WaterDroplet;
    ASSERT_TRUE(pane);
    EXPECT_FALSE(pane->isActive());

    drops.CamEffect();
    EXPECT_TRUE(pane->isActive());
    // Getting wet runs at four times the speed of the clock: time reaches 0.5 in an eighth of a
    // second, and the tint is half opaque then.
    EXPECT_NEAR(secondsUntil([&] { return drops.time >= 0.5f; }), 0.125f, frameLength);
    EXPECT_NEAR(drops.DropletMat->color("_TintColor").a, 0.5f, 0.1f);
    drops.CamEffect(); // again
    // A second splash starts again from the beginning and doesn't add to the first.
    EXPECT_EQ(drops.time, 0);
    // The eighth of a second for getting wet comes first, then 1.25 seconds of drying.
    EXPECT_NEAR(secondsUntil([&] { return !drops.Enabled; }), 0.125f + 1.25f, 0.2f);
    EXPECT_FALSE(pane->isActive());
}

TEST(Lens, PanesFillThePicture) {
    SceneObject& object = SceneObject::create("Camera");
    auto& camera = object.add<engine::Camera>();
    const engine::Vector2 size = camera.screenSize();
    // The rectangle is given in pixels and covers the screen.
    const Ref<SceneObject> pane =
        CameraEffectPlane::TouchBound("Pane", {0, 0, size.x, size.y}, 2, &camera, nullptr);
    const engine::Mesh& mesh = *pane->get<engine::MeshRenderer>()->mesh();
    // The order of the vertices matters: lower left, lower right, upper left, upper right. The
    // picture on the pane has the same corners, so it's neither mirrored nor turned.
    const engine::Vector2 corners[] = {{0, 0}, {1, 0}, {0, 1}, {1, 1}};
    for (size_t i = 0; i < 4; ++i) {
        const engine::Vector3 place = camera.worldToViewport(mesh.positions()[i]);
        EXPECT_NEAR(place.x, corners[i].x, 0.001f);
        EXPECT_NEAR(place.y, corners[i].y, 0.001f);
        EXPECT_EQ(mesh.uvs()[i], corners[i]);
    }
}

TEST(EffectEnds, PausesDontCountAndZeroStays) {
    SceneObject::create("Pools").add<SpawnManager>();
    const auto make = [](float duration) -> EffectControl& {
        auto& effect = SceneObject::create("Effect").add<EffectControl>();
        effect.duration = duration;
        return effect;
    };
    EffectControl &one = make(1), &endless = make(0);
    Master::SetState(GameState::Pause);
    // Two seconds of pause, twice as long as the shorter effect lasts.
    for (int i = 0; i < 100; ++i) engine::frame::advance(frameLength);
    EXPECT_EQ(one.time, 0);
    Master::SetState(GameState::Running);
    EXPECT_NEAR(secondsUntil([&] { return !one.object().isActive(); }), 1, 2 * frameLength);
    // A duration of 0 means that there is no end, not that it ends at once.
    EXPECT_TRUE(endless.object().isActive());
    one.object().setActive(true);
    // An effect used again starts with a full duration.
    EXPECT_EQ(one.time, 0);
}

TEST(EffectEnds, GoWithTheLastSpark) {
    const auto make = [](bool ends) -> Ref<SceneObject> {
        SceneObject& object = SceneObject::create("Sparks");
        auto& sparks = object.add<engine::ParticleSystem>();
        sparks.loops = false;
        // The last spark may appear after 0.5 seconds and lives for another 0.5, so the object
        // should go after about 1 and not when the emission stops.
        sparks.duration = 0.5f;
        sparks.lifetime = 0.5f;
        sparks.Play();
        object.add<ParticleSystemControl>().autoDestroy = ends;
        return &object;
    };
    // These references become empty when their object is destroyed, so they can be asked safely
    // after the end.
    const Ref<SceneObject> ending = make(true), staying = make(false);
    EXPECT_NEAR(secondsUntil([&] { return !ending; }), 1, 0.15f);
    EXPECT_TRUE(staying);
}

TEST(Distortion, BendsOnlyWhatCanBend) {
    auto& road = SceneObject::create("Road").add<GroundManager>();
    // With this set the control takes the road's values whenever it's enabled.
    road.useDistortImmediate = true;
    road.distort = {1, 2, 3};
    SceneObject& piece = SceneObject::create("Piece");
    auto& renderer = piece.add<engine::MeshRenderer>();
    const auto bending = std::make_shared<Material>("Custom/Distort/Texture"),
               plain = std::make_shared<Material>("Unlit/Texture");
    // The materials hold one that can't bend and an empty slot, and the list of renderers below
    // has an empty entry. All have to be passed over without stopping at them.
    renderer.setMaterials({plain, bending, nullptr});
    auto& control = piece.add<DistortControl>();
    control.distortRenderers = {Ref<engine::Renderer>(&renderer), Ref<engine::Renderer>()};
    control.SetDistortValue({4, 5, 6});
    EXPECT_EQ(bending->vector("_Distort"), engine::Vector4(4, 5, 6, 0));
    control.setEnabled(false);
    // Enabling it again replaces the value set by hand with that of the road.
    control.setEnabled(true);
    EXPECT_EQ(bending->vector("_Distort"), engine::Vector4(1, 2, 3, 0));
}

TEST(Sky, IsThatOfTheThemeAndOfNoOther) {
    auto& road = SceneObject::create("Road").add<GroundManager>();
    auto& sky = SceneObject::create("Sky").add<SkyBoxSet>();
    sky.mat = std::make_shared<Material>("Unlit/Texture");
    sky.groundsManager = &road;
    for (auto& texture : sky.skyBoxs) texture = std::make_shared<engine::Texture>(2, 2);
    // The order counts: a theme that changes nothing has to show what the one before it left, so
    // it can't come first.
    for (const int32_t theme : {2, 4, 5, 0}) {
        road.SceneID = theme;
        engine::frame::advance(frameLength);
        const size_t shown = theme == 2 ? 1 : 3; // an unknown theme changes nothing
        EXPECT_EQ(sky.mat->texture(), sky.skyBoxs[shown]) << theme;
    }
}
