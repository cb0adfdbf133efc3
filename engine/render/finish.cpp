/*
 * Draws the seen picture into a small target, blurs that across and then up, and draws the seen
 * picture once more with the result as "_GlowTex". The targets and materials stay in a static
 * Glow, which is remade when the small size changes.
 */
#include "engine/render/finish.h"

#include "engine/render/gl.h"
#include "engine/render/material.h"
#include "engine/render/picture.h"
#include "engine/render/texture.h"

namespace engine {
namespace {

constexpr int part = 8; // the glow is drawn that much smaller

struct Glow {
    std::shared_ptr<RenderTexture> across, whole;
    Material bright{"Finish/Bright"}, blurAcross{"Finish/Blur"}, blurUp{"Finish/Blur"}, last{"Finish/Last"};

    Glow(int width, int height)
        : across(std::make_shared<RenderTexture>(width, height)),
          whole(std::make_shared<RenderTexture>(width, height)) {
        // One texel of the small target: a picture 720 wide gives 90, so a step of 1/90.
        blurAcross.setVector("_Step", {1 / static_cast<float>(width), 0, 0, 0});
        blurUp.setVector("_Step", {0, 1 / static_cast<float>(height), 0, 0});
        // The second blur draws back into whole, so the finished glow is there.
        last.setTexture("_GlowTex", whole);
    }
};

void drawInto(const RenderTexture& target, const Material& material, const RenderTexture& source) {
    glBindFramebuffer(GL_FRAMEBUFFER, target.frameBuffer());
    glViewport(0, 0, target.width(), target.height());
    drawThrough(material, source);
}

}

void finishPicture(const RenderTexture& seen, const RenderTexture& picture) {
    static std::unique_ptr<Glow> glow;
    // Pictures under 8 pixels wide or high still get a target of 1.
    const int width = std::max(1, picture.width() / part), height = std::max(1, picture.height() / part);
    if (!glow || glow->whole->width() != width || glow->whole->height() != height)
        glow = std::make_unique<Glow>(width, height);
    seen.finish();
    const auto pass = [](const RenderTexture& target, const Material& material, const RenderTexture& source) {
        drawInto(target, material, source);
        // Each target is finished before the next pass reads it.
        target.finish();
    };
    pass(*glow->whole, glow->bright, seen);
    pass(*glow->across, glow->blurAcross, *glow->whole);
    pass(*glow->whole, glow->blurUp, *glow->across);
    drawInto(picture, glow->last, seen);
    glEnable(GL_SCISSOR_TEST);
}

}
