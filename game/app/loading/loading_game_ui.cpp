/*
 * Runs the start screen: it prepares the game's data, loads the menus in the background and gives
 * way to their cover. LoadScene does this work step by step and writes its own share into
 * progress, while onFrame mixes that share with the one KVUIInterface reports and draws the bar
 * through SetProgress. Both sources have to reach 1 before OnGameLoaded starts the cover and the
 * screen destroys its object. KVUIInterface::instance must exist by the first onFrame, and
 * CoverScene::instance by the time loading ends.
 */
#include "game/app/loading/loading_game_ui.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/helper/panel_names.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/menu/models/scenes_preview.h"
#include "game/menu/settings/setting_ui.h"
#include "game/menu/title/cover_scene.h"
#include "game/presentation/sound/music_manager.h"
#include "game/scenes/stories/speak_system.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/ui_network_link.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/show.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "engine/ui/canvas.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

using engine::Language;

DESCRIBE(LoadingGameUI, Component,
         FIELDS(slider, m_textProgress, m_loadingNormal, m_loadingBG, VersionObj, BanhaoTip, suitableAgeTips,
                AntiaddictionImage, EngHide, autoFitSprite, m_titleAndroid, progress)
             METHODS(Show, SetProgress, SetLan, SetVersionObj, OnGameLoaded, m_asyncProgress, LoadTimeScale,
                     LoadScene, setpic))

namespace {

constexpr float firstPart = 0.2f; // of the bar, and its seconds
// Seconds for the rest of this screen's own share; a tap can cut them short once the menus are
// loaded.
constexpr float menuTime = 5;

// The way of a new player through the start.
void sendFirstBoot(int32_t step) {
    // TestLog raises LoadingTimes when it wakes, so a count of 1 marks the first start; on later
    // ones these steps aren't sent.
    if (DataController::LoadingTimes() == 1) DataController::SendGuideLog(step);
}

// For images, which are switched through the object that carries them; a missing one is passed
// over.
void show(const Ref<engine::Image>& image, bool isShown) {
    if (image) image->object().setActive(isShown);
}

// Without a language service no language matches, so callers treat that state like a foreign one.
bool isLanguage(std::initializer_list<Language> languages) {
    const Ref<languageManager> service = languageManager::instance;
    return service && std::ranges::any_of(languages, [&](Language l) { return service->isLanType(l); });
}

bool isDomestic() {
    const Ref<DataController> data = DataController::instance;
    return data && data->curPayType == IOSPayArea::国内版;
}

}

void LoadingGameUI::onWake() {
    // Hidden until the language is known; SetLan brings them back for the Chinese edition.
    for (const Ref<SceneObject>& object : EngHide) show(object, false);
}

void LoadingGameUI::onFirstFrame() {
    sendFirstBoot(static_cast<int32_t>(LogArrive::游戏准备加载));
    SetVersionObj();
    // Draws the bar before the first onFrame: the text says 0% while the slider already stands at
    // its minimum of 5%.
    SetProgress(0);
    sendFirstBoot(21000);
    startRoutine(LoadScene(), "LoadScene");
    const Vector2 size = engine::screen::size();
    // Width over height: 768 x 1024 gives exactly 0.75 and counts as wide, 1080 x 1920 gives 0.56
    // and doesn't. Exactly one of the two backgrounds is shown.
    const bool isWide = size.x / size.y >= 0.75f;
    show(m_loadingBG, isWide);
    show(m_loadingNormal, !isWide);
    startRoutine(setpic(), "setpic");
    ShowNotices();
    sendFirstBoot(static_cast<int32_t>(LogArrive::加载运行判断用于判断加载的逻辑是否有报错));
}

void LoadingGameUI::ShowNotices() {
    show(suitableAgeTips, GameHelper::isAndroid() || (GameHelper::IsIos() && isDomestic()));
    // Only these two cases decide about the image; on other platforms it stays as the scene has
    // it.
    if (GameHelper::IsIos())
        show(AntiaddictionImage, isDomestic());
    else if (GameHelper::IsGP())
        show(AntiaddictionImage, false);
}

void LoadingGameUI::onFrame() {
    // Repeated each frame, because the language may be set or changed while the screen is up.
    SetLan();
    // The game's own loading fills 70% of the bar and this screen's work 30%: with the first at
    // 0.5 and the second at 0.6 the bar stands at 0.35 + 0.18 = 0.53.
    SetProgress(KVUIInterface::instance->GetGameLoadProgress() * 0.7f + progress * 0.3f);
}

// ---------------------------------------------------------------- the start, step by step

Routine LoadingGameUI::LoadScene() {
    co_await engine::nextFrame();
    progress = 0;
    while (progress < firstPart) {
        // Capped, so that a long frame can't carry this part beyond 0.2, where the next one
        // begins.
        progress = std::min(progress + engine::frame::delta(), firstPart);
        co_await engine::nextFrame();
    }
    const Ref<DataController> data = DataController::instance;
    // Without the controller the routine ends here: progress stays at 0.2 and the screen isn't
    // taken down.
    if (!data) {
        engine::logError("DataController.instance  is NULL ");
        co_return;
    }
    data->initData();
    ScenesPreview::initPoor();
    GameDataManager::setVal(G_DataType::Game_Level, -9999);
    data->initRender();
    // From here on m_asyncProgress has something to report; before, it returns 0, which reads as
    // not loaded.
    async = engine::scene::loadInBackground(1);
    bool isTapped = false; // who taps waits no longer than the loading takes
    // Ends after five seconds, or earlier once a tap has been seen and the menus are in. The tap
    // is remembered, so it may come long before the loading is done.
    for (float time = 0; time < menuTime && !(isTapped && m_asyncProgress() >= 1);) {
        isTapped |= engine::input::isPointerDown();
        time = std::min(time + engine::frame::delta(), menuTime);
        // Maps the five seconds onto the remaining 0.8: after 2.5 seconds progress is 0.2 + 0.5 *
        // 0.8 = 0.6. With time capped at menuTime it can't exceed 1.
        progress = firstPart + time / menuTime * (1 - firstPart);
        co_await engine::nextFrame();
    }
    while (m_asyncProgress() < 1) co_await engine::nextFrame();
    progress = 1;
    GameHelper::initPoor(UIManager::instance, "UI");
    while (KVUIInterface::instance->GetGameLoadProgress() < 1) co_await engine::nextFrame();
    OnGameLoaded();
    MusicManager::isMusic() ? MusicManager::TurnVolumeOn() : MusicManager::TurnVolumeOff();
    MusicManager::PlayLoadingEnd();
    // Comes last, since this routine was started on the component that goes with the object.
    engine::destroy(&object());
}

void LoadingGameUI::OnGameLoaded() {
    DataController::setS_firstGame(true);
    // Set before the cover starts, so that the cover finds it whenever it calls. OfferOverTitle is
    // static and needs nothing of this screen, which is destroyed right after the handover.
    CoverScene::instance->titleCallback = OfferOverTitle;
    CoverScene::instance->StartCoverScene();
}

void LoadingGameUI::OfferOverTitle() {
    if (GameHelper::isCardCU() || QuorlinManager::instance->quorlinSDK->IsCU()) CUUserPanel::Show();
    // Who knows neither levels nor their story is left in peace.
    const bool isExperienced = ItemManager::instance->GetItem(ItemID::GameLevel)->Count() != 0 ||
                               SpeakSystem::instance().isVisit(SpeakSystemOffset::c_offsetUIMap);
    // Shown to everybody, and before the pack offer that only experienced players get.
    UINetworkLink::Show();
    if (isExperienced) PackagePushManage::Show(TypePos::loading到封面);
}

float LoadingGameUI::m_asyncProgress() const {
    return async ? async->progress : 0;
}
float LoadingGameUI::LoadTimeScale() {
    return engine::device().editor ? 100 : 1;
}

// ---------------------------------------------------------------- what it shows

void LoadingGameUI::SetProgress(float p) {
    constexpr const char* pages[] = {"loading 0% -> 20%", "loading20% -> 40%", "loading40% -> 60%",
                                     "loading60% -> 80%"};
    // Reports at most one step per call, the highest one passed. At p = 0.5 with nothing sent yet,
    // 0.8 and 0.6 aren't passed but 0.4 is, so page 1 goes out with step 21002, and a later call
    // sends page 0 with 21001. The flags keep a step from going out twice, though onFrame comes
    // here each frame.
    for (int32_t i = 3; i >= 0; --i) {
        bool& isSent = isStepSent.at(static_cast<size_t>(i));
        if (isSent || p <= 0.2f * static_cast<float>(i + 1)) continue;
        isSent = true;
        GameHelper::SendGPFirebaseLog("Entergamelog", pages[i], false);
        sendFirstBoot(21001 + i);
        break;
    }
    // The slider never drops below 5%, while the text tells the true value.
    if (slider) slider->setValue(std::max(p, 0.05f));
    if (m_textProgress) m_textProgress->text = engine::str(engine::toInt(p * 100), "%");
}

void LoadingGameUI::SetVersionObj() {
    // Without a language service nothing is decided and both notices keep their state; setpic
    // calls again at the end of the frame.
    if (!languageManager::instance) return;
    show(VersionObj, isLanguage({Language::Chinese, Language::ChineseSimplified}));
    show(BanhaoTip, GameHelper::IsIos() && isLanguage({Language::Chinese}));
}

void LoadingGameUI::SetLan() {
    const bool isChineseEdition = !GameHelper::IsGP() && isLanguage({Language::Chinese});
    for (const Ref<SceneObject>& object : EngHide) show(object, isChineseEdition);
    if (isLanguage({Language::English, Language::ChineseTraditional, Language::Indonesian, Language::Japanese,
                    Language::Portuguese, Language::Russian})) {
        const auto title = engine::resources::load<engine::Sprite>("Sprites/Title/loading_headline_Title");
        for (const Ref<engine::Image>& image : autoFitSprite) {
            // An image that already has the title is left alone, so the calls from onFrame don't
            // set and resize it over and over. One without a sprite is left empty.
            if (!image || !image->sprite || image->sprite == title) continue;
            GameHelper::SetSpriteCustom(image, title);
            image->useNativeSize();
        }
    }
    show(m_titleAndroid, true);
}

Routine LoadingGameUI::setpic() {
    co_await engine::endOfFrame();
    SetLan();
    SetVersionObj(); // again: at a cold start the language is chosen after this screen's first step
}

}
