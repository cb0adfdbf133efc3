#pragma once

#include "engine/resources/record_xml.h"

#include <memory>
#include <string>

namespace game {

// XML records, and lists of them, that ship with the game, and their files for the tools that write them.
class XMLFile {
public:
    XMLFile(const std::string& dir, std::string fileName);
    void DeleteXMLData() const;

protected:
    static bool importResource(std::string path, const engine::Type& type, void* into);
    bool importFile(const engine::Type& type, void* into) const;
    void exportFile(const engine::Type& type, const void* data) const;

private:
    std::string path_;
};

// None for what is missing, and with an error for what can't be read.
template <class T> class XMLReader : public XMLFile {
public:
    using XMLFile::XMLFile;

    // By resource path, with or without ".xml".
    static std::shared_ptr<T> ImportXMLDataInPlayingMode(const std::string& path) {
        auto data = std::make_shared<T>();
        return importResource(path, engine::typeOf<T>(), data.get()) ? data : nullptr;
    }
    std::shared_ptr<T> ImportXMLDataInEditorMode() const {
        auto data = std::make_shared<T>();
        return importFile(engine::typeOf<T>(), data.get()) ? data : nullptr;
    }
    void ExportXMLDataInEditorMode(const T* data) const {
        if (data) exportFile(engine::typeOf<T>(), data);
    }
};

}
