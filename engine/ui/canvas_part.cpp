/*
 * Keeps a list of the enabled canvas parts and refreshes them all in the Canvases phase of the
 * frame.
 */
#include "engine/ui/canvas_part.h"

#include "engine/scene/frame.h"

#include <algorithm>
#include <vector>

namespace engine {

DESCRIBE(CanvasPart, Component)

namespace {

std::vector<CanvasPart*> parts; // holes while they are refreshed
bool isRefreshing = false;

void refreshAll() {
    isRefreshing = true;
    // Goes by index, since a refresh may enable further parts and make the list grow; those get
    // their turn in the same pass.
    for (size_t i = 0; i < parts.size(); ++i)
        if (parts[i])
            parts[i]->run("refresh", [](Component& part) { static_cast<CanvasPart&>(part).refresh(); });
    isRefreshing = false;
    std::erase(parts, nullptr);
}
const frame::Hook hook{frame::Phase::Canvases, refreshAll};

}

void CanvasPart::onEnabled() {
    parts.push_back(this);
}

void CanvasPart::onDisabled() {
    // Erasing now would shift the list under the loop and skip a part.
    if (isRefreshing)
        std::replace(parts.begin(), parts.end(), this, static_cast<CanvasPart*>(nullptr));
    else
        std::erase(parts, this);
}

}
