#pragma once

#include "game/core/helper/game_helper_panels.h"
#include "game/ui/localisation/auto_fit_language.h"
#include "game/ui/panels/ui_manager.h"

namespace game {

// A screen of which there is one: the template "UI/" + T::c_name.
//     class UIHelp : public Panel<UIHelp>                   in the player's language
//     class ToyExchangeUI : public Panel<ToyExchangeUI, Component>     shows its texts as they are
// Its description names the Base as its base and lists OnClose, which the back key and the close button call.
// One that is told what to show after open() also lists OpenedByName, for when nobody tells it.
template <class T, class Base = AutoFitLanguage> class Panel : public Base {
public:
    static inline Ref<T> instance; // since it first came up

    static void open(int32_t depth = 0) {
        GameHelper::ShowPanelPoor(UIManager::instance, T::c_name, depth, true);
    }
    static void openOnTop(int32_t above = 100) { open(UIManager::instance->GetTopPanelZ() + above); }
    static void close(bool isDestroy = false) {
        GameHelper::HidePanelPoor(UIManager::instance, T::c_name, isDestroy);
    }

    void OnClose() { close(); }

protected:
    // A class that overrides it calls this one first.
    void onWake() override {
        instance = static_cast<T*>(this);
        Base::onWake();
    }
};

}
