/*
 * Loads records from XML, either from the game's resources or from a plain file, and writes or
 * deletes such files. Both ways of loading report failure as false, from which XMLReader makes a
 * null pointer.
 */
#include "game/track/data/xml_reader.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"

namespace game {
namespace {

// Only a parse error is logged here; a missing source never gets this far.
bool read(std::string_view name, std::string_view text, const engine::Type& type, void* into) {
    std::string error;
    if (engine::readXml(type, into, text, &error)) return true;
    engine::logError(engine::str(name, ": ", error));
    return false;
}

}

XMLFile::XMLFile(const std::string& dir, std::string fileName)
    : path_((dir.ends_with('/') ? dir : dir + '/') + fileName) {}

void XMLFile::DeleteXMLData() const {
    engine::files::remove(path_);
}

bool XMLFile::importResource(std::string path, const engine::Type& type, void* into) {
    // Resources are loaded without the extension: "roads/a.xml" becomes "roads/a".
    if (path.ends_with(".xml")) path.resize(path.size() - 4);
    const auto file = engine::resources::load<engine::TextFile>(path);
    return file && read(path, file->text(), type, into);
}

bool XMLFile::importFile(const engine::Type& type, void* into) const {
    const auto text = engine::files::read(path_);
    return text && read(path_, *text, type, into);
}

void XMLFile::exportFile(const engine::Type& type, const void* data) const {
    engine::files::write(path_, engine::writeXml(type, data));
}

}
