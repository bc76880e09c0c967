/*
 * Builds GLSL programs and holds the named values that materials give them. `Shader::decode` only
 * splits and prefixes the text; compiling waits for `prepare` or the first `program` call with a
 * set of keywords, and needs a current GL context. A program that fails is reported and replaced
 * by the plain one. A material refers to its shader and keeps its own values and keywords, so many
 * can share one shader.
 */
#include "engine/draw/material.h"

#include <GLES3/gl3.h>

#include "engine/base/file_fault.h"

namespace {
// View turns world places into the picture's.
constexpr const char* kVertex = R"(
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 coordinate;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 overlay;
uniform vec4 View;
out vec2 uv;
out vec4 tint;
out vec3 added;
void main() {
  gl_Position = vec4(position * View.xy + View.zw, 0.0, 1.0);
  uv = coordinate;
  tint = color;
  added = overlay.rgb;
}
)";

// What every fragment section is given. Pictures and `result` hold colours multiplied by their
// opacity.
constexpr const char* kFragment = R"(
precision highp float;
in vec2 uv;
in vec4 tint;
in vec3 added;
out vec4 result;
uniform sampler2D _MainTex;
uniform vec2 TargetSize;      // pixels
uniform float PixelsPerUnit;  // of the world
uniform float Seconds;
vec4 picture(vec2 at) {
  vec4 c = texture(_MainTex, at);
  return vec4(c.rgb * tint.rgb + added * c.a, c.a) * vec4(vec3(tint.a), tint.a);
}
float lightness(vec3 color) { return dot(color, vec3(0.299, 0.587, 0.114)); }
)";

constexpr const char* kPlain = "void main() { result = picture(uv); }\n";

// Returns 0 on failure, which GL never gives to a shader, with the driver's message in `error`.
uint32_t compile(GLenum kind, const std::string& source, std::string& error) {
  uint32_t shader = glCreateShader(kind);
  const char* text = source.c_str();
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  int ok = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &ok);
  if (ok) return shader;
  char message[1024] = "";
  glGetShaderInfoLog(shader, sizeof message, nullptr, message);
  error = message;
  glDeleteShader(shader);
  return 0;
}

uint32_t link(const std::string& vertex, const std::string& fragment, std::string& error) {
  // Both are compiled even if the first fails; when both do, the fragment shader's message is the
  // one that remains.
  uint32_t parts[] = {compile(GL_VERTEX_SHADER, vertex, error),
                      compile(GL_FRAGMENT_SHADER, fragment, error)};
  uint32_t program = 0;
  if (parts[0] && parts[1]) {
    program = glCreateProgram();
    for (uint32_t part : parts) glAttachShader(program, part);
    glLinkProgram(program);
    int ok = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &ok);
    if (!ok) {
      error = "its parts don't fit together";
      glDeleteProgram(program);
      program = 0;
    }
  }
  // A linked program keeps its attached shaders until it is deleted itself, and GL ignores a 0
  // here.
  for (uint32_t part : parts) glDeleteShader(part);
  return program;
}

// The driver begins with "0:12(3)" where it knows the line; what it adds follows from the first.
void report(const std::string& shader, const std::string& error) {
  const size_t place = error.find("0:"), begin = place == error.npos ? 0 : place;
  const int line = place == error.npos ? 1 : std::atoi(&error[place + 2]);
  FileFault(shader + ".glsl", line, error.substr(begin, error.find('\n', begin) - begin)).report();
}

// Lists only the uniforms in use: one that the compiler dropped is missing, and `place` answers -1
// for it, which the glUniform calls ignore.
void readPlaces(Shader::Program& program) {
  int count = 0;
  glGetProgramiv(program.number, GL_ACTIVE_UNIFORMS, &count);
  for (int i = 0; i < count; ++i) {
    char name[128];
    int size;
    GLenum type;
    glGetActiveUniform(program.number, static_cast<GLuint>(i), sizeof name, nullptr, &size, &type,
                       name);
    program.places[name] = glGetUniformLocation(program.number, name);
  }
}
}  // namespace

std::unique_ptr<Shader> Shader::decode(const std::string&, std::span<const uint8_t> bytes) {
  auto shader = std::make_unique<Shader>();
  std::string text(bytes.begin(), bytes.end());
  const std::string vertexMark = "#vertex\n", fragmentMark = "#fragment\n";
  // The driver's messages name the lines of the file.
  auto numbered = [&](size_t from, size_t length) {
    const auto line = 1 + std::count(text.begin(), text.begin() + static_cast<long>(from), '\n');
    return fmt::format("#line {}\n", line) + text.substr(from, length);
  };
  // Both marks must be there, vertex first; otherwise the whole text is the fragment section. A
  // vertex section of its own gets none of `kVertex`, so it has to declare its inputs and `View`
  // itself, and the outputs that `kFragment` reads.
  if (size_t v = text.find(vertexMark), f = text.find(fragmentMark);
      v != std::string::npos && f != std::string::npos && v < f) {
    const size_t vertex = v + vertexMark.size();
    shader->vertex_ = numbered(vertex, f - vertex);
    shader->fragment_ = kFragment + numbered(f + fragmentMark.size(), text.npos);
  } else {
    shader->vertex_ = kVertex;
    shader->fragment_ = kFragment + numbered(0, text.npos);
  }
  return shader;
}

std::unique_ptr<Shader> Shader::standIn(const std::string& name) {
  const std::string_view text = kPlain;
  return decode(name, {reinterpret_cast<const uint8_t*>(text.data()), text.size()});
}

Shader::~Shader() {
  for (auto& [keywords, program] : programs_) glDeleteProgram(program.number);
}

bool Shader::prepare(const Keywords& keywords) {
  if (programs_.contains(keywords)) return false;
  // GLSL wants the version before all else, so the defines follow it and the sections come last.
  std::string head = "#version 300 es\n", error;
  for (const std::string& keyword : keywords) head += "#define " + keyword + "\n";
  Program& program = programs_[keywords];
  program.number = link(head + vertex_, head + fragment_, error);
  // The entry stays in the map with the plain program in it, so a broken shader is reported once
  // for each set of keywords and not at every use.
  if (!program.number) {
    report(path(), error);
    program.number = link(head + kVertex, head + kFragment + kPlain, error);
  }
  readPlaces(program);
  return true;
}

const Shader::Program& Shader::program(const Keywords& keywords) {
  auto found = programs_.find(keywords);
  if (found != programs_.end()) return found->second;
  prepare(keywords);
  // Entries of a std::map stay where they are when others are added, so the reference holds as
  // long as the shader.
  return programs_[keywords];
}

int Shader::Program::place(const std::string& value) const {
  auto found = places.find(value);
  return found == places.end() ? -1 : found->second;
}

std::unique_ptr<Material> Material::decode(const std::string& name, std::span<const uint8_t>) {
  // The bytes aren't read here: the shader is fetched from the assets under the same name.
  return standIn(name);
}

std::unique_ptr<Material> Material::standIn(const std::string& name) {
  auto material = std::make_unique<Material>();
  material->shader_ = &Assets::resource<Shader>(name);
  return material;
}

Material& Material::create(const std::string& shader, const std::string& name) {
  return create(Assets::resource<Shader>("shaders/" + shader), name);
}

Material& Material::create(Shader& shader, const std::string& name) {
  auto material = std::make_unique<Material>();
  material->shader_ = &shader;
  return Assets::keep(std::move(material), name.empty() ? shader.name() : name);
}

Material& Material::copy() const {
  Material& copy = create(*shader_, name());
  // Values and keywords are copied, so later changes stay apart; the shader and the textures are
  // shared.
  copy.values_ = values_;
  copy.keywords_ = keywords_;
  return copy;
}

const Material::Value* Material::find(const std::string& property) const {
  for (const Value& v : values_)
    if (v.property == property) return &v;
  return nullptr;
}

Material::Value& Material::change(const std::string& property, int count) {
  auto* value = const_cast<Value*>(find(property));
  // A new value goes to the end of the vector, which may move the others: use the returned
  // reference before the next property is added.
  if (!value) value = &values_.emplace_back(Value{property, {}, 0, {}});
  value->count = count;
  return *value;
}

void Material::setFloat(const std::string& property, float value) {
  change(property, 1).value = {value, 0, 0, 0};
}
void Material::setVector(const std::string& property, Vec4 value) {
  change(property, 4).value = value;
}
void Material::setColor(const std::string& property, Color c) {
  setVector(property, {c.r, c.g, c.b, c.a});
}
void Material::setTexture(const std::string& property, Texture* value) {
  // The count of 0 marks a texture. `value` keeps what it held before, just as the number setters
  // leave `texture` alone.
  change(property, 0).texture = value;
}

float Material::getFloat(const std::string& property) const {
  // `setFloat` puts its number in x, so this also reads the first component of a vector or colour.
  return getVector(property).x;
}
Vec4 Material::getVector(const std::string& property) const {
  const Value* value = find(property);
  return value ? value->value : Vec4{};
}

// The set picks the program, so a combination not prepared before is compiled when first asked
// for.
void Material::setKeyword(const std::string& keyword, bool on) {
  if (on) {
    keywords_.insert(keyword);
  } else {
    keywords_.erase(keyword);
  }
}
