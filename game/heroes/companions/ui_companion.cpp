/*
 * Lets the player pick the companions for the level, and buy missing ones on the way. Refresh
 * draws the screen from CompanionManager, which holds the places; the panel only keeps a copy of
 * the ids it showed last. A tap on a taken place offers to empty it, and a tap on an empty one
 * opens the choosing mode, in which ChooseCompanion accepts a card. Starting the level closes the
 * panel and then runs the callback given to Show.
 */
#include "game/heroes/companions/ui_companion.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/types.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/heroes/companions/ui_companion_bottom_button.h"
#include "game/heroes/companions/ui_companion_card.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/widgets/ui_number.h"
#include "game/ui/widgets/ui_position_point.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(UICompanion, AutoFitLanguage,
         FIELDS(m_listCompanionCard, m_listCompanionButton, m_positonPoint, width, height,
                m_intervalCompanionWidth, m_intervalCompanionHeight, m_index, m_startVector3,
                m_numberFighting, m_objectChoosing, m_companionIndex, m_listLeftRightButton, _listConfig)
             METHODS(Show, init, ChooseCompanion, Refresh, OnClickCompanion0, OnClickCompanion1,
                     OnClickCompanion2, OnClickPrevious, OnClickNext, OnClickCloseChoosing, OnClickStartGame,
                     OnClose))

static const DeveloperScreens::Entry companionScreen(UICompanion::c_name, [] { UICompanion::Show({}); });

namespace {

CompanionManager& companions() {
    return CompanionManager::instance();
}

// The answer is true for the left text, yes, and false for no. The companion's sprite illustrates
// the question.
void ask(const std::string& title, const std::string& question, const CompanionConfig& about,
         const CallBack_Void_B& answer) {
    UIUniversalView::Show(title, question, about.Iitem()->spriteName, "是", "否", answer);
}

}

void UICompanion::Show(const CallBack_Void& callback) {
    open();
    instance->init(callback);
}

void UICompanion::init(const CallBack_Void& callback) {
    m_callback = callback;
    m_index = 0;
    m_objectChoosing->setActive(false);
    Refresh(true);
}

void UICompanion::onWake() {
    Panel::onWake();
    GameHelper::addTouchListener(this, {this, &UICompanion::OnClickPrevious},
                                 {this, &UICompanion::OnClickNext});
}

// Rounds up: 7 companions at 6 a page give (7 + 5) / 6 = 2. Both limits keep the result at 1 or
// more, even for an empty table, and turnTo needs that because it divides by it.
int32_t UICompanion::pages() const {
    const int32_t size = std::max(1, width * height);
    return std::max(1, (companions().getCount() + size - 1) / size);
}

// ---------------------------------------------------------------- what it shows

void UICompanion::Refresh(bool force) {
    // A copy, so that a later tap is judged by the ids the buttons show.
    _listConfig = companions().getCurrentItemIDs();
    m_positonPoint->init(m_index, pages());
    for (const auto& button : m_listLeftRightButton) button->setActive(pages() > 1);
    for (size_t i = 0; i < m_listCompanionButton.size(); ++i)
        m_listCompanionButton[i]->init(_listConfig.at(i));
    m_numberFighting->init(engine::str(companions().getCurrentFighting()));
    RefreshCompanion(force);
}

// Cards are reused from page to page and only added when a page needs more. Indexes count from 1:
// with 8 companions and 6 a page, the second page starts at 7 and shows min(8, 12) - 7 + 1 = 2
// cards.
void UICompanion::RefreshCompanion(bool force) {
    SceneObject& shape = m_listCompanionCard.at(0)->object();
    // The zero vector stands for a start position not read yet. It is read before any card is
    // moved, and the whole grid is laid out from it.
    if (m_startVector3 == Vector3()) m_startVector3 = shape.localPosition();
    const int32_t size = width * height, first = size * m_index + 1;
    const int32_t shown = std::min(companions().getCount(), size * (m_index + 1)) - first + 1;
    for (int32_t i = 0; i < shown; ++i) {
        // The list grows by one card at a time, so i can reach its size but never pass it.
        if (i == static_cast<int32_t>(m_listCompanionCard.size())) {
            SceneObject& copy = engine::clone(shape, shape.parent());
            m_listCompanionCard.emplace_back(copy.get<UICompanionCard>());
        }
        UICompanionCard& card = *m_listCompanionCard[static_cast<size_t>(i)];
        card.object().setActive(true);
        // Columns fill first. At a width of 3, card 4 stands in column 1 of row 1, which is 216 to
        // the right and 330 down with the default intervals.
        card.object().setLocalPosition(m_startVector3 +
                                       Vector3{m_intervalCompanionWidth * static_cast<float>(i % width),
                                               m_intervalCompanionHeight * static_cast<float>(i / width), 0});
        card.init(first + i, force);
    }
    // Cards left over from a fuller page are hidden, not destroyed. The limit of 0 keeps a
    // negative count from becoming a huge size_t.
    for (size_t i = static_cast<size_t>(std::max(0, shown)); i < m_listCompanionCard.size(); ++i)
        m_listCompanionCard[i]->object().setActive(false);
}

void UICompanion::turnTo(int32_t page) {
    // Wraps at both ends. Adding the page count first matters for page -1, as % would keep the
    // minus sign: with 3 pages, (-1 + 3) % 3 = 2.
    m_index = (page + pages()) % pages();
    Refresh(true);
}

void UICompanion::OnClickPrevious() {
    TobrinLog::Log("OnClickPrevious");
    turnTo(m_index - 1);
}

void UICompanion::OnClickNext() {
    TobrinLog::Log("OnClickNext");
    turnTo(m_index + 1);
}

// ---------------------------------------------------------------- who comes along

void UICompanion::OnClickCompanion(int32_t place) {
    m_companionIndex = place;
    // The place is taken, so the only offer is to let this companion rest. After a yes the place
    // is emptied and the companions behind it move up. Either answer closes the question.
    if (const auto there = companions().getCompanionByItemID(_listConfig.at(static_cast<size_t>(place)))) {
        const CallBack_Void_B answer{this, [this, place](bool isTired) {
                                         if (isTired) {
                                             companions().setCurrentItemIDByIndex(place, -1);
                                             Refresh(true);
                                         }
                                         UIUniversalView::Hide();
                                     }};
        return ask("入队", "该伙伴已在队伍里，是否让他休息？", *there, answer);
    }
    m_objectChoosing->setLastSibling();
    m_objectChoosing->setActive(true);
    for (const auto& card : m_listCompanionCard) card->RefreshChoose(true);
}

// Does nothing unless the choosing mode is open. An owned companion joins behind those already
// there, whichever empty place was tapped, because the manager keeps the places packed.
void UICompanion::ChooseCompanion(const std::shared_ptr<CompanionConfig>& companion) {
    if (!companion || !m_objectChoosing->activeSelf()) return;
    if (companion->isGet()) {
        // False means that the companion is already in a place. The choosing mode then stays open
        // for another pick.
        if (companions().setCurrentItemID(companion->itemID)) OnClickCloseChoosing();
        return;
    }
    // After the payment the same method runs again. The companion is now owned, so it takes the
    // short way above and joins at once. Without a payment the question stays open.
    const CallBack_Void_B paid{this, [this, companion](bool isPaid) {
                                   if (!isPaid) return;
                                   ChooseCompanion(companion);
                                   UIUniversalView::Hide();
                               }};
    // The callbacks hold the companion by shared pointer, so it outlives a reload of the table
    // while the question is open.
    ask("购买", "该角色尚未购买，是否购买？", *companion, [companion, paid](bool isWanted) {
        if (!isWanted) return UIUniversalView::Hide();
        // Checked again at the answer: if the companion became the player's in the meantime, no
        // second deal starts.
        if (!companion->isGet())
            GameHelper::dealPay(companion, DealReason::Unlock, paid, static_cast<int32_t>(PayPosCustom::AUTO),
                                static_cast<int32_t>(LogPageId::None));
    });
}

void UICompanion::OnClickCloseChoosing() {
    m_objectChoosing->setActive(false);
    Refresh(true);
}

void UICompanion::OnClickStartGame() {
    // Taken out of the member before anything closes, so the local copy is what runs at the end,
    // even if the member is set anew.
    const CallBack_Void start = std::exchange(m_callback, {});
    // Needed before OnClose, which would otherwise only leave the choosing mode and keep the panel
    // on screen.
    if (m_objectChoosing->activeSelf()) OnClickCloseChoosing();
    OnClose();
    start();
}

// Closes one layer at a time: the first call in the choosing mode returns to the places, the next
// one moves the panel away.
void UICompanion::OnClose() {
    if (m_objectChoosing->activeSelf()) return OnClickCloseChoosing();
    UIManager::instance->MovePanel(c_name, 9999);
}

}
