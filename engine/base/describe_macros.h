#pragma once

// Inside a class: lets its description reach private members too.
#define DESCRIBED(T)                                                                                         \
    friend struct ::engine::Describe;                                                                        \
    using DescribedAs_ = T;                                                                                  \
    static const ::engine::Class& description_();

// In the .cpp: the base (or void), then FIELDS(…), METHODS(…) and the single forms below, in any number.
#define DESCRIBE(T, BASE, ...)                                                                               \
    const ::engine::Class& T::description_() {                                                               \
        using Self = T;                                                                                      \
        static constexpr ::engine::Member members[] = {__VA_ARGS__ ::engine::Member{}};                      \
        static const ::engine::Class self =                                                                  \
            ::engine::Describe::make<Self, BASE>(#T, {members, std::size(members) - 1});                     \
        return self;                                                                                         \
    }                                                                                                        \
    static const ::engine::detail::Registration DESCRIBE_JOIN(registered,                                    \
                                                              __COUNTER__){#T, &::engine::Describe::of<T>};

// Up to some 300 bare member names.
#define FIELDS(...) DESCRIBE_EACH(FIELD, __VA_ARGS__)
#define METHODS(...) DESCRIBE_EACH(METHOD, __VA_ARGS__)

#define FIELD(member) FIELD_AS(#member, member)
// A field stored under another name, or with marks.
#define FIELD_AS(name, member, ...)                                                                          \
    ::engine::detail::fieldMember(name, &::engine::typeOf<decltype(Self::member)>,                           \
                                  offsetof(Self, member) __VA_OPT__(, ) __VA_ARGS__),
// One that is changed through a setter when the object is at work; a clone copies it plainly.
#define FIELD_SET(name, member, setter)                                                                      \
    [] {                                                                                                     \
        using T = decltype(Self::member);                                                                    \
        ::engine::Member field =                                                                             \
            ::engine::detail::fieldMember(name, &::engine::typeOf<T>, offsetof(Self, member));               \
        field.set = [](void* object, const void* value) {                                                    \
            static_cast<Self*>(object)->setter(*static_cast<const T*>(value));                               \
        };                                                                                                   \
        return field;                                                                                        \
    }(),
// Static variables: the script driver reaches them, files and clones don't hold them.
#define STATICS(...) DESCRIBE_EACH(STATIC, __VA_ARGS__)
#define STATIC(variable) ::engine::detail::staticMember(#variable, &Self::variable),
#define METHOD(method) METHOD_AS(#method, method)
#define METHOD_AS(name, method)                                                                              \
    ::engine::detail::methodMember<Self>(name, &::engine::detail::placeOfMethod<&Self::method>),
// One of several overloads: OVERLOAD(Init, void(int)).
#define OVERLOAD(method, ...)                                                                                \
    ::engine::detail::methodMember<Self>(                                                                    \
        #method,                                                                                             \
        &::engine::detail::placeOfMethod<                                                                    \
            static_cast<typename ::engine::detail::MemberPointer<Self, __VA_ARGS__>::type>(&Self::method)>),
// A value read by Name() and written by setName(v).
#define PROPERTY(property)                                                                                   \
    [] {                                                                                                     \
        using T = std::decay_t<decltype(std::declval<Self&>().property())>;                                  \
        ::engine::Member member = ::engine::detail::fieldMember(#property, &::engine::typeOf<T>, 0);         \
        member.get = [](const void* object, void* value) {                                                   \
            *static_cast<T*>(value) = const_cast<Self*>(static_cast<const Self*>(object))->property();       \
        };                                                                                                   \
        member.set = [](void* object, const void* value) {                                                   \
            static_cast<Self*>(object)->set##property(*static_cast<const T*>(value));                        \
        };                                                                                                   \
        return member;                                                                                       \
    }(),

// Beside the enum, in its namespace.
#define ENUM_NAMES(E) const ::engine::EnumNames& enumNames(E*);
#define DESCRIBE_ENUM(E, ...)                                                                                \
    const ::engine::EnumNames& enumNames(E*) {                                                               \
        using Self = E;                                                                                      \
        static constexpr ::engine::EnumNames::Entry entries[] = {DESCRIBE_EACH(ENUM_ENTRY, __VA_ARGS__)};    \
        static const ::engine::EnumNames names{#E, entries};                                                 \
        return names;                                                                                        \
    }
#define ENUM_ENTRY(member) {#member, static_cast<int64_t>(Self::member)},

#define DESCRIBE_JOIN(a, b) DESCRIBE_JOIN_(a, b)
#define DESCRIBE_JOIN_(a, b) a##b
#define DESCRIBE_PARENTHESES ()
#define DESCRIBE_EXPAND(...)                                                                                 \
    DESCRIBE_EXPAND4(DESCRIBE_EXPAND4(DESCRIBE_EXPAND4(DESCRIBE_EXPAND4(__VA_ARGS__))))
#define DESCRIBE_EXPAND4(...)                                                                                \
    DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(__VA_ARGS__))))
#define DESCRIBE_EXPAND3(...)                                                                                \
    DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(__VA_ARGS__))))
#define DESCRIBE_EXPAND2(...)                                                                                \
    DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(__VA_ARGS__))))
#define DESCRIBE_EXPAND1(...) __VA_ARGS__
#define DESCRIBE_EACH(macro, ...) __VA_OPT__(DESCRIBE_EXPAND(DESCRIBE_STEP(macro, __VA_ARGS__)))
#define DESCRIBE_STEP(macro, first, ...)                                                                     \
    macro(first) __VA_OPT__(DESCRIBE_AGAIN DESCRIBE_PARENTHESES(macro, __VA_ARGS__))
#define DESCRIBE_AGAIN() DESCRIBE_STEP
