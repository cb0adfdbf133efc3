#pragma once

#include "engine/scene/routine.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

// Scenes are files "Scenes/<name>.xml" that list objects and templates. Loading one ends the objects of the
// old scene, except those that survive (SceneObject::surviveSceneChange). What has survived isn't made again
// by a scene that lists it too.
namespace engine::scene {

struct Loading : Pending {
    std::string name;
    // 1 when the new scene is live, or when there is none to load.
    float progress = 0;
    bool hasFailed = false;
};

// The game's scenes, in order of their index.
void setNames(std::vector<std::string> names);

// The change itself takes place between two frames, so a load may be asked for anywhere. Scenes asked for
// meanwhile follow in turn. `co_await endOf(scene::load("Menu"))` goes on in the new scene.
std::shared_ptr<Loading> load(std::string_view name);
std::shared_ptr<Loading> load(int index);
// Reads a part each frame; the old scene goes on until all is there.
std::shared_ptr<Loading> loadInBackground(std::string_view name);
std::shared_ptr<Loading> loadInBackground(int index);

// The active scene; empty before the first.
const std::string& name();
int index(); // -1 when it isn't in the list

// At the program's end: all objects go, survivors too, with their last handlers.
void endAll();

// Called by the frame. True when a new scene has gone live.
bool step();

}
