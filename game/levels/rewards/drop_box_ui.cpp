/*
 * Shows the content of a drop box and hands it over once. Show opens the panel and has ShowPage
 * choose the item and count, which stay in itemId and rewardCount until GetReward adds them to the
 * player's items and closes the panel. What is displayed is therefore what is given.
 */
#include "game/levels/rewards/drop_box_ui.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <array>

namespace game {

DESCRIBE(DropBoxUI, AutoFitLanguage,
         FIELDS(rlSingle, spSingleLogo, labSingleNum, labDesc) METHODS(ShowPage, GetReward, OnClose)
             FIELD_AS("rewardCount", rewardCount, engine::NotStored))

static const DeveloperScreens::Entry dropBoxScreen(DropBoxUI::c_name,
                                                   [] { DropBoxUI::Show(DropType::Prop); });

void DropBoxUI::Show(DropType type) {
    // Has to come before the next line, which works through instance.
    open(2000);
    instance->ShowPage(type);
}

void DropBoxUI::ShowPage(DropType type) {
    static constexpr std::array props{ItemID::Shield, ItemID::DoubleCoin, ItemID::Magnet, ItemID::Grass,
                                      ItemID::Boomb};
    mType = type;
    // Makes the panel collectable again when it is shown another time.
    isTaken = false;
    itemId = ItemID::Coin;
    // A prop keeps this count of 1, which its tip in GetReward has written into the text. Coins
    // replace it with a random amount and keep the item set above.
    rewardCount = 1;
    if (type == DropType::Coin)
        rewardCount = engine::random::range(90, 111);
    else
        itemId = engine::random::pick(props);
    rlSingle->setActive(true);
    ImageUtil::SetSprite(spSingleLogo, ItemManager::instance->GetItem(itemId)->spriteName);
    labSingleNum->text = engine::str("x", rewardCount);
    labDesc->text = GameHelper::GetStrByCHS("恭喜你，可以免费领取幸运大礼包！");
}

void DropBoxUI::GetReward() {
    if (isTaken) return;
    // Set before anything is added, so a second tap on the same page returns early and gives
    // nothing.
    isTaken = true;
    ItemManager::instance->AddItem(itemId, rewardCount);
    const std::string name = GameHelper::GetStrByCHS(ItemManager::instance->GetItem(itemId)->name);
    GameHelper::ShowAlertTipStright(mType == DropType::Coin
                                        ? engine::format(GameHelper::GetStrByCHS("获得{0}金币"), rewardCount)
                                        : engine::format(GameHelper::GetStrByCHS("获得1个{0}"), name));
    OnClose();
}

}
