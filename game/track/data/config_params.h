/*
 * Declares the settings object that is reached through Instance, and its derived class with one
 * more switch. Loading and saving are virtual, so callers holding the base reference handle the
 * derived setting as well. Setters such as SetGore change memory alone until SaveSettings runs.
 */
#pragma once

#include "engine/base/date.h"

#include <cstdint>
#include <string>

namespace game {

// Settings and counters of the road system under plain keys of the player's preferences.
class ConfigParams {
public:
    // Stored as a number in the preferences, so reordering the values would change the meaning of
    // saved settings.
    enum class Quality : int32_t { Low, Med, High };

    Quality QualitySetting = Quality::Low;
    bool useGameMusic = true;
    // SaveSettings writes musicVolume and fxVolume but not masterVolume.
    float masterVolume = 1, musicVolume = 1, fxVolume = 1;
    bool useGameCenter = false, useCloud = true, fullScreen = false;
    std::string thousandsSeparator = ",", decimalSeparator = ".";
    bool useIpodMusic = false, useZeemote = true, zeemoteConnected = false;
    engine::DateTime installDateTime;
    int32_t sessionsCount = 0, daysFromFirstStart = 0;
    bool alreadyRated = false, rateAsked = false;
    int32_t daysFromLastRateQuestion = 0;
    bool neverAskForRate = false, shownOnce = false;
    std::string locale = "Global";
    bool useLeaderboardsAndAchievementsBackend = true;
    int32_t PlaysCount = 0, DeathsCount = 0, ConsecutiveDays = 0;

    ConfigParams();
    virtual ~ConfigParams() = default;
    static ConfigParams& Instance();

    virtual void SaveSettings();
    virtual void LoadSettings();
    void RateGame();
    void RateQuestionAsked();
    void NeverAskForRate();
    // Either a given rating or a refusal ends the asking; having asked before does not.
    bool CanAskForRate() const { return !neverAskForRate && !alreadyRated; }
    void IncrementPlaysCount();
    void IncrementDeathsCount();
    void setShownOnce();
    void ResetProgress();
    static Quality GetDefaultSettingsByDevice();
    static Quality GetQualitySettings();
};

class KR_ConfigParams : public ConfigParams {
public:
    static constexpr bool ENABLE_GORE = true;
    bool useGore = true;

    void SetGore(bool use) { useGore = use; }
    bool UseGore() const { return useGore; }
    void SaveSettings() override;
    void LoadSettings() override;
};

}
