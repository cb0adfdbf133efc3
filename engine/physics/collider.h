#pragma once

#include "engine/physics/convex.h"
#include "engine/scene/component.h"

namespace engine {

class CollisionMesh;

// A volume that queries hit, that stops controllers, or, as a trigger, tells who enters it: onTriggerEnter,
// onTriggerStay (each fixed step) and onTriggerExit reach the components on both colliders' own objects when
// one of the two is a trigger and one is moved by a CharacterController or a Body. Switching a collider on
// inside another is an entry; switching off ends the contact without an exit.
class Collider : public Component {
    DESCRIBED(Collider)
public:
    bool isTrigger() const { return isTrigger_; }
    void setTrigger(bool trigger);
    // In the world, as it stands now; of a mesh the box around it.
    virtual Convex shape() const = 0;
    Bounds bounds() const { return shape().bounds(); }

    // What queries are made of; they expect a collider that is on. A ray doesn't hit what it starts inside.
    virtual bool raycast(const Ray& ray, float length, TouchPoint& touch) const;
    // Does a shape meet it on its way?
    virtual bool meets(const Convex& shape, Vector3 direction, float length, TouchPoint& touch) const;
    // Does it stop a shape that must not come closer than `gap`? Only where the shape moves against it; at
    // length 0, where the shape already is closer.
    virtual bool blocks(const Convex& shape, Vector3 direction, float length, float gap,
                        TouchPoint& touch) const;

protected:
    void onEnabled() override;
    void onDisabled() override;
    // A field has changed.
    void reshape();
    virtual void takePose();

    bool isTrigger_ = false;

private:
    friend class Space;

    static constexpr uint32_t unchanged = ~0u;
    bool isChanged() const { return changedAt_ != unchanged; }

    Convex shape_;
    Bounds bounds_;
    Vector3 way_;        // since the last fixed step
    Vector3 stepCenter_; // where it stood then
    void* leaf_ = nullptr;
    uint32_t changedAt_ = unchanged; // its place among those that changed since then
    uint32_t contacts_ = 0;
    bool hasStepped_ = false;
};

class BoxCollider final : public Collider {
    DESCRIBED(BoxCollider)
public:
    Vector3 center() const { return center_; }
    void setCenter(Vector3 center) { center_ = center, reshape(); }
    Vector3 size() const { return size_; }
    void setSize(Vector3 size) { size_ = size, reshape(); }

    Convex shape() const override;

private:
    Vector3 center_, size_{1, 1, 1};
};

class SphereCollider final : public Collider {
    DESCRIBED(SphereCollider)
public:
    Vector3 center() const { return center_; }
    void setCenter(Vector3 center) { center_ = center, reshape(); }
    float radius() const { return radius_; }
    void setRadius(float radius) { radius_ = radius, reshape(); }

    Convex shape() const override;

private:
    Vector3 center_;
    float radius_ = 0.5f;
};

// Its height counts the round ends.
class CapsuleCollider final : public Collider {
    DESCRIBED(CapsuleCollider)
public:
    enum Axis : int32_t { X, Y, Z };

    Vector3 center() const { return center_; }
    void setCenter(Vector3 center) { center_ = center, reshape(); }
    float radius() const { return radius_; }
    void setRadius(float radius) { radius_ = radius, reshape(); }
    float height() const { return height_; }
    void setHeight(float height) { height_ = height, reshape(); }
    Axis direction() const { return direction_; }
    void setDirection(Axis direction) { direction_ = direction, reshape(); }

    Convex shape() const override;

private:
    Vector3 center_;
    float radius_ = 0.5f, height_ = 2;
    Axis direction_ = Y;
};
ENUM_NAMES(CapsuleCollider::Axis)

// Triangles, seen by rays and controllers from the front only. Without a mesh it is nowhere.
class MeshCollider final : public Collider {
    DESCRIBED(MeshCollider)
public:
    const std::shared_ptr<const CollisionMesh>& mesh() const { return mesh_; }
    void setMesh(std::shared_ptr<const CollisionMesh> mesh);

    bool raycast(const Ray& ray, float length, TouchPoint& touch) const override;
    bool meets(const Convex& shape, Vector3 direction, float length, TouchPoint& touch) const override;
    bool blocks(const Convex& shape, Vector3 direction, float length, float gap,
                TouchPoint& touch) const override;
    Convex shape() const override;

private:
    void takePose() override;
    template <class Test>
    bool eachMet(const Convex& shape, Vector3 direction, float length, float gap, TouchPoint& touch,
                 Test&& test) const;

    std::shared_ptr<const CollisionMesh> mesh_;
    Matrix toWorld_, toLocal_;
    bool isFlat_ = false; // scaled to nothing
};

}
