/*
 * Keeps a runner's combo chain, battle prop, debuff and limited chances. init ties the record to
 * its runner, onStartGame clears the counts, and updateInfo must run each frame, since it both
 * breaks an idle chain and drives the debuff. A combo prolongs the chain for any runner, but only
 * the player's reaches the run score and the display.
 */
#include "game/run/player/player_date.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/values/dynamic_data.h"
#include "game/heroes/riders/driver_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/run/player/player_control.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/props/obstacle_debuff_info.h"
#include "game/run/runner/character_control.h"
#include "game/run/types.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(PlayerDate, void,
         FIELDS(isHavePet, isTakePet, debuffInfo, isTakeDriver, isDriving, buffInfo, isBuffProtect, character,
                comboCount, comboCD, useShieldCount, lastComboTime, ls1, ls2)
             METHODS(onStartGame, updateInfo, onGotComboObj, canHitBuyOtherCharacter, canUseBufferItem,
                     isCanGoOnWhenDied, isCanUseShield, init))

DESCRIBE(PlayerDates, Component, FIELDS(playerDate))
DESCRIBE(PlayerGameDates, void, FIELDS(Integration, Glod, PlayerID, Levels))

PlayerDate::PlayerDate() : debuffInfo(std::make_shared<ObstacleDebuffInfo>()) {}

// debuffInfo is set up again rather than replaced. Combo counts and driverInfo aren't touched
// here.
void PlayerDate::init(Ref<CharacterControl> chracter) {
    character = chracter;
    buffInfo = nullptr;
    debuffInfo->Init(false);
    debuffInfo->SetCharacterControl(chracter);
}

void PlayerDate::onStartGame() {
    useShieldCount = comboCount = 0;
}

void PlayerDate::updateInfo() {
    const float dt = engine::frame::delta();
    // Despite its name this is the time left: onGotComboObj sets it to comboCD, and the chain
    // breaks when it reaches zero.
    lastComboTime -= dt;
    if (lastComboTime <= 0 && comboCount > 0) {
        comboCount = 0;
        lastComboTime = 0;
    }
    debuffInfo->Update(dt);
}

// 100, 200, 300, 500, 800, and 1000 from then on.
void PlayerDate::onGotComboObj(ComboType type) {
    lastComboTime = comboCD;
    if (comboCount == 0) {
        ls1 = 0;
        ls2 = 100;
    }
    ++comboCount;
    // Each score is the sum of the last two: 0 + 100, 100 + 100, 100 + 200, and so on. 500 + 800
    // is cut to 1000, and as the cut value is stored, the sums can't grow further.
    const int32_t score = std::min(ls1 + ls2, 1000);
    ls1 = ls2;
    ls2 = score;
    // A record without a character counts as the player's.
    if (character && !character->IsPlayer()) return; // the score is the player's
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const float multiple = player ? player->GetRunScoreMultiple() : 1;
    DynamicData::setRunScore(DynamicData::RunScore() + static_cast<float>(score) * multiple);
    // The display gets the score before the multiple is applied.
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->ShowCombo(type, 1, comboCount, score);
}

// Replaces any prop in hand. Both the prop and character must be set, so init has to come first.
void PlayerDate::onGotBuffProp(std::shared_ptr<BuffPropInfo> prop) {
    buffInfo = prop;
    prop->buffCatser = character;
    TobrinLog::Log(character->object().name(), " got this buff:", prop->type);
}

bool PlayerDate::isCanGoOnWhenDied() {
    constexpr int32_t goesOn = 5;
    // The exchange comes last, so the chance is used up only when the ride has the right skill.
    return driverInfo && driverInfo->driverSkillType == goesOn &&
           std::exchange(driverInfo->isCanUseSkill, false);
}

bool PlayerDate::isCanUseShield() {
    // The count stops at 30: the thirtieth call raises 29 to 30 and returns true, the next returns
    // false and adds nothing.
    return useShieldCount < 30 && ++useShieldCount;
}

}
