#include "engine/physics/character_controller.h"

#include "engine/physics/space.h"

#include <algorithm>
#include <array>

namespace engine {

DESCRIBE(CharacterController, Collider,
         FIELD_SET("center", center_, setCenter) FIELD_SET("radius", radius_, setRadius)
             FIELD_SET("height", height_, setHeight) FIELDS(skinWidth, stepHeight, steepestSlope)
                 METHODS(isGrounded, touchedSides))

namespace {

Vector3 flat(Vector3 v) {
    return {v.x, 0, v.z};
}

// Keeps its pace, up or down a slope.
Vector3 ledBy(Vector3 slope, Vector3 way) {
    return {way.x, -dot(flat(way), slope) / slope.y, way.z};
}

// How far above the ground a move may lead and still follow it: roads are built of straight pieces.
float follow(Vector3 way) {
    return flat(way).length() * 0.1f + 1e-3f;
}

// One move. It rests `skin` away from what it met, and is only stopped by what comes closer than half of
// that: so it never catches on the edges between the triangles that it slides over.
class Walk {
public:
    struct Meeting {
        Ref<Collider> collider;
        TouchPoint touch;
    };

    Walk(const CharacterController& controller, const Convex& capsule, float length)
        : own_(controller.object()), isTrigger_(controller.isTrigger()), start_(capsule.center),
          capsule_(capsule), skin_(std::max(controller.skinWidth, 0.001f)), step_(controller.stepHeight),
          leastUp_(std::cos(controller.steepestSlope * degreesToRadians)) {
        // Down a slope it may look for ground further away than the way is long.
        const float reach = length / std::max(leastUp_, 0.1f) + length + step_ + 4 * skin_;
        near_ = Space::along({start_, {}}, 0, capsule_.bounds().extents + Vector3{reach, reach, reach});
        escape();
    }

    // Along the ground, as high as it leads. False when the way leaves the ground: when it turns upwards from
    // the last one's steepness (height by pace) and ends above the ground.
    bool alongGround(Vector3 way, float steepness);
    void throughAir(Vector3 way);

    Vector3 moved() const { return capsule_.center - start_; }
    bool isGrounded() const { return isGrounded_; }
    float steepness() const { return steepness_; }
    uint8_t sides() const { return sides_; }
    std::span<const Meeting> meetings() const { return {meetings_.data(), count_}; }

private:
    Collider* go(Vector3 way, TouchPoint& touch);
    void escape();
    bool stepOver(Vector3& way);
    Collider* findGround(float deepest, TouchPoint& touch);
    void standOn(Collider& collider, const TouchPoint& touch, Vector3 way);
    bool isWalkable(const Collider& collider, const TouchPoint& touch) const;
    void note(Collider& collider, const TouchPoint& touch, uint8_t side);
    void restart();

    const SceneObject& own_;
    bool isTrigger_;
    std::span<Collider* const> near_;
    Vector3 start_, begin_;
    Convex capsule_;
    float skin_, step_, leastUp_;
    bool isGrounded_ = false;
    float steepness_ = 0;
    uint8_t sides_ = 0;
    size_t count_ = 0;
    std::array<Meeting, 8> meetings_;
};

// Goes as far as it can and returns what stopped it.
Collider* Walk::go(Vector3 way, TouchPoint& touch) {
    const float length = way.length();
    if (length < 1e-6f) return nullptr;
    const Vector3 direction = way / length;
    Collider* met = Space::findBlock(near_, capsule_, direction, length, skin_ / 2, own_, touch, !isTrigger_);
    if (met) {
        const float speed = std::max(-dot(direction, touch.normal), 1e-3f);
        touch.distance = std::max(0.0f, touch.distance - skin_ / 2 / speed);
    }
    capsule_.center += direction * (met ? touch.distance : length);
    return met;
}

// Out of what has moved into it, or where it was put too close. Ground lifts it straight up.
void Walk::escape() {
    TouchPoint touch;
    for (int i = 0; i < 4 && Space::findBlock(near_, capsule_, {}, 0, skin_ / 2, own_, touch, !isTrigger_);
         ++i) {
        const Vector3 way = touch.normal.y >= leastUp_ ? Vector3::up() / touch.normal.y : touch.normal;
        capsule_.center += way * (touch.depth + skin_ / 2);
    }
    begin_ = capsule_.center;
}

void Walk::note(Collider& collider, const TouchPoint& touch, uint8_t side) {
    sides_ |= side;
    for (const Meeting& meeting : meetings())
        if (meeting.collider == &collider) return;
    if (count_ < meetings_.size()) meetings_[count_++] = {&collider, touch};
}

void Walk::restart() {
    capsule_.center = begin_;
    isGrounded_ = false;
    sides_ = 0;
    count_ = 0;
}

// Gentle slopes, and edges of a walkable top no higher than a step above where the feet were.
bool Walk::isWalkable(const Collider& collider, const TouchPoint& touch) const {
    if (touch.normal.y >= leastUp_) return true;
    const float feet =
        std::min(begin_.y, capsule_.center.y) - capsule_.axes[0].length() - capsule_.radius - skin_;
    if (touch.normal.y < 0.01f || touch.point.y > feet + step_ + 0.01f) return false;
    TouchPoint top;
    const Vector3 above = touch.point - flat(touch.normal).normalized() * 0.06f + Vector3{0, 0.05f, 0};
    return collider.raycast({above, -Vector3::up()}, 0.1f, top) && top.normal.y >= leastUp_;
}

// Goes down to it, from a little above so that a runner that has sunk in is raised too.
Collider* Walk::findGround(float deepest, TouchPoint& touch) {
    const Vector3 before = capsule_.center;
    capsule_.center.y += skin_;
    Collider* met = go({0, -deepest - skin_, 0}, touch);
    if (met && isWalkable(*met, touch)) return met;
    capsule_.center = before;
    return nullptr;
}

void Walk::standOn(Collider& collider, const TouchPoint& touch, Vector3 way) {
    note(collider, touch, CharacterController::Below);
    isGrounded_ = true;
    const float pace = flat(way).length();
    const float led = touch.normal.y >= leastUp_ ? ledBy(touch.normal, way).y : 0;
    steepness_ = pace > 0 ? std::max(way.y, led) / pace : 0;
}

// Up, ahead, and down again on something walkable. Takes the way gone from `way`.
bool Walk::stepOver(Vector3& way) {
    const Vector3 before = capsule_.center;
    TouchPoint touch;
    go({0, step_, 0}, touch);
    const float risen = capsule_.center.y - before.y;
    const Vector3 raised = capsule_.center;
    go(way, touch);
    const Vector3 gone = capsule_.center - raised;
    if (gone.length() > 1e-4f) {
        Collider* met = go({0, -risen - skin_, 0}, touch);
        if (met && isWalkable(*met, touch)) {
            way = way - gone;
            return true;
        }
    }
    capsule_.center = before;
    return false;
}

bool Walk::alongGround(Vector3 way, float steepness) {
    Vector3 rest = flat(way), slope = Vector3::up();
    for (int i = 0; i < 6; ++i) {
        TouchPoint touch;
        const Vector3 before = capsule_.center;
        Collider* met = go(ledBy(slope, rest), touch);
        if (!met) break;
        rest = rest - flat(capsule_.center - before);
        if (touch.normal.y >= leastUp_) {
            slope = touch.normal;
        } else if (!stepOver(rest)) {
            const Vector3 wall = flat(touch.normal).normalized();
            const Vector3 along = projectOnPlane(rest, wall);
            note(*met, touch,
                 touch.normal.y < -leastUp_ ? CharacterController::Above : CharacterController::Sides);
            if (dot(along, way) <= 0 || wall.lengthSquared() == 0) break;
            rest = along;
        }
    }
    const float pace = flat(way).length(), climbed = std::max(0.0f, capsule_.center.y - begin_.y);
    TouchPoint touch;
    if (Collider* met = findGround(climbed + step_ + pace / std::max(leastUp_, 0.1f), touch)) {
        const Vector3 normal = touch.normal;
        // Ground that slopes down may lie deeper than a step, but not when led back to where the move began.
        const float led = normal.y >= leastUp_ ? std::min(0.0f, ledBy(normal, way).y) : 0;
        const bool isDropped = begin_.y + led - capsule_.center.y > step_ + skin_;
        const bool hasRisen =
            way.y - steepness * pace > follow(way) && begin_.y + way.y - capsule_.center.y > follow(way);
        if (!isDropped && !hasRisen) {
            standOn(*met, touch, way);
            return true;
        }
    }
    restart();
    return false;
}

void Walk::throughAir(Vector3 way) {
    Vector3 rest = way, previous;
    for (int i = 0; i < 5; ++i) {
        TouchPoint touch;
        const Vector3 before = capsule_.center;
        Collider* met = go(rest, touch);
        if (!met) break;
        rest = rest - (capsule_.center - before);
        const bool isGround = touch.normal.y >= leastUp_;
        note(*met, touch,
             isGround                     ? CharacterController::Below
             : touch.normal.y < -leastUp_ ? CharacterController::Above
                                          : CharacterController::Sides);
        Vector3 along = isGround ? ledBy(touch.normal, rest) : projectOnPlane(rest, touch.normal);
        // What is too steep to climb is a wall.
        if (!isGround && along.y > std::max(rest.y, 0.0f)) along = projectOnPlane(rest, flat(touch.normal));
        if (i > 0 && dot(along, previous) < 0) along = project(along, cross(previous, touch.normal));
        if (dot(along, way) <= 0 && !isGround) break;
        previous = touch.normal;
        rest = along;
    }
    TouchPoint touch;
    const Vector3 end = capsule_.center;
    Collider* met = findGround(skin_, touch);
    if (met && (way.y <= 0 || dot(way, touch.normal) <= follow(way)))
        standOn(*met, touch, way);
    else
        capsule_.center = end;
}

}

Convex CharacterController::shape() const {
    const Vector3 scale = object().worldScale();
    const float radius = std::abs(radius_) * std::max(std::abs(scale.x), std::abs(scale.z));
    const float half = std::max(0.0f, height_ / 2 * std::abs(scale.y) - radius);
    return Convex::capsule(object().pointToWorld(center_), {0, half, 0}, radius);
}

uint8_t CharacterController::move(Vector3 way) {
    if (!isOn() || !std::isfinite(way.lengthSquared())) return 0;
    Space::refresh();
    Walk walk(*this, shape(), way.length());
    if (!isGrounded_ || !walk.alongGround(way, steepness_)) walk.throughAir(way);
    object().setPosition(object().position() + walk.moved());
    isGrounded_ = walk.isGrounded();
    steepness_ = walk.steepness();
    touchedSides_ = walk.sides();

    const uint8_t sides = touchedSides_;
    const Ref<CharacterController> self = this;
    for (const Walk::Meeting& meeting : walk.meetings()) {
        for (size_t i = 0; self && isOn() && meeting.collider && i < object().components().size(); ++i)
            if (Component* component = object().components()[i])
                component->raiseControllerHit(
                    {*this, *meeting.collider, meeting.touch.point, meeting.touch.normal, way});
    }
    return sides;
}

}
