#pragma once

#include "engine/scene/component.h"
#include "engine/scene/event.h"

namespace engine {

class Camera;

// A finger on the screen, or the held mouse. Places are pixels of the picture, from its bottom left.
struct Pointer {
    int id = 0;
    Vector2 position, start, moved; // now, where it went down, since the last frame
    Ref<SceneObject> pressed;       // what it went down on
    Ref<SceneObject> target;        // what it is over now
    Ref<Camera> camera;             // that shows the target
    Vector3 point;                  // of the target, in the world
    bool isDragging = false;
};

// What a component hears of pointers on its object and on all below it. The nearest one upwards that takes a
// kind of notice gets it. It works on interfaces and on colliders in the world; the interface is in front.
class PointerListener {
public:
    virtual ~PointerListener() = default;

    enum class Notice : uint8_t { Press, Click, Drag, Enter };
    // Is asked anew each time: a list may leave sideways drags to the one around it.
    virtual bool takes(Notice notice, const Pointer& pointer) const = 0;
    // A finger that taps on, quickly and in one place, after a click on something else doesn't click this:
    // what has just come up is neither bought nor closed unseen.
    bool ignoresHaste = false;

    virtual void pointerDown(const Pointer&) {}
    // Follows each pointerDown, wherever the finger is let go, or when another listener takes it as a drag.
    virtual void pointerUp(const Pointer&) {}
    // Down and up on the same listener, without a drag.
    virtual void pointerClick(const Pointer&) {}
    virtual void dragBegin(const Pointer&) {}
    virtual void drag(const Pointer&) {}
    virtual void dragEnd(const Pointer&) {}
    virtual void pointerEnter(const Pointer&) {}
    virtual void pointerLeave(const Pointer&) {}
};

// The same as events, for templates and for code that has no component of its own there.
class PointerEvents : public Component, public PointerListener {
    DESCRIBED(PointerEvents)
public:
    Event<const Pointer&> onDown, onUp, onClick, onDragBegin, onDrag, onDragEnd, onEnter, onLeave;

    bool takes(Notice notice, const Pointer& pointer) const override;
    void pointerDown(const Pointer& pointer) override { onDown(pointer); }
    void pointerUp(const Pointer& pointer) override { onUp(pointer); }
    void pointerClick(const Pointer& pointer) override { onClick(pointer); }
    void dragBegin(const Pointer& pointer) override { onDragBegin(pointer); }
    void drag(const Pointer& pointer) override { onDrag(pointer); }
    void dragEnd(const Pointer& pointer) override { onDragEnd(pointer); }
    void pointerEnter(const Pointer& pointer) override { onEnter(pointer); }
    void pointerLeave(const Pointer& pointer) override { onLeave(pointer); }
};

namespace pointers {

// What was clicked last offers something else from now on: a finger that taps on there isn't meant for it.
void forgetClick();

// The graphic that would take a tap there, or none.
SceneObject* interfaceAt(Vector2 pixel);

}

}
