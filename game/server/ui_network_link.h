#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Asks the player to go online, with a reward for the first time.
class UINetworkLink : public Panel<UINetworkLink> {
    DESCRIBED(UINetworkLink)
public:
    static constexpr char c_name[] = "UINetworkLink";

    std::string m_stringGetF; // {0} is the count, {1} the item
    std::string m_stringGotG;
    int32_t itemID = 0, itemCount = 0;

    // Looks whether there is a network, and opens this only without one.
    static void Show();
    void OnClickGet();
    void OnClose();
    void close();
    void init() {}

    // The reward is still to be had.
    static bool m_isGetNetLink();
    static void setM_isGetNetLink(bool value);
};

// Starts the operator's services a little later.
class NetworkHelper : public Component {
    DESCRIBED(NetworkHelper)
public:
    static inline Ref<NetworkHelper> s_instance;
    bool m_isNet = false;
    float m_time = 0;

    static Ref<NetworkHelper> instance();
    void openNet();

protected:
    void onFrame() override;
};

}
