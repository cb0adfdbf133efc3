/*
 * Answers the game's account calls from the known files and the player's kept state, with letters
 * standing in for mails, pages and other applications. The table at the end maps call names to
 * methods; a result is returned or sent with `answer` to a named object and method. initAPI names
 * the receiver to which mail counts, rewards and the package list go. A new mail passes from
 * openNext to open and, once closed, to take, which keeps it as read, hands out its reward and
 * lets the next one follow.
 */
#include "platform/account.h"

#include "platform/boards.h"
#include "platform/letter.h"
#include "platform/services.h"

#include "engine/base/date.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/scene/frame.h"
#include "engine/web/web.h"

#include <algorithm>

// The player's account: name, mail, pages, remote settings.
namespace platform {
namespace {

std::string receiver = "JavaCallback11"; // as the game names it when it starts

// The common head of the replies; callers add "data" where there is some. A bool passed in becomes
// 1 or 0.
Json status(int32_t value) {
    Json reply = Json::object();
    reply["status"] = value;
    return reply;
}

// For calls that have no effect here beyond their note. The name is captured by value, since the
// method outlives the call that makes it.
Method noted(const std::string& name) {
    return [name](const Arguments& arguments) {
        note(name + arguments.toText());
        return Value();
    };
}

// Letters and pages have their words in English and, by language, in others. The stores at home are Chinese
// whatever the phone speaks.
const Json& inLanguage(const Json& words) {
    const engine::Device& device = engine::device();
    const engine::Language language = device.language;
    const bool isChinese = device.isDomestic() || language == engine::Language::Chinese ||
                           language == engine::Language::ChineseSimplified ||
                           language == engine::Language::ChineseTraditional;
    // Traditional Chinese is used abroad if the words include it; otherwise such a phone gets the
    // "zh" ones.
    const Json& traditional = words["in"]["zh-TW"];
    if (!device.isDomestic() && language == engine::Language::ChineseTraditional && traditional.isObject())
        return traditional;
    const Json& own = words["in"][isChinese ? "zh" : device.languageCode];
    // Falls back to the outer words, the English ones. The result refers into `words`, which must
    // outlive its use.
    return own.isObject() ? own : words;
}

// Also serves as the test whether a letter is up. Nothing here resets it, so the test relies on
// the reference turning false once the letter is gone.
engine::Ref<Letter> letter;

// False when there is no template for it.
bool showLetter(const Json& words, bool hasGift, engine::Delegate<void()> closed = {}) {
    const auto shown = Page::show("Platform/Letter");
    // `closed` is dropped here, so a caller that needs it has to run it on false.
    if (!shown) return false;
    letter = shown->get<Letter>();
    letter->Write(inLanguage(words).getText("title"), inLanguage(words).getText("text"), hasGift);
    letter->onClosed = std::move(closed);
    return true;
}

// Opens a page when the account file has its address, else shows what the file says of it. A game's own
// address comes as argument.
Method page(const std::string& name) {
    return [name](const Arguments& arguments) {
        note(name + arguments.toText());
        // Looked up at each call, not when the method is made, as that happens while the service
        // table is being built.
        const Json& said = known("account")["pages"][name];
        if (said.isObject()) {
            // A letter already up stays, and the new one isn't shown.
            if (!letter) showLetter(said, false);
        } else if (const std::string address = said.toText(); address == "*") {
            engine::web::open(arguments.text(0));
        } else if (!address.empty()) {
            engine::web::open(address);
        }
        return Value();
    };
}

// Another application, shown as what the account file says of it. The game rests meanwhile, and then hears
// `back`.
void visitApplication(const std::string& name, std::function<void()> back) {
    const Json& said = known("account")["pages"][name];
    // The tests run from left to right, so a letter is put up only if the file describes the
    // application and no other letter is open. If none comes up, `back` runs at once and the
    // caller still gets its answer.
    if (!said.isObject() || letter || !showLetter(said, false, [back] {
            // The game is woken before `back`, which may send it an answer.
            engine::frame::notifyPaused(false);
            back();
        }))
        return back();
    engine::frame::notifyPaused(true);
}

// Leads out of the game, which rests until the player is back.
Method application(const std::string& name) {
    return [name](const Arguments& arguments) {
        // Without a description it's an ordinary page, which writes the note itself; hence the
        // note below comes after this test.
        if (!known("account")["pages"][name].isObject()) return page(name)(arguments);
        note(name + arguments.toText());
        visitApplication(name, [] {});
        return Value();
    };
}

// The text is read from the account file at the time of the call.
Method fixed(const std::string& name) {
    return [name](const Arguments&) { return Value(known("account").getText(name)); };
}

// --- mail

bool isGone(const Json& mail, const char* list) {
    // `list` names a kept list of mail ids; an id that stands in it twice makes no difference.
    const auto& gone = kept(list).items();
    return std::find(gone.begin(), gone.end(), mail["id"]) != gone.end();
}

// The mail file itself isn't changed: a mail is new as long as its id is in neither list.
bool isUnread(const Json& mail) {
    return !isGone(mail, "readMails") && !isGone(mail, "deletedMails");
}

int32_t unreadMails() {
    int32_t count = 0;
    // Each true adds 1: of three mails, one read and one deleted, one is counted.
    for (const Json& mail : known("mail").items()) count += isUnread(mail);
    return count;
}

void tellMailCount() {
    answer(receiver, "onMailCountChanged", std::to_string(unreadMails()));
}

// Joins the rewards in the form giveReward splits again: "1_2_100" and "1_3_5" become
// "1_2_100,1_3_5". A mail without rewards gives an empty text.
std::string rewardsIn(const Json& mail) {
    std::string rewards;
    for (const Json& reward : mail["rewards"].items())
        rewards += (rewards.empty() ? "" : ",") + reward.toText();
    return rewards;
}

void take(const Json& mail) {
    kept("readMails").push(mail["id"]);
    keep(); // before it's handed over: none is given twice
    const std::string rewards = rewardsIn(mail);
    if (!rewards.empty()) giveReward(rewards);
    // Comes after the id is in the list, so the count no longer includes this mail.
    tellMailCount();
}

// Declared ahead because open and openNext call each other.
void open(const Json& mail);

void openNext() {
    for (const Json& mail : known("mail").items())
        if (isUnread(mail)) return open(mail);
}

void open(const Json& mail) {
    // Settled when the letter opens and kept for its closing, so that a mail read before gives
    // nothing a second time.
    const bool isNew = isUnread(mail);
    note("mail: " + mail.getText("title") + " - " + mail.getText("text"));
    // Holds a copy of the mail, as it may run long after this call. take marks the mail as read
    // before openNext searches, which is what brings the chain to an end.
    const auto closed = [mail, isNew] {
        if (!isNew) return;
        take(mail);
        openNext();
    };
    // Without a template the mail counts as closed at once, so its reward still arrives and the
    // next mail gets its turn.
    if (!showLetter(mail, isNew && !rewardsIn(mail).empty(), closed)) closed();
}

// All that is new, one after the other, else the latest letter once more.
Value showMailDialog(const Arguments&) {
    // Mails follow one another by themselves, so a second call while a letter is up has nothing to
    // do.
    if (letter) return {};
    if (unreadMails() > 0) return openNext(), Value();
    const auto& mails = known("mail").items();
    // From the end of the list, where the latest mail is expected. All are read by now, so this
    // one opens without a gift.
    for (auto mail = mails.rbegin(); mail != mails.rend(); ++mail)
        if (!isGone(*mail, "deletedMails")) return open(*mail), Value();
    return {};
}

Value getAllMails(const Arguments& arguments) {
    Json reply = status(1), list = Json::array();
    for (const Json& mail : known("mail").items()) {
        if (isGone(mail, "deletedMails")) continue;
        // The mark goes on a copy; the known mail stays as it is.
        Json copy = mail;
        copy["isRead"] = isGone(mail, "readMails");
        list.push(copy);
    }
    reply["data"] = list;
    answer(arguments.text(0), "OnResult", reply);
    return {};
}

Value deleteMails(const Arguments& arguments) {
    // Ids come with commas between, as in "3,7", and are kept as numbers.
    for (const std::string& id : engine::split(arguments.text(0), ","))
        kept("deletedMails").push(engine::parseInt(id, 0));
    keep();
    answer(arguments.text(1), arguments.text(2), status(1));
    // A deleted mail is no longer unread, so the count may have changed.
    tellMailCount();
    return {};
}

// --- remote settings; a missing one gives the caller's default

Value remote(const Arguments& arguments) {
    const Json& value = known("remote")[arguments.text(0)];
    if (value.isNull()) return arguments[1];
    // The type of the caller's default decides the type of the result, which lets one method serve
    // all four calls.
    if (arguments[1].isText()) return value.toText();
    // A setting that isn't a bool counts as true when its number is above zero.
    if (arguments[1].isBool()) return value.toBool(value.toInt() > 0);
    if (arguments[1].isInt()) return value.toLong();
    return value.toDouble();
}

Value updateUserInfo(const Arguments& arguments) {
    const std::string name = engine::trim(arguments.text(1));
    // For the comparison alone: the name is kept as typed, without the spaces around it.
    const std::string plain = engine::toLower(name);
    bool isFine = !name.empty();
    for (const Json& word : known("account")["refusedNames"].items())
        isFine = isFine && plain.find(engine::toLower(word.toText())) == std::string::npos;
    if (isFine) {
        kept("nickname") = name;
        keep();
    }
    // Sent either way: 1 when the name was kept, 0 when it was refused and the old one stays.
    answer(linkUI, arguments.text(2), status(isFine));
    return {};
}

Value getGameInfo(const Arguments&) {
    Json info = Json::object();
    info["appId"] = known("account")["appId"];
    info["channel_id"] = engine::device().channelId;
    info["version"] = known("account")["version"];
    info["device"] = engine::device().model;
    info["uid"] = known("account")["uid"];
    // Handed over as JSON text, not as an object.
    return info.text();
}

Value initAPI(const Arguments& arguments) {
    // Has to come first, since both calls below answer to this receiver.
    receiver = arguments.text(3);
    sendPackageList();
    tellMailCount();
    return {};
}

// The names on the left are what the game calls, so they must stay as they are. Methods that share
// one implementation differ in the name passed to it.
const Service account(
    "com.vodur.id.sdks.account.GPSDK",
    {
        {"initAPI", initAPI},
        {"getNickName",
         [](const Arguments&) {
             // A name the player has chosen comes before that of the account file.
             return Value(kept("nickname").toText(known("account").getText("nickname")));
         }},
        {"getChannelId", [](const Arguments&) { return Value(engine::device().channelId); }},
        {"getUid", fixed("uid")},
        {"gethelpstr", fixed("help")},
        {"getaboutstr", fixed("about")},
        {"getGameInfo", getGameInfo},
        {"updateUserInfo", updateUserInfo},

        {"showMailDialog", showMailDialog},
        {"getNeverReadMailNum", [](const Arguments&) { return Value(unreadMails()); }},
        {"getAllMailListT", getAllMails},
        {"delMails", deleteMails},

        {"getRemoteStringParam", remote},
        {"getRemoteBooleanParam", remote},
        {"getRemoteLongParam", remote},
        {"getRemoteDoubleParam", remote},

        {"getAdPage", noted("getAdPage")},
        {"showActivityDialog", page("showActivityDialog")},
        {"getActivityPage", [](const Arguments&) { return Value(false); }},
        {"jumpToGP", application("jumpToGP")},
        {"showGoogleReviewPage", page("showGoogleReviewPage")},
        {"openPrivacyPage", page("openPrivacyPage")},
        {"openUserServerPage", page("openUserServerPage")},
        {"openPersonalInfoPage", page("openPersonalInfoPage")},
        {"openSDKListPage", page("openSDKListPage")},
        {"jumpToFBPage", application("jumpToFBPage")},
        {"sendJoinGroupPageShow", noted("sendJoinGroupPageShow")},
        {"isInstallFB", [](const Arguments&) { return Value(known("account").getBool("isInstallFB")); }},
        {"sendGameRequest",
         [](const Arguments& arguments) {
             note("sendGameRequest" + arguments.toText());
             answer(arguments.text(0), "OnResult", std::string("1"));
             return Value();
         }},
        {"shareFBWithCallback",
         [](const Arguments& arguments) {
             note("shareFBWithCallback" + arguments.toText());
             // Copied, as the answer may be sent after this call has returned, once the letter is
             // closed.
             const std::string caller = arguments.text(0);
             visitApplication("shareFBWithCallback",
                              [caller] { answer(caller, "OnResult", std::string("1")); });
             return Value();
         }},
        {"uploadRankScoreT", uploadAccountScore},
        {"getRanksDataT", getAccountRanks},
        {"AccountLogout",
         [](const Arguments& arguments) {
             page("AccountLogout")(arguments);
             // Sent at once, without waiting for the page to be closed.
             answer(arguments.text(0), arguments.text(1), status(1));
             return Value();
         }},

        {"showToastT", noted("showToastT")},
        {"showTestToast", noted("showTestToast")},
        {"showDialog", noted("showDialog")},
        {"requestPermission", noted("requestPermission")},
        {"sendFBEvent", noted("sendFBEvent")},
        {"sendFBValueEvent", noted("sendFBValueEvent")},
        {"setPlayerScore", noted("setPlayerScore")},
        {"setPlayerLevel", noted("setPlayerLevel")},
        {"setPlayerDropCount", noted("setPlayerDropCount")},
        {"exitGame",
         [](const Arguments&) {
             engine::device().isQuitWanted = true;
             return Value();
         }},
    });

}

// "1_2_100,1_3_5" is sent as a list of two texts under "data", with status 1.
void giveReward(const std::string& rewards) {
    Json reply = status(1), list = Json::array();
    for (const std::string& reward : engine::split(rewards, ",")) list.push(reward);
    reply["data"] = list;
    answer(receiver, "giveUserReward", reply);
}

void sendPackageList() {
    answer(receiver, "onGotPackListData", known("packages").toText());
}

}
