/*
 * Hides chosen parts of a building and turns them into index paths and back. SetHideHoles resolves
 * the paths into hideHoles, which onEnabled hides again whenever the building is switched on.
 */
#include "game/obstacles/buildings/build_hole_control.h"

#include "game/obstacles/buildings/build_info.h"
#include "game/track/data/building_records.h"
#include "game/ui/panels/show.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(BuildHoleControl, Component, FIELDS(hideHoles) METHODS(GetHideHolesIndex, Serialize, GetHoleIndex))

void BuildHoleControl::onEnabled() {
    show(hideHoles, false);
}

void BuildHoleControl::SetHideHoles(const std::vector<std::string>& holes) {
    // Parts hidden by an earlier use come back first, or a reused building would keep old holes.
    show(hideHoles, true);
    hideHoles.assign(holes.size(), {});
    for (size_t i = 0; i < holes.size(); ++i) {
        // An empty path keeps its place in the list as a null entry.
        if (holes[i].empty()) continue;
        SceneObject* part = &object();
        for (const std::string& step : engine::split(holes[i], "_")) {
            // Text that is no number becomes -1 and fails the range check below.
            const int32_t index = engine::parseInt(step, -1);
            if (index < 0 || index >= part->childCount()) return;
            part = part->child(index);
        }
        hideHoles[i] = part;
        part->setActive(false);
    }
}

// Builds the path from the hole upwards, putting each index in front: "2", then "0_2". A null hole
// or one outside this building gives an empty path.
std::string BuildHoleControl::GetHoleIndex(Ref<SceneObject> hole) const {
    std::string path;
    for (const SceneObject* part = hole.get(); part != &object(); part = part->parent()) {
        if (!part || !part->parent()) return {};
        path = engine::str(part->siblingIndex(), path.empty() ? "" : "_", path);
    }
    return path;
}

std::vector<std::string> BuildHoleControl::GetHideHolesIndex() const {
    std::vector<std::string> paths;
    for (const Ref<SceneObject>& hole : hideHoles) paths.push_back(GetHoleIndex(hole));
    return paths;
}

std::shared_ptr<BuildHoleControlData> BuildHoleControl::Serialize() const {
    auto data = std::make_shared<BuildHoleControlData>();
    capturePlace(*data, object());
    data->hideHolesIndex = GetHideHolesIndex();
    return data;
}

}
