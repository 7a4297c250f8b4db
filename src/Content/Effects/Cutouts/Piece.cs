using Orvane.Content.Pictures;
using SkiaSharp;

namespace Orvane.Content.Effects;

/// <summary>A shape that effects are made of, in any ink. It is drawn around 0,0, 200 wide, y downwards; what flies points to the right.</summary>
/// <param name="Pixels">The width of its picture.</param>
/// <param name="Height">In the units in which it is 200 wide.</param>
/// <param name="Pages">More than one make a flip-book.</param>
sealed record Piece(string Name, int Pixels, Action<Cutter> Draw, int Height = 200, int Pages = 1)
{
    const float WIDTH = 200;

    /// <summary>Leaves room for rim and shadow.</summary>
    const float FILL = 0.9f;

    public int PixelHeight => (int)(Pixels * Height / WIDTH);

    /// <summary>All pages side by side.</summary>
    public Sheet In(Ink ink) => Sheet.Single("effects", $"{Name}_{ink.Name}", Pixels * Pages, PixelHeight, canvas =>
        {
            var paper = new Paper(canvas);
            for (int page = 0; page < Pages; page++)
                using (paper.At((page + 0.5f) * Pixels, PixelHeight / 2f, FILL * Pixels / WIDTH))
                    Draw(
                        new Cutter(
                            paper,
                            ink,
                            page,
                            Pixels >= 256 ? 2.6f
                                : Pixels > 64 ? 4.5f
                                : 9
                        )
                    );
        });
}

/// <summary>Lays the sheets of one piece in its ink.</summary>
/// <param name="rim">Small pieces need a wider one to be seen.</param>
sealed class Cutter(Paper paper, Ink ink, int page, float rim)
{
    public Paper Paper => paper;
    public Ink Ink => ink;
    public int Page => page;

    /// <summary>The main paper with its rim.</summary>
    public Cutter Main(SKPath shape) => Rimmed(shape, ink.Main);

    public Cutter Printed(SKPath shape) => Rimmed(shape, Stock.Printed(ink.Main, ink.Pattern, ink.Main.Mix(ink.Light, 0.5f), 0.6f));

    public Cutter Pale(SKPath shape) => Rimmed(shape, ink.Light);

    public Cutter Rimmed(SKPath shape, Stock stock)
    {
        paper.Trim(shape, stock, stock.Color == ink.Main ? ink.Rim : ink.Dark, rim, 3);
        return this;
    }

    /// <summary>Sheets without a rim, for what lies inside.</summary>
    public Cutter Light(SKPath shape) => Inside(shape, ink.Light);

    public Cutter Dark(SKPath shape) => Inside(shape, ink.Dark);

    public Cutter Gilt(SKPath shape) => Inside(shape, Stock.Gold);

    public Cutter Inside(SKPath shape, Stock stock)
    {
        paper.Lay(shape, stock, 1.5f, 1, 0.06f);
        return this;
    }

    public Cutter Line(string curve, float width)
    {
        paper.Line(Shape.Curve(curve), ink.Dark, width);
        return this;
    }

    /// <summary>Draws so many times, turned evenly around the middle.</summary>
    public Cutter Around(int count, Action<Cutter> draw)
    {
        for (int i = 0; i < count; i++)
            using (paper.At(0, 0, turn: 360f * i / count))
                draw(this);
        return this;
    }

    public Cutter At(float x, float y, float scale, float turn, Action<Cutter> draw)
    {
        using (paper.At(x, y, scale, turn))
            draw(this);
        return this;
    }
}
