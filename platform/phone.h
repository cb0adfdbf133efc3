#pragma once

#include "engine/scene/component.h"

#include <functional>

namespace platform {

// Starts the phone's services when it comes up, and lets a script play its own part:
//     put Phone.ads late
//     call Phone.Send(JavaCallback11, giveUserReward, '{"status":1,"data":["1_2_100"]}')
class Phone : public engine::Component {
    DESCRIBED(Phone)
public:
    static inline engine::Ref<Phone> instance;

    engine::Ref<engine::SceneObject> starts; // a template with all that needs the services; it comes up once

    // What becomes of advertisements, and of their loading: "play", "fail", "late" or "never".
    std::string ads = "play", loads = "play";
    std::string packs = "play"; // "fail": downloads of the store's packs break off halfway
    std::string lastLog;        // the latest record, event or toast

    // Any message to an object of the game.
    void Send(const std::string& object, const std::string& method, const std::string& text);
    // "1_2_100": kind, item and number
    void GiveReward(const std::string& reward);
    void SendPackageList();
    // Writes into lastLog who stands around the player on a board: "41 Mia 620, 42 Runner 600, 43 Leon 580"
    void ShowBoard(const std::string& name);
    // Another text in place of content/Platform/NAME.json. A script's first line can still say what the game
    // finds when it starts.
    static void Know(const std::string& name, const std::string& text);

    engine::Routine Wait(float seconds, std::function<void()> action);

protected:
    void onWake() override;
};

}
