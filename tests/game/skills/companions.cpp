/*
 * Puts an assistant and a pet into a running game and checks what they do to the road, the camera
 * and the time scale, and what they give back. An assistant is cloned from its prefab, started by
 * hand and watched through an engine::Ref, which reads as false once the assistant is gone. The
 * pet tests need a level manager of the Enemy type and a pet on the boat before a skill can start.
 * Time moves only when a test steps frames, so results depend on how many have run.
 */
#include "game/obstacles/obstacle/box_group_hit_fly.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/rules/level_model_manager.h"
#include "game/scenes/ships_control.h"
#include "game/skills/assistant_player.h"
#include "game/skills/objects/skill_base.h"
#include "game/skills/pet_control.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"

using namespace game;
using engine::SceneObject;
using engine::Vector3;

struct Assistant : SkillObjects {
    static engine::Ref<AssistantPlayer> call(int32_t hero, BoxGroupHitFly* boxes = nullptr) {
        SceneObject& object = clone(*engine::resources::loadTemplate("Players/Prefab/AssistantPlayer"));
        object.setActive(true);
        object.get<AssistantPlayer>()->OnStart(hero, boxes);
        return object.get<AssistantPlayer>();
    }
    static float near() { return CameraFollow::Instance->cam->near; }
    // Steps one frame before looking, to give the assistant time to go. The near plane is compared
    // exactly, so lens has to be read before the assistant is called.
    static void expectGone(const engine::Ref<AssistantPlayer>& assistant, float lens) {
        frame();
        EXPECT_FALSE(assistant);
        EXPECT_EQ(GameControl::gameTimeScale, 1);
        EXPECT_EQ(near(), lens);
    }
};

TEST_F(Assistant, SlowsTheRunSmashesBoxesAndClearsTheWay) {
    const float lens = near();
    ObstacleComponent &ahead = lay("Obstacle/FenceStriped", 60, -1),
                      &safe = lay("Obstacle/FenceStriped", 70, 1);
    // The assistant switches off the other fence on its way, while this flag must keep its fence
    // standing.
    safe.skillProtected = true;
    SceneObject& wall = clone(*engine::resources::loadTemplate("Obstacle/BoxWall"));
    wall.setPosition(position() + Vector3{0, 0, 20});
    wall.setActive(true);
    BoxGroupHitFly& boxes = *wall.get<BoxGroupHitFly>();
    // A copy taken before the start, because the same box is measured against it twice: more than
    // 3 away after the smash, then within 0.01 once the wall is switched off.
    const Vector3 place = boxes.boxes[0].box->position();

    const engine::Ref<AssistantPlayer> assistant = call(4, &boxes);
    EXPECT_TRUE(boxes.isTriggerClosed);
    EXPECT_FALSE(assistant->m_animator->stateLoops());
    // The time scale changes during the entrance, so its minimum is gathered frame by frame until
    // the first looping animation state, which marks the end of the entrance.
    float slowest = 1;
    until([&] {
        slowest = std::min(slowest, GameControl::gameTimeScale);
        return assistant->m_animator->stateLoops();
    });
    EXPECT_FLOAT_EQ(slowest, assistant->slowSpeed);
    EXPECT_TRUE(assistant->isHitBox);
    EXPECT_GT(distance(place, boxes.boxes[0].box->position()), 3);
    // Counted from the looping state, not from the call: about 5 seconds later the assistant has
    // to be gone.
    const int flight = until([&] { return !assistant; });
    EXPECT_NEAR(flight * frameLength, 5, 0.1f);
    EXPECT_FALSE(ahead.object().activeSelf());
    EXPECT_TRUE(safe.object().activeSelf());
    expectGone(assistant, lens);

    wall.setActive(false);
    EXPECT_LT(distance(place, boxes.boxes[0].box->position()), 0.01f) << "whole for the next road";
    EXPECT_FALSE(boxes.isTriggerClosed);
}

TEST_F(Assistant, LeavesNothingBehind) {
    const float lens = near();
    const engine::Ref<AssistantPlayer> first = call(2), second = call(4);
    frame();
    EXPECT_FALSE(first) << "one at a time";
    frames(40);
    Master::setGameState(GameState::Pause);
    const Vector3 place = second->object().position();
    frames(30);
    EXPECT_EQ(second->object().position(), place);
    EXPECT_EQ(second->m_animator->speed, 0);
    Master::setGameState(GameState::Running);
    frame();
    // Shows that the slow motion is still on when the hero dies, so the return to 1 checked in
    // expectGone has a meaning.
    EXPECT_LT(GameControl::gameTimeScale, 1);
    player().OnDead(DeathType::普通陆地死亡);
    expectGone(second, lens);
    player().Resurrection(true, true);
    until([] { return Master::IsGameRun(); });

    const engine::Ref<AssistantPlayer> third = call(2);
    frames(40);
    Master::setGameState(GameState::Start);
    frame();
    expectGone(third, lens);
}

struct PetsAhead : SkillObjects {
    void SetUp() override {
        SkillObjects::SetUp();
        // An instance that already exists is kept, but its type is set either way.
        if (!LevelModelManager::Instance) SceneObject::create("Level").add<LevelModelManager>();
        LevelModelManager::Instance->type = LevelType::Enemy;
    }
    static PetControl& pets() { return *PetControl::instance; }
    static void takePet() {
        PetManager::instance().setM_OnBoatPetId(31);
        player().shipsContrl->createPet(false, Vector3::one());
    }
};

TEST_F(PetsAhead, StepsComeInTurn) {
    EXPECT_FALSE(pets().UseSkill(3, 1)) << "without a pet";
    takePet();
    // Three steps with lanes -1, 0 and 1 and intervals of 0.1, 0.2 and 0.3 seconds. A burst of
    // seven wraps around: after the third step comes the first again, so the last shot falls into
    // lane -1.
    pets().petSkillConfig = {PetSkillConfig{}, PetSkillConfig{}, PetSkillConfig{}};
    for (int32_t i = 0; i < 3; ++i) {
        pets().petSkillConfig[static_cast<size_t>(i)].trackType = i - 1;
        pets().petSkillConfig[static_cast<size_t>(i)].interval = 0.1f * static_cast<float>(i + 1);
    }
    ASSERT_TRUE(pets().UseSkill(7, 1));
    EXPECT_FALSE(pets().UseSkill(7, 1)) << "one burst at a time";
    std::string lanes;
    int length = 0;
    for (; pets().isSkill && length < 600; ++length) {
        // Read before the frame, because the current config may already be the next one when count
        // has grown.
        const int32_t count = pets().count, lane = pets().curSkillConfig.trackType;
        frame();
        if (pets().count > count) lanes += engine::str(lane, " ");
    }
    EXPECT_EQ(lanes, "-1 0 1 -1 0 1 -1 ");
    // The seven intervals add up to 1.3 seconds and the skill lasts about 1 second more, 2.3 in
    // all. The limit of 600 frames ends the loop if the skill never does.
    EXPECT_NEAR(length * frameLength, 0.1f + 0.2f + 0.3f + 0.1f + 0.2f + 0.3f + 0.1f + 1, 0.35f);
}

TEST_F(PetsAhead, ThePetKeepsToTheRoadBehindOrAheadOfTheRunner) {
    for (const float ahead : {-6.0f, 0.0f, 8.0f}) {
        pets().runOffset = {1, 2, ahead};
        for (int i = 0; i < 400; ++i) { // across seams
            frame();
            const EnemyTrackInfo& place = *player().playerTrackInfo;
            // Turns the distance from the track position into the runner's own axes, so that z
            // points along the road and y up on bends too.
            const Vector3 way = player().trans->rotation().inverse() *
                                (pets().object().position() - place.GetCurrentPosition());
            ASSERT_NEAR(way.z, ahead, 0.6f) << i;
            ASSERT_NEAR(way.y, 2, 0.6f);
        }
    }
}
