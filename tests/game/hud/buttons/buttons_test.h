/*
 * Builds the managers a run's buttons need and puts a fake run behind them, whose state and
 * answers a test sets at will. SetUp registers that run with KVUIInterface; from then on the
 * buttons' calls land in it, and uses of skills and props are added to one string. A test taps a
 * button and reads that string together with the tips on screen, both of which are emptied by
 * reading. Panels can be opened with show() only after SetUp, because they are hung below the
 * interface's object.
 */
#pragma once

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/test_ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/ui_manager.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

using namespace game;

constexpr char cooling[] = "技能正在恢复中！";

// The buttons of a run whose state the test decides. What they ask of it is written down.
struct ButtonsTest : testing::Test {
    struct Run : TestUIInterface {
        bool isRunning = true, isFlying = false, isLanding = false, isMech = false, takesProps = true;
        // The answer serves both the question whether a skill can be used and the use itself. "OK"
        // lets it pass; another text is a refusal, which the button shows as a tip.
        std::string answer = "OK", used;

        bool IsGameRunState() override { return isRunning; }
        std::string CanUseSkill(std::shared_ptr<SkillV2>) override { return answer; }
        // Tells whether the run was going on before, so a second pause in a row returns false.
        bool PauseGame() override { return std::exchange(isRunning, false); }
        void ResumeGame() override { isRunning = true; }
        bool isFly() override { return isFlying; }
        bool isTransform() override { return isLanding; }
        void setIsTransform() override { isLanding = false; }
        bool isChangeToMecha() override { return isMech; }
        std::string UseSkill(std::shared_ptr<SkillV2>) override { return note("skill "); }
        std::string UsePetSkill(std::shared_ptr<SkillV2>) override { return note("pet "); }
        bool UseProp(TypeProp type, float) override {
            // The note is made before the answer, so a refused prop leaves its trace as well: type
            // 4 gives "prop 4 ".
            note("prop " + std::to_string(static_cast<int32_t>(type)) + " ");
            return takesProps;
        }
        std::string note(const std::string& what) {
            used += what;
            return answer;
        }
    };
    std::shared_ptr<Run> run = std::make_shared<Run>();

    void SetUp() override {
        // This comes before the managers exist, so that they can't load what an earlier test
        // saved.
        engine::files::useFreshPersistentFolder();
        SceneObject::create("Items").add<ItemManager>();
        for (const char* part : {"Managers/Interface", "Managers/PlayerData"})
            clone(*engine::resources::loadTemplate(part));
        engine::frame::advance(0.02f);
        // The tests compare tips with Chinese texts letter by letter, so the language must not
        // depend on the device.
        languageManager::instance->curLanguageType = engine::Language::Chinese;
        DataController::instance->initData();
        DataController::instance->SaveGameData(false, false, false);
        // The test keeps its own share of the run and can change its state after the buttons have
        // been shown.
        KVUIInterface::instance->SetUIInterface(run);
        SceneObject& display = SceneObject::create("Display");
        // The display stays switched off; it serves as the holder whose panel fields the fixtures
        // fill in.
        display.setActive(false);
        GameRunUI::instance = &display.add<GameRunUI>();
    }
    template <class Part> static Part* show(const char* name) {
        SceneObject& canvas = KVUIInterface::instance->object();
        Part* part = clone(*engine::resources::loadTemplate(name), &canvas).template get<Part>();
        part->Show();
        return part;
    }
    static void own(int32_t item, int32_t count = 1) { ItemManager::instance->AddItem(item, count); }
    static int32_t count(int32_t item) { return ItemManager::instance->GetItem(item)->Count(); }
    static void seconds(float time) {
        // Time passes in frames of 0.05 seconds, rounded up to whole frames. The small threshold
        // keeps a rounding remainder from adding one: 0.1 gives two frames, 0.12 gives three.
        for (; time > 0.001f; time -= 0.05f) engine::frame::advance(0.05f);
    }
    // A finger points at the buttons; the run waits.
    GuidManager* guide() const {
        auto& guide = SceneObject::create("Guide").add<GuidManager>();
        guide.m_objectShelter = &SceneObject::create("Shelter");
        // The run is halted, so a guided tap has to start it again to have any effect.
        run->isRunning = false;
        return &guide;
    }
    std::string taken() { return std::exchange(run->used, ""); }
    // What was said since the last time.
    static std::string tips() {
        std::string said;
        for (SceneObject* tip : UIManager::instance->AlertTipPanel->children()) {
            // A destroyed tip may stay among the children until the frame ends; skipping it keeps
            // a text from being read twice.
            if (tip->isCondemned()) continue;
            for (const auto* text : tip->getAllBelow<engine::Text>(true)) said += text->text;
            engine::destroy(tip);
        }
        return said;
    }
};
