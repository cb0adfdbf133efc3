/*
 * Handles a price the player can't meet: a dialog names the missing item, and the video chosen
 * there brings some of it. Both CostNullCallback methods end in offer(), which shows the dialog
 * and passes the choice to playChosen. Two constant records hold the video positions and amounts
 * for coins and diamonds. The number of videos watched is saved through PlayerUtils, so whoever
 * counts or shows it works on the same value.
 */
#include "game/economy/deals/shortage_videos.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/gp_charge_manager.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/store/store_manager.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

namespace {

// A single video gives 1000 at once; ten of the other kind give 15000 together, which is 1500 for
// each.
constexpr ShortageVideos coins{
    "CoinInsufficientTimes", static_cast<int32_t>(ItemID::Coin), -26, 1000, -27, 15000};
constexpr ShortageVideos diamonds{
    "DiamondInsufficientTimes", static_cast<int32_t>(ItemID::Diamond), -24, 10, -25, 150};
constexpr int32_t videosForBonus = 10;

void sayGot(const Item& item, int32_t count) {
    GameHelper::ShowAlertTipStright(
        engine::format(GameHelper::GetStrByKey("KeyRedeemGet"), GameHelper::GetStrByCHS(item.name), count));
}

// The player chose one of the videos in a dialog that doesn't know the currency.
void playChosen(const std::shared_ptr<Item>& missing, bool isBonus) {
    // Any item but diamonds takes the coins' positions and amounts; the single video below still
    // names the missing item itself.
    const ShortageVideos& videos = ShortageVideos::of(missing->itemId == diamonds.itemId);
    // Item and amount are 0 here because a single bonus video earns nothing by itself: count()
    // adds the reward on the tenth. It is asked only after a watched video, so a broken off one
    // doesn't count.
    if (isBonus)
        return GameHelper::evtPlayVideo(videos.bonusPosition, 0, 0,
                                        [=, &videos](bool isWatched) {
                                            if (isWatched && videos.count())
                                                sayGot(*ItemManager::instance->GetItem(videos.itemId),
                                                       videos.bonusCount);
                                        },
                                        {});
    // Here the item and amount go along with the request, and the callback only announces them.
    GameHelper::evtPlayVideo(videos.oncePosition, missing->itemId, videos.onceCount,
                             [=, &videos](bool isWatched) {
                                 if (isWatched) sayGot(*missing, videos.onceCount);
                             },
                             {});
}

void offer(const std::string& message, const std::string& icon, const std::shared_ptr<Item>& missing) {
    const auto answer = [missing](bool isBonus) {
        // Closing the dialog answers false, just like the button for the single video. Only
        // isClosing tells them apart, and without this check closing could start a video.
        const bool isVideo = !UIUniversalView::isClosing;
        UIUniversalView::Hide();
        if (isVideo) playChosen(missing, isBonus);
    };
    UIUniversalView::Show(GameHelper::GetStrByKey("KeyTips"), message, icon,
                          GameHelper::GetStrByKey("KEYbuy"), "", answer, false, false, -1,
                          missing->description);
}

// With the pack of the store that would help.
void offerFromStore(int32_t itemId, int32_t requestCount) {
    const std::shared_ptr<Item> missing = ItemManager::instance->GetItem(itemId);
    // There may be no fitting pack; price and icon are then empty, and the dialog uses its layout
    // without a picture.
    const StoreManager::Entry pack = StoreManager::instance().getStoreItemByItemIDCount(itemId, requestCount);
    // The dialog finds its currency by this word.
    const bool isCurrency = missing->name == "钻石" || missing->name == "金币";
    const std::string message =
        engine::format(GameHelper::GetStrByKey("KeyNotEnough"),
                       isCurrency ? missing->name : GameHelper::GetStrByCHS(missing->name),
                       pack ? GameHelper::GetStrByKey(pack->price) : "",
                       engine::str(requestCount, GameHelper::GetStrByCHS(missing->name)));
    offer(message, pack ? pack->iconConfirm() : "", missing);
}

}

const ShortageVideos& ShortageVideos::of(bool isDiamond) {
    return isDiamond ? diamonds : coins;
}

int32_t ShortageVideos::watched() const {
    return PlayerUtils::GetInt(key, 0);
}
void ShortageVideos::setWatched(int32_t count) const {
    PlayerUtils::Save(key, count);
}

bool ShortageVideos::count() const {
    // Held until the function returns, so it spans both the new count and the bonus.
    const auto saved = engine::preferences().group();
    // With 3 saved, 4 is saved and the answer is false. With 9 saved the tenth is reached: 0 is
    // saved first, then the bonus is added.
    const int32_t times = watched() + 1;
    setWatched(times < videosForBonus ? times : 0);
    if (times < videosForBonus) return false;
    ItemManager::instance->AddItem(itemId, bonusCount);
    return true;
}

int32_t GameHelper::DiamondInsufficientTimes() {
    return diamonds.watched();
}
void GameHelper::setDiamondInsufficientTimes(int32_t count) {
    diamonds.setWatched(count);
}
int32_t GameHelper::CoinInsufficientTimes() {
    return coins.watched();
}
void GameHelper::setCoinInsufficientTimes(int32_t count) {
    coins.setWatched(count);
}

int32_t GameHelper::GetrequestCountByCha(int32_t type, int32_t D_Value) {
    // Raises the shortage to one of two sizes: for type 0, 10000 stays 10000 and 10001 becomes
    // 30000; for other types, 70 stays 70 and 71 becomes 180. Larger shortages get the upper size
    // too.
    if (type == 0) return D_Value <= 10000 ? 10000 : 30000;
    return D_Value <= 70 ? 70 : 180;
}

void GameHelper::CostNullCallback(int32_t itemId, int32_t requestCount, const CallBack_Void_B&) {
    // requestCount matters only on this path; the Android dialog names no pack and no price.
    if (!isAndroid()) return offerFromStore(itemId, requestCount);
    const std::shared_ptr<Item> missing = ItemManager::instance->GetItem(itemId);
    const std::string message = missing->name + "不足，是否前往商店";
    // The hook may be unset; the Chinese text is then passed on as it is.
    offer(GetkeyByChs ? GetkeyByChs(message) : message, missing->spriteName, missing);
}

void GPChargeManager::CostNullCallback(int32_t itemId, int32_t requestCount) {
    offerFromStore(itemId, requestCount);
}

}
