/*
 * Carries out the script commands for choices, lists, message boxes, captions and fades by handing
 * their operands to UIManager and FadeManager. Opening and waiting are separate commands: ask,
 * list or message opens something, and answer, list_answer or message_wait runs again frame by
 * frame until the player is done. What was chosen is left in m_jump_number. The entry functions
 * check that the manager exists, and the static helpers behind them use it without a check.
 */
#include "characters/character_manager.h"
#include "core/util_color.h"
#include "core/util_game.h"
#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "events/commands/plain_commands.h"
#include "events/commands/script_families.h"
#include "field/map_scene.h"
#include "frame/scenes/fade_manager.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "script/script_command.h"

// --- choices and lists

static void Select_Open(ScriptCommand& cmd, std::string question, int person, int image,
                        bool align_left) {
  const int count = cmd.Number();
  // This operand isn't used, but has to be read to get to the first choice.
  cmd.Number();
  // Japanese texts are set with blanks that belong to the writer, not to the reader.
  const bool japanese = SaveDataManager::Instance()->Sys_GetLocale() == eLocaleLanguage::JP;
  std::vector<std::string> choices;
  for (int i = 0; i < count; ++i) {
    std::string choice = cmd.Text();
    for (const char* blank : {" ", "　"})
      if (japanese) Util::ReplaceAll(choice, blank, "");
    // The blanks go before the names are converted, so blanks that the conversion brings in are
    // kept.
    choices.push_back(Util_Game::ConvCharaName(choice));
  }
  Texture* face = nullptr;
  Rect area;
  CharacterManager* characters = CharacterManager::Instance();
  // With -1 for the person, or without a CharacterManager, face stays null.
  if (person != -1 && characters) characters->NPC_GetRawImageData(person, face, area, image);
  question = Util_Game::ConvCharaName(question);
  Util::ReplaceAll(question, "%r", "\n");
  UIManager::Instance()->Select_Resister(true, question, face, area, count, choices, align_left);
}

static void Select_Ask(ScriptCommand& cmd) {
  const SaveDataManager& save_m = *SaveDataManager::Instance();
  std::string question = cmd.Text();
  switch (cmd.opcode) {
    case "ask_inn"_cmd: {
      const int person = cmd.Number();
      // The price was left in InnPrice() by talk_inn, which must therefore run before this
      // command.
      Util::ReplaceAll(question, "【値】", std::to_string(cmd.events.InnPrice()));
      std::string gold = LocaleTextNames::GetLocaleText(LocaleTextNames::UTIL_GOLD_FULL_ID);
      Util::ReplaceAll(gold, "【所持金】", Util::ConvSeparator_1000(save_m.User_GetGold()));
      return Select_Open(cmd, question + "\n" + gold, person, 0, true);
    }
    case "ask_item"_cmd: {
      // The script brings its own marks. With the marks X and N, an item called Herb and 3 of them
      // owned, "X? You have N." becomes "Herb? You have 3."
      const std::string name_mark = cmd.Text(), count_mark = cmd.Text();
      const int item = cmd.Number();
      const int owned = save_m.Item_GetCnt(save_m.Item_GetItemTypeAtID(item),
                                           LoadDataManager::Item_GetArrP(item));
      Util::ReplaceAll(question, name_mark, LoadDataManager::Instance()->Item_GetName(item));
      Util::ReplaceAll(question, count_mark, std::to_string(owned));
      return Select_Open(cmd, question, -1, 0, false);
    }
    case "ask"_cmd:
      return Select_Open(cmd, question, -1, 0, false);
    default: {
      const int person = cmd.Number();
      const int image = cmd.opcode == "ask_person_image"_cmd ? cmd.Number() : 0;
      return Select_Open(cmd, question, person, image, false);
    }
  }
}

static void List_Open(ScriptCommand& cmd) {
  const auto [view_pos, count, width] = cmd.Numbers<3>();
  std::vector<std::string> titles;
  std::vector<int> blocks;
  for (int i = 0; i < count; ++i) {
    titles.push_back(cmd.Text());
    blocks.push_back(cmd.Block());
  }
  if (CharacterManager* characters = CharacterManager::Instance()) characters->Player_Stop();
  // The read position is taken once all rows are read, so it lies behind the operands of this
  // command.
  UIManager::Instance()->List_Register(view_pos, width, titles, blocks,
                                       cmd.events.GetReadPosition());
}

void Select_EvtProc(ScriptCommand& cmd) {
  UIManager* ui = UIManager::Instance();
  if (!ui) return cmd.Skip();
  switch (cmd.opcode) {
    case "answer"_cmd: {
      const int answer = ui->Select_InputProcess();
      // Below zero there is no answer yet, and the command runs again in the next frame.
      if (answer < 0) return cmd.WaitWhile(true);
      cmd.events.m_jump_number = answer;
      return;
    }
    case "list"_cmd:
      return List_Open(cmd);
    case "list_answer"_cmd: {
      const int row = ui->List_InputProcess();
      if (row < 0) return cmd.WaitWhile(true);
      // The row is turned into its jump before the list is switched off; m_jump_number then holds
      // the jump, not the row.
      cmd.events.m_jump_number = ui->List_Jump(row);
      ui->List_SetEnable(false);
      return cmd.JumpIf(true, cmd.events.m_jump_number);
    }
    case "list_again"_cmd:
      // Sends the script back to the position that the list gives, and shows the list again
      // without registering it anew.
      cmd.events.SetReadPosition(ui->List_Back());
      return ui->List_SetEnable(true);
    case "list_end"_cmd:
      return;
    default:
      return Select_Ask(cmd);
  }
}

// --- message boxes

static void SysMes_Open(ScriptCommand& cmd) {
  UIManager& ui = *UIManager::Instance();
  ui.SysMes_SetTextAlign(cmd.Number());
  std::string text;
  if (cmd.opcode == "message"_cmd) {
    text = Util_Game::ConvCharaName(cmd.Text());
  } else {
    // The number of pages is announced first, then each page goes in by its index; text itself
    // stays blank.
    const int pages = cmd.Number();
    ui.SysMes_MultiText_Register(pages);
    for (int i = 0; i < pages; ++i)
      ui.SysMes_MultiText_Register(i, Util_Game::ConvCharaName(cmd.Text()));
  }
  ui.SysMes_Fad_Register(true, true, -1, -1);
  ui.SysMes_SetEvtEnable(true);
  using Type = SysMesController::eSceneType;
  ui.SysMes_Register({.text = text,
                      .type = MapScene::Live() ? Type::Field : Type::Other,
                      .use_back_filter = false});
}

void SysMes_EvtProc(ScriptCommand& cmd) {
  UIManager* ui = UIManager::Instance();
  if (!ui) return cmd.Skip();
  // All but message_wait open a box. The wait serves the input first and then asks whether the box
  // is still enabled, so each waiting frame reaches the input.
  if (cmd.opcode != "message_wait"_cmd) return SysMes_Open(cmd);
  // Somebody else may have served the box until it closed.
  cmd.WaitWhile(!ui->SysMes_InputProcess() && ui->SysMes_IsEnabled());
}

// --- captions

static void Telop_Open(ScriptCommand& cmd) {
  const int align = cmd.Number();
  const std::string text = Util_Game::ConvCharaName(cmd.Text());
  std::array<float, 4> area;
  for (float& side : area) side = cmd.Hundredths();
  std::optional<Color> color;
  if (cmd.opcode != "caption"_cmd) color = eColorListExtension::GetColor(cmd.Number());
  // color is set by now, because caption_faint has passed the test above as well; its own opacity
  // replaces that of the colour.
  if (cmd.opcode == "caption_faint"_cmd) color->a = cmd.Hundredths();
  UIManager::Instance()->Telop_Show(text, area[0], area[1], area[2], area[3], color, true, align);
}

void Telop_EvtProc(ScriptCommand& cmd) {
  UIManager* ui = UIManager::Instance();
  if (!ui) return cmd.Skip();
  switch (cmd.opcode) {
    case "caption"_cmd:
    case "caption_coloured"_cmd:
    case "caption_faint"_cmd:
      Telop_Open(cmd);
      return;
    case "caption_wait"_cmd:
      return cmd.WaitWhile(!ui->Telop_Proc());
    case "caption_hide"_cmd:
      ui->Telop_SetHideTime(cmd.Time());
      return;
    case "caption_pause"_cmd:
      return;
    default:
      return cmd.Unhandled();
  }
}

// --- fades

void Fade_EvtProc(ScriptCommand& cmd) {
  FadeManager* fade = FadeManager::Instance();
  // Without a fade manager even fade_of_scenes is skipped, though it starts no fade.
  if (!fade) return cmd.Skip();
  switch (cmd.opcode) {
    case "fade_colour"_cmd:
      fade->SetColor(eColorListExtension::GetColor(cmd.Number()));
      return;
    case "fade_in"_cmd:
    case "fade_in_part"_cmd:
    case "fade_out"_cmd:
    case "fade_out_part"_cmd: {
      const float time = cmd.Time();
      const bool part = cmd.opcode == "fade_in_part"_cmd || cmd.opcode == "fade_out_part"_cmd;
      // A whole fade runs from 0 to 1 and has no operands for it; a part reads its start before
      // its end, in the order of the script.
      const float from = part ? cmd.Hundredths() : 0;
      const float to = part ? cmd.Hundredths() : 1;
      if (cmd.opcode == "fade_in"_cmd || cmd.opcode == "fade_in_part"_cmd)
        fade->FadeIn(time, {}, {}, from, to);
      else
        fade->FadeOut(time, {}, {}, from, to);
      return;
    }
    case "fade_of_scenes"_cmd:
      // No fade starts here: the time is kept for the next opening of a staged event.
      ScriptFamilies::Of(cmd.events).stage.m_fad_b_time = cmd.Hundredths();
      return;
    default:
      return cmd.Unhandled();
  }
}
