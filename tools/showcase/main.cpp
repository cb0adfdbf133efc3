// Plays moments of the run and puts their pictures on one sheet, in the full look:
//     showcase SHEET.png [MOMENTS.xml [NAME …]]
#include "tools/showcase/moment.h"
#include "tools/showcase/sheet.h"

#include "engine/base/options.h"
#include "engine/resources/tree_reader.h"

#include <algorithm>
#include <cstdio>

using namespace engine;
using showcase::Moment;

namespace {

// Cuts off the four characters of ".png", which main() has checked by then: "sheet.png" and the
// moment "bus" give "sheet-bus.png".
std::string fileOf(const std::string& sheet, const Moment& moment) {
    return sheet.substr(0, sheet.size() - 4) + "-" + moment.name + ".png";
}

}

int main(int count, char** words) {
    const std::string sheet = count > 1 ? words[1] : "";
    if (!sheet.ends_with(".png"))
        return std::fprintf(stderr, "showcase SHEET.png [MOMENTS.xml [NAME …]]\n"), 2;
    showcase::Moments all;
    if (!readRecordFile(count > 2 ? words[2] : "tools/showcase/moments.xml",
                        Describe::of<showcase::Moments>(), &all))
        return 1;
    // The moments that are left keep the order of the XML, not that of the command line.
    if (count > 3)
        std::erase_if(all.moments, [&](const Moment& m) {
            return std::none_of(words + 3, words + count, [&](const char* name) { return m.name == name; });
        });
    // Set before takeEach() forks, so that each child process inherits the options.
    options::set("mode", "endless");
    options::set("look", "full");
    options::set("headless", "1");
    options::set("developer", "1"); // its keys use pets and skills
    std::vector<std::string> files;
    // The names are made here because the parent needs them too: children write the pictures, and
    // the parent reads them back for the sheet. If one child fails, no sheet is put together.
    for (const Moment& moment : all.moments) files.push_back(fileOf(sheet, moment));
    return showcase::takeEach(files.size(), [&](size_t i) { return all.moments[i].show(files[i]); }) &&
                   showcase::putTogether(files, static_cast<size_t>(all.columns), sheet)
               ? 0
               : 1;
}
