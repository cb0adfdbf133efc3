/*
 * Steps through the boss's lesson and remembers whether it is still to be given. m_indexData
 * points into m_listData and starts at -1, so AddPlebTurial has to run before getPlebTurial can
 * fetch a step. OnPause keeps the step and shows its gesture; OnResume answers it and, after the
 * last step, saves the lesson as done and has the boss begin its throws.
 */
#include "game/bosses/running/pleb_tutorial.h"

#include "game/bosses/running/pleb_control.h"
#include "game/hud/death/tutorial_ui.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(PlebTutorial, Component,
         FIELDS(m_listData, m_indexData, IsFirst, isPause, words, m_data, m_plebControl)
             METHODS(isFirst, setisFirst, init, AddPlebTurial, isFinish, isIndex, OnResume, OnEnd,
                     m_tutorial))

static constexpr char saved[] = "plebTutorial";

void PlebTutorial::onWake() {
    init();
    RunScope::watch(*this);
}

void PlebTutorial::init() {
    IsFirst = isFirst();
}

bool PlebTutorial::isFirst() const {
    // Nothing saved yet counts as 1, so a new player gets the lesson, though only on a special
    // level.
    return runningLevel::isSpecial() && engine::preferences().getInt(saved, 1) == 1;
}

void PlebTutorial::setisFirst(bool value) {
    IsFirst = value;
    engine::preferences().setInt(saved, value);
}

void PlebTutorial::AddPlebTurial() {
    ++m_indexData;
}

bool PlebTutorial::isFinish() const {
    // Compared as signed numbers, since -1 turned into a size_t would look finished before the
    // first step.
    return m_indexData >= static_cast<int32_t>(m_listData.size());
}

DataPlebTutorial PlebTutorial::getPlebTurial() {
    // An index of -1 or past the end makes at() throw. The last step is marked here, on being
    // fetched, and OnResume reads that mark from the copy given to OnPause.
    DataPlebTutorial& step = m_listData.at(static_cast<size_t>(m_indexData));
    step.SetFinish(m_indexData + 1 == static_cast<int32_t>(m_listData.size()));
    return step;
}

bool PlebTutorial::isIndex(int32_t index, int32_t indexCall) const {
    const auto count = static_cast<int32_t>(m_listData.size());
    if (m_indexData < 0 || m_indexData >= count || indexCall >= count) return false;
    const DataPlebTutorial& step = m_listData[static_cast<size_t>(m_indexData)];
    return index == step.index && indexCall == step.indexCall;
}

void PlebTutorial::OnPause(const DataPlebTutorial& data, Ref<PlebControl> plebControl) {
    m_data = data;
    // EnemyThrowFromBoss::onFrame checks this flag, so everything thrown hangs still until
    // OnResume.
    isPause = true;
    m_plebControl = plebControl;
    if (const Ref<TutorialManager> lessons = TutorialManager::instance)
        lessons->ShowTutorial(data.gestrue, nullptr);
    if (const Ref<TutorialUI> hint = words.empty() ? nullptr : m_tutorial()) hint->Say(words);
}

void PlebTutorial::OnResume() {
    isPause = false;
    if (const Ref<TutorialManager> lessons = TutorialManager::instance) lessons->Answer(m_data.gestrue);
    if (!m_data.isFinish()) return;
    setisFirst(false);
    if (m_plebControl) m_plebControl->initThrow();
}

void PlebTutorial::OnEnd() {
    setisFirst(false);
}

// Looked up once and then kept. While the manager or the panel is missing the result is null, and
// the next call tries again.
Ref<TutorialUI> PlebTutorial::m_tutorial() {
    if (!_tutorial && UIManager::instance)
        if (const SceneObject* panel = UIManager::instance->GetPanel("TutorialPanel"))
            _tutorial = panel->get<TutorialUI>();
    return _tutorial;
}

}
