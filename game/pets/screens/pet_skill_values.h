#pragma once

#include <cstdint>
#include <memory>
#include <string>

namespace game {

class PetAttribute;
class SkillV2;

// What a pet's skill does at its levels. It is ready again the sooner the higher the pet's level is; how long
// or how far it works is up to a level of its own.
class PetSkillValues {
public:
    explicit PetSkillValues(const PetAttribute& pet);

    static int32_t itemOf(const PetAttribute& pet); // whose level that is
    int32_t duraLevel() const;
    bool isRestAtTop() const;
    bool isReachAtTop() const;
    bool isDuration() const; // seconds, else metres

    // "8s——>7.5s", at the top level "7.5s"
    std::string rest() const;
    std::string reach() const;
    const char* reachKey() const { return isDuration() ? "PetSkillDurationText" : "PetSkillDistanceText"; }

private:
    const PetAttribute& pet;
    std::shared_ptr<SkillV2> skill;
};

}
