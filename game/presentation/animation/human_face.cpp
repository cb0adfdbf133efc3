/*
 * Animates a person with two components on one object that find each other on waking.
 * HumanFaceAnim chooses the body clip from PlayID and writes the matching eye and mouth sets into
 * HumanFace. HumanFace turns those sets into textures on the material each frame, and reads PlayID
 * back to blink only while the person stands.
 */
#include "game/presentation/animation/human_face.h"

#include "game/presentation/animation/animations.h"

#include "engine/animation/clip_player.h"
#include "engine/render/material.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(HumanFace::faceTex, void, FIELDS(PingPong, texs2D, ID))
DESCRIBE(HumanFace, Component,
         FIELDS(Mat, EyeID, Eye, Eye_Close, CloseTimes, CloseTime, MouthID, Mouth, Anim, faceAnim, TexID)
             METHODS(PlayTex))
DESCRIBE(HumanFaceAnim::FaceAnimConfig, void, FIELDS(startFrame, endFrame, eyeID, mouseID))
DESCRIBE(HumanFaceAnim, Component,
         FIELDS(Hello, idle_01, idle_02, Hello_value, idle_01_value, idle_02_value, IdleEyeID, IdleMouthID,
                PlayID, Self, huamnFace, frame, totalFrame, configs) METHODS(PlayHello, DeActive))

namespace {

constexpr double longIdleEvery = 8; // seconds
constexpr float blend = 0.3f;

// True during the first part of each period. With 3 and 0.15, second 6.1 leaves 0.1 and counts,
// while 7.1 leaves 1.1 and does not. A period of 0 gives no number, so the answer is false.
bool isWithin(double period, double time) {
    return std::fmod(engine::frame::now(), period) <= time;
}

// Hello is set up without the wrap and keeps the one its state already has.
void setUp(engine::ClipPlayer& player, const std::shared_ptr<engine::Clip>& clip, const animValue& value,
           bool withWrap) {
    if (!clip || !player.has(clip->name())) return;
    player.state(clip->name()).speed = value.speed;
    if (withWrap) player.state(clip->name()).wrap = value.wrapMode;
}

}

// ---------------------------------------------------------------- the textures

void HumanFace::onWake() {
    faceAnim = object().get<HumanFaceAnim>();
}

int32_t HumanFace::PlayTex(int32_t, float time, int32_t len) const {
    // With 0.5 seconds a frame and 4 textures, second 3.2 gives step 6 and so texture 2. The clock
    // is shared, so sets of equal length and pace run in step.
    return time > 0 && len > 0 ? engine::toInt(engine::frame::now() / time) % len : 0;
}

void HumanFace::Show(const char* slot, faceTex& tex) const {
    if (tex.texs2D.empty()) return;
    // Shows the frame worked out last time, then works out the next. An ID outside the list makes
    // at() throw.
    Mat->setTexture(slot, tex.texs2D.at(static_cast<size_t>(tex.ID)));
    tex.ID = PlayTex(0, tex.PingPong, static_cast<int32_t>(tex.texs2D.size()));
}

void HumanFace::onFrame() {
    if (!Mat) return;
    if (faceAnim && faceAnim->PlayID == 1 && isWithin(CloseTimes, CloseTime)) {
        Mat->setTexture("_DecalTex1", Eye_Close);
    } else if (EyeID >= 0 && EyeID < static_cast<int32_t>(Eye.size())) {
        faceTex& eyes = Eye[static_cast<size_t>(EyeID)];
        // Read before Show moves the ID on, so it names the texture really shown.
        TexID = eyes.ID;
        Show("_DecalTex1", eyes);
    }
    if (MouthID >= 0 && MouthID < static_cast<int32_t>(Mouth.size()))
        Show("_DecalTex2", Mouth[static_cast<size_t>(MouthID)]);
    if (!Anim) return;
    // Comes after the mouth is drawn, so the change is seen on the next frame.
    if (Anim->AnimID == 1) MouthID = 1;
    if (Anim->AnimID == 2) MouthID = 0;
}

// ---------------------------------------------------------------- the clips

void HumanFaceAnim::onWake() {
    Self = object().get<engine::ClipPlayer>();
    huamnFace = object().get<HumanFace>();
    if (!Self) return;
    setUp(*Self, Hello, Hello_value, false);
    setUp(*Self, idle_01, idle_01_value, true);
    setUp(*Self, idle_02, idle_02_value, true);
}

void HumanFaceAnim::onEnabled() {
    PlayID = 2;
}

float HumanFaceAnim::Progress(const std::shared_ptr<engine::Clip>& clip) const {
    // A missing clip counts as not begun, so it never seems finished.
    return clip && Self->has(clip->name()) ? Self->state(clip->name()).normalizedTime() : 0;
}

void HumanFaceAnim::Face(int32_t eye, int32_t mouth) const {
    if (!huamnFace) return;
    huamnFace->EyeID = eye;
    huamnFace->MouthID = mouth;
}

void HumanFaceAnim::DeActive() {
    // The resting face is set here because onFrame no longer does it once the component is off.
    Face(IdleEyeID, IdleMouthID);
    setEnabled(false);
}

void HumanFaceAnim::onFrame() {
    if (!Self) return;
    // Checked before the branches, so a finished greeting goes over to standing in the same frame.
    // The longer idle is checked after them and gives way one frame later.
    if (Progress(Hello) >= 1) PlayID = 1;
    if (PlayID == 3 && Hello) {
        Self->play(Hello->name());
        Face(IdleEyeID, IdleMouthID);
    } else if (PlayID == 2) {
        Idle();
    } else if (PlayID == 1) {
        Stand();
    }
    if (Progress(idle_02) >= 1) PlayID = 1;
}

void HumanFaceAnim::Stand() {
    if (idle_01) Self->crossFade(idle_01->name(), blend);
    // The longer idle begins when a frame falls within the first 0.01 seconds of an 8 second
    // stretch.
    if (isWithin(longIdleEvery, 0.01)) PlayID = 2;
    Face(IdleEyeID, IdleMouthID);
    frame = 0;
}

void HumanFaceAnim::Idle() {
    if (idle_02) Self->crossFade(idle_02->name(), blend);
    if (configs.empty()) return;
    // With 100 frames in all, a quarter of the way and a first stretch from 10, this gives 25 + 10
    // = 35.
    frame =
        engine::toInt(std::floor(Progress(idle_02) * static_cast<float>(totalFrame))) + configs[0].startFrame;
    // The first stretch also serves for frames that none covers. Where stretches overlap, the
    // earlier one in the list wins.
    const FaceAnimConfig* now = &configs[0];
    for (const FaceAnimConfig& config : configs)
        if (config.startFrame <= frame && frame <= config.endFrame) {
            now = &config;
            break;
        }
    Face(now->eyeID, now->mouseID);
}

}
