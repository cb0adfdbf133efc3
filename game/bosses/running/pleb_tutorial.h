#pragma once

#include "game/bosses/running/throw_records.h"
#include "game/engine.h"
#include "game/run/types.h"

namespace game {

class PlebControl;
class TutorialUI;

// The first meeting with the running boss. Each step throws something that holds the run when it comes near,
// until the player makes the gesture that avoids it.
class PlebTutorial : public Component {
    DESCRIBED(PlebTutorial)
public:
    std::vector<DataPlebTutorial> m_listData;
    int32_t m_indexData = -1;
    bool IsFirst = true;  // goes on
    bool isPause = false; // waits for the gesture
    std::string words;    // said then, in place of the gesture's own
    DataPlebTutorial m_data;
    Ref<PlebControl> m_plebControl;

    bool isFirst() const;
    // Saved.
    void setisFirst(bool value);
    void init();
    void AddPlebTurial();
    bool isFinish() const;
    DataPlebTutorial getPlebTurial();
    bool isIndex(int32_t index, int32_t indexCall) const;
    void OnPause(const DataPlebTutorial& data, Ref<PlebControl> plebControl);
    void OnResume();
    void OnEnd();
    Ref<TutorialUI> m_tutorial();

protected:
    void onWake() override;

private:
    Ref<TutorialUI> _tutorial;
};

}
