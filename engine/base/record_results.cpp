/*
 * Stores method results in a queue of at most 16 and hands out the newest; a Ref to one that was
 * pushed out reads as none.
 */
#include "engine/base/record_results.h"

#include <deque>

namespace engine {

Value RecordResult::keep(const Type& type, const void* value) {
    constexpr size_t stepsOfPath = 16;
    static std::deque<RecordResult> latest;
    if (latest.size() == stepsOfPath) latest.pop_front();
    return &latest.emplace_back(type, value);
}

std::shared_ptr<void> RecordResult::as(const Class& wanted) const {
    const RecordPlace record = type.pointer ? recordOf(type, value.get()) : RecordPlace();
    if (!record.type || !record.type->isA(wanted)) return {};
    char* place = record.data;
    for (const Class* c = record.type; c != &wanted; c = c->base) place += c->baseOffset;
    // Points at the wanted base inside the record, but owns a RecordResult with its own copy of
    // the value, so it doesn't depend on this one staying in the queue.
    return {std::make_shared<RecordResult>(type, value.get()), place};
}

}
