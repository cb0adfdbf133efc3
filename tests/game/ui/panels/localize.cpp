/*
 * Checks texts that a shop can override, the header made from their keys, and the resolving of
 * escapes. A lookup tries the block of the set channel, then the common block, then the given
 * default.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/ui/localisation/localize_manager.h"
#include "game/ui/localisation/unescape.h"
#include "tests/engine/resources/content.h"

using namespace game;

struct ShopTexts : ContentTest {
    void SetUp() override {
        ContentTest::SetUp();
        engine::files::useFreshPersistentFolder();
    }
};

TEST_F(ShopTexts, FallBackFromTheShopToAllShops) {
    // Channel 9999999 holds the common texts, with "hello" twice. Shop 77 overrides "hello" and
    // names "bye" without a value.
    write("data/localize.xml", R"(<ArrayOfLocalize>
        <Localize><channel>9999999</channel><items>
            <LocalizeItem><key>hello</key><value>Hello</value></LocalizeItem>
            <LocalizeItem><key>hello</key><value>Again</value></LocalizeItem>
            <LocalizeItem><key>bye</key><value>Bye</value></LocalizeItem></items></Localize>
        <Localize><channel>77</channel><items>
            <LocalizeItem><key>hello</key><value>Hi</value></LocalizeItem>
            <LocalizeItem><key>bye</key></LocalizeItem></items></Localize>
        <Localize><channel>78</channel><items>
            <LocalizeItem><key>not mine</key><value>x</value></LocalizeItem></items></Localize>
    </ArrayOfLocalize>)");
    GameDataManager::setVal(G_DataType::Channel_ID, std::string("77"));
    EXPECT_EQ(LocalizeManager::GetString("hello", "-"), "Hi");
    // A key without a value counts as missing, so the common text steps in. A key that only
    // another shop has gives the default.
    EXPECT_EQ(LocalizeManager::GetString("bye", "-"), "Bye");
    EXPECT_EQ(LocalizeManager::GetString("not mine", "-"), "-");
    // Each key appears once in the header despite the doubled row, and the other shop's key is
    // left out.
    LocalizeManager::CreateResCls(folder);
    EXPECT_EQ(engine::files::read(folder + "/Res.h"),
              "#pragma once\n\nstruct Res {\n    static constexpr char hello[] = \"hello\";\n"
              "    static constexpr char bye[] = \"bye\";\n};\n");
}

TEST(Escapes, BecomeWhatTheyStandFor) {
    // An escaped backslash is used up as a pair, so the n after it stays a letter. Unknown escapes
    // and a lone backslash at the end are kept.
    for (const auto& [text, plain] : {std::pair{R"(a\nb)", "a\nb"},
                                      {R"(a\\n)", R"(a\n)"},
                                      {R"(\q \)", R"(\q \)"},
                                      {R"(\"\t\\)", "\"\t\\"},
                                      {"", ""}})
        EXPECT_EQ(unescape(text), plain);
}
