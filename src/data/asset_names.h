#pragma once
#include <string>
#include <vector>

// Tables that lead from the number of an asset to its names. Outside a table there is no name.
class AssetNameTable {
 public:
  AssetNameTable(const char* prefix, const char* list);
  int GetLength() const { return static_cast<int>(names_.size()); }
  std::string GetDataName(int index) const;
  std::string GetFileName(int index) const;
  std::string GetResPath(int index) const;

 private:
  const char* prefix_;  // of the key; none for music and sounds
  std::vector<std::string> names_;
};

template <const AssetNameTable& table>
struct AssetNames {
  static constexpr int None = -1;
  static int GetLength() { return table.GetLength(); }
  static std::string GetDataName(int index) { return table.GetDataName(index); }
  // The key under which it is loaded.
  static std::string GetFileName(int index) { return table.GetFileName(index); }
  // Whether it is built into the application, and where.
  static bool CheckRes(int index) { return !table.GetResPath(index).empty(); }
  static std::string GetResPath(int index) { return table.GetResPath(index); }
};

extern const AssetNameTable kBgmNames, kSeNames, kEff_Names, kEffEnemy_Names, kEffTitle_Names,
    kTexture_Names, kXmlAnim_4_Names, kXmlAnim_8_Names, kXmlAnim_Other_Names;

using BgmNames = AssetNames<kBgmNames>;
using SeNames = AssetNames<kSeNames>;
using Eff_Names = AssetNames<kEff_Names>;
using EffEnemy_Names = AssetNames<kEffEnemy_Names>;
using EffTitle_Names = AssetNames<kEffTitle_Names>;
using Texture_Names = AssetNames<kTexture_Names>;
using XmlAnim_4_Names = AssetNames<kXmlAnim_4_Names>;
using XmlAnim_8_Names = AssetNames<kXmlAnim_8_Names>;
using XmlAnim_Other_Names = AssetNames<kXmlAnim_Other_Names>;
