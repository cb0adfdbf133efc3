/*
 * Times three steps of getting content into memory: reading a panel's XML into a template, cloning
 * that template, and parsing a table of 1,000 rows. The first two write their panel to a temporary
 * folder, make that the content folder and ask for it as "Panel". Clean-up between their passes
 * runs with the clock paused, so it isn't counted.
 */
#include "engine/base/files.h"
#include "engine/resources/record_xml.h"
#include "engine/resources/resources.h"
#include "engine/scene/component.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace {

struct Row {
    DESCRIBED(Row)
    int id = 0, price = 0, level = 0;
    float speed = 0, weight = 0;
    std::string name, tip;
    bool isOpen = false;
};
DESCRIBE(Row, void, FIELDS(id, price, level, speed, weight, name, tip, isOpen))

// A panel of `count` elements, as screens have them.
std::string panel(int64_t count) {
    std::string text = "<object anchors=\"fill\">";
    for (int64_t i = 0; i < count; ++i)
        text += "<object name=\"Item" + std::to_string(i) +
                "\" anchors=\"top left\" pivot=\"top left\" at=\"10 -20\" size=\"100 40\">"
                "<Text text=\"Play\" size=\"40\" outlineWidth=\"3\" color=\"#2A2F45\" "
                "alignment=\"Left\"/></object>";
    return text + "</object>";
}

void useContent(const std::string& text) {
    // One folder serves the whole process, and each call overwrites the same Panel.xml, so the
    // size written last is the one in force.
    static const std::string folder = files::makeTemporaryFolder();
    files::write(folder + "/Panel.xml", text);
    resources::setContentFolder(folder);
}

// From the file to the tree that is cloned.
void readTemplate(benchmark::State& state) {
    useContent(panel(state.range(0)));
    for (auto _ : state) {
        benchmark::DoNotOptimize(resources::loadTemplate("Panel"));
        state.PauseTiming();
        // Without naming the folder again, the next pass could be handed the template loaded by
        // this one, and no file would be read.
        resources::setContentFolder(resources::contentFolder());
        frame::advance(0.02f);
        state.ResumeTiming();
    }
}
BENCHMARK(readTemplate)->Arg(50)->Arg(200)->Unit(benchmark::kMicrosecond);

// With coming up and being enabled.
void cloneTemplate(benchmark::State& state) {
    useContent(panel(state.range(0)));
    const SceneObject& source = *resources::loadTemplate("Panel");
    for (auto _ : state) {
        SceneObject& copy = clone(source);
        state.PauseTiming();
        // The copy goes at once, so the scene is no fuller in the last pass than in the first.
        destroyNow(&copy);
        frame::advance(0.02f);
        state.ResumeTiming();
    }
}
BENCHMARK(cloneTemplate)->Arg(50)->Arg(200)->Unit(benchmark::kMicrosecond);

void readTable(benchmark::State& state) {
    std::vector<Row> rows(1000);
    for (Row& row : rows)
        row.name = "a name", row.tip = "Collect all the coins on the road", row.speed = 2.5f;
    const std::string text = writeXml(rows);
    for (auto _ : state) readXml(text, rows);
}
BENCHMARK(readTable)->Unit(benchmark::kMicrosecond);

}

BENCHMARK_MAIN();
