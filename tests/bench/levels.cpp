// Plays levels, as a good player, as a newcomer, as a beginner and as one who does nothing:
//     bench_levels [--hits] [--seed N] [--times N] [LEVEL…]    all of the map; --hits says where hearts were
//     lost
// All have three hearts. The first three play on without them: how often they are hit is how hard the level
// is. A level that the good player loses, that a beginner loses each of three times, or that is won by doing
// nothing makes it fail.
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
#include <span>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace game;

namespace {

// Set by main before it forks, so the children that play the levels inherit it.
bool tellsHits = false;

// Flushes at once, because several children write to the same output and a line still in a buffer
// could be lost when its process ends.
void tell(int32_t level, Who who, int32_t hearts) {
    std::printf("level %d, %s, after %.1f s: -%d on %s\n", level, namesOfWho[static_cast<size_t>(who)],
                DynamicData::RunTime(), hearts, Scout::place().c_str());
    std::fflush(stdout);
}

// Also the limit for hits: at three, a newcomer or beginner counts as having lost, even if he was
// kept running to the end.
constexpr int32_t heartsAtStart = 3;
// The order lays out the results: main takes row % 4 as the player and row / 4 as the level.
constexpr Who players[] = {Who::Good, Who::Newcomer, Who::Beginner, Who::Nobody};

// Plain values without pointers, since a child fills it in memory that the parent reads later. All
// zeros read as a lost play.
struct Result {
    bool isWon = false;
    int32_t type = 0, stars = 0, hits = 0, coins = 0;
    float time = 0, number = 0;
};

// Ends in one of four ways: a results panel, the retreat panel, the death of anyone but the good
// player, or running out of frames. Only the first can set isWon; the others leave the play lost.
Result play(int32_t level, Who who, uint64_t seed) {
    engine::options::set("mode", "level");
    engine::options::set("level", engine::str(level));
    engine::files::useFreshPersistentFolder();
    engine::preferences().setInt("plebTutorial", 0); // he knows the lesson
    Player hands;
    hands.who = who;
    hands.chance.seed(seed);
    hands.beginHere({}, 20, seed);
    Result result;
    result.type = static_cast<int32_t>(LevelModelManager::Instance->type);
    const Ref<Healthy> health = RunTest::state().healthy;
    // Who has more than he needs is hurt as one who has three.
    int32_t hearts = who == Who::Nobody ? heartsAtStart : 5;
    health->setHealthyValue(hearts);
    // 24,000 frames, which is 400 seconds at 60 a second.
    for (int32_t i = 0; i < 60 * 400; ++i) {
        if (isShown(UIHighScore::instance) || isShown(UIGameOver::instance)) {
            const auto row = ModelLevelManager::instance().getModelLevelMessage();
            // The good player has won as soon as a results panel shows, however often he was hit.
            // The others were kept alive by refills, so they also need fewer than three hits.
            result.isWon = who == Who::Good || result.hits < heartsAtStart;
            result.stars = row->star();
            result.number = static_cast<float>(row->number);
            break;
        }
        if (isShown(GameRunShootIntrodution::instance)) GameRunShootIntrodution::instance->OnClose();
        if (isShown(GameRetreatPanel::instance)) break;
        // The good player's death doesn't end the loop; for him it goes on until a panel shows or
        // the frames run out.
        if (RunTest::player().IfDie && who != Who::Good) {
            if (tellsHits && who != Who::Nobody) tell(level, who, 0);
            break;
        }
        hands.act(i);
        RunTest::frame();
        const int32_t now = RunTest::state().healthy->HealthyValue();
        // Counts losses only, so a heart gained never lowers the sum. Going 5, 4, 3, 2 gives three
        // hits.
        result.hits += std::max(hearts - now, 0);
        if (tellsHits && who != Who::Nobody && now < hearts) tell(level, who, hearts - now);
        hearts = now;
        // Sets hearts along with the real value. Otherwise the next frame would compare with the
        // old count and miss a loss.
        if (who != Who::Nobody && now < 3)
            RunTest::state().healthy->setHealthyValue(hearts = 5); // counted, not ended
        // Keeps the last time at which the run was still going.
        if (Master::IsGameRun()) result.time = DynamicData::RunTime();
        // Until a results panel shows, the number follows the goal, so a lost play still tells how
        // far it came.
        if (const auto goal = LevelModelManager::Instance; goal && !result.isWon)
            result.number = goal->showNum;
    }
    result.coins = GameDataManager::getVali(G_DataType::Coin_Collection);
    return result;
}

}

int main(int count, char** words) {
    std::vector<int32_t> levels;
    uint64_t seed = 3;
    size_t times = 3;
    for (int i = 1; i < count; ++i) {
        if (words[i] == std::string_view("--hits"))
            tellsHits = true;
        else if (words[i] == std::string_view("--seed") && i + 1 < count)
            seed = static_cast<uint64_t>(engine::parseInt(words[++i], 3));
        else if (words[i] == std::string_view("--times") && i + 1 < count)
            times = static_cast<size_t>(std::max(engine::parseInt(words[++i], 3), 1));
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

    // Each play in a process of its own: panels live as long as the game.
    constexpr size_t atOnce = 3;
    const size_t rows = levels.size() * std::size(players), plays = rows * times;
    // Shared, so that what the children write reaches the parent; ordinary memory would be copied
    // at the fork. It starts as zeros, so a child that dies early leaves a lost play.
    auto* results = static_cast<Result*>(
        mmap(nullptr, plays * sizeof(Result), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    for (size_t i = 0; i < plays; ++i) {
        // From the fourth play on, waits for one child to end before starting the next, so no more
        // than three run together.
        if (i >= atOnce) wait(nullptr);
        if (fork() > 0) continue;
        // Repeats vary fastest, then players, then levels. With three times and seed 3, play 17 is
        // row 5: the second level, the newcomer, seed 5.
        results[i] = play(levels[i / times / std::size(players)], players[i / times % std::size(players)],
                          seed + i % times);
        // The child must end here. If it came back, it would go on with the loop and fork plays of
        // its own.
        endRun();
    }
    // The results are complete only when no child is left, which wait tells by returning -1.
    while (wait(nullptr) > 0) {
    }

    std::printf("level type        who   time  hits   won  result and stars of each\n");
    int failures = 0;
    for (size_t row = 0; row < rows; ++row) {
        const Who who = players[row % std::size(players)];
        const std::span<const Result> all(results + row * times, times);
        float time = 0, hits = 0;
        size_t won = 0;
        std::string each;
        for (const Result& result : all) {
            time += result.time;
            hits += static_cast<float>(result.hits);
            won += result.isWon;
            each += engine::str("  ", engine::roundToInt(result.number),
                                result.isWon ? engine::str(" *", result.stars) : " lost");
        }
        const auto count = static_cast<float>(times);
        // The good player must win every time and nobody never. A beginner is judged only from
        // three plays on, and a newcomer's row can't fail.
        const bool isWrong = who == Who::Good     ? won < times
                             : who == Who::Nobody ? won > 0
                                                  : who == Who::Beginner && won == 0 && times >= 3;
        failures += isWrong;
        std::printf("%5d %4d %10s %6.1f %5.1f %3zu/%zu%s%s\n", levels[row / std::size(players)], all[0].type,
                    namesOfWho[static_cast<size_t>(who)], static_cast<double>(time / count),
                    static_cast<double>(hits / count), won, times, each.c_str(), isWrong ? "  WRONG" : "");
    }
    // Gives 0 or 1 and not the count, because an exit status keeps only eight bits and 256
    // failures would look like none.
    return failures > 0;
}
