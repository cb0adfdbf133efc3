#pragma once

#include "game/core/values/callbacks.h"

#include "engine/base/log.h"
#include "engine/scene/component.h"

#include <string>
#include <string_view>

namespace game {

// Keeps errors of the engine's log in a file, on the developers' channel and in the editor.
class UILogCollect : public engine::Component {
    DESCRIBED(UILogCollect)
public:
    static inline engine::Ref<UILogCollect> Instance;

    std::string channel;
    bool needCollect = false;

    // Hears of severe messages, whatever the channel.
    void SetSender(const CallBack_Void_S& __Send) { Send = __Send; }
    void ParseLog(std::string_view condition, std::string_view stackTrace, engine::LogKind type);
    void WriteToFile(std::string_view message);

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onRemoved() override;

private:
    CallBack_Void_S Send;
};

}
