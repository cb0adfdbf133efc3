/*
 * add registers nothing here and only reports itself as not built.
 */
#include "platform/phone.h"

#include "engine/base/log.h"

namespace platform {

void add(const std::string&, Methods) {
    engine::notBuilt("platform::add");
}

}
