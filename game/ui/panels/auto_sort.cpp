/*
 * Lines up an object's children along one direction. onWake records them, sorts them by where they
 * stand and takes the first one's place as the anchor; GOPositionAdaption, which also runs when
 * the component is enabled, then sets the active ones itemSize apart.
 */
#include "game/ui/panels/auto_sort.h"

#include "engine/base/describe.h"

#include <algorithm>

namespace game {

DESCRIBE(AutoSort, Component, FIELDS(itemSize, anchorPos, direct) METHODS(Sort, GOPositionAdaption, Flush))

namespace {

Vector3 wayOf(SortDirect direct) {
    switch (direct) {
    case SortDirect::TopToBottm:
        return {0, -1, 0};
    case SortDirect::BottomToTop:
        return {0, 1, 0};
    case SortDirect::LeftToRight:
        return {1, 0, 0};
    case SortDirect::RightToLeft:
        return {-1, 0, 0};
    }
    return {};
}

}

// Compares along the direction only. For TopToBottm, y = 50 against y = 20 gives 30 * -1 = -30,
// hence -1: the higher one comes first.
int32_t SortItem::CompareTo(const SortItem& other) const {
    const float way = dot(obj->localPosition() - other.obj->localPosition(), wayOf(dirct));
    return way < 0 ? -1 : way > 0 ? 1 : 0;
}

// Only raises the two values, so the caller has to start them, here at the 0 of a new SortItem.
// The object's own size doesn't count.
void AutoSort::CalcSize(const SceneObject& transform, float& width, float& height) {
    for (const SceneObject* child : transform.children()) {
        if (child->hasRect()) {
            width = std::max(width, child->sizeDelta().x);
            height = std::max(height, child->sizeDelta().y);
        }
        CalcSize(*child, width, height);
    }
}

void AutoSort::onWake() {
    sorts.clear();
    for (SceneObject* child : object().children()) {
        SortItem& item = sorts.emplace_back();
        item.index = static_cast<int32_t>(sorts.size()) - 1;
        item.obj = child;
        item.dirct = direct;
        CalcSize(*child, item.width, item.height);
    }
    // Stable, so children in the same place keep their order in the scene.
    std::stable_sort(sorts.begin(), sorts.end(),
                     [](const SortItem& a, const SortItem& b) { return a.CompareTo(b) < 0; });
    if (!sorts.empty()) anchorPos = sorts.front().obj->localPosition();
}

void AutoSort::GOPositionAdaption() {
    float way = 0;
    for (const SortItem& item : sorts) {
        // A hidden child takes no step: with itemSize 160 and the second of three hidden, the
        // third stands at 160, not at 320.
        if (!item.obj || !item.obj->activeSelf()) continue;
        item.obj->setLocalPosition(anchorPos + wayOf(direct) * way);
        way += static_cast<float>(itemSize);
    }
}

}
