#pragma once

#include "engine/ui/canvas_part.h"
#include "engine/ui/graphic.h"
#include "engine/ui/pointer.h"

namespace engine {

// What a player can press. Its target takes on a colour for each state.
class Control : public CanvasPart, public PointerListener {
    DESCRIBED(Control)
public:
    bool isInteractable = true;
    Ref<Graphic> target; // the graphic on its object when none is given
    Color pressedColor{0.8f, 0.8f, 0.84f, 1}, disabledColor{0.65f, 0.65f, 0.7f, 0.8f};

    bool isPressed() const { return isPressed_; }
    // Also false in a panel that is barred as a whole.
    bool isUsable() const;

    bool takes(Notice notice, const Pointer& pointer) const override;
    void pointerDown(const Pointer&) override { isPressed_ = true; }
    void pointerUp(const Pointer&) override { isPressed_ = false; }
    void refresh() override;

protected:
    void onWake() override;
    void onDisabled() override;

private:
    Color state_ = Color::white();
    bool isPressed_ = false;
};

class Button : public Control {
    DESCRIBED(Button)
public:
    Event<> onClick;

    // As if the player had clicked.
    void click();
    void pointerClick(const Pointer&) override { click(); }
};

// A switch.
class Toggle : public Control {
    DESCRIBED(Toggle)
public:
    Ref<Graphic> mark; // seen while it is on
    // Of such siblings one is on at a time.
    bool isRadio = false;
    Event<bool> onChanged;

    bool isChecked() const { return isChecked_; }
    void setChecked(bool isChecked);

    void pointerClick(const Pointer&) override;
    void refresh() override;

protected:
    void onEnabled() override;

private:
    bool isChecked_ = false;
};

enum class Direction : int32_t { Right, Left, Up, Down };
ENUM_NAMES(Direction)

// A value between two limits, as a filling or a handle that can be dragged. Both lie in a rectangle that is
// as long as the way.
class Slider : public Control {
    DESCRIBED(Slider)
public:
    float min = 0, max = 1;
    bool isWhole = false;
    Direction direction = Direction::Right;
    // Reaches from the start to the value; an image of the kind Filled fills instead.
    Ref<SceneObject> fill;
    Ref<SceneObject> handle;
    Event<float> onChanged;

    float value() const;
    void setValue(float value);
    // 0 to 1
    float share() const;

    bool takes(Notice notice, const Pointer& pointer) const override;
    void pointerDown(const Pointer& pointer) override;
    void drag(const Pointer& pointer) override;
    void refresh() override;

protected:
    // Where along the way, 0 to 1, the handle begins and ends.
    virtual Vector2 handleEnds() const { return {share(), share()}; }
    virtual float shareAt(float place) const { return place; }

private:
    bool findPlace(const Pointer& pointer, float& place) const;
    void place(SceneObject& object, float from, float to) const;

    float value_ = 0, grip_ = 0;
};

// Shows which part of something long is seen: its handle is as long as that part.
class ScrollBar : public Slider {
    DESCRIBED(ScrollBar)
public:
    float size = 0.2f; // 0 to 1

protected:
    Vector2 handleEnds() const override;
    float shareAt(float place) const override;
};

}
