#pragma once

#include "engine/base/date.h"
#include "engine/base/describe.h"

#include <string>
#include <string_view>
#include <vector>

namespace game {

// Texts are bytes here, so the Base64 operations serve both.
struct StringUtil {
    static std::string EncodeTo64(std::string_view bytes);
    // Nothing for what is no Base64.
    static std::string DecodeFrom64ToByteArray(std::string_view text);
    static std::string DecodeFrom64(std::string_view text) { return DecodeFrom64ToByteArray(text); }
    // Every other character becomes a question mark.
    static std::string ASCIIGetBytes(std::string_view text);

    // True when they differ!
    static bool Compare(std::string_view a, std::string_view b, bool ignoreCase = true);
    // Day/month/year without zeros in front.
    static std::string GetTimeNow() { return FromDateToString(engine::DateTime::now()); }
    static std::string FromDateToString(engine::DateTime date);
    // The smallest date for any other text.
    static engine::DateTime FromStringToDate(std::string_view text);
    // 1,234,567; the billions stay with the millions.
    static std::string FormatNumbers(int32_t number);
    static std::string FormatNumbers(float number);

    template <class Enum> static bool EnumContainsString(std::string_view text, bool ignoreCase) {
        return engine::detail::namesOf<Enum>().find(text, ignoreCase) != nullptr;
    }
    template <class Enum> static bool EnumEquals(Enum value, std::string_view text, bool ignoreCase) {
        const auto* entry = engine::detail::namesOf<Enum>().find(static_cast<int64_t>(value));
        return entry && !Compare(entry->name, text, ignoreCase);
    }
    template <class Enum>
    static Enum GetEnumValueFromString(std::string_view text, Enum otherwise, bool ignoreCase) {
        const auto* entry = engine::detail::namesOf<Enum>().find(text, ignoreCase);
        return entry ? static_cast<Enum>(entry->value) : otherwise;
    }

    static std::vector<std::string> FilterStringArray(const std::vector<std::string>& values,
                                                      const std::vector<std::string>& validValues);
    static void SortStringArray(std::vector<std::string>& strings);
    static std::string ToString(engine::Vector3 v);
    static std::string ToString(engine::Quaternion q);
};

// Dates as seconds since 1970 on their own calendar, and as fixed texts.
struct DateUtil {
    static engine::DateTime ConvertToDateTime(int32_t secs) { return engine::DateTime::sinceEpoch(secs); }
    static int32_t ConvertToInt32(engine::DateTime date);
    // "05/03/2024 07:08:09" or the first half of it: the 5th of March. The smallest date for any other text.
    static engine::DateTime ConvertToDateTime(std::string_view text);
    static int32_t ConvertToInt32(std::string_view text) { return ConvertToInt32(ConvertToDateTime(text)); }
    static std::string ConvertToString(engine::DateTime date) { return date.text("dd/MM/yyyy"); }
    static std::string ConvertToString(int32_t secs) { return ConvertToString(ConvertToDateTime(secs)); }
    static std::string ConvertToStringWithSeconds(engine::DateTime date) {
        return date.text("dd/MM/yyyy HH:mm:ss");
    }
    static std::string ConvertToStringWithSeconds(int32_t secs) {
        return ConvertToStringWithSeconds(ConvertToDateTime(secs));
    }
    // Later than `from`; 0 is Sunday.
    static engine::DateTime GetNextDateOfDayOfWeek(engine::DateTime from, int dayOfWeek);
};

}
