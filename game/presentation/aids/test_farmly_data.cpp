/*
 * When switched on, searches the mesh renderers below it twice, plainly and with the flag set, and
 * logs both counts. Names are listed from the plain search, while those switched off are picked
 * out of the other.
 */
#include "game/presentation/aids/test_farmly_data.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(TestFarmlyData, Component, FIELDS(allMesh))

void TestFarmlyData::onEnabled() {
    using engine::MeshRenderer;
    const std::string& name = object().name();
    const std::vector<MeshRenderer*> shown = object().getAllBelow<MeshRenderer>();
    const std::vector<MeshRenderer*> all = object().getAllBelow<MeshRenderer>(true);
    // Replaces the list of an earlier switching on, so nothing piles up.
    allMesh.assign(all.begin(), all.end());
    engine::logGame("TestFarmlyData " + name);
    engine::logGame(engine::str(name, ": ", shown.size(), "_", all.size()));
    for (size_t i = 0; i < shown.size(); ++i)
        engine::logGame(engine::str("Mesh ", i, " Name is :", shown[i]->object().name()));
    for (const MeshRenderer* mesh : all) {
        if (mesh->isOn()) continue;
        const SceneObject* parent = mesh->object().parent();
        // A hidden mesh is told by the name of the object two levels up; if there is none, the
        // message ends without a name.
        const SceneObject* above = parent ? parent->parent() : nullptr;
        engine::logGame("此对象为隐藏状态：" + (above ? above->name() : ""));
    }
}

}
