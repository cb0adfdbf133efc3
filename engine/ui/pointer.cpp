/*
 * Turns the touches of each frame into calls on PointerListener components. followAll passes each
 * touch to follow, which finds what lies under it and takes its Press through begin, move and end.
 * Listeners for press, click and drag are looked up from the object first hit and kept in the
 * Press, so they hear the rest wherever the finger goes; only the hovered one changes on the way.
 * The search runs from front to back: later cameras and canvases first, and a camera's graphics
 * before its colliders.
 */
#include "engine/ui/pointer.h"

#include "engine/input/input.h"
#include "engine/physics/physics.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_walk.h"
#include "engine/ui/graphic.h"

#include <algorithm>
#include <array>
#include <map>

namespace engine {

DESCRIBE(PointerEvents, Component,
         FIELDS(onDown, onUp, onClick, onDragBegin, onDrag, onDragEnd, onEnter, onLeave, ignoresHaste))

bool PointerEvents::takes(Notice notice, const Pointer&) const {
    // Handlers that belong together count as one. With only onUp set it still takes the press,
    // because pointerUp goes to whoever took that.
    switch (notice) {
    case Notice::Press:
        return onDown || onUp;
    case Notice::Click:
        return bool(onClick);
    case Notice::Drag:
        return onDragBegin || onDrag || onDragEnd;
    case Notice::Enter:
        return onEnter || onLeave;
    }
    return false;
}

namespace {

using Notice = PointerListener::Notice;

// Without an object nothing was hit, and the other fields mean nothing.
struct Hit {
    SceneObject* object = nullptr;
    Camera* camera = nullptr;
    Vector3 point;
};

// ---------------------------------------------------------------- what lies under a pixel

// A pressed button shrinks towards its pivot, and its edge with it, away from the finger.
Rect reach(const SceneObject& object, const SceneObject* held) {
    // The rectangle counts from the pivot, so multiplying all of it grows it around that point:
    // from -50 with a width of 100 it becomes -55 with 110.
    const Rect rect = object.rect();
    const float more = &object == held ? 1.1f : 1;
    return {rect.x * more, rect.y * more, rect.width * more, rect.height * more};
}

// The last graphic drawn there.
SceneObject* findGraphic(const ScreenMap& toScreen, SceneObject& object, Vector2 pixel,
                         const SceneObject* held) {
    if (!object.isActive() || isFlat(object)) return nullptr;
    const CanvasNode node(object);
    // Shuts out the whole branch, whatever its children say.
    if (node.group && !node.group->takesTaps) return nullptr;
    const bool isMaskedOut = node.mask && !isInside(toScreen.corners(object, object.rect()), pixel);
    // Children before their parent and the last child first, the reverse of drawing, so the first
    // find is the topmost. Outside a mask the children are skipped, but the object itself is still
    // tried.
    for (int i = object.childCount(); !isMaskedOut && i-- > 0;)
        if (SceneObject* found = findGraphic(toScreen, *object.child(i), pixel, held)) return found;
    const bool takesTaps = std::any_of(node.graphics.begin(), node.graphics.end(),
                                       [](const Graphic* graphic) { return graphic && graphic->takesTaps; });
    return takesTaps && isInside(toScreen.corners(object, reach(object, held)), pixel) ? &object : nullptr;
}

// Does a mask above a model in a panel hide it there?
bool isCutOff(const ScreenMap& toScreen, const SceneObject& model, Vector2 pixel) {
    for (const SceneObject* up = &model; up; up = up->parent())
        if (CanvasNode(*up).mask && !isInside(toScreen.corners(*up, up->rect()), pixel)) return true;
    return false;
}

// Colliders with no listener on them or above them are passed over, so they don't block what lies
// behind.
bool isListenedOn(const SceneObject& object) {
    return object.getInParents<PointerListener>() != nullptr;
}

Hit findCollider(Camera& camera, Vector2 pixel) {
    // No more than 16 hits are looked at, and the first that passes the tests below wins, so the
    // order in which they arrive decides.
    std::array<physics::Hit, 16> hits;
    const int count = physics::raycastAll(camera.screenRay(pixel), camera.far, hits, camera.mask);
    for (int i = 0; i < count; ++i) {
        const physics::Hit& hit = hits[static_cast<size_t>(i)];
        SceneObject& object = hit.collider->object();
        // Models in panels belong to the interface's camera, and nothing else does.
        if ((Canvas::of(object) != nullptr) != camera.hasCanvas || !isListenedOn(object)) continue;
        if (!camera.hasCanvas || !isCutOff(ScreenMap(camera), object, pixel))
            return {&object, &camera, hit.point};
    }
    return {};
}

Hit find(Vector2 pixel, bool withColliders, const SceneObject* held = nullptr) {
    const std::vector<Camera*> cameras = Camera::all();
    for (size_t i = cameras.size(); i-- > 0;) {
        Camera& camera = *cameras[i];
        // Cameras that draw into a target have no place of their own on the screen.
        if (camera.target || !camera.screenRect().contains(pixel)) continue;
        if (camera.hasCanvas) {
            const ScreenMap toScreen(camera);
            const std::vector<Canvas*> canvases = canvasesOf(camera);
            for (size_t k = canvases.size(); k-- > 0;)
                if (SceneObject* found = findGraphic(toScreen, canvases[k]->object(), pixel, held))
                    return {found, &camera,
                            camera.screenToWorld({pixel.x, pixel.y, camera.depthOf(found->position())})};
        }
        if (!withColliders) continue;
        if (const Hit hit = findCollider(camera, pixel); hit.object) return hit;
    }
    return {};
}

// ---------------------------------------------------------------- who hears of it

Component* findListener(SceneObject* object, Notice notice, const Pointer& pointer) {
    // A bar on the object that was hit silences its parents too. Otherwise the nearest one upwards
    // that takes this notice gets it, so a button can take the click while a list around it takes
    // the drag.
    if (!object || CanvasGroup::bars(*object)) return nullptr;
    for (; object; object = object->parent())
        for (Component* component : object->components()) {
            if (!component || !component->isOn() || component->isCondemned()) continue;
            const auto* listener = dynamic_cast<PointerListener*>(component);
            if (listener && listener->takes(notice, pointer)) return component;
        }
    return nullptr;
}

// What one finger does from its beginning to its end. The four listeners may be different
// components, and each may be empty.
struct Press {
    Pointer pointer;
    Ref<Component> down, click, drag, over;
    bool isLookingForDrag = true, isHasty = false;
};
std::map<int, Press> presses;

// From canvas units to pixels. On a screen 1920 wide with a canvas of 960, 12 units are 24 pixels,
// so distances keep their share of the screen's width.
float pixels(float units) {
    return screen::size().x / screen::canvas.x * units;
}

// Where a finger taps on and on, and what it clicked there. Slow frames count little: whoever taps while a
// window loads hasn't seen it yet.
struct Tapping {
    Ref<Component> clicked;
    Vector2 place;
    // With -1 the very first tap is a full second after the last one and so not hasty.
    double now = 0, last = -1;

    bool isGoingOn(Vector2 at) const { return now - last < 0.5 && distance(at, place) < pixels(40); }
    void goOn(Vector2 at) { place = at, last = now; }
};
Tapping tapping;

// `to` must be empty or come from findListener, since the result of the cast is used without a
// test.
void tell(const Ref<Component>& to, void (PointerListener::*notice)(const Pointer&), const Pointer& pointer) {
    Component* component = to;
    if (!component) return;
    auto* listener = dynamic_cast<PointerListener*>(component);
    component->run("pointer", [&](Component&) { (listener->*notice)(pointer); });
}

void enter(Press& press) {
    const Ref<Component> now = findListener(press.pointer.target, Notice::Enter, press.pointer);
    // Moving between parts that share a listener changes nothing. Otherwise the old one hears of
    // the leaving before the new one hears of the entering.
    if (now.id() == press.over.id()) return;
    tell(press.over, &PointerListener::pointerLeave, press.pointer);
    press.over = now;
    tell(now, &PointerListener::pointerEnter, press.pointer);
}

void begin(Press& press) {
    Pointer& pointer = press.pointer;
    pointer.start = pointer.position;
    // Stays for the whole press, while the target follows the finger. A later drag is looked up
    // from here.
    pointer.pressed = pointer.target;
    enter(press);
    press.down = findListener(pointer.pressed, Notice::Press, pointer);
    press.click = findListener(pointer.pressed, Notice::Click, pointer);
    press.isHasty = tapping.isGoingOn(pointer.start);
    const auto* clicked = dynamic_cast<PointerListener*>(press.click.get());
    // If the first tap closes a window and the next lands on a button that was behind it, that
    // button gets no click when it ignores haste. The component clicked last is exempt, so one
    // button can be tapped quickly.
    if (press.isHasty && clicked && clicked->ignoresHaste && press.click.id() != tapping.clicked.id())
        press.click = nullptr;
    tell(press.down, &PointerListener::pointerDown, pointer);
}

// A drag begins when a finger has moved visibly; from then on there is no click.
void move(Press& press) {
    Pointer& pointer = press.pointer;
    enter(press);
    if (press.isLookingForDrag && distance(pointer.position, pointer.start) >= pixels(12)) {
        // Looked for once in a press. If nobody takes the drag, the click stays possible.
        press.isLookingForDrag = false;
        press.drag = findListener(pointer.pressed, Notice::Drag, pointer);
        if (press.drag) {
            pointer.isDragging = true;
            press.click = nullptr;
            // A button in a list that takes the drag is let go here, and forgotten so that end
            // doesn't release it twice. A component that took both hears pointerUp at the end.
            if (press.down.id() != press.drag.id()) {
                tell(press.down, &PointerListener::pointerUp, pointer);
                press.down = nullptr;
            }
            tell(press.drag, &PointerListener::dragBegin, pointer);
        }
    }
    // In the frame in which a drag begins this follows dragBegin at once. A resting finger sends
    // nothing.
    if (pointer.moved.lengthSquared() > 0) tell(press.drag, &PointerListener::drag, pointer);
}

void end(Press& press, bool isCancelled) {
    const Pointer& pointer = press.pointer;
    tell(press.down, &PointerListener::pointerUp, pointer);
    // A hasty tap prolongs the series even when its click was dropped, so tapping on doesn't get
    // through after half a second.
    if (press.isHasty) tapping.goOn(pointer.start);
    // The finger must end over something that leads to the same click listener, though not
    // necessarily over the same object.
    if (press.click && !isCancelled && findListener(pointer.target, Notice::Click, pointer) == press.click) {
        tapping.goOn(pointer.start);
        // Remembered before the handler runs, so that forgetClick called from within it has the
        // last word.
        tapping.clicked = press.click;
        tell(press.click, &PointerListener::pointerClick, pointer);
    }
    tell(press.drag, &PointerListener::dragEnd, pointer);
    tell(press.over, &PointerListener::pointerLeave, pointer);
}

void follow(const Touch& touch) {
    const auto [entry, isNew] = presses.try_emplace(touch.id);
    // A finger first seen in the middle of its way has no start to measure from and is ignored
    // until it begins anew.
    if (isNew && touch.phase != TouchPhase::Begin) return void(presses.erase(entry));
    Press& press = entry->second;
    if (!isNew && touch.phase == TouchPhase::Begin) {
        end(press, true); // its end got lost
        press = {};
    }
    // The object pressed before is passed along so that its enlarged edge still counts.
    const Hit hit = find(touch.position, true, press.pointer.pressed.get());
    Pointer& pointer = press.pointer;
    pointer.id = touch.id;
    pointer.position = touch.position;
    pointer.moved = touch.moved;
    pointer.target = hit.object;
    pointer.camera = hit.camera;
    pointer.point = hit.point;
    if (touch.phase == TouchPhase::Begin) return begin(press);
    move(press);
    if (touch.phase != TouchPhase::End && touch.phase != TouchPhase::Cancel) return;
    // A cancelled touch still sends up, drag end and leave, so that no listener is left pressed;
    // only the click is missing.
    end(press, touch.phase == TouchPhase::Cancel);
    presses.erase(touch.id);
}

void followAll() {
    // Before the early return, because the time between two taps must count while no finger is
    // down.
    tapping.now += static_cast<double>(frame::unscaledDelta());
    if (input::touches().empty() && presses.empty()) return;
    const std::vector<Touch> touches = input::touches(); // handlers may feed more
    for (const Touch& touch : touches) follow(touch);
}
const frame::Hook hook{frame::Phase::Pointers, followAll};

}

void pointers::forgetClick() {
    // Takes away the exemption in begin: a hasty tap on the same component is now dropped like one
    // on another if it ignores haste.
    tapping.clicked = nullptr;
}

SceneObject* pointers::interfaceAt(Vector2 pixel) {
    // Graphics only; colliders are left out, and the result is null where there is none.
    return find(pixel, false).object;
}

}
