#pragma once

#include "engine/base/curve.h"
#include "engine/base/random.h"
#include "engine/render/renderer.h"

namespace engine {

enum class ParticleShape : int32_t { Point, Sphere, Circle, Cone, Box };
ENUM_NAMES(ParticleShape)

enum class ParticleFacing : int32_t {
    Camera,
    Motion, // stretched along its way
    Ground  // lying flat
};
ENUM_NAMES(ParticleFacing)

// So many at once, some time after the start.
struct ParticleBurst {
    DESCRIBED(ParticleBurst)
public:
    float time = 0;
    int count = 10;
};

// Many small sprites. They are only worked out while somebody looks; until then the system just knows how far
// it is. The scale of its own object counts for sizes and ways, that of parents doesn't.
class ParticleSystem : public Renderer {
    DESCRIBED(ParticleSystem)
public:
    // From where it was paused, or from the start.
    void Play(bool withChildren = true);
    void Pause(bool withChildren = true);
    // No new ones; those in the air live on.
    void Stop(bool withChildren = true);
    void Clear(bool withChildren = true);
    bool isPlaying() const { return state_ == State::Playing; }
    bool isPaused() const { return state_ == State::Paused; }
    // Something is in the air, or still to come.
    bool isAlive() const;

    bool playsAtOnce = true, loops = true;
    float duration = 5, startDelay = 0;
    float speed = 1;                                                         // of its own time
    float lifetime = 1, startSpeed = 2, startSize = 0.2f, startRotation = 0; // degrees
    // How much each differs at most, as a part of it; the rotation in degrees.
    float lifetimeSpread = 0, speedSpread = 0, sizeSpread = 0, rotationSpread = 0;
    float turnSpeed = 0; // degrees a second
    float gravity = 0, drag = 0;

    float rate = 10; // a second
    std::vector<ParticleBurst> bursts;
    int most = 200;
    ParticleShape shape = ParticleShape::Cone;
    Vector3 shapeSize{0.2f, 0.2f, 0.2f}; // radius, or the box's half size
    float coneAngle = 25;
    bool staysInWorld = false; // what was sent out no longer follows the object

    std::shared_ptr<Sprite> sprite;
    Color startColor = Color::white(), otherColor = Color::white(); // each one lies between them
    std::vector<Color> colorsInLife;                                // evenly spaced factors
    Curve sizeInLife;                                               // factor over 0 to 1; none: as it starts
    ParticleFacing facing = ParticleFacing::Camera;
    float stretch = 2; // length to width, for Motion

    Bounds bounds() const override;
    void emit(const Camera& camera) const override;
    const Material* plainMaterial() const override;

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onLateFrame() override;

private:
    enum class State : uint8_t { Stopped, Playing, Paused };
    struct Particle {
        Vector3 position, speed;
        float age, lifetime, size, angle;
        Color color;
    };

    template <class Call> void withBelow(bool withChildren, Call&& call);
    float longestLife() const { return lifetime * (1 + lifetimeSpread); }
    float emissionEnd() const;
    void catchUp();
    void step(double from, double to);
    void send(float age);

    State state_ = State::Stopped;
    double time_ = 0, stoppedAt_ = 0; // since the start, delay included
    double done_ = 0;                 // what is worked out
    float owed_ = 0;                  // parts of a particle
    std::vector<Particle> particles_;
    RandomSource random_;
};

// A ribbon along the way that the object took in the last seconds.
class TrailRenderer : public Renderer {
    DESCRIBED(TrailRenderer)
public:
    float time = 0.5f; // seconds; 0 shows nothing
    bool isEmitting = true;
    float startWidth = 0.3f, endWidth = 0;
    Color startColor = Color::white(), endColor{1, 1, 1, 0};
    float step = 0.1f; // least distance between corners
    std::shared_ptr<Sprite> sprite;

    void Clear() { points_.clear(); }

    Bounds bounds() const override;
    bool isRestless() const override { return true; }
    void emit(const Camera& camera) const override;
    const Material* plainMaterial() const override;

protected:
    void onDisabled() override;
    void onLateFrame() override;

private:
    struct Point {
        Vector3 position;
        double time;
    };
    std::vector<Point> points_; // oldest first
};

// A soft dark spot on the ground below an object, paler the higher it is. It is wider along its material's
// "_ShadowRightDir".
class BlobShadow : public Renderer {
    DESCRIBED(BlobShadow)
public:
    float radius = 0.45f, strength = 0.35f;
    float reach = 6;       // how far down it looks for ground; 0: it lies at the object's origin
    LayerMask ground;      // the layers that it falls on
    Ref<SceneObject> body; // that it follows sideways; none: it stays at its object

    Bounds bounds() const override;
    void emit(const Camera& camera) const override;
    const Material* plainMaterial() const override;

private:
    Vector3 place() const;
};

}
