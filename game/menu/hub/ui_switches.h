#pragma once

#include "game/engine.h"

namespace game {

// Two lists of which one is shown: does the server let the results offer packs?
class UIMobileHelper : public Component {
    DESCRIBED(UIMobileHelper)
public:
    std::vector<Ref<SceneObject>> m_listMobile, m_listMobileNot; // without and with packs

    static bool m_isShowMobile();

protected:
    void onEnabled() override;
};

// One of two, by chance.
class UIShowOne : public Component {
    DESCRIBED(UIShowOne)
public:
    Ref<SceneObject> m_objectVIP, m_objectWing;

protected:
    void onEnabled() override;
};

}
