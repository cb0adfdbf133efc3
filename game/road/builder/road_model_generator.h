#pragma once

#include "game/engine.h"

namespace game {

class SegmentGeneratorEditorBehavior;

// Lets a template build its road out of the segment that it carries.
class RoadModelGenerator : public Component {
    DESCRIBED(RoadModelGenerator)
public:
    bool isCreated = false;
    Ref<SegmentGeneratorEditorBehavior> behavior;

    // Once.
    void CreateRoadModel();
    // In the authoring tool only.
    void DeleteRoadMode();

protected:
    void onWake() override;
};

}
