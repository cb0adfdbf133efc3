#pragma once

#include "engine/animation/clip.h"
#include "engine/scene/component.h"

#include <memory>
#include <vector>

namespace engine {

// Brings clips onto the objects below one object, several at once by weight. A clip's tracks look for their
// objects when it is first used, and again when one was destroyed and made anew; what they find then is the
// rest pose.
class PoseMixer {
public:
    void add(SceneObject& top, const std::shared_ptr<const Clip>& clip, float place, float weight);
    // Sets the mixed values. What no clip moved this time stays, or goes to rest.
    void write(bool returnsToRest);
    // One clip alone, at once.
    void show(SceneObject& top, const std::shared_ptr<const Clip>& clip, float place) {
        add(top, clip, place, 1);
        write(false);
    }
    // Sets the rest pose and forgets all objects.
    void reset();

private:
    // One thing that clips move: the position of an object, a field of a component.
    struct Channel {
        Ref<SceneObject> object;
        ClipTrack::Target target = ClipTrack::Position;
        uint8_t numbers = 0;    // a bit for each that has a curve in some clip
        bool isStepped = false; // flags and enums
        float weight = 0;
        Vector4 rest, sum;
        // For fields: `place` is where it lies in its declaring object, `inner` in a record or property.
        Ref<Component> component;
        const Member* member = nullptr;
        const Type* type = nullptr;
        uint32_t place = 0, inner = 0;

        Vector4 read() const;
        void write(Vector4 value) const;
        void* owner() const; // that the member belongs to
    };
    static constexpr uint16_t nowhere = 0xffff;
    struct Bound {
        std::shared_ptr<const Clip> clip;
        std::vector<uint16_t> channels; // of its tracks
    };

    const Bound& bind(SceneObject& top, const std::shared_ptr<const Clip>& clip);
    uint16_t channelOf(SceneObject& top, const ClipTrack& track, const Clip& clip);
    static bool findAgain(SceneObject& top, const ClipTrack& track, Channel& channel);
    static bool findField(SceneObject& object, const std::string& path, Channel& channel);

    std::vector<Channel> channels_;
    std::vector<Bound> bound_;
};

}
