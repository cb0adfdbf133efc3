/*
 * Lays dots along a Bezier curve whose control points are scene objects, using the same formula as
 * the flight in Bezier. The places are read from those objects at each call, so moving one changes
 * the next result, but dots already laid stay put until they are deleted and shown again.
 */
#include "game/ui/animation/bezier_path.h"

#include "game/ui/animation/bezier.h"

#include "engine/base/describe.h"
#include "engine/resources/resources.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(BezierPath, Component,
         FIELDS(m_pathInterval, m_pathControlVec3List, m_pathPrefabList, m_pathControlList, m_pathPrefab,
                m_pathParents, m_prefabOldDepth)
             METHODS(getBezierPoint, showPathControlPoint, showPrefabPath, deletePathPrefabPoint,
                     switchingMode, realtimeChangePosition))

std::vector<Vector3> BezierPath::controlPlaces() const {
    std::vector<Vector3> places;
    for (const Ref<SceneObject>& control : m_pathControlList) places.push_back(control->localPosition());
    return places;
}

Vector3 BezierPath::getBezierPoint(float t) const {
    return Bezier::pointOn(controlPlaces(), t);
}

void BezierPath::showPrefabPath() {
    const std::vector<Vector3> places = controlPlaces();
    // An interval of 0 or less would never reach 1, so it gives no dots. With 0.25 they lie at 0,
    // 0.25, 0.5 and 0.75; the end itself is left out.
    for (float t = 0; t < 1 && m_pathInterval > 0; t += m_pathInterval) {
        SceneObject& dot = engine::clone(*Ref<SceneObject>(getPrefab()), getPathParents());
        dot.setLocalScale(Vector3::one());
        dot.setLocalPosition(Bezier::pointOn(places, t));
        // Added to the dots already there: call deletePathPrefabPoint first to replace a row.
        m_pathPrefabList.push_back(&dot);
    }
    if (!m_pathPrefabList.empty()) m_prefabOldDepth = m_pathPrefabList.front()->siblingIndex();
}

void BezierPath::deletePathPrefabPoint() {
    // A dot may have been destroyed elsewhere in the meantime, so each is tested.
    for (const Ref<SceneObject>& dot : m_pathPrefabList)
        if (dot) engine::destroyNow(dot);
    m_pathPrefabList.clear();
}

void BezierPath::showPathControlPoint(bool isShow, engine::Color color) {
    for (const Ref<SceneObject>& control : m_pathControlList) {
        control->setActive(isShow);
        // A control point without an image is still shown or hidden, only not coloured.
        if (const auto image = control->get<engine::Image>()) image->color = color;
    }
}

void BezierPath::switchingMode(bool isRealTime) {
    // With false the remembered places stay as they are.
    if (isRealTime) m_pathControlVec3List = controlPlaces();
}

void BezierPath::realtimeChangePosition() {
    // Control points may have been added or removed since their places were remembered; those
    // without a partner are left alone.
    const size_t count = std::min(m_pathControlList.size(), m_pathControlVec3List.size());
    for (size_t i = 0; i < count; ++i) m_pathControlList[i]->setLocalPosition(m_pathControlVec3List[i]);
}

SceneObject* BezierPath::getPrefab() {
    // Loaded on first need and then kept in the field, as is the parent below.
    if (!m_pathPrefab) m_pathPrefab = engine::resources::loadTemplate("UI/PathDefault");
    return m_pathPrefab;
}

SceneObject* BezierPath::getPathParents() {
    if (!m_pathParents) m_pathParents = &object();
    return m_pathParents;
}

}
