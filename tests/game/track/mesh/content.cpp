/*
 * Loads the real track materials and checks that each track type has one whose paints, those of
 * its quarters included, carry a texture. The lookup reports duplicates and stray children as
 * errors, so the empty list at the end covers those too.
 */
#include "tests/game/track/data/errors.h"

#include "game/track/data/track_chunk.h"
#include "game/track/mesh/track_material.h"

#include "engine/render/texture.h"
#include "engine/resources/resources.h"

#include <gtest/gtest.h>

using namespace game;

TEST(TrackMaterials, EveryTypeOfTrackHasItsLook) {
    Errors errors;
    clone(*engine::resources::loadTemplate("Materials/Track/TrackMaterials"));
    // The null pointer is never followed; its type alone picks the right list of names.
    for (const auto& entry : enumNames(static_cast<TrackMaterialType*>(nullptr)).entries) {
        const TrackMaterial* look =
            TrackMaterialFactory::GetMaterial(static_cast<TrackMaterialType>(entry.value));
        ASSERT_TRUE(look) << entry.name;
        std::vector materials{look->material, look->SurfaceMaterial()};
        for (const TrackQuarter& quarter : look->quarters)
            if (quarter.otherMaterial) materials.push_back(quarter.otherMaterial);
        for (const auto& material : materials) {
            ASSERT_TRUE(material) << entry.name;
            EXPECT_TRUE(material->texture()) << entry.name;
        }
        // Rectangles are measured in this texture, whose pixels may be finer.
        const auto& texture = *look->material->texture();
        // Compares the proportions by multiplying crosswise, which avoids a division. A size of
        // 1024 by 1024 fits a texture of 2048 by 2048, but not one of 2048 by 1024.
        EXPECT_EQ(look->TextureWidth * static_cast<float>(texture.height()),
                  look->TextureHeight * static_cast<float>(texture.width()))
            << entry.name;
    }
    EXPECT_TRUE(
        dynamic_cast<TrackMaterialWater*>(TrackMaterialFactory::GetMaterial(TrackMaterialType::Water)));
    EXPECT_TRUE(errors.lines.empty());
}
