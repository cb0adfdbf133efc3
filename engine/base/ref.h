#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>
#include <type_traits>

namespace engine {

// Whatever a Ref can point to. It is known by its handle, never by its address.
class Object {
public:
    Object();
    virtual ~Object();
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    // Never used again by another object of the same program run.
    uint64_t id() const { return uint64_t(generation_) << 32 | slot_; }

protected:
    // From here on every Ref to this object reads as none.
    void retire();

private:
    template <class T> friend class Ref;
    uint32_t slot_, generation_;
};

namespace detail {
extern uint32_t* generations;
[[noreturn]] void throwMissing(std::string_view function);
// Works for types that are only declared.
template <class T> [[noreturn]] void missing() {
    throwMissing(__PRETTY_FUNCTION__);
}
}

// What a search gives, perhaps nothing. It converts to a plain pointer for the moment; `->` and `*` on
// nothing throw Missing. Keep it in a Ref.
template <class T> class Found {
public:
    Found() = default;
    Found(std::nullptr_t) {}
    explicit Found(T* target) : target_(target) {}
    template <class U>
    requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Found(const Found<U>& other)
        : target_(other.get()) {}

    T* get() const { return target_; }
    operator T*() const { return target_; }
    T* operator->() const {
        if (!target_) detail::missing<T>();
        return target_;
    }
    T& operator*() const { return *operator->(); }

private:
    T* target_ = nullptr;
};

// A handle that reads as none once its target is destroyed. It converts to a plain pointer for the moment;
// `->` on an empty or dead one throws Missing.
template <class T> class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(U* target) : target_(target) {
        if (target) keep(*target);
    }
    template <class U>
    requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Ref(const Ref<U>& other)
        : Ref(other.get()) {}

    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Found<U>& found) : Ref(found.get()) {}

    T* get() const { return detail::generations[slot_] == generation_ ? target_ : nullptr; }
    operator T*() const { return get(); }
    T* operator->() const {
        T* target = get();
        if (!target) detail::missing<T>();
        return target;
    }
    T& operator*() const { return *operator->(); }
    // Stays the same after the target's end.
    uint64_t id() const { return uint64_t(generation_) << 32 | slot_; }

private:
    template <class U> void keep(const U& target) {
        const Object* object;
        if constexpr (std::is_base_of_v<Object, U>)
            object = &target;
        else
            object = dynamic_cast<const Object*>(&target);
        if (!object) return;
        slot_ = object->slot_;
        generation_ = object->generation_;
    }

    T* target_ = nullptr;
    uint32_t slot_ = 0, generation_ = 0;
};

}

template <class T> struct std::hash<engine::Ref<T>> {
    size_t operator()(const engine::Ref<T>& ref) const { return std::hash<uint64_t>()(ref.id()); }
};
