#pragma once

#include "game/core/values/callbacks.h"
#include "game/pets/eggs/egg_records.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Image;
}

namespace game {

class ButtonPayConfig;
class RewardReveal;
class UIModelHelper;

// What was in the egg: one thing, or ten, one after the other. Then enough fragments become what the player
// collects.
class EggRewardUI : public Panel<EggRewardUI> {
    DESCRIBED(EggRewardUI)
public:
    static constexpr char c_name[] = "EggRewardUI";
    using Items = std::vector<std::shared_ptr<Item>>;

    std::vector<Ref<SceneObject>> m_listObjectOne, m_listObjectTen, m_objectFinalShow;
    Ref<ButtonPayConfig> m_buttonOne, m_buttonTen;
    std::string m_stringOneBuy = "再抽一次", m_stringOneFree, m_stringTenBuy = "再抽十次", m_stringTenFree;
    Ref<engine::Image> m_spriteOne;
    Ref<engine::Text> m_labelOne;
    Ref<RewardReveal> m_reveal; // shows the ten
    Ref<UIModelHelper> m_model; // what is collected
    std::string m_stringLack = "还差{0}个{1}";
    std::vector<Ref<SceneObject>> m_listGet, m_listGetNot; // it is there, or fragments are missing
    Ref<engine::Text> m_labelLack;

    static void Show(const OpenEggParam& param, const OpenEggInfo& info, const Items& rewards, EggType type,
                     const CallBack_Void& callback);
    static bool isRevealing();
    void OnClickOne();
    void OnClickTen();
    void Refresh();
    void OnClose(); // first shows what is still to come
    void callback_shown();
    void playMusicDanChou();

protected:
    void onDisabled() override;

private:
    void init();
    void RefreshExchange();

    OpenEggParam m_eggParam;
    OpenEggInfo m_eggInfo;
    Items m_eggRewards;
    EggType m_eggType{};
    CallBack_Void m_callback;
    double readyTime = 0; // a single reward takes so long to appear
    bool isShowingTen = false;
};

}
