/*
 * Measures how long a machine takes to answer, on a detached thread for each ping. The thread
 * looks the address up, tries an ICMP echo for IPv4 and falls back to a TCP connection to port 80.
 * Thread and Ping share the state, and its atomics carry the result across.
 */
#include "engine/web/ping.h"

#include <atomic>
#include <cerrno>
#include <chrono>
#include <thread>

#include <netdb.h>
#include <netinet/in.h>
#include <netinet/ip_icmp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

namespace engine {

struct Ping::State {
    std::atomic<bool> isDone = false;
    std::atomic<int32_t> time = -1;
};

namespace {

constexpr int patience = 10000; // milliseconds

bool waitFor(int socket, short event) {
    pollfd entry{socket, event, 0};
    // A time-out gives 0 and a failure -1, so both count as no answer.
    return ::poll(&entry, 1, patience) == 1;
}

// Not every system lets a program send echo requests: `isAllowed` tells.
bool echo(const addrinfo& target, bool& isAllowed) {
    const int socket = ::socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, IPPROTO_ICMP);
    isAllowed = socket >= 0;
    if (!isAllowed) return false;
    icmphdr request{};
    request.type = ICMP_ECHO;
    char answer[64];
    const bool isBack =
        ::sendto(socket, &request, sizeof request, 0, target.ai_addr, target.ai_addrlen) > 0 &&
        waitFor(socket, POLLIN) && ::recv(socket, answer, sizeof answer, 0) > 0;
    ::close(socket);
    return isBack;
}

// A refused connection is a sign of life too.
bool knock(const addrinfo& target) {
    const int socket = ::socket(target.ai_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    if (socket < 0) return false;
    int error = ::connect(socket, target.ai_addr, target.ai_addrlen) == 0 ? 0 : errno;
    socklen_t size = sizeof error;
    // The socket doesn't block, so the outcome is read from SO_ERROR once it is writable. After a
    // time-out the error is still EINPROGRESS, which counts as no sign of life.
    if (error == EINPROGRESS && waitFor(socket, POLLOUT))
        ::getsockopt(socket, SOL_SOCKET, SO_ERROR, &error, &size);
    ::close(socket);
    return error == 0 || error == ECONNREFUSED;
}

}

Ping::Ping(std::string address) : address_(std::move(address)), state_(std::make_shared<State>()) {
    // The thread has its own copies of address and state, so the Ping may be destroyed while it
    // still waits.
    std::thread([address = address_, state = state_] {
        addrinfo wanted{}, *target = nullptr;
        wanted.ai_socktype = SOCK_STREAM;
        if (::getaddrinfo(address.c_str(), "80", &wanted, &target) == 0) {
            const auto start = std::chrono::steady_clock::now();
            bool isAllowed = false;
            bool isAlive = target->ai_family == AF_INET && echo(*target, isAllowed);
            // IPv6 comes here too, as no echo was tried. A machine that was sent an echo and kept
            // silent is not knocked at as well, so there is one wait at most.
            if (!isAllowed) isAlive = knock(*target);
            const auto passed = std::chrono::steady_clock::now() - start;
            if (isAlive)
                state->time = static_cast<int32_t>(
                    std::chrono::duration_cast<std::chrono::milliseconds>(passed).count());
            ::freeaddrinfo(target);
        }
        // Set after the time, so whoever sees this true reads the final time.
        state->isDone = true;
    }).detach();
}

bool Ping::isDone() const {
    return state_->isDone;
}
int32_t Ping::time() const {
    return state_->time;
}

}
