using System.Text;
using Orvane.Content.Making;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Where all makers of pictures meet. A picture that a row needs and nobody offers is drawn plainly.</summary>
public static class PictureStage
{
    public const string BuiltIn = "built-in/";

    /// <summary>Every maker: it looks at the tables and offers the sheets that it knows how to draw.</summary>
    static readonly Func<Tables, IEnumerable<Sheet>>[] makers =
    [
        Enemies.EnemyPictures.Sheets,
        Stamps.StampPictures.Sheets,
        People.PeoplePictures.Sheets,
        Interface.InterfacePictures.Sheets,
        Icons.IconPictures.Sheets,
        Things.ThingPictures.Sheets,
        Places.Town.Sheets,
        Places.WorldPictures.Sheets,
        Places.TitlePictures.Sheets,
        Quests.QuestPictures.Sheets,
        Usher.UsherPictures.Sheets,
        Draws.DrawPictures.Sheets,
        StyleStages.StyleStagePictures.Sheets,
        Emporium.EmporiumPictures.Sheets,
        Backstage.BackstagePictures.Sheets,
        Smithy.SmithyPictures.Sheets,
        TrainingHall.DojoPictures.Sheets,
        Outfits.OutfitPictures.Sheets,
        Bills.PrintedMatter.Sheets,
    ];

    public static IEnumerable<Sheet> Sheets(Tables tables) => makers.SelectMany(maker => maker(tables));

    /// <summary>Changes when the code of a maker, a name on a picture, the font of its letters, or a size or place that a row or the client asks for does.</summary>
    public static string KeyOf(Tables tables)
    {
        var asked = Sheets(tables).SelectMany(sheet => sheet.Cuts.Select(cut => $"{sheet.Bundle} {sheet.Width} {sheet.Height} {cut}"));
        return Sources.KeyOf("Pictures", "Cast")
            + Typefaces.Identity
            + Hash128.Of(Encoding.UTF8.GetBytes(string.Join('\n', PictureNeeds.Of(tables)) + string.Join('\n', asked)));
    }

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
        sheets.AddRange(Missing(production.Master, sheets).Select(PlainPicture.Of));
        var bundles = sheets.Select(sheet => sheet.Bundle).ToHashSet();
        sheets.AddRange(Scenery.PlainFor(bundles).Concat(Puppets.PlainFor(bundles)));
        foreach (
            var claimed in sheets
                .SelectMany(sheet => sheet.Cuts.Select(cut => $"{sheet.Bundle}/{cut.Name}"))
                .GroupBy(name => name, StringComparer.OrdinalIgnoreCase)
        )
            if (claimed.Count() > 1)
                throw new InvalidOperationException($"{claimed.Count()} makers claim the picture {claimed.Key}.");

        // Drawn when their bundle is packed, or all side by side when none is there yet.
        Lazy<byte[]>[] files = [.. sheets.Select(sheet => new Lazy<byte[]>(() => SheetPress.Press(sheet, production.Workshop)))];
        if (!production.IsRepair)
            production.ForEach(files.Length, i => _ = files[i].Value);
        var scenery = new List<(Sheet, Lazy<byte[]>)>();
        var town = new List<(Sheet, Lazy<byte[]>)>();
        for (int i = 0; i < sheets.Count; i++)
        {
            var sheet = sheets[i];
            if (sheet.Bundle.StartsWith(Scenery.Folder))
                scenery.Add((sheet, files[i]));
            else if (sheet.Bundle == Places.Town.Folder)
                town.Add((sheet, files[i]));
            else if (sheet.Bundle.StartsWith(Puppets.Folder))
                Puppets.Pack(production, sheet, files[i]);
            else if (sheet.Bundle.StartsWith(Bills.LoginStages.Folder))
                Bills.LoginStages.Pack(production, sheet, files[i]);
            else
                Lay(production, sheet, files[i]);
        }
        Scenery.Pack(production, scenery);
        Places.Town.Pack(production, town);
        Places.WorldMap.Pack(production);
    }

    static void Lay(Production production, Sheet sheet, Lazy<byte[]> file)
    {
        bool isBuiltIn = sheet.Bundle.StartsWith(BuiltIn);
        string folder = isBuiltIn ? sheet.Bundle[BuiltIn.Length..] : "";
        var parcel = isBuiltIn ? production.Resources[folder] : production.Bundles[sheet.Bundle];
        parcel.Add(writer =>
        {
            var sampling = sheet.IsExact ? Sampling.Exact : Sampling.Smooth;
            string? Path(Cut cut) => isBuiltIn ? $"{folder}/{cut.Name}" : null;
            if (sheet.IsTexture)
            {
                writer.AddTexture(sheet.Cuts[0].Name, file.Value, sampling, path: Path(sheet.Cuts[0]));
                return;
            }
            int texture = writer.AddTexture(sheet.Cuts[0].Name + "_sheet", file.Value, sampling, isShared: true);
            foreach (var cut in sheet.Cuts)
                writer.AddSprite(
                    cut.Name,
                    texture,
                    FromBelow(cut.Area, sheet.Height),
                    new Engine.Border(cut.Border.Left, cut.Border.Bottom, cut.Border.Right, cut.Border.Top),
                    cut.Pivot,
                    path: Path(cut)
                );
        });
    }

    static Rect FromBelow(SKRectI area, int height) => new(area.Left, height - area.Bottom, area.Width, area.Height);
}
