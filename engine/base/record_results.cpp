#include "engine/base/record_results.h"

#include <deque>

namespace engine {

Value RecordResult::keep(const Type& type, const void* value) {
    constexpr size_t stepsOfPath = 16;
    static std::deque<RecordResult> latest;
    if (latest.size() == stepsOfPath) latest.pop_front();
    return &latest.emplace_back(type, value);
}

}
