// An image with a round hole. Places and sizes in pixels of the resolution.
uniform float _PinHoleRadius = 0.0;
uniform vec4 _PinHoleCenter = vec4(360.0, 640.0, 0.0, 0.0);
uniform vec4 _PinHoleResolution = vec4(720.0, 1280.0, 0.0, 0.0);

vec4 paint()
{
    float outside = smoothstep(-1.0, 1.0, distance(local * _PinHoleResolution.xy, _PinHoleCenter.xy) - _PinHoleRadius);
    return texture(_MainTex, uv) * tint * (_PinHoleRadius > 0.0 ? outside : 1.0);
}
