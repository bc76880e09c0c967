// Turns the sheet of interface texts into the two lists that the game compiles in:
//   NAME(UTIL_OK_ID, 48)
//   TEXT(48, "OK", "OK")
// Half of the game includes the names, which rarely change; their file stays as it is then.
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

bool writeIfChanged(const std::string& path, const std::string& text) {
  std::ostringstream before;
  before << std::ifstream(path).rdbuf();
  if (before.str() == text) return true;
  std::ofstream out(path);
  out << text;
  out.close();
  return !out.fail();
}
}  // namespace

int main(int argc, char** argv) {
  if (argc != 4) {
    std::cerr << "usage: text_table SHEET.tsv NAMES.inc TEXTS.inc\n";
    return 2;
  }
  std::ifstream sheet(argv[1]);
  std::ostringstream names, texts;
  std::set<std::string> known;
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
      if (!known.insert(cells[1]).second) return fail(cells[1] + " is there twice");
      names << "NAME(" << cells[1] << ", " << id << ")\n";
    }
    texts << "TEXT(" << id << ", " << quoted(cells[2]) << ", " << quoted(cells[3]) << ")\n";
  }

  if (!writeIfChanged(argv[2], names.str())) return fail("can't write " + std::string(argv[2]));
  if (!writeIfChanged(argv[3], texts.str())) return fail("can't write " + std::string(argv[3]));
  return 0;
}
