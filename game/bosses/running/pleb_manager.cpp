#include "game/bosses/running/pleb_manager.h"

#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_tutorial.h"

namespace game {

DESCRIBE(PlebManager, Component,
         FIELDS(plebList, prefab, tutorial, commonAttackList, isShowLog)
             METHODS(Instance, ShowPleb, GetPleb, HasPleb, HidePleb, HideAllPleb))

void PlebManager::onWake() {
    instance = this;
}

Ref<PlebManager> PlebManager::Instance() {
    if (!instance)
        if (const auto place = SceneObject::find("Managers/PlebManager"))
            instance = place->get<PlebManager>();
    return instance;
}

}
