/*
 * Runs the shooting of nets at fish, frame by frame. onFrame moves the fish, then the nets, and
 * only in stage Fishes sends new fish, runs down the clocks and repeats the shot of a held finger.
 * A shot that can't be paid turns the stage to Asks, and from there GoOn leads back to Fishes or
 * Finish to Over. Coins are kept in GameDataManager, while prices, net numbers and the look of a
 * frenzy come from display. Begin has to come first, since it loads the models that fish are
 * cloned from.
 */
#include "game/modes/fishing/fish_pool.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fishing/fish_miss.h"
#include "game/modes/fishing/game_fish_continue_ui.h"
#include "game/modes/fishing/game_run_fish_ui.h"
#include "game/modes/fishing/pool_fish.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"

#include "engine/base/random.h"
#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE(FishPool, Component,
         FIELDS(display, view, fishes, shots, gun, bullet, missed, purse, fishCount, seconds, gap, shoalTime,
                goldTime, streakForFrenzy, shotGap, netRadius) FIELDS(streak, fishLeft, timeLeft)
             METHODS(Shoot, Begin, Finish, isOn, Target))

bool FishPool::isTimed() {
    // Level -1 marks a run against the clock: there timeLeft ends it, and fishLeft doesn't stop
    // new fish.
    return GameDataManager::getVali(G_DataType::Game_Level) == -1;
}

void FishPool::onWake() {
    if (const auto canvas = object().get<engine::Canvas>()) canvas->camera = GameRunUI::UICamera();
}

void FishPool::onEnabled() {
    GameEventDispatcher::addListener(GameContinueFish::Tag, {this, &FishPool::OnContinue});
}
void FishPool::onDisabled() {
    GameEventDispatcher::removeListener(GameContinueFish::Tag, {this, &FishPool::OnContinue});
}

// ---------------------------------------------------------------- from the first fish to the last

bool FishPool::isOn() const {
    // False in stage Asks too, so Shoot does nothing while the question is pending.
    return stage_ == Stage::Fishes && Master::IsGameRun();
}

// Its display is there: nobody talks any more.
bool FishPool::isRunOn() const {
    const Ref<GameRunUI> run = GameRunUI::instance;
    return Master::IsGameRun() && run && run->object().isActive();
}

void FishPool::Begin() {
    Clear();
    // Loaded once and kept for later rounds.
    if (models_.size() == 0) models_ = FishManager::instance().loadModels();
    FishManager::instance().clearFishData();
    const int32_t coins = GameDataManager::getVali(G_DataType::Coin_Collection);
    // Only fills up: with a purse of 104, 30 coins get 74 more and 200 stay 200.
    if (coins < purse) GameDataManager::addVal(G_DataType::Coin_Collection, purse - coins);
    GameDataManager::setVal(G_DataType::Collect_Item, 0);
    view->setActive(true);
    display->Show();
    const Ref<FishCountManager> counts = FishCountManager::instance;
    const bool hasShoal = counts ? counts->game_isShoalOfFish() : FishManager::game_isShoalOfFish();
    // 0 means no shoal, as SendFish counts down only what is above 0.
    untilShoal_ = hasShoal ? shoalTime : 0;
    fishLeft = fishCount;
    timeLeft = seconds;
    streak = 0;
    nextFish_ = nextShot_ = frenzy_ = gold_ = 0;
    finger_ = -1;
    stage_ = Stage::Fishes;
    // These four aren't taken from fishLeft, so a level with a fishCount of 75 sends up to 79
    // fish, the shoal not counted.
    for (const float start : {620.0f, 480.0f, 330.0f, 180.0f})
        AddFish(DrawKind(), engine::random::range(-260.0f, 340.0f), engine::random::value() < 0.5f, -start);
}

void FishPool::Finish() {
    // Lets the result come only once per round, whoever calls.
    if (stage_ == Stage::Over || stage_ == Stage::Waits) return;
    stage_ = Stage::Over;
    // Otherwise the question could still open after the end.
    stopRoutines("AskToContinue");
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    // A level leaves its result to the level manager; a timed run pauses and shows the game over
    // panel itself.
    if (!isTimed() && level) return level->OnLevelComplete(1);
    Master::setGameState(GameState::Pause);
    GameRunUI::Hide();
    UIGameOver::Show();
}

void FishPool::Clear() {
    for (const Ref<PoolFish>& fish : fish_)
        if (fish) destroy(&fish->object());
    for (const Net& net : nets_)
        if (net.object) destroy(net.object.get());
    fish_.clear();
    nets_.clear();
}

void FishPool::onFrame() {
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    // After the end a new round begins by itself once the run display is up and the game runs, but
    // not while the level still counts as complete.
    const bool isAgain = stage_ == Stage::Over && !(level && level->isComplete);
    if ((stage_ == Stage::Waits || isAgain) && isRunOn()) Begin();
    // The result has a stage of its own behind it.
    if (stage_ == Stage::Over && !(GameRunUI::instance && GameRunUI::instance->object().isActive())) {
        view->setActive(false);
        display->object().setActive(false);
    }
    // Stage Asks gets past this line, so fish swim on and nets still catch while the question is
    // pending; the later stage check holds back new fish and the clocks.
    if (!Master::IsGameRun() || stage_ == Stage::Waits) return;
    const float dt = engine::frame::delta();
    // Walks a copy, because Remove takes fish out of fish_.
    for (const Ref<PoolFish>& fish : std::vector(fish_)) {
        fish->Swim(dt);
        if (fish->isGone()) Remove(*fish);
    }
    // After the fish have swum, so that nets are measured against this frame's places.
    MoveNets(dt);
    if (stage_ != Stage::Fishes) return;
    SendFish(dt);
    PassTime(dt);
    nextShot_ -= dt;
    if (finger_ >= 0) ShootAtFinger();
}

void FishPool::PassTime(float dt) {
    // True only in the frame that crosses zero: 0.01 left with a dt of 0.016 gives true, and the
    // next call finds a value below 0 and gives false. A clock at 0 is off.
    const auto runsOut = [dt](float& left) {
        if (left <= 0) return false;
        left -= dt;
        return left <= 0;
    };
    // The end of gold hides the frenzy look as well, so the frenzy clock must go with it.
    if (runsOut(gold_)) {
        display->game_showUpgradeTips(false);
        frenzy_ = 0;
    }
    // Gold uses the same frenzy look, so a frenzy that ends under it must not switch that off.
    if (runsOut(frenzy_) && gold_ <= 0) display->game_fishCrazyStop();
    if (isTimed()) {
        timeLeft = std::max(0.0f, timeLeft - dt);
        display->ShowTime(timeLeft);
        if (timeLeft <= 0) Finish();
        return;
    }
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    // A level waits until the last fish has left and the last net has opened, as both may still
    // bring coins.
    if (fishLeft <= 0 && fish_.empty() && nets_.empty() && level) Finish();
}

// ---------------------------------------------------------------- fish

int32_t FishPool::DrawKind() const {
    // The better they are, the rarer.
    const auto kinds = FishManager::instance().getFishConfigList();
    // Draws by weight 1 / (Quality + 1). Qualities 0, 1 and 3 weigh 1, 0.5 and 0.25, in all 1.75;
    // a random 0.8 makes the draw 1.4, the first leaves 0.4, the second brings it below 0 and is
    // chosen.
    const auto weight = [](const FishManager::Fish& kind) {
        return 1.0f / static_cast<float>(kind->Quality + 1);
    };
    float sum = 0;
    for (const auto& kind : kinds) sum += weight(kind);
    float draw = engine::random::value() * sum;
    for (const auto& kind : kinds)
        if ((draw -= weight(kind)) <= 0) return kind->fishID;
    // Rounding may leave a little above 0 after the last kind; then the first one is taken, or 0
    // if there are no kinds.
    return kinds.empty() ? 0 : kinds.front()->fishID;
}

PoolFish* FishPool::AddFish(int32_t fishID, float height, bool toRight, float start) {
    // A kind without a model gives nullptr, which callers must expect.
    const ModelGamePoor* model = models_.find(fishID);
    if (!model || !model->obj) return nullptr;
    PoolFish& fish = *clone(*model->obj, fishes.get()).get<PoolFish>();
    fish.fishID = fishID;
    fish.speed *= engine::random::range(0.85f, 1.25f);
    fish.Enter(480, height, toRight, start);
    fish_.emplace_back(&fish);
    return &fish;
}

void FishPool::SendFish(float dt) {
    // Reaches SendShoal once per round: after crossing zero the first test fails.
    if (untilShoal_ > 0 && (untilShoal_ -= dt) <= 0) SendShoal();
    nextFish_ -= dt;
    if (nextFish_ > 0 || (!isTimed() && fishLeft <= 0)) return;
    // A gap of 0.9 gives waits of 0.63 to 1.17 seconds.
    nextFish_ = gap * engine::random::range(0.7f, 1.3f);
    --fishLeft;
    AddFish(DrawKind(), engine::random::range(-280.0f, 360.0f), engine::random::value() < 0.5f, 0);
}

// All nine share one kind and one direction, so that they cross as a group.
void FishPool::SendShoal() {
    const int32_t kind = engine::random::range(1, 3);
    const bool toRight = engine::random::value() < 0.5f;
    const float middle = engine::random::range(-100.0f, 200.0f);
    // Three rows of three: i % 3 gives the lane at -95, 0 or 95 from the middle, i / 3 the row,
    // 135 apart, and the outer lanes get 60 more. So i = 5 has height middle + 95 and start 195.
    // The speed is set after AddFish to replace its random one, or the group would drift apart.
    for (int i = 0; i < 9; ++i)
        if (PoolFish* fish = AddFish(kind, middle + static_cast<float>(i % 3 - 1) * 95, toRight,
                                     static_cast<float>(i / 3) * 135 + (i % 3 == 1 ? 0.0f : 60.0f)))
            fish->speed = 120;
}

// Changes fish_, so whoever calls it from a loop must walk a copy, as onFrame and Open do.
void FishPool::Remove(PoolFish& fish) {
    std::erase(fish_, Ref<PoolFish>(&fish));
    destroy(&fish.object());
}

// ---------------------------------------------------------------- shots

void FishPool::pointerDown(const engine::Pointer& pointer) {
    // The newest finger takes over. Only its id is kept and its place is looked up each frame, so
    // the aim follows a finger that moves.
    finger_ = pointer.id;
    ShootAtFinger();
}

// Goes on while it is held.
void FishPool::ShootAtFinger() {
    const auto& touches = engine::input::touches();
    const auto touch = std::ranges::find(touches, finger_, &engine::Touch::id);
    Vector2 place;
    if (touch != touches.end() && engine::toRectangle(*view, touch->position, place)) Shoot(place);
}

void FishPool::Shoot(Vector2 at) {
    if (!isOn() || nextShot_ > 0) return;
    // Set before the coins are asked for, so a refused shot uses up the wait too. shotGap is the
    // shortest wait, however quick the display's interval.
    nextShot_ = std::max(shotGap, display->game_getBulletInterval());
    // This call also takes the coins, so it must be made just once per shot; the whole fan of nets
    // costs one price.
    if (!display->game_isEnableShoot()) return RunOut();
    const Vector3 muzzle = gun->localPosition();
    const Vector2 from{muzzle.x, muzzle.y}, way = at - from;
    // 0 points up and a positive angle turns left: a way of (100, 100) gives -45 degrees. Raising
    // way.y to at least 1 keeps the gun from turning below level, while the nets still fly along
    // the true way.
    const float aim = std::atan2(-way.x, std::max(way.y, 1.0f)) / engine::degreesToRadians;
    gun->setLocalRotation(Quaternion::euler({0, 0, aim}));
    const int32_t count = std::max(1, display->game_getBulletNumber());
    for (int32_t i = 0; i < count; ++i) {
        // Spreads the nets evenly about the aim: with 10 degrees between them, three turn by -10,
        // 0 and 10, two by -5 and 5.
        const float turn = (static_cast<float>(i) - static_cast<float>(count - 1) * 0.5f) *
                           static_cast<float>(display->game_getBulletAngles());
        const Vector3 to = Quaternion::euler({0, 0, turn}) * Vector3(way.x, way.y, 0);
        Net net{.object = &clone(*bullet, shots.get()), .place = from, .left = way.length()};
        // Makes the way one unit long, so MoveNets can multiply it by a distance. The 1 avoids
        // dividing by zero when the aim is the muzzle itself; such a net opens on its first move.
        net.way = Vector2(to.x, to.y) * (1 / std::max(1.0f, way.length()));
        net.object->setActive(true);
        net.object->setLocalPosition(muzzle);
        nets_.push_back(net);
    }
}

// A net opens at the first fish it meets, or where it was aimed.
void FishPool::MoveNets(float dt) {
    // A bullet speed of 3 gives 1080 units a second, or 18 in a frame of 1/60.
    const float speed = 900 + 60 * static_cast<float>(display->game_getBulletSpeed());
    std::vector<Vector2> opened;
    for (Net& net : nets_) {
        // Cut to what is left, so a net never flies past its aim.
        const float step = std::min(net.left, speed * dt);
        net.place = net.place + net.way * step;
        net.left -= step;
        net.object->setLocalPosition({net.place.x, net.place.y, 0});
        // In flight only the fish's own radius counts; netRadius is added once the net opens.
        const bool isMet = std::ranges::any_of(fish_, [&](const Ref<PoolFish>& fish) {
            return (fish->place() - net.place).length() < fish->radius;
        });
        if (!isMet && net.left > 0) continue;
        // Opened after the loop, so that all nets of this frame meet the same fish before any is
        // taken out.
        opened.push_back(net.place);
        destroy(net.object.get());
        net.object = nullptr;
    }
    // An empty object marks a net that has opened.
    std::erase_if(nets_, [](const Net& net) { return !net.object; });
    for (const Vector2 place : opened) Open(place);
}

void FishPool::Open(Vector2 place) {
    bool hasCaught = false;
    // A copy again, since Take removes the fish.
    for (const Ref<PoolFish>& fish : std::vector(fish_)) {
        // With a netRadius of 62, a fish of radius 40 is reached up to 102 away.
        if ((fish->place() - place).length() > netRadius + fish->radius) continue;
        const auto kind = FishManager::instance().getFishConfigByFishID(fish->fishID);
        const Vector3 screen = GameRunUI::UICamera()->worldToScreen(fish->object().position());
        // One coin is shown for every 8 paid, from 1 to 12: 4 coins show 1, 50 show 6 and 200 show
        // 12.
        const int32_t shown = kind ? std::clamp(display->game_getcoinNumber(*kind) / 8, 1, 12) : 0;
        if (kind && display->game_catchFish(fish->fishID, screen.x, screen.y, screen.z, shown, true)) {
            hasCaught = true;
            Take(*fish, *kind);
        } else {
            // Within reach but not caught, or of no known kind.
            fish->Flee();
        }
    }
    // One catch saves the streak, even if other fish got away from the same net.
    if (hasCaught) return;
    streak = 0;
    SceneObject& mark = clone(*missed, shots.get());
    mark.setActive(true);
    mark.get<FishMiss>()->init(place.x, place.y, 0);
}

namespace {

// The last one that was recorded.
void measure(const FishConfig& kind) {
    const FishManager::FishList* caught = FishManager::instance().getFishDataListByItemID(kind.itemID);
    if (!caught || caught->empty()) return;
    // One draw serves both, so a long fish is also a heavy one: 0.5 with lengths 10 to 20 and
    // weights 2 to 6 gives 15 and 4. It is written to the last entry, so the catch must be
    // recorded before Take runs.
    const float size = engine::random::value();
    caught->back()->length = engine::lerp(kind.lengthMin, kind.lengthMax, size);
    caught->back()->weight = engine::lerp(kind.weightMin, kind.weightMax, size);
}

}

void FishPool::Take(PoolFish& fish, const FishConfig& kind) {
    measure(kind);
    const int32_t coins = display->game_getcoinNumber(kind);
    GameDataManager::addVal(G_DataType::Coin_Collection, coins);
    DynamicData::setRunScore(DynamicData::RunScore() + static_cast<float>(coins));
    if (const Ref<LevelModelManager> level = LevelModelManager::Instance)
        level->AddTargetProgress(LevelType::Fish, level->targetID == kind.fishID ? kind.fishID : 0);
    // The number shown has its own source and may differ from the coins paid.
    display->ShowNumberFlying(display->game_getCoinNumberShow(kind), fish.object().position());
    constexpr int32_t best = 5;
    // A fish of quality 5 or more starts gold, or sets its clock back to full, and leaves the
    // streak as it is. Others add one per fish, not per net, so one net may add several.
    if (kind.Quality >= best) {
        gold_ = goldTime;
        display->game_showUpgradeTips(true);
    } else if (++streak >= streakForFrenzy) {
        streak = 0;
        // Replaces what was left of a frenzy rather than adding to it.
        frenzy_ = std::max(5.0f, display->game_getBullectCrazyTime());
        display->game_fishCrazyStart();
    }
    Remove(fish);
}

// Picks the fish nearest to the muzzle among those no more than 300 to either side of the middle.
Vector2 FishPool::Target() const {
    const Vector3 muzzle = gun->localPosition();
    const Vector2 from{muzzle.x, muzzle.y};
    Vector2 best;
    float nearest = 1e9f;
    for (const Ref<PoolFish>& fish : fish_) {
        const Vector2 place = fish->place();
        const float away = (place - from).length();
        if (std::abs(place.x) > 300 || away >= nearest) continue;
        nearest = away;
        // Aims ahead by the flight time at about 950 units a second: 475 away takes 0.5 seconds,
        // so a pace of 120 shifts the aim by 60.
        best = place + Vector2(fish->pace() * away / 950, 0);
    }
    return best;
}

// ---------------------------------------------------------------- no coins

void FishPool::RunOut() {
    // Without this a finger still held would go on shooting, and paying, as soon as the stage is
    // Fishes again.
    finger_ = -1;
    stage_ = Stage::Asks;
    startRoutine(AskToContinue(), "AskToContinue");
}

// Nets that are still out may bring enough, or a frenzy.
Routine FishPool::AskToContinue() {
    const auto canShoot = [this] {
        return display->isFree() ||
               GameDataManager::getVali(G_DataType::Coin_Collection) >= display->game_getBulletCoins();
    };
    // Ends once a shot is free or can be paid, or when the wait is used up, but in either case
    // only while the game runs, so the question never opens over a pause.
    for (float wait = 1.6f; !Master::IsGameRun() || (wait > 0 && !canShoot()); wait -= engine::frame::delta())
        co_await engine::nextFrame();
    if (canShoot()) {
        GoOn();
        co_return;
    }
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    const bool isWon = level && level->IsLevelComplete();
    // Look 2 is for a timed run, 1 for a level already won, 0 for one not yet won. The answer
    // comes back through OnContinue.
    GameFishContinueUI::Show(isTimed() ? 2 : isWon ? 1 : 0);
}

// The last coins buy some seconds of free shots.
void FishPool::OnContinue(const engine::Value&, const GameEvent& event) {
    // An answer counts only while this pool is asking.
    if (stage_ != Stage::Asks) return;
    if (!static_cast<const GameContinueFish&>(event).isContinue) return Finish();
    // Free because GoOn turns on the frenzy look, which is what isFree looks at.
    frenzy_ = 10;
    GoOn();
}

// The display starts afresh; what is free stays free.
void FishPool::GoOn() {
    // Show hides the gold and frenzy looks, and with them free shots, so they are put back from
    // the clocks that still run. Gold goes first, since its look includes the frenzy.
    stage_ = Stage::Fishes;
    display->Show();
    if (gold_ > 0)
        display->game_showUpgradeTips(true);
    else if (frenzy_ > 0)
        display->game_fishCrazyStart();
}

}
