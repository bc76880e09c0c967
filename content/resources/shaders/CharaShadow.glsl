// A shadow on the ground, densest at the feet and gone at its far end.
void main() {
  float opacity = picture(uv).a * 0.6 * (1.0 - uv.x * uv.x);
  result = vec4(vec3(0.08, 0.06, 0.14) * opacity, opacity);
}
