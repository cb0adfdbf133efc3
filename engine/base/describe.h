#pragma once

#include "engine/base/describe_macros.h"
#include "engine/base/value.h"

#include <algorithm>
#include <array>
#include <cstddef>
#include <memory>
#include <new>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

// One description per class, in its .cpp, serves templates and scenes, messages and calls by name, tables,
// stored records, tools and the script driver:
//
//     class Door : public engine::Component {             // door.h
//         DESCRIBED(Door)
//     public:
//         float speed = 2;
//         void Open();
//     };
//     DESCRIBE(Door, engine::Component, FIELDS(speed) METHODS(Open))    // door.cpp
//
// Enums get their member names the same way: ENUM_NAMES(Kind) beside the enum, DESCRIBE_ENUM(Kind, A, B) in a
// .cpp.
namespace engine {

class Component;
class Resource;
class Routine;
struct Curve;
struct Class;
struct Type;

enum class Kind : uint8_t {
    Bool,
    Int, // any whole number; `size` and `isSigned` say which
    Float,
    Double,
    Text,
    Enum,   // stored as a whole number of `size` bytes
    Floats, // vectors, quaternions, colours, rectangles: size / 4 floats
    Color32,
    Curve,
    Mask,   // LayerMask
    Record, // a described class by value
    List,
    Pointer,   // std::shared_ptr to a described, maybe polymorphic record
    Reference, // Ref to an object, a component or an interface
    Resource,  // std::shared_ptr to a Resource
    Event,     // engine::Event: bindings set by a template
};

struct EnumNames {
    struct Entry {
        const char* name;
        int64_t value;
    };
    const char* name = "";
    std::span<const Entry> entries;

    // None for an unknown name or value. With several names for one value the first counts.
    const Entry* find(std::string_view name, bool ignoreCase = false) const;
    const Entry* find(int64_t value) const;
};

struct ListAccess {
    size_t (*size)(const void* list);
    void (*resize)(void* list, size_t size); // a fixed array ignores it
    void* (*at)(void* list, size_t index);   // none for a list of bools
    void (*get)(const void* list, size_t index, void* item);
    void (*set)(void* list, size_t index, const void* item);
};

struct PointerAccess {
    void* (*get)(const void* pointer);
    const std::type_info* (*type)(const void* pointer);
    // Takes ownership of a record made by `made.create`; false when it doesn't fit.
    bool (*set)(void* pointer, void* record, const Class& made);
};

struct ReferenceAccess {
    Object* (*get)(const void* ref);
    // False when the target doesn't fit. None empties it.
    bool (*set)(void* ref, Object* target);
};

struct ResourceAccess {
    const std::type_info& (*type)();
    Resource* (*get)(const void* pointer);
    bool (*set)(void* pointer, const std::shared_ptr<Resource>& resource);
};

// What a template binds to an event: a method of a component, maybe with a constant.
struct Binding {
    Ref<Component> target;
    std::string method;
    Value constant;

    void call(const Value& argument) const;
};

// How one kind of value is made, copied and reached.
struct Type {
    std::string_view name;
    Kind kind;
    bool isSigned = true;
    uint32_t size = 0;
    void (*create)(void* place) = nullptr;
    void (*destroy)(void* place) = nullptr;
    void (*copy)(void* to, const void* from) = nullptr;
    const Type& (*item)() = nullptr;       // List
    const Class& (*record)() = nullptr;    // Record, Pointer, Reference; none for an interface
    const EnumNames& (*names)() = nullptr; // Enum
    const ListAccess* list = nullptr;
    const PointerAccess* pointer = nullptr;
    const ReferenceAccess* reference = nullptr;
    const ResourceAccess* resource = nullptr;
    std::vector<Binding>* (*bindings)(void* event) = nullptr;
};

template <class T> const Type& typeOf();
// Does a value of this type hold references that a clone of an object tree must turn to the copy?
bool hasReferences(const Type& type);

enum Mark : uint16_t {
    Hidden = 1, // not offered in authoring tools
    ReadOnly = 2,
    NotStored = 4, // neither written to files nor copied
    Inline = 8,    // edited in place
    Own1 = 256,    // free for a description's own use
    Own2 = 512,
    Own3 = 1024,
};

// A field or a method.
struct Member {
    const char* name = nullptr;
    const Type& (*type)() = nullptr; // of a field
    uint32_t offset = 0;
    uint16_t marks = 0;
    uint8_t parameters = 0;
    bool isRoutine = false;
    bool isStatic = false; // needs no object
    void* place = nullptr; // of a static variable
    const void* method = nullptr;
    void (*caller)(const void* method, void* object, const Value* arguments, size_t count,
                   void* result) = nullptr;
    // How well arguments fit, the highest of several overloads wins; 0 when one of them can't be converted.
    int (*fit)(const Value* arguments, size_t count) = nullptr;
    // Of a property. A field may have a setter alone: it is read in place.
    void (*get)(const void* object, void* value) = nullptr;
    void (*set)(void* object, const void* value) = nullptr;

    bool isField() const { return type && !isStatic; }
    bool isMethod() const { return caller != nullptr; }
    // `result` is a Value, or a Routine when isRoutine is set.
    void call(void* object, const Value* arguments, size_t count, void* result) const {
        caller(method, object, arguments, count, result);
    }
    void* placeIn(void* object) const { return place ? place : static_cast<char*>(object) + offset; }
};

struct Class {
    const char* name;
    const Class* base;
    uint32_t baseOffset; // where the base lies in this class
    uint32_t size;
    std::span<const Member> members; // own ones, in declared order
    const std::type_info* type;
    void* (*create)(); // none for an abstract class
    void (*destroy)(void* object);
    uint32_t handlers; // of a component: which life-cycle handlers it has
    Object* (*toObject)(void* object);
    void* (*fromObject)(Object* object);
    void* (*instance)(); // the one object of a class with a static `instance` or `Instance`; none without

    bool isA(const Class& other) const;
    // Own members first, then those of the bases; `offset` gets the place of the declaring class. Finds
    // static variables too.
    const Member* findField(std::string_view name, uint32_t& offset) const;
    // With overloads the one that fits the argument wins.
    const Member* findMethod(std::string_view name, const Value& argument, uint32_t& offset) const;

    // Fields of the bases first, each in declared order: visit(const Member&, void* declaringObject).
    template <class Visit> void eachField(void* object, Visit&& visit) const {
        if (base) base->eachField(static_cast<char*>(object) + baseOffset, visit);
        for (const Member& member : members)
            if (member.isField()) visit(member, object);
    }

    // None for an unknown name. "Module.Type" finds "Type".
    static const Class* find(std::string_view name);
    static const Class* find(const std::type_info& type);
    static std::vector<const Class*> all();
};

// Calls a described method; false when there is none. A routine is started on its component.
bool callMethod(Component& component, std::string_view name, const Value& argument, Value* result = nullptr);

namespace detail {

struct Registration {
    Registration(const char* name, const Class& (*description)());
    const char* name;
    const Class& (*description)();
    Registration* next;
};

template <class T> constexpr std::string_view typeName() {
    std::string_view name = __PRETTY_FUNCTION__;
    name.remove_prefix(name.find("T = ") + 4);
    name = name.substr(0, name.find_first_of("];"));
    const size_t colon = name.rfind("::");
    return colon == name.npos ? name : name.substr(colon + 2);
}

template <class T> struct IsList : std::false_type {};
template <class T> struct IsList<std::vector<T>> : std::true_type {};
template <class T, size_t N> struct IsList<std::array<T, N>> : std::true_type {};
template <class T> struct IsPointer : std::false_type {};
template <class T> struct IsPointer<std::shared_ptr<T>> : std::true_type {};
template <class T> struct IsRef : std::false_type {};
template <class T> struct IsRef<Ref<T>> : std::true_type {};
template <class T>
concept IsEvent = requires(T& event) {
    event.bindings;
    event.isEvent;
};

template <class T> T enumFromValue(const Value& v);
template <class T> const EnumNames& namesOf();

template <class T> T fromValue(const Value& v) {
    if constexpr (std::is_same_v<T, Value>)
        return v;
    else if constexpr (std::is_same_v<T, bool>)
        return v.toBool();
    else if constexpr (std::is_enum_v<T>)
        return enumFromValue<T>(v);
    else if constexpr (std::is_same_v<T, int64_t>)
        return v.toLong();
    else if constexpr (std::is_integral_v<T>)
        return static_cast<T>(v.toInt());
    else if constexpr (std::is_floating_point_v<T>)
        return static_cast<T>(v.toDouble());
    else if constexpr (std::is_same_v<T, std::string>)
        return v.toText();
    else if constexpr (std::is_same_v<T, Vector3>)
        return v.toVector();
    else if constexpr (std::is_same_v<T, TextMap>)
        return v.toMap();
    else if constexpr (std::is_pointer_v<T>)
        return dynamic_cast<T>(v.toObject());
    else if constexpr (IsRef<T>::value)
        return dynamic_cast<decltype(std::declval<T>().get())>(v.toObject());
    else
        return T{};
}

// Is there anything in it for a parameter of this type?
template <class T> bool canConvert(const Value& v) {
    if constexpr (std::is_same_v<T, bool>)
        return !v.isText() || v.toBool() || v.toText() == "false" || v.toText() == "False";
    else if constexpr (std::is_enum_v<T>)
        return v.isLikeNumber() || namesOf<T>().find(v.toText());
    else if constexpr (std::is_arithmetic_v<T>)
        return v.isLikeNumber();
    else if constexpr (std::is_same_v<T, std::string>)
        return !v.isObject() && !v.isMap();
    else
        return std::is_same_v<T, Value>;
}

// 3: the very type, 2: another number, 1: only by conversion, 0: not at all.
template <class T> int fitOf(const Value& v) {
    constexpr bool isWhole = std::is_integral_v<T> || std::is_enum_v<T>;
    bool isSame = v.isObject();
    if constexpr (std::is_pointer_v<T> || IsRef<T>::value)
        isSame = isSame && (!v.toObject() || fromValue<T>(v));
    if constexpr (std::is_same_v<T, bool>)
        isSame = v.isBool();
    else if constexpr (isWhole)
        isSame = v.isInt();
    else if constexpr (std::is_floating_point_v<T>)
        isSame = v.isNumber() && !v.isInt();
    else if constexpr (std::is_same_v<T, std::string>)
        isSame = v.isText();
    else if constexpr (std::is_same_v<T, Vector3>)
        isSame = v.isVector();
    else if constexpr (std::is_same_v<T, TextMap>)
        isSame = v.isMap();
    if (isSame) return 3;
    if ((isWhole || std::is_floating_point_v<T>)&&v.isNumber()) return 2;
    return v.isNone() || canConvert<T>(v);
}

template <class T>
constexpr bool hasValue =
    std::is_arithmetic_v<T> || std::is_enum_v<T> || std::is_same_v<T, std::string> ||
    std::is_same_v<T, Vector3> || std::is_same_v<T, TextMap> || std::is_same_v<T, Value> || IsRef<T>::value;

template <class T> Value toValue(T&& v) {
    using Plain = std::decay_t<T>;
    if constexpr (hasValue<Plain>)
        return Value(std::forward<T>(v));
    else if constexpr (std::is_pointer_v<Plain>) {
        if constexpr (std::is_base_of_v<Object, std::remove_cv_t<std::remove_pointer_t<Plain>>>)
            return Value(Ref<Object>(const_cast<std::remove_const_t<std::remove_pointer_t<Plain>>*>(v)));
        else
            return {};
    } else
        return {};
}

template <class T> T argumentAt(const Value* given, size_t count, size_t i) {
    return i < count ? fromValue<T>(given[i]) : fromValue<T>(Value());
}

// One caller serves all methods of a class with the same signature: there are many thousands of methods.
template <class Self, class Method, class R, class... A> struct Caller {
    static void call(const void* method, void* object, const Value* given, size_t count, void* result) {
        call(*static_cast<const Method*>(method), object, given, count, result,
             std::index_sequence_for<A...>());
    }
    template <size_t... I>
    static void call(Method method, [[maybe_unused]] void* object, [[maybe_unused]] const Value* given,
                     [[maybe_unused]] size_t count, [[maybe_unused]] void* result,
                     std::index_sequence<I...>) {
        const auto run = [&]() -> R {
            if constexpr (std::is_member_function_pointer_v<Method>)
                return (static_cast<Self*>(object)->*method)(argumentAt<std::decay_t<A>>(given, count, I)...);
            else
                return method(argumentAt<std::decay_t<A>>(given, count, I)...);
        };
        if constexpr (std::is_same_v<R, Routine>)
            new (result) R(run());
        else if constexpr (std::is_void_v<R>)
            run();
        else
            *static_cast<Value*>(result) = toValue(run());
    }
};

template <class... A> int fitOfAll([[maybe_unused]] const Value* given, size_t count) {
    if (count != sizeof...(A)) return 0;
    int fit = 3;
    ((fit = std::min(fit, fitOf<A>(*given++))), ...);
    return fit;
}

template <class Self, class Method, class R, class... A>
constexpr Member methodOf(const char* name, const Method* place) {
    Member member;
    member.name = name;
    member.parameters = sizeof...(A);
    member.isRoutine = std::is_same_v<R, Routine>;
    member.isStatic = !std::is_member_function_pointer_v<Method>;
    member.method = place;
    member.caller = &Caller<Self, Method, R, A...>::call;
    member.fit = &fitOfAll<std::decay_t<A>...>;
    return member;
}
template <class Self, class C, class R, class... A>
constexpr Member methodMember(const char* name, R (C::*const* place)(A...)) {
    return methodOf<Self, R (C::*)(A...), R, A...>(name, place);
}
template <class Self, class C, class R, class... A>
constexpr Member methodMember(const char* name, R (C::*const* place)(A...) const) {
    return methodOf<Self, R (C::*)(A...) const, R, A...>(name, place);
}
template <class Self, class C, class R, class... A>
constexpr Member methodMember(const char* name, R (C::*const* place)(A...) noexcept) {
    return methodOf<Self, R (C::*)(A...) noexcept, R, A...>(name, place);
}
template <class Self, class R, class... A>
constexpr Member methodMember(const char* name, R (*const* place)(A...)) {
    return methodOf<Self, R (*)(A...), R, A...>(name, place);
}
template <auto method> inline constexpr auto placeOfMethod = method;

template <class C, class F> struct MemberPointer;
template <class C, class R, class... A> struct MemberPointer<C, R(A...)> { using type = R (C::*)(A...); };

constexpr Member fieldMember(const char* name, const Type& (*type)(), size_t offset, int marks = 0) {
    Member member;
    member.name = name;
    member.type = type;
    member.offset = static_cast<uint32_t>(offset);
    member.marks = static_cast<uint16_t>(marks);
    return member;
}

template <class T> constexpr Member staticMember(const char* name, T* place) {
    Member member = fieldMember(name, &typeOf<T>, 0, NotStored);
    member.isStatic = true;
    member.place = place;
    return member;
}

}

// A friend of every described class.
struct Describe {
    template <class T> static const Class& of() {
        static_assert(std::is_same_v<typename T::DescribedAs_, T>,
                      "this class needs DESCRIBED(Name) of its own");
        return T::description_();
    }
    template <class T> static constexpr bool isDescribed = requires { typename T::DescribedAs_; };

    template <class T, class Base> static Class make(const char* name, std::span<const Member> members) {
        Class result{};
        result.name = name;
        result.size = sizeof(T);
        result.members = members;
        result.type = &typeid(T);
        if constexpr (!std::is_void_v<Base>) {
            result.base = &of<Base>();
            alignas(T) static char place[1];
            T* self = reinterpret_cast<T*>(place);
            result.baseOffset =
                static_cast<uint32_t>(reinterpret_cast<char*>(static_cast<Base*>(self)) - place);
        }
        if constexpr (!std::is_abstract_v<T> && std::is_default_constructible_v<T>) {
            result.create = []() -> void* { return new T(); };
            result.destroy = [](void* object) { delete static_cast<T*>(object); };
        }
        if constexpr (std::is_base_of_v<Object, T>) {
            result.toObject = [](void* object) -> Object* { return static_cast<T*>(object); };
            result.fromObject = [](Object* object) -> void* { return static_cast<T*>(object); };
        }
        if constexpr (std::is_base_of_v<Component, T>) result.handlers = handlersOf<T>();
        if constexpr (requires { addressOf<T>(T::instance()); })
            result.instance = []() -> void* { return addressOf<T>(T::instance()); };
        else if constexpr (requires { addressOf<T>(T::instance); })
            result.instance = []() -> void* { return addressOf<T>(T::instance); };
        else if constexpr (requires { addressOf<T>(T::Instance()); })
            result.instance = []() -> void* { return addressOf<T>(T::Instance()); };
        else if constexpr (requires { addressOf<T>(T::Instance); })
            result.instance = []() -> void* { return addressOf<T>(T::Instance); };
        return result;
    }
    // Only T's own instance counts, not one of its base.
    template <class T> static T* addressOf(T& object) { return &object; }
    template <class T> static T* addressOf(T* object) { return object; }
    template <class T> static T* addressOf(const Ref<T>& object) { return object.get(); }
    template <class T> static T* addressOf(const std::shared_ptr<T>& object) { return object.get(); }

    // Defined with Component, which knows the handlers.
    template <class T> static uint32_t handlersOf();
};

// The described class of a value, looked up by its real type for polymorphic records and objects.
template <class T> const Class& classOf(const T& value) {
    if constexpr (std::is_polymorphic_v<T>)
        if (const Class* found = Class::find(typeid(value))) return *found;
    return Describe::of<T>();
}

namespace detail {

template <class T> void createValue(void* place) {
    new (place) T();
}
template <class T> void destroyValue(void* place) {
    static_cast<T*>(place)->~T();
}
template <class T> void copyValue(void* to, const void* from) {
    *static_cast<T*>(to) = *static_cast<const T*>(from);
}

template <class List> struct ListOf {
    using Item = typename List::value_type;
    static size_t size(const void* list) { return static_cast<const List*>(list)->size(); }
    static void resize(void* list, size_t size) {
        if constexpr (requires(List & l) { l.resize(size); }) static_cast<List*>(list)->resize(size);
    }
    static void* at(void* list, size_t index) {
        if constexpr (std::is_same_v<List, std::vector<bool>>)
            return nullptr;
        else
            return &static_cast<List*>(list)->at(index);
    }
    static void get(const void* list, size_t index, void* item) {
        *static_cast<Item*>(item) = static_cast<const List*>(list)->at(index);
    }
    static void set(void* list, size_t index, const void* item) {
        static_cast<List*>(list)->at(index) = *static_cast<const Item*>(item);
    }
    static constexpr ListAccess access{size, resize, at, get, set};
};

template <class T> struct PointerTo {
    using Pointer = std::shared_ptr<T>;
    using Plain = std::remove_const_t<T>;
    static void* get(const void* pointer) {
        return const_cast<Plain*>(static_cast<const Pointer*>(pointer)->get());
    }
    static const std::type_info* type(const void* pointer) {
        const T* target = static_cast<const Pointer*>(pointer)->get();
        return target ? &typeid(*target) : nullptr;
    }
    static bool set(void* pointer, void* record, const Class& made) {
        if (!record) {
            static_cast<Pointer*>(pointer)->reset();
            return true;
        }
        const Class& wanted = Describe::of<Plain>();
        if (!made.isA(wanted)) return false;
        char* target = static_cast<char*>(record);
        for (const Class* c = &made; c != &wanted; c = c->base) target += c->baseOffset;
        *static_cast<Pointer*>(pointer) =
            Pointer(std::shared_ptr<void>(record, made.destroy), reinterpret_cast<Plain*>(target));
        return true;
    }
    static constexpr PointerAccess access{get, type, set};
};

template <class T> struct ReferenceTo {
    static Object* get(const void* ref) {
        T* target = static_cast<const Ref<T>*>(ref)->get();
        if constexpr (std::is_base_of_v<Object, T>)
            return const_cast<std::remove_const_t<T>*>(target);
        else
            return target ? dynamic_cast<Object*>(target) : nullptr;
    }
    static bool set(void* ref, Object* target) {
        T* fitting = target ? dynamic_cast<T*>(target) : nullptr;
        *static_cast<Ref<T>*>(ref) = fitting;
        return fitting || !target;
    }
    static constexpr ReferenceAccess access{get, set};
};

template <class T> struct ResourceOf {
    static const std::type_info& type() { return typeid(T); }
    static Resource* get(const void* pointer) {
        return const_cast<std::remove_const_t<T>*>(static_cast<const std::shared_ptr<T>*>(pointer)->get());
    }
    static bool set(void* pointer, const std::shared_ptr<Resource>& resource) {
        auto& field = *static_cast<std::shared_ptr<T>*>(pointer);
        field = std::dynamic_pointer_cast<T>(resource);
        return field || !resource;
    }
    static constexpr ResourceAccess access{type, get, set};
};

template <class T> const EnumNames& namesOf() {
    if constexpr (requires(T * e) { enumNames(e); })
        return enumNames(static_cast<T*>(nullptr));
    else {
        static const EnumNames none;
        return none;
    }
}

template <class T> T enumFromValue(const Value& v) {
    if (v.isText())
        if (const auto* entry = namesOf<T>().find(v.toText())) return static_cast<T>(entry->value);
    return static_cast<T>(v.toLong());
}

template <class T> constexpr Type makeType() {
    Type type{};
    type.name = typeName<T>();
    type.size = sizeof(T);
    type.create = createValue<T>;
    type.destroy = destroyValue<T>;
    type.copy = copyValue<T>;
    if constexpr (std::is_same_v<T, bool>)
        type.kind = Kind::Bool;
    else if constexpr (std::is_enum_v<T>) {
        type.kind = Kind::Enum;
        type.names = &namesOf<T>;
        type.isSigned = std::is_signed_v<std::underlying_type_t<T>>;
    } else if constexpr (std::is_integral_v<T>) {
        type.kind = Kind::Int;
        type.isSigned = std::is_signed_v<T>;
    } else if constexpr (std::is_same_v<T, float>)
        type.kind = Kind::Float;
    else if constexpr (std::is_same_v<T, double>)
        type.kind = Kind::Double;
    else if constexpr (std::is_same_v<T, std::string>)
        type.kind = Kind::Text, type.name = "string";
    else if constexpr (std::is_same_v<T, Color32>)
        type.kind = Kind::Color32;
    else if constexpr (std::is_same_v<T, LayerMask>)
        type.kind = Kind::Mask;
    else if constexpr (std::is_same_v<T, Curve>)
        type.kind = Kind::Curve;
    else if constexpr (std::is_same_v<T, Vector2> || std::is_same_v<T, Vector3> ||
                       std::is_same_v<T, Vector4> || std::is_same_v<T, Quaternion> ||
                       std::is_same_v<T, Color> || std::is_same_v<T, Rect> || std::is_same_v<T, Bounds>)
        type.kind = Kind::Floats;
    else if constexpr (IsList<T>::value) {
        type.kind = Kind::List;
        type.item = &typeOf<typename T::value_type>;
        type.list = &ListOf<T>::access;
    } else if constexpr (IsRef<T>::value) {
        using Target = std::remove_const_t<std::remove_reference_t<decltype(*std::declval<T>().get())>>;
        type.kind = Kind::Reference;
        type.name = typeName<Target>();
        type.reference = &ReferenceTo<Target>::access;
        if constexpr (Describe::isDescribed<Target>) type.record = &Describe::of<Target>;
    } else if constexpr (IsPointer<T>::value) {
        using Target = std::remove_const_t<typename T::element_type>;
        if constexpr (std::is_base_of_v<Resource, Target>) {
            type.kind = Kind::Resource;
            type.name = typeName<Target>();
            type.resource = &ResourceOf<typename T::element_type>::access;
        } else {
            type.kind = Kind::Pointer;
            type.record = &Describe::of<Target>;
            type.pointer = &PointerTo<typename T::element_type>::access;
        }
    } else if constexpr (IsEvent<T>) {
        type.kind = Kind::Event;
        type.bindings = [](void* event) { return &static_cast<T*>(event)->bindings; };
    } else {
        type.kind = Kind::Record;
        type.record = &Describe::of<T>;
    }
    return type;
}

}

template <class T> const Type& typeOf() {
    static constexpr Type type = detail::makeType<T>();
    return type;
}

}
