#pragma once

#include "game/engine.h"

namespace game {

struct BuildHoleControlData;

// Hides parts of a building. "0_2" is child 2 of its child 0.
class BuildHoleControl : public Component {
    DESCRIBED(BuildHoleControl)
public:
    std::vector<Ref<SceneObject>> hideHoles;

    void SetHideHoles(const std::vector<std::string>& holes);
    std::string GetHoleIndex(Ref<SceneObject> hole) const;
    std::vector<std::string> GetHideHolesIndex() const;
    std::shared_ptr<BuildHoleControlData> Serialize() const;

protected:
    void onEnabled() override;
};

}
