/*
 * Swaps each drawn segment below a road's root for a generated model with the same parent and
 * local place. The models are named by number, beginning with "model1".
 */
#include "game/scenes/openings/authored_road.h"

#include "game/core/widgets/tobrin_mono_util.h"
#include "game/road/builder/road_model_config.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"

#include "engine/base/text.h"
#include "engine/scene/scene_object.h"

namespace game {

void buildAuthoredRoad(SceneObject& road) {
    int32_t number = 0;
    for (SegmentGeneratorEditorBehavior* drawn : road.getAllBelow<SegmentGeneratorEditorBehavior>()) {
        SceneObject& place = drawn->object();
        SceneObject& model = SceneObject::create(engine::str("model", ++number), place.parent());
        model.setLocalPosition(place.localPosition());
        model.setLocalRotation(place.localRotation());
        model.setLocalScale(place.localScale());
        RoadModelConfig::CreateChunkFromSegmentGenerators(drawn->segmentGenerator, place.parent(), &model);
        // The drawn object can go only now, since the chunk is made from its generator.
        engine::destroy(&place);
        // Comes after the chunk is built, so that its parts are there when the layer is set.
        TobrinMonoUtil::SetLayer(&model, engine::layers::find("Openning"));
    }
}

}
