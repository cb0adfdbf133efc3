#pragma once

#include "game/menu/models/ui_property.h"

namespace engine {
class Image;
class Text;
}

namespace game {

class SkillV2;

// A skill's words and picture. Skills bring no bonuses, so they come by an init of their own.
class UIPropertySkill : public UIProperty {
    DESCRIBED(UIPropertySkill)
public:
    std::vector<Ref<engine::Text>> m_listText;
    Ref<engine::Image> m_imageSkill;

    using UIProperty::init;
    void init(std::shared_ptr<SkillV2> skill);
    void Refresh() override;

private:
    std::shared_ptr<SkillV2> skill;
};

}
