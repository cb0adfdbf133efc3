/*
 * Tests paths, which read, write and call members of live objects by name, and the scripts built
 * on them. The types below are described to the engine by macros, and a path can follow just what
 * is described: fields, properties, methods, statics and list elements. A bad path throws BadPath.
 * A script turns that into a logged reason and a result other than 0, which is what the helper run
 * hands back.
 */
#include "engine/driver/script.h"
#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/driver/path.h"
#include "engine/scene/component.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <sstream>

using namespace engine;

namespace {

struct Slot {
    DESCRIBED(Slot)
    std::string item;
    int count = 0;
};
DESCRIBE(Slot, void, FIELDS(item, count))

struct Lid {
    DESCRIBED(Lid)
    virtual ~Lid() = default;
};
DESCRIBE(Lid, void)
struct HeavyLid : Lid {
    DESCRIBED(HeavyLid)
    int weight = 40;
};
// Naming Lid as the base lets a HeavyLid be passed where a Lid is wanted.
DESCRIBE(HeavyLid, Lid, FIELDS(weight))

enum class Metal : int32_t { Iron, Gold };
ENUM_NAMES(Metal)
DESCRIBE_ENUM(Metal, Iron, Gold)

class Chest : public Component {
    DESCRIBED(Chest)
public:
    // The chest that woke last, for tests that need the object itself.
    static Ref<Chest> instance;
    static inline int found = 7;
    static int Found() { return found; }
    // Declared as the base but holding a HeavyLid, so reaching weight depends on the actual class.
    std::shared_ptr<Lid> lid = std::make_shared<HeavyLid>();
    std::vector<Slot> slots{{"coin", 3}, {"gem", 1}};
    // Elements of this vector are packed bits with no address of their own, unlike those of slots.
    std::vector<bool> open{true, false};
    Vector3 aim{1, 2, 3};
    Ref<Chest> next;
    // Leaves a trace of what was called: the setter adds one, Add stores its sum, and Lock stores
    // which overload ran.
    int taps = 0;
    Metal metal = Metal::Iron;

    Vector3 Size() const { return size_; }
    void setSize(Vector3 size) { size_ = size, ++taps; }
    int Add(int a, int b) { return taps = a + b; }
    void Lock(int, int) { taps = 1; }
    void Lock(int, bool) { taps = 2; }
    void PutBeside(Ref<Chest> other) { next = other; }
    Ref<Chest> Nearer(int here, int there) { return here < there ? Ref<Chest>(this) : next; }
    // Gives none for a weight of 0 or less, to test paths that run into nothing.
    std::shared_ptr<Lid> LidOf(int weight) const {
        const auto made = std::make_shared<HeavyLid>();
        made->weight = weight;
        return weight > 0 ? made : nullptr;
    }
    std::shared_ptr<HeavyLid> Spare() const { return std::make_shared<HeavyLid>(); }
    int Weigh(const std::shared_ptr<Lid>& any) const {
        return any ? dynamic_cast<HeavyLid&>(*any).weight : 0;
    }
    const std::vector<Slot>& Slots() const { return slots; }
    void onWake() override { instance = this; }
    // Grows by the seconds of each frame, which gives a script something to wait for.
    void onFrame() override { aim.x += frame::delta(); }

private:
    Vector3 size_{1, 1, 1};
};
Ref<Chest> Chest::instance;
// Lock is listed once per signature, because its name alone does not say which overload is meant.
DESCRIBE(Chest, Component,
         FIELDS(slots, open, aim, next, taps, lid, metal) PROPERTY(Size)
             METHODS(Add, PutBeside, Nearer, Found) OVERLOAD(Lock, void(int, int))
                 OVERLOAD(Lock, void(int, bool)) RECORDS(LidOf, Spare, Weigh, Slots) STATICS(found))

int run(const std::string& text) {
    std::istringstream script(text);
    return runScript(script, "test",
                     {[](float time) { frame::advance(time); },
                      [](std::string_view name, std::string_view) {
                          // Asked about commands that runScript does not know itself. False makes
                          // the command unknown, while BadPath supplies a reason of its own.
                          if (name == "date") throw BadPath("a date looks otherwise");
                          return false;
                      }});
}

}

TEST(Path, ReachesWhatIsStaticWithoutAnObject) {
    EXPECT_EQ(readPath("Chest.found").toInt(), 7);
    writePath("Chest.found", 8);
    EXPECT_EQ(callPath("Chest.Found()").toInt(), 8);
    // An instance field or method needs a chest, and none has been created here.
    EXPECT_THROW(readPath("Chest.taps"), BadPath);
    EXPECT_THROW(callPath("Chest.Add(1, 2)"), BadPath);
}

TEST(Path, SetsPropertiesAsAWhole) {
    Chest& chest = SceneObject::create("chest").add<Chest>();
    // Size is reachable only through its getter and setter, so the whole vector is read, y
    // replaced and the result set once: (1, 1, 1) becomes (1, 5, 1) and taps 1.
    writePath("Chest.Size.y", 5);
    EXPECT_EQ(chest.Size(), Vector3(1, 5, 1));
    EXPECT_EQ(chest.taps, 1);
    writePath("chest.position.y", 4);
    EXPECT_EQ(chest.object().position(), Vector3(0, 4, 0));
    writePath("Chest.lid.weight", 60);
    EXPECT_EQ(readPath("Chest.lid.weight").toInt(), 60);
}

TEST(Path, ReachesFieldsListsObjectsAndMethods) {
    SceneObject& box = SceneObject::create("box");
    SceneObject& chest = SceneObject::create("chest", &box);
    chest.setPosition({0, 5, 0});
    // Refers to the chest itself, so Chest.next.next leads back to it.
    chest.add<Chest>().next = Chest::instance;
    const std::pair<const char*, const char*> cases[] = {
        {"Chest.slots[1].item", "gem"}, {"Chest.slots.size", "2"},      {"Chest.open[0]", "True"},
        {"box/chest.position.y", "5"},  {"box/chest.Chest.aim.z", "3"}, {"Chest.next.next.taps", "0"},
        {"box/chest.taps", "0"},        {"Chest.object.name", "chest"}, {"box.childCount", "1"}};
    for (const auto& [path, value] : cases) EXPECT_EQ(readPath(path).toText(), value) << path;
    EXPECT_EQ(callPath("Chest.Add(2, 3)").toInt(), 5);
    // A call may stand in the middle of a path, which then goes on from its result.
    EXPECT_EQ(readPath("Chest.LidOf(30).weight").toInt(), 30);
    EXPECT_EQ(callPath("Chest.LidOf(30)").toText(), "HeavyLid");
    // Ending on none is a valid result, but going on from it is an error.
    EXPECT_TRUE(readPath("Chest.LidOf(0)").isNone());
    EXPECT_THROW(readPath("Chest.LidOf(0).weight"), BadPath);
    // After "@" comes a path whose object is passed as the argument. A lone "@" passes none.
    EXPECT_EQ(callPath("Chest.Weigh(@Chest.Spare)").toInt(), 40) << "a record of a derived class";
    EXPECT_EQ(callPath("Chest.Weigh(@)").toInt(), 0);
    EXPECT_EQ(callPath("Chest.Weigh(@Chest.LidOf(0))").toInt(), 0) << "a record that is none";
    // A method without parameters may be written without parentheses.
    EXPECT_EQ(readPath("Chest.Slots[1].item").toText(), "gem");
    EXPECT_EQ(readPath("Chest.Slots().size").toInt(), 2);
    callPath("Chest.PutBeside(@)");
    EXPECT_FALSE(Chest::instance->next);
    callPath("Chest.PutBeside(@box/chest.Chest)");
    EXPECT_EQ(Chest::instance->next, Chest::instance);
    callPath("Chest.PutBeside(@)");
    callPath("Chest.PutBeside(@Chest.Nearer(1, 2))");
    EXPECT_EQ(Chest::instance->next, Chest::instance);
    callPath("box/chest.setActive(false)");
    EXPECT_FALSE(chest.isActive());
    // An inactive object is still found by its path, or it could not be switched on again.
    callPath("box/chest.setActive(true)");
    EXPECT_TRUE(chest.isActive());
    for (const char* bad : {"Chest.nothing", "Nobody", "Chest.slots[7]", "Chest.slots[x]", "", "Chest.aim.q"})
        EXPECT_THROW(readPath(bad), BadPath) << bad;
}

TEST(Script, SaysWhichLineFailed) {
    SceneObject::create("chest").add<Chest>();
    // Add leaves 4 + 5 = 9, which is above 8. The wait has one second for aim.x to climb from 1 to
    // 1.5, and "put" takes the rest of its line, spaces included, as the value.
    EXPECT_EQ(run("# a comment\nframes 2\nexpect Chest.slots[0].count == 3\ncall Chest.Add(4,5)\n"
                  "expect Chest.taps > 8\nexpect Chest.open[0] == true\nwait 1 Chest.aim.x >= 1.5\nkey "
                  "Escape\ntap 10 10\nswipe left\n"
                  "put Chest.slots[0].item lamp oil\nexpect Chest.slots[0].item ~ oil"),
              0);
    // The type of the second argument picks the overload: 5 gives taps 1, true gives 2. The chest
    // outlives the script, so the next one finds 2 and fails.
    EXPECT_EQ(run("call Chest.Lock(1, 5)\nexpect Chest.taps == 1\ncall Chest.Lock(1, true)"), 0);
    EXPECT_EQ(run("expect Chest.taps == 1"), 1);
    EXPECT_EQ(run("dance"), 1);
    // Nothing changes taps any more, so the time runs out and that counts as a failure.
    EXPECT_EQ(run("wait 0.1 Chest.taps == 1"), 1);
}

TEST(Script, NamesTheReasonOfAFailure) {
    SceneObject::create("chest").add<Chest>();
    static std::string line;
    // Keeps the last line logged, which after a failed script holds the reason.
    subscribeLog(nullptr, [](void*, std::string_view text, std::string_view, LogKind) { line = text; });
    const std::pair<const char*, const char*> cases[] = {
        {"dance", "unknown command dance"},
        {"date tomorrow", "a date looks otherwise"},
        {"put Chest.metal Wood", "\"Wood\" is no member of Metal"},
        {"put Chest.taps many", "\"many\" is not a whole number"},
        {"put Chest.lock 1", "Chest has no \"lock\""},
        {"call Chest.Add(one, 2)", "arguments of a wrong type for \"Add\""},
        {"objects Attic", "there is no object of that name"},
        {"frames few", "not a number: \"few\""}};
    for (const auto& [command, reason] : cases) {
        EXPECT_EQ(run(command), 1);
        EXPECT_NE(line.find(reason), line.npos) << line;
    }
    // The same kinds of value written properly: a member by name, a list with commas, a whole
    // number.
    EXPECT_EQ(
        run("put Chest.metal Gold\nexpect Chest.metal == Gold\nput Chest.open false,true\nput Chest.taps 3"),
        0);
}

TEST(Script, ShowsOneObjectAndTheCostsOfClasses) {
    SceneObject::create("chest").add<Chest>();
    // The inner call runs first and makes the parent, so the lamp's path is Attic/lamp.
    SceneObject::create("lamp", &SceneObject::create("Attic"));
    testing::internal::CaptureStdout();
    EXPECT_EQ(run("objects Attic/lamp\nobjects chest\ncosts 0.1"), 0);
    const std::string said = testing::internal::GetCapturedStdout();
    // A path given to "objects" limits the output to that object, followed by its components if it
    // has some.
    EXPECT_TRUE(said.starts_with("lamp\nchest Chest\n")) << said;
    EXPECT_NE(said.find("in all"), said.npos) << said;
}

TEST(Script, SaysWhichTimeCannotPass) {
    for (const char* line : {"frames 99999999999", "frames -3", "seconds 1e9", "hold 10 10 1e30"}) {
        testing::internal::CaptureStderr();
        EXPECT_NE(run(line), 0) << line;
        EXPECT_NE(testing::internal::GetCapturedStderr().find("to a day"), std::string::npos) << line;
    }
    // Zero seconds is still allowed, while a negative number is refused above.
    EXPECT_EQ(run("frames 2\nseconds 0"), 0);
}
