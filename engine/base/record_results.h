/*
 * Lets described methods return and take values that have no Value form of their own. RecordCaller
 * turns the given Values into the parameters' types, runs the method and wraps such a result in a
 * RecordResult, which a later call unwraps with recordFrom. recordMember tells plain, const and
 * static methods apart, and recordOfCall puts the caller and its matching fit check into an
 * ordinary Member. A wrapped result lives only as long as RecordResult::keep holds it, so it must
 * be used before too many others follow.
 */
#pragma once

#include "engine/base/typed_value.h"

// Methods that give records or lists, for scripts to go on from, or take records:
// "Shop.getItem(3).price", "Shop.sell(@Shop.getItem(3))".
//     DESCRIBE(Shop, void, METHODS(open) RECORDS(getItem, getItems, sell))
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
    // `type` is held by reference, so the Type must outlive this object.
    RecordResult(const Type& type, const void* value) : type(type), value(type) {
        type.copy(this->value.get(), value);
    }
    static Value keep(const Type& type, const void* value);
    std::shared_ptr<void> as(const Class& wanted) const; // none when the record is of another class

    const Type& type;
    TypedValue value;
};

namespace detail {

// Spells out the pointer type of a const method, so that the static_cast in RECORD_OVERLOAD can
// choose one among several of the same name.
template <class C, class R, class... A> struct MemberPointer<C, R(A...) const> {
    using type = R (C::*)(A...) const;
};

// None for a value that isn't such a record.
template <class T> const T* recordIn(const Value& v) {
    const auto* given = dynamic_cast<const RecordResult*>(v.toObject());
    // Types are compared by address, so only the very same T matches; a pointer to a derived
    // record is left to the cast in recordFrom.
    return given && &given->type == &typeOf<T>() ? static_cast<const T*>(given->value.get()) : nullptr;
}
template <class T> T recordFrom(const Value& v) {
    if constexpr (IsPointer<T>::value) {
        using Record = typename T::element_type;
        if (const T* record = recordIn<T>(v)) return *record;
        // Not exactly T: as() walks from the record's class to the wanted base and gives an empty
        // pointer when there is no such base.
        const auto* given = dynamic_cast<const RecordResult*>(v.toObject());
        return given
                   ? std::static_pointer_cast<Record>(given->as(Describe::of<std::remove_const_t<Record>>()))
                   : T{};
    } else
        return fromValue<T>(v);
}
// A pointer parameter takes none, its exact type or a record that converts, each rated 3; 0 rules
// the call out.
template <class T> int recordFitOf(const Value& v) {
    if constexpr (IsPointer<T>::value)
        return v.isNone() || recordIn<T>(v) || recordFrom<T>(v) ? 3 : 0; // the second may hold none
    else
        return fitOf<T>(v);
}
template <class... A> int recordFitOfAll([[maybe_unused]] const Value* given, size_t count) {
    if (count != sizeof...(A)) return 0;
    // The worst argument decides: fits of 3, 3 and 0 give 0. A method without parameters keeps the
    // 3.
    int fit = 3;
    ((fit = std::min(fit, recordFitOf<A>(*given++))), ...);
    return fit;
}

template <class Self, class Method, class R, class... A> struct RecordCaller {
    // `method` points to the stored method pointer, not to the method itself. `result` points to a
    // Value, which a void method leaves untouched.
    static void call(const void* method, void* object, const Value* given, size_t count, void* result) {
        const auto argument = [&]<class T>(size_t i) {
            return recordFrom<T>(i < count ? given[i] : Value());
        };
        const auto run = [&]<size_t... I>(std::index_sequence<I...>)->R {
            const Method& place = *static_cast<const Method*>(method);
            if constexpr (std::is_member_function_pointer_v<Method>)
                return (static_cast<Self*>(object)->*place)(
                    argument.template operator()<std::decay_t<A>>(I)...);
            else
                return place(argument.template operator()<std::decay_t<A>>(I)...);
        };
        constexpr auto all = std::index_sequence_for<A...>();
        if constexpr (std::is_void_v<R>)
            run(all);
        else if constexpr (hasValue<std::decay_t<R>>)
            *static_cast<Value*>(result) = toValue(run(all));
        else {
            // Binds to what the method returned by reference, or keeps a returned temporary alive
            // until keep() has copied it.
            const std::decay_t<R>& record = run(all);
            *static_cast<Value*>(result) = RecordResult::keep(typeOf<std::decay_t<R>>(), &record);
        }
    }
};

template <class Self, class Method, class R, class... A>
constexpr Member recordOfCall(const char* name, const Method* place) {
    Member member = methodOf<Self, Method, R, A...>(name, place);
    // Caller and fit are replaced together, since the fit must accept just what this caller can
    // convert.
    member.caller = &RecordCaller<Self, Method, R, A...>::call;
    member.fit = &recordFitOfAll<std::decay_t<A>...>;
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
