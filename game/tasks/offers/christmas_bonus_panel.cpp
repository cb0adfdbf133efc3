/*
 * Gives out twenty diamonds a single time. A saved flag decides both whether Show opens the panel
 * and whether a click still pays.
 */
#include "game/tasks/offers/christmas_bonus_panel.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/widgets/reward_feast.h"

#include "engine/base/describe.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(ChristmasBonusPanel, AutoFitLanguage, METHODS(Show, isGetBonus, OnclickGetBonus, Onclose, OnClose))

static const DeveloperScreens::Entry christmasBonusScreen(ChristmasBonusPanel::c_name,
                                                          ChristmasBonusPanel::Show);
static constexpr char takenKey[] = "IsGetChristmasReward";

bool ChristmasBonusPanel::isGetBonus() {
    return PlayerUtils::GetInt(takenKey, 0) == 1;
}
// The argument is ignored: whatever is passed, the reward is marked as taken.
void ChristmasBonusPanel::setIsGetBonus(bool) {
    PlayerUtils::Save(takenKey, 1);
}

void ChristmasBonusPanel::Show() {
    if (!isGetBonus()) openOnTop(200);
}

void ChristmasBonusPanel::OnclickGetBonus() {
    // Stops a second tap that arrives before the panel has closed.
    if (isGetBonus()) return;
    {
        // The diamonds and the flag that bars a second payment share one group.
        const auto saved = engine::preferences().group();
        ItemManager::instance->AddItem(ItemID::Diamond, 20);
        setIsGetBonus(true);
    }
    GameHelper::ShowAlertTipStright(GameHelper::GetStrByKey("UnFBBonus"));
    RewardFeast::Show({ItemManager::instance->CloneItem(static_cast<int32_t>(ItemID::Diamond), 20)});
    close();
}

}
