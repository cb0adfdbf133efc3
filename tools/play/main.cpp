/*
 * Starts the game and moves its frames, in real time in a window or as a script asks. main checks
 * the content and the options, settles and locks the folder for saves, opens window, graphics and
 * sound unless headless, loads a scene and hands over to runInRealTime or runWithScript. A
 * scripted game moves through advance, which script and monkey share; headless, the date and the
 * timers are virtual too. Both ways return to main, which ends the scene before it closes what the
 * scene was using.
 */
#include "tools/play/monkey.h"

#include "engine/audio/audio.h"
#include "engine/base/date.h"
#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/log_file.h"
#include "engine/base/options.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/base/timer.h"
#include "engine/device/device.h"
#include "engine/driver/path.h"
#include "engine/driver/script.h"
#include "engine/input/window.h"
#include "engine/render/graphics.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "engine/scene/scene_object.h"
#include "engine/web/web.h"

#include <algorithm>
#include <cerrno>
#include <chrono>
#include <cstdio>
#include <cstring>
#include <fstream>
#include <iostream>
#include <map>
#include <thread>

#include <unistd.h>

using namespace engine;

namespace {

constexpr const char* help = R"(Brimble Run

  ./play                         play
  ./play --mode endless          run at once: endless, level or pk
  ./play --level N               that level, at once
  ./play --scene NAME            start in another scene ("playground" shows what the engine can do)
  ./play --profile NAME          gp, domestic or ios
  ./play --packs store           heroes and buildings are downloaded when they're needed
  ./play --seed N                the same seed gives the same run
  ./play --look plain            without sun shadows and finish; "full" draws them without a graphics card too
  ./play --headless --script F   without window and sound, driven by a script ("-" reads standard input)
  ./play --script F              the same in a window
  ./play --lessons               with --script: begins with the lessons of a new player
  ./play --saves FOLDER          with --headless: goes on with what an earlier start saved there
  ./play --sound FILE.wav        with --headless: writes what would be heard
)";

using Names = std::vector<std::string>;

// Sets a comma between names and "or" before the last: gp, domestic and ios become "gp, domestic
// or ios". A single name stands alone, and an empty list gives an empty text.
std::string listOf(const Names& names) {
    std::string result;
    for (size_t i = 0; i < names.size(); ++i)
        result += (i == 0 ? "" : i + 1 < names.size() ? ", " : " or ") + names[i];
    return result;
}

// The levels that have a road.
Names levels() {
    // A child called Level12 gives "12", and children with other names are passed over. Without
    // the template the list stays empty, and then no level is allowed.
    Names result;
    if (const auto road = resources::loadTemplate("Managers/GroundManager"))
        for (const SceneObject* place : road->children())
            if (place->name().starts_with("Level")) result.push_back(place->name().substr(5));
    return result;
}

Names scenes() {
    Names result;
    // Cuts off "Scenes/", which is 7 characters long, so that the bare name is left for --scene.
    for (const std::string& path : resources::list("Scenes", ".xml")) result.push_back(path.substr(7));
    return result;
}

// Throws what would be right.
void checkOption(const std::string& name, const std::string& value) {
    // None: any value.
    static const std::map<std::string, Names (*)()> options{
        {"help", nullptr},
        {"headless", nullptr},
        {"developer", nullptr},
        {"lessons", nullptr},
        {"editor", nullptr},
        {"config-server", nullptr},
        {"user-server", nullptr},
        {"resource-server", nullptr},
        {"script", nullptr},
        {"saves", nullptr},
        {"sound", nullptr},
        {"seed", nullptr},
        {"level", levels},
        {"scene", scenes},
        {"mode",
         [] {
             return Names{"endless", "level", "pk"};
         }},
        {"profile",
         [] {
             return Names{"gp", "domestic", "ios"};
         }},
        {"packs",
         [] {
             return Names{"all", "store"};
         }},
        {"look",
         [] {
             return Names{"full", "plain"};
         }},
    };
    // Used for the command line and for a script's `set`, so both refuse the same things.
    const auto option = options.find(name);
    if (option == options.end()) throw BadPath(str("there is no option --", name, ", see --help"));
    // -1 is what parseLong gives back for text that is no number, so "many" and "-5" are refused
    // alike.
    if (name == "seed" && parseLong(value, -1) < 0) throw BadPath("--seed is a whole number from 0 on");
    if (name == "script" && value != "-" && !files::exists(value))
        throw BadPath("there is no script " + value);
    if (!option->second) return;
    // The table holds functions instead of lists, so that levels and scenes are looked up in the
    // content just when their option is given.
    const Names allowed = option->second();
    if (std::find(allowed.begin(), allowed.end(), value) == allowed.end())
        throw BadPath(str("--", name, " is ", listOf(allowed), ", not \"", value, "\""));
}

void readOptions(int count, char** words) {
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i];
        if (!word.starts_with("--")) throw BadPath(word + " is no option, see --help");
        // The next word is the value unless it starts with "--": in "--headless --seed 5",
        // headless becomes "1" and seed "5". A single "-" does count as a value, which `--script
        // -` needs.
        const bool hasValue = i + 1 < count && std::string_view(words[i + 1]).substr(0, 2) != "--";
        const std::string value = hasValue ? words[++i] : "1";
        checkOption(word.substr(2), value);
        options::set(word.substr(2), value);
    }
    if (!options::has("script")) options::set("lessons", "1"); // a driven game begins with who knows it
    // What options need of one another is checked after the loop, so that their order on the
    // command line doesn't matter.
    if (options::has("saves") && !options::has("headless")) throw BadPath("--saves needs --headless");
    if (options::has("sound") && !options::has("headless")) throw BadPath("--sound needs --headless");
    if (options::has("headless") && !options::has("script")) throw BadPath("--headless needs --script FILE");
}

void show() {
    if (!window::isSeen()) return;
    graphics::present();
    window::swap();
}

// A driven game starts on the same day each time, with nothing saved unless a folder is given.
int64_t virtualTicks() {
    // Noon plus the seconds of the frame clock: after 90 of them the game reads 12:01:30.
    return DateTime::of(2026, 3, 7, 12).ticks + static_cast<int64_t>(frame::realtime() * DateTime::second);
}

// Has to run before the saves folder is locked, because it chooses that folder. Web addresses are
// logged and not opened, and the clock and the timers no longer follow the computer's.
void useVirtualWorld() {
    web::setOpener([](const std::string& address) { logInfo("opened " + address); });
    if (options::has("saves"))
        files::setPersistentFolder(options::get("saves"));
    else
        files::useFreshPersistentFolder();
    setClockSource(virtualTicks);
    useSteppedTimers();
}

double frameCost = 0; // of the last one, in milliseconds

// One step of a driven game, called by the script and by the monkey. A closed window is thrown as
// BadPath, which ends the script with an error instead of letting it go on unseen.
void advance(float seconds) {
    const bool hasWindow = !options::has("headless"); // pictures need a hidden one, which nobody sees
    if (hasWindow && !window::pump()) throw BadPath("the window was closed");
    advanceTimers(static_cast<double>(seconds));
    // Measured from here, the cost covers frame::advance alone, without the timers before it and
    // the showing after it.
    const auto start = std::chrono::steady_clock::now();
    frame::advance(seconds);
    frameCost = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
    if (hasWindow) show();
}

// Adds to the totals instead of setting them, so that printStats can pass the same two through all
// the roots. The object itself is counted along with everything below it.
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
    // With pages of 4096 bytes, 51200 pages are 51200 * 4096 / 2^20 = 200 MB.
    int64_t size = 0, pages = 0;
    file >> size >> pages;
    const graphics::Counts& drawn = graphics::counts();
    std::printf("frame %lld in %.2f ms, %lld MB, %d objects, %d components, %d draw calls, %d triangles, "
                "%d renderers seen\n",
                static_cast<long long>(frame::count()), frameCost,
                static_cast<long long>(pages * sysconf(_SC_PAGESIZE) / (1 << 20)), objects, components,
                drawn.drawCalls, drawn.triangles, drawn.visible);
}

// Changes the device or, for a key that isn't one of its facts, an option under checkOption's
// rules. A bad memory or network value fails its first test and falls through to the throw, so it
// isn't taken for an option.
void setFact(const std::string& key, const std::string& value) {
    // "zh" keeps the present country, while "zh-TW" is split into "zh" and what follows the
    // separator, "TW".
    if (key == "language") // "zh" or "zh-TW"
        device().setLanguage(value.substr(0, 2), value.size() > 3 ? value.substr(3) : device().countryCode);
    else if (key == "country")
        device().setLanguage(device().languageCode, value);
    else if (key == "sim")
        device().simCarrier = value;
    else if (key == "memory" && parseInt(value))
        device().memory = *parseInt(value);
    else if (key == "network" && (value == "on" || value == "off"))
        device().networkOverride = value == "off" ? Network::None : Network::Local;
    else if (key == "memory" || key == "network")
        throw BadPath(key == "memory" ? "memory is a number of MB" : "network is on or off");
    else
        checkOption(key, value), options::set(key, value);
}

// False says that the name isn't one of these commands. A known command with a wrong argument
// throws instead, with a hint at the right form.
bool command(std::string_view name, std::string_view rest) {
    if (name == "profile") {
        if (!useProfile(rest)) throw BadPath("a profile is gp, domestic or ios");
    } else if (name == "set") {
        // Without a blank min puts the cut at the end, so the key is the whole text and the value
        // empty.
        const size_t blank = std::min(rest.find(' '), rest.size());
        setFact(std::string(rest.substr(0, blank)), trim(rest.substr(blank)));
    } else if (name == "date") {
        const auto date = DateTime::parse(rest);
        if (!date) throw BadPath("a date looks like 2026-03-07 12:00:00");
        setClock(*date);
    } else if (name == "picture") {
        if (!graphics::savePicture(std::string(rest))) throw BadPath("the picture can't be saved");
    } else if (name == "stats") {
        printStats();
    } else if (name == "monkey") {
        const size_t blank = std::min(rest.find(' '), rest.size());
        const auto seconds = parseFloat(rest.substr(0, blank));
        // A missing seed and a malformed one both come out as -1 and are refused with the same
        // hint.
        const int64_t seed = parseLong(trim(rest.substr(blank)), -1);
        if (!seconds || seed < 0) throw BadPath("monkey SECONDS SEED");
        // Random play gets the same advance as the script, so its frames also move the timers and
        // notice a closed window.
        playAtRandom(*seconds, static_cast<uint64_t>(seed), advance);
    } else {
        return false;
    }
    return true;
}

// A crash loses no line, and the next start leaves them for who reports it.
void keepLogWithSaves() {
    const std::string folder = files::persistentFolder(), file = folder + "/log.txt";
    // errno must keep the value from this call until the message below, which gives it as the
    // reason.
    const bool isKept = ::access(folder.c_str(), W_OK) == 0;
    if (!isKept) {
        logError(str("nothing can be saved in ", folder, ": ", std::strerror(errno),
                     "; what is played now will be lost"));
        if (!files::isFolder(folder)) files::useFreshPersistentFolder(); // else it may hold earlier saves
    } else if (files::exists(file)) {
        files::move(file, folder + "/log-before.txt");
    }
    // "e" closes the file in programs that the game starts, so they don't inherit the log.
    std::FILE* log = isKept ? std::fopen(file.c_str(), "we") : nullptr;
    if (!log) log = std::fopen("/dev/null", "we"); // the terminal shows errors alone all the same
    if (!log) return;
    // Line buffering hands a line over as soon as it is complete, so that it is in the file before
    // a later crash.
    std::setvbuf(log, nullptr, _IOLBF, BUFSIZ);
    keepLog(log);
}

int runWithScript(const std::string& file) {
    // The script gets its time from advance, and this program's own commands from command.
    const ScriptHost host{advance, command};
    if (file == "-") return runScript(std::cin, "standard input", host);
    std::ifstream script(file);
    return runScript(script, file, host);
}

void runInRealTime() {
    using Clock = std::chrono::steady_clock;
    auto last = Clock::now();
    bool isStill = false;
    while (window::pump() && !device().isQuitWanted) {
        const auto now = Clock::now();
        // exchange gives the start of the previous frame and stores this one in the same step, so
        // the time slept in between is part of the seconds.
        const float seconds = std::chrono::duration<float>(now - std::exchange(last, now)).count();
        // Acts just when the state changes. If the player leaves the window, isLeft is true while
        // isStill is false: isStill turns true and the sound is paused once, not in each frame.
        if (isStill != window::isLeft()) audio::setPaused(isStill = !isStill);
        if (!isStill)
            frame::advance(seconds);
        else if (frame::rest(seconds); window::isSeen())
            graphics::draw(); // its size may change
        show();
        // While the window is left ten rounds a second are enough, 100 ms apart. The sleep ends a
        // fixed time after the frame's start, so at a rate of 50 a frame that took 5 ms sleeps 15
        // more, and one that took over 20 doesn't sleep.
        const int rate = isStill ? 10 : frame::targetRate();
        std::this_thread::sleep_until(now + std::chrono::microseconds(1000000 / rate));
    }
}

}

int main(int count, char** words) {
    try {
        // An empty list of scenes is the sign that the content wasn't found. It has to be tested
        // before the options, whose allowed levels and scenes are read from there.
        if (scenes().empty())
            throw BadPath("the game's folder \"content\" isn't beside the program or above it");
        readOptions(count, words);
    } catch (const BadPath& wrong) {
        logError(wrong.what());
        return 1;
    }
    if (options::has("help")) {
        std::fputs(help, stdout);
        return 0;
    }
    const bool isHeadless = options::has("headless"), hasScript = options::has("script");
    useProfile(options::get("profile", "gp"));
    if (isHeadless) useVirtualWorld();
    // Locks the folder chosen above, or the usual one in a window. It must come before
    // keepLogWithSaves, or a second start would move away the log of the game that is still open.
    if (!files::lockPersistentFolder()) {
        logError("the game is already open");
        return 1;
    }
    if (!isHeadless) keepLogWithSaves();
    // Seeded before the scene is loaded, so that chances taken while loading repeat as well.
    if (options::has("seed")) random::seed(std::strtoull(options::get("seed").c_str(), nullptr, 10));
    if (!isHeadless) {
        if (!window::open("Brimble Run", window::Kind::Desktop) || !graphics::open()) return 1;
        audio::open();
    } else if (options::has("sound") && !audio::openFile(options::get("sound"))) {
        logError("The sound can't be written to " + options::get("sound"));
        return 1;
    }
    // `--level 5` alone means mode level, but a mode that was given stays as it is.
    if (options::has("level") && !options::has("mode")) options::set("mode", "level");
    const bool isRunWanted = options::has("mode");
    // A scene named on the command line wins. Otherwise a wanted run starts in Game at once, and a
    // plain start goes through Loading.
    scene::load(options::get("scene", isRunWanted ? "Game" : "Loading"));
    int status = 0;
    if (hasScript)
        status = runWithScript(options::get("script"));
    else
        runInRealTime();
    // The quit is announced while the scene still stands. The scene ends next, then sound and
    // graphics, and last the window, which was opened before them.
    frame::notifyQuit();
    scene::endAll();
    audio::close();
    graphics::close();
    if (!isHeadless) window::close();
    return status;
}
