#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/assets/assets.h"
#include "engine/assets/picture.h"

// A program of the graphics device: the resource "shaders/<name>", a GLSL file that fills `result`
// (see material.cpp for what it is given) and may begin with a "#vertex" section of its own,
// followed by "#fragment". Keywords become defines; each set of them is a program of its own.
class Shader final : public Asset {
 public:
  static constexpr const char* kExtensions = "glsl";
  static std::unique_ptr<Shader> decode(const std::string& name, std::span<const uint8_t> bytes);
  static std::unique_ptr<Shader> standIn(const std::string& name);  // draws plainly
  ~Shader() override;

  using Keywords = std::set<std::string>;
  // Makes the program ahead of its first use. False when it was there already.
  bool prepare(const Keywords& keywords = {});

  struct Program {
    uint32_t number = 0;
    std::map<std::string, int> places;  // of the values that it takes
    int place(const std::string& value) const;
  };
  const Program& program(const Keywords& keywords);

 private:
  std::string vertex_, fragment_;
  std::map<Keywords, Program> programs_;
};

// How something is drawn: a shader with named values. "_MainTex" is the picture of what is drawn
// when the material has none of its own. A layout names a material by its shader, "shaders/gray",
// and shares it with all who do the same. Materials belong to the asset store: they go when nobody
// refers to them any more, or at Assets::destroy.
class Material final : public Asset {
 public:
  static constexpr const char* kExtensions = Shader::kExtensions;
  static std::unique_ptr<Material> decode(const std::string& name, std::span<const uint8_t> bytes);
  static std::unique_ptr<Material> standIn(const std::string& name);
  static Material& create(const std::string& shader, const std::string& name = "");
  static Material& create(Shader& shader, const std::string& name = "");
  Material& copy() const;

  Shader& shader() const { return *shader_; }
  void setFloat(const std::string& property, float value);
  void setVector(const std::string& property, Vec4 value);
  void setColor(const std::string& property, Color value);
  void setTexture(const std::string& property, Texture* value);
  float getFloat(const std::string& property) const;
  Vec4 getVector(const std::string& property) const;
  void setKeyword(const std::string& keyword, bool on);
  bool hasKeyword(const std::string& keyword) const { return keywords_.contains(keyword); }

  struct Value {
    std::string property;
    Vec4 value;
    int count = 0;  // components; 0 for a texture
    Ref<Texture> texture;
  };
  const std::vector<Value>& values() const { return values_; }
  const Shader::Keywords& keywords() const { return keywords_; }

 private:
  Value& change(const std::string& property, int count);
  const Value* find(const std::string& property) const;
  Ref<Shader> shader_;
  std::vector<Value> values_;
  Shader::Keywords keywords_;
};
