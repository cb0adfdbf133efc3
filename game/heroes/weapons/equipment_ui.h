#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace game {

class ButtonPayConfig;
class EquipmentConfig;
class UIModelShow;
class UIPositionPoint;
class UIVIPGet;

// The weapons, one a page: their model, what they do now and at the next level, and what that takes. Each
// level is a few paid steps, which a bar counts.
//     EquipmentUI::Show({}, hero->equipmentConfig());
class EquipmentUI : public Panel<EquipmentUI, ItemScreen> {
    DESCRIBED(EquipmentUI)
public:
    static constexpr char c_name[] = "EquipmentUI";

    std::shared_ptr<EquipmentConfig> m_equipmentConfig;
    int32_t m_index = 1;      // the page
    bool m_isPreview = false; // shows the first level of the next stage
    CallBack_Void m_callbackClose;

    std::vector<Ref<SceneObject>> m_listObjectUnlock, m_listObjectUpgrade;
    std::vector<Ref<engine::TweenAnimation>> m_listPostion;
    std::vector<Ref<SceneObject>> m_listEvolutionNotShow; // only while there's a stage to come
    Ref<UIPositionPoint> m_positionPoint;

    // --- this stage, and the next one
    Ref<engine::Text> m_textName, m_textNameEvolution;
    Ref<engine::Image> m_imageGrade, m_imageItem, m_imageGradeEvolution, m_imageItemEvolution;
    Ref<engine::Text> m_textSkillName, m_textSkillNameEvolution;
    Ref<engine::Image> m_imageSkill, m_imageSkillEvolution;
    Ref<engine::Text> m_textBottomName, m_textBottomInfomation, m_textBottomInfomation1;
    Ref<engine::Image> m_imageBottomGrade;

    // --- prices
    std::vector<Ref<ButtonPayConfig>> m_buttonUnlock;
    Ref<ButtonPayConfig> m_buttonQuickUpgrade;
    std::string m_stringUnlock = "解锁", m_stringUpgrade = "升级", m_stringUpgradeReborn = "进化",
                m_stringUpgradeMax = "已满级";
    std::string m_stringQuickUpgrade = "一键升级", m_stringQuickReborn = "一键进化", m_stringQuickUpgradeMax;
    Ref<UIVIPGet> m_vipGet;
    Ref<SceneObject> m_vipObjectNot;

    // --- levels
    Ref<UIProperty> m_propertyCurrent, m_propertyNext;
    Ref<SceneObject> m_objectMax;
    Ref<engine::Slider> m_sliderUpgradeProgress;
    Ref<engine::Text> m_textUpgradeProgress;
    Ref<SceneObject> m_objectUpgradeTrail;
    Vector3 m_vec3UpgradeTrail;
    float m_FFlyTime = 0.5f, m_FSliderTime = 0.3f;

    // Without a callback it closes into the hub.
    static void Show(const CallBack_Void& callback, const std::shared_ptr<EquipmentConfig>& ec);
    void init(const CallBack_Void& callback, const std::shared_ptr<EquipmentConfig>& ec);
    void Refresh(bool isAnimation, bool isModel, bool isSlider);

    void OnClickUnlockEquipment();
    void OnClickQuickUpgrade();
    void OnClickPreview(bool isPreview);
    void OnClickPreviousEquipment();
    void OnClickNextEquipment();
    void OnClickSkill();
    void OnClickSkillEvolution();
    void OnClose();
    void onClickDownLoad();

    static Ref<UIModelShow> m_model();
    Ref<engine::Slider> m_slider_upgrade() const { return m_sliderUpgradeProgress; }
    static bool isGetPackage() { return true; }
    static int32_t getPackageItemID();
    void buyGift() {}

protected:
    void onWake() override;
    void onLevel(int32_t itemID) override;
    void onLevelTrue(int32_t itemID, int32_t oldLevel, int32_t newLevel) override;

private:
    int32_t level() const; // shown
    int32_t stage() const;
    int32_t step() const; // the next of the paid steps of that level, from 1
    int32_t steps() const;
    float progress() const { return static_cast<float>(step() - 1) / static_cast<float>(steps()); }

    void RefreshButtons();
    void RefreshState();
    void RefreshProperties();
    void RefreshNames();
    void RefreshModel();
    void RefreshSlider(bool isSlider);
    void RefreshSteps();
    void RefreshSkills();
    void turnTo(int32_t page);
    void openSkill(bool isEvolution);
};

}
