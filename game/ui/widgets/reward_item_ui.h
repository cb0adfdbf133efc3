#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <string_view>

namespace engine {
class Image;
class Sprite;
class Text;
}

namespace game {

class Item;

// A cell that shows a reward: an icon, a count and some marks. A cell may lack any of them.
class RewardItemUI : public Component {
    DESCRIBED(RewardItemUI)
public:
    Ref<engine::Text> m_labNum;
    Ref<engine::Text> m_labName; // of an item, in the player's language
    Ref<engine::Image> m_icon;
    Ref<SceneObject> m_other;
    Ref<engine::Image> m_image;
    Ref<SceneObject> cantGet, canGet;

    // `stf` is a format for the item's count, as "x{0}". No sprite hides the second picture.
    void init(const Item& item, std::string_view stf, bool isShowOther,
              std::shared_ptr<engine::Sprite> sprite);
    void init(const Item& item, std::string_view stf, bool isShowOther, const std::string& sprite);
    void init(int32_t itemID, int32_t count, std::string_view stf, bool isShowOther);
    // Here it is the text itself.
    void init(const std::string& icon, std::string_view stf, bool isShowOther, const std::string& sprite);
    void initDailyAdReward(const Item& item, std::string_view stf, bool isShowOther, bool isShowUnavailable,
                           bool isShowCanGet);

private:
    void show(const std::string& icon, std::string_view count, bool isShowOther);
};

}
