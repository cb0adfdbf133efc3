#pragma once

#include "engine/base/delegate.h"
#include "engine/scene/routine.h"

#include <cstdint>
#include <memory>
#include <string>
#include <utility>
#include <vector>

// Requests run on a thread of their own, several at once, and are answered on the main thread. Addresses
// begin with http://, https:// or file:///.
namespace engine::web {

// One request and its answer. The fields change inside `deliver` only. A routine waits with
//     auto answer = web::get(address);
//     co_await endOf(answer);
// A request that nobody holds any more is dropped quietly, unless it has a callback.
struct Request : Pending {
    float progress = 0; // up to 1; stays 0 while the length isn't known
    int32_t status = 0; // of HTTP
    std::string bytes;
    std::string error; // empty when all went well

    Request() = default;
    Request(const Request&) = delete;
    Request& operator=(const Request&) = delete;
    ~Request() { cancel(); }
    // Its callback will not be called.
    void cancel();

    uint64_t id = 0;
};

using Callback = Delegate<void(const Request&)>;
using Fields = std::vector<std::pair<std::string, std::string>>;

// A longer answer is an error: what is no table or text says how long it may be.
inline constexpr int64_t longestText = 16 << 20, longestPack = 1 << 30;

std::shared_ptr<Request> get(const std::string& address, Callback whenDone = {},
                             int64_t longest = longestText);
// Sends a form, its fields in this order.
std::shared_ptr<Request> post(const std::string& address, const Fields& fields, Callback whenDone = {});

// Passes on what has arrived; each frame does it.
void deliver();
// Waits in real time until no request is under way: for runs that step their own clock. False when it took
// longer.
bool waitForAll(double seconds);

// Shows a web address in the player's browser. Tests put in an opener of their own.
void open(const std::string& address);
void setOpener(void (*opener)(const std::string& address));

}
