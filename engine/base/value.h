#pragma once

#include "engine/base/math.h"
#include "engine/base/ref.h"

#include <concepts>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

using TextMap = std::map<std::string, std::string>;

// One argument or result of a call by name. Numbers convert into each other (to int truncating), int and text
// both ways; what doesn't fit gives the neutral value.
class Value {
public:
    Value() = default;
    Value(bool v) : data_(v) {}
    template <std::integral T> Value(T v) : data_(static_cast<int64_t>(v)) {}
    template <std::floating_point T> Value(T v) : data_(static_cast<double>(v)) {}
    template <class T>
    requires std::is_enum_v<T> Value(T v) : data_(static_cast<int64_t>(v)) {}
    Value(const char* v) : data_(std::string(v)) {}
    Value(std::string v) : data_(std::move(v)) {}
    Value(std::string_view v) : data_(std::string(v)) {}
    Value(Vector3 v) : data_(v) {}
    Value(Ref<Object> v) : data_(v) {}
    template <class T>
    requires std::is_base_of_v<Object, T> Value(T* v) : data_(Ref<Object>(v)) {}
    template <class T>
    requires std::is_base_of_v<Object, T> Value(const Ref<T>& v) : data_(Ref<Object>(v.get())) {}
    Value(TextMap v) : data_(std::make_shared<const TextMap>(std::move(v))) {}

    bool isNone() const { return data_.index() == 0; }
    bool isBool() const { return std::holds_alternative<bool>(data_); }
    bool isInt() const { return std::holds_alternative<int64_t>(data_); }
    bool isNumber() const { return isInt() || std::holds_alternative<double>(data_); }
    bool isText() const { return std::holds_alternative<std::string>(data_); }
    bool isVector() const { return std::holds_alternative<Vector3>(data_); }
    bool isObject() const { return std::holds_alternative<Ref<Object>>(data_); }
    bool isMap() const { return data_.index() == 7; }
    // A number, or a text that is one from its first to its last letter.
    bool isLikeNumber() const;

    bool toBool() const;
    int32_t toInt() const;
    int64_t toLong() const;
    double toDouble() const;
    std::string toText() const;
    Vector3 toVector() const;
    Object* toObject() const;
    TextMap toMap() const;

private:
    std::variant<std::monostate, bool, int64_t, double, std::string, Vector3, Ref<Object>,
                 std::shared_ptr<const TextMap>>
        data_;
};

}
