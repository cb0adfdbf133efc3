#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace engine {
class Renderer;
}

// What lies among the coins besides pickups.
namespace game {

// Spins and bobs as long as someone sees it; whoever touches it owns one more.
class TresureBox : public Component {
    DESCRIBED(TresureBox)
public:
    Ref<SceneObject> Self;
    Vector3 TempPos; // in its parent, when placed
    float SpeedTemp = 0;
    float Speed = 200; // degrees a second
    engine::Curve WaterClip;
    float h = 0;
    bool damping = false, startMagnet = false, canBeMagnet = false;
    engine::Curve ks; // all its keys
    Vector3 startUpPos;

    void Init();
    void GetCurve();

protected:
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    Ref<engine::Renderer> look;
};

class RoadFood : public Component {
    DESCRIBED(RoadFood)
public:
    int32_t coins = 0; // what it is worth

protected:
    virtual int32_t kind() const { return 0; }
    void onTriggerEnter(engine::Collider& other) override;
};
class BingGanHe : public RoadFood {
    DESCRIBED(BingGanHe)
    int32_t kind() const override { return 1; }
};
class HanBao : public RoadFood {
    DESCRIBED(HanBao)
    int32_t kind() const override { return 2; }
};
class XueGao : public RoadFood {
    DESCRIBED(XueGao)
    int32_t kind() const override { return 3; }
};

// Hangs from a balloon and goes off in the frame after someone touched it.
class BalloonBomb : public Component {
    DESCRIBED(BalloonBomb)
public:
    Ref<SceneObject> bombPosition, Self; // where it explodes: beside it, "explorePos"
    engine::Curve WaterClip;
    bool HasHit = false;
    int32_t l = 0;
    Vector3 TempPos;
    Ref<SceneObject> BombTemp;
    engine::Curve ks; // all its keys

    void BackPos();
    void GetCurve();

protected:
    void onWake() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;
};

// A gate to the rainbow road.
class Getrainbow_Scene_Spc : public Component {
    DESCRIBED(Getrainbow_Scene_Spc)
public:
    Ref<SceneObject> Self;
    int32_t rainbowID = 0;
    bool Enabled = false; // it turns and hovers
    engine::Curve WaterClip;
    float pingpongSpeed = 0.1f, pingpongheight = 0.1f;
    float heigth = 0, TempH = 0, NowH = 0;
    bool ifOpenSpc = false;

protected:
    void onWake() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;
};

// Where such a gate is to stand.
class GetrainbowPoint : public Component {
    DESCRIBED(GetrainbowPoint)
public:
    Ref<SceneObject> Rainbow, Point;
    int32_t SceneID = 0;
    Ref<Getrainbow_Scene_Spc> getrainbow_Scene_Spc;

    void newPos();

protected:
    void onWake() override;
};

class ExplosionSound : public Component {
    DESCRIBED(ExplosionSound)
protected:
    void onWake() override;
};

// These three only carry values.
class GoldRot : public Component {
    DESCRIBED(GoldRot)
public:
    int32_t Speed = 200;
    Ref<SceneObject> Self;
};
class FlyerProp : public Component {
    DESCRIBED(FlyerProp)
public:
    Ref<SceneObject> flyerBonePos;
};
class UsePropTrigger : public Component {
    DESCRIBED(UsePropTrigger)
public:
    bool canUseProp = false;
};

}
