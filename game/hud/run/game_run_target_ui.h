#pragma once

#include "game/engine.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Image;
class Text;
}

namespace game {

class Bezier;
class ModelLevelMessage;
class TweenPop;

// The goal of a level: first a tip in the middle, then a bar at the top that counts, at last how it ended.
class GameRunTargetUI : public Component {
    DESCRIBED(GameRunTargetUI)
public:
    static inline Ref<GameRunTargetUI> instance;

    Ref<SceneObject> m_objectTips;
    Ref<engine::Image> m_imageTargetTips;
    Ref<engine::Text> m_textTargetTips;
    Ref<SceneObject> m_objectTop;
    Ref<engine::Image> m_imageTargetTop;
    Ref<engine::Text> m_textTargetTop;
    std::vector<Ref<SceneObject>> m_listObjectsTop; // come once the icon is up there
    std::vector<Ref<engine::Animator>> m_listStartAnimtor;
    float m_timeMove = 0;                            // of the icon, upwards
    Ref<Bezier> m_objectBezier, m_objectBezierEnemy; // icons that fly to the bar: copied
    Vector3 m_vec3Bezier, m_vec3BezierEnemy;         // the middle of their ways
    bool m_isShowChange = false;                     // this level has them
    int32_t m_tempPoint = 0;                         // the last number for which one flew
    Ref<engine::Animator> m_animatorFinal;
    Ref<engine::Text> m_textFinal;
    std::string m_stringFinalSeccuss, m_stringFinalFail, m_stringFinalFar; // far: before half of the goal
    Ref<SceneObject> Gold100Particle, Gold50Particle;
    Ref<TweenPop> m_imageBingGan;

    void init();
    void initObject();
    void callback_showTops();
    void changeUIShow(float point);
    void RefreshTopFormat(float xx);
    void playBezierIcon();
    void ShowAnimationFinal(bool isSuccess);
    void callback_hideFinal();
    void PlayGameEndAni();
    void HideUIElements();
    void GameFinish();
    void ShowGold50(Ref<SceneObject> obj);
    void PlayBingan();
    void GameDead(float time);
    void GameTimeOver(float time);
    void RefreshLeftAsNPCDistance(int32_t distance);

protected:
    void onWake() override { instance = this; }
    void onEnabled() override;
    void onFrame() override;

private:
    static std::shared_ptr<ModelLevelMessage> Level();
    Routine ShowTops();
    Routine FlyIcon(Ref<Bezier> icon, Vector3 middle);
    Routine PopBonus();

    float shown_ = -1;
    Vector3 iconPlace_;
};

}
