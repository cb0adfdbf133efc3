/*
 * Keeps a chain of road pieces under and ahead of the player. One of the Init...Model methods
 * picks the sequencer, Initialize resets the run and sets up the first piece, and onFrame lays
 * more while endPos is in range. AddNextRoad turns a step into a piece according to groundType,
 * PlaceNextMap joins it to the chain, and RememberEnd stores where the next one goes.
 * ChangeCurGround moves the current piece along and counts passed distance roads, from which
 * LastRoadDistance derives what is left. Reset and EnterRainbowRoad cut the chain and continue it
 * elsewhere.
 */
#include "game/road/sequence/ground_manager.h"

#include "game/app/data_controller.h"
#include "game/bosses/road/boss_ctrl.h"
#include "game/bosses/road/boss_manager.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/npc_manager.h"
#include "game/modes/special/special_plays.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/obstacles/types.h"
#include "game/pickups/cash/invitation.h"
#include "game/pickups/cash/reward_item.h"
#include "game/pickups/cash/telephone_fare.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/win_camera.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/builder/road_model_generator.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/preloading_resources.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/map_config.h"
#include "game/road/sequence/map_content.h"
#include "game/road/sequence/map_random.h"
#include "game/road/sequence/map_random_manager.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/road/sequence/road_below.h"
#include "game/road/sequence/road_scense.h"
#include "game/road/types.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/run/runner/running.h"
#include "game/run/runner/spline_run.h"
#include "game/scenes/shows/push_item_camera.h"
#include "game/scenes/stories/game_special_scene.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/track/mesh/track_chunk_behavior.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/physics/physics.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

namespace game {

DESCRIBE(GroundManager, Component,
         FIELDS(winCamera, m_speicalScene, pushCamera, rewardItem, invitation, telephoneFare, player,
                firstGround, FirstPlace, preloading, mapRandomManager, PKMapRandom, roadWidth, deadlyDepth,
                mapRandom, startMapRandom, mapRandomLevelMode, mapRandomID, mapConfig, nextMap, nextMapGround,
                curGround, endPos, endRot, nextMapPos, nextMapRot, isStartPos, groundType, levelID,
                isTutorial, isSkipRoad, skipRoadIndex, isBuildStatic, activityType, distancePerRoad,
                roadOffset, roadCount, curRoadCount, parcelRoad, isDelivered, showLastDistanceUI,
                firstCutSceneKey, isFirstCutScene, isRestartGame, SceneID, firstSceneID, preSceneID,
                nextSceneID, isToNextScene, backTrans, backMapRandomID, isBackMap, canCreateFlyProp,
                pushTutorialState, showTurnBasedGroundDis, hideTurnBasedGroundDis, showNormalGroundDis,
                hideNormalGroundDis, showRunAfterGroundDis, hideRunAfterGroundDis, showPKGroundDis,
                hidePKGroundDis, distort, isSkipOnce, isLoopFirstTime, isLoopSecondTime, changeTimer,
                changeSpeedInEndlessLevel, bossMapConfig, bossMapIndex, bossMapBuilds, mapBuildCount,
                openBossAppear, isChooseRoad, chooseMapConfig, assistRoadState, subMapRandoms, isTimeTravel,
                isTimeTravelEnter, isTimeTravelEnd, isTimeTravelExit, isRemoveNextGround, timeTravelExitType,
                timeTravelEndPos, subMapRandomID, sunmapcity, savedMapRandom, savedMapConfig, savedGroundType,
                aniTime, leftfoot, rightfoot, trackInfo, trackInfoNPC, characterCtrl, characterCtrlNPC,
                spline, rainbowFlySpeed, rainbowFlyTime, isEnterFlyScene, playerPos, playerRot, preFlyEndPos,
                preFlyMapRandom, preFlyMapConfig, preFlyGroundType, preFlyGround, preFlyNextGround,
                isSkipOncePre, roadStartOffset, flyplayerpos, curThroughPropCreatePoint, settingBuildStyle,
                flyPropCreateDistance, curFlyPropCreatePoint, coinRotInterval, skyboxRotateSpeed,
                lastCollectItemCreatPos, allCollectItemExistNum, useDistortImmediate, isEquipRoad,
                normalBossSpeed, isGoldenSharkShow, groundCanUseDriver, m_listRoadScense)
             METHODS(Instance, InitLevelModel, InitEndlessModel, InitPKModel, Initialize, AddNextRoad,
                     IsAddNextRoad, RemoveAllRoad, RemoveNextGround, Reset, CheckBackMap, GetMapTotalCount,
                     LastRoadDistance, GetPkMapDistance, CheckBuildStatic, IsBuildStatic, GetMapRandomDict,
                     ChangeSkyBox, CheckCameraState, InitPushTutorial, ShowGameRunDistanceUI,
                     HideGameRunDistanceUI, EnterRainbowRoad, MoveToRoadStart, AddSpecialRoad, AddForksRoad,
                     GetAssistRoadCount, GetChooseRoadCount, IsAssistShowed, setIsAssistShowed, RandomRange,
                     InitMapBuildCount, AddMapBuildCount, IsSkipSpecialRoad, CheckSpecialSkip,
                     SetLoopNextTime, AddGround, AddNextRoadLoop, ChangeMapRandom, ResetNextMapByChangeTrack,
                     TimeTravelEnd, SubMapcityID, ReadyToNextScene, GoToNextScene, isSpeicalScene,
                     HideItemPush, GetLastTrackInfo, ChangeCharaterState, CheckSplineState, FlyStartAnimator))

GroundManager::GroundManager()
    : trackInfo(std::make_shared<TrackInfo>()), trackInfoNPC(std::make_shared<TrackInfo>()) {}

// Stays null when the object isn't there, and then the next call looks again.
Ref<GroundManager> GroundManager::Instance() {
    if (!instance)
        if (const SceneObject* manager = SceneObject::find("Managers/GroundManager"))
            instance = manager->get<GroundManager>();
    return instance;
}

// Without "Grounds" FirstPlace stays null, and Initialize then stops before it lays any road.
void GroundManager::onWake() {
    instance = this;
    player = SceneObject::find("Player");
    if (const SceneObject* grounds = SceneObject::find("Grounds")) firstGround = grounds->getBelow<Ground>();
    if (firstGround) FirstPlace = &firstGround->object();
    canCreateFlyProp = true;
    GameDataManager::Initialize();
    preloading = object().get<PreloadingResources>();
}

// --- modes

void GroundManager::InitLevelModel(int32_t level) {
    isSkipOnce = isLoopFirstTime = isLoopSecondTime = false;
    levelID = level;
    // A level without a child of that name keeps the sequencer that was set before.
    if (const SceneObject* place = object().child(engine::str("Level", level))) {
        // Three holders of one sequencer: mapRandom may change at a fork, Initialize goes back to
        // startMapRandom, and UseMapRandom prefers mapRandomLevelMode for ids below 0.
        startMapRandom = mapRandomLevelMode = mapRandom = place->get<MapRandom>();
        mapRandomID = -1;
        if (activityType == 2) {
            rewardItem = place->get<RewardItem>();
            if (rewardItem) rewardItem->Init();
        }
    }
    // Needs levelID from above, since the lookup goes by the name "Level" plus that number.
    isBuildStatic = CheckBuildStatic();
}

void GroundManager::InitEndlessModel() {
    // Must be set before Initialize, which asks GameControl for the country to start the sequence
    // and the sky with.
    if (GameHelper::isFromLoading() && GameControl::instance)
        GameControl::instance->countryId = AssignmentSceneUI::cityId;
    startMapRandom = mapRandom = object().get<MapRandom>();
    isBuildStatic = true;
    mapRandomID = -1;
    skipRoadIndex = mapRandom->GetSpecialRoadsIndex(0, {0, 1, 2, 3, 6, 13, 14});
}

void GroundManager::InitPKModel() {
    // The default of 1 makes a missing key count as the first time. Saving 0 lets later calls draw
    // the country at random instead of taking 4.
    const bool isFirst = PlayerUtils::GetInt("firstPK", 1) == 1;
    if (isFirst) PlayerUtils::Save("firstPK", 0);
    GameControl::instance->countryId = isFirst ? 4 : engine::random::range(0, 6);
    isBuildStatic = true;
    mapRandomID = -1;
    startMapRandom = mapRandom = PKMapRandom;
    skipRoadIndex = mapRandom->GetSpecialRoadsIndex(0, {0, 1, 2, 3, 6, 13, 14});
}

// A level that the preloading list doesn't name counts as static, and so does every level when
// there is no list.
bool GroundManager::CheckBuildStatic() const {
    if (preloading)
        for (const MapRandomInfo& info : preloading->mapRandomList)
            if (info.mapRandom && info.mapRandom->object().name() == engine::str("Level", levelID))
                return info.buildStatic;
    return true;
}

bool GroundManager::IsBuildStatic() const {
    // Outside a running level the flag isn't asked at all.
    return !runningLevel::isOn() || isBuildStatic;
}

MapRandom::MapRandomList GroundManager::GetMapRandomDict() const {
    return mapRandomManager ? mapRandomManager->GetMapRandomDict() : MapRandom::MapRandomList();
}

// --- the start of a run

void GroundManager::Initialize(bool isTutorialRun) {
    mapRandom = startMapRandom;
    mapRandomID = -1; // the last run may have ended behind a fork
    canCreateFlyProp = true;
    isRestartGame = true;
    const int32_t country = GameControl::instance->CountryID();
    // Comes after mapRandom went back to the start, or the sequencer of the last run's fork would
    // be reset instead.
    mapRandom->ResetMapRandom(country, isTutorialRun ? 1 : 0);
    ChangeSkyBox(country);
    engine::followSky(engine::skyChangeLength); // a run begins in its own light
    pushTutorialState = 0;
    isSkipRoad = isTutorial = isTutorialRun;
    if (!isTutorial) InitPushTutorial();
    isTimeTravelEnd = isTimeTravelExit = isTimeTravelEnter = isTimeTravel = false;
    showLastDistanceUI = isFirstCutScene = isChooseRoad = false;
    chooseMapConfig = nullptr;
    isSkipOnce = isLoopFirstTime = isLoopSecondTime = false;
    groundType = GroundType::Normal;
    // Until the cut scene's key holds 1, the count comes from the sequencer's variant 2.
    // Afterwards the roads that this run won't have are taken off: 10 distance roads with a story,
    // one assist road and no choose road leave 7.
    if (PlayerUtils::GetInt(firstCutSceneKey, 0) == 1) {
        roadCount = mapRandom->GetDistanceRoadCount();
        if (TellsStory()) roadCount -= 2; // skipped by now
        roadCount -= GetAssistRoadCount();
        roadCount -= GetChooseRoadCount();
    } else {
        roadCount = mapRandom->GetDistanceRoadCount(2) - (isTutorial ? 1 : 0);
    }
    curRoadCount = 0;
    parcelRoad = nullptr;
    isDelivered = false;
    if (!FirstPlace) return;
    FirstPlace->setActive(true);
    curGround = FirstPlace->get<Ground>();
    curGround->Follow(nullptr); // a run that ended on it has marked it old
    // Has to run before Point_B is read below, because it may put another marker in that one's
    // place.
    UseRunAfterStart();
    firstEnd = FirstPlace->child("Point_B")->position();
    curGround->endPos = curGround->DefaultEndPoint()->position();
    endPos = curGround->endPos;
    curFlyPropCreatePoint = WayTo(endPos);
    if (DataController::instance) DataController::instance->curPropCreatePoint = curFlyPropCreatePoint;
    DataController::EveryGameCreatBoxNum = 0;
    // With no scene known, CountScene takes the first piece as the starting point and doesn't
    // count it as a change.
    scene.reset();
    isToNextScene = false;
    preSceneID = nextSceneID = 0;
    // Seeds the shared record with the first piece's line, so that it holds a usable direction
    // before the first query.
    trackInfo->start = curGround->DefaultStartPoint()->position();
    trackInfo->end = curGround->endPos;
    trackInfo->direct = (trackInfo->end - trackInfo->start).normalized();
    // Lays the second piece behind curGround, whose links were cleared above; the query after it
    // can then find a road that goes on.
    AddNextRoad(true);
    GetMoveDirection(player->position(), true, PlayerControl::Instance());
    // FindPiece has left mapConfig at the step it just laid, so this is the theme of the first
    // piece from the sequence.
    if (mapConfig) nextSceneID = firstSceneID = mapConfig->sceneID;
}

bool GroundManager::TellsStory() const {
    const auto isStory = [](const MapContent& step) {
        return step.type == MapType::特殊 && step.mapID == Special_Type_SkipStory;
    };
    return std::ranges::any_of(mapRandom->mapContentArrList, [&](const MapContentArr& list) {
        return std::ranges::any_of(list.mapContents, isStory);
    });
}

// Swaps the first piece's end for its second marker. The old one is destroyed before the rename,
// so the name Point_B stays unique, and trackNode gets the new end as well. In a later run
// Point_B1 is no longer found and nothing happens.
void GroundManager::UseRunAfterStart() {
    if (!runningLevel::isOn() || !runningLevel::isRunAfter()) return;
    const auto end = FirstPlace->child("Point_B1");
    if (!end) return;
    engine::destroyNow(FirstPlace->child("Point_B"));
    end->setName("Point_B");
    curGround->trackNode.at(1) = end;
}

// --- laying

float GroundManager::ShowDistance() const {
    // The first mode that matches wins: run-after goes before turn-based, and PK is asked last,
    // when a DataController exists.
    if (runningLevel::isRunAfter()) return showRunAfterGroundDis;
    if (runningLevel::isTurnBased()) return showTurnBasedGroundDis;
    return DataController::instance && DataController::isPkMode() ? showPKGroundDis : showNormalGroundDis;
}

float GroundManager::HideDistance() const {
    if (runningLevel::isRunAfter()) return hideRunAfterGroundDis;
    if (runningLevel::isTurnBased()) return hideTurnBasedGroundDis;
    return DataController::instance && DataController::isPkMode() ? hidePKGroundDis : hideNormalGroundDis;
}

bool GroundManager::IsAddNextRoad() const {
    const float showDistance = ShowDistance();
    // Compares squares and so needs no root: at 100 from endPos and a show distance of 180, 10000
    // < 32400 asks for a piece. It's the straight line, not the way along the road.
    return (player->position() - endPos).lengthSquared() < showDistance * showDistance;
}

void GroundManager::onFrame() {
    if (!player) return;
    UpdateRainbowFeet();
    EndFall();
    // Far above or below the road the runner is in another place.
    const PlayerControl* runner = PlayerControl::Instance();
    const auto isNear = [&] {
        return !curGround || (runner && runner->IsTransformInEffectiveRange(&curGround->object()));
    };
    // Lays at most one piece a frame here. Each one moves endPos on, so the frames that follow go
    // on until it's out of range.
    if (!isToNextScene && !isEnterFlyScene && (nextMapGround || curGround) && IsAddNextRoad() && isNear())
        AddNextRoad(true);
    UpdateTimeTravel();
}

void GroundManager::TakePiece(const std::string& key) {
    // Without a step, or when there is no road for it, nextMap becomes null and PlaceNextMap later
    // does nothing.
    nextMap = mapConfig ? AssetManager::instance->GetRoad(mapConfig->sceneID, mapConfig->mapID) : nullptr;
    if (!nextMap) return;
    if (!key.empty()) mapConfig->key = key; // also for when the step is laid again
    InitMapData(nextMap, mapConfig, mapConfig->key);
}

// A normal road goes through the search and returns at once. The other kinds fill nextMap
// themselves and share the placing at the end.
void GroundManager::AddNextRoad(bool isNextRoad) {
    isStartPos = false;
    switch (groundType) {
    case GroundType::Normal:
        return Place(FindPiece(isNextRoad));
    case GroundType::Rainbow: {
        // The rainbow's step stays local: mapConfig keeps the step of the road below, which
        // EnterRainbowRoad lays again afterwards. A null step is harmless to InitMapData, as
        // nextMap is null then too and it returns before reading the config.
        const std::shared_ptr<MapConfig> step =
            RainbowManger::instance->GetGoldLevelMapConfig(mapConfig->sceneID);
        nextMap = step ? AssetManager::instance->GetRoad(step->sceneID, step->mapID) : nullptr;
        InitMapData(nextMap, step, {});
        break;
    }
    case GroundType::Boss: {
        ++bossMapIndex;
        // Counts up first, so an index of -1 starts with group 0. The groups repeat: with 4 of
        // them, index 5 takes group 1.
        const auto& group = bossMapConfig.at(static_cast<size_t>(bossMapIndex) % bossMapConfig.size());
        AddMapBuildCount();
        TakeBossPiece(group);
        break;
    }
    case GroundType::Choose:
        // The choice lasts for one piece. Emptying chooseMapConfig also tells EnterRainbowRoad
        // that no choice is open any more.
        groundType = GroundType::Normal;
        mapConfig = std::exchange(chooseMapConfig, nullptr);
        TakePiece();
        break;
    case GroundType::IsLoading:
    case GroundType::Tutorial:
        return;
    }
    PlaceNextMap();
}

// Takes steps until one gives a piece. Control steps may lead on, skip to another step or end the
// search, and forks are noted and passed over.
GroundManager::Search GroundManager::FindPiece(bool isNextRoad) {
    // On a journey through time a step with loop 1 or more means that the sub-sequence has come
    // round.
    const auto hasLooped = [&] { return isTimeTravel && mapConfig && mapConfig->loop >= 1; };
    const bool isExitAtEnd = timeTravelExitType == TimeTravelExitType::出口在道路尽头;
    Search found;
    // Tries GetStepCount() + 1 steps at most, or a sequence of nothing but control steps would
    // never let go of the frame.
    for (int32_t left = GetStepCount(); left >= 0; --left) {
        // With the exit at the road's end, a step that has looped stops the search before the
        // sequence is moved on, so every later call stops here too.
        if (hasLooped() && isExitAtEnd) return found;
        if (isNextRoad) mapConfig = mapRandom->GetNextMapContent();
        if (hasLooped()) {
            // With the other exits the journey ends as soon as the looped step comes up. This
            // search brings no piece, and the next frame asks again.
            if (!isExitAtEnd) TimeTravelEnd();
            return found;
        }
        if (!mapConfig) return found;
        isStartPos = false;
        Led led = Led::ToPiece;
        if (mapConfig->type == MapType::特殊) {
            led = FollowControlStep();
        } else if (mapConfig->type == MapType::分叉路) {
            // The first fork on the way decides; later ones in the same search are passed over.
            if (!found.fork) found.fork = ForkTarget();
            led = Led::Onwards;
        } else {
            TakePiece();
        }
        found.hasPiece = led == Led::ToPiece;
        if (found.hasPiece || led == Led::Nowhere) return found;
        // After Onwards the sequence moves on. After ToStep mapConfig already is the step to
        // handle, and taking another would lose it.
        isNextRoad = led == Led::Onwards;
        found.isFurther |= isNextRoad;
    }
    engine::logError("The road sequence holds control steps only");
    return found;
}

void GroundManager::Place(const Search& found) {
    // The piece goes down before the fork is followed, because it still belongs to the old
    // sequence, and TakeBackPoint stores the mapRandomID of that one.
    if (found.hasPiece) PlaceNextMap();
    // A fork to the sequencer in use changes nothing; going on would start its sequence from the
    // beginning again.
    if (!found.fork || *found.fork == mapRandomID) return;
    UseMapRandom(*found.fork);
    mapRandom->ResetMapRandom(GameControl::instance->CountryID(), 0);
}

void GroundManager::InitMapData(Ref<SceneObject> map, std::shared_ptr<MapConfig> config,
                                const std::string& key) {
    if (!map) return;
    map->setActive(true);
    const auto generator = map->get<RoadModelGenerator>();
    // A piece is used again and again, but its model is created once.
    if (generator && !generator->isCreated) generator->CreateRoadModel();
    Ground& ground = *map->get<Ground>();
    ground.moveSpeed = config->speed;
    ground.sceneID = config->sceneID;
    ground.mapID = config->mapID;
    ground.obstacleID = config->obstacleID;
    ground.buildID = config->decorationID;
    // A pipe speed of 0 or less means the road's own: speed 12 and pipe speed 0 give 12.
    ground.pipeMoveSpeed = config->pipeSpeed > 0 ? config->pipeSpeed : config->speed;
    // Taken from the sequencer in use, so the piece has to be dressed before a fork or a journey
    // changes it.
    ground.SceneID = mapRandom->SceneID;
    ground.SceneMapId = mapRandom->SceneMapId;
    ground.SetDefaultTrackNode(config->pathID);
    ground.key = key;
    ground.isDistanceFlag = config->distanceFlag;
    for (TrackChunkBehavior* chunk : map->getAllBelow<TrackChunkBehavior>())
        chunk->ShowQuarter(config->decorationID, config->mapID);
    if (Obstacles* plans = map->get<Obstacles>())
        plans->SetObstacleID(config->sceneID, config->mapID, config->obstacleID, config->decorationID,
                             ground.buildLoadType);
}

void GroundManager::PlaceNextMap() {
    if (!nextMap) return; // whoever should have made it has said why; the next frame takes the next step
    const auto piece = nextMap->get<Ground>();
    if (!piece) return engine::logError("No road piece: " + nextMap->path());
    CheckCameraState();
    nextMapGround = piece;
    piece->isStartPos = isStartPos && piece->start;
    // The new piece goes behind the one after curGround, if there is one, and otherwise behind
    // curGround itself.
    Ground* before = curGround ? curGround->nextGround.get() : nullptr;
    if (Master::GameState() == GameState::FlyScene && !curGround) {
        // In a flight without a piece the road starts relative to the player: at z 100, looking
        // along z with an offset of 20, it begins at z 80.
        endPos = flyplayerpos - player->forward() * roadStartOffset;
        endRot = player->rotation();
    } else if (isTimeTravel || isTimeTravelExit) {
        // Around a journey through time the stored pose counts, not the end marker of the piece
        // that comes before in the chain.
        endPos = nextMapPos;
        endRot = nextMapRot;
    } else if (curGround) {
        const Ref<SceneObject> end = (before ? before : curGround.get())->DefaultEndPoint();
        endPos = end->position();
        endRot = end->rotation();
    } else {
        // With no piece left the road begins again where the first one ended, turned as the player
        // is.
        endPos = firstEnd;
        endRot = player->rotation();
    }
    Attach(*piece, endPos, endRot);

    // The path comes from the step, or is 1 without one, unless a piece ahead of it keeps its road
    // ID. Then the new piece carries that lane on, and the nearer neighbour is asked first.
    int32_t path = mapConfig ? mapConfig->pathID : 1;
    if (before && before->keepRoadID)
        path = before->FollowingRoadID(before->curRoadID);
    else if (curGround && curGround->keepRoadID)
        path = curGround->FollowingRoadID(curGround->curRoadID);
    // Comes before curGround is filled below, or the first piece of a new chain would be linked
    // behind itself.
    Link(before ? Ref<Ground>(before) : curGround, *piece);
    if (!curGround) curGround = piece;
    // The path is set before RememberEnd asks for the end point, and the back point comes last
    // because it copies the pose that Attach gave.
    piece->Reset(path);
    RememberEnd(*piece);
    TakeBackPoint();
}

// Keeps two ends: endPos, which IsAddNextRoad measures to, follows EndPoint, while nextMapPos
// follows the default path and is where pieces join during a journey through time.
void GroundManager::RememberEnd(Ground& piece) {
    const Ref<SceneObject> end = piece.EndPoint(), defaultEnd = piece.DefaultEndPoint();
    endPos = end->position();
    endRot = end->rotation();
    nextMapPos = defaultEnd->position();
    nextMapRot = defaultEnd->rotation();
}

void GroundManager::Attach(Ground& piece, Vector3 position, Quaternion rotation) const {
    const Ref<SceneObject> first = piece.DefaultStartPoint();
    // Takes the marker's own turn out of the wanted one: an end that looks to 90 degrees and a
    // start marker turned by 30 within its piece turn the piece to 60.
    const Quaternion way = first->localRotation().inverse() * rotation;
    SceneObject& map = piece.object();
    // Looking along the forward direction drops any roll. The rotation must be set before the
    // position, which is worked out with it.
    map.setRotation(Quaternion::lookRotation(way * Vector3::forward()));
    const Ref<SceneObject> start = piece.isStartPos ? piece.start : first;
    // Moves the piece so that its marker, not its origin, meets the position: a marker at local z
    // -5 in an unturned piece, put at z 100, places the piece at z 105.
    map.setPosition(position - map.rotation() * start->localPosition());
}

// It takes the place of what lay there.
void GroundManager::Link(Ref<Ground> before, Ground& piece) {
    // A piece that already lies there is spared, or laying it again would take it off the road
    // first.
    if (before && before->nextGround != &piece) RemoveGround(before->nextGround);
    piece.Follow(before);
}

void GroundManager::TakeBackPoint() {
    // The flag serves for one piece. The marker object is made once and moved afterwards, and the
    // sequencer's id goes with it so that CheckBackMap can return to the same sequence.
    if (!isBackMap) return;
    isBackMap = false;
    if (!backTrans) backTrans = &SceneObject::create("回退点");
    backTrans->setPose(nextMap->position(), nextMap->rotation());
    backMapRandomID = mapRandomID;
}

// --- the runner goes on

void GroundManager::ChangeCurGround(Ref<Ground> ground, bool changeCurGround) {
    // With false the call has no effect. With true the piece must not be null.
    if (!changeCurGround) return;
    if (curGround) {
        // A distance road counts when it is left, not when it is entered; until then
        // LastRoadDistance subtracts the part already run on it.
        if (curGround->isDistanceFlag) ++curRoadCount;
        curGround->SetOldFlag(true);
    }
    curGround = ground;
    CountScene(*ground);
    ShowGameRunDistanceUI();
    CheckMissedPortal();
    // The country's sky returns with the first piece entered after the journey, not at the moment
    // the journey ends.
    if (isTimeTravelEnd) {
        isTimeTravelEnd = false;
        ChangeSkyBox(GameControl::instance->CountryID());
    }
    // The piece right behind the first one leaves the music alone, and the next one after a
    // restart just clears the flag. From then on each new piece calls for music.
    if (ground->preGround.get() != firstGround.get()) {
        if (isRestartGame)
            isRestartGame = false;
        else
            MusicManager::PlayRandominRuning();
    }
    TobrinLog::Log("进入新路段：" + ground->object().name());
    PlayerControl* runner = PlayerControl::Instance();
    // Who hangs on a flying object keeps his speed and isn't set on the road.
    if (runner && !runner->curFlyingObject) {
        runner->isOnRoad = true;
        runner->SetMoveSpeed(ground->moveSpeed);
        if (NPCManager::instance) NPCManager::instance->SetMoveSpeed(ground->moveSpeed);
    }
    if (runner && ground->trackNodes.size() > 1 && characterCtrl.get() == runner && runner->running) {
        const Vector3 up = player->up();
        engine::physics::Hit hit;
        // Where a piece has several paths, the ground under the feet tells which one he is on. The
        // ray starts one unit above him, so that feet slightly inside the ground still hit it, and
        // an id of 0 or less keeps the path as it is.
        if (engine::physics::raycast({player->position() + up, -up}, 10, hit,
                                     engine::layers::mask({"Ground"}))) {
            const int32_t path = runner->running->GetPathId(runner, hit.collider);
            if (path > 0) ground->Reset(path);
        }
    }
    ChangeCharaterState(0);
}

// Another theme, country or quarter, for the quests.
void GroundManager::CountScene(const Ground& ground) {
    if (isAboveRoad()) return;
    // The second number is the journey's or the negative of the quarter's, so quarter 3 becomes -3
    // and isn't taken for sub-sequence 3.
    const std::pair now{ground.sceneID, isTimeTravel ? subMapRandomID : -ground.buildID};
    if (scene && *scene != now) DataController::setThroughScene(DataController::ThroughScene() + 1);
    scene = now;
}

void GroundManager::RemoveGround(Ref<Ground> ground) {
    if (!ground) return;
    ground->LeaveRoad();
    ground->SetOldFlag(true);
    // The piece isn't destroyed but lifted out of the way. The first one stays where it is,
    // because Initialize uses it again without placing it.
    if (ground != firstGround) ground->object().setPosition({0, 1000, 0});
}

// The loop over the pieces behind relies on RemoveGround to unlink each one. Those ahead go before
// curGround is dropped, since they are found through it.
void GroundManager::RemoveAllRoad() {
    if (!curGround) return;
    while (curGround->preGround) RemoveGround(curGround->preGround);
    RemoveNextGround();
    RemoveGround(curGround);
    curGround = nullptr;
}

// All that lies ahead: what stayed would never be taken away.
void GroundManager::RemoveNextGround() {
    for (Ref<Ground> ground = curGround ? curGround->nextGround : nullptr; ground;) {
        // Read before the removal, which takes the piece out of the chain.
        const Ref<Ground> next = ground->nextGround;
        RemoveGround(ground);
        ground = next;
    }
}

void GroundManager::Reset() {
    if (!backTrans || !CheckBackMap()) return;
    // CheckBackMap has stopped at the back step, so the search begins with the step after it. The
    // old road is still whole if no piece comes of it.
    const Search found = FindPiece(true);
    if (!found.hasPiece || !nextMap) return;
    const Ref<SceneObject> map = nextMap;
    RemoveAllRoad();
    curGround = map->get<Ground>();
    curGround->Follow(nullptr);
    // Placed after RemoveAllRoad, which would have lifted the piece away if it was part of the old
    // road.
    map->setPose(backTrans->position(), backTrans->rotation());
    curGround->Reset(mapConfig->pathID);
    const float width = RoadWidth(mapConfig->sceneID);
    // Player and other runners both get the theme's width, as the restart may lie in another theme
    // than the fall.
    PlayerControl::Instance()->roadWidth = width;
    NPCManager::SetRoadWidth(width);
    AddNextRoad(true);
}

float GroundManager::RoadWidth(int32_t theme) const {
    // Theme 1 is entry 0. A theme of 0 or beyond the list makes at() throw.
    return roadWidth.at(static_cast<size_t>(theme - 1));
}

// Starts the back point's sequence over and walks it up to the back step, which leaves mapConfig
// there for Reset. The count of all roads bounds the walk.
bool GroundManager::CheckBackMap() {
    if (mapRandomManager && backMapRandomID != mapRandomID) UseMapRandom(backMapRandomID);
    mapRandom->ResetMapRandom(GameControl::instance->CountryID(), 0);
    for (int32_t i = GetMapTotalCount(); i > 0; --i) {
        mapConfig = mapRandom->GetNextMapContent();
        if (mapConfig && mapConfig->type == MapType::特殊 && mapConfig->mapID == Special_Type_Back)
            return true;
    }
    return false;
}

void GroundManager::UseMapRandom(int32_t id) {
    const Ref<MapRandom> own = mapRandomLevelMode ? mapRandomLevelMode : startMapRandom;
    // Ids from 0 up need mapRandomManager and must lie within its list.
    mapRandom = id < 0 ? own : mapRandomManager->mapRandomList.at(static_cast<size_t>(id));
    mapRandomID = id;
}

int32_t GroundManager::GetMapTotalCount() const {
    int32_t count = 0;
    const auto lists = static_cast<int32_t>(mapRandom->GetAllSceneID().size());
    // Lists are numbered from 1: three of them with 4, 5 and 6 roads give 15.
    for (int32_t i = 1; i <= lists; ++i) count += mapRandom->GetRoadCount(i);
    return count;
}

// --- distances

float GroundManager::LastRoadDistance() const {
    if (isDelivered) return 0;
    if (isAboveRoad()) return roadBelow.left;
    float run = 0;
    // Other pieces aren't part of roadCount, so what was run on them must not be taken off.
    if (curGround && (curGround->isDistanceFlag || curGround == parcelRoad)) {
        const PlayerControl* runner = PlayerControl::Instance();
        const bool isInLanes = !runner || runner->IsRuning() || !runner->splineRun;
        const int32_t segment = isInLanes ? trackInfo->id : runner->splineRun->RoadNode();
        // Adds the segments passed and then the part of the current one: 40 and 60 behind him and
        // half of 50 make 125.
        for (int32_t i = 0; i < segment; ++i) run += curGround->trackDistance.at(static_cast<size_t>(i));
        run += isInLanes ? distance(trackInfo->start, trackInfo->end) * trackInfo->percent
                         : runner->splineRun->trackInfo.deltaDistance;
    }
    // With 5 roads, 2 of them passed, and 100 run on the current one, 33 + 360 * 3 - 100 leaves
    // 1013.
    return roadOffset + distancePerRoad * static_cast<float>(roadCount - curRoadCount) - run;
}

float GroundManager::WayTo(Vector3 place) const {
    // What was run so far plus the straight line to the place: 500 run and 120 ahead give 620.
    return DynamicData::RunDistance() + distance(player->position(), place);
}

float GroundManager::GetPkMapDistance() const {
    return distancePerRoad * static_cast<float>(PKMapRandom->GetDistanceRoadCount());
}

static bool isBossWaiting() {
    const Ref<BossManager> bosses = BossManager::instance;
    const auto boss = bosses && bosses->activeBoss ? bosses->activeBoss->get<BossCtrl>() : nullptr;
    // Waiting means that there is a manager, but no active boss or one that is still inactive.
    return bosses && (!boss || boss->state == BossCtrl::BossState::InActive);
}

void GroundManager::EnterRainbowRoad(bool isEnter) {
    if (isEnter)
        isStepAhead = (groundType == GroundType::Normal || groundType == GroundType::Choose) && curGround &&
                      (curGround->nextGround || (curGround == parcelRoad && !isDelivered));
    // A level is lost without its boss: who still waits does so behind the rainbow, where his road begins
    // anew.
    if (isEnter && LevelModelManager::Instance && groundType == GroundType::Boss && isBossWaiting()) {
        BossManager::instance->Init();
        // The -1 is also the sign, on the way back, that the boss road comes next; AddNextRoad
        // then counts it up to group 0.
        bossMapIndex = -1;
    }
    const bool isBossNext = !isEnter && bossMapIndex < 0;
    groundType = isEnter ? GroundType::Rainbow : isBossNext ? GroundType::Boss : GroundType::Normal;
    if (!isEnter) SceneID = AssetManager::instance->SceneId;
    // With nothing left ahead, the new piece joins curGround directly.
    RemoveNextGround();
    // Remembered to tell later whether AddNextRoad has placed anything.
    const Ref<Ground> last = nextMapGround;
    // What lay ahead still comes: it may be the city.
    const bool isAgain = !isEnter && isStepAhead && !isTimeTravel && mapConfig->type != MapType::特殊;
    const bool isChoiceOpen = !isEnter && chooseMapConfig && !isTimeTravel;
    if (isChoiceOpen && !isAgain) groundType = GroundType::Choose; // its second road comes now
    // False lays mapConfig's step once more, so the sequence doesn't skip the piece that was just
    // removed.
    AddNextRoad(!isAgain);
    if (isChoiceOpen && isAgain) groundType = GroundType::Choose; // and here after the first
    if (nextMapGround == last) TimeTravelEnd();                   // the portal home lies behind him
    MoveToRoadStart();
}

// Needs the piece that was just laid in nextMapGround. Position and rotation are set before the
// track is searched, and the camera is adjusted after that.
void GroundManager::MoveToRoadStart() {
    const SceneObject& point = *nextMapGround->StartPoint();
    // With both feet on it: the piece before may be gone by now.
    const Vector3 start = point.position() + point.forward() * 0.5f;
    // Behind a hill the road may be higher than he is.
    const Ref<PlayerControl> runner = PlayerControl::Instance();
    endSpecialPlays(*runner); // the boat stays behind
    runner->isRoadSpline = false;
    // Lifts him to the road but never lowers him: at height 3 before a start at 8 he is put at 8,
    // while at 20 he stays at 20 and comes down by himself.
    runner->ResetPosition({start.x, std::max(player->position().y, start.y), start.z});
    // Both look along the new road at once: in the air the camera wouldn't turn.
    player->setRotation(Quaternion::lookRotation({point.forward().x, 0, point.forward().z}));
    runner->running->FindTrack(); // the camera asks how far he is aside
    if (CameraFollow::Instance) CameraFollow::Instance->AdjustCameraPos();
    if (runner->character->isBounce) runner->running->EndBounce(); // its goal lies on the other road
    if (EnemyManager::instance) EnemyManager::instance->RecycleAll();
}

}
