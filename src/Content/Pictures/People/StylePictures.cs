using Orvane.Content.Cast;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>All pictures of one style: the figure with its layers, and the cuts that lists, dialogs and battles show.</summary>
sealed class StylePictures
{
    /// <summary>One memory is left out on purpose: the introduction of that style then drops its second part.</summary>
    const int UNREMEMBERED = 710402;

    /// <summary>How much larger a memory shows the scene.</summary>
    const float NEARER = 1.22f;

    readonly int id;
    readonly Rarity rarity;
    readonly Stock foil;
    readonly Scene scene;
    readonly Lazy<Figure> figure;

    public StylePictures(int id, Rarity rarity, Look look, Scene scene)
    {
        (this.id, this.rarity, this.scene) = (id, rarity, scene);
        foil = rarity switch
        {
            Rarity.Ss => Stock.Gold,
            Rarity.S => Stock.Silver,
            _ => look.Rim,
        };
        figure = new(() => new Figure(look with { Rim = foil }));
    }

    public IEnumerable<Sheet> Sheets()
    {
        string bundle = $"texture/style/{id}";
        yield return Whole();
        if (rarity == Rarity.Ss)
            yield return Sheet.Single(bundle, $"style_{id}_bg", Figure.WIDTH, Figure.HEIGHT, scene.DrawBehind);
        if (rarity >= Rarity.S)
            yield return Sheet.Single(bundle, $"style_{id}_fx_front", Figure.WIDTH, Figure.HEIGHT, canvas =>
                scene.DrawBefore(canvas, foil)
            );
        yield return Sheet.Single(bundle, $"style_icon_{id}", 128, 128, canvas => DrawCut(canvas, 0.43f, 64, 72));
        yield return Sheet.Single(bundle, $"style_piece_{id}", 128, 128, DrawPiece);
        yield return Sheet.Single(bundle, $"style_bustup_{id}", 480, 640, canvas => DrawCut(canvas, 1.14f, 240, 232, isBodyOnly: false));
        yield return Sheet.Single(bundle, $"style_cutin_{id}", 640, 180, canvas => DrawScene(canvas, 640, 180, 1.06f, 236, 74));
        yield return Sheet.Single(bundle, $"style_vertical_{id}", 136, 360, canvas => DrawScene(canvas, 136, 360, 0.56f, 68, 112));
        yield return Balloon();
        if (rarity == Rarity.Ss && id != UNREMEMBERED)
            yield return Sheet.Single($"texture/gacha/memory/{id}", $"memory_{id}", Figure.WIDTH, Figure.HEIGHT, DrawMemory);
    }

    public Sheet Whole() => Sheet.Single($"texture/style/{id}", $"style_{id}", Figure.WIDTH, Figure.HEIGHT, DrawFigure);

    /// <summary>The face that stands beside words.</summary>
    public Sheet Balloon() =>
        Sheet.Single($"texture/style/{id}", $"style_balloon_{id}", 200, 200, canvas => DrawCut(canvas, 0.63f, 100, 107));

    void DrawFigure(SKCanvas canvas) =>
        Backing.Draw(canvas, 6.5f, rarity == Rarity.Ss ? Hue.Of("#FFEFC4") : Hue.Cream, layer => figure.Value.Draw(layer));

    /// <summary>The figure so large that its face measures the given share of its drawn size, with the face's middle at x and y.</summary>
    void DrawCut(SKCanvas canvas, float size, float x, float y, bool isBodyOnly = true)
    {
        float scale = size / figure.Value.FaceScale;
        Backing.Draw(canvas, Math.Max(2.2f, 5 * size), rarity == Rarity.Ss ? Hue.Of("#FFEFC4") : Hue.Cream, layer =>
        {
            layer.Save();
            layer.Translate(x, y);
            layer.Scale(scale);
            layer.Translate(-figure.Value.Face.X, -figure.Value.Face.Y);
            figure.Value.Draw(layer, isBodyOnly);
            layer.Restore();
        });
    }

    void DrawScene(SKCanvas canvas, int width, int height, float size, float x, float y)
    {
        scene.DrawStrip(canvas, width, height, new SKPoint(x, y), foil);
        DrawCut(canvas, size, x, y);
    }

    /// <summary>A torn-off ticket that bears the face.</summary>
    void DrawPiece(SKCanvas canvas)
    {
        var paper = new Paper(canvas);
        using var ticket = Shape.Blob(
            "16,22! 40,16 64,22! 88,14 112,22! 106,44 114,64! 106,86 112,106! 88,114 64,106! 40,112 16,106! 22,86 14,64! 22,44"
        );
        paper.Trim(ticket, Stock.Printed(scene.Shades[2], Pattern.Hemp), foil, 4, 5);
        using (paper.Within(ticket))
            DrawCut(canvas, 0.36f, 62, 66);
        using var corner = Shape.Blob("112,106! 100,109 94,107! 99,101 100,94! 106,95 110,97!");
        paper.Lay(corner, Hue.Card, 3, 1);
    }

    /// <summary>The whole scene as it is remembered: nearer, under warmer light.</summary>
    void DrawMemory(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(360, 560);
        canvas.Scale(NEARER);
        // Where the figure is low, the scene would end above the picture's lower edge.
        float middle = Math.Clamp((360 + figure.Value.Face.X) / 2, 360 / NEARER, Figure.WIDTH - 360 / NEARER),
            height = Math.Min(figure.Value.Face.Y + 210, Figure.HEIGHT - (Figure.HEIGHT - 560) / NEARER);
        canvas.Translate(-middle, -height);
        scene.DrawBehind(canvas);
        DrawFigure(canvas);
        scene.DrawBefore(canvas, foil);
        canvas.Restore();
        new Paper(canvas).Shine(new SKRect(0, 0, Figure.WIDTH, Figure.HEIGHT), 360, 470, 560, 0.7f, 0.65f);
    }
}
