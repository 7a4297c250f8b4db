using System.Collections;

namespace Engine;

/// <summary>
/// Draws the glyphs of texts that aren't visible yet, on a worker. A screen that is opened for the first time needs hundreds of new
/// ones, which take longer than all else in the frame that first shows it.
/// </summary>
public static class GlyphsAhead
{
    /// <summary>A task that ends when all texts below the object have their glyphs; at once when none is missing.</summary>
    public static IEnumerator Draw(GameObject root)
    {
        if (!Display.Paints)
            yield break;
        var missing = new HashSet<(GlyphSheet Sheet, int Rune)>();
        foreach (var text in root.AllInChildren<Text>(inactiveToo: true))
            text.FindMissingGlyphs(missing);
        if (missing.Count == 0)
            yield break;

        var drawing = Workers.Run(() =>
            missing.Select(glyph => (glyph.Sheet, glyph.Rune, Picture: glyph.Sheet.Draw(glyph.Rune))).ToArray()
        );
        while (!drawing.IsCompleted)
            yield return null;
        foreach (var (sheet, rune, picture) in drawing.Result)
            if (!sheet.Has(rune))
                sheet.Keep(rune, picture);
    }
}
