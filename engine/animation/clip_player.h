#pragma once

#include "engine/animation/animation_player.h"

#include <deque>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Plays clips by name on its object and all below it. A clip that runs once really ends: nothing plays then,
// its time reads 0, the last pose stays.
//
//     <ClipPlayer clips="Models/Crab:Walk, Models/Crab:Snap" wrap="Loop"/>
class ClipPlayer : public AnimationPlayer {
    DESCRIBED(ClipPlayer)
public:
    // How a clip plays; it can be set before playing and while stopped.
    class State {
    public:
        std::string name;
        std::shared_ptr<Clip> clip;
        double time = 0;
        float speed = 1;                   // 0 holds and still counts as playing; below 0 runs from the end
        WrapMode wrap = WrapMode::Default; // the clip's own, then the player's, then Once

        float length() const { return clip ? clip->length : 0; }
        // Grows past 1 when the clip repeats or holds.
        float normalizedTime() const { return length() > 0 ? static_cast<float>(time / length()) : 0; }
        void setNormalizedTime(float part) { time = static_cast<double>(part) * length(); }
        bool isPlaying() const { return isPlaying_; }
        float weight() const { return weight_; }

    private:
        friend class ClipPlayer;
        bool isPlaying_ = false, isBeginning_ = false;
        float weight_ = 0, goal_ = 0, fade_ = 0; // runs to `goal_`, by `fade_` a second
        int64_t playedAt_ = -1;
    };

    std::vector<std::shared_ptr<Clip>> clips;
    std::shared_ptr<Clip> defaultClip; // none: the first
    WrapMode wrap = WrapMode::Default; // for clips that don't say
    bool autoplay = true;              // whenever it's switched on and nothing plays

    // A clip that plays already goes on; all others stop. False when there is no such clip.
    bool play();
    bool play(const std::string& name);
    bool crossFade(const std::string& name, float seconds = 0.3f);
    // Once what plays now has ended, and what was queued before.
    bool queue(const std::string& name);
    void stop(); // the pose stays
    void stop(const std::string& name);
    void rewind();
    void rewind(const std::string& name);
    // Takes the pose at once, also while the object is inactive.
    void sample();

    bool isPlaying() const;
    bool isPlaying(std::string_view name) const;
    bool has(std::string_view name) const { return find(name) != nullptr; }
    // The first in the list's order; none when nothing plays.
    State* playing();
    // Throws Missing for an unknown name.
    State& state(std::string_view name);
    State& defaultState();
    std::deque<State>& states();
    void add(std::shared_ptr<Clip> clip, std::string name = {});

protected:
    void onEnabled() override;
    void step(float seconds) override;

private:
    State* find(std::string_view name) const;
    void playOnly(State& state);
    WrapMode wrapOf(const State& state) const;
    void begin(State& state);
    static void end(State& state);
    void advance(State& state, float seconds, std::vector<ClipEvent>& due);

    mutable std::deque<State> states_; // states keep their places
    mutable size_t known_ = 0;         // clips of the list that have a state
    std::vector<std::string> queue_;
};

}
