/*
 * Writes a bonus as +5 on its label and hides the label below 1.
 */
#include "game/hud/results/bonus_text.h"

#include "engine/base/text.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"

namespace game {

void showBonus(const Ref<engine::Text>& label, int32_t bonus) {
    if (!label) return;
    label->object().setActive(bonus >= 1);
    label->text = engine::str("+", bonus);
}

}
