/*
 * Draws sprites in the air, ribbons behind moving objects and soft spots on the ground as
 * triangles handed to Stream. A particle system keeps two clocks: onLateFrame moves time_ on
 * cheaply, and emit lets catchUp bring the particles from done_ up to it in short steps that move
 * old ones and send new ones. Play, Stop and Clear work by setting those clocks and stoppedAt_, so
 * the three have to fit together. A trail records points in late frames and builds its ribbon when
 * drawn, while the ground spot keeps no state and looks for ground on each draw.
 */
#include "engine/render/particles.h"

#include "engine/physics/physics.h"
#include "engine/render/camera.h"
#include "engine/render/stream.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace engine {

DESCRIBE_ENUM(ParticleShape, Point, Sphere, Circle, Cone, Box)
DESCRIBE_ENUM(ParticleFacing, Camera, Motion, Ground)
DESCRIBE(ParticleBurst, void, FIELDS(time, count))
DESCRIBE(ParticleSystem, Renderer,
         FIELDS(playsAtOnce, loops, duration, startDelay, speed, lifetime, startSpeed, startSize,
                startRotation, lifetimeSpread, speedSpread, sizeSpread, rotationSpread, turnSpeed, gravity,
                drag, rate, bursts, most, shape, shapeSize, coneAngle, staysInWorld, sprite, startColor,
                otherColor, colorsInLife, sizeInLife, facing, stretch) METHODS(Play, Pause, Stop, Clear))

namespace {

constexpr double longestStep = 1.0 / 30;

const Material* plainParticles() {
    static const Material plain("Particles/Alpha Blended");
    return &plain;
}

// Treats the colours as evenly spaced stops and blends the two around `part`. With three colours,
// 0.75 gives place 1.5, halfway between the second and the third. At 1 the place is the last
// index, and the min keeps the second lookup inside the list.
Color colorAt(const std::vector<Color>& colors, float part) {
    if (colors.empty()) return Color::white();
    const float place = clamp01(part) * static_cast<float>(colors.size() - 1);
    const size_t i = static_cast<size_t>(place);
    return lerp(colors[i], colors[std::min(i + 1, colors.size() - 1)], place - static_cast<float>(i));
}

}

template <class Call> void ParticleSystem::withBelow(bool withChildren, Call&& call) {
    if (!withChildren || !hasObject()) return call(*this);
    for (ParticleSystem* system : object().getAllBelow<ParticleSystem>(true)) call(*system);
}

// One that already plays is left alone, so a second call doesn't restart its clock. A paused one
// goes on from its time_.
void ParticleSystem::Play(bool withChildren) {
    withBelow(withChildren, [](ParticleSystem& system) {
        if (!system.isOn() || system.state_ == State::Playing) return;
        if (system.state_ == State::Stopped) {
            // What is still in the air lives on.
            system.done_ -= system.time_;
            // done_ now lies as far below zero as the work was behind: time_ 4 and done_ 3.5 give
            // -0.5, and the next catchUp still moves the old particles by that half second.
            system.time_ = 0;
            system.owed_ = 0;
        }
        system.stoppedAt_ = INFINITY;
        system.state_ = State::Playing;
    });
}

void ParticleSystem::Pause(bool withChildren) {
    withBelow(withChildren, [](ParticleSystem& system) {
        if (system.state_ == State::Playing) system.state_ = State::Paused;
    });
}

// The clock runs on, so the last particles can finish. A second call returns early, as it would
// otherwise push stoppedAt_ on and lengthen the emission.
void ParticleSystem::Stop(bool withChildren) {
    withBelow(withChildren, [](ParticleSystem& system) {
        if (system.state_ == State::Stopped) return;
        system.state_ = State::Stopped;
        system.stoppedAt_ = system.time_;
    });
}

void ParticleSystem::Clear(bool withChildren) {
    withBelow(withChildren, [](ParticleSystem& system) {
        system.particles_.clear();
        // Counts the time so far as worked out, or catchUp would still send the particles of the
        // stretch it is behind.
        system.done_ = system.time_;
        if (system.state_ == State::Stopped) system.stoppedAt_ = -INFINITY;
    });
}

// On the system's own clock.
float ParticleSystem::emissionEnd() const {
    const double end = loops ? INFINITY : static_cast<double>(startDelay + duration);
    return static_cast<float>(std::min(end, stoppedAt_));
}

// Minus infinity in stoppedAt_ marks a stopped system with nothing in the air. Otherwise the last
// particle may leave at emissionEnd and live for longestLife: stopped at 3 with a life of 1, the
// system is alive until 4.
bool ParticleSystem::isAlive() const {
    return (state_ != State::Stopped || stoppedAt_ >= 0) && isOn() &&
           time_ < static_cast<double>(emissionEnd() + longestLife());
}

void ParticleSystem::onEnabled() {
    Renderer::onEnabled();
    random_.seed(id());
    time_ = done_ = 0;
    // Without this a system that hasn't played yet would count as alive, since stoppedAt_ starts
    // at 0.
    stoppedAt_ = -INFINITY;
    if (playsAtOnce) Play(false);
}

void ParticleSystem::onDisabled() {
    Renderer::onDisabled();
    state_ = State::Stopped;
    particles_.clear();
}

// Moves the clock but no particles. A stopped system keeps ticking while isAlive holds, because
// its last particles still have to age.
void ParticleSystem::onLateFrame() {
    if (state_ == State::Paused || !isAlive()) return;
    time_ += static_cast<double>(frame::delta() * speed);
    // A run without loops ends here. The state has to change, as Play ignores a system that still
    // plays.
    if (!isAlive() && state_ == State::Playing) {
        state_ = State::Stopped;
        stoppedAt_ = -INFINITY;
    }
}

// ---------------------------------------------------------------- working it out

void ParticleSystem::catchUp() {
    const double life = static_cast<double>(longestLife());
    if (time_ - done_ > life + longestStep) { // nothing older is still in the air
        // After 5 seconds unseen with a life of 1, the work starts again at time_ - 1 and takes
        // about 30 steps instead of 150.
        done_ = time_ - life;
        particles_.clear();
    }
    // The last step is cut short so that done_ lands on time_. A second camera in the same frame
    // then finds nothing to do and sees the same particles.
    while (done_ < time_) {
        const double next = std::min(time_, done_ + longestStep);
        step(done_, next);
        done_ = next;
    }
}

// Old particles move before new ones are sent, since send already puts a new one where it is at
// `to`; moving it here too would age it twice.
void ParticleSystem::step(double from, double to) {
    const float seconds = static_cast<float>(to - from);
    // Held at 0, or strong drag would turn the speed around: 60 over 1/30 second gives 1 - 2 = -1.
    const float slowed = std::max(0.0f, 1 - drag * seconds);
    for (Particle& p : particles_) {
        p.age += seconds;
        p.speed.y -= gravity * seconds;
        p.speed *= slowed;
        p.position += p.speed * seconds;
        p.angle += turnSpeed * seconds;
    }
    std::erase_if(particles_, [](const Particle& p) { return p.age >= p.lifetime; });

    const double begin = std::max(from, static_cast<double>(startDelay)),
                 end = std::min(to, static_cast<double>(emissionEnd()));
    if (end <= begin) return;
    // Fractions carry over to later steps. At 10 a second, a step of 1/30 owes a third of a
    // particle, so about one step in three sends one.
    owed_ += rate * static_cast<float>(end - begin);
    for (; owed_ >= 1; owed_ -= 1) send(random_.range(0.0f, seconds));
    const double length = std::max(0.01, static_cast<double>(duration));
    // The lap that `begin` falls in. The next one is tried too, as a step may cross the border:
    // with no delay, a duration of 5 and a step from 4.99 to 5.02, a burst at time 0 belongs to
    // the lap that starts at 5.
    const double lap = std::floor((begin - static_cast<double>(startDelay)) / length) * length +
                       static_cast<double>(startDelay);
    for (const ParticleBurst& burst : bursts)
        for (const double start : {lap, lap + length}) {
            const double at = start + static_cast<double>(burst.time);
            // `begin` counts and `end` doesn't, so a burst on the border between two steps goes
            // out once.
            if (at >= begin && at < end)
                for (int i = 0; i < burst.count; ++i) send(static_cast<float>(to - at));
        }
}

// Makes a particle that left `age` seconds before the end of the step. At the limit it is dropped
// and not put off, as step counts it as sent all the same.
void ParticleSystem::send(float age) {
    if (static_cast<int>(particles_.size()) >= most) return;
    const auto spread = [&](float value, float part) { return value * (1 + random_.range(-part, part)); };
    Vector3 place, way = Vector3::forward();
    switch (shape) {
    case ParticleShape::Point:
        way = random_.onUnitSphere();
        break;
    case ParticleShape::Sphere:
        place = random_.insideUnitSphere();
        way = place.normalized();
        place = place * shapeSize.x;
        break;
    case ParticleShape::Circle: {
        const float angle = random_.range(0.0f, 2 * pi);
        way = {std::cos(angle), std::sin(angle), 0};
        place = way * shapeSize.x;
        break;
    }
    case ParticleShape::Cone: {
        // The root spreads them evenly over the disc; a plain random radius would crowd the
        // middle.
        const float angle = random_.range(0.0f, 2 * pi), out = std::sqrt(random_.value());
        const Vector3 aside{std::cos(angle) * out, std::sin(angle) * out, 0};
        place = aside * shapeSize.x;
        // The lean grows from none in the middle to coneAngle at the rim: at 25 degrees and
        // halfway out it is about 13. The tangent runs off towards infinity at 90, hence the limit
        // of 89.
        way = (Vector3::forward() + aside * std::tan(clamp(coneAngle, 0.0f, 89.0f) * degreesToRadians))
                  .normalized();
        break;
    }
    case ParticleShape::Box:
        place = {random_.range(-shapeSize.x, shapeSize.x), random_.range(-shapeSize.y, shapeSize.y),
                 random_.range(-shapeSize.z, shapeSize.z)};
        break;
    }
    const float scale = std::abs(object().localScale().x);
    Particle p{place * scale,
               way * spread(startSpeed, speedSpread) * scale,
               age,
               spread(lifetime, lifetimeSpread),
               spread(startSize, sizeSpread) * scale,
               startRotation + random_.range(-rotationSpread, rotationSpread),
               lerp(startColor, otherColor, random_.value())};
    // Turn and place go in once, here, and emit then adds neither. Otherwise they stay out, and
    // emit applies the object's present ones on each draw.
    if (staysInWorld) {
        const Quaternion turn = object().rotation();
        p.position = object().position() + turn * p.position;
        p.speed = turn * p.speed;
    }
    p.position += p.speed * age;
    particles_.push_back(p);
}

const Material* ParticleSystem::plainMaterial() const {
    return plainParticles();
}
const Material* TrailRenderer::plainMaterial() const {
    return plainParticles();
}
const Material* BlobShadow::plainMaterial() const {
    static const Material plain("Shadow/Blob");
    return &plain;
}

// Where they can get to.
Bounds ParticleSystem::bounds() const {
    // Taken from the settings and not from particles_, which may lag behind while nobody looks.
    // The defaults at scale 1 give 2 + 0.35 + 0.4, about 2.75 to each side.
    const float life = longestLife(), size = startSize * (1 + sizeSpread);
    const float reach = (startSpeed * (1 + speedSpread) * life + 0.5f * std::abs(gravity) * life * life +
                         shapeSize.length() + size * std::max(1.0f, stretch)) *
                        std::abs(object().localScale().x);
    return {object().position(), {reach, reach, reach}};
}

void ParticleSystem::emit(const Camera& camera) const {
    // Drawing is const, yet the particles have to be brought up to date first.
    const_cast<ParticleSystem*>(this)->catchUp();
    static std::vector<CanvasVertex> vertices;
    static std::vector<uint32_t> triangles;
    vertices.clear();
    triangles.clear();
    const Quaternion turn = staysInWorld ? Quaternion{} : object().rotation();
    const Vector3 origin = staysInWorld ? Vector3{} : object().position();
    const Vector3 right = camera.object().right(), up = camera.object().up(),
                  forward = camera.object().forward();
    const Rect uv = sprite ? sprite->coordinates() : Rect{0, 0, 1, 1};
    for (const Particle& p : particles_) {
        const float part = p.age / p.lifetime;
        const float half = p.size * 0.5f * (sizeInLife.keys.empty() ? 1.0f : sizeInLife.evaluate(part));
        const Color32 color = (p.color * colorAt(colorsInLife, part)).bytes();
        const Vector3 center = origin + turn * p.position;
        const float angle = p.angle * degreesToRadians, c = std::cos(angle) * half,
                    s = std::sin(angle) * half;
        Vector3 x = right * c + up * s, y = up * c - right * s;
        if (facing == ParticleFacing::Ground) x = {c, 0, s}, y = {-s, 0, c};
        if (facing == ParticleFacing::Motion) {
            // The angle plays no part here: the long side follows the flight, and the short one is
            // at right angles to it and to the view.
            const Vector3 way = (turn * p.speed).normalized();
            y = way * half * stretch;
            x = cross(way, forward).normalized() * half;
        }
        const uint32_t first = static_cast<uint32_t>(vertices.size());
        vertices.push_back({center - x - y, {uv.x, uv.y}, color});
        vertices.push_back({center - x + y, {uv.x, uv.top()}, color});
        vertices.push_back({center + x + y, {uv.right(), uv.top()}, color});
        vertices.push_back({center + x - y, {uv.right(), uv.y}, color});
        for (const uint32_t corner : {0u, 1u, 2u, 0u, 2u, 3u}) triangles.push_back(first + corner);
    }
    Stream::Look look{materialOrPlain(), sprite ? sprite->texture.get() : nullptr};
    look.testsDepth = true;
    Stream::add(look, vertices, triangles, {});
}

// ---------------------------------------------------------------- trails

DESCRIBE(TrailRenderer, Renderer,
         FIELDS(time, isEmitting, startWidth, endWidth, startColor, endColor, step, sprite) METHODS(Clear))

void TrailRenderer::onDisabled() {
    Renderer::onDisabled();
    // Otherwise the ribbon could reach from the old place to a new one when it is switched on
    // again.
    points_.clear();
}

void TrailRenderer::onLateFrame() {
    const double now = frame::now();
    std::erase_if(points_, [&](const Point& p) { return now - p.time > static_cast<double>(time); });
    if (!isEmitting || time <= 0) return;
    const Vector3 place = object().position();
    if (points_.empty() || distance(points_.back().position, place) >= step) points_.push_back({place, now});
}

Bounds TrailRenderer::bounds() const {
    Bounds all{object().position(), {startWidth, startWidth, startWidth}};
    for (const Point& point : points_) all.include(point.position);
    return all;
}

void TrailRenderer::emit(const Camera& camera) const {
    if (points_.size() < 2) return;
    std::vector<CanvasVertex> vertices;
    std::vector<uint32_t> triangles;
    const Vector3 eye = camera.object().position();
    const Rect uv = sprite ? sprite->coordinates() : Rect{0, 0, 1, 1};
    // From the object back to the oldest corner.
    std::vector<Point> way(points_.rbegin(), points_.rend());
    // Corners lie at least `step` apart, so without this the ribbon would end short of the object.
    if (isEmitting) way.insert(way.begin(), {object().position(), frame::now()});
    for (size_t i = 0; i < way.size(); ++i) {
        // Age as a share of `time`; it sets width, colour and place on the sprite. With the
        // defaults, 0.25 seconds give 0.5: a width of 0.15 and half the alpha.
        const float part = clamp01(static_cast<float>(frame::now() - way[i].time) / time);
        const Vector3 along = way[std::min(i + 1, way.size() - 1)].position - way[i ? i - 1 : 0].position;
        const Vector3 aside =
            cross(along, way[i].position - eye).normalized() * (lerp(startWidth, endWidth, part) * 0.5f);
        const Color32 color = lerp(startColor, endColor, part).bytes();
        const uint32_t first = static_cast<uint32_t>(vertices.size());
        vertices.push_back({way[i].position - aside, {uv.x + uv.width * part, uv.y}, color});
        vertices.push_back({way[i].position + aside, {uv.x + uv.width * part, uv.top()}, color});
        // Joins the pair before, first - 2 and first - 1, to this one.
        if (i)
            for (const uint32_t corner : {0u, 1u, 3u, 0u, 3u, 2u}) triangles.push_back(first - 2 + corner);
    }
    Stream::Look look{materialOrPlain(), sprite ? sprite->texture.get() : nullptr};
    look.testsDepth = true;
    Stream::add(look, vertices, triangles, {});
}

// ---------------------------------------------------------------- spots on the ground

DESCRIBE(BlobShadow, Renderer, FIELDS(radius, strength, reach, ground, body))

namespace {

struct GroundPoint {
    Vector3 place, up;
    float height;
};

// Not the object itself.
GroundPoint groundBelow(Vector3 place, const SceneObject& object, float reach, LayerMask layers) {
    physics::Hit hits[8];
    constexpr float above = 0.3f; // feet may stand a little in the ground
    // Starts 0.3 higher and is that much longer. A hit at distance 1.3 lies 1 below the place;
    // feet 0.1 deep in the ground hit at 0.2, which the max turns into height 0.
    const Ray down{place + Vector3{0, above, 0}, {0, -1, 0}};
    const auto body = reach > 0 ? object.getInParents<Collider>() : nullptr;
    const int count =
        reach > 0 ? physics::raycastAll(down, reach + above, hits, layers, body ? &body->object() : nullptr)
                  : 0;
    for (int i = 0; i < count; ++i)
        if (!hits[i].collider->isTrigger())
            return {hits[i].point, hits[i].normal, std::max(0.0f, hits[i].distance - above)};
    return {place, Vector3::up(), 0};
}

}

// Keeps its own height, so a body that bobs up and down doesn't change the spot's size or
// strength.
Vector3 BlobShadow::place() const {
    const Vector3 own = object().position();
    if (!body) return own;
    const Vector3 above = body->position();
    return {above.x, own.y, above.z};
}

Bounds BlobShadow::bounds() const {
    return {place() - Vector3{0, reach / 2, 0}, {radius, reach / 2 + 0.1f, radius}};
}

void BlobShadow::emit(const Camera&) const {
    const auto [spot, up, height] = groundBelow(place(), object(), reach, ground);
    const Vector4 wanted = materialOrPlain()->vector("_ShadowRightDir");
    const Vector3 right = projectOnPlane({wanted.x, wanted.y, wanted.z}, up).normalized();
    const float size = radius * (1 + height * 0.15f);
    // Lifted a little, as a spot in the very plane of the ground would flicker in the depth test.
    const Vector3 center = spot + up * 0.02f, x = right * (size * 1.1f), z = cross(right, up) * size;
    // Fades evenly up to the full reach: a height of 2 out of 6 turns a strength of 0.35 into
    // 0.23. The 0.01 keeps a reach of 0 from dividing by zero.
    const Color32 color =
        Color{0.04f, 0.04f, 0.12f, strength * (1 - clamp01(height / std::max(0.01f, reach)))}.bytes();
    const CanvasVertex corners[] = {{center - x - z, {-1, -1}, color},
                                    {center - x + z, {-1, 1}, color},
                                    {center + x + z, {1, 1}, color},
                                    {center + x - z, {1, -1}, color}};
    static constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
    Stream::Look look{materialOrPlain()};
    look.testsDepth = true;
    Stream::add(look, corners, triangles, {});
}

}
