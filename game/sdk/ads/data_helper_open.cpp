/*
 * Gives DataHelper's methods bodies that report their own name through engine::notBuilt and keep
 * nothing, so GetInt returns 0 whatever default it is given.
 */
#include "game/sdk/ads/data_helper.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

int32_t DataHelper::GetInt(const std::string&, int32_t) { engine::notBuilt("DataHelper::GetInt"); return {}; }
void DataHelper::SetInt(const std::string&, int32_t) { engine::notBuilt("DataHelper::SetInt"); }
void DataHelper::load() { engine::notBuilt("DataHelper::load"); }
void DataHelper::save(bool) { engine::notBuilt("DataHelper::save"); }
// A reference needs an object that outlives the call, hence the static map.
std::map<std::string, std::string>& DataHelper::getMap() { engine::notBuilt("DataHelper::getMap"); static std::map<std::string, std::string> none; return none; }
const std::string& DataHelper::SAVER_PATH() { engine::notBuilt("DataHelper::SAVER_PATH"); static std::string none; return none; }

}
