/*
 * Checks the cutting of enemies with a finger, from touches on the screen to lost health. The
 * fixture puts one enemy in the way, and strokes are fed as pixels beside it, one touch and one
 * frame after the other. Further tests cover the force of a cut, the trail under the finger, and a
 * whole level played by a simple player who cuts the nearest enemy. Some switches and instances
 * are shared with the whole program, so they are put back after use.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/enemies/logics/enemy_logic_base.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/rules/level_model_manager.h"
#include "game/skills/skill_manager.h"
#include "tests/game/enemies/enemies_test.h"

#include "engine/base/options.h"
#include "engine/render/camera.h"

using namespace game;
using engine::SceneObject;
using engine::TouchPhase;
using engine::Vector2;

// In a level in which the finger cuts.
struct Blade : Enemies {
    EnemyBase* enemy = nullptr;

    void SetUp() override {
        Enemies::SetUp();
        frames(90); // until the camera is at rest
        SceneObject::create("level").add<LevelModelManager>().type = LevelType::Enemy;
        EnemyControl& control = place(Green, 20);
        // Enough health for many cuts; an enemy that fell would leave the later strokes without a
        // target.
        control.HP = 10000;
        control.meetEnemyData->backDistance = {0, 0};
        control.meetEnemyData->meetSpeed = 0; // the first hit stops it
        frames(10);
        enemy = living().at(0);
        // Takes chance out of the force, so a plain cut stays within a narrow range.
        player().petCritRate = 0;
    }
    // The flag is static and would double the force in later tests.
    void TearDown() override { SkillManager::isDoubleAttack = false; }

    // Pixels of the picture.
    Vector2 target() const {
        // Asked anew for each touch, since the enemy may have moved in the picture since the last
        // frame.
        const engine::Vector3 middle = enemy->slideCollider->bounds().center;
        return CameraFollow::Instance->cam->worldToScreen(middle).xy();
    }
    // A finger goes through these places, so far beside the enemy, one a frame. Returns how often it cut.
    int stroke(const std::vector<float>& places, int fingers = 1) {
        int cuts = 0;
        TouchPhase phase = TouchPhase::Begin;
        const auto feed = [&](float place) {
            for (int id = 0; id < fingers; ++id)
                engine::input::feedTouch(id, phase, target() + Vector2{place, 0});
            // A cut is seen by the loss of health over one frame, so a frame counts once at most.
            const float before = enemy->enemyLogic->hp;
            frame();
            cuts += enemy->enemyLogic->hp < before;
            phase = TouchPhase::Move;
        };
        for (const float place : places) feed(place);
        phase = TouchPhase::End;
        // The finger is lifted where it last was, so the end adds no way of its own.
        feed(places.back());
        frame();
        return cuts;
    }
};

TEST_F(Blade, OneStrokeCutsOnceAndEachWayBackAgain) {
    // Each list holds places beside the enemy and the cuts expected. In the fourth the finger
    // turns at 20 and again at 0: over, back and over again make 3 cuts. In the second it lies on
    // the enemy but doesn't move, and in the last it never gets there.
    const std::vector<std::pair<std::vector<float>, int>> strokes = {
        {{-300, -200, -100, 0, 100, 200, 300}, 1},
        {{0, 0, 0}, 0},
        {{0, 6, 12, 18}, 1},
        {{-200, 0, 20, 0, 20, 200}, 3},
        {{-200, 200}, 1}, // only the middle of the step lies on it
        {{-300, -250}, 0},
    };
    for (const auto& [places, cuts] : strokes)
        EXPECT_EQ(stroke(places), cuts) << "from " << places[0] << " over " << places[1];
    // The second finger only arrives with this switch on. With two down, the same way over the
    // enemy must not cut.
    engine::input::setMultiTouch(true);
    EXPECT_EQ(stroke({-200, 0, 200}, 2), 0) << "two fingers";
}

TEST_F(Blade, ItsForceComesFromTheWeaponChanceAndSkills) {
    const auto cut = [&] {
        EXPECT_EQ(stroke({-100, 0, 100}), 1);
        return player().damage;
    };
    player().weaponAttackForce = 0;
    // Without a weapon the force varies a little, between 102 and 108.
    const float plain = cut();
    EXPECT_GE(plain, 102);
    EXPECT_LE(plain, 108);
    player().weaponAttackForce = 100;
    player().petCritRate = 100;
    SkillManager::isDoubleAttack = true;
    const float most = cut();
    // A weapon force of 100 doubles the range to 204 up to 216. The certain critical hit and the
    // double attack double it again each, so the cut lies between 816 and 864.
    EXPECT_GE(most, 4 * 204);
    EXPECT_LE(most, 4 * 216);
}

TEST_F(Blade, ATrailFollowsTheFinger) {
    // The trail is placed through the camera of the run's interface, so one has to exist here.
    GameRunUI::instance = &SceneObject::create("hud").add<GameRunUI>();
    const Ref<SceneObject> trail = player().slideEffect;
    ASSERT_TRUE(trail);
    engine::input::feedTouch(0, TouchPhase::Begin, {100, 200});
    frame();
    EXPECT_TRUE(trail->isActive());
    engine::input::feedTouch(0, TouchPhase::Move, {300, 400});
    frame();
    // Turns the trail's place in the world back into pixels, to compare it with the finger to
    // within one pixel.
    const Vector2 place = GameRunUI::UICamera()->worldToScreen(trail->position()).xy();
    EXPECT_LT(distance(place, {300, 400}), 1);
    engine::input::feedTouch(0, TouchPhase::End, {300, 400});
    frame();
    EXPECT_FALSE(trail->isActive());
    // The shared pointer must not keep naming this test's object.
    GameRunUI::instance = nullptr;
}

// Who cuts what comes near gets through the whole road unharmed.
TEST_F(RunTest, AQuickFingerWinsALevelOfEnemies) {
    engine::options::set("mode", "level");
    engine::options::set("level", "2");
    begin();
    // The options are needed only while the run begins. Cleared at once, they don't reach later
    // runs.
    engine::options::set("mode", "");
    engine::options::set("level", "");
    const int health = state().healthy->HealthyValue();
    engine::Camera& camera = *CameraFollow::Instance->cam;
    int rest = 0;
    // At least 75 seconds at 60 frames each. A turn with a stroke takes four frames and lowers the
    // rest by one like any other, so strokes begin at least 33 frames apart.
    for (int i = 0; i < 60 * 75; ++i, --rest) {
        EnemyBase* next = nullptr;
        const auto away = [&](const EnemyBase& enemy) {
            return distance(enemy.trans->position(), position());
        };
        // Takes the nearest enemy that can still be cut; one whose collider is off is passed over.
        for (EnemyBase* enemy : SceneObject::findComponents<EnemyBase>())
            if (enemy->slideCollider->isEnabled() && (!next || away(*enemy) < away(*next))) next = enemy;
        if (!next || rest > 0) {
            frame();
            continue;
        }
        // Two strokes a second.
        rest = 30;
        for (const float side : {-60.0f, -20.0f, 20.0f, 60.0f}) {
            // The enemy comes nearer during the stroke, so its place in the picture is taken again
            // for each of the four touches.
            const Vector2 place = camera.worldToScreen(next->slideCollider->bounds().center).xy();
            const TouchPhase phase = side == -60  ? TouchPhase::Begin
                                     : side == 60 ? TouchPhase::End
                                                  : TouchPhase::Move;
            engine::input::feedTouch(0, phase, place + Vector2{side, 0});
            frame();
        }
    }
    EXPECT_EQ(state().healthy->HealthyValue(), health);
    EXPECT_GE(GameDataManager::getVali(G_DataType::Collect_Item), 13) << "all three stars";
}
