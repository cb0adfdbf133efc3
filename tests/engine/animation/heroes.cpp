/*
 * Runs a hero model with its animator controller through states the game relies on, such as
 * jumping, weapon selection, death and revival. The tests set parameters or play a state, advance
 * frames and ask where the animator ended up. Two broader checks pose the body in each state of
 * the controller and load all controllers, looking for anything logged.
 */
#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/render/model.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Heroes : public testing::Test {
protected:
    // A clone, so posing the hero leaves the loaded model as it is.
    SceneObject& hero = clone(*resources::load<Model>("Models/Hero1")->top);
    Animator& animator = hero.add<Animator>();

    void SetUp() override { animator.setController(resources::load<AnimatorController>("Models/Hero")); }
    // Time passes in frames of 0.02 s, at least one for any positive value; step(0.02f) is exactly
    // one.
    void step(float seconds) const {
        for (; seconds > 0; seconds -= 0.02f) frame::advance(0.02f);
    }
};

}

TEST_F(Heroes, JumpFallLandAndRunOn) {
    step(1);
    EXPECT_TRUE(animator.isIn("Run_Ani_Normal"));
    animator.setBool("isFall", true);
    animator.setBool("IsJump", true);
    animator.advance(0);
    EXPECT_TRUE(animator.isIn("Jump_1"));
    step(0.02f);
    // IsJump is held for one frame and then cleared, while isFall stays set, so the jump leads on
    // into the fall.
    animator.setBool("IsJump", false);
    step(0.5f);
    EXPECT_TRUE(animator.hasTag("Fall"));
    animator.setBool("isFall", false);
    step(0.4f);
    EXPECT_TRUE(animator.isIn("Run_Ani_Normal"));
}

// The game waits for these; without them a run would stand still for good.
TEST_F(Heroes, ReachAndLeaveWhatTheGameWaitsFor) {
    animator.setInt("weaponId", 3);
    animator.setTrigger("IsPlaySelectRole");
    step(0.1f);
    EXPECT_TRUE(animator.hasTag("WeaponSelect"));
    step(3);
    EXPECT_FALSE(animator.hasTag("WeaponSelect"));
    for (const auto& [from, to] : {std::pair{"MechOpenning", "Mecha_Stand"},
                                   {"人变形", "飞行"},
                                   {"Resurrection", "Run_Ani_Normal"},
                                   {"NoWeapon_Selected", "NoWeapon_Stand"}}) {
        animator.play(from);
        animator.advance(0);
        EXPECT_TRUE(animator.isIn(from));
        step(3);
        EXPECT_TRUE(animator.isIn(to)) << from << " leads to " << animator.stateName();
    }
    animator.setInt("Player_Life", 0);
    animator.setBool("IsHurt", true);
    step(0.02f);
    animator.setBool("IsHurt", false);
    step(2);
    EXPECT_TRUE(animator.isIn("DeadWait"));
    animator.setTrigger("isReurrect");
    step(2);
    EXPECT_TRUE(animator.isIn("Run_Ani_Normal"));
}

TEST_F(Heroes, EveryStateHasItsClipAndPosesTheBody) {
    const auto hips = hero.findDepthFirst("hips");
    ASSERT_TRUE(hips);
    for (const AnimatorState& state : animator.controller()->states) {
        ASSERT_TRUE(state.clip) << state.name;
        EXPECT_GT(state.clip->length, 0);
        animator.play(state.name);
        // Looks at the middle of the clip, where hips at the ground or above 2 would show a pose
        // that is broken.
        animator.advance(state.clip->length / 2);
        EXPECT_GT(hips->position().y, 0.05f) << state.name;
        EXPECT_LT(hips->position().y, 2) << state.name;
    }
}

TEST(Controllers, AreAllWithoutMistake) {
    std::string errors;
    // The log is given the address of `errors`, so it has to be unsubscribed before that string
    // goes out of scope. The kind isn't looked at: whatever is logged while loading fails the
    // test.
    subscribeLog(&errors, [](void* into, std::string_view text, std::string_view, LogKind) {
        *static_cast<std::string*>(into) += std::string(text) + "\n";
    });
    EXPECT_GE(resources::loadAll<AnimatorController>("").size(), 3u);
    unsubscribeLog(&errors);
    EXPECT_EQ(errors, "");
}
