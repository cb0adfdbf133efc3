#pragma once

#include "engine/base/curve.h"
#include "engine/base/describe.h"
#include "engine/resources/resources.h"

#include <string>
#include <vector>

namespace engine {

// Stored by number and by name in content.
enum class WrapMode : int32_t { Default = 0, Once = 1, Clamp = 1, Loop = 2, PingPong = 4, ClampForever = 8 };
ENUM_NAMES(WrapMode)

// Calls a method on the components of the animated object.
struct ClipEvent {
    float time = 0;
    std::string method;
    Value argument;
};

// What one clip does to one object below the animated one.
struct ClipTrack {
    enum Target : uint8_t { Position, Rotation, Scale, Field, Active };
    std::string path; // "Hip/Spine"; empty: the animated object itself
    Target target = Position;
    std::string field; // "Image.color" for a field of a component
    // Sampled keys with straight blends between them (rotations as quaternions), as models bring them, or
    // smooth curves, one per number (rotations in degrees), as authored by hand. A number without curve stays
    // as it is.
    std::vector<float> times;
    std::vector<Vector4> values;
    std::vector<Curve> curves;
};

class Clip : public Resource {
public:
    float length = 0;
    WrapMode wrap = WrapMode::Default;
    std::vector<ClipTrack> tracks;
    std::vector<ClipEvent> events; // in order of time

    // Where a running time lies in the clip.
    float placeOf(double time, WrapMode mode) const;
    // Adds the events that are passed between two running times, once per pass; one at `from` itself only
    // when the clip begins there.
    void collectEvents(double from, double to, bool isBeginning, WrapMode mode,
                       std::vector<ClipEvent>& into) const;
};

// A clip authored by hand; docs/content.md tells how.
std::shared_ptr<Clip> readClipFile(const std::string& file);

}
