/*
 * Works out pool sizes by playing through pairs of pieces that can follow each other.
 * CalculateData walks the steps of a sequence; FindNext and the handlers for control steps work
 * out what can come next and hand it to Pair. Pair sets the current and next step, and
 * CalculateSegment puts their things in place and moves a runner along the way points. The two
 * pools lend and take back instances as the runner passes, and their counts at the end are the
 * result. Pools, positions and loaded roads carry over from one sequence to the next within a
 * calculation.
 */
#include "game/road/tools/preload_calculation.h"

#include "game/obstacles/plans/obstacle_group.h"
#include "game/road/builder/road_model_config.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/preloading_data.h"
#include "game/road/sequence/ground_manager.h"
#include "game/track/data/building_records.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/data/segment.h"
#include "game/track/data/track_chunk.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>
#include <stdexcept>

namespace game {

namespace {

using engine::str;

// Ends the calculation; no file is written then.
class Stopped : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

constexpr char portal[] = "传送_入口"; // too heavy for weak devices

// A 特殊 step is no piece of road: its mapID is a code that says how the steps behind it are to be
// read. An empty step is not a control.
bool isControl(const std::optional<MapContent>& step) {
    return step && step->type == MapType::特殊;
}

// A control step has no speed of its own; the field holds how many steps behind it belong to it.
// The step must not be empty.
int32_t countOf(const std::optional<MapContent>& step) {
    return engine::toInt(step->speed);
}

// Plans count from 1.
template <class Plan>
const Plan* planOf(const Records<Plan>& plans, int32_t id, const MapContent& step, int32_t decoration) {
    // An ID past the end stops the whole calculation, while 0 or less just means that nothing is
    // placed.
    if (id > static_cast<int32_t>(plans.size()))
        throw Stopped(str(step.mapID, "_", step.obstacleID, "_", decoration, "不存在"));
    return id < 1 ? nullptr : plans[static_cast<size_t>(id - 1)].get();
}

bool hasFork(const MapRandom& sequence) {
    return std::ranges::any_of(sequence.mapContentArrList, [](const MapContentArr& list) {
        return std::ranges::count(list.mapContents, MapType::分叉路, &MapContent::type) > 0;
    });
}

template <class Visit> void eachBuild(const BuildGroupData& plan, Visit visit) {
    for (const auto& build : plan.buildList) visit(*build);
    for (const auto& build : plan.buildHoleControl) visit(*build);
    for (const auto& build : plan.buildPathSelect) visit(*build);
}

}

// The count grows only when no instance is free, so it ends as the largest number in use at one
// time. Take, Take, Give, Take leaves a count of 2 with none free.
void PreloadCalculation::Pool::Take(const std::string& name) {
    if (!counts.contains(name)) {
        counts[name] = 1;
        free[name] = 0;
    } else if (free[name] > 0) {
        --free[name];
    } else {
        ++counts[name];
    }
}

void PreloadCalculation::Pool::Pass(Vector3 position, Vector3 forward) {
    const float show = ObstacleGroup::ShowDistance, hide = ObstacleGroup::HideDistance;
    // Things wait in ahead until the runner is near enough, and only then take an instance. The
    // distances are compared as squares, which saves the roots.
    std::erase_if(ahead, [&](const Thing& thing) {
        if ((thing.position - position).lengthSquared() >= show * show + 10) return false;
        shown.push_back(thing);
        Take(thing.name);
        return true;
    });
    // A thing is given back only when it is both behind the runner and farther off than
    // HideDistance. This comes after the taking, so a thing that appears just as another goes
    // still needs its own instance.
    std::erase_if(shown, [&](const Thing& thing) {
        const Vector3 way = thing.position - position;
        if (dot(way, forward) >= 0 || way.lengthSquared() <= hide * hide) return false;
        Give(thing.name);
        return true;
    });
}

std::shared_ptr<PreloadingData> PreloadCalculation::Calculate(MapRandom* mapRandom,
                                                              const std::string& fileName, int32_t step,
                                                              bool isBuildStatic) {
    // Each call starts with empty pools and caches, so nothing from an earlier calculation gets
    // into the counts.
    PreloadCalculation run;
    run.isLowest = fileName.starts_with("Endless_Low");
    try {
        if (!run.CalculateData(mapRandom, step, isBuildStatic, false)) return {};
    } catch (const std::exception& error) {
        // Besides Stopped this also catches what at() and value() throw, so a bad index or a step
        // that isn't there ends in a log line and no data.
        engine::logError(str(fileName, ": ", error.what()));
        return {};
    }
    auto data = std::make_shared<PreloadingData>();
    data->subMapRandomIDs = run.subMapRandomIDs;
    for (const auto& [name, count] : run.builds.counts) data->buildDataList.push_back({name, count});
    // The obstacle pool uses the IDs as text for its names, and here they become numbers again.
    for (const auto& [id, count] : run.obstacles.counts)
        data->obstacleDataList.push_back({engine::parseInt(id, 0), count});
    return data;
}

// --- which pieces follow each other

bool PreloadCalculation::CalculateData(MapRandom* sequence, int32_t step, bool isStatic, bool subMapRandom) {
    if (!sequence || sequence->mapContentArrList.empty()) return false;
    mapRandom = sequence;
    skipRoadIndex = sequence->GetSpecialRoadsIndex(0, {0, 1, 2, 3, 6, 13, 14});
    mapContentArrList = sequence->mapContentArrList;
    if (step >= 0) {
        if (step >= static_cast<int32_t>(mapContentArrList.size())) return false;
        // Indexes and sceneIndex now count within this one list, so step 2 makes the third list
        // the first and only one.
        mapContentArrList = {sequence->mapContentArrList[static_cast<size_t>(step)]};
    }
    const Ref<GroundManager> road = GroundManager::Instance();
    std::vector<int32_t> others{-1};
    if (!subMapRandom && !isLowest)
        for (size_t i = 0; i < road->subMapRandoms.size(); ++i)
            if (step < 0 || road->subMapRandoms[i]->object().name() != "RainbowFly")
                others.push_back(static_cast<int32_t>(i));
    // Both are set anew for each sequence: the first pair must also furnish its current piece, and
    // oneLoop holds until FindNext goes back to the front.
    isFirstObstacle = oneLoop = true;
    isBuildStatic = isStatic;
    // In the loop below curMapIndex is the index just behind the current step. The control
    // handlers push it past their stretch, and the walk goes on from there: a control at index 4
    // with 3 pieces moves it from 5 to 8.
    curMapIndex = 1;
    nextMapContent.reset();
    curMapContent = GetMapContent(curSceneID, 0);
    while (curMapContent) {
        if (isControl(curMapContent)) {
            const int32_t code = curMapContent->mapID;
            if (oneLoop && code == GroundManager::Special_Type_Boss)
                CalculateBossSegmentLoop(true);
            else if (code == GroundManager::Special_Type_SkipStory ||
                     code == GroundManager::Special_Type_SkipStart ||
                     code == GroundManager::Special_Type_SkipFish)
                CalculateSegmentSkip(true);
        } else if (curMapContent->type != MapType::分叉路) {
            nextMapIndex = curMapIndex;
            nextMapContent = GetMapContent(nextSceneID, nextMapIndex);
            if (nextMapContent && curMapContent->type == MapType::随机 &&
                nextMapContent->type == MapType::指定)
                Pair(VariantsOf(curMapContent), {*nextMapContent});
            else if (step >= 0 && !nextMapContent)
                break;
            else
                FindNext();
        }
        curMapContent = GetMapContent(curSceneID, curMapIndex);
        ++curMapIndex;
    }
    // Behind a fork the run goes on in another sequence, so those are played too. They are marked
    // as sub-sequences, which keeps them from following forks of their own.
    if (!subMapRandom && !isLowest && hasFork(*sequence))
        for (const auto& [id, behind] : road->GetMapRandomDict()) CalculateData(behind, -1, isStatic, true);
    for (int32_t id : others) {
        if (std::ranges::find(subMapRandomIDs, id) != subMapRandomIDs.end()) continue;
        // The ID is noted before the call because the nested call reaches this loop itself, with
        // -1 in its list. Noted afterwards, -1 would start the PKMapRandom again and again.
        subMapRandomIDs.push_back(id);
        CalculateData(id < 0 ? road->PKMapRandom : road->subMapRandoms[static_cast<size_t>(id)], -1, true,
                      true);
    }
    return true;
}

void PreloadCalculation::FindNext() {
    using G = GroundManager;
    // A limit for sequences in which no 指定 step can be reached: 20 steps allow 140 passes, and
    // then the calculation stops.
    size_t tries = 100;
    for (const MapContentArr& list : mapContentArrList) tries += 2 * list.mapContents.size();
    while (tries-- > 0) {
        // Asked again in each pass, since Pair replaces a drawn step with one of its variants. The
        // search ends at a 指定 next step; the other branches move nextMapIndex on or leave it to
        // Pair to set a new next step.
        const bool isDrawn = curMapContent->type == MapType::随机;
        if (!nextMapContent) {
            // Past the end the run starts over at the front. From now on boss controls are no
            // longer played as loops, and a start stretch is stepped over.
            oneLoop = false;
            nextMapIndex = 0;
            nextMapContent = GetMapContent(nextSceneID, 0);
            if (isDrawn)
                Pair(VariantsOf(curMapContent), nextMapContent->type == MapType::随机
                                                    ? VariantsOf(nextMapContent)
                                                    : Steps{*nextMapContent});
            else if (nextMapContent->type == MapType::随机)
                Pair({*curMapContent}, VariantsOf(nextMapContent));
            continue;
        }
        if (nextMapContent->type == MapType::指定) return Pair({*curMapContent}, {*nextMapContent});
        if (nextMapContent->type == MapType::随机) {
            Pair(isDrawn ? VariantsOf(curMapContent) : Steps{*curMapContent}, VariantsOf(nextMapContent));
            continue;
        }
        const int32_t code = isControl(nextMapContent) ? nextMapContent->mapID : -1;
        if (code == G::Special_Type_Tutorial || (code == G::Special_Type_SkipStart && !oneLoop)) {
            // Jumps over the control and all its steps: from index 2 with a count of 4 to index 7.
            nextMapIndex += countOf(nextMapContent) + 1;
            nextMapContent = GetMapContent(nextSceneID, nextMapIndex);
        } else if (code == G::Special_Type_Boss && oneLoop) {
            CalculateBossSegmentLoop(false);
        } else if (code == G::Special_Type_SkipStory || code == G::Special_Type_SkipFish ||
                   code == G::Special_Type_SkipStart) {
            CalculateSegmentSkip(false);
        } else if (code == G::Special_Type_Choose) {
            // Any of the steps counted by the control may come next. With the control at 7 and a
            // count of 3, the current step is paired with 8, 9 and 10.
            Steps starts;
            for (int32_t i = 1, count = countOf(nextMapContent); i <= count; ++i)
                starts.push_back(GetMapContent(curSceneID, nextMapIndex + i).value());
            Pair(VariantsOf(curMapContent), starts);
        } else if (code == G::Special_Type_Assist) {
            for (const MapContent& variant : VariantsOf(curMapContent))
                Pair({variant}, {GetMapContent(curSceneID, nextMapIndex + 1).value()});
        } else {
            ++nextMapIndex;
            nextMapContent = GetMapContent(nextSceneID, nextMapIndex);
        }
    }
    throw Stopped("no piece follows");
}

// A boss road repeats its pieces, and may end after any of them.
void PreloadCalculation::CalculateBossSegmentLoop(bool isCurrent) {
    const int32_t count = countOf(isCurrent ? curMapContent : nextMapContent);
    int32_t first = curMapIndex;
    if (!isCurrent) {
        first = ++nextMapIndex;
        const Step entry = GetMapContent(nextSceneID, first);
        Pair(VariantsOf(curMapContent), VariantsOf(entry));
    } else if (nextMapContent) {
        curSceneID = nextSceneID;
        // Here nextMapContent is still the piece the last pair ended on, and it leads into the
        // loop. It is copied because Pair overwrites it. At the very front it is empty and there
        // is no way in to count.
        const Step before = nextMapContent, entry = GetMapContent(nextSceneID, first);
        Pair(VariantsOf(before), VariantsOf(entry));
    }
    for (int32_t i = 0; i < count; ++i) {
        const Step last = GetMapContent(curSceneID, first + i);
        // The last piece leads back to the first. With first 5 and a count of 3 the pairs are 5-6,
        // 6-7 and 7-5, and each of the three is also paired with the exits from 8 on.
        const Step next = GetMapContent(nextSceneID, i == count - 1 ? first : first + i + 1);
        Pair(VariantsOf(last), VariantsOf(next));
        for (int32_t exit : GetNextMapIndexBySpecial(first + count))
            Pair(VariantsOf(last), {GetMapContent(nextSceneID, exit).value()});
    }
    // Behind the last piece the next one is at the front; the walk doesn't begin again there.
    curMapIndex = std::max(curMapIndex, first + count);
}

// A stretch that is run, or passed over.
void PreloadCalculation::CalculateSegmentSkip(bool isCurrent) {
    const int32_t count = countOf(isCurrent ? curMapContent : nextMapContent);
    const int32_t control = isCurrent ? curMapIndex - 1 : nextMapIndex;
    const auto pairWithExits = [&](int32_t from, bool isExpanded) {
        // Pair changes curMapContent, so a copy keeps the same starting piece for all exits.
        const Step current = curMapContent;
        for (int32_t exit : GetNextMapIndexBySpecial(from)) {
            const Step next = GetMapContent(nextSceneID, exit);
            if (isExpanded && current->type == MapType::随机)
                Pair(VariantsOf(current), {next.value()});
            else
                Pair({*current}, next->type == MapType::随机 ? VariantsOf(next) : Steps{*next});
        }
    };
    if (!isCurrent) {
        // Starting from the control itself gives both ways on: into the stretch, and past it.
        pairWithExits(control, true);
    } else if (nextMapContent) {
        curMapContent = nextMapContent;
        curSceneID = nextSceneID;
        pairWithExits(control, false);
    }
    // Inside the stretch the pieces follow in order. With the control at 4 and a count of 3 these
    // are 5-6 and 6-7; piece 7 then meets the exits from 8 on.
    for (int32_t i = 1; i < count; ++i) {
        const Step current = GetMapContent(curSceneID, control + i);
        Pair({current.value()}, {GetMapContent(nextSceneID, control + i + 1).value()});
    }
    curMapContent = GetMapContent(curSceneID, control + count).value();
    pairWithExits(control + count + 1, false);
    curMapIndex = std::max(curMapIndex, control + count + 1);
}

std::vector<int32_t> PreloadCalculation::GetNextMapIndexBySpecial(int32_t start) const {
    std::vector<int32_t> result;
    int32_t ignored = 0;
    // Each skippable control adds the first step of its stretch and then looks behind it, until an
    // ordinary step or another control closes the list. A skippable control at 4 with a count of 3
    // gives 5 and 8 if 8 is an ordinary step. At the end of the lists nothing is added.
    for (Step step = GetMapContent(ignored, start); step; step = GetMapContent(ignored, start)) {
        if (!isControl(step) || !GroundManager::CheckSpecialSkip(step->mapID)) {
            result.push_back(start);
            break;
        }
        result.push_back(start + 1);
        start += countOf(step) + 1;
    }
    return result;
}

PreloadCalculation::Step PreloadCalculation::GetMapContent(int32_t& sceneID, int32_t index) const {
    int32_t sceneIndex = 0;
    for (const MapContentArr& list : mapContentArrList) {
        ++sceneIndex;
        const auto count = static_cast<int32_t>(list.mapContents.size());
        if (index < count) {
            // The step is a copy that remembers its place, both numbers from 1. With lists of 10
            // and 6 steps, index 12 gives sceneIndex 2 and mapIndex 3, which DecorationsOf needs
            // later.
            Step step = list.mapContents[static_cast<size_t>(index)];
            step->sceneIndex = sceneIndex;
            step->mapIndex = index + 1;
            sceneID = list.SceneID;
            return step;
        }
        index -= count;
    }
    sceneID = -1;
    return {};
}

PreloadCalculation::Steps PreloadCalculation::VariantsOf(const Step& step) const {
    // A 指定 step stands for itself, and a control or fork has no variants, so Pair does nothing
    // with it. An empty step throws and so ends the calculation.
    if (step.value().type == MapType::指定) return {*step};
    if (step->type != MapType::随机) return {};
    Steps steps = mapRandom->mapLib.at(static_cast<size_t>(step->mapID - 1)).GetMapContentArray(step->speed);
    for (MapContent& variant : steps) {
        // A variant from the library takes over the place of the step it was drawn for, or
        // DecorationsOf would look in the wrong list.
        variant.sceneIndex = step->sceneIndex;
        variant.mapIndex = step->mapIndex;
    }
    return steps;
}

void PreloadCalculation::Pair(const Steps& current, const Steps& next) {
    // The loops overwrite curMapContent and nextMapContent, so both arguments must be lists of
    // copies, as the callers make them.
    for (const MapContent& a : current)
        for (const MapContent& b : next) {
            curMapContent = a;
            nextMapContent = b;
            CalculateSegment();
        }
}

bool PreloadCalculation::IsSkipSpecialRoad(int32_t index) const {
    return std::ranges::find(skipRoadIndex, index) != skipRoadIndex.end();
}

// --- what a pair of them needs

void PreloadCalculation::CalculateSegment() {
    const MapContent &X = *curMapContent, &Y = *nextMapContent;
    if (X.type == MapType::特殊 || Y.type == MapType::特殊) return;
    // A speed of 0 would give Move a stride of 0, and it would never reach the end of a span. The
    // pair is left out and the calculation goes on.
    if (X.speed <= 0)
        return engine::logError(str(X.mapID, "_", X.obstacleID, "_", X.decorationID, "速度不大于0"));
    const auto SX = ReadSegment(curSceneID, X.mapID), SY = ReadSegment(nextSceneID, Y.mapID);
    const std::vector<int32_t> decorations = DecorationsOf(X, curSceneID),
                               nextOnes = DecorationsOf(Y, nextSceneID);
    for (int32_t decoration : decorations)
        for (int32_t nextDecoration : nextOnes) {
            const BuildGroupData* buildsX = planOf(SX->builds, decoration, X, decoration);
            const BuildGroupData* buildsY = planOf(SY->builds, nextDecoration, Y, nextDecoration);
            if (isBuildStatic) {
                CalculateBuildsStatic(buildsX, buildsY);
                // The same obstacles lie between all of them.
                if (decoration != decorations.front() || nextDecoration != nextOnes.front()) continue;
            }
            for (int32_t o = 0; o < SX->GetTrackCount(); ++o) {
                const auto& way = GetSegmentWayPoints(*SX, o);
                // The pieces are laid end to end over all pairs: this one stands where the next
                // piece of the pair before was put, with the things already placed there.
                curSegmentPos = nextSegmentPos;
                for (int32_t t = 0; t < SY->GetTrackCount(); ++t) {
                    const auto& nextWay = GetSegmentWayPoints(*SY, t);
                    // Moves the next piece so that its first way point falls on the last one of
                    // this piece. From 100, with a last point at 50 and a first point at 10, it
                    // stands at 140.
                    nextSegmentPos = curSegmentPos +
                                     RoadModelConfig::GetWaypointPosition(way.at(way.size() - 1)) -
                                     RoadModelConfig::GetWaypointPosition(nextWay.at(0));
                    const ObstacleGroupData* obstaclesX = planOf(SX->obstacles, X.obstacleID, X, decoration);
                    const ObstacleGroupData* obstaclesY =
                        planOf(SY->obstacles, Y.obstacleID, Y, nextDecoration);
                    // Only the first pair furnishes the piece under the runner; later on the pair
                    // before has done it.
                    if (isFirstObstacle) {
                        isFirstObstacle = false;
                        EnterObstacles(obstaclesX, curSegmentPos);
                        EnterBuilds(*SX, buildsX, curSegmentPos);
                    }
                    EnterObstacles(obstaclesY, nextSegmentPos);
                    EnterBuilds(*SY, buildsY, nextSegmentPos);
                    // Runs after the next piece is furnished, since its things can come into sight
                    // while the runner is still on this one.
                    Move(way, curSegmentPos, X.speed);
                    // Such a piece took its buildings in one go in EnterBuilds, without places, so
                    // Pass can't give them back. They are returned here once the runner is
                    // through.
                    if (!isBuildStatic && buildsX && !buildsX->buildList.empty() &&
                        SX->buildLoadType == BuildLoadType::仅允许静态加载)
                        CalculateBuildRecycleStatic(buildsX);
                }
            }
        }
}

std::shared_ptr<SegmentSequence> PreloadCalculation::ReadSegment(int32_t sceneID, int32_t roadID) {
    const std::string name = str("Road_", sceneID, "_", roadID);
    const auto known = segmentList.find(name);
    if (known != segmentList.end()) return known->second;
    const auto segment = AssetManager::LoadRoadSystemSegment(name);
    if (!segment) throw Stopped(name + "不存在");
    const auto sequence = std::dynamic_pointer_cast<SegmentSequence>(segment);
    if (!sequence) throw Stopped(name + "类型与SegmentSequence类型不匹配");
    // The segments are held until the calculation ends, which keeps the plain pointers valid that
    // serve as keys in waypointList and stoodTogether.
    return segmentList[name] = sequence;
}

const std::vector<TrackWaypoint>& PreloadCalculation::GetSegmentWayPoints(SegmentSequence& segment,
                                                                          int32_t trackId) {
    // References into a std::map stay valid when entries are added, so CalculateSegment can hold
    // one way while it asks for the next.
    std::vector<TrackWaypoint>& points = waypointList[{&segment, trackId}];
    if (points.empty()) points = RoadModelConfig::GetTrackWaypoints(segment, trackId);
    if (points.empty()) throw Stopped(str(segment.id, " has no way points"));
    return points;
}

// All that a style of some country may put there.
std::vector<int32_t> PreloadCalculation::DecorationsOf(const MapContent& step, int32_t sceneID) {
    const MapContentArr& list = mapContentArrList.at(static_cast<size_t>(step.sceneIndex - 1));
    if (!list.useBuildStyle) return {step.decorationID};
    std::vector<int32_t> result;
    const auto& countries = mapRandom->sceneBuildIDsCountryArr;
    for (int32_t e = 0; e < static_cast<int32_t>(countries.size()); ++e) {
        if (isLowest && e != 4) continue;
        std::vector<int32_t> own;
        const auto styles = static_cast<int32_t>(countries[static_cast<size_t>(e)].sceneBuildIDsArr.size());
        for (int32_t s = 1; s <= styles; ++s) {
            const std::vector<int32_t> ids = mapRandom->GetBuildStyleIDs(list, e, s);
            const auto place = static_cast<size_t>(step.mapIndex - 1);
            // A style with no entry for this place gives 0, which planOf takes as no buildings.
            own.push_back(place < ids.size() ? ids[place] : 0);
            const std::string key = str(sceneID, "_", step.mapID, "_", e, "_", s - 1);
            // Where the style's list is too short for the place, all its entries but the special
            // roads are added as well. The key lets this happen once for each road and style.
            if (place < ids.size() || !loopRoadDict.try_emplace(key, 1).second) continue;
            for (size_t k = 0; k < ids.size(); ++k)
                if (!IsSkipSpecialRoad(static_cast<int32_t>(k))) result.push_back(ids[k]);
        }
        result.insert(result.end(), own.begin(), own.end());
    }
    return result;
}

void PreloadCalculation::EnterObstacles(const ObstacleGroupData* plan, Vector3 place) {
    if (!plan) return;
    for (const auto& obstacle : plan->obstacleInfoList)
        obstacles.ahead.push_back({str(obstacle->obstacleID), place + obstacle->localPosition});
}

void PreloadCalculation::EnterBuilds(const SegmentSequence& segment, const BuildGroupData* plan,
                                     Vector3 place) {
    if (isBuildStatic || !plan) return;
    // These buildings are taken at once, whatever their distance; the others wait in ahead for the
    // runner.
    if (segment.buildLoadType == BuildLoadType::仅允许静态加载) return CalculateBuildStatic(plan);
    eachBuild(*plan, [&](const auto& build) {
        if (!isLowest || build.buildName != portal)
            builds.ahead.push_back({build.buildName, place + build.localPosition});
    });
}

// Both pieces stand at once; the next pair may have all of it again.
void PreloadCalculation::CalculateBuildsStatic(const BuildGroupData* current, const BuildGroupData* next) {
    // Each pair of plans is counted once, as a repeat would need no more than the first time.
    if (!stoodTogether.emplace(current, next).second) return;
    CalculateBuildStatic(current);
    CalculateBuildStatic(next);
    // Setting all free makes the count the largest need of any pair, not the sum: 3 and 2 of a
    // kind make 5, and a later pair that needs 4 leaves it at 5.
    for (const auto& [name, count] : builds.counts) builds.free[name] = count;
}

void PreloadCalculation::CalculateBuildStatic(const BuildGroupData* plan) {
    if (!plan) return;
    const auto take = [&](const auto& build) {
        if (!isLowest || build->buildName != portal) builds.Take(build->buildName);
    };
    std::ranges::for_each(plan->buildList, take);
    std::ranges::for_each(plan->buildPathSelect, take);
    std::ranges::for_each(plan->buildHoleControl, take);
}

void PreloadCalculation::CalculateBuildRecycleStatic(const BuildGroupData* plan) {
    eachBuild(*plan, [&](const auto& build) {
        // A name left out when taking, such as the portal on the lowest level, has no count and
        // must not get a free instance.
        if (builds.counts.contains(build.buildName)) builds.Give(build.buildName);
    });
}

void PreloadCalculation::Move(const std::vector<TrackWaypoint>& waypoints, Vector3 place, float speed) {
    const float stride = speed * 0.02f;
    float at = stride; // on the present span
    for (size_t i = 0; i + 1 < waypoints.size(); ++i) {
        const Vector3 from = place + RoadModelConfig::GetWaypointPosition(waypoints[i]);
        const Vector3 way = place + RoadModelConfig::GetWaypointPosition(waypoints[i + 1]) - from;
        const float length = way.length();
        const Vector3 direction = way.normalized();
        for (; at < length; at += stride) Evaluate(from + direction * at, direction);
        // What is left of a stride carries over, so steps stay even across way points. With a
        // stride of 0.5 and a span of 1.2 the runner stops at 0.5 and 1.0 and starts the next span
        // at 0.3.
        at -= length;
        // The end of the piece is looked at even when no stride falls on it.
        if (i + 2 == waypoints.size()) Evaluate(from + way, direction);
    }
}

void PreloadCalculation::Evaluate(Vector3 position, Vector3 direction) {
    // With a zero direction nothing would count as behind, and Pass would give nothing back.
    const Vector3 forward = direction == Vector3() ? Vector3::forward() : direction;
    obstacles.Pass(position, forward);
    if (!isBuildStatic) builds.Pass(position, forward);
}

}
