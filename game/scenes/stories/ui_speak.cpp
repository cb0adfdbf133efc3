/*
 * Shows a dialogue line by line on one panel and calls back when it is over. Show turns away what
 * counts as seen, init takes the dialogue over, and Refresh displays the line at m_progress. Taps
 * and a timer lead to invoke_nextStep, which moves m_progress on until no line is left and End
 * closes the panel. m_speakLevel is null once the dialogue has ended, and late calls check that.
 */
#include "game/scenes/stories/ui_speak.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/stage_name.h"
#include "game/hud/death/pause_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/animation/animator.h"
#include "engine/ui/graphic.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UISpeak, AutoFitLanguage,
         FIELDS(m_listObjectModel, m_model, m_animator, m_labelMessage, m_imageIcon, m_textHeadName,
                m_progress, m_objectMove, m_objectHead, m_objectBackground, key, m_objectPoint)
             METHODS(Hide, OnClickNextStep, OnClose, ShowPoint, invoke_nextStep))

static const DeveloperScreens::Entry speakScreen(UISpeak::c_name, [] { UISpeak::Show(1001); });

void UISpeak::Show(int32_t speakId, CallBack_Void_B callback, const std::string& key) {
    const std::string saved = key.empty() ? SpeakSystem::keyOf(speakId) : key;
    // False tells the caller that nothing was shown. A missing dialogue ends here too, so init can
    // use its row without a check.
    if (SpeakSystem::instance().isVisit(speakId, saved)) return callback(false);
    open();
    instance->init(speakId, std::move(callback), saved);
}

void UISpeak::init(int32_t speakId, CallBack_Void_B callback, const std::string& key) {
    m_speakLevel = SpeakSystem::instance().getSpeakModelLevel(speakId);
    this->key = key;
    m_callback = std::move(callback);
    m_progress = 0;
    if (m_objectPoint) m_objectPoint->setActive(false);
    // What can't be hurried leaves the buttons of the run alone.
    if (const auto area = object().get<engine::TapArea>()) area->takesTaps = m_speakLevel->Break;
    Refresh();
}

void UISpeak::Refresh() {
    // After a tap the old line's timer may still be waiting; left alone, it would cut the next
    // line short.
    cancelCalls("invoke_nextStep");
    const std::vector<int32_t>& lines = m_speakLevel->speaksList;
    const auto count = static_cast<int32_t>(lines.size());
    m_speakItem = nullptr;
    // A line that no table has is passed over.
    for (; m_progress < count && !m_speakItem; m_progress += m_speakItem ? 0 : 1)
        m_speakItem = SpeakSystem::instance().getSpeakItem(lines[static_cast<size_t>(m_progress)]);
    if (!m_speakItem) return End();

    if (m_objectPoint) m_objectPoint->setActive(false);
    GameHelper::SetSpriteCustom(m_imageIcon, m_speakItem->headIcon);
    m_textHeadName->text = GameHelper::GetStrByCHS(m_speakItem->name);
    m_labelMessage->text = GameHelper::GetStrByCHS(m_speakItem->messeage);
    if (m_objectBackground) m_objectBackground->setActive(m_speakLevel->Background);
    MusicManager::PlaySpeak(m_speakItem->soundID);
    m_animator->object().setActive(true);
    m_animator->setInt("Move", m_speakItem->appearWay);
    m_animator->setTrigger("Start");
    // A step of no time lets the animator take up the trigger now, before the next frame.
    m_animator->advance(0);
    ShowHead();
    // With a time of 0 the line waits for a tap. Where Break is false taps don't count, so such
    // lines need a time.
    if (m_speakItem->time > 0) callLater("invoke_nextStep", m_speakItem->time);
}

void UISpeak::ShowHead() {
    constexpr int32_t himself = 100;
    const int32_t head = m_speakItem->headItemID;
    const auto figures = static_cast<int32_t>(m_listObjectModel.size());
    // Shows one figure at most. With three figures, head 1 shows the second, -1 shows none, 100
    // puts the hero on the model and 205 the item 205.
    for (int32_t i = 0; i < figures; ++i) m_listObjectModel[static_cast<size_t>(i)]->setActive(i == head);
    const bool isHimself = head == himself;
    const auto hero =
        isHimself ? ItemManager::instance->GetItem(GameDataManager::getCurrentRoleId()) : nullptr;
    if (hero) m_textHeadName->text = GameHelper::GetStrByCHS(stageName(*hero));
    if (!m_model) return;
    // Also true for -1: a null item goes to the model, as no item is wanted there.
    if (head < figures) return m_model->init(std::shared_ptr<Item>(), false, 0, false);
    if (hero)
        m_model->init(hero, false, 0, false);
    else
        m_model->init(head, false, false, -1);
    m_model->PlayRoleStandBy();
}

void UISpeak::End() {
    // Once, though the panel still takes taps while it closes.
    const auto dialogue = std::exchange(m_speakLevel, nullptr);
    // Key and callback are taken out first, because the callback may open another dialogue, and
    // init would overwrite both.
    const std::string saved = key;
    const CallBack_Void_B callback = std::exchange(m_callback, {});
    close(true);
    callback(true);
    // Marked at the end, so a dialogue broken off halfway is shown again.
    SpeakSystem::instance().visit(dialogue->ID, saved);
}

void UISpeak::OnClickNextStep() {
    if (m_speakLevel && m_speakLevel->Break) invoke_nextStep();
}

// The back key: what can't be hurried can be paused.
void UISpeak::OnClose() {
    if (m_speakLevel && !m_speakLevel->Break && GameRunUI::instance) return GameRunUI::instance->OnClose();
    OnClickNextStep();
}

void UISpeak::invoke_nextStep() {
    if (!m_speakLevel) return;
    // While the pause panel is open the line stays, and this asks again every half second.
    if (PauseUI::instance && PauseUI::instance->object().isActive())
        return callLater("invoke_nextStep", 0.5f);
    ++m_progress;
    Refresh();
}

void UISpeak::ShowPoint() {
    // Refresh hides the point with each new line, so it has to be shown anew.
    if (m_objectPoint) m_objectPoint->setActive(true);
}

}
