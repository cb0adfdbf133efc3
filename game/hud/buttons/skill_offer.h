#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <memory>

namespace game {

class ButtonPayConfig;
class IPayData;

// Sells what a skill button needs, until the hero's, the mech's and the pet's own screens do that.
class SkillOffer : public Panel<SkillOffer> {
    DESCRIBED(SkillOffer)
public:
    static constexpr char c_name[] = "SkillOffer";

    Ref<engine::Image> picture;
    Ref<engine::Text> title, description;
    Ref<ButtonPayConfig> button;

    static void Show(std::shared_ptr<IPayData> record, CallBack_Void_B callback);
    void OnClickBuy();
    void OnClose() { answer(false); }

private:
    void answer(bool isBought);

    std::shared_ptr<IPayData> record;
    CallBack_Void_B callback;
};

}
