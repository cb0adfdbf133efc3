#pragma once

#include "game/pickups/spawn_base.h"

namespace game {

class BoxGroupHitFly;
class CharacterControl;
struct PropSpawnInfo;

// A power-up on the road. Who touches it gets its effect through the bus event "CHARACTER_GET_PROP_EVT".
class PropSpawn : public SpawnBase {
    DESCRIBED(PropSpawn)
public:
    PropSpawnType propType = PropSpawnType::Magnet;
    int32_t turnBasedEnergy = 1;
    int32_t itemID = 0;
    bool isTriggered = false;
    bool isShow = true; // else it is there unseen

    // For one just placed.
    void Init();
    void GetProp(Ref<CharacterControl> runner);
    // Brings in the assistant hero of that index.
    void AskBrimblesHelp(int32_t index);
    // The nearest one ahead of the player, of the same road piece.
    Ref<BoxGroupHitFly> GetNearstBoxGroup();
    std::shared_ptr<PropSpawnInfo> Serialize();
    void DeSerialize(const PropSpawnInfo& info);
    void hideAllChildRender(Ref<SceneObject> trans);

protected:
    void onEnabled() override;
    void onFirstFrame() override;
};

}
