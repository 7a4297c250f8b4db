// A sprite whose colour may be brighter than white. Factors: 1 one, 5 source alpha, 10 one minus source alpha.
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _BlendOpSrc = 5.0;
uniform float _BlendOpDst = 10.0;

vec4 paint()
{
    vec4 color = texture(_MainTex, uv) * tint;
    color.rgb *= _Color.rgb * (_BlendOpSrc > 1.5 ? _Color.a : 1.0);
    color.a *= _BlendOpDst > 1.5 ? _Color.a : 0.0;
    return color;
}
