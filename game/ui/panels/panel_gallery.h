#pragma once

#include "game/ui/localisation/auto_fit_language.h"

#include <string>

namespace game {

// The panels of the gallery: ./play --scene panels
class PanelGallery : public AutoFitLanguage {
    DESCRIBED(PanelGallery)
public:
    void Open(const std::string& panelName);
    void Tip(const std::string& text);
    void OnClose();
};

}
