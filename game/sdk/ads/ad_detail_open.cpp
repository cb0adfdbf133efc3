/*
 * Reports each call through engine::notBuilt and returns empty values; from Parse that is nullopt,
 * the same answer as for a site that is no number.
 */
#include "game/sdk/ads/ad_detail.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

std::string AdDetail::ToString() const { engine::notBuilt("AdDetail::ToString"); return {}; }
engine::Json AdDetail::toJson(AdType) const { engine::notBuilt("AdDetail::toJson"); return {}; }
std::optional<AdCoverParam> AdCoverParam::Parse(const engine::Json&) { engine::notBuilt("AdCoverParam::Parse"); return {}; }
std::string AdCoverParam::ToString() const { engine::notBuilt("AdCoverParam::ToString"); return {}; }

}
