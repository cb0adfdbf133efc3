/*
 * Checks when the panel that asks for a network appears and what it gives. It opens only in the
 * domestic profile with no network at all, which is the state the constructor leaves behind, so a
 * test changes just what it needs.
 */
#include "game/server/ui_network_link.h"
#include "game/ui/panels/ui_manager.h"
#include "tests/game/server/server_test.h"

using namespace game;

struct NetworkTest : ServerTest {
    NetworkTest() {
        engine::clone(*engine::resources::loadTemplate("Managers/Interface"));
        // Starts first, with the usual profile and network, and takes them away afterwards.
        start();
        engine::useProfile("domestic");
        engine::device().networkOverride = engine::Network::None;
    }
    static bool isOpen() {
        const SceneObject* panel = UIManager::instance->GetPanel(UINetworkLink::c_name);
        // A panel that was never opened may not exist yet and counts as closed.
        return panel && panel->isActive();
    }
};

TEST_F(NetworkTest, AsksOnlyAtHomeAndWithoutANetwork) {
    engine::useProfile("gp");
    UINetworkLink::Show();
    EXPECT_FALSE(isOpen());
    engine::useProfile("domestic");
    engine::device().networkOverride = engine::Network::Local;
    UINetworkLink::Show();
    EXPECT_FALSE(isOpen());
    engine::device().networkOverride = engine::Network::None;
    UINetworkLink::Show();
    EXPECT_TRUE(isOpen());
    UINetworkLink::instance->OnClose();
    // Closing takes some frames, so the panel is looked at after them.
    frames(60);
    EXPECT_FALSE(isOpen());
}

TEST_F(NetworkTest, GivesItsRewardOnce) {
    for (int i = 0; i < 2; ++i) {
        UINetworkLink::Show();
        UINetworkLink::instance->OnClickGet();
        EXPECT_TRUE(NetworkHelper::instance()->m_isNet);
        EXPECT_EQ(count(2), UINetworkLink::instance->itemCount);
        frames(60);
        EXPECT_FALSE(isOpen());
    }
    EXPECT_FALSE(UINetworkLink::m_isGetNetLink());
    const Ref<NetworkHelper> helper = NetworkHelper::instance();
    // The loop has used 120 frames since the first press. The helper must therefore go between
    // frames 145 and 155, which it wouldn't if the second press had begun the wait anew.
    frames(25);
    EXPECT_TRUE(helper) << "the services start three seconds after the first press";
    frames(10);
    EXPECT_FALSE(helper);
}
