// Looking a text up among 4,000 rows, as every screen does for whatever it writes.
#include "game/core/helper/game_helper_texts.h"
#include "game/ui/localisation/language_manager.h"

#include "engine/base/files.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <benchmark/benchmark.h>

using namespace game;

namespace {

constexpr int rows = 4000;

std::string chinese(int row) {
    return "恭喜你，可以免费领取幸运大礼包" + std::to_string(row);
}

// Writes 4,000 rows, each with a key, a Chinese text and an English one. The row number at the end
// makes each text unique, so a search has just one match.
void writeTable() {
    std::string table = "<ArrayOfLangVersionItem>";
    for (int i = 0; i < rows; ++i) {
        const std::string number = std::to_string(i);
        table += "<LangVersionItem><langKey>Key" + number + "</langKey><CHS>" + chinese(i) +
                 "</CHS><EN>You may take lucky gift " + number + "</EN></LangVersionItem>";
    }
    // The fresh folder has to be set up before its path is asked for, or the table would land in
    // another one.
    engine::files::useFreshPersistentFolder();
    const std::string folder = engine::files::persistentFolder() + "/content";
    engine::files::write(folder + "/data/languageConfig.xml", table + "</ArrayOfLangVersionItem>");
    engine::resources::setContentFolder(folder);
}

void textByChinese(benchmark::State& state) {
    writeTable();
    SceneObject::create("Language").add<languageManager>();
    engine::frame::advance(0.02f);
    // Without the full table, the lookup would be timed on a miss or on fewer rows.
    if (languageManager::instance->LanguageConfList.size() != rows) return state.SkipWithError("no table");
    // Row 2000, the middle of the table: a search from either end would pass half the rows.
    const std::string text = chinese(rows / 2);
    for (auto _ : state) benchmark::DoNotOptimize(GameHelper::GetStrByCHS(text));
}
BENCHMARK(textByChinese)->Unit(benchmark::kNanosecond);

}

BENCHMARK_MAIN();
