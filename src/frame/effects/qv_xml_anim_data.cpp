/*
 * Decodes a sheet into flat tables and answers the player's questions from them. decode splits the
 * bytes, DecodeText fills the tables from the text, and SetTexture derives sizes and picture
 * fractions, so it needs the modules and frames to be there. In playing, an action and a tick lead
 * through m_sequences to a frame, from there to its run of sprites and to the record of each part,
 * which ForSprites hands on. A number that a table doesn't hold finds no record, and nothing is
 * drawn for it.
 */
#include "frame/effects/qv_xml_anim_data.h"

#include <algorithm>
#include <stdexcept>

#include "engine/scene/fields.h"
#include "frame/effects/qv_xml_anim_ctrl.h"

// A sheet's file is an XML text and its picture, with a zero byte between them:
//
//   <sheet dirs="0">
//     <module rect="10 11 19 32"/>                                   left, top, width, height
//     <frame cy="0"><sprite module="0" pos="-10 -24" invert="0"/></frame>
//     <action><step frame="0" ticks="3"/></action>
//   </sheet>

namespace {

struct Module {
  Rect rect;
  void fields(Fields& f) { f("rect", rect); }
};
struct Placed {
  int module = 0, invert = 0;
  Vec2 pos;
  void fields(Fields& f) { f.in("module", ".")("module", module)("pos", pos)("invert", invert); }
};
struct Frame {
  int cy = 0;
  std::vector<Placed> sprites;
  void fields(Fields& f) { f("cy", cy)("sprite", sprites); }
};
struct Step {
  int frame = 0, ticks = 1;
  void fields(Fields& f) { f.in("frame", ".")("frame", frame)("ticks", ticks); }
};
struct SheetAction {
  std::vector<Step> steps;
  void fields(Fields& f) { f("step", steps); }
};

int16_t Short(double value) {
  return TruncToInt<int16_t>(value);
}

// The record of a flat table, or none for a number that is not in it.
template <class T>
const T* RecordOf(const std::vector<T>& table, int number, int length) {
  // A negative number wraps to a huge place here, but the sign is tested before the place is used.
  // With records of 4, number 2 starts at 8 and needs a table of at least 12 entries.
  auto place = static_cast<size_t>(number) * static_cast<size_t>(length);
  return number >= 0 && place + static_cast<size_t>(length) <= table.size() ? &table[place]
                                                                            : nullptr;
}

}  // namespace

std::unique_ptr<Qv_XmlAnim_Data> Qv_XmlAnim_Data::decode(const std::string& name,
                                                         std::span<const uint8_t> bytes) {
  // Only the first zero byte divides the file, so the picture may hold zeros of its own. If it is
  // found at 300, the text is bytes 0 to 299 and the picture starts at 301.
  auto end = std::find(bytes.begin(), bytes.end(), uint8_t{0});
  if (end == bytes.end()) throw std::runtime_error("the picture is missing");
  const auto text = static_cast<size_t>(end - bytes.begin());
  auto data = std::make_unique<Qv_XmlAnim_Data>();
  data->DecodeText(name, bytes.first(text));
  data->SetTexture(Texture::decode(name, bytes.subspan(text + 1)));
  return data;
}

// Adds to the tables without clearing them, so it expects a new, empty sheet.
void Qv_XmlAnim_Data::DecodeText(const std::string& name, std::span<const uint8_t> xml) {
  std::vector<Module> modules;
  std::vector<Frame> frames;
  std::vector<SheetAction> actions;
  std::string sheet, picture;
  Fields f = Fields::parse(name, xml);
  f("name", sheet)("texture", picture)("dirs", m_user_val_1);
  f("module", modules)("frame", frames)("action", actions);
  f.finish();

  for (const Module& m : modules)
    m_modules.insert(m_modules.end(),
                     {Short(m.rect.x), Short(m.rect.y), Short(m.rect.w), Short(m.rect.h)});
  // Counts the sprites of the frames before, which is where a frame's run starts in m_sprites:
  // frames of 2 and 3 sprites start at 0 and 2.
  size_t sprites = 0;
  for (const Frame& frame : frames) {
    // The values must follow the order of the FRAME columns. cy lands in the last one, FRAME_R_H,
    // where GetFrameCY reads it.
    m_frames.insert(m_frames.end(), {Short(sprites), Short(frame.sprites.size()), 0, 0, 0, 0, 0, 0,
                                     0, Short(frame.cy)});
    sprites += frame.sprites.size();
    for (const Placed& s : frame.sprites)
      m_sprites.insert(m_sprites.end(),
                       {Short(s.module), Short(s.pos.x), Short(s.pos.y), Short(s.invert)});
  }
  // Steps are spread out to one entry a tick, so that a tick can be looked up directly. Frame 0
  // for 3 ticks and frame 1 for 2 become 0 0 0 1 1, an action of length 5. A step of 0 or fewer
  // ticks adds nothing.
  for (const SheetAction& action : actions) {
    const size_t start = m_sequences.size();
    for (const Step& step : action.steps)
      m_sequences.insert(m_sequences.end(), static_cast<size_t>(std::clamp(step.ticks, 0, 10000)),
                         Short(step.frame));
    m_actions.insert(m_actions.end(),
                     {Short(start), Short(m_sequences.size() - start), 0, 0, 0, 0});
  }
}

// With empty tables each action has length 0 and no frame is found; GetTexture gives null.
std::unique_ptr<Qv_XmlAnim_Data> Qv_XmlAnim_Data::standIn(const std::string&) {
  return std::make_unique<Qv_XmlAnim_Data>();
}

void Qv_XmlAnim_Data::SetTexture(std::unique_ptr<Texture> texture) {
  m_tesxture = std::move(texture);
  m_module_length = Short(m_modules.size() / MODULE_LENGTH);
  m_max_draw_length = 0;
  for (size_t p = 0; p + FRAME_LENGTH <= m_frames.size(); p += FRAME_LENGTH)
    m_max_draw_length = std::max(m_max_draw_length, m_frames[p + FRAME_SP_CNT]);

  // Built anew in the order of m_modules, so a sprite's module number finds its record in both
  // tables.
  m_texture_data.clear();
  const Vec2 size = m_tesxture->size();
  for (int i = 0; i < m_module_length; ++i) {
    const int16_t* m = RecordOf(m_modules, i, MODULE_LENGTH);
    const Rect up = GetModule(i, m_tesxture->height());
    // In a picture of 200 by 100, the module 10 11 19 32 becomes 0.19 and 0.32 units, left 0.05,
    // bottom 0.57, right 0.145 and top 0.89.
    m_texture_data.insert(m_texture_data.end(),
                          {static_cast<float>(m[MODULE_W]) / TEXTURE_PER_UNIT,
                           static_cast<float>(m[MODULE_H]) / TEXTURE_PER_UNIT, up.x / size.x,
                           up.y / size.y, up.max().x / size.x, up.max().y / size.y});
  }
}

int Qv_XmlAnim_Data::GetAnimLength(int anim) const {
  const int16_t* action = RecordOf(m_actions, anim, ACTION_LENGTH);
  return action ? action[ACTION_SE_CNT] : 0;
}

// The last of 5 ticks is 4. An unknown action has length 0 and would give -1, hence the lower
// bound.
int Qv_XmlAnim_Data::GetAnimStartTime(int anim, bool reverse) const {
  return reverse ? std::max(0, GetAnimLength(anim) - 1) : 0;
}

bool Qv_XmlAnim_Data::CheckAnimEnd(int anim, int tick, bool reverse) const {
  return reverse ? tick <= 0 : tick >= GetAnimLength(anim);
}

int Qv_XmlAnim_Data::GetFrameID(int anim, int tick) const {
  // This also turns away unknown actions, whose length is 0, so the record read next exists.
  if (tick < 0 || tick >= GetAnimLength(anim)) return -1;
  const auto start = static_cast<size_t>(RecordOf(m_actions, anim, ACTION_LENGTH)[ACTION_SE_START]);
  const size_t place = start + static_cast<size_t>(tick);
  return place < m_sequences.size() ? m_sequences[place] : -1;
}

// Walks a frame's run of sprites in stored order and leaves out those whose own record or part is
// missing. The parts come from m_texture_data, so nothing is handed over before SetTexture has
// run.
template <class Call>
void Qv_XmlAnim_Data::ForSprites(int frame, const Call& call) const {
  const int16_t* f = RecordOf(m_frames, frame, FRAME_LENGTH);
  for (int i = 0; f && i < f[FRAME_SP_CNT]; ++i) {
    const int16_t* sprite = RecordOf(m_sprites, f[FRAME_SP_START] + i, SPRITE_LENGTH);
    const float* part =
        sprite ? RecordOf(m_texture_data, sprite[SPRITE_MODULE_ID], TEXTURE_LENGTH) : nullptr;
    if (!part) continue;
    const int invert = sprite[SPRITE_INVERT];
    const Vec2 pos{static_cast<float>(sprite[SPRITE_X]), static_cast<float>(sprite[SPRITE_Y])};
    // An invert of 3 sets both flags, 1 only the first and 2 only the second.
    call(part, invert == 1 || invert == 3, invert == 2 || invert == 3, pos);
  }
}

void Qv_XmlAnim_Data::DrawProc(int frame, Qv_XmlAnim_Ctrl& player) const {
  ForSprites(frame, [&](const float* part, bool flip_x, bool flip_y, Vec2 pos) {
    // The mesh wants world units with y upwards: a sprite at -10, -24 goes to -0.1, 0.24. Images
    // take the stored pixels as they are.
    player.AddMesh(part, flip_x, flip_y, Vec2{pos.x, -pos.y} / TEXTURE_PER_UNIT);
  });
}

void Qv_XmlAnim_Data::DrawProc_RawImage(int frame, Qv_XmlAnim_Ctrl& player) const {
  ForSprites(frame, [&](const float* part, bool flip_x, bool flip_y, Vec2 pos) {
    player.AddRawImage(part, flip_x, flip_y, pos);
  });
}

Rect Qv_XmlAnim_Data::GetModule(int id, int tex_height) const {
  const int16_t* m = RecordOf(m_modules, id, MODULE_LENGTH);
  if (!m) return {};
  // The table measures from the upper edge. At a height of 100, a part with its top at 11 and 32
  // high has its bottom at 100 - 11 - 32 = 57.
  const int bottom = tex_height - m[MODULE_Y] - m[MODULE_H];
  return {static_cast<float>(m[MODULE_X]), static_cast<float>(bottom),
          static_cast<float>(m[MODULE_W]), static_cast<float>(m[MODULE_H])};
}

int Qv_XmlAnim_Data::GetFrameCY(int frame) const {
  const int16_t* f = RecordOf(m_frames, frame, FRAME_LENGTH);
  return f ? f[FRAME_R_H] : 0;
}
