#pragma once

#include "engine/device/bridge.h"
#include "engine/scene/component.h"

#include <functional>
#include <map>

// Plays the phone's services, so that the game works on a desktop without a network. It stands behind the
// bridge and knows only the names, arguments and answers that go over it.
namespace platform {

using engine::Value;
using Arguments = std::vector<Value>;

// One class of the services: its methods by name.
using Methods = std::map<std::string, std::function<Value(const Arguments&)>, std::less<>>;
void add(const std::string& className, Methods methods);

// Starts the services when it comes up, and lets a script play its own part:
//     put Phone.ads late
//     call Phone.Send(JavaCallback11, giveUserReward, '{"status":1,"data":["1_2_100"]}')
class Phone : public engine::Component {
    DESCRIBED(Phone)
public:
    static inline engine::Ref<Phone> instance;

    engine::Ref<engine::SceneObject> starts; // a template with all that needs the services; it comes up once

    // What becomes of advertisements: "play", "fail", "late" or "never".
    std::string ads = "play";

    // Any message to an object of the game. It arrives with the next frame.
    void Send(const std::string& object, const std::string& method, const std::string& text);

protected:
    void onWake() override;
};

}
