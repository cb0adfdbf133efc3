#pragma once

#include "game/engine.h"
#include "game/menu/models/pos_info.h"

#include <memory>

namespace game {

class Item;

// A companion or a backpack as a model. They are always there, so no library keeps them: content/Figures.
class ItemFigure : public Component {
    DESCRIBED(ItemFigure)
public:
    PosInfo companionPos, backpackPos;

    void init(const std::shared_ptr<Item>& item); // others, and none, show nothing
    void celebrate();

protected:
    void onDisabled() override { init({}); }

private:
    std::shared_ptr<Item> shown;
    Ref<SceneObject> figure;
};

}
