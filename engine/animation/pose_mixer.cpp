/*
 * Blends clip values by weight and sets them on objects and component fields. The first add() of a
 * clip binds its tracks to channels, and each add() sums weighted samples there; write() turns the
 * sums into final values, clears them and sets the targets. Clips that move the same thing share
 * one channel, which also remembers the rest value it had when found. Numbers, flags, colours and
 * turns travel as a Vector4, so the same blending serves them.
 */
#include "engine/animation/pose_mixer.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/base/typed_value.h"

#include <algorithm>
#include <cstring>

namespace engine {
namespace {

Vector4 wide(Vector3 v) {
    return {v.x, v.y, v.z, 0};
}
Vector4 wide(Quaternion q) {
    return {q.x, q.y, q.z, q.w};
}
Vector3 narrow(Vector4 v) {
    return {v.x, v.y, v.z};
}
Quaternion turnOf(Vector4 v) {
    return {v.x, v.y, v.z, v.w};
}
Vector4 blend(Vector4 a, Vector4 b, float t) {
    return {lerpUnclamped(a.x, b.x, t), lerpUnclamped(a.y, b.y, t), lerpUnclamped(a.z, b.z, t),
            lerpUnclamped(a.w, b.w, t)};
}
float dot(Vector4 a, Vector4 b) {
    return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w;
}

// As the writer of a panel knows it: the anchored position of a rectangle, with its depth.
Vector3 positionOf(const SceneObject& object) {
    if (!object.hasRect()) return object.localPosition();
    return {object.anchoredPosition().x, object.anchoredPosition().y, object.localPosition().z};
}

void setPosition(SceneObject& object, Vector3 position) {
    if (object.hasRect()) {
        object.setAnchoredPosition(position.xy());
        // The x and y are read back after the anchored position was set, so the call below changes
        // only the depth.
        position = {object.localPosition().x, object.localPosition().y, position.z};
    }
    object.setLocalPosition(position);
}

uint8_t numbersOf(const ClipTrack& track) {
    // 15 has all four bits set. A turn made from angles changes the whole quaternion, so its
    // numbers can't be written singly. Otherwise, curves for x and z alone give 1 + 4 = 5.
    if (track.curves.empty() || track.target == ClipTrack::Rotation) return 15;
    uint8_t bits = 0;
    for (size_t i = 0; i < track.curves.size() && i < 4; ++i)
        if (!track.curves[i].keys.empty()) bits |= static_cast<uint8_t>(1 << i);
    return bits;
}

Vector4 sampleKeys(const ClipTrack& track, float place) {
    // The times must be sorted. Before the first key its value holds, from the last key on the
    // last one's. In between, the key found lies after `place` and the one before it doesn't, so
    // the divisor below is above 0 even when two keys share a time.
    const auto next = std::upper_bound(track.times.begin(), track.times.end(), place);
    if (next == track.times.begin()) return track.values.front();
    const auto i = static_cast<size_t>(next - track.times.begin());
    if (next == track.times.end()) return track.values[i - 1];
    const Vector4 a = track.values[i - 1];
    Vector4 b = track.values[i];
    // A quaternion and its negative are the same turn. Flipping one makes the blend take the
    // shorter way.
    if (track.target == ClipTrack::Rotation && dot(a, b) < 0) b = {-b.x, -b.y, -b.z, -b.w};
    return blend(a, b, (place - track.times[i - 1]) / (track.times[i] - track.times[i - 1]));
}

float valueAt(const Curve& curve, float place, bool isStepped) {
    if (!isStepped) return curve.evaluate(place);
    // Takes the last key at or before `place` without blending: with 0 at time 0 and 1 at time 1,
    // place 0.9 gives 0. Before the first key its value is used, so there must be at least one.
    float value = curve.keys.front().value;
    for (const CurveKey& key : curve.keys)
        if (key.time <= place) value = key.value;
    return value;
}

Vector4 sample(const ClipTrack& track, float place, Vector4 rest, bool isStepped) {
    if (track.curves.empty()) return track.values.empty() ? rest : sampleKeys(track, place);
    const bool isTurn = track.target == ClipTrack::Rotation;
    // Curves of a turn hold Euler angles. Starting from the rest's angles lets an axis without
    // keys keep its own.
    Vector4 result = isTurn ? wide(turnOf(rest).eulerAngles()) : rest;
    for (size_t i = 0; i < track.curves.size() && i < 4; ++i)
        if (!track.curves[i].keys.empty())
            result[static_cast<int>(i)] = valueAt(track.curves[i], place, isStepped);
    return isTurn ? wide(Quaternion::euler(narrow(result))) : result;
}

template <class T> T load(const void* value) {
    T result;
    std::memcpy(&result, value, sizeof result);
    return result;
}

// What a clip can move: numbers, flags, vectors, colours.
bool isMovable(const Type& type) {
    switch (type.kind) {
    case Kind::Bool:
    case Kind::Float:
    case Kind::Double:
    case Kind::Color32:
    case Kind::Int:
    case Kind::Enum:
        return true;
    case Kind::Floats:
        // Up to four floats fit, which keeps the copies in readNumbers() and writeNumbers() within
        // the Vector4.
        return type.size <= sizeof(Vector4);
    default:
        return false;
    }
}

Vector4 readNumbers(const Type& type, const void* value) {
    switch (type.kind) {
    case Kind::Bool:
        return {load<bool>(value) ? 1.0f : 0.0f};
    case Kind::Float:
        return {load<float>(value)};
    case Kind::Double:
        return {static_cast<float>(load<double>(value))};
    case Kind::Color32: {
        const Color c = Color::from(load<Color32>(value));
        return {c.r, c.g, c.b, c.a};
    }
    case Kind::Floats: {
        Vector4 result;
        std::memcpy(&result, value, type.size);
        return result;
    }
    default:
        // Ints and enums pass through a float, so whole numbers beyond 16777216 may lose their
        // last digits.
        return {static_cast<float>(wholeNumber(type, value))};
    }
}

void writeNumbers(const Type& type, void* value, Vector4 v) {
    switch (type.kind) {
    case Kind::Bool:
        *static_cast<bool*>(value) = v.x > 0.5f;
        return;
    case Kind::Float:
        *static_cast<float*>(value) = v.x;
        return;
    case Kind::Double:
        *static_cast<double*>(value) = v.x;
        return;
    case Kind::Color32:
        *static_cast<Color32*>(value) = Color{v.x, v.y, v.z, v.w}.bytes();
        return;
    case Kind::Floats:
        std::memcpy(value, &v, type.size);
        return;
    default:
        setWholeNumber(type, value, roundToInt(v.x));
    }
}

}

// ---------------------------------------------------------------- finding what tracks move

bool PoseMixer::findField(SceneObject& object, const std::string& path, Channel& channel) {
    // A path is a class, a field and then any fields within records, parted by dots. With fewer
    // than two steps nothing is found.
    const std::vector<std::string> steps = split(path, ".");
    for (Component* component : object.components()) {
        if (!component || component->isCondemned() || steps.size() < 2) continue;
        const Class* wanted = Class::find(steps[0]);
        // The name of a base class matches too. The first component that fits decides: if it lacks
        // the field, later ones aren't tried.
        if (!wanted || !component->classOf().isA(*wanted)) continue;
        channel.component = component;
        channel.member = component->classOf().findField(steps[1], channel.place);
        if (!channel.member) return false;
        channel.type = &channel.member->type();
        for (size_t i = 2; i < steps.size(); ++i) {
            if (channel.type->kind != Kind::Record) return false;
            uint32_t offset = 0;
            const Member* inner = channel.type->record().findField(steps[i], offset);
            // A member with a getter can't be reached by an offset. The offsets of the others add
            // up: a record at 8 with a number at 4 in it gives 12.
            if (!inner || inner->get) return false;
            channel.inner += offset + inner->offset;
            channel.type = &inner->type();
        }
        return isMovable(*channel.type);
    }
    return false;
}

uint16_t PoseMixer::channelOf(SceneObject& top, const ClipTrack& track, const Clip& clip) {
    Channel found;
    found.object = top.child(track.path);
    found.target = track.target;
    found.numbers = numbersOf(track);
    if (!found.object) return nowhere;
    if (track.target == ClipTrack::Field && !findField(*found.object, track.field, found)) {
        logError(
            str(clip.path(), ": \"", found.object->path(), "\" has no field \"", track.field, "\" to move"));
        return nowhere;
    }
    found.isStepped = found.target == ClipTrack::Active ||
                      (found.type && (found.type->kind == Kind::Bool || found.type->kind == Kind::Enum));
    for (size_t i = 0; i < channels_.size(); ++i) {
        Channel& known = channels_[i];
        if (known.object.id() != found.object.id() || known.target != found.target ||
            known.member != found.member || known.component.id() != found.component.id() ||
            known.inner != found.inner)
            continue;
        // One clip that moves x (1) and another that moves y (2) make 3. Each then adds the rest
        // value for the number it has no curve for.
        known.numbers |= found.numbers;
        return static_cast<uint16_t>(i);
    }
    // Read while this mixer has not yet written to the channel, so it is the pose without clips.
    found.rest = found.read();
    channels_.push_back(found);
    return static_cast<uint16_t>(channels_.size() - 1);
}

// Clips that share a channel reach the same object by the same path.
bool PoseMixer::findAgain(SceneObject& top, const ClipTrack& track, Channel& channel) {
    Channel found;
    found.object = top.child(track.path);
    found.target = channel.target;
    // Taken over from the old channel, since other clips may have added to them. The channel is
    // replaced in its place, so the indices kept in bound_ still hold.
    found.numbers = channel.numbers;
    found.isStepped = channel.isStepped;
    if (!found.object || (found.target == ClipTrack::Field && !findField(*found.object, track.field, found)))
        return false;
    found.rest = found.read();
    channel = found;
    return true;
}

const PoseMixer::Bound& PoseMixer::bind(SceneObject& top, const std::shared_ptr<const Clip>& clip) {
    for (const Bound& bound : bound_)
        if (bound.clip == clip) return bound;
    Bound& bound = bound_.emplace_back();
    bound.clip = clip;
    // Lost tracks get an entry as well, so that channel i belongs to track i in add().
    for (const ClipTrack& track : clip->tracks) bound.channels.push_back(channelOf(top, track, *clip));
    const auto isLost = [](uint16_t channel) { return channel == nowhere; };
    // Binding happens once per clip until reset(), so this isn't logged every frame.
    if (!bound.channels.empty() && std::all_of(bound.channels.begin(), bound.channels.end(), isLost))
        logError(str("The clip ", clip->path(), " moves nothing below \"", top.path(), "\""));
    return bound;
}

// ---------------------------------------------------------------- reading and setting

void* PoseMixer::Channel::owner() const {
    return static_cast<char*>(component->classOf().fromObject(component.get())) + place;
}

Vector4 PoseMixer::Channel::read() const {
    if (!object) return {};
    switch (target) {
    case ClipTrack::Position:
        return wide(positionOf(*object));
    case ClipTrack::Rotation:
        return wide(object->localRotation());
    case ClipTrack::Scale:
        return wide(object->localScale());
    case ClipTrack::Active:
        return {object->activeSelf() ? 1.0f : 0.0f};
    case ClipTrack::Field:
        break;
    }
    Vector4 result;
    if (component)
        readField(*member, owner(), [&](const void* value) {
            result = readNumbers(*type, static_cast<const char*>(value) + inner);
        });
    return result;
}

void PoseMixer::Channel::write(Vector4 value) const {
    if (!object) return;
    // With numbers 5, x and z are set while y and w keep what the target has now, so other code
    // can go on moving them.
    if (numbers != 15 && target != ClipTrack::Active) {
        const Vector4 now = read();
        for (int i = 0; i < 4; ++i)
            if (!(numbers >> i & 1)) value[i] = now[i];
    }
    switch (target) {
    case ClipTrack::Position:
        setPosition(*object, narrow(value));
        return;
    case ClipTrack::Rotation:
        object->setLocalRotation(turnOf(value));
        return;
    case ClipTrack::Scale:
        object->setLocalScale(narrow(value));
        return;
    case ClipTrack::Active:
        // Two clips of equal weight that disagree give 0.5, which switches the object off.
        object->setActive(value.x > 0.5f);
        return;
    case ClipTrack::Field:
        break;
    }
    if (component)
        changeField(*member, owner(), [&](void* whole) {
            // Only the part at `inner` is changed; the rest of the value stays as it was handed
            // over.
            writeNumbers(*type, static_cast<char*>(whole) + inner, value);
            return true;
        });
}

// ---------------------------------------------------------------- mixing

void PoseMixer::add(SceneObject& top, const std::shared_ptr<const Clip>& clip, float place, float weight) {
    // A clip at weight 0 isn't even bound, so its rest values are read when it first counts.
    if (!clip || weight <= 0) return;
    const Bound& bound = bind(top, clip);
    for (size_t i = 0; i < bound.channels.size(); ++i) {
        if (bound.channels[i] == nowhere) continue;
        Channel& channel = channels_[bound.channels[i]];
        // An object that was destroyed is looked up again by its path; until one is there, the
        // track is skipped.
        if (!channel.object && !findAgain(top, clip->tracks[i], channel)) continue;
        const Vector4 value = sample(clip->tracks[i], place, channel.rest, channel.isStepped);
        // Opposite signs of one turn would cancel out in the sum. The first value meets a sum of 0
        // and keeps its sign.
        const bool isOpposite = channel.target == ClipTrack::Rotation && dot(channel.sum, value) < 0;
        for (int k = 0; k < 4; ++k) channel.sum[k] += value[k] * (isOpposite ? -weight : weight);
        channel.weight += weight;
    }
}

void PoseMixer::write(bool returnsToRest) {
    // Switching objects and setting fields may run code that resets this mixer.
    for (size_t i = 0; i < channels_.size(); ++i) {
        Channel& channel = channels_[i];
        if (channel.weight <= 0 && !returnsToRest) continue;
        Vector4 value = channel.sum;
        // At weight 0.3 the rest pose fills the missing 0.7, with its sign turned if it lies
        // opposite. The limit just under 1 leaves room for rounding.
        if (returnsToRest && channel.weight < 0.9999f) {
            const bool isOpposite = channel.target == ClipTrack::Rotation && dot(value, channel.rest) < 0;
            const float missing = isOpposite ? channel.weight - 1 : 1 - channel.weight;
            for (int k = 0; k < 4; ++k) value[k] += channel.rest[k] * missing;
        } else {
            // Dividing makes the weights relative: a lone clip at 0.5 still gives its full value,
            // and two at 1 give their mean.
            for (int k = 0; k < 4; ++k) value[k] /= channel.weight;
        }
        // Cleared before the target is set, because the code that runs then may use this mixer.
        // The channel itself may be gone afterwards, so nothing touches it after the call.
        channel.sum = {};
        channel.weight = 0;
        channel.write(value);
    }
}

void PoseMixer::reset() {
    // The channels are moved out and the members emptied first, so code run by these writes finds
    // a fresh mixer and can't disturb the loop.
    const std::vector<Channel> channels = std::move(channels_);
    channels_.clear();
    bound_.clear();
    for (const Channel& channel : channels) channel.write(channel.rest);
}

}
