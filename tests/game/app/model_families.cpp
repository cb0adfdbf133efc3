/*
 * Builds the family of pets from a prototype, lets it load for some frames, and checks that models
 * are found by item number or by place and hang below their carrier. The settings go on the
 * prototype first because the clone takes them over.
 */
#include "game/app/game_model_helper.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/files.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

TEST(ModelFamilies, DressTheirModels) {
    engine::files::useFreshPersistentFolder();
    SceneObject::create("Items").add<ItemManager>();
    auto& family = SceneObject::createPrototype("Pets").add<GameModelHelper>();
    family.m_itemIDStart = ItemIDCustom::Pet;
    family.carrierPathName = "Players/Prefab/PetPrefab";
    family.modelPath = "Players/Pets/Pet_{0}";
    engine::clone(family.object());
    GameModelHelper* const pets = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Pet);
    ASSERT_TRUE(pets);
    // Cloning alone loads nothing yet: the models come during the frames that follow, and until
    // then the result is empty, not an error.
    EXPECT_FALSE(pets->loadModle(31).modelObj) << "not loaded yet";
    for (int i = 0; i < 30; ++i) engine::frame::advance(0.02f);

    EXPECT_EQ(pets->getCount(), static_cast<int32_t>(ItemManager::instance->getItemsByTag("pet").size()));
    ASSERT_TRUE(pets->HasModel(31));
    for (const int32_t id : {31, 0}) { // as an item, and by its place
        const Ref<SceneObject> pet = pets->loadModle(id).modelObj;
        ASSERT_TRUE(pet);
        EXPECT_TRUE(pet->child("Pet")) << "below its carrier";
    }
    // The number in the path counts within the family, so item 33 gives 3.
    EXPECT_EQ(pets->getModelPath(33), "Players/Pets/Pet_3");
    EXPECT_EQ(pets->getModelFrontName(33), "Pet_3");
    // An unknown item gives no model, and a family that was never created gives null.
    EXPECT_FALSE(pets->loadModle(999).modelObj);
    EXPECT_FALSE(GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Mech));
    engine::destroyNow(&family.object());
}
