#include "platform/phone.h"

namespace platform {

DESCRIBE(Phone, engine::Component, FIELDS(starts, ads) METHODS(Send))

void Phone::onWake() {
    if (instance) {
        engine::destroy(&object());
        return;
    }
    instance = this;
    object().surviveSceneChange();
    if (starts) engine::clone(*starts).surviveSceneChange();
}

void Phone::Send(const std::string& object, const std::string& method, const std::string& text) {
    engine::bridge::send(object, method, text);
}

}
