#pragma once

#include <string>
#include <string_view>

namespace game {

struct WordConfigUI {
    static constexpr char FRAGMENT_NOT_ENOUGH[] = "碎片不足,请到游戏中获取!", BTN_CONTENT_BUY[] = "立即购买",
                          BTN_CONTENT_BUY_2[] = "购 买", BTN_CONTENT_OWNER_2[] = "解 锁",
                          BTN_CONTETN_UNLOCK[] = "解 锁";

    // Gives the player the diamonds and coins of a list like "1_5,2_100" and says so, a line for each.
    static std::string GiveAward(std::string_view awardStr);
};

}
