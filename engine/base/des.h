#pragma once

#include <optional>
#include <string>
#include <string_view>

// DES in cipher block chaining with PKCS#7 padding, for texts stored that way. It protects nothing today: use
// it for no new data.
namespace engine {

// Key and start vector have 8 bytes. Anything else gives none.
std::optional<std::string> encryptDes(std::string_view plain, std::string_view key, std::string_view start);
// None also when the padding is wrong.
std::optional<std::string> decryptDes(std::string_view coded, std::string_view key, std::string_view start);

}
