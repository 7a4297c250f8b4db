// The camera's picture inside a circle, black around it. Places and sizes in pixels of the resolution.
uniform float _PinHoleRadius = 2000.0;
uniform vec4 _PinHoleCenter = vec4(360.0, 640.0, 0.0, 0.0);
uniform vec4 _PinHoleResolution = vec4(720.0, 1280.0, 0.0, 0.0);

vec4 paint()
{
    float inside = smoothstep(1.0, -1.0, distance(uv * _PinHoleResolution.xy, _PinHoleCenter.xy) - _PinHoleRadius);
    vec4 color = texture(_MainTex, uv);
    return vec4(color.rgb * (_PinHoleRadius > 0.0 ? inside : 0.0), color.a);
}
