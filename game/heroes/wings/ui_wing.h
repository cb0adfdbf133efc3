#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

#include "engine/tween/tween.h"

namespace game {

class ButtonPayConfig;
class PackageConfigUI;
class UIModelShow;
class UIPositionPoint;
class UITextAdd;
class UIWingStar;
class WingConfig;

// The wings, one a page, on their hero's back. Their levels stand in a row of stars, which moves on with each
// of them. An id that names no wing stands for the wings' pack.
//     UIWing::Show(1500, [] { … });
class UIWing : public Panel<UIWing, ItemScreen> {
    DESCRIBED(UIWing)
public:
    static constexpr char c_name[] = "UIWing";

    int32_t m_itemID = 1500;
    std::shared_ptr<WingConfig> m_wingConfig;
    CallBack_Void m_callback;
    bool m_isLockButton = false; // while trails fly

    std::vector<Ref<SceneObject>> m_listObjectUnlock, m_listObjectUpgrade, m_listObjectPackage,
        m_listObjectPackageNot;
    std::vector<Ref<engine::TweenAnimation>> m_listAnimation;
    Ref<UIPositionPoint> m_postionPoint;
    Ref<engine::Text> m_textNameWing, m_textNameRole, m_textDescritionWing;
    Ref<engine::Image> m_imageGradeWing;

    // --- prices
    Ref<SceneObject> m_objectUnlock, m_objectUpgrade;
    Ref<ButtonPayConfig> m_buttonUnlock, m_buttonUpgrade, m_buttonQuickUpgrade;
    std::string m_stringUnlock = "解锁", m_stringPackage = "礼包", m_stringUpgrade = "升级",
                m_stringUpgradeMax = "已满级", m_stringQuickUpgrade = "一键升级";

    // --- levels: a star, its row and its bonus for each
    std::vector<Ref<UIWingStar>> m_listWingStar;
    std::vector<Ref<SceneObject>> m_listObjectProperty;
    std::vector<Ref<engine::Text>> m_listTextFighting;
    std::vector<Vector3> m_listVec3PropertyPosition; // where the rows stand in the layout, and one place more
    float m_FPropertyDela = 0.3f;                    // seconds on the way
    engine::Color m_colorCurrent = engine::Color::white(), m_colorNext = engine::Color::white();
    Ref<SceneObject> m_objectMax;
    std::vector<Ref<SceneObject>> m_listObjectMaxNot;
    Ref<UITextAdd> m_textFighting;

    // --- the show of a new level
    Ref<SceneObject> m_objectUpgradeEffect, m_objectPrefabTrail, m_objectFinalParticle; // templates
    float m_FEffect = 0.3f;                                       // seconds before the effect
    float m_dely = 0.1f, m_dela = 0.15f, m_FStarMoveDelay = 0.1f; // before the trails, between and after them
    float m_FbuttonCD = 1.5f;                                     // in which there's no further upgrade
    float m_duration = 0.4f, m_randomness = 90;                   // of the shake
    Vector3 m_strength{12, 12, 0};
    int32_t m_vibrato = 20;
    std::vector<Ref<SceneObject>> m_listObjectTrailDestroy;

    static void Show(int32_t itemID, const CallBack_Void& callback);
    void init(int32_t itemID, const CallBack_Void& callback);
    void Refresh(bool isModel, bool isAnimation, bool isInfomation);
    std::shared_ptr<WingConfig> wingConfig() const { return m_wingConfig; }
    static Ref<UIModelShow> m_model();
    std::shared_ptr<PackageConfigUI> m_package();
    static bool isGetPackage() { return true; }
    void destroyTrail() {}

    void OnClickPre();
    void OnClickNext();
    void OnClickUnlock();
    void OnClickUnlockCheck();
    void OnClickUpgrade();
    void OnClickQuickUpgrade();
    void OnClose();
    void callback_showFinalParticle();
    void callback_destroyObject(SceneObject* gone) { engine::destroy(gone); }

protected:
    void onWake() override;
    void onDisabled() override;
    void onLevel(int32_t itemID) override;
    void onLevelTrue(int32_t itemID, int32_t oldLevel, int32_t newLevel) override;

private:
    void RefreshInfo();
    void RefreshStar();
    void RefreshButton();
    void RefreshFighting();
    void turnTo(int32_t itemID);
    int32_t bonus(int32_t level) const; // fighting power
    SceneObject& spawn(SceneObject& shape);
    void invoke_effect();
    void invoke_unlockButton() { m_isLockButton = false; }
    Routine ShowTrails(int32_t count);

    std::shared_ptr<PackageConfigUI> _package;
    engine::TweenHandle shaking; // of all that is on the screen
};

}
