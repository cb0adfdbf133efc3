/*
 * Shows the cover and its collider together while GameHelper says so, and animates it by scrolling
 * its texture and pulsing its opacity. onWake finds both components, which onFrame then uses
 * unchecked, so the object needs them.
 */
#include "game/road/pieces/hole_cover.h"

#include "game/core/helper/game_helper.h"

#include "engine/physics/collider.h"
#include "engine/render/material.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(HoleCover, Component,
         FIELDS(speed, timeElapsed, timeElapsedLast, percent, col, m_renderer, flashFrame, offY))

namespace {

constexpr char tint[] = "_TintColor";

// Wraps by one at most, so 0.95 and a step of 0.1 give 0.05; steps must stay below 1.
float goRound(float value, float step) {
    value += step;
    return value > 1 ? value - 1 : value;
}

}

void HoleCover::onWake() {
    m_renderer = object().get<engine::Renderer>();
    col = object().get<engine::Collider>();
}

void HoleCover::onFirstFrame() {
    if (const auto look = m_renderer->material()) look->setColor(tint, {0.5f, 0.5f, 0.5f, 1});
}

void HoleCover::onFrame() {
    const bool isShown = GameHelper::isCoverShow();
    col->setEnabled(isShown);
    m_renderer->setEnabled(isShown);
    // Scroll and pulse stand still while hidden and go on from the same place later.
    if (!isShown) {
        flashFrame = 0;
        return;
    }
    const float dt = engine::frame::delta();
    offY = goRound(offY, dt * 0.4f);
    timeElapsed = goRound(timeElapsed, dt * speed);
    const auto look = m_renderer->material();
    if (!look) return;
    look->setTextureOffset({0, offY});
    // Half a sine wave each round, so opacity never drops below zero: with percent 0.3 it goes
    // from 0 to 0.3 at the middle and back.
    look->setColor(tint, {0.5f, 0.5f, 0.5f, percent * std::sin(timeElapsed * engine::pi)});
}

}
