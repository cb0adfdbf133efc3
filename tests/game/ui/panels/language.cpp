/*
 * Checks how the game picks its language and turns texts and sprite names into it, and how sprites
 * are found in atlases. The language tests write a small table, then speak() sets the device's
 * language and makes a new language manager. Most then ask that manager or the helpers directly,
 * while the screen tests show a panel and read what became of its texts and picture. The sprite
 * tests register sprites as resources, list them in atlas files and ask for them by name.
 */
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/file_util.h"
#include "game/ui/localisation/auto_fit_language.h"
#include "game/ui/localisation/custom_language_inf.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/atlas_map.h"
#include "game/ui/panels/image_util.h"
#include "game/ui/widgets/temp_switch_tex.h"
#include "tests/game/ui/panels/interface.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

using namespace game;
using engine::Language;

struct Languages : InterfaceTest {
    void SetUp() override {
        InterfaceTest::SetUp();
        // The rows clash on purpose: KeyHi comes twice with different texts, and two keys share
        // one Chinese text. Others lack a language, to show what a gap does.
        write("data/languageConfig.xml", R"(<ArrayOfLangVersionItem>
            <LangVersionItem><langKey>KeyHi</langKey><CHS>你好</CHS><EN>Hi</EN><RUSSI>Привет</RUSSI><JAPAN>やあ</JAPAN></LangVersionItem>
            <LangVersionItem><langKey>KeyHello</langKey><CHS>你好</CHS><EN>Hello</EN></LangVersionItem>
            <LangVersionItem><langKey>KeyHi</langKey><CHS>嗨</CHS><EN>Hi there</EN></LangVersionItem>
            <LangVersionItem><langKey>KeyRedeemGet</langKey><EN>{1} {0} for you</EN></LangVersionItem>
            <LangVersionItem><langKey>KeyDia</langKey><CHS>钻石</CHS><EN>Diamonds</EN></LangVersionItem>
        </ArrayOfLangVersionItem>)");
    }
    static languageManager& speak(Language language) {
        // The manager takes its language from the device, so the old one has to go and the device
        // has to be set before a new one is made. The frame afterwards lets waiting screens turn
        // too.
        if (languageManager::instance) engine::destroyNow(&languageManager::instance->object());
        engine::device().language = language;
        auto& service = SceneObject::create("Language").add<languageManager>();
        step();
        return service;
    }
};

TEST_F(Languages, FollowTheDevice) {
    // Each pair holds the device's language and the one shown. A language without texts of its
    // own, here Other, falls back to English.
    const std::pair<Language, Language> cases[] = {
        {Language::ChineseSimplified, Language::Chinese},
        {Language::Chinese, Language::Chinese},
        {Language::ChineseTraditional, Language::ChineseTraditional},
        {Language::Russian, Language::Russian},
        {Language::Other, Language::English}};
    for (const auto& [device, shown] : cases) EXPECT_EQ(speak(device).curLanguageType, shown);
    // The domestic profile overrules the device, whereas the ios one follows it until the device
    // is marked as domestic.
    engine::useProfile("domestic");
    EXPECT_EQ(speak(Language::English).curLanguageType, Language::Chinese);
    engine::useProfile("ios");
    EXPECT_EQ(speak(Language::English).curLanguageType, Language::English);
    engine::device().isDomesticIos = true;
    EXPECT_EQ(speak(Language::English).curLanguageType, Language::Chinese);
}

TEST_F(Languages, LookTextsUp) {
    EXPECT_EQ(GameHelper::GetStrByCHS("你好"), "你好"); // nobody to ask yet
    EXPECT_FALSE(GameHelper::judgeLanType(Language::English));
    const languageManager& service = speak(Language::English);
    EXPECT_EQ(service.GetLanguageStrByKey("KeyHi"), "Hi there"); // the last row
    EXPECT_EQ(service.GetKeyByCHS("你好"), "KeyHi");             // the first
    // Of the two rows with this Chinese text the later one counts, KeyHello, which gives "Hello".
    EXPECT_EQ(service.GetLanguageStrByCHS("你好"), "Hello");
    // The helper's answer differs from the manager's: it fits a way over the key, where the first
    // match is KeyHi and the last row of KeyHi says "Hi there".
    EXPECT_EQ(GameHelper::GetStrByCHS("你好"), "Hi there");
    EXPECT_EQ(GameHelper::GetStrByKey("KeyNone"), "KeyNone");
    EXPECT_EQ(GameHelper::GetStrByCHS(""), ""); // though a row lacks its Chinese text
    // Up to here nothing was logged, so an unknown key comes back quietly. An unknown Chinese text
    // comes back as well, but leaves an error.
    EXPECT_EQ(takeErrors(), "");
    EXPECT_EQ(service.GetLanguageStrByCHS("没有"), "没有");
    EXPECT_EQ(takeErrors(), "The Key没有is not Exist!\n");
    EXPECT_TRUE(GameHelper::judgeLanType(Language::English));
    // The item's name is translated first and fills {0}, the count fills {1}: "{1} {0} for you"
    // becomes "5 Diamonds for you".
    EXPECT_EQ(CustomLanguageInf().getAddItemTip(1, "钻石", 5), "5 Diamonds for you");
    // The plain variant keeps its Chinese wording and the untranslated name, though English is
    // spoken.
    EXPECT_EQ(LanguageInf().getCostItemTip(1, "钻石", 5), "消耗 钻石 x 5");
}

TEST_F(Languages, NameSpritesForThemselves) {
    const auto name = [](Language language, const char* sprite) {
        const languageManager& service = speak(language);
        // Both ways of naming are joined by a space, so that each case below shows them side by
        // side.
        return service.GetSpriteName(sprite) + " " + service.GetSpriteNameExcpCHT(sprite);
    };
    EXPECT_EQ(name(Language::English, "go"), "go_en go_en");
    // A name that already has the English ending isn't given a second one, while the Japanese
    // ending is added regardless.
    EXPECT_EQ(name(Language::English, "go_en"), "go_en go_en");
    EXPECT_EQ(name(Language::Japanese, "go_jap"), "go_jap_jap go_jap_jap");
    // The two ways part here: the second leaves Russian names bare and gives traditional Chinese
    // the English picture.
    EXPECT_EQ(name(Language::Russian, "go"), "go_rus go");
    EXPECT_EQ(name(Language::ChineseTraditional, "go"), "go_cht go_en");
    EXPECT_EQ(name(Language::Chinese, "go"), "go go");
}

TEST_F(Languages, ScreensTurnOnce) {
    speak(Language::Russian);
    auto sprite = std::make_shared<engine::Sprite>();
    sprite->setPath("go_rus");
    // Larger than the picture's 5 by 5, so the size check at the end shows that the picture takes
    // over the size of its new sprite.
    sprite->rect = {0, 0, 30, 20};
    ImageUtil::AddSprite("go_rus", sprite);
    auto plain = std::make_shared<engine::Sprite>();
    plain->setPath("go");
    // The screen's own markup asks for "go", so that one must be a resource before the screen is
    // loaded. The Russian one is only known to ImageUtil.
    engine::resources::add("go", plain);
    // Only "Hello" is listed for turning, which is why "Name" must keep its Chinese text.
    write("UI/Screen.xml", R"(<object><AutoFitLanguage autoFitSprite="Picture" antoFitLanguage="Hello"/>
        <object name="Hello"><Text text="你好"/></object><object name="Name"><Text text="你好"/></object>
        <object name="Picture" size="5 5"><Image sprite="go"/></object></object>)");
    ui->ShowPanel("Screen", 0);
    const SceneObject& screen = *ui->GetPanel("Screen");
    EXPECT_EQ(screen.child("Name")->get<engine::Text>()->text, "你好");
    EXPECT_EQ(screen.child("Hello")->get<engine::Text>()->text, ""); // the last row lacks a Russian text
    EXPECT_EQ(screen.child("Picture")->get<engine::Image>()->sprite, sprite);
    EXPECT_EQ(screen.child("Picture")->rect().size(), Vector2(30, 20));
}

TEST_F(Languages, WithoutAListAllTextsTurn) {
    speak(Language::English);
    // The inactive text has to turn as well. The empty one must stay empty rather than match the
    // row that has no Chinese text.
    write("UI/Plain.xml",
          R"(<object><AutoFitLanguage/><object name="Hello" active="false"><Text text="钻石"/></object>
        <object name="Count"><Text/></object></object>)");
    ui->ShowPanel("Plain", 0);
    EXPECT_EQ(ui->GetPanel("Plain")->child("Hello")->get<engine::Text>()->text, "Diamonds");
    EXPECT_EQ(ui->GetPanel("Plain")->child("Count")->get<engine::Text>()->text, "");
}

TEST_F(Languages, AScreenThatComesUpFirstTurnsAFrameLater) {
    write("UI/Early.xml", R"(<object><AutoFitLanguage/><Text text="钻石"/></object>)");
    // No manager exists yet, so the screen can't turn as it comes up and has to try again once
    // speak() has made one.
    ui->ShowPanel("Early", 0);
    speak(Language::English);
    EXPECT_EQ(ui->GetPanel("Early")->get<engine::Text>()->text, "Diamonds");
}

TEST_F(Languages, FreeThingsLookSpecialInEnglish) {
    for (const bool isEnglish : {true, false}) {
        speak(isEnglish ? Language::English : Language::Russian);
        SceneObject& price = SceneObject::create("Price");
        // Inactive while it is put together, so that the label finds both texts and the word
        // "Free!" in place when it comes up.
        price.setActive(false);
        auto& label = price.add<tempSwitchTex>();
        label.OriText = &SceneObject::create("Plain", &price).add<engine::Text>();
        label.SpecialText = &SceneObject::create("Special", &price).add<engine::Text>();
        label.OriText->text = "Free!";
        price.setActive(true);
        EXPECT_TRUE(label.OriText->isEnabled() && !label.SpecialText->isEnabled());
        // The label starts with the plain text and looks at it only later: 7 frames are 0.14 s.
        step(7);
        EXPECT_EQ(label.SpecialText->isEnabled(), isEnglish);
        EXPECT_EQ(label.OriText->isEnabled(), !isEnglish);
        // An ordinary price goes back to the plain text in either language, and Refresh() does so
        // without waiting.
        label.OriText->text = "30";
        label.Refresh();
        EXPECT_TRUE(label.OriText->isEnabled() && !label.SpecialText->isEnabled());
    }
}

// ---------------------------------------------------------------- sprites

struct Sprites : InterfaceTest {
    static std::shared_ptr<engine::Sprite> sprite(const std::string& name) {
        auto made = std::make_shared<engine::Sprite>();
        made->setPath(name);
        // Registered under the full path, such as "a/coin", though the atlases later offer it as
        // "coin".
        engine::resources::add(name, made);
        return made;
    }
};

TEST_F(Sprites, AreFoundByNameInAllAtlases) {
    const auto early = sprite("early"), coin = sprite("a/coin"), newCoin = sprite("b/coin"),
               run1 = sprite("run1"), run2 = sprite("run2");
    ImageUtil::AddSprite("early", early);
    EXPECT_EQ(ImageUtil::GetSprite("early"), early);
    // No atlas lists it yet. This miss must not be remembered, since the atlases written next have
    // to be found.
    EXPECT_FALSE(ImageUtil::HasImage("coin"));
    write("UI/Atals/A.xml", R"(<object><AtlasMap mAtalsName="First" spriteList="a/coin, run2"/></object>)");
    write("UI/Atals/B.xml", R"(<object><AtlasMap mAtalsName="Second" spriteList="b/coin, run1"/></object>)");
    // Both atlases have a "coin", and the one read later wins the shared name.
    EXPECT_EQ(ImageUtil::GetSprite("coin"), newCoin);
    EXPECT_EQ(ImageUtil::GetSprite("early"), early);
    // Asked for by atlas, the first one still gives its own coin, in the order of its list.
    EXPECT_EQ(ImageUtil::GetSpritesAt("First"), (ImageUtil::Sprites{coin, run2}));
    EXPECT_TRUE(ImageUtil::GetSpritesAt("Third").empty());
    // Sorted by name: run1 comes first although its atlas is the second.
    EXPECT_EQ(ImageUtil::GetSpriteWithPrefix("run"), (ImageUtil::Sprites{run1, run2}));
    EXPECT_FALSE(ImageUtil::HasImage("none"));
}

TEST_F(Sprites, AreReadAheadAnAtlasAFrame) {
    sprite("a/coin"), sprite("b/star");
    write("UI/Atals/A.xml", R"(<object><AtlasMap spriteList="a/coin"/></object>)");
    write("UI/Atals/B.xml", R"(<object><AtlasMap spriteList="b/star"/></object>)");
    // One atlas is read in each frame, so a single step can't finish the two.
    ui->startRoutine(ImageUtil::LoadAllAync());
    step();
    EXPECT_FALSE(ImageUtil::HasLoaded);
    EXPECT_TRUE(ImageUtil::HasImage("star")); // doesn't wait for it
    // The lookup in between must not upset the routine, which still has to reach its end.
    step(3);
    EXPECT_TRUE(ImageUtil::HasLoaded);
    EXPECT_TRUE(ImageUtil::HasImage("coin"));
}
