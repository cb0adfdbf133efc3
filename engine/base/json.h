#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// A JSON value. Objects keep the order of their members. Nothing here throws: reading the wrong kind gives
// the default.
//     Json body = Json::object();
//     body["page"] = 10003;
//     send(body.text());
//     int status = Json::parse(reply).getInt("status", -1);
class Json {
public:
    using Members = std::vector<std::pair<std::string, Json>>;
    using Items = std::vector<Json>;

    Json() = default;
    Json(std::same_as<bool> auto v) : kind_(Kind::Bool), int_(v) {}
    Json(std::integral auto v) requires(!std::same_as<decltype(v), bool>)
        : kind_(Kind::Int), int_(static_cast<int64_t>(v)) {}
    Json(float v);
    Json(double v) : kind_(Kind::Double), double_(v) {}
    Json(const char* v) : kind_(Kind::Text), text_(v) {}
    Json(std::string v) : kind_(Kind::Text), text_(std::move(v)) {}
    Json(std::string_view v) : kind_(Kind::Text), text_(v) {}
    static Json object(Members members = {});
    static Json array(Items items = {});

    // Null for what is no JSON.
    static Json parse(std::string_view text);
    // On one line, whole numbers without fraction.
    std::string text() const;

    bool isNull() const { return kind_ == Kind::Null; }
    bool isBool() const { return kind_ == Kind::Bool; }
    bool isNumber() const { return isInt() || kind_ == Kind::Double; }
    bool isInt() const { return kind_ == Kind::Int; }
    bool isText() const { return kind_ == Kind::Text; }
    bool isObject() const { return kind_ == Kind::Object; }
    bool isArray() const { return kind_ == Kind::Array; }

    // Numbers come from numbers and from texts such as "007". A fraction read as a whole number, null, an
    // empty text or one out of range gives the default.
    bool toBool(bool otherwise = false) const;
    int32_t toInt(int32_t otherwise = 0) const;
    int64_t toLong(int64_t otherwise = 0) const;
    float toFloat(float otherwise = 0) const;
    double toDouble(double otherwise = 0) const;
    // A text as it is, null as the default, anything else as JSON.
    std::string toText(std::string_view otherwise = {}) const;

    // A missing member reads as null; `has` tells the two apart.
    const Json& operator[](std::string_view key) const;
    bool has(std::string_view key) const { return find(key) != nullptr; }
    bool getBool(std::string_view key, bool otherwise = false) const {
        return (*this)[key].toBool(otherwise);
    }
    int32_t getInt(std::string_view key, int32_t otherwise = 0) const {
        return (*this)[key].toInt(otherwise);
    }
    int64_t getLong(std::string_view key, int64_t otherwise = 0) const {
        return (*this)[key].toLong(otherwise);
    }
    float getFloat(std::string_view key, float otherwise = 0) const {
        return (*this)[key].toFloat(otherwise);
    }
    double getDouble(std::string_view key, double otherwise = 0) const {
        return (*this)[key].toDouble(otherwise);
    }
    std::string getText(std::string_view key, std::string_view otherwise = {}) const {
        return (*this)[key].toText(otherwise);
    }

    // Adds the member when it's missing. A value of another kind becomes an object first.
    Json& operator[](std::string_view key);
    void remove(std::string_view key);
    // Adds to an array. A value of another kind becomes an array first.
    void push(Json item);

    // Empty for other kinds.
    const Members& members() const { return members_; }
    const Items& items() const { return items_; }
    size_t size() const { return members_.size() + items_.size(); }

    bool operator==(const Json& other) const = default;

private:
    enum class Kind : uint8_t { Null, Bool, Int, Double, Text, Object, Array };

    void become(Kind kind);
    const Json* find(std::string_view key) const;
    void write(std::string& out) const;

    Kind kind_ = Kind::Null;
    int64_t int_ = 0;
    double double_ = 0;
    std::string text_;
    Members members_;
    Items items_;
};

}
