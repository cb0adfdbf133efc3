/*
 * Shows one store entry in a cell and reacts to a tap on it. BindItem stores the entry and then
 * redraws the cell from it; since StoreUI binds the same cells again for other pages, each redraw
 * has to overwrite what the last entry left. A tap opens a pack's screen, plays a video or adds
 * the item to the player's own, depending on the item's tag, id and count.
 */
#include "game/economy/store/store_item_ui.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/store/store_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(StoreItemUI, AutoFitLanguage,
         FIELDS(spLogo, labName, labCount, rlDiscount, labPrice, AdCorner)
             FIELD_AS("m_item", m_item, engine::NotStored)
                 METHODS(RefreshPackage, RefreshPage, RefreshPrice, OnClickBuy))

namespace {

constexpr int32_t diamonds = 1, coins = 2, luckyPack = 123, placeOfFreeVideo = -4, diamondsOfVideo = 10;

// Other packs and VIP levels have their own places.
bool isSoldHere(int32_t itemID) {
    constexpr std::array screens{120, 121, 122, 123, 124, 130, 132, 133, 135, 803};
    return std::find(screens.begin(), screens.end(), itemID) != screens.end();
}

}

void StoreItemUI::BindItem(std::shared_ptr<StoreItemModel> item) {
    // Must come first, because the refresh methods below read m_item.
    m_item = std::move(item);
    RefreshPackage();
    RefreshPage();
    if (AdCorner) AdCorner->setActive(!GameHelper::IsIos() && m_item->price == StoreItemModel::forVideo);
}

void StoreItemUI::RefreshPackage() {
    object().setActive(!(m_item->itemId == luckyPack && GameHelper::IsIos()));
}

void StoreItemUI::RefreshPage() {
    const bool isChinese = languageManager::instance->isLanType(engine::Language::Chinese);
    ImageUtil::SetSprite(spLogo,
                         m_item->iconName == "icon_vip" && !isChinese ? "icon_vip_en" : m_item->iconName);
    // Comes after the sprite is set, so that the size is taken from the new picture.
    spLogo->useNativeSize();
    labName->text = GameHelper::GetStrByCHS(m_item->desc);
    rlDiscount->setActive(m_item->discounts);
    RefreshPrice();
}

void StoreItemUI::RefreshPrice() {
    // Only coins and diamonds show a count, such as "X10"; for the rest it is blanked, so a reused
    // cell keeps no old number. On Google Play and iOS those others show the text of "Key16" in
    // place of their price, while currency keeps its own price everywhere.
    const bool isCurrency = m_item->itemId == diamonds || m_item->itemId == coins;
    const bool isSeen = !isCurrency && (GameHelper::IsGP() || GameHelper::IsIos());
    if (labCount) labCount->text = isCurrency ? engine::str("X", m_item->count) : "";
    labPrice->text = GameHelper::GetStrByKey(isSeen ? "Key16" : m_item->price);
}

void StoreItemUI::OnClickBuy() {
    const std::string& tag = ItemManager::instance->GetItem(m_item->itemId)->tag;
    if (tag == "package" || tag == "VIP") {
        // A pack or VIP card outside the list does nothing on a tap. The return keeps both kinds
        // from reaching the AddItem below.
        if (isSoldHere(m_item->itemId)) PackPanels::open(m_item->itemId);
        return;
    }
    // The video entry is told by its item and count, diamonds with exactly 10, and not by its
    // price text. Diamonds with another count go on to AddItem.
    if (m_item->itemId == diamonds && m_item->count == diamondsOfVideo)
        return UniversalVideoManager::PlayVideo(placeOfFreeVideo, diamonds, diamondsOfVideo);
    ItemManager::instance->AddItem(m_item->itemId, m_item->count);
    GameHelper::ShowAlertTip("恭喜您购买成功!");
}

}
