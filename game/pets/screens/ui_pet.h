#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Button;
}

namespace game {

class ButtonPayConfig;
class Item;
class PackageConfigUI;
class PetAttribute;
class SkillV2;
class UIModelHelper;
class UIPositionPoint;
class UIVIPGet;

// The pets, one a page: what they are and look like, what their levels and their skill cost, and who comes
// along. Tokens and videos improve the skill in two ways: sooner ready, or longer at work.
//     UIPet::Show([] { … }, -1);
class UIPet : public Panel<UIPet, ItemScreen> {
    DESCRIBED(UIPet)
public:
    static constexpr char c_name[] = "UIPet";

    int32_t m_index = 1;      // the page, which is the pet's; 0 is the pack of pets
    bool m_isPreview = false; // shows the pet's next stage
    CallBack_Void m_callbackClose;

    std::vector<Ref<SceneObject>> m_listObjectUnlock, m_listObjectUpgrade; // for who isn't owned, and who is
    std::vector<Ref<SceneObject>> m_objectPackageShow, m_objectPackageHide;
    std::vector<Ref<engine::TweenAnimation>> m_listAnimation;
    Ref<UIPositionPoint> m_point;

    // --- who it is
    Ref<engine::Text> m_textItem;
    std::vector<Ref<engine::Text>> m_textDescription;
    Ref<engine::Image> m_imageGrade, m_imageModel; // the second stands for a model that isn't here yet
    Ref<SceneObject> m_objectDown;
    Ref<UIModelHelper> m_modelFirst, m_modelSecond; // this stage and the next one, small
    Ref<engine::Image> m_imageSpriteNext;
    Ref<SceneObject> nextForm; // their place, while there is a next one
    float newPetScale = 1;
    Ref<SceneObject> m_objectInfomation, unlockObj; // never shown, and shown for who isn't owned
    Ref<engine::Image> brimblesIcon;
    Ref<engine::Image> m_imageSkill;
    Ref<engine::Text> m_textSkill;
    std::shared_ptr<SkillV2> petSkill;
    Ref<SceneObject> m_objectParticle; // from time to time around the next stage
    float m_FParticleDelaytime = 2, m_FParticleModel = 1.5f, m_FParticleTime = 3;

    // --- who comes along
    Ref<SceneObject> m_objectCarry, m_imageFight;
    Ref<engine::Text> m_textCarryInfo;
    std::string m_stringCarryInfo, m_stringCarryInfoNot = "出战";

    // --- levels
    Ref<UIProperty> m_property, m_propertyNext;
    Ref<SceneObject> m_objectMax;
    Ref<engine::Slider> m_sliderUpgrade;
    Ref<engine::Text> m_textUpgradeCount;
    std::string m_stringUpgradeFormat = "{0}/{1}";
    Ref<SceneObject> m_objectUpgradeTrail;
    Vector3 m_vec3UpgradeTrail;
    float m_FFlyTime = 0.5f, m_FSliderTime = 0.3f;

    // --- prices
    std::vector<Ref<ButtonPayConfig>> m_buttonUnlock, m_buttonUpgrade;
    Ref<ButtonPayConfig> m_buttonQuickUpgrade,
        m_buttonVIP; // the second repeats the price beside the VIP's way
    Ref<SceneObject> m_objectUpgrade, m_objectUnlockMax, m_objectPayUnlock;
    Ref<UIVIPGet> m_objectUnlockVIP;
    std::vector<Ref<engine::TweenAnimation>> m_vipAnimation;
    bool m_isVIPAnimation = false; // it plays with the next prices
    std::string m_stringUnlock = "解锁", m_stringUnlockMax = "已满级", m_stringUpgrade = "升级",
                m_stringUpgradeReborn = "进化", m_stringUpgradeMax, m_stringReborn = "一键进化",
                m_stringQuickUpgrade = "一键升级", m_stringQuickUpgradeMax, m_stringPackage = "购买";

    // --- fragments: the first pet's button, and that of the others with their jigsaw
    Ref<SceneObject> fragmentUnlockPet, fragmentUnlockPet2, puzzleBtnObj;
    Ref<engine::Text> fragmentPrice, fragmentPrice2;
    std::vector<Ref<engine::Image>> unlockIcon;

    // --- the skill's two upgrades
    Ref<SceneObject> newUpGradeCDModel, newUpGradeKeepTimeModel;
    Ref<engine::Text> skillCDDescriptionText, skillKeepTimeDescriptionText, skillDuraTitle;
    Ref<engine::Text> MaxskillCDDescriptionText, MaxskillKeepTimeDescriptionText;
    Ref<engine::Image> upGradeCdIcon, upGradeDurationIcon;
    Ref<engine::Text> upGradeCdText, upGradeDurationText;
    Ref<SceneObject> cdUpgradeBtn, duraUpgradeBtn, upgradeCdVideoBtn, upgradeDuraVideoBtn;

    // --- videos
    Ref<SceneObject> unlockVideoBtn, CommonVideoBtn, ConnerADS;
    std::vector<Ref<SceneObject>> CornerVideoGp; // in the world's store only
    bool isAlreadySet = false;                   // drawn since the screen came up
    int32_t tempVdieoPosIdex = -1;               // what was drawn: 0 a pet, 1 and 2 the upgrades of a skill
    std::shared_ptr<PetAttribute> curVideoPet;   // for whom

    // -1 lets chance choose, of the pets to be had if there are some.
    static void Show(const CallBack_Void& callbackClose, int32_t index);
    static void ShowWhenOpen(int32_t index);
    void init(const CallBack_Void& callbackClose, int32_t index);
    void Refresh(bool isAnimation, bool isModel, bool isSlider, bool isAnimationSelect);

    void OnClickPreviousPet();
    void OnClickNextpet();
    void OnClickUnlockPet();
    void OnClickPackageCheck();
    void OnClickUpgradePet();
    void OnClickQuickUpgrade();
    void OnClickPreview();
    void OnClickRestore();
    void OnClickPet(); // it is touched
    void OnClickCarry();
    void OnClickDown();
    void OnClickPackage();
    void OnClickPetPackage();
    void OnClickVIP();
    void OnClickSkill();
    void OnClickPuzzle();
    void OnClose();

    void OnClickFragmentUnlock();
    void OnClickUpGradeCd();
    void OnClickUpGradeDuration();
    void OnClickUpgradeCDVideoBtn();
    void OnClickUpgradeDuraVideoBtn();
    void OnClickUnlockVideoBtn();
    void OnclickCommonFreeVideoBtn();
    void OnclickIosFreeVideobtn() { OnclickCommonFreeVideoBtn(); }
    void OnclickGpFreeVideoBtn() { OnclickCommonFreeVideoBtn(); }

    static int32_t getCount();
    static bool isGetPackage() { return true; }
    bool callback_evolution() const; // is there a stage to come that isn't due yet?
    void AddFragment();              // a hundred of the pet's own
    void SetBrimblesIconName();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onEnabled() override;
    void onDisabled() override;
    void onLevel(int32_t itemID) override;
    void onLevelTrue(int32_t itemID, int32_t oldLevel, int32_t newLevel) override;
    void OnSlider(bool isBack) override;

private:
    std::shared_ptr<PetAttribute> pet() const; // none on the pack's page
    std::shared_ptr<PackageConfigUI> package() const;
    int32_t level() const; // shown
    float progress() const;
    bool hasModel() const;
    bool isPreviewPossible() const;
    void turnTo(int32_t page);
    void onCount(int32_t itemID);

    void RefreshInfo();
    void RefreshStages();
    void RefreshProperties();
    void RefreshCarry();
    void RefreshSlider(bool isSlider);
    void RefreshSteps();
    void RefreshSkill();
    void RefreshModel();
    Routine LoopParticle();

    // ui_pet_prices.cpp
    void RefreshUnlockUpgradeButton();
    void RefreshButton1();
    void RefreshButton2();
    void SetNewUnLockButton();
    void initUnlock(int32_t price, const CallBack_Bool_V& isPriced, const std::string& label,
                    const std::string& labelNot = "");

    // ui_pet_tokens.cpp
    void SetUpGradeCdPanel();
    void SetUpGradeKeepTimePanel();
    void RefreshTokens();
    void upgradeDuration(PetAttribute& improved);
    void offerTokens(const Item& token, int32_t count, const std::string& message);
    void cheer(const char* sound);

    // ui_pet_videos.cpp
    void CheckShowVideoBtn();
    void SetVieoBtn();
    void drawOffer();
    void RefreshVideoUnlock();
};

}
