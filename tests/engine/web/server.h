/*
 * The constructor binds a listening socket to a free loopback port, publishes it in `root` and
 * starts a thread that accepts connections. Each connection gets its own thread, where `serve`
 * gathers one request and hands path and body to the virtual `answer`, which can write with `head`
 * and `send`.
 */
#pragma once

#include <latch>
#include <string>
#include <thread>
#include <vector>

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

// A small web server of the loopback: one thread a connection, one answer each. Derived classes answer, and
// call `stop` in their destructor.
class Server {
public:
    Server() : socket_(::socket(AF_INET, SOCK_STREAM, 0)) {
        // The port stays zero, so the system picks a free one and `getsockname` reads it back for
        // `root`.
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        ::bind(socket_, reinterpret_cast<sockaddr*>(&address), sizeof address);
        ::listen(socket_, 16);
        socklen_t size = sizeof address;
        ::getsockname(socket_, reinterpret_cast<sockaddr*>(&address), &size);
        root = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        std::latch isListening{1}; // a test that forks must not meet a thread that is just beginning
        thread_ = std::thread([this, &isListening] {
            isListening.count_down();
            for (int client; (client = ::accept(socket_, nullptr, nullptr)) >= 0;)
                clients_.emplace_back([this, client] { serve(client); });
        });
        isListening.wait();
    }
    virtual ~Server() = default;

    std::string root;

protected:
    virtual void answer(int client, const std::string& path, const std::string& body) = 0;

    // The shutdown makes the blocked `accept` fail, which ends the loop. `thread_` is joined first
    // because it is what appends to `clients_`.
    void stop() {
        ::shutdown(socket_, SHUT_RDWR);
        thread_.join();
        for (std::thread& client : clients_) client.join();
        ::close(socket_);
    }
    // MSG_NOSIGNAL makes writing to a closed connection return false instead of raising SIGPIPE.
    static bool send(int client, const std::string& text) {
        return ::send(client, text.data(), text.size(), MSG_NOSIGNAL) == static_cast<ssize_t>(text.size());
    }
    static std::string head(const char* status, size_t length) {
        return std::string("HTTP/1.1 ") + status + "\r\nContent-Length: " + std::to_string(length) +
               "\r\nConnection: close\r\n\r\n";
    }

private:
    void serve(int client) {
        std::string request;
        char buffer[4096];
        size_t end = std::string::npos, length = 0;
        // With the blank line at 50 and a Content-Length of 10, reading goes on until 50 + 4 + 10
        // = 64 bytes are there.
        while (end == std::string::npos || request.size() < end + 4 + length) {
            const ssize_t count = ::recv(client, buffer, sizeof buffer, 0);
            if (count <= 0) break;
            request.append(buffer, static_cast<size_t>(count));
            end = request.find("\r\n\r\n");
            const size_t field = request.find("Content-Length: ");
            if (field != std::string::npos) length = std::stoul(request.substr(field + 16));
        }
        // In "GET /a HTTP/1.1" the path starts at 4 and " HTTP" at 6, which leaves "/a".
        const size_t from = request.find(' ') + 1;
        answer(client, request.substr(from, request.find(" HTTP") - from),
               end == std::string::npos ? "" : request.substr(end + 4));
        ::close(client);
    }

    int socket_;
    std::thread thread_;
    std::vector<std::thread> clients_;
};
