/*
 * Tells the player how many diamonds and coins come back for pets that are taken away, and pays
 * them on closing. init stores both amounts and writes the text from them, and OnClose pays from
 * the same fields.
 */
#include "game/pets/screens/compensation_pet_ui.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/menu/title/select_model_ui.h"
#include "game/pets/records/pet_manager.h"
#include "game/ui/localisation/unescape.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(CompensationPetUI, AutoFitLanguage,
         FIELDS(descriptionLabel, okText, diamondNum, coinNum) METHODS(OnClose))

static const DeveloperScreens::Entry compensationPetScreen(CompensationPetUI::c_name,
                                                           [] { CompensationPetUI::Show(20, 300); });

void CompensationPetUI::Show(int32_t diamondNum, int32_t coinNum) {
    openOnTop(500);
    instance->init(diamondNum, coinNum);
    GameHelper::SendGPFirebaseLog("Entergamelog", "游戏界面", false);
}

void CompensationPetUI::init(int32_t diamonds, int32_t coins) {
    diamondNum = diamonds;
    coinNum = coins;
    isPaid = false;
    okText->text = GameHelper::GetStrByKey("keyConfirm");
    const std::string diamond = GameHelper::GetStrByKey("KeyDia"), coin = GameHelper::GetStrByKey("KeyCoin");
    const std::string one = unescape(GameHelper::GetStrByKey("CompensationPetDesc1"));
    // Two amounts use the text with four values, a single one the text with two: 20 and 300 name
    // both, 0 and 300 only the coins. If neither is above zero, the label keeps its earlier text.
    if (diamonds > 0 && coins > 0)
        descriptionLabel->text = engine::format(unescape(GameHelper::GetStrByKey("CompensationPetDesc2")),
                                                diamond, diamonds, coin, coins);
    else if (diamonds > 0)
        descriptionLabel->text = engine::format(one, diamond, diamonds);
    else if (coins > 0)
        descriptionLabel->text = engine::format(one, coin, coins);
}

void CompensationPetUI::OnClose() {
    if (isPaid) return;
    // Set before anything is paid, so a second call adds nothing until init clears it.
    isPaid = true;
    // Held until the method returns, so the reset and both payments run within one group.
    const auto saved = engine::preferences().group();
    PetManager::instance().OnResetAllPetData();
    ItemManager::instance->AddItem(ItemID::Coin, coinNum);
    ItemManager::instance->AddItem(ItemID::Diamond, diamondNum);
    close();
    SelectModelUI::setIsCanCollectCompensate(false);
    PetManager::instance().setCurPetItemID(-1);
}

}
