// Takes a picture of models side by side, to see what they look like in the game's light:
//     show PICTURE.png MODEL[@CLIP:SECONDS] …        as in: show hero.png Models/Hero1@Run_1:0.2
#include "engine/animation/pose_mixer.h"
#include "engine/base/files.h"
#include "engine/render/camera.h"
#include "engine/render/graphics.h"
#include "engine/render/model.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>

using namespace engine;

namespace {

// Clones the model and poses it if a clip is named. "Models/Hero1@Run_1:0.2" has its @ at 12 and
// its colon at 18, which gives the clip "Run_1" at 0.2 seconds. The colon is sought from the @ on,
// so one in the path does no harm. Without a colon the name runs to the end and the time is 0; a
// clip the model lacks leaves the copy unposed.
SceneObject* show(const std::string& argument) {
    const size_t at = argument.find('@'), colon = argument.find(':', std::min(at, argument.size()));
    const std::string path = argument.substr(0, at);
    const auto model = resources::load<Model>(path);
    if (!model) {
        std::fprintf(stderr, "There is no model %s\n", path.c_str());
        return nullptr;
    }
    SceneObject& copy = clone(*model->top);
    if (at == argument.npos) return &copy;
    const auto clip = model->clips.find(argument.substr(at + 1, colon - at - 1));
    if (clip != model->clips.end())
        PoseMixer().show(copy, clip->second,
                         colon == argument.npos ? 0 : std::strtof(argument.c_str() + colon + 1, nullptr));
    return &copy;
}

// The first box replaces the default one instead of joining it, so that the default can't stretch
// the result.
Bounds boundsOf(SceneObject& top) {
    Bounds all;
    bool isFirst = true;
    for (const Renderer* renderer : top.getAllBelow<Renderer>()) {
        const Bounds b = renderer->bounds();
        isFirst ? void(all = b) : all.include(b);
        isFirst = false;
    }
    return all;
}

}

int main(int argc, char** argv) {
    if (argc < 3) return std::fprintf(stderr, "show PICTURE.png MODEL[@CLIP:SECONDS] …\n"), 1;
    float right = 0, height = 1;
    for (int i = 2; i < argc; ++i) {
        SceneObject* object = show(argv[i]);
        if (!object) return 1;
        // Who moves by bones looks ahead; things look at who comes.
        if (object->getBelow<SkinnedMeshRenderer>()) object->setEulerAngles({0, 180, 0});
        // Measured after the turn, which changes the box. A first model from x -1 to 1 moves to 0
        // to 2, and the next begins at 2 * 1.15 + 0.2 = 2.5.
        const Bounds bounds = boundsOf(*object);
        object->setPosition({right - bounds.min().x, 0, 0});
        right += bounds.size().x * 1.15f + 0.2f;
        height = std::max(height, bounds.max().y);
    }
    sceneSettings().sky = std::make_shared<Material>("Sky/Gradient");
    Camera& camera = SceneObject::create("Camera").add<Camera>();
    camera.target = std::make_shared<RenderTexture>(2560, 1600);
    camera.fieldOfView = 24;
    // 1.6 is the target's width by its height and 12 half the field of view, so they must change
    // together. With right 8 and height 2 the width decides: 5 * 1.15 / 0.425 is about 13.5.
    const float distance = std::max(right / 1.6f, height) * 1.15f / (2 * std::tan(12 * degreesToRadians));
    camera.object().setPosition(
        {right / 2 - distance * 0.25f, height / 2 + distance * 0.35f, -distance * 0.92f});
    camera.object().lookAt({right / 2, height * 0.45f, 0});
    graphics::openOffscreen();
    camera.draw();
    // Drawn larger and shrunk, for smooth edges.
    const auto picture = camera.target->read();
    picture->resize(1280, 800);
    return files::write(argv[1], picture->toPng()) ? 0 : 1;
}
