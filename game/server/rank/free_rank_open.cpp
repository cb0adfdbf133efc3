/*
 * Defines the reading and copying methods of the free board types as bodies that report their
 * names to engine::notBuilt. If that returns, each Parse answers false.
 */
#include "game/server/rank/free_rank.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool LCFreeRankItemConfig::Parse(const engine::Json&) { engine::notBuilt("LCFreeRankItemConfig::Parse"); return {}; }
bool LCFreeRankConfig::Parse(const engine::Json&) { engine::notBuilt("LCFreeRankConfig::Parse"); return {}; }
bool LCFreeRankItem::Parse(const engine::Json&) { engine::notBuilt("LCFreeRankItem::Parse"); return {}; }
// The target is left as it was, and so is the JSON in FillToJson.
void LCFreeRankItem::CopyTo(LCFreeRankItem&) const { engine::notBuilt("LCFreeRankItem::CopyTo"); }
void LCFreeRankItem::FillToJson(engine::Json&) const { engine::notBuilt("LCFreeRankItem::FillToJson"); }
bool LCFreeRankList::Parse(const engine::Json&) { engine::notBuilt("LCFreeRankList::Parse"); return {}; }
bool LCFreeRankUploadResult::Parse(const engine::Json&) { engine::notBuilt("LCFreeRankUploadResult::Parse"); return {}; }

}
