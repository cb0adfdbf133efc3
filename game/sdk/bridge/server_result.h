#pragma once

#include "game/sdk/bridge/json_helper.h"

#include "engine/base/delegate.h"

#include <string>

namespace game {

// What an answer can be read into. Parse says whether the result is of use.
class IResult {
public:
    virtual ~IResult() = default;
    virtual bool Parse(const engine::Json& dict) = 0;
};

// Has what every answer brings.
class BaseResult {
public:
    engine::Json ServerData; // the whole answer
    std::string Msg;

    // 1 is success, -1 an answer without status, 0 none at all.
    int32_t StatusCode() const { return status_; }
    bool Success() const { return status_ == 1; }

protected:
    BaseResult() = default;
    void ParseFromJson(const engine::Json& json);
    void FixStatusCode(int32_t v) { status_ = v; }

private:
    int32_t status_ = 0;
};

struct ServerResultCall {
    // The callback always gets a result, a fresh one for what is no JSON object.
    template <class T>
    static void Call(const std::string& s, const engine::Delegate<void(const T&)>& callback) {
        T result;
        if (const engine::Json json = JsonHelper::ParseToJson(s); !json.isNull()) result.Parse(json);
        callback(result);
    }
};

}
