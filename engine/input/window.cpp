/*
 * Owns one SDL window with its OpenGL ES context and turns SDL's events into game input. open sets
 * up video, window and context in that order and undoes a half-finished start through close. pump
 * then drains the event queue: keys, text, mouse and fingers go to the input, positions being
 * turned into picture pixels on the way, while resizes go to the screen and focus changes to the
 * frame's pause notice. The window, the context and the focus flag are shared by all these
 * functions.
 */
#include "engine/input/window.h"

#include "engine/base/log.h"
#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/scene/frame.h"

#include <SDL2/SDL.h>

#include <cstdlib>

namespace engine::window {
namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool isPlayerElsewhere = false;

// Letters and digits are shifted by their distance from the first one, so Key must list A to Z and
// Num0 to Num9 in unbroken order: SDLK_c gives Key::A plus 2. Left and right Shift, or Control,
// become one key, and Android's back button acts as Escape. Other keys give None, which take
// drops.
Key keyOf(SDL_Keycode code) {
    const auto shifted = [](Key first, int by) { return static_cast<Key>(static_cast<int>(first) + by); };
    if (code >= SDLK_a && code <= SDLK_z) return shifted(Key::A, code - SDLK_a);
    if (code >= SDLK_0 && code <= SDLK_9) return shifted(Key::Num0, code - SDLK_0);
    switch (code) {
    case SDLK_LEFT:
        return Key::Left;
    case SDLK_RIGHT:
        return Key::Right;
    case SDLK_UP:
        return Key::Up;
    case SDLK_DOWN:
        return Key::Down;
    case SDLK_SPACE:
        return Key::Space;
    case SDLK_RETURN:
        return Key::Enter;
    case SDLK_BACKSPACE:
        return Key::Backspace;
    case SDLK_DELETE:
        return Key::Delete;
    case SDLK_HOME:
        return Key::Home;
    case SDLK_END:
        return Key::End;
    case SDLK_TAB:
        return Key::Tab;
    case SDLK_LSHIFT:
    case SDLK_RSHIFT:
        return Key::Shift;
    case SDLK_LCTRL:
    case SDLK_RCTRL:
        return Key::Control;
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
        return Key::Escape;
    default:
        return Key::None;
    }
}

// From the window's top left to the picture's bottom left.
Vector2 toPicture(float x, float y) {
    const Rect picture = screen::picture();
    // SDL counts y downwards and the picture upwards, hence the flip. In a 1920 × 1080 window with
    // the picture at x 656, y 0, the point (656, 1080) becomes (0, 0). Points on the bars come out
    // negative or beyond the picture's size; they aren't clamped.
    return {x - picture.x, screen::windowSize().y - y - picture.y};
}

void takeSize() {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    screen::setWindowSize(width, height);
}

void take(const SDL_Event& event) {
    switch (event.type) {
    case SDL_KEYDOWN:
    case SDL_KEYUP:
        // A held key repeats its down event; without this check one long press would feed many.
        if (!event.key.repeat)
            if (const Key key = keyOf(event.key.keysym.sym); key != Key::None)
                input::feedKey(key, event.type == SDL_KEYDOWN);
        break;
    case SDL_TEXTINPUT:
        input::feedText(event.text.text);
        break;
    // SDL also reports touches as mouse events; those are left out.
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.button.which != SDL_TOUCH_MOUSEID && event.button.button == SDL_BUTTON_LEFT)
            input::feedTouch(
                0, event.type == SDL_MOUSEBUTTONDOWN ? TouchPhase::Begin : TouchPhase::End,
                toPicture(static_cast<float>(event.button.x), static_cast<float>(event.button.y)));
        break;
    case SDL_MOUSEMOTION:
        // Hovering feeds nothing: a move counts while the left button is held.
        if (event.motion.which != SDL_TOUCH_MOUSEID && event.motion.state & SDL_BUTTON_LMASK)
            input::feedTouch(
                0, TouchPhase::Move,
                toPicture(static_cast<float>(event.motion.x), static_cast<float>(event.motion.y)));
        break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: {
        // SDL gives finger positions as fractions of the window, from 0 to 1, so they are scaled
        // up before the flip.
        const Vector2 size = screen::windowSize();
        const TouchPhase phase = event.type == SDL_FINGERDOWN ? TouchPhase::Begin
                                 : event.type == SDL_FINGERUP ? TouchPhase::End
                                                              : TouchPhase::Move;
        // Touch 0 is the mouse, so fingers start at 1. The remainder makes SDL's 64-bit id fit an
        // int: finger 1003 becomes touch 4.
        input::feedTouch(1 + static_cast<int>(event.tfinger.fingerId % 1000), phase,
                         toPicture(event.tfinger.x * size.x, event.tfinger.y * size.y));
        break;
    }
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) takeSize();
        // The assignment is meant: it stores the flag for isLeft and passes the same value on.
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) frame::notifyPaused(isPlayerElsewhere = true);
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED)
            frame::notifyPaused(isPlayerElsewhere = false);
        break;
    default:
        break;
    }
}

}

bool open(const std::string& title, Kind kind) {
    if (window) return true;
    const bool isDesktop = kind == Kind::Desktop;
    // Left to itself SDL would also take what nobody can see.
    const char* desktop = std::getenv("WAYLAND_DISPLAY") ? "x11,wayland" : "x11";
    // SDL reads the driver hint while video starts, so it has to be set before SDL_InitSubSystem.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, isDesktop ? desktop : "offscreen");
    SDL_SetHint(SDL_HINT_VIDEO_HIGHDPI_DISABLED, "0");
    // Ctrl+C closes a window as its button does; without one it ends the program.
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, isDesktop ? "0" : "1");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        logError(isDesktop ? "There is no display to open a window on; --headless runs without one"
                           : std::string("No offscreen graphics: ") + SDL_GetError());
        return false;
    }
    // These attributes apply to windows and contexts made afterwards; set later they would change
    // nothing here.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
    int width = static_cast<int>(screen::canvas.x), height = static_cast<int>(screen::canvas.y);
    SDL_DisplayMode display;
    // Leaves a tenth of the display's height free and keeps 9:16. A display 1080 high gives 972
    // and a width of 546; one 1440 high has room for the full canvas. If the display can't be
    // asked, the canvas size stays.
    if (isDesktop && SDL_GetDesktopDisplayMode(0, &display) == 0 && display.h * 9 / 10 < height) {
        height = display.h * 9 / 10;
        width = height * 9 / 16;
    }
    const Uint32 flags =
        SDL_WINDOW_OPENGL | (isDesktop ? SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI : 0);
    window =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags);
    context = window ? SDL_GL_CreateContext(window) : nullptr;
    // Also catches a window that failed, as the context is null then too. close has to clear a
    // window left without a context, or the next open would return true for it.
    if (!context) {
        logError(std::string("OpenGL ES 3 is missing: ") + SDL_GetError());
        close();
        return false;
    }
    // Works on the current context, which SDL_GL_CreateContext has just made this one. On a
    // desktop swap waits for the display; offscreen it doesn't.
    SDL_GL_SetSwapInterval(isDesktop ? 1 : 0);
    takeSize();
    return true;
}

bool isOpen() {
    return context != nullptr;
}

bool isSeen() {
    constexpr Uint32 away = SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN;
    return window && !(SDL_GetWindowFlags(window) & away);
}

bool isLeft() {
    return isPlayerElsewhere;
}

void close() {
    // The context goes before the window it was made for. Both pointers are cleared so that open
    // can start anew.
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
    context = nullptr;
    window = nullptr;
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool pump() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        // Returns at once; events queued behind the quit stay unread.
        if (event.type == SDL_QUIT) return false;
        take(event);
    }
    return true;
}

void swap() {
    if (window) SDL_GL_SwapWindow(window);
}

}
