// Night over the whole picture, with up to five lights in it. Positions are pixels from the lower
// left corner, ranges world units.
uniform vec4 _LightPos_1, _LightPos_2, _LightPos_3, _LightPos_4, _LightPos_5;
uniform float _LightRange_1, _LightRange_2, _LightRange_3, _LightRange_4, _LightRange_5;
const vec3 kNight = vec3(0.42, 0.42, 0.60);
const vec3 kWarmth = vec3(1.06, 1.0, 0.88);

float light(vec4 position, float range) {
  float away = distance(uv * TargetSize, position.xy) / max(range * PixelsPerUnit, 1.0);
  return 1.0 - smoothstep(0.35, 1.0, away);
}

void main() {
  float dark = 1.0;
#if defined(_COUNT_LIGHT_1) || defined(_COUNT_LIGHT_2) || defined(_COUNT_LIGHT_3) || \
    defined(_COUNT_LIGHT_4) || defined(_COUNT_LIGHT_5)
  dark *= 1.0 - light(_LightPos_1, _LightRange_1);
#endif
#if defined(_COUNT_LIGHT_2) || defined(_COUNT_LIGHT_3) || defined(_COUNT_LIGHT_4) || \
    defined(_COUNT_LIGHT_5)
  dark *= 1.0 - light(_LightPos_2, _LightRange_2);
#endif
#if defined(_COUNT_LIGHT_3) || defined(_COUNT_LIGHT_4) || defined(_COUNT_LIGHT_5)
  dark *= 1.0 - light(_LightPos_3, _LightRange_3);
#endif
#if defined(_COUNT_LIGHT_4) || defined(_COUNT_LIGHT_5)
  dark *= 1.0 - light(_LightPos_4, _LightRange_4);
#endif
#if defined(_COUNT_LIGHT_5)
  dark *= 1.0 - light(_LightPos_5, _LightRange_5);
#endif
  result = picture(uv);
  result.rgb *= mix(kWarmth, kNight, dark);
}
