/*
 * Compares the sheets of PictureStage with what the theme and the tables ask for. The sheets are
 * listed once and shared by both tests, which report the paths of faulty pieces or the pictures
 * that are missing.
 */
using Orvane.Content.Pictures;
using Orvane.Content.Rows;
using Orvane.UI;

namespace Orvane.Content.Tests.Pictures;

public sealed class InterfacePictureTests
{
    static readonly Model.Master.Tables tables = WorldRows.Make(new Calendar(new(2026, 4, 1))).Master;
    static readonly Sheet[] sheets = [.. PictureStage.Sheets(tables)];

    [Fact]
    public void Every_piece_of_the_theme_is_drawn_in_its_measures()
    {
        // Paths are put together as Skin writes them: the bundle without its built-in prefix, then
        // the cut. Two cuts with one path would throw here.
        var drawn = sheets
            .Where(sheet => sheet.Bundle.StartsWith(PictureStage.BuiltIn))
            .SelectMany(sheet => sheet.Cuts.Select(cut => (Path: $"{sheet.Bundle[PictureStage.BuiltIn.Length..]}/{cut.Name}", cut.Area)))
            .ToDictionary(cut => cut.Path, cut => cut.Area);
        var faults = Skin.All.Where(piece =>
            !drawn.TryGetValue(piece.Path, out var area) || (area.Width, area.Height) != (piece.PictureWidth, piece.PictureHeight)
        );
        Assert.Empty(faults.Select(piece => piece.Path));
    }

    /// <summary>Rules, weapons, items and goods: whoever adds a row for one of them draws it too.</summary>
    [Fact]
    public void Nothing_that_can_be_owned_or_read_lacks_its_picture()
    {
        string[] kinds = [PictureStage.BuiltIn, "texture/weapon/", "texture/item/", "texture/shop/shopproduct", "texture/storyloom/"];
        // Only needs in these folders count; other missing pictures do not fail this test.
        var missing = PictureStage
            .Missing(tables, sheets)
            .Where(need => kinds.Any(kind => need.Bundle.StartsWith(kind, StringComparison.OrdinalIgnoreCase)));
        Assert.Empty(missing.Select(need => $"{need.Bundle}/{need.Name} {need.For}"));
    }
}
