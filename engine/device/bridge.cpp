#include "engine/device/bridge.h"

#include "engine/base/log.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <mutex>
#include <utility>

namespace engine::bridge {
namespace {

struct Message {
    std::string object, method, text;
};

std::shared_ptr<Services> services;
std::mutex mutex;
std::vector<Message> messages;
bool isRecording = false;
std::vector<Call> calls;

void deliver() {
    std::vector<Message> arrived;
    {
        std::lock_guard lock(mutex);
        arrived.swap(messages);
    }
    for (const Message& message : arrived)
        if (SceneObject* object = SceneObject::find(message.object))
            object->send(message.method, message.text);
}

const frame::Hook hook{frame::Phase::Answers, deliver};

}

void setServices(std::shared_ptr<Services> next) {
    services = std::move(next);
}
bool hasClass(std::string_view name) {
    return services && services->hasClass(name);
}

Value callOrThrow(Call call) {
    if (isRecording) calls.push_back(call);
    // Kept for the length of the call, which may replace them.
    const auto current = services;
    return current && current->hasClass(call.className) ? current->call(call) : Value();
}

Value callWith(Call call) {
    Value result;
    const std::string place = call.className + "." + call.method;
    guarded(place, [&] { result = callOrThrow(std::move(call)); });
    return result;
}

void send(std::string object, std::string method, std::string text) {
    std::lock_guard lock(mutex);
    messages.push_back({std::move(object), std::move(method), std::move(text)});
}

void recordCalls() {
    isRecording = true;
    calls.clear();
}
const std::vector<Call>& recordedCalls() {
    return calls;
}

}
