#pragma once

#include "game/engine.h"

namespace game {

// Fingers that swing over enemies, or a picture that explains them until it is tapped.
class GameRunEnemyUI : public Component {
    DESCRIBED(GameRunEnemyUI)
public:
    std::vector<Vector3> m_position;            // of the enemies, in the display's space
    std::vector<Ref<SceneObject>> m_listFinger; // the first is the pattern of all
    float m_FLength = 0, m_Fduration = 0;       // of a swing
    bool m_isTeachUI = false;                   // the picture is shown
    Ref<SceneObject> m_objectGame, m_objectUI;  // the fingers' and the picture's

    void Show(const std::vector<Vector3>& screenPositions);
    void Refresh() { RefreshFinger(); }
    void ShowTeaching();
    void OnClickHideTeachingUI();
    void Hide();

private:
    void RefreshFinger();
};

}
