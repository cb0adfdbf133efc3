#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/pet_skill_values.h"
#include "game/pets/screens/ui_pet.h"
#include "game/sdk/ui/universal_video_manager.h"

#include "engine/base/random.h"

// What the player gets for a video.
namespace game {

namespace {

constexpr int32_t diamondsVideo = -6, upgradeVideo = -35, unlockVideo = -29;
constexpr float firstWait = 300, wait = 180; // seconds of play from offer to offer
enum Offer : int32_t { None = -1, Unlock, Rest, Duration };

template <class Condition> PetManager::Pets petsWith(Condition&& isCandidate) {
    PetManager::Pets found;
    for (const auto& pet : PetManager::instance().GetAllPetAttribute())
        if (isCandidate(*pet)) found.push_back(pet);
    return found;
}

}

// ---------------------------------------------------------------- diamonds

void UIPet::CheckShowVideoBtn() {
    show(ConnerADS, true);
    show(CommonVideoBtn,
         GameHelper::IsIos() || GameHelper::IsGP() || UniversalVideoManager::isAdsOpen(diamondsVideo));
}

void UIPet::OnclickCommonFreeVideoBtn() {
    UniversalVideoManager::PlayVideo(diamondsVideo, static_cast<int32_t>(ItemIDCustom::Diamond), 10);
}

// ---------------------------------------------------------------- upgrades

void UIPet::OnClickUpgradeCDVideoBtn() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || !shown->isGet()) return;
    const auto watched = [this, shown](bool isWatched) {
        if (!isWatched || PetSkillValues(*shown).isRestAtTop()) return;
        shown->dealSuccess(DealReason::Upgrade, shown->Iitem()->Level() + 1);
        cheer("PetUpgrade");
    };
    UniversalVideoManager::PlayVideo(upgradeVideo, 0, 0, {this, watched});
}

void UIPet::OnClickUpgradeDuraVideoBtn() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || !shown->isGet()) return;
    const auto watched = [this, shown](bool isWatched) {
        if (!isWatched || PetSkillValues(*shown).isReachAtTop()) return;
        upgradeDuration(*shown);
        Refresh(false, true, true, true);
    };
    UniversalVideoManager::PlayVideo(upgradeVideo, 0, 0, {this, watched});
}

// ---------------------------------------------------------------- a pet

// Whoever has played for a while is offered something, once for each visit. Only a pet shows on its page:
// the upgrades' buttons are always there.
void UIPet::SetVieoBtn() {
    if (isAlreadySet || DataController::gameRunningTime < (DataController::isFirstAppear ? firstWait : wait))
        return;
    isAlreadySet = true;
    drawOffer();
}

void UIPet::drawOffer() {
    curVideoPet = nullptr;
    tempVdieoPosIdex = None;
    PetManager::Pets candidates;
    if (!DataController::isAppearUnlock) {
        candidates = petsWith([](const PetAttribute& one) {
            return !one.isGet() && one.m_Config->m_PetId != 31 && one.m_Config->m_PetId <= 34;
        });
        DataController::isAppearUnlock = !candidates.empty();
        tempVdieoPosIdex = candidates.empty() ? engine::random::range(Rest, Duration + 1) : Unlock;
    } else {
        tempVdieoPosIdex = Rest;
    }
    if (tempVdieoPosIdex == Rest) {
        candidates =
            petsWith([](const PetAttribute& one) { return one.isGet() && !GameHelper::isMaxLevel(one); });
        if (candidates.empty()) tempVdieoPosIdex = Duration;
    }
    if (tempVdieoPosIdex == Duration && pet())
        candidates = petsWith([top = pet()->GetAllLevelCount()](const PetAttribute& one) {
            return one.isGet() && PetSkillValues(one).duraLevel() < top;
        });
    if (candidates.empty()) {
        tempVdieoPosIdex = None;
        return;
    }
    DataController::gameRunningTime = 0;
    curVideoPet = engine::random::pick(candidates);
}

void UIPet::RefreshVideoUnlock() {
    show(unlockVideoBtn, tempVdieoPosIdex == Unlock && curVideoPet == pet() && !curVideoPet->isGet());
}

void UIPet::OnClickUnlockVideoBtn() {
    const std::shared_ptr<PetAttribute> offered = curVideoPet;
    if (tempVdieoPosIdex != Unlock || !offered || offered->isGet()) return;
    const auto watched = [this, offered](bool isWatched) {
        if (!isWatched || offered->isGet()) return;
        curVideoPet = nullptr;
        tempVdieoPosIdex = None;
        offered->dealSuccess(DealReason::Unlock, 1);
        cheer("PetBuySucceed");
    };
    UniversalVideoManager::PlayVideo(unlockVideo, 0, 0, {this, watched});
}

}
