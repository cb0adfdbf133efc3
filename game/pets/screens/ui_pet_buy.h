#pragma once

#include "game/economy/deals/offer.h"
#include "game/ui/panels/panel.h"

#include <vector>

namespace game {

class PetAttribute;

// Offers a pet for its fragments, in the middle of a run too.
class UIPetBuy : public Panel<UIPetBuy, Offer> {
    DESCRIBED(UIPetBuy)
public:
    static constexpr char c_name[] = "UIPetBuy";

    Ref<SceneObject> MaxObj;         // it is owned
    Ref<engine::Text> fragmentPrice; // both within the button, which fills them
    Ref<engine::Image> unlockIcon;

    // --- what shows around the pet as it appears. Lists by pet; the last one goes for those beyond.
    Ref<SceneObject> m_objectSelect;
    std::vector<Ref<SceneObject>> m_listAnimatorSelect; // templates
    std::vector<float> m_listAnimatorSelectDelay;
    Ref<SceneObject> m_transformParentSelect;
    int32_t m_renderOrderSelect = 2;

    // Closes by itself once the pet is there, if it shall; only then the callback hears true.
    static void Show(const std::shared_ptr<PetAttribute>& pet, bool autoClose,
                     const CallBack_Void_B& callback);
    void OnClickUnlock();
    void OnClose();

    void invoke_refreshAniamtionSelect();
    void DestroyAnimationSelect();

protected:
    void onDisabled() override { DestroyAnimationSelect(); }

private:
    void init(const std::shared_ptr<PetAttribute>& pet, bool autoClose, const CallBack_Void_B& callback);
    void Refresh();
    void RefreshPrice();
    void offerFragments();
    void finish(bool isUnlocked);
    template <class T> const T* ofPet(const std::vector<T>& list) const;

    std::shared_ptr<PetAttribute> pet;
    bool m_isAutoClose = false;
};

}
