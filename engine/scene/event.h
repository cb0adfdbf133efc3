#pragma once

#include "engine/base/delegate.h"
#include "engine/base/describe.h"

namespace engine {

// An event of a component: what a template binds comes first, then the handlers added in code. A clone takes
// over the bindings only.
//
//     Event<float> onChanged;                       // a described field
//     slider.onChanged += Delegate<void(float)>(this, &Volume::Set);
//     onChanged(0.5f);
template <class... A> class Event {
public:
    using Handler = Delegate<void(A...)>;
    static constexpr bool isEvent = true;

    std::vector<Binding> bindings;

    Event() = default;
    Event(const Event& other) : bindings(other.bindings) {}
    Event& operator=(const Event& other) {
        bindings = other.bindings;
        return *this;
    }

    Event& operator+=(const Handler& handler) { return handlers_ += handler, *this; }
    Event& operator-=(const Handler& handler) { return handlers_ -= handler, *this; }
    void addOnce(const Handler& handler) { handlers_.addOnce(handler); }
    bool has(const Handler& handler) const { return handlers_.has(handler); }
    // Forgets the handlers added in code; those of the template stay.
    void clear() { handlers_.clear(); }
    explicit operator bool() const { return !bindings.empty() || handlers_; }

    // A binding without constant gets the first argument.
    void operator()(A... arguments) const {
        if (!bindings.empty()) {
            const std::vector<Binding> current = bindings; // handlers may change the list or end its owner
            const Handler handlers = handlers_;
            for (const Binding& binding : current) binding.call(first(arguments...));
            handlers(arguments...);
        } else {
            handlers_(arguments...);
        }
    }

private:
    static Value first() { return {}; }
    template <class T, class... Rest> static Value first(const T& argument, const Rest&...) {
        return detail::toValue(argument);
    }

    Handler handlers_;
};

}
