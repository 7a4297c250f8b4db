using Orvane.Content.Making;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Where all makers of pictures meet. A picture that a row needs and nobody offers is drawn plainly.</summary>
public static class PictureStage
{
    const string BuiltIn = "built-in/";

    /// <summary>Every maker: it looks at the tables and offers the sheets that it knows how to draw.</summary>
    static readonly Func<Tables, IEnumerable<Sheet>>[] makers =
    [
        People.PeoplePictures.Sheets,
    ];

    public static IEnumerable<Sheet> Sheets(Tables tables) => makers.SelectMany(maker => maker(tables));

    /// <summary>What rows ask for and no maker offers.</summary>
    public static List<Need> Missing(Tables tables, IEnumerable<Sheet> offered)
    {
        var known = offered.SelectMany(sheet => sheet.Cuts.Select(cut => (sheet.Bundle.ToLowerInvariant(), cut.Name))).ToHashSet();
        return [.. PictureNeeds.Of(tables).Where(need => !known.Contains((need.Bundle.ToLowerInvariant(), need.Name)))];
    }

    /// <summary>Draws everything and lays it into its bundles and, for what is built in, into the resources.</summary>
    public static void Pack(Production production)
    {
        var sheets = Sheets(production.Master).ToList();
        var missing = Missing(production.Master, sheets);
        sheets.AddRange(missing.Where(need => !need.IsIndexed).Select(PlainPicture.Of));
        foreach (var claimed in sheets.SelectMany(sheet => sheet.Cuts.Select(cut => $"{sheet.Bundle}/{cut.Name}")).GroupBy(name => name, StringComparer.OrdinalIgnoreCase))
            if (claimed.Count() > 1) throw new InvalidOperationException($"{claimed.Count()} makers claim the picture {claimed.Key}.");

        var press = new SheetPress(production.Workshop);
        var pressed = new (Hash128 Key, byte[] File)[sheets.Count];
        production.ForEach(sheets.Count, i => pressed[i] = press.Press(sheets[i]));
        for (int i = 0; i < sheets.Count; i++) Lay(production, sheets[i], pressed[i].Key, pressed[i].File);
    }

    static void Lay(Production production, Sheet sheet, Hash128 key, byte[] file)
    {
        bool isBuiltIn = sheet.Bundle.StartsWith(BuiltIn);
        string folder = isBuiltIn ? sheet.Bundle[BuiltIn.Length..] : "";
        var parcel = isBuiltIn ? production.Resources[folder] : production.Bundles[sheet.Bundle];
        parcel.Add($"picture {key}", writer =>
        {
            var sampling = sheet.IsExact ? Sampling.Exact : Sampling.Smooth;
            string? Path(Cut cut) => isBuiltIn ? $"{folder}/{cut.Name}" : null;
            if (sheet.IsTexture)
            {
                writer.AddTexture(sheet.Cuts[0].Name, file, sampling, path: Path(sheet.Cuts[0]));
                return;
            }
            int texture = writer.AddTexture(sheet.Cuts[0].Name + "_sheet", file, sampling, isShared: true);
            foreach (var cut in sheet.Cuts)
                writer.AddSprite(cut.Name, texture, FromBelow(cut.Area, sheet.Height),
                    new Engine.Border(cut.Border.Left, cut.Border.Bottom, cut.Border.Right, cut.Border.Top), cut.Pivot, path: Path(cut));
        });
    }

    static Rect FromBelow(SKRectI area, int height) => new(area.Left, height - area.Bottom, area.Width, area.Height);
}
