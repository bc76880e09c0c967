#pragma once
#include <algorithm>
#include <array>
#include <concepts>
#include <cstdint>
#include <limits>
#include <string>
#include <utility>
#include <vector>

// The master tables. A table is a struct for its rows, which lists its fields once, in the order in
// which the data holds them, and one line in MasterTables:
//
//   struct WarpRow {
//     int16_t map, x, y;
//     bool loop;
//     std::string name;
//     void fields(RowFields& f) { f("map", map, -1)("x", x)("y", y)("loop", loop)("name", name); }
//   };
//   Table<WarpRow> m_warp{all, {521, "WARP", Keyed}};
//
// The game's reader and the content builder both go by that list: the type of a member decides how
// it is stored (int16_t, int32_t, uint8_t, uint16_t, bool or the number of a text), its name is the
// column's name in content/tables/warp.tsv. Accessors then read m_warp[id].x, whatever the id.

template <class T, size_t N>
class Slots;

// Visits the fields of a row: reads them from a script or takes them from a sheet.
class RowFields {
 public:
  virtual ~RowFields() = default;

  // Says which list the next field takes its values from, as f.in("skill")("skl", skl, -1): the
  // sheet or set of that name. A list may belong to one owner, as the places to their map.
  RowFields& in(const char* set, int owner = -1) {
    from_ = {set, owner};
    return *this;
  }
  // Says what the next field can be where its type allows more, as f.within(1)("hp", hp).
  RowFields& within(int min, int max = std::numeric_limits<int>::max()) {
    bounds_ = {min, max};
    return *this;
  }

  // An empty cell of the sheet stands for `blank`.
  template <std::integral T>
  RowFields& operator()(const char* column, T& value, int blank = 0) {
    using Limits = std::numeric_limits<T>;
    const Bounds bounds = std::exchange(bounds_, {});
    int read = number({column, sizeof(T), Limits::is_signed,
                       std::max(bounds.min, static_cast<int>(Limits::min())),
                       std::min(bounds.max, static_cast<int>(Limits::max())), blank});
    if constexpr (std::same_as<T, bool>) {
      value = read == 1;
    } else {
      value = static_cast<T>(read);
    }
    return *this;
  }
  // Numbered columns: "psv0", "psv1", or "eff0_type" for sub-rows, whose fields have blanks of
  // their own.
  template <class T, size_t N>
  RowFields& operator()(const char* column, Slots<T, N>& slots, int blank = 0);
  // The same with a name for each slot: "hp", "at", or "hp_mul".
  template <class T, size_t N>
  RowFields& operator()(const char* const (&columns)[N], Slots<T, N>& slots, int blank = 0);

  // A text that players read: the sheet has it in the columns name_jp and name_en.
  RowFields& operator()(const char* column, std::string& value) {
    value = text(column, true);
    return *this;
  }
  // A name of a file, script or picture: the same in every language.
  RowFields& same(const char* column, std::string& value) {
    value = text(column, false);
    return *this;
  }
  // Stored, but without a meaning and a column.
  template <std::integral T>
  RowFields& reserved() {
    number({nullptr, sizeof(T), false, 0, 0, 0});
    return *this;
  }

 protected:
  struct Number {
    const char* column;
    int bytes;
    bool isSigned;
    int min, max;
    int blank;
  };
  struct From {
    const char* set = nullptr;
    int owner = -1;
  };
  From takeFrom() { return std::exchange(from_, {}); }
  virtual int number(const Number& field) = 0;
  virtual std::string text(const char* column, bool translated) = 0;
  // The fields in between belong to a slot, which is numbered or, with -1, has a name of its own.
  virtual void enterSlot(const char*, int) {}
  virtual void leaveSlot() {}

 private:
  struct Bounds {
    int min = std::numeric_limits<int>::min(), max = std::numeric_limits<int>::max();
  };
  template <class T>
  void slot(const char* column, int index, T& value, int blank, From from, Bounds bounds) {
    from_ = from;
    bounds_ = bounds;
    enterSlot(column, index);
    if constexpr (std::integral<T>) {
      (*this)("", value, blank);
    } else {
      value.fields(*this);
    }
    leaveSlot();
  }

  From from_;
  Bounds bounds_;
};

// For those who look fields up by the names of their columns.
class NamedRowFields : public RowFields {
 protected:
  // The full name of the column that is visited: "eff1_val0".
  std::string fullName(const std::string& column) const;

 private:
  void enterSlot(const char* column, int index) final;
  void leaveSlot() final { slots_.pop_back(); }
  std::vector<std::string> slots_;
};

// Repeated values or sub-rows of a row. Outside reads as an empty one.
template <class T, size_t N>
class Slots {
 public:
  const T& operator[](int slot) const {
    static const T kNone{};
    return slot >= 0 && static_cast<size_t>(slot) < N ? all[slot] : kNone;
  }
  std::array<T, N> all;
};

template <class T, size_t N>
RowFields& RowFields::operator()(const char* column, Slots<T, N>& slots, int blank) {
  const From from = from_;
  const Bounds bounds = std::exchange(bounds_, {});
  for (size_t i = 0; i < N; ++i)
    slot(column, static_cast<int>(i), slots.all[i], blank, from, bounds);
  return *this;
}
template <class T, size_t N>
RowFields& RowFields::operator()(const char* const (&columns)[N], Slots<T, N>& slots, int blank) {
  const From from = from_;
  const Bounds bounds = std::exchange(bounds_, {});
  for (size_t i = 0; i < N; ++i) slot(columns[i], -1, slots.all[i], blank, from, bounds);
  return *this;
}

// The operands of the running script.
class TableSource {
 public:
  virtual ~TableSource() = default;
  virtual int ReadEvent(int bytes) = 0;  // unsigned, the highest byte first
  virtual std::string ReadEvent_String() = 0;
};

// How the rows of a table follow each other.
struct RowForm {
  enum class Lead { Key, Field, Ignored, None };
  Lead lead;             // what the word in front of a row is: its row, its first field, nothing
  int end;               // the word that ends the rows where there is one in front of each
  bool count = true;     // the number of rows comes first
  bool endWord = false;  // a word to skip after the last row
};
constexpr RowForm Keyed{RowForm::Lead::Key, 0xFFFF};
constexpr RowForm Listed{RowForm::Lead::Field, 0xFFFF};
constexpr RowForm Marked{RowForm::Lead::Ignored, 0xFFFF};
constexpr RowForm ListedSection{RowForm::Lead::Field, 0xD8F1};
constexpr RowForm MarkedSection{RowForm::Lead::Ignored, 0xD8F1};
constexpr RowForm Counted{RowForm::Lead::None, 0, true, true};
constexpr RowForm CountedPart{RowForm::Lead::None, 0, true, false};  // another table follows
constexpr RowForm Single{RowForm::Lead::None, 0, false, false};      // one row

class TableBase {
 public:
  struct Place {
    int opcode;        // the instruction that loads it; tables that share one follow each other
    const char* name;  // its sheet
    RowForm form;
    const char* eventer = name;  // the script that carries it
    int firstKey = 0;            // the key of row 0
  };

  TableBase(std::vector<TableBase*>& all, const Place& place) : place(place) {
    all.push_back(this);
  }
  TableBase(const TableBase&) = delete;
  virtual ~TableBase() = default;

  // Replaces the rows by those that the script holds. Throws std::runtime_error when they don't fit
  // the table; the old rows stay then.
  void Load(TableSource& source);
  // Passes an empty row, as the builder needs it.
  virtual void visitRow(RowFields& fields) const = 0;
  virtual int len() const = 0;

  const Place place;

 protected:
  virtual void start(int rows) = 0;
  virtual void readRow(int row, int key, RowFields& fields) = 0;
  virtual void finish() = 0;
};

template <class Row>
class Table : public TableBase {
 public:
  Table(std::vector<TableBase*>& all, const Place& place, const Row& fresh = Row());
  ~Table() override;

  // Outside the table reads as an empty row: 0, false and no text.
  const Row& operator[](int row) const {
    static const Row kNone{};
    return row >= 0 && row < len() ? rows_[row] : kNone;
  }
  int len() const override { return static_cast<int>(rows_.size()); }
  auto begin() const { return rows_.begin(); }
  auto end() const { return rows_.end(); }

  void visitRow(RowFields& fields) const override {
    Row row = fresh_;
    row.fields(fields);
  }

 private:
  void start(int rows) override { loading_.assign(rows, fresh_); }
  void readRow(int row, int key, RowFields& fields) override {
    // The key of a keyed row is kept where the row has a member for it.
    if constexpr (requires(Row & r) { r.id; }) {
      if (place.form.lead == RowForm::Lead::Key) loading_[row].id = key;
    }
    loading_[row].fields(fields);
  }
  void finish() override {
    // Tables that order their rows after loading do so here.
    if constexpr (requires { Row::arrange(loading_); }) Row::arrange(loading_);
    rows_ = std::move(loading_);
    loading_.clear();
  }

  Row fresh_;
  std::vector<Row> rows_, loading_;
};

template <class Row>
Table<Row>::Table(std::vector<TableBase*>& all, const Place& place, const Row& fresh)
    : TableBase(all, place), fresh_(fresh) {}
template <class Row>
Table<Row>::~Table() = default;
