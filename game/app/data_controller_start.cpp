/*
 * Brings the game up in stages and keeps its once-only and once-a-day rules. onWake claims the
 * single instance, hooks up listeners, registers the panels, then runs the daily reset and the
 * check of the event's dates. onFirstFrame sets logging and the platform's extras. initData walks
 * a fixed table of managers, timing each start and ending with the new player's first items.
 * Markers saved through PlayerUtils or the preferences decide what is skipped on later starts, so
 * changing a key makes its step run again.
 */
#include "game/app/data_controller.h"

#include "game/app/packs/app_bundle_agent.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/bosses/fight/boss_system.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/store/store_ui.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/hud/death/prop_page_manager.h"
#include "game/hud/death/push_manager.h"
#include "game/levels/bridge/level_model_interface.h"
#include "game/levels/rewards/level_gift_manager.h"
#include "game/levels/rewards/model_level_reward.h"
#include "game/levels/rewards/privilege_manage.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/minigames/puzzle/box_puzzle_manger.h"
#include "game/minigames/puzzle/puzzle_manger.h"
#include "game/minigames/wheels/luck_wheel_manager.h"
#include "game/pets/records/pet_inf.h"
#include "game/pets/records/pet_manager.h"
#include "game/pickups/cash/calls_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/scenes/stories/speak_system.h"
#include "game/sdk/bridge/test_helper.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/skills/skill_config_manager.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/tasks/cards/task_cards_manager.h"
#include "game/tasks/chests/chest_box_manager.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/tasks/timed/reward_time_manager.h"
#include "game/tasks/words/word_task_manger.h"
#include "game/ui/localisation/custom_language_inf.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/options.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/input/input.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

#include <chrono>

// From the process's first frame to a player who owns something.
namespace game {

namespace {

// The first time on this device?
bool isFirst(const char* key) {
    // The key is marked before the caller acts, so a second call with it answers false even if the
    // work after the first was cut short.
    if (PlayerUtils::GetInt(key, 0) != 0) return false;
    PlayerUtils::Save(key, 1);
    return true;
}

// "2026-3-7", and nothing else.
std::optional<engine::DateTime> dateOf(const std::string& text) {
    // The count of parts is tested before parsing: "2026-3" has two and gives nothing, while
    // "2026-3-7" has three and goes on to the parser, which may still refuse it.
    return engine::split(text, "-").size() == 3 ? engine::DateTime::parse(text) : std::nullopt;
}

}

// ---------------------------------------------------------------- the controller itself

// It lives as long as the game: later scenes may bring one, to work when started by themselves.
void DataController::onWake() {
    // A second controller destroys its own object and leaves before it can replace the instance,
    // add listeners or run the daily reset. This test has to stay first.
    if (instance && instance != this) return engine::destroy(&object());
    engine::logInfo("DataController comes up");
    instance = this;
    GameHelper::ShowStoreUI += StoreUI::Show;
    if (LoadingTimes() == 1) SendGuideLog(static_cast<int32_t>(LogArrive::脚本初始化));
    if (engine::device().editor) TestHelper::setTestConfig({.appId = 100065, .channelId = channrleakeid});
    GameHelper::evtSendUseLog.addOnce({this, &DataController::SendUseLog});
    // The number has five digits, as in 玩家48213. The marker keeps a later start from drawing
    // another name over the one in use.
    if (isFirst("FirstSetPkRunNAme"))
        GameHelper::setPKPlayerName(engine::str("玩家", engine::random::range(10000, 99999)));
    UniversalVideoManager::Connect();
    GameHelper::addListenerCount({this, &DataController::OnItmeAdded});
    object().surviveSceneChange();
    // The version is written only when it differs from the saved one, so an ordinary start costs
    // no write here.
    if (PlayerUtils::GetInt("current_version", 0) != CurVerCode)
        PlayerUtils::Save("current_version", CurVerCode);
    engine::input::setMultiTouch(false);
    initPoorUI();
    UpdatePerDay();
    OpenActivity();
}

// Both dates must be readable for the event to show. One that isn't leaves its stored date as it
// was and keeps isActivityShow false. The answer holds from the moment of the call: a game left
// running past the end shows the event until this runs again.
void DataController::OpenActivity() {
    const auto start = dateOf(activityStartTime), end = dateOf(activityEndTime);
    if (start) activityStartDate = *start;
    if (end) activityEndDate = *end;
    const engine::DateTime now = engine::DateTime::now();
    // start and end are tested before they are dereferenced, so an empty date ends the expression
    // early. Both limits are exclusive: at the exact moment of start or end the event is closed.
    isActivityShow = start && end && now > *start && now < *end;
    engine::logInfo(engine::str("isActivityShow=", isActivityShow));
}

void DataController::onFirstFrame() {
    // Without a server manager the log setting stays as it was. With one, logging is set either
    // way: on for the test channel, off for the others.
    if (const Ref<QuorlinManager> server = QuorlinManager::instance) {
        const bool isTest = server->quorlinSDK->getChannelID() == "9999999";
        if (isTest) engine::logInfo("Test Channel");
        engine::setLogOn(isTest);
    }
    StartPacks();
    UIUniversalView::evtPlayVideo.addOnce(UniversalVideoManager::PlayVideo);
    if (GameHelper::isAndroid())
        GameHelper::RegisterSaveUpgradeItemId({this, &DataController::SaveUpgradeItemId});
    const Ref<ItemManager> items = ItemManager::instance;
    // items is tested first on purpose of order: isFirst marks its key when asked, so without an
    // ItemManager the key must stay unspent for a later start.
    if (items && isFirst("IsNewYear2022_lucky"))
        items->AddItem(ItemID::RideShard, -items->GetItem(ItemID::RideShard)->Count());
    GameHelper::initLOG({});
    // The method is named by a string, so renaming ReadSwitches means changing this text too.
    callLater("ReadSwitches", 0.5f);
    // The distance is drawn once per start and then stays put. On other platforms
    // curPropCreateDistance keeps the value it had.
    if (GameHelper::IsGP() || GameHelper::IsIos())
        curPropCreateDistance = engine::random::range(minPropCreateDistance, maxPropCreateDistance);
    GameDataManager::Initialize();
    UIUniversalView::s_callbackMusic = [] { MusicManager::PlayUniversalView(); };
    UniversalVideoManager::DeleteVideoKey();
    engine::logInfo("DataController has started");
}

void DataController::StartPacks() {
    // Only the exact value "store" clears the flag; another value, or none, leaves
    // isAllResourcePackage at its default.
    if (engine::options::get("packs") == "store") isAllResourcePackage = false;
    if (GameHelper::IsGP()) AppBundleAgent::InitAppBundle();
}

void DataController::onFrame() {
    // Sums the frames' deltas without asking for the game's state, so time in menus counts as well
    // as time in a run.
    gameRunningTime += engine::frame::delta();
}

void DataController::onRemoved() {
    // Object and method must be the pair added in onWake, or the listener would stay behind and
    // point to a controller that is gone.
    GameHelper::removeListenerCount({this, &DataController::OnItmeAdded});
}

// Calls the player back after days away.
void DataController::onPaused(bool isPaused) {
    constexpr char isAsked[] = "applicationPause";
    // Three things must hold: the game is going into the background, it runs on iOS, and the
    // marker is still 0. The return to the foreground also arrives here, with isPaused false, and
    // is dropped.
    if (!isPaused || !GameHelper::IsIos() || engine::preferences().getInt(isAsked) != 0) return;
    // From here on later pauses stop at the test above, so the five reminders are requested once
    // for as long as this preference is kept.
    engine::preferences().setInt(isAsked, 1);
    engine::logInfo("点击home键");
    // The day count makes both the text key and the delay in seconds: 3 gives KeyPushDay3 and 3 *
    // 24 * 60 * 60 = 259200. A day added here needs a text under its own key.
    for (const int32_t days : {1, 3, 7, 15, 30})
        GameHelper::IOSSDK_VexPushNotification(GameHelper::GetStrByKey(engine::str("KeyPushDay", days)),
                                               days * 24 * 60 * 60);
}

// ---------------------------------------------------------------- a new day

void DataController::UpdatePerDay() {
    // The last reset is kept as text, 7 March 2026 being "20260307", and compared only for
    // equality. A clock set back therefore counts as a new day too, and so does the very first
    // start, when the saved text is empty.
    constexpr char lastDay[] = "datacontrollerIsNewDay";
    const std::string today = engine::DateTime::now().text("yyyyMMdd");
    if (PlayerUtils::GetString(lastDay, "") == today) return;
    // The group must have a name: it lives until the method returns and so spans all the writes
    // below, where a temporary would end on this line.
    const auto saved = engine::preferences().group();
    // Once today's date is saved, further calls on the same day return at the test above and leave
    // the counters alone.
    PlayerUtils::Save(lastDay, today);
    setTodayEnterGameTimes(0);
    setTodayEntertimesCondi(0);
    UIAssignment::isNewday = true;
    PlayerUtils::Save("RefreshDailyAdReward", 0); // videos that paid
    PlayerUtils::Save("VIPDailyCollectTime", 0);
    setIsFirstEnterDailyAdToday(true);
    setTodayLottertTimes(0);
    // This runs behind the date test, so it counts days and not starts: three starts on one day
    // add 1.
    setLoginGameTimes(LoginGameTimes() + 1);
    isAppearUnlock = false;
    setVipcanTodayResurrec(true);
    setIsGetRoleADBox(true);
    setIsGetMochaADBox(true);
    setIsGetPetADBox(true);
    setIsGetGoldADBox(true);
    setIsGetDiamondADBox(true);
}

// ---------------------------------------------------------------- what the loading screen asks for

namespace {

// All that the game keeps of the player or reads from tables, in this order. What isn't built yet has no
// start.
struct Manager {
    // Labels the manager in the log and in the guard around its start; nothing is looked up by it.
    const char* name;
    // A plain function pointer, so the lambdas in the table can't capture anything. Those that
    // need the controller get it as data.
    void (*start)(DataController& data);
};
// The position in the table is the order of starting. VIPInfImp, for example, fills
// VIPManager::mInf one entry before VIPManager itself is initialised. Put a new entry behind the
// ones whose data it reads.
constexpr Manager managers[] = {
    {"AdditionManager", [](DataController&) { AdditionManager::instance().init(); }},
    {"PetManager",
     [](DataController&) { PetManager::instance().Initialize(std::make_shared<PetInfImpl>()); }},
    {"SkillConfigManager", [](DataController&) { SkillConfigManager::Initialize(); }},
    {"PropPageManager", [](DataController&) { PropPageManager::Init(); }},
    {"RoleManager", [](DataController&) { RoleManager::instance().Initialize(); }},
    {"EquipmentManage", [](DataController&) { EquipmentManage::instance().Initialize(); }},
    {"PayConfigManager", [](DataController&) { PayConfigManager::Initialize(); }},
    {"ModelLevelManager", [](DataController&) { ModelLevelManager::instance().Initialize(); }},
    {"LevelModelInterface",
     [](DataController&) {
         // Nothing is initialised here: the entry gives the level screens the object through which
         // they reach the levels, and shares its ownership with them.
         ModelLevelUIController::setModelLevelImpl(std::make_shared<LevelModelInterface>());
     }},
    {"VIPInfImp", [](DataController&) { VIPManager::mInf = std::make_shared<VIPInfImp>(); }},
    {"VIPManager", [](DataController&) { GameHelper::initManager(&VIPManager::instance()); }},
    {"the server's dialogs", [](DataController& data) { QuorlinManager::instance->RegisterUIInf(data); }},
    {"the server's texts",
     [](DataController&) {
         // On other platforms this entry does nothing, though it is still timed and logged like
         // the rest.
         if (GameHelper::IsIos() || GameHelper::IsGP())
             QuorlinManager::RegisterLanguageInf(std::make_shared<CustomLanguageInf>());
     }},
    {"PushManager", [](DataController&) { PushManager::Initialize(); }},
    {"LevelGiftManager", [](DataController&) { LevelGiftManager::Initialize(); }},
    {"CallsManager", [](DataController&) { CallsManager::instance().Initialize(); }},
    {"PrivilegeManage", [](DataController&) { PrivilegeManage::instance().Initialize(); }},
    {"SpeakSystem", [](DataController&) { SpeakSystem::instance().Initialize(); }},
    {"PackageManager", [](DataController&) { PackageManager::init1(); }},
    {"BossSystem", [](DataController&) { BossSystem::instance().initLog(); }},
    {"MechManage", [](DataController&) { GameHelper::initManager(&MechManage::instance()); }},
    {"RewardTimeManager", [](DataController&) { RewardTimeManager::instance().initDebug(); }},
    {"ModelLevelRewardManage", [](DataController&) { ModelLevelRewardManage::instance().initLog(); }},
    {"WingManager", [](DataController&) { GameHelper::initManager(&WingManager::instance()); }},
    {"WordTaskManger", [](DataController&) { WordTaskManger::instance().initData(); }},
    {"TaskCardsManager", [](DataController&) { TaskCardsManager::intance().Initialize(); }},
    {"TaskManger", [](DataController&) { TaskManger::instance().initData(); }},
    {"ChestBoxManager", [](DataController&) { ChestBoxManager::instance().initData(); }},
    {"PuzzleManger", [](DataController&) { PuzzleManger::instance().initData(); }},
    {"LuckWheelManager", [](DataController&) { LuckWheelManager::Instance().initData(); }},
    {"BoxPuzzleManger", [](DataController&) { BoxPuzzleManger::instance().initData(); }},
    {"the first belongings", [](DataController& data) { data.initItemCount(); }},
    {"TurnBasedData", [](DataController&) { TurnBasedData::initFile(); }},
};

}

// A manager that fails is missing, the others still start.
void DataController::initData() {
    // Set before the loop, so it tells that starting has begun, not that the managers are ready.
    hasStarted = true;
    using Clock = std::chrono::steady_clock;
    // The steps run one after another on the calling thread, so a slow manager holds up those
    // behind it; the logged times show which one.
    for (const Manager& manager : managers) {
        // A steady clock isn't moved by changes to the device's time, so the difference can't turn
        // negative.
        const auto start = Clock::now();
        // The guard confines a failure to its own entry. The line logged below follows in that
        // case as well, so it gives the time spent and is no proof of success.
        engine::guarded(manager.name, [&] { manager.start(*this); });
        // The conversion to float milliseconds keeps the fraction: 0.01234 seconds become 12.34
        // and are logged with one decimal.
        const std::chrono::duration<float, std::milli> spent = Clock::now() - start;
        engine::logInfo(
            engine::str("started ", manager.name, " in ", engine::formatNumber(spent.count(), "0.0"), " ms"));
    }
}

void DataController::initItemCount() {
    ItemManager& items = *ItemManager::instance;
    // Owning Role1 is the sign that the first belongings were handed out. With one or more of it
    // the method ends here, so later starts give no more coins, diamonds or props.
    if (items.GetItem(ItemID::Role1)->Count() >= 1) return;
    const auto saved = engine::preferences().group();
    items.AddItem(ItemID::Role1, 1);
    // A new role below level 1 is raised to 1. From level 2 up the call is left out, so progress
    // already made is never set back.
    if (items.GetItem(ItemID::Role1)->Level() <= 1) items.UpgradeItemTo(ItemID::Role1, 1);
    // The amounts are added to what is there, not set: 50 coins already held become 2050.
    items.AddItem(ItemID::Coin, 2000);
    items.AddItem(ItemID::Diamond, 20);
    // One each of items 3, 4 and 5.
    for (const int32_t prop : {3, 4, 5}) items.AddItem(prop, 1);
}

void DataController::initRender() {
    // Only the first call creates the texture; later ones keep it, so a change to the width or
    // height after that has no effect on it.
    if (!_render) _render = std::make_shared<engine::RenderTexture>(_renderWidth, _renderHeight);
}

void DataController::initPoorUI() {
    UIManager* const panels = UIManager::instance;
    // Panels are known by name alone, so the spelling here must match the one used to show or find
    // them, as EndGame does with "GamePausePanel".
    GameHelper::addPoor(panels, "UI",
                        {"UIMain", "SelectModelUI", "UIPet", "StorePanel", "ModelLevelShowPanel",
                         "UIModelShow", "UIStrenthen", "UIPetSkill", "UIReady", "UITurnBased",
                         "SevenDayReward", "PushPanel", "UIGameResult", "GamePausePanel", "TutorialPanel",
                         "UIGameRunWhite", "GameRunPanel", "UIUniversalViewRole", "UISpeak"});
    // The GAME group is registered with no panels of its own.
    GameHelper::addPoor(panels, "GAME", {});
    // These three go in by a separate call without a group name, so keep them out of the lists
    // above.
    GameHelper::addPoorDontClear(panels, {"UIVIP", "UIUniversalView", "UIMainBuyRole"});
}

}
