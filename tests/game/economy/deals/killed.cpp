// Somebody buys and buys, and the game may die at any moment.
#include "tests/game/economy/shop_test.h"
#include "tests/sanitizers.h"

#include "engine/base/random.h"

#include <csignal>
#include <stdexcept>
#include <sys/wait.h>
#include <unistd.h>

using namespace economy_test;

namespace {

// 10,000 deals cost 70,000 at most, so the shopper doesn't run out of either currency.
constexpr int32_t wealth = 1'000'000, upgradeCost = 7, magnetCost = 3, magnet = 20;

struct Shopper {
    ItemManager& items = SceneObject::create("Items").add<ItemManager>();
    std::shared_ptr<Thing> record = std::make_shared<Thing>();

    Shopper() {
        ShopTest::price(2, upgradeCost, 0);
        ShopTest::price(5, 0, magnetCost);
        // Some upgrades fail after they were paid, so that a kill can also hit the moment when the
        // price is given back.
        record->onDeal = [] {
            if (engine::random::range(0, 10) == 0) throw std::runtime_error("broken");
        };
    }
    int32_t count(int32_t id) const { return items.GetItem(id)->Count(); }
    int32_t deals() const { return record->Iitem()->Level() - 1 + count(magnet); }
    // What is left and what was spent must add up to the wealth at the start. At level 4 three
    // upgrades have cost 21 coins, so 999,979 must be left. A price without its goods, or goods
    // without their price, breaks the sum.
    bool areBooksRight() const {
        return count(coin) + upgradeCost * (record->Iitem()->Level() - 1) == wealth &&
               count(diamond) + magnetCost * count(magnet) == wealth;
    }
    void buy() const {
        engine::useProfile(engine::random::range(0, 2) == 0 ? "gp" : "ios");
        if (engine::random::range(0, 2) == 0)
            return GameHelper::dealPay(record, DealReason::Upgrade, {}, 0, 0);
        // The magnet's deal has no record, so this callback hands over the goods.
        const auto take = [this](bool isPaid) {
            if (isPaid) items.AddItem(magnet, 1);
        };
        GameHelper::dealPay(magnet, 5, 0, take, 1, 0);
    }
};

int shopping[2]; // a pipe that hears when the buying begins

// In a process of its own, as each start of the game is.
template <class Play> int start(Play play, useconds_t killAfter = 0) {
    const pid_t game = ::fork();
    // Leaves by _exit, so that the copy doesn't run the exit handlers of the test program it was
    // forked from.
    if (game == 0) ::_exit(play());
    // Waits for the byte from the buyer first, so the time counts from the beginning of the buying
    // and not from the fork. With 0 nobody is killed and play() runs to its end.
    if (char begun; killAfter > 0 && ::read(shopping[0], &begun, 1) == 1) {
        ::usleep(killAfter);
        ::kill(game, SIGKILL);
    }
    int status = 0;
    ::waitpid(game, &status, 0);
    return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
}

}

TEST(KilledWhileBuying, ThePlayerHasWhatWasPaidForAndNothingElse) {
    engine::files::useFreshPersistentFolder();
    ASSERT_EQ(::pipe(shopping), 0);
    ASSERT_EQ(start([] {
                  Shopper shopper;
                  shopper.items.AddItem(coin, wealth);
                  shopper.items.AddItem(diamond, wealth);
                  return 0;
              }),
              0);
    // These are exit codes. They begin at 1 to differ from a plain 0, and a check that dies gives
    // -1, which also ends the loop and fails the test.
    enum Books { Wrong = 1, Right, Enough };
    int books = Right;
    for (useconds_t round = 0; books == Right; ++round) {
        ASSERT_LT(round, 2000u);
        // The kill moves by 1.7 milliseconds a round and wraps at 50: round 30 gives 51,000 %
        // 50,000, so 1,001 microseconds. The added 1 keeps it from being 0, which would wait
        // forever for the endless buying.
        start(
            [] {
                const Shopper shopper;
                if (::write(shopping[1], "", 1) != 1) return 1;
                for (;;) shopper.buy();
            },
            1 + round * 1'700 % 50'000);
        // The check has a process of its own, so it knows only what the killed one had saved.
        books = start([] {
            const Shopper shopper;
            const int32_t enough = isSanitized() ? 2'000 : 10'000;
            return !shopper.areBooksRight() ? Wrong : shopper.deals() < enough ? Right : Enough;
        });
    }
    EXPECT_EQ(books, Enough);
}
