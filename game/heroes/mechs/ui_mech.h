/*
 * Declares a panel with one mech a page: the widgets it fills, the state behind them and the
 * handlers for its buttons. m_index chooses the page and mechConfig is the row found for it, so a
 * change of one has to be followed by Refresh() to keep them together. The public fields are named
 * again in the DESCRIBE block of ui_mech.cpp, so a renamed field has to be renamed there too.
 */
#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

#include "engine/tween/tween.h"

namespace game {

class ButtonPayConfig;
class Item;
class MechConfig;
class SkillV2;
class UIPositionPoint;
class UIVIPGet;

// The robots, one a page, on the stage of the hub: the hero on it changes with them.
//     UIMech::Show(hero->showIndex);
class UIMech : public Panel<UIMech, ItemScreen> {
    DESCRIBED(UIMech)
public:
    static constexpr char c_name[] = "MechUI";

    int32_t m_index = 1; // the page, and its hero's showIndex
    // Null until the first Refresh(), hence the checks in onLevel() and OnItemCountChangeEvent().
    std::shared_ptr<MechConfig> mechConfig;
    // Looked up by the mech's skillID in RefreshTexts(), which allows for null.
    std::shared_ptr<SkillV2> m_mechSkill;
    bool hasVideoReady = false; // pays for a level

    Ref<SceneObject> m_ObjectPuzzle, m_ObjectUnlock, m_ObjectUpgrade;
    Ref<engine::Text> m_textName;
    Ref<engine::Image> m_imageGrade;
    Ref<UIPositionPoint> m_positionPoint;
    Ref<SceneObject> m_useTip; // this one is on trial

    // --- prices
    Ref<ButtonPayConfig> m_buttonUnlock, m_buttonUnlockVIP, m_buttonkUpgrade, m_buttonQuickUpgrade;
    std::string m_stringUnlock = "解锁", m_stringUpgrade = "升级", m_stringQuickUpgrade = "一键升级";
    Ref<UIVIPGet> m_vipGet;
    Ref<SceneObject> m_vipObjectNot;                      // shown unless a VIP level brings it along
    Ref<SceneObject> mechaUpgradePay, mechaUpgradeADIcon; // what the next level takes

    // --- what it is, and does
    Ref<engine::Image> m_imageSkill, m_imageBottomGrade;
    Ref<engine::Text> m_textSkillName, m_textBottomName, m_textBottomInfomation, m_textBottomInfomation1;
    Ref<UIProperty> m_propertyCurrent, m_propertyNext;
    Ref<SceneObject> m_objectMax;

    // --- the bar
    Ref<engine::Slider> m_sliderUpgradeProgress;
    Ref<engine::Text> m_textUpgradeProgress;
    Ref<SceneObject> m_objectUpgradeTrail;
    Vector3 m_vec3UpgradeTrail;
    float m_FFlyTime = 0.5f, m_FSliderTime = 0.3f;

    static void Show(int32_t roleIndex);
    void init(int32_t roleIndex);
    // isModel also sets the mech's music, and isSlider covers the level figures as well as the
    // bar.
    void Refresh(bool isAnimation, bool isModel, bool isSlider);
    engine::TweenHandle RefreshSliderAnimation(float toValue);
    Ref<engine::Slider> m_slider_upgrade() const { return m_sliderUpgradeProgress; }
    std::shared_ptr<MechConfig> m_mechConfig() const { return mechConfig; }
    std::shared_ptr<Item> m_mechItem() const;

    void OnClickPreviousMech();
    void OnClickNextMech();
    void OnClickUnlock(); // and improves it
    void OnClickQuickUpgrade();
    void OnClickSkill();
    void OnClickMechChage();
    void OnClickPuzzle();
    void OnClickPackageIronvale();
    void OnClickPackageMech();
    void OnClickVipLog();
    void OnClose();

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onLevel(int32_t itemID) override;
    // Left goes back a page and right goes on, by the same calls as the buttons.
    void OnSlider(bool isLeft) override { isLeft ? OnClickPreviousMech() : OnClickNextMech(); }

private:
    // Progress within one level. all must not be 0, which steps() sees to.
    struct Steps {
        int32_t done, all;
        // 2 of 4 gives 0.5. Without the casts the division would be of whole numbers and give 0.
        float share() const { return static_cast<float>(done) / static_cast<float>(all); }
    };
    Steps steps() const;

    void turnTo(int32_t page);
    void RefreshButtons();
    void RefreshTexts();
    void RefreshModel();
    void RefreshBar();
    void RefreshUpgradeType();
    void showUpgradeFace(bool isVideoReady);
    void OnItemCountChangeEvent(int32_t itemID);
    void Unlock();
    void Upgrade();
    void WatchForLevel();
};

}
