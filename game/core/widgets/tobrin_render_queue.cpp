/*
 * Collects the materials of the object's renderers and writes or logs their place in the drawing
 * order. With autoPlay this happens in onWake, and the component then disables itself, as it has
 * no work per frame.
 */
#include "game/core/widgets/tobrin_render_queue.h"

#include "game/core/log/tobrin_log.h"

#include "engine/base/describe.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(TobrinRenderQueue, Component, FIELDS(renderQueueBase, autoPlay) METHODS(SetRenderQueue, GetQueue))

namespace {

// Empty material slots are skipped. A material used by two renderers is listed twice, which does
// no harm when setting but makes GetQueue log it twice.
std::vector<std::shared_ptr<engine::Material>> materialsOf(const SceneObject& object) {
    std::vector<std::shared_ptr<engine::Material>> result;
    const auto renderers = object.getAll<engine::Renderer>();
    for (const engine::Renderer* renderer : renderers)
        for (const auto& material : renderer->sharedMaterials())
            if (material) result.push_back(material);
    if (result.empty())
        TobrinLog::Error(renderers.empty() ? "当前对象找不到 渲染对象" : "当前对象找不到 材质球");
    return result;
}

}

void TobrinRenderQueue::SetRenderQueue() {
    // These are shared materials, so other objects that use them change their order too.
    for (const auto& material : materialsOf(object())) material->setRenderQueue(renderQueueBase);
    setEnabled(false);
}

void TobrinRenderQueue::GetQueue() {
    for (const auto& material : materialsOf(object())) TobrinLog::Log("当前序列", material->renderQueue());
}

void TobrinRenderQueue::onWake() {
    if (autoPlay) SetRenderQueue();
}

}
