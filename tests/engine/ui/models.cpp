/*
 * Draws 3D models inside interface panels to an offscreen picture and checks single pixels and the
 * number of draw calls. The cases build on one scene: a model cut off by a masked window, a second
 * one moved out of and into sight, then the window faded. A step and a draw must come before the
 * pixels are read, or they show the earlier state.
 */
#include "engine/render/graphics.h"
#include "engine/render/renderer.h"
#include "engine/render/texture.h"
#include "tests/engine/ui/stage.h"

using namespace engine;

namespace {

// A red square of 400 units in a panel.
SceneObject& addModel(SceneObject& panel) {
    const Vector3 corners[] = {{-1, -1}, {-1, 1}, {1, 1}, {1, -1}};
    const uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
    auto mesh = std::make_shared<Mesh>();
    mesh->setPositions(corners);
    mesh->setTriangles(triangles);
    SceneObject& model = SceneObject::create("Model", &panel);
    model.setLocalScale({200, 200, 200});
    auto& renderer = model.add<MeshRenderer>();
    renderer.setMesh(mesh);
    renderer.setMaterial(std::make_shared<Material>("Unlit/Texture"));
    renderer.material()->setColor({1, 0, 0, 1});
    return model;
}

Color32 colorAt(Vector2 place) {
    // The picture is 360 by 640 for a canvas of 720 by 1280, so places have to be converted before
    // they can index pixels.
    const Vector2 pixel = screen::fromCanvas(place);
    return graphics::readPixels()->pixel(static_cast<int>(pixel.x), static_cast<int>(pixel.y));
}

}

TEST(ModelsInPanels, AreCutOffByMasksAndFadeWithTheirGroup) {
    graphics::openOffscreen(360, 640);
    Stage stage;
    stage.add("Back", {}, {720, 1280}).color = {0, 0, 1, 1};
    Image& window = stage.add("Window", {-100, 0}, {200, 200});
    // The window itself is clear, so the red at (-50, 0) can come from the model alone, and the
    // mask works without a visible image.
    window.color = Color::clear();
    window.object().add<Mask>();
    addModel(window.object());
    stage.add("Front", {-150, 0}, {20, 20}).color = {0, 1, 0, 1};
    Stage::step();
    graphics::draw();
    const Color32 red{255, 0, 0, 255}, blue{0, 0, 255, 255}, green{0, 255, 0, 255};
    EXPECT_EQ(colorAt({-50, 0}), red);
    // The model spans x from -300 to 100 and y from -200 to 200, so this place and (-100, 150) lie
    // on it but outside the window, and stay blue.
    EXPECT_EQ(colorAt({50, 0}), blue);
    EXPECT_EQ(colorAt({-100, 150}), blue);
    EXPECT_EQ(colorAt({-150, 0}), green);

    const int calls = graphics::counts().drawCalls;
    SceneObject& hidden = addModel(window.object()); // as in a list, scrolled out of sight
    // The model reaches 200 up from its centre: at -310 its top is -110, just below the window's
    // edge at -100; at -290 it is -90 and 10 units show.
    hidden.setLocalPosition({0, -310, 0});
    Stage::step();
    graphics::draw();
    EXPECT_EQ(graphics::counts().drawCalls, calls);
    hidden.setLocalPosition({0, -290, 0});
    Stage::step();
    graphics::draw();
    EXPECT_GT(graphics::counts().drawCalls, calls);
    destroyNow(&hidden);

    window.object().add<CanvasGroup>().alpha = 0.5f;
    Stage::step();
    graphics::draw();
    // Half of red 255 over blue 255 gives about 128 of each.
    EXPECT_NEAR(colorAt({-50, 0}).r, 128, 2);
    EXPECT_NEAR(colorAt({-50, 0}).b, 127, 2);
    EXPECT_EQ(colorAt({50, 0}), blue);
    EXPECT_EQ(colorAt({-100, 150}), blue);
    EXPECT_EQ(colorAt({-150, 0}), green);
}
