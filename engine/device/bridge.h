#pragma once

#include "engine/base/value.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

// The way to the platform's own services: calls go out by class and method name, answers come back as
// messages to a named object, on a later frame.
namespace engine::bridge {

// Stands for the application's window among the arguments.
inline constexpr std::string_view currentActivity = "<current activity>";

struct Call {
    std::string className, method;
    std::vector<Value> arguments;
};

// What answers behind the bridge. Replaceable: a local stand-in, or a test's own.
class Services {
public:
    virtual ~Services() = default;
    virtual bool hasClass(std::string_view name) const = 0;
    virtual Value call(const Call& call) = 0;
};
void setServices(std::shared_ptr<Services> services);

bool hasClass(std::string_view name);
// Without such a class nothing is called. Then, and after an error, the result is none and reads as the
// neutral value: "", 0, false.
Value callWith(Call call);
Value callOrThrow(Call call); // hands an error on
template <class... T> Value call(std::string_view className, std::string_view method, T&&... arguments) {
    return callWith({std::string(className), std::string(method), {Value(std::forward<T>(arguments))...}});
}

// From any thread: reaches the components of the active object of that name in a later frame, in order.
// Without such an object or method it's dropped.
void send(std::string object, std::string method, std::string text);

// For tests: keeps every call made from now on, also those that no class answered.
void recordCalls();
const std::vector<Call>& recordedCalls();

}
