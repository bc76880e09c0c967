#pragma once
#include <memory>
#include <string>

class LayoutBuilder;
class Scene;
class Template;

// Makes a scene's objects piece by piece while another scene still runs. Nobody finds them and no
// hook of theirs runs before their release.
class SceneBuild {
 public:
  SceneBuild(const Template& layout, const std::string& path);
  ~SceneBuild();
  bool advance();  // by one piece; false when there is none left
  std::unique_ptr<Scene> takeScene();
  void release();  // once its scene is loaded

 private:
  std::unique_ptr<Scene> scene_;
  std::unique_ptr<LayoutBuilder> builder_;
};
