#pragma once

#include "game/engine.h"

namespace engine {
class Material;
}

namespace game {

// For developers: a button for each material, which puts it on the models.
class Gui : public Component {
    DESCRIBED(Gui)
public:
    std::vector<std::shared_ptr<engine::Material>> cubmaps;
    std::vector<Ref<SceneObject>> models;

    void Show(const std::shared_ptr<engine::Material>& material) const;

protected:
    void onGui() override;
};

}
