/*
 * Holds what a level's sign needs to redraw itself: its level's message and a light and a dark set
 * of looks.
 */
#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class Material;
class MeshRenderer;
class Sprite;
class SpriteRenderer;
class WorldText;
}

namespace game {

struct ModelLevelSimpleMessage;

// A level's sign that stands in the world.
class LevelSymbolItem : public Component {
    DESCRIBED(LevelSymbolItem)
public:
    // Null until bindMessage. It is shared, so changes made elsewhere appear at the next Flush.
    std::shared_ptr<ModelLevelSimpleMessage> message;
    std::vector<Ref<engine::SpriteRenderer>> stars;
    Ref<engine::WorldText> num;
    Ref<engine::MeshRenderer> body;
    std::shared_ptr<engine::Sprite> lightSprite, darkSprite;
    std::shared_ptr<engine::Material> lightBody, darkBody;
    Ref<SceneObject> guidParticle; // at the next level

    void bindMessage(std::shared_ptr<ModelLevelSimpleMessage> msg);
    void Flush();
};

}
