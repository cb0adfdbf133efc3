#pragma once

#include "game/engine.h"

#include <memory>
#include <vector>

namespace game {

class PetAttribute;

// Shows a pet as its stage looks: one of several models below it, larger with each stage.
class PetModelCtrl : public Component {
    DESCRIBED(PetModelCtrl)
public:
    static constexpr int32_t MaxPetLevel = 5;

    int32_t petID = 0; // its item
    std::vector<Ref<SceneObject>> LevelModels;
    bool isShowNext = false;
    float curScale = 0, destScale = 0;
    float growTime = 0.5f; // by so much a second
    bool update = false;

    void UpdatePetModel() { UpdatePetModel(true); }
    void UpdatePetModel(bool quick); // at once, or growing
    void ShowNextModel();
    void UpdatePetModelNext(bool quick);
    void UpdateSkin(int32_t level) { UpdateToLevel(level, false); }
    void UpdateToLevel(int32_t level, bool quick);
    // Finds the models by name.
    void AutoFit();

protected:
    void onFrame() override;

private:
    void show(int32_t stage, int32_t fullStage, bool quick);
    std::shared_ptr<PetAttribute> petAttr() const;
};

}
