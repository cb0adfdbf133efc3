/*
 * Builds the models of a runner and swaps them during a run. Init leads the way: hero first, then
 * its animator controller and the start callback, then pet and ride, and health last. Models hang
 * under containers, and the hero's own container moves to the ride's seat and back again. Most
 * methods share characterContrl, playerId, petId and driverId, so the hero must stand before an
 * animator, a mech or a ride can use it. Loads may fail, and most steps then leave their field
 * null for later ones to test.
 */
#include "game/scenes/ships_control.h"

#include "game/app/drevan_ui_game_interface.h"
#include "game/app/game_model_helper.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/word_config.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/enemies/npc_control.h"
#include "game/heroes/backpacks/backpack_manager.h"
#include "game/heroes/riders/driver_manager.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/scenes/driver_model_controller.h"
#include "game/scenes/equip_mode_info.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/pet_model_controller.h"
#include "game/scenes/player_model_controller.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/animator.h"
#include "engine/animation/animator_controller.h"
#include "engine/base/random.h"
#include "engine/render/camera.h"
#include "engine/render/material.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/tween/tween.h"

namespace game {

DESCRIBE(ShipsControl, Component,
         FIELDS(healthy, m_cameraBossSpecial, Boat, PlayerContainer, m_mechControl, m_transformMechContainer,
                Pet, petModelCtrl, driverModelCtrl, PetContainer, PetContainerTurnBased, Driver,
                DriverContainer, isHavePet, isHaveDriver, shadowObj, mechaUIShadowPos, mechaUIShadowRot,
                shadowMaterial, characterContrl, cutscenes, mechaContainerUpOffset, startMechaContainerPos,
                shadowRightDirName, newPetScale, isDoubleCritDamage, m_runTypeID, playerId, petId, driverId,
                skinId, petIdleTime, tempPlayerParent, defSite, shipsSite, shipRenderList, editorShipId)
             METHODS(initShips, UpgradeRoleInGame, createPlayer, ChangePlayerAnimatorControl,
                     RestChangePlayerAnimatorControl, createPet, DestoryPet, createMech, EndMecha,
                     DestoryMech, PlayMechSkill, RotationModel, ResetRoleMechModel, resetMechEquipmentSkill,
                     ShowShip, startRide, endRide, HideShip, SetShipSite, CheckShipRender, UpdateRenders,
                     CheckHitObs, Relay, DestoryPlayer, DestroyCutscenes, Reset, setCharacterContrl,
                     SetBossSpecail, hideShadow, showShadow, SetshadowMaterial, UpdateShadowMaterial,
                     UpdateShadowFade, SetMechaUIShadowPos, ResetMechaUIShadowPos, UpdateRunAfterTransform,
                     GetWeaponId, PlayPetSkillAni, UpdateAnimation, npcInitShips, EditorSetShip,
                     EditorUseShip, EditorRemoveShip, TryNextPet, TryNextRide))

namespace {

// Menus may have had it on a layer of theirs.
void put(SceneObject& model, SceneObject* parent) {
    // Looked up at the first call and kept for the later ones.
    static const int layer = engine::layers::find("Player");
    TobrinMonoUtil::SetLayer(&model, layer);
    model.setParent(parent, false);
    // The pose is cleared after parenting, since local values count from the parent. A size given
    // earlier is lost here, so BuildPet and endRide set theirs after this call.
    model.setLocalPosition({});
    model.setLocalRotation({});
    model.setLocalScale(Vector3::one());
}

// Takes the reference itself, so the caller's field is emptied too. It must not be null, as the
// object is used at once.
void endNow(Ref<SceneObject>& model) {
    model->setActive(false); // it is there until the frame ends
    engine::destroy(model);
    model = nullptr;
}

}

void ShipsControl::onWake() {
    // Only a component below a PlayerControl becomes the shared instance; others leave it as it
    // was.
    if (object().getInParents<PlayerControl>()) instance = this;
    if (engine::Renderer* shadow = shadowObj ? shadowObj->get<engine::Renderer>() : nullptr) {
        shadowMaterial = shadow->material();
        UpdateShadowMaterial(Vector3::right());
        SetshadowMaterial(0);
    }
    // Init adds its offset to this stored start and not to the current position, so repeated runs
    // and relays don't lift the mech higher each time.
    if (m_transformMechContainer) startMechaContainerPos = m_transformMechContainer->localPosition();
}

// ---------------------------------------------------------------- a run begins

void ShipsControl::Init(OnPlayerInitCallback callback, int32_t health) {
    // Stored before initShips, which fires it by way of ChangePlayerAnimatorControl.
    onPlayerInitCallback = std::move(callback);
    initShips();
    if (!healthy) healthy = object().get<Healthy>();
    if (healthy) healthy->Init(health);
    SetBossSpecail(false);
    if (m_transformMechContainer)
        m_transformMechContainer->setLocalPosition(startMechaContainerPos +
                                                   Vector3::up() * mechaContainerUpOffset);
}

void ShipsControl::initShips() {
    // A runner given earlier through setCharacterContrl is kept; the player is only the default.
    if (!characterContrl) characterContrl = PlayerControl::Instance();
    // This number goes to the runner. createPet further down works out petId again from the
    // PetManager.
    petId = GameDataManager::getVali(G_DataType::Pet_ID);
    characterContrl->petId = petId;
    PlayerControl::Instance()->equipId = 0;
    // The menu may have made it.
    if (!GameHelper::isFromLoading() || !Boat || playerId != GameDataManager::getCurrentRoleIndex())
        createPlayer();
    else
        WingManager::PutOnOwn(*Boat, playerId); // bought since
    // The field holds one scene, so the last one goes before a new one is cloned.
    DestroyCutscenes();
    if (const SceneObject* scene = engine::resources::loadTemplate("Cutscenes/Cutscenes_1")) {
        cutscenes = &engine::clone(*scene);
        // Stays off until CutscenesControl places it on the road and switches it on.
        cutscenes->setActive(false);
    }
    // Needs the playerId that createPlayer settled. The run's callback fires in here, before the
    // pet and the ride are built.
    ChangePlayerAnimatorControl();
    if (PlayerModelController* hero = Boat ? Boat->get<PlayerModelController>() : nullptr)
        hero->PlayUIOpenningEffect(false, 0);
    createPet(false, newPetScale);
    if (driverId >= 0) ShowShip();
    // Counted from 0, so this is the hero whose model file has number 6.
    isDoubleCritDamage = playerId == 5;
}

// ---------------------------------------------------------------- the hero

bool ShipsControl::BuildHero(int32_t index) {
    // With the menus' interface there, the hero comes from its helper: hero 2 asks for item Role1
    // + 2. If that yields nothing, the prefabs below are tried.
    if (KVUIInterface::instance)
        if (auto* heroes = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Role1))
            Boat = heroes->loadModle(index + static_cast<int32_t>(ItemIDCustom::Role1)).modelObj;
    // createPlayer has emptied Boat before it calls this, so a hero found here is the one just
    // loaded.
    if (Boat) {
        playerId = index;
        return true;
    }
    const auto prefab = engine::resources::loadTemplate("Players/Prefab/PlayerPrefab");
    const auto model =
        engine::resources::loadTemplate(engine::str(WordConfig::PLAYER_MODEL_RESOURCE_PATH, index + 1));
    // Both templates are checked before either is cloned, so a failure leaves no half-built hero
    // and Boat stays null.
    if (!prefab || !model) return false;
    Boat = &engine::clone(*prefab);
    put(engine::clone(*model), Boat);
    // Set only on success, so after the fallback in createPlayer the number matches the model that
    // stands there.
    playerId = index;
    return true;
}

void ShipsControl::createPlayer() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!characterContrl) characterContrl = player;
    // Only the player's hero is built here. With another runner set, the method returns before it
    // tears anything down.
    if (characterContrl.get() != player.get()) return;
    // Comes before playerId changes. It also notes the old animator's runType and takes down the
    // mech, which belongs to the old hero.
    DestoryPlayer();
    playerId = GameDataManager::getCurrentRoleIndex();
    // A negative index means no hero, and Boat stays null.
    if (playerId < 0) return;
    if (!BuildHero(playerId)) {
        engine::logError(engine::str("There is no model of hero ", playerId));
        GameHelper::ShowAlertTip(WordConfig::MODEL_LOAD_FAIL);
        skinId = 0;
        // On success playerId becomes 0, and the skills, backpack and wings below are those of
        // hero 0. If this fails too, there is no hero and playerId keeps the wanted number.
        if (!BuildHero(0)) return;
    }
    // UpdateRunAfterTransform lifts and turns this parent, so a new hero begins with it at rest.
    if (SceneObject* parent = object().parent()) {
        parent->setLocalPosition({});
        parent->setLocalRotation({});
    }
    PlayerContainer->setActive(true);
    put(*Boat, PlayerContainer);
    if (QualityManager::isLow)
        for (engine::SkinnedMeshRenderer* renderer : Boat->getAllBelow<engine::SkinnedMeshRenderer>(true))
            for (size_t i = 0; i < renderer->sharedMaterials().size(); ++i)
                renderer->material(static_cast<int>(i))->setShader(engine::Shader::find("Unlit/Texture"));
    if (const auto shadow = shadowObj ? shadowObj->get<engine::BlobShadow>() : nullptr)
        shadow->body = Boat->findDepthFirst("hips"); // also where he is thrown back
    // Rides, rivals' equipment and the handover scene reach the hero's model through this field,
    // so it must follow each new Boat.
    characterContrl->characterModelCtrl = Boat->get<PlayerModelController>();
    if (const Ref<PlayerModelController> hero = characterContrl->characterModelCtrl)
        hero->init(characterContrl, false, playerId);
    if (SkillManager::instance) SkillManager::instance->InitSkillPrefab(playerId);
    BackpackManager::instance().PutOn(*Boat, playerId);
    WingManager::PutOnOwn(*Boat, playerId);
}

// Gives the hero its animator controller for runs and then fires the start callback. The callback
// is taken out of its field before it is called, so calling this again doesn't fire it twice.
void ShipsControl::ChangePlayerAnimatorControl() {
    // For playerId 2 the bundle is "player3" and the resource "Player3/Player3Game".
    const std::string name = engine::str("Player", playerId + 1);
    const auto controller = AppBundleAgent::GetResource<engine::AnimatorController>(
        engine::str("player", playerId + 1), name + "/" + name + "Game");
    if (AnimatorControl* animator = characterContrl->Animator()) animator->Init(controller);
    // Even without a hero the run must begin.
    std::exchange(onPlayerInitCallback, {})();
}

void ShipsControl::RestChangePlayerAnimatorControl() {
    ChangePlayerAnimatorControl();
    AnimatorControl* animator = PlayerControl::Instance()->Animator();
    if (!animator) return;
    // DestoryPlayer read this from the old hero's animator; the new hero goes on with the same
    // kind of run.
    animator->SetInteger("runType", m_runTypeID);
    animator->PlayPlane();
}

void ShipsControl::Relay(int32_t id) {
    // Must come before Init, which changes playerId and the health. Afterwards the value would
    // land under the wrong hero.
    playerHealty[playerId] = healthy->HealthyValue();
    // The id only picks the health. initShips takes the hero from getCurrentRoleIndex, so the
    // current role must already be this one.
    const auto saved = playerHealty.find(id);
    // If hero 1 left with 40, it returns with 40. A hero who hasn't run yet has no entry and gets
    // -1, which means full health.
    Init({}, saved == playerHealty.end() ? -1 : saved->second);
    if (const Ref<KVUIInterface> screens = KVUIInterface::instance)
        screens->OnPlayerHurt(healthy->HealthyValue());
}

void ShipsControl::DestoryPlayer() {
    if (Boat) {
        const auto hero = Boat->get<PlayerModelController>();
        // A hero without a working animator leaves the last known runType in place.
        if (hero && hero->aniControl && hero->aniControl->animator)
            m_runTypeID = hero->aniControl->animator->getInt("runType");
        endNow(Boat);
    }
    // Done even without a hero, since a mech can stand on its own.
    DestoryMech();
}

void ShipsControl::DestroyCutscenes() {
    if (cutscenes) endNow(cutscenes);
}

void ShipsControl::Reset() {
    // Ends the hero directly and not through DestoryPlayer, so the mech and the noted runType are
    // left alone.
    if (Boat) endNow(Boat);
    if (Pet) endNow(Pet);
    DestroyCutscenes();
    if (healthy) healthy->ResetFlash();
    UpdateShadowMaterial(Vector3::right());
    // Takes away the offset that Init added for the run.
    if (m_transformMechContainer) m_transformMechContainer->setLocalPosition(startMechaContainerPos);
}

// ---------------------------------------------------------------- pet, mech and ride

void ShipsControl::createPet(bool fromUI, Vector3 scale) {
    // The squared length is compared, so this catches lengths below 0.00001. A pet of that size
    // couldn't be seen, and it gets size one.
    if (scale.lengthSquared() < 1e-10f) {
        scale = Vector3::one();
        engine::logGame("A pet of no size");
    }
    // Turns an item id into an index from 0: Pet + 3 gives 3. An id below Pet gives a negative
    // number, which BuildPet takes as no pet.
    petId = PetManager::SharedPetManager().getCurPetItemID() - static_cast<int32_t>(ItemIDCustom::Pet);
    BuildPet(fromUI, scale);
}

void ShipsControl::BuildPet(bool fromUI, Vector3 scale) {
    if (!characterContrl) characterContrl = PlayerControl::Instance();
    TobrinLog::Log(engine::str("createPet:", petId));
    // Both flags drop first and rise again only at the end, so each early return below leaves them
    // saying there is no pet.
    isHavePet = characterContrl->isHavePet = false;
    // Stops the menu's idle loop before its pet goes, so that a second loop can't start beside it.
    stopRoutines("UpdateAnimation");
    DestoryPet();
    if (petId < 0 || GameDataManager::getVali(G_DataType::Game_Mode) == 5) return; // nobody races with a pet
    auto* pets = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Pet);
    Pet = pets ? pets->loadModle(petId + static_cast<int32_t>(ItemIDCustom::Pet)).modelObj : nullptr;
    if (!Pet) return;
    // One container is on and the other off, depending on whether the pet is for the menus.
    PetContainer->setActive(!fromUI);
    PetContainerTurnBased->setActive(fromUI);
    put(*Pet, fromUI ? PetContainerTurnBased : PetContainer);
    if (fromUI) PetContainerTurnBased->setLocalScale(scale);
    // Has to follow put, which sets the size to one.
    Pet->setLocalScale(scale);
    petModelCtrl = Pet->get<PetModelController>();
    if (petModelCtrl) {
        petModelCtrl->petLevel = GameDataManager::getVali(G_DataType::Skin_Index, 2);
        petModelCtrl->init(petId, characterContrl);
        petModelCtrl->SetModelScale();
        // Pets take their controller by number from 1: petId 0 loads "Pet1Game".
        if (const Ref<engine::Animator> animator = petModelCtrl->aniControl->animator)
            animator->setController(engine::resources::load<engine::AnimatorController>(
                engine::str("AnimatorController/Game/Pet", petId + 1, "Game")));
        // Only in the menus is the idle repeated on a timer.
        if (fromUI) startRoutine("UpdateAnimation");
    }
    isHavePet = characterContrl->isHavePet = true;
    // Only the player's pet is stored, and only once its model has loaded. A rival's leaves the
    // stored number alone.
    if (characterContrl->IsPlayer()) GameDataManager::setVal(G_DataType::Pet_ID, petId);
    Pet->setActive(true);
}

Routine ShipsControl::UpdateAnimation() {
    // DestoryPet empties this field, so the loop also ends by itself at its next turn.
    while (petModelCtrl) {
        petModelCtrl->playIdleAni(0);
        co_await engine::seconds(petIdleTime);
    }
}

void ShipsControl::LendPet(int32_t index) {
    // Set directly, without asking the PetManager, so the next createPet goes back to the player's
    // own choice.
    petId = index;
    BuildPet(false, Vector3::one());
}

void ShipsControl::PlayPetSkillAni() {
    if (petModelCtrl) petModelCtrl->PlaySkillAnim();
}

void ShipsControl::DestoryPet() {
    // Without a pet the containers aren't touched either, so BuildPet can call this every time.
    if (!Pet) return;
    endNow(Pet);
    petModelCtrl = nullptr;
    PetContainer->setActive(false);
    PetContainerTurnBased->setActive(false);
}

void ShipsControl::createMech(bool) {
    const int32_t hero = GameDataManager::getCurrentRoleIndex();
    // The hero's own mech is used again when it exists. Only a missing one or another hero's leads
    // to a build.
    if (!m_mechControl || playerId != hero) {
        if (m_mechControl) {
            // Brings the hero back to its own container first, since DestoryMech then destroys
            // whatever hangs under the mech's container.
            EndMecha();
            DestoryMech();
        }
        playerId = hero;
        m_mechControl = BuildMech(hero);
        if (!m_mechControl) return;
    }
    // Done for a reused mech too, because RotationModel may have left it turned.
    put(m_mechControl->object(), m_transformMechContainer);
    m_mechControl->object().setActive(true);
    UpdateRenders(false); // a ride waits meanwhile
    // Without a hero the mech just stands there, as the opening needs the hero's model.
    if (!Boat) return;
    m_mechControl->PlayMechaCarOpen(Boat->get<PlayerModelController>());
    characterContrl->character->isJumpDouble = false;
}

Ref<MechModelControl> ShipsControl::BuildMech(int32_t hero) {
    // Unlike BuildHero, this doesn't fall back on the prefabs: if the interface is there but its
    // helper yields nothing, there is no mech.
    if (KVUIInterface::instance) {
        auto* mechs = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Mech);
        const Ref<SceneObject> mech =
            mechs ? mechs->loadModle(hero + static_cast<int32_t>(ItemIDCustom::Mech)).modelObj : nullptr;
        return mech ? mech->get<MechModelControl>() : nullptr;
    }
    TobrinLog::Error(engine::str("PlayerId is ", hero));
    const auto model = engine::resources::loadTemplate(engine::str("Mech/Mech_", hero + 1));
    const auto prefab = engine::resources::loadTemplate("Mech/MechPrefab");
    if (!model || !prefab) return nullptr;
    SceneObject& mech = engine::clone(*prefab);
    SceneObject& body = engine::clone(*model);
    // The body hangs inside the prefab, and the control sits on the outer object, which is the one
    // createMech places.
    put(body, &mech);
    body.setActive(true);
    const auto control = mech.get<MechModelControl>();
    control->init(hero);
    return control;
}

void ShipsControl::EndMecha() {
    // Shows the ride again, which createMech and PlayMechSkill had hidden.
    UpdateRenders(true);
    if (Boat) {
        PlayerContainer->setActive(true);
        put(*Boat, PlayerContainer);
    }
    // The mechs are only switched off and m_mechControl is kept, so the next createMech can use
    // the same one.
    if (m_transformMechContainer)
        for (SceneObject* mech : m_transformMechContainer->children()) mech->setActive(false);
}

void ShipsControl::DestoryMech() {
    // Clears everything in the container and not just the current mech.
    if (m_transformMechContainer)
        for (SceneObject* mech : m_transformMechContainer->children()) engine::destroy(mech);
    m_mechControl = nullptr;
}

void ShipsControl::PlayMechSkill() {
    // Builds the mech on demand. That can fail, hence the second test.
    if (!m_mechControl) createMech(false);
    if (!m_mechControl) return;
    UpdateRenders(false);
    m_mechControl->object().setActive(true);
    m_mechControl->initModelForGame(Boat);
    // RotationModel starts its turn under this same id. Left running, it would overwrite the
    // rotation set on the next line.
    engine::tween::pause(m_mechControl.get());
    m_mechControl->object().setLocalRotation({});
    m_mechControl->PlaySkill();
}

void ShipsControl::RotationModel(float duration) {
    if (!m_mechControl) return;
    // An earlier turn is paused first, so that two of them don't pull at the same rotation.
    engine::tween::pause(m_mechControl.get());
    // Only a stopped runner in a run-after level gets the slow turn to 270 degrees. Otherwise the
    // mech faces straight ahead at once.
    if (characterContrl->isStopRun && runningLevel::isRunAfter())
        engine::tween::localRotation(m_mechControl->object(), {0, 270, 0}, duration).id(m_mechControl.get());
    else
        m_mechControl->object().setLocalRotation({});
}

void ShipsControl::ResetRoleMechModel() {
    UpdateRenders(true);
    if (Boat) put(*Boat, PlayerContainer);
    // Hidden but kept, like in EndMecha, so its equipment can still be reset below.
    if (m_mechControl) m_mechControl->object().setActive(false);
    resetMechEquipmentSkill();
}

void ShipsControl::resetMechEquipmentSkill() {
    if (m_mechControl) m_mechControl->resetEquipment();
}

void ShipsControl::ShowShip() {
    startRide();
    // startRide may give up, so the flag is asked first. The site comes after it because it may
    // replace the seat position set there.
    if (isHaveDriver) SetShipSite(driverId);
}

void ShipsControl::startRide() {
    TobrinLog::Log(engine::str("createRide:", driverId));
    endRide(); // off the old seat
    // With no ride chosen the runner is left on foot, as endRide has already put him back.
    if (driverId < 0) return;
    // endRide passes over a model that came without a DriverModelController, since isHaveDriver
    // was never set for it. It is cleared here.
    if (Driver) endNow(Driver);
    auto* rides = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Rider_Start);
    Driver = rides ? rides->loadModle(driverId + static_cast<int32_t>(ItemIDCustom::Rider_Start)).modelObj
                   : nullptr;
    if (!Driver) return;
    put(*Driver, DriverContainer);
    driverModelCtrl = Driver->get<DriverModelController>();
    if (!driverModelCtrl) return;
    driverModelCtrl->charactorCtrl = characterContrl;
    driverModelCtrl->Init(driverId);
    // Noted only once, while the container still hangs in its usual place. endRide needs it to
    // bring the container back from the seat.
    if (!tempPlayerParent) tempPlayerParent = PlayerContainer->parent();
    if (const Ref<SceneObject> seat = driverModelCtrl->playerDriverBoneTrans) {
        // The whole container moves, so whatever else hangs in it rides along with the hero.
        PlayerContainer->setParent(seat, false);
        const int32_t hero = GameDataManager::getCurrentRoleIndex();
        // Heroes 4 and 5 on ride 1 sit at an offset; hero 4 on ride 2 sits at zero like the
        // others.
        const bool isTall = (hero == 4 || hero == 5) && driverId == 1;
        PlayerContainer->setLocalPosition(isTall ? Vector3{-1.9f, -1.6f, 0.4f} : Vector3{});
    }
    driverModelCtrl->startDriver();
    if (const Ref<PlayerModelController> hero = characterContrl->characterModelCtrl)
        hero->startDriver(driverId);
    // Comes after every early return, so endRide can rely on the ride's parts being in place when
    // this is true.
    isHaveDriver = true;
    RunScope::hold({this, &ShipsControl::HideShip}, Until::End);
    // Must follow isHaveDriver, which decides there whether the ride is shown.
    CheckShipRender();
    characterContrl->character->isRide = true;
    characterContrl->characterData->driverInfo = DriverManager::RideOf(driverId);
    if (characterContrl->IsPlayer()) GameDataManager::setVal(G_DataType::Rider_ID, driverId);
}

void ShipsControl::endRide() {
    // Does nothing on foot, so startRide and HideShip can call it without asking.
    if (!isHaveDriver) return;
    isHaveDriver = characterContrl->character->isRide = false;
    characterContrl->characterData->driverInfo = nullptr;
    put(*PlayerContainer, tempPlayerParent);
    // Must follow put, which sets the size to one.
    PlayerContainer->setLocalScale({1.1f, 1.1f, 1.1f});
    DriverContainer->setLocalScale(Vector3::one());
    characterContrl->characterModelCtrl->endDriver();
    endNow(Driver);
    driverModelCtrl = nullptr;
}

void ShipsControl::HideShip() {
    endRide();
    // -1 is no ride's index, so the default site is applied to the container.
    SetShipSite(-1);
}

void ShipsControl::EditorUseShip() {
    const auto bridge = std::dynamic_pointer_cast<DrevanUIGameInterface>(KVUIInterface::instance->mInf);
    if (bridge) bridge->UseDriver(editorShipId);
}

void ShipsControl::EditorRemoveShip() {
    HideShip();
}

void ShipsControl::TryNextPet() {
    PetManager& pets = PetManager::instance();
    const int32_t first = static_cast<int32_t>(ItemIDCustom::Pet);
    // Steps to the next pet and wraps round. With 3 pets, index 0 leads to 1 and index 2 to 3 % 3
    // = 0. An id below Pet gives 0 too, the first pet.
    pets.setM_OnBoatPetId(first + std::max(pets.m_OnBoatPetId() - first + 1, 0) % pets.PetCount());
    createPet(false, newPetScale);
}

void ShipsControl::TryNextRide() {
    // Worked out before the ride is removed, since that clears isHaveDriver. Ride 2 leads to 3,
    // and on foot it begins at 0.
    editorShipId = isHaveDriver ? driverId + 1 : 0;
    EditorRemoveShip();
    EditorUseShip();
}

// Half of the rivals wear the first piece of their equipment.
void ShipsControl::npcInitShips() {
    const Ref<PlayerModelController> model = characterContrl ? characterContrl->characterModelCtrl : nullptr;
    // The player's equipment is his own choice, so he is left out.
    if (!model || characterContrl->IsPlayer()) return;
    skinId = engine::random::range(0, 2);
    model->init(characterContrl, false, playerId);
    if (!model->equipModeInfo || model->equipModeInfo->equip_Game.empty()) return;
    // The draw is 0 or 1 and becomes a bit at the place of the piece's id: with id 3 the result is
    // 0 for nothing or 8 for that piece.
    const int32_t worn = engine::random::range(0, 2) << model->equipModeInfo->equip_Game[0].equipId;
    if (auto npc = characterContrl->object().get<NPCControl>()) npc->equipId = worn;
    model->PutOnEquipInGame(worn, true);
}

void ShipsControl::SetShipSite(int32_t index) {
    // With three sites, 0 to 2 use their own, while 3 or -1 falls to the default. Without a
    // default the container stays as it is.
    if (index >= 0 && index < static_cast<int32_t>(shipsSite.size()))
        shipsSite[static_cast<size_t>(index)].SetSite(PlayerContainer);
    else if (defSite)
        defSite->SetSite(PlayerContainer);
}

void ShipsControl::CheckShipRender() {
    shipRenderList.clear();
    // The hero sits below the ride, so his renderers are found as well. They are left out, or
    // hiding the ride for a mech would hide him too.
    if (Driver)
        for (engine::Renderer* renderer : Driver->getAllBelow<engine::Renderer>(true))
            if (!renderer->object().getInParents<PlayerModelController>())
                shipRenderList.emplace_back(renderer);
    UpdateRenders(isHaveDriver);
}

void ShipsControl::UpdateRenders(bool show) {
    // endRide doesn't clear this list, so each entry is tested before use.
    for (const Ref<engine::Renderer>& renderer : shipRenderList)
        if (renderer) renderer->setEnabled(show);
}

void ShipsControl::CheckHitObs() {
    // On foot, or with protection already active, the ride isn't touched.
    if (!isHaveDriver || healthy->IsGod() || characterContrl->character->isShield) return;
    HideShip();
    // The hit costs the ride, and the short protection keeps the next obstacle from striking right
    // after it.
    healthy->SetInvincible(1.5f, true);
}

// ---------------------------------------------------------------- shadow and stage

void ShipsControl::hideShadow() {
    if (shadowObj) shadowObj->setActive(false);
}

void ShipsControl::showShadow() {
    // On low quality the shadow stays off even when it is asked for.
    if (shadowObj) shadowObj->setActive(!QualityManager::isLow);
}

void ShipsControl::SetshadowMaterial(float strength) {
    if (shadowMaterial) shadowMaterial->setNumber("_ShadowStrength", strength);
}

void ShipsControl::UpdateShadowMaterial(Vector3 right) {
    // The last number is 0 because this is a direction and not a point.
    if (shadowMaterial) shadowMaterial->setVector(shadowRightDirName, {right.x, right.y, right.z, 0});
}

void ShipsControl::SetMechaUIShadowPos(int32_t heroIndex) {
    // A negative index turns into a huge one here, so at() throws for it just as for a hero past
    // the end of the lists.
    const auto hero = static_cast<size_t>(heroIndex);
    shadowObj->setLocalPosition(mechaUIShadowPos.at(hero));
    shadowObj->setLocalEulerAngles(mechaUIShadowRot.at(hero));
}

void ShipsControl::ResetMechaUIShadowPos() {
    if (!shadowObj) return;
    shadowObj->setLocalPosition({});
    shadowObj->setLocalRotation({});
}

void ShipsControl::SetBossSpecail(bool show) {
    if (m_cameraBossSpecial) m_cameraBossSpecial->object().setActive(show);
}

void ShipsControl::UpdateRunAfterTransform() {
    if (!runningLevel::isRunAfter()) return;
    const Character& runner = *characterContrl->character;
    // The cart is for a runner on the ground in his own shape. A mech, a flight or a completed
    // level takes it away.
    const bool isOnCart =
        !runner.isChangeToMecha && !runner.isFly && Master::GameState() != GameState::LevelComplete;
    SceneObject& holder = *object().parent();
    // On the cart the parent stands 0.7 higher and faces backwards; otherwise it returns to zero.
    // Both values are set outright, so calling this repeatedly doesn't add up.
    holder.setLocalPosition({0, isOnCart ? 0.7f : 0.0f, 0});
    holder.setLocalEulerAngles({0, isOnCart ? 180.0f : 0.0f, 0});
    if (const auto ride = holder.child("ChaseRide")) ride->setActive(isOnCart);
}

}
