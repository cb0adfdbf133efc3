#include "tests/game/bosses/fight/fight_test.h"

using namespace game;
using engine::SceneObject;

namespace {

template <class T> const engine::Collider* nearest(const std::vector<T*>& foes) {
    const engine::Collider* found = nullptr;
    float best = 1e9f;
    for (const T* foe : foes) {
        const float away = distance(foe->object().position(), RunTest::position());
        if (!foe->col->isEnabled() || away >= best) continue;
        best = away;
        found = foe->col;
    }
    return found;
}

// What a player who reads the signs cuts next.
const engine::Collider* choose() {
    if (const auto* amber = nearest(SceneObject::findComponents<ThrowItemFlyToPlayer>())) return amber;
    for (const WeakPoint* weak : SceneObject::findComponents<WeakPoint>())
        if (weak->Health > 0) return weak->object().get<engine::Collider>();
    if (const auto* guard = nearest(SceneObject::findComponents<SummonedEnemy>())) return guard;
    const BossControl& boss = Fight::boss();
    return boss.collider->isEnabled() ? boss.collider.get() : nullptr;
}

}

TEST_F(Fight, WhoReadsTheSignsWins) {
    meet();
    ASSERT_TRUE(fights());
    state().healthy->setHealthyValue(3);
    for (int strokes = 0; BossControl::instance && hearts() > 0 && strokes < 1000; ++strokes) {
        if (const auto* target = choose()) cut(*target);
        frames(8); // as fast as a hand is
    }
    EXPECT_FALSE(BossControl::instance);
    EXPECT_GT(hearts(), 0);
    EXPECT_FALSE(player().isStopRun) << "he runs on";
}

TEST_F(Fight, WhoStandsStillLoses) {
    meet();
    ASSERT_TRUE(fights());
    state().healthy->setHealthyValue(3);
    EXPECT_TRUE(until(40, [] { return hearts() <= 0; }));
    EXPECT_TRUE(BossControl::instance);
}
