// Who comes to help: another hero, or a pet that takes over.
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/rules/run_scope.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"

#include <utility>

namespace game {
namespace {

// Size and sprite belong together because the two pictures differ in shape, so setting the sprite
// alone would stretch it.
struct Banner {
    Vector2 size;
    const char* sprite;
};
// Compared with the index after 100 has been taken off, so it stands for role id 104.
constexpr int32_t selvo = 4;
const Banner bannerOfSelvo{{273, 348}, "UI_TeamHelp_Selvo_Image"},
    bannerOfTarro{{281, 328}, "UI_TeamHelp_Tarro_Image"};

}

// Draws a helper for the current role and keeps the index, since RandomHelpRole announces the
// stored one and draws nothing itself. Role id 104 becomes index 4. Call this before
// RandomHelpRole.
int32_t GameRunUI::GetHelpRoleIndex() {
    constexpr int32_t firstHero = 100;
    recordHelpRoleIndex =
        RoleManager::instance().GetRandomHelpRoleId(GameDataManager::getCurrentRoleId()) - firstHero;
    return recordHelpRoleIndex;
}

// Hands the stored index to the callback, at once if there is no animation, otherwise when
// OnHelpRoleShown runs. The count and the sound come before that choice, so they happen either
// way.
void GameRunUI::RandomHelpRole(engine::Delegate<void(int32_t)> callback) {
    const int32_t index = recordHelpRoleIndex;
    // The old count is compared, so only the first help after ResetHelpRoleData is recorded here.
    if (curGameHelpTimes++ == 0) testcurGameFirstHelpRoleIndex = index;
    // Every index other than 4 gets the Tarro picture.
    const Banner& banner = index == selvo ? bannerOfSelvo : bannerOfTarro;
    MusicManager::PlayAudioNew(index == selvo ? "HeroAssistant5" : "HeroAssistant3", true);
    if (!HelpRoleAnimation) return callback(index);
    if (helpRoleImage) {
        helpRoleImage->object().setSize(banner.size);
        GameHelper::SetSpriteCustom(helpRoleImage, banner.sprite);
    }
    // The index is captured by value, so a new draw during the animation does not change what the
    // callback receives. It must be stored before play, as the end of the animation calls it.
    m_callbackHelpRole = [callback, index] { callback(index); };
    CollectHelpRoleTweens();
    // HideHelpRole uses HelpRoleAnimation without a check, so it is registered only past the early
    // return above.
    RunScope::hold({this, &GameRunUI::HideHelpRole});
    HelpRoleAnimation->play();
    if (testanimation) testanimation->play();
    for (const Ref<engine::TweenAnimation>& tween : HelpRoleAnimationList)
        if (tween) tween->play();
}

// Each goes back once it has played.
void GameRunUI::CollectHelpRoleTweens() {
    // Runs its body once. A second pass would add the same tweens to the list and attach the
    // handlers again.
    if (std::exchange(m_isHelpRoleReady, true)) return;
    HelpRoleAnimation->tween().onComplete({this, &GameRunUI::OnHelpRoleShown});
    for (SceneObject* child : HelpRoleAnimation->object().children()) {
        // If several children have a clip player, the last one is kept.
        if (auto clips = child->get<engine::ClipPlayer>()) testanimation = clips;
        auto tween = child->get<engine::TweenAnimation>();
        if (!tween) continue;
        tween->tween().onComplete({tween.get(), &engine::TweenAnimation::playBackwards});
        HelpRoleAnimationList.emplace_back(tween.get());
    }
}

void GameRunUI::OnHelpRoleShown() {
    HelpRoleAnimation->playBackwards();
    // The member is emptied before the call, so a callback that asks for the next helper can store
    // a new one without losing it.
    std::exchange(m_callbackHelpRole, {})();
}

// Nobody comes to help the dead.
void GameRunUI::HideHelpRole() {
    // Dropped without being called, so whoever asked for this helper gets no index.
    m_callbackHelpRole = {};
    HelpRoleAnimation->rewind();
    for (const Ref<engine::TweenAnimation>& tween : HelpRoleAnimationList)
        if (tween) tween->rewind();
}

void GameRunUI::ResetHelpRoleData() {
    // 0 is a possible index, from role id 100, so -1 marks that nobody has helped yet.
    testcurGameFirstHelpRoleIndex = -1;
    curGameHelpTimes = 0;
}

// Keeps the callback for callback_petRelay, which is called right here when there is no animator
// to wait for.
void GameRunUI::game_showPetRelay(CallBack_Void callback) {
    m_callback = std::move(callback);
    if (!m_animatorPet) return callback_petRelay();
    const auto pet = GameHelper::getDataCurrent(PetManager::instance());
    GameHelper::SetSpriteCustom(
        m_animatorPet->object().getBelow<engine::Image>(true),
        pet ? GameHelper::splitByIndex(pet->Iitem()->spriteName, GameHelper::getRebornCount(*pet), '|') : "");
    m_animatorPet->object().setActive(true);
    m_animatorPet->playAgain();
}

void GameRunUI::callback_petRelay() {
    m_callback();
}

// Switches off the object that game_showPetRelay switched on, and leaves the stored callback
// alone.
void GameRunUI::callback_petRelay1() {
    if (m_animatorPet) m_animatorPet->object().setActive(false);
}

}
