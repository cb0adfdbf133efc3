/*
 * Checks the descriptions that let code reach fields, methods and enum names at run time. The
 * types below are declared with `DESCRIBED` inside and listed with `DESCRIBE` outside; the tests
 * then find members by name and use them through untyped pointers. A found member comes with an
 * offset that leads from the object to the part declaring it.
 */
#include "engine/base/describe.h"

#include "engine/base/curve.h"

#include <gtest/gtest.h>

namespace {

// Two names share the value 1; looking the value up must give the one listed first.
enum class Mood : int32_t { Calm, 生气, Wild = 生气 };
ENUM_NAMES(Mood)
DESCRIBE_ENUM(Mood, Calm, 生气, Wild)

struct Part {
    DESCRIBED(Part)
    int size = 3;
    // A part holds parts, so anything that walks the type has to cope with a type that contains
    // itself.
    std::vector<Part> parts;
};
DESCRIBE(Part, void, FIELDS(size, parts))

class Toy {
    DESCRIBED(Toy)
public:
    virtual ~Toy() = default;
    std::string label;
    Mood mood = Mood::Calm;
    void Play(int times) { played += times; }
    void Play(const std::string& how) { label = how; }
    int Count() const { return played; }
    // Stored doubled and halved on reading, so a property that went to the field past its getter
    // and setter would show a wrong number.
    float Speed() const { return speed / 2; }
    void setSpeed(float v) { speed = v * 2; }

private:
    int played = 0;
    float speed = 0;
};
DESCRIBE(Toy, void,
         FIELDS(label, mood) PROPERTY(Speed) OVERLOAD(Play, void(int))
             OVERLOAD(Play, void(const std::string&)) METHODS(Count))

struct Car : Toy {
    DESCRIBED(Car)
    std::vector<bool> doors;
    std::vector<std::shared_ptr<Toy>> cargo;
    engine::Curve path;
};
// Gives the inherited `label` a second name, with a space at its end; it is listed as a field of
// its own.
DESCRIBE(Car, Toy, FIELDS(doors, cargo, path) FIELD_AS("label ", label))

}

using namespace engine;

TEST(Describe, ListsFieldsInStoredOrderBasesFirst) {
    Car car;
    std::string names;
    // Asked through the base type, the class found is still that of the object itself, `Car`.
    classOf<Toy>(car).eachField(
        &car, [&](const Member& member, void*) { names += std::string(member.name) + ","; });
    EXPECT_EQ(names, "label,mood,Speed,doors,cargo,path,label ,");
    // The part before the dot does not matter, but upper and lower case do.
    EXPECT_EQ(Class::find("DrevanDll.Car"), &classOf(car));
    EXPECT_TRUE(classOf(car).isA(*Class::find("Toy")));
    EXPECT_EQ(Class::find("car"), nullptr);
}

TEST(Describe, FieldsAreReachedByName) {
    Car car;
    uint32_t offset = 0;
    const Member* mood = classOf(car).findField("mood", offset);
    ASSERT_TRUE(mood);
    const Type& type = mood->type();
    EXPECT_EQ(type.kind, Kind::Enum);
    EXPECT_EQ(type.names().find("wild", true)->value, 1);
    EXPECT_STREQ(type.names().find(1)->name, "生气");

    // A `vector<bool>` has no elements to point at, so values go in and out through the list's
    // functions.
    const Type& doors = typeOf<std::vector<bool>>();
    const bool open = true;
    doors.list->resize(&car.doors, 2);
    doors.list->set(&car.doors, 1, &open);
    EXPECT_EQ(car.doors, (std::vector<bool>{false, true}));
    EXPECT_THROW(doors.list->set(&car.doors, 2, &open), std::out_of_range);
    EXPECT_FALSE(hasReferences(typeOf<Part>()));
    EXPECT_TRUE(hasReferences(typeOf<Car>()));
}

TEST(Describe, MethodsTakeWhatFits) {
    Car car;
    // Passes one argument in every case, even to `Count`, which takes none and ignores it.
    const auto call = [&](const char* name, Value argument) {
        uint32_t offset = 0;
        Value result;
        const Member* method = classOf(car).findMethod(name, argument, offset);
        if (!method) return std::string("none");
        method->call(reinterpret_cast<char*>(&car) + offset, &argument, 1, &result);
        return result.toText();
    };
    call("Play", 2);
    call("Play", "loud");
    // A number picks the `int` overload and is cut to 1, so the count is 2 + 1 = 3; a text picks
    // the other overload.
    call("Play", 1.9);
    EXPECT_EQ(call("Count", 7), "3");
    EXPECT_EQ(car.label, "loud");
    EXPECT_EQ(call("count", {}), "none");
}

namespace {

struct Bell {
    DESCRIBED(Bell)
    std::string Ring() { return "bell"; }
    std::string Strike(int) { return "bell"; }
};
DESCRIBE(Bell, void, METHODS(Ring, Strike))
struct Gong : Bell {
    DESCRIBED(Gong)
    std::string Ring() { return "gong"; }
    std::string Strike(int) { return "gong"; }
};
DESCRIBE(Gong, Bell, METHODS(Ring, Strike))
struct GreatGong : Gong {
    DESCRIBED(GreatGong)
};
DESCRIBE(GreatGong, Gong)

}

TEST(Describe, ASubclassHidesTheMethodsOfItsBase) {
    for (const auto& [name, argument] : {std::pair("Ring", Value()), std::pair("Strike", Value(1))}) {
        uint32_t offset = 0;
        GreatGong gong;
        Value result;
        // The object's own address will do without the offset, as each base lies at the start of
        // the object.
        classOf(gong).findMethod(name, argument, offset)->call(&gong, &argument, 1, &result);
        EXPECT_EQ(result.toText(), "gong");
    }
}

TEST(Describe, PolymorphicRecordsAreMadeByClass) {
    std::shared_ptr<Toy> toy;
    const Type& type = typeOf<std::shared_ptr<Toy>>();
    const Class& car = *Class::find("Car");
    // The new object is handed over to the shared pointer, which owns it from here.
    ASSERT_TRUE(type.pointer->set(&toy, car.create(), car));
    EXPECT_TRUE(dynamic_cast<Car*>(toy.get()));
    EXPECT_EQ(Class::find(*type.pointer->type(&toy)), &car);
    const Class& part = *Class::find("Part");
    Part other;
    // `Part` is no `Toy`, so it is refused. It must not be taken over either: it lives on the
    // stack.
    EXPECT_FALSE(type.pointer->set(&toy, &other, part));
}

TEST(Value, ConvertsBothWays) {
    EXPECT_EQ(Value("12").toInt(), 12);
    EXPECT_EQ(Value(3.9).toInt(), 3);
    EXPECT_EQ(Value(12).toText(), "12");
    EXPECT_EQ(Value(true).toText(), "True");
    // A text that is no number gives 0 and does not throw.
    EXPECT_EQ(Value("x").toInt(), 0);
    EXPECT_EQ(Value(2.5f).toText(), "2.5");
    EXPECT_FLOAT_EQ(Value("1.5").toDouble(), 1.5f);
}
