/*
 * Answers one bridge class's calls for sign-in and rooms from local data alone. A static Service
 * object puts the functions into the registry by name, and the bridge's dispatcher runs them from
 * there with the script's arguments. Sign-in, sign-out and room entry share one flag, which starts
 * as signed in, and their results go back to the object that the script names.
 */
#include "platform/services.h"

// Sign-in to play with others. What happens in a room a script sends: `call Phone.Send(NAME, OnPeerJoined,
// …)`.
namespace platform {
namespace {

bool isSignedIn = true;

// The nickname kept on this device comes first; the one in the account file is the fallback. Both
// name fields carry the same text.
Json player() {
    Json data = Json::object();
    data["playerId"] = known("account")["uid"];
    const std::string name = kept("nickname").toText(known("account").getText("nickname"));
    data["displayName"] = name;
    data["name"] = name;
    return data;
}

// The data travels as a string within the reply, so the JSON text from player() is encoded a
// second time and the receiver has to parse it separately.
void say(const std::string& object, const std::string& method, const std::string& data) {
    if (object.empty()) return;
    Json reply = Json::object();
    reply["status"] = 1;
    reply["data"] = data;
    answer(object, method, reply);
}

// activity, who waits for the silent sign-in, who hears of players
Value init(const Arguments& arguments) {
    const std::string data = isSignedIn ? player().text() : "";
    say(arguments.text(1), "OnResult", data);
    // The second object hears of a player only when there is one, while OnResult goes out in both
    // cases.
    if (isSignedIn) say(arguments.text(2), "OnGetPlayerId", data);
    return {};
}

Value signIn(const Arguments& arguments) {
    isSignedIn = true;
    say(arguments.text(0), "OnResult", player().text());
    return {};
}

Value signOut(const Arguments& arguments) {
    isSignedIn = false;
    say(arguments.text(0), "OnResult", "");
    return {};
}

// The last argument is the object that hears of the room.
Value enterRoom(const Arguments& arguments) {
    // Without arguments, size() - 1 wraps round to the largest index, which Arguments reads as
    // none.
    const std::string object = arguments.text(arguments.size() - 1);
    if (!isSignedIn)
        answer(object, "OnNoLogin", std::string());
    else
        say(object, "OnRoomCreated", "room1");
    note("room events go to " + object);
    return {};
}

// The name is captured by value, because the returned function lives on in the registry after this
// call has ended.
Method noted(const std::string& name) {
    return [name](const Arguments& arguments) {
        note(name + arguments.toText());
        return Value();
    };
}

const Service rooms("com.zored.playgames.PlayGameAPI",
                    {
                        {"doInit", init},
                        {"doPlayZoredSignManual", signIn},
                        {"doPlayZoredLogout", signOut},
                        {"doQuickGame", enterRoom},
                        {"doInvite", enterRoom},
                        {"doSeeInvites", enterRoom},
                        {"doAcceptInvites", enterRoom},
                        {"doLeaveRoom", noted("doLeaveRoom")},
                        {"sendMessageToPlayer", noted("sendMessageToPlayer")},
                        {"sendMessageToRoom", noted("sendMessageToRoom")},
                    });

}
}
