/*
 * Gives each Object a slot in one table and the generation that slot has at the time. Retiring, by
 * hand or on destruction, raises the slot's generation, and Refs with the old number read as none.
 */
#include "engine/base/ref.h"

#include "engine/base/log.h"

#include <string>
#include <vector>

namespace engine {
namespace {

// Slot 0 is nobody's: its generation is one that no empty Ref carries.
struct Table {
    std::vector<uint32_t> generations{1};
    std::vector<uint32_t> free;
};

Table& table() {
    static Table* instance = new Table;
    return *instance;
}

uint32_t firstGeneration = 1;

}

// Points at a lone generation until the first Object exists, so that an empty Ref can be read
// before there is a table.
uint32_t* detail::generations = &firstGeneration;

void detail::throwMissing(std::string_view function) {
    // "... [with T = game::Ground]"
    const size_t from = function.find("T = ");
    std::string_view type = from == function.npos ? function : function.substr(from + 4);
    type = type.substr(0, type.find_first_of("];"));
    throw Missing("no " + std::string(type) + " here");
}

Object::Object() {
    Table& t = table();
    if (t.free.empty()) {
        slot_ = static_cast<uint32_t>(t.generations.size());
        t.generations.push_back(1);
        // Growing may move the vector, and Refs read through this pointer.
        detail::generations = t.generations.data();
    } else {
        slot_ = t.free.back();
        t.free.pop_back();
    }
    generation_ = t.generations[slot_];
}

Object::~Object() {
    retire();
}

void Object::retire() {
    Table& t = table();
    // An object retired earlier comes here again from its destructor, when its slot may already
    // belong to another.
    if (t.generations[slot_] != generation_) return;
    // A slot whose generation wraps to 0 isn't reused, or old ids would come back.
    if (++t.generations[slot_] != 0) t.free.push_back(slot_);
}

}
