#pragma once

#include "game/engine.h"

#include <string>
#include <vector>

namespace engine {
class Text;
class TweenAnimation;
}

namespace game {

// The letters of the day's word. Those that were picked up are lit.
class GameRunWordUI : public Component {
    DESCRIBED(GameRunWordUI)
public:
    std::vector<Ref<engine::Text>> m_listNode; // the first is given, the others are copies
    float m_nodeInterval = 50;                 // between their centres
    Color normal, highlight;
    Ref<engine::TweenAnimation> tweenLetter, tweenMission; // one more, and all
    float timeWait = 0, timeMissionWait = 0;               // seconds before these go back
    std::vector<int32_t> m_states;                         // saved, 1 for a letter that was collected

    void InitCloneWord();
    void SetWord(const std::string& word);
    void MissionSucess();
    void DoOnMissionComplete();
    void DoOnComplete();

protected:
    void onWake() override { InitCloneWord(); }
    void onEnabled() override;
    void onDisabled() override;

private:
    Routine PlayBackwards();
    Routine PlayMissionBackwards();

    std::string word; // whose letters stand there
};

}
