#pragma once

#include "game/engine.h"

namespace game {

struct BuildComponentInfo;

// A building's place in a plan.
struct BuildInfo {
    DESCRIBED(BuildInfo)
    std::string buildName; // of its template
    Vector3 localPosition;
    Vector3 localRotation; // degrees
    Vector3 localScale;
    std::shared_ptr<BuildComponentInfo> buildCompInfo;
    bool isSpawned = false; // its turn has come since the plan was shown
    bool isHide = false;    // and is over
};

// Of the building's template: without the number that an editor gives to copies.
std::string buildNameOf(const SceneObject& build);

// What all records of buildings begin with.
template <class Record> void capturePlace(Record& record, const SceneObject& build) {
    record.buildName = buildNameOf(build);
    record.localPosition = build.localPosition();
    record.localRotation = build.localEulerAngles();
    record.localScale = build.localScale();
}

}
