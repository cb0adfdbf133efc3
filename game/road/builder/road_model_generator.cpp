/*
 * Swaps a template's authoring segment for a road model, on waking or when called directly. The
 * segment found below this object gives the new "model" child its placement, and RoadModelConfig
 * fills that child. Outside play the source is only hidden, which lets DeleteRoadMode take the
 * result apart, show the source again and clear the flag for another build.
 */
#include "game/road/builder/road_model_generator.h"

#include "game/obstacles/plans/obstacles.h"
#include "game/road/builder/road_model_config.h"
#include "game/road/pieces/ground.h"
#include "game/track/data/segment.h"
#include "game/track/data/spline.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(RoadModelGenerator, Component, FIELDS(isCreated, behavior) METHODS(CreateRoadModel, DeleteRoadMode))

void RoadModelGenerator::onWake() {
    CreateRoadModel();
}

void RoadModelGenerator::CreateRoadModel() {
    // The flag is set before the search, so a template with no segment below it is tried once and
    // then left alone.
    if (isCreated) return;
    isCreated = true;
    behavior = object().getBelow<SegmentGeneratorEditorBehavior>();
    if (!behavior) return;
    // An earlier model goes first, so that child("model") cannot find the old one later.
    engine::destroyNow(object().child("model"));
    SceneObject& source = behavior->object();
    SceneObject& model = SceneObject::create("model", &object());
    // Local values are copied unchanged, so the model lines up with the source where both have the
    // same parent frame.
    model.setLocalPosition(source.localPosition());
    model.setLocalRotation(source.localRotation());
    model.setLocalScale(source.localScale());
    RoadModelConfig::CreateChunkFromSegmentGenerators(behavior->segmentGenerator, &object(), &model);
    if (engine::frame::isPlaying())
        engine::destroyNow(&source);
    else
        source.setActive(false);
}

void RoadModelGenerator::DeleteRoadMode() {
    // In play the source has been destroyed, so there would be nothing to show again.
    if (engine::frame::isPlaying() || !behavior) return;
    isCreated = false;
    if (Obstacles* plans = object().get<Obstacles>()) {
        // The planned objects go before the component, because the lists that name them live in
        // it.
        for (const auto* list : {&plans->obstacle, &plans->build})
            for (const Ref<SceneObject>& plan : *list) engine::destroyNow(plan);
        engine::destroyNow(plans);
    }
    if (Ground* ground = object().get<Ground>()) {
        // The same order holds here: trackNode can be read only while the ground still exists.
        for (const Ref<SceneObject>& node : ground->trackNode) engine::destroyNow(node);
        engine::destroyNow(ground);
    }
    engine::destroyNow(object().get<Spline>());
    engine::destroyNow(object().child("model"));
    behavior->object().setActive(true);
}

}
