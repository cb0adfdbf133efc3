/*
 * Checks the shipped text table and panel templates as data, then opens the panels in several
 * languages to measure their texts. The table is read through the game's own loader, so a failing
 * row names the key or the text to mend. Tests that need a language set it on the device first and
 * then replace the language manager, letting a frame pass before they read any text. The remaining
 * tests load the same scene twice to see that one interface survives, and look over the guarded
 * buttons of the templates.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/presentation/scripts/button_click.h"
#include "game/ui/localisation/auto_fit_language.h"
#include "game/ui/localisation/lang_version_item.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "engine/ui/canvas.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

#include <set>

using namespace game;

namespace {

std::vector<LangVersionItem> readTexts() {
    std::vector<LangVersionItem> rows;
    FileUtil::loadConfig("languageConfig", rows);
    return rows;
}

bool hasChinese(std::string_view text) {
    // nextCharacter() moves at forward, so the loop needs no step of its own. The range is the
    // main block of Han characters; kana lie below it and do not count, though Japanese text with
    // Han characters does.
    for (size_t at = 0; at < text.size();)
        if (const char32_t c = engine::nextCharacter(text, at); c >= 0x4E00 && c < 0xA000) return true;
    return false;
}

}

// The shipped texts, for whoever adds one.
TEST(ShippedTexts, SpeakEveryLanguage) {
    const std::vector<LangVersionItem> rows = readTexts();
    // Without rows the loop below would check nothing and still pass.
    ASSERT_FALSE(rows.empty());
    std::set<std::string> keys;
    for (const LangVersionItem& row : rows) {
        EXPECT_TRUE(keys.insert(row.langKey).second) << row.langKey << " is there twice";
        for (const std::string* text :
             {&row.CHS, &row.EN, &row.CHT, &row.RUSSI, &row.PROTU, &row.INDON, &row.JAPAN}) {
            EXPECT_FALSE(text->empty()) << row.langKey << " lacks a language";
            // The placeholder must be in each language or in none, measured against CHS. A
            // translation that drops it would lose the inserted value.
            EXPECT_EQ(engine::contains(*text, "{0}"), engine::contains(row.CHS, "{0}")) << row.langKey;
        }
    }
}

TEST(ShippedTexts, CoverAllScreens) {
    std::set<std::string> known;
    // A layout may hold the simplified text, the traditional text or the key itself; any of the
    // three counts as known.
    for (const LangVersionItem& row : readTexts()) known.insert({row.CHS, row.CHT, row.langKey});
    for (const SceneObject* panel : engine::resources::loadTemplates("UI"))
        for (const AutoFitLanguage* screen : panel->getAllBelow<AutoFitLanguage>(true))
            for (const engine::Text* text : screen->object().getAllBelow<engine::Text>(true))
                EXPECT_TRUE(!hasChinese(text->text) || known.contains(text->text))
                    << text->text << " in " << panel->name() << " has no row in tools/tables/languageConfig";
}

TEST(ShippedTexts, FitIntoTheirPlaces) {
    // The managers for items and data are made before the interface, and thus before any panel
    // opens.
    SceneObject::create("Items").add<ItemManager>();
    SceneObject::create("Data").add<DataController>();
    clone(*engine::resources::loadTemplate("Managers/Interface"));
    const Ref<UIManager> ui = UIManager::instance;
    const std::vector<SceneObject*> templates = engine::resources::loadTemplates("UI");
    for (const auto language :
         {engine::Language::English, engine::Language::Russian, engine::Language::ChineseSimplified}) {
        engine::device().language = language;
        // The old manager goes at once and a new one is made after the language was set, so that
        // it starts in the new language. The frame afterwards lets it start before panels open.
        if (languageManager::instance) engine::destroyNow(&languageManager::instance->object());
        SceneObject::create("Language").add<languageManager>();
        engine::frame::advance(0.02f);
        for (const SceneObject* panel : templates) {
            if (!panel->get<AutoFitLanguage>()) continue;
            ui->ShowPanel(panel->name(), 0);
            // A frame passes between showing and measuring, so that texts and layout can settle.
            engine::frame::advance(0.02f);
            SceneObject* shown = ui->GetPanel(panel->name());
            if (!shown) continue; // it has nothing to show here
            for (const engine::Text* text : shown->getAllBelow<engine::Text>()) {
                constexpr float air = 12; // above and below the letters of a line
                const Vector2 size = text->layout().size, room = text->object().rect().size();
                // A width of 101 still passes in a room of 100, as does a height of 112. The
                // larger allowance is for height, where the measure includes air around the
                // letters.
                EXPECT_TRUE(text->text.empty() || (size.x <= room.x + 1 && size.y <= room.y + air))
                    << text->text << " takes " << size.x << " x " << size.y << " of " << room.x << " x "
                    << room.y << " in " << text->object().path();
            }
            // Taken away before the next panel opens, so that the panels do not pile up while they
            // are measured.
            ui->HidePanel(panel->name(), true);
        }
    }
}

TEST(ShippedTexts, KeepTheCountApartFromTheNameWhereWordsHaveSpaces) {
    for (const auto& [language, words] : {std::pair{engine::Language::English, "You got Coins X20"},
                                          {engine::Language::Russian, "Получено: Монеты X20"},
                                          {engine::Language::Portuguese, "Você ganhou Moedas X20"},
                                          {engine::Language::Indonesian, "Kamu dapat Koin X20"},
                                          {engine::Language::Japanese, "コインX20 をゲット！"},
                                          {engine::Language::ChineseSimplified, "恭喜获得 金币X20"},
                                          {engine::Language::ChineseTraditional, "恭喜獲得 金幣X20"}}) {
        engine::device().language = language;
        if (languageManager::instance) engine::destroyNow(&languageManager::instance->object());
        SceneObject::create("Language").add<languageManager>();
        engine::frame::advance(0.02f);
        // Only the name and the bare number are passed in, so the X and any space before it must
        // come from the table's texts. Whoever edits these rows has to keep the space in languages
        // that part words with spaces.
        EXPECT_EQ(engine::format(GameHelper::GetStrByKey("KeyGetItem1"), GameHelper::GetStrByKey("KeyCoin"), 20),
                  words);
    }
}

TEST(Interface, StaysWhenTheNextSceneBringsOneToo) {
    for (int i = 0; i < 2; ++i) {
        engine::scene::load("panels");
        // A few frames give a second interface the time to remove itself before the counts below
        // are taken.
        for (int frame = 0; frame < 3; ++frame) engine::frame::advance(0.02f);
        // Opened in the first round only. Finding it after the second load shows that the first
        // interface stayed, not its newcomer.
        if (i == 0) UIManager::instance->ShowPanel("PanelGalleryList", 0);
    }
    EXPECT_EQ(SceneObject::findComponents<UIManager>().size(), 1u);
    EXPECT_EQ(SceneObject::findComponents<engine::Canvas>().size(), 2u);
    EXPECT_EQ(SceneObject::findComponents<languageManager>().size(), 1u);
    EXPECT_TRUE(UIManager::instance->GetPanel("PanelGalleryList"));
    EXPECT_EQ(GameHelper::s_rect(), engine::Canvas::resolution);
    EXPECT_EQ(GameHelper::UICanvas(), UIManager::instance->object().get<engine::Canvas>());
}

// A panel may open under a finger that taps twice.
TEST(ShippedScreens, SellNothingToTheSecondTapOfADoubleTap) {
    int buttons = 0;
    for (const SceneObject* panel : engine::resources::loadTemplates("UI"))
        for (ButtonClick* guard : panel->getAllBelow<ButtonClick>(true)) {
            // Templates are not running in a scene, so the guard is set up by hand before its list
            // of buttons is read.
            guard->initButton();
            for (const Ref<engine::Button>& button : guard->m_buttonClick) {
                // Stops the test at an empty entry, which the next line would follow.
                ASSERT_TRUE(button) << panel->name();
                EXPECT_TRUE(button->ignoresHaste) << panel->name() << ": " << button->object().path();
                ++buttons;
            }
        }
    // If no template held a guarded button, the loops would pass without having checked anything.
    EXPECT_GT(buttons, 0);
}
