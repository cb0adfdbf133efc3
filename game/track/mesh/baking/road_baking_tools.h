#pragma once

#include "game/engine.h"

namespace game {

struct Segment;

// On a road piece that is being prepared: builds its meshes with one plan of decorations, to be lit.
class RoadBakingTools : public Component {
    DESCRIBED(RoadBakingTools)
public:
    int32_t buildId = 0; // the plan, from 0

    // All tracks of a segment as meshes: "track1" with "chunk1", "chunk2" …
    static void CreateSegments(std::shared_ptr<Segment> segment, SceneObject& parent);
    static void CreateSegment(std::shared_ptr<Segment> segment, SceneObject& parent, int32_t trackId);
    static SceneObject& CreateModelObject(SceneObject& parent, int32_t id, Vector3 position,
                                          Quaternion rotation);
    void CreateRoadModel();
    void SaveRoadModel(); // back to editing
    int32_t GetBuildGroupCount() const;
};

}
