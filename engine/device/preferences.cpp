#include "engine/device/preferences.h"

#include "engine/base/date.h"
#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

#include <sqlite3.h>

namespace engine {
namespace {

enum Query { Read, Write, Erase, EraseAll, QueryCount };
constexpr const char* queries[QueryCount] = {
    "SELECT value FROM preferences WHERE key = ?1",
    "INSERT INTO preferences VALUES (?1, ?2) ON CONFLICT (key) DO UPDATE SET value = ?2",
    "DELETE FROM preferences WHERE key = ?1",
    "DELETE FROM preferences",
};

void bindText(sqlite3_stmt* statement, int place, std::string_view text) {
    // A null pointer would bind null, not the empty text.
    sqlite3_bind_text64(statement, place, text.empty() ? "" : text.data(), text.size(), SQLITE_STATIC,
                        SQLITE_UTF8);
}

}

struct Preferences::Store {
    sqlite3* handle = nullptr;
    sqlite3_stmt* statements[QueryCount] = {};
    bool isFailing = false;
    int groups = 0; // open ones

    explicit Store(const std::string& file) {
        if (files::makeFolder(files::folderOf(file)) && open(file)) return;
        if (isDamaged()) {
            close();
            const std::string aside = str(file, ".broken-", uniqueTicks());
            logError(str("the saved values in ", file, " are damaged: kept as ", files::nameOf(aside),
                         ", begun anew"));
            for (const char* part : {"", "-wal", "-shm"})
                if (files::exists(file + part)) files::move(file + part, aside + part);
            if (open(file)) return;
        }
        logError(
            str("cannot open the saved values in ", file, ", this run keeps none: ", sqlite3_errmsg(handle)));
        close();
        open(":memory:");
    }
    ~Store() { close(); }

    bool open(const std::string& file) {
        if (sqlite3_open(file.c_str(), &handle) != SQLITE_OK) return false;
        sqlite3_busy_timeout(handle, 1000);
        bool isOpen =
            run("PRAGMA journal_mode = WAL") && run("PRAGMA synchronous = NORMAL") && !isDamaged() &&
            run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
        for (int i = 0; i < QueryCount; ++i)
            isOpen = isOpen && sqlite3_prepare_v3(handle, queries[i], -1, SQLITE_PREPARE_PERSISTENT,
                                                  &statements[i], nullptr) == SQLITE_OK;
        return isOpen;
    }

    void close() {
        for (sqlite3_stmt*& statement : statements) {
            sqlite3_finalize(statement);
            statement = nullptr;
        }
        sqlite3_close(handle);
        handle = nullptr;
    }

    bool run(const char* command) {
        return sqlite3_exec(handle, command, nullptr, nullptr, nullptr) == SQLITE_OK;
    }

    bool isDamaged() {
        const auto isFine = [](void* fine, int, char** values, char**) {
            *static_cast<bool*>(fine) = values[0] && std::string_view(values[0]) == "ok";
            return 0;
        };
        bool fine = false;
        const int code = sqlite3_exec(handle, "PRAGMA quick_check(1)", isFine, &fine, nullptr);
        return code == SQLITE_CORRUPT || code == SQLITE_NOTADB || (code == SQLITE_OK && !fine);
    }

    // Runs a query; `value` binds the second parameter, `take` reads the row found. True when there was one.
    template <class Bind, class Take> bool use(Query query, std::string_view key, Bind bind, Take take) {
        sqlite3_stmt* const statement = statements[query];
        if (!statement) return false;
        if (query != EraseAll) bindText(statement, 1, key);
        bind(statement);
        const int code = sqlite3_step(statement);
        if (code == SQLITE_ROW) take(statement);
        // Only the first of a row of failures is worth a line: some values are written every frame.
        if (code != SQLITE_ROW && code != SQLITE_DONE && !isFailing)
            logError(str("cannot use the saved values: ", sqlite3_errmsg(handle)));
        isFailing = code != SQLITE_ROW && code != SQLITE_DONE;
        sqlite3_reset(statement);
        return code == SQLITE_ROW;
    }
    template <class Take> bool read(std::string_view key, Take take) {
        return use(
            Read, key, [](sqlite3_stmt*) {}, take);
    }
    template <class Bind> void change(Query query, std::string_view key, Bind bind) {
        use(query, key, bind, [](sqlite3_stmt*) {});
    }
};

Preferences::Preferences(const std::string& file) : store_(std::make_unique<Store>(file)) {}
Preferences::~Preferences() = default;

int32_t Preferences::getInt(std::string_view key, int32_t otherwise) const {
    store_->read(key, [&](sqlite3_stmt* row) {
        if (sqlite3_column_type(row, 0) == SQLITE_INTEGER) otherwise = sqlite3_column_int(row, 0);
    });
    return otherwise;
}

float Preferences::getFloat(std::string_view key, float otherwise) const {
    store_->read(key, [&](sqlite3_stmt* row) {
        if (sqlite3_column_type(row, 0) == SQLITE_FLOAT)
            otherwise = static_cast<float>(sqlite3_column_double(row, 0));
    });
    return otherwise;
}

std::string Preferences::getText(std::string_view key, std::string_view otherwise) const {
    std::string result(otherwise);
    store_->read(key, [&](sqlite3_stmt* row) {
        if (sqlite3_column_type(row, 0) != SQLITE_TEXT) return;
        const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(row, 0));
        result.assign(text, static_cast<size_t>(sqlite3_column_bytes(row, 0)));
    });
    return result;
}

void Preferences::setInt(std::string_view key, int32_t value) {
    store_->change(Write, key, [value](sqlite3_stmt* query) { sqlite3_bind_int(query, 2, value); });
}

void Preferences::setFloat(std::string_view key, float value) {
    store_->change(Write, key, [value](sqlite3_stmt* query) { sqlite3_bind_double(query, 2, value); });
}

void Preferences::setText(std::string_view key, std::string_view value) {
    store_->change(Write, key, [value](sqlite3_stmt* query) { bindText(query, 2, value); });
}

bool Preferences::has(std::string_view key) const {
    return store_->read(key, [](sqlite3_stmt*) {});
}

void Preferences::remove(std::string_view key) {
    store_->change(Erase, key, [](sqlite3_stmt*) {});
}

void Preferences::removeAll() {
    store_->change(EraseAll, {}, [](sqlite3_stmt*) {});
}

void Preferences::flush() {
    sqlite3_wal_checkpoint_v2(store_->handle, nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr);
}

Preferences::Group::Group(Preferences& store) : owner_(store) {
    if (owner_.store_->groups++ == 0) owner_.store_->run("BEGIN IMMEDIATE");
}

Preferences::Group::~Group() {
    Store& store = *owner_.store_;
    const bool isBegun = !sqlite3_get_autocommit(store.handle);
    if (--store.groups == 0 && isBegun && !store.run("COMMIT"))
        logError(str("cannot save a group of values: ", sqlite3_errmsg(store.handle)));
}

Preferences& preferences() {
    static Preferences store(files::persistentFolder() + "/preferences.db");
    return store;
}

}
