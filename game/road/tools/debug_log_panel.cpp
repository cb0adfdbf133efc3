/*
 * Draws the texts of DebugMapInfo in a box at the top. Text is built anew for each onGui and is
 * empty without a road or current piece, in which case Draw shows nothing.
 */
#include "game/road/tools/debug_log_panel.h"

#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/ui/gui.h"

namespace game::panels {

DESCRIBE(DebugLog, Component, FIELDS(type) METHODS(Text))

static const DeveloperScreens::Entry debugLogPanel("DebugLog", DeveloperScreens::Toggle<DebugLog>);

std::string DebugLog::Text() const {
    const Ref<GroundManager> road = GroundManager::Instance();
    if (!road) return {};
    if (type == DebugType::奔跑距离) return DebugMapInfo::Distance();
    if (!road->curGround) return {};
    std::string text = DebugMapInfo::Pieces(road->curGround);
    // Drops the closing line break, for which Draw would add an empty row.
    if (road->curGround->nextGround) text.pop_back(); // its line is the last
    return text;
}

void DebugLog::onGui() {
    engine::gui::style().text = Color::white();
    DebugMapInfo::Draw(Text(), type == DebugType::奔跑距离 ? 40 : 32, true); // the pieces' lines are long
}

}
