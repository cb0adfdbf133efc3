/*
 * Runs the activity shop: loads its goods from a config, lays them out as cards in two areas, and
 * keeps the balances and the remaining time current. Waking the panel does the loading and the
 * layout; after that onFrame rewrites only the texts. Each card gets its row through
 * CommodityItem::Init and handles its own purchase, so a spent balance shows up here on the next
 * frame.
 */
#include "game/tasks/offers/active_ui.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/store/store_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/offers/commodity_item.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(ActiveCommodity, void,
         FIELDS(Index, ItemIndex, SpriteName, ItemName, PayType, Price, Count, IsDisposable, ShowAreaIndex))
DESCRIBE(ActiveUI, AutoFitLanguage,
         FIELDS(list, cardParent, CommodityItem, SpecialCommodityItem, SplitFlag, startCornerPos, offsetHor,
                offsetVer, offsetFlag, DownOffsetY, textTimeCount, curCoinNum, curDimondNum, curTokenNum)
             METHODS(Show, OnClose, Refresh, ToLocalDateTime, OnClickShop, refreshOverTime))

static const DeveloperScreens::Entry activeScreen(ActiveUI::c_name, ActiveUI::Show);

void ActiveUI::Show() {
    openOnTop();
    MusicManager::PlayAudioNew("ActivityUI");
    MusicManager::StopUIAudio();
}

void ActiveUI::onWake() {
    Panel::onWake();
    Init();
}

void ActiveUI::Init() {
    InitCommodity();
    Refresh();
    CreateCommodityCard();
}

void ActiveUI::InitCommodity() {
    FileUtil::loadConfig("ActiveCommodityConfig", list);
}

void ActiveUI::onFrame() {
    ToLocalDateTime();
    Refresh();
}

void ActiveUI::Refresh() {
    const auto count = [](ItemID item) { return engine::str(ItemManager::instance->GetItem(item)->Count()); };
    curCoinNum->text = count(ItemID::Coin);
    curDimondNum->text = count(ItemID::Diamond);
    curTokenNum->text = count(ItemID::RideShard);
}

void ActiveUI::ToLocalDateTime() {
    if (DataController::isActivityShow) textTimeCount->text = TimeLeft();
}

std::string ActiveUI::TimeLeft() {
    constexpr double day = 86400;
    const double left = std::max(0.0, DataController::instance->activityEndDate - engine::DateTime::now());
    // Capped before the cast so that a far end date still fits the integer. 3750 seconds give
    // "1:2:30", without leading zeros; 200000 seconds give 2 whole days.
    const auto seconds = static_cast<int32_t>(std::min(left, day));
    return left < day ? engine::str(seconds / 3600, ":", seconds / 60 % 60, ":", seconds % 60)
                      : engine::format(GameHelper::GetStrByKey("KeyDay"), static_cast<int32_t>(left / day));
}

// Shares its label with the countdown, which overwrites this text on the next frame while the
// activity is shown.
void ActiveUI::refreshOverTime(engine::DateTime time) {
    textTimeCount->text = GameHelper::GetStrByKey("KeyTimeSett") + time.text("MM/dd HH:mm:ss");
}

// ---------------------------------------------------------------- the goods, in two columns

int32_t ActiveUI::layOut(int32_t area, SceneObject& card) {
    int32_t place = 0;
    for (const ActiveCommodity& row : list) {
        if (row.ShowAreaIndex != area) continue;
        SceneObject& shown = clone(card, cardParent.get());
        engine::RectLayout layout = shown.layout();
        layout.anchorMin = layout.anchorMax = {0.5f, 1};
        // Place 3 is the second column of the second row: one offsetHor and one offsetVer from the
        // start.
        const Vector3 position = startCornerPos + offsetHor * static_cast<float>(place % 2) +
                                 offsetVer * static_cast<float>(place / 2);
        layout.anchoredPosition = {position.x, position.y};
        shown.setLayout(layout);
        shown.setActive(true);
        shown.get<game::CommodityItem>()->Init(row);
        ++place;
    }
    return place;
}

void ActiveUI::CreateCommodityCard() {
    const int32_t usual = layOut(1, *CommodityItem);
    const Vector3 flag = startCornerPos + offsetVer * static_cast<float>(usual / 2) + offsetFlag;
    engine::RectLayout layout = SplitFlag->layout();
    layout.anchoredPosition = {flag.x, flag.y};
    SplitFlag->setLayout(layout);
    // Moves the start itself for the second area, so the layout must run only once per panel. Five
    // usual goods take up three rows, since a half-filled row counts whole.
    startCornerPos = startCornerPos + offsetVer * static_cast<float>((usual + 1) / 2);
    startCornerPos.y -= static_cast<float>(DownOffsetY);
    const int32_t special = layOut(2, *SpecialCommodityItem);

    // As long as its goods, to be dragged.
    engine::RectLayout whole = cardParent->layout();
    // The start is already the second area's here, and y falls towards the bottom, hence the
    // minus. Starting at -900 with rows of -300, three special goods make two rows and a size of
    // 900 + 300 * 1.5 = 1350.
    whole.sizeDelta.y = -(startCornerPos.y + offsetVer.y * (static_cast<float>((special + 1) / 2) - 0.5f));
    cardParent->setLayout(whole);
}

void ActiveUI::OnClickShop() {
    StoreUI::Show();
}

}
