/*
 * Draws one reward at random when the panel is enabled, shows it, and hands it out when the player
 * takes it or closes the panel.
 */
#include "game/tasks/offers/ui_video_box_reward.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(BoxReward, void, FIELDS(itemid, itemNum))
DESCRIBE(UIVideoBoxReward, AutoFitLanguage,
         FIELDS(VideoBoxReward, curReward, info, InfoText, picture) METHODS(Show, OnclickGetReward, OnClose))

static const DeveloperScreens::Entry videoBoxRewardScreen(UIVideoBoxReward::c_name, UIVideoBoxReward::Show);

void UIVideoBoxReward::onEnabled() {
    isTaken = false;
    const int32_t count = static_cast<int32_t>(VideoBoxReward.size());
    // Copied into curReward so that the reward given is the one shown. The list must not be empty,
    // since at throws for an index outside it.
    curReward = VideoBoxReward.at(static_cast<size_t>(engine::random::range(0, count)));
    const Item& item = *ItemManager::instance->GetItem(curReward.itemid);
    info = engine::format(GameHelper::GetStrByKey("KeyGetItem1"), GameHelper::GetStrByCHS(item.name),
                          curReward.itemNum);
    InfoText->text = info;
    GameHelper::SetSpriteCustom(picture, item.spriteName);
}

void UIVideoBoxReward::OnclickGetReward() {
    // The button and OnClose both come here, so the flag keeps the reward to one for each opening;
    // onEnabled clears it.
    if (std::exchange(isTaken, true)) return;
    ItemManager::instance->AddItem(curReward.itemid, curReward.itemNum);
    GameHelper::ShowAlertTipStright(info);
    close();
}

}
