/*
 * Keeps packs as files and downloads those that are not there yet. A kept pack is opened at once
 * and its request is done on return; otherwise the download's callback writes the file, opens it
 * and then marks the request done.
 */
#include "engine/web/pack_cache.h"

#include "engine/base/files.h"
#include "engine/base/hash.h"
#include "engine/base/text.h"

namespace engine::web {
namespace {

// A folder an address, a file a version.
std::string folderOf(const std::string& address) {
    return str(files::persistentFolder(), "/Packs/", hash(address));
}

std::string fileOf(const std::string& address, int32_t version) {
    return str(folderOf(address), "/", version, ".pack");
}

void keep(PackRequest& request, const std::string& address, int32_t version) {
    const std::string file = fileOf(address, version);
    if (!request.download->error.empty()) {
        request.error = request.download->error;
    } else if (!files::write(file, request.download->bytes)) {
        request.error = "the pack can't be kept";
    } else if (!(request.pack = Pack::open(file))) {
        request.error = "no pack lies at " + address;
        files::remove(file);
    } else {
        // Older versions go only after the new file has been written and opened, so a failed
        // download leaves them in place.
        for (const std::string& name : files::list(folderOf(address)))
            if (name != files::nameOf(file)) files::remove(folderOf(address) + "/" + name);
    }
}

}

bool isPackKept(const std::string& address, int32_t version) {
    return files::exists(fileOf(address, version));
}

std::shared_ptr<PackRequest> getPack(const std::string& address, int32_t version) {
    auto request = std::make_shared<PackRequest>();
    if (isPackKept(address, version)) request->pack = Pack::open(fileOf(address, version));
    // A kept file that doesn't open counts as missing: the pack is downloaded again and written
    // over it.
    if (request->pack) {
        request->isDone = true;
        return request;
    }
    request->download = get(
        address,
        [weak = std::weak_ptr(request), address, version](const Request&) {
            const auto waiting = weak.lock();
            // The callback holds the pack request weakly, so one that was dropped is not kept
            // alive and its bytes are never written.
            if (!waiting) return;
            keep(*waiting, address, version);
            waiting->isDone = true;
        },
        longestPack);
    return request;
}

}
