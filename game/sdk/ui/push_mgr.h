/*
 * Declares the component that downloads invitations and the record that ties a model to its
 * pictures. Readers reach the finished records through instance and pushList, and share their
 * ownership with the manager.
 */
#pragma once

#include "game/engine.h"
#include "game/sdk/common_api.h"

namespace engine {
class Texture;
namespace web {
struct Request;
}
}

namespace game {

// An invitation to another game with its pictures.
struct InnerPushCombine {
    std::shared_ptr<engine::Texture> jumpIconTexutur, iconTexture; // in front, behind
    std::shared_ptr<LInnerPushModel> pushContent;
};

// Fetches the invitations and their pictures.
class PushMgr : public Component {
    DESCRIBED(PushMgr)
public:
    static inline Ref<PushMgr> instance;

    LInnerPushAPI::Models iconPushList, bannerPushList;
    std::vector<std::shared_ptr<InnerPushCombine>> pushList; // those whose picture has come

    void ActionListLInnerPushModel(const std::optional<LInnerPushAPI::Models>& icons,
                                   const std::optional<LInnerPushAPI::Models>& banners);
    void ResetBannerPustNum();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onRemoved() override;

private:
    Routine Fetch(std::shared_ptr<LInnerPushModel> model);
    // The member pointer chooses which of the two texture fields is filled, so one method serves
    // both. It returns false, and leaves pushList alone, when the answer holds no picture.
    bool Keep(const engine::web::Request& answer, const std::string& address,
              const std::shared_ptr<LInnerPushModel>& model,
              std::shared_ptr<engine::Texture> InnerPushCombine::*place);
};

}
