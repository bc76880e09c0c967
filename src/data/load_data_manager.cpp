/*
 * Fills the master tables by playing scripts: onCreate installs Load_EvtProc as the hook of
 * EventManager, AllLoading plays one script a step, and Load passes the operands to the tables
 * that carry the opcode. onCreate has to run before AllLoading, or the hook is not in place.
 */
#include "data/load_data_manager.h"

#include "core/util_game.h"
#include "core/util_text.h"
#include "data/map_winds.h"
#include "frame/scenes/loading_manager.h"
#include "script/event_manager.h"

// One table, from the script that holds it.
static void Load_EvtProc(EventManager& events, int opcode) {
  struct Operands : TableSource {
    explicit Operands(EventManager& events) : events(events) {}
    int ReadEvent(int bytes) override { return events.ReadEvent(bytes); }
    std::string ReadEvent_String() override { return events.ReadEvent_String(); }
    EventManager& events;
  } operands(events);
  if (LoadDataManager* data = LoadDataManager::Instance()) data->Load(opcode, operands);
}

LoadDataManager::LoadDataManager() : m_map_winds(std::make_unique<MapWinds>(*this)) {}
// Defined here, where map_winds.h is included, because the unique_ptr needs the complete MapWinds
// to delete it.
LoadDataManager::~LoadDataManager() = default;

void LoadDataManager::Release() {
  m_map_winds->Wind_Release();
}

void LoadDataManager::onCreate() {
  if (!CheckInstance()) return;
  m_so = Util_Game::GetSettings<LoadDataSO>();
  EventManager::LoadTable = &Load_EvtProc;
}

Routine LoadDataManager::AllLoading() {
  LoadingManager* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  std::string last;
  for (const TableBase* table : all) {
    std::string eventer = table->place.eventer;
    // Compares with the table just before and no other, so tables from the same script have to
    // stand together in the list, or that script is played again.
    if (eventer == last) continue;
    // The caller goes on in the frame of the last one.
    if (!last.empty()) co_yield -1.0f;
    FileRead(eventer, loading);
    last = eventer;
  }
}

void LoadDataManager::FileRead(const std::string& name, LoadingManager* loading) {
  if (EventManager* events = EventManager::Instance()) {
    events->SetEventer("ev_data", name);
    events->PlayEventAll();
  }
  if (loading) loading->AddProgress();
}

void LoadDataManager::Load(int opcode, TableSource& source) {
  // Goes on after a match, so tables that share an opcode read from the same source one after the
  // other, in list order.
  for (TableBase* table : all)
    if (table->place.opcode == opcode) table->Load(source);
}

std::string LoadDataManager::LineBreaks(std::string text) {
  Util::ReplaceAll(text, "%r", "\n");
  return text;
}
