#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Button;
class InputField;
class Text;
}

namespace game {

// Two questions, then room for a few words. Only in the world's stores.
class FeedBackUI : public Panel<FeedBackUI> {
    DESCRIBED(FeedBackUI)
public:
    static constexpr char c_name[] = "FeedbackUI";
    static inline Ref<FeedBackUI>& instace = instance;

    Ref<engine::Text> commentTip; // the question
    Ref<engine::Button> okButton, noButton, uploadButton;
    Ref<engine::InputField> inputText;
    std::string yijian; // what the player has written

    static void Show();
    void init();
    void CollectString();
    void OnclickOk1() { askSecond(); }
    void OnclickNo1() { askSecond(); }
    void OnclickOk2() { showInput(true); }
    void OnclickNo2() { showInput(true); }
    void OnClickUpload();

protected:
    void onWake() override;

private:
    void wire(bool isFirst); // the buttons to the first question, or the second
    void ask(const std::string& key);
    void askSecond();
    void showInput(bool isShown);
};

}
