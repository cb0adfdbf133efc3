/*
 * Keeps the road as a list linked both ways and takes pieces out of it once they are far from the
 * player. Follow appends a piece, SetOldFlag starts a check every 0.1 seconds, and CheckOutScene
 * hides the piece when IsHideGround agrees. HideGround unlinks it first, then destroys it,
 * switches it off or hands it to the AssetManager.
 */
#include "game/obstacles/plans/obstacles.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/rules/game_control.h"

#include "engine/scene/scene_object.h"

// How pieces join the road and leave it.
namespace game {

// Old links and a running check are dropped first, as the piece may have been used before. If A
// led to B and this piece follows A, B loses its way back and A leads here. Without a piece before
// it, it stands alone and keeps its preRoadID.
void Ground::Follow(Ref<Ground> before) {
    LeaveRoad();
    isOld = false;
    cancelCalls("CheckOutScene");
    if (!before) return;
    if (before->nextGround) before->nextGround->preGround = nullptr;
    before->nextGround = this;
    preGround = before;
    preRoadID = before->curRoadID;
}

void Ground::LeaveRoad() {
    // A neighbour is changed only while it still points here, so a link it has since made to
    // another piece survives.
    if (preGround && preGround->nextGround == this) preGround->nextGround = nullptr;
    if (nextGround && nextGround->preGround == this) nextGround->preGround = nullptr;
    preGround = nextGround = nullptr;
}

void Ground::SetOldFlag(bool value) {
    // Once the flag is set, more calls do nothing, so the check isn't started again. Follow and
    // HideGround clear it.
    if (isOld) return;
    isOld = value;
    callRepeating("CheckOutScene", 0, 0.1f);
}

void Ground::CheckOutScene() {
    if (!IsHideGround()) return;
    HideGround();
    cancelCalls("CheckOutScene");
}

// Measured to the end of the piece and compared as squares: with a hide distance of 50 it goes
// above 2500. Without a manager or player it stays.
bool Ground::IsHideGround() const {
    const GroundManager* manager = GroundManager::Instance();
    const SceneObject* player = manager ? manager->player : nullptr;
    if (!player) return false;
    const float hideDistance = manager->HideDistance();
    return (player->position() - endPos).lengthSquared() > hideDistance * hideDistance;
}

void Ground::HideGround() {
    LeaveRoad();
    // The first place doesn't go to the AssetManager. The manager must exist here; CheckOutScene
    // comes this far only after IsHideGround has found it.
    if (&object() == GroundManager::Instance()->FirstPlace.get()) {
        const GameControl* control = GameControl::instance;
        if (control && control->isLevelMode)
            engine::destroy(&object());
        else
            object().setActive(false);
    } else {
        isInScene = false;
        // Plans that are put back bring the piece back too.
        if (Obstacles* plans = object().get<Obstacles>()) plans->OnDisableObstacle();
        if (object().activeSelf()) AssetManager::instance->addObject(&object(), sceneID, mapID, false);
    }
    isOld = false;
}

}
