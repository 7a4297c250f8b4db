namespace Orvane.Content.Effects;

/// <summary>The pictures that the effects of one bundle use. Templates hold stand-in sprites, which the bundle replaces by the real ones.</summary>
sealed class CutoutSet
{
    readonly Dictionary<(Piece Piece, Ink Ink), Sprite[]> pages = [];

    public IEnumerable<(Piece Piece, Ink Ink)> Used => pages.Keys;

    public Sprite[] Of(Piece piece, Ink ink)
    {
        if (!pages.TryGetValue((piece, ink), out var sprites))
            pages[(piece, ink)] = sprites = [
                .. Enumerable
                    .Range(0, piece.Pages)
                    .Select(page => new Sprite(
                        $"{piece.Name}_{ink.Name}_{page}",
                        Texture.Clear,
                        new Rect(page * piece.Pixels, 0, piece.Pixels, piece.PixelHeight)
                    )),
            ];
        return sprites;
    }

    /// <returns>The numbers of the sprites in the bundle, as AddTemplate wants them.</returns>
    public Dictionary<object, int> AddTo(BundleWriter writer, IReadOnlyDictionary<(Piece, Ink), byte[]> files)
    {
        var known = new Dictionary<object, int>();
        foreach (var (cutout, sprites) in pages)
        {
            int texture = writer.AddTexture($"{cutout.Piece.Name}_{cutout.Ink.Name}", files[cutout], isShared: true);
            foreach (var sprite in sprites)
                known[sprite] = writer.AddSprite(sprite.Name, texture, sprite.Rect);
        }
        return known;
    }
}
