/*
 * Creates scene objects that wait for a platform answer under a name of their own, and hands the
 * text to a callback. A reply is created, its object name goes along with the platform call, and
 * OnResult runs the callback and then removes the receiver unless autoDestroy is off.
 * OnShareResult does the same with a yes or no.
 */
#include "game/sdk/bridge/string_reply.h"

#include "engine/base/date.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(StringReply, Component, FIELDS(autoDestroy) METHODS(OnResult))
DESCRIBE(WQZSDK_StringCallback, StringReply)
DESCRIBE(OnStringResult, StringReply)
DESCRIBE(OnShareResult, Component, METHODS(OnResult))

StringReply& StringReply::create(const engine::Class& type, const std::string& tag,
                                 const CallBack_Void_S& callback) {
    // The ticks keep two waiting calls with the same tag apart; with equal names an answer could
    // reach the wrong one.
    SceneObject& object = SceneObject::create(engine::str(tag, "_Result_Callback_", engine::uniqueTicks()));
    // The cast is unchecked, so type must be StringReply or derive from it.
    auto& reply = static_cast<StringReply&>(object.add(type));
    reply.callback = callback;
    return reply;
}

void StringReply::onWake() {
    // The answer may come after a scene change, and the platform knows only the object's name.
    object().surviveSceneChange();
}

void StringReply::OnResult(const std::string& data) {
    // Runs before the removal, so the reply and its object still exist during the callback.
    callback(data);
    if (!autoDestroy) return;
    // That receiver serves others too.
    if (object().name().find("SDKLinkUI") != std::string::npos)
        destroy(this);
    else
        destroy(&object());
}

WQZSDK_StringCallback& WQZSDK_StringCallback::createCallback(const std::string& tag,
                                                             const CallBack_Void_S& callback) {
    return create<WQZSDK_StringCallback>(tag, callback);
}

WQZSDK_StringCallback&
WQZSDK_StringCallback::createCallbackWithoutNoDestory(const std::string& tag,
                                                      const CallBack_Void_S& callback) {
    auto& reply = create<WQZSDK_StringCallback>(tag, callback);
    // Nothing in OnResult removes this one, so whoever creates it has to destroy it when done.
    reply.autoDestroy = false;
    return reply;
}

OnStringResult& OnStringResult::createCallback(const std::string& tag, const CallBack_Void_S& callback) {
    return create<OnStringResult>(tag, callback);
}

void OnShareResult::onWake() {
    object().surviveSceneChange();
}

void OnShareResult::OnResult(const std::string& data) {
    // Text that is no number counts as 0, so only 1 gives true.
    callback(engine::parseInt(data, 0) == 1);
    // Takes the whole object along, so this component needs one of its own.
    destroy(&object());
}

}
