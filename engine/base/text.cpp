/*
 * Turns values into text and back, and converts between UTF-8, UTF-16 and Base64. Numbers written
 * with a format pass through Decimal, a string of digits with a point, and are rounded and padded
 * as text; those without one go straight to std::to_chars. Number parsing trims blanks and then
 * needs the whole text to match, so a leftover character means no result. Code that looks at
 * letters reads with nextCharacter and writes with appendCharacter, and malformed input turns into
 * U+FFFD instead of stopping the work.
 */
#include "engine/base/text.h"

#include "engine/base/log.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <limits>

namespace engine {
namespace {

constexpr char32_t replacement = 0xFFFD;

bool isBlank(char c) {
    return c == ' ' || (c >= '\t' && c <= '\r');
}
bool isDigit(char c) {
    return c >= '0' && c <= '9';
}

// ---- numbers to text

const char* nameOfNonFinite(double v) {
    return std::isnan(v) ? "NaN" : v < 0 ? "-Infinity" : "Infinity";
}

// Writes up to `digits` significant digits without trailing zeros, and takes the exponent form for
// numbers too large or small for them: with 7 digits 0.1f gives 0.1 and 1e20 gives 1E+20.
void appendFloat(std::string& out, double v, int digits) {
    if (!std::isfinite(v)) {
        out += nameOfNonFinite(v);
        return;
    }
    std::array<char, 40> buffer;
    if (v == 0) v = 0; // no "-0"
    char* const end =
        std::to_chars(buffer.data(), buffer.data() + buffer.size(), v, std::chars_format::general, digits)
            .ptr;
    std::replace(buffer.data(), end, 'e', 'E');
    out.append(buffer.data(), end);
}

template <class T> void appendWhole(std::string& out, T v) {
    // 24 characters hold the longest 64-bit whole number and also the longest shortest form of a
    // double, which exactText writes through here.
    std::array<char, 24> buffer;
    out.append(buffer.data(), std::to_chars(buffer.data(), buffer.data() + buffer.size(), v).ptr);
}

// A decimal number: 0.DIGITS times ten to the `point`.
struct Decimal {
    bool isNegative = false;
    // 12.5 is digits "125" with point 2, and 0.05 is "5" with point -1.
    std::string digits;
    int point = 0;

    // Rounds to so many places behind the point, halves away from zero.
    void round(int places) {
        // `kept` is how many digits stay. At 0 the carry alone can make a digit, as when 0.5
        // rounds to 1; below 0 nothing but zero is left.
        const int kept = point + places;
        if (kept >= static_cast<int>(digits.size())) return;
        const bool isUp = kept >= 0 && digits[static_cast<size_t>(kept)] >= '5';
        digits.resize(static_cast<size_t>(std::max(kept, 0)));
        if (!isUp) return;
        // The carry runs through the nines: 99.9 to no places becomes "99", then "00", then "100"
        // with the point one further right.
        size_t i = digits.size();
        while (i > 0 && digits[i - 1] == '9') digits[--i] = '0';
        if (i > 0) {
            ++digits[i - 1];
        } else {
            digits.insert(0, 1, '1');
            ++point;
        }
    }
    char at(int place) const { // 0 is the first digit behind the point, -1 the one before it
        const int i = point + place;
        return i >= 0 && i < static_cast<int>(digits.size()) ? digits[static_cast<size_t>(i)] : '0';
    }
    bool isZero() const { return digits.find_first_not_of('0') == std::string::npos; }
};

// Takes the digits from the scientific form: 12.5 at 3 digits is 1.25e+01, which gives "125" and
// exponent 1. The point is one more than the exponent, since Decimal has no digit before it.
Decimal decimalOf(double v, int digits) {
    std::array<char, 40> buffer;
    const char* const end = std::to_chars(buffer.data(), buffer.data() + buffer.size(), std::abs(v),
                                          std::chars_format::scientific, digits - 1)
                                .ptr;
    const char* const exponent = std::find(buffer.data(), const_cast<char*>(end), 'e');
    Decimal result{v < 0, {}, 0};
    for (const char* c = buffer.data(); c != exponent; ++c)
        if (isDigit(*c)) result.digits += *c;
    // from_chars takes no plus sign, so it is skipped; a minus stays.
    std::from_chars(exponent + (exponent[1] == '+' ? 2 : 1), end, result.point);
    ++result.point;
    return result;
}

struct NumberFormat {
    int whole = 1; // digits before the point, at least
    int places = 0;
    bool isGrouped = false;
    bool isCut = false; // whole numbers only: a fraction is dropped, not rounded
};

// D2, N0, 00, 0.00
std::optional<NumberFormat> parseNumberFormat(std::string_view text) {
    NumberFormat result;
    const char kind = text.empty() ? '\0' : text.front();
    if (kind == 'D' || kind == 'd' || kind == 'N' || kind == 'n') {
        const bool isGrouped = kind == 'N' || kind == 'n';
        int count = isGrouped ? 2 : 1;
        text.remove_prefix(1);
        // At most two digits keep the count below 100. Without a count the default stands: N means
        // N2 and D means D1.
        if (text.size() > 2 || !std::all_of(text.begin(), text.end(), isDigit)) return {};
        if (!text.empty()) std::from_chars(text.data(), text.data() + text.size(), count);
        if (isGrouped) return NumberFormat{1, count, true, false};
        return NumberFormat{std::max(count, 1), 0, false, true};
    }
    const size_t point = std::min(text.find('.'), text.size());
    const std::string_view whole = text.substr(0, point),
                           places = text.substr(std::min(point + 1, text.size()));
    const auto isZeros = [](std::string_view part) {
        return part.find_first_not_of('0') == std::string_view::npos;
    };
    // The zeros are a picture of the number: 00.0 asks for at least two whole digits and exactly
    // one place. The whole part can't be left out.
    if (whole.empty() || !isZeros(whole) || !isZeros(places) || text.size() > 60) return {};
    return NumberFormat{static_cast<int>(whole.size()), static_cast<int>(places.size()), false, false};
}

void appendDecimal(std::string& out, Decimal number, const NumberFormat& format) {
    if (format.isCut)
        number.digits.resize(
            static_cast<size_t>(std::clamp(number.point, 0, static_cast<int>(number.digits.size()))));
    else
        number.round(format.places);
    // Decided after rounding, so that -0.004 with two places gives 0.00 and not -0.00.
    if (number.isNegative && !number.isZero()) out += '-';
    for (int place = -std::max(format.whole, number.point); place < 0; ++place) {
        out += number.at(place);
        // Minus `place + 1` is the number of whole digits still to come: 1234567 gets commas after
        // places -7 and -4, giving 1,234,567.
        if (format.isGrouped && place < -1 && (place + 1) % 3 == 0) out += ',';
    }
    if (format.places > 0) out += '.';
    for (int place = 0; place < format.places; ++place) out += number.at(place);
}

// ---- text to numbers

template <class T> std::optional<T> parseWhole(std::string_view text) {
    text = withoutBlanks(text);
    // from_chars refuses a plus sign, so it is taken off here; the check behind it keeps "+-5"
    // from passing as -5.
    if (text.starts_with('+')) {
        text.remove_prefix(1);
        if (text.starts_with('-')) return {};
    }
    T result{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), result);
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return result;
}

template <class T> std::optional<T> parseReal(std::string_view text) {
    text = withoutBlanks(text);
    const bool isNegative = text.starts_with('-');
    if (isNegative || text.starts_with('+')) text.remove_prefix(1);
    if (text.empty()) return {};
    const T sign = isNegative ? T(-1) : T(1);
    if (text == "Infinity") return sign * std::numeric_limits<T>::infinity();
    if (text == "NaN") return std::numeric_limits<T>::quiet_NaN();
    // from_chars would also take "inf", "nan" and a second minus sign; asking for a digit or a
    // point shuts them out.
    if (!isDigit(text.front()) && text.front() != '.') return {};
    T result{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), result);
    if (end != text.data() + text.size()) return {};
    if (error == std::errc()) return sign * result;
    // Too small for the type is zero, too large is an error: the exponent tells them apart.
    const size_t exponent = text.find_first_of("eE");
    const bool isSmall = exponent != std::string_view::npos ? text.substr(exponent + 1).starts_with('-')
                                                            : text.front() == '0' || text.front() == '.';
    // For a float, 1e-50 gives 0 while 1e50 gives no result.
    if (error == std::errc::result_out_of_range && isSmall) return sign * T(0);
    return {};
}

// ---- letters

// Upper-case letters with their lower-case ones: `distance` on, or every second character when it is 1.
struct Letters {
    char32_t first, last;
    int distance;
};
constexpr Letters letters[] = {
    {'A', 'Z', 32},     {0xC0, 0xD6, 32},   {0xD8, 0xDE, 32},     {0x100, 0x12E, 1},   {0x132, 0x136, 1},
    {0x139, 0x147, 1},  {0x14A, 0x176, 1},  {0x178, 0x178, -121}, {0x179, 0x17D, 1},   {0x386, 0x386, 38},
    {0x388, 0x38A, 37}, {0x38C, 0x38C, 64}, {0x38E, 0x38F, 63},   {0x391, 0x3A1, 32},  {0x3A3, 0x3AB, 32},
    {0x400, 0x40F, 80}, {0x410, 0x42F, 32}, {0x460, 0x480, 1},    {0x48A, 0x4BE, 1},   {0x4C0, 0x4C0, 15},
    {0x4C1, 0x4CD, 1},  {0x4D0, 0x52E, 1},  {0x1E00, 0x1E94, 1},  {0x1EA0, 0x1EFE, 1},
};

// Works out the upper-case letter of the supposed pair and tests whether it lies in the range. To
// upper case, 'a' is 97, less 32 is 65, which is within A to Z. A negative distance relies on
// unsigned arithmetic wrapping around. Characters in no range come back unchanged.
char32_t changeCase(char32_t c, bool isUp) {
    for (const Letters& range : letters) {
        const char32_t distance = static_cast<char32_t>(range.distance);
        const char32_t upper = isUp ? c - distance : c;
        if (upper < range.first || upper > range.last) continue;
        // Where cases alternate, only every second place is an upper-case letter: going up, 0x101
        // leads to 0x100, but 0x102 would lead to 0x101 and is passed over.
        if (range.distance == 1 && (upper - range.first) % 2 != 0) continue;
        return isUp ? upper : c + distance;
    }
    return c;
}

std::string changeCase(std::string_view text, bool isUp) {
    std::string result;
    result.reserve(text.size());
    for (size_t i = 0; i < text.size();) appendCharacter(result, changeCase(nextCharacter(text, i), isUp));
    return result;
}

}

void TextPart::appendTo(std::string& out) const {
    switch (kind_) {
    case Kind::Text:
        out += text_;
        break;
    case Kind::Character:
        out += character_;
        break;
    case Kind::Bool:
        out += signed_ ? "True" : "False";
        break;
    case Kind::Signed:
        appendWhole(out, signed_);
        break;
    case Kind::Unsigned:
        appendWhole(out, static_cast<uint64_t>(signed_));
        break;
    case Kind::Float:
        appendFloat(out, float_, 7);
        break;
    case Kind::Double:
        appendFloat(out, float_, 15);
        break;
    }
}

// Gives false, with `out` untouched, for a format it can't read. Text, characters, bools,
// infinities and NaN are written plainly, but even for them the format must be a known one.
bool TextPart::appendTo(std::string& out, std::string_view numberFormat) const {
    const auto format = parseNumberFormat(numberFormat);
    if (!format) return false;
    Decimal number;
    switch (kind_) {
    case Kind::Signed: {
        number.isNegative = signed_ < 0;
        const auto value = static_cast<uint64_t>(signed_);
        // Negating as unsigned also works for the smallest int64_t, whose magnitude no int64_t can
        // hold.
        appendWhole(number.digits, signed_ < 0 ? 0 - value : value);
        number.point = static_cast<int>(number.digits.size());
        break;
    }
    case Kind::Unsigned:
        appendWhole(number.digits, static_cast<uint64_t>(signed_));
        number.point = static_cast<int>(number.digits.size());
        break;
    case Kind::Float:
    case Kind::Double:
        if (std::isfinite(float_)) {
            number = decimalOf(float_, kind_ == Kind::Float ? 7 : 15);
            break;
        }
        [[fallthrough]];
    default:
        appendTo(out);
        return true;
    }
    appendDecimal(out, std::move(number), *format);
    return true;
}

std::string joinParts(std::initializer_list<TextPart> parts) {
    std::string result;
    for (const TextPart& part : parts) part.appendTo(result);
    return result;
}

// Puts parts in place of "{0}" or, with a number format, "{0:00}"; doubled braces stand for single
// ones. "{0}/{1:00}" with 3 and 7 gives 3/07. A broken pattern is logged and returned as it is,
// and what was built so far is dropped.
std::string formatParts(std::string_view pattern, std::initializer_list<TextPart> parts) {
    const auto broken = [&] {
        logError(str("broken text format: ", pattern));
        return std::string(pattern);
    };
    std::string result;
    for (size_t i = 0; i < pattern.size(); ++i) {
        const char c = pattern[i];
        if (c != '{' && c != '}') {
            result += c;
            continue;
        }
        if (i + 1 < pattern.size() && pattern[i + 1] == c) {
            result += c;
            ++i;
            continue;
        }
        const size_t end = pattern.find('}', i);
        if (c == '}' || end == std::string_view::npos) return broken();
        const std::string_view item = pattern.substr(i + 1, end - i - 1);
        const size_t colon = std::min(item.find(':'), item.size());
        const auto index = parseWhole<uint32_t>(item.substr(0, colon));
        if (!index) return broken();
        // An index beyond the parts leaves the item standing in the text and doesn't count as
        // broken.
        if (*index >= parts.size())
            result += pattern.substr(i, end - i + 1);
        else if (colon + 1 >= item.size())
            parts.begin()[*index].appendTo(result);
        else if (!parts.begin()[*index].appendTo(result, item.substr(colon + 1)))
            return broken();
        i = end;
    }
    return result;
}

std::string formatNumber(TextPart number, std::string_view numberFormat) {
    std::string result;
    if (!number.appendTo(result, numberFormat)) {
        logError(str("unknown number format: ", numberFormat));
        number.appendTo(result);
    }
    return result;
}

// Gives the shortest text that reads back as the same float. Infinities and NaN get the names that
// parseReal knows, and unlike appendFloat this keeps the sign of -0.
std::string exactText(float v) {
    if (!std::isfinite(v)) return nameOfNonFinite(v);
    std::string result;
    appendWhole(result, v);
    return result;
}

std::string exactText(double v) {
    if (!std::isfinite(v)) return nameOfNonFinite(v);
    std::string result;
    appendWhole(result, v);
    return result;
}

std::optional<int32_t> parseInt(std::string_view text) {
    return parseWhole<int32_t>(text);
}
std::optional<int64_t> parseLong(std::string_view text) {
    return parseWhole<int64_t>(text);
}
std::optional<float> parseFloat(std::string_view text) {
    return parseReal<float>(text);
}
std::optional<double> parseDouble(std::string_view text) {
    return parseReal<double>(text);
}
int32_t parseInt(std::string_view text, int32_t otherwise) {
    return parseInt(text).value_or(otherwise);
}
int64_t parseLong(std::string_view text, int64_t otherwise) {
    return parseLong(text).value_or(otherwise);
}
float parseFloat(std::string_view text, float otherwise) {
    return parseFloat(text).value_or(otherwise);
}
double parseDouble(std::string_view text, double otherwise) {
    return parseDouble(text).value_or(otherwise);
}

// Gives one part more than it finds separators, empty parts included: "a,,b" gives "a", "" and
// "b". An empty text gives one empty part, an empty separator the whole text.
std::vector<std::string> split(std::string_view text, std::string_view separator) {
    std::vector<std::string> parts;
    size_t from = 0;
    while (!separator.empty()) {
        const size_t at = text.find(separator, from);
        if (at == std::string_view::npos) break;
        parts.emplace_back(text.substr(from, at - from));
        from = at + separator.size();
    }
    parts.emplace_back(text.substr(from));
    return parts;
}

// The result looks into the memory of `text` and must not outlive it.
std::string_view withoutBlanks(std::string_view text) {
    while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
    while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);
    return text;
}
std::string trim(std::string_view text) {
    return std::string(withoutBlanks(text));
}
bool contains(std::string_view text, std::string_view part) {
    return text.find(part) != std::string_view::npos;
}

// Goes from left to right and doesn't search what it put in: with "aa" replaced by "b", "aaa"
// becomes "ba".
std::string replaceAll(std::string_view text, std::string_view part, std::string_view with) {
    return part.empty() ? std::string(text) : join(split(text, part), with);
}

std::string toLower(std::string_view text) {
    return changeCase(text, false);
}
std::string toUpper(std::string_view text) {
    return changeCase(text, true);
}

bool equalIgnoringCase(std::string_view a, std::string_view b) {
    size_t i = 0, k = 0;
    while (i < a.size() && k < b.size())
        if (changeCase(nextCharacter(a, i), false) != changeCase(nextCharacter(b, k), false)) return false;
    return i == a.size() && k == b.size();
}

// Reads one character and moves `at` past it, by at least one byte even on malformed input, so
// that loops over a text come to an end. Callers make sure that `at` is inside the text. For C3 A9
// the lead gives 3 and the next byte 0x29, together 0xE9.
char32_t nextCharacter(std::string_view text, size_t& at) {
    const auto byte = [&](size_t i) -> uint32_t {
        // Reading past the end gives 0, which is no continuation byte, so a text cut off inside a
        // character ends in U+FFFD.
        return i < text.size() ? static_cast<uint8_t>(text[i]) : 0;
    };
    const uint32_t lead = byte(at++);
    if (lead < 0x80) return lead;
    const int more = lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : 1;
    // Below 0xC2 are continuation bytes and leads of needlessly long forms; above 0xF4 a character
    // would exceed 0x10FFFF.
    if (lead < 0xC2 || lead > 0xF4) return replacement;
    char32_t result = lead & (0x3Fu >> more);
    for (int i = 0; i < more; ++i) {
        const uint32_t next = byte(at);
        // No longer form than needed, no surrogate, nothing above the last character.
        const bool isWrong = i == 0 && ((lead == 0xE0 && next < 0xA0) || (lead == 0xED && next > 0x9F) ||
                                        (lead == 0xF0 && next < 0x90) || (lead == 0xF4 && next > 0x8F));
        // The byte that doesn't fit isn't consumed, since it may begin the next character.
        if ((next & 0xC0) != 0x80 || isWrong) return replacement;
        result = result << 6 | (next & 0x3F);
        ++at;
    }
    return result;
}

void appendCharacter(std::string& out, char32_t c) {
    if (c > 0x10FFFF || (c >= 0xD800 && c < 0xE000)) c = replacement;
    if (c < 0x80) {
        out += static_cast<char>(c);
        return;
    }
    const int more = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
    // The shifted mask gives C0, E0 or F0 for one, two or three following bytes: 0x20AC becomes E2
    // 82 AC.
    out += static_cast<char>((0xFF00u >> (more + 1) & 0xFF) | c >> (6 * more));
    for (int i = more - 1; i >= 0; --i) out += static_cast<char>(0x80 | (c >> (6 * i) & 0x3F));
}

bool isUtf8(std::string_view bytes) {
    for (size_t i = 0; i < bytes.size();) {
        const size_t from = i;
        // A U+FFFD that really stands in the text decodes to the same value, so the bytes just
        // read are compared with its encoding.
        if (nextCharacter(bytes, i) == replacement && bytes.substr(from, i - from) != "\xEF\xBF\xBD")
            return false;
    }
    return true;
}

std::string cleanUtf8(std::string_view bytes) {
    std::string result;
    result.reserve(bytes.size());
    for (size_t i = 0; i < bytes.size();) {
        const size_t from = i;
        while (i < bytes.size() && static_cast<uint8_t>(bytes[i]) < 0x80) ++i;
        result.append(bytes, from, i - from);
        if (i < bytes.size()) appendCharacter(result, nextCharacter(bytes, i));
    }
    return result;
}

std::u16string toUtf16(std::string_view text) {
    std::u16string result;
    for (size_t i = 0; i < text.size();) {
        char32_t c = nextCharacter(text, i);
        if (c >= 0x10000) {
            // This leaves 20 bits, ten for each half of the pair: 0x1F600 becomes D83D DE00.
            c -= 0x10000;
            result += static_cast<char16_t>(0xD800 | c >> 10);
            c = 0xDC00 | (c & 0x3FF);
        }
        result += static_cast<char16_t>(c);
    }
    return result;
}

std::string fromUtf16(std::u16string_view units) {
    std::string result;
    for (size_t i = 0; i < units.size(); ++i) {
        char32_t c = units[i];
        const bool isPair =
            c >= 0xD800 && c < 0xDC00 && i + 1 < units.size() && (units[i + 1] & 0xFC00) == 0xDC00;
        if (isPair) c = 0x10000 + ((c & 0x3FF) << 10 | (units[++i] & 0x3FF));
        // A surrogate without its partner arrives here as it is and is written as U+FFFD.
        appendCharacter(result, c);
    }
    return result;
}

constexpr std::string_view base64 = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

// Three bytes make four characters. Bytes missing from the last group count as 0, and '=' fills
// the characters that no byte reaches: "M" gives "TQ==".
std::string toBase64(std::string_view bytes) {
    std::string result;
    result.reserve((bytes.size() + 2) / 3 * 4);
    for (size_t i = 0; i < bytes.size(); i += 3) {
        uint32_t group = 0;
        for (size_t k = i; k < i + 3; ++k)
            group = group << 8 | (k < bytes.size() ? static_cast<uint8_t>(bytes[k]) : 0);
        for (size_t k = 0; k < 4; ++k)
            result += i + k <= bytes.size() ? base64[group >> (18 - 6 * k) & 63] : '=';
    }
    return result;
}

std::optional<std::string> fromBase64(std::string_view text) {
    static const std::array<int8_t, 256> values = [] {
        std::array<int8_t, 256> table;
        table.fill(-1);
        for (size_t i = 0; i < base64.size(); ++i)
            table[static_cast<uint8_t>(base64[i])] = static_cast<int8_t>(i);
        return table;
    }();
    std::string result;
    result.reserve(text.size() / 4 * 3);
    uint32_t group = 0;
    int count = 0, fill = 0;
    for (const char c : text) {
        if (isBlank(c)) continue;
        const int value = c == '=' ? 0 : values[static_cast<uint8_t>(c)];
        fill += c == '=';
        // Padding may stand only in the third and fourth place of a group. `fill` isn't reset
        // after a group, so nothing but blanks can follow a padded one.
        if (value < 0 || (fill > 0 && (c != '=' || fill > 2 || count < 2))) return {};
        group = group << 6 | static_cast<uint32_t>(value);
        if (++count < 4) continue;
        for (int i = 0; i < 3 - fill; ++i) result += static_cast<char>(group >> (16 - 8 * i));
        group = 0;
        count = 0;
    }
    // An unfinished group means no result, while an empty text gives an empty string.
    if (count != 0) return {};
    return result;
}

}
