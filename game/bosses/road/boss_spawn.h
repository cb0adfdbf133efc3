#pragma once

#include "game/engine.h"

namespace game {

// A place on the road that asks for a road boss as soon as it comes up.
class BossSpawn : public Component {
    DESCRIBED(BossSpawn)
public:
    int32_t ID = 1; // of the spawn service's bosses

protected:
    void onEnabled() override;

private:
    Routine AskForBoss();
};

}
