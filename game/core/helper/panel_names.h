/*
 * Holds compile-time constants for panel names and for where two sets of dialogues start.
 */
#pragma once

#include <cstdint>

namespace game {

// Some texts differ from their constants, as RetreatPanel does with "GameRetreatPanel", so use the
// constant instead of typing its name.
struct PanelNames {
    static constexpr char MainPanel[] = "MainPanel", LoadGameScene[] = "LoadGameScenePanel",
                          ExitGame[] = "ExitGamePanel", TutorialPanel[] = "TutorialPanel",
                          NoNetworkAlertView[] = "NoNetworkAlertView", ExchangePanel[] = "ExchangePanel",
                          ActivityPanel[] = "ActivityPanel", GifPanel[] = "GifPanel",
                          SkipCGPanel[] = "SkipCGPanel", ToyExchangePanel[] = "ToyExchangePanel",
                          RideChoosePanel[] = "RideChoosePanel", RetreatPanel[] = "GameRetreatPanel";
};

// Where the dialogues of runs and of the level map begin among all dialogues.
struct SpeakSystemOffset {
    // This leaves the numbers 0 to 1000 for the dialogues of runs.
    static constexpr int32_t c_offsetGame = 0, c_offsetUIMap = 1001;
};

}
