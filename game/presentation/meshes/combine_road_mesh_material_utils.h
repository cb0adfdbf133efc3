#pragma once

#include "game/engine.h"

#include <map>
#include <string>

namespace game {

// For authors: sorts the pieces of a road model into groups of one name, each of which is then drawn at once.
class CombineRoadMeshMaterialUtils : public Component {
    DESCRIBED(CombineRoadMeshMaterialUtils)
public:
    std::map<std::string, Ref<SceneObject>> childDic; // the groups
    Ref<SceneObject> rootTrans;
    std::string nameTag; // tells the groups of one run from another's

    void resetRoadChilds();

private:
    void Sort(SceneObject& parent);
    SceneObject& GroupOf(const SceneObject& piece);
};

}
