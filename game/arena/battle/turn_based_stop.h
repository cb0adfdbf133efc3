#pragma once

#include "game/engine.h"

namespace game {

class EnemyTurnBased;
class EnemyTurnBasedControl;
class GameRunTurnBased;
class PlayerControl;

// Halts the runner for a turn-based fight with the enemy of its plan.
class TurnBasedStop : public Component {
    DESCRIBED(TurnBasedStop)
public:
    static inline Ref<TurnBasedStop> instance; // of the fight under way

    float distanceTips = 10;    // before it, where the runner pauses
    float distanceStopTime = 1; // of that pause
    float overTime = 0;         // for the fight
    bool isHeal = true;         // after it
    bool isOver = false;        // winning wins the level
    bool m_isShowTips = false;
    float m_distanceTime = 0; // by the run's clock, as m_overTime
    bool m_isDistanceStop = false, m_isPlayerStop = false, m_isCountDown = false;
    float m_overTime = 0;
    std::vector<Ref<EnemyTurnBased>> enemyList;
    Ref<EnemyTurnBasedControl> m_enemyControl;
    int32_t m_wave = 0;

    void ResumeTime();
    void callback_enemyDead(Ref<EnemyTurnBased> enemy);
    void continueGame();
    void showTips() {}

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    void CheckPause(PlayerControl& player);
    void CheckTime();
    void StartFight(PlayerControl& player);
    void ShowFight(EnemyTurnBased& enemy);
    void ShowHealth();

    Ref<GameRunTurnBased> display_;
    float shownPlayer_ = 0, shownEnemy_ = 0;
    bool isHolding_ = false; // the runner
};

}
