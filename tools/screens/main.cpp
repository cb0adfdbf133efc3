// Opens the game's panels, takes their pictures and says what is wrong with them:
//     screens SHEET.png [LANGUAGE …] [PANEL …]      in English and Chinese, all of them, unless it's said
// A panel that needs a state has a script beside its layout, content/UI/PANEL.script, which opens it.
#include "tools/screens/review.h"
#include "tools/showcase/sheet.h"

#include "game/ui/localisation/auto_fit_language.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/date.h"
#include "engine/base/log.h"
#include "engine/base/options.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/driver/script.h"
#include "engine/render/graphics.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <fstream>
#include <stdexcept>

using namespace engine;

namespace {

// All files of a shot share the name of its picture, which must end in an extension of three
// letters: "a-en.png" goes with "a-en.txt" and "a-en.log".
struct Shot {
    std::string panel, language, picture;

    std::string beside(const char* extension) const {
        return picture.substr(0, picture.size() - 4) + extension;
    }
    std::string report() const { return beside(".txt"); }
    std::string log() const { return beside(".log"); }
};

// A layout counts as a panel if it fits itself to the language or is anchored to the whole screen.
bool isPanel(const SceneObject& layout) {
    return layout.get<game::AutoFitLanguage>() ||
           (layout.hasRect() && layout.layout().anchorMin == Vector2{0, 0} &&
            layout.layout().anchorMax == Vector2{1, 1});
}

// Frames of a fixed length, so what a panel has done by the time of its picture doesn't hang on
// the speed of the machine.
void pass(float seconds) {
    for (float t = 0; t < seconds; t += 1.0f / 60) frame::advance(1.0f / 60);
}

// A script goes before the developer screens, and those before the usual way of showing a panel. A
// script that fails throws, and take reports the panel as not opening.
void open(const std::string& panel) {
    const std::string file = resources::findFile("UI/" + panel, ".script");
    if (!file.empty()) {
        std::ifstream script(file);
        if (runScript(script, file,
                      {frame::advance, [](std::string_view, std::string_view) { return false; }}) != 0)
            throw std::runtime_error("its script fails");
    } else if (game::DeveloperScreens::Knows(panel)) {
        SceneObject::findComponent<game::DeveloperScreens>()->Open(panel);
    } else {
        game::UIManager::instance->ShowPanel(panel, 1000);
    }
}

// Errors of the program, not what the game tells at that level.
std::vector<std::string> errorsIn(std::string_view log) {
    std::vector<std::string> errors;
    for (const std::string& line : split(log, "\n"))
        if (line.starts_with("error: ") || line.starts_with("exception: ")) errors.push_back(line);
    return errors;
}

// False when something is wrong with it, which its report tells. What is no panel gets no picture.
bool take(const Shot& shot) {
    // From here on errors go to the shot's own log, which is read back below.
    if (!std::freopen(shot.log().c_str(), "w", stderr)) return false;
    files::useFreshPersistentFolder();
    // Clock, random numbers, language and an empty folder are set before the scene loads, so that
    // each shot starts from the same state.
    setClock(DateTime::of(2026, 3, 7, 12));
    random::seed(1);
    // "zh-TW" gives "zh" and "TW"; "en" leaves the region empty.
    device().setLanguage(shot.language.substr(0, 2), shot.language.size() > 3 ? shot.language.substr(3) : "");
    scene::load("panels");
    pass(1);
    // What the log holds before the panel opens isn't held against it.
    const size_t before = files::read(shot.log()).value_or("").size();
    const SceneObject* layout = resources::loadTemplate("UI/" + shot.panel);
    // An empty report says that the shot came through with nothing to tell.
    if (layout && !isPanel(*layout)) return files::write(shot.report(), "");
    const bool isOpen = guarded(shot.panel, [&] { open(shot.panel); });
    pass(2);
    std::vector<std::string> findings = errorsIn(files::read(shot.log()).value_or("").substr(before));
    const SceneObject* panel = game::UIManager::instance->GetPanel(shot.panel);
    if (!isOpen || !panel || !panel->isActive())
        findings.emplace_back("doesn't open");
    else
        for (std::string& finding : screens::review(*panel, device().language))
            findings.push_back(std::move(finding));
    // Line breaks within a finding are written out, so each finding stays one line.
    std::string report;
    for (const std::string& finding : findings)
        report += str(shot.panel, " ", shot.language, ": ", replaceAll(finding, "\n", "\\n"), "\n");
    // The report comes last, after the picture: main takes a missing one to mean that the game
    // ended. Findings make the result false even when both were saved.
    return graphics::savePicture(shot.picture) && files::write(shot.report(), report) && findings.empty();
}

}

int main(int count, char** words) {
    const std::string sheet = count > 1 ? words[1] : "";
    if (!sheet.ends_with(".png"))
        return std::fprintf(stderr, "screens SHEET.png [LANGUAGE …] [PANEL …]\n"), 2;
    std::vector<std::string> languages, panels;
    for (int i = 2; i < count; ++i) {
        // Two letters, or five with a dash in the middle like "zh-TW", are a language; any other
        // word is a panel.
        const std::string word = words[i];
        (word.size() == 2 || (word.size() == 5 && word[2] == '-') ? languages : panels).push_back(word);
    }
    if (languages.empty()) languages = {"en", "zh"};
    // Without names, only layouts directly in UI are taken: "UI/Shop" gives "Shop", while
    // "UI/Parts/Row" is left out.
    if (panels.empty())
        for (const std::string& path : resources::list("UI", ".xml"))
            if (path.find('/', 3) == path.npos) panels.push_back(path.substr(3));
    options::set("headless", "1");

    std::vector<Shot> shots;
    std::vector<std::string> pictures;
    for (const std::string& panel : panels)
        for (const std::string& language : languages) {
            // For the sheet "out.png", the panel "Shop" in "en" becomes "out-Shop-en.png".
            pictures.push_back(str(sheet.substr(0, sheet.size() - 4), "-", panel, "-", language, ".png"));
            shots.push_back({panel, language, pictures.back()});
            // Leftovers of an earlier run would pass for results of this one.
            std::remove(pictures.back().c_str());
            std::remove(shots.back().report().c_str());
        }
    const bool isFine = showcase::takeEach(shots.size(), [&](size_t i) { return take(shots[i]); });
    for (const Shot& shot : shots) {
        const auto report = files::read(shot.report());
        std::fputs(report ? report->c_str()
                          : str(shot.panel, " ", shot.language, ": the game ends\n").c_str(),
                   stdout);
        // The log stays only where there is no report, as the trace of what went wrong.
        if (report) std::remove(shot.log().c_str());
        std::remove(shot.report().c_str());
    }
    // Layouts that are no panels, and shots that failed early, have no picture to put on the
    // sheet.
    std::erase_if(pictures, [](const std::string& picture) { return !files::exists(picture); });
    const size_t wide = pictures.size() > 100 ? 16 : 8;
    // A multiple of the languages, so that the pictures of one panel stand side by side if none is
    // missing. Three languages give 8 / 3 = 2 panels in a row, so 6 columns; ten still get a full
    // row of 10.
    const size_t columns = std::max<size_t>(wide / languages.size(), 1) * languages.size();
    // The sheet is put together even when shots had findings; these only change the exit code.
    return showcase::putTogether(pictures, columns, sheet) && isFine ? 0 : 1;
}
