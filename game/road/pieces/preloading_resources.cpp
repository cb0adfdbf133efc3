/*
 * Lists the road's sequences and exports what one of them needs. Calculate gets the numbers from
 * PreloadCalculation and passes them to ExportXML, which writes them through XMLReader.
 */
#include "game/road/pieces/preloading_resources.h"

#include "game/road/pieces/preloading_data.h"
#include "game/road/sequence/map_random.h"
#include "game/road/tools/preload_calculation.h"
#include "game/track/data/xml_reader.h"

#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(MapRandomInfo, void, FIELDS(mapRandom, buildStatic))
DESCRIBE(PreloadingResources, Component, FIELDS(mapRandomList) METHODS(AddMapRandomInfoOneKey, Calculate))

void PreloadingResources::AddMapRandomInfoOneKey() {
    // Starts from nothing, so a second call adds no duplicates, but each entry's buildStatic is
    // true again, even where it had been changed.
    mapRandomList.clear();
    for (const SceneObject* child : object().children())
        if (MapRandom* mapRandom = child->get<MapRandom>()) mapRandomList.push_back({mapRandom, true});
}

bool PreloadingResources::Calculate(Ref<MapRandom> mapRandom, const std::string& fileName, int32_t step,
                                    bool isBuildStatic) {
    if (engine::frame::isPlaying()) return false;
    const auto data = PreloadCalculation::Calculate(mapRandom, fileName, step, isBuildStatic);
    // False means that nothing was exported.
    if (!data) return false;
    ExportXML(fileName, *data);
    return true;
}

void PreloadingResources::ExportXML(const std::string& name, const PreloadingData& data) const {
    // The ending is added here, so names come without it: "a" goes to PreloadingData/a.xml in the
    // content folder.
    XMLReader<PreloadingData>(engine::resources::contentFolder() + "/PreloadingData", name + ".xml")
        .ExportXMLDataInEditorMode(&data);
}

}
