/*
 * Builds a boss by hand and gives tests the means to make him throw and to measure where things
 * land. SetUp() begins a run and links manager, lesson and boss; a derived fixture must call it
 * before it uses any of them. Since the boss's components are disabled, he stays where runAhead()
 * put him, and nothing is thrown until a test asks for it.
 */
#pragma once

#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/bosses/running/throws/enemy_throw_from_boss.h"
#include "tests/game/run/run_test.h"

#include "engine/physics/collider.h"

// A boss that only throws, so far ahead of the runner, on an empty and straight road.
struct Throws : RunTest {
    static constexpr float lead = 60;

    void SetUp() override {
        begin({6});
        frames(30);
        manager = &engine::SceneObject::create("PlebManager").add<game::PlebManager>();
        lesson = &manager->object().add<game::PlebTutorial>();
        // Without this the lesson would take part in the throws; the test of the lesson sets it
        // again.
        lesson->IsFirst = false;
        manager->tutorial = lesson;
        engine::SceneObject& object = engine::SceneObject::create("Boss");
        // The object stays inactive until its components are linked and their fields set.
        object.setActive(false);
        object.add<engine::BoxCollider>();
        boss = &object.add<game::PlebControl>();
        boss->setEnabled(false); // the test calls its steps
        boss->character = &object.add<game::Character>();
        boss->character->setEnabled(false);
        boss->running = &object.add<game::Running>();
        boss->running->setEnabled(false);
        boss->running->character = boss->character;
        boss->m_transformStartThrow = &engine::SceneObject::create("Hand", &object);
        boss->m_transformStartThrow->setLocalPosition({0, 3, 0});
        boss->roadWidth = 3;
        boss->m_HP = 100;
        object.setActive(true);
        runAhead();
    }
    void runAhead() {
        // Works on a copy, so moving it ahead leaves the runner's own track info where it is.
        // Tests call this again once the runner has used up the lead.
        boss->playerTrackInfo = std::make_shared<game::EnemyTrackInfo>(*player().playerTrackInfo);
        boss->MoveForward(*boss->playerTrackInfo, lead);
        boss->object().setPosition(boss->playerTrackInfo->GetCurrentPosition());
        // Read after the move, so it is the road's direction where the boss stands.
        forward = boss->playerTrackInfo->moveDir;
    }

    // A schedule's entry with things that fly for half a second and run back at 10.
    game::BossCallInterval entry(float interval, std::vector<game::CommonBossThrowTrackData> things,
                                 game::TypeTurn turn = game::TypeTurn::No) {
        // The entry refers to this component instead of holding the data, so the data gets a scene
        // object of its own to live on.
        auto& data = engine::SceneObject::create("Throw").add<game::CommonBossThrowData>();
        data.trackData = std::move(things);
        data.turnType = turn;
        return {&data, interval};
    }
    // Distances count from the boss and are negative towards the runner: with a lead of 60, -20
    // lands 40 ahead of the runner.
    static game::CommonBossThrowTrackData thing(game::CommonBossThrowType type, float distance = -20) {
        game::CommonBossThrowTrackData data;
        data.throwType = type;
        data.distance = distance;
        data.runSpeed = 10;
        data.duration = 0.5f;
        return data;
    }
    // Throws at once, past the schedule. The result is dereferenced, so the data must yield a
    // thing.
    game::EnemyThrowFromBoss& hurl(const game::CommonBossThrowTrackData& data) {
        return *boss->CreateObstacle1(data);
    }
    // Right of the road's middle.
    float aside(engine::Vector3 place) const {
        // Measured from the start of the boss's track and projected on the road's right side, so
        // on a straight road a whole lane has one value: 3 for lane 1, -3 for lane -1.
        const engine::Vector3 way = place - boss->playerTrackInfo->start;
        return dot(way, engine::Quaternion::lookRotation(forward) * engine::Vector3::right());
    }
    float ahead(engine::Vector3 place) const { return dot(place - boss->object().position(), forward); }

    engine::Ref<game::PlebManager> manager;
    engine::Ref<game::PlebTutorial> lesson;
    engine::Ref<game::PlebControl> boss;
    engine::Vector3 forward;
};
