// What the heart of the engine costs: components, calls by name, routines, handles, clones.
#include "engine/scene/scene.h"
#include "engine/scene/component.h"
#include "engine/scene/frame.h"
#include "tests/bench/allocations.h"

using namespace engine;

namespace {

class Idle : public Component {
    // Has no frame handler, so many of these show what a component costs that does nothing in a
    // frame.
    DESCRIBED(Idle)
public:
    int number = 0;
    float speed = 1;
    std::string title = "a title";
    Ref<SceneObject> friendly;
};
DESCRIBE(Idle, Component, FIELDS(number, speed, title, friendly))

class Busy : public Component {
    DESCRIBED(Busy)
public:
    int count = 0;
    void Hit(int strength) { count += strength; }
    void Tick() { ++count; }
    Routine Wander() {
        while (true) {
            ++count;
            co_await nextFrame();
        }
    }
    // Virtual, and not in the list of described methods: virtualCall() reaches it through a
    // pointer, as a measure for the calls by name.
    virtual void strike(int strength) { count += strength; }

protected:
    // Empty on purpose: with no work in it, what remains is the cost of calling it.
    void onFrame() override {}
};
DESCRIBE(Busy, Component, METHODS(Hit, Tick, Wander))

class Still : public Component {
    // Busy without onFrame(), so that routines and timed calls are measured without the price of a
    // frame handler.
    DESCRIBED(Still)
public:
    int count = 0;
    void Tick() { ++count; }
    Routine Wander() {
        while (true) {
            ++count;
            co_await nextFrame();
        }
    }
};
DESCRIBE(Still, Component, METHODS(Tick, Wander))

void advance() {
    frame::advance(1.0f / 60);
}

// Goes over a copy of the roots, as destroyNow() changes the list itself. Each benchmark ends with
// this, so that its objects don't slow down the next one.
void clear() {
    for (SceneObject* root : std::vector(SceneObject::roots())) destroyNow(root);
    advance();
}

template <class T> void frameWith(benchmark::State& state) {
    // With 0 objects it gives the price of an empty frame, to be taken off the result for 10,000.
    for (int64_t i = 0; i < state.range(0); ++i) SceneObject::create("object").add<T>();
    measure(state, advance);
    clear();
}
BENCHMARK(frameWith<Idle>)->Name("frameWithIdleComponents")->Arg(0)->Arg(10000);
BENCHMARK(frameWith<Busy>)->Name("frameWithHandlers")->Arg(10000);

void virtualCall(benchmark::State& state) {
    Busy* busy = &SceneObject::create("object").add<Busy>();
    measure(state, [&] {
        // Makes the compiler forget what it knows of the pointer; otherwise it could call strike()
        // directly or inline it.
        benchmark::DoNotOptimize(busy);
        busy->strike(1);
    });
    clear();
}
BENCHMARK(virtualCall);

void handleCheck(benchmark::State& state) {
    Ref<Busy> busy = &SceneObject::create("object").add<Busy>();
    measure(state, [&] {
        // As above: the handle has to be looked at anew each time, not once before the loop.
        benchmark::DoNotOptimize(busy);
        busy->count += 1;
    });
    clear();
}
BENCHMARK(handleCheck);

void message(benchmark::State& state) {
    SceneObject& object = SceneObject::create("object");
    // Idle comes first and has no Hit, so the object also holds a component that can't answer the
    // message.
    object.add<Idle>();
    object.add<Busy>();
    measure(state, [&] { object.send("Hit", 1); });
    clear();
}
BENCHMARK(message);

// Each of 1,000 does one step a frame.
void thousandRoutines(benchmark::State& state) {
    // Wander never ends by itself, so all 1,000 are still there however many frames are measured.
    for (int i = 0; i < 1000; ++i) SceneObject::create("object").add<Still>().startRoutine("Wander");
    measure(state, advance);
    clear();
}
BENCHMARK(thousandRoutines);

// 1,000 pending ones, each called every frame.
void thousandTimedCalls(benchmark::State& state) {
    for (int i = 0; i < 1000; ++i)
        SceneObject::create("object").add<Still>().callRepeating("Tick", 0, 1.0f / 60);
    measure(state, advance);
    clear();
}
BENCHMARK(thousandTimedCalls);

// 50 objects with two components each, references inside the tree; ended again.
void cloneFifty(benchmark::State& state) {
    SceneObject& source = SceneObject::createPrototype("source");
    for (int i = 0; i < 49; ++i) {
        // Child 0 goes under the source, so source.child(0) exists when the next one needs it.
        // Each seventh, 7 of the 49, hangs on the source and the other 42 on that first child,
        // which makes the tree three levels deep.
        SceneObject& child = SceneObject::create("child", i % 7 ? source.child(0) : &source);
        child.add<Idle>().friendly = &source;
        child.add<Busy>();
    }
    measure(state, [&] {
        // The frame after it belongs to the measure, so work that an ended object leaves for the
        // next frame is counted too.
        destroyNow(&clone(source));
        advance();
    });
    // Ended here by itself, as clear() takes only what roots() lists.
    destroyNow(&source);
    clear();
}
BENCHMARK(cloneFifty)->Unit(benchmark::kMicrosecond);

// A whole scene that people walk in, without drawing.
void playground(benchmark::State& state) {
    scene::load("playground");
    // Two seconds to settle, so that the work of the start isn't measured.
    for (int i = 0; i < 120; ++i) advance();
    measure(state, advance);
    clear();
}
BENCHMARK(playground)->Unit(benchmark::kMicrosecond);

}

BENCHMARK_MAIN();
