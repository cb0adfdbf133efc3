#pragma once

#include <dlfcn.h>

// There when the libraries under the tests were built with sanitizers, as .ci/run does.
inline auto leakSearch() {
    return reinterpret_cast<void (*)()>(dlsym(RTLD_DEFAULT, "__lsan_do_leak_check"));
}

inline bool isSanitized() {
    static const bool is = leakSearch() != nullptr;
    return is;
}
