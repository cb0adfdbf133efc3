#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include "engine/base/ordered_map.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Text;
}

namespace game {

class GameRunCrit;
class GameRunEnemyText;
class UIModelHelper;
enum class PickUpType : int32_t;

// Numbers and marks that float over a run for a moment, at places of the screen, and boxes that are opened.
class GameRunTipsUI : public Component {
    DESCRIBED(GameRunTipsUI)
public:
    Ref<SceneObject> m_transformParent; // of all that floats
    // --- templates
    Ref<engine::Text> m_textCoinAdd;
    Ref<GameRunCrit> m_crit;
    Ref<GameRunEnemyText> m_enemyText, m_enemyTextTurnBased, m_playerTextTurnBased;
    Ref<engine::Animator> m_animatorBossNotDamage;
    Ref<SceneObject> m_objectClick;

    Vector3 m_coinAddVec3; // a coin's number drifts so far
    float m_coinAddTime = 0.3f;
    float m_timeClick = -1; // seconds a tap mark stays: its longest particles so far
    float m_FTime = 2;      // of the reward line
    Vector3 m_vec1, m_vec2, m_vec3;
    Ref<UIModelHelper> m_model; // the box
    std::vector<Ref<SceneObject>> m_listObjectTouch;
    int32_t type = 0, data = 0, num = 0; // of the last reward line

    void ShowNumberFlying(int32_t showNumber, float x, float y, float z);
    void ShowNumberFlyingCrit(int32_t showNumber, float x, float y, float z);
    void ShowNumberEnemy(int32_t showNumber, float x, float y, float z);
    void ShowNumberEnemyTurnBased(int32_t showNumber, float x, float y, float z);
    void ShowNumberPlayerTurnBased(int32_t showNumber, float x, float y, float z);
    void PlayBossNotDamage(float x, float y, float z);
    void ShowClick(float x, float y, float z);

    // --- back to where they came from; by themselves they go when their animation ends
    void DestroyCoinAdd(Ref<SceneObject> tf);
    void DestroyCritFlying(Ref<SceneObject> tf);
    void DestroyEnemy(Ref<SceneObject> tf);
    void DestroyEnemyTurnBased(Ref<SceneObject> tf);
    void DestroyPlayerHeal(Ref<SceneObject> tf);
    void DestroyBossNotDamage(Ref<SceneObject> obj);

    // "1_39_50": 50 more in the run's slot 39.
    Routine PlayBinGanAni(std::string type_data_num);
    void PlayNPCBoxAnimation(engine::OrderedMap<PickUpType, int32_t> rewards);
    void PlayBossBoxAnimation();
    void PlayBossBoxAnimation(engine::OrderedMap<int32_t, int32_t> rewards); // counts by item
    Ref<SceneObject> getObjectTouchNick(int32_t PlayID) const;
    void initBufferPoor() {}
    static void setTransformZZero(SceneObject& t);

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    SceneObject& Put(SceneObject& pattern, Vector3 screenPoint, bool isFlat = true) const;
    void Fly(const Ref<GameRunEnemyText>& pattern, int32_t number, Vector3 screenPoint) const;
    void OpenBox(CallBack_Void opened);
};

}
