#pragma once

#include "game/engine.h"

#include "engine/base/describe_macros.h"

namespace engine {
class Text;
}

namespace game {

enum class TypeSubcript : int32_t { TypePackage };
ENUM_NAMES(TypeSubcript)

// A badge that says how many packs the store still has for the player.
class UISubcriptHelper : public Component {
    DESCRIBED(UISubcriptHelper)
public:
    TypeSubcript m_type = TypeSubcript::TypePackage;
    Ref<engine::Text> m_textSubcript;

    void Refresh();

protected:
    void onWake() override;
    void onRemoved() override;

private:
    void OnCount(int32_t) { Refresh(); }
};

}
