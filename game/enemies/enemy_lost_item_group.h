#pragma once

#include "game/enemies/types.h"
#include "game/engine.h"

namespace game {

// A burst of coins: each child is the place of one.
class EnemyLostItemGroup : public Component {
    DESCRIBED(EnemyLostItemGroup)
public:
    using MoveType = EnemyLostItemMoveType;

    MoveType moveType = MoveType::匀速;
    float totalTime = 0.2f; // of the spread
    float delay = 0.1f;     // before they fly to the runner
    float speed = 1;        // of that flight
    bool showGizmos = true;

    void CreateItems(Vector3 position, Quaternion rotation);
    // For authoring: shows coins in place of the points.
    void ShowItems();
    void HideItems();
    void OnDrawGizmos() const;

private:
    void ReplaceChildren(bool toCoins);
};

}
