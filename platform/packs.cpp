/*
 * Plays the store by copying a pack in slices from the content folder to the player's folder.
 * download enters the pack in downloads, and goOn then calls itself again through after until the
 * unfinished file is complete and install can check and rename it. Progress and results go to the
 * object and method that init has stored, so init has to come first. A pack's entry in downloads
 * is what keeps its copying alive: without it the next goOn stops.
 */
#include "platform/phone.h"
#include "platform/services.h"

#include "engine/base/files.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

#include <algorithm>

// The store's packs of game content. What it offers lies in content/Packs. A pack that was downloaded has a
// file in the player's folder: a head that tells which archive it is, then the archive. Until all of it is
// there the file has another name, and the next download goes on where the last one ended.
namespace platform {
namespace {

namespace files = engine::files;

// report sends these numbers to the game, so they must not be renumbered.
enum Status { Pending = 1, Downloading, Transferring, Completed, Failed, Canceled, NotInstalled = 8 };

// Fixed, so that place can name the offset of the archive without reading the head.
constexpr int64_t headSize = 64;
constexpr float step = 0.1f; // seconds

struct Offer {
    std::string file, head;
    int64_t size = 0;
};

std::string receiver, method;
std::map<std::string, int32_t> downloads; // packs, each with the number of its download

std::string headOf(std::string_view archive) {
    uint64_t sum = 14695981039346656037u;
    // The cast matters where char is signed: bytes from 128 up would otherwise be extended with
    // ones and give another sum.
    for (const char c : archive) sum = (sum ^ static_cast<unsigned char>(c)) * 1099511628211u;
    std::string head = engine::str("pack ", archive.size(), " ", sum, "\n");
    // Two numbers of 20 digits make a head of 47 characters, so this pads and never cuts.
    head.resize(headSize, ' ');
    return head;
}

// None for a pack that the store doesn't know.
const Offer* offerOf(const std::string& pack) {
    // Filled at the first call that finds packs, which reads each archive whole to get its head.
    // After that the map doesn't change, so the pointers given out stay good, and a pack added to
    // the folder later isn't seen.
    static std::map<std::string, Offer> offers;
    if (offers.empty()) {
        const std::string folder = files::contentFolder() + "/Packs/";
        for (const std::string& name : files::list(folder)) {
            if (!name.ends_with(".pack")) continue; // pets' models have a folder
            if (const auto archive = files::read(folder + name))
                offers[name.substr(0, name.size() - 5)] = {folder + name, headOf(*archive),
                                                           static_cast<int64_t>(archive->size())};
        }
    }
    const auto found = offers.find(pack);
    return found == offers.end() ? nullptr : &found->second;
}

std::string installedFile(const std::string& pack) {
    return files::persistentFolder() + "/StorePacks/" + pack + ".pack";
}
std::string unfinishedFile(const std::string& pack) {
    return installedFile(pack) + ".part";
}

// How much of this very archive the file has; -1 when it is another one, or none.
int64_t lengthIn(const std::string& file, const Offer& offer) {
    if (files::readPart(file, 0, headSize) != offer.head) return -1;
    return files::size(file).value_or(0) - headSize;
}

// Compares only head and length, which is quick. The content itself was summed in install, before
// the file got this name.
bool isInstalled(const std::string& pack) {
    const Offer* const offer = offerOf(pack);
    return offer && lengthIn(installedFile(pack), *offer) == offer->size;
}

// ---------------------------------------------------------------- downloads

void report(const std::string& pack, Status status, const std::string& message = "") {
    Json text = Json::object();
    text["packName"] = pack;
    text["code"] = static_cast<int32_t>(status);
    text["msg"] = message;
    answer(receiver, method, text);
}

// Erases the entry before it reports, so that a download asked for in response isn't turned away
// as already running.
void end(const std::string& pack, Status status) {
    downloads.erase(pack);
    report(pack, status);
}

// Sums the copied archive again, since lengthIn trusts the head. The move comes last, so the final
// name is given only to a file that passed. If the check or the move fails, the unfinished file
// goes and the next download starts from the beginning.
void install(const std::string& pack, const Offer& offer) {
    const std::string file = unfinishedFile(pack);
    const auto archive = files::readPart(file, headSize, offer.size);
    if (archive && headOf(*archive) == offer.head && files::move(file, installedFile(pack)))
        return end(pack, Completed);
    files::remove(file);
    end(pack, NotInstalled);
}

void goOn(const std::string& pack, int32_t number) {
    const auto running = downloads.find(pack);
    // The number tells apart two downloads of one pack. When download 1 is cancelled and download
    // 2 starts at once, the waiting call of 1 finds a 2 here and stops; otherwise both would
    // append to the same file.
    if (running == downloads.end() || running->second != number) return; // cancelled
    // Not null, because download enters only packs that have an offer.
    const Offer& offer = *offerOf(pack);
    const std::string file = unfinishedFile(pack);
    int64_t length = lengthIn(file, offer);
    // Reached one step after the last slice, or at once when an earlier run had already copied
    // everything.
    if (length == offer.size) return install(pack, offer);
    // Nothing to go on from: the file starts again with just its head.
    if (length < 0 || length > offer.size) {
        files::remove(file);
        if (!files::write(file, offer.head)) return end(pack, Failed);
        length = 0;
    }
    // The unfinished file stays, so the next attempt goes on from there; under "fail" one that is
    // already past half breaks off again at once.
    const bool breaksOff = Phone::instance->packs == "fail" && length >= offer.size / 2;
    if (breaksOff || engine::device().network() == engine::Network::None) return end(pack, Failed);
    const float seconds = std::max(known("packs").getFloat("seconds", 3), step);
    // One step's share: 3000000 bytes in 3 seconds make slices of about 100001 bytes, 30 in all.
    // The 1 added keeps the slice of a tiny pack from rounding down to nothing, which would count
    // as a failure below.
    const auto part = static_cast<int64_t>(static_cast<float>(offer.size) * step / seconds) + 1;
    const auto bytes = files::readPart(offer.file, length, std::min(part, offer.size - length));
    if (!bytes || bytes->empty() || !files::append(file, *bytes)) return end(pack, Failed);
    length += static_cast<int64_t>(bytes->size());
    const double share = static_cast<double>(length) / static_cast<double>(offer.size);
    report(pack, Downloading, engine::formatNumber(share, "0.000"));
    if (length == offer.size) report(pack, Transferring);
    after(step, [pack, number] { goOn(pack, number); });
}

Value download(const Arguments& arguments) {
    const std::string pack = arguments.text(0);
    // A second request for a running pack is dropped without a report.
    if (downloads.contains(pack)) return {};
    if (!offerOf(pack) || isInstalled(pack)) {
        // isInstalled is false for an unknown pack, so that one gets Failed.
        report(pack, isInstalled(pack) ? Completed : Failed);
        return {};
    }
    static int32_t number = 0;
    downloads[pack] = ++number;
    report(pack, Pending);
    // The counter is static, so without this copy the lambda would read its value at the time of
    // the call, which a later download may have raised.
    after(step, [pack, number = number] { goOn(pack, number); });
    return {};
}

Value cancel(const Arguments& arguments) {
    const std::string pack = arguments.text(0);
    // Keeps the unfinished file, so a later download goes on from it.
    if (downloads.contains(pack)) end(pack, Canceled);
    return {};
}

Value remove(const Arguments& arguments) {
    const std::string pack = arguments.text(0);
    if (!offerOf(pack)) return {};
    files::remove(installedFile(pack));
    files::remove(unfinishedFile(pack));
    return {};
}

// Answers by its return value, not through report: an empty text when the pack isn't installed,
// else where in the file the archive begins and how long it is, without the head.
Value place(const Arguments& arguments) {
    const std::string pack = arguments.text(0);
    if (!isInstalled(pack)) return "";
    Json text = Json::object();
    text["path"] = installedFile(pack);
    text["offset"] = headSize;
    text["size"] = offerOf(pack)->size;
    return text.text();
}

Value init(const Arguments& arguments) {
    receiver = arguments.text(0);
    method = arguments.text(1);
    return {};
}

const Service packs("com.vodur.id.sdks.aab.AabResControler", {
                                                                 {"init", init},
                                                                 {"downloadAssets", download},
                                                                 {"cancelDownload", cancel},
                                                                 {"removeDownloadedAssets", remove},
                                                                 {"getAssetsPath", place},
                                                             });

}
}
