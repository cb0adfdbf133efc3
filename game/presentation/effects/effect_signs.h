#pragma once

#include "game/engine.h"

namespace game {

class PlayerControl;
enum class SkillType : int32_t;

// How one effect on the player is shown.
struct EffectSign {
    DESCRIBED(EffectSign)
    SkillType effect{};      // none: the mech form
    int32_t itemID = 0;      // names it on the display
    bool isOfHero = false;   // each hero has an item of his own, in order
    Ref<SceneObject> look;   // at the hero
    Ref<SceneObject> blinks; // the part of it that does
    float left = 0;          // seconds
};

// Shows what works on the player and when it ends: signs at the hero, which blink at last, and a countdown of
// the latest effect on the display.
class EffectSigns : public Component {
    DESCRIBED(EffectSigns)
public:
    Ref<PlayerControl> player;
    std::vector<EffectSign> signs;
    float blinkTime = 2; // at the end

protected:
    void onFrame() override;

private:
    float TimeLeft(const EffectSign& sign) const;
    void Announce(const EffectSign& sign) const;

    size_t latest_ = 0;
};

}
