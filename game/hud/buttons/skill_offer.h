#pragma once

#include "game/economy/deals/offer.h"
#include "game/ui/panels/panel.h"

namespace game {

// Sells what a skill button needs, until the hero's, the mech's and the pet's own screens do that.
class SkillOffer : public Panel<SkillOffer, Offer> {
    DESCRIBED(SkillOffer)
public:
    static constexpr char c_name[] = "SkillOffer";

    static void Show(const std::shared_ptr<IPayData>& record, const CallBack_Void_B& callback);
    void OnClickBuy();
    void OnClose();

private:
    void finish(bool isBought);
};

}
