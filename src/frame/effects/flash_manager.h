#pragma once
#include <vector>

#include "core/singleton_component.h"
#include "engine/assets/settings.h"
#include "engine/ui/controls.h"

struct eFlashType {
  enum Value : int { Default, Fast };  // portraits in battle use a third one
};

// One colour that swings between two others.
class FlashSetting {
 public:
  void fields(Fields& f);
  void Initialize();
  void Proc(float delta);
  Color GetNowColor() const { return m_now_color; }

  Color DefaultColor = GRAY, MaxColor = GRAY, MinColor = GRAY;
  float ProcTime = 0.5f;  // seconds from one end to the other

 private:
  static constexpr Color GRAY{0.5f, 0.5f, 0.5f, 1};
  Color m_now_color = GRAY;
  int m_now_sign = 1;
  float m_now_time = 0;  // fraction of the way
};

class FlashManagerObject final : public SettingsOf<FlashManagerObject> {
 public:
  void fields(Fields& f) override { f("SettingList", SettingList); }
  std::vector<FlashSetting> SettingList;  // by flash type
};

// Makes pictures of the interface pulse, all of one type in step. Those of a button pulse only
// while it can be used.
class FlashManager final : public SingletonComponent<FlashManager> {
 public:
  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  void AddImg(Graphic* img, int type);  // one that is known keeps its type
  void RemoveImg(Graphic* img);

  // --- offered, not used by the game
  void ClearImg();
  void SetImgColor(Graphic* img);      // at once
  void AddBtn(Object* obj, int type);  // the button and the picture found on it
  void AddBtn(Button* btn, Graphic* img, int type);
  // Pictures of a button that lives on get back their resting colour.
  void RemoveBtn(Object* obj, bool can_destroy);
  void RemoveBtn(Button* btn, bool can_destroy);
  void ClearBtn();
  void SetBtnFlashEnable(Button* btn, bool enable);

 private:
  struct sImg {
    Ref<Graphic> m_img;
    int m_type;
  };
  struct sBtn {
    Ref<Button> m_btn;
    int m_type;
    bool m_enable;
    std::vector<Ref<Graphic>> m_imgs;
  };
  sBtn* FindBtn(const Button* btn);
  Color GetColor(int type) const;
  Color GetDefaultColor(int type) const;

  Ref<FlashManagerObject> m_self;
  bool m_proc_cancel = true;
  std::vector<Color> m_proc_color_list;  // of this frame, by flash type
  std::vector<sImg> m_img_list;
  std::vector<sBtn> m_btn_list;
};

// Makes the picture on its object pulse.
class ImageFlashEntry final : public Component {
 public:
  int EntryFlashKind = eFlashType::Default;
  void fields(Fields& f) override { f("EntryFlashKind", EntryFlashKind); }
  void onStart() override;
  void onDestroy() override;
};
