/*
 * Builds the model that fits an item's tag, poses it under a parent and drives its animation,
 * sounds, background and labels. The init methods only store the request and raise m_isRefresh;
 * the next onFrame carries it out through Refresh, so flags set in between still count. m_itemOld
 * remembers whose model stands, which decides whether to rebuild and how the old model is disposed
 * of. The model itself is steered largely by named messages, and level events play sounds and
 * renew a hero's material.
 */
#include "game/menu/models/ui_model_helper.h"

#include "game/app/game_model_helper.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/weapons/model_conrol_equipment.h"
#include "game/heroes/wings/wing_config.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/hud/results/game_over_result.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_config.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/ui_pet.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/image_util.h"

#include "engine/animation/animator.h"
#include "engine/animation/animator_controller.h"
#include "engine/animation/clip_player.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"

#include "engine/base/describe.h"
#include "engine/render/texture.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE_ENUM(TypeModelShow, Default, PackageIronvale, MapPet, UIPetNext, UIPetShowCurrent, UIGameSkill,
              UIPetHideParticle, MechButton, Failure, TurnBasedEnemy, Develop)

DESCRIBE(PosInfo, void, FIELDS(pos, rotate, size))

DESCRIBE(UIModelHelper, Component,
         FIELDS(isDestroyOnDis, m_model, m_item, m_itemOld, m_modelParent, m_type, m_isMusicUpgrade,
                m_isMusicModel, rolePos, defaultRolePos, wingPos, defaultWingPos, m_imageRoleSmallLogo,
                m_objectRole, m_animationRole, equipmentPos, defaultEquipmentPos, petPos, defaultPetPos,
                mechPos, defaultMechPos, packagePos, texturePos, m_labelDescription, m_labelName,
                m_spriteItem, m_spriteGrade, m_textureBackground, m_backgroundRole, m_backgroundEquipment,
                m_backgroundPet, m_vec3Role, m_vec3Equipment, m_vec3Pet, m_isTouch, m_isStandby,
                m_rebornCount, m_isAnimation, m_isMaterialNew, isOnlyShowIdle, roleUpgradeEffect,
                roleUpgradePosInfo, itemID_test, m_isRefreshParticle, m_isIronvalePackage, m_MechRoleId,
                m_isRefresh, m_renderLayer, m_lastRoleItemID, m_isStopTreasure, objRoleUpgrade,
                m_isEquipmentComplete, m_isWing, m_roleTemp, petIdleTime, m_modelControlEquipment)
             METHODS(PlayRoleStandBy, ShowWing, SetMaterial, SetParticalSystem, RefreshAnimation, getModel,
                     PlayRoleUpgradeAnimation, PlayRoleUpgradeEffect, PlayWingUpgrade, playUpgradeAnimation,
                     PlayPetAniamtion, PlayAnimatonCompelet, getEquipmentTime, PlaySingleOverAnimation,
                     PlayEquipmentUpgradeEffect, test_modelByItemID, SendMessageByModel,
                     PlayTreasureAnimation, getPackage, LoopPetIdle, LoopSelection, EquipmentSound)
                 OVERLOAD(init, void(std::shared_ptr<Item>, bool, int32_t, bool))
                     OVERLOAD(init, void(int32_t, bool, bool, int32_t)))

namespace {

// Base IDs of the item families. They are the keys of the families' model helpers, and where one
// is taken off an item's ID the rest counts from zero: hero 103 becomes 3.
constexpr int32_t heroes = 100, pets = 31, equipment = 850, mechs = 1600, gifts = 120;

// A tag other than the three named falls to the gift family, so DestroyModel checks the tag before
// it calls. A family without an entry gives null.
GameModelHelper* familyOf(const std::string& tag) {
    const int32_t first = tag == "role"        ? heroes
                          : tag == "pet"       ? pets
                          : tag == "equipment" ? equipment
                                               : gifts;
    const auto* family = GameModelHelper::getDictionary().find(static_cast<ItemIDCustom>(first));
    return family ? family->get() : nullptr;
}

}

// ---------------------------------------------------------------- what is shown

void UIModelHelper::init(std::shared_ptr<Item> item, bool isTouch, int32_t rebornCount, bool isAniamtion) {
    m_item = std::move(item);
    m_isAnimation = isAniamtion;
    m_rebornCount = rebornCount;
    m_isTouch = isTouch;
    // These flags hold for one request. PlayRoleStandBy, ShowWing, SetMaterial, SetParticalSystem
    // and PlayAnimatonCompelet must therefore be called after init, or this line wipes out what
    // they set.
    m_isEquipmentComplete = m_isWing = m_isRefreshParticle = m_isStandby = m_isMaterialNew = false;
    m_isRefresh = true;
}

void UIModelHelper::init(int32_t itemID, bool isTouch, bool isIronvalePackage, int32_t m_RoleID) {
    // The other init touches neither the pack flag nor the pilot, so a mech shown through it takes
    // both as they stand.
    m_isIronvalePackage = isIronvalePackage;
    m_MechRoleId = m_RoleID == -1 ? RoleManager::instance().ICurrentID() : m_RoleID;
    init(ItemManager::instance->GetItem(itemID), isTouch, 0, true);
}

void UIModelHelper::SetParticalSystem(int32_t layer) {
    // Only noted here, since the model may not be built yet. onFrame keeps the request until there
    // is a model, sets the order on its renderers once and then drops it.
    m_renderLayer = layer;
    m_isRefreshParticle = true;
}

void UIModelHelper::test_modelByItemID() {
    init(itemID_test, false, false, -1);
}

void UIModelHelper::onEnabled() {
    GameHelper::addListenerLevel({this, &UIModelHelper::OnLevel});
}

void UIModelHelper::onDisabled() {
    // Drops the pending end of a box opening, so the callback isn't run by the timer after the
    // helper has been disabled.
    cancelCalls("getPackage");
    stopRoutines("LoopPetIdle");
    // The item is kept while the model goes. A later init with the same item still rebuilds,
    // because Refresh tests m_model as well as the item.
    if (isDestroyOnDis) DestroyModel();
    GameHelper::removeListenerLevel({this, &UIModelHelper::OnLevel});
}

void UIModelHelper::onFrame() {
    // The flag is cleared before Refresh runs, so an init made during it raises the flag again and
    // is served on the next frame.
    if (std::exchange(m_isRefresh, false)) Refresh();
    if (!m_isRefreshParticle || !m_model) return;
    for (engine::Renderer* part : m_model->getAllBelow<engine::Renderer>(true))
        part->sortingOrder = m_renderLayer;
    m_isRefreshParticle = false;
}

void UIModelHelper::Refresh() {
    if (!m_item) {
        DestroyModel();
        m_itemOld = nullptr;
        return;
    }
    // Items are compared by pointer. For the same item with its model still standing, only the
    // animation is run again, with the new stage and touch flag; sound, background and texts stay.
    const bool isNew = m_item != m_itemOld;
    if (!m_model || isNew) {
        BuildModel();
        // Must follow BuildModel: the old model is destroyed during the build, and DestroyModel
        // reads the tag and ID of the old item from m_itemOld.
        m_itemOld = m_item;
        if (m_isMusicModel) PlaySelectSound();
    }
    if (m_isAnimation) Animate();
    if (!isNew) return;
    ShowBackground();
    ShowTexts();
}

// ---------------------------------------------------------------- the model

void UIModelHelper::BuildModel() {
    if (!m_modelParent) m_modelParent = &object();
    const std::string& tag = m_item->tag;
    // Uses modelObj with the first pose if it is set, else defaultObj with the second. If neither
    // is set, SetModelInfo gets null, so the old model goes and nothing takes its place.
    const auto take = [this](int32_t family, int32_t itemID, const PosInfo& pose, const PosInfo& otherwise) {
        GameModelHelper* models =
            GameModelHelper::getGameModelHelperByItemIDStart(static_cast<ItemIDCustom>(family));
        const ModelInfoItem made = models ? models->loadModle(itemID, true) : ModelInfoItem();
        if (made.modelObj)
            SetModelInfo(made.modelObj, pose);
        else
            SetModelInfo(made.defaultObj, otherwise);
    };
    if (tag == "role") {
        take(heroes, m_item->itemId, rolePos, defaultRolePos);
        m_lastRoleItemID = m_item->itemId;
    } else if (tag == "Wing") {
        // A wing is shown on its hero: the hero's model is loaded in the wing's pose and PutOn
        // adds the wing. If the wing's config or its hero isn't found, the old model is still
        // removed.
        const auto wing = GameHelper::getDataByItemID<WingConfig>(WingManager::instance(), m_item->itemId);
        const auto hero = wing ? wing->roleAttr() : nullptr;
        if (!hero) return SetModelInfo(nullptr, wingPos);
        take(heroes, hero->itemID, wingPos, defaultWingPos);
        if (m_model) WingManager::PutOn(*m_model, *wing);
    } else if (tag == "pet") {
        take(pets, m_item->itemId, petPos, defaultPetPos);
    } else if (tag == "equipment") {
        take(equipment, m_item->itemId, equipmentPos, defaultEquipmentPos);
        // Has to come after take, because the DestroyModel inside it resets this reference.
        // AnimateEquipment and getEquipmentTime rely on it.
        if (m_model) m_modelControlEquipment = m_model->get<ModelConrolEquipment>();
    } else if (tag == "package") {
        SetModelInfo(GameModelHelper::loadModelGift(), packagePos);
        RestBox();
    } else if (tag == "Mech") {
        take(mechs, m_item->itemId, mechPos, defaultMechPos);
        // The pilot goes out as a number counted from zero, so hero 102 is sent as 2. With the
        // pack flag set the message is left out.
        if (m_model && !m_isIronvalePackage) m_model->send("initModel", m_MechRoleId - heroes);
    } else {
        DestroyModel();
    }
}

void UIModelHelper::SetModelInfo(Ref<SceneObject> model, const PosInfo& pose) {
    DestroyModel();
    if (!model) return;
    m_model = model;
    Place(*model, pose);
    const Ref<GameOverResult> result = GameOverResult::instance;
    const auto animator = model->getBelow<engine::Animator>(true);
    // The rest is for an active result screen only. There the animator gets a controller numbered
    // from one, so item 100 loads the path ending in SingleOver1 or DoubleOver1.
    if (!result || !result->object().isActive() || !animator) return;
    const char* kind =
        result->isSingleOver ? "AnimatorController/UI/SingleOver" : "AnimatorController/UI/DoubleOver";
    animator->setController(
        engine::resources::load<engine::AnimatorController>(engine::str(kind, m_item->itemId - heroes + 1)));
}

// Needs m_modelParent to be set. BuildModel fills it when it is empty, whereas
// PlayRoleUpgradeEffect comes here without doing so and counts on an earlier build or an assigned
// parent.
void UIModelHelper::Place(SceneObject& model, const PosInfo& pose) const {
    TobrinMonoUtil::SetLayer(&model, m_modelParent->layer());
    model.setParent(m_modelParent, false);
    model.setLocalPosition(pose.pos);
    model.setLocalEulerAngles(pose.rotate);
    model.setLocalScale(Vector3::one() * pose.size);
}

void UIModelHelper::DestroyModel() {
    if (!m_model) return;
    // The old item's tag tells how the model must go. Heroes, pets, equipment and packages are
    // handed to their family's helper; wings, mechs, a model without an old item and a family that
    // isn't found take the plain destroy.
    const std::string tag = m_itemOld ? m_itemOld->tag : "";
    GameModelHelper* family =
        tag == "equipment" || tag == "role" || tag == "pet" || tag == "package" ? familyOf(tag) : nullptr;
    if (family)
        family->DestroyObject(m_model, m_itemOld->itemId, false);
    else
        engine::destroy(m_model);
    m_model = nullptr;
    m_modelControlEquipment = nullptr;
}

void UIModelHelper::PlaySelectSound() {
    // Only wings and equipment have a sound on selection. Wings are numbered from 1500, so wing
    // 1502 passes 2.
    if (m_item->tag == "Wing")
        MusicManager::PlayOneShotUI("wingSelect", true, m_item->itemId - 1500);
    else if (m_item->tag == "equipment")
        MusicManager::PlayEquipmentSelect(m_item->itemId - equipment, m_rebornCount);
}

// Without a model the message is dropped, not kept for the frame that builds one. Callers can thus
// use it at any time, but a message sent right after the first init has no effect.
void UIModelHelper::SendMessageByModel(const std::string& message, const engine::Value& value) {
    if (m_model) m_model->send(message, value);
}

// ---------------------------------------------------------------- what it does

void UIModelHelper::RefreshAnimation(bool isTouch) {
    // Acts at once instead of with the next frame. Before the model is built Animate returns
    // early, yet the touch flag stays set for the coming Refresh.
    m_isTouch = isTouch;
    Animate();
}

void UIModelHelper::Animate() {
    // The loops check only that some model exists, so one left running would go on beside the one
    // started below, or send its messages to another item's model.
    for (const char* loop : {"LoopPetIdle", "LoopSelection", "EquipmentSound"}) stopRoutines(loop);
    if (!m_model) return;
    const std::string& tag = m_item->tag;
    // Packages have no branch here, as RestBox already starts the box's clip during the build.
    // They end in the log line, as do unknown tags.
    if (tag == "role")
        AnimateHero();
    else if (tag == "pet")
        AnimatePet();
    else if (tag == "Wing")
        AnimateWing();
    else if (tag == "Mech")
        m_model->send(m_type == TypeModelShow::MechButton ? "PlayButton" : "PlayOut");
    else if (tag == "equipment")
        AnimateEquipment();
    else
        TobrinLog::Log(engine::str("UIModelHelper:", tag, " 无动画!"));
}

void UIModelHelper::AnimateEquipment() {
    if (!m_modelControlEquipment) return;
    m_modelControlEquipment->init(m_rebornCount);
    // A request made through PlayAnimatonCompelet takes the place of the usual animation and
    // starts no sound. Otherwise the sound needs both a true result from PlayAnimation and
    // m_isMusicModel.
    if (m_isEquipmentComplete)
        m_modelControlEquipment->PlayAniamtionComplete();
    else if (m_modelControlEquipment->PlayAnimation() && m_isMusicModel)
        startRoutine("EquipmentSound");
}

Routine UIModelHelper::EquipmentSound() {
    // Because of this wait, another Animate in the same frame stops the routine before it has made
    // a sound.
    co_await engine::nextFrame();
    MusicManager::PlayOneShotUI("m_equipmentanimation");
}

void UIModelHelper::AnimateWing() {
    const auto wing = GameHelper::getDataByItemID<WingConfig>(WingManager::instance(), m_item->itemId);
    const auto hero = wing ? wing->roleAttr() : nullptr;
    if (!hero) return;
    const auto weapon = hero->equipmentConfig();
    m_model->send("ShowWing", true);
    // Zero means that the hero has no owned weapon, so owned stages move up by one: a weapon with
    // a reborn count of 2 sends 3.
    m_model->send("PlayWingShowAni", weapon && weapon->isGet() ? GameHelper::getRebornCount(*weapon) + 1 : 0);
    SyncMaterial(hero->isGetExtened());
}

void UIModelHelper::AnimateHero() {
    const auto hero = RoleManager::instance().getRoleAttr(m_item->itemId);
    if (!hero) return;
    const auto weapon = hero->equipmentConfig();
    // For these four types the caller's m_rebornCount is shown as if the weapon were owned. For
    // the others the hero's own weapon decides, and without one the stage is 0.
    const bool isAsked = m_type == TypeModelShow::PackageIronvale || m_type == TypeModelShow::UIGameSkill ||
                         m_type == TypeModelShow::Failure || m_type == TypeModelShow::TurnBasedEnemy;
    const bool isGet = isAsked || (weapon && weapon->isGet());
    const int32_t stage = isAsked ? m_rebornCount : weapon ? GameHelper::getRebornCount(*weapon) : 0;
    const auto pose = [this](int32_t weaponStage, const std::string& state) {
        m_model->send("PutOnEquipInGame", weaponStage);
        m_model->send("PlayUIAni", state);
    };
    // The first match wins: the enemy, then the failure and skill poses, then standby, then touch.
    // PackageIronvale has no branch of its own and goes on to the last three, with its stage taken
    // from the caller.
    if (m_type == TypeModelShow::TurnBasedEnemy) {
        m_model->send("SetEnemyTurnBased", true);
    } else if (m_type == TypeModelShow::Failure || m_type == TypeModelShow::UIGameSkill) {
        pose(stage, m_type == TypeModelShow::Failure ? "Failure" : "GameSkill");
    } else if (m_isStandby) {
        // An owned weapon at stage 1 sends 2 and plays Weapon2_Stand; without a weapon it is 0 and
        // NoWeapon_Stand.
        pose(isGet ? stage + 1 : 0, isGet ? engine::str("Weapon", stage + 1, "_Stand") : "NoWeapon_Stand");
        m_model->send("HideEffect");
    } else if (m_isTouch) {
        pose(0, "LevelUp");
        m_model->send("HideEffect");
    } else {
        // Set before the routine starts, since LoopSelection reads the field on each pass. It
        // holds the same shifted stage as the standby pose.
        m_roleTemp = isGet ? stage + 1 : 0;
        startRoutine("LoopSelection");
    }
    const auto wing = hero->wingConfig();
    m_model->send("ShowWing", m_isWing || (wing && wing->isGet()));
    SyncMaterial(hero->isGetExtened());
}

Routine UIModelHelper::LoopSelection() {
    // The model is tested again after each wait of six seconds, so the loop ends by itself once
    // the model has been destroyed.
    while (m_model) {
        m_model->send("playSelectRoleAni", m_roleTemp);
        co_await engine::seconds(6);
    }
}

void UIModelHelper::AnimatePet() {
    const auto pet = PetManager::instance().getPetAttributeByItemID(m_item->itemId);
    const int32_t own = pet ? GameHelper::getRebornCount(*pet) : 0;
    // A stage given by the caller goes before the pet's own, and zero means that none was given.
    // The types below may still replace it.
    int32_t stage = m_rebornCount ? m_rebornCount : own, idle = 0;
    bool isPlaying = true;
    switch (m_type) {
    case TypeModelShow::PackageIronvale:
        // Takes the caller's stage even when it is zero, where the default would fall back to the
        // pet's own.
        stage = m_rebornCount;
        break;
    case TypeModelShow::MapPet:
        stage = 0;
        isPlaying = false;
        break;
    case TypeModelShow::UIPetNext:
        // One stage ahead, but no further than the last: with a maximum of 3, a pet at 2 shows 3
        // and a pet at 3 stays there. A pet that isn't found gives 0.
        stage = std::min(pet ? pet->getRebornMaxCount() : 0, own + 1);
        idle = 1;
        break;
    case TypeModelShow::UIPetShowCurrent:
        stage = own;
        isPlaying = false;
        break;
    case TypeModelShow::Develop:
        stage = own;
        break;
    default:
        break;
    }
    m_model->send("Init", m_item->itemId - pets);
    m_model->send("UpdatePetDressUI", stage);
    // Develop wants only the dressed pet, so it gets no animation message, no idle loop and no
    // hiding of effects.
    if (m_type == TypeModelShow::Develop) return;
    if (!isPlaying) {
        m_model->send("PlayUIAni", m_type == TypeModelShow::UIPetShowCurrent ? "UIPetShow" : "Map");
    } else if (m_isTouch) {
        m_model->send("playTouch");
    } else {
        // Idle 1, used for the next stage, plays once without the loop. The message below is sent
        // even when the loop has started, because with isOnlyShowIdle the loop sends no idle of
        // its own.
        if (idle == 0) startRoutine("LoopPetIdle");
        m_model->send("playIdleAni", idle);
    }
    HidePetEffect();
}

void UIModelHelper::HidePetEffect() {
    if (m_model && (m_type == TypeModelShow::UIPetHideParticle || m_type == TypeModelShow::UIPetNext))
        m_model->send("HideEffect");
}

Routine UIModelHelper::LoopPetIdle() {
    while (m_model) {
        // With isOnlyShowIdle each pass merely hides the effect again for the types that want it
        // hidden.
        if (!isOnlyShowIdle) {
            // While isUpgradeOrBuy is set the dialog is left out for one pass. Clearing the flag
            // below lets the next pass speak, provided a UIPet exists.
            if (UIPet::instance && !MusicManager::isUpgradeOrBuy)
                MusicManager::PlayAudioNew(engine::str("PetDialog", UIPet::instance->m_index), true, 0, false,
                                           true);
            MusicManager::isUpgradeOrBuy = false;
            m_model->send("playIdleAni", 0);
        }
        HidePetEffect();
        co_await engine::seconds(petIdleTime);
    }
}

// Uses the model unchecked, so callers test it first. SetMaterial can only add to the hero's own
// state: after SetMaterial(false), a hero whose isGetExtened is true still sends true.
void UIModelHelper::SyncMaterial(bool isNew) {
    m_model->send("SetMaterial", isNew || m_isMaterialNew);
}

void UIModelHelper::PlayRoleUpgradeAnimation() {
    SendMessageByModel("PlayUIAni", "LevelUp");
    SendMessageByModel("HideEffect");
}

void UIModelHelper::PlayWingUpgrade() {
    SendMessageByModel("PlayWingUpgrade");
}

void UIModelHelper::playUpgradeAnimation() {
    if (!m_item || m_item->tag != "pet") return;
    SendMessageByModel("playLevelUp");
    SendMessageByModel("HideEffect");
}

void UIModelHelper::PlayPetAniamtion() {
    SendMessageByModel("playIdleAni", 1);
    HidePetEffect();
}

// Zero for anything that isn't equipment, and also before the equipment's model has been built.
float UIModelHelper::getEquipmentTime() {
    return m_modelControlEquipment ? m_modelControlEquipment->getAnimationRebornTime() : 0;
}

void UIModelHelper::PlaySingleOverAnimation() {
    if (!m_item || m_item->tag != "role") return;
    // Builds anew at once, even if a model stands, so that SetModelInfo can load the controller
    // for a result screen that has become active since. The bool must then go to the new model's
    // animator.
    BuildModel();
    if (const auto animator = m_model ? m_model->getBelow<engine::Animator>(true) : nullptr)
        animator->setBool("IsSingleOver", true);
}

void UIModelHelper::PlayEquipmentUpgradeEffect() {
    TobrinLog::Log("PlayEquipmentUpgradeEffect");
}

void UIModelHelper::PlayRoleUpgradeEffect() {
    if (roleUpgradeEffect) {
        objRoleUpgrade = &engine::clone(*roleUpgradeEffect);
        Place(*objRoleUpgrade, roleUpgradePosInfo);
    }
    const auto hero =
        m_item && m_item->tag == "role" ? RoleManager::instance().getRoleAttr(m_item->itemId) : nullptr;
    // Being at the minimum level is taken as just unlocked: with a minimum of 1, level 1 restarts
    // the animation and level 2 doesn't.
    if (m_animationRole && hero && GameHelper::getLevel(*hero) == hero->getMinLevel())
        m_animationRole->restart();
}

// ---------------------------------------------------------------- beside the model

void UIModelHelper::ShowBackground() {
    if (!m_textureBackground) return;
    const auto show = [this](const std::shared_ptr<engine::Texture>& picture, Vector3 place) {
        m_textureBackground->picture = picture;
        m_textureBackground->object().setLocalPosition(place);
    };
    // An item with another tag leaves the previous picture and its place as they were.
    if (m_item->tag == "equipment") show(m_backgroundEquipment, m_vec3Equipment);
    if (m_item->tag == "role") show(m_backgroundRole, m_vec3Role);
    if (m_item->tag == "pet") show(m_backgroundPet, m_vec3Pet);
}

void UIModelHelper::ShowTexts() {
    // These strings can hold one entry per stage, parted by '|', and m_rebornCount picks the
    // entry.
    const auto part = [this](const std::string& list) {
        return GameHelper::splitByIndex(list, m_rebornCount, '|');
    };
    const std::string& tag = m_item->tag;
    const auto hero = tag == "role" ? RoleManager::instance().getRoleAttr(m_item->itemId) : nullptr;
    if (m_spriteGrade) {
        const auto mech = tag == "Mech" ? MechManage::instance().getMechByItemId(m_item->itemId) : nullptr;
        const auto pet =
            tag == "pet" ? PetManager::instance().getPetAttributeByItemID(m_item->itemId) : nullptr;
        const std::string badge = hero   ? hero->gradeSpriteName
                                  : mech ? mech->gradeSprite
                                  : pet  ? pet->m_Config->gradeSpriteName
                                         : "";
        // Switched both ways, since the helper is reused: after an item with a badge, one without
        // must not keep showing it.
        m_spriteGrade->setEnabled(!badge.empty());
        if (!badge.empty())
            ImageUtil::SetSprite(m_spriteGrade, languageManager::instance->GetSpriteName(part(badge)));
    }
    if (m_labelDescription) m_labelDescription->text = GameHelper::GetStrByCHS(part(m_item->description));
    if (m_labelName) m_labelName->text = GameHelper::GetStrByCHS(part(m_item->name));
    // The picture stands in for a missing model and is emptied when there is one. This works only
    // because Refresh builds the model before it shows the texts.
    if (m_spriteItem) GameHelper::SetSpriteCustom(m_spriteItem, m_model ? "" : part(m_item->spriteName));
    if (!m_objectRole) return;
    m_objectRole->setActive(hero != nullptr);
    if (hero && m_imageRoleSmallLogo) GameHelper::SetSpriteCustom(m_imageRoleSmallLogo, hero->smallLogo);
}

void UIModelHelper::OnLevel(int32_t itemID) {
    // Only the item on show matters. m_isMusicUpgrade holds back the hero's new material too, not
    // just the sounds.
    if (!m_item || m_item->itemId != itemID || !m_isMusicUpgrade) return;
    const std::string& tag = m_item->tag;
    // A record at its minimum level has just been unlocked, so it gets the unlock sound. A record
    // that isn't found counts as not first and leads to the upgrade sound.
    const auto isFirst = [](const auto& record) {
        return record && GameHelper::getLevel(*record) == record->getMinLevel();
    };
    if (tag == "role") {
        const auto hero = RoleManager::instance().getRoleAttrsByItemID(itemID);
        if (m_model && hero) SyncMaterial(hero->isGetExtened());
        isFirst(hero) ? MusicManager::PlayRoleUnlock(itemID - heroes)
                      : MusicManager::PlayUpgradeRole(itemID - heroes);
    } else if (tag == "pet") {
        isFirst(PetManager::instance().getPetAttributeByItemID(itemID))
            ? MusicManager::PlayPetUnlock(itemID - pets)
            : MusicManager::PlayUpgradePet(itemID - pets);
    } else if (tag == "equipment") {
        isFirst(EquipmentManage::instance().getEquipmentByItemID(itemID))
            ? MusicManager::PlayEquipmentUnlock(itemID - equipment)
            : MusicManager::PlayEquipmentUpgrade(itemID - equipment);
    } else if (tag == "Wing") {
        const bool isNew = isFirst(GameHelper::getDataByItemID<WingConfig>(WingManager::instance(), itemID));
        MusicManager::PlayOneShotUI(isNew ? "wingUnlock" : "wingUpgrade", true, itemID - 1500);
    }
}

// ---------------------------------------------------------------- the gift box

void UIModelHelper::ShowBoxParticles(bool isShown) {
    // Needs a model; the callers check for one.
    for (engine::ParticleSystem* part : m_model->getAllBelow<engine::ParticleSystem>(true))
        part->object().setActive(isShown);
}

// Puts a newly built box into its resting state: particles off and the default clip playing, until
// PlayTreasureAnimation opens it.
void UIModelHelper::RestBox() {
    if (!m_model) return;
    ShowBoxParticles(false);
    if (const auto box = m_model->getBelow<engine::ClipPlayer>(true)) box->play();
    if (m_isMusicModel) MusicManager::PlayOneShotUI("treasureBox", true);
}

void UIModelHelper::PlayTreasureAnimation(CallBack_Void callback, bool isStopAnimation, bool isParticle) {
    m_isStopTreasure = isStopAnimation;
    m_callback = std::move(callback);
    // A second call before the box is open replaces the first: the callback was overwritten above
    // and the old timer goes here, so only the new callback is run.
    cancelCalls("getPackage");
    // Becomes the longest of the opening clip and each particle system's delay plus duration. A
    // clip of 1.5 seconds and particles of 2 seconds after a delay of 0.5 give 2.5. Hidden
    // particles count too, and without a model the wait is 0, so the callback still comes.
    float wait = 0;
    if (m_model) {
        if (const auto box = m_model->getBelow<engine::ClipPlayer>(true); box && box->play("open"))
            wait = box->state("open").length();
        ShowBoxParticles(isParticle);
        for (const engine::ParticleSystem* part : m_model->getAllBelow<engine::ParticleSystem>(true))
            wait = std::max(wait, part->duration + part->startDelay);
    }
    callLater("getPackage", wait);
}

void UIModelHelper::getPackage() {
    // Called directly, this cuts the wait short. The timer has to go then, or the callback would
    // run a second time.
    cancelCalls("getPackage");
    if (m_isStopTreasure && m_model) {
        if (const auto box = m_model->getBelow<engine::ClipPlayer>(true); box && box->play("open")) {
            // Going back to time 0 and sampling puts the box into the first pose of its opening
            // clip, and stopping keeps the clip from running on from there.
            box->state("open").time = 0;
            box->sample();
            box->stop();
        }
        ShowBoxParticles(false);
    }
    m_callback();
}

}
