#pragma once

#include "engine/base/describe.h"
#include "engine/base/math.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A parcel for a city: a row of "TaskConfig".
class TaskConfig {
    DESCRIBED(TaskConfig)
public:
    int32_t type = 0;    // those of a day differ in it
    int32_t taskId = 0;  // also the city's on the road
    std::string city;    // its name, in Chinese
    bool flag = false;   // one of the very first day
    std::string reward;  // "item_count"
    std::string vectors; // where the map goes for it: "x,y,z"
    std::string images;  // pictures of the city: "a#b#c"

    int32_t state = 0; // 1 once delivered

    const std::shared_ptr<Item>& s_Item();
    engine::Vector3 targetPos() const;
    std::vector<std::string> GetPics() const;

private:
    std::shared_ptr<Item> item;
};

// A delivery of the past, with words for how long ago it was.
struct Mission {
    DESCRIBED(Mission)
    int32_t taskID = 0;
    double timeValue = 0;   // seconds since 1970, UTC
    std::string timeFormat; // a sentence; English has none
    std::string timeDetail; // "3 days"

    Mission() = default;
    Mission(int32_t taskID, int64_t time);
};

}
