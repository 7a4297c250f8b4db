#version 330
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in vec2 vertexLocal;
out vec2 uv;
out vec4 tint;
out vec2 local;
uniform mat4 engineView;
uniform vec4 engineUv;

void main()
{
    uv = vertexUv * engineUv.xy + engineUv.zw;
    tint = vertexColor;
    local = vertexLocal;
    gl_Position = engineView * vec4(vertexPosition, 1.0);
    gl_Position.z = 0.0;    // the order is the sorting's; near and far planes cut nothing
}
