/*
 * Gives a list its count, items and objects through virtual calls, and carries a flag that asks
 * for a redraw.
 */
#pragma once

#include "engine/base/value.h"

#include <cstdint>

namespace engine {
class SceneObject;
}

namespace game {

// What a list shows, and how.
class ListAdapter {
public:
    bool isDirty = false; // to be shown anew

    virtual ~ListAdapter() = default;
    virtual void OnItem(int32_t index, int32_t viewIndex, engine::SceneObject* obj) = 0;
    virtual int32_t getCount() = 0;
    virtual engine::Value getItem(int32_t index) = 0;
    virtual engine::SceneObject* getGameObejct(int32_t index) = 0;
    virtual bool isInitFinish() { return true; }
    // Only raises the flag, so several calls before a redraw ask for just one.
    void OnNotify() { isDirty = true; }
};

}
