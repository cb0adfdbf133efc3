#pragma once

#include <string>
#include <utility>
#include <vector>

// Whose work takes the time of a frame: of each class what its handlers, calls and routines take, without
// what they call in others. Measured only while switched on.
namespace engine::costs {

void setOn(bool on); // begins at nothing
// Microseconds by name, the dearest first.
std::vector<std::pair<std::string, double>> all();

namespace detail {
extern bool isOn;
void begin(const char* name);
void end();
}

// Counts for this name until it goes.
class Scope {
public:
    explicit Scope(const char* name) : isMeasured_(detail::isOn) {
        if (isMeasured_) detail::begin(name);
    }
    ~Scope() {
        if (isMeasured_) detail::end();
    }
    Scope(const Scope&) = delete;
    Scope& operator=(const Scope&) = delete;

private:
    bool isMeasured_;
};

}
