/*
 * Collects the text of logged errors from construction to destruction, so that tests can count and
 * compare them.
 */
#pragma once

#include "engine/base/log.h"

#include <string>
#include <vector>

// The error lines written while it lives.
struct Errors {
    std::vector<std::string> lines;

    Errors() {
        // The log is given this address; a copy would collect nothing.
        engine::subscribeLog(this,
                             [](void* self, std::string_view text, std::string_view, engine::LogKind kind) {
                                 if (kind != engine::LogKind::Error) return;
                                 static_cast<Errors*>(self)->lines.emplace_back(text);
                             });
    }
    ~Errors() { engine::unsubscribeLog(this); }
};
