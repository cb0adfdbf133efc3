#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include <vector>

namespace engine {
class Image;
}

namespace game {

class PreviewMech;
class PreviewPet;
class PreviewPlayer;
class PreviewSkill;

// A screen that carries one may ask for a preview, until it closes. There is one stage: who asked last has
// it, and gives it back to the one before. Its picture is DataController's m_render:
//     helper->init(101, 0, -1, 0, -1, true, false, false); // a hero on his wings
class PreviewHelper : public Component {
    DESCRIBED(PreviewHelper)
public:
    Ref<SceneObject> m_absent; // stands before the stage while the pet's model isn't loaded
    Ref<engine::Image> m_imageAbsent;

    // -1 for no hero, pet or weapon. isGold shows the hero in his second look, isRole him without wings.
    void init(int32_t itemRole, int32_t equipID, int32_t PetID, int32_t skinPetID, int32_t skillEquipment,
              bool isWing, bool isGold, bool isRole);
    void initMech(int32_t itemID);
    void InitRole(int32_t itemRole);

    static Ref<PreviewPlayer> m_player();
    static Ref<PreviewMech> m_mech();
    static Ref<PreviewPet> m_pet();
    static Ref<PreviewSkill> m_skill();

protected:
    void onDisabled() override;

private:
    void take(CallBack_Void show);

    static inline std::vector<Ref<PreviewHelper>> shown_; // the last one has the stage
    CallBack_Void show_;
    static void ShowHero(int32_t itemRole, int32_t stage, bool isWing);
    static void HideMech();
    void ShowAbsent(int32_t petID, int32_t stage); // -1: nobody is
};

}
