#pragma once

#include "game/core/tables/file_util.h"
#include "tests/game/core/world.h"

#include "engine/resources/resources.h"

namespace core_test {

struct Part {
    DESCRIBED(Part)
    int size = 1;
    std::string name = "part";
};

}

// Tables of its own: those that ship with the game, and those that were downloaded.
struct TableTest : CoreTest {
    std::string content = engine::files::makeTemporaryFolder();

    TableTest() { engine::resources::setContentFolder(content); }
    void ship(const std::string& name, std::string_view bytes) const {
        engine::files::write(content + "/data/" + name + ".xml", bytes);
    }
    static std::string installed(const std::string& name) {
        return game::PathConfig::getFilePath(game::ConfigType::XML, name, true);
    }
};
