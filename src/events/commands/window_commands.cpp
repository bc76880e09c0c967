#include "characters/character_manager.h"
#include "core/util_color.h"
#include "core/util_game.h"
#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "frame/scenes/fade_manager.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"

// --- choices and lists

void EventManager::Select_Open(std::string question, int person, int image, bool align_left) {
  const int count = ReadEvent_Short();
  ReadEvent_Short();
  // Japanese texts are set with blanks that belong to the writer, not to the reader.
  const bool japanese = SaveDataManager::Instance()->Sys_GetLocale() == eLocaleLanguage::JP;
  std::vector<std::string> choices;
  for (int i = 0; i < count; ++i) {
    std::string choice = Util_Game::ConvCharaName(ReadEvent_String());
    for (const char* blank : {" ", "　"})
      if (japanese) Util::ReplaceAll(choice, blank, "");
    choices.push_back(std::move(choice));
  }
  Texture* face = nullptr;
  Rect area;
  CharacterManager* characters = CharacterManager::Instance();
  if (person != -1 && characters) characters->NPC_GetRawImageData(person, face, area, image);
  question = Util_Game::ConvCharaName(question);
  Util::ReplaceAll(question, "%r", "\n");
  UIManager::Instance()->Select_Resister(true, question, face, area, count, choices, align_left);
}

bool EventManager::Select_EvtProc(int opcode) {
  UIManager* ui = UIManager::Instance();
  if (!ui) return SkipCommand(opcode), true;
  const SaveDataManager* save_m = SaveDataManager::Instance();
  switch (opcode) {
    case 700:
    case 701: {
      const std::string question = ReadEvent_String();
      const int person = ReadEvent_Short();
      Select_Open(question, person, opcode == 701 ? ReadEvent_Short() : 0, false);
      return true;
    }
    case 702:
      Select_Open(ReadEvent_String(), -1, 0, false);
      return true;
    case 703: {
      const int answer = ui->Select_InputProcess();
      if (answer < 0) return WaitNowEvent();
      m_jump_number = answer;
      return false;
    }
    case 704: {
      const auto [view_pos, count, width] = ReadEvent_Shorts<3>();
      std::vector<std::string> titles;
      std::vector<int> blocks;
      for (int i = 0; i < count; ++i) {
        titles.push_back(ReadEvent_String());
        blocks.push_back(ReadEvent(1));
      }
      if (CharacterManager* characters = CharacterManager::Instance()) characters->Player_Stop();
      ui->List_Register(view_pos, width, titles, blocks, GetReadPosition());
      return true;
    }
    case 705: {
      const int row = ui->List_InputProcess();
      if (row < 0) return WaitNowEvent();
      m_jump_number = ui->List_Jump(row);
      ui->List_SetEnable(false);
      return ms_EV_JUMP(m_jump_number, 0);
    }
    case 707:
      SetReadPosition(ui->List_Back());
      ui->List_SetEnable(true);
      return true;
    case 708: {
      std::string question = ReadEvent_String();
      const int person = ReadEvent_Short();
      Util::ReplaceAll(question, "【値】", std::to_string(m_t_i[YADOYA_PRICE_P]));
      std::string gold = LocaleTextNames::GetLocaleText(LocaleTextNames::UTIL_GOLD_FULL_ID);
      Util::ReplaceAll(gold, "【所持金】", Util::ConvSeparator_1000(save_m->User_GetGold()));
      Select_Open(question + "\n" + gold, person, 0, true);
      return true;
    }
    case 709: {
      std::string question = ReadEvent_String();
      const std::string name_mark = ReadEvent_String(), count_mark = ReadEvent_String();
      const int item = ReadEvent_Short();
      const int kind = save_m->Item_GetItemTypeAtID(item);
      const int owned = save_m->Item_GetCnt(kind, LoadDataManager::Item_GetArrP(item));
      Util::ReplaceAll(question, name_mark, LoadDataManager::Instance()->Item_GetName(item));
      Util::ReplaceAll(question, count_mark, std::to_string(owned));
      Select_Open(question, -1, 0, false);
      return true;
    }
    default:
      return SkipCommand(opcode), true;
  }
}

// --- message boxes

bool EventManager::SysMes_Open(int opcode) {
  UIManager& ui = *UIManager::Instance();
  ui.SysMes_SetTextAlign(ReadEvent_Short());
  std::string text;
  if (opcode == 800) {
    text = Util_Game::ConvCharaName(ReadEvent_String());
  } else {
    const int pages = ReadEvent_Short();
    ui.SysMes_MultiText_Register(pages);
    for (int i = 0; i < pages; ++i)
      ui.SysMes_MultiText_Register(i, Util_Game::ConvCharaName(ReadEvent_String()));
  }
  ui.SysMes_Fad_Register(true, true, -1, -1);
  ui.SysMes_SetEvtEnable(true);
  using Type = SysMesController::eSceneType;
  ui.SysMes_Register(text, MapScene::Live() ? Type::Field : Type::Other, 0);
  return true;
}

bool EventManager::SysMes_EvtProc(int opcode, bool, float) {
  UIManager* ui = UIManager::Instance();
  if (!ui) return SkipCommand(opcode), true;
  if (opcode == 800 || opcode == 801) return SysMes_Open(opcode);
  if (opcode == 802) return ui->SysMes_InputProcess() ? false : WaitNowEvent();
  return true;
}

// --- captions

void EventManager::Telop_Open(int opcode) {
  const int align = ReadEvent_Short();
  const std::string text = Util_Game::ConvCharaName(ReadEvent_String());
  std::array<float, 4> area;
  for (float& side : area) side = GetReadEvent_FloatToShort(2);
  std::optional<Color> color;
  if (opcode != 900) color = eColorListExtension::GetColor(ReadEvent_Short());
  if (opcode == 902) color->a = GetReadEvent_FloatToShort(2);
  UIManager::Instance()->Telop_Show(text, area[0], area[1], area[2], area[3], color, true, align);
}

bool EventManager::Telop_EvtProc(int opcode, bool fast, float rate) {
  UIManager* ui = UIManager::Instance();
  if (!ui) return SkipCommand(opcode), true;
  switch (opcode) {
    case 900:
    case 901:
    case 902:
      Telop_Open(opcode);
      return true;
    case 903:
      return ui->Telop_Proc() ? false : WaitNowEvent();
    case 905:
      ui->Telop_SetHideTime(ReadEvent_Time(fast, rate));
      return false;
    default:
      return true;
  }
}

// --- fades

bool EventManager::Fade_EvtProc(int opcode, bool fast, float rate) {
  FadeManager* fade = FadeManager::Instance();
  if (!fade) return SkipCommand(opcode), opcode != 1000 && opcode != 1005;
  switch (opcode) {
    case 1000:
      fade->SetColor(eColorListExtension::GetColor(ReadEvent_Short()));
      return false;
    case 1001:
    case 1002:
    case 1003:
    case 1004: {
      const float time = ReadEvent_Time(fast, rate);
      const bool part = opcode == 1002 || opcode == 1004;
      const float from = part ? GetReadEvent_FloatToShort(2) : 0;
      const float to = part ? GetReadEvent_FloatToShort(2) : 1;
      if (opcode <= 1002)
        fade->FadeIn(time, {}, {}, from, to);
      else
        fade->FadeOut(time, {}, {}, from, to);
      return true;
    }
    case 1005:
      m_fad_b_time = GetReadEvent_FloatToShort(2);
      return false;
    default:
      return true;
  }
}
