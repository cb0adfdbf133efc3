#pragma once

#include "game/track/mesh/authoring/data_serializable_behavior.h"

namespace game {

struct Segment;
struct SegmentSequence;
struct TrackChunk;

// Holds the authored segment of a road piece's template.
class SegmentGeneratorEditorBehavior : public DataSerializableBehavior {
    DESCRIBED(SegmentGeneratorEditorBehavior)
public:
    std::shared_ptr<Segment> segmentGenerator;

    // Marks across the track: each `size` units, and each `interval` seconds at `speed`.
    bool useGizmos = false;
    float size = 0;
    bool useTimeLine = false;
    float interval = 0, speed = 0;

    const IDataSerializableFactory* GetFactory() const override;
    std::shared_ptr<IDataSerializable> GetDataSerializable() const override;
    void SetDataSerializable(std::shared_ptr<IDataSerializable> record) override;

    // Places and initialises the chunks of one track behind each other, the first at the given place. It ends
    // at a chunk without enough way points, and after 32.
    static std::vector<std::shared_ptr<TrackChunk>> LayOutTrack(Segment& segment, int32_t trackId,
                                                                Vector3 position, Quaternion rotation);
    // The middle line of such a track, from end to end.
    static std::vector<Vector3> LineOf(Segment& segment, int32_t trackId, Vector3 position = {},
                                       Quaternion rotation = {});
    // Builds the meshes of all tracks below the object.
    static void ShowSegment(Segment& segment, SceneObject& parent);

    // The meshes of all chunks, for this frame. Its child "Chunks" switches them on and off.
    void DrawPreview();
    void OnDrawGizmos() override;
    void DrawLine(bool isOn, SegmentSequence& sequence, Color color, float spacing) const;

protected:
    void onLateFrame() override { DrawPreview(); }
};

}
