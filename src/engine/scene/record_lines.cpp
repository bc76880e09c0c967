/*
 * Parses the XML under an empty file name and asks each matching child of the root for its line.
 */
#include "engine/scene/record_lines.h"

#include "engine/scene/layout_file.h"

std::vector<int> recordLines(std::span<const uint8_t> xml, const std::string& name) {
  const auto file = LayoutFile::parse("", xml);
  std::vector<int> lines;
  for (const auto record : file->xml.document_element().children(name.c_str()))
    lines.push_back(file->lineOf(record));
  return lines;
}
