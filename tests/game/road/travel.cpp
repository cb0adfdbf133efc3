/*
 * Plays runs up to a portal and checks the way to another country's road and back, along with the
 * cases in which the runner falls beside it, flies past it or is carried over it. A test usually
 * lays chosen pieces, fixes the destination through timeTravelId and then steps frames until a
 * condition holds. Two flags matter: the runner's isTimeTravel covers his way down, while the
 * GroundManager's isTimeTravel lasts as long as the other road is in use. The last two tests need
 * no run and check how entrances are chosen and whether their destinations match the roads.
 */
#include "tests/game/run/run_test.h"

#include "game/core/helper/game_helper.h"
#include "game/hud/run/game_run_send.h"
#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/road/pieces/ground.h"
#include "game/road/travel/time_travel_dead_zone_trigger.h"
#include "game/road/travel/time_travel_entrance_group.h"
#include "game/road/travel/time_travel_triggers.h"
#include "game/skills/skill_control.h"

#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/resources/resources.h"
#include "engine/ui/text.h"

#include <set>

using namespace game;

namespace {

// The portal stands on the first of these pieces, and the way home begins on the second. The
// numbers do not hold for every theme: with theme 2 the portal is on piece 11.
constexpr int32_t portalPiece = 16, lastPiece = 17;

struct Travel : RunTest {
    // Before the portal of the first piece, which leads to that country.
    void beginAtPortal(int32_t country, float speed = 22) {
        // The destination is stored as country + 1, because 0 leaves the choice open: country 3
        // becomes 4. A failed assertion leaves only this helper, and the calling test goes on.
        begin({portalPiece, 1}, speed);
        state().isInvicinble = true;
        GameControl::instance->timeTravelId = country + 1;
        ASSERT_TRUE(runUntil([] { return portal() && piece().mapID == portalPiece; }));
    }
    // He runs into everything, and the end of a ride takes his protection.
    template <class Condition> static bool runUntil(Condition condition, int seconds = 60) {
        // The condition is asked before each frame and once more at the end, so a condition with
        // side effects has them at each of these times. If it holds at the start, no frame passes.
        // The limit counts 60 frames to a second.
        for (int i = 0; i < seconds * 60 && !condition(); ++i) {
            // Health is refilled before the frame and not after it, so damage from the last frame
            // can still be read when the loop ends.
            state().healthy->setHealthyValue(5);
            frame();
        }
        return condition();
    }
    // Looks the piece up anew at each call, since the current one changes as he runs.
    static Ground& piece() { return *GroundManager::Instance()->curGround; }
    // Null as soon as the portal is destroyed, which several tests use as their sign that it is
    // over.
    static TimeTravelEntranceGroup* portal() { return SceneObject::findComponent<TimeTravelEntranceGroup>(); }
    // Needs a standing portal. Whatever a test wants to know of the pit afterwards has to be
    // fetched before the portal goes.
    static TimeTravelDeadZoneTrigger& pit() {
        return *portal()->object().getBelow<TimeTravelDeadZoneTrigger>();
    }
};

}

TEST_F(Travel, LeadsToAnotherCountryAndHome) {
    beginAtPortal(3);
    player().CoverPits(); // he has just been saved: only what lies beside the entrance may stay closed
    GroundManager& road = *GroundManager::Instance();
    const Ref<MapRandom> home = road.mapRandom;
    // The counter is compared with its earlier value, so it does not matter what was counted
    // before this test.
    const int32_t tunnels = DataController::EnterTunnelTimes();
    ASSERT_TRUE(runUntil([] { return state().isTimeTravel; }));
    EXPECT_FALSE(state().isCanControl);
    EXPECT_TRUE(player().skillControl->isFlyClosed);
    EXPECT_EQ(DataController::EnterTunnelTimes(), tunnels + 1);

    // The roads are exchanged during the way down: the runner's flag came first, the road's
    // follows within two seconds, and he lands only after that.
    ASSERT_TRUE(runUntil([&] { return road.isTimeTravel; }, 2));
    // The country number is the index into the roads: 3 was asked for, so entry 3 has to be in
    // use.
    EXPECT_EQ(road.mapRandom.get(), road.subMapRandoms.at(3).get());
    EXPECT_TRUE(portal()) << "only the portal stays of what stood there";
    EXPECT_EQ(portal()->object().parent()->childCount(), 1);
    ASSERT_TRUE(runUntil([] { return !state().isTimeTravel && isGrounded(); }, 3));
    EXPECT_TRUE(state().isCanControl);
    // The other road lies far below the first one, so the height tells that he landed there and
    // not at home.
    EXPECT_LT(position().y, -50);
    EXPECT_LT(std::abs(offset()), 0.1f);

    ASSERT_TRUE(runUntil([] { return piece().mapID == lastPiece; }));
    EXPECT_TRUE(state().isHaidi);
    // On the last piece he is already marked by isHaidi while the other road is still in use. The
    // mark and the road have to end together, with the first sequence back in place.
    ASSERT_TRUE(runUntil([&] { return !road.isTimeTravel; }));
    EXPECT_FALSE(state().isHaidi);
    EXPECT_EQ(road.mapRandom.get(), home.get());
    ASSERT_TRUE(runUntil([] { return piece().mapID != lastPiece; }, 5));
    // Another second of running shows that there is ground behind the exit too.
    frames(60);
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_LT(heightOfFeet(), 0.1f);
}

TEST_F(Travel, WelcomesToTheCityThatItLeadsTo) {
    for (const int32_t country : {1, 5, 7, 8}) {
        beginAtPortal(country);
        GameRunSend::Show(true);
        // Emptied so that the greeting from the country before cannot satisfy the check.
        GameRunSend::instance->reachTxt->text = "";
        ASSERT_TRUE(runUntil([] { return GroundManager::Instance()->isTimeTravel && isGrounded(); }));
        const auto& countries = road().sceneBuildIDsCountryArr;
        const std::string city = countries.at(static_cast<size_t>(country)).countryName,
                          tip = GameRunSend::instance->reachTxt->text;
        // The tip holds the name in the language shown, so the configured name has to go through
        // the same translation before it is looked up.
        EXPECT_NE(tip.find(GameHelper::GetStrByCHS(city)), tip.npos) << tip << " in country " << country;
    }
}

// Behind it there is no display for them. As the game lays its roads, whatever they are.
TEST_F(Travel, FollowsTheFirstWings) {
    for (const uint64_t seed : {1, 2, 3}) {
        SCOPED_TRACE(seed);
        begin({}, 20, seed);
        bool hasWings = false;
        // This condition also does work: each time it is asked it renews the protection and covers
        // the pits, so that he survives until the question is settled.
        const auto isDecided = [&] {
            state().isInvicinble = true;
            player().CoverPits();
            // Collected over all frames, because wings seen once may be gone by the next check.
            for (const PickupSpawn* pickup : SceneObject::findComponents<PickupSpawn>())
                hasWings |= pickup->object().name().starts_with("Wings");
            return hasWings || state().isTimeTravel;
        };
        ASSERT_TRUE(runUntil(isDecided, 240));
        // The wait ends at wings or at a journey, whichever comes first. If he travels without
        // wings having been seen, this fails.
        EXPECT_TRUE(hasWings);
    }
}

TEST_F(Travel, LeadsHomeAtEveryPaceAndInEveryRound) {
    struct Case {
        float speed;
        int32_t theme, piece;
    };
    // The third value is bound as "first", since a local named piece would hide the fixture's
    // piece(). Each portal piece goes with its theme: 16 with theme 1, 11 with theme 2.
    for (const auto& [speed, theme, first] :
         {Case{18, 1, 16}, {22, 2, 11}, {25, 1, 16}, {28, 2, 11}, {34, 1, 16}}) {
        SCOPED_TRACE(speed);
        begin({first, 1}, speed, 1, 0, theme);
        state().isInvicinble = true;
        GameControl::instance->timeTravelId = 4; // by the middle lane
        const GroundManager& road = *GroundManager::Instance();
        // The two pieces come round again, so the same run meets the portal three times and shows
        // whether a journey leaves something behind that spoils the next.
        for (int round = 1; round <= 3; ++round) {
            SCOPED_TRACE(round);
            ASSERT_TRUE(runUntil([&] { return piece().mapID == first; }));
            const int32_t scenes = DataController::ThroughScene();
            // Death also ends the wait. Otherwise a dead runner would use up the whole limit, and
            // the message with his height would never be reached.
            ASSERT_TRUE(runUntil([&] { return road.isTimeTravel || !Master::IsGameRun(); }));
            ASSERT_TRUE(runUntil([] { return isGrounded() || !Master::IsGameRun(); }, 5));
            ASSERT_TRUE(Master::IsGameRun()) << "dead at " << position().y;
            EXPECT_TRUE(state().isCanControl);
            ASSERT_TRUE(runUntil([&] { return !road.isTimeTravel || !Master::IsGameRun(); }, 200));
            ASSERT_TRUE(runUntil([&] { return piece().mapID == 1 && isGrounded(); }, 30));
            // Taken on the portal piece before the entrance, the count rises by one for each
            // change of road.
            EXPECT_EQ(DataController::ThroughScene(), scenes + 2) << "there and back";
        }
    }
}

TEST_F(Travel, ATunnelOfTheRoadCountsAsWell) {
    // The first entry is spelled out as a pair so that the type of the list can be deduced; the
    // bare braces behind it follow that type.
    for (const auto& [theme, tunnelPiece] : {std::pair(1, 11), {2, 4}, {2, 14}}) {
        SCOPED_TRACE(engine::str("Road_", theme, "_", tunnelPiece));
        begin({tunnelPiece, 1}, 60, 1, 0, theme); // as fast as behind a speed pad
        state().isInvicinble = true;
        ASSERT_TRUE(runUntil([&] { return piece().mapID == tunnelPiece; }));
        const int32_t tunnels = DataController::EnterTunnelTimes();
        ASSERT_TRUE(runUntil([&] { return piece().mapID != tunnelPiece; }));
        // Exactly one more: at a full unit per frame the tunnel must be neither missed nor counted
        // twice.
        EXPECT_EQ(DataController::EnterTunnelTimes(), tunnels + 1);
    }
}

TEST_F(Travel, WhoIsCarriedOverThePortalGoesOn) {
    begin({1}, 22);
    state().isInvicinble = true;
    state().isTimeTravel = state().isHaidi = true; // as the portal's first steps leave him
    state().isCanControl = false;
    const Ref<Ground> first = &piece();
    // The pieces are compared as objects, because all of them have the same mapID here.
    ASSERT_TRUE(runUntil([&] { return &piece() != first.get(); }));
    EXPECT_TRUE(state().isCanControl);
    EXPECT_FALSE(state().isTimeTravel || state().isHaidi);
}

TEST_F(Travel, EndsForWhoFliesOffBeforeTheExit) {
    beginAtPortal(3);
    GroundManager& road = *GroundManager::Instance();
    ASSERT_TRUE(runUntil([] { return piece().mapID == lastPiece; }));
    road.EnterRainbowRoad(true);
    frames(5);
    // Taking off does not end the journey by itself; it is the return from the rainbow road that
    // does, with the exit never reached.
    ASSERT_TRUE(road.isTimeTravel);
    road.EnterRainbowRoad(false);
    EXPECT_FALSE(road.isTimeTravel);
    frames(60);
    EXPECT_LT(heightOfFeet(), 5);
}

TEST_F(Travel, APitOpensBesideTheEntranceAndHurts) {
    beginAtPortal(3);
    ASSERT_TRUE(runUntil([] { return pit().isLidFound; }, 2));
    const Ref<SceneObject> lid = pit().lid;
    // The lid is switched off once it is found, and that is what opens the pit. The reference is
    // kept because pit() cannot be asked after the portal has gone.
    EXPECT_FALSE(lid->activeSelf());
    EXPECT_EQ(lid->tag(), "Track");
    // The entrance to country 3 is in the middle lane, so lane 1 leads him beside it and over the
    // open pit.
    state().trackId = 1;
    state().isInvicinble = false;
    const int32_t health = state().healthy->HealthyValue();
    ASSERT_TRUE(runUntil([] { return !portal(); }));
    EXPECT_TRUE(lid->activeSelf());
    // Health is back at its full value before each frame, so the lost point is visible only
    // because the wait stops in the very frame in which the portal vanishes.
    EXPECT_EQ(state().healthy->HealthyValue(), health - 1);
    frames(60);
    EXPECT_FALSE(state().isTimeTravel);
    // He is back at the height of the road a second later and has not travelled.
    EXPECT_LT(std::abs(position().y), 0.1f);
}

TEST_F(Travel, WhoIsProtectedRunsOverThePit) {
    beginAtPortal(3);
    ASSERT_TRUE(runUntil([] { return pit().isLidFound; }, 2));
    state().trackId = 1;
    const float end = portal()->object().position().z + 14;
    // Steps the frames by hand, since his height has to be checked after each one and not only at
    // the end.
    while (position().z < end) {
        GameHelper::setIsCoverShow(true);
        frame();
        ASSERT_LT(heightOfFeet(), 0.5f) << position().z;
    }
    EXPECT_TRUE(portal());
    GameHelper::setIsCoverShow(false);
}

// From the cover beside the way down, early or late.
TEST_F(Travel, WhoSteersFromACoveredPitIntoTheEntranceArrives) {
    // Each pair names a country and the lane of its entrance: 3 is in the middle, 1 on the left, 0
    // on the right. With four distances that makes twelve runs.
    for (const auto& [country, open] : {std::pair{3, 0}, {1, -1}, {0, 1}})
        for (const float past : {-1.0f, 1.0f, 3.0f, 5.0f}) {
            SCOPED_TRACE(engine::str("into lane ", open, ", ", past, " behind its mouth"));
            begin({portalPiece, 1}, 22);
            state().isInvicinble = true;
            ASSERT_TRUE(runUntil([] { return portal() && piece().mapID == portalPiece; }));
            GameControl::instance->timeTravelId = country + 1;
            // The portal already stands when the destination is set, so the entrance has to be
            // chosen again.
            portal()->ShowPickupGroups();
            portal()->object().move({0, 0, -0.1f}); // he is past the segment that its middle lies on
            ASSERT_TRUE(runUntil([] { return pit().isLidFound; }, 2));
            player().CoverPits();
            // Starts in a lane next to the entrance: lane 1 for an entrance in lane 0, lane 0 for
            // one at either side. For lane -1 the key is therefore Left, for lane 1 Right.
            state().trackId = open == 0 ? 1 : 0;
            const SceneObject& way = pit().object();
            // Measured along the pit's own axis, so -1 is still in front of its origin and 5 is
            // well behind it.
            ASSERT_TRUE(runUntil([&] { return way.pointToLocal(position()).z > past; }));
            press(open < state().trackId ? engine::Key::Left : engine::Key::Right);
            ASSERT_TRUE(runUntil([] { return state().isTimeTravel; }, 1));
            EXPECT_EQ(state().trackId, open);
            ASSERT_TRUE(runUntil([] { return isGrounded() || !Master::IsGameRun(); }, 5));
            EXPECT_TRUE(Master::IsGameRun() && GroundManager::Instance()->isTimeTravel);
        }
}

TEST_F(Travel, WhoFliesPassesIt) {
    beginAtPortal(3);
    state().flySpeed = 22;
    auto& mouth = SceneObject::create("mouth", &portal()->object());
    mouth.setPosition(position() + Vector3(0, 0, 5));
    auto& box = mouth.add<engine::BoxCollider>();
    box.setTrigger(true);
    // Wide and high enough that he cannot pass beside it: he surely touches the trigger, and only
    // his flight can keep it from acting.
    box.setSize({20, 20, 1});
    mouth.add<TimeTravelStartTrigger>();
    // Sets the flight again at each check, so that he is still flying when he meets the trigger.
    const auto flyOn = [] {
        state().isFly = true;
        return !portal();
    };
    ASSERT_TRUE(runUntil(flyOn, 2));
    EXPECT_FALSE(state().isTimeTravel);
    EXPECT_TRUE(state().isCanControl);
}

TEST_F(Travel, AFlightClearsThePortalAhead) {
    beginAtPortal(3);
    const float way = portal()->object().position().z - position().z;
    // The third of these tests of reach is the distance itself: 20 short of the portal leaves it
    // standing, 5 beyond it removes it.
    player().DestroyObstacles(&player().object(), way - 20, false, true);
    EXPECT_TRUE(portal()) << "out of reach";
    const Vector3 place = pit().object().position();
    player().DestroyObstacles(&player().object(), way + 5, false, true);
    EXPECT_FALSE(portal());
    const auto isThere = [&](const Ref<SceneObject>& boom) {
        return boom->isActive() && boom->position() == place;
    };
    // The explosion has to be at the very place of the pit, which was noted while the pit still
    // existed.
    EXPECT_TRUE(std::ranges::any_of(player().skillControl->boomParticleList, isThere));
}

TEST_F(Travel, TheRunnerTakesTheLaneOfTheEntrance) {
    beginAtPortal(3);
    const struct {
        float side; // in half lanes
        // The side is rounded to the nearest lane and kept within -1 to 1. A value of 1.2 is 0.6
        // lanes and gives lane 1, -0.9 is -0.45 and gives 0, and 3 is 1.5 lanes but stays at 1.
        int32_t lane;
    } cases[] = {{0.7f, 0}, {1.2f, 1}, {-2.5f, -1}, {-0.9f, 0}, {3, 1}};
    for (const auto& each : cases) {
        SceneObject& mouth = SceneObject::create("mouth", &piece().object());
        mouth.setPosition(
            Vector3(piece().object().position().x + each.side * player().roadWidth / 2, 0, position().z + 3));
        auto& box = mouth.add<engine::BoxCollider>();
        box.setTrigger(true);
        box.setSize({20, 20, 1});
        mouth.add<TimeTravelStartTrigger>();
        // Cleared so that the wait below sees this mouth's trigger and not the state left by the
        // previous one.
        state().isTimeTravel = false;
        ASSERT_TRUE(runUntil([] { return state().isTimeTravel; }, 2));
        EXPECT_EQ(state().trackId, each.lane) << each.side;
        // Removed at once, or the deep overlap of the old box could act together with the next.
        engine::destroyNow(&mouth);
    }
}

TEST(TravelEntrances, ShowOneThatLeadsElsewhere) {
    auto& run = SceneObject::create("GameControl").add<GameControl>();
    run.setEnabled(false);
    // The country he is in. Without a fixed destination its entrance is not offered, which leaves
    // 0 and 2.
    run.countryId = 1;
    auto& group = SceneObject::create("portal").add<TimeTravelEntranceGroup>();
    for (int32_t country = 0; country < 3; ++country) {
        SceneObject& entrance = SceneObject::create(std::to_string(country), &group.object());
        SceneObject::create("coins", &entrance).add<PickupSpawnGroup>();
        group.entrancesCfg.push_back({{country}, &entrance});
    }
    const auto shown = [&] {
        group.ShowPickupGroups();
        std::string names;
        for (const SceneObject* entrance : group.object().children())
            if (entrance->activeSelf()) names += entrance->name();
        return names;
    };
    std::set<std::string> seen;
    // Fifty draws make it practically certain that both possible entrances turn up.
    for (int i = 0; i < 50; ++i) seen.insert(shown());
    EXPECT_EQ(seen, (std::set<std::string>{"0", "2"}));
    // The list is filled anew at each call: after fifty calls it holds just the group of the
    // entrance shown.
    EXPECT_EQ(group.pickupGroups.size(), 1u);

    // A fixed destination wins over the rule about the present country: 2 means country 1,
    // although he is there already.
    run.timeTravelId = 2; // to country 1
    EXPECT_EQ(shown(), "1");
    run.timeTravelId = 9;
    EXPECT_EQ(shown(), "2") << "the last one serves for all others";
    run.timeTravelId = 0;
    // With the choice open again and each entrance leading to where he is, none is shown and no
    // pickup group remains.
    for (auto& entrance : group.entrancesCfg) entrance.countryIDs = {1};
    EXPECT_EQ(shown(), "");
    EXPECT_TRUE(group.pickupGroups.empty());
}

TEST(TravelEntrances, TogetherLeadToEveryCountry) {
    const SceneObject& portal = clone(*engine::resources::loadTemplate("Build/传送_入口"));
    std::set<int32_t> aims;
    for (const TimeTravelTrigger* entrance : portal.getAllBelow<TimeTravelTrigger>(true))
        aims.insert(entrance->subMapRandomID.begin(), entrance->subMapRandomID.end());
    const SceneObject& roads = clone(*engine::resources::loadTemplate("Managers/GroundManager"));
    std::set<int32_t> countries;
    int32_t id = 0;
    for (const auto& road : roads.get<GroundManager>()->subMapRandoms) {
        if (road->object().name().starts_with("Travel")) countries.insert(id);
        // Counted for each entry, matching or not, because the position in the list is the
        // country's number.
        ++id;
    }
    EXPECT_EQ(countries.size(), 9U);
    // Equality works both ways: an entrance without a road fails as well as a road without an
    // entrance.
    EXPECT_EQ(aims, countries);
}
