void main() {
  result = picture(uv);
  result.rgb = vec3(lightness(result.rgb));
}
