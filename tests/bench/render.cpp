// A busy street: 500 renderers, 20 skinned ones, 2,000 particles, a panel.
//     bench_render                     milliseconds and draw calls of a frame, by software
//     bench_render --picture FILE.png  what it looks like
#include "engine/input/window.h"
#include "engine/render/camera.h"
#include "engine/render/canvas_draw.h"
#include "engine/render/graphics.h"
#include "engine/render/model.h"
#include "engine/render/particles.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/frame.h"

#include <benchmark/benchmark.h>

#include <cstring>

using namespace engine;

namespace {

// Works on a clone, so the loaded model stays as it is and can be put many times.
SceneObject& put(const char* model, Vector3 place, float turn = 180) {
    SceneObject& object = clone(*resources::load<Model>(model)->top);
    object.setPose(place, Quaternion::euler(0, turn, 0));
    return object;
}

// Takes 0xRRGGBB and makes it opaque: 0x8A93A8 becomes 138, 147, 168, 255. The casts cut off the
// higher bits.
Color32 paint(uint32_t rgb) {
    return {uint8_t(rgb >> 16), uint8_t(rgb >> 8), uint8_t(rgb), 255};
}

// Boxes as one mesh: x and z from, to; top; colour.
struct Slab {
    float left, right, near, far, top;
    uint32_t color;
};

// Each slab gets a top, a near side and two flanks, 16 corners and 8 triangles; the far side and
// the bottom are left out. The quads share no corners, so each keeps its own colour, and
// recalculateNormals() doesn't round the edges between them.
std::shared_ptr<Mesh> build(const std::vector<Slab>& slabs) {
    std::vector<Vector3> corners;
    std::vector<Color32> colors;
    std::vector<uint32_t> triangles;
    const auto quad = [&](Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color32 color) {
        // Read before the corners go in, as the indices count from it: the second quad starts at 4
        // and gives 4, 5, 6 and 4, 6, 7.
        const uint32_t first = static_cast<uint32_t>(corners.size());
        for (const Vector3& p : {a, b, c, d}) corners.push_back(p), colors.push_back(color);
        for (const uint32_t i : {0u, 1u, 2u, 0u, 2u, 3u}) triangles.push_back(first + i);
    };
    for (const Slab& s : slabs) {
        const Color32 c = paint(s.color);
        const float low = -0.6f;
        quad({s.left, s.top, s.near}, {s.left, s.top, s.far}, {s.right, s.top, s.far},
             {s.right, s.top, s.near}, c);
        quad({s.left, low, s.near}, {s.left, s.top, s.near}, {s.right, s.top, s.near}, {s.right, low, s.near},
             c);
        quad({s.left, low, s.far}, {s.left, s.top, s.far}, {s.left, s.top, s.near}, {s.left, low, s.near}, c);
        quad({s.right, low, s.near}, {s.right, s.top, s.near}, {s.right, s.top, s.far}, {s.right, low, s.far},
             c);
    }
    auto mesh = std::make_shared<Mesh>();
    mesh->setPositions(corners);
    mesh->setColors(colors);
    mesh->setTriangles(triangles);
    mesh->recalculateNormals();
    return mesh;
}

// 12 road pieces, 88 obstacles and 400 coins make 500 objects; the heroes come on top.
void buildStreet() {
    // The lane marks lie 0.01 above the road, so that the two don't fight for the same depth.
    const auto road = build({{-3.3f, 3.3f, 0, 20, 0, 0x8A93A8},
                             {-3.7f, -3.3f, 0, 20, 0.1f, 0xF4F1E8},
                             {3.3f, 3.7f, 0, 20, 0.1f, 0xF4F1E8},
                             {-14, -3.7f, 0, 20, 0, 0x7BD34F},
                             {3.7f, 14, 0, 20, 0, 0x7BD34F},
                             {-1.15f, -1.05f, 4, 10, 0.01f, 0xF4F1E8},
                             {1.05f, 1.15f, 4, 10, 0.01f, 0xF4F1E8},
                             {-1.15f, -1.05f, 14, 20, 0.01f, 0xF4F1E8},
                             {1.05f, 1.15f, 14, 20, 0.01f, 0xF4F1E8}});
    // All twelve share one mesh. Each is 20 long and the first starts at -10, behind the camera,
    // so the road reaches from -10 to 230.
    for (int i = 0; i < 12; ++i) {
        auto& renderer = SceneObject::create("Road").add<MeshRenderer>();
        renderer.setMesh(road);
        renderer.setMaterial(resources::load<Material>("Materials/Paint"));
        renderer.object().setPosition({0, 0, static_cast<float>(i) * 20 - 10});
    }
    const char* obstacles[] = {"Bus",  "Crate",        "BarrierLow", "Barrel",    "Truck",   "TruckRamp",
                               "Cart", "FenceStriped", "LogRoll",    "TruckBlue", "BarHigh", "RewardCrate"};
    // 5 and 12 have no common factor, so i * 5 % 12 goes through all twelve names before one comes
    // again. For i = 4 the lane is 0, the distance 12 + 7 + 2 = 21 and the name LogRoll. The turn
    // of 0 falls to the Bus alone, as both happen just where i is a multiple of 12.
    for (int i = 0; i < 88; ++i) {
        const float lane = static_cast<float>(i % 3 - 1) * 2.2f;
        put((std::string("Models/World/Obstacles/") + obstacles[i * 5 % 12]).c_str(),
            {lane, 0, 12 + static_cast<float>(i / 3) * 7 + static_cast<float>(i % 3) * 2},
            i % 12 == 0 ? 0 : 180);
    }
    // Ten coins in a row stay on one lane, then the next lane follows. Coin 25 stands at x 2.2 and
    // z 18.5, and each is turned 20 degrees further than the one before.
    for (int i = 0; i < 400; ++i)
        put("Models/World/Pickups/Coin",
            {static_cast<float>(i / 10 % 3 - 1) * 2.2f, 0.7f, 6 + static_cast<float>(i) * 0.5f},
            static_cast<float>(i * 20));
    const char* heroes[] = {"Models/Hero1", "Models/Hero2"};
    // Four rows of five, with the two models taking turns.
    for (int i = 0; i < 20; ++i) {
        SceneObject& hero = put(
            heroes[i % 2], {static_cast<float>(i % 5 - 2) * 1.3f, 0, static_cast<float>(i / 5) * 2.5f}, 0);
        hero.add<BlobShadow>();
    }
}

void buildEffects() {
    for (int i = 0; i < 10; ++i) {
        SceneObject& object = SceneObject::create("Sparks");
        object.setPose({static_cast<float>(i % 2) * 8 - 4, 0.5f, 4 + static_cast<float>(i) * 2},
                       Quaternion::euler(-90, 0, 0));
        auto& sparks = object.add<ParticleSystem>();
        // 10 systems with 100 particles a second that live 2 seconds hold 2,000 at a time, once
        // those 2 seconds have passed.
        sparks.rate = 100;
        sparks.lifetime = 2;
        sparks.startSpeed = 3;
        sparks.gravity = 2;
        sparks.startSize = 0.25f;
        sparks.sprite = resources::load<Sprite>("Sprites/Common/star-particle");
        sparks.startColor = Color::from(paint(0xFFC93C));
        sparks.otherColor = Color::from(paint(0xFF8FB1));
        // The last colour has no alpha, so a particle fades out before it ends.
        sparks.colorsInLife = {Color::white(), Color::white(), {1, 1, 1, 0}};
    }
}

void drawPanel(Camera& camera) {
    const auto sprite = resources::load<Sprite>("Sprites/Common/heart");
    // A camera that draws into a target of its own gets no panel.
    if (!sprite || camera.target) return;
    const Rect uv = sprite->coordinates();
    const Color32 white{255, 255, 255, 255};
    for (int i = 0; i < 5; ++i) {
        // The corners are in the camera's space, as its world matrix goes along with them; so the
        // panel follows the camera. Hearts 0.16 wide at steps of 0.18 leave a gap of 0.02.
        const float x = -0.9f + static_cast<float>(i) * 0.18f, y = 1.55f;
        const CanvasVertex corners[] = {{{x, y, 3}, {uv.x, uv.y}, white},
                                        {{x, y + 0.16f, 3}, {uv.x, uv.top()}, white},
                                        {{x + 0.16f, y + 0.16f, 3}, {uv.right(), uv.top()}, white},
                                        {{x + 0.16f, y, 3}, {uv.right(), uv.y}, white}};
        const uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
        drawCanvas(corners, triangles, nullptr, sprite->texture.get(), nullptr, camera.object().world());
    }
}
// Nothing calls drawPanel() by name: this object, made before main, is its only link to the
// drawing.
const CanvasPainter painter{drawPanel};

void build() {
    static bool isBuilt = false;
    // The benchmark library may call a benchmark function several times, and two of them need the
    // street. exchange() gives back the old value, so only the first call builds, and the street
    // isn't doubled.
    if (std::exchange(isBuilt, true)) return;
    SceneSettings& scene = sceneSettings();
    scene.sky = std::make_shared<Material>("Sky/Gradient");
    scene.hasFog = true;
    Camera& camera = SceneObject::create("Camera").add<Camera>();
    camera.object().setPose({0, 3.6f, -6}, Quaternion::euler(14, 0, 0));
    // The road ends at 230 and the camera stands at -6, so 250 takes in its whole length.
    camera.far = 250;
    buildStreet();
    buildEffects();
    // Two seconds, the life of one particle, so the sparks are at their full number before the
    // timing starts.
    for (int i = 0; i < 120; ++i) frame::advance(1.0f / 60);
}

// Registered before drawing(), so in the usual order it runs while no window has been opened; the
// difference between the two is the price of the picture.
void withoutDrawing(benchmark::State& state) {
    build();
    for (auto _ : state) frame::advance(1.0f / 60);
}
BENCHMARK(withoutDrawing)->Unit(benchmark::kMillisecond);

// As in a window, but for the screen itself.
void drawing(benchmark::State& state) {
    build();
    window::open("bench", window::Kind::Offscreen);
    graphics::open();
    // Multiplies before it divides, so the whole numbers stay exact: 360 gives 360 * 16 / 9 = 640.
    graphics::resize(static_cast<int>(state.range(0)), static_cast<int>(state.range(0)) * 16 / 9);
    const auto show = [] {
        frame::advance(1.0f / 60);
        graphics::present();
        window::swap();
    };
    for (int i = 0; i < 5; ++i) show(); // compiles shaders, uploads pictures
    for (auto _ : state) show();
    state.counters["calls"] = graphics::counts().drawCalls;
    state.counters["triangles"] = graphics::counts().triangles;
    state.counters["visible"] = graphics::counts().visible;
}
// 36 by 64 has hardly any pixels, so it shows mostly the cost that doesn't depend on the size of
// the picture. 720 by 1280 has 400 times as many.
BENCHMARK(drawing)->Arg(36)->Arg(360)->Arg(720)->Unit(benchmark::kMillisecond);

}

int main(int argc, char** argv) {
    // The comma builds the street before the picture is taken. The exit status is 0 only if it
    // could be saved, and no benchmark runs.
    if (argc == 3 && !std::strcmp(argv[1], "--picture"))
        return build(), graphics::savePicture(argv[2]) ? 0 : 1;
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
