/*
 * Shows the store's entries as a grid of cards, one page at a time. Show opens the panel above the
 * others and calls init, which goes to the first page. Turning a page only changes m_index and
 * calls Refresh, which brings the index into range and redraws cards, page points and arrows from
 * StoreManager. While the panel is enabled it listens for changes of item counts and levels, and
 * the countdown of the revival screen is held from Show until the panel is disabled.
 */
#include "game/economy/store/store_ui.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/store/store_item_ui.h"
#include "game/economy/store/store_manager.h"
#include "game/economy/types.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/card_list.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/widgets/ui_position_point.h"

#include "engine/base/describe.h"
#include "engine/input/screen.h"

#include <map>

namespace game {

DESCRIBE(StoreUI, AutoFitLanguage,
         FIELDS(m_listStoreItem, m_width, m_height, m_intervalX, m_intervalY, m_vec3First, isFirst, m_index,
                m_positonPoint, m_listObjectLeftRight, UniverVideoBtn, ConnerADS)
             METHODS(Show, init, Refresh, RefreshStoreItem, RefreshPositionPoint, RefreshButtonLeftRight,
                     getCount, getCountPosition, OnClickPrevious, OnClickNext, OnClose,
                     OnclickIosFreeVideobtn, OnclickGpFreeVideoBtn, OnItemCountChangeEvent,
                     OnItemUpgradeEvent))

static const DeveloperScreens::Entry storeScreen(StoreUI::c_name, [] { StoreUI::Show(); });

namespace {

constexpr int32_t placeOfFreeVideo = -4, diamonds = 1, diamondsOfVideo = 10, privilegePack = 130;

// Where the player comes from.
int32_t placeOf(const std::vector<std::string>& panels) {
    static const std::map<std::string, int32_t> places{
        {"SelectModelUI", 1},  {"UIMain", 2},       {"UIPet", 4},
        {"UIReady", 7},        {"GameRunPanel", 8}, {"GamePausePanel", 8},
        {"GameOverPanel", 10}, {"PushPanel", 10},   {"UIGameResult", 10}};
    // The order of the list decides: with "UIPet" before "UIMain" the result is 4, not 2. If no
    // panel is known, it is -1.
    for (const std::string& panel : panels)
        if (const auto place = places.find(panel); place != places.end()) return place->second;
    return -1;
}

void setCountdownStopped(bool isStopped) {
    // The revival screen need not exist; then there is no countdown to hold.
    if (const Ref<UIResurrection> revival = UIResurrection::instance) revival->SetisStopCountdown(isStopped);
}

}

void StoreUI::Show() {
    // A store that is already open is left alone, so the player keeps the current page and no
    // second visit is logged.
    if (instance && instance->object().isActive()) return;
    const int32_t top = UIManager::instance->GetTopPanelZ();
    // Opens above the topmost panel: a top of 3000 gives 4000.
    open(top <= 10000 ? top + 1000 : 10000);
    setCountdownStopped(true);
    instance->init();
}

void StoreUI::onWake() {
    Panel::onWake();
    // The free video has its place there.
    if (GameHelper::IsIos() || GameHelper::IsGP() || UniversalVideoManager::isAdsOpen(placeOfFreeVideo))
        m_height = std::max(1, m_height - 1);
}

void StoreUI::onEnabled() {
    // Each listener added here is removed in onDisabled with the same arguments; the two methods
    // have to stay in step.
    GameHelper::addListenerCount({this, &StoreUI::OnItemCountChangeEvent});
    GameHelper::addListenerLevel({this, &StoreUI::OnItemUpgradeEvent});
    ConnerADS->setActive(true);
    // Shown on Google Play, hidden on iOS, and elsewhere shown only if ads are open for its place.
    UniverVideoBtn->setActive(GameHelper::IsIos() || GameHelper::IsGP()
                                  ? GameHelper::IsGP()
                                  : UniversalVideoManager::isAdsOpen(placeOfFreeVideo));
}

void StoreUI::onDisabled() {
    GameHelper::removeListenerCount({this, &StoreUI::OnItemCountChangeEvent});
    GameHelper::removeListenerLevel({this, &StoreUI::OnItemUpgradeEvent});
    setCountdownStopped(false);
}

void StoreUI::init() {
    m_index = 0;
    GameHelper::sendLogPage("商城界面", GameHelper::getStringSendLogPos(placeOf), "");
    Refresh();
    MusicManager::PlayStore();
    MusicManager::PlayAudioNew("StoreUI", true);
}

// ---------------------------------------------------------------- pages

int32_t StoreUI::getCount() const {
    return StoreManager::instance().getCount();
}

int32_t StoreUI::getCountPosition() const {
    const int32_t page = m_width * m_height;
    // Rounds up: with 6 cells, 13 entries give 18 / 6 = 3 pages, 12 give 17 / 6 = 2, and none give
    // 0.
    return (getCount() + page - 1) / page;
}

void StoreUI::Refresh() {
    // On page index 2, a table that shrinks to two pages leads to index 1. The inner max keeps the
    // upper bound at 0 for an empty store, as clamp needs bounds in order.
    m_index = std::clamp(m_index, 0, std::max(0, getCountPosition() - 1)); // the table may have changed
    RefreshStoreItem();
    RefreshPositionPoint();
    RefreshButtonLeftRight();
}

void StoreUI::RefreshStoreItem() {
    SceneObject& first = m_listStoreItem.at(0)->object();
    const Vector2 screen = engine::screen::size();
    // A 1080 by 1920 screen has 0.56 and keeps the tall spacing; 1536 by 2048 has 0.75 and counts
    // as wide. The exchange lets the wide fitting happen once, since every further refresh would
    // otherwise push the first card down another 75.
    if (screen.x / screen.y < 0.7f) {
        m_intervalY = -330;
    } else if (std::exchange(isFirst, false)) {
        first.setLocalPosition(first.localPosition() - Vector3(0, 75, 0));
        first.setLocalScale(Vector3::one() * 0.8f);
        m_intervalY = -250;
    }
    // Read after the fitting, as the other cells are placed from here. Card 0 gets an offset of
    // zero, so repeated refreshes don't move it.
    m_vec3First = first.localPosition();
    // With 13 entries and 6 cells, the page with index 2 runs from 12 to 13 and needs one card. An
    // empty page copies nothing and only hides cards below.
    const int32_t page = m_width * m_height, begin = m_index * page, end = std::min(begin + page, getCount());
    if (end > begin) copyCards(m_listStoreItem, static_cast<size_t>(end - begin), {});
    for (int32_t i = begin; i < end; ++i) {
        const int32_t place = i - begin;
        const auto k = static_cast<size_t>(place);
        SceneObject& cell = m_listStoreItem[k]->object();
        cell.setActive(true);
        // Remainder gives the column, quotient the row: with width 3, place 4 is column 1 of row
        // 1, one interval across and one down.
        cell.setLocalPosition(m_vec3First + Vector3(m_intervalX * static_cast<float>(place % m_width),
                                                    m_intervalY * static_cast<float>(place / m_width), 0));
        m_listStoreItem[k]->BindItem(StoreManager::instance().getStoreItemByIndex(i));
    }
    // Cards left over from a fuller page are hidden, not destroyed; setActive(true) above brings
    // them back when needed.
    for (auto k = static_cast<size_t>(std::max(0, end - begin)); k < m_listStoreItem.size(); ++k)
        m_listStoreItem[k]->object().setActive(false);
}

void StoreUI::RefreshPositionPoint() {
    if (m_positonPoint) m_positonPoint->init(m_index, getCountPosition());
}

void StoreUI::RefreshButtonLeftRight() {
    // Arrows appear only when there is more than one page: with 6 cells, 6 entries hide them and 7
    // show them.
    for (const Ref<SceneObject>& arrow : m_listObjectLeftRight)
        arrow->setActive(getCount() > m_width * m_height);
}

void StoreUI::OnClickPrevious() {
    // Wraps round: from index 0 of three pages it goes to 2. With no pages it gives -1, which the
    // clamp in Refresh turns back into 0.
    m_index = (m_index > 0 ? m_index : getCountPosition()) - 1;
    Refresh();
}

void StoreUI::OnClickNext() {
    m_index = m_index + 1 < getCountPosition() ? m_index + 1 : 0;
    Refresh();
}

// ---------------------------------------------------------------- what happens meanwhile

void StoreUI::OnclickIosFreeVideobtn() {
    UniversalVideoManager::PlayVideo(placeOfFreeVideo, diamonds, diamondsOfVideo);
}

void StoreUI::OnItemCountChangeEvent(int32_t itemid) {
    if (itemid == privilegePack) {
        // The entry has to go first, because OnClickPrevious counts the pages and redraws from
        // what is left in the store.
        StoreManager::instance().removeSpecailItem();
        OnClickPrevious();
    } else if (ItemManager::instance->GetItem(itemid)->tag == "package") {
        Refresh();
    }
}

void StoreUI::OnItemUpgradeEvent(int32_t) {
    Refresh();
}

}
