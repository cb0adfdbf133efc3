#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

namespace game {

// What a run makes, holds or changes ends with it, whichever way the run ends: left, restarted, or with its
// scene.
//
//     clone(*bullet, &RunScope::things());                // destroyed with the run
//     RunScope::hold({this, &Boss::FreeCamera});          // called at the hero's death or the run's end
//     RunScope::hold({this, &Boss::Leave}, Until::End);   // only at the run's end
//
// Plain values need no entry. The player and the camera, with all below them, are then again what they were
// when the run began: fields, static variables, poses, what is on and off. So are time scale, sky and fog.
// Their routines and timed calls end, and what the run put below them goes.
class RunScope {
public:
    enum class Until { Death, End };

    // A parent for what the run makes.
    static SceneObject& things();
    // Latest first. The same method of the same object is called once.
    static void hold(engine::Delegate<void()> letGo, Until until = Until::Death);
    // For managers, which live beside the player and the camera: they too begin each run alike.
    static void watch(Component& manager);

    // Called by what governs runs.
    static void begin();
    static void letGo(Until until);
    // Lets go of everything and puts all back.
    static void end();
};

using Until = RunScope::Until;

}
