using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Content.Making;

namespace Orvane.Content.Pictures;

/// <summary>
/// Brings to life the enemies that fill the stage. A maker offers one sheet in "puppet/" and the enemy's number: the figure's
/// layers from back to front, each a cut as large as the whole figure, with the point around which it sways as its pivot.
/// A layer whose name begins with "light" adds its light.
/// </summary>
public static class Puppets
{
    public const string Folder = "puppet/";

    const string Body = "body";
    const float Breath = 3.2f,
        Sway = 2.5f;

    /// <summary>The game shrinks such figures by this much; a pixel is to be a hundredth of a unit in the end.</summary>
    const float Shrunk = 0.033f;

    public static IEnumerable<Sheet> PlainFor(IEnumerable<string> offered)
    {
        var known = offered.ToHashSet();
        return Bestiary
            .Beasts.Where(beast => beast.IsAnimated && !known.Contains(Folder + beast.Id))
            .Select(beast =>
                PlainPicture.Of(new Need(Folder + beast.Id, Body, beast.Height, beast.Height, beast.Name) { IsIndexed = true })
            );
    }

    public static void Pack(Production production, Sheet sheet, Lazy<byte[]> file)
    {
        string number = sheet.Bundle[Folder.Length..];
        production
            .Bundles[$"prefab/spriteanim/enemy/{number}"]
            .Add(writer =>
            {
                int texture = writer.AddTexture(number + "_sheet", file.Value, isShared: true);
                var known = new Dictionary<object, int>();
                var project = new PuppetProject { Name = number };
                var size = new Vector2(sheet.Cuts[0].Area.Width, sheet.Cuts[0].Area.Height);
                foreach (var cut in sheet.Cuts)
                {
                    var area = new Rect(cut.Area.Left, sheet.Height - cut.Area.Bottom, size.X, size.Y);
                    var pin = cut.Pivot ?? new Vector2(0.5f, 0);
                    var cell = new Sprite(cut.Name, Engine.Texture.Clear, area) { Pivot = pin, PixelsPerUnit = 1 };
                    known[cell] = writer.AddSprite(cut.Name, texture, area, pivot: pin, pixelsPerUnit: 1);
                    project.Pieces.Add(
                        new()
                        {
                            Name = cut.Name,
                            Cell = cell,
                            Place = new((pin.X - 0.5f) * size.X, pin.Y * size.Y),
                            IsLight = cut.Name.StartsWith("light"),
                        }
                    );
                }
                project.CellMaps.Add(
                    new()
                    {
                        Name = number,
                        Width = size.X,
                        Height = size.Y,
                        Cells = [.. project.Pieces.Select(piece => piece.Cell!)],
                    }
                );
                project.Clips.Add(Breathe(project.Pieces));

                var root = new GameObject(number);
                root.Transform.LocalScale = new Vector3(0.01f / Shrunk);
                root.Add<PuppetControl>().Project = project;
                writer.AddTemplate(number, root, known);
            });
    }

    /// <summary>Every layer sways a little later than the one behind it; lights swell and fade.</summary>
    static Clip Breathe(List<PuppetPiece> pieces)
    {
        var clip = new Clip("breathe", Breath);
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            float angle = (i % 2 == 0 ? 1 : -1) * Sway * (1 + i * 0.25f) / 2,
                early = Breath * (0.42f + i % 3 * 0.05f);
            clip.Turn(piece.Name, (0, -angle), (early, angle, Ease.InOutSine), (Breath, -angle, Ease.InOutSine));
            clip.Stretch(piece.Name, (0, 1, 1), (early, 1.012f, 0.985f), (Breath, 1, 1));
            if (piece.IsLight)
                clip.Alpha(piece.Name, (0, 0.35f), (early, 0.9f, Ease.InOutSine), (Breath, 0.35f, Ease.InOutSine));
        }
        return clip;
    }
}
