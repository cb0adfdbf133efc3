/*
 * Keeps handlers in a shared list that isn't changed once it is in place: adding or removing
 * builds a new list and swaps the pointer. Copies are therefore cheap, and a running call can go
 * on with the list it began with. Each kind of handler decides for itself when it equals another
 * and whether its owner is gone. The constructors wrap functions, methods and lambdas into a list
 * of one, and += joins such lists.
 */
#pragma once

#include "engine/base/log.h"
#include "engine/base/ref.h"

#include <memory>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

namespace engine {

template <class Signature> class Delegate;

// Handlers called in the order in which they were added; with results, the last one counts. A handler made
// from an owner and its method, or from a free function, is known again: `has` finds it, `-=` removes it.
// One whose owner is gone is skipped. An error in one handler does not stop the others. An empty delegate may
// be called. Copies share nothing.
template <class R, class... A> class Delegate<R(A...)> {
public:
    Delegate() = default;
    Delegate(std::nullptr_t) {}
    Delegate(R (*function)(A...)) {
        // A null function leaves the delegate empty, so calling it does nothing.
        if (function) push(std::make_shared<Function>(function));
    }
    template <class T, class U>
    Delegate(T* owner, R (U::*method)(A...)) : Delegate(Method<U, R (U::*)(A...)>::make(owner, method)) {}
    template <class T, class U>
    Delegate(const T* owner, R (U::*method)(A...) const)
        : Delegate(Method<const U, R (U::*)(A...) const>::make(owner, method)) {}
    // Leaves out the delegate's own type, which is to be copied and not wrapped as a handler
    // inside another.
    template <class Call>
    requires(std::is_invocable_r_v<R, Call&, A...> && !std::is_base_of_v<Delegate, std::decay_t<Call>>)
        Delegate(Call call) {
        push(std::make_shared<Lambda<Call>>(std::move(call)));
    }
    // A lambda that dies with its owner.
    template <class Call>
    requires std::is_invocable_r_v<R, Call&, A...> Delegate(Ref<Object> owner, Call call) {
        push(std::make_shared<Owned<Call>>(owner, std::move(call)));
    }

    Delegate& operator+=(const Delegate& other) {
        if (!other.handlers_) return *this;
        // Copies the pointers, not the handlers. A lambda with changing state thus shares that
        // state among the delegates that hold it, and `a += a` simply doubles the list.
        auto list = handlers_ ? std::make_shared<List>(*handlers_) : std::make_shared<List>();
        list->insert(list->end(), other.handlers_->begin(), other.handlers_->end());
        handlers_ = std::move(list);
        return *this;
    }
    // Removes the last equal handler of each one in `other`.
    Delegate& operator-=(const Delegate& other) {
        if (!handlers_ || !other.handlers_) return *this;
        auto list = std::make_shared<List>(*handlers_);
        // Searches from the end and takes out one match for each: f, g, f without f leaves f, g. A
        // handler that isn't found is passed over.
        for (const auto& gone : *other.handlers_)
            for (size_t i = list->size(); i-- > 0;)
                if ((*list)[i]->same(*gone)) {
                    list->erase(list->begin() + static_cast<std::ptrdiff_t>(i));
                    break;
                }
        // An empty list becomes null, which has() and == count on.
        handlers_ = list->empty() ? nullptr : std::move(list);
        return *this;
    }
    void addOnce(const Delegate& other) {
        if (!has(other)) *this += other;
    }
    bool has(const Delegate& other) const {
        if (!handlers_ || !other.handlers_) return false;
        for (const auto& handler : *handlers_)
            if (handler->same(*other.handlers_->front())) return true;
        return false;
    }
    void clear() { handlers_ = nullptr; }
    // False also when handlers remain but their owners are all gone. Those stay in the list until
    // removed, so such a delegate still differs from an empty one under ==.
    explicit operator bool() const {
        if (handlers_)
            for (const auto& handler : *handlers_)
                if (!handler->gone()) return true;
        return false;
    }
    friend bool operator==(const Delegate& a, const Delegate& b) {
        if (!a.handlers_ || !b.handlers_) return a.handlers_ == b.handlers_;
        if (a.handlers_->size() != b.handlers_->size()) return false;
        for (size_t i = 0; i < a.handlers_->size(); ++i)
            if (!(*a.handlers_)[i]->same(*(*b.handlers_)[i])) return false;
        return true;
    }

    R operator()(A... arguments) const {
        // The list as it stands now: handlers may add and remove meanwhile.
        const auto current = handlers_;
        if constexpr (std::is_void_v<R>) {
            if (!current) return;
            for (const auto& handler : *current)
                if (!handler->gone()) guarded("callback", [&] { handler->call(arguments...); });
        } else {
            // R needs a default value, which is returned when nobody answers. A handler that
            // throws leaves the result of the one before it.
            R result{};
            if (!current) return result;
            for (const auto& handler : *current)
                if (!handler->gone()) guarded("callback", [&] { result = handler->call(arguments...); });
            return result;
        }
    }

private:
    struct Handler {
        virtual ~Handler() = default;
        virtual R call(A... arguments) = 0;
        // A lambda equals only itself. To remove one, keep the delegate made from it and pass that
        // to both += and -=, since they share the same handler.
        virtual bool same(const Handler& other) const { return this == &other; }
        virtual bool gone() const { return false; }
    };
    using List = std::vector<std::shared_ptr<Handler>>;

    struct Function final : Handler {
        R (*function)(A...);
        explicit Function(R (*function)(A...)) : function(function) {}
        R call(A... arguments) override { return function(std::forward<A>(arguments)...); }
        bool same(const Handler& other) const override {
            // A handler of another kind gives null here and so counts as different.
            const auto* like = dynamic_cast<const Function*>(&other);
            return like && like->function == function;
        }
    };
    template <class T, class M> struct Method final : Handler {
        T* owner;
        M method;
        Ref<const Object> guard;
        // Tells an owner that isn't an Object, and has no guard, from one that has died. The first
        // kind is called without any check, so its handler must be removed before the owner goes.
        bool isGuarded = false;
        template <class Owner> static Delegate make(Owner* owner, M method) {
            Delegate result;
            // Without an owner the delegate stays empty.
            if (!owner) return result;
            auto handler = std::make_shared<Method>();
            handler->owner = owner;
            handler->method = method;
            if constexpr (std::is_base_of_v<Object, std::remove_const_t<Owner>>) {
                handler->guard = owner;
                handler->isGuarded = true;
            }
            result.push(std::move(handler));
            return result;
        }
        R call(A... arguments) override { return (owner->*method)(std::forward<A>(arguments)...); }
        bool gone() const override { return isGuarded && !guard; }
        bool same(const Handler& other) const override {
            const auto* like = dynamic_cast<const Method*>(&other);
            // An address alone could belong to a new object where a dead one stood, so the guards'
            // ids must match too.
            return like && like->owner == owner && like->method == method && like->guard.id() == guard.id();
        }
    };
    template <class Call> struct Lambda final : Handler {
        Call function;
        explicit Lambda(Call function) : function(std::move(function)) {}
        R call(A... arguments) override { return function(std::forward<A>(arguments)...); }
    };
    template <class Call> struct Owned final : Handler {
        Ref<Object> owner;
        Call function;
        Owned(Ref<Object> owner, Call function) : owner(owner), function(std::move(function)) {}
        R call(A... arguments) override { return function(std::forward<A>(arguments)...); }
        bool gone() const override { return !owner; }
    };

    void push(std::shared_ptr<Handler> handler) {
        auto list = std::make_shared<List>();
        list->push_back(std::move(handler));
        handlers_ = std::move(list);
    }

    // Null when there are no handlers; otherwise it holds at least one.
    std::shared_ptr<const List> handlers_;
};

}
