/*
 * Holds a set of lines and has one picked for the label on the first frame. Calling playFly again
 * picks anew, possibly the same line. Unless the list is empty, m_label must be set by then.
 */
#pragma once

#include "game/engine.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}

namespace game {

// Says one of its lines.
class FlyLabel : public Component {
    DESCRIBED(FlyLabel)
public:
    // These exact strings are what playFly hands to GetStrByCHS, so editing one changes what is
    // looked up.
    std::vector<std::string> m_string{"我靠！真的有话费……",
                                      "不错，今天没白跑~~",
                                      "加油，再来一局！",
                                      "冲啊，别停下！",
                                      "还特么真有话费。",
                                      "只有五次复活机会，不够啊！",
                                      "继续后一下接了好几个……",
                                      "这个版本不错嘛！",
                                      "麻蛋，次数用完了，5555",
                                      "拿到话费卡一张，耶……",
                                      "给力！！",
                                      "不断复活就可以了！",
                                      "复活很便宜，能拿100话费呢！",
                                      "duang！！……",
                                      "节目不好看，游戏好玩！！",
                                      "复活次数可以买吗？？？"};
    Ref<engine::Text> m_label;

    void playFly();

protected:
    void onFirstFrame() override { playFly(); }
};

}
