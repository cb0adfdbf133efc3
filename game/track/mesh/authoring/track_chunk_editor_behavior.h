#pragma once

#include "game/engine.h"

namespace engine {
class Mesh;
}

namespace game {

struct TrackChunk;

// Shows authors a chunk while nobody plays, and lays out its way points as objects.
class TrackChunkEditorBehavior : public Component {
    DESCRIBED(TrackChunkEditorBehavior)
public:
    static constexpr uint32_t extraHandlers = RunsInAuthoring;

    std::shared_ptr<TrackChunk> chunk;

    // The chunk's meshes, for this frame only.
    static void DrawTrack(TrackChunk& chunk, const TrackChunk* last);
    void InitFromChunk(std::shared_ptr<TrackChunk> chunk);
    void Clear(); // what lies below it
    void OnDrawGizmos() const;

protected:
    void onFrame() override;
};

// A mark that shows which way an object looks.
class ArrowEditorBehavior : public Component {
    DESCRIBED(ArrowEditorBehavior)
public:
    void OnDrawGizmos() const;
};

}
