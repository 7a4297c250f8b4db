/*
 * Turns a string of signs into rows of small pictures, buttons, cards and gauges. The public Draw
 * splits the string into rows and signs, lets Thing.Of read each sign, and finds the scale and
 * height of every row. The private Draw then paints one thing around its own 0,0. Thing.Width
 * alone decides the spacing, so it must be kept in step with the shapes painted there. Pictures
 * come from the sheets handed to the constructor, by the name of their cut.
 */
using Orvane.Content.Pictures.Interface;
using Orvane.Content.Pictures.Places;
using Orvane.Content.Pictures.Things;
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Bills;

/// <summary>
/// Rows of what a leaflet speaks of. Each sign begins with a letter for its kind: a style's face (s), a thing by its picture's name (i),
/// armour (a), an enemy (e), a main or plain button (b, p), a card with words (t), a gauge with its percentage (g). Arrows and pluses stand
/// for themselves, a caption follows after "=", and "_" is a blank.
/// </summary>
sealed class Exhibit(IReadOnlyDictionary<string, Sheet> pictures)
{
    const float GAP = 12;

    public void Draw(Paper paper, string signs, SKRect area)
    {
        string[] rows = signs.Split('/', StringSplitOptions.TrimEntries);
        float height = area.Height / rows.Length;
        for (int row = 0; row < rows.Length; row++)
        {
            var things = rows[row].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Thing.Of).ToList();
            // Two things and an arrow take 106 + 50 + 106 + 2 * 12 = 286. A row is only ever
            // shrunk to the area's width, not stretched.
            float width = things.Sum(thing => thing.Width) + GAP * (things.Count - 1),
                scale = Math.Min(1, area.Width / width);
            // Rows of faces need more room than rows of buttons.
            bool hasCaptions = things.Exists(thing => thing.Caption != "" && thing.Kind != 'g');
            // A single row stands in the middle. Otherwise the first row stands at 0.29 or 0.36 of
            // the height and later ones at 0.84, so there are places for two rows. A gauge does
            // not count as captioned, since its caption is the percentage.
            float share = hasCaptions ? 0.29f : 0.36f;
            if (row > 0)
                share = 0.84f;
            float middle = rows.Length == 1 ? area.MidY : area.Top + area.Height * share;
            // Faces in the second row are tall, so that row moves up to 0.76 and shrinks. The
            // first row makes room for it, at 0.27, only if the second begins with a face.
            if (rows.Length > 1 && things.Exists(thing => thing.Kind == 's') && row == 1)
                (middle, scale) = (area.Top + area.Height * 0.76f, scale * 0.86f);
            else if (rows.Length > 1 && rows[1].StartsWith('s'))
                (middle, scale) = (area.Top + area.Height * 0.27f, scale * 0.86f);
            // Rows lower than 110 are shrunk as well: a height of 88 allows 0.8 at most.
            using (paper.At(area.MidX - width * scale / 2, middle, Math.Min(scale, height / 110)))
            {
                float x = 0;
                foreach (var thing in things)
                {
                    using (paper.At(x + thing.Width / 2, 0))
                        Draw(paper, thing);
                    x += thing.Width + GAP;
                }
            }
        }
    }

    /// <summary>
    /// Kinds that leave by break get their caption below; those that return have none or have used
    /// it up. An unknown letter paints nothing but its caption.
    /// </summary>
    void Draw(Paper paper, Thing thing)
    {
        switch (thing.Kind)
        {
            case '>':
                paper.Lay(Shape.Corners(-22, -9, 2, -9, 2, -24, 26, 0, 2, 24, 2, 9, -22, 9), Hue.Amber, 4);
                return;
            case '+':
                paper.Lay(Shape.Box(-15, -5, 30, 10, 3).Op(Shape.Box(-5, -15, 10, 30, 3), SKPathOp.Union), Hue.Crimson, 3);
                return;
            case 's':
                using (var frame = Shape.Box(-58, -58, 116, 116, 14))
                    paper.Trim(frame, Stock.Printed(Hue.Card, Pattern.Hemp, Hue.Peach, 0.7f), Stock.Gold, 5, 7);
                // The picture is 2 wider than the frame, and the clip gives it the frame's round
                // corners.
                using (paper.Within(Shape.Box(-58, -58, 116, 116, 14)))
                    Picture(paper, "style_icon_" + thing.Name, 118);
                break;
            case 'i' or 'a':
                using (var tile = Shape.Box(-50, -50, 100, 100, 12))
                    paper.Trim(tile, Stock.Printed(Hue.Plum.Bright(0.12f), Pattern.Waves, scale: 0.7f), Stock.Copper, 4, 6);
                if (thing.Kind == 'i')
                    Picture(paper, thing.Name, 94);
                else
                    using (paper.At(-46, -46))
                        Showcase.Show(paper.Canvas, Armory.All[thing.Name], 92);
                break;
            case 'e':
                Backing.Draw(paper.Canvas, 3, Hue.Cream, layer =>
                {
                    var creature = Enemies.Menagerie.Of(int.Parse(thing.Name));
                    // At moves the layer's canvas itself, so it also holds for the new Paper that
                    // each part gets.
                    using (new Paper(layer).At(0, 66, 0.72f))
                        foreach (var part in creature.Layers)
                            part.Draw(new Paper(layer));
                });
                break;
            case 'b' or 'p':
                bool isMain = thing.Kind == 'b';
                using (paper.At(-thing.Width / 2, -36))
                    Piece(isMain ? Skin.MainButton : Skin.PlainButton)(paper, thing.Width, 72);
                paper.Write(
                    thing.Name,
                    0,
                    6,
                    27,
                    isMain ? SKColors.White : Hue.Wine,
                    0.5f,
                    border: isMain ? Hue.Wine : default,
                    rim: isMain ? 2 : 0
                );
                return;
            case 't':
                using (var card = Shape.Ticket(-thing.Width / 2, -32, thing.Width, 64, 10))
                    paper.Trim(card, Hue.Cream, Stock.Gold, 3, 6);
                paper.Write(thing.Name, 0, 10, 26, Hue.Wine, 0.5f, true);
                return;
            case 'g':
                paper.Write(thing.Name, -108, 9, 25, Hue.Cream, 1, border: Hue.Wine, rim: 3);
                paper.Lay(Shape.Box(-92, -17, 320, 34, 17), Hue.Cream, 5);
                paper.Lay(Shape.Box(-86, -11, 308, 22, 11), Hue.Wine, 0);
                // The caption must be a whole number, from 0 to 100 to stay within the groove: 60
                // fills 184.8 of 308, and 100 fills it all and turns it gold.
                float share = int.Parse(thing.Caption) / 100f;
                paper.Lay(Shape.Box(-86, -11, 308 * share, 22, 11), share < 1 ? Hue.Of("#5CC46C") : Hue.Gold, 1);
                return;
        }
        // Captions may be 8 wider than their thing; with a GAP of 12, neighbours still stay 4
        // apart.
        if (thing.Caption != "")
            paper.Write(thing.Caption, 0, 72, 24, SKColors.White, 0.5f, border: Hue.Wine, rim: 3.4f, widest: thing.Width + 8);
    }

    /// <summary>A picture of its own sheet, cut to its name, centred on 0,0.</summary>
    void Picture(Paper paper, string name, float size)
    {
        if (!pictures.TryGetValue(name, out var sheet))
            throw new InvalidOperationException($"A leaflet shows the picture \"{name}\", which nobody draws.");
        var cut = sheet.Cuts.First(cut => cut.Name == name).Area;
        // The scale comes from the width alone, so only a square cut is centred from top to bottom
        // too.
        using (paper.At(-size / 2, -size / 2, size / cut.Width))
        {
            // Clip before shifting: the clip is meant for the cut's own corner at 0,0. After the
            // shift, the same rectangle would lie at the corner of the whole sheet.
            paper.Canvas.ClipRect(SKRect.Create(cut.Width, cut.Height));
            paper.Canvas.Translate(-cut.Left, -cut.Top);
            sheet.Draw(paper.Canvas);
        }
    }

    static Action<Paper, float, float> Piece(SkinPiece skin) => ButtonCards.All.First(piece => piece.Skin == skin).Draw;

    readonly record struct Thing(char Kind, string Name, string Caption)
    {
        /// <summary>
        /// "isome_name=Two_words" gives kind i, name "some_name" and caption "Two words". Names of
        /// pictures and armour keep their "_"; in other names it becomes a blank, as a real blank
        /// would already have ended the sign. The sign must not be empty.
        /// </summary>
        public static Thing Of(string sign)
        {
            string[] parts = sign.Replace('_', sign[0] is 'i' or 'a' ? '_' : ' ').Split('=');
            return new Thing(sign[0], parts[0][1..], parts.ElementAtOrDefault(1)?.Replace('_', ' ') ?? "");
        }

        public float Width =>
            Kind switch
            {
                '>' => 50,
                '+' => 34,
                's' => 122,
                'i' or 'a' => 106,
                'e' => 160,
                'g' => 480,
                _ => Math.Max(Kind == 'b' ? 200 : 130, Lettering.Width(Name, 27) + 56),
            };
    }
}
