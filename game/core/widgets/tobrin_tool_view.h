#pragma once

#include "game/core/types.h"

#include "engine/base/math.h"
#include "engine/scene/component.h"

#include <string>
#include <string_view>

namespace game {

class TobrinFPS;

enum class ToolViewType : int32_t { TOOL, LOG, TIME_SCALE, FPS };
ENUM_NAMES(ToolViewType)

// A developer's tool bar over the game: the log, the pace of time, the frame rate.
class TobrinToolView : public engine::Component {
    DESCRIBED(TobrinToolView)
public:
    static inline engine::Ref<TobrinToolView> instance;

    ToolViewType type = ToolViewType::TOOL;
    int32_t btnW = 0, btnH = 0;
    int32_t fontSize = 28;
    bool isToolMini = false;
    int32_t logCount = 0;
    int32_t logLenght = 8192;
    std::string logFindStr; // only lines with it are kept
    engine::Vector2 scrollVec;
    engine::Ref<TobrinFPS> fpsObj;

    static void Show();
    // What TobrinLog writes; nothing without a tool view.
    static void Log(std::string_view line);
    void LogSelf(std::string_view text);
    std::string logText() const;

protected:
    void onWake() override;
    void onGui() override;

private:
    bool button(int column, std::string_view text, int row = 0) const;
    void drawTools();
    void drawLog();
    void drawTimeScale();
    void drawFps();

    std::u16string logStr; // its length is counted as other programs count it
};

}
