#pragma once

#include "engine/scene/component.h"

namespace engine {

// Keeps something on a canvas up to date: refresh is called once a frame, outer ones first, after everything
// else has run and before anything is drawn. Overriding onEnabled or onDisabled? Call this one too.
class CanvasPart : public Component {
    DESCRIBED(CanvasPart)
public:
    virtual void refresh() = 0;

protected:
    void onEnabled() override;
    void onDisabled() override;
};

}
