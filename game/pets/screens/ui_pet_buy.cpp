#include "game/pets/screens/ui_pet_buy.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/types.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/records/pet_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"
#include "engine/device/preferences.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(UIPetBuy, Offer,
         FIELDS(m_isAutoClose, MaxObj, fragmentPrice, unlockIcon, m_objectSelect, m_listAnimatorSelect,
                m_listAnimatorSelectDelay, m_transformParentSelect, m_renderOrderSelect)
             METHODS(Show, OnClickUnlock, OnClose, invoke_refreshAniamtionSelect, DestroyAnimationSelect))

static const DeveloperScreens::Entry petBuyScreen(UIPetBuy::c_name, [] {
    UIPetBuy::Show(PetManager::instance().GetPetAttribute(PetManager::firstPet), true, {});
});

namespace {

constexpr int32_t fragmentVideo = -28;

float lengthOf(SceneObject& effect) {
    if (const auto animator = effect.getBelow<engine::Animator>(true)) return animator->stateLength();
    float length = 0;
    for (const engine::ParticleSystem* part : effect.getAllBelow<engine::ParticleSystem>(true))
        length = std::max(length, part->duration + part->startDelay);
    return length;
}

}

void UIPetBuy::Show(const std::shared_ptr<PetAttribute>& pet, bool autoClose,
                    const CallBack_Void_B& callback) {
    open();
    instance->init(pet, autoClose, callback);
    UniversalVideoManager::ShowBanner(1, false, false, {}, true);
}

void UIPetBuy::init(const std::shared_ptr<PetAttribute>& offered, bool autoClose,
                    const CallBack_Void_B& callback) {
    pet = offered;
    m_isAutoClose = autoClose;
    offer(pet, callback);
    Refresh();
}

void UIPetBuy::Refresh() {
    RefreshPrice();
    m_model->init(pet->Iitem(), false, 0, true);
    if (const auto skill = SkillConfigManager::getSkill(pet->m_Config->m_SkillId)) describe(*skill->Iitem());
    DestroyAnimationSelect();
    if (const float* delay = ofPet(m_listAnimatorSelectDelay))
        callLater("invoke_refreshAniamtionSelect", *delay);
}

// A pet without fragments has its price in coins or diamonds.
void UIPetBuy::RefreshPrice() {
    const bool isOwned = pet->isGet();
    if (pet->m_Config->fragmentCount > 0) {
        const auto price = std::make_shared<PayConfigItem>();
        price->buyInFragmentId = pet->m_Config->fragmentItemId;
        price->priceInFragment = pet->m_Config->fragmentCount;
        m_buttonUnlock->init(
            price, [] { return true; }, m_stringUnlock, "", TypeButtonPay::Unlock, 0);
    }
    m_buttonUnlock->object().setActive(!isOwned);
    MaxObj->setActive(isOwned);
}

// ---------------------------------------------------------------- the effect around the pet

template <class T> const T* UIPetBuy::ofPet(const std::vector<T>& list) const {
    if (list.empty()) return nullptr;
    const auto place = static_cast<size_t>(std::max(pet->m_Config->m_PetId - PetManager::firstPet, 0));
    return &list[std::min(place, list.size() - 1)];
}

void UIPetBuy::invoke_refreshAniamtionSelect() {
    const Ref<SceneObject>* shape = ofPet(m_listAnimatorSelect);
    if (!shape || !*shape) return;
    if (!m_transformParentSelect) m_transformParentSelect = &object();
    m_objectSelect = &engine::clone(**shape, m_transformParentSelect.get());
    m_objectSelect->setLocalPosition({});
    TobrinMonoUtil::SetLayer(m_objectSelect, engine::layers::find("UI"));
    for (engine::Renderer* part : m_objectSelect->getAllBelow<engine::Renderer>(true))
        part->sortingOrder = m_renderOrderSelect;
    callLater("DestroyAnimationSelect", lengthOf(*m_objectSelect));
}

void UIPetBuy::DestroyAnimationSelect() {
    cancelCalls("invoke_refreshAniamtionSelect");
    cancelCalls("DestroyAnimationSelect");
    if (m_objectSelect) engine::destroy(m_objectSelect);
    m_objectSelect = nullptr;
}

// ---------------------------------------------------------------- what the player can do

void UIPetBuy::OnClickUnlock() {
    if (pet->isGet()) return;
    const PetConfig& row = *pet->m_Config;
    const CallBack_Void_B paid{this, [this](bool isPaid) {
                                   if (isPaid) finish(m_isAutoClose);
                               }};
    if (row.fragmentCount < 1) return buy(paid, static_cast<int32_t>(LogPageId::游戏UI界面));
    if (ItemManager::instance->GetItem(row.fragmentItemId)->Count() < row.fragmentCount)
        return offerFragments();
    {
        const auto saved = engine::preferences().group();
        ItemManager::instance->AddItem(row.fragmentItemId, -row.fragmentCount);
        pet->dealSuccess(DealReason::Unlock, 1);
    }
    paid(true);
}

void UIPetBuy::offerFragments() {
    const CallBack_Void_B watched{this, [this](bool) {
                                      UIUniversalView::Hide();
                                      Refresh();
                                  }};
    const CallBack_Void_B answer = [watched, item = pet->m_Config->fragmentItemId](bool isVideo) {
        if (isVideo)
            UniversalVideoManager::PlayVideo(fragmentVideo, item, 1, watched);
        else
            UIUniversalView::Hide();
    };
    UIUniversalView::Show("", "宠物币不足，可以通过以下方式获取", "", "观看视频", "进行游戏", answer, false,
                          false, 1000);
}

void UIPetBuy::OnClose() {
    finish(false);
}

void UIPetBuy::finish(bool isUnlocked) {
    close();
    UniversalVideoManager::HideBanner();
    answer(isUnlocked);
}

}
