#include "engine/base/files.h"
#include "engine/resources/panel_layout.h"
#include "engine/scene/component.h"

#include <cstdio>
#include <string>

// Writes a first template for a screen from the description of its component: layout CLASS [PATH]. PATH is
// the template's, "UI/CLASS" unless given. An existing file is left alone.
int main(int count, char** arguments) {
    using namespace engine;
    if (count < 2 || count > 3) {
        std::fputs("usage: layout CLASS [PATH]\n", stderr);
        return 2;
    }
    const Class* panel = Class::find(arguments[1]);
    if (!panel || !panel->create || !panel->isA(Describe::of<Component>())) {
        std::fprintf(stderr, "There is no component %s\n", arguments[1]);
        return 1;
    }
    const std::string path = count == 3 ? arguments[2] : std::string("UI/") + panel->name;
    const std::string file = files::contentFolder() + "/" + path + ".xml";
    if (files::exists(file)) {
        std::fprintf(stderr, "%s exists already: delete it first to begin anew\n", file.c_str());
        return 1;
    }
    if (!files::write(file, layOutPanel(*panel))) return 1;
    std::printf("%s\n", file.c_str());
    return 0;
}
