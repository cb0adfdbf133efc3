/*
 * Checks how SkillManager plays pet and hero skills from their records. petSkill() picks a pet and
 * fetches its record, UsePetSkill() or UseHeroSkill() starts the objects, and playPetSkill or
 * playSkill stays set until the last of them is done. The tests step frames until that flag falls
 * and then look for what must not remain: active Skill objects, a pet still busy, a lock on
 * climbing. Others check the level, the protection and the timing that a use takes from its
 * record.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/rules/run_scope.h"
#include "game/scenes/pet_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/base/text.h"

using namespace game;

struct Series : SkillObjects {
    // Pet 0 has record 11 and pet 8 has record 19. The pet is stored as the chosen one first, so
    // that the manager and the record mean the same pet.
    static std::shared_ptr<SkillV2> petSkill(int32_t pet) {
        GameDataManager::setVal(G_DataType::Pet_ID, pet);
        auto skill = SkillConfigManager::getSkill(11 + pet);
        skill->initByLevel(1);
        return skill;
    }
    static size_t activeSkills() { return SceneObject::findComponents<Skill>().size(); }
};

// All of them are there, act and leave nothing behind.
TEST_F(Series, EveryPetHasASkill) {
    for (int32_t pet = 0; pet < 9; ++pet) {
        SCOPED_TRACE(pet);
        const auto skill = petSkill(pet);
        EXPECT_EQ(skills().UsePetSkill(skill), "OK");
        EXPECT_EQ(activeSkills(), 1u);
        // A second use right after the first is turned down with the message that the skill is
        // still recovering, and starts no further object.
        EXPECT_EQ(skills().UsePetSkill(skill), "技能正在恢复中！");
        EXPECT_LT(until([] { return !skills().playPetSkill; }), 600);
        EXPECT_EQ(activeSkills(), 0u);
        EXPECT_TRUE(SkillManager::isCanClimb());
    }
}

TEST_F(Series, ThePetFollowsItsHeroAgainAfterwards) {
    for (const int32_t pet : {0, 4}) {
        PetManager::instance().setM_OnBoatPetId(PetManager::firstPet + pet);
        // The model is made from the pet id set just before, so the order matters.
        ShipsControl::instance->createPet(false, engine::Vector3::one());
        const auto model = ShipsControl::instance->petModelCtrl;
        ASSERT_TRUE(model);
        skills().UsePetSkill(petSkill(pet));
        // This call marks the model as busy; the end of the skill has to clear the mark again.
        ShipsControl::instance->PlayPetSkillAni();
        EXPECT_TRUE(model->isSkilling);
        until([] { return !skills().playPetSkill; });
        EXPECT_FALSE(model->isSkilling);
    }
}

// What is bought is the level of the skill; the pet has one of its own.
TEST_F(Series, APetReachesAsFarAsItsSkillsLevelSays) {
    const auto skill = petSkill(0);
    // The skill's level is kept in an item of its own, 1000 above the pet's. It is raised after
    // the record was fetched, so the manager must look the level up at the time of use.
    ItemManager::instance->GetItem(PetManager::firstPet + 1000)->setLevel(8);
    skills().UsePetSkill(skill);
    EXPECT_EQ(skills().distance, skill->getDistanceByLevel(8));
    EXPECT_GT(skills().distance, skill->distance());
}

TEST_F(Series, AGiantPetProtects) {
    const Healthy& health = *state().healthy;
    const auto skill = petSkill(5);
    skills().UsePetSkill(skill);
    // Compared exactly, which works because no frame has passed since the use.
    EXPECT_EQ(health.time, skill->duration());
    until([] { return !skills().playPetSkill; });
    // Longer than the skill lasts, so a use that simply wrote its own duration would cut it short.
    state().healthy->SetInvincible(60, false);
    skills().UsePetSkill(skill);
    EXPECT_EQ(health.time, 60) << "never shorter than before";
    // Cleared, so that the next check can't see a rest of the 60.
    state().healthy->SetInvincible(0, false);
    until([] { return !skills().playPetSkill; });
    skills().UsePetSkill(petSkill(0));
    EXPECT_FALSE(health.isInvincible()) << "one that only clears the road doesn't";
}

TEST_F(Series, EveryHeroHasTwo) {
    for (int32_t hero = 0; hero < 6; ++hero) {
        skills().InitSkillPrefab(hero);
        for (const int32_t which : {0, 1}) {
            SCOPED_TRACE(engine::str(hero, " ", which));
            // Hero 0 has skills 41 and 42, hero 5 has 51 and 52. Their objects are named from
            // Skill1_1 to Skill6_2; finding the name at position 0 allows for anything after it.
            EXPECT_TRUE(skills().UseHeroSkill(41 + 2 * hero + which));
            EXPECT_EQ(skills().skillList.front()->object().name().find(
                          engine::str("Skill", hero + 1, "_", which + 1)),
                      0u);
            EXPECT_LT(until([] { return !skills().playSkill; }), 600);
            EXPECT_EQ(activeSkills(), 0u);
        }
    }
}

TEST_F(Series, ObjectsComeOneAfterTheOther) {
    const auto skill = petSkill(0);
    const int32_t count = skill->count();
    ASSERT_EQ(count, 3);
    skills().UsePetSkill(skill);
    const float interval = skills().interval;
    // The first of the three comes with the use itself, which leaves two to wait for.
    EXPECT_EQ(skills().skillCount, 2);
    frames(5);
    Master::setGameState(GameState::Pause);
    frames(120);
    EXPECT_EQ(skills().skillCount, 2) << "not in a pause";
    Master::setGameState(GameState::Running);
    const int waited = until([] { return skills().skillCount == 1; });
    // Only the 5 frames before the pause and those after it count; the 120 in between must not
    // shorten the wait. The tolerance is a little over two frames.
    EXPECT_NEAR((5 + waited) * frameLength, interval, 0.04f);
}

TEST_F(Series, EndWithTheRun) {
    skills().UsePetSkill(petSkill(4));
    frames(10);
    // Has to clear everything within the call, as no frame follows before the checks.
    RunScope::end();
    EXPECT_FALSE(skills().playPetSkill);
    EXPECT_EQ(activeSkills(), 0u);
}

// A shield has no logic: its object only starts it.
TEST_F(Series, AShieldsObjectIsBackAtOnce) {
    SceneObject& prefab = SceneObject::createPrototype("ShieldSkill");
    prefab.add<Skill>().skillType = SkillObjectType::护盾;
    skills().curPetID = 0;
    const auto skill = petSkill(0);
    // The prefab made here replaces the pet's own, after curPetID and the chosen pet have both
    // been set to 0 and right before the use.
    skills().petSkill = &prefab;
    skills().UsePetSkill(skill);
    EXPECT_TRUE(state().isShield);
    EXPECT_LT(until([] { return !skills().playPetSkill; }), 10);
    EXPECT_EQ(activeSkills(), 0u);
}
