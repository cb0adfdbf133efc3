/*
 * Shows the word of the current task and lights its letters as they are collected. SetWord colours
 * a letter, hands the coloured row to WordTaskManger and asks it whether the word is complete.
 * Each tween plays forward, and its completion handler starts a routine that waits and plays it
 * back.
 */
#include "game/hud/run/game_run_word_ui.h"

#include "game/core/log/tobrin_log.h"
#include "game/hud/run/word_letters.h"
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
    // Without a task the letters that stand there are kept.
    const auto task = WordTaskManger::instance().GetCurrentWordConfig();
    if (task && task->wordValue != word) InitCloneWord();
}

void GameRunWordUI::onDisabled() {
    if (tweenLetter) tweenLetter->playBackwards();
}

void GameRunWordUI::InitCloneWord() {
    const auto task = WordTaskManger::instance().GetCurrentWordConfig();
    // Stored so that onEnabled and SetWord can tell when the task has moved on to another word.
    if (task) word = task->wordValue;
    WordLetters{m_listNode, m_nodeInterval, normal, highlight}.Show(m_states);
}

void GameRunWordUI::SetWord(const std::string& letter) {
    WordTaskManger& words = WordTaskManger::instance();
    const auto task = words.GetCurrentWordConfig();
    if (!task || words.IsComplete()) return;
    // The row must belong to the present word before its letters are compared and coloured.
    if (task->wordValue != word) InitCloneWord();
    // Takes as many nodes as the word has letters, so the list must hold at least that many.
    const std::vector letters(m_listNode.begin(), m_listNode.begin() + std::ssize(task->wordlist));
    for (const Ref<engine::Text>& shown : letters) {
        // Skipping lit letters lets a repeated one be collected again: in BALL the first L picked
        // up lights the third place, the second L the fourth.
        if (shown->color == highlight || shown->text != letter) continue;
        shown->color = highlight;
        if (tweenLetter) {
            tweenLetter->onComplete.addOnce({this, &GameRunWordUI::DoOnComplete});
            tweenLetter->play();
        }
        // One pickup lights one place at most.
        break;
    }
    // Comes after the colouring, because the row is passed together with the highlight colour, and
    // before IsComplete is asked again.
    words.UpdateTaskData(letters, highlight);
    if (words.IsComplete()) MissionSucess();
}

void GameRunWordUI::MissionSucess() {
    TobrinLog::Error("mission sucess");
    if (!tweenMission) return;
    tweenMission->onComplete.addOnce({this, &GameRunWordUI::DoOnMissionComplete});
    tweenMission->play();
}

void GameRunWordUI::DoOnMissionComplete() {
    if (!isOn()) return;
    // A wait already under way is dropped, so the tween is sent back once, after the full wait.
    stopRoutines("PlayMissionBackwards");
    startRoutine(PlayMissionBackwards(), "PlayMissionBackwards");
}

// Hidden, the word has gone away already.
void GameRunWordUI::DoOnComplete() {
    if (!isOn()) return;
    // Another letter during the wait starts it afresh, so the tween stays for timeWait after the
    // latest one.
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
