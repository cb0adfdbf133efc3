/*
 * Carries a typed parameter read through two layers. The static calls of ServerData ask
 * ServerLibControl for the current IServerData and hand key and default on unchanged. On a device
 * that is ServerData_GP, which asks WQZSDK; in the editor it is ServerData_Editor, which answers
 * with the default.
 */
#include "game/server/server_data.h"

#include "game/sdk/wqzsdk.h"
#include "game/server/server_lib_control.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(ServerData, void,
         STATICS(isShowResurrectCloseBtn, initAddPages, lotteryProperties)
             METHODS(GetBoolParam, GetIntParam, GetFloatParam, GetStringParam))

bool ServerData::GetBoolParam(const std::string& key, bool defaultVal) {
    // The source is looked up at each read, but ServerLibControl picks it just once, at the first
    // call.
    return ServerLibControl::getServerData().GetBoolParam(key, defaultVal);
}
int32_t ServerData::GetIntParam(const std::string& key, int32_t deaultVal) {
    return ServerLibControl::getServerData().GetIntParam(key, deaultVal);
}
float ServerData::GetFloatParam(const std::string& key, float deaultVal) {
    return ServerLibControl::getServerData().GetFloatParam(key, deaultVal);
}
std::string ServerData::GetStringParam(const std::string& key, const std::string& defaultVal) {
    return ServerLibControl::getServerData().GetStringParam(key, defaultVal);
}

bool ServerData_GP::GetBoolParam(const std::string& key, bool defaultVal) {
    // WQZSDK has one function per type, told apart by the last letter: B, I, F or S. A new type
    // needs its own.
    return WQZSDK::GetServerParamB(key, defaultVal);
}
int32_t ServerData_GP::GetIntParam(const std::string& key, int32_t deaultVal) {
    return WQZSDK::GetServerParamI(key, deaultVal);
}
float ServerData_GP::GetFloatParam(const std::string& key, float deaultVal) {
    return WQZSDK::GetServerParamF(key, deaultVal);
}
std::string ServerData_GP::GetStringParam(const std::string& key, const std::string& defaultVal) {
    return WQZSDK::GetServerParamS(key, defaultVal);
}

}
