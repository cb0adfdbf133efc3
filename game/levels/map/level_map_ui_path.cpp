/*
 * Lays the dots of the road between neighbouring level buttons, and from a level to each fight in
 * turns that names one as its base. All dots are gathered in m_listPoint, which lets create_path
 * remove the old road before it lays a new one.
 */
#include "game/levels/map/level_map_ui.h"
#include "game/levels/map/map_item_turn_based_ui.h"
#include "game/levels/map/map_item_ui.h"

#include <cmath>

// The dots between the levels. A page keeps them in its layout.
namespace game {

void LevelMapUI::destroy_path() {
    for (const Ref<SceneObject>& point : m_listPoint) engine::destroy(point);
    m_listPoint.clear();
}

void LevelMapUI::create_path() {
    destroy_path();
    for (size_t i = 1; i < m_listMapButton.size(); ++i)
        Dots(m_listMapButton[i - 1]->object().localPosition(), m_listMapButton[i]->object().localPosition(),
             m_pathParent);
    for (MapItemTurnBasedUI* entry : object().getAllBelow<MapItemTurnBasedUI>(true))
        if (entry->m_objectBased)
            Dots(entry->m_objectBased->localPosition(), entry->object().localPosition(), &entry->object());
}

void LevelMapUI::Dots(Vector3 from, Vector3 to, SceneObject* parent) {
    const Vector3 way = to - from;
    const float length = way.length();
    const Vector3 step = length > 0.00001f ? way / length * m_distance : Vector3();
    // The dot that would fall on or just before the end is left out. At distance 40, a length of
    // 250 gives 5 dots, at 40 to 200, and a length under 80 gives none. Length 0 gives -1, so the
    // loop does not run. m_distance must be above 0.
    const int count = engine::toInt(std::floor(length / m_distance)) - 1;
    // Those of an entry lie around it, below what else it has.
    const bool isEntry = parent != m_pathParent;
    for (int k = 1; k <= count; ++k) {
        SceneObject& dot = clone(*m_pathPoint, parent);
        dot.setActive(true);
        dot.setLocalScale(Vector3::one());
        // An entry is the parent of its own dots, so their places count from it: with the entry at
        // x 200 and its base at 0, the first dot at 40 becomes -160.
        dot.setLocalPosition(from + step * static_cast<float>(k) - (isEntry ? to : Vector3()));
        if (isEntry) dot.setFirstSibling();
        m_listPoint.emplace_back(&dot);
    }
}

}
