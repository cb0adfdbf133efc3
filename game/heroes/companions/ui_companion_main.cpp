/*
 * Runs the screen that shows one companion a page, sells unlocks and upgrades, and decides who
 * fills the three places. m_index is the page and companion() looks it up afresh; the handlers
 * change the page, the places or a level, and Refresh then redraws, with flags for the page
 * motion, the lock and the model. The places themselves are kept by CompanionManager. Where a
 * change in fighting power is animated, showUpDownAnimator has to run before Refresh, which
 * overwrites m_IlastFighting, the number it compares with.
 */
#include "game/heroes/companions/ui_companion_main.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/types.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/heroes/companions/companion_up_down.h"
#include "game/heroes/companions/ui_companion_bottom_button.h"
#include "game/heroes/companions/ui_companion_card.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/ui_model_show.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/widgets/ui_number.h"
#include "game/ui/widgets/ui_position_point.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

// clang-format off
DESCRIBE(UICompanionMain, ItemScreen,
    FIELDS(m_listObjectUnlock, m_listObjectUpgrade)
    FIELDS(m_buttonUnlock, m_stringUnlock, m_stringUnlockMax, m_buttonUpgrade, m_stringUpgrade, m_stringUpgradeMax,
           m_buttonQuickUpgrade, m_stringQuickUpgrade, m_stringQuickUpgradeMax, m_buttonCarry, m_stringCarry,
           m_stringCarrryNot, m_vec3CarryMax, m_vec3CarryMin)
    FIELDS(m_positionPoint, m_listCompanionButton, m_number, m_index, _configPrevious, m_listTextProperty,
           m_listTextPropertyName, m_card, m_cardPrevious, m_textName, m_textInfo)
    FIELDS(m_listAnimator, m_up, m_down, m_animatorNumber, m_IlastFighting, m_imageSkill, m_textSkill, m_tweenSkill,
           m_tweenposition, m_animatorLock, m_listTweenAnimationButton, m_objectMax)
    METHODS(Show, init, Refresh, RefreshInfo, RefreshSkill, RefreshFighting, RefreshAnimtor, RefreshCompanionBattle,
            OnClickUnlock, OnClickUpgrade, OnClickQuickUpgrade, OnClickCarry, OnClickPrevious, OnClickNext,
            OnClickCompanionButton, OnClickPackage, OnClose))
// clang-format on

namespace {

constexpr int32_t position = static_cast<int32_t>(PayPosCustom::AUTO),
                  logPage = static_cast<int32_t>(LogPageId::None);
// Places count from 0, so lastPlace is the third one; an empty place holds -1 instead of an item
// ID.
constexpr int32_t lastPlace = 2, empty = -1;

CompanionManager& companions() {
    return CompanionManager::instance();
}

}

// open comes first because the lines after it go through instance. The number's animator stays off
// until showUpDownAnimator has a change to show.
void UICompanionMain::Show() {
    UIModelShow::ShowBackground("");
    open();
    instance->m_animatorNumber->setEnabled(false);
    instance->init();
}

// Starts on a random companion from the list of those available to unlock, or on page 1 if that
// list is empty. _configPrevious gets the same companion, so both cards agree until a page is
// turned.
void UICompanionMain::init() {
    const auto missing = GameHelper::getListAvailableUnlock(companions());
    m_index = 1;
    if (!missing.empty())
        m_index = std::dynamic_pointer_cast<CompanionConfig>(engine::random::pick(missing))->index;
    _configPrevious = companion();
    m_down->object().setActive(false);
    m_up->object().setActive(false);
    m_IlastFighting = companions().getCurrentFighting();
    Refresh(true, true, true);
}

void UICompanionMain::onWake() {
    Panel::onWake();
    GameHelper::addTouchListener(this, {this, &UICompanionMain::OnClickPrevious},
                                 {this, &UICompanionMain::OnClickNext});
}

// Looked up on every call, so the result follows m_index: code that needs the companion of the
// page being left must fetch it before the index changes.
std::shared_ptr<CompanionConfig> UICompanionMain::companion() const {
    return companions().getCompanionByIndex(m_index);
}

// ---------------------------------------------------------------- what the page shows

void UICompanionMain::Refresh(bool isSwap, bool isLock, bool isModel) {
    const auto shown = companion();
    if (!shown) return;
    if (!_configPrevious) _configPrevious = shown;
    RefreshButtons();
    m_positionPoint->init(m_index - 1, companions().getCount());
    const std::vector<int32_t>& places = companions().getCurrentItemIDs();
    // at throws std::out_of_range if there are more buttons than places.
    for (size_t i = 0; i < m_listCompanionButton.size(); ++i) m_listCompanionButton[i]->init(places.at(i));
    // This card is forced, since level or ownership may have changed on the same page; the
    // previous card redraws only for another companion.
    m_card->init(m_index, true);
    m_cardPrevious->init(_configPrevious->index, false);
    RefreshSkill();
    RefreshFighting();
    // On a page turn the animators call RefreshInfo themselves, so the texts change in the course
    // of the motion. Without a turn it has to be called here.
    if (isSwap) {
        for (const auto& animator : m_listAnimator) animator->playAgain();
        m_tweenSkill->restart();
        m_tweenposition->restart();
    } else {
        RefreshInfo();
    }
    if (isModel) UIModelShow::instance->init(shown->Iitem());
    // Only an unowned companion keeps its lock on screen. onLevel passes false and drives the lock
    // itself.
    if (isLock) {
        m_animatorLock->object().setActive(!shown->isGet());
        if (!shown->isGet()) m_animatorLock->setTrigger("close");
    }
    RefreshPlaces();
    show(m_objectMax, GameHelper::isMaxLevel(*shown));
}

// Needs a companion on the page; Refresh returns earlier without one. For an unowned companion
// only the unlock button is set up, and the other three are hidden.
void UICompanionMain::RefreshButtons() {
    const auto shown = companion();
    const bool isOwned = shown->isGet();
    m_buttonQuickUpgrade->object().setActive(isOwned);
    m_buttonUpgrade->object().setActive(isOwned);
    m_buttonCarry->object().setActive(isOwned);
    if (!isOwned)
        return m_buttonUnlock->init(
            shown->unlockPayID, [shown] { return !shown->isGet(); }, m_stringUnlock, "", TypeButtonPay::None,
            0);
    m_buttonUpgrade->init(shown->getPayConfigIDUpgradeByLevel(GameHelper::getLevel(*shown)), belowTop(shown),
                          m_stringUpgrade, m_stringUpgradeMax, TypeButtonPay::Upgrade,
                          shown->maxLevel - shown->Iitem()->Level());
    m_buttonQuickUpgrade->init(shown->quickPayID, belowTop(shown), m_stringQuickUpgrade,
                               m_stringQuickUpgradeMax, TypeButtonPay::None, 0);
    m_buttonUnlock->init(-1, belowTop(shown), "", m_stringUnlockMax, TypeButtonPay::None, 0);
    // The first label belongs to a condition that holds, so a companion in the team gets
    // m_stringCarrryNot and one at home m_stringCarry.
    m_buttonCarry->init(
        -1, [shown] { return companions().isCurrentItemID(shown->itemID); }, m_stringCarrryNot, m_stringCarry,
        TypeButtonPay::None, 0);
    m_buttonCarry->object().setLocalPosition(GameHelper::isMaxLevel(*shown) ? m_vec3CarryMax
                                                                            : m_vec3CarryMin);
}

void UICompanionMain::RefreshSkill() {
    const auto shown = companion();
    const auto skill = shown ? SkillConfigManager::getSkill(shown->skillID) : nullptr;
    if (!skill) return;
    GameHelper::SetSpriteCustom(m_imageSkill, skill->Iitem()->spriteName);
    m_textSkill->text = ofStage(skill->Iitem()->name, 0);
}

void UICompanionMain::RefreshFighting() {
    m_IlastFighting = companions().getCurrentFighting();
    m_number->init(engine::str(m_IlastFighting));
}

void UICompanionMain::RefreshInfo() {
    const auto shown = companion();
    if (!shown) return;
    show(m_listObjectUnlock, !shown->isGet());
    show(m_listObjectUpgrade, shown->isGet());
    m_textInfo->text = ofStage(shown->Iitem()->description, 0);
    m_textName->text = ofStage(shown->Iitem()->name, 0);
    if (!shown->isGet()) return;

    const int32_t level = shown->Iitem()->Level();
    // Entry 0 of descList serves as the attribute's name and entry 1 as its value; a bonus with
    // fewer entries gives an empty text.
    const auto part = [&](int32_t of, size_t i) {
        const auto bonus = AdditionManager::instance().GetAddition(shown->getPropertyDataByLevel(of));
        return i < bonus->descList.size() ? GameHelper::GetStrByCHS(bonus->descList[i]) : "";
    };
    for (const auto& name : m_listTextPropertyName) name->text = part(level, 0);
    for (size_t i = 0; i < m_listTextProperty.size(); ++i) {
        // The first two texts show the present level, the rest the next one: four texts at level 3
        // of 10 show levels 3, 3, 4 and 4. At level 10 those from index 2 on are hidden.
        const bool isNext = i >= 2;
        m_listTextProperty[i]->object().setActive(!isNext || level < shown->maxLevel);
        m_listTextProperty[i]->text = part(isNext ? level + 1 : level, 1);
    }
}

void UICompanionMain::RefreshAnimtor(SceneObject* gone) {
    if (gone) gone->setActive(false);
}

// One of the empty places calls for somebody.
void UICompanionMain::RefreshPlaces() {
    std::vector<size_t> free;
    const std::vector<int32_t>& places = companions().getCurrentItemIDs();
    for (size_t i = 0; i < m_listTweenAnimationButton.size(); ++i)
        if (places.at(i) == empty) free.push_back(i);
    if (free.empty()) return;
    const size_t calling = engine::random::pick(free);
    // The pick can differ at each Refresh, so the others are rewound to stop the place that called
    // last time.
    for (size_t i = 0; i < m_listTweenAnimationButton.size(); ++i)
        i == calling ? m_listTweenAnimationButton[i]->restart() : m_listTweenAnimationButton[i]->rewind();
}

// Compares the present power with the one last drawn. From 100 to 140, m_up appears with 100 and
// 40; from 140 to 100, m_down appears with 140 and 40. Equal values leave everything as it is.
void UICompanionMain::showUpDownAnimator() {
    const int32_t now = companions().getCurrentFighting(), before = m_IlastFighting;
    if (now == before) return;
    const bool isMore = now > before;
    m_up->object().setActive(isMore);
    m_down->object().setActive(!isMore);
    (isMore ? m_up : m_down)->init(before, std::abs(now - before));
    m_animatorNumber->setEnabled(true);
    m_animatorNumber->playAgain();
}

// ---------------------------------------------------------------- what has been paid

void UICompanionMain::onLevel(int32_t itemID) {
    const auto shown = companion();
    // Level changes of companions on other pages are ignored here; Refresh reads their level when
    // their page is opened.
    if (!shown || shown->itemID != itemID) return;
    showUpDownAnimator();
    // All flags are false: page and model stay as they are, and the lock is left to the lines
    // below.
    Refresh(false, false, false);
    UIModelShow::instance->PlayRoleUpgradeEffect();
    UIModelShow::instance->playUpgradeAnimation();
    m_animatorLock->object().setActive(true);
    m_animatorLock->setTrigger("open");
}

void UICompanionMain::OnClickUnlock() {
    const auto shown = companion();
    if (shown && !shown->isGet()) GameHelper::dealPay(shown, DealReason::Unlock, {}, position, logPage);
}

// Serves both upgrade buttons and does nothing for an unowned companion or one at maxLevel. The
// callback handed over is empty, so the redraw after a new level is left to onLevel.
void UICompanionMain::improve(bool isQuick) {
    const auto shown = companion();
    if (shown && shown->isGet() && shown->Iitem()->Level() < shown->maxLevel)
        GameHelper::dealPay(shown, isQuick ? DealReason::QuickUpgrade : DealReason::Upgrade, {}, position,
                            logPage);
}

// ---------------------------------------------------------------- pages

void UICompanionMain::turnTo(int32_t page) {
    // Has to come before m_index changes, or both cards would show the new page's companion.
    _configPrevious = companion();
    m_index = page;
    Refresh(true, true, true);
}

void UICompanionMain::OnClickPrevious() {
    turnTo(pageBefore(m_index, companions().getCount()));
}

void UICompanionMain::OnClickNext() {
    turnTo(pageAfter(m_index, companions().getCount()));
}

// ---------------------------------------------------------------- who comes along

void UICompanionMain::OnClickCarry() {
    const auto shown = companion();
    if (!shown || !shown->isGet()) return;
    std::vector<int32_t> places = companions().getCurrentItemIDs();
    auto place = std::find(places.begin(), places.end(), shown->itemID);
    // One who comes along leaves and frees the place: 9 turns {7, 9, 4} into {7, -1, 4}.
    const bool isLeaving = place != places.end();
    // A newcomer takes the first empty place: 5 turns {7, -1, 4} into {7, 5, 4}.
    if (!isLeaving) place = std::find(places.begin(), places.end(), empty);
    // With no place empty, the newcomer replaces whoever holds the last one: 5 turns {7, 9, 4}
    // into {7, 9, 5}. This needs a list of at least three entries.
    if (place == places.end()) place = places.begin() + lastPlace;
    *place = isLeaving ? empty : shown->itemID;
    companions().setICurrentIDs(places);
    showUpDownAnimator();
    Refresh(false, true, true);
}

// A taken place leads to its companion's page; an empty one takes the companion of the present
// page, or offers to unlock it first.
void UICompanionMain::OnClickCompanionButton(int32_t place) {
    const std::vector<int32_t>& places = companions().getCurrentItemIDs();
    if (place < 0 || place >= static_cast<int32_t>(places.size())) return;
    const int32_t taken = places[static_cast<size_t>(place)];
    if (taken != empty) {
        const auto there = companions().getCompanionByItemID(taken);
        if (there && there->index != m_index) turnTo(there->index);
        return;
    }
    const auto shown = companion();
    if (!shown->isGet()) return offerFor(place);
    // Without this check one companion could hold two places.
    if (companions().isCurrentItemID(shown->itemID)) return;
    companions().setCurrentItemIDByIndex(place, shown->itemID);
    Refresh(false, true, true);
}

// The callback holds the companion and the place of the click, so turning the page before the
// payment ends does not change who is placed or where.
void UICompanionMain::offerFor(int32_t place) {
    const auto shown = companion();
    const CallBack_Void_B paid{this, [this, shown, place](bool isPaid) {
                                   if (!isPaid) return;
                                   // Asked again at payment time, as the companion may have got a
                                   // place in the meantime.
                                   if (!companions().isCurrentItemID(shown->itemID)) {
                                       companions().setCurrentItemIDByIndex(place, shown->itemID);
                                       Refresh(false, true, true);
                                   }
                                   UIUniversalView::Hide();
                               }};
    UIUniversalView::Show("解锁伙伴", "是否解锁该伙伴", shown->Iitem()->spriteName, "是", "否",
                          [shown, paid](bool isWanted) {
                              if (!isWanted) return UIUniversalView::Hide();
                              if (!shown->isGet())
                                  GameHelper::dealPay(shown, DealReason::Unlock, paid, position, logPage);
                          });
}

void UICompanionMain::RefreshCompanionBattle() {
    const auto shown = companion();
    const std::vector<int32_t>& places = companions().getCurrentItemIDs();
    if (!shown || !shown->isGet() || companions().isCurrentItemID(shown->itemID)) return;
    // Only the last place counts here: with {-1, 9, 4} nothing happens, with {7, 9, -1} the
    // companion takes index 2.
    if (places.at(lastPlace) != empty) return;
    companions().setCurrentItemIDByIndex(lastPlace, shown->itemID);
    showUpDownAnimator();
    Refresh(false, false, false);
}

void UICompanionMain::OnClose() {
    close();
    UIMain::Show(true, -1, RoleAni::Select, false, false);
}

}
