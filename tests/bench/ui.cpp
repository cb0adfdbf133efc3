// A panel with 200 elements: 50 cards with a frame, an icon, a name and a button each. And one with 500.
//     bench_ui                     opening it, a frame while it stands or moves, its drawing by software
//     bench_ui --picture FILE.png  what it looks like
#include "engine/render/graphics.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/layout.h"
#include "engine/ui/text.h"
#include "tests/bench/allocations.h"

#include <epoxy/gl.h>

#include <cstring>

using namespace engine;

namespace {

SceneObject& put(SceneObject& parent, const char* name, Vector2 place, Vector2 size) {
    SceneObject& object = SceneObject::create(name, &parent);
    RectLayout layout;
    layout.anchoredPosition = place;
    layout.sizeDelta = size;
    object.setLayout(layout);
    return object;
}

Image& show(SceneObject& object, const char* sprite) {
    auto& image = object.add<Image>();
    image.sprite = resources::load<Sprite>(std::string("Sprites/Common/") + sprite);
    return image;
}

// Builds a canvas of its own with a grid of cards, and returns the panel, not the canvas. A card
// counts as four elements (frame, icon, name, button), so 50 cards make 200 and 125 make 500.
SceneObject& makePanel(int cards, Vector2 size) {
    auto& canvas = SceneObject::create("Canvas").add<Canvas>();
    SceneObject& made = put(canvas.object(), "Panel", {0, 0}, size);
    // Switched off before anything is added, so the elements don't come up one by one and the
    // caller decides when the panel opens.
    made.setActive(false);
    auto& grid = made.add<GridLayout>();
    grid.cellSize = {132, 116};
    grid.spacing = {6, 6};
    const char* icons[] = {"coin", "diamond", "energy", "chest", "magnet", "rocket", "star", "heart"};
    for (int i = 0; i < cards; ++i) {
        SceneObject& card = put(made, "Card", {0, 0}, {132, 116});
        show(card, "card");
        show(put(card, "Icon", {-30, 20}, {52, 52}), icons[i % 8]);
        auto& name = put(card, "Name", {0, -30}, {120, 30}).add<Text>();
        // Odd numbers get Chinese characters and even ones Latin, so both kinds of glyph are
        // drawn: card 1 reads "Nr. 1 金币", card 2 "Nr. 2 Gold".
        name.text = "Nr. " + std::to_string(i) + (i % 2 ? " 金币" : " Gold");
        name.size = 20;
        name.color = Color::black();
        SceneObject& buy = put(card, "Buy", {36, 22}, {48, 48});
        show(buy, "round-green");
        buy.add<Button>();
    }
    return made;
}

SceneObject& panel() {
    // Made on first use and then kept, so the active state that one benchmark leaves is what the
    // next one finds.
    static SceneObject& panel = makePanel(50, {700, 1240});
    return panel;
}

void advance() {
    frame::advance(1.0f / 60);
}

void openPanel(benchmark::State& state) {
    for (auto _ : state) {
        panel().setActive(true);
        state.PauseTiming();
        panel().setActive(false);
        state.ResumeTiming();
    }
}
BENCHMARK(openPanel)->Unit(benchmark::kMicrosecond);

void clonePanel(benchmark::State& state) {
    for (auto _ : state) {
        // Freshly made or after openPanel the panel is inactive, so the copy comes up only with
        // setActive(true).
        SceneObject& copy = clone(panel(), panel().parent());
        copy.setActive(true);
        state.PauseTiming();
        destroyNow(&copy);
        advance();
        state.ResumeTiming();
    }
}
BENCHMARK(clonePanel)->Unit(benchmark::kMicrosecond);

void frameWithoutDrawing(benchmark::State& state) {
    panel().setActive(true);
    advance();
    // One frame has run already, so what the panel allocates on coming up isn't counted, only what
    // a standing frame costs.
    allocations = 0;
    for (auto _ : state) advance();
    state.counters["allocations"] =
        benchmark::Counter(static_cast<double>(allocations), benchmark::Counter::kAvgIterations);
}
BENCHMARK(frameWithoutDrawing)->Unit(benchmark::kMicrosecond);

void drawnFrame(benchmark::State& state) {
    panel().setActive(true);
    if (!graphics::openOffscreen()) return state.SkipWithError("no graphics");
    advance();
    graphics::draw();
    allocations = 0;
    for (auto _ : state) graphics::draw();
    state.counters["allocations"] =
        benchmark::Counter(static_cast<double>(allocations), benchmark::Counter::kAvgIterations);
    state.counters["calls"] = graphics::counts().drawCalls;
}
BENCHMARK(drawnFrame)->Unit(benchmark::kMicrosecond);

// Takes the triangles from the software driver, which would work on them in this thread: what remains is the
// engine's own time.
struct WithoutDriver {
    // These initialisers run before the constructor's body, so they hold the real functions when
    // the body swaps in empty ones. The pointers are global: until the destructor puts them back,
    // no draw through them in the process reaches the driver.
    decltype(epoxy_glDrawElements) draw = epoxy_glDrawElements;
    decltype(epoxy_glBufferData) fill = epoxy_glBufferData;

    WithoutDriver() {
        epoxy_glDrawElements = [](GLenum, GLsizei, GLenum, const void*) {};
        epoxy_glBufferData = [](GLenum, GLsizeiptr, const void*, GLenum) {};
    }
    ~WithoutDriver() {
        epoxy_glDrawElements = draw;
        epoxy_glBufferData = fill;
    }
};

// A frame with 500 elements, all of them seen. It is drawn so small that pixels cost nothing.
void fiveHundred(benchmark::State& state, bool isShown, bool isMoving) {
    static SceneObject& large = makePanel(125, {1400, 1620});
    panel().setActive(false);
    large.setActive(isShown);
    large.setLocalScale({0.5f, 0.5f, 1});
    if (!graphics::openOffscreen()) return state.SkipWithError("no graphics");
    graphics::resize(36, 64);
    int frames = 0;
    const auto pass = [&] {
        if (isMoving) {
            // The count goes round every 15 frames: frame 1 gives 1/15 and a scale of 0.36, frame
            // 14 gives 14/15 and 0.49, and frame 15 is back at 0 and 0.35.
            const float share = static_cast<float>(++frames % 15) / 15; // as when a panel arrives
            large.setLocalScale({0.35f + share * 0.15f, 0.35f + share * 0.15f, 1});
            large.setAnchoredPosition({0, share * 40});
        }
        advance();
        graphics::draw();
    };
    // Fifteen passes are one whole round of the movement. They run with the real driver, before
    // `own` takes it away, so work done only once for a pose is over before the timing.
    for (int i = 0; i < 15; ++i) pass();
    const WithoutDriver own;
    for (auto _ : state) pass();
    // The panel is static and the drawing size outlives this call, so both are set back for
    // whatever runs next.
    large.setActive(false);
    graphics::resize(720, 1280);
}
// What any frame costs, to be taken off the others.
void emptyCanvas(benchmark::State& state) {
    fiveHundred(state, false, false);
}
void standing500(benchmark::State& state) {
    fiveHundred(state, true, false);
}
void moving500(benchmark::State& state) {
    fiveHundred(state, true, true);
}
BENCHMARK(emptyCanvas)->Unit(benchmark::kMicrosecond);
BENCHMARK(standing500)->Unit(benchmark::kMicrosecond);
BENCHMARK(moving500)->Unit(benchmark::kMicrosecond);

}

int main(int count, char** words) {
    // Only exactly these three words ask for a picture; anything else is left to the benchmark
    // library. The exit code is 1 if the picture couldn't be saved.
    if (count == 3 && !std::strcmp(words[1], "--picture")) {
        panel().setActive(true);
        advance();
        return graphics::savePicture(words[2]) ? 0 : 1;
    }
    benchmark::Initialize(&count, words);
    benchmark::RunSpecifiedBenchmarks();
}
