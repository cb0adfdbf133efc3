/*
 * Checks the weapon that fires from a pool of bullets, and the close-up that is shown while the
 * run waits and gives it to the runner. CreatWeapon(), SetBullet() and SetHasBullet() set up the
 * firing directly, while TryEquip() goes through the show. Whichever way the show ends, the
 * camera, the flags and the game state must be back as they were. The last test checks the
 * camera's path by itself.
 */
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/scenes/ships_control.h"
#include "game/skills/equip_skill.h"
#include "game/skills/skill_control.h"
#include "game/skills/weapon_control.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/render/camera.h"

using namespace game;
using engine::Quaternion;
using engine::Vector3;

struct Weapons : SkillObjects {
    static WeaponControl& weapon() { return *WeaponControl::instance; }
    static EquipSkill& closeUp() { return *EquipSkill::instance; }
    static engine::Camera& camera() { return *CameraFollow::Instance->cam; }
    static size_t flying() {
        size_t count = 0;
        // bulletDic keeps bullets after their flight, so only the active ones count.
        for (const auto& [kind, made] : weapon().bulletDic)
            for (const auto& bullet : made) count += bullet->object().activeSelf();
        return count;
    }
};

TEST_F(Weapons, AShotASecondFromThePool) {
    for (const int32_t kind : {0, 1, 2}) {
        weapon().CreatWeapon(kind);
        ASSERT_TRUE(weapon().hasWeapon) << kind;
        EXPECT_TRUE(weapon().weaponObj->isChildOf(*player().shipsContrl->Boat));
        // With a gap of one second and the time at 0, a single shot leaves in the next frame, and
        // it alone is followed below.
        weapon().bulletGap = 1;
        weapon().bulletTimeCurr = 0;
        weapon().SetBullet(kind);
        weapon().SetHasBullet(true);
        frame();
        EXPECT_EQ(flying(), 1u) << kind;
        const auto bullet = weapon().bulletDic[kind].at(0);
        const Vector3 start = bullet->object().position();
        frames(60);
        EXPECT_NEAR(distance(start, bullet->object().position()), 40, 1);
        // Stops the firing and waits for the road to clear, so that the next kind starts counting
        // from none.
        weapon().PutAway();
        until([] { return flying() == 0; });
    }
    weapon().Init();
    frames(60 * 9);
    // Nine seconds of shots need only four bullets, because the first is free again when the fifth
    // is due.
    EXPECT_EQ(weapon().bulletDic[0].size(), 4u) << "each is free again after 4 seconds";
    Master::setGameState(GameState::Pause);
    // Longer than the 4 seconds a bullet lasts; with no new shots in a pause, none is left.
    frames(60 * 5);
    EXPECT_EQ(flying(), 0u);
}

TEST_F(Weapons, WhoIsShownTakesItWhileTheRunWaits) {
    // Taken before the first show, as the show changes both and expectRest() compares with them.
    const float lens = camera().fieldOfView;
    const uint32_t seen = camera().mask.bits;
    const Vector3 place = position();
    const auto expectRest = [&] {
        EXPECT_EQ(camera().fieldOfView, lens);
        EXPECT_EQ(camera().mask.bits, seen);
        EXPECT_FALSE(state().isSkillEquip || state().isInvicinble || closeUp().startGame);
        EXPECT_FALSE(closeUp().bg->activeSelf() || closeUp().lightEffect->activeSelf() ||
                     closeUp().particle->activeSelf());
        EXPECT_TRUE(Master::IsGameRun());
    };
    player().skillControl->TryEquip();
    frames(3);
    EXPECT_EQ(Master::GameState(), GameState::Pause);
    EXPECT_EQ(camera().mask.bits, engine::layers::mask({"Player"}).bits);
    // Seen from the runner, a negative z is behind him and a positive one in front. Within the
    // next second the camera comes round while he stays where he is.
    EXPECT_LT(player().object().pointToLocal(camera().object().position()).z, -4) << "begins behind him";
    frames(60);
    EXPECT_GT(player().object().pointToLocal(camera().object().position()).z, 4);
    EXPECT_LT(distance(position(), place), 1);
    player().skillControl->PlaySkillEquip({}, 2); // once more, in the middle
    // The second show takes the place of the first. The weapon comes at the end of the show that
    // TryEquip() began, and that one was cut off.
    frames(60 * 3);
    expectRest();
    EXPECT_FALSE(weapon().hasWeapon) << "the first show never came to its end";

    player().skillControl->TryEquip();
    frames(60 * 3);
    expectRest();
    EXPECT_TRUE(weapon().hasWeapon);
    // With a weapon in hand the same call takes it away, at once and without a show.
    player().skillControl->TryEquip();
    EXPECT_FALSE(weapon().hasWeapon || weapon().hasBullet);

    player().skillControl->TryEquip();
    frames(30);
    player().skillControl->endAllSkill();
    // Checked without a frame between, so endAllSkill() must restore everything within the call.
    expectRest();
    player().skillControl->TryEquip();
    frames(30);
    // Leaving in the middle of a show must not carry its camera or flags into the next run.
    GameControl::instance->ExitGame();
    frame();
    GameControl::instance->StartGame();
    until([] { return Master::IsGameRun(); });
    expectRest();
}

// Half around the target on the way in, and back on the way out.
TEST_F(Weapons, TheCameraCirclesOnce) {
    engine::SceneObject& target = engine::SceneObject::create("target");
    target.setPosition({1, 2, 3});
    closeUp().target = &target;
    closeUp().height = 1;
    closeUp().radius = 2;
    closeUp().timeIn = 2;
    closeUp().timeOut = 0;
    closeUp().isRotateIn = true;
    // The target is at (1, 2, 3), so height 1 keeps y at 3 and radius 2 sets the circle. It goes
    // from z + 2 at the start over x + 2 at half time to z - 2 after the full 2 seconds.
    for (const auto& [time, x, z] : {std::tuple(0.0f, 1.0f, 5.0f), {1.0f, 3.0f, 3.0f}, {2.0f, 1.0f, 1.0f}}) {
        closeUp().curTime = time;
        EXPECT_LT(distance(closeUp().GetCameraPosition(), Vector3{x, 3, z}), 1e-4f) << time;
    }
    // timeOut is 0 here, so a share of the time can't be had by dividing; the place must be the
    // one where the way in ended.
    closeUp().isRotateIn = false;
    EXPECT_LT(distance(closeUp().GetCameraPosition(), Vector3{1, 3, 1}), 1e-4f)
        << "a way out that takes no time";
}
