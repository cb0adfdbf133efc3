/*
 * Listens to the engine's log from the first frame until the component is removed and sends each
 * message down two independent paths. One hands messages that name certain exceptions to the
 * sender, if one has been set. The other appends errors and suspicious messages to log.txt while
 * collecting is switched on. The folder of that file depends on the slot GAME_APP_ID, which is
 * read anew for each write.
 */
#include "game/core/log/ui_log_collect.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/path_config.h"
#include "game/core/values/player_utils.h"

#include "engine/base/date.h"
#include "engine/base/files.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

#include <algorithm>

namespace game {

DESCRIBE(UILogCollect, engine::Component, FIELDS(channel, needCollect))

namespace {

// Must stay in lower case: ParseLog looks for them in lowered text, where a capital could not
// match.
constexpr std::string_view listeners[] = {"stackoverflowexception", "outofmemoryexception",
                                          "platformnotsupportedexception", "androidjavaexception"};

// Moves the file of an older version out of the way, once in the life of an installation.
void moveOldFile(const std::string& folder, const std::string& file) {
    constexpr std::string_view key = "log_version_iiiii";
    // Runs before each write to the log, so the saved flag has to end it early; otherwise each
    // message would move its predecessors away.
    if (PlayerUtils::GetInt(key, 0) != 0) return;
    int n = 0;
    // Captures n by reference, so the loop tries a new name each time: with log_back_0.txt and
    // log_back_1.txt present it stops at 2.
    const auto backup = [&] { return engine::str(folder, "log_back_", n, ".txt"); };
    while (engine::files::exists(backup())) ++n;
    if (engine::files::exists(file)) engine::files::move(file, backup());
    PlayerUtils::Save(key, 1);
}

}

void UILogCollect::ParseLog(std::string_view condition, std::string_view stackTrace, engine::LogKind type) {
    using engine::contains;
    if (Send) {
        const std::string text = engine::toLower(condition), stack = engine::toLower(stackTrace);
        const auto isSevere = [&](std::string_view word) {
            return contains(text, word) || contains(stack, word);
        };
        // Stops at the first hit, so a message that names two of the kinds is still sent once, in
        // its original case.
        if (std::any_of(std::begin(listeners), std::end(listeners), isSevere))
            Send(engine::str(condition, "=>", stackTrace));
    }
    const bool isError = type == engine::LogKind::Error || type == engine::LogKind::Exception;
    // Only the stack is searched here, and case counts. A plain message whose stack holds
    // "MissingMethod" is kept; one with that word in its condition alone is not.
    const bool isSuspect =
        contains(stackTrace, "Null") || contains(stackTrace, "Miss") || contains(stackTrace, "Exception");
    if (needCollect && (isError || isSuspect))
        WriteToFile(engine::str(condition, "--------------", stackTrace, "--------------"));
}

// One failed append switches needCollect off, and ParseLog then stops calling this.
void UILogCollect::WriteToFile(std::string_view message) {
    if (message.empty()) return;
    const std::string folder = engine::str(PathConfig::getDirPath(ConfigType::IMAGE),
                                           GameDataManager::getValstr(G_DataType::GAME_APP_ID, true), "/");
    const std::string file = folder + "log.txt";
    moveOldFile(folder, file);
    // A full disk is worth one line.
    if (!engine::files::append(file, engine::str(message, engine::DateTime::now().text(), "\n\n")))
        needCollect = false;
}

void UILogCollect::onWake() {
    Instance = this;
}

void UILogCollect::onFirstFrame() {
    channel = GameDataManager::getValstr(G_DataType::Channel_ID);
    // Has to be settled before the subscription below, since ParseLog reads it for each message.
    needCollect = engine::device().editor || channel == "9999999";
    // Opens the saved values now: what that logs must not lead back to them.
    PlayerUtils::HasKey("");
    engine::subscribeLog(this,
                         [](void* self, std::string_view text, std::string_view stack, engine::LogKind kind) {
                             static_cast<UILogCollect*>(self)->ParseLog(text, stack, kind);
                         });
}

void UILogCollect::onRemoved() {
    // The subscription holds a bare pointer to this component, so it must end before the object
    // does.
    engine::unsubscribeLog(this);
}

}
