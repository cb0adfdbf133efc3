#pragma once

#include "game/engine.h"

#include <vector>

namespace game {

enum class TypeChannel : int32_t { Type360, Type4399 };
ENUM_NAMES(TypeChannel)

// A button that only the players of one store see.
class ChannelButton : public Component {
    DESCRIBED(ChannelButton)
public:
    static inline std::vector<Ref<ChannelButton>> s_listChannelButton;

    TypeChannel m_type = TypeChannel::Type360;

    static void RefreshButton(); // all of them
    void Refresh();
    void OnClickChannel();

protected:
    void onWake() override;
    void onEnabled() override;
};

// Hears from the store that the player has logged in there: the button for it goes until the next start.
class ActivitysInterface : public Component {
    DESCRIBED(ActivitysInterface)
public:
    static bool s_isLogin();
    static void setIsLogin(bool value);
    void LoginQHSuccess();

protected:
    void onWake() override;
};

}
