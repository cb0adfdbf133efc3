/*
 * Runs the screen that pages through the pets, with page 0 kept for the pack. Paging, previews and
 * level changes lead to Refresh, which looks up the pet for m_index afresh and leaves each part of
 * the page to a smaller method. After a level change, onLevel holds back the slider and the
 * properties until a flying trail has arrived. A changed item count redraws only prices and
 * tokens.
 */
#include "game/pets/screens/ui_pet.h"

#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/game_model_helper.h"
#include "game/app/packs/ui_download.h"
#include "game/app/types.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/ui_package_pet.h"
#include "game/economy/packs/ui_vip.h"
#include "game/economy/packs/ui_vip_get.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/menu/models/ui_fighting_number.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_model_show.h"
#include "game/menu/models/ui_property.h"
#include "game/menu/models/upgrade_trail.h"
#include "game/minigames/puzzle/light_puzzle_ui.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/ui_pet_skill.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/widgets/ui_position_point.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

// clang-format off
DESCRIBE(UIPet, ItemScreen,
    FIELDS(m_index, m_isPreview, m_listObjectUnlock, m_listObjectUpgrade, m_objectPackageShow, m_objectPackageHide, m_listAnimation, m_point)
    FIELDS(m_textItem, m_textDescription, m_imageGrade, m_imageModel, m_objectDown, m_modelFirst, m_modelSecond, m_imageSpriteNext, nextForm, newPetScale,
           m_imageSkill, m_textSkill, petSkill, m_objectInfomation, unlockObj, brimblesIcon, m_objectParticle, m_FParticleDelaytime, m_FParticleModel, m_FParticleTime)
    FIELDS(m_objectCarry, m_imageFight, m_textCarryInfo, m_stringCarryInfo, m_stringCarryInfoNot)
    FIELDS(m_property, m_propertyNext, m_objectMax, m_sliderUpgrade, m_textUpgradeCount, m_stringUpgradeFormat, m_objectUpgradeTrail,
           m_vec3UpgradeTrail, m_FFlyTime, m_FSliderTime)
    FIELDS(m_buttonUnlock, m_buttonUpgrade, m_buttonQuickUpgrade, m_buttonVIP, m_objectUpgrade, m_objectUnlockMax, m_objectPayUnlock, m_isVIPAnimation, m_objectUnlockVIP, m_vipAnimation, m_stringUnlock,
           m_stringUnlockMax, m_stringUpgrade, m_stringUpgradeReborn, m_stringUpgradeMax, m_stringReborn, m_stringQuickUpgrade,
           m_stringQuickUpgradeMax, m_stringPackage)
    FIELDS(fragmentUnlockPet, fragmentUnlockPet2, puzzleBtnObj, fragmentPrice, fragmentPrice2, unlockIcon)
    FIELDS(newUpGradeCDModel, newUpGradeKeepTimeModel, skillCDDescriptionText, skillKeepTimeDescriptionText, skillDuraTitle,
           MaxskillCDDescriptionText, MaxskillKeepTimeDescriptionText, upGradeCdIcon, upGradeDurationIcon, upGradeCdText, upGradeDurationText,
           cdUpgradeBtn, duraUpgradeBtn, upgradeCdVideoBtn, upgradeDuraVideoBtn)
    FIELDS(unlockVideoBtn, CommonVideoBtn, ConnerADS, CornerVideoGp, isAlreadySet, tempVdieoPosIdex, curVideoPet)
    METHODS(Show, init, ShowWhenOpen, Refresh, OnClickPreviousPet, OnClickNextpet, OnClickUnlockPet, OnClickPackageCheck, OnClickUpgradePet, OnClickQuickUpgrade,
            OnClickPreview, OnClickRestore, OnClickPet, OnClickCarry, OnClickDown, OnClickPackage, OnClickPetPackage, OnClickVIP, OnClickSkill, OnClickPuzzle, OnClose)
    METHODS(OnClickFragmentUnlock, OnClickUpGradeCd, OnClickUpGradeDuration, OnClickUpgradeCDVideoBtn, OnClickUpgradeDuraVideoBtn, OnClickUnlockVideoBtn,
            OnclickCommonFreeVideoBtn, OnclickIosFreeVideobtn, OnclickGpFreeVideoBtn, getCount, isGetPackage, callback_evolution, AddFragment, SetBrimblesIconName))
// clang-format on

namespace {

constexpr int32_t packItem = 122, openingAdvert = 5;
constexpr char page[] = "宠物界面"; // of the button logs

// Somebody new is as likely as a look at the first pet.
int32_t anyPage() {
    PetManager& pets = PetManager::instance();
    const auto missing = GameHelper::getListAvailableUnlock(pets);
    const auto count = static_cast<int32_t>(missing.size());
    // With nobody left to unlock, the draw covers pages 1 to PetCount; max keeps the range valid
    // when there are no pets at all.
    if (count == 0) return engine::random::range(1, std::max(pets.PetCount(), 1) + 1);
    // There is one more outcome than there are missing pets, and it stands for page 1. With three
    // missing, 0 to 2 pick one of them and 3 gives page 1.
    const int32_t drawn = engine::random::range(0, count + 1);
    if (drawn == count) return 1;
    return std::static_pointer_cast<PetAttribute>(missing[static_cast<size_t>(drawn)])->m_Config->index;
}

}

void UIPet::Show(const CallBack_Void& callbackClose, int32_t index) {
    UIModelShow::ShowBackground("pet");
    open();
    instance->init(callbackClose, index);
}

void UIPet::init(const CallBack_Void& callbackClose, int32_t index) {
    m_callbackClose = callbackClose;
    // Only -1 is left to chance; 0 is a page of its own and opens the pack.
    turnTo(index == -1 ? anyPage() : index);
}

// Turns the page of a screen that already exists. Unlike Show, it neither opens the panel nor
// replaces the close callback.
void UIPet::ShowWhenOpen(int32_t index) {
    instance->turnTo(index);
}

void UIPet::turnTo(int32_t page) {
    m_index = page;
    // Cleared before the redraw, because level and RefreshModel read it and would otherwise show
    // the new pet one stage ahead.
    m_isPreview = false;
    Refresh(true, true, true, true);
}

void UIPet::onWake() {
    Panel::onWake();
    show(CornerVideoGp, GameHelper::IsGP());
}

void UIPet::onFirstFrame() {
    CheckShowVideoBtn();
}

void UIPet::onEnabled() {
    ItemScreen::onEnabled();
    // Paired with the removal in onDisabled, so counts that change while the screen is disabled
    // don't redraw it.
    GameHelper::addListenerCount({this, &UIPet::onCount});
    isAlreadySet = false;
    // Ends a loop left from an earlier showing, so that two of them never switch the same object
    // on and off.
    stopRoutines("LoopParticle");
    startRoutine(LoopParticle(), "LoopParticle");
    m_isVIPAnimation = true;
    UniversalVideoManager::PlayVideo(openingAdvert, 0, 0);
}

void UIPet::onDisabled() {
    ItemScreen::onDisabled();
    GameHelper::removeListenerCount({this, &UIPet::onCount});
}

// ---------------------------------------------------------------- who is shown, and how far he is

std::shared_ptr<PetAttribute> UIPet::pet() const {
    // Null on page 0. level, progress, hasModel and RefreshSteps use the result unchecked, so
    // their callers must first make sure that there is a pet.
    return m_index == 0 ? nullptr : PetManager::instance().getPetAttributeByIndex(m_index);
}

std::shared_ptr<PackageConfigUI> UIPet::package() const {
    return GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), packItem);
}

int32_t UIPet::getCount() {
    return PetManager::instance().getPetAttributeCount();
}

int32_t UIPet::level() const {
    // A preview shows the level just after the reborn level, whatever the pet has reached: with a
    // reborn level of 20 it is 21.
    return m_isPreview ? GameHelper::getRebornLevel(*pet()) + 1 : GameHelper::getLevel(*pet());
}

float UIPet::progress() const {
    // With getUC() at 4 and an upgrade count of 10, the slider stands at 3 / 10 = 0.3. The floor
    // of 1 avoids a division by zero when the count is 0.
    const int32_t steps = std::max(1, pet()->m_Config->getUpgradeCount(GameHelper::getLevel(*pet())));
    return static_cast<float>(pet()->getUC() - 1) / static_cast<float>(steps);
}

bool UIPet::hasModel() const {
    const GameModelHelper* models = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Pet);
    // No helper for pets counts as no model, so the page falls back to the flat picture and the
    // download button.
    return models && models->HasModel(pet()->m_Config->m_PetId);
}

bool UIPet::callback_evolution() const {
    return pet() && !GameHelper::isRebornMax(*pet()) && !GameHelper::isReborn(*pet());
}

bool UIPet::isPreviewPossible() const {
    const auto shown = pet();
    return shown && shown->isGet() && !GameHelper::isRebornLevel(*shown) && !GameHelper::isRebornMax(*shown);
}

// ---------------------------------------------------------------- what the page shows

void UIPet::Refresh(bool isAnimation, bool isModel, bool isSlider, bool) {
    const std::shared_ptr<PetAttribute> shown = pet();
    // Page 0 goes on without a pet. Any other page without one is logged and left before anything
    // on the screen is touched.
    if (!shown && m_index != 0) return engine::logError(engine::str("There is no pet ", m_index));
    if (isAnimation) restart(m_listAnimation);
    show(m_objectPackageShow, !shown);
    show(m_objectPackageHide, shown != nullptr);
    show(m_listObjectUnlock, shown && !shown->isGet());
    show(m_listObjectUpgrade, shown && shown->isGet());
    RefreshInfo();
    RefreshStages();
    // Skipped when isSlider is false, so onLevel can keep the old figures in place until its trail
    // has landed.
    if (isSlider) RefreshProperties();
    RefreshCarry();
    RefreshUnlockUpgradeButton();
    // Points count from 0 and pages from 1, so page 1 is point 0 and the pack passes -1.
    m_point->init(m_index - 1, getCount());
    show(m_objectInfomation, false);
    show(m_objectDown, shown && !hasModel());
    RefreshSlider(isSlider);
    RefreshSkill();
    if (isModel) RefreshModel();
    if (!shown) MusicManager::PlayPackageOpen(2);
    SetUpGradeCdPanel();
    SetUpGradeKeepTimePanel();
    RefreshTokens();
    SetVieoBtn();
    RefreshVideoUnlock();
    if (shown) show(unlockObj, !shown->isGet());
}

void UIPet::RefreshInfo() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown) {
        m_textItem->text = GameHelper::GetStrByCHS(package()->Iitem()->name);
        return show(m_imageGrade ? &m_imageGrade->object() : nullptr, false);
    }
    const Item& item = *shown->Iitem();
    const int32_t stage = GameHelper::getRebornCount(*shown);
    m_textItem->text = ofStage(item.name, stage);
    m_imageGrade->object().setActive(true);
    showPicture(m_imageGrade, shown->m_Config->gradeSpriteName, stage);
    // Stages are parted by | and the lines within a stage by ;. From "a;b|c;d", stage 1 takes
    // "c;d", and the first two labels get c and d.
    const std::string lines = GameHelper::splitByIndex(item.description, stage, '|');
    for (size_t i = 0; i < m_textDescription.size(); ++i)
        m_textDescription[i]->text =
            GameHelper::GetStrByCHS(GameHelper::splitByIndex(lines, static_cast<int32_t>(i), ';'));
}

void UIPet::SetBrimblesIconName() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || !brimblesIcon) return;
    const int32_t stage = GameHelper::getRebornCount(*shown);
    const std::string lines = GameHelper::splitByIndex(shown->Iitem()->description, stage, '|');
    // The first part of the stage's description serves as the sprite's name here.
    GameHelper::SetSpriteCustom(brimblesIcon, GameHelper::splitByIndex(lines, 0, ';'));
}

// Some are only painted in their next stage.
void UIPet::RefreshStages() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown) {
        m_modelFirst->init(nullptr, false, 0, true);
        return m_modelSecond->init(nullptr, false, 0, true);
    }
    const int32_t stage = GameHelper::getRebornCount(*shown);
    show(nextForm, !GameHelper::isRebornMax(*shown));
    // The next stage is a picture if the config wants no model, if there is a final picture and
    // the pet has evolved at least once, or if the model is absent. With showFinalPicture alone,
    // stage 0 still uses the model.
    const bool isPainted =
        !shown->m_Config->showModel || (shown->m_Config->showFinalPicture && stage > 0) || !hasModel();
    m_modelFirst->init(shown->Iitem(), false, stage, true);
    show(m_modelFirst->object().parent(), hasModel());
    m_modelSecond->init(isPainted ? nullptr : shown->Iitem(), false, stage, true);
    // The picture is taken one stage ahead: at stage 0, a spriteName of "a|b" gives b.
    GameHelper::SetSpriteCustom(
        m_imageSpriteNext,
        isPainted ? GameHelper::splitByIndex(shown->Iitem()->spriteName, stage + 1, '|') : "");
}

void UIPet::RefreshProperties() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || !shown->isGet()) return;
    // While evolution is due, the properties are read one level lower, so a level() of 21 passes
    // 20. A preview keeps the figure from level() as it is.
    const bool isDue = !m_isPreview && GameHelper::isRebornLevel(*shown);
    showLevels(m_property, m_propertyNext, m_objectMax, shown, isDue ? level() - 1 : level(),
               GameHelper::isMaxLevel(*shown));
}

void UIPet::RefreshCarry() {
    const std::shared_ptr<PetAttribute> shown = pet();
    // Only an owned pet whose model is present can be sent out. The button and the fighting mark
    // exclude each other, and neither shows for a pet that isn't ready.
    const bool isReady = shown && shown->isGet() && hasModel();
    const bool isCarried = isReady && PetManager::instance().ICurrentID() == shown->m_Config->m_PetId;
    show(m_objectCarry, isReady && !isCarried);
    show(m_imageFight, isCarried);
    m_textCarryInfo->text = isReady && !isCarried ? GameHelper::GetStrByCHS(m_stringCarryInfoNot) : "";
}

void UIPet::RefreshSlider(bool isSlider) {
    const std::shared_ptr<PetAttribute> shown = pet();
    const bool isGrowing = shown && !GameHelper::isMaxLevel(*shown) && !GameHelper::isRebornLevel(*shown);
    // Settled before the return below even when isSlider is false, because onLevel asks whether
    // the slider is active to decide if a trail can fly.
    m_sliderUpgrade->object().setActive(isGrowing);
    if (!isGrowing || !isSlider) return;
    // A trail still in flight would go on moving the slider, so it is stopped before the value is
    // set.
    UpgradeTrail::stop();
    m_sliderUpgrade->setValue(progress());
    RefreshSteps();
}

void UIPet::RefreshSteps() {
    // Takes one off just as progress does, so label and slider agree: 4 with an upgrade count of
    // 10 reads 3/10 in the default format.
    m_textUpgradeCount->text = engine::format(m_stringUpgradeFormat, pet()->getUC() - 1,
                                              pet()->m_Config->getUpgradeCount(GameHelper::getLevel(*pet())));
}

void UIPet::RefreshSkill() {
    // Assigned even when there is no pet, so the pack's page doesn't hold on to the last pet's
    // skill.
    petSkill = pet() ? SkillConfigManager::getSkill(pet()->m_Config->m_SkillId) : nullptr;
    if (!petSkill) return;
    GameHelper::SetSpriteCustom(m_imageSkill, petSkill->Iitem()->spriteName);
    m_textSkill->text = GameHelper::GetStrByCHS(petSkill->Iitem()->name);
}

void UIPet::RefreshModel() {
    const std::shared_ptr<PetAttribute> shown = pet();
    UIModelShow& room = *UIModelShow::instance;
    if (!shown) {
        GameHelper::SetSpriteCustom(m_imageModel, "");
        return room.init({});
    }
    const int32_t stage = GameHelper::getRebornCount(*shown);
    // In a preview the stage asked for is one ahead but never past the last: at stage 1 with a
    // maximum of 2 it is 2, and at 2 it stays 2. Otherwise -1 is passed in place of a stage.
    room.newPetModelInit(shown->Iitem(), {}, newPetScale, newPetScale, newPetScale, false, true,
                         m_isPreview ? std::min(shown->getRebornMaxCount(), stage + 1) : -1);
    GameHelper::SetSpriteCustom(
        m_imageModel, hasModel() ? "" : GameHelper::splitByIndex(shown->Iitem()->spriteName, stage, '|'));
}

// With the default times a round lasts 6.5 seconds: 2 hidden, 1.5 with the particles alone, then 3
// more after the small model starts its animation. The loop has no end of its own, so it has to be
// stopped by its name.
Routine UIPet::LoopParticle() {
    while (true) {
        show(m_objectParticle, false);
        co_await engine::seconds(m_FParticleDelaytime);
        show(m_objectParticle, true);
        co_await engine::seconds(m_FParticleModel);
        m_modelSecond->PlayPetAniamtion();
        co_await engine::seconds(m_FParticleTime);
    }
}

// ---------------------------------------------------------------- what has changed

void UIPet::onCount(int32_t) {
    // The item's id is ignored: whatever changed may be part of a price or a token, so both are
    // drawn again.
    RefreshUnlockUpgradeButton();
    RefreshTokens();
}

void UIPet::onLevel(int32_t itemID) {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown) {
        // On the pack's page only the pack's own item counts, and it leads on to the first pet.
        if (itemID == package()->itemID) turnTo(1);
        return;
    }
    const PetConfig& row = *shown->m_Config;
    if (itemID != row.m_PetId) return;
    m_isPreview = false;
    const int32_t reached = GameHelper::getLevel(*shown);
    // getUC() at 1 is taken as a level just reached, any other value as a step within one. A level
    // just reached that is also the config's lowest means the pet is new.
    const bool isLevel = shown->getUC() == 1, isNew = isLevel && reached == row.minLevel;
    // Done before Refresh, so that RefreshCarry already finds the new pet as the current one.
    if (isNew) PetManager::instance().setCurPetItemID(row.m_PetId);
    // The page animation plays for a new pet and for the first level after each full maxLevel:
    // with 10, at levels 1, 11 and 21. The third argument holds back the slider's value and the
    // properties for the trail below.
    Refresh(isNew || (isLevel && reached % std::max(row.maxLevel, 1) == 1), true, false, false);
    UIModelShow::instance->PlayRoleUpgradeEffect();
    UIModelShow::instance->playUpgradeAnimation();
    if (isNew) RefreshProperties(); // nothing stood there yet
    // Without a visible slider, at the top level or with evolution due, there is no trail to wait
    // for, so the properties change at once.
    if (!m_sliderUpgrade->object().isActive()) return RefreshProperties();

    const UpgradeTrail trail{m_objectUpgradeTrail, m_vec3UpgradeTrail, m_FFlyTime, m_FSliderTime};
    // A new level fills the slider to the end, and the callback then sets it back to 0; a mere
    // step moves it to progress(). The count and the properties follow on completion, so they
    // don't run ahead of the trail.
    trail.fly(*m_sliderUpgrade, isLevel ? 1 : progress()).onComplete({this, [this, isLevel] {
                                                                          if (isLevel)
                                                                              m_sliderUpgrade->setValue(0);
                                                                          RefreshSteps();
                                                                          RefreshProperties();
                                                                      }});
}

void UIPet::onLevelTrue(int32_t itemID, int32_t oldLevel, int32_t) {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || itemID != shown->m_Config->m_PetId) return;
    const int32_t now = GameHelper::getLevel(*shown);
    // Only a rise from level 1 or above brings up the fighting number: from 3 to 4 it appears,
    // from 0 to 1 it doesn't.
    if (oldLevel >= 1 && oldLevel < now) m_fightingNumber->init(fighting(*shown, now));
}

// ---------------------------------------------------------------- what the player can do

void UIPet::OnSlider(bool isBack) {
    isBack ? OnClickPreviousPet() : OnClickNextpet();
}

void UIPet::OnClickPreviousPet() {
    turnTo(pageBefore(m_index, getCount()));
}

void UIPet::OnClickNextpet() {
    turnTo(pageAfter(m_index, getCount()));
}

void UIPet::OnClickPreview() {
    // A second tap changes nothing, nor does a tap for a pet that isn't owned, is due to evolve or
    // has no stage left.
    if (m_isPreview || !isPreviewPossible()) return;
    m_isPreview = true;
    // The same pet stays on the page, so its opening animations are not played again.
    Refresh(false, true, true, true);
}

void UIPet::OnClickRestore() {
    if (!m_isPreview || !isPreviewPossible()) return;
    m_isPreview = false;
    Refresh(false, true, true, true);
}

void UIPet::OnClickPet() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown) return;
    UIModelShow::instance->m_model0->SendMessageByModel("PlayTap");
    MusicManager::PlaySelectPet(shown->m_Config->m_PetId);
}

void UIPet::OnClickCarry() {
    const std::shared_ptr<PetAttribute> shown = pet();
    if (!shown || !shown->isGet()) return;
    PetManager::instance().setCurPetItemID(shown->m_Config->m_PetId);
    GameHelper::ShowAlertTip("出战成功");
    // RefreshCarry reads the current pet back from PetManager, so it has to follow
    // setCurPetItemID.
    RefreshCarry();
}

void UIPet::OnClickDown() {
    // The redraw asks hasModel again. If the model has arrived by then, it replaces the flat
    // picture and the download button goes.
    if (pet())
        UIDownload::Show(pet()->m_Config->m_PetId, {this, [this] { Refresh(false, true, true, true); }});
}

void UIPet::OnClickPackage() {
    UIPackagePet::Show();
}

void UIPet::OnClickPetPackage() {
    // The logged click is all that sets this apart from OnClickPackage.
    DataController::instance->SendBtnClickLog(static_cast<int32_t>(LogPageId::宝箱界面),
                                              static_cast<int32_t>(LogBtnID::宠物界面宠物礼包按钮));
    UIPackagePet::Show();
}

void UIPet::OnClickVIP() {
    GameHelper::sendLogButton(page, "特权获得", "");
    const auto shown = pet();
    if (!shown) return;
    const auto levels = GameHelper::getListByCondition(
        VIPManager::instance(), [item = shown->m_Config->m_PetId](IPayData* level) {
            // The cast relies on VIPManager listing nothing but VipMessage objects.
            return static_cast<VipMessage*>(level)->bindItemId == item;
        });
    // The first level bound to this pet is opened; if none is, the click does no more than write
    // its log entry.
    if (!levels.empty()) UIVIP::Show(levels[0]->Iitem()->itemId, 1000, {});
}

void UIPet::OnClickSkill() {
    if (!pet()) return;
    DebugLog::SendButtonLog(4, 10, "");
    UIPetSkill::Show(pet(), pet()->m_Config->m_SkillId);
}

void UIPet::OnClickPuzzle() {
    // Puzzles start with the second pet, so page 2 opens puzzle 0 and page 5 puzzle 3. The redraw
    // afterwards leaves the large model alone.
    LightPuzzleUI::Show(m_index - 2, PuzzleType::pet, {this, [this] { Refresh(true, false, true, true); }},
                        false);
}

void UIPet::OnClose() {
    close();
    // The callback is moved out of the field before it runs. If it opens this screen again, the
    // new callback stored by init is therefore not wiped afterwards.
    std::exchange(m_callbackClose, {})();
}

}
