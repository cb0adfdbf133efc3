/*
 * Logs one fixed line in place of a note panel.
 */
#include "game/server/ui_inf.h"

#include "engine/base/log.h"

namespace game {

void EmptyGameDataInf::showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) {
    engine::logGame("这里需要显示提示框");
}

}
