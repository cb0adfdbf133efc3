#pragma once

#include "game/engine.h"
#include "game/levels/types.h"

#include <string>

namespace engine {
class Image;
class Text;
}

namespace game {

// A fight in turns beside the road of levels.
class MapItemTurnBasedUI : public Component {
    DESCRIBED(MapItemTurnBasedUI)
public:
    TypeLevelSpecial levelID = TypeLevelSpecial::回合游戏503;
    Ref<SceneObject> m_objectBased; // the level from which its road begins
    Ref<engine::Image> m_image;
    std::string m_sprite, m_spritePassd; // before and after it is won
    Ref<engine::Text> m_text;
    std::string m_string, m_stringPassd;
    Ref<SceneObject> m_objectOver; // until then

    void init();
    void OnClickTurnBased();
    // After the choice of a hero.
    static void Enter(TypeLevelSpecial level);
    // At once, with the current one.
    static void Begin(TypeLevelSpecial level);
};

}
