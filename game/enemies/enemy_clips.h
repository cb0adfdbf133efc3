#pragma once

#include "game/engine.h"

#include "engine/animation/clip_player.h"

// Clips of enemies are told by the clip itself, and any of them may be missing.
namespace game::enemyClips {

using ClipRef = std::shared_ptr<engine::Clip>;

// None without a clip or a player.
engine::ClipPlayer::State* find(const Ref<engine::ClipPlayer>& player, const ClipRef& clip);
bool play(const Ref<engine::ClipPlayer>& player, const ClipRef& clip);
bool crossFade(const Ref<engine::ClipPlayer>& player, const ClipRef& clip);
bool queue(const Ref<engine::ClipPlayer>& player, const ClipRef& clip);
bool isPlaying(const Ref<engine::ClipPlayer>& player);
bool isPlaying(const Ref<engine::ClipPlayer>& player, const ClipRef& clip);
float length(const ClipRef& clip); // 0 without one
// A clip times what its enemy does: both stand still together.
void hold(const Ref<engine::ClipPlayer>& player, bool isHeld);

}
