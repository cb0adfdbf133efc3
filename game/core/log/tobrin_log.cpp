/*
 * Joins rendered values into one line, which goes to the tool view and then to the engine log of
 * its level. The first value serves as a pattern if it holds {0}; otherwise all are listed in
 * brackets.
 */
#include "game/core/log/tobrin_log.h"

#include "game/core/widgets/tobrin_tool_view.h"

#include "engine/base/date.h"

#include <algorithm>
#include <utility>

namespace game {
namespace {

constexpr size_t mostFormatted = 10;

std::string strBuild; // keeps its room from line to line

void appendLine(std::string& line, std::initializer_list<std::string> values) {
    const std::string& head = *values.begin();
    // The limit is the pattern and nine arguments. Longer calls are listed even with {0}, and a
    // text with just {1} is no pattern.
    const bool isFormat =
        values.size() <= mostFormatted && (engine::contains(head, "{0}") || engine::contains(head, "｛0｝"));
    // There is nothing to fill in, so {0} stays in the text.
    if (isFormat && values.size() == 1) {
        line += head;
    } else if (isFormat) {
        const std::string pattern = engine::replaceAll(engine::replaceAll(head, "｛", "{"), "｝", "}");
        const auto at = [&](size_t i) {
            // Missing arguments become empty: "{0} of {1}" with just 2 gives "2 of ".
            return i < values.size() ? std::string_view(values.begin()[i]) : "";
        };
        line += engine::format(pattern, at(1), at(2), at(3), at(4), at(5), at(6), at(7), at(8), at(9));
    } else {
        for (const std::string& value : values) {
            if (&value != values.begin()) line += ", ";
            line += '(';
            line += value;
            line += ')';
        }
    }
}

}

void TobrinLog::writeLine(engine::LogKind level, std::initializer_list<std::string> values) {
    // Taken away meanwhile: whoever hears of the line may log one too.
    std::string line = std::exchange(strBuild, {});
    // The string still holds the line before.
    line.clear();
    appendLine(line, values);
    if (hasTime) line += "[时间: " + engine::DateTime::now().text("mm:ss.ffff") + "]";
    TobrinToolView::Log(line);
    if (level == engine::LogKind::Error)
        engine::logGame(line);
    else if (level == engine::LogKind::Warning)
        engine::logWarning(line);
    else
        engine::logInfo(line);
    // Gives the string back for the next line, in place of one that a nested call may have left.
    strBuild = std::move(line);
}

}
