#pragma once

#include "game/engine.h"
#include "game/presentation/animation/anim_value.h"

namespace engine {
class ClipPlayer;
class Material;
class Texture;
}

namespace game {

class Animations;
class HumanFaceAnim;

// Eyes and mouth of a person, as textures that change.
class HumanFace : public Component {
    DESCRIBED(HumanFace)
public:
    struct faceTex {
        DESCRIBED(faceTex)
        float PingPong = 0.5f; // seconds of a frame
        std::vector<std::shared_ptr<engine::Texture>> texs2D;
        int32_t ID = 0; // the frame
    };

    std::shared_ptr<engine::Material> Mat;
    int32_t EyeID = 0;
    std::vector<faceTex> Eye;
    std::shared_ptr<engine::Texture> Eye_Close;
    float CloseTimes = 3, CloseTime = 0.15f; // it blinks so often, and so long
    int32_t MouthID = 0;
    std::vector<faceTex> Mouth;
    Ref<Animations> Anim; // may steer the mouth
    Ref<HumanFaceAnim> faceAnim;
    int32_t TexID = 0; // of the eyes shown last

    int32_t PlayTex(int32_t, float time, int32_t len) const;

protected:
    void onWake() override;
    void onFrame() override;

private:
    void Show(const char* slot, faceTex& tex) const;
};

// Greets and stands about, with a face for each stretch of the longer idle.
class HumanFaceAnim : public Component {
    DESCRIBED(HumanFaceAnim)
public:
    struct FaceAnimConfig {
        DESCRIBED(FaceAnimConfig)
        int32_t startFrame = 0, endFrame = 0; // both belong to it
        int32_t eyeID = 0, mouseID = 0;       // sets of the face
    };

    std::shared_ptr<engine::Clip> Hello, idle_01, idle_02;
    animValue Hello_value, idle_01_value, idle_02_value;
    int32_t IdleEyeID = 0, IdleMouthID = 1;
    int32_t PlayID = 0; // 1 stands, 2 the longer idle, 3 greets
    Ref<engine::ClipPlayer> Self;
    Ref<HumanFace> huamnFace;
    int32_t frame = 0, totalFrame = 0; // of the longer idle
    std::vector<FaceAnimConfig> configs;

    void PlayHello() { PlayID = 3; }
    void DeActive();

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;

private:
    float Progress(const std::shared_ptr<engine::Clip>& clip) const;
    void Face(int32_t eye, int32_t mouth) const;
    void Stand();
    void Idle();
};

}
