/*
 * Plays the part of the advertising service: it answers requests to load and show, and reports
 * each step to the listener the game has named. load and showAd read their units as JSON and act
 * after a delay that Phone's switches can lengthen, turn into a failure or make endless. Clips go
 * through playClip, banner and icon through showSmall, and whatever fails while showing ends in
 * breakOff. The two places remember what is on display and whether it is still wanted, which hide
 * takes back.
 */
#include "platform/phone.h"
#include "platform/services.h"
#include "platform/test_ad.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/resources/resources.h"

#include <algorithm>
#include <cmath>

// Advertisements. They load in a moment and are clips of our own; Phone.loads and Phone.ads can spoil that.
namespace platform {
namespace {

using engine::Ref;
using engine::SceneObject;

enum Pool : int32_t { Screen = 0, Video = 1, Banner = 2, FloatIcon = 8 };

std::string listener; // hears of everything

// A small advertisement, and whether the game still wants it: its answer may come late.
struct Place {
    Ref<SceneObject> shown;
    bool isWanted = false;
};
Place banner, floatIcon;

void tell(const std::string& event, const Json& unit, int32_t code = 0, const std::string& message = "") {
    Json reply = Json::object();
    // "revert" goes back just as it came with the unit.
    reply["revert"] = unit["revert"];
    reply["code"] = code;
    reply["ecpm"] = unit["revert"]["ecpm"];
    reply["msg"] = message;
    answer(listener, event, reply);
}

// Runs the action as one of the two switches of the phone wants it: at once, some seconds late, or never.
void inTime(const std::string& mood, float seconds, std::function<void()> action) {
    // The action is dropped, so the game hears nothing at all.
    if (mood == "never") return;
    // With "late", a wait of 0.5 seconds becomes 10.5.
    after(mood == "late" ? seconds + 10 : seconds, std::move(action));
}

std::string mood(std::string Phone::*which) {
    // Takes a pointer to the member, so one function reads either switch. Without a phone it gives
    // "play", which matches none of the special cases.
    return Phone::instance ? (*Phone::instance).*which : "play";
}

Value load(const Arguments& arguments) {
    // Read once for the whole request; a later turn of the switch doesn't affect loads already
    // under way.
    const std::string state = mood(&Phone::loads);
    const Json units = Json::parse(arguments.text(1));
    float seconds = 0.5f;
    for (const Json& unit : units.items()) {
        inTime(state, seconds, [unit, state] {
            if (state == "fail")
                tell("onLoadFail", unit, 3, "no fill");
            else
                tell("onLoadSuccess", unit);
        });
        // The answers come one by one: three units report after 0.5, 0.75 and 1 second.
        seconds += 0.25f;
    }
    return {};
}

// The game loads others once one is closed.
void breakOff(const Json& unit, const char* reason) {
    tell("onPlayFail", unit, 2, reason);
    tell("onClose", unit);
}

void playClip(const Json& unit, bool mustBeWatched) {
    // Told before the clip is there, so a missing clip gives start, failure and close in this
    // order.
    tell("onStartShow", unit);
    const Ref<SceneObject> clip = Page::show("Platform/TestAd");
    TestAd* const ad = clip ? clip->get<TestAd>() : nullptr;
    if (!ad) return breakOff(unit, "no clip");
    ad->onClosed = [unit, mustBeWatched](bool isWatched) {
        // Closing early is a failure for clips of the Video pool alone; others count as played
        // however they end.
        if (isWatched || !mustBeWatched)
            tell("onPlaySuccess", unit);
        else
            tell("onPlayFail", unit, 1, "closed early");
        // Comes last in either case, as the game goes on to load others after it.
        tell("onClose", unit);
    };
}

void showSmall(Place& place, const char* path, const Json& unit) {
    // hide may have come during the delay; the game still gets its failure and close.
    if (!place.isWanted) return breakOff(unit, "hidden");
    // One at a time in each place: without this the old one would stay up with nothing referring
    // to it.
    if (place.shown) engine::destroy(place.shown);
    place.shown = Page::show(path);
    tell("onStartShow", unit);
    tell("onPlaySuccess", unit);
}

Value showAd(const Arguments& arguments) {
    const Json unit = Json::parse(arguments.text(1));
    const int32_t pool = unit["revert"].getInt("pool");
    note(engine::str("ad ", unit.getText("unit"), " at ", arguments.number(0)));
    const std::string state = mood(&Phone::ads);
    // Set at once and not in the delayed action, which would otherwise undo a hide that came in
    // between.
    if (pool == Banner) banner.isWanted = true;
    if (pool == FloatIcon) floatIcon.isWanted = true;
    // A clip covers the game at once: a second tap would ask for another one.
    const bool isClip = pool != Banner && pool != FloatIcon;
    // Unit, pool and state are copied, since the action may run after this call has returned.
    inTime(state, isClip ? 0 : 0.1f, [unit, pool, state] {
        if (state == "fail")
            breakOff(unit, "broken");
        else if (pool == Banner)
            showSmall(banner, "Platform/TestBanner", unit);
        else if (pool == FloatIcon)
            showSmall(floatIcon, "Platform/TestIcon", unit);
        else
            playClip(unit, pool == Video);
    });
    return {};
}

Method hide(Place& place) {
    // By reference, so that it changes the place itself; banner and floatIcon both live as long as
    // the program.
    return [&place](const Arguments&) {
        if (place.shown) engine::destroy(place.shown);
        // Clears isWanted too, which makes a show still under way break off.
        place = {};
        return Value();
    };
}

// The networks are those of the ad file.
Value hasAdType(const Arguments& arguments) {
    for (const Json& pool : known("ads")["data"].items())
        for (const Json& unit : pool["ad_detail"].items()) {
            const auto parts = engine::split(unit.toText(), "|");
            // The first part is compared with the first argument and the fifth, as a number, with
            // the second: "a|b|c|d|5" matches "a" and 5. Texts with fewer parts are passed over.
            if (parts.size() > 4 && parts[0] == arguments.text(0) &&
                engine::parseInt(parts[4]) == arguments.number(1))
                return true;
        }
    return false;
}

// These calls leave a note and have no other effect.
Method noted(const std::string& name) {
    return [name](const Arguments& arguments) {
        note(name + arguments.toText());
        return Value();
    };
}

const Service
    ads("com.vodur.id.sdks.AdAPIV2",
        {
            {"setEventObjName",
             [](const Arguments& arguments) {
                 listener = arguments.text(0);
                 return Value();
             }},
            {"getAdConfig",
             [](const Arguments& arguments) {
                 answer(arguments.text(0), arguments.text(1), known("ads").toText());
                 return Value();
             }},
            {"getDefaultAdConfig", [](const Arguments&) { return Value(known("ads").toText()); }},
            {"hasAdType", hasAdType},
            {"LoadAd", load},
            {"ShowAd", showAd},
            {"getBannerHeight",
             [](const Arguments&) {
                 return Value(
                     banner.shown ? static_cast<int32_t>(std::lround(engine::screen::size().y * 0.08f)) : 0);
             }},
            {"isBannerShown", [](const Arguments&) { return Value(static_cast<bool>(banner.shown)); }},
            {"hideBanner", hide(banner)},
            {"CloseFloatIcon", hide(floatIcon)},
            {"sendFacebookLog", noted("sendFacebookLog")},
            {"sendFirebaseLog", noted("sendFirebaseLog")},
            {"sendKVLog", noted("sendKVLog")},
            {"log", noted("log")},
        });

}
}
