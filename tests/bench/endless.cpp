// What the endless road asks for, played as a good player, as a beginner and as one who does nothing:
//     bench_endless [--tell] [--minutes 4] [SEED…]    1 to 10; --tell says where hearts were lost, and what
//     was bare
// A row is whatever hurts and comes at once. Flights, portals, bosses and plays don't count. A runner who
// gets stuck makes it fail.
#include "tests/bench/player.h"

#include "game/modes/special/play_look.h"
#include "game/modes/special/sling_shot_control.h"

#include <cstdio>
#include <map>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace game;

namespace {

bool tells = false;
int32_t minutes = 4;
constexpr float longest = 6, warmUp = 30; // seconds
constexpr size_t steps = 10;              // of 500 units

// Child processes write this into shared memory, so it has to stay plain data: a pointer or a
// string would refer to memory that the parent doesn't have.
struct Result {
    int32_t hits = 0;
    float firstHit = 0, barest = 0; // seconds
    int32_t bare = 0;               // gaps that are too long
    bool isStuck = false;
    std::array<float, steps> time{};
    std::array<int32_t, steps> rows{};
};

// What has come within reach since the last call?
class Rows {
public:
    // Call it in every frame, even if the answer isn't needed, or something still in reach will
    // later look new.
    bool hasNew(int32_t frame) {
        bool isNew = false;
        const auto meet = [&](const SceneObject& thing) {
            const Vector3 way = thing.position() - RunTest::position();
            const float ahead = dot(way, RunTest::player().object().forward());
            // In reach means at most 3 units ahead or behind along his direction, and at most 12
            // away in all, which takes in the lanes beside him.
            if (std::abs(ahead) > 3 || way.length() > 12) return;
            const auto [seen, isFirst] = met_.try_emplace(&thing, frame);
            // A thing counts again after more than 60 frames out of reach. Last seen at frame 110,
            // it is the same at 150 but new at 200. The address is only a key, so a reused object
            // counts anew as well.
            isNew |= isFirst || frame - seen->second > 60;
            seen->second = frame;
        };
        for (const auto& obstacle : present<ObstacleComponent>())
            if (Scout::hurts(*obstacle)) meet(obstacle->object());
        for (const auto& enemy : present<EnemyBase>()) meet(enemy->object());
        return isNew;
    }

private:
    std::map<const SceneObject*, int32_t> met_;
};

// True while what he meets says nothing about the road. The fall after a portal belongs to it
// until his feet are within 5 units of the ground.
bool isElsewhere() {
    const Character& state = RunTest::state();
    const auto plays = SceneObject::findComponents<PlayLook>();
    const auto slings = SceneObject::findComponents<SlingShotControl>();
    const bool isFalling = GroundManager::Instance()->isTimeTravel && RunTest::heightOfFeet() > 5;
    return !Master::IsGameRun() || state.isTimeTravel || isFalling || state.isFly || state.isRainbowFly ||
           Player::isBossAwake() || SceneObject::findComponent<CuterItem>() ||
           std::ranges::any_of(plays, &PlayLook::isOn) ||
           std::ranges::any_of(slings, [](const auto* sling) { return bool(sling->playerTrans); });
}

Result play(uint64_t seed, Who who) {
    engine::files::useFreshPersistentFolder();
    RunTest::knowLessons();
    Player hands;
    hands.who = who;
    hands.beginHere({}, 20, seed);
    Result result;
    Rows rows;
    float time = 0, last = 0, way = 0, moved = 0;
    int32_t hearts = 5;
    for (int32_t i = 0; i < minutes * 3600; ++i, time += RunTest::frameLength) {
        hands.act(i);
        RunTest::frame();
        way += RunTest::player().runDis;
        // Remembers when he last moved or had a reason to stand. Five seconds without either means
        // stuck; exchange() makes sure that it is printed once, and the run goes on.
        if (RunTest::player().runDis > 0.01f || RunTest::player().isStopRun || !Master::IsGameRun())
            moved = time;
        if (time - moved > 5 && !std::exchange(result.isStuck, true))
            std::printf("seed %d is stuck after %.1f s on %s\n", static_cast<int32_t>(seed),
                        static_cast<double>(time), Scout::place().c_str());
        const Ref<Healthy> health = RunTest::state().healthy;
        if (const int32_t now = health->HealthyValue(); now < hearts) {
            if (result.hits == 0) result.firstHit = time;
            // The hearts are filled up after every frame, so the difference is what this frame
            // cost. A drop from 5 to 3 counts as two hits.
            result.hits += hearts - now;
            if (tells && who != Who::Nobody)
                std::printf("seed %d, %s, %.1f s: -%d on %s\n", static_cast<int32_t>(seed),
                            namesOfWho[static_cast<size_t>(who)], static_cast<double>(time), hearts - now,
                            Scout::place().c_str());
        }
        health->setHealthyValue(hearts = 5); // counted, not ended
        if (isElsewhere()) {
            // The gap starts again when he comes back, so a flight of 20 seconds isn't taken for a
            // bare road.
            last = time;
            continue;
        }
        // At 1,700 units he is in step 3. Everything from 4,500 units on falls into the last step,
        // 9.
        const auto step = std::min(static_cast<size_t>(way / 500), steps - 1);
        if (time > warmUp) result.time.at(step) += RunTest::frameLength;
        if (!rows.hasNew(i)) continue;
        const float gap = time - last;
        // last stays at the first thing of the row. With things at 10.0, 10.2 and 10.4 seconds,
        // the second is skipped, but the third is 0.4 after the first and begins a new row.
        if (gap < 0.3f) continue; // one more of the same row
        last = time;
        // The rows of the warm-up aren't counted, but they do move last, so the first gap that
        // counts has the right length.
        if (time < warmUp) continue;
        ++result.rows.at(step);
        result.barest = std::max(result.barest, gap);
        result.bare += gap > longest;
        if (tells && who == Who::Good && gap > longest / 2)
            std::printf("seed %d, %.1f s: %.1f s bare before %s\n", static_cast<int32_t>(seed),
                        static_cast<double>(time), static_cast<double>(gap), Scout::place().c_str());
    }
    return result;
}

// Without rows the whole time stands as one gap, which avoids a division by zero.
double share(float time, int32_t rows) {
    return static_cast<double>(time) / std::max(rows, 1);
}

}

int main(int count, char** words) {
    std::vector<uint64_t> seeds;
    for (int i = 1; i < count; ++i) {
        if (words[i] == std::string_view("--tell"))
            tells = true;
        else if (words[i] == std::string_view("--minutes") && i + 1 < count)
            minutes = engine::parseInt(words[++i], 4);
        else if (words[i] == std::string_view("--content") && i + 1 < count)
            engine::files::setContentFolder(words[++i]);
        else
            seeds.push_back(static_cast<uint64_t>(engine::parseInt(words[i], 1)));
    }
    if (seeds.empty())
        for (uint64_t seed = 1; seed <= 10; ++seed) seeds.push_back(seed);
    if (!std::freopen("/dev/null", "w", stderr)) return 1; // the game's own log
    std::setvbuf(stdout, nullptr, _IOLBF, 0);

    // Each run in a process of its own.
    constexpr size_t tries = 3, atOnce = 3;
    const size_t plays = seeds.size() * tries;
    // Shared between processes, because results written to ordinary memory after a fork would stay
    // in the child's own copy.
    auto* results = static_cast<Result*>(
        mmap(nullptr, plays * sizeof(Result), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    for (size_t i = 0; i < plays; ++i) {
        if (i >= atOnce) wait(nullptr);
        if (fork() > 0) continue;
        // Three places in a row belong to one seed: 4 is the second seed, played by the second
        // kind of player. The cast and the table below both rely on the order good, beginner,
        // nobody.
        results[i] = play(seeds[i / tries], static_cast<Who>(i % tries));
        endRun();
    }
    // The results may be read only after every child has ended.
    while (wait(nullptr) > 0) {
    }

    std::printf("seed  s/row  barest  over %.0f s   hearts: good  beginner  nobody  his first after s\n",
                static_cast<double>(longest));
    Result all;
    std::array<int32_t, tries> hits{};
    for (size_t i = 0; i < plays; i += tries) {
        const Result &good = results[i], &nobody = results[i + 2];
        float time = 0;
        int32_t rows = 0;
        for (size_t step = 0; step < steps; ++step) {
            // Rows and gaps come from the good player alone; the other two add their hearts and
            // whether they got stuck.
            time += good.time.at(step), rows += good.rows.at(step);
            all.time.at(step) += good.time.at(step), all.rows.at(step) += good.rows.at(step);
        }
        for (size_t who = 0; who < tries; ++who) hits.at(who) += results[i + who].hits;
        all.bare += good.bare;
        all.isStuck |= good.isStuck || results[i + 1].isStuck || nobody.isStuck;
        all.barest = std::max(all.barest, good.barest);
        std::printf("%4d  %5.2f  %6.1f  %8d  %13d  %8d  %6d  %17.1f\n",
                    static_cast<int32_t>(seeds[i / tries]), share(time, rows),
                    static_cast<double>(good.barest), good.bare, good.hits, results[i + 1].hits, nobody.hits,
                    static_cast<double>(nobody.firstHit));
    }
    const auto runs = static_cast<double>(seeds.size());
    std::printf(" all         %6.1f  %8d  %13.1f  %8.1f  %6.1f\n\n", static_cast<double>(all.barest),
                all.bare, hits[0] / runs, hits[1] / runs, hits[2] / runs);
    std::printf("from unit  s/row\n");
    for (size_t step = 0; step < steps; ++step)
        if (all.rows.at(step) > 0)
            std::printf("%9d  %5.2f\n", static_cast<int32_t>(step) * 500,
                        share(all.time.at(step), all.rows.at(step)));
    // The exit status is 1 if any run got stuck, whoever played it.
    return all.isStuck;
}
