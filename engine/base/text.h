#pragma once

#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// Texts are UTF-8 in std::string, bytes too. Nothing here depends on the system's locale.
namespace engine {

template <class T>
concept WholeNumber = std::integral<T> && !std::same_as<T, char> && !std::same_as<T, bool>;
template <class T>
concept NamedEnum = std::is_enum_v<T> && requires(T* e) {
    enumNames(e);
};

// One piece of `str` or argument of `format`. Lives only during the call.
class TextPart {
public:
    TextPart(std::string_view v) : kind_(Kind::Text), text_(v) {}
    TextPart(const std::string& v) : kind_(Kind::Text), text_(v) {}
    TextPart(const char* v) : kind_(Kind::Text), text_(v ? std::string_view(v) : std::string_view()) {}
    TextPart(std::same_as<char> auto v) : kind_(Kind::Character), character_(v) {}
    TextPart(std::same_as<bool> auto v) : kind_(Kind::Bool), signed_(v) {}
    TextPart(WholeNumber auto v)
        : kind_(std::is_signed_v<decltype(v)> ? Kind::Signed : Kind::Unsigned),
          signed_(static_cast<int64_t>(v)) {}
    TextPart(std::same_as<float> auto v) : kind_(Kind::Float), float_(v) {}
    TextPart(std::same_as<double> auto v) : kind_(Kind::Double), float_(v) {}
    // A described enum reads as its member's name.
    TextPart(NamedEnum auto v) : kind_(Kind::Signed), signed_(static_cast<int64_t>(v)) {
        if (const auto* entry = enumNames(static_cast<decltype(v)*>(nullptr)).find(signed_)) {
            kind_ = Kind::Text;
            text_ = entry->name;
        }
    }

    void appendTo(std::string& out) const;
    // With what follows the colon of "{0:D2}". False: no such number format.
    bool appendTo(std::string& out, std::string_view numberFormat) const;

private:
    enum class Kind : uint8_t { Text, Character, Bool, Signed, Unsigned, Float, Double };
    Kind kind_;
    union {
        std::string_view text_;
        char character_;
        int64_t signed_;
        double float_;
    };
};

std::string joinParts(std::initializer_list<TextPart> parts);
std::string formatParts(std::string_view pattern, std::initializer_list<TextPart> parts);

// The parts as the player reads them, one after the other: 5, 2.5, 0.3333333 (a float has at most 7
// significant digits, a double 15), True.
template <class... T> std::string str(const T&... parts) {
    return joinParts({TextPart(parts)...});
}

// Fills a pattern that may come from a table or template: {0}, {0:D2}, {0:00}, {0:N0}, {0:0.00}, {{ and }}.
// An index without argument stays as it is; a broken pattern is logged and comes back unchanged.
template <class... T> std::string format(std::string_view pattern, const T&... parts) {
    return formatParts(pattern, {TextPart(parts)...});
}

// A number by one of the formats above: formatNumber(2.345f, "0.00") is "2.35". Halves go away from zero.
std::string formatNumber(TextPart number, std::string_view numberFormat);

// The shortest text that reads back to the same value, for stored data.
std::string exactText(float v);
std::string exactText(double v);

// Blanks around, one sign, decimal digits, in range of the type: anything else gives none, or the default.
std::optional<int32_t> parseInt(std::string_view text);
std::optional<int64_t> parseLong(std::string_view text);
std::optional<float> parseFloat(std::string_view text);
std::optional<double> parseDouble(std::string_view text);
int32_t parseInt(std::string_view text, int32_t otherwise);
int64_t parseLong(std::string_view text, int64_t otherwise);
float parseFloat(std::string_view text, float otherwise);
double parseDouble(std::string_view text, double otherwise);

// Keeps empty parts: "a##b" has three, "" has one.
std::vector<std::string> split(std::string_view text, std::string_view separator);
std::string trim(std::string_view text);
std::string_view withoutBlanks(std::string_view text); // the same, as a part of `text`
bool contains(std::string_view text, std::string_view part);
std::string replaceAll(std::string_view text, std::string_view part, std::string_view with);

template <class List> std::string join(const List& list, std::string_view separator) {
    std::string result;
    bool isFirst = true;
    for (const auto& entry : list) {
        if (!isFirst) result += separator;
        isFirst = false;
        TextPart(entry).appendTo(result);
    }
    return result;
}

// Latin, Greek and Cyrillic letters.
std::string toLower(std::string_view text);
std::string toUpper(std::string_view text);
bool equalIgnoringCase(std::string_view a, std::string_view b);

bool isUtf8(std::string_view bytes);
// Every invalid sequence becomes U+FFFD.
std::string cleanUtf8(std::string_view bytes);
// UTF-16 code units, as some hashes and lengths count them.
std::u16string toUtf16(std::string_view text);
std::string fromUtf16(std::u16string_view units);
// Reads the character at `at` and moves behind it; U+FFFD for an invalid sequence.
char32_t nextCharacter(std::string_view text, size_t& at);
void appendCharacter(std::string& out, char32_t character);

std::string toBase64(std::string_view bytes);
// None when the text is no Base64. Line breaks and blanks are skipped.
std::optional<std::string> fromBase64(std::string_view text);

}
