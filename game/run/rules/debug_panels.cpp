/*
 * Gives developers panels and triggers for trying out models, growth, flight and game speed during
 * play. The static entries hand DeveloperScreens a name and a toggle for three of the panels,
 * whose onGui methods draw the controls. The actions go to the game's shared objects, such as
 * ShipsControl, SkillControl and the frame clock, so what they change is the running game itself.
 * Ease stands apart as a pure curve calculation.
 */
#include "game/run/rules/debug_panels.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/enemies/npc_level_info.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/events.h"
#include "game/run/player/developer_keys.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/scene/frame.h"
#include "engine/ui/gui.h"

#include <cmath>

namespace game {

DESCRIBE(Test, Component,
         FIELDS(petId, playerId, driverStatus, curDriverStatus, isJoinNpc, npcInfo)
             METHODS(playerChange, petChange, driverChange))
DESCRIBE(GrowupTest, Component, FIELDS(duration, isTriggered))
DESCRIBE(SettingGUITest, Component)
DESCRIBE(TimeScaleGUITest, Component, FIELDS(widthRate, heightRate))
DESCRIBE(TobrinGameTestHelp, Component, FIELDS(mt, mx, my, me, meqq) METHODS(ShowTemp, Ease))
DESCRIBE(TobrinPlayerTest, Component, FIELDS(timeCurr, anim))

static const DeveloperScreens::Entry testPanel("Test", DeveloperScreens::Toggle<Test>);
static const DeveloperScreens::Entry flightPanel("SettingGUITest", DeveloperScreens::Toggle<SettingGUITest>);
static const DeveloperScreens::Entry timePanel("TimeScaleGUITest",
                                               DeveloperScreens::Toggle<TimeScaleGUITest>);

// ---------------------------------------------------------------- models

void Test::onFirstFrame() {
    startRoutine(ReadIds());
}

// Waits a second before reading the saved ids. The fields hold them one higher, and playerChange
// and petChange take the 1 off again: a stored 2 shows as 3 and goes back as 2.
Routine Test::ReadIds() {
    co_await engine::seconds(1);
    petId = GameDataManager::getVali(G_DataType::Pet_ID) + 1;
    playerId = GameDataManager::getCurrentRoleIndex() + 1;
    const Ref<CharacterManager> race = CharacterManager::Instance();
    // The ids are filled in either way; only the rivals need the flag, their parent object and a
    // race.
    if (!isJoinNpc || !npcInfo || !race) co_return;
    std::vector<Ref<NpcLevelInfo>> racers;
    for (NpcLevelInfo* info : npcInfo->getAllBelow<NpcLevelInfo>(true)) racers.emplace_back(info);
    race->Init(racers);
}

void Test::onGui() {
    engine::gui::stackFrom({0, engine::screen::size().y / 2});
    engine::gui::label(engine::str("米数:", DynamicData::RunDistance()));
}

// This, petChange and driverChange use ShipsControl::instance unchecked, so they may only be
// called where one exists.
void Test::playerChange() const {
    const Ref<ShipsControl> models = ShipsControl::instance;
    models->playerId = playerId - 1;
    models->createPlayer();
}

void Test::petChange() const {
    const Ref<ShipsControl> models = ShipsControl::instance;
    models->petId = petId - 1;
    models->createPet(false, Vector3::one());
}

void Test::driverChange() {
    // Remembers which driver state was last applied.
    curDriverStatus = driverStatus;
    const Ref<ShipsControl> models = ShipsControl::instance;
    if (driverStatus)
        models->startRide();
    else
        models->endRide();
}

// ---------------------------------------------------------------- effects

void GrowupTest::onTriggerEnter(engine::Collider& other) {
    // Fires once per object, as isTriggered isn't reset here.
    if (isTriggered || !isPlayer(other)) return;
    isTriggered = true;
    // The event lives on the stack, so a listener must not keep its address after the dispatch
    // returns.
    const CharacterGrowUpEvent event(duration);
    GameEventDispatcher::dispatcherEvent({}, &event);
}

void SettingGUITest::onWake() {
    // Switches off the whole object, not just this component, for those without developer keys.
    if (!hasDeveloperKeys()) object().setActive(false);
}

void SettingGUITest::onGui() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Ref<SkillControl> skills = player ? player->skillControl : nullptr;
    const bool canFly = skills && Master::IsGameRun();
    // The button stands before canFly in the condition so that it is drawn in any case; a press
    // outside a run does nothing.
    if (engine::gui::button({370, 0, 100, 50}, "开始飞行") && canFly) skills->StartFly(10, 0);
    if (engine::gui::button({370, 80, 100, 50}, "结束飞行") && canFly) skills->EndFly();
}

// ---------------------------------------------------------------- time

void TimeScaleGUITest::onWake() {
    const Vector2 screen = engine::screen::size();
    // Ratio of the real screen to the design size: on a screen twice as wide, x 600 becomes 1200.
    // It is read once on waking, whereas the text size in onGui is worked out at each draw.
    widthRate = screen.x / SCREEN_WIDTH;
    heightRate = screen.y / SCREEN_HEIGHT;
}

void TimeScaleGUITest::onGui() {
    constexpr struct {
        float y, scale;
        const char* label;
    } speeds[] = {{470, 0.1f, "x0.1"}, {540, 0.5f, "x0.5"}, {610, 1, "x1"}, {680, 2, "x2"}, {750, 3, "x3"}};
    engine::gui::style().size = engine::screen::size().x * 20 / SCREEN_WIDTH;
    for (const auto& speed : speeds)
        if (engine::gui::button({600 * widthRate, speed.y * heightRate, 120 * widthRate, 60 * heightRate},
                                speed.label))
            engine::frame::setTimeScale(speed.scale);
}

// Speeds up along a sine until k1, runs evenly until k2 and slows down to the end, with speeds
// that match at both joins. It expects k1 not above k2, both from 0 to 1. For k1 0.25, k2 0.75 and
// t 0.5, the way is 0.159 + 0.25 = 0.409.
float TobrinGameTestHelp::Ease(float t, float k1, float k2) {
    constexpr auto quarter = static_cast<float>(M_PI / 2);
    const float rise = k1 / quarter, rest = 1 - k2;
    float way = 0;
    if (t < k1)
        way = rise * (std::sin(t / k1 * quarter - quarter) + 1);
    else if (t < k2)
        way = rise + t - k1;
    else
        way = rise + k2 - k1 + (rest > 0 ? rest / quarter * std::sin((t - k2) / rest * quarter) : 0);
    // Dividing by the full length makes the curve end at 1; in the example 0.409 / 0.818 gives
    // 0.5.
    return way / (rise + k2 - k1 + rest / quarter);
}

}
