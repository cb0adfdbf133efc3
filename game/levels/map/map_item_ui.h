#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class Image;
class Text;
}

namespace game {

class UILevelStar;

// A level on the map. It grows while it comes down the screen.
class MapItemUI : public Component {
    DESCRIBED(MapItemUI)
public:
    int32_t m_level = 0; // the level's number less 1
    std::string m_stringF = "{0}";
    Ref<engine::Text> m_textLevel;
    Ref<engine::Image> m_imageLevelType;
    Ref<UILevelStar> m_star;
    Ref<SceneObject> m_objectFinger; // only of the next level
    Vector3 m_vec3Offset;
    Ref<SceneObject> m_objectStars; // the same
    Vector3 m_vec3StarsOffset;
    float m_FMin = 1, m_FMax = 2;                        // at the upper and at the lower edge
    Ref<SceneObject> m_objectOther, m_objectOtherPassed; // while it is open, and locked

    void init(int32_t level, const std::string& stF, SceneObject* finger, Vector3 offset,
              SceneObject* objectStar, Vector3 offsetStar);
    void Refresh();
    void OnClickStartGame();

protected:
    void onFrame() override;
};

}
