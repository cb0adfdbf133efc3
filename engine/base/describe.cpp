/*
 * Finds described classes by name or type, and their fields and methods. Registrations link
 * themselves into a list as they are constructed; their descriptions are fetched when a lookup
 * first needs the index. Later lookups add just the newer entries. Method tables and answers about
 * references are kept in the same index, so even const lookups may change it and must not run on
 * several threads at once.
 */
#include "engine/base/describe.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>
#include <typeindex>
#include <unordered_map>

namespace engine {
namespace {

// Set before any constructor runs, so registrations in different .cpp files can link in whatever
// their order.
detail::Registration* first = nullptr;

struct Match {
    const Member* member;
    uint32_t offset;
    int depth; // 0 for the class's own, 1 for its base's
};
using Members = std::unordered_multimap<std::string_view, Match>;

// The names are views, so the registered text must outlive the index.
struct Index {
    std::unordered_map<std::string_view, const Class*> byName;
    std::unordered_map<std::type_index, const Class*> byType;
    std::unordered_map<const Class*, Members> methods;
    std::unordered_map<const Class*, bool> withReferences;
    const detail::Registration* indexed = nullptr;
};

// Libraries loaded later add their classes in front.
Index& index() {
    // Never deleted, so it can still be used while other statics are destroyed at exit.
    static Index* result = new Index;
    // Stops at the former head: if the list is C, B, A and B was the head last time, just C is
    // added.
    for (auto* entry = first; entry != result->indexed; entry = entry->next) {
        const Class& c = entry->description();
        // emplace keeps the class that is already there.
        if (!result->byName.emplace(entry->name, &c).second)
            logError("Two classes are named " + std::string(entry->name));
        result->byType.emplace(*c.type, &c);
    }
    result->indexed = first;
    return *result;
}

// Offsets add up along the chain: a base at 16 whose own base lies at 8 gives 24.
void collectMethods(const Class& c, uint32_t offset, int depth, Members& members) {
    for (const Member& member : c.members)
        if (member.isMethod()) members.emplace(member.name, Match{&member, offset, depth});
    if (c.base) collectMethods(*c.base, offset + c.baseOffset, depth + 1, members);
}

bool classHasReferences(const Class& c) {
    auto& known = index().withReferences;
    // Entered before the answer is known, so a class that holds a list of itself doesn't recurse
    // for ever.
    const auto [entry, isNew] = known.emplace(&c, false);
    if (!isNew) return entry->second;
    bool result = c.base && classHasReferences(*c.base);
    for (const Member& member : c.members)
        if (!result && member.isField() && hasReferences(member.type())) result = true;
    // Looked up again because the recursion may have grown the map, which invalidates `entry`.
    known[&c] = result;
    return result;
}

}

detail::Registration::Registration(const char* name, const Class& (*description)())
    : name(name), description(description), next(first) {
    first = this;
}

const EnumNames::Entry* EnumNames::find(std::string_view wanted, bool ignoreCase) const {
    for (const Entry& entry : entries)
        if (entry.name == wanted || (ignoreCase && equalIgnoringCase(entry.name, wanted))) return &entry;
    return nullptr;
}

const EnumNames::Entry* EnumNames::find(int64_t value) const {
    for (const Entry& entry : entries)
        if (entry.value == value) return &entry;
    return nullptr;
}

bool hasReferences(const Type& type) {
    switch (type.kind) {
    case Kind::Reference:
    case Kind::Event:
    // Counts whatever the record, whose real class the type alone doesn't tell.
    case Kind::Pointer:
        return true;
    case Kind::List:
        return hasReferences(type.item());
    case Kind::Record:
        return classHasReferences(type.record());
    default:
        return false;
    }
}

bool Class::isA(const Class& other) const {
    for (const Class* c = this; c; c = c->base)
        if (c == &other) return true;
    return false;
}

const Member* Class::findField(std::string_view wanted, uint32_t& offset) const {
    offset = 0;
    // The offset must grow before `c` moves on, as baseOffset belongs to the class being left.
    for (const Class* c = this; c; offset += c->baseOffset, c = c->base)
        for (const Member& member : c->members)
            if (member.type && member.name == wanted) return &member;
    return nullptr;
}

// Fit comes before nearness: for a whole number, a base's Open(int) ranks 3 and beats the class's
// own Open(float) with 2. Ranks start from -1, so a method of rank 0 is still returned when
// nothing fits better. `offset` stays untouched when the name is unknown.
const Member* Class::findMethod(std::string_view wanted, const Value& argument, uint32_t& offset) const {
    Members& methods = index().methods[this];
    if (methods.empty()) collectMethods(*this, 0, 0, methods);
    const auto [begin, end] = methods.equal_range(wanted);
    const Match* best = nullptr;
    int bestRank = -1;
    for (auto entry = begin; entry != end; ++entry) {
        const Match& found = entry->second;
        // No value means a call without arguments, which a method without parameters fits fully.
        const int rank = found.member->fit(&argument, argument.isNone() ? 0 : 1);
        // A class's own method hides one of its base.
        const bool isNearer = best && found.depth <= best->depth;
        if (rank > bestRank || (rank == bestRank && isNearer)) {
            best = &found;
            bestRank = rank;
        }
    }
    if (!best) return nullptr;
    offset = best->offset;
    return best->member;
}

const Class* Class::find(std::string_view name) {
    const size_t dot = name.rfind('.');
    if (dot != name.npos) name.remove_prefix(dot + 1);
    const auto& byName = index().byName;
    const auto entry = byName.find(name);
    return entry == byName.end() ? nullptr : entry->second;
}

// Matches the exact type; a class without a description isn't replaced by its base.
const Class* Class::find(const std::type_info& type) {
    const auto& byType = index().byType;
    const auto entry = byType.find(type);
    return entry == byType.end() ? nullptr : entry->second;
}

std::vector<const Class*> Class::all() {
    std::vector<const Class*> result;
    for (const auto& [name, c] : index().byName) result.push_back(c);
    // The map has no useful order, so sorting keeps the list the same from run to run.
    std::sort(result.begin(), result.end(),
              [](const Class* a, const Class* b) { return std::string_view(a->name) < b->name; });
    return result;
}

}
