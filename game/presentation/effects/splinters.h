#pragma once

#include "engine/base/random.h"
#include "game/engine.h"

namespace engine {
class Mesh;
}

namespace game {

// What is left of a thing that was run into: pieces in its colours that fly on for a moment.
class Splinters : public Component {
    DESCRIBED(Splinters)
public:
    // The thing itself stays as it is.
    static void Of(const SceneObject& thing, Vector3 speed);

protected:
    void onFrame() override;

private:
    struct Piece {
        Vector3 place, speed, halfSize, axis;
        float turn; // degrees a second
    };
    void collect(const SceneObject& thing, Vector3 speed);
    void draw();

    std::vector<Piece> pieces_;
    std::shared_ptr<engine::Mesh> mesh_;
    float age_ = 0;
};

}
