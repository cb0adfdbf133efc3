/*
 * Checks the helpers around the track data: text and date conversion, saved settings, the scene
 * singleton and XML tables. Several tests change state that the whole process shares, such as the
 * persistent folder, preferences, the clock and the content folder, so they set what they need
 * before the first check. Row and OnlyOne are small described types that give the XML reader and
 * the singleton something to work on.
 */
#include "game/track/data/config_params.h"
#include "game/track/data/prefs_store_wrapper.h"
#include "game/track/data/scene_component_singleton.h"
#include "game/track/data/string_util.h"
#include "game/track/data/types.h"
#include "game/track/data/xml_reader.h"

#include "tests/game/track/data/errors.h"

#include "engine/base/files.h"
#include "engine/resources/resources.h"

#include <gmock/gmock.h>

using namespace game;
using engine::DateTime;
using testing::ElementsAre;

namespace {

struct Row {
    DESCRIBED(Row)
    std::string buildName;
    int32_t count = 1;
};
// The described names become the XML elements, as the hand-written Broken.xml below shows;
// renaming Row or count means changing that text too.
DESCRIBE(Row, void, FIELDS(buildName, count))

class OnlyOne : public SceneComponentSingleton<OnlyOne> {
    DESCRIBED(OnlyOne)
public:
    int made = 0;

protected:
    // Counting the calls lets the test see that the component was initialized exactly once.
    void Initialize() override { ++made; }
};
DESCRIBE(OnlyOne, engine::Component)

}

TEST(StringUtil, NumbersAndDates) {
    engine::files::useFreshPersistentFolder();
    EXPECT_EQ(StringUtil::FormatNumbers(999), "999");
    EXPECT_EQ(StringUtil::FormatNumbers(1000), "1,000");
    EXPECT_EQ(StringUtil::FormatNumbers(1234567), "1,234,567");
    // A ten-digit number gets no third comma; its leading group grows to four digits instead.
    EXPECT_EQ(StringUtil::FormatNumbers(1234567890), "1234,567,890");
    EXPECT_EQ(StringUtil::FormatNumbers(3.14159f), "3.14");
    EXPECT_EQ(StringUtil::FromDateToString(DateTime::of(2024, 3, 5)), "5/3/2024");
    EXPECT_EQ(StringUtil::FromStringToDate("5/3/2024"), DateTime::of(2024, 3, 5));
    EXPECT_EQ(StringUtil::FromStringToDate("2024-03-05"), DateTime());

    EXPECT_EQ(DateUtil::ConvertToInt32(DateTime::of(1970, 1, 1, 0, 1, 40)), 100);
    EXPECT_EQ(DateUtil::ConvertToDateTime("05/03/2024 07:08:09"), DateTime::of(2024, 3, 5, 7, 8, 9));
    EXPECT_EQ(DateUtil::ConvertToDateTime("05/03/2024"), DateTime::of(2024, 3, 5));
    EXPECT_EQ(DateUtil::ConvertToDateTime("xx/03/2024"), DateTime());
    EXPECT_EQ(DateUtil::ConvertToStringWithSeconds(DateTime::of(2024, 3, 5, 7, 8, 9)), "05/03/2024 07:08:09");
    const DateTime monday = DateTime::of(2024, 3, 4, 12);
    // Day 1 is Monday and 0 is Sunday. Asked for its own weekday, a Monday moves on a full week,
    // never zero days, and the time of day stays at noon.
    EXPECT_EQ(DateUtil::GetNextDateOfDayOfWeek(monday, 1), monday.plusDays(7));
    EXPECT_EQ(DateUtil::GetNextDateOfDayOfWeek(monday, 0), monday.plusDays(6));
}

TEST(StringUtil, TextsAndNames) {
    EXPECT_FALSE(StringUtil::Compare("Road", "road"));
    EXPECT_TRUE(StringUtil::Compare("Road", "road", false));
    EXPECT_THAT(StringUtil::FilterStringArray({"a", "b", "c"}, {"c", "a"}), ElementsAre("a", "c"));
    // The length 3 is needed because the literal starts with a zero byte, where a plain conversion
    // to std::string would stop.
    EXPECT_EQ(StringUtil::DecodeFrom64(StringUtil::EncodeTo64(std::string("\0\xff!", 3))),
              std::string("\0\xff!", 3));
    EXPECT_EQ(StringUtil::DecodeFrom64ToByteArray("no base64!"), "");
    // Here true means that case is ignored, whereas Compare above ignores it with false. When no
    // name fits, the second argument comes back.
    EXPECT_EQ(StringUtil::GetEnumValueFromString("water", TrackMaterialType::Snow, true),
              TrackMaterialType::Water);
    EXPECT_EQ(StringUtil::GetEnumValueFromString("water", TrackMaterialType::Snow, false),
              TrackMaterialType::Snow);
    EXPECT_TRUE(StringUtil::EnumEquals(TrackMaterialType::室内, "室内", false));
}

TEST(ConfigParams, CountsSessionsAndKeepsSettings) {
    engine::files::useFreshPersistentFolder();
    engine::preferences().removeAll(); // another test may have opened them
    engine::setClock(DateTime::of(2024, 3, 1, 12));
    ConfigParams first;
    first.musicVolume = 0.25f;
    first.SaveSettings();
    first.RateQuestionAsked();
    engine::setClock(DateTime::of(2024, 3, 4, 1));
    ConfigParams second;
    second.LoadSettings();
    // Each ConfigParams stands for one start of the game. From noon on 1 March to one o'clock on 4
    // March is less than three full days, yet 3 is expected: calendar days are counted.
    EXPECT_EQ(second.sessionsCount, 2);
    EXPECT_EQ(second.daysFromFirstStart, 3);
    EXPECT_EQ(second.daysFromLastRateQuestion, 3);
    EXPECT_EQ(second.installDateTime, DateTime::of(2024, 3, 1, 12));
    EXPECT_EQ(second.musicVolume, 0.25f);
    EXPECT_TRUE(second.CanAskForRate());
    second.RateGame();
    // A new object sees the rating although SaveSettings was not called after RateGame.
    EXPECT_FALSE(ConfigParams().CanAskForRate());

    PrefsStoreWrapper::SetByteArray("bytes", std::string("\0x", 2));
    EXPECT_EQ(PrefsStoreWrapper::GetByteArray("bytes"), std::string("\0x", 2));
    EXPECT_EQ(PrefsStoreWrapper::GetByteArray("none", "else"), "else");
}

TEST(SceneComponentSingleton, IsFoundOnceAndMissedLoudly) {
    Errors errors;
    EXPECT_FALSE(OnlyOne::Instance());
    auto& object = engine::SceneObject::create("Holder");
    OnlyOne& one = object.add<OnlyOne>();
    EXPECT_EQ(OnlyOne::Instance(), &one);
    EXPECT_EQ(one.made, 1);
    // A second component does not replace the first: Instance keeps its answer and an error names
    // the object.
    object.add<OnlyOne>();
    EXPECT_EQ(OnlyOne::Instance(), &one);
    EXPECT_THAT(errors.lines, ElementsAre("Missing Singleton 'OnlyOne'",
                                          "Two instances of the same singleton 'Holder (OnlyOne)'"));
    engine::destroyNow(&object);
    EXPECT_TRUE(OnlyOne::Destroyed());
    EXPECT_FALSE(OnlyOne::Instance());
    engine::SceneObject::create("Second").add<OnlyOne>();
    // Dispose makes room for a new instance, so the component on Third is initialized like the
    // first one was.
    OnlyOne::Dispose();
    EXPECT_EQ(engine::SceneObject::create("Third").add<OnlyOne>().made, 1);
}

TEST(XMLReader, ReadsResourcesAndWritesFiles) {
    const std::string folder = engine::files::temporaryFolder() + "/xml-reader";
    // The content folder is the parent of the reader's own folder, so "data/Rows.xml" as a
    // resource and Rows.xml in the editor mode are the same file.
    engine::resources::setContentFolder(folder);
    using Reader = XMLReader<std::vector<Row>>;
    const Reader file(folder + "/data", "Rows.xml");
    EXPECT_FALSE(file.ImportXMLDataInEditorMode());
    const std::vector<Row> rows{{"塔", 2}, {"House", 3}};
    file.ExportXMLDataInEditorMode(&rows);
    // Exporting null leaves the file as it was; the next line still reads the rows.
    file.ExportXMLDataInEditorMode(nullptr);
    EXPECT_EQ(file.ImportXMLDataInEditorMode()->at(0).buildName, "塔");
    EXPECT_EQ(Reader::ImportXMLDataInPlayingMode("data/Rows.xml")->at(1).count, 3);
    EXPECT_EQ(Reader::ImportXMLDataInPlayingMode("data/Rows")->size(), 2u);
    EXPECT_FALSE(Reader::ImportXMLDataInPlayingMode("data/Nothing"));

    // Created only now, so the list holds just the error for Broken.xml, where one unreadable
    // number makes the whole import give nothing.
    Errors errors;
    engine::files::write(folder + "/data/Broken.xml", "<ArrayOfRow><Row><count>x</count></Row></ArrayOfRow>");
    EXPECT_FALSE(Reader::ImportXMLDataInPlayingMode("data/Broken"));
    EXPECT_EQ(errors.lines.size(), 1u);
    file.DeleteXMLData();
    EXPECT_FALSE(file.ImportXMLDataInEditorMode());
    engine::files::remove(folder);
}
