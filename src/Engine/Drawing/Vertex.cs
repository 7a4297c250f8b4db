using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// One corner of what is drawn. <c>Local</c> runs from (0, 0) to (1, 1) over the whole shape, whatever part of the texture it shows.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector2 uv, uint color, Vector2 local)
{
    public const int Size = 32;

    public Vector3 Position = position;
    public Vector2 Uv = uv;
    public uint Color = color;
    public Vector2 Local = local;

    /// <summary>Four premultiplied bytes. An additive colour keeps its light and covers nothing.</summary>
    public static uint Pack(Color color)
    {
        float a = Math.Clamp(color.A, 0, 1);
        return Byte(color.R * a) | Byte(color.G * a) << 8 | Byte(color.B * a) << 16 | Byte(a) << 24;
        static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
    }
}
