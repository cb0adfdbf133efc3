#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/localisation/auto_fit_language.h"
#include "game/ui/panels/show.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class Slider;
class Text;
class TweenAnimation;
}

namespace game {

class IPayData;
class IPropertyData;
class UIFightingNumber;
class UIProperty;
class UISliderListener;

// Base of the screens about a thing with levels: it hears of levels while it is shown, and knows what such
// screens have in common. What tells them apart stays in their own classes.
//     class EquipmentUI : public Panel<EquipmentUI, ItemScreen>
class ItemScreen : public AutoFitLanguage {
    DESCRIBED(ItemScreen)
public:
    Ref<UISliderListener> m_UISliderListener; // turns pages, if the screen has some
    Ref<UIFightingNumber> m_fightingNumber;   // tells of a new fighting power, if the screen does

protected:
    void onEnabled() override;
    void onDisabled() override;
    virtual void onLevel(int32_t) {} // of any item
    // One that was paid for, where the store tells of it.
    virtual void onLevelTrue(int32_t, int32_t, int32_t) {}
    virtual void OnSlider(bool) {} // true: back

    // Pages go round, from 1 to count.
    static int32_t pageBefore(int32_t page, int32_t count) {
        return count > 0 ? (count + page - 2) % count + 1 : page;
    }
    static int32_t pageAfter(int32_t page, int32_t count) { return count > 0 ? page % count + 1 : page; }

    static void restart(const std::vector<Ref<engine::TweenAnimation>>& motions);

    // Of a list by stages, with | between, in the player's language.
    static std::string ofStage(const std::string& list, int32_t stage);
    static void showPicture(const Ref<engine::Image>& image, const std::string& list, int32_t stage);

    // When a price button shows its price.
    static CallBack_Bool_V always();
    static CallBack_Bool_V belowTop(const std::shared_ptr<IPayData>& record);

    // What this level gives, and beside it the next one, or that there is none.
    static void showLevels(const Ref<UIProperty>& now, const Ref<UIProperty>& next,
                           const Ref<SceneObject>& top, const std::shared_ptr<IPropertyData>& record,
                           int32_t level, bool isAtTop);
    static int32_t fighting(const IPropertyData& record, int32_t level);
};

}
