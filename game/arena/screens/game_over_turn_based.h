#pragma once

#include "game/ui/panels/panel.h"

#include <vector>

namespace engine {
class ClipPlayer;
class TweenAnimation;
}

namespace game {

class Item;
class ModelLevelMessage;
class RewardItemUI;
class UIModelHelper;

// A won fight in turns: the level's box opens, and what was in it comes up piece by piece.
//     GameOverTurnBased::Show(true);
class GameOverTurnBased : public Panel<GameOverTurnBased> {
    DESCRIBED(GameOverTurnBased)
public:
    static constexpr char c_name[] = "GameOverTurnBased";

    Ref<SceneObject> m_objectWin, m_objectFail;
    Ref<UIModelHelper> m_model;
    bool m_isLockSuccess = false; // until all rewards were shown
    Ref<SceneObject> m_objectParticle;
    Ref<engine::ClipPlayer> m_animationOpenBox;
    std::vector<Ref<engine::TweenAnimation>> m_listAnimation; // a place for each of the rewards
    std::vector<Ref<RewardItemUI>> m_listReward;
    std::vector<std::shared_ptr<Item>> m_listDropItem;
    bool m_isLockClose = false; // the rewards were taken
    bool m_isSuccesss = false;
    std::shared_ptr<ModelLevelMessage> m_modelLevelMessage;

    // The end of any fight in turns; each has its own screen.
    static void Show(bool isSuccess);
    void init(bool isSuccess);
    void OnGetReward();
    void OnClose() { close(); }
    void close(); // once
    void goto_menu();

private:
    void Record() const;
    void Draw();
    void Refresh();
    Routine RefreshAniamtionSuccess1();

    bool hasLeft = false;
};

}
