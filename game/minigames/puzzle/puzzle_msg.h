#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class Image;
class Text;
}

namespace game {

class Item;

// A piece of a jigsaw in its place. It is there once the player has enough of it.
class PuzzleMsg : public Component {
    DESCRIBED(PuzzleMsg)
public:
    Ref<engine::Image> iamge;
    Ref<engine::Text> text; // "2/3", from the second one on
    std::shared_ptr<Item> item;

    void Init(const std::shared_ptr<Item>& piece, int32_t amount);
    void Refresh() {}
    void OnClickExchange();
};

}
