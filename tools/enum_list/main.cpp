// Lists the names of coded values as their headers have them, so that nobody writes them twice:
//   NAME(eSkl_Type, Heal)
#include <fstream>
#include <iostream>
#include <regex>
#include <sstream>
#include <string>

int main(int argc, char** argv) {
  if (argc < 3) {
    std::cerr << "usage: enum_list LIST.inc HEADER...\n";
    return 2;
  }
  std::ostringstream list;
  const std::regex comment("//[^\n]*"),
      coded(R"(\nstruct (\w+) \{\s*enum Value : int \{([^}]*)\})"),
      name(R"((\w+)\s*(=[^,]*)?(,|$))");
  for (int i = 2; i < argc; ++i) {
    std::ostringstream text;
    // Inserting nothing sets the stream's failbit, so an empty header is refused just like a
    // missing one.
    if (!(text << std::ifstream(argv[i]).rdbuf())) {
      std::cerr << argv[i] << " can't be read\n";
      return 1;
    }
    // Comments go first, as a closing brace or a comma in one would end the list early or split a
    // value.
    const std::string code = std::regex_replace(text.str(), comment, "");
    for (std::sregex_iterator set(code.begin(), code.end(), coded), end; set != end; ++set) {
      const std::string values = (*set)[2];
      for (std::sregex_iterator value(values.begin(), values.end(), name); value != end; ++value)
        list << "NAME(" << (*set)[1] << ", " << (*value)[1] << ")\n";
    }
  }
  // Written only now, so a header that can't be read leaves the old list as it was.
  std::ofstream out(argv[1]);
  out << list.str();
  // Closing flushes, so a failed write shows in the exit code too.
  out.close();
  return out ? 0 : 1;
}
