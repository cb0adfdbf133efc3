/*
 * Shows one piece in its slot: Init hides the whole object until the player holds the amount
 * needed, and prints a count only from two up.
 */
#include "game/minigames/puzzle/puzzle_msg.h"

#include "game/core/tables/item.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(PuzzleMsg, Component, FIELDS(iamge, text) METHODS(Refresh, OnClickExchange))

void PuzzleMsg::Init(const std::shared_ptr<Item>& piece, int32_t amount) {
    item = piece;
    const int32_t count = piece->Count();
    object().setActive(count >= amount);
    ImageUtil::SetSprite(iamge, piece->spriteName);
    // Three held of two needed reads "3/2"; a single one stays blank.
    if (text) text->text = count < 2 ? "" : engine::str(count, "/", amount);
}

void PuzzleMsg::OnClickExchange() {
    engine::logError("OnClickExchange");
}

}
