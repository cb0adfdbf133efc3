#pragma once

#include "game/core/values/callbacks.h"
#include "game/economy/types.h"

#include "engine/base/describe_macros.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// The ways between screens at which an offer may open.
enum class TypePos : int32_t {
    None,
    loading到封面,
    封面到选人,
    选人到宠物,
    选人到机甲,
    选人到备战,
    暂停到选人,
    游戏内到死亡复活,
    死亡复活到结算,
    结算到选人,
    选人到封面,
    发布任务界面,
};
ENUM_NAMES(TypePos)

// One of the server's rules: "type_point_percent_most".
struct PackagePushItem {
    int32_t PushTypes = -1;
    int32_t pushPos = -1;
    int32_t pushProbalility = -1;
    int32_t pushCountMax = 0;
    int32_t pushCount = 0; // since the start
};

// Opens packs by itself.
class PackagePushManage {
    DESCRIBED(PackagePushManage)
public:
    static void Show(TypePos pos, const CallBack_Void& callback = {});
    static std::string s_stringPush();

    // Where the last offer came from, for the logs of what is bought in it.
    static PayPosCustom getPayPos() { return s_payPos; }
    static PayPosCustom getPayPos(TypePos pos);
    static void setPayPos(PayPosCustom pos) { s_payPos = pos; }
    static void resetPayPos(); // its screen closes

private:
    static void push(PackagePushItem& rule, const CallBack_Void& callback);

    static inline std::vector<PackagePushItem> s_listItem;
    static inline PayPosCustom s_payPos = PayPosCustom::None;
    static inline CallBack_Void s_callback;
};

}
