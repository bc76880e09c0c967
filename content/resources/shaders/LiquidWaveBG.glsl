// A picture that moves like water.
void main() {
  vec2 wave = vec2(sin(uv.y * 18.0 + Seconds * 1.3), cos(uv.x * 14.0 + Seconds)) * 0.006;
  result = picture(uv + wave);
}
