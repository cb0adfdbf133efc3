/*
 * Counts the pages that are up and tells the engine's input that typing goes on while there is at
 * least one.
 */
#include "platform/page.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/resources/resources.h"

namespace platform {

DESCRIBE(Page, engine::Component)

namespace {

int32_t shown = 0; // an advertisement may cover a letter
// Registers the question during static initialization, before a page can wake; the constant only
// gives the call a place to run.
[[maybe_unused]] const bool isKnown = (engine::input::addTyping([] { return shown > 0; }), true);

}

void Page::onWake() {
    ++shown;
}

void Page::onRemoved() {
    --shown;
}

engine::Ref<engine::SceneObject> Page::show(const char* path) {
    engine::SceneObject* const found = engine::resources::loadTemplate(path);
    if (!found) {
        engine::logError(engine::str("phone: no template ", path));
        return {};
    }
    engine::SceneObject& copy = engine::clone(*found);
    copy.surviveSceneChange();
    return &copy;
}

}
