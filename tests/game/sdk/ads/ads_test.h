/*
 * Lets tests play the platform's part in loading and showing advertisements. A test hands a
 * configuration to start, reads with takeLoads which units were requested, and decides the fate of
 * each with tell. Time stands still unless frames or pass moves it, so waiting, resting and timing
 * out can be checked exactly. pool and config build the JSON that start expects.
 */
#pragma once

#include "game/sdk/ads/ads_api.h"
#include "tests/game/core/world.h"

#include "engine/base/json.h"
#include "engine/base/text.h"
#include "engine/base/timer.h"
#include "engine/device/bridge.h"
#include "engine/scene/frame.h"

// Advertisements on a phone that does nothing by itself: the test says what becomes of each unit.
struct AdsTest : CoreTest {
    struct Phone : engine::bridge::Services {
        std::string config, defaultConfig;
        int32_t bannerHeight = 0;

        bool hasClass(std::string_view) const override { return true; }
        // The configuration isn't returned but sent as a message to the object and method that the
        // caller names. A platform called "stranger" counts as not installed, and a banner is
        // shown as long as its height is above 0. All other calls, loading included, get an empty
        // answer and have no effect.
        engine::Value call(const engine::bridge::Call& call) override {
            const auto argument = [&](size_t i) { return call.arguments.at(i).toText(); };
            if (call.method == "getAdConfig") engine::bridge::send(argument(0), argument(1), config);
            if (call.method == "getDefaultAdConfig") return defaultConfig;
            if (call.method == "hasAdType") return argument(0) != "stranger";
            if (call.method == "getBannerHeight") return bannerHeight;
            if (call.method == "isBannerShown") return bannerHeight > 0;
            return {};
        }
    };
    std::shared_ptr<Phone> phone = std::make_shared<Phone>();

    // The calls are recorded from here on, and timers run only when a test advances them.
    AdsTest() {
        engine::useSteppedTimers();
        engine::bridge::setServices(phone);
        engine::bridge::recordCalls();
    }

    static void frames(int count = 1) {
        for (int i = 0; i < count; ++i) engine::frame::advance(0.02f);
    }
    // Each second moves the timers first and then ten frames, because what a timer starts may run
    // only in a later frame.
    static void pass(int seconds) {
        for (int i = 0; i < seconds; ++i) {
            engine::advanceTimers(1);
            for (int frame = 0; frame < 10; ++frame) engine::frame::advance(0.1f);
        }
    }

    // A pool with these lines, and rules for the places.
    static std::string pool(int32_t type, const std::string& lines, const std::string& more = "") {
        // The text in more is put in front of the list of units, so it must begin with a comma.
        // pool(1, "x y") gives {"pool_type":1,"ad_detail":["x","y"]}.
        std::string units;
        for (const std::string& line : engine::split(lines, " "))
            units += (units.empty() ? "\"" : ",\"") + line + "\"";
        return engine::str(R"({"pool_type":)", type, more, R"(,"ad_detail":[)", units, "]}");
    }
    static std::string config(const std::string& pools, const std::string& rules = "") {
        return R"({"status":1,"coverParam":[)" + rules + R"(],"data":[)" + pools + "]}";
    }
    void start(const std::string& text) {
        // Must be in place before InitSDK, which asks for it.
        phone->config = text;
        game::LAdsAPI::InitSDK();
        frames(2);
    }

    // Calls made since the last look, those of one method only: their arguments with commas between.
    static std::vector<std::string> takeCalls(const std::string& method) {
        std::vector<std::string> found;
        for (const engine::bridge::Call& call : engine::bridge::recordedCalls()) {
            if (call.method != method) continue;
            std::vector<std::string> texts;
            for (const engine::Value& value : call.arguments) texts.push_back(value.toText());
            found.push_back(engine::join(texts, ","));
        }
        // Empties the whole record, so calls of other methods since the last look are lost as
        // well. Look for only one method in each stretch.
        engine::bridge::recordCalls();
        return found;
    }
    // The units that the game asked to load, "a b; c": a request each.
    static std::string takeLoads() {
        std::string found;
        for (const std::string& call : takeCalls("LoadAd")) {
            found += found.empty() ? "" : ";";
            // Everything after the first comma is the list of units as JSON, so the argument
            // before it must not contain a comma.
            const engine::Json units = engine::Json::parse(call.substr(call.find(',') + 1));
            for (const engine::Json& unit : units.items()) found += " " + unit.getText("unit");
        }
        return engine::trim(found);
    }

    // News of a unit, as the platform sends it.
    static void tell(const std::string& event, const std::string& unit, int32_t pool = 1,
                     const std::string& plat = "sunny") {
        // The part under "revert" tells which unit is meant, and the pool also serves as the
        // unit's type. Code, price and message are the same for every event. The frame afterwards
        // lets the news take effect.
        engine::bridge::send("__dynamic_event__", event,
                             engine::str(R"({"revert":{"channel":")", plat, R"(","unit":")", unit,
                                         R"(","unitType":)", pool, R"(,"pool":)", pool,
                                         R"(},"code":7,"ecpm":2.5,"msg":"news"})"));
        frames();
    }
};
