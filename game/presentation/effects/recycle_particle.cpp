/*
 * Restarts its particle systems whenever the object is enabled, and after the set time hands the
 * object to SpawnManager, or destroys it where there is none.
 */
#include "game/presentation/effects/recycle_particle.h"

#include "game/pickups/spawn_manager.h"

#include "engine/render/particles.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(RecycleParticle, Component, FIELDS(time, curTime, particles))

void RecycleParticle::onEnabled() {
    curTime = 0;
    // Filled at the first enabling and kept for the later ones.
    if (particles.empty())
        for (engine::ParticleSystem* system : object().getAllBelow<engine::ParticleSystem>(true))
            particles.push_back(system);
    for (const Ref<engine::ParticleSystem>& system : particles) {
        if (system->isPlaying()) {
            system->Stop(false);
            system->Clear(false);
        }
        system->Play(false);
    }
}

void RecycleParticle::onFrame() {
    // A time of 0 sends the object back on its first frame.
    if (curTime < time) curTime += engine::frame::delta();
    if (curTime < time) return;
    if (const Ref<SpawnManager> pools = SpawnManager::Instance())
        pools->PutbackSpawnObject(&object());
    else
        engine::destroy(&object());
}

}
