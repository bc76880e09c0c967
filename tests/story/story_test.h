#pragma once
#include "support/field_test.h"

// The sample game behind its opening, with a reader who confirms whatever is said or asked, and
// whose enemies fall at the first blow. With STORY_PICTURES set to "jp" or "en", every line leaves
// a screenshot in that language.
class StoryTest : public FieldTest {
 protected:
  StoryTest();

  void readUntil(const std::function<bool()>& done);
  void readAll() {
    readUntil([&] { return !events.IsPlaying() && !events.IsInputStop(); });
  }
  void picture();

  EventManager& events = *EventManager::Instance();

 private:
  std::string language_;
  int pictures_ = 0;
};
