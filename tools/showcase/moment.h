#pragma once

#include "engine/base/describe.h"
#include "engine/input/input.h"

#include <string>
#include <vector>

// The moments of a run that make up a picture, as moments.xml lists them.
namespace showcase {

// Something on the road, or a row of it, seen from the runner.
struct Thing {
    DESCRIBED(Thing)
    std::string put; // a template: "Obstacle/Bus"
    float ahead = 0, height = 0, turn = 0;
    int32_t lane = 0; // -1 left, 0 middle, 1 right
    int32_t count = 1;
    float every = 3;
    float arc = 0; // the row rises so high in its middle
};

struct Press {
    DESCRIBED(Press)
    engine::Key key = engine::Key::None;
    float at = 0; // seconds after the things were put there
};

struct Moment {
    DESCRIBED(Moment)
    std::string name;
    int32_t theme = 1, piece = 1, decorations = 1; // of the road
    std::string sky;                               // none: that of the country
    float at = 60;                                 // so far along the road
    float speed = 20;
    float seconds = 1; // from there to the picture
    int32_t hearts = 5;
    int32_t revivesAfter = 0; // frames after a death; 0: never
    std::vector<Thing> things;
    std::vector<Press> keys;

    // Plays up to it and takes its picture.
    bool show(const std::string& file) const;
};

struct Moments {
    DESCRIBED(Moments)
    int32_t columns = 6;
    std::vector<Moment> moments;
};

}
