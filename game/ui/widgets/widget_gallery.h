/*
 * A panel that runs its widgets in rounds and reaches them by type below `cells`, which must
 * therefore be set and hold one of each type asked for.
 */
#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Every widget at work: ./play --scene panels, "Widgets".
class WidgetGallery : public Panel<WidgetGallery, Component> {
    DESCRIBED(WidgetGallery)
public:
    static constexpr char c_name[] = "WidgetGallery";

    Ref<SceneObject> cells;

protected:
    void onEnabled() override;

private:
    Routine show();
    void start(int32_t round);
    void fly();
    void move(bool isComing);
    template <class T> T& widget() const { return *Ref<T>(cells->getBelow<T>(true)); }
};

}
