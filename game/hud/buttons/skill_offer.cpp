#include "game/hud/buttons/skill_offer.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/types.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(SkillOffer, AutoFitLanguage,
         FIELDS(picture, title, description, button) METHODS(OnClickBuy, OnClose))

namespace {

const DeveloperScreens::Entry screen(SkillOffer::c_name,
                                     [] { SkillOffer::Show(SkillConfigManager::getSkill(31), {}); });

// Pets say what they do in several sentences, each of them a text of its own.
std::string translated(const std::string& description) {
    std::string text;
    for (const std::string& sentence : engine::split(description, ";"))
        text += (text.empty() ? "" : "\n") + GameHelper::GetStrByCHS(sentence);
    return text;
}

}

void SkillOffer::Show(std::shared_ptr<IPayData> record, CallBack_Void_B callback) {
    open();
    const Item& item = *record->Iitem();
    instance->title->text = GameHelper::GetStrByCHS(stageName(item));
    instance->description->text = translated(GameHelper::splitByIndex(item.description, 0, '|'));
    GameHelper::SetSpriteCustom(instance->picture, GameHelper::splitByIndex(item.spriteName, 0, '|'));
    instance->button->init(
        record->getPayConfigIDUnlock(), [] { return true; }, "购买", "", TypeButtonPay::Unlock, 0);
    instance->record = std::move(record);
    instance->callback = std::move(callback);
}

void SkillOffer::OnClickBuy() {
    const auto paid = [this](bool isPaid) {
        if (isPaid) answer(true);
    };
    GameHelper::dealPay(record, DealReason::Unlock, {this, paid}, static_cast<int32_t>(PayPosCustom::AUTO),
                        static_cast<int32_t>(LogPageId::游戏UI界面));
}

void SkillOffer::answer(bool isBought) {
    close();
    const CallBack_Void_B caller = std::exchange(callback, {});
    caller(isBought);
}

}
