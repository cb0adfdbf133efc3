#pragma once

#include <cstdint>

namespace game {

// Numbers of the run's page and its buttons in the count of taps.
enum class PageID : int32_t { 游戏中界面 = 8 };
enum class ButtonID : int32_t { 宠物技能按钮 = 20, 人物技能按钮, 机甲技能按钮, 道具按钮 };

}
