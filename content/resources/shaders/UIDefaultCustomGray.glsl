// As UIDefaultCustom, without colours.
void main() {
  result = picture(uv);
  result.rgb = vec3(min(lightness(result.rgb) * 2.0, 1.0));
}
