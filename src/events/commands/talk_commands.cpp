/*
 * Turns talk commands into balloons. Talk_EvtProc reads the operands in script order, settles on a
 * figure, a place or a fighter, and hands the words to HukidashiManager. Talk on the map is shown
 * at once; talk in a battle goes on a hold list together with an event in the battle's queue, and
 * comes up when Talk_Btl_HoldListProc is called. Talk by the leader also sets a mark that a later
 * Talk_SwitchPlayerGrap(true) uses up to restore the party's figures.
 */
#include "events/commands/talk_commands.h"

#include "battle_view/battle_view.h"
#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/util_game.h"
#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "field/map_scene.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "script/script_command.h"

namespace {

constexpr int CHR_MAIN_NPC_ID = EventManager::CHR_MAIN_NPC_ID;

BattleScene* Battle() {
  const auto* scenes = UserSceneManager::Instance();
  return scenes ? scenes->GetScene<BattleScene>() : nullptr;
}

void Show(const sTalk& talk, Object* target, Vec2 pos, int scene) {
  if (HukidashiManager* balloons = HukidashiManager::Instance())
    balloons->ResisterInList({.name = talk.m_name,
                              .mes = talk.m_mes,
                              .target_id = talk.m_id,
                              .target = target,
                              .anchor = talk.m_anchor,
                              .pos = pos,
                              .frame_type = talk.m_frame_type},
                             scene);
}

void ShowState(int id, bool show) {
  if (HukidashiManager* balloons = HukidashiManager::Instance())
    balloons->ChangeAllListShowState(id, show);
}

void StopLeader() {
  if (CharacterManager* characters = CharacterManager::Instance()) characters->Player_Stop();
}

// What is said; the frame and the words are yet to be read.
sTalk ReadTalk(ScriptCommand& cmd, int id, int anchor, bool framed) {
  // Each read moves on through the script, so frame, name and words must be fetched in this order;
  // an unframed command has no frame number.
  const int frame = framed ? cmd.Number() : HukidashiController::eFrameType::Default;
  const std::string name = cmd.Text();
  return {id, anchor, frame, name, cmd.Text()};
}

}  // namespace

void TalkCommands::Talk_EvtProc(ScriptCommand& cmd) {
  switch (cmd.opcode) {
    case "talk_at"_cmd:
    case "talk_at_as"_cmd: {
      const auto [id, anchor, column, row] = cmd.Numbers<4>();
      const sTalk talk = ReadTalk(cmd, id, anchor, cmd.opcode == "talk_at_as"_cmd);
      StopLeader();
      return Talk_Entry_Pos(column, row, talk);
    }
    case "talk_leader"_cmd:
    case "talk_leader_as"_cmd: {
      const auto [id, anchor] = cmd.Numbers<2>();
      const sTalk talk = ReadTalk(cmd, id, anchor, cmd.opcode == "talk_leader_as"_cmd);
      StopLeader();
      Talk_SwitchPlayerGrap(false);
      return Talk_Entry(eMes_Tgt::Player, 0, talk);
    }
    case "talk_battle"_cmd:
    case "talk_battle_as"_cmd: {
      const auto [side, tgt, not_found, anchor] = cmd.Numbers<4>();
      // The index is the script's side number: 0 and 3 look a fighter up by ID, 1 and 2 by order,
      // and a number outside 0 to 3 counts as an ally by order.
      constexpr int kTypes[] = {eMes_Tgt::Btl_Aly_ID, eMes_Tgt::Btl_Aly_Order,
                                eMes_Tgt::Btl_Eny_Order, eMes_Tgt::Btl_Eny_ID};
      return Talk_Btl_HoldListRegister(
          side >= 0 && side < 4 ? kTypes[side] : eMes_Tgt::Btl_Aly_Order, tgt, not_found == 1,
          ReadTalk(cmd, 0, anchor, cmd.opcode == "talk_battle_as"_cmd));
    }
    case "balloon_show"_cmd:
    case "balloon_hide"_cmd:
      return ShowState(cmd.Number(), cmd.opcode == "balloon_show"_cmd);
    case "balloon_show_all"_cmd:
    case "balloon_hide_all"_cmd:
      return ShowState(-1, cmd.opcode == "balloon_show_all"_cmd);
    default:
      return Talk_Person(cmd);
  }
}

// The balloon goes by the number of the person that it hangs on.
void TalkCommands::Talk_Person(ScriptCommand& cmd) {
  const auto [id, anchor] = cmd.Numbers<2>();
  sTalk talk = ReadTalk(cmd, id, anchor, cmd.opcode != "talk"_cmd);
  int tgt_type = eMes_Tgt::NPC;
  switch (cmd.opcode) {
    case "talk"_cmd:
    case "talk_as"_cmd:
      StopLeader();
      break;
    case "talk_facing"_cmd:
      StopLeader();
      if (CharacterManager* characters = CharacterManager::Instance()) {
        characters->MainPlayer_SetDirectionToNPC(id);
        characters->SubPlayer_SetDirectionToNPC(id);
      }
      // Numbers from 100 up belong to the party, so Talk_GetTgt looks for them there and not among
      // the people of the map.
      if (id >= CHR_MAIN_NPC_ID) tgt_type = eMes_Tgt::SubPlayer;
      break;
    case "talk_passing_old"_cmd:
      // This operand has no use, but left unread it would be taken for the start of the next
      // command.
      cmd.Number();
      break;
    case "talk_inn"_cmd:
      // The price is kept in InnPrice() because ask_inn quotes it later without working it out
      // again.
      cmd.events.InnPrice() = Calc_Yadoya_Price();
      Util::ReplaceAll(talk.m_mes, "【値】", std::to_string(cmd.events.InnPrice()));
      break;
  }
  Talk_Entry(tgt_type, id, talk);
}

// --- where it hangs

Object* TalkCommands::Talk_GetTgt(int tgt_type, int tgt_id) {
  CharacterManager* characters = CharacterManager::Instance();
  if (!characters) return nullptr;
  if (tgt_type == eMes_Tgt::NPC) return characters->NPC_GetTransform(tgt_id);
  if (tgt_type == eMes_Tgt::Player ||
      (tgt_type == eMes_Tgt::SubPlayer && tgt_id == CHR_MAIN_NPC_ID))
    return characters->MainPlayer_GetTransform();
  if (tgt_type != eMes_Tgt::SubPlayer) return nullptr;
  // Party members go by 100 plus their character: 103 gives character 3, whose place in the party
  // picks the figure. Somebody outside the party has a negative place and yields null.
  const int p = SaveDataManager::Instance()->Party_GetChrPosFromID(tgt_id - CHR_MAIN_NPC_ID);
  const BaseCharacterController* member = p >= 0 ? characters->Party_GetFigure(p) : nullptr;
  return member ? member->GetTransform() : nullptr;
}

void TalkCommands::Talk_Entry(int tgt_type, int tgt_id, const sTalk& talk) {
  Show(talk, Talk_GetTgt(tgt_type, tgt_id), {}, HukidashiController::eSceneType::Map);
}

// The screen's edge can stand in for a column or row: the side by its sign.
void TalkCommands::Talk_Entry_Pos(int column, int row, const sTalk& talk) {
  constexpr int kEdge = HukidashiController::WIN_POS_CAMERA_OUTLINE_CODE;
  Vec2 pos = Util_Game::ConvertGridToMapCoordinate(column, row, false);
  const Camera* camera = Camera::main();
  const HukidashiManager* balloons = HukidashiManager::Instance();
  const bool edge = std::abs(column) == kEdge || std::abs(row) == kEdge;
  // Without a balloon manager or a main camera with MoveCamera, the position from the grid stays
  // as it is, even for an edge code.
  if (edge && balloons && camera && camera->object().get<MoveCamera>()) {
    const Object& guide = *balloons->GetViewGuide();
    const Rect view = camera->view();
    // The guide's anchors narrow the view sideways only. With a view from x 0 to 10 and anchors
    // 0.1 and 0.9, a column of minus kEdge gives 1 and plus kEdge gives 9.
    const Vec2 min{view.x + view.w * guide.anchorMin().x, view.y};
    const Vec2 max{view.x + view.w * guide.anchorMax().x, view.max().y};
    if (std::abs(column) == kEdge) pos.x = column < 0 ? min.x : max.x;
    if (std::abs(row) == kEdge) pos.y = row < 0 ? min.y : max.y;
    // This matters for the coordinate that isn't an edge: a column off the screen, given with an
    // edge row, is pulled back into the view.
    pos = {std::clamp(pos.x, min.x, max.x), std::clamp(pos.y, min.y, max.y)};
  }
  Show(talk, nullptr, pos, HukidashiController::eSceneType::Map);
}

void TalkCommands::Talk_Entry_Btl(int tgt_type, int tgt_id, bool not_found, sTalk talk) {
  BattleScene* btl = Battle();
  if (!btl) return;
  const bool aly = tgt_type == eMes_Tgt::Btl_Aly_ID || tgt_type == eMes_Tgt::Btl_Aly_Order;
  const bool by_id = tgt_type == eMes_Tgt::Btl_Aly_ID || tgt_type == eMes_Tgt::Btl_Eny_ID;
  auto first = [&](auto fits) {
    for (int p = 0; p < btl->GetChrCnt(aly); ++p)
      if (fits(btl->GetChr(aly, p))) return p;
    return -1;
  };
  int p = first(
      [&](const Chr_Root& chr) { return by_id ? chr.GetID() == tgt_id : chr.GetChrP() == tgt_id; });
  if (p < 0 && not_found) p = first([](const Chr_Root& chr) { return chr.IsAlive(); });
  if (p < 0) return;
  // Enemies are numbered from 100 so that their balloons don't share numbers with the allies':
  // ally 2 stays 2, enemy 2 becomes 102.
  talk.m_id = aly ? p : CHR_MAIN_NPC_ID + p;
  Object* target = nullptr;
  if (const BattleView* view = BattleView::Live())
    target = aly ? view->Windows().Aly_GetUI(p).GetMesWindowGuide()
                 : view->Windows().Eny_GetUI(p).GetMesWindowGuide();
  Show(talk, target, {}, HukidashiController::eSceneType::Battle);
}

// --- talk in battles

void TalkCommands::Talk_Btl_HoldListRegister(int tgt_type, int tgt_id, bool not_found,
                                             const sTalk& talk) {
  BattleScene* btl = Battle();
  if (!btl) return;
  m_mes_hold_list_enable = true;
  for (cTalkHold& hold : m_mes_hold_list) {
    // The first free entry is taken, and one event is queued for it. When all 30 are taken,
    // neither the words nor an event are stored.
    if (hold.m_enable) continue;
    hold = {true, tgt_type, tgt_id, not_found, talk};
    btl->EvtKeep_Register(cEvtKeep::EVT_KEEP_TALK, -1, true, 0, -1);
    return;
  }
}

bool TalkCommands::Talk_Btl_HoldListProc() {
  if (!m_mes_hold_list_enable) return false;
  const auto held = [](const cTalkHold& hold) { return hold.m_enable; };
  const auto next = std::find_if(m_mes_hold_list.begin(), m_mes_hold_list.end(), held);
  const bool found = next != m_mes_hold_list.end();
  if (found) {
    // The entry is used up even if Talk_Entry_Btl finds nobody to speak; the result is still true,
    // and the line doesn't come up again.
    next->m_enable = false;
    Talk_Entry_Btl(next->m_tgt_type, next->m_tgt_id, next->m_not_found, next->m_talk);
  }
  // The switch stays on while something is held: with two lines held, the first call leaves it on,
  // the second turns it off, and a third returns false at once.
  m_mes_hold_list_enable = std::any_of(m_mes_hold_list.begin(), m_mes_hold_list.end(), held);
  return found;
}

void TalkCommands::Talk_ResetHoldList() {
  m_mes_hold_list_enable = false;
  for (cTalkHold& hold : m_mes_hold_list) hold.m_enable = false;
}

// --- the inn

int TalkCommands::Calc_Yadoya_Price() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const SaveDataManager& save_m = *SaveDataManager::Instance();
  int price = 10;
  // Empty places give a negative character and cost nothing, nor do members who aren't human. Two
  // humans of levels 5 and 8 make 10 + 15 + 24 = 49.
  for (int p = 0; p < SaveDataManager::PARTY_LEN; ++p)
    if (const int chr = save_m.Party_GetChrIDSpecPos(p); chr >= 0 && data.Chr_IsHuman(chr))
      price += 3 * save_m.Chr_GetLv(chr);
  return price;
}

// --- the party's figures

void TalkCommands::Talk_SwitchPlayerGrap(bool revert) {
  // The mark tells whether a restore is due. A call with false sets it, a call with true clears it
  // and goes on, and repeats of either return here. Without a CharacterManager it is cleared all
  // the same.
  if (m_mes_switch_player_grah != revert) return;
  m_mes_switch_player_grah = !revert;
  CharacterManager* characters = CharacterManager::Instance();
  if (!revert || !characters) return;
  const SaveDataManager& save_m = *SaveDataManager::Instance();
  const UserCacheManager& cache = *UserCacheManager::Instance();
  auto wear = [&](int p, Qv_XmlAnim_Data* data) {
    BaseCharacterController* member = characters->Party_GetFigure(p);
    if (member && data) member->Anim_SetXml(data);
  };
  // A rider's animation goes to the first figure alone, and the others keep what they have.
  if (Qv_XmlAnim_Data* rider = cache.Rider_GetXml(save_m.User_GetRiderType()))
    return wear(0, rider);
  for (int p = 0; p < SaveDataManager::PARTY_LEN; ++p) {
    const int chr = save_m.Party_GetChrIDSpecPos(p);
    if (chr < 0) continue;
    const int varnek = save_m.Chr_GetVarnekID(chr);
    wear(p, varnek >= 0 ? cache.VarnekXmls_Get(varnek) : cache.PartyXmls_GetOf(chr));
  }
}
