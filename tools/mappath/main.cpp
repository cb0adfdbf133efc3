// Lays the dots between the levels of a map's page anew: mappath PANEL …, for example mappath MapCoast.
// They are written to content/UI/Map/PANELPath.xml, which the page holds.
#include "game/levels/map/level_map_ui.h"

#include "engine/base/files.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <cstdio>

using namespace engine;

namespace {

bool lay(const std::string& panel) {
    const auto layout = resources::loadTemplate("UI/" + panel);
    if (!layout || !layout->get<game::LevelMapUI>()) {
        std::fprintf(stderr, "%s is no page of the map\n", panel.c_str());
        return false;
    }
    layout->setActive(false); // the page isn't shown
    SceneObject& page = clone(*layout);
    game::LevelMapUI& map = *page.get<game::LevelMapUI>();
    map.create_path();
    std::string dots;
    for (const Ref<SceneObject>& dot : map.m_listPoint) {
        const Vector3 place = dot->localPosition();
        dots += str("    <template path=\"UI/Map/Dot\" at=\"", toInt(place.x), ' ', toInt(place.y), "\"/>\n");
    }
    const std::string file = str(files::contentFolder(), "/UI/Map/", panel, "Path.xml");
    return files::write(file, str("<object size=\"720 3840\">\n", dots, "</object>\n"));
}

}

int main(int count, char** arguments) {
    bool isGood = count > 1;
    for (int i = 1; i < count; ++i) isGood = lay(arguments[i]) && isGood;
    return isGood ? 0 : 1;
}
