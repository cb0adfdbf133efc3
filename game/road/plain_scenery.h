#pragma once

#include "game/engine.h"

#include <map>

namespace game {

class Ground;
struct BuildInfoData;
struct SegmentSequence;

// Puts up what stands beside the road, near the runner, as long as building plans can't do it themselves.
class PlainScenery : public Component {
    DESCRIBED(PlainScenery)
public:
    float showDistance = 200;
    float hideDistance = 25; // once behind the runner
    int32_t perFrame = 4;    // made anew at most

protected:
    void onLateFrame() override;

private:
    struct Building {
        const BuildInfoData* data = nullptr;
        Ref<SceneObject> object;
    };
    struct Piece {
        Ref<Ground> ground;
        std::vector<Building> buildings;
    };

    void add(Ground& ground);
    void update(Piece& piece);
    SceneObject* take(const std::string& name);
    void put(Building& building);

    std::map<std::string, std::shared_ptr<SegmentSequence>> segments;
    std::map<std::string, std::vector<Ref<SceneObject>>> pools;
    std::vector<Piece> pieces;
    int32_t left = 0; // of perFrame
};

}
