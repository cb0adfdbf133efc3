#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class Renderer;
class Material;
}

namespace game {

// Makes one renderer transparent, and solid again at the end.
class SeeThrough {
public:
    explicit SeeThrough(engine::Renderer& renderer);

    bool isOf(const engine::Renderer& renderer) const { return renderer_ == &renderer; }
    void setAlpha(float alpha);
    void end();

private:
    Ref<engine::Renderer> renderer_;
    std::vector<std::shared_ptr<engine::Material>> own_; // what it had
};

}
