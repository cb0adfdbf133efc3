/*
 * Works through the steps that steer the road instead of being a piece of it, and through the
 * boss, choose, assist, fork and loop roads. FollowControlStep finds such a step in mapConfig and
 * lets the sequence go on behind it, skips some steps, or puts a piece in its place. These routes
 * share mapConfig and the position inside mapRandom, so a step pulled by one is gone for the next.
 * GetChooseRoadCount and GetAssistRoadCount do more than count: they draw the decisions that the
 * choose and assist steps later follow.
 */
#include "game/core/values/player_utils.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_config.h"
#include "game/road/sequence/map_random_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"

#include <algorithm>

// Control steps, forks and loops of the sequence.
namespace game {

namespace {

using Steps = std::vector<std::shared_ptr<MapConfig>>;

std::shared_ptr<MapConfig> drawn(const Steps& steps) {
    if (steps.empty()) return nullptr;
    return engine::random::pick(steps);
}

// Uses up the steps even if the caller drops the result. An entry is null where the sequence had
// no step to give, and a count of zero or less takes nothing.
Steps takeSteps(MapRandom& sequence, int32_t count) {
    Steps result;
    for (int32_t i = 0; i < count; ++i) result.push_back(sequence.GetNextMapContent());
    return result;
}

// A negative trackId is answered with a swipe to the right, a positive one with a swipe to the
// left. Without a state to handle the swipe the lane is set outright.
void leaveSideLane() {
    PlayerControl* runner = PlayerControl::Instance();
    Character* character = runner ? runner->character.get() : nullptr;
    if (!character || character->trackId == 0) return;
    if (runner->characterState)
        runner->characterState->HandleSwipe(character->trackId < 0 ? SwipeDir::Right : SwipeDir::Left);
    else
        character->trackId = 0;
}

}

// True leaves the found piece to the caller; in the other cases it has been placed here already.
bool GroundManager::AddSpecialRoad() {
    const Search found = FindPiece(false);
    if (found.hasPiece && !found.isFurther) return true;
    Place(found);
    return false;
}

GroundManager::Led GroundManager::TakeNextStep(const std::string& key) {
    mapConfig = mapRandom->GetNextMapContent();
    TakePiece(key);
    return Led::ToPiece;
}

// Leaving the switch by break means "skip": speed holds how many steps behind this one are passed
// over. Returning Onwards leaves those steps to be played, and ToPiece means that TakePiece has
// been called for a step chosen here.
GroundManager::Led GroundManager::FollowControlStep() {
    const auto count = engine::toInt(mapConfig->speed);
    const int32_t code = mapConfig->mapID;
    switch (code) {
    case Special_Type_Tutorial:
        if (!isTutorial) break;
        isTutorial = false;
        return Led::Onwards;
    case Special_Type_Boss:
        return StartBossRoad(count);
    case Special_Type_SkipStory:
        // The story plays until its key is saved as 1. isFirstCutScene then tells the later
        // SkipFish step that the story was on this road, so that one skips its own steps once.
        if (PlayerUtils::GetInt(firstCutSceneKey, 0) == 1) break;
        isFirstCutScene = true;
        return TakeNextStep(firstCutSceneKey);
    case Special_Type_SkipStart:
        if (!isSkipRoad) return Led::Onwards;
        isSkipRoad = false;
        break;
    case Special_Type_Once:
        if (isSkipOnce) break;
        isSkipOnce = true;
        return Led::Onwards;
    case Special_Type_LoopFirstTime:
    case Special_Type_LoopSecondTime:
        // On the first passes the steps behind the marker are only noted as a window and skipped.
        // Once SetLoopNextTime has set the flag, the marker lets the sequence run into them.
        if (code == Special_Type_LoopFirstTime ? isLoopFirstTime : isLoopSecondTime) return Led::Onwards;
        mapRandom->AddMapData(code, count);
        break;
    case Special_Type_Back:
        isBackMap = true;
        return Led::Onwards;
    case Special_Type_Endless:
        // False at the first endless step and true from the second on, because the counter is read
        // before it is raised.
        changeSpeedInEndlessLevel = changeTimer > 0;
        ++changeTimer;
        return Led::Onwards;
    case Special_Type_SkipFish:
        if (!isFirstCutScene) return TakeNextStep();
        isFirstCutScene = false;
        break;
    case Special_Type_StartPosition:
        isStartPos = true;
        return TakeNextStep();
    case Special_Type_NormalRun:
        if (LevelModelManager::Instance) LevelModelManager::Instance->type = LevelType::Run;
        return Led::Onwards;
    case Special_Type_Enemy:
        if (LevelModelManager::Instance) LevelModelManager::Instance->type = LevelType::Enemy;
        leaveSideLane();
        return Led::Onwards;
    case Special_Type_Choose:
        return StartChooseRoad(count);
    case Special_Type_Assist: {
        // -1 means undecided. A decision made by GetAssistRoadCount is used up here, and a further
        // assist step decides anew.
        if (assistRoadState == -1) DecideAssistRoad(mapConfig->pipeSpeed);
        const bool isShown = assistRoadState != 0;
        assistRoadState = -1;
        if (!isShown) break;
        mapConfig = drawn(takeSteps(*mapRandom, count));
        TakePiece(firstCutSceneKey);
        return Led::ToPiece;
    }
    default:
        return Led::Nowhere;
    }
    // The sequence already stands behind the control step, so a count of 2 passes over two steps
    // and takes the third. That one may be a control step again, hence ToStep and not ToPiece.
    mapConfig = mapRandom->SkipMap(count);
    return mapConfig ? Led::ToStep : Led::Nowhere;
}

int32_t GroundManager::GetStepCount() const {
    size_t count = 0;
    for (const MapContentArr& list : mapRandom->mapContentArrList) count += list.mapContents.size();
    return static_cast<int32_t>(count);
}

// --- boss roads: each piece is one of several, and the decorations follow a style of their own

GroundManager::Led GroundManager::StartBossRoad(int32_t groups) {
    std::vector<Steps> alternatives;
    // Each call uses up one authored step and returns its alternatives, so three groups make three
    // boss pieces in a row.
    for (int32_t i = 0; i < groups; ++i) alternatives.push_back(mapRandom->GetNextAllMapContents());
    if (alternatives.empty()) {
        engine::logError("A boss road without pieces is left out");
        return Led::Onwards;
    }
    groundType = GroundType::Boss;
    bossMapConfig = std::move(alternatives);
    bossMapIndex = 0;
    // Has to come before TakeBossPiece, which looks up the decoration at mapBuildCount in the
    // style drawn here.
    InitMapBuildCount();
    TakeBossPiece(bossMapConfig.at(0));
    openBossAppear = true;
    return Led::ToPiece;
}

void GroundManager::TakeBossPiece(const Steps& group) {
    mapConfig = drawn(group);
    // Past the end of the style, or with an empty one, the piece keeps the decoration it was
    // authored with. A negative count turns into a huge index and fails the same test.
    const auto place = static_cast<size_t>(mapBuildCount);
    if (mapConfig && place < bossMapBuilds.size()) mapConfig->decorationID = bossMapBuilds[place];
    TakePiece();
}

// Draws a new style and starts at its first place that is not skipped: with 0 and 1 in
// skipRoadIndex that is 2. If no place is left, mapBuildCount stays as it was.
void GroundManager::InitMapBuildCount() {
    bossMapBuilds = mapRandom->GetSceneBuildIDsCountryRandom(GameControl::instance->CountryID());
    for (int32_t i = 0; i < static_cast<int32_t>(bossMapBuilds.size()); ++i)
        if (!IsSkipSpecialRoad(i)) {
            mapBuildCount = i;
            return;
        }
}

// With five places, standing on 3 and with 4 skipped, the count runs on to 5, which is past the
// end, so another style is drawn and begun.
void GroundManager::AddMapBuildCount() {
    do ++mapBuildCount;
    while (IsSkipSpecialRoad(mapBuildCount));
    if (mapBuildCount >= static_cast<int32_t>(bossMapBuilds.size())) InitMapBuildCount();
}

bool GroundManager::IsSkipSpecialRoad(int32_t index) const {
    return std::ranges::find(skipRoadIndex, index) != skipRoadIndex.end();
}

bool GroundManager::CheckSpecialSkip(int32_t type) {
    // The range relies on the order of the enum: a code inserted between Endless and
    // LoopSecondTime would count as skipped too.
    return type == Special_Type_Tutorial || type == Special_Type_SkipStory ||
           type == Special_Type_SkipStart ||
           (type >= Special_Type_Endless && type <= Special_Type_LoopSecondTime);
}

// --- choose and assist roads

GroundManager::Led GroundManager::StartChooseRoad(int32_t count) {
    const int32_t others = mapConfig->decorationID;
    // Both groups are taken whichever is used, choices first, so that the sequence ends up behind
    // both of them in either case.
    const Steps choices = takeSteps(*mapRandom, count), plain = takeSteps(*mapRandom, others);
    // Two different choices are needed, one for mapConfig and one for chooseMapConfig; with fewer
    // the plain road is taken.
    if (isChooseRoad && !IsChooseSkipped() && choices.size() > 1) {
        const std::vector<int32_t> order = RandomRange(0, static_cast<int32_t>(choices.size()) - 1);
        groundType = GroundType::Choose;
        mapConfig = choices.at(static_cast<size_t>(order.at(0)));
        chooseMapConfig = choices.at(static_cast<size_t>(order.at(1)));
    } else {
        mapConfig = drawn(plain);
    }
    TakePiece();
    return Led::ToPiece;
}

bool GroundManager::IsChooseSkipped() const {
    // A country without an entry does not skip choose roads.
    const auto country = static_cast<size_t>(GameControl::instance->CountryID());
    const auto& countries = mapRandom->sceneBuildIDsCountryArr;
    return country < countries.size() && countries[country].isChooseSkip;
}

int32_t GroundManager::GetChooseRoadCount() {
    int32_t count = 0;
    for (const MapContentArr& list : mapRandom->mapContentArrList)
        for (size_t i = 0; i < list.mapContents.size(); ++i) {
            const MapContent& step = list.mapContents[i];
            if (step.type != MapType::特殊 || step.mapID != Special_Type_Choose) continue;
            isChooseRoad = engine::random::value() < step.pipeSpeed;
            // Counts the choices that will not be run. Of three, one is run if the fork is shown,
            // which leaves 3 - 1 = 2; otherwise all 3 are left over. The flag of the first choice
            // stands for the whole group.
            if (i + 1 < list.mapContents.size() && list.mapContents[i + 1].distanceFlag)
                count += engine::toInt(step.speed) - (isChooseRoad && !IsChooseSkipped() ? 1 : 0);
        }
    return count;
}

// Looks at the first assist step only and settles its state in advance. Of three alternatives 3 -
// 1 = 2 are left over when it is shown, and 3 - 0 = 3 when it is not.
int32_t GroundManager::GetAssistRoadCount() {
    assistRoadState = -1;
    for (const MapContentArr& list : mapRandom->mapContentArrList)
        for (size_t i = 0; i < list.mapContents.size(); ++i) {
            const MapContent& step = list.mapContents[i];
            if (step.type != MapType::特殊 || step.mapID != Special_Type_Assist) continue;
            if (i + 1 >= list.mapContents.size() || !list.mapContents[i + 1].distanceFlag) return 0;
            DecideAssistRoad(step.pipeSpeed);
            return engine::toInt(step.speed) - assistRoadState;
        }
    return 0;
}

void GroundManager::DecideAssistRoad(float skipChance) {
    if (PlayerUtils::GetInt(firstCutSceneKey, 0) == 0)
        assistRoadState = 0;
    else if (!IsAssistShowed())
        assistRoadState = 1;
    else
        assistRoadState = engine::random::value() < skipChance ? 0 : 1;
}

bool GroundManager::IsAssistShowed() const {
    return PlayerUtils::GetInt("IsAssistShowed", 0) == 1;
}

void GroundManager::setIsAssistShowed(bool value) {
    PlayerUtils::Save("IsAssistShowed", value ? 1 : 0);
}

// Both ends are included and no number comes twice: 0 to 2 may give 2, 0, 1. A maximum below the
// minimum gives an empty list.
std::vector<int32_t> GroundManager::RandomRange(int32_t minValue, int32_t maxValue) const {
    std::vector<int32_t> left, result;
    for (int32_t i = minValue; i <= maxValue; ++i) left.push_back(i);
    while (!left.empty()) {
        const auto chosen = left.begin() + engine::random::place(left);
        result.push_back(*chosen);
        left.erase(chosen);
    }
    return result;
}

// --- other sequences

int32_t GroundManager::ForkTarget() const {
    // Roads count from 1 and the list from 0: with "1,2,-1" road 3 leads to -1. A road beyond the
    // list throws, while an entry that is no number gives -1.
    const std::vector<std::string> ids = engine::split(mapConfig->info, ",");
    const int32_t path = nextMapGround ? nextMapGround->curRoadID - 1 : 0;
    return engine::parseInt(ids.at(static_cast<size_t>(path)), -1);
}

void GroundManager::AddForksRoad() {
    Place(FindPiece(false));
}

void GroundManager::ChangeMapRandom(int32_t roadID) {
    // A negative id, or a missing manager, is only remembered and the current sequence goes on.
    // Otherwise the new one starts from its beginning.
    if (roadID < 0 || !mapRandomManager) {
        mapRandomID = roadID;
        return;
    }
    UseMapRandom(roadID);
    mapRandom->ResetMapRandom(GameControl::instance->CountryID(), 0);
}

void GroundManager::ResetNextMapByChangeTrack() {
    Ground* next = curGround ? curGround->nextGround.get() : nullptr;
    if (!next) return;
    const Ref<SceneObject> start = next->StartPoint(), end = curGround->EndPoint();
    next->object().setRotation(start->localRotation().inverse() * end->rotation());
    // The rotation must be set before this line, since the offset of the start point is turned by
    // it and then taken off the end position.
    next->object().setPosition(end->position() - next->object().rotation() * start->localPosition());
}

// --- loops

void GroundManager::SetLoopNextTime(int32_t type) {
    // Read before RemoveAllRoad takes the old road away; the first piece of the loop is put in the
    // same place.
    const Vector3 position = curGround->object().position();
    mapRandom->SetMapData(type);
    if (type == Special_Type_LoopSecondTime) isLoopSecondTime = true;
    if (type == Special_Type_LoopFirstTime) isLoopFirstTime = true;
    RemoveAllRoad();
    AddGround(position);
}

void GroundManager::AddGround(Vector3 position) {
    AddNextRoadLoop();
    if (!nextMap) return;
    nextMap->setPosition(position);
    curGround = nextMap->get<Ground>();
    // The end point moves with the piece, so it is read only after the piece has its final
    // position.
    curGround->endPos = curGround->EndPoint()->position();
    RememberEnd(*curGround);
    nextMap = nullptr;
}

void GroundManager::AddNextRoadLoop() {
    isStartPos = false;
    const auto isControl = [&] {
        return mapConfig && (mapConfig->type == MapType::特殊 || mapConfig->type == MapType::分叉路);
    };
    int32_t left = GetStepCount();
    // Control steps are passed over here without being followed. The number of authored steps
    // limits the search, so a loop made of nothing else ends with an error and not in an endless
    // loop.
    do mapConfig = mapRandom->GetNextMapContent();
    while (isControl() && --left > 0);
    if (isControl()) return engine::logError("A loop of control steps has no road");
    TakePiece();
    Ground* piece = nextMap ? nextMap->get<Ground>() : nullptr;
    if (!piece) return;
    CheckCameraState();
    nextMapGround = piece;
    piece->isStartPos = false;
    int32_t path = mapConfig->pathID;
    if (curGround) {
        const Ref<SceneObject> end = curGround->DefaultEndPoint();
        Attach(*piece, end->position(), end->rotation());
        if (curGround->keepRoadID) path = curGround->FollowingRoadID(curGround->curRoadID);
    } else {
        Attach(*piece, player->position(), player->rotation()); // the first of a loop
    }
    Link(curGround, *piece);
    piece->Reset(path);
    TakeBackPoint();
}

}
