/*
 * Turns a text of epoch seconds into a local date or a rough age in Chinese. Both parse it into a
 * local moment first; the age is then picked from a table of spans.
 */
#include "game/presentation/scripts/timestap_util.h"

#include "engine/base/date.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

#include <cmath>

namespace game {

using engine::DateTime;

DESCRIBE(TimestapUtil, void, METHODS(getTime, DateStringFromNow))

static std::optional<DateTime> MomentOf(const std::string& time) {
    const auto seconds = engine::parseLong(time);
    if (!seconds) return {};
    return DateTime::sinceEpoch(*seconds).toLocal();
}

std::string TimestapUtil::getTime(const std::string& time) {
    const auto moment = MomentOf(time);
    if (!moment) return {};
    engine::logInfo(moment->text());
    return moment->text("MM月dd日 HH时mm分");
}

std::string TimestapUtil::DateStringFromNow(const std::string& dt) {
    const auto moment = MomentOf(dt);
    if (!moment) return {};
    constexpr double minute = 60, hour = 60 * minute, day = 24 * hour;
    struct Span {
        double seconds;
        const char* text;
        double unit; // 0: the text says how many
    };
    // Must stay sorted from long to short, since the first span exceeded wins: 20 days are past 14
    // but not 30 and give "2周前".
    constexpr Span spans[] = {{90 * day, "3个月前", 0},  {60 * day, "2个月前", 0},
                              {30 * day, "1个月前", 0},  {14 * day, "2周前", 0},
                              {7 * day, "1周前", 0},     {day, "{0}天前", day},
                              {hour, "{0}小时前", hour}, {minute, "{0}分钟前", minute}};
    const double passed = DateTime::now() - *moment;
    for (const Span& span : spans) {
        // Exactly one span isn't enough: 3600 seconds pass over the hour and give "60分钟前".
        if (passed <= span.seconds) continue;
        if (span.unit == 0) return span.text;
        // The cast rounds down: 7300 / 3600 gives 2, so "2小时前".
        return engine::format(span.text, static_cast<int64_t>(passed / span.unit));
    }
    // At least 1, also for a moment in the future, where passed is negative.
    return engine::format("{0}秒前", std::max<int64_t>(static_cast<int64_t>(passed), 1));
}

}
