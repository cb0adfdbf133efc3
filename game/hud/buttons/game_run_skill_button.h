#pragma once

#include "game/engine.h"

#include <memory>
#include <string>

namespace engine {
class Image;
class Text;
class TweenAnimation;
}

namespace game {

class IPayData;
class SkillV2;
class UIModelHelper;

// Fires a skill, shows how long it takes to come back, and sells what it needs.
class GameRunSkillButton : public Component {
    DESCRIBED(GameRunSkillButton)
public:
    std::shared_ptr<IPayData> m_config; // the hero, pet or mech that has the skill
    std::shared_ptr<SkillV2> m_skill;
    float m_time = 0;    // seconds left, 0 when ready
    float curCDTime = 0; // of so many
    Ref<engine::Image> m_imageCD, m_imageIcon;
    Ref<engine::Text> m_textCD;
    Ref<engine::TweenAnimation> m_tweenAniamtion; // ready again
    bool m_isPet = false;
    Ref<UIModelHelper> m_model; // what is for sale
    Ref<SceneObject> m_objectGet, m_objectGetNot;

    // Ready again, too.
    virtual void init(std::shared_ptr<IPayData> data, int32_t itemID, bool isRefreshTime);
    virtual bool isGet();
    virtual void RefreshSpecailModel();
    virtual void RefreshIcon();
    virtual void RefreshProgressCD();
    virtual void OnClickSkill();
    virtual void onLevelEvent(int32_t id);
    // "OK", or why not.
    virtual std::string useSkill(std::shared_ptr<SkillV2> skill);
    void Refresh();
    void RefreshTextCD();
    void setTimeCD(float f) { m_time = f; }
    // The mech changes its form. False while the skill isn't ready.
    bool SliderUseSkill();
    void SetMechaEndCDTime();
    void initPop();

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

    void showOwned(bool isOwned);
    // The first reasons to refuse a tap. Says which.
    bool isResting();
    // The run resumes; what was bought is used at once.
    void offerClosed(bool isBought);

private:
    void takeLevel(); // the owner's, and what bonuses add to it
    float cdTime() const;
    bool isRefused();
    void used(bool isGuided);
    void log() const;
    void offer();
    virtual void showOffer();
};

}
