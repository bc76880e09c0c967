// Covers first where the mask is bright: nothing at 1, all at 0. Without a mask it fades evenly.
// The mask repeats over the window, in pixels of the size that pictures have there.
uniform sampler2D _MaskTex;
uniform vec4 _Color;
uniform float _Range;
const float kSoftness = 0.15;
void main() {
  vec2 cell = floor(uv * TargetSize / max(1.0, floor(TargetSize.y / 360.0)));
  ivec2 tile = textureSize(_MaskTex, 0);
  float mask = texelFetch(_MaskTex, ivec2(cell) % tile, 0).r;
  float cover = clamp((mask - _Range * (1.0 + kSoftness)) / kSoftness + 1.0, 0.0, 1.0);
  if (tile.x == 1) cover = 1.0 - _Range;
  float opacity = cover * _Color.a * tint.a;
  result = vec4(_Color.rgb * opacity, opacity);
}
