#pragma once

#include "engine/ui/control.h"
#include "engine/ui/text.h"

namespace engine {

// A text that the player types. A tap begins, Enter or a tap elsewhere ends.
class InputField : public Control {
    DESCRIBED(InputField)
public:
    std::string text;
    Ref<Text> label;          // shows it
    Ref<Graphic> placeholder; // seen while there is none
    int maxLength = 0;        // in characters; 0: any
    Event<const std::string&> onChanged, onEndEdit;

    bool isEdited() const;
    void beginEdit();
    void endEdit();

    void pointerClick(const Pointer&) override;
    void refresh() override;

protected:
    void onDisabled() override;

private:
    void typeKeys();
    void insert(std::string_view typed);
    void showCaret();

    size_t caret_ = 0; // in bytes
    float restTime_ = 0;
    Ref<Graphic> line_;
};

}
