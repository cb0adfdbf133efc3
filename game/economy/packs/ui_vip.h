#pragma once

#include "game/ui/panels/panel.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Text;
class TweenAnimation;
}

namespace game {

class ButtonPayConfig;
class RewardItemUI;
class UIModelHelper;
class VipMessage;

// The VIP level that is next: what it brings, its price, and its gift of each day.
class UIVIP : public Panel<UIVIP> {
    DESCRIBED(UIVIP)
public:
    static constexpr char c_name[] = "UIVIP";
    static inline Ref<UIVIP>& s_instance = instance;

    std::shared_ptr<VipMessage> m_message;
    CallBack_Void m_callback;
    std::string m_stringUnlock = "购买", m_stringUnlocked = "今日已领取", m_stringGet = "领取";
    Ref<UIModelHelper> m_model, m_modelMech;
    Ref<ButtonPayConfig> m_buttonUnlock;
    std::vector<Ref<RewardItemUI>> m_listReward; // a cell for each privilege
    std::vector<Ref<engine::Text>> m_listTextDescription;
    std::vector<Ref<engine::TweenAnimation>> m_listAnimation;
    Ref<SceneObject> conner, VideoGetRewardBtn, collectedLabel; // the last one also before today's gift
    Ref<engine::Text> title, company;                           // the second: who comes with it
    std::vector<Ref<RewardItemUI>> gifts;                       // of each day

    static void Show(int32_t level, int32_t depth, const CallBack_Void& callback);
    void init(int32_t level, const CallBack_Void& callback);
    void Refresh(bool isAnimation);
    void RefreshModel();
    void RefreshReward();
    void RefreshButton();
    void RefreshAimation(bool isAnimation);
    void OnClickButtonUnlock();
    void OnClickUnlockCheck(); // the large area around it
    void OnclickVideoGetReward();
    void OnClickVIP(int32_t) {}
    void OnClose();
    void OpenedByName() { init(-1, {}); }
    void getDailyRewards(float f); // the message comes after that time
    void onCount(int32_t itemId);

    static int32_t DailyCollectTime(); // videos watched today
    static void setDailyCollectTime(int32_t count);
    bool m_isGet() const; // today's gift
    void setm_isGet(bool isGet);

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void RefreshCollected();
    Routine PlayShapsAni();
    Routine tell(std::string message, float seconds);
};

}
