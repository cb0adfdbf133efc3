/*
 * Checks the preview stage that all PreviewHelper screens share. A screen asks for something
 * through init, InitRole or initMech, and the tests then read the result from the single stage,
 * hero, pet, mech and skill objects. The stage follows its screens: it hides when the last one
 * closes and goes back to a lower one when the upper closes. Much of the behaviour spreads over
 * time, so tests run frames and look at positions, clip speeds and flags between them.
 */
#include "game/app/drevan_ui_game_interface.h"
#include "game/app/kv_ui_interface.h"
#include "game/menu/models/preview_helper.h"
#include "game/menu/models/preview_mech.h"
#include "game/menu/models/preview_pet.h"
#include "game/menu/models/preview_player.h"
#include "game/menu/models/preview_skill.h"
#include "game/menu/models/rotate_around.h"
#include "game/menu/models/scenes_preview.h"
#include "game/menu/models/ui_model_helper.h"
#include "tests/game/menu/models/models_test.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

using namespace game;

namespace {

struct Preview : ModelsTest {
    PreviewHelper* screen = nullptr;

    // The base constructor has loaded the managers by now. initPoor leaves the stage hidden, which
    // the first test checks before it asks for anything.
    Preview() {
        KVUIInterface::instance->SetUIInterface(std::make_shared<DrevanUIGameInterface>());
        ScenesPreview::initPoor();
        screen = &SceneObject::create("Screen").add<PreviewHelper>();
    }
    static ScenesPreview& stage() { return *ScenesPreview::instance; }
    static PreviewPlayer& hero() { return *PreviewPlayer::instance; }
    static bool isShown() { return stage().object().isActive(); }
    static bool plays(const char* move) { return stage().m_animtionCamera->isPlaying(move); }
    // Gives the condition up to 600 frames, 12 s of game time, and runs none if it already holds.
    // The condition is called once more after the loop, so one with side effects must bear being
    // repeated.
    static void waitFor(const std::function<bool()>& isTrue) {
        for (int i = 0; i < 600 && !isTrue(); ++i) seconds(0.02f);
        EXPECT_TRUE(isTrue());
    }
};

}

TEST_F(Preview, LastsAsLongAsItsScreen) {
    EXPECT_FALSE(isShown());
    screen->init(-1, 0, -1, 0, -1, false, false, false);
    EXPECT_TRUE(isShown());
    EXPECT_TRUE(plays(ScenesPreview::c_camera));
    EXPECT_FALSE(hero().m_model);
    EXPECT_FALSE(PreviewPet::instance->m_model);

    screen->init(101, 0, -1, 0, -1, false, false, true);
    const Ref<SceneObject> model = hero().m_model;
    ASSERT_TRUE(model);
    seconds(0.1f);
    EXPECT_TRUE(model->getBelow<engine::Animator>()->isIn("Preview1"));
    screen->object().setActive(false);
    seconds(0.1f);
    EXPECT_FALSE(isShown());
    EXPECT_FALSE(model);
    // These requests come from a screen that is inactive, and they must not open the stage.
    screen->init(101, 0, -1, 0, -1, false, false, true);
    screen->InitRole(101);
    EXPECT_FALSE(isShown()) << "the screen is closed";
    screen->object().setActive(true);
    for (int i = 0; i < 3; ++i) screen->InitRole(102);
    // One call has to hide the stage even after three requests in a row from the same screen.
    ScenesPreview::initPoor();
    EXPECT_FALSE(isShown());
}

TEST_F(Preview, ComesBackWhenTheOneAboveCloses) {
    PreviewHelper& above = SceneObject::create("Above").add<PreviewHelper>();
    screen->initMech(1600);
    // The later request wins: the hero replaces the mech that the lower screen asked for. When
    // this screen closes, the mech has to return without a new request.
    above.init(101, 0, -1, 0, -1, false, false, true);
    ASSERT_TRUE(hero().m_model);
    above.object().setActive(false);
    seconds(0.1f);
    EXPECT_TRUE(isShown());
    EXPECT_FALSE(hero().m_model);
    EXPECT_TRUE(PreviewMech::instance->object().isActive());
    above.object().setActive(true);
    above.InitRole(101);
    // Closing the lower screen must not take the stage away from the one that is still open.
    screen->object().setActive(false);
    EXPECT_TRUE(isShown()) << "the one above goes on";
}

TEST_F(Preview, AHeroOnWingsRisesFliesAndComesBack) {
    screen->InitRole(101);
    EXPECT_TRUE(plays(ScenesPreview::c_cameraWing));
    const Ref<SceneObject> model = hero().m_model;
    const auto height = [&] { return model->localPosition().y; };
    seconds(hero().standTime - 0.1f);
    EXPECT_EQ(height(), 0) << "first he stands";
    // isFlyUp is already set while he stands. Otherwise this wait would end at once with the
    // height still 0, and the next check would fail.
    waitFor([&] { return !hero().isFlyUp; });
    EXPECT_NEAR(height(), hero().flyHeight, 0.01f);
    const engine::Camera& camera = *hero().flyCamera;
    // Measured at the top of the climb and compared again once he is past z 50, so a camera left
    // behind would be off by far more than the 3 allowed.
    const float distance = model->position().z - camera.object().position().z;
    waitFor([&] { return hero().isFlyDown; });
    EXPECT_GT(model->localPosition().z, 50);
    EXPECT_NEAR(model->position().z - camera.object().position().z, distance, 3) << "the camera goes along";
    EXPECT_FLOAT_EQ(hero().flyDownGravity, 7.8125f);
    float lowest = height();
    // The condition also records the height at each frame, which catches a dip below the ground
    // that a look at the end would miss. It ends when isFlyUp is set again, and a new round must
    // start from the origin with him standing.
    waitFor([&] {
        lowest = std::min(lowest, height());
        return hero().isFlyUp;
    });
    EXPECT_GE(lowest, 0);
    EXPECT_EQ(model->localPosition(), Vector3());
    EXPECT_TRUE(hero().isStand);
    EXPECT_TRUE(plays(ScenesPreview::c_cameraWing));
}

TEST_F(Preview, WithoutWingsHeStaysOnTheGround) {
    // The same hero flies when shown through InitRole; with these arguments he must not. All 500
    // frames, 10 s, are checked, and ASSERT stops at the first one off the ground.
    screen->init(101, 0, -1, 0, -1, false, false, true);
    for (int i = 0; i < 500; ++i) {
        seconds(0.02f);
        ASSERT_EQ(hero().m_model->localPosition().y, 0);
    }
}

TEST_F(Preview, APetThatIsNotLoadedShowsItsPicture) {
    SceneObject& picture = clone(*engine::resources::loadTemplate("UI/Theme/Preview"));
    PreviewHelper& preview = *picture.get<PreviewHelper>();
    // The order matters: the picture that 39 brings up must vanish again for -1, which asks for no
    // pet.
    for (const int32_t pet : {31, 39, -1}) {
        preview.init(-1, -1, pet, 0, -1, false, false, false);
        EXPECT_EQ(picture.child("Absent")->activeSelf(), pet == 39) << pet;
    }
}

TEST_F(Preview, ShowsWhatSkillsDo) {
    PreviewSkill& skill = *PreviewSkill::instance;
    const auto shown = [&] { return skill.m_animation ? skill.m_animation->object().name() : ""; };
    // A pet's skill follows its id: 31 gives Petskill_1 and 38 gives Petskill_8. A weapon's fits
    // the place (weapon - 850) * 2 + stage in m_stringSkill: 850 at stage 1 gives 1, Petskill_2,
    // and 851 at stage 0 gives 2, Petskill_3. 852 at stage 0 gives 4, past the four entries, and
    // must show nothing.
    struct {
        int32_t pet, weapon, stage;
        const char* expected;
    } const cases[] = {{31, -1, -1, "Petskill_1(Clone)"},
                       {38, -1, -1, "Petskill_8(Clone)"},
                       {-1, 850, 0, "Weaponskill_1(Clone)"},
                       {-1, 850, 1, "Petskill_2(Clone)"},
                       {-1, 851, 0, "Petskill_3(Clone)"},
                       {-1, 851, 1, ""},
                       {-1, 852, 0, ""},
                       {-1, -1, 0, ""},
                       {70, -1, -1, ""}};
    skill.m_stringSkill = {"Weaponskill_1", "Petskill_2", "Petskill_3", ""};
    for (const auto& c : cases) {
        screen->init(-1, c.stage, c.pet, 0, c.weapon, false, false, false);
        EXPECT_EQ(shown(), c.expected) << c.pet << " " << c.weapon << " " << c.stage;
        EXPECT_EQ(PreviewPet::instance->m_model != nullptr, c.pet == 31 || c.pet == 38);
    }
    screen->init(-1, -1, 31, 0, -1, false, false, false);
    EXPECT_FALSE(skill.m_animation->isPlaying());
    skill.PlayAnimation();
    EXPECT_TRUE(skill.m_animation->isPlaying());
    const SceneObject& camera = hero().flyCamera->object();
    float shaken = 0;
    // The camera rests at its local origin, so the length of its position is the size of the
    // shake. The peak over one second must be above zero, and the camera must end exactly where it
    // began.
    for (int i = 0; i < 50; ++i) {
        seconds(0.02f);
        shaken = std::max(shaken, camera.localPosition().length());
    }
    EXPECT_GT(shaken, 0) << "it hits";
    EXPECT_EQ(camera.localPosition(), Vector3());
}

TEST_F(Preview, AWeaponHoldsTheRest) {
    const auto isWeaponShown = [] { return stage().m_modelHelper->object().activeSelf(); };
    const auto speed = [] { return stage().m_animtionCamera->state(ScenesPreview::c_camera).speed; };
    // Only stage 1 of this weapon has something to present; at 0 and 2 the request must neither
    // show the weapon nor stop the camera.
    for (const int32_t stageOfWeapon : {0, 2}) {
        screen->init(101, stageOfWeapon, -1, 0, 850, false, false, false);
        stage().ShowEquipmentAnimaiton();
        EXPECT_FALSE(isWeaponShown());
        EXPECT_EQ(speed(), 1);
    }
    screen->init(101, 1, -1, 0, 850, false, false, false);
    EXPECT_TRUE(isWeaponShown());
    EXPECT_EQ(speed(), 1);
    // From here the checks fall at 0.3, 1.3 and 2.8 s: the camera's clip stands still while the
    // weapon is shown and goes on once it is hidden.
    seconds(0.3f);
    EXPECT_EQ(speed(), 0) << "the camera's way waits";
    seconds(1);
    EXPECT_EQ(speed(), 0);
    seconds(1.5f);
    EXPECT_EQ(speed(), 1);
    EXPECT_FALSE(isWeaponShown());
    stage().ShowEquipmentAnimaiton();
    // Hiding right after a new start must leave the speed at 1, since a clip state left at 0 would
    // hold the camera still in the next preview.
    ScenesPreview::Hide();
    EXPECT_EQ(speed(), 1) << "the next preview begins anew";
}

TEST_F(Preview, AMechDrivesAlongItsCourse) {
    screen->initMech(1601);
    const PreviewMech& mech = *PreviewMech::instance;
    ASSERT_TRUE(mech.m_model);
    EXPECT_TRUE(isShown());
    // A mech has no camera clip; the camera is put at the mech's own position instead.
    EXPECT_FALSE(stage().m_animtionCamera->isPlaying());
    EXPECT_EQ(stage().cameraMoveTrans->localPosition(), mech.cameraPos);
    EXPECT_TRUE(mech.obstacle->child(0)->activeSelf());
    waitFor([&] { return mech.m_model->localPosition().z > 1; });
    // This id yields no mech, so the request must clear both the model and the obstacles of the
    // last one.
    screen->initMech(1599);
    EXPECT_FALSE(mech.m_model);
    EXPECT_FALSE(mech.obstacle->child(0)->activeSelf());
}

TEST_F(Preview, ThingsTurnOnTheSpot) {
    SceneObject& top = SceneObject::create("Top");
    top.setLocalEulerAngles({0, 30, 0});
    RotateAround& turn = top.add<RotateAround>();
    turn.rotateType = RotateType::Y轴;
    seconds(1);
    // From 30 to 50 in one second is 20 degrees a second, or 0.4 a frame, so the tolerance allows
    // for one frame. Switching the object off and on brings back the angle it started with.
    EXPECT_NEAR(top.localEulerAngles().y, 50, 0.5f);
    top.setActive(false);
    top.setActive(true);
    EXPECT_NEAR(top.localEulerAngles().y, 30, 0.01f);
}
