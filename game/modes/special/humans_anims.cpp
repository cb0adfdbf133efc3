/*
 * Plays the clips of one figure, with HumansState choosing the mode function that runs each frame.
 * In the Game state a clip is asked for by writing its id into PlayID: GameMode looks it up in
 * humanClips, blends the clip in and goes back to an idle when it has played through. CGMode and
 * RideSharkMode keep their step in CGID and RideAnimID instead. The clips are played through Self,
 * which onWake has to find first.
 */
#include "game/modes/special/humans_anims.h"

#include "game/enemies/enemy_clips.h"
#include "game/modes/special/model_show.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"

#include "engine/base/random.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(humansState, CG, Game, Over, RideShark)
DESCRIBE(allanims, void,
         FIELDS(Idle_01, Idle_02, Idle_03, Idle_04, Jump, Down, GetMoney, Beaten_01, Beaten_02, Die,
                Idle_01Value, Idle_02Value, Idle_03Value, Idle_04Value, JumpValue, DownValue, GetMoneyValue,
                Beaten_01Value, Beaten_02Value, DieValue))
DESCRIBE(CGAnims, void, FIELDS(CG, CGIdle, CGValue, CGIdleValue))
DESCRIBE(RideAnims, void, FIELDS(RideIdle, Ride02, Ride03, RideIdleValue, Ride02Value, Ride03Value))
DESCRIBE(HumansAnims, Component,
         FIELDS(Self, HumansState, PlayID, Anim, CGAnim, RideAnim, Idle_01Time, HasDie, CGID, RideAnimID)
             METHODS(CGMode, GameMode, OverMode, RideSharkMode, CheckState))

namespace {

using enemyClips::ClipRef;

constexpr int32_t firstIdle = 1, down = 12, die = 41;

// Ties an id to its clip and value as pointers to members, so one constant table serves all
// figures; each applies it to its own Anim.
struct HumanClip {
    int32_t id;
    ClipRef allanims::*clip;
    animValue allanims::*value;
    float blend; // seconds
};

// Blends are shortest for hits and death, which have to show at once, and longest for the first
// idle.
constexpr HumanClip humanClips[] = {{1, &allanims::Idle_01, &allanims::Idle_01Value, 0.4f},
                                    {2, &allanims::Idle_02, &allanims::Idle_02Value, 0.2f},
                                    {3, &allanims::Idle_03, &allanims::Idle_03Value, 0.2f},
                                    {4, &allanims::Idle_04, &allanims::Idle_04Value, 0.2f},
                                    {11, &allanims::Jump, &allanims::JumpValue, 0.1f},
                                    {down, &allanims::Down, &allanims::DownValue, 0.1f},
                                    {21, &allanims::GetMoney, &allanims::GetMoneyValue, 0.2f},
                                    {31, &allanims::Beaten_01, &allanims::Beaten_01Value, 0.01f},
                                    {32, &allanims::Beaten_02, &allanims::Beaten_02Value, 0.01f},
                                    {die, &allanims::Die, &allanims::DieValue, 0.01f}};

// Null for an id that isn't in the table, such as 5; callers then leave the present clip running.
const HumanClip* find(int32_t id) {
    const auto found = std::ranges::find(humanClips, id, &HumanClip::id);
    return found == std::end(humanClips) ? nullptr : found;
}

void play(const Ref<engine::ClipPlayer>& player, const ClipRef& clip, float blend) {
    if (const auto* state = enemyClips::find(player, clip)) player->crossFade(state->name, blend);
}

// In lengths of the clip.
float played(const Ref<engine::ClipPlayer>& player, const ClipRef& clip) {
    const auto* state = enemyClips::find(player, clip);
    // A clip without a state counts as 0 lengths, so the checks for more than 1 never take it as
    // finished.
    return state ? state->normalizedTime() : 0;
}

bool isPlayerRolling() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player && player->character && player->character->isRoll;
}

}

void HumansAnims::onWake() {
    Self = object().get<engine::ClipPlayer>();
    // The values are filled from Self, so this has to come after the line that finds it.
    for (const HumanClip& known : humanClips) (Anim.*known.value).set(Self, Anim.*known.clip);
    CGAnim.CGValue.set(Self, CGAnim.CG);
    CGAnim.CGIdleValue.set(Self, CGAnim.CGIdle);
    RideAnim.RideIdleValue.set(Self, RideAnim.RideIdle);
    RideAnim.Ride02Value.set(Self, RideAnim.Ride02);
    RideAnim.Ride03Value.set(Self, RideAnim.Ride03);
}

void HumansAnims::onFrame() {
    switch (HumansState) {
    case humansState::CG:
        return CGMode();
    case humansState::Game:
        return GameMode();
    case humansState::Over:
        return OverMode();
    case humansState::RideShark:
        return RideSharkMode();
    }
}

void HumansAnims::CGMode() {
    if (CGID == 0) play(Self, CGAnim.CG, 0.01f);
    // Without a CGIdle clip the step stays at 0 and CG goes on being asked for. Once at 1, this
    // function doesn't go back.
    if (CGAnim.CGIdle && played(Self, CGAnim.CG) > 1) CGID = 1;
    if (CGID == 1) play(Self, CGAnim.CGIdle, 0.01f);
}

// ---------------------------------------------------------------- what is asked for

void HumansAnims::GameMode() {
    if (!HasDie) {
        // Played before the id is changed below, so a new PlayID takes effect in the next frame.
        if (const HumanClip* asked = find(PlayID)) play(Self, Anim.*asked->clip, asked->blend);
        BackToIdle();
        ChangeIdle();
    }
    EndDie();
}

void HumansAnims::BackToIdle() {
    const HumanClip* asked = find(PlayID);
    // The first idle is left to ChangeIdle and death to EndDie; other clips stay until they have
    // played once through.
    if (!asked || PlayID == firstIdle || PlayID == die || played(Self, Anim.*asked->clip) <= 1) return;
    // Down is held for as long as the player rolls, even when its clip is over.
    if (PlayID == down && isPlayerRolling()) return;
    // After an idle or Down the next idle is drawn by chance. After the others, such as 21 or 31,
    // it is the first idle.
    const bool isByChance = PlayID <= 4 || PlayID == down;
    PlayID = isByChance ? engine::random::range(1, 5) : firstIdle;
}

void HumansAnims::ChangeIdle() {
    // Idle_01Time counts lengths of the clip, not seconds: at 3, the first idle runs three times
    // before another is drawn.
    if (PlayID == firstIdle && played(Self, Anim.Idle_01) > Idle_01Time) PlayID = engine::random::range(2, 5);
}

void HumansAnims::EndDie() {
    if (played(Self, Anim.Die) <= 1) return;
    Vanish();
    // From now on GameMode no longer plays clips for this figure.
    HasDie = true;
}

void HumansAnims::CheckState() {
    // Takes a dying figure away at once, without waiting for the clip as EndDie does.
    if (PlayID == die && Anim.Die) Vanish();
}

void HumansAnims::Vanish() {
    // Rewinds the death clip; otherwise EndDie would still find it played through when the figure
    // is shown again.
    if (auto* state = enemyClips::find(Self, Anim.Die)) state->time = 0;
    PlayID = firstIdle;
    setAllActive(object(), false);
}

// ---------------------------------------------------------------- on a ride

void HumansAnims::RideSharkMode() {
    if (RideAnimID == 0) {
        play(Self, RideAnim.RideIdle, 0.01f);
        // After two rounds of the idle, 1 stands for Ride02 and 2 for Ride03. The chosen one
        // starts in this same call, runs once and returns to step 0.
        if (played(Self, RideAnim.RideIdle) > 2) RideAnimID = engine::random::range(1, 3);
    }
    if (RideAnimID != 1 && RideAnimID != 2) return;
    const ClipRef& act = RideAnimID == 1 ? RideAnim.Ride02 : RideAnim.Ride03;
    play(Self, act, 0.01f);
    if (played(Self, act) > 1) RideAnimID = 0;
}

}
