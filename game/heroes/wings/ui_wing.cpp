/*
 * Runs the wings' pages: turnTo looks up the wing for an item ID, and Refresh redraws model,
 * texts, stars, buttons and power from it. An ID without a wing leaves m_wingConfig null, which
 * selects the page of the package. A wing's purchases go out through dealPay with no callback; the
 * page changes when onLevel hears of the new level. For a level between the first and the last,
 * onLevel leaves the stars to ShowTrails, which moves them once its trails have landed. Spawned
 * effects are listed in m_listObjectTrailDestroy, which is cleared when the page is disabled.
 */
#include "game/heroes/wings/ui_wing.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/types.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/wings/ui_universal_view_wing.h"
#include "game/heroes/wings/ui_wing_star.h"
#include "game/heroes/wings/wing_config.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/menu/models/ui_fighting_number.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_model_show.h"
#include "game/ui/animation/bezier.h"
#include "game/ui/widgets/ui_position_point.h"
#include "game/ui/widgets/ui_text_add.h"

#include "engine/base/record_results.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

// clang-format off
DESCRIBE(UIWing, ItemScreen,
    FIELDS(m_itemID, m_wingConfig, m_isLockButton, m_listObjectUnlock, m_listObjectUpgrade, m_listObjectPackage,
           m_listObjectPackageNot, m_listAnimation, m_postionPoint, m_textNameWing, m_textNameRole,
           m_textDescritionWing, m_imageGradeWing)
    FIELDS(m_objectUnlock, m_objectUpgrade, m_buttonUnlock, m_buttonUpgrade, m_buttonQuickUpgrade, m_stringUnlock,
           m_stringPackage, m_stringUpgrade, m_stringUpgradeMax, m_stringQuickUpgrade)
    FIELDS(m_listWingStar, m_listObjectProperty, m_listTextFighting, m_listVec3PropertyPosition, m_FPropertyDela,
           m_colorCurrent, m_colorNext, m_objectMax, m_listObjectMaxNot, m_textFighting)
    FIELDS(m_objectUpgradeEffect, m_objectPrefabTrail, m_objectFinalParticle, m_FEffect, m_dely, m_dela,
           m_FStarMoveDelay, m_FbuttonCD, m_duration, m_randomness, m_strength, m_vibrato, m_listObjectTrailDestroy)
    METHODS(Show, init, isGetPackage, Refresh, destroyTrail, OnClickPre, OnClickNext, OnClickUnlock, OnClickUnlockCheck, OnClickUpgrade,
            OnClickQuickUpgrade, OnClose, callback_showFinalParticle, callback_destroyObject, invoke_effect,
            invoke_unlockButton)
    RECORDS(wingConfig, m_package))
// clang-format on

namespace {

// Both are item IDs: the first wing's, and that of the package offered on the page without a wing.
constexpr int32_t first = 1500, pack = 124;
constexpr int32_t position = -3, logPage = 10000;

// Wing IDs have to run on without a gap: 8 wings end at 1500 - 1 + 8 = 1507.
int32_t last() {
    return first - 1 + static_cast<int32_t>(WingManager::instance().IData().size());
}

}

void UIWing::Show(int32_t itemID, const CallBack_Void& callback) {
    UIModelShow::ShowBackground("Wing");
    open();
    instance->init(itemID, callback);
}

void UIWing::init(int32_t itemID, const CallBack_Void& callback) {
    m_callback = callback;
    turnTo(itemID);
}

void UIWing::onWake() {
    Panel::onWake();
    GameHelper::addTouchListener(this, {this, &UIWing::OnClickPre}, {this, &UIWing::OnClickNext});
    for (const auto& row : m_listObjectProperty) m_listVec3PropertyPosition.push_back(row->localPosition());
    const auto& places = m_listVec3PropertyPosition;
    // One more place is added past the last row, at the same spacing: rows at x 100 and 200 give
    // 300. RefreshStar indexes up to the number of rows and so relies on it.
    if (places.size() > 1)
        m_listVec3PropertyPosition.push_back(places.back() * 2 - places[places.size() - 2]);
}

void UIWing::onDisabled() {
    ItemScreen::onDisabled();
    // The delayed effect is cancelled before the list is emptied, or it would spawn an object
    // after the clean-up.
    cancelCalls("invoke_effect");
    for (const auto& one : m_listObjectTrailDestroy) engine::destroy(one);
    m_listObjectTrailDestroy.clear();
}

Ref<UIModelShow> UIWing::m_model() {
    return UIModelShow::instance;
}

std::shared_ptr<PackageConfigUI> UIWing::m_package() {
    if (!_package) _package = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), pack);
    return _package;
}

int32_t UIWing::bonus(int32_t level) const {
    return fighting(*m_wingConfig, level);
}

// ---------------------------------------------------------------- what the page shows

void UIWing::Refresh(bool isModel, bool isAnimation, bool isInfomation) {
    if (isModel) m_model()->init(m_wingConfig ? m_wingConfig->Iitem() : nullptr);
    if (isAnimation) restart(m_listAnimation);
    if (isInfomation) RefreshInfo();
    RefreshButton();
    show(m_listObjectPackage, !m_wingConfig);
    show(m_listObjectPackageNot, m_wingConfig != nullptr);
    m_postionPoint->init(m_itemID - first, last() - first + 1);
    RefreshFighting();
}

void UIWing::RefreshInfo() {
    if (!m_wingConfig) return show(m_listObjectUpgrade, false);
    m_textNameWing->text = ofStage(m_wingConfig->Iitem()->name, 0);
    showPicture(m_imageGradeWing, m_wingConfig->GradeSprite, 0);
    const bool isOwned = m_wingConfig->isGet();
    show(m_listObjectUnlock, !isOwned);
    show(m_listObjectUpgrade, isOwned);
    // An owned wing needs only its stars; the hero's name and the description belong to the locked
    // view.
    if (isOwned) return RefreshStar();
    if (const auto hero = m_wingConfig->roleAttr()) m_textNameRole->text = ofStage(hero->Iitem()->name, 0);
    m_textDescritionWing->text = ofStage(m_wingConfig->Iitem()->description, 0);
}

// The present level's star stands in the second place, the next one's in the third.
void UIWing::RefreshStar() {
    const bool isAtTop = GameHelper::isMaxLevel(*m_wingConfig);
    show(m_objectMax, isAtTop);
    show(m_listObjectMaxNot, !isAtTop);
    show(m_listObjectProperty, !isAtTop);
    // At the top there is no next level, so the rows stay hidden and aren't moved.
    if (isAtTop) return;

    const auto& places = m_listVec3PropertyPosition;
    const int32_t level = GameHelper::getLevel(*m_wingConfig);
    const auto rows = static_cast<int32_t>(m_listObjectProperty.size());
    const auto write = [this](int32_t row, int32_t of, engine::Color color) {
        const auto& text = m_listTextFighting[static_cast<size_t>(row)];
        text->object().parent()->setActive(true);
        text->text = AdditionManager::instance().GetAddition(m_wingConfig->getPropertyDataByLevel(of))->desc;
        text->color = color;
    };
    for (int32_t i = 0; i < rows; ++i) {
        // At level 3 with five rows, rows 0 to 4 get places -1, 0, 1, 2 and 3. Place -1 has no
        // stored position and is worked out one spacing before the first; places beyond the rows
        // share the extra one from onWake.
        const int32_t place = i + 2 - level;
        Vector3 to = places.front();
        if (place > 0) to = places[static_cast<size_t>(std::min(place, rows))];
        if (place < 0) to = {to.x + (places[1].x - to.x) * static_cast<float>(place), to.y, 0};
        engine::tween::localPosition(*m_listObjectProperty[static_cast<size_t>(i)], to, m_FPropertyDela);

        const auto& star = m_listWingStar[static_cast<size_t>(i)];
        if (i == level - 1) {
            write(i, level, m_colorCurrent);
            star->init(true, true, true, false);
        } else if (i == level) {
            write(i, level + 1, m_colorNext);
            star->init(false, false, true, true);
        } else {
            star->init(false, false, false, false);
            m_listTextFighting[static_cast<size_t>(i)]->object().parent()->setActive(false);
        }
    }
}

void UIWing::RefreshButton() {
    const std::shared_ptr<WingConfig> wing = m_wingConfig;
    // m_buttonUnlock also serves the package page and a wing at its top level, so only an owned
    // wing that can still grow shows the upgrade buttons.
    const bool isGrowing = wing && wing->isGet() && !GameHelper::isMaxLevel(*wing);
    show(m_objectUnlock, !isGrowing);
    show(m_objectUpgrade, isGrowing);
    if (!wing) {
        const auto wings = m_package();
        m_buttonUnlock->init(wings ? wings->getPayConfigIDUnlock() : -1, always(), m_stringPackage, "",
                             TypeButtonPay::Unlock, 0);
    } else if (isGrowing) {
        const int32_t level = GameHelper::getLevel(*wing);
        m_buttonUpgrade->init(wing->getPayConfigIDUpgradeByLevel(level), belowTop(wing), m_stringUpgrade,
                              m_stringUpgradeMax, TypeButtonPay::Upgrade, wing->maxLevel - level);
        m_buttonQuickUpgrade->init(wing->quickUpgradePayConfigID, belowTop(wing), m_stringQuickUpgrade,
                                   m_stringQuickUpgrade, TypeButtonPay::QuickUpgrade, 0);
    } else if (wing->isGet()) {
        m_buttonUnlock->init(-1, always(), m_stringUpgradeMax, "", TypeButtonPay::None, 0);
    } else {
        m_buttonUnlock->init(wing->unlockPayConfigID, always(), m_stringUnlock, "", TypeButtonPay::Unlock, 0);
    }
}

void UIWing::RefreshFighting() {
    if (!m_wingConfig) return;
    const int32_t power = bonus(GameHelper::getLevel(*m_wingConfig));
    // After a page turn the number counts from 0; otherwise it starts at m_numberTemp. The flag is
    // cleared after one use, so a later level on the same page counts on from there.
    m_textFighting->init(power, ResultType::None,
                         m_textFighting->m_isFromZero ? 0 : m_textFighting->m_numberTemp);
    m_textFighting->m_isFromZero = false;
}

void UIWing::turnTo(int32_t itemID) {
    // Turning the page lifts the lock that ShowTrails put on upgrades.
    m_isLockButton = false;
    // Has to be set before Refresh, as RefreshFighting reads and clears it.
    m_textFighting->m_isFromZero = true;
    m_itemID = itemID;
    m_wingConfig = GameHelper::getDataByItemID<WingConfig>(WingManager::instance(), itemID);
    Refresh(true, true, true);
}

void UIWing::OnClickPre() {
    // The wings form a ring: back from 1500 leads to last(), and so does back from the package
    // page.
    turnTo(!m_wingConfig || m_itemID == first ? last() : m_itemID - 1);
}

void UIWing::OnClickNext() {
    turnTo(!m_wingConfig ? m_itemID : m_itemID == last() ? first : m_itemID + 1);
}

// ---------------------------------------------------------------- what the player can do

void UIWing::OnClickUnlock() {
    if (!m_wingConfig) return;
    const auto hero = m_wingConfig->roleAttr();
    // The hero comes first: while he isn't owned, the tap offers him and the wing's own deal isn't
    // reached.
    if (hero && !hero->isGet()) {
        const auto answer = [hero](bool isWanted) {
            if (!isWanted || hero->isGet()) return UIUniversalViewWing::Hide();
            const auto paid = [](bool) { UIUniversalViewWing::Hide(); };
            // Fragments are tried first, and the paid deal starts only when unlockForFragments
            // returns false. In both cases paid hides the offer whatever result it receives.
            if (!GameHelper::unlockForFragments(hero, paid, logPage))
                GameHelper::dealPay(hero, DealReason::Unlock, paid, position, logPage);
        };
        UIUniversalViewWing::Show(hero, answer, 100);
    } else if (!m_wingConfig->isGet()) {
        GameHelper::dealPay(m_wingConfig, DealReason::Unlock, {}, position, logPage);
    }
}

void UIWing::OnClickUnlockCheck() {
    if (PackageConfigUI::s_isBigButton()) OnClickUnlock();
}

void UIWing::OnClickUpgrade() {
    // ShowTrails sets the lock, so taps during the show of a new level start no further upgrade
    // here.
    if (m_isLockButton || !m_wingConfig) return;
    if (const auto hero = m_wingConfig->roleAttr(); hero && !hero->isGet()) {
        const CallBack_Void_B answer{this, [this](bool isOK) {
                                         if (isOK) OnClose();
                                         UIUniversalView::Hide();
                                     }};
        return UIUniversalView::Show("提 示", "该翅膀专属角色尚未购买是否前往购买？", "", "确定", "取消",
                                     answer, false, false, 100);
    }
    if (!m_wingConfig->isGet() || GameHelper::isMaxLevel(*m_wingConfig))
        return GameHelper::ShowAlertTip("已满级");
    GameHelper::dealPay(m_wingConfig, DealReason::Upgrade, {}, position, logPage);
}

void UIWing::OnClickQuickUpgrade() {
    if (m_wingConfig && m_wingConfig->isGet() && !GameHelper::isMaxLevel(*m_wingConfig))
        GameHelper::dealPay(m_wingConfig, DealReason::QuickUpgrade, {}, position, logPage);
}

void UIWing::OnClose() {
    close();
    // Taken out before it runs, so the callback can open this page again with a new one.
    std::exchange(m_callback, {})();
}

// ---------------------------------------------------------------- the show of a new level

void UIWing::onLevel(int32_t itemID) {
    if (itemID == pack) return Refresh(true, false, true);
    if (!m_wingConfig || itemID != m_wingConfig->itemID) return;
    const int32_t level = GameHelper::getLevel(*m_wingConfig);
    const Ref<UIModelHelper> model = m_model()->m_model0;
    // The first level and the last redraw the stars at once. Levels between them refresh only
    // buttons and power here, since ShowTrails redraws the stars at its end; a routine still
    // running from the level before is stopped first.
    if (GameHelper::isMaxLevel(*m_wingConfig) || level == m_wingConfig->minLevel) {
        Refresh(false, false, true);
    } else {
        Refresh(false, false, false);
        stopRoutines("ShowTrails");
        startRoutine(ShowTrails(level), "ShowTrails");
    }
    if (level > m_wingConfig->minLevel) {
        model->PlayWingUpgrade();
        callLater("invoke_effect", m_FEffect);
    }
    model->PlayRoleUpgradeEffect();
}

void UIWing::onLevelTrue(int32_t itemID, int32_t oldLevel, int32_t) {
    // No number appears when the old level had no bonus. What is shown is the whole new bonus, not
    // the gain.
    if (m_wingConfig && itemID == m_wingConfig->itemID && bonus(oldLevel) > 0)
        m_fightingNumber->init(bonus(GameHelper::getLevel(*m_wingConfig)));
}

// The shape serves as a template: the copy goes under the same parent, is switched on by itself
// and is listed so that onDisabled can destroy it.
SceneObject& UIWing::spawn(SceneObject& shape) {
    SceneObject& one = engine::clone(shape, shape.parent());
    one.setActive(true);
    m_listObjectTrailDestroy.push_back(&one);
    return one;
}

void UIWing::invoke_effect() {
    spawn(*m_objectUpgradeEffect);
}

void UIWing::callback_showFinalParticle() {
    spawn(*m_objectFinalParticle);
}

Routine UIWing::ShowTrails(int32_t count) {
    m_isLockButton = true;
    // Dropping the earlier call makes m_FbuttonCD count from the latest level; otherwise an older
    // timer would end the lock early.
    cancelCalls("invoke_unlockButton");
    callLater("invoke_unlockButton", m_FbuttonCD);
    co_await engine::seconds(m_dely);

    // A shake started midway through another would take the displaced position as its base.
    shaking.complete(); // back in its place
    shaking =
        engine::tween::shakePosition(*object().parent(), m_duration, m_strength, m_vibrato, m_randomness);
    // Drops references to effects that are already gone, so the list doesn't grow with each level.
    std::erase_if(m_listObjectTrailDestroy, [](const Ref<SceneObject>& one) { return !one; });
    float time = 0;
    for (int32_t i = 0; i < count; ++i) {
        const auto curve = spawn(*m_objectPrefabTrail).get<Bezier>();
        const Vector3 from = m_objectPrefabTrail->localPosition(),
                      to = m_objectFinalParticle->localPosition();
        // The curve's middle point is pushed aside, 260 to the left for even trails and to the
        // right for odd ones, so neighbours take opposite sides.
        const Vector3 aside = Vector3::right() * (i % 2 ? 260.0f : -260.0f);
        curve->initWithVec3(from, (from + to) / 2 + aside, to);
        curve->setDelay(m_dela * static_cast<float>(i));
        if (i == 0) time = curve->m_duration;
    }
    // Waits for the last trail to land: with 3 trails, a duration of 0.5 and m_dela 0.1, it starts
    // at 0.2 and lands at 0.7, and m_FStarMoveDelay is added to that.
    co_await engine::seconds(time + static_cast<float>(count - 1) * m_dela + m_FStarMoveDelay);
    RefreshInfo();
}

}
