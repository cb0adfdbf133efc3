// What a good player meets in endless runs, by the templates of obstacles, pickups, enemies and their like:
//     bench_meetings [--minutes 5] [SEED…]    1 to 10
// First what nobody met, then in how many runs each of the others came.
#include "tests/bench/player.h"

#include "engine/resources/resources.h"

#include <cstdio>
#include <set>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace game;

namespace {

constexpr size_t most = 256;
using Met = std::array<bool, most>;

std::vector<std::string> namesOfKinds() {
    std::vector<std::string> kinds;
    for (const char* folder : {"Obstacle", "Props", "Enemies"})
        for (const std::string& path : engine::resources::list(folder, ".xml")) {
            const auto isIn = [&](const char* part) { return path.find(part) != path.npos; };
            if (isIn("/Turns/") || isIn("/Thrown/") || isIn("/Ways/")) continue; // for levels, and no things
            kinds.push_back(path.substr(path.rfind('/') + 1));
        }
    std::ranges::sort(kinds);
    kinds.erase(std::ranges::unique(kinds).begin(), kinds.end());
    kinds.resize(std::min(kinds.size(), most));
    return kinds;
}

// What is near the runner, or has a part that is. Copies have a number behind their name.
bool look(const SceneObject& object, std::set<std::string>& names) {
    const auto& pools = SpawnManager::instance;
    if (!object.isActive() || (pools && &pools->object() == &object)) return false;
    bool isNear = distance(object.position(), RunTest::position()) < 14;
    for (const SceneObject* child : object.children()) isNear |= look(*child, names);
    if (isNear) names.insert(object.name().substr(0, object.name().find('(')));
    return isNear;
}

void play(uint64_t seed, int32_t minutes, const std::vector<std::string>& kinds, Met& met) {
    engine::files::useFreshPersistentFolder();
    RunTest::knowLessons();
    PlayerUtils::Save("FirstCutScene", 1); // the story is told once
    Player hands;
    hands.beginHere({}, 20, seed);
    std::set<std::string> names;
    for (int32_t i = 0; i < minutes * 3600; ++i) {
        hands.act(i);
        RunTest::frame();
        RunTest::state().healthy->setHealthyValue(5);
        if (i % 20 == 0)
            for (const SceneObject* root : SceneObject::roots()) look(*root, names);
    }
    for (size_t kind = 0; kind < kinds.size(); ++kind) met.at(kind) = names.contains(kinds[kind]);
}

}

int main(int count, char** words) {
    int32_t minutes = 5;
    std::vector<uint64_t> seeds;
    for (int i = 1; i < count; ++i)
        if (words[i] == std::string_view("--minutes") && i + 1 < count)
            minutes = engine::parseInt(words[++i], 5);
        else
            seeds.push_back(static_cast<uint64_t>(engine::parseInt(words[i], 1)));
    if (seeds.empty())
        for (uint64_t seed = 1; seed <= 10; ++seed) seeds.push_back(seed);
    const std::vector<std::string> kinds = namesOfKinds();
    if (!std::freopen("/dev/null", "w", stderr)) return 1; // the game's own log

    constexpr size_t atOnce = 3;
    auto* met = static_cast<Met*>(
        mmap(nullptr, seeds.size() * sizeof(Met), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    for (size_t i = 0; i < seeds.size(); ++i) {
        if (i >= atOnce) wait(nullptr);
        if (fork() > 0) continue;
        play(seeds[i], minutes, kinds, met[i]);
        endRun();
    }
    while (wait(nullptr) > 0) {
    }

    for (int64_t runs = 0; runs <= std::ssize(seeds); ++runs) {
        std::string line;
        for (size_t kind = 0; kind < kinds.size(); ++kind)
            if (std::count_if(met, met + seeds.size(), [&](const Met& run) { return run.at(kind); }) == runs)
                line += " " + kinds[kind];
        if (!line.empty()) std::printf("%3d:%s\n", static_cast<int>(runs), line.c_str());
    }
}
