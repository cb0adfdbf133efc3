#pragma once

#include "game/engine.h"

namespace engine {
class Button;
class Image;
class Text;
}

namespace game {

struct RedPaperItem;

// A cell for an offer.
struct RedPaperItemData {
    DESCRIBED(RedPaperItemData)
    Ref<engine::Text> m_labelDescription;
    Ref<engine::Image> m_spriteIcon;
    Ref<SceneObject> m_objectItem;
    Ref<engine::Text> m_labelName;
};

// What the red envelopes of a run may be turned into, on a result.
class ModelLevelResultHelper : public Component {
    DESCRIBED(ModelLevelResultHelper)
public:
    std::vector<RedPaperItemData> m_listItem;
    std::vector<std::shared_ptr<RedPaperItem>> m_listRedPer;
    Ref<engine::Button> btnRefresh; // draws other offers

    void refresh();
    void onClickRefresh() { refresh(); }
    void onClickWheels0() { Choose(0); }
    void onClickWheels1() { Choose(1); }
    void onClickWheels2() { Choose(2); }
    static int32_t getEndlessType();

protected:
    void onEnabled() override { refresh(); }

private:
    void Choose(size_t offer);
};

}
