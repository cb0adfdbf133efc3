/*
 * Puts messages on the broadcast strip and checks, once its time has run out, whether the tips are
 * on show, with a network and without one.
 */
#include "game/ui/widgets/ui_broad_cast.h"

#include "engine/animation/animator.h"
#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

using namespace game;

TEST(UIBroadCast, TellsOfWinnersWhileThereIsANetwork) {
    engine::files::useFreshPersistentFolder();
    clone(*engine::resources::loadTemplate("Managers/Interface"));
    const auto tellsSomething = [](int32_t id) {
        UIBroadCast::Show(id);
        const UIBroadCast& strip = *UIBroadCast::instance;
        for (float time = 0; time < strip.m_FMaxTime + 1; time += 0.1f) engine::frame::advance(0.1f);
        return strip.m_animatorTips->object().activeSelf();
    };
    EXPECT_TRUE(tellsSomething(-1));
    EXPECT_EQ(UIBroadCast::instance->m_textTips->text.find("Player****"), 0u);
    EXPECT_FALSE(tellsSomething(77)); // nobody won there
    // The same -1 that showed a message above now has to stay silent, so the missing network is
    // what makes the difference.
    engine::device().networkOverride = engine::Network::None;
    EXPECT_FALSE(tellsSomething(-1));
}
