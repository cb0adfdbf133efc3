/*
 * Loads templates into the scene, lets the game's own tools work on them there, and writes what
 * comes of it as files or as template text. Two of the entry points share one road builder, which
 * must have gathered its list of sequences before that list is used. Joining sequences places the
 * named templates instead. The text form comes from the described fields of a record, so a new
 * described field is written without a change here.
 */
#include "tools/roadtool/sequences.h"

#include "game/pickups/types.h"
#include "game/road/pieces/preloading_data.h"
#include "game/road/pieces/preloading_resources.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/tools/combine_map_random.h"
#include "game/road/tools/enemy_counter.h"
#include "game/road/tools/preload_calculation.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/field_text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <map>
#include <memory>
#include <stdexcept>

namespace roadtool {

using namespace engine;
using game::MapRandom;

namespace {

// Throws when the template isn't there, so callers use the reference without a check.
SceneObject& place(std::string_view path, SceneObject* parent = nullptr) {
    const auto source = resources::loadTemplate(path);
    if (!source) throw std::runtime_error("there is no template " + std::string(path));
    SceneObject& copy = clone(*source, parent);
    copy.setName(source->name());
    return copy;
}

// Playing is switched off before anything is placed, and the materials are placed before the
// manager. The reference holds as long as the builder stays in the scene.
game::PreloadingResources& openRoadBuilder() {
    frame::setPlaying(false);
    place("Materials/Track/TrackMaterials");
    SceneObject& builder = place("Managers/GroundManager", &SceneObject::create("Managers"));
    return *builder.get<game::PreloadingResources>();
}

// Ampersands go first: the later replacements bring in ampersands of their own, which would
// otherwise be escaped twice.
std::string quoted(const std::string& text) {
    return '"' + replaceAll(replaceAll(replaceAll(text, "&", "&amp;"), "<", "&lt;"), "\"", "&quot;") + '"';
}

// What differs from a new record, as attributes; lists of records as child elements.
std::string writeElement(const std::string& name, const Class& type, void* record,
                         const std::string& indent) {
    // Serves only to learn the default values; its fields are kept as text, and the record itself
    // goes away below.
    void* fresh = type.create();
    std::string attributes, children;
    std::vector<std::string> usual;
    // One entry for each field in the order of eachField. Lists get an empty one, so that the
    // second walk can count along with `field`.
    type.eachField(fresh, [&](const Member& member, void* owner) {
        const bool isText = member.type().kind != Kind::List;
        usual.push_back(isText ? writeText(member.type(), static_cast<char*>(owner) + member.offset) : "");
    });
    size_t field = 0;
    type.eachField(record, [&](const Member& member, void* owner) {
        const std::string& before = usual[field++];
        const Type& kind = member.type();
        void* value = static_cast<char*>(owner) + member.offset;
        if (kind.kind != Kind::List) {
            // Values are compared in written form: a field is left out when its text is that of a
            // new record.
            const std::string text = writeText(kind, value);
            if (text != before) attributes += str(' ', member.name, '=', quoted(text));
        } else if (kind.item().kind == Kind::Record && kind.list->size(value) > 0) {
            children += str(indent, "    <", member.name, ">\n");
            // Each item is compared with a new record of its own type. One that equals it still
            // gives an empty element, so the length of the list is kept.
            for (size_t i = 0; i < kind.list->size(value); ++i)
                children +=
                    writeElement("item", kind.item().record(), kind.list->at(value, i), indent + "        ");
            children += str(indent, "    </", member.name, ">\n");
        }
    });
    type.destroy(fresh);
    const std::string start = str(indent, '<', name, attributes);
    return children.empty() ? start + "/>\n" : str(start, ">\n", children, indent, "</", name, ">\n");
}

}

namespace {

// As many of each kind as one of both needs.
template <class Row, class Name>
void merge(std::vector<Row>& rows, const std::vector<Row>& others, Name Row::*name) {
    // The greater count wins, not the sum: {A 3} merged with {A 5, B 2} gives {A 5, B 2}.
    for (const Row& other : others) {
        const auto same = std::ranges::find(rows, other.*name, name);
        if (same == rows.end())
            rows.push_back(other);
        else
            same->count = std::max(same->count, other.count);
    }
}

}

std::string writeSequence(MapRandom& sequence, const std::string& indent) {
    return writeElement("MapRandom", Describe::of<MapRandom>(), &sequence, indent);
}

void writePreloadFiles() {
    game::PreloadingResources& tool = openRoadBuilder();
    std::map<std::string, std::shared_ptr<game::PreloadingData>> written; // several lists may have one theme
    const auto write = [&](MapRandom* sequence, const std::string& name, int32_t list, bool isBuildStatic) {
        const auto data = game::PreloadCalculation::Calculate(sequence, name, list, isBuildStatic);
        // One that fails is logged and the others go on.
        if (!data) return logError(name + " wasn't written");
        // Groups of coins take theirs from the pool, though no plan names them.
        constexpr int32_t coin = static_cast<int32_t>(game::SpawnType::Gold) + 1, groupSize = 9;
        data->obstacleDataList.push_back({coin, groupSize});
        // A new name gives an empty pointer here, so the first list is written as it is. A later
        // one takes in the rows of the earlier and is exported again. The coins are added before
        // this, so that those of both lists meet as one kind.
        if (const auto& before = written[name]) {
            merge(data->buildDataList, before->buildDataList, &game::PreloadingBuildData::buildName);
            merge(data->obstacleDataList, before->obstacleDataList,
                  &game::PreloadingObstacleData::obstacleID);
        }
        written[name] = data;
        tool.ExportXML(name, *data);
    };
    const auto endless = tool.object().get<MapRandom>();
    write(endless, "Endless", -1, true);
    const std::vector<int32_t> themes = endless->GetAllSceneID();
    // The file is named after the theme's number, but the calculation gets its place in the list:
    // themes {1, 3} give "Endless_3" from list 1.
    for (size_t i = 0; i < themes.size(); ++i) {
        write(endless, str("Endless_Low_", themes[i]), static_cast<int32_t>(i), true);
        write(endless, str("Endless_", themes[i]), static_cast<int32_t>(i), true);
    }
    // Fills the list that the loop below goes through.
    tool.AddMapRandomInfoOneKey();
    for (const game::MapRandomInfo& info : tool.mapRandomList)
        write(info.mapRandom, info.mapRandom->object().name(), -1, info.buildStatic);
}

void countEnemies() {
    game::PreloadingResources& tool = openRoadBuilder();
    tool.AddMapRandomInfoOneKey();
    // The counter sits on the object that holds the list, and comes after the list is filled.
    tool.object().add<game::EnemyCounter>().PrintAllMapRandoms();
}

std::string combine(const std::vector<std::string>& places) {
    frame::setPlaying(false);
    auto& tool = SceneObject::create("Combined").add<game::CombineMapRandom>();
    for (const std::string& name : places) {
        // Without a colon this is the length of the name, so the whole name is the template.
        // "Road:Hard" gives 4: template "Road", child "Hard".
        const size_t colon = std::min(name.find(':'), name.size());
        const SceneObject* object = &place(name.substr(0, colon));
        if (colon < name.size()) object = object->child(std::string_view(name).substr(colon + 1));
        // A missing child and an object without a sequence end in the same exception.
        MapRandom* sequence = object ? object->get<MapRandom>() : nullptr;
        if (!sequence) throw std::runtime_error("there is no sequence " + name);
        tool.mapRandoms.emplace_back(sequence);
    }
    tool.Combine();
    // The joined sequence is read from the tool's own object, so only after Combine.
    return writeSequence(*tool.object().get<MapRandom>(), "");
}

}
