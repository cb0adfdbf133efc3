/*
 * Copies the animation setup of the obstacle on the tool's own object to the obstacles listed in
 * copyToList. The tool that woke last is held in a static reference, and CheckItem goes through it
 * to compare obstacle IDs.
 */
#include "game/obstacles/authoring/obstacle_component_test_tool.h"

#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/track/data/obstacle_records.h"

#include <algorithm>

namespace game {

DESCRIBE(ObstacleComponentTestTool, Component,
         FIELDS(copyToBlnS, copyToList, copyToBlnE) METHODS(CheckItem, GetTarget, CopyToFunc))

bool ObstacleComponentTestTool::CheckItem(Ref<ObstacleComponent> itemVal) {
    // With no tool awake, or none beside an obstacle, the answer is false.
    const Ref<ObstacleComponent> model = instace ? instace->GetTarget() : nullptr;
    return model && model->obstacleID == itemVal->obstacleID;
}

Ref<ObstacleComponent> ObstacleComponentTestTool::GetTarget() const {
    return object().get<ObstacleComponent>();
}

void ObstacleComponentTestTool::CopyToFunc() {
    const ObstacleComponent& model = *GetTarget();
    for (const Ref<ObstacleComponent>& target : copyToList) {
        if (!target) continue;
        target->multiAnimTriggerData->SetData(*model.multiAnimTriggerData);
        target->multiAnimDef->SetData(*model.multiAnimDef);
        // Only the clips both lists have are written: with three in the target and two in the
        // model, the third keeps its data.
        for (size_t i = 0; i < std::min(target->multiAnimList.size(), model.multiAnimList.size()); ++i)
            target->multiAnimList[i]->SetData(*model.multiAnimList[i]);
    }
}

}
