/*
 * Switches between the models of a pet's stages and works out a scale for each stage. The public
 * methods take the stage from the pet's m_EvoLevel or from the caller and hand it to show. Unless
 * the change is quick, show sets update, and onFrame then moves curScale up to destScale.
 */
#include "game/pets/models/pet_model_ctrl.h"

#include "game/pets/records/pet_manager.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(PetModelCtrl, Component,
         FIELDS(petID, LevelModels, isShowNext, curScale, destScale, growTime, update)
             OVERLOAD(UpdatePetModel, void(bool))
                 METHODS(ShowNextModel, UpdatePetModelNext, UpdateSkin, UpdateToLevel, AutoFit))

std::shared_ptr<PetAttribute> PetModelCtrl::petAttr() const {
    return PetManager::instance().GetPetAttribute(petID);
}

// fullStage is as large as the model was made.
void PetModelCtrl::show(int32_t stage, int32_t fullStage, bool quick) {
    // Stages count from 1 and the list from 0; a stage outside the list hides every model.
    for (size_t i = 0; i < LevelModels.size(); ++i)
        if (LevelModels[i]) LevelModels[i]->setActive(static_cast<int32_t>(i) + 1 == stage);
    // Stage 2 with a fullStage of 4 gives 1 - 0.15 * 2 = 0.7, and stage 5 gives 1.15.
    destScale = 1 - 0.15f * static_cast<float>(fullStage - stage);
    if (quick)
        curScale = destScale;
    else
        update = true;
}

void PetModelCtrl::UpdatePetModel(bool quick) {
    // Without a record for petID, model and scale stay as they are.
    if (const auto pet = petAttr()) show(pet->m_EvoLevel, 4, quick);
}

void PetModelCtrl::ShowNextModel() {
    isShowNext = true;
    UpdatePetModelNext(true);
}

void PetModelCtrl::UpdatePetModelNext(bool quick) {
    // Measured against 3, not 4: a pet at stage 1 shows stage 2 with 0.85 instead of 0.7.
    if (const auto pet = petAttr()) show(pet->m_EvoLevel + 1, 3, quick);
}

void PetModelCtrl::UpdateToLevel(int32_t level, bool quick) {
    engine::logInfo("UpdateToLevel");
    show(level, 4, quick);
}

void PetModelCtrl::AutoFit() {
    // Only an empty list gets five places; one that was filled before keeps its length.
    if (LevelModels.empty()) LevelModels.resize(MaxPetLevel);
    const auto model = object().child(0);
    for (size_t i = 0; model && i < LevelModels.size(); ++i)
        LevelModels[i] = model->child(engine::str("pet/level", i + 1));
    UpdatePetModel(true);
}

void PetModelCtrl::onFrame() {
    if (!update) return;
    curScale += engine::frame::delta() * growTime;
    // At 0.5 a second, 0.7 to 0.85 takes 0.3 seconds. A target below curScale is reached on the
    // next frame.
    if (curScale >= destScale) {
        curScale = destScale;
        update = false;
    }
    object().setLocalScale(Vector3::one());
}

}
