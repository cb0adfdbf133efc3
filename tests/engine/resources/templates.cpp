/*
 * Writes XML templates into the test's content folder, loads them with resources::loadTemplate and
 * compares the resulting objects, and the exact error messages, with what the files say. The
 * described types here offer the loader many kinds of fields, properties and methods to fill by
 * name. Loading gives a prototype that is kept and handed out again, without waking its
 * components; clone() makes the object whose handlers run. Since prototypes are kept, a test that
 * wants another result from a file has to write it under another name.
 */
#include "engine/base/curve.h"
#include "engine/base/text.h"
#include "engine/resources/field_text.h"
#include "engine/resources/preload.h"
#include "engine/scene/component.h"
#include "engine/scene/event.h"
#include "engine/scene/frame.h"
#include "tests/engine/resources/content.h"

using namespace engine;

namespace {

// The gap in the values and the name outside ASCII show that the text is matched by name and not
// by position.
enum class Mood : int32_t { Calm, 生气 = 5 };
ENUM_NAMES(Mood)
DESCRIBE_ENUM(Mood, Calm, 生气)

struct Goal {
    DESCRIBED(Goal)
    virtual ~Goal() = default;
    int stars = 1;
};
// void stands for having no described base.
DESCRIBE(Goal, void, FIELDS(stars))

struct TimeGoal : Goal {
    DESCRIBED(TimeGoal)
    float seconds = 60;
    Ref<SceneObject> clock;
};
// Naming Goal as the base is what lets a Goal field hold a <TimeGoal>. <Light> is refused there,
// as it doesn't derive from Goal.
DESCRIBE(TimeGoal, Goal, FIELDS(seconds, clock))

struct Wave {
    DESCRIBED(Wave)
    int count = 2;
    // The default isn't empty, so a test can tell a field that was left out from one that was
    // cleared.
    std::vector<std::string> names{"one"};
    Ref<SceneObject> gate;
};
DESCRIBE(Wave, void, FIELDS(count, names, gate))

class Light : public Component {
    DESCRIBED(Light)
public:
    float power = 1;
    // Left out of FIELDS, so it holds just what handlers and methods wrote into this very
    // instance.
    std::string log;
    void SwitchOn(int times) { log += "on" + std::to_string(times); }
    void Say(const std::string& what) { log += what; }
    void onWake() override { log += "woke "; }
};
DESCRIBE(Light, Component, FIELDS(power) METHODS(SwitchOn, Say))

class Door : public Component {
    DESCRIBED(Door)
public:
    bool isLocked = false;
    int8_t tiny = 0;
    uint32_t big = 0;
    int64_t huge = 0;
    // This default is also what remains when the text for the field can't be read.
    float speed = 2;
    std::string label = "door";
    Mood mood = Mood::Calm;
    Vector2 size;
    Vector3 offset;
    Quaternion turn;
    Color paint;
    Color32 trim;
    Rect area;
    Curve swing;
    LayerMask sees;
    Wave wave;
    std::vector<Wave> waves;
    std::vector<int> prices;
    std::vector<std::vector<int>> grid;
    std::array<float, 3> three{1, 2, 3};
    std::shared_ptr<Goal> goal;
    std::vector<std::shared_ptr<Goal>> goals;
    Ref<SceneObject> hinge;
    Ref<Light> light;
    std::vector<Ref<Light>> lights;
    std::shared_ptr<TextFile> notes;
    Event<> opened;
    std::string order;

    float Width() const { return size.x; }
    // Overwrites both parts of size, which makes the order of the attributes size and Width
    // visible.
    void setWidth(float v) { size = {v, v}; }
    void Open() { isLocked = false, order += "open "; }
};
// Names in the XML are looked up in this list, so a new field needs an entry here before a
// template can set it. Width goes through its getter and setter.
DESCRIBE(Door, Component,
         FIELDS(isLocked, tiny, big, huge, speed, label, mood, size, offset, turn, paint, trim, area, swing,
                sees, wave, waves, prices, grid, three, goal, goals, hinge, light, lights, notes, opened)
             PROPERTY(Width) METHODS(Open))

Door& door(SceneObject* object) {
    // The object must exist and carry a Door.
    return *object->get<Door>();
}

}

using Template = ContentTest;

TEST_F(Template, FillsEveryKindOfField) {
    layers::name(3, "Ground");
    layers::name(4, "Ignore Rays");
    // Starts with a UTF-8 byte order mark, which must not become part of the text.
    write("Notes.txt", "\xEF\xBB\xBFhello");
    // The limits of the integer types, inner paths and both ways to write a list, as an attribute
    // and as elements, are all in this one file.
    write("Door.xml", R"(<?xml version="1.0" encoding="utf-8"?>
<object tag="Prop" layer="Ground" active="false" position="0 1.5 0" rotation="0 90 0" scale="2">
    <!-- a comment -->
    <Door isLocked="true" tiny="-128" big="4294967295" huge="-9000000000" speed="2.5" mood="生气" size="1 2" offset="1 2 3"
          turn="0 0 0 1" paint="#FF000080" trim="1 0 0" area="1 2 3 4" swing="0:0 1:1 loop" sees="Ground, Ignore Rays"
          prices="1, 2,3" three="4, 5, 6" notes="Notes" hinge="Hinge" light="Hinge/Lamp" lights="Hinge/Lamp, .:Light[1]">
        <label>two
lines</label>
        <wave count="3" names="a, b" gate="Hinge"/>
        <waves>
            <Wave count="7"><names><item>x, y</item><string>z</string></names></Wave>
            <item/>
        </waves>
        <grid><item>1, 2</item><item>3</item></grid>
        <goal><TimeGoal stars="3" seconds="9" clock="Hinge"/></goal>
        <goals><Goal/><TimeGoal/></goals>
    </Door>
    <Light power="3"/>
    <Light power="4" enabled="false"/>
    <object name="Hinge"><object name="Lamp"><Light/></object></object>
</object>)");
    const auto prototype = resources::loadTemplate("Door");
    EXPECT_EQ(takeErrors(), "");
    ASSERT_TRUE(prototype);
    // A second load gives the same prototype, not another copy.
    EXPECT_EQ(resources::loadTemplate("Door"), prototype);
    // The prototype stays out of the scene, and its empty log shows that onWake hasn't run.
    EXPECT_TRUE(SceneObject::roots().empty());
    EXPECT_EQ(prototype->getBelow<Light>(true)->log, "");

    SceneObject& copy = clone(*prototype);
    const Door& d = door(&copy);
    EXPECT_EQ(copy.name(), "Door(Clone)");
    EXPECT_EQ(copy.tag(), "Prop");
    EXPECT_EQ(copy.layer(), 3);
    EXPECT_FALSE(copy.activeSelf());
    EXPECT_EQ(copy.position(), Vector3(0, 1.5f, 0));
    // Turned by 90 degrees about y, the x axis points along negative z.
    EXPECT_EQ(copy.right(), Vector3(0, 0, -1));
    // A single number for the scale goes to all three axes.
    EXPECT_EQ(copy.localScale(), Vector3(2, 2, 2));
    EXPECT_TRUE(d.isLocked);
    EXPECT_EQ(d.tiny, -128);
    EXPECT_EQ(d.big, 4294967295u);
    EXPECT_EQ(d.huge, -9000000000);
    EXPECT_EQ(d.speed, 2.5f);
    EXPECT_EQ(d.label, "two\nlines");
    EXPECT_EQ(d.mood, Mood::生气);
    EXPECT_EQ(d.offset, Vector3(1, 2, 3));
    // Two hexadecimal digits a channel, so the final 80 is an alpha of 128.
    EXPECT_EQ(d.paint.bytes(), (Color32{255, 0, 0, 128}));
    // Without a # the channels are fractions, and an alpha left out is opaque: "1 0 0" becomes
    // 255, 0, 0, 255.
    EXPECT_EQ(d.trim, (Color32{255, 0, 0, 255}));
    EXPECT_EQ(d.area.height, 4);
    // The curve rises evenly from 0 to 1 and loops, so 1.25 is read at 0.25.
    EXPECT_NEAR(d.swing.evaluate(1.25f), 0.25f, 1e-5f);
    // Layers 3 and 4 are the bits 8 and 16, together 24.
    EXPECT_EQ(d.sees.bits, 0b11000u);
    EXPECT_EQ(d.prices, (std::vector{1, 2, 3}));
    EXPECT_EQ(d.grid, (std::vector<std::vector<int>>{{1, 2}, {3}}));
    EXPECT_EQ(d.three[2], 6);
    EXPECT_EQ(d.notes->text(), "hello");
    EXPECT_EQ(d.wave.count, 3);
    EXPECT_EQ(d.wave.names.at(1), "b");
    ASSERT_EQ(d.waves.size(), 2u);
    // Commas divide a list in an attribute, but an item written as an element keeps its own. The
    // element may be called item or string.
    EXPECT_EQ(d.waves[0].names, (std::vector<std::string>{"x, y", "z"}));
    EXPECT_EQ(d.waves[1].names.at(0), "one") << "fields left out keep the constructor's values";
    EXPECT_EQ(d.goals.at(0)->stars, 1);

    // Inner references lead into the copy.
    const auto hinge = copy.child("Hinge");
    const auto* goal = dynamic_cast<TimeGoal*>(d.goal.get());
    ASSERT_TRUE(goal);
    EXPECT_EQ(goal->stars, 3);
    EXPECT_EQ(goal->clock, hinge);
    EXPECT_EQ(d.hinge, hinge);
    EXPECT_EQ(d.wave.gate, hinge);
    EXPECT_EQ(d.light, hinge->child("Lamp")->get<Light>());
    // Indices count from 0, so .:Light[1] is the second Light on the object itself.
    EXPECT_EQ(d.lights.at(1)->power, 4);
    EXPECT_FALSE(d.lights.at(1)->isEnabled());
}

TEST_F(Template, InheritsAndHoldsOthersAndListsOnlyWhatDiffers) {
    write("Props/Lamp.xml", R"(<object position="0 3 0">
        <Light power="5"/><Light power="6"/>
        <object name="Bulb"><Door hinge="/" light="/:Light[1]"/></object>
        <object name="Dust"/>
    </object>)");
    // Components of the same type are matched by their order: the empty Light keeps the first as
    // it is, the second goes from 6 to 60, and the third is new.
    write("Props/Red.xml", R"(<object base="Props/Lamp">
        <Light/><Light power="60"/><Light power="7"/>
        <object name="Bulb" active="false"><Door speed="9"/></object>
        <object name="Dust" remove="true"/>
        <object name="Shade"/>
    </object>)");
    // The first use adds Extra inside the inherited Bulb, and the second changes just the first
    // Light. Neither may show in the other.
    write("Hall.xml", R"(<object>
        <Door light="Left/Bulb/Extra" hinge="@Props/Red"/>
        <template path="Props/Red" name="Left" position="1 0 0"><object name="Bulb"><object name="Extra"><Light/></object></object></template>
        <template path="Props/Red"><Light power="1"/></template>
    </object>)");
    const auto hall = resources::loadTemplate("Hall");
    EXPECT_EQ(takeErrors(), "");
    ASSERT_TRUE(hall);
    SceneObject *left = hall->child("Left"), *red = hall->child("Red");
    ASSERT_TRUE(left && red);
    EXPECT_EQ(left->localPosition(), Vector3(1, 0, 0));
    // The position comes from Lamp.xml through two files, while Left has replaced it with its own.
    EXPECT_EQ(red->localPosition(), Vector3(0, 3, 0));
    std::string powers;
    for (const Light* light : red->getAll<Light>()) powers += str(light->power, " ");
    // Its own 1 replaces the inherited 5; 60 and 7 come from Red.xml.
    EXPECT_EQ(powers, "1 60 7 ");
    EXPECT_FALSE(left->child("Dust"));
    EXPECT_TRUE(left->child("Shade"));
    const Door& bulb = door(left->child("Bulb"));
    EXPECT_FALSE(bulb.object().activeSelf());
    EXPECT_EQ(bulb.speed, 9);
    EXPECT_EQ(bulb.hinge, left) << "\"/\" is the object of the file that says so";
    // The path was written in Lamp.xml, where the second Light had 6. It leads to the object as
    // finally built, which has 60.
    EXPECT_EQ(bulb.light->power, 60);
    EXPECT_EQ(door(hall).light, left->child("Bulb/Extra")->get<Light>());
    // A path with @ leads to the shared prototype, not to the copy called Red inside the hall.
    EXPECT_EQ(door(hall).hinge, resources::loadTemplate("Props/Red"));
    // Inheriting must not change the base: Lamp keeps two Lights although Red has three.
    EXPECT_EQ(resources::loadTemplate("Props/Lamp")->getAll<Light>().size(), 2u);
}

TEST_F(Template, ChangesRecordsThatItInherits) {
    write("Usual.xml", R"(<object><Door><goal><TimeGoal seconds="5" stars="2"/></goal></Door></object>)");
    // Attributes on the field's own element change the inherited record, whereas an element inside
    // it would name a type.
    write("Hard.xml", R"(<object base="Usual"><Door><goal stars="4"/></Door></object>)");
    // The pointer leads into the kept prototype, which owns the goal. It is null if the goal is no
    // TimeGoal.
    const auto goalOf = [](const char* path) {
        return dynamic_cast<TimeGoal*>(door(resources::loadTemplate(path)).goal.get());
    };
    const TimeGoal* goal = goalOf("Hard");
    EXPECT_EQ(takeErrors(), "");
    ASSERT_TRUE(goal);
    EXPECT_EQ(goal->seconds, 5);
    EXPECT_EQ(goal->stars, 4);
    // The record was copied for Hard. If both shared it, this would be 4.
    EXPECT_EQ(goalOf("Usual")->stars, 2);
}

TEST_F(Template, DeclareKnobsThatTheirUsersTurn) {
    // Both knobs called label are turned together. The targets of odd and lost don't exist, which
    // is reported when somebody turns them.
    write("Lamp.xml", R"(<object>
        <knob name="power" sets="Bulb/Light.power"/>
        <knob name="label" sets="Door.label"/>
        <knob name="label" sets="Bulb/Door.label"/>
        <knob name="tap" sets="Bulb/Door.opened"/>
        <knob name="odd" sets="Bulb/Light.colour"/>
        <knob name="lost" sets="Shade/Light.power"/>
        <Door/><object name="Bulb"><Light/><Door/></object>
    </object>)");
    // Turns a knob of its base and declares one of its own. Users of Red can turn both kinds,
    // users of Lamp just those in Lamp.xml.
    write("Red.xml", R"(<object base="Lamp" label="red"><knob name="speed" sets="Door.speed"/></object>)");
    write("Hall.xml", R"x(<object>
        <Door/>
        <template path="Red" name="A" power="3" speed="7" tap="/Door.Open; Bulb/Light.SwitchOn(2)"/>
        <template path="Red" name="B" power="4"><object name="Bulb"><Light power="5"/></object></template>
        <template path="Lamp" name="C" speed="1"/>
        <template path="Lamp" name="D" odd="1" lost="1"/>
    </object>)x");
    // Cloned so that the event in A has to call the objects of this copy, and so that the Lights
    // have woken.
    SceneObject& hall = clone(*resources::loadTemplate("Hall"));
    SceneObject *a = hall.child("A"), *b = hall.child("B");
    EXPECT_EQ(a->child("Bulb")->get<Light>()->power, 3);
    EXPECT_EQ(door(a).speed, 7);
    EXPECT_EQ(door(a).label + door(a->child("Bulb")).label, "redred");
    door(a->child("Bulb")).opened();
    EXPECT_EQ(door(&hall).order, "open ") << "\"/\" is the object of the file that turns the knob";
    EXPECT_EQ(a->child("Bulb")->get<Light>()->log, "woke on2");
    EXPECT_EQ(b->child("Bulb")->get<Light>()->power, 5) << "what is written in the element comes later";
    EXPECT_EQ(takeErrors(),
              "Hall.xml:5: speed: \"Lamp\" has no such knob\n"
              "Lamp.xml:7: a knob sets \"Shade/Light.power\": there is no object \"Shade:Light\"\n"
              "Hall.xml:6: Light has no field \"colour\"\n");
}

TEST_F(Template, TemplatesMayReferToEachOther) {
    // A needs B for its references while B needs A as its base, so loading either one meets the
    // other half finished.
    write("A.xml", R"(<object><Door hinge="@B" light="@B"/></object>)");
    write("B.xml", R"(<object base="A"><Door speed="4"/><Light power="8"/></object>)");
    const Door& a = door(resources::loadTemplate("A"));
    EXPECT_EQ(a.light->power, 8);
    // B inherits hinge="@B" and so refers to itself.
    EXPECT_EQ(door(a.hinge).hinge, a.hinge);
    EXPECT_EQ(door(a.hinge).speed, 4);
    EXPECT_EQ(takeErrors(), "");
}

TEST_F(Template, EventsCallMethodsWithConstants) {
    // The raw string needs the delimiter x because the text contains a parenthesis followed by a
    // quote, which would end it early. The quoted argument shows that a semicolon and parentheses
    // inside quotes divide nothing.
    write("Door.xml", R"x(<object>
        <Door opened="Door.Open; Lamp/Light.SwitchOn(3); Lamp/Light.Say('; (x)'); Lamp/Light.Say(now)"/>
        <object name="Lamp"><Light/></object>
    </object>)x");
    SceneObject& copy = clone(*resources::loadTemplate("Door"));
    EXPECT_EQ(takeErrors(), "");
    door(&copy).opened();
    EXPECT_EQ(door(&copy).order, "open ");
    EXPECT_EQ(copy.child("Lamp")->get<Light>()->log, "woke on3; (x)now");
}

TEST_F(Template, AttributesAreAppliedInTheirOrder) {
    write("Door.xml", R"(<object><Door size="1 1" Width="4"/></object>)");
    // Width comes last and sets both parts to 4; in the other file size has the last word.
    EXPECT_EQ(door(resources::loadTemplate("Door")).size, (Vector2{4, 4}));
    write("Other.xml", R"(<object><Door Width="4" size="1 1"/></object>)");
    EXPECT_EQ(door(resources::loadTemplate("Other")).size, (Vector2{1, 1}));
}

TEST_F(Template, RectanglesHaveShortNames) {
    write("Panel.xml", R"(<object size="720 1280">
        <object name="Bar" anchors="top wide" pivot="top" size="-20 80" at="0 -10 -5"/>
        <object name="Back" anchors="fill"/>
        <object name="Icon" anchors="0.25 0" at="4 5"/>
    </object>)");
    const auto panel = resources::loadTemplate("Panel");
    EXPECT_EQ(takeErrors(), "");
    const SceneObject *bar = panel->child("Bar"), *back = panel->child("Back"), *icon = panel->child("Icon");
    // Stretched across the panel, the width is 720 - 20 = 700; the height of 80 stands as written.
    EXPECT_EQ(bar->rect().size(), (Vector2{700, 80}));
    // The top edge is 640 above the middle of the panel, and 10 below that is 630. The third
    // number of at is the depth.
    EXPECT_EQ(bar->localPosition(), Vector3(0, 630, -5));
    EXPECT_EQ(back->rect().size(), (Vector2{720, 1280}));
    // A size that isn't given is 100 by 100.
    EXPECT_EQ(icon->rect().size(), (Vector2{100, 100}));
    // A quarter of the width is 180 from the left edge at -360, so x is -180 + 4 = -176. At the
    // bottom, y is -640 + 5 = -635.
    EXPECT_EQ(icon->localPosition(), Vector3(-176, -635, 0));
}

TEST_F(Template, EveryMistakeIsOneMessageAndTheRestLoads) {
    // Used twice below, yet its mistake must be reported once.
    write("Held.xml", R"(<object><Light colour="red"/></object>)");
    write("Door.xml", R"(<object name="Gate" colour="red"
    layer="Moon">
    <Door
        sped="2"
        speed="fast" tiny="200" mood="Furious"
        hinge="Hing"
        notes="Nothing"
        opened="Door.Close"
        label="right">
        <waves><Wave count="x"/><Wave count="4"/></waves>
        <goal><Light/></goal>
        <three>1, 2, 3, 4</three>
    </Door>
    <Dor/>
    <object/>
    <template path="Nowhere"/>
    lost
    <template path="Held" name="H1"/><template path="Held" name="H2" remove="true"/>
    <object name="Hinge"><Light power="2" enabled="maybe"/></object>
</object>)");
    const auto object = resources::loadTemplate("Door");
    // The order is part of the check: first the objects and components of Door.xml, then the
    // fields of its Door, then the other file. The numbers are those of the attribute's line, not
    // of the line where its element starts.
    EXPECT_EQ(takeErrors(), "Door.xml:1: a template is named like its file, not \"Gate\"\n"
                            "Door.xml:1: colour: an object has no such attribute\n"
                            "Door.xml:2: layer: there is no layer \"Moon\"\n"
                            "Door.xml:14: there is no component \"Dor\"\n"
                            "Door.xml:15: this object has no name\n"
                            "Door.xml:16: there is no template \"Nowhere\"\n"
                            "Door.xml:17: text outside of a field: \"lost\"\n"
                            "Door.xml:18: remove: \"Held\" has no such knob\n"
                            "Door.xml:19: enabled: \"maybe\" is neither true nor false\n"
                            "Door.xml:4: Door has no field \"sped\"\n"
                            "Door.xml:5: Door.speed: \"fast\" is not a number\n"
                            "Door.xml:5: Door.tiny: 200 is not between -128 and 127\n"
                            "Door.xml:5: Door.mood: \"Furious\" is no member of Mood\n"
                            "Door.xml:6: Door.hinge: there is no object \"Hing\"\n"
                            "Door.xml:7: Door.notes: there is no TextFile \"Nothing\"\n"
                            "Door.xml:8: Door.opened: Door has no method Close\n"
                            "Door.xml:10: Wave.count: \"x\" is not a whole number\n"
                            "Door.xml:11: Door.goal: <Light> is no Goal\n"
                            "Door.xml:12: Door.three: more than 3 items\n"
                            "Held.xml:1: Light has no field \"colour\"\n");
    ASSERT_TRUE(object);
    EXPECT_EQ(object->name(), "Door");
    EXPECT_EQ(door(object).label, "right");
    // "fast" left the default, and the attributes after it were still read.
    EXPECT_EQ(door(object).speed, 2);
    // The bad first item keeps its place, so the good one is still at index 1.
    EXPECT_EQ(door(object).waves.at(1).count, 4);
    EXPECT_EQ(door(object).three[0], 1);
    EXPECT_EQ(object->child("Hinge")->get<Light>()->power, 2);
}

TEST_F(Template, BrokenFilesAreOneMessage) {
    EXPECT_EQ(resources::loadTemplate("Missing"), nullptr);
    EXPECT_EQ(resources::loadTemplate("../Door"), nullptr);
    // A file that isn't there gives null without a message, and so does a path that leads out of
    // the folder.
    EXPECT_EQ(takeErrors(), "");
    write("Cut.xml", "<object>\n<Light power=\"1\"/>\n<Li");
    EXPECT_EQ(resources::loadTemplate("Cut"), nullptr);
    // Loading the broken file again fails again but adds no second message.
    EXPECT_EQ(resources::loadTemplate("Cut"), nullptr);
    EXPECT_EQ(takeErrors(), "Cut.xml:3: Error parsing start element tag\n");
    write("Table.xml", "<ArrayOfItem/>");
    EXPECT_EQ(resources::loadTemplate("Table"), nullptr);
    EXPECT_EQ(takeErrors(), "Table.xml:1: the root element is <ArrayOfItem>, not <object>\n");
    write("Empty.xml", "");
    EXPECT_EQ(resources::loadTemplate("Empty"), nullptr);
    EXPECT_EQ(takeErrors(), "Empty.xml:1: No document element found\n");
}

TEST_F(Template, EndlessFilesEnd) {
    write("A.xml", R"(<object><template path="B"/><object name="Rest"/></object>)");
    write("B.xml", R"(<object>
        <template path="A"/></object>)");
    const auto a = resources::loadTemplate("A");
    EXPECT_EQ(takeErrors(), "B.xml:2: the template \"A\" contains itself\n");
    // The template that would contain itself is left out, and what follows it is still built.
    EXPECT_TRUE(a->child("Rest"));

    std::string deep = "<object>";
    for (int i = 0; i < 20000; ++i) deep += "<object name='x'>";
    for (int i = 0; i < 20000; ++i) deep += "</object>";
    write("Deep.xml", deep + "</object>");
    // Nesting beyond the limit is cut off with a single message, and the object still loads.
    EXPECT_TRUE(resources::loadTemplate("Deep"));
    EXPECT_EQ(takeErrors(), "Deep.xml:1: more than 100 objects in each other\n");

    // Ten in ten in ten …
    std::string ten;
    for (int level = 0; level < 10; ++level) {
        // Written before the list is filled again, so L0 is empty and each later file holds ten of
        // the one before. Built in full, L9 would have over a billion objects.
        write(str("L", level, ".xml"), "<object>" + ten + "</object>");
        ten.clear();
        for (int i = 0; i < 10; ++i) ten += str("<template path='L", level, "' name='", i, "'/>");
    }
    EXPECT_TRUE(resources::loadTemplate("L9"));
    EXPECT_TRUE(takeErrors().ends_with("more than 30000 objects\n"));
}

TEST_F(Template, ArePreloadedAFewAFrame) {
    std::vector<std::string> paths{"Missing"};
    for (int i = 0; i < 10; ++i) {
        paths.push_back(str("Item", i));
        write(paths.back() + ".xml", "<object><Light/></object>");
    }
    const auto loading = resources::preload(paths);
    int frames = 0;
    // The missing path must not keep the loading from ending; the limit of 20 frames is for the
    // case that it does.
    for (; !loading->isDone && frames < 20; ++frames) {
        EXPECT_LT(loading->progress, 1);
        frame::advance(0.02f);
    }
    EXPECT_EQ(frames, 3);
    // The file is now broken on disk, so a successful load has to come from what preload kept.
    write("Item9.xml", "");
    EXPECT_TRUE(resources::loadTemplate("Item9")) << "it was read before";
}

TEST_F(Template, DamagedFilesDoNoHarm) {
    // An intact template with as many kinds of syntax as possible, so that a random change often
    // hits a reader other than the XML parser.
    const std::string good = R"x(<object base="Base" layer="1" position="1 2 3" anchors="fill" at="1 2">
        <Door tiny="1" mood="5" turn="0 90 0" paint="#FF0000" swing="0:0 1:1:0:0" sees="all" prices="1,2" hinge="."
              light=".:Light[0]" opened="Door.Open;Light.Say('a')" three="1,2,3"><waves><Wave count="7"/><item/></waves>
            <goals><Goal/><TimeGoal clock=".."/></goals><grid><item>1,2</item></grid></Door>
        <Light/><object name="A" remove="true"/><template path="Base" name="B"/></object>)x";
    write("Base.xml", "<object><Light/><Door/><object name='A'/></object>");
    setLogOn(false);
    uint32_t seed = 1;
    // A linear congruential generator that relies on unsigned overflow wrapping around. Dividing
    // by 65536 drops the low bits, which repeat after short periods. The result is below the
    // argument, which must not be 0.
    const auto draw = [&](size_t below) { return (seed = seed * 1664525 + 1013904223) / 65536 % below; };
    constexpr std::string_view pieces[] = {"\"",
                                           "<",
                                           ">",
                                           "/",
                                           "=",
                                           "&",
                                           "[",
                                           "(",
                                           ":",
                                           ";",
                                           "#",
                                           "@",
                                           "..",
                                           "-1",
                                           "99999999999",
                                           "\xff",
                                           std::string_view("\0", 1),
                                           "nan",
                                           "Infinity",
                                           "<item>",
                                           "base",
                                           "Light"};
    int loaded = 0;
    for (int i = 0; i < 1000; ++i) {
        std::string text = good;
        // One to three changes, each putting a piece in place of up to three characters. Every
        // tenth text is then also cut off at a random length.
        for (size_t change = draw(3) + 1; change-- > 0;)
            text.replace(draw(text.size()), draw(4), pieces[draw(std::size(pieces))]);
        if (i % 10 == 0) text.resize(draw(text.size()));
        // A new name each time, as a name used before could be answered from memory.
        const std::string name = "Damaged" + std::to_string(i);
        write(name + ".xml", text);
        if (SceneObject* object = resources::loadTemplate(name)) {
            SceneObject& copy = clone(*object);
            // Firing the event follows the references that were read, so a damaged one would show
            // here and not just while loading.
            if (Door* d = copy.get<Door>()) d->opened();
            destroyNow(&copy);
            ++loaded;
        }
        files::remove(folder + "/" + name + ".xml");
        if (i % 100 == 0) frame::advance(0.02f);
    }
    // Makes sure that enough files get past the parser for the test to reach the fields and
    // events.
    EXPECT_GT(loaded, 50);
}
