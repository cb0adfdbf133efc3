/*
 * Checks how log messages are formatted, filtered and collected, along with two small helpers, a
 * pick by rates and a component that sets the render queue. Messages end up in the lines of the
 * fixture, where the tests read text and kind. The collector is driven through the engine's log
 * calls instead, and its results are read from its files or from the sender it was given.
 */
#include "game/core/helper/game_util.h"
#include "game/core/log/log.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/log/ui_log_collect.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/path_config.h"
#include "game/core/values/player_utils.h"
#include "game/core/widgets/render_q.h"
#include "tests/game/core/world.h"

#include "engine/device/device.h"
#include "engine/render/material.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

using namespace game;
using engine::LogKind;

using TobrinLogTest = CoreTest;

TEST_F(TobrinLogTest, RendersAnyValues) {
    // The time suffix is off for the exact comparisons below and comes back on for the last ones.
    TobrinLog::hasTime = false;
    const int numbers[] = {1, 2, 3};
    const std::vector<std::vector<int>> nested{{2, 3}, {}};
    const engine::SceneObject& object = engine::SceneObject::create("Road");
    // The object is const so that it is also logged as such; the cast is needed because the
    // reference takes a pointer that isn't const.
    const engine::Ref<engine::SceneObject> here = const_cast<engine::SceneObject*>(&object), none;
    const char* const noText = nullptr;
    const auto last = [&] { return lines.empty() ? "" : lines.back().text; };
#define LOGS(expected, ...)                                                                                  \
    TobrinLog::Log(__VA_ARGS__);                                                                             \
    EXPECT_EQ(last(), expected)
    // A first text with placeholders that are filled by the other values is a format; otherwise
    // the values are listed in brackets, separated by commas. Wide braces work like plain ones,
    // and a lone text with a placeholder stays as it is.
    LOGS("(start)", "start");
    LOGS("(a), (3), (2.5), (True)", std::string("a"), 3, 2.5f, true);
    LOGS("x=5 y=b", "x={0} y={1}", 5, "b");
    LOGS("x=5 y=b", "x=｛0｝ y=｛1｝", 5, "b");
    LOGS("{0}", "{0}");
    LOGS("｛0｝", "｛0｝");
    LOGS("([1,2,3])", numbers);
    LOGS("([[2,3],[]]), (Null), (Null), (Road), (Null)", nested, nullptr, none, here, noText);
    // Ten values after the text are too many for a format, so all eleven are listed and {0} stays.
    // Nine, as in the next case, still fill it.
    LOGS("({0}), (1), (2), (3), (4), (5), (6), (7), (8), (9), (10)", "{0}", 1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
    LOGS("{ 1 9", "{{ {0} {8}", 1, 2, 3, 4, 5, 6, 7, 8, 9);
    // Neither a call without values nor an error between Close and Open may add a line.
    const size_t before = lines.size();
    TobrinLog::Log();
    TobrinLog::Close();
    TobrinLog::Error("closed");
    TobrinLog::Open();
    EXPECT_EQ(lines.size(), before);

    TobrinLog::hasTime = true;
    TobrinLog::Warning("late");
    EXPECT_EQ(lines.back().kind, LogKind::Warning);
    EXPECT_TRUE(last().starts_with("(late)[时间: "));
    // The digits depend on the running time, so only the length of the suffix is compared.
    EXPECT_EQ(last().size(), std::string("(late)[时间: 01:02.3456]").size());
}

using LogTest = CoreTest;

TEST_F(LogTest, SwitchesByKind) {
    // A level lets through its own kind alone and isn't a threshold: Debug gives no warnings or
    // errors. Errors count twice because a text and an exception are both logged.
    const std::pair<PrintLogLevel, const char*> cases[] = {{PrintLogLevel::NONE, ""},
                                                           {PrintLogLevel::Debug, "d"},
                                                           {PrintLogLevel::Warining, "w"},
                                                           {PrintLogLevel::Error, "ee"},
                                                           {PrintLogLevel::ALL, "dwee"}};
    for (const auto& [level, expected] : cases) {
        lines.clear();
        Log::SetPrintLogTypes(level);
        Log::d("d");
        Log::w("w");
        Log::e("e");
        Log::e(std::runtime_error("e"));
        std::string seen;
        for (const Line& line : lines) seen += line.text;
        EXPECT_EQ(seen, expected);
    }
}

struct LogCollectTest : CoreTest {
    std::string folder, file;

    // Channel and app id are set before the collector is added, and one frame passes before a test
    // logs anything. The app id 77 is also part of the folder's name.
    void start(const char* channel) {
        GameDataManager::Initialize();
        GameDataManager::setVal(G_DataType::Channel_ID, channel);
        GameDataManager::setVal(G_DataType::GAME_APP_ID, 77);
        folder = engine::files::persistentFolder() + "/IMG/77/";
        file = folder + "log.txt";
        engine::SceneObject::create("log").add<UILogCollect>();
        engine::frame::advance(0.02f);
    }
    std::string written() const { return engine::files::read(file).value_or(""); }
};

TEST_F(LogCollectTest, KeepsErrorsOnTheDevelopersChannel) {
    start("9999999");
    engine::files::write(file, "old");
    engine::files::write(folder + "log_back_0.txt", "older");
    engine::logInfo("plain");
    EXPECT_EQ(written(), "old");
    // The first error moves the old log away. The name with 0 is taken, so the old text goes to
    // log_back_1.txt, and the new log starts with this error.
    engine::logError("first");
    // A warning is normally left out, as "third" shows, but an exception named in its stack trace
    // gets it written.
    UILogCollect::Instance->ParseLog("second", "at a NullReferenceException", LogKind::Warning);
    engine::logWarning("third");
    EXPECT_EQ(engine::files::read(folder + "log_back_1.txt"), "old");
    const std::string text = written();
    EXPECT_TRUE(text.starts_with("first----------------------------"));
    EXPECT_TRUE(text.ends_with("\n\n"));
    EXPECT_NE(text.find("second--------------at a NullReferenceException--------------"), text.npos);
    EXPECT_EQ(text.find("third"), text.npos);
}

TEST_F(LogCollectTest, WritesNothingOnOthersButPassesOnWhatIsSevere) {
    start("1000000");
    std::string sent;
    UILogCollect::Instance->SetSender([&](const std::string& text) { sent += text; });
    engine::logError("an OutOfMemoryException and a StackOverflowException");
    engine::logError("harmless");
    // The message names two severe exceptions and is still sent once; the harmless error isn't
    // sent at all.
    EXPECT_EQ(sent, "an OutOfMemoryException and a StackOverflowException=>");
    EXPECT_FALSE(engine::files::exists(file));
}

TEST(GameUtil, PicksByRate) {
    // The rates add up to the bounds 10, 30 and 60, and a bound belongs to the next entry: 29
    // gives 1, 30 gives 2. Values below 0 or from 60 on give 0, as does an empty list.
    const std::tuple<int, int> cases[] = {{-1, 0}, {5, 0}, {10, 1}, {29, 1}, {30, 2}, {59, 2}, {60, 0}};
    for (const auto& [p, id] : cases) EXPECT_EQ(GameUtil::GetIDByRateArray({10, 20, 30}, p), id) << p;
    EXPECT_EQ(GameUtil::GetIDByRateArray({}, 5), 0);
}

TEST(RenderQ, KeepsTheDrawingOrder) {
    engine::SceneObject& object = engine::SceneObject::create("a");
    auto& renderer = object.add<engine::MeshRenderer>();
    renderer.setMaterial(std::make_shared<engine::Material>("Unlit/Texture"));
    auto& order = object.add<RenderQ>();
    // The queue is set as soon as the component is added, without a frame; a later change of the
    // field shows after the next one.
    EXPECT_EQ(renderer.material()->renderQueue(), 3100);
    order.renderQueue = 2500;
    engine::frame::advance(0.02f);
    EXPECT_EQ(renderer.material()->renderQueue(), 2500);
}
