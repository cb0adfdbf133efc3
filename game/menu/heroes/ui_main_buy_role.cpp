/*
 * Shows a hero with either a way to buy or a way to the VIP level that includes the hero. Show
 * looks for that level among the VIP records and switches the two sets of objects by the outcome.
 * The buttons then report through the callback given to Show, and none of them closes the dialog
 * itself.
 */
#include "game/menu/heroes/ui_main_buy_role.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/packs/ui_vip.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIMainBuyRole, AutoFitLanguage,
         FIELDS(picture, itemDescription, description, vipObjects, buyObjects)
             METHODS(Hide, OnClickOK, OnClickVIP, OnClose))

static const DeveloperScreens::Entry mainBuyRoleScreen(UIMainBuyRole::c_name, [] {
    // A sample with fixed values: hero 101, 6000 in the text and an empty callback.
    UIMainBuyRole::Show(
        RoleManager::instance().getRoleAttr(101),
        engine::format(GameHelper::GetStrByKey("KeyRoleUBT"), 6000, GameHelper::GetStrByCHS("金币")), {});
});

void UIMainBuyRole::Show(const std::shared_ptr<RoleAttr>& hero, const std::string& description,
                         const CallBack_Void_B& callback) {
    // Has to come first, as the lines below fill the instance it opens.
    open();
    UIMainBuyRole& dialog = *instance;
    dialog.callback_ = callback;
    // Cleared before the search, which takes a level only while this is null; one kept from an
    // earlier hero would otherwise win. Among several matching levels the first is used.
    dialog.vip_ = nullptr;
    for (const auto& record : VIPManager::instance().IData())
        if (const auto level = std::dynamic_pointer_cast<VipMessage>(record);
            !dialog.vip_ && level && level->bindItemId == hero->itemID)
            dialog.vip_ = level;
    GameHelper::SetSpriteCustom(dialog.picture, hero->iconName);
    dialog.itemDescription->text = GameHelper::GetStrByCHS(hero->Iitem()->description);
    dialog.description->text = description;
    for (const Ref<SceneObject>& object : dialog.vipObjects) object->setActive(dialog.vip_ != nullptr);
    for (const Ref<SceneObject>& object : dialog.buyObjects) object->setActive(!dialog.vip_);
}

void UIMainBuyRole::OnClickOK() {
    callback_(true);
}

// Going to the VIP page counts as not buying, so the opener hears false. The check covers a hero
// whom no VIP level includes.
void UIMainBuyRole::OnClickVIP() {
    callback_(false);
    if (vip_) UIVIP::Show(vip_->itemID, -1, {});
}

void UIMainBuyRole::OnClose() {
    callback_(false);
}

}
