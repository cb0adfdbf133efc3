/*
 * Ends effect objects in different ways: destroying them when their particles are done, putting
 * them back through SpawnManager, or just hiding them. Each component keeps its own clock or test
 * and acts on the object it sits on.
 */
#include "game/presentation/effects/effect_ends.h"

#include "game/pickups/spawn_manager.h"
#include "game/run/rules/master.h"

#include "engine/render/particles.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(ParticleSystemControl, Component, FIELDS(playOnEnable, autoDestroy, sys, isEnable))
DESCRIBE(EffectControl, Component, FIELDS(duration, time))
DESCRIBE(EffectScript, Component)
DESCRIBE(autoDestroy, Component, FIELDS(t, unTimescale, realBeginTime) METHODS(Hide))

void ParticleSystemControl::onWake() {
    sys = object().get<engine::ParticleSystem>();
}

void ParticleSystemControl::onLateFrame() {
    // Here autoDestroy is the bool field, not the class below.
    if (autoDestroy && sys && !sys->isAlive()) engine::destroy(&object());
}

void EffectControl::onFrame() {
    if (duration <= 0 || Master::GameState() == GameState::Pause) return;
    time += engine::frame::delta();
    // The object is kept for reuse, so onEnabled sets time back to 0.
    if (time >= duration) SpawnManager::Instance()->PutbackSpawnObject(&object());
}

void autoDestroy::onEnabled() {
    realBeginTime = engine::frame::realtime();
    // A Hide left from an earlier showing would end the new one too soon.
    stopRoutines("Hide");
    if (!unTimescale) startRoutine("Hide");
}

Routine autoDestroy::Hide() {
    co_await engine::seconds(t);
    object().setActive(false);
}

void autoDestroy::onFrame() {
    // The other half of the choice in onEnabled: with unTimescale set no routine runs, and the
    // real time is compared instead.
    if (unTimescale && engine::frame::realtime() - realBeginTime > t) object().setActive(false);
}

}
