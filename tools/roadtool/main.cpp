// Makes and shows the road's segments, without a window:
//     roadtool make SOURCE.xml … FOLDER    writes each piece as FOLDER/<name>.bytes
//     roadtool deal N SOURCE.xml … FOLDER  the same, with the stretches dealt anew: 0 is what `make` deals
//     roadtool levels SOURCE.xml … FILE    writes the levels' sequences as a template
//     roadtool check FILE.bytes …          says what would look broken in the game
//     roadtool picture FILE.bytes PICTURE.png [DISTANCE [SKY]]
//                                          shows it as a runner sees it after that distance
//     roadtool preload                     writes content/PreloadingData: what is made before each run
//     roadtool enemies                     counts the enemies of the levels
//     roadtool combine TEMPLATE[:CHILD] …  prints several sequences as one
//     roadtool dump FILE.bytes             prints the file as it is stored
//     roadtool fields RECORD               lists what a record in a source may say
#include "tools/roadtool/check.h"
#include "tools/roadtool/levels.h"
#include "tools/roadtool/picture.h"
#include "tools/roadtool/sequences.h"
#include "tools/roadtool/source.h"
#include "tools/roadtool/stretches.h"

#include "game/track/data/data_object.h"
#include "game/track/data/data_serializer.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/log_file.h"
#include "engine/base/text.h"
#include "engine/resources/field_text.h"
#include "engine/resources/tree_reader.h"
#include "engine/scene/component.h"
#include "engine/scene/scene_object.h"

#include <cstdio>
#include <string>
#include <vector>

using namespace engine;
using game::DataObject;
using game::SegmentFactory;

namespace {

void print(std::string_view line) {
    // The length is passed along, since a string_view need not end with a zero.
    std::printf("%.*s\n", static_cast<int>(line.size()), line.data());
}

// The problems go to the log as errors, which main() counts, so they decide the exit code. The
// callers here don't use the result.
bool report(const std::string& name, game::SegmentSequence& segment) {
    const roadtool::Report found = roadtool::check(segment);
    print(str(name, ": ", found.summary));
    for (const std::string& problem : found.problems) logError(str(name, ": ", problem));
    return found.problems.empty();
}

std::vector<roadtool::RoadSource> readSources(const std::vector<std::string>& files) {
    // One entry for each file from the start. A file that can't be read is logged and keeps its
    // place, so the others are still worked on.
    std::vector<roadtool::RoadSource> roads(files.size());
    for (size_t i = 0; i < files.size(); ++i)
        if (!readRecordFile(files[i], Describe::of<roadtool::RoadSource>(), &roads[i]))
            logError(files[i] + " can't be read");
    return roads;
}

void make(uint32_t deal, const std::vector<std::string>& sources, const std::string& folder) {
    const std::vector<roadtool::RoadSource> roads = readSources(sources);
    // Plans and levels come from all sources together, while pieces and styles are taken from one
    // road at a time.
    const auto plans = roadtool::all(roads, &roadtool::RoadSource::plans);
    const auto levels = roadtool::all(roads, &roadtool::RoadSource::levels);
    for (const roadtool::RoadSource& road : roads) {
        const std::vector<roadtool::RoadPlan> ownPlans = road.Localize(plans);
        const auto lay = [&](const std::vector<roadtool::RoadPiece>& pieces, uint32_t seed) {
            // All pieces of one call share these stretches, and so depend on their order. The deal
            // moves the seed in steps of 1000: level seed 7 gives 7 in deal 0 and 2007 in deal 2.
            roadtool::Stretches stretches(ownPlans, seed + deal * 1000);
            for (const roadtool::RoadPiece& piece : pieces)
                guarded(piece.name, [&] {
                    // Inside the guard of a single piece, with its name, so that a failure is told
                    // for the piece and not for the whole road.
                    game::SegmentSequence segment = piece.Build(road.styles, ownPlans, stretches);
                    // Only tells what is wrong: the file is written below even if there are
                    // problems.
                    report(piece.name, segment);
                    for (const std::string& plan : stretches.TakeNames()) print("    " + plan);
                    files::write(str(folder, "/", piece.name, ".bytes"),
                                 game::DataSerializer::Serialize(segment, SegmentFactory::Instance()));
                });
        };
        // Each piece gets stretches of its own with the same seed, so what it is dealt doesn't
        // depend on the pieces before it in the file.
        for (const roadtool::RoadPiece& piece : road.pieces) lay({piece}, 1);
        // The theme joins levels to roads, so a level may stand in another file than its pieces.
        // The guard around a level is for piecesOf(), which throws for a missing road before any
        // piece of that level is built.
        for (const roadtool::RoadLevel& level : levels)
            if (road.theme == level.theme)
                guarded(str("level ", level.id),
                        [&] { lay(roadtool::piecesOf(level, road.pieces), level.seed); });
    }
}

void makeLevels(const std::vector<std::string>& sources, const std::string& file) {
    files::write(file, roadtool::writeLevels(readSources(sources)));
}

// None, with an error, for what isn't one.
std::shared_ptr<game::SegmentSequence> load(const std::string& file) {
    const auto bytes = files::read(file);
    if (!bytes) {
        logError(file + " can't be read");
        return nullptr;
    }
    const auto record = game::DataSerializer::Deserialize(*bytes, SegmentFactory::Instance(), file);
    // The cast gives null for a record of another kind as well as for no record; only the first
    // case is logged here.
    const auto segment = std::dynamic_pointer_cast<game::SegmentSequence>(record);
    if (record && !segment) logError(file + " is no sequence of chunks");
    return segment;
}

void check(const std::string& file) {
    if (const auto segment = load(file)) report(file, *segment);
}

void takePicture(const std::vector<std::string>& arguments) {
    // arguments[0] is the command itself, so the segment is 1, the picture 2, and the optional
    // distance and sky are 3 and 4.
    const auto segment = load(arguments[1]);
    const float distance = arguments.size() > 3 ? parseFloat(arguments[3], 0) : 0;
    const std::string sky = arguments.size() > 4 ? arguments[4] : "SkyBox/Noon";
    // If the segment couldn't be loaded, the picture is skipped without a second error.
    if (segment && !roadtool::takePicture(*segment, distance, sky, arguments[2]))
        logError(arguments[2] + " can't be written");
}

// Calls itself through dumpAll for nested nodes, four spaces deeper each time, and ends at nodes
// that hold no others.
void dump(const DataObject& node, const std::string& indent) {
    const auto dumpAll = [&](const DataObject::Objects& nodes, std::string_view name) {
        for (size_t i = 0; i < nodes.size(); ++i) {
            print(str(indent, name, "[", i, "] type ", nodes[i].type));
            dump(nodes[i], indent + "    ");
        }
    };
    for (const auto& value : node.data) {
        const std::string line = str(indent, value.key, " = ");
        // Whole numbers and floats have fields of their own and are told by the type; all other
        // kinds are told by what oValue holds.
        if (value.type == DataObject::DataType::Int)
            print(str(line, value.iValue));
        else if (value.type == DataObject::DataType::Float)
            print(line + exactText(value.fValue));
        else if (const auto* text = std::get_if<std::string>(&value.oValue))
            print(str(line, "\"", *text, "\""));
        else if (const auto* ints = std::get_if<DataObject::Ints>(&value.oValue))
            print(line + join(*ints, " "));
        else if (const auto* floats = std::get_if<DataObject::Floats>(&value.oValue))
            print(line + writeText(*floats));
        else if (const auto* texts = std::get_if<DataObject::Texts>(&value.oValue))
            print(line + join(*texts, ", "));
        else if (const auto* nodes = std::get_if<DataObject::Objects>(&value.oValue))
            dumpAll(*nodes, value.key);
        else if (const auto* rows = std::get_if<DataObject::Rows>(&value.oValue))
            for (size_t i = 0; i < rows->size(); ++i) dumpAll((*rows)[i], str(value.key, "[", i, "]"));
    }
}

void dumpFile(const std::string& file) {
    const auto bytes = files::read(file);
    if (!bytes) return logError(file + " can't be read");
    // Reads the raw tree without turning it into a segment, so a file that load() would refuse as
    // another kind of record can still be shown.
    guarded(file, [&] {
        DataObject root;
        // Thrown here to reach the guard around it, which has the name of the file.
        if (!DataObject::FromBytes(*bytes, root)) throw game::DamagedData("a newer version");
        print(str("type ", root.type));
        dump(root, "    ");
    });
}

// With the names or classes that it may hold.
std::string kindOf(const Type& type) {
    // A list is described by its items: one of an enum with the names A and B gives "A | B list".
    if (type.kind == Kind::List) return kindOf(type.item()) + " list";
    std::vector<std::string> choices;
    if (type.kind == Kind::Enum)
        for (const auto& entry : type.names().entries) choices.emplace_back(entry.name);
    // Such a pointer may hold any class that the factory knows for its type, so all of them are
    // offered instead of the type's own name.
    if (type.kind == Kind::Pointer && type.record().isA(Describe::of<game::IDataSerializable>()))
        for (const auto& kind : game::IDataSerializableFactory::of(type.record()).GetTypes())
            choices.emplace_back(kind.record().name);
    return choices.empty() ? std::string(type.name) : join(choices, " | ");
}

void listFields(const std::string& name) {
    const Class* record = Class::find(name);
    // The default values are read from a fresh record, so one that can't be created can't be
    // listed either.
    if (!record || !record->create) return logError("There is no record " + name);
    // A component lives on an object only.
    SceneObject* owner =
        record->isA(Describe::of<Component>()) ? &SceneObject::createPrototype(name) : nullptr;
    // Both ways give the address of the record itself, which eachField() needs; fromObject() gets
    // there from the component.
    void* fresh = owner ? record->fromObject(&owner->add(*record)) : record->create();
    const bool isStored = record->isA(Describe::of<game::IDataSerializable>());
    // The parameter owner hides the scene object of the same name: here it is the address from
    // which the member's offset counts.
    record->eachField(fresh, [&](const Member& member, void* owner) {
        const Type& type = member.type();
        // Only single values are shown with their default; pointers, records and lists show just
        // their kind.
        const bool isPlain =
            type.kind != Kind::Pointer && type.kind != Kind::Record && type.kind != Kind::List;
        const std::string value = isPlain ? writeText(type, static_cast<char*>(owner) + member.offset) : "";
        // Asks the fresh record itself for the label. The cast starts from a void pointer, so the
        // base must lie at the very address of the record.
        const std::string_view label =
            isStored ? static_cast<game::IDataSerializable*>(fresh)->EditorName(member.name) : "";
        print(str(member.name, ": ", kindOf(type), value.empty() ? "" : " = ", value,
                  label.empty() ? "" : "  # ", label));
    });
    // Undone the way it was made: a component goes with its object, any other record is destroyed
    // by its class.
    owner ? destroyNow(owner) : record->destroy(fresh);
}

}

int main(int argc, char** argv) {
    const std::vector<std::string> arguments(argv + 1, argv + argc);
    const std::string command = arguments.empty() ? "" : arguments[0];
    // Static, so that the address given to the log stays valid after main() has returned, and the
    // function below can reach it without a capture.
    static int errors = 0;
    subscribeLog(&errors, [](void*, std::string_view, std::string_view, LogKind kind) {
        // The comparison adds 1 for an error or an exception and 0 for other lines.
        errors += kind == LogKind::Error || kind == LogKind::Exception;
    });
    if (command == "make" || command == "levels" || command == "preload") keepLog(stdout);
    // argc also counts the program's name, so more than 3 means a command, at least one source and
    // a target. In "make a.xml b.xml out" the last argument is the folder and those between are
    // the sources.
    if (command == "make" && argc > 3)
        make(0, {arguments.begin() + 1, arguments.end() - 1}, arguments.back());
    else if (command == "deal" && argc > 4)
        make(static_cast<uint32_t>(parseInt(arguments[1], 0)), {arguments.begin() + 2, arguments.end() - 1},
             arguments.back());
    else if (command == "levels" && argc > 3)
        makeLevels({arguments.begin() + 1, arguments.end() - 1}, arguments.back());
    else if (command == "check" && argc > 2)
        for (size_t i = 1; i < arguments.size(); ++i) check(arguments[i]);
    else if (command == "picture" && argc > 3)
        takePicture(arguments);
    else if (command == "preload" && argc == 2)
        guarded(command, roadtool::writePreloadFiles);
    else if (command == "enemies" && argc == 2)
        guarded(command, roadtool::countEnemies);
    else if (command == "combine" && argc > 2)
        guarded(command, [&] {
            // Written as it is: no line break is added, and percent signs have no meaning.
            std::fputs(roadtool::combine({arguments.begin() + 1, arguments.end()}).c_str(), stdout);
        });
    else if (command == "dump" && argc == 3)
        dumpFile(arguments[1]);
    else if (command == "fields" && argc == 3)
        listFields(arguments[1]);
    else {
        // Also shown for a known command with the wrong number of arguments, since each condition
        // above tests both.
        std::fputs("roadtool make SOURCE.xml … FOLDER | deal N SOURCE.xml … FOLDER | levels SOURCE.xml … "
                   "FILE | check FILE.bytes … | picture FILE.bytes PICTURE.png "
                   "| preload | enemies | combine TEMPLATE[:CHILD] … | dump FILE.bytes | fields RECORD\n",
                   stderr);
        return 2;
    }
    // Gives 1 if anything was logged as an error, even when all other files or pieces were
    // finished; 2 is kept for wrong usage.
    return errors > 0;
}
