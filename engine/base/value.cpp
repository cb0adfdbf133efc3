#include "engine/base/value.h"

#include "engine/base/text.h"

#include <charconv>

namespace engine {
namespace {

template <class T> T parse(std::string_view text) {
    T result{};
    while (!text.empty() && text.front() == ' ') text.remove_prefix(1);
    if (!text.empty() && text.front() == '+') text.remove_prefix(1);
    std::from_chars(text.data(), text.data() + text.size(), result);
    return result;
}

}

bool Value::isLikeNumber() const {
    return isNumber() || isBool() || (isText() && parseDouble(std::get<std::string>(data_)));
}

bool Value::toBool() const {
    if (isBool()) return std::get<bool>(data_);
    if (isText()) return std::get<std::string>(data_) == "true" || std::get<std::string>(data_) == "True";
    if (isObject()) return toObject() != nullptr;
    return toDouble() != 0;
}

int64_t Value::toLong() const {
    if (isInt()) return std::get<int64_t>(data_);
    if (isBool()) return std::get<bool>(data_);
    if (isText()) return parse<int64_t>(std::get<std::string>(data_));
    return isNumber() ? engine::toLong(std::get<double>(data_)) : 0;
}

int32_t Value::toInt() const {
    if (isNumber() && !isInt()) return engine::toInt(std::get<double>(data_));
    return static_cast<int32_t>(toLong());
}

double Value::toDouble() const {
    if (const double* v = std::get_if<double>(&data_)) return *v;
    if (isText()) return parse<double>(std::get<std::string>(data_));
    return static_cast<double>(toLong());
}

std::string Value::toText() const {
    if (isText()) return std::get<std::string>(data_);
    if (isBool()) return std::get<bool>(data_) ? "True" : "False";
    if (isInt()) return std::to_string(std::get<int64_t>(data_));
    if (isNumber()) return str(static_cast<float>(std::get<double>(data_)));
    if (isVector()) {
        const Vector3 v = toVector();
        return str(v.x, " ", v.y, " ", v.z);
    }
    return {};
}

Vector3 Value::toVector() const {
    return isVector() ? std::get<Vector3>(data_) : Vector3{};
}
Object* Value::toObject() const {
    return isObject() ? std::get<Ref<Object>>(data_).get() : nullptr;
}
TextMap Value::toMap() const {
    return isMap() ? *std::get<7>(data_) : TextMap{};
}

}
