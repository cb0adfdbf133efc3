/*
 * Plays two clips in turn and then destroys its object. PlayID drives it: 0 waits, 1 plays CG1 and
 * 2 plays CG2, and it has to be set to 1 or 2 for anything to start. The clip player is found on
 * the first frame, before AnimSet hands it to both values.
 */
#include "game/presentation/animation/normal_cg_anims.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(CGAnims2, void, FIELDS(CG1, CG1Value, CG2, CG2Value))
DESCRIBE(NormalCGAnims, Component, FIELDS(CGAnim, PlayID, Self) METHODS(AnimSet))

void NormalCGAnims::onFirstFrame() {
    Self = object().get<engine::ClipPlayer>();
    AnimSet();
}

void NormalCGAnims::AnimSet() {
    CGAnim.CG1Value.set(Self, CGAnim.CG1);
    CGAnim.CG2Value.set(Self, CGAnim.CG2);
}

// True once it's over.
bool NormalCGAnims::Play(const std::shared_ptr<engine::Clip>& clip, float blend) const {
    // Without a clip the answer is "not over", so PlayID stays where it is and the object is kept.
    if (!clip) return false;
    Self->crossFade(clip->name(), blend);
    // Strictly above 1, so a clip that stands exactly at its end still counts as playing.
    return Self->state(clip->name()).normalizedTime() > 1;
}

void NormalCGAnims::onLateFrame() {
    // The next line tests the new PlayID in the same frame, so the second clip's fade starts
    // without a frame between.
    if (PlayID == 1 && Play(CGAnim.CG1, 0.4f)) PlayID = 2;
    if (PlayID == 2 && Play(CGAnim.CG2, 0.2f)) engine::destroy(&object());
}

}
