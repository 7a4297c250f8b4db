/*
 * Gathers the guises of the listed characters into one dictionary when the type is first set up,
 * and answers lookups by style id from it. A missing or doubled id throws instead of giving a
 * wrong picture.
 */
using Orvane.Content.Cast;

namespace Orvane.Content.Pictures.People;

/// <summary>The looks of the whole troupe by style id.</summary>
public static class Wardrobe
{
    static readonly Guises[] players =
    [
        Kodama.Guises,
        Gantetsu.Guises,
        Yuzuha.Guises,
        Andon.Guises,
        Sharia.Guises,
        Rakudai.Guises,
        Nagisa.Guises,
        Rokubu.Guises,
        Yukiwari.Guises,
        Hakuren.Guises,
        Hiyori.Guises,
        Kotetsu.Guises,
        Nocto.Guises,
        Gensai.Guises,
        Mikage.Guises,
        Mimizuku.Guises,
        Riko.Guises,
        Mataza.Guises,
        Arge.Guises,
        Garai.Guises,
        Shiori.Guises,
        Oboro.Guises,
        Tenma.Guises,
        Kirari.Guises,
        Ibara.Guises,
        Zenmai.Guises,
        Monza.Guises,
        Ryuko.Guises,
        Awamaru.Guises,
        Kuroko.Guises,
    ];

    /// <summary>
    /// Must stay below players, since static fields are set in textual order and Collect reads that
    /// array. An exception from Collect reaches callers wrapped in a TypeInitializationException.
    /// </summary>
    static readonly Dictionary<int, Look> looks = Collect();

    public static Look Of(Guise guise) =>
        looks.TryGetValue(guise.Id, out var look)
            ? look
            : throw new InvalidOperationException($"Style {guise.Id} \"{guise.Title}\" has no look. Add it to its person's guises.");

    static Dictionary<int, Look> Collect()
    {
        var all = new Dictionary<int, Look>();
        foreach (var (id, look) in players.SelectMany(guises => guises))
        {
            // TryAdd leaves the first look in place and returns false, so a clash is reported with
            // its id.
            if (!all.TryAdd(id, look))
                throw new InvalidOperationException($"Two people claim the look of style {id}.");
        }
        return all;
    }
}
