#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/types.h"
#include "game/menu/models/ui_model_show.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/screens/pet_skill_values.h"
#include "game/pets/screens/ui_pet.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

// What the pets cost in tokens: fragments of a pet, and its skill's two upgrades.
namespace game {

namespace {

constexpr int32_t logPage = 10008, tokenVideo = -28;

int32_t owned(int32_t item) {
    return ItemManager::instance->GetItem(item)->Count();
}

// A row's diamonds are tokens here.
int32_t tokensOf(int32_t payConfigID) {
    const auto price = PayConfigManager::getPayConfig(payConfigID);
    return price ? price->priceInDiamond : 0;
}

int32_t restPrice(const PetAttribute& pet) {
    return tokensOf(pet.getPayConfigIDUpgradeByLevel(pet.Iitem()->Level()));
}

int32_t durationPrice(const PetAttribute& pet) {
    return tokensOf(pet.getDuraPayConfigIDUpgradeByLevel(PetSkillValues(pet).duraLevel()));
}

void spend(int32_t token, int32_t count, const PetAttribute& pet) {
    DataController::instance->SendUseLog(token, count, logPage, pet.m_Config->m_PetId, owned(token),
                                         DataController::LevelId());
    ItemManager::instance->AddItem(token, -count);
}

void write(const Ref<engine::Text>& label, const std::string& text) {
    if (label) label->text = text;
}

}

// ---------------------------------------------------------------- what they show

void UIPet::SetUpGradeCdPanel() {
    if (!pet()) return;
    const PetSkillValues skill(*pet());
    skillCDDescriptionText->text = skill.rest();
    write(MaxskillCDDescriptionText, skill.isRestAtTop() ? GameHelper::GetStrByKey("Key12") : "");
}

void UIPet::SetUpGradeKeepTimePanel() {
    if (!pet()) return;
    const PetSkillValues skill(*pet());
    skillKeepTimeDescriptionText->text = skill.reach();
    skillDuraTitle->text = GameHelper::GetStrByKey(skill.reachKey());
    write(MaxskillKeepTimeDescriptionText, skill.isReachAtTop() ? GameHelper::GetStrByKey("Key12") : "");
}

void UIPet::RefreshTokens() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown) return;
    const PetConfig& row = *shown->m_Config;
    const auto sprite = [](int32_t item) { return ItemManager::instance->GetItem(item)->spriteName; };
    const std::string fragments = engine::str(owned(row.fragmentItemId), "/", row.fragmentCount);
    write(fragmentPrice, fragments);
    write(fragmentPrice2, fragments);
    for (const auto& icon : unlockIcon) GameHelper::SetSpriteCustom(icon, sprite(row.fragmentItemId));
    upGradeCdText->text = engine::str(owned(row.upGradeFragmentItemId), "/", restPrice(*shown));
    upGradeDurationText->text = engine::str(owned(row.upDuraGradeFragmentItemId), "/", durationPrice(*shown));
    GameHelper::SetSpriteCustom(upGradeCdIcon, sprite(row.upGradeFragmentItemId));
    GameHelper::SetSpriteCustom(upGradeDurationIcon, sprite(row.upDuraGradeFragmentItemId));

    const PetSkillValues skill(*shown);
    for (const auto& button : {cdUpgradeBtn, upgradeCdVideoBtn}) show(button, !skill.isRestAtTop());
    for (const auto& button : {duraUpgradeBtn, upgradeDuraVideoBtn}) show(button, !skill.isReachAtTop());
}

// ---------------------------------------------------------------- what the player can do

// A run brings tokens too: who wants one leaves.
void UIPet::offerTokens(const Item& token, int32_t count, const std::string& message) {
    const CallBack_Void_B watched{this, [this](bool) {
                                      UIUniversalView::Hide();
                                      Refresh(false, true, true, true);
                                  }};
    const CallBack_Void_B answer{this, [this, watched, count, item = token.itemId](bool isVideo) {
                                     if (isVideo)
                                         return UniversalVideoManager::PlayVideo(tokenVideo, item, count,
                                                                                 watched);
                                     UIUniversalView::Hide();
                                     OnClose();
                                 }};
    UIUniversalView::Show("", message, "", "观看视频", "进行游戏", answer, false, false, 1000);
}

void UIPet::cheer(const char* sound) {
    MusicManager::PlayAudioNew(engine::str(sound, m_index), true, 0, false, true);
    MusicManager::isUpgradeOrBuy = true;
}

void UIPet::AddFragment() {
    if (pet()) ItemManager::instance->AddItem(pet()->m_Config->fragmentItemId, 100);
}

void UIPet::OnClickFragmentUnlock() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || shown->isGet() || shown->m_Config->fragmentCount < 1) return;
    const PetConfig& row = *shown->m_Config;
    if (owned(row.fragmentItemId) < row.fragmentCount)
        return offerTokens(*ItemManager::instance->GetItem(row.fragmentItemId), 1,
                           "宠物币不足，可以通过以下方式获取");
    const auto saved = engine::preferences().group();
    spend(row.fragmentItemId, row.fragmentCount, *shown);
    shown->dealSuccess(DealReason::Unlock, 1);
    cheer("PetBuySucceed");
}

void UIPet::OnClickUpGradeCd() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || !shown->isGet() || PetSkillValues(*shown).isRestAtTop()) return;
    const int32_t token = shown->m_Config->upGradeFragmentItemId, price = restPrice(*shown);
    if (owned(token) < price)
        return offerTokens(*ItemManager::instance->GetItem(token), 10, "时光币不足，可以通过以下方式获取");
    const auto saved = engine::preferences().group();
    spend(token, price, *shown);
    shown->dealSuccess(DealReason::Upgrade, shown->Iitem()->Level() + 1);
    cheer("PetUpgrade");
}

void UIPet::OnClickUpGradeDuration() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || !shown->isGet() || PetSkillValues(*shown).isReachAtTop()) return;
    const int32_t token = shown->m_Config->upDuraGradeFragmentItemId, price = durationPrice(*shown);
    if (owned(token) < price)
        return offerTokens(*ItemManager::instance->GetItem(token), 10, "升级币不足，可以通过以下方式获取");
    const auto saved = engine::preferences().group();
    spend(token, price, *shown);
    upgradeDuration(*shown);
    GameHelper::ShowAlertTip("恭喜您升级成功");
    Refresh(false, true, true, true);
    cheer("PetUpgrade");
    UIModelShow::instance->PlayRoleUpgradeEffect();
}

// Its levels take several steps, as the pet's own do.
void UIPet::upgradeDuration(PetAttribute& improved) {
    const int32_t level = PetSkillValues(improved).duraLevel(), step = improved.getDua();
    const bool isStep = step < improved.m_Config->getDuraUpgradeCount(level - 1);
    if (isStep) improved.setDua(step + 1);
    ItemManager::instance->UpgradeItemTo(PetSkillValues::itemOf(improved), isStep ? level : level + 1);
}

}
