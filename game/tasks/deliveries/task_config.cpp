/*
 * Turns the text columns of a delivery's row into an item, a map position and picture names, and
 * puts the age of a past delivery into words. Columns that are short or unreadable give defaults,
 * so callers get a usable value.
 */
#include "game/tasks/deliveries/task_config.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/tasks/deliveries/task_manger.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(TaskConfig, void,
         FIELDS(type, taskId, city, flag, reward, vectors, images) METHODS(targetPos) RECORDS(s_Item, GetPics)
             FIELD_AS("state", state, ::engine::NotStored))

DESCRIBE(Mission, void, FIELDS(taskID, timeValue, timeFormat, timeDetail))

const std::shared_ptr<Item>& TaskConfig::s_Item() {
    // Made at the first call and kept with the row: a later change of reward has no effect on it.
    if (item) return item;
    const std::vector<std::string> parts = engine::split(reward, "_");
    const auto id = engine::parseInt(parts.front()), count = engine::parseInt(parts.back());
    // "22_3" gives id 22 and count 3. With "22" alone front and back are the same part, so the
    // size has to be checked too.
    if (parts.size() == 2 && id && count) {
        item = ItemManager::instance->CloneItem(*id, *count);
    } else {
        if (!reward.empty()) engine::logError("The table TaskConfig has no item and count in " + reward);
        // An empty item stands in, so the result can be dereferenced even then.
        item = std::make_shared<Item>();
    }
    return item;
}

engine::Vector3 TaskConfig::targetPos() const {
    std::vector<std::string> parts = engine::split(vectors, ",");
    // Missing coordinates become empty parts and then 0: "5,2" gives (5, 2, 0).
    parts.resize(3);
    return {engine::parseFloat(parts[0], 0), engine::parseFloat(parts[1], 0),
            engine::parseFloat(parts[2], 0)};
}

std::vector<std::string> TaskConfig::GetPics() const {
    if (images.empty()) return {"Temp_Scene_Pic01", "Temp_Scene_Pic02", "Temp_Scene_Pic03"};
    return engine::split(images, "#");
}

Mission::Mission(int32_t taskID, int64_t time) : taskID(taskID), timeValue(static_cast<double>(time)) {
    constexpr int64_t minute = 60, hour = 3600, day = 86400;
    const int64_t elapsed = static_cast<int64_t>(TaskManger::GetTimeStamp()) - time;
    const bool isEnglish = GameHelper::judgeLanType(engine::Language::English);
    if (const int64_t days = elapsed / day; days >= 1) {
        if (!isEnglish) timeFormat = engine::format(GameHelper::GetStrByKey("KeyHistoArriTIAn"), days);
        timeDetail = engine::str(days, " days");
        return;
    }
    // Less than a day is left here. The divisions drop the rest: 7300 seconds are told as 2 hours,
    // 150 as 2 minutes.
    const int64_t seconds = elapsed % day;
    const auto tell = [&](int64_t value, const char* unit) {
        timeDetail = engine::str(value, ' ', GameHelper::GetStrByKey(unit));
    };
    if (seconds >= hour)
        tell(seconds / hour, "KeyHour");
    else if (seconds < minute)
        tell(seconds, "KeySecond");
    else
        tell(seconds / minute, "KeyMinute");
    // Has to follow the choice of unit, since the sentence is built around timeDetail.
    if (!isEnglish) timeFormat = engine::format(GameHelper::GetStrByKey("KeyHistoArri"), timeDetail);
}

}
