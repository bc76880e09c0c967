/*
 * Switches between a list of topics and the page of the chosen one. ChangeProc shows one of the
 * two spaces and hides the other, and MainProc passes the frame to the matching method. In the
 * list, a click on another topic moves the choice and a click on the chosen one opens its page.
 * The topic's number ties everything together: it indexes the titles, the layouts and the buttons
 * alike.
 */
#include "menus/help/menu_help_controller.h"

#include "core/asked_by_code.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/scene/needed.h"
#include "engine/scene/template.h"
#include "menus/common/menu_input.h"
#include "menus/help/help_pages.h"

using namespace LocaleTextNames;

namespace {
// The order is that of eHelp, not of the numbers in the names: Btl_3 is 3 and finds
// "help_12_btl_3". A new topic needs its enum value and its entry at the same position.
constexpr struct {
  const char* page;
  int title;
} TOPICS[MenuHelpController::eHelp::Max] = {
    {"help_01_field", HELP_FIELD_TITLE_ID},   {"help_02_menu", HELP_MENU_TITLE_ID},
    {"help_03_status", HELP_STA_TITLE_ID},    {"help_12_btl_3", HELP_BTL_3_TITLE_ID},
    {"help_04_btl_1", HELP_BTL_1_TITLE_ID},   {"help_05_btl_2", HELP_BTL_2_TITLE_ID},
    {"help_06_buff", HELP_BUFF_TITLE_ID},     {"help_07_combo", HELP_COMBO_TITLE_ID},
    {"help_08_equip", HELP_EQU_TITLE_ID},     {"help_09_bounty", HELP_BOUNTY_TITLE_ID},
    {"help_10_supply", HELP_SUPPLY_TITLE_ID}, {"help_11_remodel", HELP_REMODEL_TITLE_ID}};

// Kept in the order of TOPICS, so that Page_Build can use the topic's number as the index.
const std::vector<std::string> PAGES = [] {
  std::vector<std::string> layouts;
  for (const auto& topic : TOPICS)
    layouts.push_back(AskedByCode::one("layout", std::string("Prefabs/Help/") + topic.page));
  return layouts;
}();

bool IsTopic(int topic) {
  return topic >= 0 && topic < std::ssize(TOPICS);
}
}  // namespace

std::string MenuHelpController::GetPrefab(int topic) {
  return IsTopic(topic) ? TOPICS[topic].page : "";
}

int MenuHelpController::GetTitle(int topic) {
  return IsTopic(topic) ? TOPICS[topic].title : -1;
}

void MenuHelpController::fields(Fields& f) {
  needed(f)("topics", m_btn_space)("focus", m_hk)("layout", m_btn_layout);
  needed(f)("topicScroll", m_btn_scroll)("page", m_page_space)("pageTitle", m_page_title);
  needed(f)("pageScroll", m_page_scroll);
}

void MenuHelpController::Initialize() {
  ChangeProc(eProc::Btn);
  // Texts are matched to topics by their order below the layout, so the scene's buttons must
  // follow eHelp. A text too many would get the number -1.
  const std::vector<Text*> titles = m_btn_layout->object().allBelow<Text>();
  for (int topic = 0; topic < std::ssize(titles); ++topic)
    titles[topic]->setNumber(GetTitle(topic));
  m_btn_layout->RunLayout();
  m_hk->Initialize();
}

void MenuHelpController::ChangeProc(eProc proc) {
  m_proc = proc;
  m_btn_space->setActive(proc == eProc::Btn);
  m_page_space->setActive(proc == eProc::Page);
}

void MenuHelpController::MainProc() {
  MenuInput::CancelClicks(GetBackBtn());
  if (m_proc == eProc::Btn)
    Btn_Proc();
  else
    Page_Proc();
}

void MenuHelpController::Btn_Proc() {
  m_hk->KeyProc();
  // Scrolls to the cursor just when a key moved it, which leaves the list where the player dragged
  // it otherwise.
  if (m_hk->GetKeyDir() != BtnConnector::eKeyDir::None)
    m_btn_scroll->NodeShowPosMove_UseRect(m_hk->m_btns[m_hk->GetCursorP()].m_btn->object());

  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) return BackToTop();
  if (event.sel == -1) return;
  // The exchange returns the former choice. Going from 0 to 2 counts as a move, and a second click
  // on 2 does not. As the choice starts at Field, the first click on that topic opens it at once.
  const bool moved = std::exchange(m_btn_sel, event.sel) != event.sel;
  MenuInput::PlaySE(ConstantName::GetSE_Cursor(moved));
  if (moved) return;
  ChangeProc(eProc::Page);
  // The page is built again only for another topic than last time. Non matches no topic, so the
  // first opening builds one; reopening the same topic keeps the page as it was left.
  if (std::exchange(m_btn_prev_sel, m_btn_sel) != m_btn_sel) Page_Build();
}

void MenuHelpController::Page_Build() {
  Object& content = *m_page_scroll->content;
  if (m_page) m_page->destroy();
  m_page = &Assets::resource<Template>(PAGES.at(static_cast<size_t>(m_btn_sel))).copy(&content);
  // Setup has to precede the reading of the page's size below. A page without this component is
  // shown just as its layout has it.
  if (auto* page = m_page->get<Help_DeltaBase>()) page->Setup();
  m_page_title->setNumber(GetTitle(m_btn_sel));
  content.setSize({content.size().x, m_page->size().y});
  content.setPosition({content.position().x, 0});
  // Stops any scrolling still under way from the former page, which would carry the new one away
  // from its top.
  m_page_scroll->stopMovement();
  m_page_scroll->SetVerticalScrollBarActive();
}

void MenuHelpController::Page_Proc() {
  m_page_scroll->HardkeyScroll(false, 0, true, KEY_SCROLL);
  if (BtnEvent::Take().IsBack()) ChangeProc(eProc::Btn);
}
