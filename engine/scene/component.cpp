/*
 * Connects components with their class descriptions and with World. Handlers and methods called by
 * name go through Component::run, so an exception in one is logged with its place and doesn't
 * reach the caller. Bindings use the same way by callMethod.
 */
#include "engine/scene/component.h"

#include "engine/base/log.h"
#include "engine/scene/world.h"

namespace engine {

DESCRIBE(Component, void)

const Class& Component::classOf() const {
    // Looked up once and kept. The first call mustn't come from a constructor, where typeid still
    // gives the class being built.
    if (!class_) {
        class_ = Class::find(typeid(*this));
        if (!class_) class_ = &Describe::of<Component>();
    }
    return *class_;
}

void Component::setEnabled(bool enabled) {
    if (isEnabled_ == enabled) return;
    // Set before World is called, so a handler that asks for the same state again returns at once.
    isEnabled_ = enabled;
    // Its object may be going inactive just now, with this one's turn still to come.
    if (!enabled)
        World::lower(*this);
    else if (object_ && object_->isActive())
        World::raise(*this);
}

// run calls this inside its catch block, while the exception is still the current one.
void Component::reportError(const char* handler) const {
    std::string place = std::string(classOf().name) + "." + handler;
    if (object_) place += " of \"" + object_->path() + "\"";
    logCaught(place);
}

void Component::raiseTriggerEnter(Collider& other) {
    if (has(TriggerEnter)) run("onTriggerEnter", [&](Component& c) { c.onTriggerEnter(other); });
}
void Component::raiseTriggerStay(Collider& other) {
    if (has(TriggerStay)) run("onTriggerStay", [&](Component& c) { c.onTriggerStay(other); });
}
void Component::raiseTriggerExit(Collider& other) {
    if (has(TriggerExit)) run("onTriggerExit", [&](Component& c) { c.onTriggerExit(other); });
}
void Component::raiseControllerHit(const ControllerHit& hit) {
    if (has(ControllerTouch)) run("onControllerHit", [&](Component& c) { c.onControllerHit(hit); });
}
void Component::raiseSeen(bool isSeen) {
    if (isSeen && has(Seen)) run("onSeen", [](Component& c) { c.onSeen(); });
    if (!isSeen && has(Unseen)) run("onUnseen", [](Component& c) { c.onUnseen(); });
}

// True means the method was found, not that it succeeded: after an exception, or for a routine,
// `result` stays unwritten. `offset` leads to the base that declares the method.
bool callMethod(Component& component, std::string_view name, const Value& argument, Value* result) {
    const Class& type = component.classOf();
    uint32_t offset = 0;
    const Member* method = type.findMethod(name, argument, offset);
    if (!method) return false;
    if (method->isRoutine) {
        component.startRoutine(name, argument);
        return true;
    }
    Value unused;
    component.run(method->name, [&](Component& c) {
        char* self = static_cast<char*>(type.fromObject(&c)) + offset;
        method->call(self, &argument, argument.isNone() ? 0 : 1, result ? result : &unused);
    });
    return true;
}

// A constant wins over the argument: with constant 5 and argument 2 the method gets 5.
void Binding::call(const Value& argument) const {
    if (!target) return;
    if (!callMethod(*target, method, constant.isNone() ? argument : constant))
        logError(std::string(target->classOf().name) + " has no method " + method);
}

}
