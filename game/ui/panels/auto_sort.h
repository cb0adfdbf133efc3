#pragma once

#include "game/engine.h"
#include "game/ui/types.h"

#include <vector>

namespace game {

struct SortItem {
    int32_t index = 0;
    Ref<SceneObject> obj;
    float height = 0, width = 0;
    SortDirect dirct = SortDirect::BottomToTop;

    // Below 0 when it stands before the other, 0 in the same place.
    int32_t CompareTo(const SortItem& other) const;
};

// Lines its children up from the first one's place, without gaps for hidden ones.
class AutoSort : public Component {
    DESCRIBED(AutoSort)
public:
    std::vector<SortItem> sorts;
    int32_t itemSize = 160;
    Vector3 anchorPos;
    SortDirect direct = SortDirect::BottomToTop;

    void Sort() { GOPositionAdaption(); }
    void GOPositionAdaption();
    void Flush() {}
    // The largest width and height below the object.
    static void CalcSize(const SceneObject& transform, float& width, float& height);

protected:
    void onWake() override;
    void onEnabled() override { GOPositionAdaption(); }
};

}
