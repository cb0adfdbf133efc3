#pragma once

#include "game/engine.h"

namespace engine {
class AudioSource;
class MeshRenderer;
class Text;
}

namespace game {

// The small things of the playground that belong to nobody else: what was found, the sample panel, the sea.
class Playground : public Component {
    DESCRIBED(Playground)
public:
    static Ref<Playground> instance;

    int found = 0;
    Ref<engine::Text> counter;
    Ref<SceneObject> panel;
    Ref<engine::AudioSource> music;
    Ref<engine::MeshRenderer> sea;

    void Collect(int worth);
    void OpenPanel();
    void ClosePanel();
    void HidePanel();
    void SetMusic(bool isOn);

protected:
    void onWake() override { instance = this; }
    void onFrame() override;
};

}
