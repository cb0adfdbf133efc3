/*
 * Draws a button for each material in two columns and, when one is pressed, sets that material on
 * the models that have a renderer.
 */
#include "game/presentation/aids/gui.h"

#include "engine/input/screen.h"
#include "engine/render/renderer.h"
#include "engine/ui/gui.h"

namespace game {

DESCRIBE(Gui, Component, FIELDS(cubmaps, models))

void Gui::Show(const std::shared_ptr<engine::Material>& material) const {
    for (const Ref<SceneObject>& model : models)
        if (const auto renderer = model->get<engine::Renderer>()) renderer->setMaterial(material);
}

// Half of them on the left, the others on the right.
void Gui::onGui() {
    engine::gui::style().back = {1, 0.75f, 0.5f, 1};
    engine::gui::style().size = 14;
    // An odd one goes to the right: of 5, 2 stand left and 3 right.
    const size_t left = cubmaps.size() / 2;
    for (size_t i = 0; i < cubmaps.size(); ++i) {
        const float x = i < left ? 10 : engine::screen::size().x - 120;
        // The right column counts from its own top: of 5, number 2 is at 10 again and number 3 at
        // 40.
        const float y = 10 + 30 * static_cast<float>(i < left ? i : i - left);
        // An empty entry leaves a gap in its column.
        if (cubmaps[i] && engine::gui::button({x, y, 110, 20}, cubmaps[i]->name())) Show(cubmaps[i]);
    }
}

}
