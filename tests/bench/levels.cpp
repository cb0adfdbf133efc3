// Plays levels, as a good player, as a beginner and as one who does nothing:
//     bench_levels [--hits] [--seed N] [LEVEL…]    all of the map; --hits says where the first two were hit
// A level that the good player loses, or that is won by doing nothing, makes it fail.
#include "game/bosses/road/boss_ctrl.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_shoot_introdution.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "game/modes/fishing/fish_pool.h"
#include "game/modes/special/cuter_item.h"
#include "game/modes/prop_race/race_money.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/prop_spawn.h"
#include "game/run/player/player_date.h"
#include "game/run/props/base_buff_prop.h"
#include "game/run/rules/running_level.h"
#include "tests/game/bosses/fight/choice.h"
#include "tests/game/bosses/road/steering.h"
#include "tests/game/bosses/running/throws/reader.h"
#include "tests/game/run/scout.h"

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
using engine::Key;
using engine::SceneObject;
using engine::Vector3;

namespace {

enum class Who { Good, Beginner, Nobody };
constexpr const char* names[] = {"good", "beginner", "nobody"};

struct Player : RunTest {
    void TestBody() override {}

    Who who = Who::Good;
    Scout scout{worth}, dreamer{[](int32_t) { return 0.0f; }};
    BossSteering againstBoss;
    Reader againstRunner;
    engine::RandomSource chance{7};
    int32_t rest = 0, propSince = 0;

    // Which lane holds most of what the level asks for.
    static float worth(int32_t side) {
        float sum = 0;
        const auto judge = [&](const SceneObject& thing, float value) {
            if (Scout::isIn(side, thing)) sum += value;
        };
        const bool wantsTime = runningLevel::is(LevelType::RunTime);
        const bool isChase = runningLevel::is(LevelType::CatchNPC);
        for (const auto* coin : SceneObject::findComponents<PickupSpawn>())
            judge(coin->object(), runningLevel::asksFor(LevelType::GetPickup, coin->spawnID) ? 20.0f : 1.0f);
        for (const auto* prop : SceneObject::findComponents<PropSpawn>()) judge(prop->object(), 15);
        for (const auto* box : SceneObject::findComponents<BaseBuffProp>())
            if (!box->isTriggerd && (box->isReward || !player().characterData->buffInfo))
                judge(box->object(), box->isReward ? 60 : 15);
        for (const auto* obstacle : SceneObject::findComponents<ObstacleComponent>()) {
            const TriggerResult result = obstacle->triggerResult;
            if (runningLevel::asksFor(LevelType::GetObstacle, obstacle->obstacleID)) judge(obstacle->object(), 25);
            if (result == TriggerResult::加速) judge(obstacle->object(), wantsTime ? -30.0f : isChase ? 40.0f : 3.0f);
            if (result == TriggerResult::减速) judge(obstacle->object(), wantsTime ? 30.0f : -10.0f);
        }
        return sum;
    }

    Key walk(int32_t frame) {
        if (who == Who::Good) return scout.decide(frame);
        // He sees what is in the way, and now and then he dreams for a moment.
        if (frame < rest) return Key::None;
        if (chance.value() < 0.004f) rest = frame + 45;
        return dreamer.decide(frame);
    }

    const engine::Collider* foe() const {
        if (BossControl::instance)
            if (const engine::Collider* target = choose()) return target;
        const engine::Collider* found = nullptr;
        float best = player().isStopRun ? 90 : 26; // a lesson holds him early
        for (const EnemyBase* enemy : SceneObject::findComponents<EnemyBase>()) {
            const float away = distance(enemy->object().position(), position());
            if (away >= best || !enemy->slideCollider || !enemy->slideCollider->isEnabled()) continue;
            best = away;
            found = enemy->slideCollider.get();
        }
        return found;
    }

    void fish(int32_t frame) {
        const auto pool = SceneObject::findComponent<FishPool>();
        const engine::Vector2 target = pool ? pool->Target() : engine::Vector2();
        if (frame < rest || target.length() == 0) return;
        rest = frame + (who == Who::Good ? 20 : 45);
        const float slip = who == Who::Good ? 0 : 110; // he only looks where they are
        pool->Shoot(target + engine::Vector2(chance.range(-slip, slip), chance.range(-slip, slip)));
    }

    void slice(const CuterItem& fruit, int32_t frame) {
        if (!fruit.isCanCut || frame < rest) return;
        rest = frame + (who == Who::Good ? 8 : 34);
        Fight::cut(*fruit.object().get<engine::Collider>());
    }

    // A good racer soon, a beginner when he has found the button. Where the road pays there is always a missile.
    bool usesProp(int32_t frame) {
        if (!runningLevel::is(LevelType::BuffPropMatch)) return false;
        if (!player().characterData->buffInfo && !raceMoney::isPaid()) propSince = frame;
        if (frame - propSince < (who == Who::Good ? 20 : 120)) return false;
        propSince = frame;
        return true;
    }

    void act(int32_t frame) {
        if (who == Who::Nobody) return;
        if (runningLevel::isEnemyLevel()) { // also while a lesson holds him
            if (frame < rest) return;
            rest = frame + (who == Who::Good ? 8 : 34);
            if (const engine::Collider* target = foe()) Fight::cut(*target);
            return;
        }
        if (!Master::IsGameRun()) return;
        if (runningLevel::is(LevelType::Fish)) return fish(frame);
        if (const auto fruit = SceneObject::findComponent<CuterItem>()) return slice(*fruit, frame);
        if (usesProp(frame)) return press(Key::Space);
        Key key = Key::None;
        if (SceneObject::findComponent<BossCtrl>())
            key = againstBoss.decide(frame);
        else if (PlebManager::Instance() && !PlebManager::Instance()->plebList.empty())
            key = againstRunner.decide();
        else
            key = walk(frame);
        if (key != Key::None) press(key);
    }
};

bool tellsHits = false;
uint64_t seed = 3;

void tell(int32_t level, Who who, int32_t hearts) {
    std::printf("level %d, %s, after %.1f s: -%d on %s\n", level, names[static_cast<size_t>(who)],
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
        std::printf("%5d %4d %10s %6.1f %5d %5d %9.0f  %s%s\n", levels[i / tries], result.type, names[i % tries],
                    static_cast<double>(result.time), result.hits, result.coins,
                    static_cast<double>(result.number),
                    result.isWon ? engine::str(result.stars).c_str() : "lost", isWrong ? "  WRONG" : "");
    }
    return failures > 0;
}
