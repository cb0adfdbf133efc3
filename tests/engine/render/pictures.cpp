/*
 * Builds small scenes offscreen, draws them and compares pixels read back from the picture. Each
 * test starts from a Stage, whose constructor opens the graphics and readies a camera; show adds
 * shapes and returns their renderers for further changes, and at draws the scene anew and reads
 * one point. Where exact colours or counts matter, a test calls graphics::draw itself and only
 * then readPixels or counts. Two tests open a window and the graphics before they make their
 * Stage.
 */
#include "engine/base/options.h"
#include "engine/input/screen.h"
#include "engine/input/window.h"
#include "engine/render/camera.h"
#include "engine/render/graphics.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"

#include <epoxy/gl.h>
#include <gmock/gmock.h>

using namespace engine;

namespace {

// A flat shape at z = 0, seen by a camera that looks along z and shows 7.2 × 12.8 units.
struct Stage {
    Camera& camera = SceneObject::create("Camera").add<Camera>();

    Stage() {
        graphics::openOffscreen(72, 128);
        camera.object().setPosition({0, 0, -10});
        camera.isOrthographic = true;
        // Half the height in units: 12.8 units on 128 rows are 10 pixels a unit, and the world's
        // origin is at pixel (36, 64).
        camera.orthographicSize = 6.4f;
        camera.clearMode = ClearMode::Color;
        camera.background = Color::black();
    }

    MeshRenderer& show(std::vector<Vector3> positions, std::vector<uint32_t> triangles, Color color) {
        // Each shape gets a mesh and a material of its own, so a test can change one without
        // touching another.
        auto mesh = std::make_shared<Mesh>();
        mesh->setPositions(positions);
        mesh->setTriangles(triangles);
        auto& renderer = SceneObject::create("Shape").add<MeshRenderer>();
        renderer.setMesh(mesh);
        renderer.setMaterial(std::make_shared<Material>("Unlit/Texture"));
        renderer.material()->setColor(color);
        return renderer;
    }

    // The colour of the picture at a world point, as "rgb" of 0 or 1 each.
    std::string at(float x, float y) {
        // Draws on every call, so a change made since the last one is seen without further steps.
        // For (-2.5, -2) the pixel is about (11, 44), from 36 - 25 and 64 - 20.
        graphics::draw();
        const Vector3 pixel = camera.worldToScreen({x, y, 0});
        const Color32 c = graphics::readPixels()->pixel(static_cast<int>(pixel.x), static_cast<int>(pixel.y));
        return {c.r > 127 ? '1' : '0', c.g > 127 ? '1' : '0', c.b > 127 ? '1' : '0'};
    }
};

const std::vector<Vector3> leftTriangle{{-3, -3}, {-3, 3}, {-1, -3}};
const std::vector<Vector3> square{{-3, -3}, {-3, 3}, {3, 3}, {3, -3}};
const std::vector<uint32_t> squareTriangles{0, 1, 2, 0, 2, 3};

TEST(Pictures, TrianglesAreSeenFromTheirClockwiseSide) {
    Stage stage;
    MeshRenderer& shape = stage.show(leftTriangle, {0, 1, 2}, {1, 0, 0, 1});
    EXPECT_EQ(stage.at(-2.5f, -2), "100");
    EXPECT_EQ(stage.at(2.5f, -2), "000");
    shape.object().setEulerAngles({0, 180, 0}); // its back, now on the right
    // Turning and mirroring both bring the triangle to the right, so only the side it shows makes
    // the difference between "000" and "100".
    EXPECT_EQ(stage.at(2.5f, -2), "000");
    shape.object().setEulerAngles({});
    shape.object().setLocalScale({-1, 1, 1}); // a mirrored shape keeps its front
    EXPECT_EQ(stage.at(2.5f, -2), "100");
}

TEST(Pictures, TexturesStandUprightAndAreNotMirrored) {
    Stage stage;
    auto texture = std::make_shared<Texture>(2, 2);
    // Rows run from the bottom: red and green below, blue and white above. Unsmoothed, each
    // quarter of the square shows one of them alone.
    texture->setPixels({{255, 0, 0, 255}, {0, 255, 0, 255}, {0, 0, 255, 255}, {255, 255, 255, 255}});
    texture->setSmooth(false);
    MeshRenderer& shape = stage.show(square, squareTriangles, Color::white());
    const Vector2 uvs[] = {{0, 0}, {0, 1}, {1, 1}, {1, 0}};
    shape.mesh()->setUvs(uvs);
    shape.material()->setTexture(texture);
    EXPECT_EQ(stage.at(-2, -2) + stage.at(2, -2) + stage.at(-2, 2) + stage.at(2, 2), "100010001111");
    texture->setPixel(0, 0, {0, 255, 255, 255}); // uploaded again by itself
    EXPECT_EQ(stage.at(-2, -2), "011");

    // The same through a sprite, and through a second camera's picture.
    auto target = std::make_shared<RenderTexture>(64, 64);
    Camera& second = SceneObject::create("Second").add<Camera>();
    second.object().setPosition({0, 0, -10});
    second.isOrthographic = true;
    // Three units up and down on a target as wide as high show just the square of 6 × 6 units.
    // Order -1 draws it before the stage's camera.
    second.orthographicSize = 3;
    second.order = -1;
    second.target = target;
    // Called for its drawing alone, which fills the target. Then the camera and the shape are
    // switched off, so the colours below can come from the sprite only.
    stage.at(0, 0);
    second.setEnabled(false);
    shape.setEnabled(false);
    auto& sprite = SceneObject::create("Sprite").add<SpriteRenderer>();
    sprite.sprite = std::make_shared<Sprite>(target);
    // 64 pixels at 64 / 6 a unit make the sprite 6 units wide, as large as the square, so the same
    // four points fit.
    sprite.sprite->pixelsPerUnit = 64 / 6.0f;
    EXPECT_EQ(stage.at(-2, -2) + stage.at(2, -2) + stage.at(-2, 2) + stage.at(2, 2), "011010001111");
}

TEST(Pictures, CamerasClearOnlyTheirPartAndDrawInOrder) {
    Stage stage;
    stage.show(square, squareTriangles, {1, 0, 0, 1}).object().setLayer(3);
    // The lower 64 rows now hold the 12.8 units at 5 pixels each, so the square reaches from
    // column 21 to 51; column 2 is background and row 100 lies outside.
    stage.camera.viewport = {0, 0, 1, 0.5f};
    stage.camera.background = {0, 0, 1, 1};
    const auto colorAt = [](int x, int y) { return graphics::readPixels()->pixel(x, y); };
    graphics::draw();
    EXPECT_EQ(colorAt(36, 20), (Color32{255, 0, 0, 255}));
    EXPECT_EQ(colorAt(2, 20), (Color32{0, 0, 255, 255}));
    EXPECT_EQ(colorAt(36, 100), (Color32{0, 0, 0, 255})) << "black around a smaller viewport";

    Camera& over = SceneObject::create("Over").add<Camera>();
    over.clearMode = ClearMode::Color;
    over.background = {0, 1, 0, 1};
    over.viewport = {0, 0, 1, 0.25f};
    // Drawn second, it clears rows 0 to 31 alone: row 20 turns green, and row 50 keeps the blue of
    // the first camera.
    over.order = 1;
    stage.camera.setSees(3, false);
    graphics::draw();
    EXPECT_EQ(colorAt(36, 20), (Color32{0, 255, 0, 255}));
    EXPECT_EQ(colorAt(36, 50), (Color32{0, 0, 255, 255})) << "the camera doesn't see that layer";
}

TEST(Pictures, AreLetterboxedInTheWindow) {
    Stage stage;
    stage.camera.background = {1, 0, 0, 1};
    graphics::resize(720, 640);
    graphics::draw();
    // The picture keeps 9 to 16: 640 × 9 / 16 = 360 columns. In a window of 720 that leaves bars
    // of 180 on both sides, so 170 and 550 are black, 190 and 530 red.
    EXPECT_EQ(graphics::readPixels()->width(), 360);
    graphics::present();
    // Framebuffer 0 is the default one, so glReadPixels sees what present put there, bars
    // included, and not the picture alone.
    glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
    const auto colorAt = [](int x) {
        Color32 c;
        glReadPixels(x, 320, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, &c);
        return c.r;
    };
    EXPECT_EQ(colorAt(170), 0);
    EXPECT_EQ(colorAt(190), 255);
    EXPECT_EQ(colorAt(530), 255);
    EXPECT_EQ(colorAt(550), 0);
}

TEST(Pictures, TransparentThingsMixWithWhatLiesBehind) {
    Stage stage;
    stage.show(square, squareTriangles, {0, 0, 1, 1}).object().setPosition({0, 0, 2});
    MeshRenderer& glass = stage.show(square, squareTriangles, {1, 0, 0, 0.5f});
    glass.setMaterial(std::make_shared<Material>("Unlit/Transparent"));
    // The colour given to show went to the material that was just replaced, so it is set again.
    glass.material()->setColor({1, 0, 0, 0.5f});
    graphics::draw();
    const Color32 mixed = graphics::readPixels()->pixel(36, 64);
    EXPECT_NEAR(mixed.r, 128, 2);
    EXPECT_NEAR(mixed.b, 127, 2);
    glass.material()->setShader(Shader::find("Particles/Additive")); // keeps the colour
    graphics::draw();
    EXPECT_EQ(graphics::readPixels()->pixel(36, 64).b, 255);
}

TEST(Pictures, AreDrawnThroughAnEffectOrWithAnotherShader) {
    Stage stage;
    stage.show(square, squareTriangles, {1, 0, 0, 1});
    stage.camera.effect = std::make_shared<Material>("Custom/MotionBlur");
    EXPECT_EQ(stage.at(0, 0) + stage.at(0, 5), "100000");
    EXPECT_EQ(stage.at(2.8f, 2.8f) + stage.at(-2.8f, -2.8f), "100100") << "neither turned nor mirrored";
    stage.camera.effect = nullptr;
    // The shape's own shader is Unlit/Texture: a replacement of the transparent kind leaves it
    // out, while Unlit/Color draws it in its material's red.
    stage.camera.replacement = Shader::find("Unlit/Transparent");
    EXPECT_EQ(stage.at(0, 0), "000") << "of another kind";
    stage.camera.replacement = Shader::find("Unlit/Color");
    EXPECT_EQ(stage.at(0, 0), "100");
}

TEST(Pictures, OfASoftwareWindowAreDrawnThroughAnEffectToo) {
    // Has to be set before the graphics are opened. The last 0 keeps a value that is already in
    // the environment.
    setenv("LIBGL_ALWAYS_SOFTWARE", "1", 0);
    window::open("pictures", window::Kind::Offscreen);
    graphics::open(); // one sample a pixel: what is drawn lies in the texture itself
    Stage stage;
    graphics::resize(72, 128);
    stage.show(square, squareTriangles, {1, 0, 0, 1});
    stage.camera.effect = std::make_shared<Material>("Custom/MotionBlur");
    EXPECT_EQ(stage.at(0, 0) + stage.at(0, 5), "100000");
    EXPECT_EQ(stage.at(2.8f, 2.8f) + stage.at(-2.8f, -2.8f), "100100");
}

TEST(Pictures, WhatIsHiddenCanBeGotReadyBeforeItIsSeen) {
    setenv("LIBGL_ALWAYS_SOFTWARE", "1", 0);
    window::open("pictures", window::Kind::Offscreen);
    graphics::open();
    Stage stage;
    sceneSettings().hasFog = true;
    MeshRenderer& shape = stage.show(square, squareTriangles, Color::white());
    shape.setMaterial(std::make_shared<Material>("World/Shell"));
    shape.object().setActive(false);
    const auto& compiled = shape.material()->shader()->programs;
    MeshRenderer& other = stage.show(square, squareTriangles, Color::white());
    // A second part gives the second material something to draw. The first material is the
    // shape's, so its shader still needs just one program.
    other.mesh()->setTriangles(squareTriangles, 1);
    other.setMaterials({shape.sharedMaterial(), std::make_shared<Material>("Vex/Curved")});
    other.object().setActive(false);
    ASSERT_TRUE(compiled.empty());
    graphics::prepare();
    EXPECT_EQ(compiled.size(), 1U);
    EXPECT_EQ(other.sharedMaterial(1)->shader()->programs.size(), 1U) << "a second look beside a known one";
    shape.object().setActive(true);
    graphics::draw();
    EXPECT_EQ(graphics::counts().visible, 1);
    EXPECT_EQ(compiled.size(), 1U) << "nothing new to wait for";
}

TEST(Pictures, ACameraMayHaveAnHourOfItsOwn) {
    Stage stage;
    stage.show(square, squareTriangles, Color::white()).setMaterial(std::make_shared<Material>("Vex/Curved"));
    // Without light even a white shape is black, so the green further down can come from the
    // camera's hour alone.
    sceneSettings().sunLight = sceneSettings().skyLight = sceneSettings().groundLight = Color::black();
    EXPECT_EQ(stage.at(0, 0), "000");
    stage.camera.hour = std::make_shared<Material>("Sky/Gradient");
    stage.camera.hour->setColor("_SkyLight", {0, 2, 0, 1});
    stage.camera.hour->setColor("_GroundLight", {0, 2, 0, 1});
    stage.camera.hour->setColor("_SunLight", Color::black());
    EXPECT_EQ(stage.at(0, 0), "010");
}

// A table of 2 × 2 hovers over a wide floor, the sun stands to the right.
TEST(Pictures, TheSunThrowsShadowsInTheFullLookOnly) {
    Stage stage;
    stage.camera.isOrthographic = false;
    stage.camera.clearMode = ClearMode::Sky;
    stage.camera.object().setPose({0, 12, 0}, Quaternion::euler(90, 0, 0));
    // At 45 degrees from the right, the table at height 3 throws its shadow 3 units to the left,
    // from about -4 to -2. So -3 is the middle of the shadow and 3 a matching spot in the sun.
    sceneSettings().sunDirection = {1, 1, 0};
    const auto lay = [&](float size, float height) {
        MeshRenderer& renderer = stage.show(square, squareTriangles, Color::white());
        renderer.setMaterial(std::make_shared<Material>("Vex/Curved"));
        renderer.material()->setColor({0.6f, 0.6f, 0.6f, 1});
        renderer.object().setPose({0, height, 0}, Quaternion::euler(90, 0, 0));
        renderer.object().setLocalScale({size, size, size});
    };
    lay(3, 0);
    lay(0.33f, 3);
    const auto brightness = [&](float x) {
        graphics::draw();
        const Vector3 pixel = stage.camera.worldToScreen({x, 0, 0});
        const Color32 c = graphics::readPixels()->pixel(static_cast<int>(pixel.x), static_cast<int>(pixel.y));
        return c.r + c.g + c.b;
    };
    options::set("look", "plain");
    EXPECT_EQ(brightness(-3), brightness(3));
    options::set("look", "full");
    EXPECT_LT(brightness(-3), brightness(3) * 0.9f);
}

TEST(Pictures, EqualThingsShareADrawCall) {
    Stage stage;
    auto mesh = std::make_shared<Mesh>();
    mesh->setPositions(square);
    mesh->setTriangles(squareTriangles);
    const auto material = std::make_shared<Material>("Unlit/Texture");
    for (int i = 0; i < 100; ++i) {
        auto& renderer = SceneObject::create("Tile").add<MeshRenderer>();
        renderer.setMesh(mesh);
        renderer.setMaterial(material);
        // Keeps shadows from adding draw calls. The tiles can share one only because they use the
        // same mesh and material; calling material() would give each a copy.
        renderer.castsShadow = false;
    }
    graphics::draw();
    EXPECT_EQ(graphics::counts().visible, 100);
    EXPECT_LE(graphics::counts().drawCalls, 2);
}

}
