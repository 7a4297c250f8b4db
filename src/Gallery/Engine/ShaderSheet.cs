/*
 * Draws a self-turning catalogue of shaders. `OnCreated` makes one row for each shader and each of
 * its properties that is not a texture, with three materials in which that property is low, usual
 * and high. `OnUpdate` turns the pages, and `Draw` lays out the rows of the current page in screen
 * pixels. A new property needs an entry in `values`, unless it is a texture or `Put` treats it as
 * a colour, because the lookup there throws for an unknown name.
 */
using System.Numerics;

namespace Orvane.Gallery;

/// <summary>Shows each shader at three values of each of its properties, a page for two seconds.</summary>
public sealed class ShaderSheet : Renderer
{
    /// <summary>
    /// Makes 14 rows to a page. `Draw` fills one column from top to bottom before it begins the
    /// next.
    /// </summary>
    const int Columns = 2,
        Rows = 7,
        SecondsAPage = 2;

    /// <summary>Three telling values of a property; the middle one is what the others are shown with.</summary>
    static readonly Dictionary<string, (float Low, float Usual, float High)> values = new()
    {
        ["_GrayOut"] = (0, 0, 1),
        ["_Dead"] = (0, 0, 1),
        ["_FadeRadius"] = (0.02f, 0.05f, 0.08f),
        ["_TextureBaseSize"] = (0.5f, 1, 2),
        ["_FadeScale"] = (0.5f, 1, 2),
        ["_BlendOpSrc"] = (1, 5, 5),
        ["_BlendOpDst"] = (1, 10, 10),
        ["_Scale"] = (0.5f, 1, 2),
        ["_RGBNoise"] = (0, 0.18f, 1),
        ["_opacity"] = (0.3f, 0.6f, 1),
        ["_Factor"] = (0, 2, 5),
        ["_Flip"] = (0, 0, 1),
        ["Orvane/Color_Factor"] = (-1, 0, 1),
        ["_PinHoleRadius"] = (100, 300, 800),
        ["_PinHoleCenter"] = (180, 360, 540),
        ["_PinHoleResolution"] = (360, 720, 1440),
        ["_Amount"] = (0, 1, 5),
        ["_Glow"] = (1, 1.5f, 2.5f),
        ["_ScreenResolution"] = (360, 720, 1440),
        ["_BlurFactor"] = (0, 0.2f, 0.6f),
        ["_BlurCenter"] = (0, 0.5f, 1),
        ["_MosaicDiv"] = (1, 32, 64),
        ["_MosaicRand"] = (-0.5f, 0, 0.5f),
        ["_Amp"] = (0.01f, 0.03f, 0.1f),
        ["_Frequency"] = (20, 100, 200),
        ["_Speed"] = (0.5f, 1, 3),
        ["_amplitudes"] = (0.1f, 0.3f, 0.6f),
        ["_frequencies"] = (20, 40, 80),
        ["_area"] = (0, 0.3f, 0.6f),
        ["_SwirlAngle"] = (90, 270, 720),
        ["_SwirlSize"] = (360, 720, 1440),
        ["_SwirlCenter"] = (180, 360, 540),
        ["_SwirlRadius"] = (200, 400, 800),
        ["_SwirlOffsetX"] = (-200, 0, 200),
        ["_SwirlOffsetY"] = (-200, 0, 200),
    };

    /// <summary>Properties that show nothing unless another one is set.</summary>
    static readonly Dictionary<string, (string Property, float Value)> needs = new()
    {
        ["_FadeRadius"] = ("_Dead", 1),
        ["_TextureBaseSize"] = ("_Dead", 1),
        ["_FadeScale"] = ("_Dead", 1),
    };

    /// <summary>
    /// Materials stand in the order low, usual, high; the label and the sprite serve all three.
    /// </summary>
    sealed record Row(TextBlock Label, Material[] Materials, Sprite Sprite);

    /// <summary>
    /// Filled once in `OnCreated`; `PageCount` and `Draw` rely on its order and length.
    /// </summary>
    readonly List<Row> rows = [];

    /// <summary>
    /// Seconds the current page has been up.
    /// </summary>
    float age;

    int page;
    /// <summary>
    /// Rounds up: 28 rows give 2 pages, 29 give 3. `OnUpdate` takes a remainder by this number, so
    /// there must be at least one row.
    /// </summary>
    int PageCount => (rows.Count + Columns * Rows - 1) / (Columns * Rows);

    protected override void OnCreated()
    {
        // Made once and shared by the materials of every row.
        var samples = SamplePictures.Make();
        foreach (string name in Shader.AllNames)
        {
            var shader = Shader.Find(name)!;
            // `DefaultIfEmpty` yields one default key for a shader that has only textures or no
            // properties, so it still gets a row.
            var shown = shader.Properties.Where(property => !property.IsTexture).Select(property => property.Key).DefaultIfEmpty();
            foreach (var property in shown)
                rows.Add(
                    new Row(
                        new TextBlock
                        {
                            Text = $"{name[(name.IndexOf('/') + 1)..]} {property}",
                            HasTags = false,
                            Size = 17,
                            Box = new Vector2(350, 24),
                            Wraps = false,
                        },
                        [.. Enumerable.Range(0, 3).Select(step => Sample(shader, property, step, samples))],
                        shader.Has("_LUTTex") || name == "Orvane/Aura" ? samples.Dots : samples.Scene
                    )
                );
        }
    }

    protected override void OnUpdate()
    {
        // Unscaled time keeps the pages turning when the game time is slowed or stopped. After the
        // last page the remainder leads back to page 0.
        if ((age += Time.UnscaledDelta) < SecondsAPage)
            return;
        (age, page) = (0, (page + 1) % PageCount);
    }

    /// <summary>
    /// Makes the material for one picture: the shown property at the given step, the others at
    /// their usual values.
    /// </summary>
    static Material Sample(Shader shader, ShaderProperty shown, int step, SamplePictures samples)
    {
        var material = new Material(shader);
        // The shown property is always set. Another one is set only if `values` lists its plain
        // name, and `_Factor` not even then, so it keeps what the new material gives it. Colours
        // that are not shown are left alone in the same way.
        foreach (var property in shader.Properties)
        {
            string name = property.Key.Name;
            if (name == "_LUTTex")
                material.Set(property.Key, samples.Palette);
            else if (property.IsTexture)
                material.Set(property.Key, samples.Gradient);
            else if (property.Key == shown || values.ContainsKey(name) && property.Key != "_Factor")
                Put(material, property, property.Key == shown ? step : 1);
        }
        // Must come after the loop, which has just set the usual value: when `_FadeRadius` is
        // shown, `_Dead` is first put to 0 and here to 1.
        if (needs.TryGetValue(shown.Name, out var need))
            material.Set(need.Property, need.Value);
        return material;
    }

    /// <summary>
    /// Sets one property to its value for step 0, 1 or 2, in the form its name calls for: colour,
    /// vector, array or plain number.
    /// </summary>
    static void Put(Material material, Shader.Property property, int step)
    {
        // Colours have no entry in `values`, so they must be dealt with and left before the lookup
        // below.
        if (property.Key.Name.EndsWith("Color") || property.Key.Name is "_Tint")
        {
            material.Set(
                property.Key,
                step switch
                {
                    0 => Color.Hex(0xE04050, 0.5f),
                    1 => Color.Hex(0xFFD060),
                    _ => Color.Hex(0x40C0B0),
                }
            );
            return;
        }
        // An entry under the material's name followed by the property's name goes first. For
        // `_Factor`, a material named "Orvane/Color" thus gets -1, 0, 1 and any other 0, 2, 5.
        var (low, usual, high) = values.TryGetValue(material.Name + property.Key.Name, out var special)
            ? special
            : values[property.Key.Name];
        float value = step switch
        {
            0 => low,
            1 => usual,
            _ => high,
        };
        // The remaining forms go by name. Sizes become upright 9 to 16 screens, so 720 gives 720
        // by 1280. A centre above 1 is in pixels and gets Y = 640, the middle of that height; one
        // up to 1 is a fraction and gets 0.5.
        if (property.Key.Name == "_area")
            material.Set(property.Key, [new Vector4(0, value, 1, 0.4f)]);
        else if (property.Key.Name.EndsWith("Resolution") || property.Key.Name == "_SwirlSize")
            material.Set(property.Key, new Vector4(value, value * 16 / 9, 0, 0));
        else if (property.Key.Name.EndsWith("Center"))
            material.Set(property.Key, new Vector4(value, value > 1 ? 640 : 0.5f, 0, 0));
        else
            material.Set(property.Key, value);
    }

    protected override void Draw(Batch batch)
    {
        // From units to pixels of the screen, from its lower left corner.
        var world =
            Matrix4x4.CreateTranslation(-Screen.Width / 2f, -Screen.Height / 2f, 0)
            * Matrix4x4.CreateScale(1 / Sprite.DefaultPixelsPerUnit)
            * Transform.ToWorld;
        float width = Screen.Width / Columns,
            height = Screen.Height / Rows;
        // The second condition ends a last page that is only partly filled.
        for (int i = 0; i < Columns * Rows && page * Columns * Rows + i < rows.Count; i++)
        {
            var row = rows[page * Columns * Rows + i];
            // Lower left corner of the cell. For i = 9 the column is 9 / 7 = 1 and the row 9 % 7 =
            // 2, the third from the top; Y runs up, so the rows are taken off the height.
            var corner = new Vector2(i / Rows * width, Screen.Height - (i % Rows + 1) * height);
            row.Label.Draw(batch, world, corner + new Vector2(6, height - 26), Color.White);
            // Pictures start at 6, 122 and 238 and end at 350, within a column of 360 pixels on a
            // screen 720 wide.
            for (int step = 0; step < 3; step++)
                batch.Sprite(
                    row.Sprite,
                    world,
                    new Rect(corner.X + 6 + step * 116, corner.Y + 4, 112, height - 34),
                    Color.White,
                    row.Materials[step]
                );
        }
    }

    [Sample]
    static GameObject Shaders() => new GameObject("Shaders").Add<ShaderSheet>().GameObject;
}
