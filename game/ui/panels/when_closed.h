#pragma once

namespace game {

// Whom a screen tells when it closes. A shortcut may open it again out of one above it, and tells nobody: a
// run that waits for the end still goes on then.
//     m_callback = whenClosed<UIVIP>(&UIVIP::m_callback, callback);     before it is opened
template <class Screen, class Callback, class Owner>
Callback whenClosed(Callback Owner::*waiting, const Callback& callback) {
    const auto& screen = Screen::instance;
    return !callback && screen && screen->object().isActive() ? (*screen).*waiting : callback;
}

}
