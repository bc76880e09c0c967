/*
 * Reads the XML of a layout into the fields of components and records, and reports what doesn't
 * fit with its file and line. The typed operators fetch their attribute through text(), which
 * marks it as read, and records() does the same for child elements; finish() can then report what
 * is left unmarked. A set named by in() waits in the shared source until a value is read, when
 * noteValue() passes both to the listener. Paths to objects are resolved last, by findObject().
 */
#include "engine/scene/fields.h"

#include <algorithm>
#include <charconv>

#include "engine/base/file_fault.h"
#include "engine/scene/layout_file.h"
#include "engine/scene/value_sets.h"

namespace {
// The result is a view into the given text, which has to outlive it. Text of blanks alone gives an
// empty view.
std::string_view trimmed(std::string_view text) {
  const size_t begin = text.find_first_not_of(" \t\n");
  if (begin == text.npos) return {};
  return text.substr(begin, text.find_last_not_of(" \t\n") + 1 - begin);
}

// The number must fill the whole text: "12px" stops at the p and fails. Blanks at the front fail
// too, so callers trim first.
template <class T>
bool parseNumber(std::string_view text, T& value) {
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  return error == std::errc() && end == text.data() + text.size();
}
}  // namespace

std::shared_ptr<const LayoutFile> LayoutFile::parse(const std::string& name,
                                                    std::span<const uint8_t> xml) {
  auto file = std::make_shared<LayoutFile>();
  file->name = name;
  // The file keeps its own copy of the text, because lineAt() counts lines in it when a fault is
  // reported later.
  file->text.assign(xml.begin(), xml.end());
  auto result = file->xml.load_buffer(file->text.data(), file->text.size());
  if (!result || !file->xml.document_element())
    throw FileFault(name, file->lineAt(result.offset),
                    result ? "there is no element" : result.description());
  return file;
}

int LayoutFile::lineAt(ptrdiff_t offset) const {
  const auto end = text.begin() + std::clamp<ptrdiff_t>(offset, 0, std::ssize(text));
  return 1 + static_cast<int>(std::count(text.begin(), end, '\n'));
}

Fields Fields::parse(const std::string& file, std::span<const uint8_t> xml) {
  auto source = std::make_shared<Source>();
  source->file = LayoutFile::parse(file, xml);
  source->node = source->file->xml.document_element();
  return Fields(std::move(source));
}

std::string Fields::elementName() const {
  return source_->node.name();
}

namespace {
FileFault faultOf(const Fields::Source& source, const char* name, const std::string& why) {
  return {source.file->name, source.file->lineOf(source.node),
          fmt::format("{} {}: {}", source.node.name(), name, why)};
}
}  // namespace

void Fields::fail(const char* name, const std::string& why) const {
  faultOf(*source_, name, why).report();
}

void Fields::finish() const {
  // Bit i stands for the i-th attribute of the element, in the same order in which text() walks
  // them. If only the second of two was read, the mask is 2 and the first is reported.
  uint64_t bit = 1;
  for (auto attribute : source_->node.attributes()) {
    if (!(source_->attributesRead & bit)) fail(attribute.name(), "there is no such field");
    bit <<= 1;
  }
  if (source_->elementsAreFields)
    for (auto element : source_->node.children()) {
      auto& known = source_->elementsRead;
      if (std::find(known.begin(), known.end(), element.name()) == known.end())
        fail(element.name(), "there is no such field");
    }
  // Records share their sources with this list, so what was read through them counts here, at any
  // depth.
  for (auto& inner : source_->inner) Fields(inner).finish();
}

bool Fields::text(const char* name, std::string& value) {
  // An element of a list has its text already, whatever the name; no attribute is looked up or
  // marked.
  if (source_->single) return value = *source_->single, true;
  uint64_t bit = 1;
  for (auto attribute : source_->node.attributes()) {
    if (std::string_view(attribute.name()) == name) {
      source_->attributesRead |= bit;
      value = attribute.value();
      return true;
    }
    bit <<= 1;
  }
  // The value is left out, so the set announced for it must not stick to the next field.
  source_->from.set = nullptr;
  return false;
}

Fields& Fields::in(const char* set, const std::string& owner) {
  source_->from = {set, owner};
  return *this;
}

void Fields::noteValue(const std::string& value) {
  // Taking the set out makes it hold for one value only.
  const char* set = std::exchange(source_->from.set, nullptr);
  if (set && ValueSets::listener)
    ValueSets::listener({source_->file->name, source_->file->lineOf(source_->node), set,
                         source_->from.owner, value});
}

Fields& Fields::operator()(const char* name, std::string& value) {
  if (text(name, value)) noteValue(value);
  return *this;
}

Fields& Fields::operator()(const char* name, bool& value) {
  return oneOf(name, value, {{"true", true}, {"false", false}, {"1", true}, {"0", false}});
}

bool Fields::integer(const char* name, long long& value, long long min, unsigned long long max) {
  std::string word;
  if (!text(name, word)) return false;
  // A plain number is tried first; only other words are looked up among the names of the set, if
  // one was announced.
  if (!parseNumber(trimmed(word), value)) {
    const char* set = source_->from.set;
    const std::optional<int> named = set ? ValueSets::number(set, word) : std::nullopt;
    if (!named) {
      source_->from.set = nullptr;
      fail(name, "\"" + word + "\" is no integer" + (set ? fmt::format(" and no {}", set) : ""));
      return false;
    }
    value = *named;
  }
  // A name from the file is passed on as its number, so the listener sees one form for both.
  if (source_->from.set) noteValue(std::to_string(value));
  // Negative values are compared as signed before anything is cast, since -1 as unsigned would be
  // huge. For a uint8_t, -1 fails the first test and 300 the second.
  if (value < min || (value > 0 && static_cast<unsigned long long>(value) > max))
    return fail(name, word + " is out of range"), false;
  return true;
}

// Returns 0 after a fault, even if some of the values were already written, so callers may use
// them only when the count isn't 0. "1 2 3" for two values fails at the third.
int Fields::numbers(const char* name, std::span<float> values) {
  std::string word;
  if (!text(name, word)) return 0;
  size_t count = 0;
  for (std::string_view rest = trimmed(word); !rest.empty(); ++count) {
    const size_t end = std::min(rest.find(' '), rest.size());
    if (count == values.size() || !parseNumber(rest.substr(0, end), values[count])) {
      fail(name, fmt::format("\"{}\" is not {}", word,
                             values.size() == 1 ? "a number"
                                                : fmt::format("up to {} numbers", values.size())));
      return 0;
    }
    rest = trimmed(rest.substr(end));
  }
  if (count == 0) fail(name, "there is no number");
  return static_cast<int>(count);
}

Fields& Fields::operator()(const char* name, float& value) {
  float read;
  if (numbers(name, {&read, 1})) value = read;
  return *this;
}

Fields& Fields::operator()(const char* name, double& value) {
  std::string word;
  if (text(name, word) && !parseNumber(trimmed(word), value))
    fail(name, "\"" + word + "\" is not a number");
  return *this;
}

Fields& Fields::operator()(const char* name, Vec2& value) {
  float v[2];
  // With "5" the count is 1 and v[0] serves both axes; with "5 7" the second comes from v[1].
  if (int count = numbers(name, v)) value = {v[0], v[count - 1]};
  return *this;
}

Fields& Fields::operator()(const char* name, Vec4& value) {
  float v[4];
  if (int count = numbers(name, v); count == 4) {
    value = {v[0], v[1], v[2], v[3]};
  } else if (count > 0) {
    fail(name, "needs four numbers");
  }
  return *this;
}

Fields& Fields::operator()(const char* name, Rect& value) {
  // Starts from the present value, so that a missing or faulty attribute writes back what was
  // there.
  Vec4 v{value.x, value.y, value.w, value.h};
  (*this)(name, v);
  value = {v.x, v.y, v.z, v.w};
  return *this;
}

Fields& Fields::operator()(const char* name, Edges& value) {
  float v[4];
  if (int count = numbers(name, v); count == 1) {
    value = {v[0], v[0], v[0], v[0]};
  } else if (count == 4) {
    value = {v[0], v[1], v[2], v[3]};
  } else if (count > 0) {
    fail(name, "needs one number or four");
  }
  return *this;
}

Fields& Fields::operator()(const char* name, Color& value) {
  std::string word;
  if (!text(name, word)) return *this;
  uint32_t code = 0;
  const char* end = word.data() + word.size();
  const bool opaque = word.size() == 7;
  if ((!opaque && word.size() != 9) || word[0] != '#' ||
      std::from_chars(word.data() + 1, end, code, 16).ptr != end) {
    fail(name, "\"" + word + "\" is no colour like #rrggbb or #rrggbbaa");
    return *this;
  }
  // Six digits get a full alpha byte below them: "#ff8000" becomes ff8000ff, which gives red 1,
  // green 128/255, blue 0 and alpha 1. Eight digits fill the 32 bits as they are.
  if (opaque) code = code << 8 | 0xff;
  auto channel = [&](int shift) { return static_cast<float>(code >> shift & 0xff) / 255; };
  value = {channel(24), channel(16), channel(8), channel(0)};
  return *this;
}

bool Fields::list(const char* name, std::vector<std::string>& parts) {
  std::string all;
  if (!text(name, all)) return false;
  // The set is meant for the elements and not for the list as a whole; element() hands it to each
  // of them.
  source_->elementsFrom = {std::exchange(source_->from.set, nullptr), source_->from.owner};
  std::string_view rest = trimmed(all);
  while (!rest.empty()) {
    const size_t end = std::min(rest.find(','), rest.size());
    parts.emplace_back(trimmed(rest.substr(0, end)));
    // Skips the comma too, but not beyond the end. "a,,b" gives an empty part in the middle, while
    // "a," gives only "a". An empty attribute gives no parts but still counts as present, so the
    // caller empties its list.
    rest.remove_prefix(std::min(end + 1, rest.size()));
  }
  return true;
}

Fields Fields::element(const char*, const std::string& part) const {
  auto source = std::make_shared<Source>();
  source->file = source_->file;
  source->node = source_->node;
  source->owner = source_->owner;
  source->roots = source_->roots;
  // Only a pointer is kept: the part must live, unmoved, for as long as these fields are read.
  source->single = &part;
  source->from = source_->elementsFrom;
  return Fields(std::move(source));
}

std::vector<Fields> Fields::records(const char* name) {
  std::vector<Fields> found;
  source_->elementsRead.emplace_back(name);
  for (auto node : source_->node.children(name)) {
    auto source = std::make_shared<Source>();
    source->file = source_->file;
    source->node = node;
    source->owner = source_->owner;
    source->roots = source_->roots;
    // The same source goes to the caller and to finish(), which thus sees what the record has
    // read.
    source_->inner.push_back(source);
    found.emplace_back(std::move(source));
  }
  return found;
}

// --- references

namespace {
// The nearest object of that name below another one.
Object* nearestBelow(Object& top, std::string_view name) {
  std::vector<Object*> level{&top};
  // The list grows during the walk, hence the index. Level by level, a nearer object is found
  // before a deeper one of the same name; the top itself isn't compared.
  for (size_t i = 0; i < level.size(); ++i)
    for (Object* child : level[i]->children()) {
      if (child->name == name) return child;
      level.push_back(child);
    }
  return nullptr;
}
}  // namespace

Object* Fields::findObject(const char* name, const std::string& path) const {
  std::string_view rest = path;
  // Cuts the first part off the path: "a/b" gives "a" and leaves "b", then gives "b" and leaves
  // nothing.
  auto next = [&] {
    std::string_view part = rest.substr(0, rest.find('/'));
    rest.remove_prefix(std::min(part.size() + 1, rest.size()));
    return part;
  };
  auto isRoot = [&](Object* o) {
    return std::find(source_->roots->begin(), source_->roots->end(), o) != source_->roots->end();
  };

  Object* found = nullptr;
  if (source_->owner) {
    const std::string_view first = next();
    if (first == "." || first == "..") {
      found = first == "." ? source_->owner : source_->owner->parent();
    } else {
      // Climbs from the owner to the root of its layout and looks below each object on the way, so
      // a sibling is found through the parent. It stops at a root, so that a name isn't picked up
      // from objects above the layout.
      for (Object* o = source_->owner; o && !found; o = isRoot(o) ? nullptr : o->parent())
        found = o->name == first && o != source_->owner ? o : nearestBelow(*o, first);
      // Last come the trees of all the roots, for names that lie outside the owner's own branch.
      for (Object* root : *source_->roots) {
        if (found) break;
        found = root->name == first ? root : nearestBelow(*root, first);
      }
    }
  }
  // Only the first name is searched for widely; the others are followed step by step from there.
  while (found && !rest.empty()) {
    const std::string_view part = next();
    found = part == ".." ? found->parent() : found->find(part);
  }
  if (!found) missing(name, path, "object");
  return found;
}

void Fields::missing(const char* name, const std::string& path, const std::string& type) const {
  FileFault fault = faultOf(*source_, name, "there is no " + type + " \"" + path + "\"");
  // The kind is told by this very word, so a caller that misses a file has to pass "asset".
  fault.lost = type == "asset" ? FileFault::Lost::File : FileFault::Lost::Object;
  fault.name = path;
  fault.report();
}
