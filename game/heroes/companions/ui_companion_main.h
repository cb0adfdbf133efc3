/*
 * Declares the companion screen: the scene objects it fills, the little state it keeps between
 * calls, and the handlers for clicks, animators and level changes. That state is m_index,
 * _configPrevious and m_IlastFighting; ownership, levels and places are read from the companions
 * and their manager when the page is redrawn.
 */
#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Animator;
}

namespace game {

class ButtonPayConfig;
class CompanionConfig;
class CompanionUpDown;
class UICompanionBottomButton;
class UICompanionCard;
class UINumber;
class UIPositionPoint;

// The companions, one a page, and the three places of those who come along.
class UICompanionMain : public Panel<UICompanionMain, ItemScreen> {
    DESCRIBED(UICompanionMain)
public:
    static constexpr char c_name[] = "UICompanionMain";

    // RefreshInfo shows one list and hides the other, depending on whether the companion is owned.
    std::vector<Ref<SceneObject>> m_listObjectUnlock, m_listObjectUpgrade;

    // --- prices
    Ref<ButtonPayConfig> m_buttonUnlock;
    std::string m_stringUnlock = "解锁", m_stringUnlockMax = "已满级";
    Ref<ButtonPayConfig> m_buttonUpgrade;
    std::string m_stringUpgrade = "升级", m_stringUpgradeMax;
    Ref<ButtonPayConfig> m_buttonQuickUpgrade;
    std::string m_stringQuickUpgrade = "一键升级", m_stringQuickUpgradeMax;
    Ref<ButtonPayConfig> m_buttonCarry;
    std::string m_stringCarry = "入队", m_stringCarrryNot = "休息";
    Vector3 m_vec3CarryMax, m_vec3CarryMin; // its places, at the highest level and below

    Ref<UIPositionPoint> m_positionPoint;
    std::vector<Ref<UICompanionBottomButton>> m_listCompanionButton;
    Ref<UINumber> m_number; // fighting power of those who come along
    // Counts from 1, while m_positionPoint gets m_index - 1: page 3 passes 2.
    int32_t m_index = 1;    // the page
    // The companion of the page last left, for m_cardPrevious; until the first turn it is the
    // present one.
    std::shared_ptr<CompanionConfig> _configPrevious;
    std::vector<Ref<engine::Text>> m_listTextProperty, m_listTextPropertyName;
    Ref<UICompanionCard> m_card, m_cardPrevious;
    Ref<engine::Text> m_textName, m_textInfo;

    // --- motion
    std::vector<Ref<engine::Animator>> m_listAnimator; // turn the page, and call RefreshInfo
    Ref<CompanionUpDown> m_up, m_down;
    Ref<engine::Animator> m_animatorNumber;
    // The power last drawn. showUpDownAnimator needs the old value before RefreshFighting replaces
    // it.
    int32_t m_IlastFighting = 0;
    Ref<engine::Image> m_imageSkill;
    Ref<engine::Text> m_textSkill;
    Ref<engine::TweenAnimation> m_tweenSkill, m_tweenposition;
    Ref<engine::Animator> m_animatorLock;
    std::vector<Ref<engine::TweenAnimation>> m_listTweenAnimationButton; // one for each place
    Ref<SceneObject> m_objectMax;

    static void Show();
    void init();
    // isSwap plays the page motion and leaves the texts to the animators, isLock sets the lock,
    // and isModel puts the companion's model on show. Buttons and places are set whatever the
    // flags, as long as the page has a companion.
    void Refresh(bool isSwap, bool isLock, bool isModel);
    void RefreshInfo();
    void RefreshSkill();
    void RefreshFighting();
    void RefreshAnimtor(SceneObject* gone); // hides it
    void RefreshCompanionBattle();

    void OnClickUnlock();
    void OnClickUpgrade() { improve(false); }
    void OnClickQuickUpgrade() { improve(true); }
    void OnClickCarry();
    void OnClickPrevious();
    void OnClickNext();
    void OnClickCompanionButton(int32_t place);
    void OnClickPackage() {}
    void OnClose();

protected:
    void onWake() override;
    void onLevel(int32_t itemID) override;

private:
    std::shared_ptr<CompanionConfig> companion() const;
    void RefreshButtons();
    void RefreshPlaces();
    void improve(bool isQuick);
    void turnTo(int32_t page);
    // Asks before paying, and fills the place only once the payment has gone through.
    void offerFor(int32_t place);
    void showUpDownAnimator();
};

}
