#pragma once

#include "engine/base/typed_value.h"

// Methods that give records or lists, for scripts to go on from: "Shop.getItem(3).price".
//     DESCRIBE(Shop, void, METHODS(open) RECORDS(getItem, getItems))
// The record's class must be complete there.
#define RECORDS(...) DESCRIBE_EACH(RECORD, __VA_ARGS__)
#define RECORD(method)                                                                                       \
    ::engine::detail::recordMember<Self>(#method, &::engine::detail::placeOfMethod<&Self::method>),
// One of several overloads: RECORD_OVERLOAD(getItem, std::shared_ptr<Item>(int) const).
#define RECORD_OVERLOAD(method, ...)                                                                         \
    ::engine::detail::recordMember<Self>(                                                                    \
        #method,                                                                                             \
        &::engine::detail::placeOfMethod<                                                                    \
            static_cast<typename ::engine::detail::MemberPointer<Self, __VA_ARGS__>::type>(&Self::method)>),

namespace engine {

// What such a method gave. Only the latest ones are kept.
class RecordResult : public Object {
public:
    RecordResult(const Type& type, const void* value) : type(type), value(type) {
        type.copy(this->value.get(), value);
    }
    static Value keep(const Type& type, const void* value);

    const Type& type;
    TypedValue value;
};

namespace detail {

template <class C, class R, class... A> struct MemberPointer<C, R(A...) const> {
    using type = R (C::*)(A...) const;
};

template <class Self, class Method, class R, class... A> struct RecordCaller {
    static void call(const void* method, void* object, const Value* given, size_t count, void* result) {
        [&]<size_t... I>(std::index_sequence<I...>) {
            const Method& run = *static_cast<const Method*>(method);
            const auto keep = [&](const std::decay_t<R>& record) {
                *static_cast<Value*>(result) = RecordResult::keep(typeOf<std::decay_t<R>>(), &record);
            };
            if constexpr (std::is_member_function_pointer_v<Method>)
                keep((static_cast<Self*>(object)->*run)(argumentAt<std::decay_t<A>>(given, count, I)...));
            else
                keep(run(argumentAt<std::decay_t<A>>(given, count, I)...));
        }
        (std::index_sequence_for<A...>());
    }
};

template <class Self, class Method, class R, class... A>
constexpr Member recordOfCall(const char* name, const Method* place) {
    Member member = methodOf<Self, Method, R, A...>(name, place);
    member.caller = &RecordCaller<Self, Method, R, A...>::call;
    return member;
}
template <class Self, class C, class R, class... A>
constexpr Member recordMember(const char* name, R (C::*const* place)(A...)) {
    return recordOfCall<Self, R (C::*)(A...), R, A...>(name, place);
}
template <class Self, class C, class R, class... A>
constexpr Member recordMember(const char* name, R (C::*const* place)(A...) const) {
    return recordOfCall<Self, R (C::*)(A...) const, R, A...>(name, place);
}
template <class Self, class R, class... A>
constexpr Member recordMember(const char* name, R (*const* place)(A...)) {
    return recordOfCall<Self, R (*)(A...), R, A...>(name, place);
}

}

}
