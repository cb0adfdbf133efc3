/*
 * Changes a model's scale over time along a curve. ScaleMode first stops a scaling of the same
 * model that is still running, then adds a ModelScaleUtils to one shared carrier object. That
 * component sets the scale each frame and reports to ScaleComplete once the target size is
 * reached, which stops it by the same search that ScaleMode uses. Scalings of different models run
 * side by side.
 */
#include "game/presentation/animation/model_scaler.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(ModelScaleUtils, Component,
         FIELDS(targetObj, targetSize, startScale, scaleCurve, startTime, originalScaleVec)
             METHODS(ScaleModel, destroyThis))
DESCRIBE(ModelScaler, void, FIELDS(scalerObj) METHODS(ScaleComplete, CheckIsNeedBreak))

void ModelScaleUtils::ScaleModel(Ref<SceneObject> model, Vector3 size) {
    targetObj = model;
    targetSize = size;
    // Taken from the model as it is now, so a scaling that replaces another goes on from the size
    // reached so far.
    originalScaleVec = model->localScale();
    startTime = static_cast<float>(engine::frame::now());
    startScale = true;
}

void ModelScaleUtils::destroyThis() {
    // Cleared at once because the component lives on for the 0.1 delay: onFrame then leaves the
    // model alone, and CheckIsNeedBreak passes over it.
    startScale = false;
    engine::destroy(this, 0.1f);
}

void ModelScaleUtils::onFrame() {
    if (!startScale) return;
    // The model may go before its scaling ends; then only the component is left to remove.
    if (!targetObj) return destroyThis();
    const float part = scaleCurve.evaluate(static_cast<float>(engine::frame::now()) - startTime);
    // Blends from the first scale to the target: from 1 to 3 with a curve value of 0.25 gives 1 +
    // 2 * 0.25 = 1.5.
    targetObj->setLocalScale(originalScaleVec + (targetSize - originalScaleVec) * part);
    if (targetObj->localScale() == targetSize) ModelScaler::instance().ScaleComplete(targetObj);
}

ModelScaler& ModelScaler::instance() {
    static ModelScaler scaler;
    return scaler;
}

ModelScaler::ModelScaler() : scalerObj(&SceneObject::create("ModelScaler")) {
    // The static scaler keeps this one carrier for the whole run, so it has to outlive the scene
    // it was made in.
    scalerObj->surviveSceneChange();
}

void ModelScaler::ScaleMode(Ref<SceneObject> model, Vector3 size, const engine::Curve& animCurve) {
    // Must come before ScaleModel: afterwards the new component would match the same model and be
    // stopped too.
    CheckIsNeedBreak(model);
    auto& scale = scalerObj->add<ModelScaleUtils>();
    if (!animCurve.keys.empty()) scale.scaleCurve = animCurve;
    scale.ScaleModel(model, size);
}

void ModelScaler::ScaleComplete(Ref<SceneObject> model) {
    CheckIsNeedBreak(model);
}

void ModelScaler::CheckIsNeedBreak(Ref<SceneObject> model) {
    for (ModelScaleUtils* running : scalerObj->getAll<ModelScaleUtils>())
        if (running->startScale && running->targetObj == model) running->destroyThis();
}

}
