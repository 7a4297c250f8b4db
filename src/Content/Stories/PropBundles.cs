/*
 * Presses each prop of the prop room into a sheet and adds it, with its texture, to the bundle
 * that the sheet names. Scripts use NameOf for the bundle to load and CanBeHeld to learn whether a
 * thing can be shown in the item window.
 */
using Orvane.Content.Making;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.StageProps;

namespace Orvane.Content.Stories;

/// <summary>Packs the props of stories, one bundle each.</summary>
static class PropBundles
{
    /// <summary>Things that are only held up; the picture stage packs them.</summary>
    static readonly HashSet<string> held = [.. Pictures.Things.StoryProps.Sheets().Select(sheet => sheet.Cuts[0].Name)];

    public static string NameOf(string name) => "texture/storyloom/" + name;

    public static bool CanBeHeld(string name) => held.Contains(name) || PropRoom.All.ContainsKey(name);

    public static void Pack(Production production)
    {
        var props = PropRoom.All.ToArray();
        var sheets = new Sheet[props.Length];
        var files = new byte[props.Length][];
        // Each turn fills its own index in both arrays, so the results stay in the order of props
        // whatever order the turns run in, and Zip pairs them rightly below.
        production.ForEach(props.Length, i =>
        {
            sheets[i] = props[i].Value.ToSheet(NameOf(props[i].Key), props[i].Key);
            files[i] = SheetPress.Press(sheets[i], production.Workshop);
        });
        foreach (var ((name, prop), sheet, file) in props.Zip(sheets, files))
            production
                .Bundles[sheet.Bundle]
                .Add(writer =>
                    writer.AddSprite(
                        name,
                        writer.AddTexture(name + "_sheet", file, isShared: true),
                        new Rect(0, 0, sheet.Width, sheet.Height),
                        pixelsPerUnit: prop.PixelsPerUnit
                    )
                );
    }
}
