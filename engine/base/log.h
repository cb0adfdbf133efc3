#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

enum class LogKind : int32_t { Error = 0, Warning = 2, Info = 3, Exception = 4, Game = 5 };

void logError(std::string_view text);
void logWarning(std::string_view text);
void logInfo(std::string_view text);
// Whatever has just been caught.
void logCaught(std::string_view place);

// What the game tells at the error level of its own log. It reads "game: …", as it is no error of the
// program; subscribers hear an Error.
void logGame(std::string_view text);

// The global switch: off silences everything, subscribers included.
void setLogOn(bool on);
bool isLogOn();

// Called for every line. What a subscriber logs itself is written but reaches no subscriber.
using LogSubscriber = void (*)(void* owner, std::string_view text, std::string_view stack, LogKind kind);
void subscribeLog(void* owner, LogSubscriber subscriber);
void unsubscribeLog(void* owner);

// What `->` on an empty or dead reference throws. It ends only the current handler.
class Missing : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Runs one handler; an error in it is logged with its place and ends only this call.
template <class Call> bool guarded(std::string_view place, Call&& call) {
    try {
        call();
        return true;
    } catch (...) {
        logCaught(place);
        return false;
    }
}

}
