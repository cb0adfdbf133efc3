/*
 * Shows the skill panel of hero 100, works it through its click handlers and reads back its labels
 * and buttons. The fixture looks up the hero's skill once; open() shows the panel anew and own()
 * moves the skill's item to a level. The order in the second case matters: trials first, then
 * money, then two clicks on unlock.
 */
#include "game/core/helper/game_helper.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/heroes/ui_role_skill.h"
#include "game/menu/models/scenes_preview.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "tests/game/menu/models/models_test.h"

#include "engine/ui/text.h"

using namespace game;

namespace {

struct HeroSkill : ModelsTest {
    std::shared_ptr<RoleAttr> hero = RoleManager::instance().getRoleAttr(100);
    std::shared_ptr<SkillV2> skill = SkillConfigManager::getSkill(hero->skillID);

    HeroSkill() { ScenesPreview::initPoor(); }
    UIRoleSkill& open() {
        UIRoleSkill::Show(hero, hero->skillID, {});
        return *UIRoleSkill::instance;
    }
    // The item is added only while the skill counts as not owned, so a later call just moves the
    // level.
    void own(int32_t level) const {
        if (!skill->isGet()) ItemManager::instance->AddItem(skill->itemID, 1);
        ItemManager::instance->UpgradeItemTo(skill->itemID, level);
    }
};

}

TEST_F(HeroSkill, SaysWhatTheNextLevelGives) {
    EXPECT_EQ(open().rest->text, "Cooldown：45s");
    own(2);
    EXPECT_EQ(open().rest->text, "Cooldown：42s → Cooldown：39s");
    EXPECT_EQ(UIRoleSkill::instance->lasts->text, "Lasts：5.5s → Lasts：6s");
    own(5);
    // No open() since own(5): the panel already on screen has to follow the new level by itself.
    EXPECT_EQ(UIRoleSkill::instance->lasts->text, "Lasts：8s");
    EXPECT_EQ(UIRoleSkill::instance->upgrade->m_labelButton->text, GameHelper::GetStrByCHS("已满级"));
    EXPECT_FALSE(UIRoleSkill::instance->quickUpgrade->object().isActive());
}

TEST_F(HeroSkill, IsTriedFiveTimesBeforeItsPriceIsShown) {
    int offers = 0;
    for (int i = 0; i < 5; ++i) offers += open().tryButton->activeSelf();
    EXPECT_EQ(offers, 5);
    EXPECT_FALSE(UIRoleSkill::instance->unlock->object().activeSelf());
    for (int i = 0; i < 200; ++i) offers += open().tryButton->activeSelf();
    // The five sure offers are still in the sum: 5 + 200 / 2 = 105, so 65 to 145 pass.
    EXPECT_NEAR(offers, 105, 40);
    ItemManager::instance->AddItem(2, 10000);
    UIRoleSkill::instance->OnClickUnlock();
    EXPECT_TRUE(skill->isGet());
    EXPECT_FALSE(UIRoleSkill::instance->tryButton->activeSelf());
    EXPECT_EQ(PlayerUtils::GetInt("OpenSkillTimes", -1), 0);
    // The same handler on an owned skill raises it instead of buying it again.
    UIRoleSkill::instance->OnClickUnlock();
    EXPECT_EQ(GameHelper::getLevel(*skill), 2);
}
