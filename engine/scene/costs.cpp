/*
 * Splits running time among nested scopes: each begin or end charges the time since the last
 * switch to the innermost open name, so an outer name doesn't count what the inner ones take.
 */
#include "engine/scene/costs.h"

#include <algorithm>
#include <chrono>
#include <string_view>
#include <unordered_map>

namespace engine::costs {
namespace {

using Clock = std::chrono::steady_clock;

// The keys only view the names, so the characters must outlive the entries.
std::unordered_map<std::string_view, double> sums;
std::vector<double*> open; // the innermost last
Clock::time_point since;

void passOn() {
    const Clock::time_point now = Clock::now();
    if (!open.empty()) *open.back() += std::chrono::duration<double, std::micro>(now - since).count();
    since = now;
}

}

bool detail::isOn = false;

void detail::begin(const char* name) {
    passOn();
    // Pointers to values of an unordered_map survive a rehash, so a new name doesn't upset the
    // open ones.
    open.push_back(&sums[name]);
}

void detail::end() {
    passOn();
    if (!open.empty()) open.pop_back();
}

void setOn(bool on) {
    detail::isOn = on;
    if (!on) return;
    open.clear();
    sums.clear();
}

std::vector<std::pair<std::string, double>> all() {
    std::vector<std::pair<std::string, double>> result(sums.begin(), sums.end());
    std::sort(result.begin(), result.end(), [](const auto& a, const auto& b) {
        return a.second != b.second ? a.second > b.second : a.first < b.first;
    });
    return result;
}

}
