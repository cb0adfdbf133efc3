#include "engine/base/json.h"

#include "engine/base/text.h"

#include <nlohmann/json.hpp>

#include <cmath>
#include <unordered_map>

namespace engine {
namespace {

constexpr size_t deepest = 200;

// The last of several members with one name counts, in the place of the first.
void dropRepeated(Json::Members& members) {
    std::unordered_map<std::string_view, size_t> places;
    std::vector<size_t> repeated;
    for (size_t i = 0; i < members.size(); ++i) {
        const auto [place, isNew] = places.try_emplace(members[i].first, i);
        if (isNew) continue;
        members[place->second].second = std::move(members[i].second);
        repeated.push_back(i);
    }
    for (size_t i = repeated.size(); i-- > 0;)
        members.erase(members.begin() + static_cast<std::ptrdiff_t>(repeated[i]));
}

// Takes the parser's events. Broken or too deeply nested text ends the parse.
class Reader final : public nlohmann::json_sax<nlohmann::json> {
public:
    Json result;

    bool null() override { return add(Json()); }
    bool boolean(bool v) override { return add(v); }
    bool number_integer(int64_t v) override { return add(v); }
    bool number_unsigned(uint64_t v) override {
        return v <= INT64_MAX ? add(static_cast<int64_t>(v)) : add(static_cast<double>(v));
    }
    bool number_float(double v, const std::string&) override { return add(v); }
    bool string(std::string& v) override { return add(std::move(v)); }
    bool binary(binary_t&) override { return false; }
    bool start_object(size_t) override { return open(true); }
    bool start_array(size_t) override { return open(false); }
    bool key(std::string& v) override {
        levels_.back().key = std::move(v);
        return true;
    }
    bool end_object() override { return close(); }
    bool end_array() override { return close(); }
    bool parse_error(size_t, const std::string&, const nlohmann::json::exception&) override { return false; }

private:
    struct Level {
        bool isObject;
        std::string key;
        Json::Members members;
        Json::Items items;
    };
    std::vector<Level> levels_;

    bool open(bool isObject) {
        levels_.push_back({isObject, {}, {}, {}});
        return levels_.size() <= deepest;
    }
    bool close() {
        Level level = std::move(levels_.back());
        levels_.pop_back();
        if (!level.isObject) return add(Json::array(std::move(level.items)));
        dropRepeated(level.members);
        return add(Json::object(std::move(level.members)));
    }
    bool add(Json value) {
        if (levels_.empty())
            result = std::move(value);
        else if (levels_.back().isObject)
            levels_.back().members.emplace_back(std::move(levels_.back().key), std::move(value));
        else
            levels_.back().items.push_back(std::move(value));
        return true;
    }
};

void writeText(std::string& out, std::string_view text) {
    static constexpr char hex[] = "0123456789abcdef";
    out += '"';
    for (const char c : isUtf8(text) ? std::string(text) : cleanUtf8(text)) {
        switch (c) {
        case '"':
            out += "\\\"";
            break;
        case '\\':
            out += "\\\\";
            break;
        case '\n':
            out += "\\n";
            break;
        case '\r':
            out += "\\r";
            break;
        case '\t':
            out += "\\t";
            break;
        default:
            if (static_cast<uint8_t>(c) >= 0x20)
                out += c;
            else
                out += std::string("\\u00") + hex[c >> 4] + hex[c & 15];
        }
    }
    out += '"';
}

}

Json Json::parse(std::string_view text) {
    Reader reader;
    return nlohmann::json::sax_parse(text.begin(), text.end(), &reader) ? std::move(reader.result) : Json();
}

Json::Json(float v) : Json(parseDouble(exactText(v), v)) {}

Json Json::object(Members members) {
    Json result;
    result.kind_ = Kind::Object;
    result.members_ = std::move(members);
    return result;
}

Json Json::array(Items items) {
    Json result;
    result.kind_ = Kind::Array;
    result.items_ = std::move(items);
    return result;
}

void Json::write(std::string& out) const {
    switch (kind_) {
    case Kind::Null:
        out += "null";
        break;
    case Kind::Bool:
        out += int_ ? "true" : "false";
        break;
    case Kind::Int:
        out += std::to_string(int_);
        break;
    case Kind::Double:
        if (!std::isfinite(double_))
            out += "null";
        else if (std::trunc(double_) == double_ && std::abs(double_) < 1e15)
            out += std::to_string(std::llround(double_));
        else
            out += exactText(double_);
        break;
    case Kind::Text:
        writeText(out, text_);
        break;
    case Kind::Object:
        out += '{';
        for (const auto& [key, value] : members_) {
            if (&key != &members_.front().first) out += ',';
            writeText(out, key);
            out += ':';
            value.write(out);
        }
        out += '}';
        break;
    case Kind::Array:
        out += '[';
        for (const Json& item : items_) {
            if (&item != &items_.front()) out += ',';
            item.write(out);
        }
        out += ']';
        break;
    }
}

std::string Json::text() const {
    std::string result;
    write(result);
    return result;
}

bool Json::toBool(bool otherwise) const {
    return isBool() ? int_ != 0 : otherwise;
}
int32_t Json::toInt(int32_t otherwise) const {
    return parseInt(toText(), otherwise);
}
int64_t Json::toLong(int64_t otherwise) const {
    return isInt() ? int_ : parseLong(toText(), otherwise);
}
float Json::toFloat(float otherwise) const {
    return parseFloat(toText(), otherwise);
}
double Json::toDouble(double otherwise) const {
    return parseDouble(toText(), otherwise);
}

std::string Json::toText(std::string_view otherwise) const {
    if (isNull()) return std::string(otherwise);
    return isText() ? text_ : text();
}

const Json* Json::find(std::string_view key) const {
    for (const auto& member : members())
        if (member.first == key) return &member.second;
    return nullptr;
}

const Json& Json::operator[](std::string_view key) const {
    static const Json none;
    const Json* member = find(key);
    return member ? *member : none;
}

void Json::become(Kind kind) {
    if (kind_ == kind) return;
    *this = Json();
    kind_ = kind;
}

Json& Json::operator[](std::string_view key) {
    if (const Json* member = find(key)) return const_cast<Json&>(*member);
    become(Kind::Object);
    return members_.emplace_back(key, Json()).second;
}

void Json::remove(std::string_view key) {
    std::erase_if(members_, [&](const auto& member) { return member.first == key; });
}

void Json::push(Json item) {
    become(Kind::Array);
    items_.push_back(std::move(item));
}

}
