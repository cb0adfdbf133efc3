/*
 * Sends each log line to the kept file or the terminal, then to the subscribers. The public calls
 * pick a kind and meet in one function that filters, prints and notifies in that order. One mutex
 * guards the kept file and the subscriptions.
 */
#include "engine/base/log.h"

#include "engine/base/log_file.h"

#include <algorithm>
#include <cstdio>
#include <mutex>
#include <vector>

namespace engine {
namespace {

struct Subscription {
    void* owner;
    LogSubscriber call;
};

bool on = true;
std::vector<Subscription> subscriptions;
// Set while this thread runs subscribers, so a line logged by one of them is printed but starts no
// further round.
thread_local bool isNotifying = false;
std::FILE* kept = nullptr;
// Recursive because a subscriber may log or unsubscribe while its own thread still holds the lock.
std::recursive_mutex mutex;

const char* label(LogKind kind) {
    switch (kind) {
    case LogKind::Error:
        return "error: ";
    case LogKind::Warning:
        return "warning: ";
    case LogKind::Exception:
        return "exception: ";
    case LogKind::Game:
        return "game: ";
    default:
        return "";
    }
}

// Rethrows the exception in flight to read its message, so it must run inside a catch block;
// elsewhere the bare throw ends the program.
std::string caught() {
    try {
        throw;
    } catch (const std::exception& error) {
        return error.what();
    } catch (...) {
        return "something that is no std::exception was thrown";
    }
}

void write(std::string_view text, LogKind kind) {
    if (!on) return;
    std::lock_guard lock(mutex);
    const auto print = [&](std::FILE* out) {
        std::fprintf(out, "%s%.*s\n", label(kind), static_cast<int>(text.size()), text.data());
    };
    if (kept) print(kept);
    if (!kept || kind == LogKind::Error || kind == LogKind::Exception) print(stderr);
    if (isNotifying) return;
    // Changed only after printing, so the line keeps its game label and stays off the terminal
    // when a file is kept.
    if (kind == LogKind::Game) kind = LogKind::Error;
    isNotifying = true;
    // A copy, since a subscriber may add or remove entries during the walk.
    const auto current = subscriptions;
    for (const Subscription& subscription : current) {
        try {
            subscription.call(subscription.owner, text, {}, kind);
        } catch (...) {
            std::fprintf(stderr, "exception: a log subscriber failed: %s\n", caught().c_str());
        }
    }
    isNotifying = false;
}

}

void logError(std::string_view text) {
    write(text, LogKind::Error);
}
void logWarning(std::string_view text) {
    write(text, LogKind::Warning);
}
void logInfo(std::string_view text) {
    write(text, LogKind::Info);
}

void logCaught(std::string_view place) {
    write(std::string(place) + ": " + caught(), LogKind::Exception);
}

void logGame(std::string_view text) {
    write(text, LogKind::Game);
}

void keepLog(std::FILE* file) {
    std::lock_guard lock(mutex);
    kept = file;
}

void setLogOn(bool value) {
    on = value;
}
bool isLogOn() {
    return on;
}

void subscribeLog(void* owner, LogSubscriber subscriber) {
    std::lock_guard lock(mutex);
    subscriptions.push_back({owner, subscriber});
}

void unsubscribeLog(void* owner) {
    std::lock_guard lock(mutex);
    std::erase_if(subscriptions, [owner](const Subscription& entry) { return entry.owner == owner; });
}

}
