// A sprite out of focus: 0 sharp, 5 a soft cloud.
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _Factor = 0.0;

vec4 paint()
{
    vec4 color = _Factor > 0.0 ? soften(_MainTex, uv, _MainTex_TexelSize.xy * _Factor * 4.0) : texture(_MainTex, uv);
    return color * tint * vec4(_Color.rgb * _Color.a, _Color.a);
}
