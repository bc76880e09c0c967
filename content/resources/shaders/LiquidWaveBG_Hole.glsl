// A picture that moves like water, open around one place: pixels from the lower left corner.
uniform vec4 _HolePos;
uniform float _HoleSize;
void main() {
  vec2 wave = vec2(sin(uv.y * 18.0 + Seconds * 1.3), cos(uv.x * 14.0 + Seconds)) * 0.006;
  float away = distance(gl_FragCoord.xy, _HolePos.xy) / max(_HoleSize, 1.0);
  result = picture(uv + wave) * smoothstep(0.6, 1.0, away);
}
