/*
 * Fills the parts of a reward cell from an item, an item ID or plain texts. The init overloads and
 * initDailyAdReward all end in show, which sets icon, count and the extra mark. What differs is
 * whether they go on to the name, the second picture or the availability marks; parts a call does
 * not set keep their former state.
 */
#include "game/ui/widgets/reward_item_ui.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(RewardItemUI, Component, FIELDS(m_labNum, m_labName, m_icon, m_other, m_image, cantGet, canGet))

namespace {

// An item with several stages has an icon for each.
std::string iconOf(const Item& item) {
    // The part before the first '|' is used, so "chest_a|chest_b" gives "chest_a".
    return GameHelper::splitByIndex(item.spriteName, 0, '|');
}

}

void RewardItemUI::show(const std::string& icon, std::string_view count, bool isShowOther) {
    if (m_icon) GameHelper::SetSpriteCustom(m_icon, icon);
    if (m_labNum) m_labNum->text = count;
    if (m_other) m_other->setActive(isShowOther);
}

void RewardItemUI::init(const Item& item, std::string_view stf, bool isShowOther,
                        std::shared_ptr<engine::Sprite> sprite) {
    show(iconOf(item), engine::format(stf, item.Count()), isShowOther);
    if (m_labName) m_labName->text = GameHelper::GetStrByCHS(GameHelper::splitByIndex(item.name, 0, '|'));
    if (m_image) GameHelper::SetSpriteCustom(m_image, std::move(sprite));
}

void RewardItemUI::init(const Item& item, std::string_view stf, bool isShowOther, const std::string& sprite) {
    // The count is formatted here because the overload called next takes its second argument as
    // finished text. That path leaves m_labName as it was.
    init(iconOf(item), engine::format(stf, item.Count()), isShowOther, sprite);
}

void RewardItemUI::init(int32_t itemID, int32_t count, std::string_view stf, bool isShowOther) {
    // The explicitly typed empty pointer selects the overload that takes a sprite object, which
    // also sets the name.
    init(*ItemManager::instance->CloneItem(itemID, count), stf, isShowOther,
         std::shared_ptr<engine::Sprite>());
}

void RewardItemUI::init(const std::string& icon, std::string_view stf, bool isShowOther,
                        const std::string& sprite) {
    show(icon, stf, isShowOther);
    if (m_image) GameHelper::SetSpriteCustom(m_image, sprite);
}

void RewardItemUI::initDailyAdReward(const Item& item, std::string_view stf, bool isShowOther,
                                     bool isShowUnavailable, bool isShowCanGet) {
    show(iconOf(item), engine::format(stf, item.Count()), isShowOther);
    if (cantGet) cantGet->setActive(isShowUnavailable);
    if (canGet) canGet->setActive(isShowCanGet);
}

}
