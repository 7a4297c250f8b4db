/*
 * Lists the town's sheets and packs them into the home screen's bundle. Pack adds a delegate to
 * that bundle; when it runs, it writes textures and sprites, then decorations, then the whole
 * stage. The number of each written object is kept in one dictionary, which later templates are
 * given, so this order must hold.
 */
using System.Numerics;
using Orvane.Content.Making;
using Orvane.Model.Master;

namespace Orvane.Content.Pictures.Places;

/// <summary>The town of the home screen, as its bundle carries it.</summary>
static class Town
{
    public const string Folder = "town/";

    public static IEnumerable<Sheet> Sheets(Tables tables) => TownPieces.All.Select(piece => piece.Sheet);

    public static void Pack(Production production, IEnumerable<(Sheet Sheet, Lazy<byte[]> File)> drawn)
    {
        // Files are found again by piece name, so each sheet's first cut must bear its piece's
        // name, and no name may occur twice or ToDictionary throws.
        var files = drawn.ToDictionary(one => one.Sheet.Cuts[0].Name, one => one.File);
        production
            .Bundles[AssetConstant.HOME_BG_ASSET_BUNDLE]
            .Add(writer =>
            {
                var known = new Dictionary<object, int>();
                var sprites = new Dictionary<string, Sprite>();
                foreach (var piece in TownPieces.All)
                {
                    var area = new Rect(0, 0, piece.Sheet.Width, piece.Sheet.Height);
                    // A hanging piece turns about the 0,0 of its own area, as shares from the left
                    // and the bottom: Left -40 with Width 100 gives 0.4. Others turn about their
                    // centre.
                    var pivot = piece.IsHanging
                        ? new Vector2(-piece.Area.Left / piece.Area.Width, piece.Area.Bottom / piece.Area.Height)
                        : new Vector2(0.5f);
                    int texture = writer.AddTexture(
                        piece.Name + "_sheet",
                        files[piece.Name].Value,
                        wrapping: piece.IsRepeated ? Wrapping.Repeat : Wrapping.Clamp,
                        isShared: true
                    );
                    // Only the sprite's number goes into the template; its picture stands beside it.
                    var sprite = sprites[piece.Name] = new Sprite(piece.Name, Engine.Texture.Clear, area);
                    // Pixels per unit grow with density, so a finer picture keeps its size in the
                    // scene.
                    known[sprite] = writer.AddSprite(
                        piece.Name,
                        texture,
                        area,
                        pivot: pivot,
                        pixelsPerUnit: Sprite.DefaultPixelsPerUnit * piece.Density
                    );
                }
                var stage = new TownStage(sprites);
                // Decorations get their numbers before HomeBG is written, because its template is
                // given the same dictionary.
                foreach (var decoration in stage.Decorations)
                    known[decoration] = writer.AddTemplate(decoration.Name, decoration, known);
                writer.AddTemplate("HomeBG", stage.Build(), known);
                writer.AddData("HomeGridData", TownGrid.Make());
            });
    }
}
