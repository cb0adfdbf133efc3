/*
 * Builds paths from a root, a folder for the kind of file, the name and an extension. The root is
 * the content folder, the persistent folder or the temp folder inside the latter. These functions
 * only join text; they neither create folders nor look whether a file exists.
 */
#include "game/core/tables/path_config.h"

#include "engine/base/files.h"
#include "engine/base/text.h"

namespace game {
namespace {

struct Place {
    const char *folder, *extension;
};

// The one place that ties a kind to its folder and extension, so file and folder paths agree.
Place placeOf(ConfigType type) {
    switch (type) {
    case ConfigType::XML:
        return {"/XML/", ".xml"};
    case ConfigType::PREFAB:
        return {"/PREFAB/", ".vex3d"};
    case ConfigType::TEXT:
        // No extension is added, so the name must bring its own.
        return {"/TEXT/", ""};
    case ConfigType::IMAGE:
        return {"/IMG/", ".png"};
    default:
        return {"/", ""};
    }
}

std::string pathOf(const std::string& root, ConfigType type, std::string_view name) {
    const Place place = placeOf(type);
    return engine::str(root, place.folder, name, place.extension);
}

}

std::string PathConfig::PATH_DIR_LOCAL() {
    return engine::files::contentFolder();
}
std::string PathConfig::PATH_DIR_EXTERN() {
    return engine::files::persistentFolder();
}
std::string PathConfig::PATH_DIR_TEMP() {
    return PATH_DIR_EXTERN() + "/temp/";
}

// An IMAGE named "a" becomes /IMG/a.png beneath the chosen root.
std::string PathConfig::getFilePath(ConfigType type, std::string_view fileName, bool external) {
    return pathOf(external ? PATH_DIR_EXTERN() : PATH_DIR_LOCAL(), type, fileName);
}
std::string PathConfig::getTmpFilePath(ConfigType type, std::string_view fileName) {
    return pathOf(PATH_DIR_TEMP(), type, fileName);
}
// Ends with a slash, so a file name can follow directly.
std::string PathConfig::getDirPath(ConfigType type) {
    return PATH_DIR_EXTERN() + placeOf(type).folder;
}
std::string PathConfig::getTmpDirPath(ConfigType type) {
    return PATH_DIR_TEMP() + placeOf(type).folder;
}

}
