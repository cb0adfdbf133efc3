/*
 * Lets code reach three separate stored flags by index, so that entry i can be matched with the
 * day's delivery i, as TaskManger::CheckOldTask does.
 */
#pragma once

#include "game/app/data_controller.h"

#include <array>

namespace game {

// Whether the day's deliveries are paid, in their order.
struct CollectFlag {
    bool (*get)();
    void (*set)(bool);
};
inline constexpr std::array collectFlags{
    CollectFlag{&DataController::Reward1HasCollect, &DataController::setReward1HasCollect},
    CollectFlag{&DataController::Reward2HasCollect, &DataController::setReward2HasCollect},
    CollectFlag{&DataController::Reward3HasCollect, &DataController::setReward3HasCollect}};

}
