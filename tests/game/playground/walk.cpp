// A walk over the island, as somebody with a keyboard and a finger would take it.
#include "engine/base/log.h"
#include "engine/driver/script.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <gtest/gtest.h>

#include <sstream>

using namespace engine;

namespace {

// Loads the scene anew for each walk, so nothing carries over from another test, and runs three
// frames before the script's first command. The tests take a result of 0 as a script whose
// expectations all held.
int walk(const std::string& script) {
    scene::load("playground");
    std::istringstream lines("frames 3\n" + script);
    return runScript(lines, "walk", {[](float seconds) { frame::advance(seconds); }, nullptr});
}

}

TEST(Playground, LoadsWithoutAComplaint) {
    std::string complaints;
    subscribeLog(&complaints, [](void* into, std::string_view text, std::string_view, LogKind) {
        *static_cast<std::string*>(into) += std::string(text) + "\n";
    });
    EXPECT_EQ(walk("seconds 2"), 0);
    EXPECT_EQ(complaints, "");
}

// Both legs put the camera in line with the hero, as the keys lead away from it: in the second it
// stands at z 12 behind the hero at z 5, and Up must bring the hero below 1.5. Coins found on the
// steps still count on the ramp, hence 4 and then more than 4.
TEST(Playground, KeysLeadUpTheStepsAndDownTheRamp) {
    EXPECT_EQ(walk(R"(
        put Hero.position 3.4 0.1 8
        put Play/Camera.position -4 3 8
        frames 2
        key W 1.2
        expect Hero.position.y > 2.3
        expect Playground.found == 4            # a coin on every third step
        expect Hero.Animator.stateTag == Run

        put Hero.position 14.5 2.5 5
        put Play/Camera.position 14.5 5 12
        frames 2
        key Up 0.8                              # the arrows do the same
        expect Hero.position.z < 1.5
        expect Hero.isGrounded == True
        expect Hero.position.y < 1.2
        expect Playground.found > 4
    )"),
              0);
}

TEST(Playground, AFingerWalksToo) {
    EXPECT_EQ(walk(R"(
        drag 300 900 300 700 1
        expect Hero.position.z > -14
        expect Playground.found > 0
        seconds 0.5
        expect Hero.Animator.stateTag == Stand
    )"),
              0);
}

// Each leg puts the hero in place by hand, so none depends on where the one before ended.
TEST(Playground, VolumesAnswer) {
    EXPECT_EQ(walk(R"(
        # The springboard carries up to the star.
        put Hero.position 8.6 1.5 -5.6
        wait 1 Springboard.jumps == 1
        wait 1 Hero.position.y > 3.5
        expect Playground.found == 10
        # Whoever comes near is greeted.
        expect Friends/Lio.stateName == NoWeapon_Stand
        put Hero.position -2 0.1 -5.5
        wait 0.5 Friends/Lio.stateName == Idle_Wave
        wait 1 Friends/Lio/Near/Words.scale.x == 1
        put Hero.position 0 0.1 -15
        wait 1 Friends/Lio/Near/Words.scale.x == 0
        # Out of the sea one comes back.
        put Hero.position 0 -1 -40
        wait 4 Hero.position.z > -20
    )"),
              0);
}

// The tap at 616 1160 comes twice. With the panel open the hero must stay on the ground; once it
// is closed the same tap must lift it, which proves that the first one did aim at the button.
TEST(Playground, ThePanelOpensByAButtonAndSwallowsTaps) {
    EXPECT_EQ(walk(R"(
        tap 648 72
        wait 1 Playground.panel.active == True
        seconds 0.5
        tap 616 1160                            # the jump button lies behind it
        seconds 0.2
        expect Hero.isGrounded == True
        tap 678 130
        wait 1 Playground.panel.active == False
        tap 616 1160
        wait 0.5 Hero.isGrounded == False
    )"),
              0);
}
