/*
 * Turns a collected pickup into sound, sparks, special effects, currency and progress.
 * AddPickupData runs the steps: PlayEffects, then what the spawnID does, then one Credit for each
 * entry of pickupDatas, and last the task cards and the level's target. Special effects and
 * credits are independent, so a shield that also carries points gives both. Managers are mostly
 * looked up at the moment of use, and many steps are skipped when theirs is absent.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fly/fly_base.h"
#include "game/pickups/cash/telephone_fare.h"
#include "game/pickups/pickup_spawn.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/scenes/player_model_controller.h"
#include "game/skills/skill_manager.h"
#include "game/tasks/cards/task_cards_manager.h"

#include "engine/base/text.h"
#include "engine/render/camera.h"

#include <map>

// What a runner gets for a pickup.
namespace game {

namespace {

// The item number under which the task cards count each prop; a spawnID not listed here adds
// nothing in AddPickupData.
const std::map<int32_t, int32_t> propItems = {
    {pickupID::doubleCoin, 6}, {pickupID::shield, 4}, {pickupID::magnet, 7}};

void useProp(PlayerControl& player, TypeProp prop, float seconds) {
    if (const Ref<SkillManager> skills = SkillManager::Instance())
        skills->UseProp(static_cast<int32_t>(prop), seconds);
    if (player.characterModelCtrl) player.characterModelCtrl->Play("Run_Ani_1");
}

void addScore(float score) {
    DynamicData::setRunScore(DynamicData::RunScore() + score);
}

}

void PickupSpawn::AddPickupData() {
    PlayEffects();
    UseSpecialEffect();
    for (const PickupData& data : pickupDatas) Credit(data);
    if (const auto prop = propItems.find(spawnID); prop != propItems.end())
        TaskCardsManager::intance().Gather(prop->second, 1);
    if (runningLevel::asksFor(LevelType::GetPickup, spawnID))
        LevelModelManager::Instance->AddLevelTargetProgress(1);
}

void PickupSpawn::PlayEffects() {
    // Low quality drops the sound along with the sparks, but the credits still follow.
    if (QualityManager::isLow) return;
    const bool isEnergy = object().tag() == "Energy";
    isEnergy ? MusicManager::PlayEnergy() : MusicManager::PlayCoin();
    const Ref<AssetManager> assets = AssetManager::instance;
    const Ref<SceneObject> sparks = assets && playerCtrl ? assets->getPickupParticle(isEnergy) : nullptr;
    if (!sparks) return;
    sparks->setParent(playerCtrl->trans, false);
    // A rolling runner has its own position for the sparks, relative to the transform they were
    // just attached to.
    sparks->setLocalPosition(playerCtrl->character->isRoll ? playerCtrl->rollCoinEffectPos
                                                           : playerCtrl->coinEffectPos);
    sparks->setActive(true);
}

void PickupSpawn::UseSpecialEffect() {
    if (!playerCtrl) return;
    const Character& runner = *playerCtrl->character;
    if (spawnID == pickupID::wings) {
        if (!QualityManager::isLow && !runner.isFly && !runner.isChangeToMecha && !runner.isTimeTravel)
            playerCtrl->StartFly2();
        // Wings end here even when no flight starts, for instance because the runner already
        // flies.
        return;
    }
    if (spawnID == pickupID::energy) {
        if (DataController::instance)
            DataController::setCurCollectEnergyNum(DataController::curCollectEnergyNum() + 1);
        MusicManager::PlayAudioNew("CollectEnergy");
        return;
    }
    // Wings and energy are dealt with above and work without this condition; everything in the
    // switch needs it.
    if (!GameHelper::isFromLoading()) return;
    const Ref<GameRunUI> display = GameRunUI::instance;
    const AdditionManager& bonuses = AdditionManager::instance();
    switch (spawnID) {
    case pickupID::iceCream:
    case pickupID::pineapple:
        if (!display || pickupDatas.empty()) break;
        // The text is a leading number, the type and the amount, joined by underscores: a
        // pineapple whose first entry has num 50 starts with "4_" and ends with "_50". Only that
        // first entry is shown, hence the check for an empty list.
        display->PlayBingGanAni(engine::str(spawnID == pickupID::iceCream ? 2 : 4, "_",
                                            static_cast<int32_t>(pickupDatas[0].type), "_",
                                            pickupDatas[0].num));
        display->ShowGold50(&object());
        break;
    case pickupID::doubleCoin:
        useProp(*playerCtrl, TypeProp::DoubleCoin, bonuses.CalcPropTimeResult(propSeconds));
        break;
    case pickupID::shield:
        // The shield lasts the plain propSeconds; double coins and the magnet have theirs worked
        // out by the bonuses.
        useProp(*playerCtrl, TypeProp::Shield, propSeconds);
        break;
    case pickupID::magnet:
        useProp(*playerCtrl, TypeProp::Magnet, bonuses.CalcPropTimeResult(propSeconds));
        break;
    case pickupID::letter:
        if (display) display->SetWordMessage(wordStr);
        break;
    case pickupID::chest:
        // The same spawnID serves two rewards: with money set it is a phone credit, without it a
        // chest box.
        if (money.empty())
            AddToChestBoxes();
        else if (const Ref<GroundManager> road = GroundManager::Instance(); road && road->telephoneFare)
            road->telephoneFare->AddTelephoneFare(money);
        break;
    default:
        break;
    }
}

void PickupSpawn::AddToChestBoxes() {
    DataController::setGetTutorialchestBoxNum(1);
    const Ref<GameRunUI> display = GameRunUI::instance;
    // Three boxes fit: at a count of 2 one more is taken and makes 3, and the next only shows that
    // the boxes are full.
    if (GameHelper::chestboxInGameCount() > 2) {
        if (display) display->ShowBoxFull();
        return;
    }
    GameHelper::setChestboxInGameCount(GameHelper::chestboxInGameCount() + 1);
    if (!display) return;
    display->ShowBoxProgress(true);
    display->RefreshBox();
}

void PickupSpawn::Credit(const PickupData& data) {
    if (data.type == LocalPickUpType::金币) {
        // With num 10 a double coin gives 20 to the collection and to the task cards. The score
        // rises by a flat 10 either way, and a flight adds its own bonus to flyAddCoins, doubled
        // likewise.
        const int32_t coins = data.num * (isDoubleCoin ? 2 : 1);
        GameDataManager::addVal(G_DataType::Coin_Collection, coins);
        TaskCardsManager::intance().Gather(static_cast<int32_t>(ItemID::Coin), coins);
        if (playerCtrl && playerCtrl->curFlyingObject)
            playerCtrl->flyAddCoins +=
                (isDoubleCoin ? 2.0f : 1.0f) * playerCtrl->curFlyingObject->GetCoinsAddition();
        addScore(10);
        return;
    }
    // The number of the pickup type is used directly as a G_DataType, so the two enums have to
    // agree on the values that get here.
    GameDataManager::addVal(static_cast<G_DataType>(data.type), data.num);
    // Only the run's score is multiplied: num 5 with a multiple of 3 adds 15 there, but 5 to the
    // stored value.
    if (data.type == LocalPickUpType::积分)
        addScore(static_cast<float>(data.num) * (playerCtrl ? playerCtrl->GetRunScoreMultiple() : 1));
    if (data.type != LocalPickUpType::碎片) return;
    const Ref<CameraFollow> follow = CameraFollow::Instance;
    if (GameRunUI::instance && follow && follow->cam)
        GameRunUI::instance->OnShowChrisShoesFly(follow->cam->worldToScreen(Self->position()));
    if (ItemManager::instance) ItemManager::instance->AddItem(fragmentItemId, 1);
}

}
