#pragma once

#include "engine/resources/pack.h"
#include "engine/web/web.h"

#include <cstdint>
#include <memory>
#include <string>

// Packs from the web, kept in the persistent folder by address and version. A new version replaces the old
// one.
namespace engine::web {

struct PackRequest : Pending {
    std::shared_ptr<Pack> pack; // none when it failed
    std::string error;

    float progress() const { return isDone ? 1.0f : download ? download->progress : 0.0f; }
    std::shared_ptr<Request> download; // none when it was kept
};

bool isPackKept(const std::string& address, int32_t version);
// One that is kept is there at once. Wait with `co_await endOf(request)`.
std::shared_ptr<PackRequest> getPack(const std::string& address, int32_t version);

}
