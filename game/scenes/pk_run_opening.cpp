#include "game/scenes/pk_run_opening.h"

namespace game {

DESCRIBE(PKRunOpening, OpenningBase,
         FIELDS(CamPo, InitialFiedOfView, Tower, CameraInitPos, CameraInitRot, PlayerOpeningPos,
                NPCOpeningPos, ismove) METHODS(ResetCamera, InitRefresh))

}
