// Blurs up and down, unevenly from column to column.
void main() {
  float noise = fract(sin(floor(uv.x * TargetSize.x / 3.0) * 12.9898 + floor(Seconds * 12.0)) * 43758.5453);
  float reach = (0.4 + noise) * 0.012;
  vec4 sum = vec4(0.0);
  for (int i = -3; i <= 3; ++i) sum += picture(uv + vec2(0.0, float(i) * reach / 3.0));
  result = sum / 7.0;
}
