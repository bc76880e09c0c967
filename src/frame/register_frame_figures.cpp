/*
 * Registers a group of classes under the names by which they are looked up, components first and
 * settings after them; it has to run before such a lookup.
 */
#include "frame/register_frame_figures.h"

#include "engine/scene/template.h"
#include "frame/effect_manager.h"
#include "frame/flash_manager.h"
#include "frame/material_manager.h"
#include "frame/post_effect_light.h"
#include "frame/post_effect_util.h"
#include "frame/qv_xml_anim_ctrl.h"
#include "frame/shader_binder_manager.h"

void registerFrameFigures() {
  ComponentTypes::add<EffectManager>("EffectManager");
  ComponentTypes::add<FlashManager>("FlashManager");
  ComponentTypes::add<ImageFlashEntry>("ImageFlashEntry");
  ComponentTypes::add<MaterialManager>("MaterialManager");
  ComponentTypes::add<PostEffectLight>("PostEffectLight");
  ComponentTypes::add<PostEffectUtil>("PostEffectUtil");
  ComponentTypes::add<Qv_XmlAnim_Ctrl>("Qv_XmlAnim_Ctrl");
  ComponentTypes::add<ShaderBinderManager>("ShaderBinderManager");
  // FlashManager and FlashManagerObject are two entries in two tables; neither brings the other
  // with it.
  SettingsTypes::add<FlashManagerObject>("FlashManagerObject");
  SettingsTypes::add<MaterialManagerObject>("MaterialManagerObject");
  SettingsTypes::add<ShaderBinderProperty>("ShaderBinderProperty");
}
