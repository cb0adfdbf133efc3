/*
 * Shows a boss during the run: a warning first, then its health. ShowBossTips keeps the caller's
 * callback and plays the warning, whose animation calls PlayBossTips, HideBossTips and
 * showBossCallback as it goes. Show then sets the full health through init, and each RefreshBlood
 * writes the number at once while the bar slides after it and shakes.
 */
#include "game/hud/run/game_run_boss_ui.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunBossUI, Component,
         FIELDS(m_sliderBoss, m_textBossBlood, m_objectBossShake, m_strength, m_vibrato, m_randomness,
                m_Fduration, m_animatorTips, m_textWave, m_stringWaveFormat, m_objectBossFinger,
                m_objectBossFinger1) METHODS(Show, init, Refresh, RefreshBlood, ShowBossFinger, PlayBossTips,
                                             HideBossTips, showBossCallback, Hide) STATICS(s_bossIndex))

// ---------------------------------------------------------------- health

GameRunBossUI* GameRunBossUI::OfRun() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    return display ? display->object().getBelow<GameRunBossUI>(true) : nullptr;
}

void GameRunBossUI::Show(int32_t maxBlood) {
    object().setActive(true);
    m_objectBossFinger->setActive(false);
    m_sliderBoss->object().setActive(true);
    init(maxBlood);
}

void GameRunBossUI::init(int32_t maxBlood) {
    // The maximum is kept in the slider alone; Refresh and the text read it back from there.
    m_sliderBoss->max = static_cast<float>(maxBlood);
    m_sliderBoss->setValue(static_cast<float>(maxBlood));
    Refresh();
}

void GameRunBossUI::Refresh() {
    RefreshBlood(static_cast<int32_t>(m_sliderBoss->max));
}

void GameRunBossUI::RefreshBlood(int32_t blood) {
    // The old slide would fight the new one over the bar. Rewinding the shake puts the object back
    // in its place, so that repeated hits don't make it drift.
    engine::tween::pause(this);
    m_tweenShake.rewind();
    m_textBossBlood->text = engine::str(blood, "/", static_cast<int32_t>(m_sliderBoss->max));
    m_sliderBoss->object().setActive(blood >= 1);
    // A beaten boss has no bar to move, so no tween is started.
    if (blood < 1) return;
    // Starts from where the bar is now. If it is at 75 on its way to 70 and the health drops to
    // 60, it runs from 75 to 60 without a jump.
    engine::tween::value(m_sliderBoss->value(), static_cast<float>(blood), m_Fduration,
                         {m_sliderBoss, [bar = m_sliderBoss](float value) { bar->setValue(value); }})
        .id(this);
    m_tweenShake =
        engine::tween::shakePosition(*m_objectBossShake, m_Fduration, m_strength, m_vibrato, m_randomness);
}

void GameRunBossUI::ShowBossFinger(bool isShow, Vector3 screenPosition) {
    m_objectBossFinger->setActive(isShow);
    if (!isShow) return;
    m_objectBossFinger1->setPosition(GameRunUI::UICamera()->screenToWorld(screenPosition));
    // The converted point brings a depth of its own; 0 puts the finger back into its parent's
    // plane.
    const Vector3 place = m_objectBossFinger1->localPosition();
    m_objectBossFinger1->setLocalPosition({place.x, place.y, 0});
}

void GameRunBossUI::Hide() {
    object().setActive(false);
}

// ---------------------------------------------------------------- the warning; its animation calls these

void GameRunBossUI::ShowBossTips(CallBack_Void callback) {
    constexpr int32_t endless = -1;
    object().setActive(true);
    m_objectBossFinger->setActive(false);
    m_sliderBoss->object().setActive(false);
    m_callback = std::move(callback);
    m_animatorTips->object().setActive(true);
    m_animatorTips->playAgain();
    const bool isEndless = GameDataManager::getVali(G_DataType::Game_Level) == endless;
    // The wave is one more than the bosses beaten: after two it says 3. Other levels leave the
    // text empty.
    m_textWave->text =
        isEndless ? engine::format(GameHelper::GetStrByCHS(m_stringWaveFormat), s_bossIndex + 1) : "";
}

void GameRunBossUI::PlayBossTips() {
    MusicManager::PlayBossTips();
}

void GameRunBossUI::HideBossTips() {
    m_animatorTips->object().setActive(false);
}

// Needs a ShowBossTips before it, which stores the callback.
void GameRunBossUI::showBossCallback() {
    m_callback();
}

}
