/*
 * Keeps the login reward's progress in the preferences as one encoded text: day, count and flag,
 * joined by underscores.
 */
#include "game/tasks/login/login_record.h"

#include "game/core/tables/md5_code.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

static constexpr char key[] = "loginDay";

LoginRecord LoginRecord::load() {
    const std::string saved = engine::preferences().getText(key, MD5Code::Encode("-1_0_0"));
    const std::vector<std::string> parts = engine::split(MD5Code::Decode(saved), "_");
    // Too few parts give the default record, whose day -1 matches no day of the month.
    if (parts.size() < 3) return {};
    return {engine::parseInt(parts[0], -1), engine::parseInt(parts[1], 0),
            engine::parseInt(parts[2], 0) != 0};
}

void LoginRecord::save() const {
    engine::preferences().setText(key,
                                  MD5Code::Encode(engine::str(day, '_', claimed, '_', isClaimed ? 1 : 0)));
}

}
