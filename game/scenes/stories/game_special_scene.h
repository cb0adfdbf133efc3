#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class Animator;
class ClipPlayer;
}

namespace game {

class SegmentGeneratorEditorBehavior;

// A level's last scene: a stage with a road, figures and a boss of its own. Closing it ends the level.
class GameSpecialScene : public Component {
    DESCRIBED(GameSpecialScene)
public:
    static inline Ref<GameSpecialScene> instance; // the one shown

    Ref<engine::Animator> m_animatorGameSpecial;
    Ref<SegmentGeneratorEditorBehavior> m_segmentRoad;
    Ref<engine::Animator> m_animatorShow; // its events call GameSpecialSceneHelper
    CallBack_Void m_callback;

    void Show(CallBack_Void callback);
    void Hide();
};

// What happens on that stage.
class GameSpecialSceneHelper : public Component {
    DESCRIBED(GameSpecialSceneHelper)
public:
    std::vector<Ref<engine::Animator>> m_listAnimatior;
    std::vector<Ref<SceneObject>> playerList;
    Ref<engine::ClipPlayer> bossAnim;
    std::string backAniName, roundAniName, escapeAniName; // it walks back, turns and flees
    float backSpeed = 0, escapeSpeed = 0, escapeDistance = 0;
    int32_t backLoopCount = 1;
    Ref<SceneObject> bossContainer;

    void PlayAnimtion(int32_t i);
    void ShowPlayer(int32_t id);
    // The show stands meanwhile.
    void ShowStory(int32_t storyId);
    void PlayBossAnim(const std::string& animName); // "first|second|third"
    void PlayMusic(int32_t index);
    void End();
    void HideScene();
    Routine BossEscape();

protected:
    void onEnabled() override;
};

}
