/*
 * Keeps one phone alive across scenes and gives scripts a way to the services. The first Phone to
 * wake becomes the instance and starts them; the methods for scripts mostly pass their call on.
 * after and lastLog depend on that instance.
 */
#include "platform/phone.h"

#include "platform/account.h"
#include "platform/boards.h"
#include "platform/services.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace platform {

DESCRIBE(Phone, engine::Component,
         FIELDS(starts, ads, loads, packs, lastLog)
             METHODS(Send, GiveReward, SendPackageList, ShowBoard, Know))

void Phone::onWake() {
    // Another Phone removes itself here, so the services aren't started twice.
    if (instance) {
        engine::destroy(&object());
        return;
    }
    instance = this;
    object().surviveSceneChange();
    start();
    // Comes after start, since what is in the template needs the services.
    if (starts) engine::clone(*starts).surviveSceneChange();
}

void Phone::Send(const std::string& object, const std::string& method, const std::string& text) {
    answer(object, method, text);
}

void Phone::GiveReward(const std::string& reward) {
    giveReward(reward);
}

void Phone::SendPackageList() {
    sendPackageList();
}

void Phone::ShowBoard(const std::string& name) {
    // Without a score this is 0, and then only rank 1 is near enough to be listed.
    const int32_t own = playerOn(name).rank;
    std::vector<std::string> rows;
    for (const Row& row : board(name))
        if (std::abs(row.rank - own) <= 1)
            rows.push_back(engine::str(row.rank, " ", row.nickname, " ", row.score));
    note(engine::join(rows, ", "));
}

void Phone::Know(const std::string& name, const std::string& text) {
    setKnown(name, text);
}

engine::Routine Phone::Wait(float seconds, std::function<void()> action) {
    const double end = engine::frame::realtime() + static_cast<double>(seconds);
    while (engine::frame::realtime() < end) co_await engine::nextFrame();
    action();
}

void after(float seconds, std::function<void()> action) {
    // Without a Phone the action is dropped, not run at once.
    if (Phone::instance) Phone::instance->startRoutine(Phone::instance->Wait(seconds, std::move(action)));
}

void note(const std::string& text) {
    engine::logInfo("phone: " + text);
    if (Phone::instance) Phone::instance->lastLog = text;
}

}
