#include "engine/audio/audio.h"
#include "engine/base/date.h"
#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/options.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/base/timer.h"
#include "engine/device/device.h"
#include "engine/driver/script.h"
#include "engine/input/window.h"
#include "engine/render/graphics.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "engine/scene/scene_object.h"

#include <chrono>
#include <cstdio>
#include <fstream>
#include <iostream>
#include <thread>

#include <unistd.h>

using namespace engine;

namespace {

constexpr const char* help = R"(Brimble Run

  ./play                         play
  ./play --mode endless          run at once: endless, level or pk
  ./play --level N               which level
  ./play --scene NAME            start in another scene ("playground" shows what the engine can do)
  ./play --profile NAME          gp, domestic or ios
  ./play --seed N                the same seed gives the same run
  ./play --look plain            without sun shadows and finish; "full" draws them without a graphics card too
  ./play --headless --script F   without window and sound, driven by a script ("-" reads standard input)
  ./play --script F              the same in a window
)";

bool readOptions(int count, char** words) {
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i];
        if (!word.starts_with("--")) {
            std::fprintf(stderr, "%s is no option. See --help.\n", words[i]);
            return false;
        }
        const bool hasValue = i + 1 < count && std::string_view(words[i + 1]).substr(0, 2) != "--";
        options::set(word.substr(2), hasValue ? words[++i] : "1");
    }
    return true;
}

void show() {
    if (options::has("headless")) return;
    graphics::present();
    window::swap();
}

// A driven game starts on the same day each time, with nothing saved.
int64_t virtualTicks() {
    return DateTime::of(2026, 3, 7, 12).ticks + static_cast<int64_t>(frame::realtime() * DateTime::second);
}

void useVirtualWorld() {
    files::useFreshPersistentFolder();
    setClockSource(virtualTicks);
    useSteppedTimers();
}

double frameCost = 0; // of the last one, in milliseconds

void advance(float seconds) {
    if (!options::has("headless")) window::pump();
    advanceTimers(static_cast<double>(seconds));
    const auto start = std::chrono::steady_clock::now();
    frame::advance(seconds);
    frameCost = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
    show();
}

void count(const SceneObject& object, int& objects, int& components) {
    ++objects;
    components += static_cast<int>(object.components().size());
    for (int i = 0; i < object.childCount(); ++i) count(*object.child(i), objects, components);
}

void printStats() {
    int objects = 0, components = 0;
    for (const SceneObject* root : SceneObject::roots()) count(*root, objects, components);
    // The second number is what of the program lies in memory, in pages.
    std::ifstream file("/proc/self/statm");
    int64_t size = 0, pages = 0;
    file >> size >> pages;
    const graphics::Counts& drawn = graphics::counts();
    std::printf("frame %lld in %.2f ms, %lld MB, %d objects, %d components, %d draw calls, %d triangles, "
                "%d renderers seen\n",
                static_cast<long long>(frame::count()), frameCost,
                static_cast<long long>(pages * sysconf(_SC_PAGESIZE) / (1 << 20)), objects, components,
                drawn.drawCalls, drawn.triangles, drawn.visible);
}

bool setFact(std::string_view key, const std::string& value) {
    if (key == "language")
        device().setLanguage(value, device().countryCode);
    else if (key == "country")
        device().setLanguage(device().languageCode, value);
    else if (key == "memory")
        device().memory = parseInt(value, -1);
    else if (key == "network")
        device().networkOverride = value == "off" ? Network::None : Network::Local;
    else
        options::set(std::string(key), value);
    return true;
}

bool command(std::string_view name, std::string_view rest) {
    if (name == "profile") return useProfile(rest);
    if (name == "set") {
        const size_t blank = std::min(rest.find(' '), rest.size());
        return setFact(rest.substr(0, blank), trim(rest.substr(blank)));
    }
    if (name == "date") {
        const auto date = DateTime::parse(rest);
        if (date) setClock(*date);
        return date.has_value();
    }
    if (name == "picture") return graphics::savePicture(std::string(rest));
    if (name == "stats") return printStats(), true;
    return false;
}

int runWithScript(const std::string& file) {
    const ScriptHost host{advance, command};
    if (file == "-") return runScript(std::cin, "standard input", host);
    std::ifstream script(file);
    if (script) return runScript(script, file, host);
    logError("There is no script " + file);
    return 1;
}

void runInRealTime() {
    using Clock = std::chrono::steady_clock;
    auto last = Clock::now();
    while (window::pump() && !device().isQuitWanted) {
        const auto now = Clock::now();
        frame::advance(std::chrono::duration<float>(now - last).count());
        last = now;
        show();
        std::this_thread::sleep_until(now + std::chrono::microseconds(1000000 / frame::targetRate()));
    }
}

}

int main(int count, char** words) {
    if (!readOptions(count, words)) return 2;
    if (options::has("help")) {
        std::fputs(help, stdout);
        return 0;
    }
    const bool isHeadless = options::has("headless"), hasScript = options::has("script");
    if (isHeadless && !hasScript) {
        logError("--headless needs --script FILE");
        return 2;
    }
    if (!useProfile(options::get("profile", "gp"))) {
        logError("--profile is gp, domestic or ios");
        return 2;
    }
    if (isHeadless) useVirtualWorld();
    if (options::has("seed")) random::seed(std::strtoull(options::get("seed").c_str(), nullptr, 10));
    if (!isHeadless) {
        if (!window::open("Brimble Run", window::Kind::Desktop) || !graphics::open()) return 1;
        audio::open();
    }
    scene::load(options::get("scene", "Game"));
    int status = 0;
    if (hasScript)
        status = runWithScript(options::get("script"));
    else
        runInRealTime();
    frame::notifyQuit();
    scene::endAll();
    audio::close();
    graphics::close();
    if (!isHeadless) window::close();
    return status;
}
