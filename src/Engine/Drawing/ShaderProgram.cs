/*
 * Compiles a shader's source into a program on the graphics card and feeds it its uniforms. For
 * hands out the program kept in the shader's slot for the masked or unmasked form, and builds it
 * anew when the graphics context has changed. Begin enables the program and sets what holds for a
 * whole camera; the two Apply methods then set picture and material. They write to whichever
 * program is enabled, so Begin must come first.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>A shader on the graphics card, with the places of its properties.</summary>
sealed unsafe class ShaderProgram
{
    enum ShaderKind
    {
        Fragment = 0x8B30,
        Vertex = 0x8B31,
    }

    /// <summary>
    /// Holds only uniforms with a place in the program: one that the shader declares but doesn't
    /// use has location -1 and is left out.
    /// </summary>
    readonly (Shader.Property Property, int Location)[] properties;
    readonly int view,
        uvTransform,
        texelSize,
        time,
        screen,
        area;
    /// <summary>
    /// The index is the texture slot: 0 the picture, 1 the mask, from 2 the texture properties in
    /// the order of the properties array. Apply counts its slots the same way, so both must change
    /// together.
    /// </summary>
    readonly int[] samplers;

    readonly int context = Gpu.Context;

    public uint Id { get; }

    ShaderProgram(Shader shader, uint id)
    {
        // Location asks the program by Id, so this stands before the lookups.
        Id = id;
        properties = [.. shader.Properties.Select(p => (p, Location(p.Key.Name))).Where(p => p.Item2 >= 0)];
        (view, uvTransform, texelSize) = (Location("engineView"), Location("engineUv"), Location("_MainTex_TexelSize"));
        (time, screen, area) = (Location("_Time"), Location("_Screen"), Location("engineArea"));
        samplers = [Location("_MainTex"), Location("engineMask"), .. properties.Where(p => p.Property.IsTexture).Select(p => p.Location)];
    }

    /// <summary>A shader that doesn't compile is logged once; the plain one takes its place.</summary>
    public static ShaderProgram For(Shader shader, bool isMasked)
    {
        // A reference into the shader's array, so that the assignments below fill the cache.
        ref var program = ref shader.Programs[isMasked ? 1 : 0];
        if (program is { } ready && ready.context == Gpu.Context)
            return ready;
        // The version must lead the source. The last directive restarts the line count, so that
        // the driver's messages count within the shader's own text.
        string head = $"#version 330\n{(isMasked ? "#define MASKED" : "")}\n{Shader.ReadFile("Common.glsl")}\n#line 1\n";
        uint vertex = Compile(Shader.ReadFile("Common.vert")!, ShaderKind.Vertex);
        uint fragment = Compile(head + shader.Source, ShaderKind.Fragment);
        uint id = fragment == 0 ? 0 : Rlgl.LoadShaderProgram(vertex, fragment);
        if (id != 0)
            return program = new ShaderProgram(shader, id);
        // The plain shader is itself the fallback; without this stop the last line would call
        // itself without end.
        if (shader == Shader.Sprite)
            throw new InvalidOperationException("The graphics card's driver refuses the plain sprite shader. OpenGL 3.3 is needed.");
        Log.Warning($"Shader \"{shader.Name}\" does not compile; the plain sprite shader is used. The driver's message stands above.");
        // Stored in this shader's own slot, so later calls neither compile nor warn again while
        // the context stays.
        return program = For(Shader.Sprite, isMasked);
    }

    /// <summary>What is the same for everything a camera draws.</summary>
    public void Begin(in Matrix4x4 viewProjection, PixelRect viewport, float seconds)
    {
        Rlgl.EnableShader(Id);
        // System.Numerics keeps the translation in the last row, raylib's matrix in the last
        // column.
        Rlgl.SetUniformMatrix(view, Matrix4x4.Transpose(viewProjection));
        Rlgl.SetUniform(time, &seconds, (int)ShaderUniformDataType.Float, 1);
        var size = new Vector2(Engine.Screen.Width, Engine.Screen.Height);
        Rlgl.SetUniform(screen, &size, (int)ShaderUniformDataType.Vec2, 1);
        var pixels = new Vector4(viewport.X, viewport.Y, viewport.Width, viewport.Height);
        Rlgl.SetUniform(area, &pixels, (int)ShaderUniformDataType.Vec4, 1);
        for (int slot = 0; slot < samplers.Length; slot++)
        {
            int number = slot;
            Rlgl.SetUniform(samplers[slot], &number, (int)ShaderUniformDataType.Int, 1);
        }
    }

    public void Apply(Texture texture)
    {
        Bind(0, texture);
        if (texelSize < 0)
            return;
        var texel = new Vector4(1f / texture.Width, 1f / texture.Height, texture.Width, texture.Height);
        Rlgl.SetUniform(texelSize, &texel, (int)ShaderUniformDataType.Vec4, 1);
    }

    public void Apply(Material material, Texture? mask)
    {
        if (mask is not null)
            Bind(1, mask);
        var uv = new Vector4(material.MainTextureScale, material.MainTextureOffset.X, material.MainTextureOffset.Y);
        Rlgl.SetUniform(uvTransform, &uv, (int)ShaderUniformDataType.Vec4, 1);

        int slot = 2;
        foreach (var (property, location) in properties)
            if (property.IsTexture)
                Bind(slot++, material.GetTexture(property.Key) ?? Texture.White);
            else
                Set(property, location, material.Values(property.Key));
    }

    /// <summary>
    /// Packs the elements without gaps, as OpenGL reads them: the second element of a vec3 array
    /// starts at packed[3]. Elements that the material doesn't give take the default, and surplus
    /// ones are dropped.
    /// </summary>
    static void Set(in Shader.Property property, int location, ReadOnlySpan<Vector4> values)
    {
        var (width, kind) = property.Type switch
        {
            "float" => (1, ShaderUniformDataType.Float),
            "vec2" => (2, ShaderUniformDataType.Vec2),
            "vec3" => (3, ShaderUniformDataType.Vec3),
            _ => (4, ShaderUniformDataType.Vec4),
        };
        float* packed = stackalloc float[property.Length * 4];
        for (int i = 0; i < property.Length; i++)
        {
            var value = i < values.Length ? values[i] : property.Default;
            for (int j = 0; j < width; j++)
                packed[i * width + j] = value[j];
        }
        Rlgl.SetUniform(location, packed, (int)kind, property.Length);
    }

    static void Bind(int slot, Texture texture)
    {
        // The slot first: a texture's first use uploads it, which unbinds whatever the active slot holds.
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture.Id);
    }

    /// <summary>
    /// Gives -1 for a name that the program lacks; OpenGL ignores values set there.
    /// </summary>
    int Location(string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            return Rlgl.GetLocationUniform(Id, (sbyte*)text);
    }

    static uint Compile(string source, ShaderKind kind)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(source + '\0'))
            return Rlgl.CompileShader((sbyte*)text, (int)kind);
    }
}
