/*
 * Finds the stretch of road for a position and writes its direction into a shared TrackInfo, one
 * for the runner and one for NPCs. Neighbouring stretches are tried as well as the current one,
 * and the nearest segment serves when none fits. When the runner moves on to a neighbour,
 * EnterGround passes on the road width and the new stretch. The spline methods ask the current
 * stretch about a waypoint and announce the matching character state. Results are overwritten by
 * the next query, so they have to be read before it.
 */
#include "game/core/values/game_event_dispatcher.h"
#include "game/enemies/npc_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/track/data/spline.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/physics/physics.h"

// Where runners are on the road, and which of its stretches are splines.
namespace game {

// Who is further away from it is in another world.
static constexpr float ofThisRoad = 40;

std::shared_ptr<TrackInfo> GroundManager::GetMoveDirection(Vector3 position, bool changeCurGround,
                                                           Ref<CharacterControl> ctrl) {
    // Kept for EnterGround, which sets the road width on this controller.
    characterCtrl = ctrl;
    // Without a road the caller gets the last direction unchanged.
    if (!curGround) return trackInfo;
    const Ref<Ground> ground = curGround;
    // The first match ends the search. The next stretch is asked before the current one, so where
    // both fit he is moved forward.
    const bool isOnRoad = GetMoveDirectionByGround(position, ground->nextGround, changeCurGround) ||
                          ground->MoveDirection(position, *trackInfo, changeCurGround) ||
                          GetMoveDirectionByGround(position, ground->preGround, changeCurGround);
    // Who was thrown back keeps the stretch that he had reached.
    const bool isBeside = !isOnRoad && !ground->waypoints.empty() && ground->GetWaypointIndex(position) < 0;
    if (isBeside) FindNearest(position, changeCurGround);
    // Counts real steps in a row and leaves mere probes out. As FindNearest reads it before it
    // grows, the 21st step beside the road is the one that finds 20.
    if (changeCurGround) besideRoad = isBeside ? besideRoad + 1 : 0;
    return trackInfo;
}

void GroundManager::FindNearest(Vector3 position, bool changeCurGround) {
    float away = 0, awayFromNext = 0;
    Ref<Ground> ground = curGround;
    int32_t segment = ground->NearestSegment(position, away);
    // The next stretch wins only if it is strictly nearer: at 6 against 4 it is taken, at 5
    // against 5 the current one stays.
    if (const Ref<Ground> next = ground->nextGround; next && !next->isOld)
        if (const int32_t ahead = next->NearestSegment(position, awayFromNext); awayFromNext < away) {
            ground = next;
            segment = ahead;
            away = awayFromNext;
        }
    // Nothing has been written to trackInfo yet, so someone too far away keeps his old direction.
    if (segment < 0 || away > ofThisRoad) return;
    constexpr int32_t toldAfter = 20; // on the outside of a bend the stretches leave gaps
    // Equality and not a minimum, so one long absence is reported once and not at each step.
    if (changeCurGround && besideRoad == toldAfter)
        engine::logWarning(engine::str("The runner left the road on ", ground->object().name(), " at ",
                                       position.x, " ", position.y, " ", position.z));
    ground->SetTrackInfo(segment, position, *trackInfo, false);
    if (ground != curGround) EnterGround(ground, changeCurGround);
}

void GroundManager::EndFall() {
    const PlayerControl* runner = PlayerControl::Instance();
    const Character* state = runner ? runner->character.get() : nullptr;
    if (!curGround || !state || Master::GameState() != GameState::Running) return;
    // In these states he may be away from the road without having fallen.
    const bool isOnTheWay = state->isTimeTravel || state->isFly || state->isRide || state->isClimp ||
                            state->isAutoMove || state->isBounce || state->isShot || state->isCutscenes;
    // The lower end of the segment counts, so that running down a slope isn't taken for a fall.
    float road = std::min(trackInfo->start.y, trackInfo->end.y);
    // It may go on below him, as behind a portal.
    if (const Ref<Ground> next = curGround->nextGround)
        road = std::min(road, next->StartPoint()->position().y);
    // Positive when he is below: a road at 5 and a runner at -30 give 35, which is deadly if
    // deadlyDepth is 35 or less.
    const float depth = road - player->position().y;
    // Much deeper lies another world.
    if (isOnTheWay || depth < deadlyDepth || depth > 200) return;
    // The event lives on the stack and is passed by its address, so a listener must not keep the
    // pointer.
    const CharacterGetDeathEvent death(DeathType::掉落死亡);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &death);
}

bool GroundManager::GetMoveDirectionByGround(Vector3 position, Ref<Ground> ground, bool changeCurGround) {
    if (!ground || ground->isOld || !InGround(ground, position)) return false;
    if (!ground->MoveDirection(position, *trackInfo, changeCurGround)) return false;
    EnterGround(ground, changeCurGround);
    return true;
}

// Shared by the regular search and FindNearest, so width and current stretch change together. The
// track is chosen anew only on a starting stretch.
void GroundManager::EnterGround(Ref<Ground> ground, bool changeCurGround) {
    const float width = RoadWidth(ground->sceneID);
    if (characterCtrl) characterCtrl->roadWidth = width;
    ChangeCurGround(ground, changeCurGround);
    NPCManager::SetRoadWidth(width);
    if (ground->isStartPos && characterCtrl)
        ground->ResetTrackID(characterCtrl->object().position(), *trackInfo);
}

// Works like GetMoveDirection, but from the stretch handed in, and leaves curGround alone. One
// trackInfoNPC serves all callers, and it comes back unchanged if there is no stretch or none is
// near enough.
std::shared_ptr<TrackInfo> GroundManager::GetMoveDirectionNPC(Ref<PlebControl> pleb, Ref<Ground> groundNPC,
                                                              Vector3 position, bool changeCurGround,
                                                              Ref<CharacterControl> ctrl) {
    characterCtrlNPC = ctrl;
    if (!groundNPC || groundNPC->MoveDirection(position, *trackInfoNPC, changeCurGround) ||
        GetMoveDirectionByGroundNPC(pleb, position, groundNPC->nextGround, changeCurGround) ||
        GetMoveDirectionByGroundNPC(pleb, position, groundNPC->preGround, changeCurGround))
        return trackInfoNPC;
    float away = 0;
    if (const int32_t segment = groundNPC->NearestSegment(position, away); segment >= 0 && away < ofThisRoad)
        groundNPC->SetTrackInfo(segment, position, *trackInfoNPC, changeCurGround);
    return trackInfoNPC;
}

bool GroundManager::GetMoveDirectionByGroundNPC(Ref<PlebControl> pleb, Vector3 position, Ref<Ground> ground,
                                                bool changeCurGround) {
    if (!ground || ground->isOld || !InGround(ground, position)) return false;
    if (!ground->MoveDirection(position, *trackInfoNPC, changeCurGround)) return false;
    const float width = RoadWidth(ground->sceneID);
    if (characterCtrlNPC) characterCtrlNPC->roadWidth = width;
    NPCManager::SetRoadWidth(width);
    // It is the controller that was handed in.
    Character* boss = pleb && characterCtrlNPC ? characterCtrlNPC->character.get() : nullptr;
    // A boss gets his track anew on a starting stretch, and on any other unless he is just
    // shifting.
    if (boss && (ground->isStartPos || !boss->isShiftMove))
        ground->ResetTrackIDNPC(characterCtrlNPC->object().position(), *trackInfoNPC, pleb);
    return true;
}

bool GroundManager::InGround(Ref<Ground>, Vector3 position) const {
    // Reaches from 10 above the position to 90 below and accepts any ground. Whether it is the
    // stretch in question is left to MoveDirection.
    return engine::physics::raycast({position + Vector3::up() * 10, -Vector3::up()}, 100,
                                    engine::layers::mask({"Ground"}));
}

static void announce(GroundManager& sender, CharacterStateType type) {
    const CharacterStateChangeEvent change(type, PlayerControl::Instance());
    GameEventDispatcher::dispatcherEvent(&sender, &change);
}

// Needs curGround. An empty section means that the waypoint belongs to no spline, and he runs
// normally.
void GroundManager::ChangeCharaterState(int32_t waypointIndex) {
    const std::vector<int32_t> section = curGround->GetSplineNodesInfo(waypointIndex);
    if (section.empty()) return announce(*this, CharacterStateType::Running);
    spline = curGround->object().get<Spline>();
    // roadID counts from 1: road 1 is entry 0.
    const auto& nodes = curGround->trackNodes.at(static_cast<size_t>(curGround->roadID - 1)).nodes;
    spline->firstNode = section.at(0);
    // Both ends of the section belong to it, hence the 1: a section of 4 and 7 copies the four
    // nodes 4, 5, 6 and 7.
    spline->nodes.assign(nodes.begin() + section.at(0), nodes.begin() + section.at(1) + 1);
    // Sent only when the spline is filled, because listeners may read it at once.
    announce(*this, CharacterStateType::SplineRun);
}

// Unlike ChangeCharaterState it stays silent outside a spline, so no Running is announced there.
void GroundManager::CheckSplineState(int32_t waypointIndex) {
    if (!curGround->GetSplineNodesInfo(waypointIndex).empty()) ChangeCharaterState(waypointIndex);
}

void GroundManager::ChangeCurGroundFromSpline(Ref<CharacterControl> playerCtrl) {
    const int32_t segment = curGround->GetWaypointIndex(playerCtrl->object().position());
    // Looks two waypoints ahead, which must still lie on this stretch: with 10 nodes, segment 7
    // asks about 9, while segment 8 would need 10 and leads to Running.
    if (segment < 0 || segment + 2 >= static_cast<int32_t>(curGround->trackNode.size()))
        announce(*this, CharacterStateType::Running);
    else
        ChangeCharaterState(segment + 2);
}

}
