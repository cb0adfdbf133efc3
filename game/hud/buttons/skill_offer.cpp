/*
 * Opens a paid offer for one record and tells the caller's callback how it ended. Show passes both
 * to the instance, and the two ways out, a completed payment and the close button, meet in finish.
 */
#include "game/hud/buttons/skill_offer.h"

#include "game/app/types.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(SkillOffer, Offer, METHODS(OnClickBuy, OnClose))

static const DeveloperScreens::Entry screen(SkillOffer::c_name,
                                            [] { SkillOffer::Show(SkillConfigManager::getSkill(31), {}); });

void SkillOffer::Show(const std::shared_ptr<IPayData>& record, const CallBack_Void_B& callback) {
    open();
    instance->offer(record, callback);
}

// A payment that fails leaves the panel open, so the player can try again; false is answered only
// through OnClose.
void SkillOffer::OnClickBuy() {
    const auto paid = [this](bool isPaid) {
        if (isPaid) finish(true);
    };
    buy({this, paid}, static_cast<int32_t>(LogPageId::游戏UI界面));
}

void SkillOffer::OnClose() {
    finish(false);
}

void SkillOffer::finish(bool isBought) {
    close();
    answer(isBought);
}

}
