// Grey 0.5 shows the picture as it is, so that a colour can also brighten it.
void main() {
  result = picture(uv);
  result.rgb = min(result.rgb * 2.0, 1.0);
}
