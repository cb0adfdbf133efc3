/*
 * Checks calendar arithmetic, patterns, parsing, time zones and the replaceable clock. Moments are
 * counted in ticks, ten million to a second, from the first day of year 1. The fixture fixes the
 * time zone before each test, because the local times expected here hold in that zone only. The
 * clock test puts the system clock back at its end.
 */
#include "engine/base/date.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

using namespace engine;

// Central European time: one hour ahead of UTC in winter, two from the last Sunday of March to the
// last Sunday of October. `tzset` makes the C library take up the changed variable.
struct Date : testing::Test {
    Date() {
        ::setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
        ::tzset();
    }
};

TEST_F(Date, KnowsItsParts) {
    const DateTime moment = DateTime::of(2024, 3, 7, 5, 6, 9);
    EXPECT_EQ(moment.ticks, 638453847690000000);
    EXPECT_EQ(moment.year() * 10000 + moment.month() * 100 + moment.dayOfMonth(), 20240307);
    // 31 days of January, 29 of February in a leap year, and 7.
    EXPECT_EQ(moment.dayOfYear(), 67);
    EXPECT_EQ(moment.dayOfWeek(), 4);
    EXPECT_EQ(moment.date(), DateTime::of(2024, 3, 7));
    EXPECT_EQ(DateTime::of(1969, 12, 31, 23).dayOfMonth(), 31) << "before 1970";
    // `of` carries what is too large: month 14 of 2023 is February 2024, whose 30th day is March
    // 1.
    EXPECT_EQ(DateTime::of(2023, 14, 30), DateTime::of(2024, 3, 1));
    EXPECT_EQ(DateTime::sinceEpoch(100).secondsSinceEpoch(), 100);
    EXPECT_EQ(moment.plusSeconds(-0.5) - moment, -0.5);
    EXPECT_EQ(DateTime{}.text("yyyy-MM-dd"), "0001-01-01");
}

TEST_F(Date, WritesAndReadsTexts) {
    // The extra ticks are 0.1234567 s. The pattern "ffff" cuts them to 1234 and does not round.
    const DateTime moment{DateTime::of(2024, 3, 7, 5, 6, 9).ticks + 1234567};
    const std::pair<const char*, const char*> cases[] = {{"yyyyMMdd", "20240307"},
                                                         {"MM/dd HH:mm:ss", "03/07 05:06:09"},
                                                         {"mm:ss.ffff", "06:09.1234"},
                                                         {"y-M-d H:m:s", "2024-3-7 5:6:9"},
                                                         {"yyyy-MM-dd HH:mm:ss", "2024-03-07 05:06:09"},
                                                         {"M月d日", "3月7日"}};
    for (const auto& [pattern, text] : cases) EXPECT_EQ(moment.text(pattern), text);

    const DateTime whole = DateTime::of(2024, 3, 7, 5, 6, 9);
    // The default text has no fraction, so what is read back is the whole second.
    EXPECT_EQ(DateTime::parse(moment.text()), whole);
    for (const char* text :
         {"2024-3-7 5:6:9", " 2024-03-07T05:06:09 ", "2024/03/07 05:06:09", "3/7/2024 5:06:09"})
        EXPECT_EQ(DateTime::parse(text), whole) << text;
    EXPECT_EQ(DateTime::parse("2024-03-07"), whole.date());
    EXPECT_EQ(DateTime::parse("2024-03-07 05:06:09.1234567"), moment);
    // Unlike `of`, parsing carries nothing over: month 13, hour 24 and February 29 of 2023 are
    // refused, as are mixed separators and trailing characters.
    for (const char* broken : {"", "2024", "2023-2-29", "2024-13-1", "2024-3-7 24:0:0", "2024-3-7 5",
                               "2024-3-7x", "2024--3-7", "2024-3/7", "99999999999-1-1", "2024-3-7 5:6:9.x"})
        EXPECT_EQ(DateTime::parse(broken), std::nullopt) << broken;
}

TEST_F(Date, ConvertsBetweenLocalAndUtc) {
    const DateTime winter = DateTime::of(2024, 1, 1, 0, 30), summer = DateTime::of(2024, 7, 1, 0, 30);
    // Half past midnight in winter is 23:30 the day before in UTC, here also the year before; in
    // summer it is 22:30.
    EXPECT_EQ(winter.toUtc(), DateTime::of(2023, 12, 31, 23, 30));
    EXPECT_EQ(summer.toUtc(), DateTime::of(2024, 6, 30, 22, 30));
    EXPECT_EQ(summer.toUtc().toLocal(), summer);
}

TEST_F(Date, TheClockCanBeSet) {
    // Static, so that the lambda can read it without a capture.
    static int64_t virtualTicks = 0;
    setClockSource([] { return virtualTicks; });
    setClock(DateTime::of(2026, 3, 7, 12));
    EXPECT_EQ(DateTime::now(), DateTime::of(2026, 3, 7, 12));
    virtualTicks += 90 * DateTime::second;
    EXPECT_EQ(DateTime::now().text("HH:mm:ss"), "12:01:30");
    // March 7 is still winter time, so UTC is one hour behind.
    EXPECT_EQ(DateTime::utcNow().text("HH:mm:ss"), "11:01:30");
    // The clock stands still between the two calls, yet the second must be greater.
    const int64_t first = uniqueTicks();
    EXPECT_GT(uniqueTicks(), first);
    // Null brings back the system clock and drops the time set above. The two readings may fall on
    // either side of a full second, hence the tolerance of 1.
    setClockSource(nullptr);
    EXPECT_NEAR(static_cast<double>(DateTime::utcNow().secondsSinceEpoch()),
                static_cast<double>(std::time(nullptr)), 1);
}
