// Changes of path on pieces that have several.
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/triggers/change_track_node.h"
#include "game/road/triggers/change_track_node_by_touch.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"

#include "engine/physics/collider.h"

namespace game {

DESCRIBE(ChangeTrackNode, Component, FIELDS(roadID, changeMapRandom))
DESCRIBE(ChangeTrackNodeByTouch, Component, FIELDS(turnInput, points, roadID, changeMapRandom, playerControl))

void ChangeTrackNode::onTriggerEnter(engine::Collider& other) {
    if (!isPlayerHimself(other)) return;
    GroundManager& road = *GroundManager::Instance();
    // This stands before the check of the current path, so path 2 changes the random maps even
    // when the piece is on it already.
    if (roadID == 2 && changeMapRandom) road.ChangeMapRandom(2);
    if (road.curGround->roadID == roadID) return;
    road.curGround->SetTrackNode(roadID);
    road.ResetNextMapByChangeTrack();
}

// Only swipes from now on count.
void ChangeTrackNodeByTouch::onTriggerEnter(engine::Collider& other) {
    if (!isPlayer(other)) return;
    playerControl = PlayerControl::Instance();
    playerControl->character->turnInput = TurnDir::None;
}

// Checked for as long as the player stays inside, so he may swipe at any moment of the stretch.
// Nothing happens while the piece is already on this path or the last swipe went another way.
void ChangeTrackNodeByTouch::onTriggerStay(engine::Collider& other) {
    if (!isPlayer(other) || !playerControl) return;
    GroundManager& road = *GroundManager::Instance();
    Character& state = *playerControl->character;
    if (road.curGround->curRoadID == roadID || state.turnInput != turnInput) return;
    const SceneObject& player = playerControl->object();
    if (!road.curGround->IsOnPath(roadID, player.position())) return; // too late: the paths have parted
    road.curGround->SetTrackNode(roadID);
    const Ref<Ground> next = road.curGround->nextGround;
    // The following piece takes the same path if it has that many. Paths count from 1: with two
    // nodes, 1 and 2 are accepted, while 3 leaves the piece as it is.
    if (next && roadID <= static_cast<int32_t>(next->trackNodes.size())) next->SetTrackNode(roadID);
    // Goes back from the last point past those still ahead of the player, where the dot product is
    // positive. The index left is the last point he has passed, and its negative is the lane. With
    // two points, both behind him give lane -1, just the first behind gives 0, and none gives 1.
    int32_t passed = static_cast<int32_t>(points.size()) - 1;
    while (passed >= 0 && dot(player.forward(), points[passed]->position() - player.position()) > 0) --passed;
    state.trackId = -passed;
    if (changeMapRandom) road.ChangeMapRandom(roadID);
}

}
