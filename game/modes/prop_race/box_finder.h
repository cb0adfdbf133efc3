#pragma once

#include "game/enemies/npc_road_checker.h"

namespace game {

// Leads a rival to the prop boxes ahead of it.
class BoxFinder : public NPCRoadChecker {
    DESCRIBED(BoxFinder)
protected:
    void onFirstFrame() override { Init(); }
    void onFrame() override;
};

}
