/*
 * Keeps the two log managers reachable from anywhere and remembers in the preferences which steps
 * were saved. Instance() finds or creates the component, and onWake() records it and keeps its
 * object through scene changes. SaveStepSaved() and IsStepSend() meet only in the preference key,
 * so both must build it alike.
 */
#include "game/server/step_logs.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(StepLoggerManager, Component,
         FIELDS(version, appId, printSendData, channelId, imei) METHODS(SendStep, SaveStepSaved, IsStepSend))
DESCRIBE(LogPage, Component, FIELDS(pageId, CN_Name))
DESCRIBE(LogPageManager, Component, FIELDS(curTopPage) METHODS(TopPageId))

namespace {

Ref<StepLoggerManager> stepLogger;
Ref<LogPageManager> pages;

// The scene's, or one on a new object.
template <class T> Ref<T> instanceOf(Ref<T>& known, const char* name) {
    // An object placed in the scene goes first, because its fields may have been set there; a new
    // one starts with the defaults.
    if (!known) known = SceneObject::findComponent<T>();
    if (!known) known = &SceneObject::create(name).add<T>();
    return known;
}

}

DevieceLogManager& DevieceLogManager::instance() {
    static DevieceLogManager only;
    return only;
}

Ref<StepLoggerManager> StepLoggerManager::Instance() {
    return instanceOf(stepLogger, "StepLoggerManager");
}

void StepLoggerManager::onWake() {
    // The component that woke last becomes the one that Instance() returns.
    stepLogger = this;
    object().surviveSceneChange();
}

void StepLoggerManager::SendStep(int32_t) {
    // Sends nothing and marks nothing as saved; the step number is ignored.
    engine::logGame("StepLoggerManager的调用游戏可以取消了，2017年7月18日10:35:11");
}

void StepLoggerManager::SaveStepSaved(int32_t step) {
    // The version is part of the key, so marks saved under one version are not looked up under
    // another.
    engine::preferences().setInt(engine::str("Step_Logger_", step, version), 1);
    // Written out at once, so that the mark does not depend on a later flush.
    engine::preferences().flush();
}

bool StepLoggerManager::IsStepSend(int32_t step) {
    return engine::preferences().getInt(engine::str("Step_Logger_", step, version)) == 1;
}

Ref<LogPageManager> LogPageManager::Instance() {
    return instanceOf(pages, "LogPageManager");
}

void LogPageManager::onWake() {
    pages = this;
    object().surviveSceneChange();
}

}
