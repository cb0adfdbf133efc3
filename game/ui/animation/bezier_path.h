#pragma once

#include "game/engine.h"

#include <vector>

namespace game {

// Shows a Bezier curve as a row of dots, for whoever lays one out.
class BezierPath : public Component {
    DESCRIBED(BezierPath)
public:
    float m_pathInterval = 0.05f; // from dot to dot, as a share of the whole
    std::vector<Vector3> m_pathControlVec3List;
    std::vector<Ref<SceneObject>> m_pathPrefabList; // the dots
    std::vector<Ref<SceneObject>> m_pathControlList;
    Ref<SceneObject> m_pathPrefab;  // of one dot; none: "UI/PathDefault"
    Ref<SceneObject> m_pathParents; // of the dots; none: this object
    int32_t m_prefabOldDepth = 0;   // of the first dot among its siblings

    Vector3 getBezierPoint(float t) const;
    void showPrefabPath();
    void deletePathPrefabPoint();
    void showPathControlPoint(bool isShow, engine::Color color);
    // Remembers where the control points stand.
    void switchingMode(bool isRealTime);
    // Puts them back there.
    void realtimeChangePosition();
    SceneObject* getPrefab();
    SceneObject* getPathParents();

private:
    std::vector<Vector3> controlPlaces() const;
};

}
