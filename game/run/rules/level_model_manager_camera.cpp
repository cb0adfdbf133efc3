/*
 * Loads the camera table, lets the record with the wanted id write its values into the running
 * CameraFollow, and then initialises that camera. The table is read anew on each call, and without
 * a camera nothing is loaded.
 */
#include "game/core/log/tobrin_log.h"
#include "game/presentation/camera/camera_adjust_data.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/rules/level_model_manager.h"

#include "engine/resources/record_xml.h"
#include "engine/resources/resources.h"

#include <algorithm>

namespace game {

void LevelModelManager::AdjustCamera(int32_t cameraId) {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!camera) return;
    std::vector<CameraAdjustData> records;
    std::string error;
    const auto file = engine::resources::load<engine::TextFile>("data/CameraAdjust");
    if (file && !engine::readXml(file->text(), records, &error))
        engine::logError("data/CameraAdjust: " + error);
    // If an id occurs twice, the first record wins.
    const auto found = std::find_if(records.begin(), records.end(),
                                    [=](const CameraAdjustData& record) { return record.id == cameraId; });
    if (found != records.end())
        found->Deserialize(*camera);
    else if (!records.empty())
        TobrinLog::Error(engine::str("CameraID=", cameraId, "未找到"));
    // Follows Deserialize so that it works with the new values. It also runs when no record was
    // found, with the values the camera already has.
    camera->Init();
}

}
