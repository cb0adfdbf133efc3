/*
 * Shows the distance run, or the pieces around the current one with country and style, in a box at
 * the foot of the screen. onGui builds the text anew and passes it to Draw. DebugLog uses
 * Distance, Pieces and Draw as well, so a change to them shows in both panels.
 */
#include "game/road/tools/debug_map_info.h"

#include "game/core/values/dynamic_data.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_random.h"
#include "game/run/rules/game_control.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/ui/gui.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(DebugMapInfo::DebugType, 地图信息, 奔跑距离)
DESCRIBE(DebugMapInfo, Component, FIELDS(type, textColor, fontSize) METHODS(Text))

static const DeveloperScreens::Entry mapInfo("DebugMapInfo", DeveloperScreens::Toggle<DebugMapInfo>);

std::string DebugMapInfo::Distance() {
    return engine::str("当前距离: ", DynamicData::RunDistance(), "米");
}

std::string DebugMapInfo::Pieces(const Ref<Ground>& current) {
    std::string text;
    // A neighbour that does not exist gets no line. Each line ends with a break, so the country
    // that Text appends starts on its own line.
    const auto add = [&](const char* label, const Ref<Ground>& piece) {
        if (piece)
            text += engine::str(label, piece->object().name(), ", 障碍ID: ", piece->obstacleID,
                                ", 装饰ID: ", piece->buildID, ", 速度: ", piece->moveSpeed, "\n");
    };
    add("上张地图名称: ", current->preGround);
    add("当前地图名称: ", current);
    add("下张地图名称: ", current->nextGround);
    return text;
}

std::string DebugMapInfo::Text() const {
    const Ref<GroundManager> road = GroundManager::Instance();
    if (!road) return {};
    if (type == DebugType::奔跑距离) return Distance();
    if (!road->curGround) return {};
    std::string text = Pieces(road->curGround);
    const Ref<MapRandom> sequence = road->startMapRandom;
    const auto country = static_cast<size_t>(GameControl::instance->CountryID());
    // A negative country becomes a huge number in the cast above and is caught here too.
    if (!sequence || country >= sequence->sceneBuildIDsCountryArr.size()) return text;
    const MapLibCountry& place = sequence->sceneBuildIDsCountryArr[country];
    text += "国家名称: " + place.countryName;
    // Styles count from 1, and 0 means that none is set, so style 1 reads entry 0.
    if (sequence->buildStyleId >= 1)
        text +=
            ", 装饰风格: " + place.sceneBuildIDsArr.at(static_cast<size_t>(sequence->buildStyleId) - 1).info;
    return text;
}

void DebugMapInfo::Draw(const std::string& text, int32_t letters, bool isOnTop) {
    if (text.empty()) return;
    const Vector2 screen = engine::screen::size();
    // Letter sizes are meant for a width of 1080 and shrink or grow with the screen, in whole
    // numbers: 32 at a width of 720 gives 21.
    const auto size = static_cast<float>(letters * static_cast<int32_t>(screen.x) / 1080);
    const float height = 1.4f * size * static_cast<float>(std::ranges::count(text, '\n') + 1);
    engine::gui::style().size = size;
    // At the foot the box starts its own height above the lower edge, but at least 50, so more
    // lines make it grow upwards.
    engine::gui::box({10, isOnTop ? 10 : screen.y - std::max(50.0f, height), screen.x - 20, height}, text);
}

void DebugMapInfo::onGui() {
    engine::gui::style().text = textColor;
    Draw(Text(), fontSize, false);
}

}
