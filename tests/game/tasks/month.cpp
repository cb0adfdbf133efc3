// A month with a start each day, in a process of its own: what was given is compared with the tables.
#include "game/app/data_controller.h"
#include "game/core/tables/item_manager.h"
#include "game/tasks/ladder/daily_ad_reward_ui.h"
#include "game/tasks/login/seven_day_reward_ui.h"
#include "game/tasks/online/online_reward_mananger.h"
#include "game/tasks/online/online_reward_panel.h"
#include "game/tasks/timed/reward_time_item.h"
#include "game/tasks/timed/reward_time_item_button.h"
#include "game/tasks/timed/reward_time_manager.h"
#include "tests/game/core/world.h"
#include "tests/sanitizers.h"

#include "engine/base/date.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <map>

#include <sys/mman.h>

using namespace game;
using engine::DateTime;

namespace {

using Owned = std::map<int32_t, int32_t>;

// What the whole month knows; each day's process works on the same memory.
struct Diary {
    // No day of the month is -1, so the first login is always due.
    int32_t loginClaims = 0, loginDay = -1; // of the month
    // Dates are numbers such as 20260301, and 0 means not yet. The stage counts the timed gifts
    // taken so far and is reduced to a table index where it is used.
    int32_t ladderDate = 0, mechDate = 0, stage = 0;
    int32_t days = 0;
    // A failed expectation stays in the process of its day. This flag carries the result to the
    // parent, which checks it at the end.
    bool isAsExpected = true;
};

int32_t dateOf(DateTime time) {
    return engine::parseInt(time.text("yyyyMMdd"), 0);
}

// One session of play. Each method adds what the tables promise to the expected amounts, presses
// the buttons more often than needed, and leaves the comparison to check().
struct Visit {
    Diary& diary;
    Owned expected;

    static void seconds(float time) {
        for (; time > 0.001f; time -= 0.05f) engine::frame::advance(0.05f);
    }
    static void pass(int32_t minutes) {
        // Moves the clock and then runs a little over a second of frames, so the screens get to
        // see the new time.
        engine::setClock(DateTime::now().plusSeconds(60.0 * minutes));
        seconds(1.1f);
    }
    void owe(const std::vector<std::shared_ptr<Item>>& items) {
        for (const auto& item : items) expected[item->itemId] += item->Count();
    }
    void owe(const SevenDayItem& reward) { expected[reward.itemID] += reward.Count; }

    void login() {
        SevenDayRewardUI::Show({}, false);
        const int32_t day = DateTime::now().dayOfMonth();
        // A different day is enough, it needn't be a later one: after the clock is set back, the
        // login still counts. After five claims nothing more is owed.
        if (diary.loginClaims < 5 && day != diary.loginDay) {
            const auto step = static_cast<size_t>(diary.loginClaims++);
            diary.loginDay = day;
            owe(SevenDayRewardUI::instance->m_listRewards.at(step));
            owe(SevenDayRewardUI::instance->m_listRewards1.at(step));
        }
        // The instance is looked up again before each tap, as the panel may be gone after the
        // first. The second tap must add nothing.
        for (int tap = 0; tap < 2 && SevenDayRewardUI::instance; ++tap)
            SevenDayRewardUI::instance->OnClickGetReward();
    }
    void ladder(bool isNewStart) {
        DailyAdRewardUI::Show({});
        DailyAdRewardUI& ladder = *DailyAdRewardUI::instance;
        const int32_t today = dateOf(DateTime::now());
        // Owed once per date, and not when midnight passes in a running game: then isNewStart is
        // false and the taps below must bring nothing.
        if (isNewStart && today != diary.ladderDate) {
            diary.ladderDate = today;
            for (const SevenDayItem& reward : ladder.m_listRewards)
                if (reward.itemID != RewardLadder::c_mech || diary.mechDate == 0) owe(reward);
            // Once the mech has been given, it is left out of the sum above, and its place as the
            // second step is taken by another reward.
            if (diary.mechDate != 0 && ladder.m_listRewards[1].itemID == RewardLadder::c_mech)
                owe(ladder.anotherSecondReward);
            for (const SevenDayItem& reward : ladder.m_listRewards1) owe(reward);
            // Set last, because the conditions above must still see 0 on the day the mech is first
            // given.
            if (diary.mechDate == 0) diary.mechDate = today;
        }
        for (int tap = 0; tap < 7; ++tap) {
            ladder.OnClickGetReward();
            seconds(0.6f);
        }
    }
    // Each day begins with the first gift, and each gift with the one before.
    void online(Online_Reward_Mananger& gifts) {
        for (size_t claim = 0; claim < 2; ++claim) {
            // The row is read before the panel is opened, and its time is in minutes. The early
            // tap adds nothing to the expected amounts, so a payment there would show up in
            // check().
            const auto& row = *gifts.rewardDatas.at(claim);
            gifts.OnClickReward();
            Online_Reward_Panel::instance->OnClickNormalRewards(); // too early
            pass(row.time);
            owe(row.onlineRewards.at(0));
            for (int tap = 0; tap < 3; ++tap) Online_Reward_Panel::instance->OnClickNormalRewards();
        }
    }
    void timed(RewardTimeItemButton& chest) {
        const auto& stages = RewardTimeManager::m_dictRewardTime.at(1);
        // Stages repeat from the start: in a table of four, a count of 5 leads to the entry at
        // index 1.
        const auto& stage = *stages[static_cast<size_t>(diary.stage) % stages.size()];
        // The stage's time is in seconds. Division rounds down, so a minute is added: 90 s become
        // 1 + 1 = 2 minutes, which is enough.
        pass(stage.time / 60 + 1);
        owe(stage.rewardItems());
        ++diary.stage;
        for (int tap = 0; tap < 3; ++tap) chest.OnClickGetReward();
    }
    static Owned owned() {
        Owned all;
        for (const auto& [id, item] : ItemManager::instance->getItems()) all[id] = item->Count();
        return all;
    }
    void check(const Owned& before) {
        for (const auto& [id, count] : owned()) {
            const int32_t got = count - before.at(id);
            // Indexing creates a 0 for an item nobody owed, so an unexpected gain fails as well as
            // a missing one.
            EXPECT_EQ(got, expected[id]) << "of " << id << " at " << DateTime::now().text();
        }
        expected.clear();
    }
};

}

TEST(RewardsOfAMonth, AreThoseOfTheTables) {
    engine::files::useFreshPersistentFolder();
    auto* diary = static_cast<Diary*>(
        mmap(nullptr, sizeof(Diary), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    // The constructor has to run in the shared memory, since fresh pages hold zeros and loginDay
    // must begin at -1.
    new (diary) Diary;
    const auto play = [diary](DateTime when, bool isBack, bool isLate) {
        engine::device().editor = true; // its videos are watched at once
        engine::setClock(when);
        for (const char* part : {"Managers/Platform", "Managers/Interface", "Managers/PlayerData"})
            clone(*engine::resources::loadTemplate(part));
        Visit::seconds(1);
        DataController::instance->initData();
        DataController::setIsGetFirstDailyAd(true);
        const auto button = [](const char* name) -> SceneObject& {
            return clone(*engine::resources::loadTemplate(name), &UIManager::instance->object());
        };
        auto& gifts = *button("UI/Rewards/Online").get<Online_Reward_Mananger>();
        auto& chest = *button("UI/Packs/TimeGift").get<RewardTimeItemButton>();
        // timed() reads the stages of version 1, so the two must be changed together.
        chest.m_version = 1;
        chest.calback_init();
        Visit visit{*diary, {}};
        Owned before = Visit::owned();
        visit.login();
        visit.ladder(true);
        if (!isBack) visit.online(gifts);
        visit.timed(chest);
        visit.check(before);
        if (isLate) {
            // One minute past midnight in the same process: login and online gifts are due again,
            // the ladder is not. A new snapshot keeps the two halves apart.
            engine::setClock(when.date().plusDays(1).plusSeconds(60));
            Visit::seconds(1.1f);
            before = Visit::owned();
            visit.login();
            visit.ladder(false);
            visit.online(gifts);
            visit.check(before);
        }
        // Reached at the end of a session, so a day whose process died earlier is missing from the
        // count that the parent compares.
        ++diary->days;
        diary->isAsExpected &= !testing::Test::HasFailure();
    };
    // Sixteen days still include the late evenings, a clock set back, the skipped day and the
    // other time zone, the last of them at i == 15.
    const int days = isSanitized() ? 16 : 30;
    DateTime day = DateTime::of(2026, 3, 1, 9);
    for (int i = 0; i < days; ++i) {
        const bool isBack = i == 3 || i == 20, isLate = i == 1 || i == 12;
        DateTime when = day;
        // With i == 3 the day is March 5 and the clock shows February 28. The day itself is left
        // as it is, so the next session goes on from March 6.
        if (isBack) when = day.plusDays(-5);             // the clock was set back
        if (i == 15) when = day.plusSeconds(9.0 * 3600); // in another time zone
        playAndKill([&] { play(when, isBack, isLate); });
        day = day.plusDays(isLate || i == 7 ? 2 : 1); // the midnight that passed, a day away
    }
    EXPECT_EQ(diary->days, days);
    EXPECT_EQ(diary->loginClaims, 5);
    EXPECT_GT(diary->stage, days * 5 / 6);
    EXPECT_TRUE(diary->isAsExpected);
    munmap(diary, sizeof(Diary));
}
