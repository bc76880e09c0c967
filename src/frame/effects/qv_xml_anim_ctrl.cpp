/*
 * Turns passing time into ticks of an action and redraws the figure when the tick or the action
 * changes. EntryData takes a sheet and prepares a renderer or a set of images; onFrame then moves
 * m_anim_timer, asks the sheet whether the action has ended and lets PlayRound pick the next tick
 * or stop. Draw looks up the frame and passes the player to the sheet, which calls AddMesh or
 * AddRawImage back for its parts. m_view_type has to be set before EntryData, because Prepare
 * chooses by it.
 */
#include "frame/effects/qv_xml_anim_ctrl.h"

#include <algorithm>

#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "frame/effects/material_manager.h"

void Qv_XmlAnim_Ctrl::fields(Fields& f) {
  f("m_data", m_data)("m_view_type", m_view_type)("m_play_speed_scale", m_play_speed_scale);
  f("m_play_direction", m_play_direction);
}

// A player added by code has no sheet yet and waits for EntryData. Nothing is drawn here:
// SetPlayStart leaves the previous number at -1, which makes the first onFrame draw even before a
// tick has passed.
void Qv_XmlAnim_Ctrl::onCreate() {
  if (!m_data) return;
  Prepare();
  SetPlayStart(0);
}

void Qv_XmlAnim_Ctrl::onDestroy() {
  m_play_end_func = nullptr;
}

void Qv_XmlAnim_Ctrl::EntryData(Qv_XmlAnim_Data& data, bool editor) {
  m_data = &data;
  Prepare();
  if (!editor) SetAnimationNumber(0, true);
}

void Qv_XmlAnim_Ctrl::EntryData(Qv_XmlAnim_Data& data, float play_spd, bool editor) {
  EntryData(data, editor);
  m_play_speed_scale = play_spd;
}

// The renderer has to let go of the texture as well, since the sheet owns it. Without m_data,
// onFrame returns at once.
void Qv_XmlAnim_Ctrl::Release() {
  m_data = nullptr;
  m_play_end_func = nullptr;
  if (m_renderer) {
    m_renderer->clear();
    m_renderer->texture = nullptr;
  }
  if (m_raw_ctrl) m_raw_ctrl->destroy();
  m_raw_list.clear();
}

// --- playing

void Qv_XmlAnim_Ctrl::SetPlayStart(int anim) {
  m_frame_cnt_time = 0;
  m_play_cnt = 0;
  // Both flags are cleared before ResetAnimTimer, which asks IsPlayReverse for the end to start
  // from.
  m_play_pingpong = m_play_end = false;
  SetViewEnable(true);
  m_anim_number = anim;
  m_prev_anim_number = m_prev_anim_timer = -1;
  ResetAnimTimer();
}

// Without reset only the number changes here. The next onFrame sees that it differs from
// m_prev_anim_number and draws the new action at the old tick, or starts a new round if that
// action is too short for it.
void Qv_XmlAnim_Ctrl::SetAnimationNumber(int number, bool reset) {
  if (!reset) {
    m_anim_number = number;
    m_play_cnt = 0;
    return;
  }
  SetPlayStart(number);
  if (m_data) Draw();
}

void Qv_XmlAnim_Ctrl::ResetAnimTimer() {
  if (m_data) m_anim_timer = m_data->GetAnimStartTime(m_anim_number, IsPlayReverse());
}

bool Qv_XmlAnim_Ctrl::IsPlayReverse() const {
  return m_play_direction == ePlayDirection::Reverse ||
         (m_play_direction == ePlayDirection::Pingpong && m_play_pingpong);
}

// Doesn't restart anything: an action that has ended stays so until SetAnimationNumber is called
// with reset. PlayRound uses up the count, so each limited run needs a new call.
void Qv_XmlAnim_Ctrl::SetLoopOFF(const Action& func, bool func_reset, int repeat_cnt, int after) {
  m_play_mode = ePlayMode::Limit;
  m_play_end_func = func;
  m_func_after_reset = func_reset;
  m_play_limit_count = repeat_cnt;
  m_play_end_after = after;
}

void Qv_XmlAnim_Ctrl::onFrame() {
  if (!m_data || !m_view_enable || m_play_end) return;
  constexpr float kRounding = 1e-5f;  // three frames of 1/60 s make a tick
  m_frame_cnt_time += Time::delta() * m_play_speed_scale;
  // Sums of 1/60 can fall just short of 0.05, and without the rounding the tick would come a frame
  // late.
  const int ticks = TruncToInt((m_frame_cnt_time + kRounding) / FRAME_BASE_CNT);
  if (ticks <= 0 && m_anim_number == m_prev_anim_number) return;
  if (ticks > 0) {
    const int way = std::min(ticks, PLAY_CNT_LIMIT);
    m_anim_timer += IsPlayReverse() ? -way : way;
    // Takes off all the ticks, even those beyond PLAY_CNT_LIMIT, so no backlog builds up. After
    // 0.12 s at speed 1 the timer moves by 2 and 0.02 s is kept.
    m_frame_cnt_time -= static_cast<float>(ticks) * FRAME_BASE_CNT;
  }
  if (!m_data->CheckAnimEnd(m_anim_number, m_anim_timer, IsPlayReverse()) || PlayRound()) Draw();
}

bool Qv_XmlAnim_Ctrl::PlayRound() {
  m_play_cnt = std::min(m_play_cnt + 1, PLAY_CNT_LIMIT);
  // The round just finished counts: a limit of 1 stops at the first end, a limit of 3 at the
  // third. Returning false keeps the last drawn frame on view.
  if (m_play_mode == ePlayMode::Limit && --m_play_limit_count <= 0) {
    PlayEnd();
    return false;
  }
  if (m_play_direction == ePlayDirection::Pingpong) {
    m_play_pingpong = !m_play_pingpong;
    // The frame at the turn isn't shown twice.
    const int next =
        m_data->GetAnimStartTime(m_anim_number, m_play_pingpong) + (m_play_pingpong ? -1 : 1);
    // With 4 ticks the forward run ends at 4, and the way back starts at 3 - 1 = 2. An action of
    // one tick would get -1 here, which the clamp lifts to 0.
    m_anim_timer = std::clamp(next, 0, std::max(0, m_data->GetAnimLength(m_anim_number) - 1));
  } else {
    ResetAnimTimer();
  }
  // An action of one tick comes back to the tick already on view and isn't drawn again.
  return m_anim_timer != m_prev_anim_timer || m_anim_number != m_prev_anim_number;
}

void Qv_XmlAnim_Ctrl::PlayEnd() {
  m_play_end = true;
  const Action func = m_play_end_func;  // it may install another one
  // Cleared before the call, or an action that the callback installs would be lost.
  if (m_func_after_reset) m_play_end_func = nullptr;
  if (func) func();
  // m_play_end is asked again because the callback may have started another action, which must not
  // be destroyed.
  if (m_play_end && m_play_end_after == ePlayEndAfter::Delete) object().destroy();
}

// --- drawing

void Qv_XmlAnim_Ctrl::Prepare() {
  if (m_view_type == eViewType::Mesh) Mesh_Prepare();
  if (m_view_type == eViewType::RawImage) RawImage_Prepare();
}

void Qv_XmlAnim_Ctrl::SetViewEnable(bool enable) {
  m_view_enable = enable;
  if (m_renderer) m_renderer->setEnabled(enable);
  if (m_raw_ctrl) m_raw_ctrl->setActive(enable);
}

void Qv_XmlAnim_Ctrl::SetLayerName(const std::string& name) {
  if (m_renderer) m_renderer->sortingLayer = SortingLayers::number(name);
}

// Gives the part as fractions of the picture. In one of 200 by 100, a module at 10, 11 of size 19
// by 32 gives x 0.05, y 0.57, w 0.095 and h 0.32. Without a texture rect is left as it was; an
// unknown id gives an empty one.
void Qv_XmlAnim_Ctrl::GetRawImageData(Texture*& tex, Rect& rect, int id) const {
  tex = m_data ? m_data->GetTexture() : nullptr;
  if (!tex) return;
  const Rect module = m_data->GetModule(id, tex->height());
  const Vec2 size = tex->size();
  rect = {module.x / size.x, module.y / size.y, module.w / size.x, module.h / size.y};
}

// Needs m_data. A tick outside the action gives frame -1, which has no parts, so the figure
// vanishes.
void Qv_XmlAnim_Ctrl::Draw() {
  m_prev_anim_number = m_anim_number;
  m_prev_anim_timer = m_anim_timer;
  const int frame = m_data->GetFrameID(m_anim_number, m_anim_timer);
  if (m_renderer) {
    m_renderer->clear();
    m_data->DrawProc(frame, *this);
  }
  if (m_raw_ctrl) {
    // All images are hidden first, since this frame may use fewer than the last one did.
    for (TextureImage* image : m_raw_list)
      if (image) image->setEnabled(false);
    m_raw_list_use_length = 0;
    m_data->DrawProc_RawImage(frame, *this);
  }
}

void Qv_XmlAnim_Ctrl::Mesh_Prepare() {
  m_renderer = object().get<MeshRenderer>();
  if (!m_renderer) m_renderer = &object().add<MeshRenderer>();
  // A material whose name has the prefix was chosen for this figure and is kept; any other gives
  // way to the default.
  const bool own = m_renderer->material && m_renderer->material->name().starts_with(MAT_CHECK_NAME);
  MaterialManager* materials = MaterialManager::Instance();
  if (!own && materials)
    m_renderer->material = materials->GetMaterial(MaterialName::Qv_XmlAnimDefault);
  m_renderer->texture = m_data->GetTexture();
}

// pos is the upper left corner with y upwards. A part 0.19 wide at x -0.1 covers -0.1 to 0.09, and
// mirrored -0.29 to -0.1.
void Qv_XmlAnim_Ctrl::AddMesh(const float* part, bool flip_x, bool flip_y, Vec2 pos) {
  using Data = Qv_XmlAnim_Data;
  const float w = part[Data::TEXTURE_VERT_W], h = part[Data::TEXTURE_VERT_H];
  float left = part[Data::TEXTURE_UV_X], right = part[Data::TEXTURE_UV_W];
  float bottom = part[Data::TEXTURE_UV_Y], top = part[Data::TEXTURE_UV_H];
  // Mirrored parts lie on the other side of their corner.
  if (flip_x) {
    pos.x -= w;
    std::swap(left, right);
  }
  if (flip_y) {
    pos.y += h;
    std::swap(bottom, top);
  }
  std::vector<Vertex>& vertices = m_renderer->vertices;
  // Taken before the insert, so that the six indices count from this part's own first corner.
  const auto o = static_cast<uint16_t>(vertices.size());
  vertices.insert(vertices.end(), {{{pos.x, pos.y - h}, {left, bottom}, {}},
                                   {{pos.x + w, pos.y - h}, {right, bottom}, {}},
                                   {pos, {left, top}, {}},
                                   {{pos.x + w, pos.y}, {right, top}, {}}});
  for (int corner : {0, 1, 2, 2, 1, 3})
    m_renderer->indices.push_back(static_cast<uint16_t>(o + corner));
}

void Qv_XmlAnim_Ctrl::RawImage_Prepare() {
  m_raw_list.clear();
  m_raw_ctrl = object().find(RAW_CTLR_NAME);
  // A holder left from an earlier call is used again and emptied, so taking another sheet doesn't
  // pile up images.
  if (!m_raw_ctrl) m_raw_ctrl = &Object::create(RAW_CTLR_NAME, &object());
  for (Object* image : m_raw_ctrl->children()) image->destroy();
  m_raw_ctrl->setLocalPosition({});
  m_raw_ctrl->setScale(1);
  RawImage_Create();
}

void Qv_XmlAnim_Ctrl::RawImage_Create() {
  Object& child =
      Object::create(RAW_CHILD_NAME + std::to_string(m_raw_list.size() + 1), m_raw_ctrl);
  // With the pivot in the corner, the scale of -1 in AddRawImage turns a part to the other side of
  // its position, as AddMesh does by moving pos.
  child.setPivot({0, 0});
  auto& image = child.add<TextureImage>([&](TextureImage& i) { i.touchable = false; });
  image.setEnabled(false);
  m_raw_list.push_back(&image);
}

void Qv_XmlAnim_Ctrl::AddRawImage(const float* part, bool flip_x, bool flip_y, Vec2 pos) {
  using Data = Qv_XmlAnim_Data;
  // The images form a pool that grows to the largest frame drawn so far and is filled from the
  // front again by each Draw.
  if (++m_raw_list_use_length > static_cast<int>(m_raw_list.size())) RawImage_Create();
  TextureImage* image = m_raw_list[static_cast<size_t>(m_raw_list_use_length - 1)];
  if (!image) return;
  const float left = part[Data::TEXTURE_UV_X], bottom = part[Data::TEXTURE_UV_Y];
  image->setEnabled(true);
  image->setPicture(m_data->GetTexture(), {left, bottom, part[Data::TEXTURE_UV_W] - left,
                                           part[Data::TEXTURE_UV_H] - bottom});
  Object& place = image->object();
  place.setScale({flip_x ? -1.0f : 1.0f, flip_y ? -1.0f : 1.0f});
  place.setLocalPosition(pos);
  place.setSize(Vec2{part[Data::TEXTURE_VERT_W], part[Data::TEXTURE_VERT_H]} *
                Data::TEXTURE_PER_UNIT);
}

void Util_Game::Create_XmlAnim(Object& parent, Ref<Object>& create, Qv_XmlAnim_Data& xml,
                               int view_type, float playScale, int anim_number) {
  if (create) create->destroy();
  create = &Object::create("anim", &parent);
  // The view type is set before EntryData prepares the drawing. EntryData starts action 0, and the
  // last call replaces it with the wanted one.
  auto& anim = create->add<Qv_XmlAnim_Ctrl>([&](Qv_XmlAnim_Ctrl& a) { a.m_view_type = view_type; });
  anim.EntryData(xml, playScale, false);
  anim.SetAnimationNumber(anim_number, true);
}
