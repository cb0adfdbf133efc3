/*
 * Draws a debug tool bar in immediate mode: each onGui call sets the style and draws the one page
 * that type selects, and the buttons of a page change type to move on. Show creates the view,
 * onWake registers it in instance, and the static Log passes lines through instance to the buffer
 * that the log page prints. The other pages set the time scale and add or destroy a TobrinFPS on
 * the same object.
 */
#include "game/core/widgets/tobrin_tool_view.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/widgets/tobrin_fps.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/input/screen.h"
#include "engine/scene/frame.h"
#include "engine/ui/gui.h"
#include "engine/ui/text_layout.h"

namespace game {

using engine::str;
namespace gui = engine::gui;

DESCRIBE_ENUM(ToolViewType, TOOL, LOG, TIME_SCALE, FPS)
DESCRIBE(TobrinToolView, engine::Component,
         FIELDS(type, btnW, btnH, fontSize, isToolMini, logCount, logLenght, logFindStr, scrollVec, fpsObj)
             METHODS(Show, LogSelf, logText))

void TobrinToolView::Show() {
    // onWake of the new component sets instance, so a second call finds it and creates nothing.
    if (!instance) engine::SceneObject::create("TobrinLogView").add<TobrinToolView>();
}

void TobrinToolView::Log(std::string_view line) {
    if (instance) instance->LogSelf(line);
}

void TobrinToolView::LogSelf(std::string_view text) {
    // The filter works when a line arrives, not when it is drawn: a rejected line takes no number
    // and doesn't return once the filter is cleared. Empty text passes.
    if (!logFindStr.empty() && !text.empty() && !engine::contains(text, logFindStr)) return;
    // Trimming comes before appending, so the newest line stays whole. At the default of 8192, a
    // buffer of 8200 units loses its oldest 4096 and keeps 4104, and the first line left may be
    // cut in the middle.
    if (logStr.size() > static_cast<size_t>(logLenght)) logStr.erase(0, static_cast<size_t>(logLenght / 2));
    logStr += engine::toUtf16(str("\n[", logCount++, "]", text));
}

std::string TobrinToolView::logText() const {
    return engine::fromUtf16(logStr);
}

void TobrinToolView::onWake() {
    instance = this;
    const int width = static_cast<int>(engine::screen::size().x),
              height = static_cast<int>(engine::screen::size().y);
    const bool isLandscape = height < width;
    // A screen of 1600 by 900 gives buttons of 100 by 112, one of 900 by 1600 gives 112 by 100.
    btnW = width / (isLandscape ? 16 : 8);
    btnH = height / (isLandscape ? 8 : 16);
    if (engine::device().editor) fontSize = 16;
    type = ToolViewType::TOOL;
}

bool TobrinToolView::button(int column, std::string_view text, int row) const {
    const auto width = static_cast<float>(btnW), height = static_cast<float>(btnH);
    return gui::button({width * static_cast<float>(column), height * static_cast<float>(row), width, height},
                       text);
}

void TobrinToolView::onGui() {
    gui::style() = {static_cast<float>(fontSize)};
    switch (type) {
    case ToolViewType::TOOL:
        return drawTools();
    case ToolViewType::LOG:
        return drawLog();
    case ToolViewType::TIME_SCALE:
        return drawTimeScale();
    case ToolViewType::FPS:
        return drawFps();
    }
}

void TobrinToolView::drawTools() {
    // While folded, a quarter-size button is all that is drawn, and pressing it brings the full
    // row back.
    if (isToolMini) {
        if (gui::button({0, 0, static_cast<float>(btnW) / 2, static_cast<float>(btnH) / 2}, "+"))
            isToolMini = false;
        return;
    }
    if (button(0, "收起")) isToolMini = true;
    if (button(1, "LOG")) type = ToolViewType::LOG;
    if (button(2, "Time")) type = ToolViewType::TIME_SCALE;
    if (button(3, "FPS")) type = ToolViewType::FPS;
}

void TobrinToolView::drawLog() {
    if (button(0, "返回")) type = ToolViewType::TOOL;
    if (!TobrinLog::IsOpen()) {
        if (button(1, "开")) TobrinLog::Open();
    } else if (button(1, "关")) {
        // Closing the log also drops what was collected and restarts the numbering at 0.
        logStr.clear();
        logCount = 0;
        TobrinLog::Close();
    }
    const auto width = static_cast<float>(btnW), height = static_cast<float>(btnH);
    // The field spans columns 2 and 3, and its text is the filter that LogSelf applies.
    gui::textField({width * 2, 0, width * 2, height}, logFindStr);

    const engine::Vector2 screen = engine::screen::size();
    const std::string log = logText();
    const auto font = engine::Font::standard();
    engine::TextLayout layout;
    // The text is measured at the same width, screen.x - 30, at which it is drawn below. If the
    // two differed, lines would wrap differently and the scroll height would no longer fit.
    layout.set(log, {font.get(), static_cast<float>(fontSize), 1, screen.x - 30});
    gui::beginScroll({0, height * 1.5f, screen.x - 10, screen.y - height * 1.5f},
                     {screen.x - 30, layout.size.y}, scrollVec);
    gui::style().text = {1, 0, 0, 1};
    gui::style().alignment = engine::Alignment::TopLeft;
    gui::label({0, 0, screen.x - 30, layout.size.y}, log);
    gui::endScroll();
}

void TobrinToolView::drawTimeScale() {
    if (button(0, "返回")) type = ToolViewType::TOOL;
    if (button(1, "恢复")) engine::frame::setTimeScale(1);
    if (button(2, str("暂停 ", engine::frame::timeScale()))) engine::frame::setTimeScale(0);
    // The speeds have a row of their own, so their columns start again at 0.
    int column = 0;
    for (const float scale : {0.2f, 0.6f, 1.5f, 2.0f, 3.0f})
        if (button(column++, str(scale, "X"), 1)) engine::frame::setTimeScale(scale);
}

void TobrinToolView::drawFps() {
    if (button(0, "返回")) type = ToolViewType::TOOL;
    if (!fpsObj) {
        if (button(1, "ADD")) fpsObj = &object().add<TobrinFPS>();
    } else if (button(1, "Remove")) {
        engine::destroy(fpsObj.get());
        // Clearing the reference makes the next draw offer ADD again.
        fpsObj = nullptr;
    }
}

}
