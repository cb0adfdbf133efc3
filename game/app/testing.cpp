/*
 * Offers developer actions that take their input from the fields itemId, value1, value2 and
 * filePath, so these are filled in before a method is called. One group changes or logs the
 * player's data through the game's managers, one writes tables with default rows through FileUtil,
 * and one writes, decrypts or dumps files. No method returns a result; what there is to see goes
 * to TobrinLog or into a file.
 */
#include "game/app/testing.h"

#include "game/app/events.h"
#include "game/app/player_level_manager.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/economy/packs/vip_message.h"
#include "game/economy/store/store_manager.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/records/role_attr.h"
#include "game/hud/death/prop_page_manager.h"
#include "game/hud/death/push_manager.h"
#include "game/levels/rewards/level_gift_manager.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"

#include "engine/base/files.h"
#include "engine/device/preferences.h"

#include <cstring>

namespace game {

DESCRIBE(Testing, Component,
         FIELDS(itemId, value1, value2, filePath)
             METHODS(AddItem, AddItem2, SetGameData, GetGameData, ShowItemData, TestPickUpPet, SetGuidFinish,
                     GiveStar, CreatePropPageConfig, CreateDefaultPushConfig, CreateDefaultShopCfg,
                     CreateDefaultVIPMessage, CreateDeafultLevelGiftCfg, CreateDefaultPlayerLevelExpCfg,
                     CreateDefaultPayConfig, CreateDefaultRoleAttrConfig, CreateDefaultAdditioniCfg,
                     CreateDefaultPushNoticeConfig, Write, Read, Read2, Read3, Create, Write2,
                     Wdddrite11111111))

void Testing::AddItem() {
    ItemManager::instance->AddItem(itemId, value2);
}
// Here value1 names the item, where AddItem takes itemId; value2 goes along in both.
void Testing::AddItem2() {
    ItemManager::instance->AddItem(value1, value2);
}

void Testing::SetGameData() {
    // The entry is selected by its number in G_DataType, and GetGameData reads it back with the
    // same value1.
    GameDataManager::setVal(static_cast<G_DataType>(value1), value2);
}
void Testing::GetGameData() {
    TobrinLog::Log(engine::str("value is : ", GameDataManager::getVali(static_cast<G_DataType>(value1))));
}

void Testing::ShowItemData() {
    const auto item = ItemManager::instance->GetItem(itemId);
    TobrinLog::Log(engine::str(itemId, "__", item->Count(), "__", item->Level()));
}

void Testing::TestPickUpPet() {
    // The event lives in this stack frame, so receivers may use the pointer only until the
    // dispatcher returns.
    const PickUpPetEvent event(value2);
    GameEventDispatcher::dispatcherEvent(std::string(PickUpPetEvent::Evt_Tag), &event);
}

void Testing::SetGuidFinish() {
    engine::preferences().setInt("IsTutorial", 1);
}

void Testing::GiveStar() {
    // Picks the level by value1 and opens it before giving it value2 stars.
    const auto level = ModelLevelManager::instance().getModelLevelMessage(value1);
    level->setMStatue(LevelStatue::Open);
    level->setStar(value2);
}

// ---------------------------------------------------------------- tables

namespace {

// The rows are value-initialised, so the file shows the defaults of Row, which must be
// default-constructible. A count of 3 gives three equal rows.
template <class Row> void writeRows(const char* table, size_t count) {
    FileUtil::writeConfigToFile(table, std::vector<Row>(count), false);
}

}

void Testing::CreatePropPageConfig() {
    // A plain list of strings, written next to the real table under its own name.
    FileUtil::writeConfigToFile("test", std::vector<std::string>{"11", "22", "33"}, false);
    writeRows<PropPageConfig>("prop_page_config", 3);
}
void Testing::CreateDefaultPushConfig() {
    writeRows<PushMessage>("pushCfg", 3);
}
void Testing::CreateDefaultShopCfg() {
    writeRows<StoreItemModel>("shopCfg", 2);
}
void Testing::CreateDefaultVIPMessage() {
    writeRows<VipMessage>("vip_messsgses", 2);
}
void Testing::CreateDeafultLevelGiftCfg() {
    writeRows<LevelGiftItem>("test_level_gift", 3);
}
void Testing::CreateDefaultPlayerLevelExpCfg() {
    // PlayerLevelManager loads its curve by the same name. With these values leaving level 0 costs
    // 1, level 1 costs 2, and level 2 or higher costs 3.
    FileUtil::writeConfigToFile("playerLevelExperienceCfg",
                                PlayerLevelExpsCfg{.maxLevel = 100, .exps = "1_2_3"}, false);
}
void Testing::CreateDefaultRoleAttrConfig() {
    writeRows<RoleAttr>("tmp_role_attrs", 3);
}
void Testing::CreateDefaultAdditioniCfg() {
    writeRows<AdditionItem>("additionCfg", 3);
}
void Testing::CreateDefaultPushNoticeConfig() {
    writeRows<PushNotice>("pushNotice", 3);
}

// ---------------------------------------------------------------- files

void Testing::Write() {
    engine::files::write(filePath, "这是一个测试文本");
}

void Testing::Read() {
    if (!engine::files::exists(filePath)) return;
    // An empty result is treated as a failure, so an empty text is logged as an error and not as a
    // result.
    const std::string text = LTool::DecryptFile(filePath);
    if (text.empty())
        TobrinLog::Error(filePath + "_____DecryptFile Error : it holds no table");
    else
        TobrinLog::Log("result:" + text);
}

void Testing::Read2() {
    // Takes the path of the role attributes from PathConfig; filePath plays no part, and a missing
    // file logs nothing.
    const std::string file = PathConfig::getFilePath(ConfigType::XML, "roleAttrs", true);
    if (engine::files::exists(file)) TobrinLog::Log("result : " + LTool::DecryptFile(file));
}

// The envelope as it is: three numbers, a text, the rest.
void Testing::Read3() {
    // A file that gives no contents counts as empty and ends in a single "read string:" line
    // without text.
    const std::string bytes = engine::files::read(filePath).value_or("");
    size_t at = 0;
    // Stops early when fewer than four bytes are left. The copy by memcpy needs no alignment and
    // keeps the machine's byte order.
    for (int i = 0; i < 3 && at + 4 <= bytes.size(); ++i, at += 4) {
        int32_t number = 0;
        std::memcpy(&number, &bytes[at], 4);
        TobrinLog::Log(engine::str("read 32:", number));
    }
    size_t length = 0;
    // The length comes in groups of seven bits, lowest first, and a set high bit says that another
    // byte follows. Bytes 0x96 0x01 give 22 + (1 << 7) = 150. The shift limit ends the loop after
    // five bytes at most.
    for (int shift = 0; at < bytes.size() && shift < 35; shift += 7) {
        const auto part = static_cast<uint8_t>(bytes[at++]);
        length |= static_cast<size_t>(part & 0x7f) << shift;
        if (!(part & 0x80)) break;
    }
    // The subtraction cannot wrap, since at never passes bytes.size(). With 6 bytes left, a length
    // of 150 becomes 6.
    length = std::min(length, bytes.size() - at);
    TobrinLog::Log("read string:" + bytes.substr(at, length));
    // The step through uint8_t prints values from 0 to 255; a signed char would show 0xFF as -1.
    for (at += length; at < bytes.size(); ++at)
        TobrinLog::Log(engine::str("b == ", static_cast<int32_t>(static_cast<uint8_t>(bytes[at]))));
}

}
