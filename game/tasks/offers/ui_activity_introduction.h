#pragma once

#include "game/core/values/callbacks.h"
#include "game/tasks/offers/types.h"
#include "game/ui/panels/panel.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

class ButtonPayConfig;
class IPayData;
class ModelButton;
class PayConfigItem;
class RewardItemUI;
class TweenPop;

// Tells of an activity before it starts: its name, its rewards, and for fishing the free tries left today.
class UIActivityIntroduction : public Panel<UIActivityIntroduction> {
    DESCRIBED(UIActivityIntroduction)
public:
    static constexpr char c_name[] = "UIActivityIntroduction";

    TypeActivity m_type = TypeActivity::Run;
    CallBack_Void m_callback;
    Ref<engine::Text> m_textName;
    std::string m_stringFish, m_stringShoot, m_stringRun;
    std::vector<Ref<SceneObject>> m_listObjectActivity; // one for each activity, in their order

    Ref<engine::Text> m_textFishCount;
    std::string m_stringFishFormat;
    Ref<ButtonPayConfig> m_buttonFish;
    Ref<SceneObject> m_objectFishGame, m_objectFishVIP;
    Vector3 m_vec3One, m_vec3Two; // the start button with free tries, and without

    std::vector<Ref<RewardItemUI>> m_listRewardItem0, m_listRewardItem1, m_listRewardItem2, m_listRewardItem3;
    Vector3 m_vec3Reward0, m_vec3Reward1, m_vec3Reward2, m_vec3Reward3;
    float m_FOffset = 150;
    Ref<TweenPop> m_tweenPop;
    Ref<ModelButton> advice;

    static void Show(TypeActivity type, const CallBack_Void& callback);
    void init(TypeActivity type, const CallBack_Void& callback);
    void Refresh();
    void RefreshName();
    void RefreshIntroduction();
    void RefreshBossRewards();
    void RefreshFishCount();
    void RefreshButton();
    static int32_t m_IFishCount(); // free tries used today
    static void setM_IFishCount(int32_t count);
    static int32_t m_IFishCountMax();
    static int32_t getFishPayConfig() { return 100; }
    std::shared_ptr<PayConfigItem> m_fishPayConfig();
    void OnClickStartGame();
    void OnClickStartGameVIPFish();
    void OnEnablef();
    void OnDisablef() {}
    void OnClickBossLog() {}
    void OpenedByName();
    std::shared_ptr<IPayData> callback_showItem() const; // something worth having for it

protected:
    void onWake() override;

private:
    static bool isFree() { return m_IFishCount() < m_IFishCountMax(); }
    void start();

    std::shared_ptr<PayConfigItem> _fishConfig;
    bool hasStarted = false;
};

}
