/*
 * Turns texts, numbers and dates into one another without keeping any state; FormatNumbers alone
 * reads its separators from ConfigParams. Input that can't be read gives an empty string or a
 * default DateTime rather than an error, so callers must check for those values themselves.
 */
#include "game/track/data/string_util.h"

#include "game/track/data/config_params.h"

#include "engine/base/text.h"

#include <algorithm>

namespace game {

using engine::DateTime;

std::string StringUtil::EncodeTo64(std::string_view bytes) {
    return engine::toBase64(bytes);
}

std::string StringUtil::DecodeFrom64ToByteArray(std::string_view text) {
    return engine::fromBase64(text).value_or("");
}

// nextCharacter moves `at` past a whole character, so one of several bytes becomes a single
// question mark and the result can be shorter than the text.
std::string StringUtil::ASCIIGetBytes(std::string_view text) {
    std::string result;
    for (size_t at = 0; at < text.size();) {
        const char32_t character = engine::nextCharacter(text, at);
        result += character < 0x80 ? static_cast<char>(character) : '?';
    }
    return result;
}

// False means equal, as with a comparison that returns 0; EnumEquals negates it for that reason.
bool StringUtil::Compare(std::string_view a, std::string_view b, bool ignoreCase) {
    return ignoreCase ? !engine::equalIgnoringCase(a, b) : a != b;
}

std::string StringUtil::FromDateToString(DateTime date) {
    return date.text("d/M/y");
}

// "5/3/2024" splits into 5, 3 and 2024 and is passed on as year 2024, month 3, day 5.
DateTime StringUtil::FromStringToDate(std::string_view text) {
    const auto parts = engine::split(text, "/");
    if (parts.size() != 3) return {};
    const auto day = engine::parseInt(parts[0]), month = engine::parseInt(parts[1]),
               year = engine::parseInt(parts[2]);
    return day && month && year ? DateTime::of(*year, *month, *day) : DateTime();
}

std::string StringUtil::FormatNumbers(int32_t n) {
    const std::string& separator = ConfigParams::Instance().thousandsSeparator;
    if (n < 1000) return engine::str(n);
    // The lower groups are padded to three digits, or 1005 would lose its zeros: 1 and 005. Below,
    // 1234567 splits into 1, 234 and 567.
    if (n < 1000000) return engine::format("{0}{1}{2:000}", n / 1000, separator, n % 1000);
    return engine::format("{0}{1}{2:000}{3}{4:000}", n / 1000000, separator, n / 1000 % 1000, separator,
                          n % 1000);
}

std::string StringUtil::FormatNumbers(float x) {
    const int32_t whole = engine::toInt(x);
    // The fraction becomes a whole number of hundredths, padded to two digits: 3.0625 gives 3 and
    // 06.
    const int32_t rest = engine::toInt((x - static_cast<float>(whole)) * 100);
    return engine::format("{0}{1}{2:00}", whole, ConfigParams::Instance().decimalSeparator, rest);
}

// Keeps the order and the duplicates of `values`; each value is searched for from the start of
// validValues, so long lists are slow.
std::vector<std::string> StringUtil::FilterStringArray(const std::vector<std::string>& values,
                                                       const std::vector<std::string>& validValues) {
    std::vector<std::string> result;
    for (const std::string& value : values)
        if (std::find(validValues.begin(), validValues.end(), value) != validValues.end())
            result.push_back(value);
    return result;
}

// Strings that differ only in case count as equal and stay in the order they came in.
void StringUtil::SortStringArray(std::vector<std::string>& strings) {
    std::stable_sort(strings.begin(), strings.end(), [](const std::string& a, const std::string& b) {
        return engine::toLower(a) < engine::toLower(b);
    });
}

std::string StringUtil::ToString(engine::Vector3 v) {
    return engine::str("(", v.x, ", ", v.y, ", ", v.z, ")");
}

std::string StringUtil::ToString(engine::Quaternion q) {
    return engine::str("(", q.x, ", ", q.y, ", ", q.z, ", ", q.w, ")");
}

int32_t DateUtil::ConvertToInt32(DateTime date) {
    return static_cast<int32_t>(date.secondsSinceEpoch());
}

DateTime DateUtil::ConvertToDateTime(std::string_view text) {
    // The length picks the format and also keeps every substr below within the text. The
    // characters between the numbers aren't looked at.
    if (text.size() != 19 && text.size() != 10) return {};
    const auto number = [&](size_t at, size_t size) { return engine::parseInt(text.substr(at, size)); };
    const auto day = number(0, 2), month = number(3, 2), year = number(6, 4);
    if (!day || !month || !year) return {};
    if (text.size() == 10) return DateTime::of(*year, *month, *day);
    const auto hour = number(11, 2), minute = number(14, 2), second = number(17, 2);
    if (!hour || !minute || !second) return {};
    return DateTime::of(*year, *month, *day, *hour, *minute, *second);
}

DateTime DateUtil::GetNextDateOfDayOfWeek(DateTime from, int dayOfWeek) {
    // Adding 7 keeps the difference from going negative for days 0 to 6: from Wednesday (3) to
    // Monday (1) is 5 days. The same weekday gives 0, which becomes a full week.
    const int days = (dayOfWeek - from.dayOfWeek() + 7) % 7;
    return from.plusDays(days == 0 ? 7 : days);
}

}
