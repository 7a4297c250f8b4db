/*
 * Turns beasts that have a DotId of 0 into sheets: a picture of palette numbers, its palette, an
 * icon and, for animated ones, a puppet. Of looks up the Creature and yields these, with drawing
 * left to callbacks. Stand is the shared step that puts a creature's origin at the bottom middle
 * of a canvas, for the whole figure as well as for single layers. The icon skips Stand and the
 * reduction to dots, and frames the face instead.
 */
using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>Offers every enemy as dots, as an icon and, where it fills the stage, in layers that sway.</summary>
static class EnemyPictures
{
    const int ICON = 128;

    public static IEnumerable<Sheet> Sheets(Tables tables) => Bestiary.Beasts.Where(beast => beast.DotId == 0).SelectMany(Of);

    static IEnumerable<Sheet> Of(Beast beast)
    {
        var creature = Menagerie.Of(beast.Id);
        string bundle = $"texture/enemy/{beast.Id}";
        // The number picture and the palette must come from the same reduction, because the
        // numbers are indices into that palette. Lazy makes it once, when either is first needed.
        var whole = new Lazy<DotPicture>(() =>
            new DotPicture(creature.Width, beast.Height, canvas => Stand(canvas, creature, beast.Height, creature.Layers))
        );
        var feet = new Vector2(0.5f, 0);
        yield return new Sheet(
            bundle,
            creature.Width,
            beast.Height,
            canvas => whole.Value.DrawNumbers(canvas),
            new Cut($"tex_enm_{beast.Id}", SKRectI.Create(creature.Width, beast.Height)) { Pivot = feet }
        )
        {
            IsExact = true,
        };
        yield return People.DotSheets.Palette(bundle, () => whole.Value.Palette);
        yield return Sheet.Single(bundle, $"tex_enm_icon_{beast.Id}", ICON, ICON, canvas => DrawIcon(canvas, creature));
        if (beast.IsAnimated)
            yield return Puppet(beast, creature);
    }

    /// <summary>
    /// Moves the origin to the middle, 6 pixels above the lower edge, and scales by Zoom. The
    /// layers draw through new Papers but on the same canvas, so they inherit this until the using
    /// ends.
    /// </summary>
    internal static void Stand(SKCanvas canvas, Creature creature, int height, IEnumerable<Layer> layers)
    {
        // The outline needs a dot of room below the feet.
        using (new Paper(canvas).At(creature.Width / 2f, height - 6, creature.Zoom))
            foreach (var layer in layers)
                layer.Draw(new Paper(canvas));
    }

    static void DrawIcon(SKCanvas canvas, Creature creature)
    {
        var paper = new Paper(canvas);
        using var card = Shape.Box(0, 0, ICON, ICON);
        paper.Lay(card, Stock.Printed(Hue.Plum, Pattern.Hemp, Hue.Plum.Bright(0.16f), 0.8f), 0, 0, 0.3f);
        paper.Glow(58, 50, 84, Hue.Amber, 0.75f);
        Backing.Draw(canvas, 3, Hue.Cream, layer =>
        {
            // Reach is scaled to half the icon: a reach of 58 gives 64 / 58, about 1.1. The
            // translation inside that scale then brings the face to the middle. Zoom plays no part
            // here.
            using (new Paper(layer).At(ICON / 2f, ICON / 2f, ICON / 2f / creature.Reach))
            {
                layer.Translate(-creature.Face.X, -creature.Face.Y);
                foreach (var part in creature.Layers.Where(part => !part.IsLight))
                    part.Draw(new Paper(layer));
            }
        });
    }

    /// <summary>The layers side by side, in the colours that all of them share.</summary>
    static Sheet Puppet(Beast beast, Creature creature)
    {
        const int COLUMNS = 3;
        int width = creature.Width,
            height = beast.Height;
        var paper = creature.Layers.Where(layer => !layer.IsLight).ToList();
        // One DotPicture takes all the paper layers, so they share a palette, yet each gets its
        // own outline. Lights are left out and keep their smooth colours.
        var dots = new Lazy<DotPicture>(() =>
            new DotPicture(
                width,
                height,
                [.. paper.Select(layer => (Action<SKCanvas>)(canvas => Stand(canvas, creature, height, [layer])))]
            )
        );
        // Cells fill rows of three: layer 4 lands in column 1 of row 1. The pivot is the layer's
        // X, Y as a fraction of the cell, counted upwards from its lower edge; Y = -100 at zoom 1
        // in a height of 300 gives 106 / 300.
        Cut[] cuts =
        [
            .. creature.Layers.Select(
                (layer, i) =>
                    new Cut(layer.Name, SKRectI.Create(i % COLUMNS * width, i / COLUMNS * height, width, height))
                    {
                        Pivot = new Vector2(0.5f + layer.X * creature.Zoom / width, (6 - layer.Y * creature.Zoom) / height),
                    }
            ),
        ];
        // The row count is rounded up, so four layers need (4 + 2) / 3 = 2 rows.
        return new Sheet(
            Puppets.Folder + beast.Id,
            width * COLUMNS,
            (cuts.Length + COLUMNS - 1) / COLUMNS * height,
            canvas =>
            {
                foreach (var (layer, cut) in creature.Layers.Zip(cuts))
                {
                    canvas.Save();
                    // Keeps a drawing that is larger than its cell out of the neighbouring ones.
                    canvas.ClipRect(cut.Area);
                    canvas.Translate(cut.Area.Left, cut.Area.Top);
                    // The index counts paper layers only, in the order in which the DotPicture
                    // received them, so it differs from the cell's number once a light comes
                    // earlier.
                    if (layer.IsLight)
                        Stand(canvas, creature, height, [layer]);
                    else
                        dots.Value.DrawColors(canvas, paper.IndexOf(layer));
                    canvas.Restore();
                }
            },
            cuts
        );
    }
}
