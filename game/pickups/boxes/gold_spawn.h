#pragma once

#include "game/engine.h"

namespace game {

// A fixed set of coins, laid one a frame while its object is on. One of them may be a treasure box or food.
class GoldSpawn : public Component {
    DESCRIBED(GoldSpawn)
public:
    std::vector<Vector3> goldPosition;
    std::vector<Ref<SceneObject>> coins; // by position
    Ref<SceneObject> Self;
    int32_t boxPosId = -1; // the place that is no coin
    bool isDropBinggan = false, isDropBox = false;

    void ShowCoin();
    Routine InitCoin();
    void HideGold();
    // For the road editor.
    void Serialize();
    void Deserialize();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    Ref<SceneObject> MakeSpecial() const;
};

}
