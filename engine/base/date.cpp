/*
 * Converts between ticks of 100 ns and calendar parts, text, Unix seconds and local time, and
 * provides the program's clock. Calendar work goes through std::chrono's day count, and time zones
 * through the C library. The clock is a replaceable source plus a shift: utcNow() adds the two,
 * and now(), today() and uniqueTicks() build on it. Source and shift are shared by the whole
 * program, and setting a new source drops the shift.
 */
#include "engine/base/date.h"

#include "engine/base/text.h"

#include <atomic>
#include <charconv>
#include <chrono>
#include <cmath>
#include <ctime>

namespace engine {
namespace {

namespace chrono = std::chrono;

constexpr int64_t epoch = 719162 * DateTime::day; // 1970-01-01

std::atomic<int64_t (*)()> source = nullptr;
std::atomic<int64_t> shift = 0;

int64_t readSource() {
    if (const auto read = source.load()) return read();
    const auto now = chrono::system_clock::now().time_since_epoch();
    return epoch + chrono::duration_cast<chrono::nanoseconds>(now).count() / 100;
}

// Both divisions give whole days since year 1, so their difference is days since 1970. Ticks must
// not be negative, as division would round those towards zero.
chrono::year_month_day calendar(int64_t ticks) {
    return chrono::sys_days(chrono::days(ticks / DateTime::day - epoch / DateTime::day));
}

int64_t ticksOf(chrono::sys_days date) {
    return epoch + date.time_since_epoch().count() * DateTime::day;
}

}

DateTime DateTime::utcNow() {
    return {readSource() + shift};
}
DateTime DateTime::now() {
    return utcNow().toLocal();
}
DateTime DateTime::today() {
    return now().date();
}

DateTime DateTime::of(int year, int month, int day, int hour, int minute, int second) {
    // Months are added before days, so both may run over: month 13 of 2023 is January 2024, and 31
    // June is 1 June plus 30 days, 1 July.
    const auto first = chrono::year(year) / 1 / 1 + chrono::months(month - 1);
    const int64_t seconds = hour * 3600ll + minute * 60ll + second;
    // The parameter `second` hides the constant here, hence the full name.
    return {ticksOf(chrono::sys_days(first) + chrono::days(day - 1)) + seconds * DateTime::second};
}

DateTime DateTime::sinceEpoch(int64_t seconds) {
    return {epoch + seconds * second};
}

int64_t DateTime::secondsSinceEpoch() const {
    const int64_t passed = ticks - epoch;
    // Rounds down before 1970 too: one tick before it, the division gives 0 and the correction
    // makes it -1. toLocal() relies on this when it adds the fraction back.
    return passed / second - (passed % second < 0);
}

int DateTime::year() const {
    return static_cast<int>(calendar(ticks).year());
}
int DateTime::month() const {
    return static_cast<int>(static_cast<unsigned>(calendar(ticks).month()));
}
int DateTime::dayOfMonth() const {
    return static_cast<int>(static_cast<unsigned>(calendar(ticks).day()));
}
int DateTime::dayOfYear() const {
    return static_cast<int>((date().ticks - of(year(), 1, 1).ticks) / day) + 1;
}
int DateTime::dayOfWeek() const {
    // Day 0, the first of year 1, is a Monday, hence the 1. For 1970-01-01 it's 719163 % 7 = 4, a
    // Thursday.
    return static_cast<int>((ticks / day + 1) % 7);
}

DateTime DateTime::toLocal() const {
    const std::time_t seconds = secondsSinceEpoch();
    std::tm local{};
    if (!::localtime_r(&seconds, &local)) return *this;
    return {
        of(local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min, local.tm_sec)
            .ticks +
        ticks % second};
}

DateTime DateTime::toUtc() const {
    std::tm local{};
    local.tm_year = year() - 1900;
    local.tm_mon = month() - 1;
    local.tm_mday = dayOfMonth();
    local.tm_hour = hour();
    local.tm_min = minute();
    local.tm_sec = seconds();
    // Lets mktime find out whether daylight saving time holds at that date.
    local.tm_isdst = -1;
    return {sinceEpoch(std::mktime(&local)).ticks + ticks % second};
}

DateTime DateTime::plusSeconds(double seconds) const {
    return {ticks + static_cast<int64_t>(std::llround(seconds * static_cast<double>(second)))};
}

double operator-(DateTime a, DateTime b) {
    return static_cast<double>(a.ticks - b.ticks) / static_cast<double>(DateTime::second);
}

std::string DateTime::text(std::string_view pattern) const {
    std::string result;
    for (size_t i = 0; i < pattern.size();) {
        const char letter = pattern[i];
        // A run of one letter is one part, and its length is the width. At the end of the pattern
        // the search finds nothing, so the size limits it.
        const size_t end = std::min(pattern.find_first_not_of(letter, i), pattern.size());
        const size_t width = end - i;
        i = end;
        int part = 0;
        switch (letter) {
        case 'y':
            part = year();
            break;
        case 'M':
            part = month();
            break;
        case 'd':
            part = dayOfMonth();
            break;
        case 'H':
            part = hour();
            break;
        case 'm':
            part = minute();
            break;
        case 's':
            part = seconds();
            break;
        case 'f':
            // Digits are cut, not rounded: 1234567 ticks with "ffff" give 1234. More than seven
            // letters still give seven digits.
            result += formatNumber(ticks % second, "0000000").substr(0, width);
            continue;
        default:
            result.append(width, letter);
            continue;
        }
        result += formatNumber(part, std::string(width, '0'));
    }
    return result;
}

std::optional<DateTime> DateTime::parse(std::string_view text) {
    const std::string clean = trim(text);
    const char* at = clean.data();
    const char* const end = at + clean.size();
    const auto number = [&](int& value) {
        const char* const from = at;
        const auto [stop, error] = std::from_chars(at, end, value);
        at = stop;
        // from_chars would take a minus sign, which no part of a date may have. With nothing read,
        // the first test fails before `from` is looked at, as it may be the end.
        return at != from && *from != '-' && error == std::errc();
    };
    const auto sign = [&](char wanted) { return at != end && *at == wanted && ++at; };

    int date[3], time[3]{};
    if (!number(date[0])) return {};
    const char separator = at != end ? *at : '\0';
    if ((separator != '-' && separator != '/') || !sign(separator) || !number(date[1]) || !sign(separator) ||
        !number(date[2]))
        return {};
    // With slashes the first number decides: 2024/5/6 begins with the year, while 5/6/2024 is 6
    // May. With dashes the year is always first.
    const bool isYearFirst = separator == '-' || date[0] > 12;
    const int year = date[isYearFirst ? 0 : 2], month = date[isYearFirst ? 1 : 0],
              day = date[isYearFirst ? 2 : 1];

    if (at != end) {
        if (!sign(' ') && !sign('T')) return {};
        if (!number(time[0]) || !sign(':') || !number(time[1])) return {};
        if (at != end && (!sign(':') || !number(time[2]))) return {};
    }
    int64_t fraction = 0;
    if (sign('.'))
        for (int64_t unit = second / 10; at != end && *at >= '0' && *at <= '9'; ++at, unit /= 10)
            fraction += (*at - '0') * unit;
    if (at != end) return {};

    const chrono::year_month_day checked{chrono::year(year), chrono::month(static_cast<unsigned>(month)),
                                         chrono::day(static_cast<unsigned>(day))};
    // of() would let wrong values run over, so they are turned away here. Month and day are also
    // tested as plain numbers, because chrono keeps them in a byte, where 257 could pass as 1.
    if (!checked.ok() || year < 1 || year > 9999 || month > 12 || day > 31 || time[0] > 23 || time[1] > 59 ||
        time[2] > 59)
        return {};
    return DateTime{of(year, month, day, time[0], time[1], time[2]).ticks + fraction};
}

void setClockSource(int64_t (*utcTicks)()) {
    source = utcTicks;
    shift = 0;
}

void setClock(DateTime local) {
    // Measured against the bare source, not utcNow(), so an earlier shift doesn't count twice.
    shift = local.toUtc().ticks - readSource();
}

int64_t uniqueTicks() {
    static std::atomic<int64_t> last = 0;
    int64_t before = last, next;
    // A failed exchange puts the newest value into `before`, and the loop tries again above it.
    // Two calls within tick 500 get 500 and 501, and the values keep rising even if the clock is
    // set back.
    do next = std::max(DateTime::now().ticks, before + 1);
    while (!last.compare_exchange_weak(before, next));
    return next;
}

}
