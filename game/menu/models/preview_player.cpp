/*
 * Loads one hero model and takes it through a repeating cycle, advanced in each late frame.
 * createModel starts in the rising phase; rise waits out the stand and the camera's clip, fly
 * moves hero and camera rig ahead, fall lowers him, and land begins the cycle again. isFlyUp and
 * isFlyDown select the phase, while flyTime counts its seconds and is zeroed when the phase
 * changes. ScenesPreview owns the camera clip that rise waits for.
 */
#include "game/menu/models/preview_player.h"

#include "game/app/game_model_helper.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/menu/models/scenes_preview.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(PreviewPlayer, Component,
         FIELDS(m_model, m_roleID, m_equimnetID, m_isWing, isRunning, isStand, isFlyUp, isFlyDown, flyTime,
                flyDownStartSpeed, flyDownGravity, standTime, flyHeight, flyUpSpeed, flySpeed, flyHoldTime,
                flyDownTime, flyCameraAnimationCurve, flyCamera, preoffset, curoffset, rate, TrialPrefab,
                FlyTrial, flyTrialOffset, showTrailtimeRate)
             METHODS(init, createModel, destroyModel, PlayerWalk, setSpeed, playTrial, endTrial))

void PreviewPlayer::onEnabled() {
    flyTime = preoffset = curoffset = rate = 0;
}

// ---------------------------------------------------------------- his model

void PreviewPlayer::init(int32_t roleID, int32_t equipmentID, bool isWing) {
    m_roleID = roleID;
    m_equimnetID = equipmentID;
    m_isWing = isWing;
    createModel();
    PlayerWalk();
}

void PreviewPlayer::destroyModel() {
    engine::destroy(m_model);
    m_model = nullptr;
    // Stops the flight in onLateFrame; only a model that loads sets it again.
    isRunning = false;
}

void PreviewPlayer::createModel() {
    destroyModel();
    if (m_roleID == -1) return;
    GameModelHelper* heroes = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Role1);
    const Ref<SceneObject> model = heroes ? heroes->loadModle(m_roleID).modelObj : nullptr;
    if (!FlyTrial) FlyTrial = engine::clone(*TrialPrefab).get<engine::ParticleSystem>();
    // The trail stays hidden until playTrial, well into the flight.
    FlyTrial->object().setActive(false);
    if (!model) return;
    // As a child of the model, the trail follows him without any code in fly.
    FlyTrial->object().setParent(model, false);
    FlyTrial->object().setLocalPosition(flyTrialOffset);
    m_model = model;
    TobrinMonoUtil::SetLayer(m_model, engine::layers::find("UI2"));
    m_model->setParent(&object(), false);
    m_model->setLocalScale(Vector3::one());
    m_model->setLocalPosition({});
    m_model->setLocalRotation({});
    if (m_isWing) {
        m_model->send("ShowWing", true);
        m_model->send("ShowWingNormalEffect");
    }
    isFlyUp = isRunning = true;
    flyTime = 0;
    PlayerWalk();
}

void PreviewPlayer::PlayerWalk() {
    if (!m_model) return;
    if (m_isWing) {
        // Stage 0 is sent as 1. Without wings the same sum also picks the motion, here "Preview1".
        m_model->send("PlayWingShowAni", m_equimnetID + 1);
        isStand = true;
        return;
    }
    m_model->send("PutOnEquipInGame", m_equimnetID + 1);
    m_model->send("PlayUIAni", engine::str("Preview", m_equimnetID + 1));
}

void PreviewPlayer::setSpeed(float f) {
    if (m_model) m_model->send("SetAnimatorSpeed", f);
}

void PreviewPlayer::playTrial() {
    // fly calls this every frame once the trail is due, so a playing trail must not be started
    // over.
    if (FlyTrial->isPlaying()) return;
    FlyTrial->object().setActive(true);
    FlyTrial->Play();
}

void PreviewPlayer::endTrial() {
    if (FlyTrial && FlyTrial->object().activeSelf()) FlyTrial->object().setActive(false);
}

// ---------------------------------------------------------------- his flight

void PreviewPlayer::onLateFrame() {
    if (!isRunning || !m_model) return;
    const float dt = engine::frame::delta();
    // isFlyUp has to be tested first: land sets it while isFlyDown is still on, and only the end
    // of rise clears both.
    if (isFlyUp)
        rise(dt);
    else if (isFlyDown)
        fall(dt);
    else
        fly(dt);
}

void PreviewPlayer::rise(float dt) {
    if (isStand) {
        flyTime += dt;
        // The stand uses up flyTime before any climbing; the change to a plane is sent once, and
        // the climb begins with the next frame.
        if (flyTime < standTime) return;
        isStand = false;
        m_model->send("PlayChangeToPlane");
        return;
    }
    Vector3 place = m_model->localPosition();
    // Covers a share of the remaining height each frame. At speed 50 and a frame of 0.01 seconds
    // the share is half, so he goes from 0 to 1.25 to 1.875 of 2.5. The clamp keeps a long frame
    // from overshooting.
    if (m_isWing) place.y += (flyHeight - place.y) * std::clamp(flyUpSpeed * dt, 0.0f, 1.0f);
    m_model->setLocalPosition(place);
    // The camera's clip, not the height reached, ends this phase.
    if (!ScenesPreview::instance->CheckAnimationCameraPlayFinish()) return;
    flyTime = 0;
    isFlyUp = isFlyDown = false;
}

void PreviewPlayer::fly(float dt) {
    const Vector3 way = Vector3::forward() * (flySpeed * dt);
    m_model->setPosition(m_model->position() + way);
    // With a hold of 2 seconds the divisor is 3, so a trail threshold of 0.1 is reached after 0.3
    // seconds.
    rate = flyTime / (flyHoldTime + 1);
    if (rate >= showTrailtimeRate) playTrial();
    curoffset = flyCameraAnimationCurve.evaluate(rate);
    SceneObject& rig = *flyCamera->object().parent();
    // The rig makes the hero's step less the curve's growth since the last frame. If the curve
    // goes from 1 to 1.5, the rig falls back by 0.5 more, and the total lag equals the curve's
    // total change.
    rig.setPosition(rig.position() + way - Vector3::forward() * (curoffset - preoffset));
    preoffset = curoffset;
    flyTime += dt;
    if (flyTime < flyCameraAnimationCurve.lastTime() + flyHoldTime) return;
    endTrial();
    flyTime = flyDownStartSpeed = 0;
    m_model->send("PlayChangeToPerson");
    isFlyDown = true;
    // Solves height = gravity * time² / 2 for a fall from rest. From 2.5 in 0.8 seconds this gives
    // 5 / 0.64, about 7.8. flyDownTime must not be zero.
    flyDownGravity = 2 * m_model->localPosition().y / (flyDownTime * flyDownTime);
}

void PreviewPlayer::fall(float dt) {
    // The last step is cut to the time that remains, so a long frame can't carry him below the
    // ground.
    const float step = std::min(dt, flyDownTime - flyTime);
    // Start speed plus half the acceleration is exact for each step, so the depth fallen doesn't
    // depend on the frame rate.
    const float depth = step * flyDownStartSpeed + step * step * flyDownGravity / 2;
    m_model->setLocalPosition(m_model->localPosition() - Vector3::up() * depth);
    flyDownStartSpeed += step * flyDownGravity;
    flyTime += dt;
    if (flyTime >= flyDownTime) land();
}

void PreviewPlayer::land() {
    isFlyUp = true;
    flyTime = 0;
    // Also takes back the whole way flown ahead, not just the remaining height.
    m_model->setLocalPosition({});
    preoffset = curoffset = rate = 0;
    // Restarts the wing camera's clip, whose end the next rise waits for.
    ScenesPreview::Show(true, false);
    PlayerWalk();
}

}
