#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class Animator;
class Slider;
class Text;
}

namespace game {

class ButtonPayConfig;
class GameRunBossSpecialButton;
class IPayData;
class PackageConfigUI;
class RoleAttr;

// For a special boss: a warning, its health, buttons to tap in time, a number, and what is offered once it is
// beaten. Each part is shown by itself.
class GameRunBossSpecialUI : public Component {
    DESCRIBED(GameRunBossSpecialUI)
public:
    // Done in time or not, and the button's m_hurt.
    using CallBack_Void_BI = engine::Delegate<void(bool isFinish, int32_t hurt)>;

    float m_HPMax = 0, m_HP = 0;
    float m_HPTemp = 0; // shown; runs after m_HP
    float m_HPSpeed = 100;
    Ref<engine::Slider> m_sliderBlood;
    Ref<engine::Text> m_textBlood;
    Ref<SceneObject> m_objectHP;
    Ref<SceneObject> m_objectQTE; // holds the buttons
    std::vector<Ref<GameRunBossSpecialButton>> m_listBossSpecialButton;
    Ref<SceneObject> m_objectSlide;
    Ref<engine::Text> m_textSlide;
    Ref<SceneObject> m_objectTeach;
    Ref<SceneObject> m_objectWarnning;
    Ref<engine::Animator> m_animatorWarnning;
    float m_delay = 1; // of running, before the warning
    Ref<SceneObject> m_objectBossDead;
    Ref<engine::Animator> m_animatorBossDead;
    std::string m_stringSuccess, m_stringFail;
    Ref<ButtonPayConfig> m_buttonRole, m_buttonEquipment, m_buttonWing, m_buttonMech;
    std::string m_stringRole, m_stringEquipment, m_stringWing, m_stringMech;
    std::string m_stringGot; // in place of a price
    CallBack_Void m_callbackDead;

    void Show(bool active);
    void initHP(int32_t HPMax);
    void SetBlood(int32_t HP) { m_HP = static_cast<float>(HP); }
    // Past the last one: none.
    void ShowBossButton(int32_t index, CallBack_Void_BI callback);
    void HideBossButton();
    void ShowSlide(int32_t number);
    void HideSlide();
    void ShowSlideTeach(bool isShow);
    void ShowInfo(bool isSuccess);
    // It is beaten: the offers, until they are closed.
    void HideBossDead(CallBack_Void callback);
    void OnClickClose();
    void OnClickRole();
    void OnClickEquipment();
    void OnClickWing();
    void OnClickMech();
    void RefreshButtonDead();

    std::shared_ptr<RoleAttr> m_rolePush();
    std::shared_ptr<PackageConfigUI> m_packageMech();

protected:
    void onFrame() override;

private:
    Routine Warn();
    void RefreshBlood();
    void Buy(const std::shared_ptr<IPayData>& offer, const std::string& buttonName);
    bool isAsking() const;
    void callback_resume(bool isPaid);

    std::shared_ptr<RoleAttr> _rolePush;
    std::shared_ptr<PackageConfigUI> _packageMech;
};

// A button that waits to be tapped for some seconds, and answers once.
class GameRunBossSpecialButton : public Component {
    DESCRIBED(GameRunBossSpecialButton)
public:
    using CallBack = GameRunBossSpecialUI::CallBack_Void_BI;

    Ref<engine::Slider> m_sliderTime;
    float m_time = 0, m_timeSelf = 0; // in all, and left
    int32_t m_hurt = 0;
    CallBack m_callback;

    void SetActive(bool isActive);
    void init(CallBack callback);
    void OnEnd(bool isFinish);
    void OnClickNext() { OnEnd(m_timeSelf > 0); }

protected:
    void onFrame() override;
};

}
