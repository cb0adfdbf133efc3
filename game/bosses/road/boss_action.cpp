/*
 * Splits an attack cycle at "_": "3_2.5_3" gives attackNum 3, attackCD 2.5 and recoverTime 3. With
 * fewer than three parts all stay 0.
 */
#include "game/bosses/road/boss_action.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(BossAction, void, FIELDS(attackNum, attackCD, recoverTime))

BossAction::BossAction(const std::string& text) {
    const std::vector<std::string> parts = engine::split(text, "_");
    if (parts.size() < 3) return;
    attackNum = engine::parseInt(parts[0], 0);
    attackCD = engine::parseFloat(parts[1], 0);
    recoverTime = engine::parseFloat(parts[2], 0);
}

}
