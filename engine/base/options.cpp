/*
 * Keeps the program's options in one map, built on first use and never destroyed, so that it stays
 * readable while statics are torn down. Setting a name again replaces its value.
 */
#include "engine/base/options.h"

#include <map>

namespace engine::options {
namespace {

std::map<std::string, std::string, std::less<>>& all() {
    static auto* values = new std::map<std::string, std::string, std::less<>>;
    return *values;
}

}

std::string get(std::string_view name, std::string_view otherwise) {
    const auto found = all().find(name);
    return found == all().end() ? std::string(otherwise) : found->second;
}

bool has(std::string_view name) {
    return all().contains(name);
}
void set(std::string name, std::string value) {
    all()[std::move(name)] = std::move(value);
}

}
