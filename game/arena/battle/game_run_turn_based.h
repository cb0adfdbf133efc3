#pragma once

#include "game/arena/types.h"
#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class Animator;
class Slider;
class Text;
class TweenAnimation;
}

namespace game {

class ButtonPayConfig;
class EquipmentConfig;
class ModelLevelMessage;
class PackageConfigUI;
class UIModelHelper;
class UIProgressColor;
class UITextAdd;

// The display of fights in turns, a part of the run's: both healths, energy and skills, and one button for
// what is opened, helped or picked up instead.
class GameRunTurnBased : public Component {
    DESCRIBED(GameRunTurnBased)
public:
    enum class TypeEnemyOneKey : int32_t { None, 宝箱, 人物, 宠物, 翅膀, 武器, 腰带 };

    static constexpr int32_t c_maxProgress = 10; // of the energy, for a point
    static int32_t c_blood() { return 10; }      // health for each point of a hero's

    // --- energy and skills; lists by skill
    int32_t m_energyMax = 10;
    int32_t m_sliderProgress = 0;
    Ref<UIProgressColor> m_progressEnegey;
    Ref<engine::Text> m_textEnergy;
    std::vector<int32_t> m_progressCost; // below 0 it costs
    std::vector<float> m_lockTime;
    float m_flockTime = 0;                                 // by the run's clock, as m_timeFinal
    std::vector<Ref<SceneObject>> m_listObjectSkillEffect; // without energy, with it, with little health

    // --- the two who fight
    Ref<engine::Slider> m_sliderPlayer, m_sliderEnemy;
    Ref<engine::Text> m_textPlayerBlood, m_textFightingPlayer, m_textEnemyBlood, m_textFightingEnemy;
    float m_blood = 0;
    Ref<SceneObject> m_objectHurtEffect;

    // --- the fight
    std::vector<Ref<SceneObject>> m_listObjectShow;
    Ref<engine::Text> m_textTimeStart;
    float m_timeFinal = 0;
    bool m_isAnimationTime = false;
    int32_t m_wave = 1, m_waveMax = 0;
    Ref<engine::Text> m_textWave;
    std::shared_ptr<ModelLevelMessage> m_levelMessage;
    Ref<engine::Animator> m_animatorTipsTurnBased, m_animatorSuccess;

    // --- what enemies leave
    Ref<UITextAdd> m_textAdd;
    float m_FcoinAddShowDelay = 1, m_FcoinAddShowTime = 0;
    std::map<TypeEnemyTurnBasedDrop, int32_t> m_dictDrop;

    // --- the one button
    TypeEnemyOneKey m_typeBox = TypeEnemyOneKey::None;
    bool m_isLock = false; // used in this fight
    Ref<ButtonPayConfig> m_buttonRessrution;
    std::vector<Ref<SceneObject>> m_listBox, m_listBoxNot;

    // --- its offer to go on
    Ref<SceneObject> m_objectResurrection;
    Ref<UIModelHelper> m_modelResurrection;
    Ref<engine::Text> m_textResurrectionTime;
    int32_t m_Itime = 0;
    bool m_isLockResurrection = false;
    CallBack_Void m_callbackResurrection;
    std::string m_stringContinueFree = "免费复活", m_stringContinueVIP = "VIP免费复活",
                m_stringContinue = "复 活";

    // That of the run's display; none without one.
    static Ref<GameRunTurnBased> Find();

    void Show();
    void Hide();
    void ShowStart(float f, float blood, int32_t waveMax, TypeEnemyOneKey type, int32_t wave);
    void HideStart();
    void ShowInfoPlayer(float blood);
    void ShowInfoEnemy(float blood, float attack);
    void ShowInfoPlayerFighting(int32_t attack);
    void RefreshBloodPlayerNumber();
    void RefreshEnemyBlood();
    void SetWave(int32_t wave);
    int32_t getWave() const { return m_wave; }

    int32_t m_energy() const { return m_sliderProgress / c_maxProgress; }
    void SetSlider(int32_t num);
    void AddEnergyProgress(int32_t addNum);
    void RefreshEffect();
    void OnClickSkill(int32_t id);

    void addEnemyDieDrop(TypeEnemyTurnBasedDrop type, int32_t count);
    void ShowCoinAdd(int32_t number);
    void ShowTipsCustom(const std::string& text);
    void game_showTips();
    void game_showSuccess();
    void callback_hideTips();
    void callback_hideSuccess();
    void PlayHurtEffect();

    void SetBoxType(TypeEnemyOneKey type);
    void RefreshButtonSkill(bool isOneKey);
    void OnClickOpenBox();
    void ShowRandomPackage();

    // The callback asks for the payment; then OnResurrection or SetUnlockResurrection follows.
    void ShowResurrection(const CallBack_Void& callback);
    void RefreshResurrectionButton();
    void SetUnlockResurrection() { m_isLockResurrection = false; }
    void OnResurrection();
    bool isResurrection() const;

    // Switches of the server.
    static bool m_isNextWave();
    static bool m_isPackageRandom();
    static float m_probabilityShowRandomPackage();
    static std::shared_ptr<EquipmentConfig> m_equipmentConfig();
    std::shared_ptr<PackageConfigUI> m_packageWaistBand();

protected:
    void onFrame() override;

private:
    Routine CountCoins(int32_t number);
    Routine CountDown();
    // Opens the pack's offer while the run rests.
    void Offer(int32_t packItem, const CallBack_Void& then);
    void OfferWeapon();
    void Strike();

    std::shared_ptr<PackageConfigUI> _packageWaistBand;
};
ENUM_NAMES(GameRunTurnBased::TypeEnemyOneKey)

}
