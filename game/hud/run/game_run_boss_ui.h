#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include "engine/base/ordered_map.h"
#include "engine/tween/tween.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Slider;
class Text;
}

namespace game {

// A boss: the warning, its health, and a finger that points at it.
class GameRunBossUI : public Component {
    DESCRIBED(GameRunBossUI)
public:
    // What the run's beaten bosses gave, item by item, for each of the four kinds.
    static inline std::vector<engine::OrderedMap<int32_t, int32_t>> s_bossCount;
    static inline int32_t s_bossIndex = 0; // beaten in this run

    Ref<engine::Slider> m_sliderBoss;
    Ref<engine::Text> m_textBossBlood; // "30/100"
    Ref<SceneObject> m_objectBossShake;
    Vector3 m_strength;
    int32_t m_vibrato = 10;
    float m_randomness = 90;
    float m_Fduration = 0;
    engine::TweenHandle m_tweenShake;
    Ref<engine::Animator> m_animatorTips; // the warning
    Ref<engine::Text> m_textWave;
    std::string m_stringWaveFormat;
    CallBack_Void m_callback;
    Ref<SceneObject> m_objectBossFinger, m_objectBossFinger1;

    // Of the run's display; null without one.
    static GameRunBossUI* OfRun();
    void Show(int32_t maxBlood);
    void init(int32_t maxBlood);
    void Refresh();
    void RefreshBlood(int32_t blood);
    void ShowBossFinger(bool isShow, Vector3 screenPosition);
    void ShowBossTips(CallBack_Void callback);
    void PlayBossTips();
    void HideBossTips();
    void showBossCallback();
    void Hide();
};

}
