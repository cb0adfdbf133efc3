#include "game/bosses/running/pleb_show_openning.h"

#include "game/run/rules/master.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(PlebShowOpenning, Component, FIELDS(m_transformPleb, m_distance))

void PlebShowOpenning::init(Ref<SceneObject> trans, CallBack_Void callback) {
    m_transformPleb = trans;
    m_callback = std::move(callback);
}

void PlebShowOpenning::onFrame() {
    if (!Master::IsGameRun() || !m_transformPleb) return;
    if (distance(m_transformPleb->position(), object().position()) > m_distance) return;
    m_transformPleb = nullptr;
    std::exchange(m_callback, {})();
    engine::destroy(&object());
}

}
