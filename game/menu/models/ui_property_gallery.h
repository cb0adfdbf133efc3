#pragma once

#include "game/ui/panels/panel.h"

namespace game {

class UIProperty;
class UIPropertySkill;

// For developers: what the levels of a hero, a pet and a mech give, each beside the next one, and a skill.
class UIPropertyGallery : public Panel<UIPropertyGallery> {
    DESCRIBED(UIPropertyGallery)
public:
    static constexpr char c_name[] = "UIPropertyGallery";

    std::vector<Ref<UIProperty>> now, next; // hero, pet, mech
    Ref<UIPropertySkill> skill;
    int32_t number = 1, level = 1; // which of each family

    void Show(int32_t ofNumber, int32_t atLevel);
    void LevelUp();
    void Another();

protected:
    void onEnabled() override { Show(number, level); }
};

}
