/*
 * Fills a row from one entry of the board and can then mark it as the player's own. Refresh has to
 * run before Mark, because both set the portrait and the later one wins. Card, medal and portrait
 * may be unset, and the code then passes over them.
 */
#include "game/arena/rank/ui_rank_item.h"

#include "game/core/tables/game_data_manager.h"
#include "game/server/rank/common_rank.h"
#include "game/ui/localisation/language_manager.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <numeric>

namespace game {

DESCRIBE(UIRankItem, Component,
         FIELDS(textRank, textName, textScore, card, medal, portrait, medals, heroes, ownCard)
             METHODS(getNickname))

namespace {

constexpr int32_t firstHero = 100;

// The same for a player each time.
size_t numberOf(const std::string& uid) {
    // Each letter is added to 31 times the sum so far, and the remainder keeps the sum below 9973.
    // For "ab" that is 97, then 97 * 31 + 98 = 3105. The cast keeps bytes above 127 from counting
    // as negative.
    return std::accumulate(uid.begin(), uid.end(), size_t{0}, [](size_t sum, char letter) {
        return (sum * 31 + static_cast<unsigned char>(letter)) % 9973;
    });
}

}

void UIRankItem::Refresh(const CommonRankItem& row) {
    textRank->text = engine::str(row.rankNum);
    textName->text = getNickname(row.nickname);
    textScore->text = engine::str(static_cast<int64_t>(row.score));
    // With three medals, places 1 to 3 take sprites 0 to 2, and place 4 shows its number instead.
    const bool hasMedal = medal && row.rankNum >= 1 && row.rankNum <= static_cast<int32_t>(medals.size());
    if (medal) medal->object().setActive(hasMedal);
    if (hasMedal) medal->sprite = medals[static_cast<size_t>(row.rankNum - 1)];
    textRank->object().setActive(!hasMedal);
    if (portrait) portrait->sprite = heroes.at(numberOf(row.uid) % heroes.size());
}

void UIRankItem::Mark(bool isPlayer) {
    if (!isPlayer) return;
    if (card) card->sprite = ownCard;
    // Hero ids start at 100, so id 102 takes the third face.
    if (portrait)
        portrait->sprite = heroes.at(static_cast<size_t>(GameDataManager::getCurrentRoleId() - firstHero));
}

std::string UIRankItem::getNickname(const std::string& name) {
    const Ref<languageManager> texts = languageManager::instance;
    if (!texts || !texts->isLanType(engine::Language::English)) return name;
    return engine::replaceAll(name, "玩家", "Player");
}

}
