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
    static readonly PictureMaker[] makers =
    [
        new(Enemies.EnemyPictures.Sheets, "Enemies"),
        new(Stamps.StampPictures.Sheets, "Stamps"),
        new(People.PeoplePictures.Sheets, "People"),
        new(Interface.InterfacePictures.Sheets, "Interface"),
        new(Icons.IconPictures.Sheets, "Icons", "Interface", "Things"),
        new(Things.ThingPictures.Sheets, "Things", "Interface"),
        new(Places.Town.Sheets, "Places"),
        new(Places.WorldPictures.Sheets, "Places"),
        new(Places.TitlePictures.Sheets, "Places", "People"),
        new(Quests.QuestPictures.Sheets, "Quests", "Interface"),
        new(Usher.UsherPictures.Sheets, "Usher", "Interface"),
        new(Draws.DrawPictures.Sheets, "Draws"),
        new(StyleStages.StyleStagePictures.Sheets, "StyleStages"),
        new(Emporium.EmporiumPictures.Sheets, "Emporium"),
        new(Backstage.BackstagePictures.Sheets, "Backstage", "Things"),
        new(Smithy.SmithyPictures.Sheets, "Smithy", "Things"),
        new(TrainingHall.DojoPictures.Sheets, "TrainingHall"),
        new(Outfits.OutfitPictures.Sheets, "Outfits", "Things"),
        new(Bills.PrintedMatter.Sheets, "Bills", "Places", "People", "Things", "Interface", "Enemies"),
    ];

    public static IEnumerable<Sheet> Sheets(Tables tables) => makers.SelectMany(maker => maker.Sheets(tables));

    /// <summary>Changes when a maker, a name on a picture or the list of the interface's pictures does.</summary>
    public static string KeyOf(Tables tables) =>
        Sources.KeyOf("Pictures", "Cast")
        + Hash128.Of(Encoding.UTF8.GetBytes(string.Join('\n', PictureNeeds.Of(tables)) + string.Join('\n', UI.Skin.All)));

    /// <summary>What rows ask for and no maker offers.</summary>
    public static List<Need> Missing(Tables tables, IEnumerable<Sheet> offered)
    {
        var known = offered.SelectMany(sheet => sheet.Cuts.Select(cut => (sheet.Bundle.ToLowerInvariant(), cut.Name))).ToHashSet();
        return [.. PictureNeeds.Of(tables).Where(need => !known.Contains((need.Bundle.ToLowerInvariant(), need.Name)))];
    }

    /// <summary>Draws everything and lays it into its bundles and, for what is built in, into the resources.</summary>
    public static void Pack(Production production)
    {
        var needs = PictureNeeds.Of(production.Master).ToLookup(need => (need.Bundle.ToLowerInvariant(), need.Name));
        string Shown(Sheet sheet) =>
            string.Concat(sheet.Cuts.SelectMany(cut => needs[(sheet.Bundle.ToLowerInvariant(), cut.Name)]).Select(need => need.For));
        var jobs = makers
            .SelectMany(maker => maker.Sheets(production.Master).Select(sheet => (sheet, Key: maker.Key + Shown(sheet))))
            .ToList();
        var missing = Missing(production.Master, jobs.Select(job => job.sheet));
        jobs.AddRange(missing.Select(need => (PlainPicture.Of(need), $"plain {need}")));
        var bundles = jobs.Select(job => job.sheet.Bundle).ToHashSet();
        jobs.AddRange(Scenery.PlainFor(bundles).Concat(Puppets.PlainFor(bundles)).Select(sheet => (sheet, "plain")));
        foreach (
            var claimed in jobs.SelectMany(job => job.sheet.Cuts.Select(cut => $"{job.sheet.Bundle}/{cut.Name}"))
                .GroupBy(name => name, StringComparer.OrdinalIgnoreCase)
        )
            if (claimed.Count() > 1)
                throw new InvalidOperationException($"{claimed.Count()} makers claim the picture {claimed.Key}.");

        var files = new byte[jobs.Count][];
        production.ForEach(jobs.Count, i => files[i] = SheetPress.Press(jobs[i].sheet, jobs[i].Key, production.Workshop));
        var scenery = new List<(Sheet, byte[])>();
        var town = new List<(Sheet, byte[])>();
        for (int i = 0; i < jobs.Count; i++)
        {
            var sheet = jobs[i].sheet;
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

    static void Lay(Production production, Sheet sheet, byte[] file)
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
                writer.AddTexture(sheet.Cuts[0].Name, file, sampling, path: Path(sheet.Cuts[0]));
                return;
            }
            int texture = writer.AddTexture(sheet.Cuts[0].Name + "_sheet", file, sampling, isShared: true);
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

/// <summary>Someone who draws pictures.</summary>
/// <param name="folders">Below src/Content/Pictures: where its code lies, beside the paper toolkit. A change there draws its pictures anew.</param>
public sealed class PictureMaker(Func<Tables, IEnumerable<Sheet>> sheets, params string[] folders)
{
    public Func<Tables, IEnumerable<Sheet>> Sheets => sheets;

    public string Key { get; } = Sources.KeyOf([.. folders.Append("Paper").Select(folder => "Pictures/" + folder), "Cast"]);
}
