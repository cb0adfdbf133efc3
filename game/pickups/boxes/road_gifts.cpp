/*
 * Moves the objects that lie beside the coins and settles what a touch does. Box, balloon and gate
 * compute their height each frame from a stored base, so the bobbing does not add up over time.
 * Box, food and gate react only to colliders that pass isPlayerHimself, and switch themselves off
 * before they pass on score, coins or the rainbow road. GetrainbowPoint moves a gate together with
 * its base height.
 */
#include "game/pickups/boxes/road_gifts.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pickups/boxes/bobbing.h"
#include "game/pickups/boxes/item_drop_mgr.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/player/player_control.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(TresureBox, Component,
         FIELDS(Self, TempPos, SpeedTemp, Speed, WaterClip, h, damping, startMagnet, canBeMagnet, ks,
                startUpPos) METHODS(Init, GetCurve))
DESCRIBE(RoadFood, Component, FIELDS(coins))
DESCRIBE(BingGanHe, RoadFood)
DESCRIBE(HanBao, RoadFood)
DESCRIBE(XueGao, RoadFood)
DESCRIBE(BalloonBomb, Component,
         FIELDS(bombPosition, Self, WaterClip, HasHit, l, TempPos, BombTemp, ks) METHODS(BackPos, GetCurve))
DESCRIBE(Getrainbow_Scene_Spc, Component,
         FIELDS(Self, rainbowID, Enabled, WaterClip, pingpongSpeed, pingpongheight, heigth, TempH, NowH,
                ifOpenSpc))
DESCRIBE(GetrainbowPoint, Component, FIELDS(Rainbow, Point, SceneID, getrainbow_Scene_Spc) METHODS(newPos))
DESCRIBE(ExplosionSound, Component)
DESCRIBE(GoldRot, Component, FIELDS(Speed, Self))
DESCRIBE(FlyerProp, Component, FIELDS(flyerBonePos))
DESCRIBE(UsePropTrigger, Component, FIELDS(canUseProp))

namespace {

float seconds() {
    return static_cast<float>(engine::frame::now());
}

// Empty while there is no UIManager, even if a GameRunUI is set, so callers have to check the
// result.
Ref<GameRunUI> display() {
    return UIManager::instance ? GameRunUI::instance : Ref<GameRunUI>();
}

}

// ---------------------------------------------------------------- the treasure box

void TresureBox::Init() {
    Self = &object();
    TempPos = Self->localPosition();
    look = Self->getBelow<engine::Renderer>();
}

void TresureBox::GetCurve() {
    // makeBob also writes WaterClip, which is the curve that onFrame reads.
    ks = makeBob(WaterClip);
}

void TresureBox::onFrame() {
    // This also keeps the box still until Init has set look and Self.
    if (!look || !look->isVisible()) return;
    // The forward vector, scaled to degrees, is used as Euler angles. At a Speed of 200 and a
    // frame of 0.02 seconds, forward (0, 0, 1) gives a turn of 4 degrees about z.
    const Vector3 turn = Self->forward() * (Speed * engine::frame::delta());
    Self->setRotation(Quaternion::euler(turn.x, turn.y, turn.z) * Self->rotation());
    const Vector3 place = Self->localPosition();
    // Only the height is replaced; x and z come from the present place, so other movement is kept.
    Self->setLocalPosition({place.x, h + bob(*Self, WaterClip) + TempPos.y, place.z});
}

void TresureBox::onTriggerEnter(engine::Collider& other) {
    if (!isPlayerHimself(other)) return;
    ItemDropMgr::AddBox();
    if (const Ref<GameRunUI> screen = display()) screen->object().send("PlayBoxAni");
    object().setActive(false);
    // With a multiple of 3 the box adds 300 to the score of the run.
    DynamicData::setRunScore(DynamicData::RunScore() +
                             PlayerControl::Instance()->GetRunScoreMultiple() * 100);
}

// ---------------------------------------------------------------- food

void RoadFood::onTriggerEnter(engine::Collider& other) {
    if (!isPlayerHimself(other)) return;
    object().setActive(false);
    const Ref<GameRunUI> screen = display();
    // kind() is all that the three foods override; it tells the screen which one was taken.
    if (screen) screen->object().send("PlayBingGanAni", kind());
    MusicManager::PlayCoin();
    if (screen) screen->ShowGold50(&object());
    // The coins are credited even when there is no screen to show them.
    GameDataManager::addVal(G_DataType::Coin_Collection, coins);
}

// ---------------------------------------------------------------- the balloon

void BalloonBomb::onWake() {
    Self = &object();
    TempPos = Self->localPosition();
    if (const auto parent = Self->parent()) bombPosition = parent->child("explorePos");
}

void BalloonBomb::GetCurve() {
    ks = makeBob(WaterClip);
}

void BalloonBomb::onFrame() {
    const Vector3 place = Self->localPosition();
    Self->setLocalPosition({place.x, TempPos.y + bob(*Self, WaterClip), place.z});
    // Without a BombTemp nothing goes off, and HasHit stays set.
    if (!HasHit || !BombTemp) return;
    // Without an "explorePos" the bomb's own place is used.
    engine::clone(*BombTemp, (bombPosition ? bombPosition : Self)->position(), Quaternion());
    // Cleared so that one touch makes one explosion, also when the object is switched on again.
    HasHit = false;
    Self->setActive(false);
}

// Any collider sets it off, not just the player.
void BalloonBomb::onTriggerEnter(engine::Collider&) {
    HasHit = true;
}

// Undoes the touch and the bobbing, but does not switch the object on.
void BalloonBomb::BackPos() {
    HasHit = false;
    Self->setLocalPosition(TempPos);
}

// ---------------------------------------------------------------- the rainbow gate

void Getrainbow_Scene_Spc::onWake() {
    Self = &object();
    // A world height, unlike the local one of the box, so that newPos can take it from the world
    // position of Point.
    NowH = Self->position().y;
}

void Getrainbow_Scene_Spc::onFrame() {
    if (!Enabled) return;
    // Scaled by the frame time, the turn stays at 50 degrees a second at any frame rate.
    Self->setRotation(Quaternion::angleAxis(50 * engine::frame::delta(), Vector3::up()) * Self->rotation());
    TempH = heigth + WaterClip.evaluate(seconds() * pingpongSpeed) * pingpongheight;
    const Vector3 place = Self->position();
    Self->setPosition({place.x, NowH + TempH, place.z});
}

void Getrainbow_Scene_Spc::onTriggerEnter(engine::Collider& other) {
    if (!isPlayerHimself(other)) return;
    object().setActive(false);
    RainbowManger::instance->EnterRainbowRoad(rainbowID);
}

void GetrainbowPoint::onWake() {
    if (Rainbow) getrainbow_Scene_Spc = Rainbow->get<Getrainbow_Scene_Spc>();
}

void GetrainbowPoint::newPos() {
    if (!Rainbow || !Point) return;
    Rainbow->setPosition(Point->position());
    // Without this an enabled gate would jump back to its old height in its next frame.
    if (getrainbow_Scene_Spc) getrainbow_Scene_Spc->NowH = Point->position().y;
}

void ExplosionSound::onWake() {
    MusicManager::PlayBomb();
}

}
