/*
 * Puts buildings along the road ahead and takes them away again, reusing their objects. Each late
 * frame drops the pieces that left the scene, adds those linked from the current one onwards, and
 * then updates all of them. Objects move between a piece's buildings and the pools by take and
 * put, and new ones are limited by a budget that all pieces share.
 */
#include "game/road/plain_scenery.h"

#include "game/obstacles/obstacles.h"
#include "game/road/asset_manager.h"
#include "game/road/ground.h"
#include "game/road/ground_manager.h"
#include "game/track/data/building_records.h"
#include "game/track/data/segment.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <algorithm>

namespace game {

DESCRIBE(PlainScenery, Component, FIELDS(showDistance, hideDistance, perFrame))

void PlainScenery::onLateFrame() {
    const Ref<GroundManager> road = GroundManager::Instance();
    if (!road || !road->player || !road->curGround) return;
    std::erase_if(pieces, [&](Piece& piece) {
        if (piece.ground && piece.ground->isInScene) return false;
        // Buildings go back to the pools before their piece is forgotten; otherwise nothing here
        // would hold their objects for reuse.
        for (Building& building : piece.buildings) put(building);
        return true;
    });
    // The list grows only by pieces not yet in it, so each is added once while it stays in the
    // scene.
    for (Ground* ground = road->curGround; ground; ground = ground->nextGround)
        if (std::ranges::none_of(pieces, [&](const Piece& piece) { return piece.ground.get() == ground; }))
            add(*ground);
    // One budget for the whole frame: pieces earlier in the list draw on it first.
    left = perFrame;
    for (Piece& piece : pieces) update(piece);
}

void PlainScenery::add(Ground& ground) {
    Piece& piece = pieces.emplace_back();
    // Recorded before the checks below, so a piece without buildings isn't looked at again each
    // frame.
    piece.ground = &ground;
    const Obstacles* plans = ground.object().get<Obstacles>();
    if (!plans || plans->buildGroup || ground.buildID < 1) return;
    const std::string name = engine::str("Road_", ground.sceneID, "_", ground.mapID);
    // Buildings keep bare pointers into the sequence, and this map keeps it alive. A failed load
    // leaves an empty entry, so the next piece of that name tries again.
    std::shared_ptr<SegmentSequence>& segment = segments[name];
    if (!segment)
        segment = std::dynamic_pointer_cast<SegmentSequence>(AssetManager::LoadRoadSystemSegment(name));
    if (!segment || segment->builds.empty()) return;
    // Plan numbers start at 1 and wrap: buildID 5 with 3 plans gives 4 % 3 = 1, the second plan.
    const size_t plan = static_cast<size_t>(ground.buildID - 1) % segment->builds.size();
    for (const auto& build : segment->builds[plan]->buildList) piece.buildings.push_back({build.get(), {}});
}

void PlainScenery::update(Piece& piece) {
    const SceneObject& runner = *GroundManager::Instance()->player;
    const Vector3 place = runner.position(), forward = runner.forward();
    for (Building& building : piece.buildings) {
        const Vector3 way = piece.ground->object().pointToWorld(building.data->localPosition) - place;
        // Distance behind is measured along the runner's forward: at 25, a building 30 behind goes
        // and one 20 behind stays. Those ahead are not removed for being far.
        const bool isBehind = dot(way, forward) < -hideDistance;
        if (building.object) {
            if (isBehind) put(building);
        } else if (left > 0 && !isBehind && way.lengthSquared() < showDistance * showDistance) {
            building.object = take(building.data->buildName);
            if (!building.object) continue;
            SceneObject& object = *building.object;
            // The parent comes first because the position and angles are local to it. Switching on
            // comes last, so the object doesn't appear at its former place.
            object.setParent(&piece.ground->object(), false);
            object.setLocalPosition(building.data->localPosition);
            object.setLocalEulerAngles(building.data->localRotation);
            object.setActive(true);
        }
    }
}

SceneObject* PlainScenery::take(const std::string& name) {
    auto& pool = pools[name];
    // Pooled objects may have gone in the meantime; empty references are thrown away until a live
    // one turns up.
    while (!pool.empty()) {
        const Ref<SceneObject> object = pool.back();
        pool.pop_back();
        if (object) return object;
    }
    const SceneObject* source = engine::resources::loadTemplate("Build/" + name);
    if (!source) return nullptr;
    // Only a new copy costs budget; reuse and a template that can't be found do not.
    --left;
    return &engine::clone(*source);
}

void PlainScenery::put(Building& building) {
    if (!building.object) return;
    building.object->setActive(false);
    // Moved under this object, so that it doesn't go along when the road piece is put away or
    // destroyed.
    building.object->setParent(&object(), false);
    pools[building.data->buildName].push_back(building.object);
    // Marks the building as not standing, so update can put it up again.
    building.object = nullptr;
}

}
