/*
 * Checks how tables are read: the envelope around their text, the choice between the shipped and
 * the downloaded copy, and what a damaged one does. Tests put tables in place with ship or write
 * them to the installed path, then load them as a list of Part. The helper load reduces the result
 * to the size in the first row, so that a different size in each copy tells which one was read.
 */
#include "game/core/log/log.h"
#include "tests/game/core/table_test.h"

using namespace game;
using core_test::Part;

namespace core_test {
DESCRIBE(Part, void, FIELDS(size, name))
}

namespace {

std::string parts(int size) {
    return "<ArrayOfPart><Part><size>" + std::to_string(size) + "</size></Part></ArrayOfPart>";
}

// The size in the table's only row, 0 when the list stays empty.
int load(const std::string& name, bool* wasDamaged = nullptr, bool isDefault = false) {
    std::vector<Part> list;
    // The result is true when an installed copy turned out to be damaged, not when loading worked.
    const bool result = FileUtil::loadConfig(name, list, {}, isDefault);
    if (wasDamaged) *wasDamaged = result;
    return list.empty() ? 0 : list.at(0).size;
}

}

TEST_F(TableTest, TheEnvelopeGivesBackTheText) {
    const std::string file = content + "/a", text = "<a>天空</a>" + std::string(20000, 'x');
    // Long, one byte and empty: each is read plain, then wrapped in place and read again with the
    // same call.
    for (const std::string& part : {text, text.substr(0, 1), std::string()}) {
        engine::files::write(file, part);
        EXPECT_EQ(LTool::DecryptFile(file), part);
        EXPECT_TRUE(LTool::EncryptFile(file));
        EXPECT_TRUE(LTool::isWrapped(*engine::files::read(file)));
        EXPECT_EQ(LTool::DecryptFile(file), part);
    }
    // Written by hand: fillers don't count.
    EXPECT_EQ(LTool::unwrap(std::string("\5\0\0\0\xFF\xFF\xFF\xFF\1\2\3\4\2", 13) + "H@"), "a");
    const std::string whole = LTool::wrap(text);
    // Cuts inside the header, just behind it and one byte before the end must all be refused, not
    // give part of the text.
    for (const size_t length : {4u, 11u, 12u, 13u, 14u, 100u, unsigned(whole.size() - 1)})
        EXPECT_FALSE(LTool::unwrap(whole.substr(0, length))) << length;
    EXPECT_FALSE(LTool::unwrap(whole.substr(0, 12) + std::string(100, '\xFF')));
    // A missing file reads like an empty one; only EncryptFile reports that it isn't there.
    EXPECT_EQ(LTool::DecryptFile(content + "/none"), "");
    EXPECT_FALSE(LTool::EncryptFile(content + "/none"));
}

TEST_F(TableTest, TheDownloadedCopyWinsWhileItCanBeRead) {
    ship("plain", parts(2));
    ship("wrapped", LTool::wrap(parts(3)));
    EXPECT_EQ(load("plain"), 2);
    EXPECT_EQ(load("wrapped"), 3);
    EXPECT_EQ(load("none"), 0);

    const std::vector<Part> newer{{7, "x"}};
    bool wasDamaged = true;
    for (const bool encrypt : {false, true}) {
        EXPECT_TRUE(FileUtil::writeConfigToFile("plain", newer, encrypt));
        EXPECT_EQ(load("plain", &wasDamaged), 7);
        EXPECT_FALSE(wasDamaged);
        // With isDefault set, the shipped table is read even though a good download exists.
        EXPECT_EQ(load("plain", nullptr, true), 2);
    }
    // The last round of the loop wrote it wrapped, so the first damage is half an envelope.
    const std::string good = *engine::files::read(installed("plain"));
    // The fourth text has a good row but mentions !DOCTYPE, and even inside a comment that is
    // enough to refuse it.
    for (const std::string& damage : {good.substr(0, good.size() / 2), std::string("<ArrayOfPart>"),
                                      std::string("x"), "<!-- !DOCTYPE -->" + parts(5), std::string()}) {
        engine::files::write(installed("plain"), damage);
        EXPECT_EQ(load("plain", &wasDamaged), 2) << damage;
        EXPECT_TRUE(wasDamaged);
        // A damaged copy is deleted, which is why each round has to write it again. The next load
        // then goes straight to the shipped table.
        EXPECT_FALSE(engine::files::exists(installed("plain")));
    }
}

TEST_F(TableTest, ABrokenBuiltInTableLeavesTheListAlone) {
    Log::SetPrintLogTypes(PrintLogLevel::Error);
    for (const std::string bytes :
         {"<A", "\5\0\0\0", "<ArrayOfPart><Part><size>x</size></Part></ArrayOfPart>"}) {
        ship("broken" + std::to_string(bytes.size()), bytes);
        std::vector<Part> list(3);
        lines.clear();
        EXPECT_FALSE(FileUtil::loadConfig("broken" + std::to_string(bytes.size()), list));
        // The three rows were there before the call. A failed load must leave them, so rows may
        // reach the caller's list only once the table has been read.
        EXPECT_EQ(list.size(), 3u);
        EXPECT_GE(count("OpenSerializedInfoByContent error : "), 1);
    }
}

TEST_F(TableTest, OneBadCellCostsARowOrTheDownloadAndIsNamed) {
    Log::SetPrintLogTypes(PrintLogLevel::Error);
    const std::string rows =
        "<ArrayOfPart><Part><size>1</size></Part><Part><size>2x</size></Part>"
        "<Part><size>3</size><nmae>a</nmae></Part><Part><nmae>b</nmae></Part></ArrayOfPart>";
    ship("parts", rows);
    std::vector<Part> list;
    lines.clear();
    FileUtil::loadConfig("parts", list);
    // Row 2 is dropped for its bad number. Rows 3 and 4 only have an unknown column, so they stay,
    // and row 4 keeps the default size.
    ASSERT_EQ(list.size(), 3u);
    EXPECT_EQ(list[1].size, 3);
    EXPECT_EQ(count("error"), 1) << "one line for the table";
    for (const char* part : {"parts: row 2 <size>", "row 3 <nmae>"}) EXPECT_EQ(count(part), 1) << part;
    EXPECT_EQ(count("row 4"), 0) << "a misspelt column is told of once";

    ship("others", parts(5));
    engine::files::write(installed("others"), rows);
    // The same rows are accepted when shipped but refused as a download, because a shipped table
    // is there to fall back on.
    EXPECT_EQ(load("others"), 5) << "half a table is worse than the old one";
}

TEST_F(TableTest, OwnersHearOfUpdatesAndTablesMayBeReplaced) {
    ship("parts", parts(1));
    ship("others", parts(2));
    engine::SceneObject& object = engine::SceneObject::create("files");
    // The object is inactive while its list is filled, so the replacements are complete when the
    // component becomes active.
    object.setActive(false);
    object.add<FileUtil>().replaceCfgNames = {
        {"parts", "others"}, {"others", "parts", false}, {"parts", "third"}};
    object.setActive(true);
    // Table parts now reads from others. The way back is switched off, so others still gives its
    // own 2, and the second entry for parts loses to the first and is logged.
    EXPECT_EQ(load("parts"), 2);
    EXPECT_EQ(load("others"), 2);
    EXPECT_EQ(count("replaced twice"), 1);

    std::string heard;
    std::vector<Part> list;
    FileUtil::loadConfig("parts", list, [&](const std::string& name) { heard += "old " + name; });
    FileUtil::loadConfig("parts", list, [&](const std::string& name) { heard += "new " + name; });
    // A later owner takes the place of the earlier one, but loading without a callback leaves the
    // owner as it is.
    FileUtil::loadConfig("parts", list);
    FileUtil::ReloadConfig("others");
    FileUtil::ReloadConfig("parts");
    FileUtil::ReloadConfig("none");
    // Of the three reloads one reaches the owner, and it is told the name of the table really
    // read, not the one it asked for.
    EXPECT_EQ(heard, "new others");
}

TEST_F(TableTest, ScrambledTextsComeBack) {
    const std::string coded = FileUtil::EncryptStr("天空 sky", "8letters");
    // The coded text is Base64, whose length is a multiple of four.
    EXPECT_EQ(coded.size() % 4, 0u);
    EXPECT_EQ(FileUtil::DecryptStr(coded, "8letters"), "天空 sky");
    EXPECT_EQ(FileUtil::DecryptStr("no Base64!", "8letters"), "");
    // A key of the wrong length gives an empty text, just as input that isn't Base64 does when
    // decrypting.
    EXPECT_EQ(FileUtil::EncryptStr("a", "short"), "");
}
