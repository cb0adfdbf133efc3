#include "game/hud/run/game_run_word_ui.h"

#include "game/core/log/tobrin_log.h"
#include "game/tasks/words/word_task_manger.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunWordUI, Component,
         FIELDS(m_listNode, m_nodeInterval, normal, highlight, tweenLetter, tweenMission, timeWait,
                timeMissionWait, m_states)
             METHODS(InitCloneWord, SetWord, MissionSucess, DoOnMissionComplete, DoOnComplete))

// The day may have brought another word.
void GameRunWordUI::onEnabled() {
    const auto task = WordTaskManger::instance().GetCurrentWordConfig();
    if (task && task->wordValue != word) InitCloneWord();
}

void GameRunWordUI::onDisabled() {
    if (tweenLetter) tweenLetter->playBackwards();
}

void GameRunWordUI::InitCloneWord() {
    const WordTaskManger& words = WordTaskManger::instance();
    const auto task = words.GetCurrentWordConfig();
    if (!task || task->wordlist.empty()) return;
    word = task->wordValue;
    const auto count = task->wordlist.size();
    words.UnReleaseWordState(static_cast<int32_t>(count), m_states);
    for (size_t i = 0; i < count; ++i) {
        if (i == m_listNode.size()) {
            SceneObject& first = m_listNode.at(0)->object();
            SceneObject& copy = clone(first, first.parent());
            copy.setLocalScale(first.localScale());
            m_listNode.push_back(copy.get<engine::Text>());
        }
        engine::Text& letter = *m_listNode[i];
        letter.object().setActive(true);
        letter.object().setLocalPosition(
            {m_nodeInterval * (static_cast<float>(i) - static_cast<float>(count - 1) / 2), 0, 0});
        letter.text = task->wordlist[i];
        letter.color = m_states[i] == 1 ? highlight : normal;
    }
    for (size_t i = count; i < m_listNode.size(); ++i) m_listNode[i]->object().setActive(false);
}

void GameRunWordUI::SetWord(const std::string& letter) {
    WordTaskManger& words = WordTaskManger::instance();
    const auto task = words.GetCurrentWordConfig();
    if (!task || words.IsComplete()) return;
    if (task->wordValue != word) InitCloneWord();
    const std::vector letters(m_listNode.begin(), m_listNode.begin() + std::ssize(task->wordlist));
    for (const Ref<engine::Text>& shown : letters) {
        if (shown->color == highlight || shown->text != letter) continue;
        shown->color = highlight;
        if (tweenLetter) {
            tweenLetter->play();
            tweenLetter->tween().onComplete({this, &GameRunWordUI::DoOnComplete});
        }
        break;
    }
    words.UpdateTaskData(letters, highlight);
    if (words.IsComplete()) MissionSucess();
}

void GameRunWordUI::MissionSucess() {
    TobrinLog::Error("mission sucess");
    if (!tweenMission) return;
    tweenMission->play();
    tweenMission->tween().onComplete({this, &GameRunWordUI::DoOnMissionComplete});
}

void GameRunWordUI::DoOnMissionComplete() {
    if (!isOn()) return;
    stopRoutines("PlayMissionBackwards");
    startRoutine(PlayMissionBackwards(), "PlayMissionBackwards");
}

// Hidden, the word has gone away already.
void GameRunWordUI::DoOnComplete() {
    if (!isOn()) return;
    stopRoutines("PlayBackwards");
    startRoutine(PlayBackwards(), "PlayBackwards");
}

Routine GameRunWordUI::PlayMissionBackwards() {
    co_await engine::seconds(timeMissionWait);
    tweenMission->playBackwards();
}

Routine GameRunWordUI::PlayBackwards() {
    co_await engine::seconds(timeWait);
    tweenLetter->playBackwards();
}

}
