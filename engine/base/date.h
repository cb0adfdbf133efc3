#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// A moment as a calendar shows it, in steps of 100 ns since the start of year 1. It doesn't know its time
// zone.
struct DateTime {
    static constexpr int64_t second = 10'000'000, day = 86400 * second;

    int64_t ticks = 0;

    static DateTime now(); // local
    static DateTime utcNow();
    static DateTime today();
    // Too large values run over: 31 June is 1 July.
    static DateTime of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    static DateTime sinceEpoch(int64_t seconds);
    // year-month-day, year/month/day or month/day/year, maybe with hour:minute:second; zeros in front may
    // miss.
    static std::optional<DateTime> parse(std::string_view text);

    int year() const;
    int month() const;
    int dayOfMonth() const;
    int dayOfYear() const;
    int dayOfWeek() const; // 0 is Sunday
    int hour() const { return static_cast<int>(ticks / (3600 * second) % 24); }
    int minute() const { return static_cast<int>(ticks / (60 * second) % 60); }
    int seconds() const { return static_cast<int>(ticks / second % 60); }
    int milliseconds() const { return static_cast<int>(ticks / 10'000 % 1000); }
    DateTime date() const { return {ticks - ticks % day}; }
    // Whole seconds since 1970 on the same calendar: from utcNow() in UTC, from now() in local time.
    int64_t secondsSinceEpoch() const;

    DateTime toLocal() const;
    DateTime toUtc() const;
    DateTime plusSeconds(double seconds) const;
    DateTime plusDays(int days) const { return {ticks + days * day}; }

    // y M d H m s stand for the parts, doubled ones are padded, f for digits of the second's fraction:
    // "yyyyMMdd", "MM/dd HH:mm:ss", "mm:ss.ffff", "y-M-d H:m:s". The default parses back.
    std::string text(std::string_view pattern = "MM/dd/yyyy HH:mm:ss") const;

    auto operator<=>(const DateTime&) const = default;
};

// In seconds.
double operator-(DateTime a, DateTime b);

// What the clock reads in UTC ticks; none is the system's clock. Headless runs give their virtual one.
void setClockSource(int64_t (*utcTicks)());
// It's that local time now, and the clock runs on from there.
void setClock(DateTime local);

// The local time in ticks, but never the same value twice: for names that must differ.
int64_t uniqueTicks();

}
