#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace game {

class BackpackConfig;
class ButtonPayConfig;
class Item;
class UILevelStar;
class UIPositionPoint;

// The backpacks, one a page, and behind the last one a gift that holds any of the packs that the player
// doesn't own.
class UIBackpack : public Panel<UIBackpack, ItemScreen> {
    DESCRIBED(UIBackpack)
public:
    static constexpr char c_name[] = "UIBackpack";
    static inline Ref<UIBackpack>& s_instance = instance;

    int32_t m_index = 1; // the page, 0 is the gift's
    std::vector<Ref<SceneObject>> m_listObjectUnlock, m_listObjectUpgrade;
    Ref<engine::Text> m_labelName, m_labelUnlockInformation;
    std::vector<Ref<engine::Text>> m_listLabelUpgradeInformation; // two lines of this level, two of the next
    Ref<engine::Image> m_spriteGrade;

    // --- prices
    Ref<ButtonPayConfig> m_buttonUnlock;
    std::string m_stringUnlock = "解锁", m_stringUnlockMax = "已满级";
    Ref<ButtonPayConfig> m_buttonUpgrade;
    std::string m_stringUpgrade = "升级", m_stringUgradeMax;
    Ref<ButtonPayConfig> m_buttonQuickUpgrade;
    std::string m_stringQuick = "一键升级", m_stringQuickMax;
    Ref<SceneObject> m_objectCarry;

    std::vector<Ref<UILevelStar>> m_listLevelStar; // of this level and the next
    std::vector<Ref<engine::TweenAnimation>> m_listPosition;
    Ref<UIPositionPoint> m_positionPoint;
    Ref<engine::Image> m_spriteSkill;
    Ref<engine::Text> m_labelSKill, m_textSkillName;
    Ref<SceneObject> m_objectMax, m_objectVIP;
    std::string m_stringBefore = "{0}{1}{2}", m_stringAfter = "{0}{1}{2}";
    Ref<engine::TweenAnimation> m_tweenVIP;
    std::vector<Ref<SceneObject>> m_objectProperty; // one for each backpack
    Ref<SceneObject> m_objectInfo;

    static void Show();
    static void Show(int32_t index);
    void init();
    // What a page says comes with its motion.
    void Refresh(bool isAnimation, bool isModel);
    void RefreshUnlockUpgrade();
    void RefreshItem();

    void OnEnablef(); // the VIP mark begins to swing
    void OnClickPreviousBackpack();
    void OnClickNextBackpack();
    void OnClickUnlockBackpack();
    void OnClickUpgradeBackpack();
    void OnClickQuickUpgrade();
    void OnClickCarry();
    void OnClickVIPLOG() {}
    void OnClose();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onLevel(int32_t itemID) override;

private:
    std::shared_ptr<BackpackConfig> backpack() const; // none on the gift's page
    std::shared_ptr<Item> item() const;
    static bool isGiftLeft();
    void onCount(int32_t itemID);
    void RefreshButtons();
    void RefreshCarry();
    void RefreshModel();
    void improve(bool isQuick);
    static std::vector<void (*)()>
    gifts(); // the screens of the packs that the page stands for, if they are missing
    static void openGift();
};

}
