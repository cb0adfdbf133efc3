#pragma once

#include "game/menu/models/ui_property.h"

namespace engine {
class Text;
}

namespace game {

// A hero's. The last entry, "a:b:c", counts what three groups of objects show.
class UIPropertyRole : public UIProperty {
    DESCRIBED(UIPropertyRole)
public:
    std::vector<Ref<engine::Text>> m_listText;
    std::vector<Ref<UILevelStar>> m_listLevel;
    // One object for each count, and two rows that fill up.
    std::vector<Ref<SceneObject>> m_listObject1, m_listObject11, m_listObject12;
    std::vector<Ref<SceneObject>> m_listObject2, m_listObject21, m_listObject22;
    std::vector<Ref<SceneObject>> m_listObject3, m_listObject31, m_listObject32;
    Ref<UILevelStar> star;

    void Refresh() override;
};

}
