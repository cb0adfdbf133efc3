#pragma once

#include <iosfwd>
#include <string>
#include <string_view>

// Drives the game by a written script, one command a line: see docs/engine.md for the list.
namespace engine {

struct ScriptHost {
    // Advances the game by seconds of its virtual clock, at most one frame long.
    void (*advance)(float seconds);
    // Commands of the program beyond the driver's own ("profile gp"); false when unknown.
    bool (*command)(std::string_view name, std::string_view rest);
};

// 0 when everything held; else 1, and the line that failed stands in the log.
int runScript(std::istream& script, const std::string& name, const ScriptHost& host);

}
