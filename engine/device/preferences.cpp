/*
 * Keeps small typed values in a SQLite table with a checksum beside each row, and holds values in
 * memory in front of it. A getter looks at the changes not yet saved, then at the values already
 * known, then at the table. A setter adds to the unsaved changes, which are written at once unless
 * a group is under way. Opening falls back step by step: the file itself, then a fresh file filled
 * with what could be read of the old one, then a store in memory. At its end the store saves what
 * is left and renews the copy that a later start can go back to.
 */
#include "engine/device/preferences.h"

#include "engine/base/date.h"
#include "engine/base/files.h"
#include "engine/base/hash.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

#include <sqlite3.h>

#include <deque>
#include <exception>
#include <map>
#include <utility>
#include <variant>

namespace engine {
namespace {

// These number both the texts below and the prepared statements of a store, so the two lists must
// keep the same order.
enum Query { Read, Write, Erase, EraseAll, QueryCount };
// When the key exists, the sum is taken from excluded, the row that could not be inserted, so
// value and sum change in one statement and can't drift apart.
constexpr const char* queries[QueryCount] = {
    "SELECT value FROM preferences WHERE key = ?1",
    "INSERT INTO preferences VALUES (?1, ?2, checksum(?1, ?2)) "
    "ON CONFLICT (key) DO UPDATE SET value = ?2, sum = excluded.sum",
    "DELETE FROM preferences WHERE key = ?1",
    "DELETE FROM preferences",
};

// The text is bound without being copied, so it must stay alive until the caller has stepped the
// statement.
void bindText(sqlite3_stmt* statement, int place, std::string_view text) {
    // A null pointer would bind null, not the empty text.
    sqlite3_bind_text64(statement, place, text.empty() ? "" : text.data(), text.size(), SQLITE_STATIC,
                        SQLITE_UTF8);
}

// Of a key and its value: wrong bytes can leave the pages in order.
void checksum(sqlite3_context* context, int, sqlite3_value** row) {
    // The text is asked for before its length: the first call may convert the value, and the
    // length has to be that of the converted form.
    const auto textOf = [](sqlite3_value* part) {
        const auto* text = reinterpret_cast<const char*>(sqlite3_value_text(part));
        return std::string_view(text ? text : "", static_cast<size_t>(sqlite3_value_bytes(part)));
    };
    // Goes on from the hash of the key with the raw bytes of a number, so the sum covers the key
    // as well as the value.
    const auto add = [sum = hash(textOf(row[0]))](const auto& value) {
        return hash({reinterpret_cast<const char*>(&value), sizeof value}, sum);
    };
    // The type decides how the value is hashed. Text has a 't' mixed in after the key; without it
    // key "ab" with "c" and key "a" with "bc" could run together into the same bytes.
    const int type = sqlite3_value_type(row[1]);
    const uint64_t sum = type == SQLITE_INTEGER ? add(sqlite3_value_int64(row[1]))
                         : type == SQLITE_FLOAT ? add(sqlite3_value_double(row[1]))
                                                : hash(textOf(row[1]), add('t'));
    // SQLite integers are signed. The cast keeps the bits, and sums are only compared for
    // equality, so a negative one does no harm.
    sqlite3_result_int64(context, static_cast<sqlite3_int64>(sum));
}

// The function belongs to a connection, not to the file, so each connection registers it before a
// query that names it is prepared. SQLite usually sets the handle even when opening fails, so the
// caller closes it in both cases.
bool open(const std::string& path, sqlite3** store, int flags) {
    return sqlite3_open_v2(path.c_str(), store, flags, nullptr) == SQLITE_OK &&
           sqlite3_create_function(*store, "checksum", 2, SQLITE_UTF8 | SQLITE_DETERMINISTIC, nullptr,
                                   checksum, nullptr, nullptr) == SQLITE_OK;
}

// LIMIT 0 reads no row; the query fails when the column is missing, and also when there is no
// table yet, as in a new file.
bool hasSums(sqlite3* store) { // stores of old versions haven't
    return sqlite3_exec(store, "SELECT sum FROM preferences LIMIT 0", nullptr, nullptr, nullptr) == SQLITE_OK;
}

// Gives the first column of the last row. A failed query gives the empty text, which equals
// neither "ok" nor "0", so isSound takes a failure for damage.
std::string answerOf(sqlite3* store, const char* question) {
    std::string answer;
    const auto take = [](void* answer, int, char** values, char**) {
        *static_cast<std::string*>(answer) = values[0] ? values[0] : "";
        // Anything but 0 would end the query with an error.
        return 0;
    };
    const int code = sqlite3_exec(store, question, take, &answer, nullptr);
    return code == SQLITE_OK ? answer : "";
}

bool isSound(sqlite3* store) {
    // IS NOT treats null as a value, so a row whose sum is null is counted too; with <> the
    // comparison would be null and the row left out.
    constexpr const char* wrong = "SELECT count(*) FROM preferences WHERE sum IS NOT checksum(key, value)";
    // The first check looks at the structure of the pages, the second at the bytes in them. A
    // store without sums is judged by its structure alone, which lets a new, empty file pass.
    return answerOf(store, "PRAGMA quick_check(1)") == "ok" &&
           (!hasSums(store) || answerOf(store, wrong) == "0");
}

// Those values of one store into another that it hasn't. False when the store is damaged; then what stands
// behind a broken place is looked for range by range.
bool copyValues(sqlite3* from, sqlite3* to) {
    sqlite3_stmt *read = nullptr, *write = nullptr;
    // Rows with a wrong sum are passed over without making the result false; readStore learns of
    // them from isSound. The insert ignores keys that are there already, so the store copied first
    // wins.
    const std::string query = str("SELECT key, value FROM preferences WHERE key >= ?1 AND key < ?2",
                                  hasSums(from) ? " AND sum IS checksum(key, value)" : "", " ORDER BY key");
    const bool isReady =
        sqlite3_prepare_v2(from, query.c_str(), -1, &read, nullptr) == SQLITE_OK &&
        sqlite3_prepare_v2(to, "INSERT OR IGNORE INTO preferences VALUES (?1, ?2, checksum(?1, ?2))", -1,
                           &write, nullptr) == SQLITE_OK &&
        sqlite3_exec(to, "BEGIN", nullptr, nullptr, nullptr) == SQLITE_OK;
    bool isWhole = isReady;
    struct Range {
        std::string first;      // how its keys begin
        bool isFruitful = true; // a wider one held something that can be read
    };
    // The search begins with the empty prefix, which stands for the whole table.
    std::deque<Range> ranges{{}}; // the most promising first
    // Each broken range can bring 256 new ones, so the number of tries is bounded to let a badly
    // damaged store come to an end.
    for (int tries = 0; isReady && !ranges.empty() && tries < 10'000; ++tries) {
        const auto [first, isFruitful] = ranges.front();
        ranges.pop_front();
        // UTF-8 never holds the byte 0xFF, so for "ab" the keys that begin with "ab" lie between
        // "ab" and this end.
        const std::string end = first + std::string(16, '\xFF');
        bindText(read, 1, first);
        bindText(read, 2, end);
        int code = sqlite3_step(read);
        std::string last;
        for (bool isFirst = true; code == SQLITE_ROW; isFirst = false, code = sqlite3_step(read)) {
            const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(read, 0));
            const std::string key(text ? text : "", static_cast<size_t>(sqlite3_column_bytes(read, 0)));
            // Keys come in rising order unless the pages are damaged, and damaged pages could lead
            // round in a circle. Leaving here keeps the code at SQLITE_ROW, so the range counts as
            // broken below.
            if (!isFirst && key <= last) break; // no order any more
            last = key;
            // Binding the columns themselves carries each value over with its type, be it int,
            // float or text.
            sqlite3_bind_value(write, 1, sqlite3_column_value(read, 0));
            sqlite3_bind_value(write, 2, sqlite3_column_value(read, 1));
            // The step stands before isWhole, so later values are still written after one has
            // failed.
            isWhole = sqlite3_step(write) == SQLITE_DONE && isWhole;
            sqlite3_reset(write);
        }
        sqlite3_reset(read);
        if (code == SQLITE_DONE) continue;
        isWhole = false;
        // Reading stopped at a broken place, so the range is cut by the next byte of the key. If
        // "" breaks off among the keys with "m", the part "z" is looked up anew and may lead past
        // the damage. Keys read twice are ignored by the insert.
        for (int next = 0; next < 256; ++next) {
            Range part{first + static_cast<char>(next), !last.empty()};
            // Parts of a range that gave rows go to the front. Parts of one that gave none are
            // tried later, and only if the range around it gave some; after two empty levels the
            // search there ends.
            if (part.isFruitful)
                ranges.push_front(std::move(part));
            else if (isFruitful)
                ranges.push_back(std::move(part));
        }
    }
    sqlite3_finalize(read);
    sqlite3_finalize(write);
    // What was read is committed even when the store wasn't whole; only the answer tells the
    // difference.
    return isReady && sqlite3_exec(to, "COMMIT", nullptr, nullptr, nullptr) == SQLITE_OK && isWhole;
}

// Reads a store without changing it, also on a full disk or in a folder where nothing can be written.
bool readStore(const std::string& file, sqlite3* into) {
    // With its latest changes, if they can be reached.
    for (const bool isFixed : {false, true}) {
        // In such an address '%', '?' and '#' have a meaning of their own, so "a?b.db" has to
        // become "file:a%3fb.db".
        std::string address = "file:";
        for (const char c : file)
            if (c == '%' || c == '?' || c == '#')
                address += c == '%' ? "%25" : c == '?' ? "%3f" : "%23";
            else
                address += c;
        sqlite3* from = nullptr;
        // A store with a write-ahead log may need write access just to be read, hence the first
        // try. The second takes the file as immutable, without locks and without the log. Neither
        // creates a missing file.
        const int flags = SQLITE_OPEN_URI | (isFixed ? SQLITE_OPEN_READONLY : SQLITE_OPEN_READWRITE);
        // Exclusive locking, set before the first read, spares the shared memory file beside the
        // store. The count makes SQLite really read the file, which opening alone doesn't.
        const bool isOpen =
            open(address + (isFixed ? "?immutable=1" : ""), &from, flags) &&
            sqlite3_exec(from, "PRAGMA locking_mode = EXCLUSIVE; SELECT count(*) FROM sqlite_master", nullptr,
                         nullptr, nullptr) == SQLITE_OK;
        // Copying comes before the check, so a damaged store still gives what it can.
        const bool isWhole = isOpen && copyValues(from, into) && isSound(from);
        sqlite3_close(from);
        // Only a store that can't be opened gets the second try; a damaged one has already given
        // its values.
        if (isOpen) return isWhole;
    }
    return false;
}

}

struct Preferences::Store {
    sqlite3* handle = nullptr;
    sqlite3_stmt* statements[QueryCount] = {};
    // isFailing lasts until a save works and holds the log to one line. isTakenBack lasts until
    // the outermost group ends.
    bool isFailing = false, isTakenBack = false;
    int groups = 0;
    std::string file; // empty when this run keeps its changes for itself
    using Value = std::variant<std::monostate, int32_t, float, std::string>;
    using Values = std::map<std::string, Value, std::less<>>;
    // An empty value here means that the table has no such key, so asking again for a missing one
    // costs no query.
    Values known; // what was read or saved: some values are asked for every frame
    // What isn't saved yet: a group under way, or all that changes while the disk is full.
    struct Changes {
        bool isEmptied = false; // before the values
        Values values;          // none: removed
        bool isNothing() const { return !isEmptied && values.empty(); }
    } unsaved, beforeGroup;

    explicit Store(const std::string& path) : file(path) {
        // This has to come before open, which would create an empty store where the file is
        // missing.
        const bool isLost = !bringBackLost();
        if (!isLost && files::makeFolder(files::folderOf(file)) && open(file)) return;
        // The message and the code below belong to the handle, so both are taken before it is
        // closed.
        const std::string reason = isLost   ? "there is no room for the copy"
                                   : handle ? sqlite3_errmsg(handle)
                                            : "there is no such folder";
        // A store locked by another connection isn't broken, so it must not be moved aside.
        const bool isInUse = sqlite3_errcode(handle) == SQLITE_BUSY;
        close();
        open(":memory:");
        bool isWhole = true;
        // The store itself goes in first, and the copy fills in only the keys still missing. When
        // the store was read whole, the copy is left alone; otherwise values removed since then
        // would come back.
        if (isLost || (files::exists(file) && !(isWhole = readStore(file, handle))))
            readStore(file + ".copy", handle); // the rest
        if (!isInUse && files::exists(file) && replace()) return;
        logError(str("cannot write the saved values in ", file,
                     ": this run keeps its changes for itself: ", reason));
        file.clear();
    }
    ~Store() {
        save();
        // The copy is renewed only if this connection changed something or there is none. It
        // follows save, so that the last changes are in it.
        if (!file.empty() && (sqlite3_total_changes(handle) > 0 || !files::exists(file + ".copy")))
            keepCopy();
        close();
    }

    // A loss of power can leave an empty file, or none. False where there is a copy that can't take its
    // place.
    bool bringBackLost() const {
        if (files::size(file).value_or(0) > 0) return true;
        const auto copy = files::read(file + ".copy");
        if (!copy) return true;
        // A log left from the lost file must not be applied to the restored one.
        removeStore(file);
        if (!files::write(file, *copy)) return false;
        logError(str("the saved values in ", file, " were lost: the copy of the last clean end goes on"));
        return true;
    }

    // Begins the file anew with what is in memory. False where nothing can be written.
    bool replace() {
        // The store in memory steps aside, since open works on handle. Its statements go too, as
        // they belong to its connection and the slots are needed for the new one.
        sqlite3* const values = std::exchange(handle, nullptr);
        closeStatements();
        const std::string fresh = file + ".new", aside = str(file, ".broken-", uniqueTicks());
        removeStore(fresh);
        const bool isWritten = open(fresh) && copyValues(values, handle);
        // Closing the last connection folds the log into the main file, so moving that one file
        // below is enough.
        close();
        if (isWritten) {
            logError(str("the saved values in ", file, " are damaged: kept as ", files::nameOf(aside),
                         ", what could be read goes on"));
            // The log and its index move along with their store; left behind, they would be taken
            // for those of the new file.
            for (const char* part : {"", "-wal", "-shm"})
                if (files::exists(file + part)) files::move(file + part, aside + part);
            files::move(fresh, file);
        } else {
            removeStore(fresh);
        }
        if (isWritten && open(file)) {
            sqlite3_close(values);
            return true;
        }
        // Back to the store in memory, whose statements were closed above and have to be prepared
        // again.
        close();
        handle = values;
        prepare();
        return false;
    }

    static void removeStore(const std::string& file) {
        for (const char* part : {"", "-wal", "-shm"}) files::remove(file + part);
    }

    void keepCopy() {
        // A damaged store must not take the place of a good copy.
        if (!isSound(handle)) return;
        const std::string fresh = file + ".copy.new";
        // VACUUM INTO refuses a target that already holds something. Writing under another name
        // leaves the old copy in place until the new one is complete.
        files::remove(fresh);
        sqlite3_stmt* statement = nullptr;
        if (sqlite3_prepare_v2(handle, "VACUUM INTO ?1", -1, &statement, nullptr) != SQLITE_OK) return;
        bindText(statement, 1, fresh);
        const bool isKept = sqlite3_step(statement) == SQLITE_DONE;
        sqlite3_finalize(statement);
        if (isKept)
            files::move(fresh, file + ".copy");
        else
            files::remove(fresh);
    }

    bool open(const std::string& path) {
        // The order matters. Soundness is checked before anything is created or changed, old
        // tables get their sums in one transaction, and the statements come last because they name
        // the sum column. The value column has no type, so ints, floats and texts stay what they
        // are. SQLite may quietly open a file read-only, hence the question near the end. After a
        // failure the handle stays open for its error message.
        return engine::open(path, &handle, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE) &&
               sqlite3_busy_timeout(handle, 1000) == SQLITE_OK && run("PRAGMA journal_mode = WAL") &&
               run("PRAGMA synchronous = NORMAL") && isSound(handle) &&
               run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value, sum) WITHOUT "
                   "ROWID") &&
               (hasSums(handle) || run("BEGIN; ALTER TABLE preferences ADD COLUMN sum; "
                                       "UPDATE preferences SET sum = checksum(key, value); COMMIT")) &&
               sqlite3_db_readonly(handle, "main") == 0 && prepare();
    }
    bool prepare() {
        for (int i = 0; i < QueryCount; ++i)
            if (sqlite3_prepare_v3(handle, queries[i], -1, SQLITE_PREPARE_PERSISTENT, &statements[i],
                                   nullptr) != SQLITE_OK)
                return false;
        return true;
    }

    void close() {
        // SQLite refuses to close a connection that still has statements.
        closeStatements();
        sqlite3_close(handle);
        handle = nullptr;
    }
    void closeStatements() {
        for (sqlite3_stmt*& statement : statements) {
            sqlite3_finalize(statement);
            statement = nullptr;
        }
    }

    bool run(const char* command) {
        return sqlite3_exec(handle, command, nullptr, nullptr, nullptr) == SQLITE_OK;
    }

    Value read(std::string_view key) {
        // An empty value found here is a removal not yet saved, and it hides what known and the
        // table still hold.
        if (const auto found = unsaved.values.find(key); found != unsaved.values.end()) return found->second;
        // After removeAll only what was set since then counts, until the emptying is saved.
        if (unsaved.isEmptied) return {};
        if (const auto found = known.find(key); found != known.end()) return found->second;
        sqlite3_stmt* const row = statements[Read];
        if (!row) return {};
        Value value;
        bindText(row, 1, key);
        const int code = sqlite3_step(row);
        if (code == SQLITE_ROW) {
            const int type = sqlite3_column_type(row, 0);
            if (type == SQLITE_INTEGER) value = sqlite3_column_int(row, 0);
            if (type == SQLITE_FLOAT) value = static_cast<float>(sqlite3_column_double(row, 0));
            if (type == SQLITE_TEXT) {
                const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(row, 0));
                value = std::string(text, static_cast<size_t>(sqlite3_column_bytes(row, 0)));
            }
        }
        // A missing key is remembered as well, but an error isn't, so the next read asks the table
        // again.
        if (code == SQLITE_ROW || code == SQLITE_DONE)
            known.emplace(key, value);
        else
            complain();
        sqlite3_reset(row);
        return value;
    }
    template <class T> T read(std::string_view key, T otherwise) {
        Value value = read(key);
        T* const same = std::get_if<T>(&value);
        // A missing key and a value of another type both give no pointer: an int 5 read as float
        // gives the default.
        return same ? std::move(*same) : std::move(otherwise);
    }

    void set(std::string_view key, Value value) {
        unsaved.values.insert_or_assign(std::string(key), std::move(value));
        if (groups == 0) save();
    }

    // What can't be saved now is tried again with the next change.
    void save() {
        if (unsaved.isNothing()) return;
        // A single statement is a transaction by itself and needs no BEGIN and COMMIT around it.
        const bool isOne = !unsaved.isEmptied && unsaved.values.size() == 1;
        // IMMEDIATE takes the write lock at the start, so a busy store shows before anything is
        // written.
        bool isSaved = isOne || run("BEGIN IMMEDIATE");
        if (unsaved.isEmptied) isSaved = isSaved && write(EraseAll, {}, {});
        for (auto value = unsaved.values.begin(); isSaved && value != unsaved.values.end(); ++value)
            isSaved = write(value->second.index() == 0 ? Erase : Write, value->first, value->second);
        isSaved = isSaved && (isOne || run("COMMIT"));
        if (!isSaved) {
            // The message is logged before ROLLBACK, which would replace it.
            complain();
            // SQLite ends the transaction by itself after some errors, such as a full disk; then
            // there is nothing to roll back.
            if (sqlite3_get_autocommit(handle) == 0) run("ROLLBACK");
            return;
        }
        isFailing = false;
        // The known values follow the table, so they change only once the save has worked. Removed
        // keys enter as empty values.
        if (unsaved.isEmptied) known.clear();
        for (auto& [key, value] : unsaved.values) known.insert_or_assign(key, std::move(value));
        unsaved = {};
    }
    bool write(Query query, std::string_view key, const Value& value) {
        sqlite3_stmt* const statement = statements[query];
        if (!statement) return false;
        if (query != EraseAll) bindText(statement, 1, key);
        // An empty value matches none of these types and binds nothing; the erasing queries have
        // no second parameter.
        if (const auto* number = std::get_if<int32_t>(&value)) sqlite3_bind_int(statement, 2, *number);
        if (const auto* number = std::get_if<float>(&value)) sqlite3_bind_double(statement, 2, *number);
        if (const auto* text = std::get_if<std::string>(&value)) bindText(statement, 2, *text);
        const bool isWritten = sqlite3_step(statement) == SQLITE_DONE;
        sqlite3_reset(statement);
        return isWritten;
    }
    // One line for a row of failures: some values are written every frame.
    void complain() {
        if (!std::exchange(isFailing, true))
            logError(str("cannot use the saved values now, what changes is saved as soon as it can be: ",
                         sqlite3_errmsg(handle)));
    }
};

Preferences::Preferences(const std::string& file) : store_(std::make_unique<Store>(file)) {}
Preferences::~Preferences() = default;

Preferences::Group::Group(Preferences& preferences)
    : store_(*preferences.store_), errors_(std::uncaught_exceptions()) {
    // Changes may already be waiting from a save that failed. The outermost group remembers them,
    // so taking the group back doesn't lose them.
    if (store_.groups++ == 0) store_.beforeGroup = store_.unsaved;
}

// Who throws halfway takes all back.
Preferences::Group::~Group() {
    // Comparing counts, not asking whether an error is under way, keeps a group begun during
    // unwinding from being taken back. One inner group that ends by an error takes back the whole.
    store_.isTakenBack |= std::uncaught_exceptions() > errors_;
    if (--store_.groups > 0) return;
    if (std::exchange(store_.isTakenBack, false)) store_.unsaved = std::move(store_.beforeGroup);
    store_.save();
}

int32_t Preferences::getInt(std::string_view key, int32_t otherwise) const {
    return store_->read(key, otherwise);
}

float Preferences::getFloat(std::string_view key, float otherwise) const {
    return store_->read(key, otherwise);
}

std::string Preferences::getText(std::string_view key, std::string_view otherwise) const {
    return store_->read(key, std::string(otherwise));
}

void Preferences::setInt(std::string_view key, int32_t value) {
    store_->set(key, value);
}

void Preferences::setFloat(std::string_view key, float value) {
    store_->set(key, value);
}

void Preferences::setText(std::string_view key, std::string_view value) {
    store_->set(key, std::string(value));
}

bool Preferences::has(std::string_view key) const {
    return store_->read(key).index() != 0;
}

void Preferences::remove(std::string_view key) {
    store_->set(key, {});
}

void Preferences::removeAll() {
    // Earlier unsaved changes are dropped, as the emptying would undo them. In a group, removeAll
    // followed by setInt("a", 1) is saved as deleting everything and then writing "a".
    store_->unsaved = {true, {}};
    if (store_->groups == 0) store_->save();
}

void Preferences::flush() {
    if (store_->groups == 0) store_->save();
    // With synchronous NORMAL, commits reach the log without being forced to the disk; the
    // checkpoint forces them into the database. PASSIVE waits for no other connection. Changes of
    // a group still under way are not included.
    sqlite3_wal_checkpoint_v2(store_->handle, nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr);
}

Preferences& preferences() {
    // Made at the first call and destroyed at the program's normal end, which is when the last
    // save and the copy happen.
    static Preferences store(files::persistentFolder() + "/preferences.db");
    return store;
}

}
