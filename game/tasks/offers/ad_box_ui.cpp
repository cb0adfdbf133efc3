/*
 * Offers one randomly drawn reward in exchange for watching a video. Init draws a kind from the
 * hub's adBoxTypeDic, marks it as used and turns it into an Offer: a list of items with the tip
 * that announces them. OnClickGetReward plays the video with its own copy of that offer, and Pay
 * hands the items out. isOpen and isWatching keep a box from being closed twice or played twice at
 * once. Show stores the callback, which closing runs once.
 */
#include "game/tasks/offers/ad_box_ui.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/minigames/puzzle/puzzle_manger.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_feast.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(ADBoxUI, AutoFitLanguage,
         FIELDS(randomTypeValue, rewardCount, rewardNameText, rewardNums, rewardTimes, icons)
             METHODS(Init, OnClickGetReward, GetReward, OnClickCloseButton, OnClose, getStr, Show)
                 FIELD_AS("unacquiredList", unacquiredList, engine::NotStored)
                     FIELD_AS("unacquiredPuzzlePieceList", unacquiredPuzzlePieceList, engine::NotStored))

static const DeveloperScreens::Entry adBoxScreen(ADBoxUI::c_name, [] { ADBoxUI::Show({}); });

namespace {

constexpr int32_t coins = 3, diamonds = 4, mostPieces = 4;

int32_t video() {
    return GameHelper::IsIos() ? -21 : GameHelper::IsGP() ? -24 : -32;
}

}

void ADBoxUI::Show(const CallBack_Void& callback) {
    openOnTop(200);
    instance->Init();
    instance->_callback = callback;
}

// ---------------------------------------------------------------- what is in it

void ADBoxUI::Init() {
    // The order follows the numbers of randomTypeValue, which index it, so the keys of
    // adBoxTypeDic must stay within 0 to 4.
    static constexpr void (*useUp[])(bool) = {
        DataController::setIsGetRoleADBox, DataController::setIsGetMochaADBox,
        DataController::setIsGetPetADBox, DataController::setIsGetGoldADBox,
        DataController::setIsGetDiamondADBox};
    isOpen = true;
    isWatching = false;
    // A copy, so the count shown below still includes the box that is being opened.
    const auto kinds = UIMain::instance ? UIMain::instance->adBoxTypeDic : std::map<int32_t, bool>();
    // Stands when there is no hub or no box left: diamonds are offered and nothing is used up.
    randomTypeValue = diamonds;
    if (!kinds.empty()) {
        const int32_t drawn = engine::random::place(kinds);
        randomTypeValue = std::next(kinds.begin(), drawn)->first;
        useUp[randomTypeValue](false);
    }
    rewardTimes->text = engine::str(kinds.size());
    unacquiredList.clear();
    unacquiredPuzzlePieceList.clear();
    if (randomTypeValue == coins) return offerCurrency(static_cast<int32_t>(ItemID::Coin), 500);
    if (randomTypeValue < coins) {
        // One with all its pieces only waits to be looked at.
        unacquiredList =
            PuzzleManger::instance().UnacquiredPuzzleItemList(static_cast<PuzzleType>(randomTypeValue));
        std::erase_if(unacquiredList,
                      [](const auto& jigsaw) { return jigsaw->UnacquiredPuzzlePieceList().empty(); });
        if (!unacquiredList.empty()) return offerPieces();
    }
    // Also reached by the piece kinds when no jigsaw lacks a piece.
    offerCurrency(static_cast<int32_t>(ItemID::Diamond), 10);
}

void ADBoxUI::offerCurrency(int32_t item, int32_t count) {
    const std::string name = getStr(ItemManager::instance->GetItem(item)->name);
    rewardNameText->text = name;
    rewardNums->text = engine::str(count);
    offer = {{{item, count}}, engine::str(getStr("恭喜获得:"), name, "x", count)};
    showIcon(item);
}

void ADBoxUI::offerPieces() {
    // Init calls this only with a jigsaw left that lacks pieces, so neither the pick nor front()
    // below meets an empty list.
    const PuzzleConfig& jigsaw = *engine::random::pick(unacquiredList);
    unacquiredPuzzlePieceList = jigsaw.UnacquiredPuzzlePieceList();
    rewardCount = std::min(static_cast<int32_t>(unacquiredPuzzlePieceList.size()), mostPieces);
    const std::string name = getStr(unacquiredPuzzlePieceList.front()->name);
    rewardNameText->text = name;
    rewardNums->text = engine::str(rewardCount);
    offer = {{}, engine::format(GameHelper::GetStrByKey("KeyGetItem1"), name, rewardCount)};
    // Taken from the end: of six missing pieces, the last four. rewardCount never exceeds the
    // list, which keeps the iterator in range.
    for (auto piece = unacquiredPuzzlePieceList.rbegin();
         piece != unacquiredPuzzlePieceList.rbegin() + rewardCount; ++piece)
        offer.items.emplace_back((*piece)->itemId, 1);
    showIcon(jigsaw.giftID);
}

void ADBoxUI::showIcon(int32_t item) {
    // Hidden first, since the panel may be opened again with another reward.
    show(shownIcon, false);
    if (const auto icon = icons->child(engine::str(item))) shownIcon = icon;
    show(shownIcon, true);
}

std::string ADBoxUI::getStr(const std::string& text) {
    return GameHelper::GetStrByCHS(text);
}

// ---------------------------------------------------------------- a video opens it

void ADBoxUI::OnClickGetReward() {
    if (!isOpen || std::exchange(isWatching, true)) return;
    // The copied offer pays even if the panel was destroyed or drew anew while the video ran. Only
    // the steps after it need the instance.
    UniversalVideoManager::PlayVideo(video(), 0, 0, [offered = offer](bool isWatched) {
        if (isWatched) offered.Pay();
        if (!instance) return;
        instance->isWatching = false;
        if (isWatched) instance->OnClickCloseButton();
    });
}

void ADBoxUI::GetReward() {
    offer.Pay();
}

void ADBoxUI::Offer::Pay() const {
    std::vector<std::shared_ptr<Item>> given;
    {
        // The group spans all the items and ends before the tip and the feast are shown.
        const auto saved = engine::preferences().group();
        for (const auto& [item, count] : items) {
            ItemManager::instance->AddItem(item, count);
            given.push_back(ItemManager::instance->CloneItem(item, count));
        }
    }
    GameHelper::ShowAlertTipStright(tip);
    RewardFeast::Show(given);
}

void ADBoxUI::OnClickCloseButton() {
    // A second call, for instance from OnClose, returns here, so the callback cannot run twice for
    // one box.
    if (!std::exchange(isOpen, false)) return;
    std::exchange(_callback, {})();
    show(shownIcon, false);
    close();
}

}
