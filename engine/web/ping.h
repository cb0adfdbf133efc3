#pragma once

#include <cstdint>
#include <memory>
#include <string>

namespace engine {

// Asks a machine for a sign of life. Starts at once; ask it now and then.
class Ping {
public:
    explicit Ping(std::string address);

    const std::string& address() const { return address_; }
    // Also when nothing came back within ten seconds.
    bool isDone() const;
    // In milliseconds, negative without an answer.
    int32_t time() const;

private:
    struct State;
    std::string address_;
    std::shared_ptr<State> state_;
};

}
