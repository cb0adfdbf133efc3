/*
 * Keeps one poison effect per runner as a value between debuffMin and debuffMax. HitDebuff copies
 * the obstacle's settings and starts it, Update moves the value each frame, and UpdateCheckDebuff
 * decides whether it is over. HitProp lowers the value from outside, and the next Update notices.
 */
#include "game/run/props/obstacle_debuff_info.h"

#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"
#include "game/track/data/obstacle_records.h"

#include <algorithm>

namespace game {

DESCRIBE(ObstacleDebuffInfo, void,
         FIELDS(characterControl, debuffVO, isDebuff, debuffTimeCurr, debuffValueCurr)
             METHODS(Init, Update, UpdateNPC, UpdateSelf, UpdateCheckDebuff, HitProp, RemovePleb,
                     SetCharacterControl))

ObstacleDebuffInfo::ObstacleDebuffInfo() : debuffVO(std::make_shared<ObstacleComponentDebuffVO>()) {}

// Takes the starting value from debuffVO, so the settings must be copied in before this is called.
void ObstacleDebuffInfo::Init(bool isDebuffVal) {
    debuffTimeCurr = 0;
    isDebuff = isDebuffVal;
    debuffValueCurr = debuffVO->debuffCurr;
}

void ObstacleDebuffInfo::HitDebuff(const ObstacleComponentDebuffVO& debuffVOVal) {
    if (isDebuff) return;
    *debuffVO = debuffVOVal;
    Init(true);
}

void ObstacleDebuffInfo::Update(float dt) {
    if (!isDebuff) return;
    debuffTimeCurr += dt;
    // One kind of poison grows steadily on its own; the others depend on where the player runs.
    if (debuffVO->debuffType == ObstacleDebuffType::自己)
        UpdateSelf(dt);
    else
        UpdateNPC(dt);
    UpdateCheckDebuff();
}

// It falls while the player runs near in the same lane.
void ObstacleDebuffInfo::UpdateNPC(float dt) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const float way = distance(player->trans->position(), characterControl->trans->position());
    // Out of range the value holds still, but debuffTimeCurr goes on counting.
    if (way >= static_cast<float>(debuffVO->debuffOtherRemoveDistance)) return;
    const bool isBehind = characterControl->character->trackId == player->character->trackId;
    // With a remove speed of 4, half a second in the same lane takes off 2; in another lane the
    // add speed is put on instead.
    debuffValueCurr += dt * (isBehind ? -debuffVO->debuffRemoveSpeed : debuffVO->debuffAddSpeed);
}

void ObstacleDebuffInfo::UpdateSelf(float dt) {
    debuffValueCurr += debuffVO->debuffAddSpeed * dt;
}

void ObstacleDebuffInfo::UpdateCheckDebuff() {
    debuffValueCurr = engine::clamp(debuffValueCurr, debuffVO->debuffMin, debuffVO->debuffMax);
    // The minimum is tested first, so a value that reaches it just as the time runs out ends the
    // effect without removing a pleb.
    if (debuffValueCurr <= debuffVO->debuffMin) {
        isDebuff = false;
    } else if (debuffValueCurr >= debuffVO->debuffMax || debuffTimeCurr >= debuffVO->debuffLifeTime) {
        if (characterControl->IsPleb()) RemovePleb();
        isDebuff = false;
    }
}

void ObstacleDebuffInfo::RemovePleb() {
    // A cast to a reference throws if the runner isn't a PlebControl, hence the IsPleb test before
    // the call.
    const auto& boss = dynamic_cast<const PlebControl&>(*characterControl);
    if (const Ref<PlebManager> bosses = PlebManager::Instance()) bosses->HidePleb(boss.plebId);
}

void ObstacleDebuffInfo::HitProp(int32_t ind) {
    const std::vector<int32_t>& healing = debuffVO->debuffSeflLiveIdList;
    // Takes off debuffRemoveSpeed once as a fixed amount, not scaled by time; the clamp to
    // debuffMin follows in UpdateCheckDebuff.
    if (isDebuff && debuffVO->debuffType == ObstacleDebuffType::自己 &&
        std::find(healing.begin(), healing.end(), ind) != healing.end())
        debuffValueCurr -= debuffVO->debuffRemoveSpeed;
}

}
