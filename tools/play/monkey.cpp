/*
 * Plays the game by random input for a span of real time and throws BadPath once the game seems
 * stuck. Each turn of play() steers a run or explores what is on the screen, and then look()
 * compares the new situation with the last one. Input goes out as script lines through act(),
 * which logs them. The clocks that look() sets decide when to give up, and one of them also tells
 * run() that the hero stands still.
 */
#include "tools/play/monkey.h"

#include "tests/game/run/pilot.h"

#include "game/menu/hub/ui_main.h"
#include "game/run/rules/master.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/driver/path.h"
#include "engine/driver/script.h"
#include "engine/input/screen.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_walk.h"
#include "engine/ui/control.h"

#include <cstdio>
#include <map>
#include <random>
#include <sstream>

#include <malloc.h>

using namespace engine;

namespace {

constexpr double patience = 120;       // seconds in which something must change
constexpr double longestPause = 20;    // seconds with nothing to press, outside a run
constexpr double longestWayHome = 900; // seconds without a run and without the hub

class Monkey {
public:
    Monkey(uint64_t seed, void (*advance)(float)) : chance_(seed), host_{advance, nullptr} {}

    void play(double seconds) {
        const double end = frame::realtime() + seconds;
        // The clocks start at the present: left at 0, they could be past their limits at the first
        // look().
        changed_ = home_ = offered_ = frame::realtime();
        while (frame::realtime() < end) {
            // Both are asked, because run() dereferences the instance.
            if (game::Master::IsGameRun() && game::PlayerControl::instance)
                run();
            else
                explore();
            look();
        }
    }

private:
    // The count must be above 0, since it divides; the result is 0 to count - 1.
    int below(int count) { return static_cast<int>(chance_() % static_cast<uint32_t>(count)); }
    bool isLikely(int percent) { return below(100) < percent; }

    // --- what it does

    void act(const std::string& line, std::string_view where = {}) {
        // Logged before it is run, so that a line which ends in an exception or a crash still
        // stands in the log.
        std::fprintf(stderr, "monkey: %s  # %.1f %.*s\n", line.c_str(), frame::realtime(),
                     static_cast<int>(where.size()), where.data());
        std::istringstream script(line);
        runScript(script, "monkey", host_);
    }

    void explore() {
        // One draw is split by rising limits: 70% taps on a control, 10% taps anywhere, and 5%
        // each for a tap with two points, a drag of 0.1 to 0.5, Escape and a wait of 1 to 6
        // seconds. An 83 gives the tap with two points.
        const int choice = below(100);
        if (choice < 70)
            tapSomething();
        else if (choice < 80)
            act(str("tap ", below(720), " ", below(1280)));
        else if (choice < 85)
            act(str("tap ", below(720), " ", below(1280), " ", below(720), " ", below(1280)));
        else if (choice < 90)
            act(str("drag ", below(720), " ", below(1280), " ", below(720), " ", below(1280), " 0.",
                    1 + below(5)));
        else if (choice < 95)
            act("key Escape");
        else
            act(str("seconds ", 1 + below(6)));
        // In 30% of the cases the next action follows after a single frame, otherwise after 10 to
        // 59.
        act(str("frames ", isLikely(30) ? 1 : 10 + below(50)));
    }

    void run() {
        // mood_ is the time at which the mood ends. A new one lasts 20 to 119 seconds and is
        // careful in 70% of the cases.
        if (frame::realtime() > mood_) {
            mood_ = frame::realtime() + 20 + below(100);
            isCareful_ = isLikely(70);
        }
        // Both must hold, so about 3 turns in 1000 press something else in the middle of a run.
        if (isLikely(1) && isLikely(30)) return explore();
        // look() renews changed_ when the hero gets into another square of the ground, so this
        // means five seconds on about the same spot.
        if (frame::realtime() - changed_ > 5) { // a lesson waits for a stroke, maybe across something
            // The ends lie at 0 to 199 and 520 to 719, so the stroke is at least 321 wide in
            // either direction.
            const int from = below(200), to = 520 + below(200);
            const bool isLeft = isLikely(50);
            return act(str("drag ", isLeft ? to : from, " ", 300 + below(600), " ", isLeft ? from : to, " ",
                           300 + below(600), " 0.2"));
        }
        // The pilot is asked anew each turn. Without a key the game must be advanced here by one
        // frame, or neither the game nor the pilot would get any further.
        if (isCareful_) {
            const Key key = pilot_.decide(*game::PlayerControl::instance, ++frames_);
            if (key == Key::None) return host_.advance(1.0f / 60);
            return act(str("key ", nameOf(key)));
        }
        // The 9 below must remain the number of these moves.
        const char* const moves[] = {"swipe left", "swipe right", "swipe up", "swipe down", "key Left",
                                     "key Right",  "key Up",      "key Down", "key Space"};
        act(moves[below(9)]);
        act(str("frames ", 1 + below(60)));
    }

    // The key must be among the names of its enum, as the result of find is dereferenced at once.
    static std::string nameOf(Key key) {
        return enumNames(static_cast<Key*>(nullptr)).find(static_cast<int64_t>(key))->name;
    }

    struct Place {
        std::string path;
        Vector2 point;
    };

    void tapSomething() {
        const std::vector<Place> places = pressable();
        if (places.empty()) return act(str("tap ", below(720), " ", below(1280)));
        // The less it knows it, the more it wants it.
        const Place* best = nullptr;
        // Each wish is above 0, so best is set whenever there is a place.
        double most = 0;
        for (const Place& place : places) {
            // A control never pressed draws 1 to 1000, one pressed four times 0.2 to 200: known
            // ones grow rare but still get their turn.
            const double wish = (1 + below(1000)) / (1.0 + known_[place.path]);
            if (wish > most) most = wish, best = &place;
        }
        ++known_[best->path];
        // The canvas has its origin in the middle and y upwards, the script counts from the top
        // left corner. On a canvas of 720 by 1280, the point 0, 0 becomes "360 640".
        const Vector2 at = screen::toCanvas(best->point);
        const std::string spot =
            str(std::lround(at.x + screen::canvas.x / 2), " ", std::lround(screen::canvas.y / 2 - at.y));
        act(str("tap ", spot), best->path);
        if (isLikely(10)) act(str("tap ", spot), "again");
    }

    // Draws random numbers for the points, also when look() calls it, so one more or one less call
    // changes all that follows from the same seed.
    std::vector<Place> pressable() {
        std::vector<Place> places;
        for (const Control* control : SceneObject::findComponents<Control>()) {
            const SceneObject& object = control->object();
            const Canvas* canvas = Canvas::of(object);
            if (!control->isUsable() || !object.hasRect() || !canvas || !canvas->camera) continue;
            // Only the part on the screen counts, so that the point chosen below can be tapped.
            const Rect rect = common(ScreenMap(*canvas->camera).bounds(object, object.rect()),
                                     {0, 0, screen::size().x, screen::size().y});
            if (rect.width < 2 || rect.height < 2) continue;
            // 20 to 79 percent of the way across keeps off the edges: with x 100 and width 200,
            // the point lies between 140 and 258.
            const Vector2 point{rect.x + rect.width * static_cast<float>(20 + below(60)) / 100,
                                rect.y + rect.height * static_cast<float>(20 + below(60)) / 100};
            // What is hit there must belong to the control. A partly covered one may thus be
            // listed in one call and be absent in the next.
            const SceneObject* hit = pointers::interfaceAt(point);
            if (hit && hit->isChildOf(object)) places.push_back({object.path(), point});
        }
        return places;
    }

    // --- what it watches

    void look() {
        const double now = frame::realtime();
        if (const std::string place = situation(); place != place_) {
            place_ = place;
            changed_ = now;
        }
        const bool isHome = game::UIMain::instance && game::UIMain::instance->object().isActive();
        // Only on arrival, not in each turn spent at home.
        if (isHome && !wasHome_) weigh();
        wasHome_ = isHome;
        // In a run the controls aren't searched at all, because the first condition is enough.
        if (game::Master::IsGameRun() || !pressable().empty()) offered_ = now;
        if (isHome || game::Master::IsGameRun()) home_ = now;
        if (isHome && frame::timeScale() != 1)
            throw BadPath(str("at home time goes at ", frame::timeScale()));
        // With nothing to press and nothing changing, this limit of 20 seconds strikes long before
        // the 120 of a dead end.
        if (now - offered_ > longestPause) throw BadPath(str("nothing to press: ", place_));
        if (now - changed_ > patience) throw BadPath(str("a dead end: ", place_));
        if (now - home_ > longestWayHome) throw BadPath(str("no way home from ", place_));
    }

    static std::string situation() {
        std::string result = str(scene::name(), " ", static_cast<int>(game::Master::GameState()));
        if (game::PlayerControl::instance && game::Master::IsGameRun()) {
            // In tens of units, so small movements don't count as a change: z 11 and 14 both give
            // 1, while 16 gives 2.
            const Vector3 place = game::PlayerControl::instance->object().position();
            result += str(" at ", std::lround(place.x / 10), " ", std::lround(place.z / 10));
        }
        if (game::UIManager::instance)
            for (int i = 0; const SceneObject* panel = game::UIManager::instance->GetTopPanel(i); ++i)
                result += " " + panel->name();
        return result;
    }

    // At home each time, so that the numbers can be compared.
    static void weigh() {
        int objects = 0;
        for (const SceneObject* root : SceneObject::roots()) count(*root, objects);
        std::fprintf(stderr, "monkey: # home at %.0f: %zu kB, %d objects\n", frame::realtime(),
                     mallinfo2().uordblks >> 10, objects);
    }
    static void count(const SceneObject& object, int& objects) {
        ++objects;
        for (const SceneObject* child : object.children()) count(*child, objects);
    }

    std::mt19937 chance_;
    ScriptHost host_;
    Pilot pilot_;
    int frames_ = 0;
    bool isCareful_ = true, wasHome_ = false;
    double mood_ = 0, changed_ = 0, home_ = 0, offered_ = 0;
    std::string place_;
    std::map<std::string, int> known_; // how often it has pressed what
};

}

void playAtRandom(float seconds, uint64_t seed, void (*advance)(float seconds)) {
    // The engine's random numbers get the same seed as the monkey's own, before the first step.
    random::seed(seed);
    Monkey(seed, advance).play(static_cast<double>(seconds));
}
