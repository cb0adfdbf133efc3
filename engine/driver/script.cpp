/*
 * Runs a script line by line: runScript cuts off comments, and Runner looks the first word up in
 * its table of commands, then asks the host. Commands reach the game by paths, or feed touches and
 * keys and let frames pass through the host's advance so that the game sees them. Failures travel
 * as exceptions up to runScript, where the first one is logged and ends the script. Between
 * commands nothing is kept here but the state of the game itself.
 */
#include "engine/driver/script.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/driver/path.h"
#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/scene/component.h"
#include "engine/scene/costs.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_walk.h"
#include "engine/ui/control.h"
#include "engine/ui/pointer.h"

#include <array>
#include <charconv>
#include <cstdio>
#include <functional>
#include <istream>
#include <map>

namespace engine {
namespace {

constexpr float frameLength = 1.0f / 60;

// Cuts off the first word and the blanks around it, so text then starts at the next word or is
// empty: "W+D 2" gives "W+D" and leaves "2". The word is a view into the caller's line.
std::string_view takeWord(std::string_view& text) {
    const size_t from = std::min(text.find_first_not_of(' '), text.size());
    text.remove_prefix(from);
    const std::string_view word = text.substr(0, text.find(' '));
    text.remove_prefix(word.size());
    text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
    return word;
}

float number(std::string_view text) {
    const auto value = parseFloat(text);
    if (!value) throw BadPath("not a number: \"" + std::string(text) + "\"");
    return *value;
}

// Seconds, or frames. More than a day is a slip of the pen.
float duration(std::string_view text, float unit = 1) {
    const float value = number(text);
    // Negated so that NaN, for which both comparisons are false, is refused too. With a frame as
    // the unit the limit is about 5.18 million; the result stays in the unit of the text.
    if (!(value >= 0 && value * unit <= 24 * 3600))
        throw BadPath("only 0 seconds to a day can pass, not \"" + std::string(text) + "\"");
    return value;
}

// From the canvas's top left, in canvas units.
Vector2 point(std::string_view x, std::string_view y) {
    // Scripts count y down from the top edge, the canvas up from its middle. On a canvas of 1080
    // by 1920, "0 0" becomes (-540, 960).
    return screen::fromCanvas({number(x) - screen::canvas.x / 2, screen::canvas.y / 2 - number(y)});
}

struct Condition {
    std::string path, operation, value;

    explicit Condition(std::string_view text) {
        // Tried in this order, not in the order they stand in the text. The blanks belong to the
        // operator: they keep " < " from matching inside " <= ".
        for (std::string_view candidate : {" == ", " != ", " <= ", " >= ", " < ", " > ", " ~ "}) {
            const size_t at = text.find(candidate);
            if (at == text.npos) continue;
            path = text.substr(0, at);
            operation = trim(candidate);
            value = trim(text.substr(at + candidate.size()));
            return;
        }
        throw BadPath("a condition is PATH OP VALUE, with == != < <= > >= or ~");
    }

    // Sets found even when the answer is no, for the callers' messages; when readPath throws,
    // found keeps its old content.
    bool holds(std::string& found) const {
        const Value result = readPath(path);
        found = result.isBool() ? toLower(result.toText()) : result.toText();
        const std::string value = result.isBool() ? toLower(this->value) : this->value;
        if (operation == "~") return contains(found, value);
        const auto a = parseDouble(found), b = parseDouble(value);
        // Two numbers compare as numbers, anything else as text: 10 is above 9, but "a10" sorts
        // below "a9".
        const int order = a && b ? (*a > *b) - (*a < *b) : found.compare(value);
        if (operation == "==") return order == 0;
        if (operation == "!=") return order != 0;
        if (operation == "<") return order < 0;
        if (operation == "<=") return order <= 0;
        if (operation == ">") return order > 0;
        return order >= 0;
    }
};

class Runner {
public:
    explicit Runner(const ScriptHost& host) : host_(host) {}

    // The driver's own names come first, so the host can't replace one of them.
    void run(std::string_view line) {
        std::string_view rest = line;
        const std::string name(takeWord(rest));
        const auto command = commands().find(name);
        if (command != commands().end())
            (this->*command->second)(rest);
        else if (!host_.command || !host_.command(name, rest))
            throw BadPath("unknown command " + name);
    }

private:
    using Command = void (Runner::*)(std::string_view);
    static const std::map<std::string, Command>& commands() {
        static const std::map<std::string, Command> all{
            {"seed", &Runner::seed},      {"frames", &Runner::frames}, {"seconds", &Runner::seconds},
            {"wait", &Runner::wait},      {"expect", &Runner::expect}, {"print", &Runner::print},
            {"call", &Runner::call},      {"put", &Runner::put},       {"tap", &Runner::tap},
            {"press", &Runner::press},    {"hold", &Runner::hold},     {"swipe", &Runner::swipe},
            {"drag", &Runner::drag},      {"costs", &Runner::costs},   {"key", &Runner::key},
            {"objects", &Runner::objects}};
        return all;
    }

    // A frame once begun counts in full: 0.02 seconds make two frames. A rest below a hundredth of
    // a frame is taken for rounding and doesn't add another.
    void advance(double time) {
        for (; time > frameLength * 0.01f; time -= frameLength) host_.advance(frameLength);
    }

    void seed(std::string_view rest) { random::seed(static_cast<uint64_t>(number(rest))); }
    void frames(std::string_view rest) {
        for (int i = static_cast<int>(duration(rest, frameLength)); i > 0; --i) host_.advance(frameLength);
    }
    void seconds(std::string_view rest) { advance(duration(rest)); }

    void wait(std::string_view rest) {
        float left = duration(takeWord(rest));
        const Condition condition(rest);
        std::string found;
        while (true) {
            // A path may only begin to exist while waiting for it.
            try {
                if (condition.holds(found)) return;
            } catch (const BadPath& error) {
                found = error.what();
            }
            // Checked after the condition, so "wait 0" still tests once, and the last frame is
            // followed by a test.
            if (left <= 0) throw BadPath("waited in vain: " + found);
            host_.advance(frameLength);
            left -= frameLength;
        }
    }

    void expect(std::string_view rest) {
        std::string found;
        if (!Condition(rest).holds(found)) throw BadPath("found " + found);
    }

    static void say(const std::string& text) { std::printf("%s\n", text.c_str()); }
    void print(std::string_view rest) { say(readPath(rest).toText()); }
    void call(std::string_view rest) {
        const Value result = callPath(rest);
        if (!result.isNone()) say(result.toText());
    }
    void put(std::string_view rest) {
        const std::string path(takeWord(rest));
        writePath(path, rest);
    }

    // Plays one stroke of finger 0. A frame passes after each event, because input applies events
    // only when a frame starts, and a begin must stand for one frame before a move counts.
    void touch(Vector2 from, Vector2 to, float time) {
        input::feedTouch(0, TouchPhase::Begin, from);
        host_.advance(frameLength);
        // At least one move, so time 0 takes three frames in all. 0.06 seconds hold 3.6 frames,
        // cut to 3 moves, which makes five with begin and end.
        const int steps = std::max(1, static_cast<int>(time / frameLength));
        for (int i = 1; i <= steps; ++i) {
            input::feedTouch(0, TouchPhase::Move,
                             lerp(from, to, static_cast<float>(i) / static_cast<float>(steps)));
            host_.advance(frameLength);
        }
        input::feedTouch(0, TouchPhase::End, to);
        host_.advance(frameLength);
    }
    // Takes its words off rest, so callers must read the points before the duration that follows
    // them.
    std::vector<Vector2> points(std::string_view& rest, int count) {
        std::vector<Vector2> result;
        for (int i = 0; i < count; ++i) {
            // Declarations run in their order, x before y; as arguments of one call the two
            // takeWord calls could run in either order.
            const std::string_view x = takeWord(rest), y = takeWord(rest);
            result.push_back(point(x, y));
        }
        return result;
    }
    // With two points, two fingers at once.
    void tap(std::string_view rest) {
        const auto at = points(rest, 1);
        if (rest.empty()) return touch(at[0], at[0], 0);
        const auto other = points(rest, 1);
        // Both can be fed at once, since input holds the release back until the begin has stood
        // for a frame.
        input::feedTouch(1, TouchPhase::Begin, other[0]);
        input::feedTouch(1, TouchPhase::End, other[0]);
        touch(at[0], at[0], 0);
    }
    // A finger on that button, once it stands there with nothing over it.
    void press(std::string_view path) {
        constexpr float patience = 5;
        std::string trouble;
        Vector2 at, before;
        // Looks once a frame for 5 seconds of game time, and taps when two looks in a row find the
        // middle within about 0.3 pixels. A button still sliding in could otherwise be missed.
        for (float time = 0; time < patience; time += frameLength, before = at) {
            trouble = lookAt(path, at);
            if (trouble.empty() && (at - before).lengthSquared() < 0.1f) return touch(at, at, 0);
            host_.advance(frameLength);
        }
        throw BadPath(trouble.empty() ? "doesn't stand still" : trouble);
    }
    // What speaks against pressing it; else where it is. Clones go by their templates' names too.
    static std::string lookAt(std::string_view path, Vector2& at) {
        const size_t slash = std::min(path.find('/'), path.size());
        // Only the first name gets the suffix: "Shop/Buy" is sought as "Shop(Clone)/Buy", then as
        // written.
        const SceneObject* button = findObject(str(path.substr(0, slash), "(Clone)", path.substr(slash)));
        if (!button) button = findObject(path);
        const Canvas* canvas = button && button->isActive() ? Canvas::of(*button) : nullptr;
        if (!canvas || !canvas->camera) return "isn't there";
        const Rect place = ScreenMap(*canvas->camera).bounds(*button, button->rect());
        // Set before the checks below, so press can follow the movement even while something
        // covers the button.
        at = {place.x + place.width / 2, place.y + place.height / 2};
        const SceneObject* hit = pointers::interfaceAt(at);
        // The hit may be a part inside the button, such as its label, so the control is sought
        // from the hit upwards.
        if (!hit || !hit->isChildOf(*button)) return str("lies below ", hit ? hit->path() : "nothing");
        const auto control = hit->getInParents<Control>();
        return control && !control->isUsable() ? "can't be pressed now" : "";
    }
    void hold(std::string_view rest) {
        const auto at = points(rest, 1);
        touch(at[0], at[0], duration(rest));
    }
    void drag(std::string_view rest) {
        const auto at = points(rest, 2);
        touch(at[0], at[1], duration(rest));
    }
    void swipe(std::string_view rest) {
        const Vector2 way = rest == "left"    ? Vector2{-1, 0}
                            : rest == "right" ? Vector2{1, 0}
                            : rest == "up"    ? Vector2{0, 1}
                            : rest == "down"  ? Vector2{0, -1}
                                              : Vector2{};
        if (way.lengthSquared() == 0) throw BadPath("swipe left, right, up or down");
        const Vector2 middle = screen::fromCanvas({0, -100});
        // Up and down also go by the width: at 1080 pixels the way is 324, covered in three moves
        // of 108.
        touch(middle, middle + way * (screen::size().x * 0.3f), 0.06f);
    }
    // "W", held for two seconds with "W 2", or together with others as in "W+D 2".
    void key(std::string_view rest) {
        std::vector<Key> keys;
        // All names are resolved before the first key is fed, so an unknown one leaves no key
        // held.
        for (const std::string& name : split(takeWord(rest), "+")) {
            const auto* entry = enumNames(static_cast<Key*>(nullptr)).find(name);
            if (!entry) throw BadPath("no key is named " + name);
            keys.push_back(static_cast<Key>(entry->value));
        }
        for (const Key key : keys) input::feedKey(key, true);
        advance(rest.empty() ? frameLength : duration(rest));
        for (const Key key : keys) input::feedKey(key, false);
        // Lets the game see the release before the next command runs.
        host_.advance(frameLength);
    }

    // Children stand two blanks further in than their parent. "(off)" tells of the object's own
    // switch, not of its parents'.
    void list(const SceneObject& object, size_t depth) {
        std::string line(depth * 2, ' ');
        line += object.name() + (object.activeSelf() ? "" : " (off)");
        for (const Component* component : object.components())
            if (component) line += std::string(" ") + component->classOf().name;
        say(line);
        for (const SceneObject* child : object.children()) list(*child, depth + 1);
    }
    void objects(std::string_view path) {
        if (!path.empty()) {
            const SceneObject* object = findObject(path);
            if (!object) throw BadPath("there is no object of that name");
            return list(*object, 0);
        }
        for (const SceneObject* root : SceneObject::roots()) list(*root, 0);
    }

    // Microseconds a frame by class, over so many seconds.
    void costs(std::string_view rest) {
        const float time = rest.empty() ? 1 : duration(rest);
        const int64_t start = frame::count();
        costs::setOn(true);
        advance(time);
        costs::setOn(false);
        double sum = 0;
        const auto frames = static_cast<double>(std::max<int64_t>(1, frame::count() - start));
        for (const auto& [name, microseconds] : costs::all()) {
            // The sum includes classes too cheap to be printed, so it can exceed the rows above
            // it. Below 0.05 a row would read 0.0.
            sum += microseconds / frames;
            if (microseconds / frames >= 0.05)
                std::printf("%9.1f  %s\n", microseconds / frames, name.c_str());
        }
        std::printf("%9.1f  in all\n", sum);
    }

    const ScriptHost& host_;
};

}

int runScript(std::istream& script, const std::string& name, const ScriptHost& host) {
    Runner runner(host);
    std::string line;
    for (int number = 1; std::getline(script, line); ++number) {
        // A '#' cuts the line wherever it stands, even within a value. Skipped lines still count,
        // so the log gives the line's true number.
        const std::string command = trim(line.substr(0, line.find('#')));
        if (command.empty()) continue;
        try {
            runner.run(command);
        } catch (const std::exception& error) {
            logError(str(name, ":", number, ": ", command, ": ", error.what()));
            return 1;
        }
    }
    return 0;
}

}
