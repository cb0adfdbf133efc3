#pragma once

#include "game/engine.h"

namespace game {

class ObstacleComponent;

// Beside an obstacle: while it is in the scene, all obstacles of that kind take over its chain of clips.
class ObstacleComponentTestTool : public Component {
    DESCRIBED(ObstacleComponentTestTool)
public:
    static inline Ref<ObstacleComponentTestTool> instace;

    bool copyToBlnS = false;
    std::vector<Ref<ObstacleComponent>> copyToList;
    bool copyToBlnE = false;

    // Is it of the tool's kind?
    static bool CheckItem(Ref<ObstacleComponent> itemVal);
    Ref<ObstacleComponent> GetTarget() const;
    void CopyToFunc();

protected:
    void onWake() override { instace = this; }
};

}
