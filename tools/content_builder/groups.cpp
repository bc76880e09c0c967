#include <algorithm>
#include <fstream>
#include <iterator>

#include "content_builder/build.h"
#include "data/content_groups.h"
#include "engine/assets/delivery.h"

// Content groups go as they are, but for the sheets of figures: their XML and their picture become
// one file, so that both arrive together.

namespace fs = std::filesystem;

namespace {
constexpr const char* kSheets = "XmlAnim_";

std::vector<uint8_t> read(const fs::path& file) {
  std::ifstream in(file, std::ios::binary);
  if (!in) throw ContentError(file.string() + " is missing");
  return {std::istreambuf_iterator<char>(in), {}};
}

void packSheet(Build& build, const fs::path& xml, const std::string& folder) {
  const fs::path picture = fs::path(xml).replace_extension(".png");
  const std::string product = folder + "/" + xml.stem().string() + ".sheet";
  build.product({product}, {xml, picture}, [&] {
    std::vector<uint8_t> sheet = read(xml);
    sheet.push_back(0);
    std::ranges::copy(read(picture), std::back_inserter(sheet));
    build.write(product, sheet);
  });
}

// What the delivery knows a group by; its version follows from the finished files.
void nameBundle(Build& build, const std::string& label, const std::string& name) {
  const fs::path folder = build.output() / "groups" / label;
  build.clean("groups/" + label + "/");
  const std::string product = "groups/" + label + ".bundle";
  build.product({product}, build.files(fs::absolute(folder)), [&] {
    const std::string bundle = Delivery::bundleName(folder, name);
    build.write(product, {reinterpret_cast<const uint8_t*>(bundle.data()), bundle.size()});
  });
}
}  // namespace

void buildGroups(Build& build) {
  for (const fs::path& file : build.files("groups")) {
    const fs::path place = file.lexically_relative(build.source());
    if (!place.parent_path().filename().string().starts_with(kSheets))
      build.copy(file, place.generic_string());
    else if (file.extension() == ".xml")
      packSheet(build, file, place.parent_path().generic_string());
  }
  for (int i = 0; i < AA_SizeList::DATA_LENGTH; ++i)
    if (fs::exists(build.output() / "groups" / AA_SizeList::LABEL_LIST[i]))
      nameBundle(build, AA_SizeList::LABEL_LIST[i], AA_SizeList::CACHE_LIST[i]);
}
