// The road through a long run, without pictures:
//     bench_road [--minutes 60] [--mode endless|level|pk] [--level N]
// Memory and objects must stay flat. A gap or an error line makes it fail.
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/road_walker.h"
#include "game/road/sequence/ground_manager.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/options.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <malloc.h>

using namespace game;

// Counts the object itself too, so one without children gives 1.
static int objectsBelow(const SceneObject& object) {
    int count = 1;
    for (const SceneObject* child : object.children()) count += objectsBelow(*child);
    return count;
}

static int errors = 0;

int main(int count, char** words) {
    // Words come in pairs, and + 2 steps over the dashes: "--minutes 5" sets "minutes" to "5". A
    // last word without a value is left out. This has to come before the scene is loaded, as mode
    // and level aren't read here.
    for (int i = 1; i + 1 < count; i += 2) engine::options::set(words[i] + 2, words[i + 1]);
    const int minutes = engine::parseInt(engine::options::get("minutes"), 60);
    engine::files::useFreshPersistentFolder();
    engine::subscribeLog(&errors, [](void*, std::string_view text, std::string_view, engine::LogKind kind) {
        const bool isError = kind == engine::LogKind::Error || kind == engine::LogKind::Exception;
        // Messages that start with "imei" don't count as failures.
        if (!isError || text.starts_with("imei")) return;
        ++errors;
        std::printf("%.*s\n", static_cast<int>(text.size()), text.data());
    });
    // The table and the errors found above go to stdout, so they stay visible.
    if (!std::freopen("/dev/null", "w", stderr)) return 1; // the game's own log
    // The same seed for each run, so that two runs can be compared.
    engine::random::seed(1);
    engine::scene::load("road");
    std::printf("minute       km  pieces  objects   heap MB  worst ms  worst gap\n");
    // Kept over the whole run, while `worst` below starts again each minute.
    float worstGap = 0;
    for (int minute = 1; minute <= minutes; ++minute) {
        double worst = 0;
        // 3,600 steps of 1/60 second are one minute of the game, run without waiting in between.
        for (int i = 0; i < 3600; ++i) {
            const auto begin = std::chrono::steady_clock::now();
            engine::frame::advance(1 / 60.0f);
            const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - begin;
            worst = std::max(worst, time.count());
            // Follows the chain from the current piece and measures each joint, from the end of
            // one piece to the start of the next. The last piece has no next one and ends the
            // loop; with no current piece nothing is measured.
            const Ground* ground = GroundManager::Instance()->curGround;
            for (; ground && ground->nextGround; ground = ground->nextGround)
                worstGap = std::max(worstGap, distance(ground->EndPoint()->position(),
                                                       ground->nextGround->StartPoint()->position()));
        }
        // Prints minutes 1 to 5, then each tenth and the last: for 12 minutes that is 1 to 5, 10
        // and 12.
        if (minute > 5 && minute % 10 != 0 && minute != minutes) continue;
        int objects = 0, pieces = 0;
        for (const SceneObject* root : SceneObject::roots()) {
            objects += objectsBelow(*root);
            pieces += static_cast<int>(root->getAllBelow<Ground>(true).size());
        }
        const float way = SceneObject::findComponent<RoadWalker>()->distance;
        // The bytes that malloc has handed out and not got back, so a leak shows as a number that
        // grows down the table. Large blocks that glibc maps on their own aren't in it.
        const double heap = static_cast<double>(mallinfo2().uordblks) / 1e6;
        std::printf("%6d  %7.1f  %6d  %7d  %8.2f  %8.2f  %9.4f\n", minute, static_cast<double>(way) / 1000,
                    pieces, objects, heap, worst, static_cast<double>(worstGap));
    }
    // As an exit status, true is 1: a failure.
    return errors > 0 || worstGap > 0.01f;
}
