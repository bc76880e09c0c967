// Turns the sheet of interface texts into the list that the game compiles in:
//   NAME(UTIL_OK_ID, 48)
//   TEXT(48, "OK", "OK")
#include <fstream>
#include <iostream>
#include <set>
#include <sstream>
#include <string>
#include <vector>

namespace {
std::string quoted(const std::string& text) {
  std::string result = "\"";
  for (size_t i = 0; i < text.size(); ++i) {
    char c = text[i];
    if (c == '"' || (c == '\\' && text.compare(i, 2, "\\n") != 0)) result += '\\';
    result += c;
  }
  return result + '"';
}
}  // namespace

int main(int argc, char** argv) {
  if (argc != 3) {
    std::cerr << "usage: text_table SHEET.tsv LIST.inc\n";
    return 2;
  }
  std::ifstream sheet(argv[1]);
  std::ostringstream list;
  std::set<std::string> names;
  std::string line;
  int number = 1, id = 0;
  auto fail = [&](const std::string& why) {
    std::cerr << argv[1] << ':' << number << ": " << why << '\n';
    return 1;
  };

  // Some editors begin a file with a mark, or end its lines in their own way.
  auto next = [&] {
    if (!std::getline(sheet, line)) return false;
    if (line.ends_with('\r')) line.pop_back();
    return true;
  };
  next();
  if (line.starts_with("\xEF\xBB\xBF")) line.erase(0, 3);
  if (line != "id\tname\tjp\ten") return fail("expected the columns id, name, jp, en");
  for (; next(); ++id) {
    ++number;
    std::vector<std::string> cells(1);
    for (char c : line) {
      if (c == '\t') {
        cells.emplace_back();
      } else {
        cells.back() += c;
      }
    }
    if (cells.size() != 4) return fail("expected 4 cells");
    // The texts are looked up by position.
    if (cells[0] != std::to_string(id)) return fail("expected id " + std::to_string(id));
    if (!cells[1].empty()) {
      if (!names.insert(cells[1]).second) return fail(cells[1] + " is there twice");
      list << "NAME(" << cells[1] << ", " << id << ")\n";
    }
    list << "TEXT(" << id << ", " << quoted(cells[2]) << ", " << quoted(cells[3]) << ")\n";
  }

  std::ofstream out(argv[2]);
  out << list.str();
  out.close();
  return out ? 0 : fail("can't write " + std::string(argv[2]));
}
