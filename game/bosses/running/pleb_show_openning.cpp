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
    const Vector3 way = object().position() - m_transformPleb->position();
    // The boss may have jumped past it, with a runner who tries again further on.
    if (way.length() > m_distance && dot(way, m_transformPleb->forward()) > 0) return;
    m_transformPleb = nullptr;
    std::exchange(m_callback, {})();
    engine::destroy(&object());
}

}
