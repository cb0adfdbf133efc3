/*
 * Looks up the camera in use and the number of coins held, asking the singletons anew on each
 * call.
 */
#include "game/app/drevan_ui_interface.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_follow_sc.h"

#include "engine/render/camera.h"

namespace game {

// While CameraFollowSc::self is set, its camera wins; CameraFollow is used, and must exist, only
// otherwise.
Ref<engine::Camera> DrevanUIInterfaceImpl::GetMainCamera() {
    if (CameraFollowSc::self) return CameraFollowSc::self->object().get<engine::Camera>();
    return CameraFollow::Instance->object().get<engine::Camera>();
}

int32_t DrevanUIInterfaceImpl::GetCoinNum() {
    TobrinLog::Log("DrevanUIInterfaceImpl->GetCoinNum");
    return ItemManager::instance->GetItem(ItemID::Coin)->Count();
}

}
