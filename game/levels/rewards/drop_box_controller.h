#pragma once

#include "game/engine.h"
#include "game/levels/types.h"

#include <optional>

namespace game {

// A small present beside the map, now and then.
class DropBoxController : public Component {
    DESCRIBED(DropBoxController)
public:
    Ref<SceneObject> box;
    float minX = -200, maxX = 200, minY = -100, maxY = 300;
    std::optional<DropType> curDropType = DropType::Coin;
    int32_t coinRate = 35, propRate = 5, showRate = 50; // percent

    // How often was the map entered, and was the last level won?
    void TryDrop(int32_t enterMapTimes, bool isWin);
    // The same, and puts the box somewhere when there is one.
    void Drop(int32_t enterMapTimes, bool isWin);
    std::optional<DropType> CalcDropType(int32_t enterMapTimes, bool isWin) const;
    void OpenBox();
    void Hide();
    Vector3 getRandomPos() const;
};

}
