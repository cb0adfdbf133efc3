#include "game/bosses/road/boss_bomb.h"

#include "game/run/rules/run_scope.h"

#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(BossBomb, Component, FIELDS(Self, WaterClip, TempPos, explosion) METHODS(GetCurve))

void BossBomb::onFirstFrame() {
    Self = &object();
    TempPos = object().position();
}

// The place sets its part of the wave.
void BossBomb::onFrame() {
    const Vector3 place = object().position(), local = object().localPosition();
    const float time = static_cast<float>(engine::frame::now()) + place.z + place.x;
    object().setLocalPosition({local.x, TempPos.y + 0.3f * WaterClip.evaluate(time), local.z});
}

void BossBomb::onTriggerEnter(engine::Collider&) {
    engine::clone(*explosion, object().position() + Vector3::up(), Quaternion(), &RunScope::things());
    engine::destroy(&object());
}

void BossBomb::GetCurve() {
    WaterClip = {};
    for (const int i : {0, 1, 3, 4}) {
        const auto part = static_cast<float>(i);
        WaterClip.add({part * 0.25f, 0.5f * std::sin(part * engine::pi / 2)});
    }
    WaterClip.before = WaterClip.after = engine::CurveEnd::PingPong;
}

}
