#pragma once

#include "engine/base/date.h"
#include "engine/base/describe_macros.h"

#include <string>

namespace engine {
struct Class;
struct Describe;
class Text;
template <class T> class Ref;
}

namespace game {

// Something that comes, stays for a while and goes, also while the game is closed. A phase ends when somebody
// looks.
class PhaseTimer {
public:
    static constexpr int32_t waiting = 150, ready = 300; // seconds

    explicit PhaseTimer(std::string key) : key_(std::move(key)) {}

    // Is it there? The label says so, or when it comes.
    bool showReadyTime(const engine::Ref<engine::Text>& label);
    // Writes what is left of the phase.
    void showAllTime(const engine::Ref<engine::Text>& label);

private:
    engine::DateTime start() const;
    bool isReady() const;
    void begin(bool isReady) const;
    double elapsed() const;
    void update() const;

    std::string key_; // of the phase's start; with a 0 behind it of its kind
};

struct ShipTimeSystem : PhaseTimer {
    DESCRIBED(ShipTimeSystem)
    static ShipTimeSystem& instance();

private:
    ShipTimeSystem() : PhaseTimer("shipTime") {}
};

struct BallonTimeSystem : PhaseTimer {
    DESCRIBED(BallonTimeSystem)
    static BallonTimeSystem& instance();

private:
    BallonTimeSystem() : PhaseTimer("ballonTime") {}
};

}
