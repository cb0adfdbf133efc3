/*
 * Switches between two text objects so that one is enabled at a time. Refresh copies the wording
 * across first, then picks SpecialText if it contains "Free" in exactly that case.
 */
#include "game/ui/widgets/temp_switch_tex.h"

#include "game/core/helper/game_helper_hooks.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(tempSwitchTex, Component, FIELDS(OriText, SpecialText) METHODS(Refresh))

void tempSwitchTex::Refresh() {
    // Other languages keep the choice made by onWake, the original text.
    if (!GameHelper::judgeLanType(engine::Language::English)) return;
    SpecialText->text = OriText->text;
    show(engine::contains(OriText->text, "Free"));
}

void tempSwitchTex::show(bool isSpecial) {
    SpecialText->setEnabled(isSpecial);
    OriText->setEnabled(!isSpecial);
}

}
