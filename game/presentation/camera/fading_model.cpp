/*
 * Fades a whole model once. Fade wraps the renderers below the object in SeeThrough parts and
 * starts FadeOut, which lowers one common alpha to least; the parts stay wrapped until onDisabled
 * restores them.
 */
#include "game/presentation/camera/fading_model.h"

#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(FadingModel, Component, FIELDS(seconds, least) METHODS(Fade))

void FadingModel::Fade() {
    // A filled parts_ means fading or faded, so a repeated call cannot wrap the transparent
    // copies.
    if (!parts_.empty() || !isOn()) return;
    for (engine::Renderer* renderer : object().getAllBelow<engine::Renderer>())
        parts_.emplace_back(*renderer);
    startRoutine(FadeOut());
}

Routine FadingModel::FadeOut() {
    for (float alpha = 1; alpha > least;) {
        alpha = std::max(least, alpha - engine::frame::delta() / seconds);
        for (SeeThrough& part : parts_) part.setAlpha(alpha);
        co_await engine::nextFrame();
    }
}

void FadingModel::onDisabled() {
    for (SeeThrough& part : parts_) part.end();
    parts_.clear();
}

}
