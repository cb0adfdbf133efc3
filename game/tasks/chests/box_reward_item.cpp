/*
 * Fills a reward card with picture, amount and name, and plays one sound for jigsaw pieces and
 * another for other items.
 */
#include "game/tasks/chests/box_reward_item.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/chests/chest_box_panel.h"
#include "game/tasks/chests/jigsaw_piece.h"

#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(BoxRewardItem, Component, FIELDS(rewardIcon, rewardNum, rewardname, rewardAni))

void BoxRewardItem::InitReward(const Item& item, int32_t count) {
    isJigsawPiece(item.itemId) ? MusicManager::PlayBoxopenSoundrole() : MusicManager::PlayBoxopenSoundmoney();
    // Shared by the whole ChestBoxPanel, not kept for each card, and not cleared here.
    ChestBoxPanel::IsPlayCardAni = true;
    // Picture and name may hold several parts with '|' between them, and the card takes the first:
    // "a|b" gives "a".
    GameHelper::SetSpriteCustom(rewardIcon, GameHelper::splitByIndex(item.spriteName, 0, '|'));
    rewardNum->text = std::to_string(count);
    rewardname->text = GameHelper::GetStrByCHS(GameHelper::splitByIndex(item.name, 0, '|'));
}

}
