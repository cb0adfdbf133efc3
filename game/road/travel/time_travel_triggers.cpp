/*
 * Carries the runner through a portal in steps, one trigger for each. The start trigger takes
 * control of him, marks him as travelling, sets his lane and begins the fall. The next chooses a
 * destination, clears the old road and has GroundManager start the other one. The exit trigger has
 * it return to the home road, and the tips trigger announces the place he has reached. They share
 * their state through the runner's flags, GroundManager and the run's timeTravelId.
 */
#include "game/road/travel/time_travel_triggers.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/helper/game_helper_build.h"
#include "game/hud/run/game_run_send.h"
#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/travel/portal_fall.h"
#include "game/road/travel/time_travel_entrance_group.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/runner/character.h"
#include "game/skills/skill_control.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(TimeTravelStartTrigger, Component)
DESCRIBE(TimeTravelTrigger, Component, FIELDS(exitType, subMapRandomID, exit, end))
DESCRIBE(TimeTravelExitTrigger, Component, FIELDS(end))
DESCRIBE(TimeTravelTips, Component)

namespace {

// The lane of a place beside the piece's middle line.
int32_t laneAt(Vector3 place, const TrackInfo& track, float roadWidth) {
    // Up crossed with the direction of travel points to the right: for a road along +z it is +x.
    const Vector3 right = cross(Vector3::up(), track.direct.normalized());
    // Half a road's width is one lane step. With a width of 6, a place 1 to the right gives lane 0
    // and one 3.5 to the right gives lane 1. The clamp keeps a place farther out in the outer
    // lane.
    return engine::clamp(engine::toInt(dot(right, place - track.start) / (roadWidth / 2)), -1, 1);
}

// The middle and exit triggers do nothing unless the player is running in lanes, and the refusal
// is logged as an error.
bool isInLanes() {
    if (PlayerControl::Instance()->IsRuning()) return true;
    engine::logError("时空触发器不能用于引导线道路");
    return false;
}

}

void TimeTravelStartTrigger::onTriggerEnter(engine::Collider& other) {
    if (!isPlayer(other)) return;
    PlayerControl& player = *PlayerControl::Instance();
    Character& runner = *player.character;
    if (runner.isTimeTravel) return; // an entrance may have several of these
    // A flying runner does not enter. The entrance is removed instead, and he keeps control and
    // his flags.
    if (runner.isFly) {
        object().getInParents<TimeTravelEntranceGroup>()->object().setActive(false);
        return;
    }
    player.TakeOver();
    // isTimeTravel makes the other start triggers and the pit around the entrance ignore him, and
    // it keeps PortalFall from ending while it is set. isHaidi is cleared again by the exit
    // trigger.
    runner.isTimeTravel = runner.isHaidi = true;
    GroundManager::Instance()->HideGameRunDistanceUI();

    const Vector3 place = object().position();
    Ground& road = *object().getInParents<Ground>();
    // The lane comes from where this trigger stands and not from where he touched it, so he is led
    // to the middle of the entrance. Without a matching segment he keeps the lane he has.
    if (const int32_t segment = road.GetWaypointIndex(place); segment >= 0) { // he may be past it
        TrackInfo track;
        road.SetTrackInfo(segment, place, track, false);
        runner.trackId = laneAt(place, track, player.roadWidth);
    } else {
        engine::logError("传送门不在道路中，无法改变trackId");
    }
    engine::logGame(engine::str("进入传送门，改变trackId为", runner.trackId));
    if (PortalFall::instance) PortalFall::instance->Begin();
    DataController::setEnterTunnelTimes(DataController::EnterTunnelTimes() + 1);
}

void TimeTravelTrigger::onTriggerEnter(engine::Collider& other) {
    if (!isPlayer(other) || !isInLanes()) return;
    if (exit) exit->setActive(true);
    const int32_t fixed = GameControl::instance->timeTravelId;
    // A fixed timeTravelId of 4 leads to country 3. Otherwise one entry of subMapRandomID is
    // drawn, so that list must not be empty: at() would throw.
    const int32_t destination = fixed >= 1 ? fixed - 1
                                           : subMapRandomID.at(static_cast<size_t>(engine::random::range(
                                                 0, static_cast<int32_t>(subMapRandomID.size()))));
    GroundManager& road = *GroundManager::Instance();
    road.ChangeSkyBox(destination);
    // Seen from below, what stands on the old road would hang in the sky.
    const auto plans = object().getInParents<Obstacles>();
    const auto portal = object().getInParents<TimeTravelEntranceGroup>();
    // The portal is spared because this trigger is part of it, and `end` and exitType are still
    // read below.
    if (plans && plans->buildGroup && portal) plans->buildGroup->DestroyBuildExcept(&portal->object());
    if (plans && plans->obstacleGroup) plans->obstacleGroup->PutbackObstacles();
    road.TimeTravelStart(destination, end->position(), PlayerControl::Instance()->object().rotation(),
                         exitType);
}

// The exit is hidden again here, so the portal does not show it before its next journey.
void TimeTravelTrigger::onDisabled() {
    if (exit) exit->setActive(false);
}

void TimeTravelExitTrigger::onTriggerEnter(engine::Collider& other) {
    if (!isPlayer(other) || !isInLanes()) return;
    PlayerControl& player = *PlayerControl::Instance();
    player.character->isHaidi = false;
    GroundManager& road = *GroundManager::Instance();
    road.TimeTravelExit(end->position(), player.object().rotation());
    // The travel trigger set the destination's sky, so the current country's has to be put back.
    road.ChangeSkyBox(GameControl::instance->CountryID());
    if (player.bubbleEffect) player.bubbleEffect->setActive(false);
}

void TimeTravelTips::onTriggerEnter(engine::Collider& other) {
    if (!isPlayer(other)) return;
    constexpr int32_t underWater = 6;
    const int32_t destination = GroundManager::Instance()->SubMapcityID();
    // Under water the country tip is skipped in either case, and the alert appears just when
    // isFromLoading holds.
    if (destination == underWater) {
        if (GameHelper::isFromLoading())
            UIManager::instance->showAlertTip(GameHelper::GetStrByKey("KeyUnderWorldTip"));
        return;
    }
    if (const Ref<GameRunSend> tips = GameRunSend::instance) // a country's city has its number
        tips->SetFirstTip(TaskManger::instance().GetTaskConfig(destination));
}

}
