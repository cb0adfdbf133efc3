/*
 * Describes the road manager's state and makes one manager reachable from everywhere through a
 * shared reference. That reference is filled either by onWake or, if someone asks earlier, by a
 * search of the scene. The constructor creates trackInfo and trackInfoNPC as two separate records,
 * so that results for the player and for the others do not overwrite each other.
 */
#include "game/road/ground_manager.h"

#include "game/obstacles/types.h"
#include "game/road/ground.h"
#include "game/road/map_config.h"
#include "game/road/map_random.h"
#include "game/road/map_random_manager.h"
#include "game/road/preloading_resources.h"
#include "game/road/road_scense.h"
#include "game/road/track_info.h"
#include "game/road/types.h"
#include "game/run/character_control.h"
#include "game/track/data/spline.h"

#include "engine/base/describe.h"
#include "engine/scene/scene_object.h"

namespace game {

// The names here must match the members exactly, odd spellings included, so a member that is
// renamed has to be renamed in this list too. Methods that take a Ground, a callback or a
// FlyThroughBase are not listed, nor are the onWake and onFrame hooks, so code that goes by the
// description does not find them.
DESCRIBE(GroundManager, Component,
         FIELDS(player, firstGround, FirstPlace, preloading, mapRandomManager, PKMapRandom, roadWidth,
                mapRandom, startMapRandom, mapRandomLevelMode, mapRandomID, mapConfig, nextMap, nextMapGround,
                curGround, endPos, endRot, nextMapPos, nextMapRot, isStartPos, groundType, levelID,
                isTutorial, isSkipRoad, skipRoadIndex, isBuildStatic, activityType, distancePerRoad,
                roadOffset, roadCount, curRoadCount, showLastDistanceUI, firstCutSceneKey, isFirstCutScene,
                isRestartGame, SceneID, firstSceneID, preSceneID, nextSceneID, isToNextScene, backTrans,
                backMapRandomID, isBackMap, canCreateFlyProp, pushTutorialState, showTurnBasedGroundDis,
                hideTurnBasedGroundDis, showNormalGroundDis, hideNormalGroundDis, showRunAfterGroundDis,
                hideRunAfterGroundDis, showPKGroundDis, hidePKGroundDis, distort, isSkipOnce, isLoopFirstTime,
                isLoopSecondTime, changeTimer, changeSpeedInEndlessLevel, bossMapConfig, bossMapIndex,
                bossMapBuilds, mapBuildCount, openBossAppear, isChooseRoad, chooseMapConfig, assistRoadState,
                subMapRandoms, isTimeTravel, isTimeTravelEnter, isTimeTravelEnd, isTimeTravelExit,
                isRemoveNextGround, timeTravelExitType, timeTravelEndPos, subMapRandomID, sunmapcity,
                savedMapRandom, savedMapConfig, savedGroundType, aniTime, leftfoot, rightfoot, trackInfo,
                trackInfoNPC, characterCtrl, characterCtrlNPC, spline, rainbowFlySpeed, rainbowFlyTime,
                isEnterFlyScene, playerPos, playerRot, preFlyEndPos, preFlyMapRandom, preFlyMapConfig,
                preFlyGroundType, preFlyGround, preFlyNextGround, isSkipOncePre, roadStartOffset,
                flyplayerpos, curThroughPropCreatePoint, settingBuildStyle, flyPropCreateDistance,
                curFlyPropCreatePoint, coinRotInterval, skyboxRotateSpeed, lastCollectItemCreatPos,
                allCollectItemExistNum, useDistortImmediate, isEquipRoad, normalBossSpeed, isGoldenSharkShow,
                groundCanUseDriver, m_listRoadScense)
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

// A filled reference is returned without a search, so repeated calls cost little. While it is
// empty each call looks up the path again, which lets a manager that appears later still be found.
// Without such an object the result is empty, and callers have to test it before use.
Ref<GroundManager> GroundManager::Instance() {
    // The outer test has no braces: the search and the assignment both hang on it, and the return
    // below runs in either case.
    if (!instance)
        if (const SceneObject* manager = SceneObject::find("Managers/GroundManager"))
            instance = manager->get<GroundManager>();
    return instance;
}

void GroundManager::onWake() {
    // The reference is stored before anything else in the hook, so code reached from the next line
    // already gets this manager from Instance(). There is no test for an earlier one, so the
    // manager that wakes last is the one that stays.
    instance = this;
    engine::notBuilt("GroundManager::onWake");
}

// This only reads m_speicalScene and changes nothing, so it may be called at any moment.
bool GroundManager::isSpeicalScene() const {
    return m_speicalScene;
}

}
