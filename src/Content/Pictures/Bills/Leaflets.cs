/*
 * Makes one sheet for each banner of each help row. A row that belongs to an area shows that place
 * with its landmark; any other gets its heading, signs and steps from the text table and shows an
 * Exhibit. Both go through Draw, which paints the page and leaves the framed picture to a
 * callback. Explain then sets the steps below it, with Lines breaking their sentences.
 */
using Orvane.Content.Cast;
using Orvane.Content.Pictures.Places;
using Orvane.Content.Rows;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Bills;

/// <summary>The pages of all help: a heading, the things it is about, and steps in plain words.</summary>
static class Leaflets
{
    const int WIDTH = 600,
        HEIGHT = 800;

    const string NEVER_FIRST = "、。！？」』）ーょゃゅっぁぃぅぇぉョャュッァィゥェォ";

    static readonly SKRect shown = new(34, 100, WIDTH - 34, 390);

    public static IEnumerable<Sheet> Sheets(Tables tables)
    {
        // Built when the first Exhibit is drawn, then shared by all pages. Where two cuts have the
        // same name the first one stays, so people go before things; without DistinctBy,
        // ToDictionary would throw.
        var pictures = new Lazy<Dictionary<string, Sheet>>(() =>
            People
                .PeoplePictures.Sheets(tables)
                .Concat(Things.ThingPictures.Sheets(tables))
                .SelectMany(sheet => sheet.Cuts.Select(cut => (cut.Name, sheet)))
                .DistinctBy(cut => cut.Name)
                .ToDictionary(cut => cut.Name, cut => cut.sheet)
        );
        // The cells are number, heading, signs and steps. A number that occurs twice throws here;
        // one that is missing throws only when its page is drawn.
        var pages = TextTable.Read(LeafletTexts.Pages, 4).ToDictionary(cells => int.Parse(cells[0]));
        var areas = TextTable.Read(LeafletTexts.Areas, 2).ToDictionary(cells => int.Parse(cells[0]), cells => cells[1]);
        foreach (var row in tables.Array<ScreenInHelp>())
        foreach (int page in row.banners)
            yield return Sheet.Single($"texture/help/{row.id:D4}", $"tex_help_{page:D4}", WIDTH, HEIGHT, canvas =>
            {
                var paper = new Paper(canvas);
                // An area's picture does not depend on the page, so all banners of such a row look
                // alike.
                if (tables.Array<Area>().FirstOrDefault(area => area.screen_in_help_id == row.id) is { } area)
                    Draw(paper, row.title.Replace(MessageTexts.GUIDE, ""), areas[area.id], inside => Show(inside, Atlas.Of(area.id)));
                else
                    Draw(paper, pages[page][1], pages[page][3], inside =>
                        new Exhibit(pictures.Value).Draw(inside, pages[page][2], SKRect.Inflate(shown, -22, -26))
                    );
            });
    }

    static void Draw(Paper paper, string heading, string steps, Action<Paper> show)
    {
        paper.Lay(
            Shape.Box(-9, -9, WIDTH + 18, HEIGHT + 18),
            Stock.Printed(Hue.Of("#FFF3DC"), Pattern.Hemp, Hue.Of("#FBE6C2"), 1.3f),
            0,
            0,
            0.1f
        );
        using (var stage = Shape.Ticket(shown.Left, shown.Top, shown.Width, shown.Height, 18))
        {
            paper.Trim(stage, Stock.Printed(Hue.Of("#2C7F86"), Pattern.Waves, Hue.Of("#3A8F94"), 1.1f), Stock.Gold, 4, 9);
            // The callback paints in the page's coordinates but cannot leave the frame.
            using (paper.Within(stage))
            {
                paper.Glow(shown.MidX, shown.MidY, 270, Hue.Of("#FFE0A0"), 0.45f);
                show(paper);
            }
        }
        paper.Band(90, 26, WIDTH - 180, 66, Stock.Printed(Hue.Crimson, Pattern.Waves), Stock.Gold);
        paper.Write(heading, WIDTH / 2, 72, 34, Hue.Cream, 0.5f, true, Hue.Wine.Shade(0.4f), 3, widest: WIDTH - 230);
        Explain(paper, steps.Split('/', StringSplitOptions.TrimEntries));
    }

    static void Explain(Paper paper, string[] steps)
    {
        // The steps share 384 evenly: three get 128 each, with cards 116 high. Lines are 34 apart,
        // so with four steps, at 84 a card, two lines are the most that fit.
        float height = 384f / steps.Length,
            top = 406;
        for (int i = 0; i < steps.Length; i++)
        {
            float y = top + i * height;
            string[] lines = [.. Lines(steps[i], 440, 24)];
            using (var card = Shape.Ticket(34, y + 5, WIDTH - 68, height - 12, 10))
                paper.Lay(card, Hue.Of("#FFFBF0"), 4);
            paper.Lay(Shape.Star(76, y + height / 2, 29, 12, 0.86f), Stock.Gold, 4);
            paper.Write($"{i + 1}", 76, y + height / 2 + 11, 30, Hue.Wine, 0.5f, true);
            // Centres the block of lines on the card: two lines stand at -17 and 17, three at -34,
            // 0 and 34.
            for (int line = 0; line < lines.Length; line++)
                paper.Write(lines[line], 116, y + height / 2 + 9 + (line - (lines.Length - 1) / 2f) * 34, 24, Hue.Of("#5B2E33"));
        }
    }

    /// <summary>Breaks a sentence into lines of like width, best after a mark, else where a word begins.</summary>
    static IEnumerable<string> Lines(string text, float width, float size)
    {
        while (Lettering.Width(text, size) is var whole && whole > width)
        {
            // Aims at even lines instead of a full one and a scrap: 500 in a width of 440 needs
            // two lines, so the first may take 250 + 36 = 286.
            float fair = Math.Min(width, whole / MathF.Ceiling(whole / width) + size * 1.5f);
            int most = text.Length;
            while (Lettering.Width(text[..most], size) > fair)
                most--;
            // A mark may stand a little farther out.
            int mark = text.LastIndexOfAny(['、', '。'], Math.Min(most + 2, text.Length - 2)) + 1,
                word = most;
            if (Lettering.Width(text[..mark], size) > width)
                mark = 0;
            // Goes back up to seven letters to where hiragana ends and another script begins:
            // "舞台に立つ" may break before "立".
            while (word > most - 7 && !(IsHiragana(text[word - 1]) && !IsHiragana(text[word]) && !NEVER_FIRST.Contains(text[word])))
                word--;
            // The 0 for "no mark" is passed over only while most is 8 or more, so a line must have
            // room for at least that many letters.
            int end =
                mark >= most - 7 ? mark
                : word > most - 7 ? word
                : most;
            // Takes the letter before a forbidden sign along to the next line, so that the sign
            // does not begin it.
            while (NEVER_FIRST.Contains(text[end]))
                end--;
            yield return text[..end];
            text = text[end..];
        }
        yield return text;
    }

    static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ん';

    /// <summary>The place itself, with its landmark before it.</summary>
    static void Show(Paper paper, Place place)
    {
        using (paper.At(shown.Left, shown.Top, shown.Width / Scenery.Width))
        {
            // Counted in the scenery's own units, since At has already scaled it to the frame's
            // width.
            paper.Canvas.Translate(0, -166);
            Gazetteer.BackdropOf(place).DrawFar(paper);
        }
        Backing.Draw(paper.Canvas, 4, Hue.Cream, layer =>
        {
            using (new Paper(layer).At(shown.MidX, shown.Bottom - 12, 1.16f))
                Gazetteer.LandmarkOf(place.Area)(new Paper(layer));
        });
    }
}
