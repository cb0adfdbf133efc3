// What works without graphics.
#include "engine/base/files.h"
#include "engine/render/camera.h"
#include "engine/render/model.h"
#include "engine/render/particles.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/frame.h"

#include <gmock/gmock.h>

using namespace engine;

namespace {

// Notes being seen as + and unseen as -, so one string shows the number and the order of the
// calls.
class Witness : public Component {
    DESCRIBED(Witness)
public:
    std::string heard;

protected:
    void onSeen() override { heard += "+"; }
    void onUnseen() override { heard += "-"; }
};
DESCRIBE(Witness, Component)

std::shared_ptr<Mesh> cube() {
    // Two opposite corners span a box from -1 to 1. There are no triangles, so what counts as
    // visible here cannot go by drawn pixels.
    auto mesh = std::make_shared<Mesh>();
    const Vector3 corners[] = {{-1, -1, -1}, {1, 1, 1}};
    mesh->setPositions(corners);
    return mesh;
}

TEST(Visibility, IsToldOnceAChangeAlsoWithoutGraphics) {
    auto& renderer = SceneObject::create("Thing").add<MeshRenderer>();
    renderer.setMesh(cube());
    SceneObject& thing = renderer.object();
    auto& watcher = thing.add<Witness>();
    // Two frames follow each change, so a call repeated in the second one would show as "++". The
    // exchange empties the string, and each expectation sees its own change only.
    const auto after = [&](auto change) {
        change();
        frame::advance(0.02f);
        frame::advance(0.02f);
        return std::exchange(watcher.heard, "");
    };
    EXPECT_EQ(after([] {}), "") << "there is no camera yet";
    Camera& camera = SceneObject::create("Camera").add<Camera>();
    EXPECT_EQ(after([&] { thing.setPosition({0, 0, 10}); }), "+");
    EXPECT_TRUE(renderer.isVisible());
    EXPECT_EQ(after([&] { thing.setPosition({0, 0, -10}); }), "-") << "behind the camera";
    EXPECT_EQ(after([&] { thing.setPosition({0, 0, 10}); }), "+");
    EXPECT_EQ(after([&] { thing.setActive(false); }), "-");
    EXPECT_EQ(after([&] { thing.setActive(true); }), "+");
    // Both calls are expected although no frame passes between off and on; comparing the state
    // from frame to frame would find no difference.
    EXPECT_EQ(after([&] { thing.setActive(false), thing.setActive(true); }), "-+")
        << "off and on within a frame";
    EXPECT_EQ(after([&] { camera.setSees(0, false); }), "-");
    EXPECT_EQ(after([&] { camera.setSees(0, true), renderer.setMesh(cube()); }), "+");
    EXPECT_EQ(after([&] { camera.setEnabled(false); }), "-");
}

TEST(Cameras, TurnPointsIntoPixelsAndBack) {
    Camera& camera = SceneObject::create("Camera").add<Camera>();
    camera.object().setPose({1, 2, 3}, Quaternion::euler(20, 130, 5));
    // The viewport is given in fractions, here the right half. Its middle is at column 540, 0.75 ×
    // 720, and at row 640 of 1280.
    camera.viewport = {0.5f, 0, 0.5f, 1};
    for (const bool isOrthographic : {false, true}) {
        camera.isOrthographic = isOrthographic;
        const Vector3 ahead = camera.object().pointToWorld({0.5f, -1, 8}),
                      pixel = camera.worldToScreen(ahead);
        EXPECT_GT(pixel.x, 540) << "right of the middle of the right half";
        EXPECT_LT(pixel.y, 640);
        // The third value is the depth along the view, not the distance from the camera, which
        // would be about 8.08 here.
        EXPECT_NEAR(pixel.z, 8, 1e-4);
        EXPECT_LT(distance(camera.screenToWorld(pixel), ahead), 1e-3f);
        const Ray ray = camera.screenRay(pixel.xy());
        // The cross product vanishes when the ray's line meets the point; the dot product then
        // rules out a ray that runs the opposite way.
        EXPECT_LT(cross(ray.direction, ahead - ray.origin).length(), 1e-3f);
        EXPECT_GT(dot(ray.direction, ahead - ray.origin), 0);
    }
}

TEST(Materials, BelongToOneRendererOrToAll) {
    const auto shared = std::make_shared<Material>("Vex/Curved");
    auto& a = SceneObject::create("a").add<MeshRenderer>();
    auto& b = SceneObject::create("b").add<MeshRenderer>();
    a.setMaterial(shared);
    b.setMaterial(shared);
    // The first call of material() gives a its own copy of the shared one, so b stays white; from
    // then on sharedMaterial() returns that copy as well.
    a.material()->setColor({1, 0, 0, 1});
    EXPECT_EQ(b.sharedMaterial()->color(), Color::white());
    EXPECT_EQ(a.material(), a.sharedMaterial()) << "one copy is enough";

    MeshRenderer& copy = cloneOf(a);
    EXPECT_EQ(copy.sharedMaterial()->color(), (Color{1, 0, 0, 1}));
    a.material()->setColor({0, 1, 0, 1});
    EXPECT_EQ(copy.sharedMaterial()->color(), (Color{1, 0, 0, 1}));

    // Reaches b, which still uses the shared material, but not a, whose copy was taken before and
    // keeps 100.
    shared->setNumber("_Distance", 50);
    EXPECT_EQ(b.sharedMaterial()->number("_Distance"), 50);
    EXPECT_EQ(a.sharedMaterial()->number("_Distance"), 100);
}

TEST(Materials, KeepTheirValuesWhenTheShaderIsReplaced) {
    Material material("Unlit/Texture");
    EXPECT_FALSE(material.has("_Distort"));
    const auto texture = std::make_shared<Texture>(1, 1);
    material.setTexture(texture);
    material.setTextureScale({2, 3});
    material.setShader(Shader::find("Custom/Distort/Texture"));
    EXPECT_TRUE(material.has("_Distort"));
    EXPECT_EQ(material.texture(), texture);
    EXPECT_EQ(material.textureScale(), (Vector2{2, 3}));
    // With a path that names no shader the material keeps the one it has.
    material.setShader(Shader::find("No/Such Shader"));
    EXPECT_EQ(material.shader()->path(), "Custom/Distort/Texture");
}

TEST(Skies, BringTheirHourWithinTwoSeconds) {
    const auto sky = [](float light) {
        auto material = std::make_shared<Material>("Sky/Gradient");
        material->setColor("_SunLight", {light, 0, 0, 1});
        return material;
    };
    SceneSettings& scene = sceneSettings();
    const auto lightAfter = [&](int frames) {
        while (frames-- > 0) frame::advance(0.05f);
        return scene.sunLight.r;
    };
    scene.sky = sky(0.2f);
    EXPECT_FLOAT_EQ(lightAfter(1), 0.2f) << "the first one is simply there";
    scene.sky = sky(1);
    EXPECT_LT(lightAfter(1), 0.3f);
    // Twenty frames of 0.05 seconds are one second, half the way: 0.2 + 0.8 / 2 = 0.6. With 21
    // more, 2.05 seconds have passed and the new value is reached.
    EXPECT_NEAR(lightAfter(19), 0.6f, 0.05f);
    EXPECT_FLOAT_EQ(lightAfter(21), 1);
    scene.sunLight.r = 0.5f; // who changes it later is not disturbed
    EXPECT_FLOAT_EQ(lightAfter(5), 0.5f);
}

TEST(Meshes, AreCombinedAndRefilled) {
    Mesh corner, all;
    corner.setPositions(std::vector<Vector3>{{0, 0, 0}, {0, 1, 0}, {1, 0, 0}});
    corner.setTriangles(std::vector<uint32_t>{0, 1, 2});
    corner.recalculateNormals();
    // The normal follows the cross product of the edges from the first corner: (0, 1, 0) × (1, 0,
    // 0) = (0, 0, -1).
    EXPECT_EQ(corner.normals()[0], (Vector3{0, 0, -1})) << "towards whom it runs clockwise";

    const Mesh::Piece pieces[] = {{&corner, Matrix::pose({5, 0, 0}, {}, Vector3::one())},
                                  {&corner, Matrix::pose({}, {}, {-1, 1, 1})}};
    all.combine(pieces);
    EXPECT_EQ(all.bounds().min(), (Vector3{-1, 0, 0}));
    EXPECT_EQ(all.bounds().max(), (Vector3{6, 1, 0}));
    // Mirroring alone would make corners 3 to 5 run the other way round and turn their normal to z
    // = 1, so combine has to reverse the order in such a piece.
    all.recalculateNormals();
    EXPECT_EQ(all.normals()[3], (Vector3{0, 0, -1})) << "a mirrored piece keeps its front";

    all.setTriangles(std::vector<uint32_t>{1, 2, 3, 3, 4, 5}, 1);
    all.setTriangles(std::vector<uint32_t>{5, 4, 3}, 0);
    EXPECT_THAT(all.triangles(0), testing::ElementsAre(5, 4, 3));
    EXPECT_THAT(all.triangles(1), testing::ElementsAre(1, 2, 3, 3, 4, 5));
}

TEST(Textures, KeepRowZeroAtTheBottomInPng) {
    Texture texture(2, 3, {9, 9, 9, 255});
    // PNG stores its top row first, so toPng and decode both have to turn the rows over. If just
    // one did, this pixel would come back at (1, 2).
    texture.setPixel(1, 0, {10, 20, 30, 40});
    const auto read = Texture::decode(texture.toPng());
    ASSERT_TRUE(read);
    EXPECT_EQ(read->height(), 3);
    EXPECT_EQ(read->pixel(1, 0), (Color32{10, 20, 30, 40}));
    EXPECT_EQ(read->pixel(1, 2), (Color32{9, 9, 9, 255}));
    // The signature and the header chunk of a PNG take 33 bytes, so 40 leave a valid beginning
    // without a picture.
    EXPECT_FALSE(Texture::decode(texture.toPng().substr(0, 40)));
    EXPECT_FALSE(Texture::decode("no picture"));
}

TEST(Models, AreTurnedLeftHanded) {
    SceneObject& hero = clone(*resources::loadTemplate("Models/Hero1"));
    EXPECT_EQ(hero.name(), "Hero1(Clone)");
    // He looks along z, so his left is at negative x.
    EXPECT_LT(hero.findDepthFirst("handL")->position().x, -0.1f);
    EXPECT_GT(hero.findDepthFirst("footL")->position().y, 0);
    const auto renderer = hero.getBelow<SkinnedMeshRenderer>();
    ASSERT_TRUE(renderer);
    // After the colon comes the name of the mesh within the file. The clone uses the loaded mesh
    // itself, while its bones are its own and not the template's.
    EXPECT_EQ(renderer->mesh(), resources::load<Mesh>("Models/Hero1:Hero1"));
    EXPECT_TRUE(renderer->bones.at(0)->isChildOf(hero));

    // At rest the posed mesh is the mesh itself, and its triangles run clockwise around their normals.
    Mesh posed;
    renderer->pose(posed);
    const Mesh& rest = *renderer->mesh();
    int outward = 0;
    for (size_t i = 0; i + 2 < posed.triangles().size(); i += 3) {
        const uint32_t a = posed.triangles()[i], b = posed.triangles()[i + 1], c = posed.triangles()[i + 2];
        ASSERT_LT(distance(posed.positions()[a], rest.positions()[a]), 1e-3f);
        const auto& p = posed.positions();
        outward += dot(cross(p[b] - p[a], p[c] - p[a]), posed.normals()[a]) > 0 ? 1 : -1;
    }
    // For 1000 triangles the sum must be above 900, so more than 950 agree with their normal and
    // fewer than 50 don't.
    EXPECT_GT(outward, static_cast<int>(posed.triangles().size()) / 3 * 9 / 10);
}

TEST(Models, InDamagedFilesAreNone) {
    // Has to be read before setContentFolder below changes where files are found.
    const std::string whole = files::read(resources::findFile("Models/World/Pickups/Coin", ".glb")).value();
    const std::string folder = files::temporaryFolder() + "/models" + std::to_string(getpid());
    files::write(folder + "/Half.glb", whole.substr(0, whole.size() / 2));
    files::write(folder + "/Noise.glb", "glTF" + std::string(100, '\x7f'));
    resources::setContentFolder(folder);
    EXPECT_FALSE(resources::load<Model>("Half"));
    EXPECT_FALSE(resources::load<Mesh>("Noise"));
    files::remove(folder);
}

TEST(Particles, KnowHowFarTheyAre) {
    auto& system = SceneObject::create("Sparks").add<ParticleSystem>();
    system.Stop();
    system.Clear();
    system.loops = false;
    system.startDelay = 0.5f;
    system.duration = 1;
    system.lifetime = 2;
    const auto wait = [](int tenths) {
        for (int i = 0; i < tenths; ++i) frame::advance(0.1f);
    };
    EXPECT_FALSE(system.isAlive());
    system.Play();
    // Delay, sending and the life of the last particle make 0.5 + 1 + 2 = 3.5 seconds: at 3.3 it
    // still plays, at 3.6 it is over.
    wait(33);
    EXPECT_TRUE(system.isPlaying()) << "the last one sent out is still in the air";
    wait(3);
    EXPECT_FALSE(system.isPlaying());
    EXPECT_FALSE(system.isAlive());

    system.Play();
    wait(8);
    system.Pause();
    // These 5 seconds are longer than the whole run, so a pause that let time pass would leave
    // nothing alive.
    wait(50);
    EXPECT_TRUE(system.isPaused());
    system.Play();
    // Ends the sending but leaves what is already in the air, so the system is alive without
    // playing until Clear.
    system.Stop();
    EXPECT_FALSE(system.isPlaying());
    EXPECT_TRUE(system.isAlive());
    system.Clear();
    EXPECT_FALSE(system.isAlive());
}

}
