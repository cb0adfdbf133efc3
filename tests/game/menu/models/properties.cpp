/*
 * Checks the panels that turn an item's level into words, stars and counts. Each panel gets its
 * widgets by hand, then init with a record, the present level and the level to come, where -1
 * means none; the skill panel takes the skill alone. The levels lead to rows of the additionCfg
 * table, whose desc text is cut into parts. The helpers turn the widgets' state into short
 * strings, so one comparison covers a whole panel, including what must stay as it was.
 */
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/records/role_attr.h"
#include "game/menu/models/ui_property_equipment.h"
#include "game/menu/models/ui_property_pet.h"
#include "game/menu/models/ui_property_role.h"
#include "game/menu/models/ui_property_skill.h"
#include "game/pets/records/pet_attribute.h"
#include "game/skills/skill_v2.h"
#include "game/ui/widgets/ui_level_star.h"
#include "tests/game/heroes/gear_test.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

using namespace game;

// Four levels: 21 to 23 have words, 24 has none.
struct Properties : GearTest {
    Properties() {
        const auto bonuses = [](int id, const char* desc) {
            return row("AdditionItem", "id", id, "desc", desc);
        };
        // Parts are divided by '|'. The first sets the stars, so 3:5 shows as 3/5. Then come pairs
        // of a word and a number, and the three numbers at the end are the hero's counts.
        table("additionCfg", "AdditionItem",
              {bonuses(21, "3:5|a:1|b:2|c:3|2:0:4"), bonuses(22, "4:0|d:4|e:5|f:6|1:1:1"),
               bonuses(23, "1:0|HP：:3|MP：x:2"), row("AdditionItem", "id", 24)});
        open();
    }
    template <class T> static T& panel() { return SceneObject::create("Panel").add<T>(); }
    // Six stars are enough for the highest number in the table above, the 6 of f.
    static Ref<UILevelStar> stars() {
        auto& row = SceneObject::create("Stars").add<UILevelStar>();
        for (int i = 0; i < 6; ++i)
            row.m_listBlood.push_back(&SceneObject::create("Star").add<engine::Image>());
        return &row;
    }
    template <class T> static std::vector<Ref<T>> list(int count) {
        std::vector<Ref<T>> made;
        for (int i = 0; i < count; ++i) made.push_back(&SceneObject::create("Text").add<T>());
        return made;
    }
    static std::vector<Ref<UILevelStar>> rows(int count) {
        std::vector<Ref<UILevelStar>> made;
        for (int i = 0; i < count; ++i) made.push_back(stars());
        return made;
    }
    static std::vector<Ref<SceneObject>> objects(int count) {
        std::vector<Ref<SceneObject>> made;
        for (int i = 0; i < count; ++i) made.push_back(&SceneObject::create("One"));
        return made;
    }
    // Writes one sign for each object, so a list of three with the first two active reads ++-.
    static std::string shown(const std::vector<Ref<SceneObject>>& objects) {
        std::string text;
        for (const auto& one : objects) text += one->activeSelf() ? '+' : '-';
        return text;
    }
    static std::string shown(const std::vector<Ref<UILevelStar>>& rows) {
        std::string text;
        for (const auto& row : rows) text += engine::str(row->m_bloodNumber);
        return text;
    }
    // The mark after each text keeps empty ones visible: two empty texts read as ;; here.
    static std::string words(const std::vector<Ref<engine::Text>>& texts) {
        std::string all;
        for (const auto& text : texts) all += text->text + ';';
        return all;
    }
    // Sets the table ids directly, the first for level 1, so no config has to be parsed.
    template <class T> static std::shared_ptr<T> record(std::vector<int32_t> levels) {
        auto made = std::make_shared<T>();
        made->propertyInfos = std::move(levels);
        return made;
    }
};

TEST_F(Properties, AHeroShowsStarsAndThreeCounts) {
    auto& panel = Properties::panel<UIPropertyRole>();
    panel.star = stars();
    panel.m_listText = list<engine::Text>(4);
    panel.m_listLevel = rows(3);
    panel.m_listObject1 = panel.m_listObject2 = objects(5);
    panel.m_listObject2 = objects(2);
    panel.m_listObject3 = objects(4);
    panel.m_listObject11 = objects(3);
    panel.m_listObject12 = objects(3);
    panel.m_listObject21 = objects(2);
    panel.m_listObject31 = objects(5);
    panel.m_listText[3]->text = "own";
    const auto hero = record<RoleAttr>({21, 22});
    // The order is stars, words, numbers of the rows, then the object lists of the three counts.
    // Changing it means changing the expected strings below.
    const auto look = [&] {
        return engine::str(
            panel.star->m_bloodNumber, "/", panel.star->m_bloodOther, " ", words(panel.m_listText), " ",
            shown(panel.m_listLevel), " ", shown(panel.m_listObject1), shown(panel.m_listObject11),
            shown(panel.m_listObject12), " ", shown(panel.m_listObject2), shown(panel.m_listObject21), " ",
            shown(panel.m_listObject3), shown(panel.m_listObject31));
    };
    panel.init(hero, 1, -1);
    // The counts 2, 0 and 4 come from row 21. In a count's first list only the object at that
    // place is active, so 2 gives -+---; in its other lists the first ones are, so 2 gives ++-. A
    // count of 0 leaves all off. The fourth text keeps "own", as there are only three words.
    const std::string first = "3/5 a;b;c;own; 123 -+---++-++- ---- ---+++++-";
    EXPECT_EQ(look(), first);
    // Its words and counts stay those of now.
    panel.init(hero, 1, 2);
    // Row 22 supplies only the stars 4/0 and the numbers 4, 5 and 6.
    EXPECT_EQ(look(), "4/0 a;b;c;own; 456 -+---++-++- ---- ---+++++-");
    panel.init(hero, 1, -1);

    // What can't be shown changes nothing.
    const auto none = record<RoleAttr>({24}), few = record<RoleAttr>({23});
    // In turn: a level beyond the two recorded, no record, a record of another type, and a row
    // without words. Each must leave the panel untouched.
    panel.init(hero, 11, -1);
    panel.init(nullptr, 1, -1);
    panel.init(record<MechConfig>({22}), 1, -1);
    panel.init(none, 1, -1);
    EXPECT_EQ(look(), first);
    panel.init(few, 1, -1);
    EXPECT_EQ(look().substr(0, 3), "1/0") << "too short for counts";
}

TEST_F(Properties, APetTakesWordsAndStarsFromTheLevelToCome) {
    auto& panel = Properties::panel<UIPropertyPet>();
    panel.m_star = stars();
    panel.m_listText = list<engine::Text>(2);
    panel.m_listLevelStar = rows(2);
    auto config = std::make_shared<PetConfig>();
    // Level 1 leads to row 21 and level 2 to row 23.
    config->additionId = "21,23";
    config->maxLevel = 2;
    const auto pet = std::make_shared<PetAttribute>(config);
    panel.init(pet, 1, -1);
    EXPECT_EQ(words(panel.m_listText) + shown(panel.m_listLevelStar), "a：;b：;12");
    panel.init(pet, 1, 2);
    // A word gets a full-width colon if it has none, so a becomes a：, while HP： is not given a
    // second one. What follows the colon is cut, so MP：x becomes MP：. With two texts and two rows,
    // the third word of row 21 finds no place.
    EXPECT_EQ(words(panel.m_listText) + shown(panel.m_listLevelStar), "HP：;MP：;32");
    EXPECT_EQ(panel.m_star->m_bloodNumber, 1);
}

TEST_F(Properties, AMechKeepsTheLabelsOfItsLayout) {
    auto& panel = Properties::panel<UIPropertyEquipment>();
    panel.m_levelStar = stars();
    panel.m_listText = list<engine::Text>(3);
    panel.m_listText[0]->text = "own";
    panel.m_levelStart = rows(3);
    auto mech = std::make_shared<MechConfig>();
    mech->propertyInfo = "21,23,22";
    mech->maxLevel = 3;
    // Init reads the fields set above, so it has to come after them.
    mech->Init();
    panel.init(mech, 1, -1);
    EXPECT_EQ(shown(panel.m_levelStart), "123");
    panel.init(mech, 2, -1);
    // Row 23 holds only two pairs, 3 and 2, so the third row keeps the 3 of level 1.
    EXPECT_EQ(shown(panel.m_levelStart), "323") << "the row without words stays";
    panel.init(mech, 4, -1);
    EXPECT_EQ(shown(panel.m_levelStart), "323") << "beyond its top";
    // This panel writes only numbers; the labels keep what they held before init.
    EXPECT_EQ(words(panel.m_listText), "own;;;");
}

TEST_F(Properties, ASkillShowsItsDescriptionLineByLine) {
    auto& panel = Properties::panel<UIPropertySkill>();
    panel.m_listText = list<engine::Text>(3);
    panel.m_imageSkill = &panel.object().add<engine::Image>();
    auto skill = std::make_shared<SkillV2>();
    skill->itemID = 850;
    skill->Iitem()->description = "one;two";
    skill->Iitem()->spriteName = "";
    panel.init(skill);
    // Two lines for three texts: the last line is repeated in the text left over.
    EXPECT_EQ(words(panel.m_listText), "one;two;two;");
    EXPECT_FALSE(panel.m_imageSkill->isEnabled()) << "it has no picture";
    // A record that is not a skill must change nothing.
    panel.init(record<RoleAttr>({21}), 1, -1);
    EXPECT_EQ(words(panel.m_listText), "one;two;two;");
}
