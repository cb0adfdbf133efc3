// Plays levels, as a good player, as a beginner and as one who does nothing:
//     bench_levels [--hits] [--seed N] [LEVEL…]    all of the map; --hits says where the first two were hit
// A level that the good player loses, or that is won by doing nothing, makes it fail.
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_shoot_introdution.h"
#include "game/levels/table/model_level_message.h"
#include "tests/bench/player.h"

#include "engine/base/log.h"
#include "engine/base/options.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/resources/record_xml.h"

#include <cstdio>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace game;

namespace {

bool tellsHits = false;
uint64_t seed = 3;

void tell(int32_t level, Who who, int32_t hearts) {
    std::printf("level %d, %s, after %.1f s: -%d on %s\n", level, namesOfWho[static_cast<size_t>(who)],
                DynamicData::RunTime(), hearts, Scout::place().c_str());
    std::fflush(stdout);
}

bool isShown(const auto& panel) {
    return panel && panel->object().isActive();
}

struct Result {
    bool isWon = false;
    int32_t type = 0, stars = 0, hits = 0, coins = 0;
    float time = 0, number = 0;
};

Result play(int32_t level, Who who) {
    engine::options::set("mode", "level");
    engine::options::set("level", engine::str(level));
    engine::files::useFreshPersistentFolder();
    engine::preferences().setInt("plebTutorial", 0); // he knows the lesson
    Player hands;
    hands.who = who;
    hands.beginHere({}, 20, seed);
    Result result;
    result.type = static_cast<int32_t>(LevelModelManager::Instance->type);
    int32_t hearts = RunTest::state().healthy->HealthyValue();
    for (int32_t i = 0; i < 60 * 400; ++i) {
        if (isShown(UIHighScore::instance) || isShown(UIGameOver::instance)) {
            const auto row = ModelLevelManager::instance().getModelLevelMessage();
            result.isWon = true;
            result.stars = row->star();
            result.number = static_cast<float>(row->number);
            break;
        }
        if (isShown(GameRunShootIntrodution::instance)) GameRunShootIntrodution::instance->OnClose();
        if (isShown(GameRetreatPanel::instance)) break;
        if (RunTest::player().IfDie && who != Who::Good) break;
        hands.act(i);
        RunTest::frame();
        const Ref<Healthy> health = RunTest::state().healthy;
        const int32_t now = health->HealthyValue();
        result.hits += std::max(hearts - now, 0);
        if (tellsHits && who != Who::Nobody && now < hearts) tell(level, who, hearts - now);
        if (who == Who::Good && now < 3) health->setHealthyValue(hearts = 5); // counted, not ended
        else hearts = now;
        if (Master::IsGameRun()) result.time = DynamicData::RunTime();
        if (const auto goal = LevelModelManager::Instance; goal && !result.isWon) result.number = goal->showNum;
    }
    result.coins = GameDataManager::getVali(G_DataType::Coin_Collection);
    return result;
}

}

int main(int count, char** words) {
    std::vector<int32_t> levels;
    for (int i = 1; i < count; ++i) {
        if (words[i] == std::string_view("--hits"))
            tellsHits = true;
        else if (words[i] == std::string_view("--seed") && i + 1 < count)
            seed = static_cast<uint64_t>(engine::parseInt(words[++i], 3));
        else if (words[i] == std::string_view("--content") && i + 1 < count)
            engine::files::setContentFolder(words[++i]);
        else
            levels.push_back(engine::parseInt(words[i], 0));
    }
    if (levels.empty()) {
        std::vector<ModelLevelMessage> rows;
        const auto table = engine::resources::load<engine::TextFile>("data/ModelLevelData");
        if (table) engine::readXml(table->text(), rows, nullptr);
        for (const ModelLevelMessage& row : rows)
            if (row.levelID < 500) levels.push_back(row.levelID);
    }
    if (!std::freopen("/dev/null", "w", stderr)) return 1; // the game's own log

    // Each try in a process of its own: panels live as long as the game.
    constexpr size_t tries = 3, atOnce = 4;
    const size_t plays = levels.size() * tries;
    auto* results = static_cast<Result*>(mmap(nullptr, plays * sizeof(Result), PROT_READ | PROT_WRITE,
                                              MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    for (size_t i = 0; i < plays; ++i) {
        if (i >= atOnce) wait(nullptr);
        if (fork() > 0) continue;
        results[i] = play(levels[i / tries], static_cast<Who>(i % tries));
        _exit(0);
    }
    while (wait(nullptr) > 0) {}

    std::printf("level type        who   time  hits coins    result  stars\n");
    int failures = 0;
    for (size_t i = 0; i < plays; ++i) {
        const Result& result = results[i];
        const auto who = static_cast<Who>(i % tries);
        const bool isWrong = result.isWon ? who == Who::Nobody : who == Who::Good;
        failures += isWrong;
        std::printf("%5d %4d %10s %6.1f %5d %5d %9.0f  %s%s\n", levels[i / tries], result.type, namesOfWho[i % tries],
                    static_cast<double>(result.time), result.hits, result.coins,
                    static_cast<double>(result.number),
                    result.isWon ? engine::str(result.stars).c_str() : "lost", isWrong ? "  WRONG" : "");
    }
    return failures > 0;
}
