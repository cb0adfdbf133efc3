// A race for money: who is hit loses some, and the richest is shot at.
#include "game/enemies/npc_control.h"
#include "game/heroes/records/role_manager.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/modes/prop_race/race_money.h"
#include "game/pickups/cash/knock_item.h"
#include "game/pickups/spawn_manager.h"
#include "game/pickups/types.h"
#include "game/run/player/player_control.h"
#include "game/run/props/buff_prop_info.h"
#include "game/scenes/ships_control.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/world_text.h"

#include <algorithm>

namespace game {

// Takes money from whoever was hit and drops it as an item credited to the caster. The caller must
// have checked buffReciever, which is read here without a test, while a missing payer or caster
// ends the call.
void CharacterManager::KnockOff(const BuffPropInfo& info) {
    constexpr int32_t knockItem = 8;
    const Ref<RewardItem> payer = raceMoney::payer();
    if (!payer || !info.buffCatser) return;
    const int32_t players = raceMoney::ofPlayer(), held = raceMoney::of(*info.buffReciever);
    // A hit by the player costs what his role's ability says. A rival's hit is scaled by the
    // player's own money, whoever the victim is: with 60 held by the player it asks for 10.
    const int32_t wanted = info.buffCatser->IsPlayer() ? RoleManager::instance().getRedPaperAbility()
                           : players < 50              ? 5
                           : players < 85              ? 10
                                                       : 20;
    // Nobody is taken below zero: if 10 is wanted and 7 held, 7 goes, and the item starts 2 units
    // higher because the victim couldn't pay in full.
    const int32_t amount = std::min(wanted, held);
    if (amount < 1) return;
    payer->AddRewardItem(info.buffReciever->rewardId, -amount, true);
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    const Ref<SceneObject> item = pools ? pools->GetSpawnObject(SpawnType::道具赛道具, knockItem) : nullptr;
    if (!item) return;
    const SceneObject& target = info.buffReciever->object();
    item->setPose(target.position() + Vector3::up() * (held < wanted ? 2.0f : 0.0f), target.rotation());
    item->setActive(true);
    item->get<KnockItem>()->Init(info.buffCatser, info.buffCatser->rewardId, amount);
    if (const auto text = item->getBelow<engine::WorldText>(true)) text->text = engine::str("+", amount);
}

// ---------------------------------------------------------------- shots

void CharacterManager::DrawShotTime() {
    maxShotTime = engine::random::range(shotInfo.minTime, shotInfo.maxTime);
}

// Each frame this finds the richest racer, counts towards the next shot and, when it is due,
// chooses who fires. Among equals max_element returns the first, so the one further ahead counts
// as richest.
void CharacterManager::NpcShotLogic() {
    const auto richest = std::ranges::max_element(
        characters, {}, [](const Ref<CharacterControl>& racer) { return raceMoney::of(*racer); });
    if (richest == characters.end() || raceMoney::of(**richest) <= 0) return;
    const RewardShotItemInfo info = raceMoney::payer()->GetCurrentShotInfo(raceMoney::of(**richest));
    // New limits redraw only the wait. The time already counted stays, so a shorter wait may be
    // over at once.
    if (info != shotInfo) {
        shotInfo = info;
        DrawShotTime();
    }
    if (curShotTime < maxShotTime) {
        curShotTime += engine::frame::delta();
        return;
    }
    // The clock restarts before the check for a missile in flight, so a shot held back by it is
    // dropped and a whole new wait begins.
    curShotTime = 0;
    DrawShotTime();
    if (isNpcSeekerBomb) return;
    constexpr int32_t chance = 10, enough = 80;
    const bool hasPrey =
        std::any_of(characters.begin(), richest, [](const auto& racer) { return raceMoney::of(*racer) > 0; });
    // About one time in ten the richest rival fires himself, if somebody ahead has money and the
    // player holds less than 80. Otherwise a rival behind the richest fires, since FindTarget
    // looks only at those ahead of the caster.
    if (richest != characters.begin() && engine::random::range(0, 100) < chance && !(*richest)->IsPlayer() &&
        hasPrey && raceMoney::ofPlayer() < enough)
        (*richest)->useBombBuffProp();
    else
        ShootFromBehind(static_cast<size_t>(richest - characters.begin()));
}

// The place is an index from 0, and the search starts after it. With the last index, or with only
// the player behind, nobody fires.
bool CharacterManager::ShootFromBehind(size_t place) {
    std::vector<Ref<CharacterControl>> rivals;
    for (size_t i = place + 1; i < characters.size(); ++i)
        if (!characters[i]->IsPlayer()) rivals.push_back(characters[i]);
    if (rivals.empty()) return false;
    engine::random::pick(rivals)->useBombBuffProp();
    return true;
}

// Goes by place, not by wealth: the first racer with at least 1 is the mark, and the search ends
// with him even if no rival runs behind.
void CharacterManager::OtherShotBombItem() {
    for (size_t i = 0; i < characters.size(); ++i)
        if (raceMoney::of(*characters[i]) >= 1) {
            ShootFromBehind(i);
            return;
        }
}

// ---------------------------------------------------------------- for the display

int32_t CharacterManager::PlayersPlace() const {
    // The player's row holds his place by money from 0, so a row of {2, 40, 0} gives 3. Until the
    // table is filled, the place on the road is used.
    if (!playerCtl || playerCtl->curRank == 0) return 0;
    const bool isForMoney = raceMoney::isPaid() && !uiRankInfo.empty();
    return isForMoney ? uiRankInfo.back().at(0) + 1 : playerCtl->curRank;
}

// Second of five gives 3. The floor of 0 matters when the list of racers is already empty but the
// player still has a place.
int32_t CharacterManager::RivalsBeaten() const {
    const int32_t place = PlayersPlace();
    return place == 0 ? 0 : std::max(0, static_cast<int32_t>(characters.size()) - place);
}

// Sorts a copy, because the rest of the class relies on characters being in road order. The stable
// sort leaves racers with equal money in that order.
void CharacterManager::SortCharactersReward() {
    auto byMoney = characters;
    std::ranges::stable_sort(byMoney, std::ranges::greater(),
                             [](const Ref<CharacterControl>& racer) { return raceMoney::of(*racer); });
    uiRankInfo.resize(characters.size(), std::vector<int32_t>(3));
    for (size_t i = 0; i < byMoney.size(); ++i) {
        const CharacterControl& racer = *byMoney[i];
        // Rivals' reward ids count from 2, so id 4 goes to row 2. With five racers the rivals need
        // ids 2 to 5 to keep clear of the player's row 4.
        const size_t row = racer.IsPlayer() ? uiRankInfo.size() - 1 : static_cast<size_t>(racer.rewardId - 2);
        const int32_t hero = racer.IsPlayer() || !racer.shipsContrl ? 0 : racer.shipsContrl->playerId;
        uiRankInfo.at(row) = {static_cast<int32_t>(i), raceMoney::of(racer), hero};
    }
}

}
