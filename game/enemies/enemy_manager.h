#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
}

namespace game {

class EnemyBase;

struct EnemyDeadSoundData {
    DESCRIBED(EnemyDeadSoundData)
    int32_t count = 0; // of the kill
    int32_t soundId = 0;
};

// What all enemies share.
class EnemyManager : public Component {
    DESCRIBED(EnemyManager)
public:
    static inline Ref<EnemyManager> instance;

    float maxAttackDistance = 50; // at which the runner can hit them
    float lessonDistance = 34;    // the same in the lesson: there he must see whom to aim at
    bool IsPlayerHurt = true;
    float clearEnemyDistance = 50;
    std::vector<Ref<EnemyBase>> enemyTutorialList; // the living ones of the lesson's group
    std::vector<int32_t> enemyTutorialCount;       // in each group
    int32_t maxEnemyDeadCount = 10;                // the sounds of kills begin anew
    std::vector<EnemyDeadSoundData> enemyDeadSoundData;
    std::vector<bool> isEnemyTutorialFull;
    int32_t tutorialIndex = 0; // the group
    int32_t enemyDeadCount = 0;

    // On each kill.
    void Refresh();
    // Kills all near the runner.
    void ClearEnemy();
    void ClearAEnemy(engine::Collider& collider);
    // Sends all of them back to the pools.
    void RecycleAll();

    // After each change in the group, or in who of it can be reached.
    void ShowTutorial();
    void HideTutorial();
    bool CheckTutorialEnemyFull();
    bool CheckTutorialEnemyEmpty();
    bool CheckTutorialEnd() const;
    // Whatever takes an enemy of the lesson away.
    void RemoveTutorialEnemy(Ref<EnemyBase> enemy);
    Vector3 GetEnemyCenterPosition();
    // From left to right.
    int32_t ComparisonShift(Ref<EnemyBase> a, Ref<EnemyBase> b) const;

protected:
    void onWake() override;
};

}
