#pragma once

#include <cstdint>

namespace game {

// For whom the game was built, and what it runs on.
namespace GameHelper {

// One of the three: for the world's app stores, or for the stores at home.
bool IsGP();
bool IsIos();
bool isAndroid();

bool isOPPO();
bool isChannelCU();
bool isChannelMobile(); // sold by one of the phone companies

// The phone company of the player's SIM card.
bool isCardCM();
bool isCardCT();
bool isCardCU();

bool isInternet();
// There is an interface. It says nothing of where the scene came from, nor of who starts the run.
bool isFromLoading();

// With a notch; IhopneHeight is the share of the screen's height below it.
bool isSpecialIphone();
float IhopneHeight();

bool isTurnBased(int32_t levelID);
bool isTurnBasedVS(int32_t levelID);
bool isSpecialLevel(int32_t levelID);

}

}
