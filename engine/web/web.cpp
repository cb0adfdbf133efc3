/*
 * Moves requests through curl on one worker thread and answers them on the main thread. `start`
 * files each Transfer under a new id and hands it to the worker, which fills in the results and
 * queues it as finished; `deliver` then moves them into the Request and calls back. The table of
 * entries has no lock, so requests must be started, cancelled, dropped and delivered on the main
 * thread. The worker's mutex guards just the lists of added and finished transfers. Apart from
 * that, web addresses are passed to a replaceable opener.
 */
#include "engine/web/web.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

#include <curl/curl.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

#include <spawn.h>
#include <sys/wait.h>

extern char** environ;

namespace engine::web {
namespace {

// What both threads know of a request. The results belong to the worker until it hands the transfer back.
struct Transfer {
    std::string address, form;
    bool isPost = false;
    int64_t longest = longestText;
    // These two cross between the threads while the transfer runs: the main thread sets this one
    // and the worker the progress, hence the atomics.
    std::atomic<bool> isCancelled = false;
    std::atomic<float> progress = 0;

    CURL* handle = nullptr;
    char reason[CURL_ERROR_SIZE] = {};
    std::string bytes, error;
    int32_t status = 0;
    bool isTooLong = false;
};
using TransferPointer = std::shared_ptr<Transfer>;

size_t receive(char* data, size_t, size_t size, void* user) {
    auto& transfer = *static_cast<Transfer*>(user);
    // Checked before appending, so the bytes never grow past the limit: with a limit of 10 and 8
    // bytes here, 3 more are refused. Returning 0 instead of the size makes curl break the
    // transfer off.
    if (transfer.bytes.size() + size > static_cast<size_t>(transfer.longest)) {
        transfer.isTooLong = true;
        return 0;
    }
    transfer.bytes.append(data, size);
    return size;
}

int follow(void* user, curl_off_t total, curl_off_t done, curl_off_t, curl_off_t) {
    // The total is 0 while the length isn't known, which would divide by zero.
    if (total > 0)
        static_cast<Transfer*>(user)->progress = static_cast<float>(done) / static_cast<float>(total);
    return 0;
}

// Blanks and letters beyond ASCII may stand in an address as they are.
std::string escaped(std::string_view address) {
    static constexpr char hex[] = "0123456789ABCDEF";
    std::string result;
    for (const char c : address) {
        const auto byte = static_cast<uint8_t>(c);
        // A blank becomes %20 and the two UTF-8 bytes of é become %C3%A9. A percent sign passes
        // unchanged, so an address that is already escaped isn't escaped twice.
        if (byte > 0x20 && byte < 0x7F)
            result += c;
        else
            (result += '%') += {hex[byte >> 4], hex[byte & 15]};
    }
    return result;
}

// Joins the fields in their order: a = "1 2" and b = "3" give a=1%202&b=3. Names and values are
// both encoded, so an & or = inside them can't split a field.
std::string formOf(const Fields& fields) {
    const auto encode = [](const std::string& text) {
        char* const coded = curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size()));
        const std::string result = coded && !text.empty() ? coded : "";
        curl_free(coded);
        return result;
    };
    std::string form;
    for (const auto& [name, value] : fields)
        form += str(form.empty() ? "" : "&", encode(name), "=", encode(value));
    return form;
}

// The main thread's side.
struct Entry {
    TransferPointer transfer;
    // Doesn't own the request. It can't dangle while the entry exists, because the request's
    // destructor cancels and so erases the entry.
    Request* request = nullptr;
    std::shared_ptr<Request> held; // while a callback waits for it
    Callback whenDone;
};

std::map<uint64_t, Entry>& entries() {
    static auto* all = new std::map<uint64_t, Entry>; // requests may outlive it
    return *all;
}

// The thread that moves the bytes.
class Worker {
public:
    Worker() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi_ = curl_multi_init();
        thread_ = std::thread([this] { run(); });
    }
    ~Worker() {
        isEnding_ = true;
        // Rouses the thread from its poll, so that joining doesn't have to wait out the second it
        // may sleep.
        curl_multi_wakeup(multi_);
        thread_.join();
        curl_multi_cleanup(multi_);
        // Requests that live on find nothing more to cancel.
        const auto rest = std::exchange(entries(), {});
    }

    void add(TransferPointer transfer) {
        {
            std::lock_guard lock(mutex_);
            added_.push_back(std::move(transfer));
        }
        curl_multi_wakeup(multi_);
    }
    void wake() { curl_multi_wakeup(multi_); }

    std::vector<TransferPointer> takeFinished() {
        std::lock_guard lock(mutex_);
        // Empties the list in the same step, so each finished transfer is handed out once.
        return std::exchange(finished_, {});
    }

    // Until one has finished.
    void wait(std::chrono::steady_clock::time_point end) {
        std::unique_lock lock(mutex_);
        hasFinished_.wait_until(lock, end, [this] { return !finished_.empty(); });
    }

private:
    std::atomic<bool> isEnding_ = false;
    std::mutex mutex_;
    std::condition_variable hasFinished_;
    std::vector<TransferPointer> added_, finished_;
    std::vector<TransferPointer> active_; // the thread's own
    CURLM* multi_ = nullptr;
    std::thread thread_;

    // Each round takes over what was added, drops what was cancelled, lets curl move bytes and
    // files what is done. Then it sleeps until a socket stirs, a wake-up comes or a second has
    // passed. The lock is held just for the swap, so the main thread never waits for the network.
    void run() {
        while (!isEnding_) {
            std::vector<TransferPointer> added;
            {
                std::lock_guard lock(mutex_);
                added.swap(added_);
            }
            for (TransferPointer& transfer : added) begin(std::move(transfer));
            // Cancelling from the main thread only sets a flag; the handle is freed here, as curl
            // handles must not be used by two threads at once.
            std::erase_if(active_, [this](const TransferPointer& transfer) {
                const bool isCancelled = transfer->isCancelled;
                if (isCancelled) release(*transfer);
                return isCancelled;
            });
            int running = 0, left = 0;
            curl_multi_perform(multi_, &running);
            while (const CURLMsg* message = curl_multi_info_read(multi_, &left))
                if (message->msg == CURLMSG_DONE) finish(message->easy_handle, message->data.result);
            curl_multi_poll(multi_, nullptr, 0, 1000, nullptr);
        }
        for (const TransferPointer& transfer : active_) release(*transfer);
    }

    void begin(TransferPointer transfer) {
        CURL* const handle = transfer->handle = curl_easy_init();
        Transfer* const user = transfer.get();
        // The error buffer, the form and the user pointer are not copied by curl. They stay valid
        // because active_ holds the transfer until its handle has been released.
        curl_easy_setopt(handle, CURLOPT_URL, transfer->address.c_str());
        curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https,file");
        // A file may be asked for directly, but a redirect can't lead to one.
        curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1l);
        curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 10l);
        curl_easy_setopt(handle, CURLOPT_ACCEPT_ENCODING, "");
        // Refuses an answer whose stated length is too long; `receive` counts the bytes of those
        // that state none or grow when decoded.
        curl_easy_setopt(handle, CURLOPT_MAXFILESIZE_LARGE, curl_off_t(transfer->longest));
        curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, 15l);
        // Less than a byte a second for 30 seconds ends the transfer. There is no limit on the
        // whole time, so a long pack may take as long as it keeps moving.
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1l);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, 30l);
        curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1l);
        curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1l);
        curl_easy_setopt(handle, CURLOPT_ERRORBUFFER, transfer->reason);
        curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, receive);
        curl_easy_setopt(handle, CURLOPT_WRITEDATA, user);
        curl_easy_setopt(handle, CURLOPT_NOPROGRESS, 0l);
        curl_easy_setopt(handle, CURLOPT_XFERINFOFUNCTION, follow);
        curl_easy_setopt(handle, CURLOPT_XFERINFODATA, user);
        if (transfer->isPost) {
            curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE,
                             static_cast<curl_off_t>(transfer->form.size()));
            curl_easy_setopt(handle, CURLOPT_POSTFIELDS, transfer->form.c_str());
        }
        curl_multi_add_handle(multi_, handle);
        active_.push_back(std::move(transfer));
    }

    void release(Transfer& transfer) {
        // A handle has to leave the multi handle before it is cleaned up.
        curl_multi_remove_handle(multi_, transfer.handle);
        curl_easy_cleanup(transfer.handle);
        transfer.handle = nullptr;
    }

    // Handle and code come in by value, since curl's message is no longer valid once the handle
    // has been removed.
    void finish(CURL* handle, CURLcode code) {
        const auto place =
            std::find_if(active_.begin(), active_.end(),
                         [handle](const TransferPointer& transfer) { return transfer->handle == handle; });
        if (place == active_.end()) return;
        // A copy of the pointer, because erasing the place would otherwise drop the worker's hold
        // on the transfer.
        const TransferPointer transfer = *place;
        active_.erase(place);
        long status = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        transfer->status = static_cast<int32_t>(status);
        // Asked first: when `receive` refuses bytes curl reports a mere write error, which would
        // hide the real reason.
        if (transfer->isTooLong || code == CURLE_FILESIZE_EXCEEDED)
            transfer->error = str("the answer is longer than ", transfer->longest, " bytes");
        else if (code != CURLE_OK)
            transfer->error = *transfer->reason ? transfer->reason : curl_easy_strerror(code);
        else if (status >= 400)
            transfer->error = str("the server answered ", status);
        release(*transfer);
        // From here on the transfer belongs to the main thread, so all results are written before;
        // the lock also makes them visible there.
        std::lock_guard lock(mutex_);
        finished_.push_back(transfer);
        hasFinished_.notify_all();
    }
};

Worker& worker() {
    static Worker worker;
    return worker;
}

std::shared_ptr<Request> start(TransferPointer transfer, Callback whenDone) {
    // Ids begin at 1, so a Request that wasn't started here has id 0 and finds no entry when its
    // destructor cancels.
    static uint64_t lastId = 0;
    auto request = std::make_shared<Request>();
    request->id = ++lastId;
    const bool isHeld = static_cast<bool>(whenDone);
    entries()[request->id] = {transfer, request.get(), isHeld ? request : nullptr, std::move(whenDone)};
    worker().add(std::move(transfer));
    return request;
}

void openWithSystem(const std::string& address) {
    // Copies, because the argument array takes writable characters. No shell is involved, so the
    // address arrives as a single argument.
    std::string program = "xdg-open", argument = address;
    char* const arguments[] = {program.data(), argument.data(), nullptr};
    pid_t child = 0;
    if (::posix_spawnp(&child, program.c_str(), nullptr, nullptr, arguments, environ) != 0) {
        logError(str("cannot open ", address, ": xdg-open is missing"));
        return;
    }
    // Collects the child when it ends, so that it doesn't stay a zombie and the main thread
    // doesn't wait.
    std::thread([child] { ::waitpid(child, nullptr, 0); }).detach();
}

void (*opener)(const std::string& address) = openWithSystem;

const frame::Hook hook{frame::Phase::Downloads, deliver};

}

void Request::cancel() {
    const auto place = entries().find(id);
    if (place == entries().end()) return;
    // Moved out before erasing: `held` may be the last owner, and the request must live until its
    // fields are set below. When the entry goes, the destructor cancels again and finds nothing.
    const Entry entry = std::move(place->second);
    entries().erase(place);
    entry.transfer->isCancelled = true;
    worker().wake();
    error = "cancelled";
    isDone = true;
}

std::shared_ptr<Request> get(const std::string& address, Callback whenDone, int64_t longest) {
    auto transfer = std::make_shared<Transfer>();
    transfer->longest = longest;
    transfer->address = escaped(address);
    return start(std::move(transfer), std::move(whenDone));
}

std::shared_ptr<Request> post(const std::string& address, const Fields& fields, Callback whenDone) {
    auto transfer = std::make_shared<Transfer>();
    transfer->address = escaped(address);
    transfer->form = formOf(fields);
    transfer->isPost = true;
    return start(std::move(transfer), std::move(whenDone));
}

void deliver() {
    if (entries().empty()) return;
    for (auto& [id, entry] : entries()) entry.request->progress = entry.transfer->progress;
    for (const TransferPointer& transfer : worker().takeFinished()) {
        const auto place = std::find_if(entries().begin(), entries().end(),
                                        [&](const auto& entry) { return entry.second.transfer == transfer; });
        if (place == entries().end()) continue; // cancelled meanwhile
        // The entry leaves the table before the callback runs, so the callback may start or cancel
        // requests. If it cancels one that is also in this batch, the search above finds no entry
        // for it.
        const Entry entry = std::move(place->second);
        entries().erase(place);
        Request& request = *entry.request;
        request.status = transfer->status;
        request.bytes = std::move(transfer->bytes);
        request.error = std::move(transfer->error);
        if (request.error.empty()) request.progress = 1;
        request.isDone = true;
        entry.whenDone(request);
    }
}

// Requests that a callback starts are waited for too, since the table is looked at anew each
// round. With 0 seconds it delivers nothing and just tells whether the table is empty.
bool waitForAll(double seconds) {
    const auto end =
        std::chrono::steady_clock::now() + std::chrono::duration_cast<std::chrono::steady_clock::duration>(
                                               std::chrono::duration<double>(seconds));
    while (!entries().empty() && std::chrono::steady_clock::now() < end) {
        worker().wait(end);
        deliver();
    }
    return entries().empty();
}

void open(const std::string& address) {
    if (address.starts_with("http://") || address.starts_with("https://"))
        opener(address);
    else
        logError(str("not a web address: ", address));
}

// Null puts the system's opener back.
void setOpener(void (*next)(const std::string& address)) {
    opener = next ? next : openWithSystem;
}

}
