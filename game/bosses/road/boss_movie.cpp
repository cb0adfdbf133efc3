#include "game/bosses/road/boss_movie.h"

#include "game/bosses/fight/boss_control.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(BossMovie, Component,
         FIELDS(duration, roadRoot, cameraAnim, cam, Camera_bossFightClip, bossParent, playerParent, boss,
                equipId, playerPos, playerScale, bossPos, bossScale, playerRot, bossRot, preBossParent)
             METHODS(CreateRoad, PlayBossFightCG, BossMovieEnd))

}
