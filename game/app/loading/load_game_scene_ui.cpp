/*
 * Runs the loading screen: a title and tip for the level, a bar, and optionally a pet. Enabling it
 * resets the progress, fills in the texts and starts initPoor; each frame then moves the bar by
 * elapsed time or by real loading, whichever is further. Whether it leads to a run or to the menus
 * is read from KVUIInterface::loadScene, so that has to be set before the panel is shown.
 * Disabling it clears the progress and gives the pet back.
 */
#include "game/app/loading/load_game_scene_ui.h"

#include "game/app/game_model_helper.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/widgets/ui_number.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <array>

namespace game {

DESCRIBE(LoadGameSceneUI, AutoFitLanguage,
         FIELDS(m_stringTips, progressBar, m_labelTips, m_textTitle, m_stringTitleFormat, m_number,
                m_turnBased, m_objectToGame, petPoint, petScale, uptime, targetProgress, progress, petModel,
                petItemId)
             METHODS(m_ILevel, Progress, SetProgress, getStringByInt, initPoor, ShowPet, DestroyPet, OnClose))

namespace {

// Without a KVUIInterface the answer is no, so the per-frame code can use its instance once this
// is true.
bool isToGame() {
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    return screens && screens->loadScene == 2;
}

std::string numeral(int32_t level) {
    // Other languages write digits.
    const Ref<languageManager> language = languageManager::instance;
    if (language && !language->isLanType(engine::Language::Chinese) &&
        !language->isLanType(engine::Language::ChineseTraditional))
        return std::to_string(level);
    // Levels up to 99 are built from tens and ones: 7 is 七, 10 is 十 with nothing after it, 15 is
    // 十五 and 25 is 二十五. A leading 一 is left out below 20.
    const std::string ones = LoadGameSceneUI::getStringByInt(level % 10);
    if (level < 10) return ones;
    return (level < 20 ? "" : LoadGameSceneUI::getStringByInt(level / 10)) + "十" + ones;
}

}

int32_t LoadGameSceneUI::m_ILevel() {
    // Negative ids, as endless runs have, and 0 count as level 1, which keeps the index into the
    // tips valid.
    return std::max(ModelLevelManager::instance().CurLevelID(), 1);
}

float LoadGameSceneUI::Progress() const {
    return std::clamp(uptime, 0.0f, 1.0f);
}

std::string LoadGameSceneUI::getStringByInt(int32_t i) {
    constexpr std::array numerals{"一", "二", "三", "四", "五", "六", "七", "八", "九"};
    // Zero gives an empty text, which numeral relies on for round tens.
    return i >= 1 && i <= 9 ? numerals.at(static_cast<size_t>(i - 1)) : "";
}

void LoadGameSceneUI::onEnabled() {
    // Must happen before initPoor runs on, since that overwrites Game_Level on the way to the
    // menus and the key would name another level.
    PlayerUtils::Save(
        engine::str("game_layer_free_privilege_", GameDataManager::getVali(G_DataType::Game_Level)), 0);
    MusicManager::StopBGM();
    uptime = targetProgress = progress = 0;
    ShowLevel();
    SetProgress(0);
    startRoutine(initPoor(), "initPoor");
}

void LoadGameSceneUI::ShowLevel() {
    const ModelLevelManager& levels = ModelLevelManager::instance();
    const bool isEndless = levels.CurLevelID() < 0; // from the activities
    const bool isLevel = isToGame() && levels.IsNormalLevel() && !isEndless;
    for (const Ref<SceneObject>& object : m_objectToGame)
        if (object) object->setActive(isLevel);
    if (m_turnBased) m_turnBased->setActive(isToGame() && GameHelper::isTurnBased(levels.CurLevelID()));
    const int32_t level = m_ILevel();
    if (isLevel && !m_stringTips.empty() && m_labelTips)
        m_labelTips->text = GameHelper::GetStrByCHS(
            m_stringTips[std::min(m_stringTips.size(), static_cast<size_t>(level)) - 1]);
    if (m_textTitle)
        m_textTitle->text = engine::format(GameHelper::GetStrByCHS(m_stringTitleFormat), numeral(level));
}

void LoadGameSceneUI::onDisabled() {
    uptime = targetProgress = progress = 0;
    SetProgress(0);
    DestroyPet();
}

// It never stands still and never ends before the scene is there.
void LoadGameSceneUI::onFrame() {
    // On the way to the menus only time moves the bar.
    const float loaded = isToGame() ? KVUIInterface::instance->GetLevelLoadProgress() : 0;
    // The cap of 0.99 keeps the number at 99 or below until the panel is taken away from outside.
    targetProgress = progress = std::clamp(std::max(uptime, loaded), 0.0f, 0.99f);
    SetProgress(progress);
    // Time alone takes the bar to 0.8 in about two seconds, then at half that speed, reaching the
    // cap after roughly one more.
    uptime += engine::frame::delta() * (uptime < 0.8f ? 0.4f : 0.2f);
}

void LoadGameSceneUI::SetProgress(float p) {
    if (progressBar) progressBar->setValue(p);
    if (m_number) m_number->init(std::to_string(engine::toInt(p * 100)));
}

Routine LoadGameSceneUI::initPoor() {
    // The set-up waits a frame, so onEnabled has finished with the old Game_Level by then.
    co_await engine::nextFrame();
    GameHelper::initPoor(UIManager::instance, isToGame() ? "GAME" : "UI");
    if (!isToGame()) GameDataManager::setVal(G_DataType::Game_Level, -9999);
}

// ---------------------------------------------------------------- a pet that waits with the player

void LoadGameSceneUI::ShowPet() {
    constexpr auto family = ItemIDCustom::Pet;
    const int32_t index = engine::random::range(0, PetManager::instance().getPetAttributeCount());
    // The id is the family's first id plus the index. It is kept because DestroyPet must hand it
    // back along with the model.
    petItemId = index + static_cast<int32_t>(family);
    petModel = GameModelHelper::getGameModelHelperByItemIDStart(family)->loadModle(index).modelObj;
    // The parent is set first, so the position, rotation and scale that follow are relative to
    // petPoint.
    petModel->setParent(petPoint);
    petModel->setLocalPosition({});
    petModel->setLocalRotation({});
    petModel->setLocalScale(Vector3::one() * petScale);
    petModel->setLayer("UI", true);
}

void LoadGameSceneUI::DestroyPet() {
    if (petModel)
        GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Pet)
            ->DestroyObject(petModel, petItemId, false);
    // Clearing it makes a second call harmless; onDisabled calls this whether or not a pet was
    // shown.
    petModel = nullptr;
}

}
