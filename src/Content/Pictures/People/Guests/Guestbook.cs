/*
 * Lists the story guests with their picture numbers and turns each row into portrait sheets
 * followed by dot sheets.
 */
using Orvane.Model.Master;

namespace Orvane.Content.Pictures.People;

/// <summary>Those who only appear in stories: a portrait and a dot sheet each.</summary>
static class Guestbook
{
    public static readonly (int Portrait, int Dot, Look Look)[] Guests =
    [
        (999996, 900100, Nejiko.Look),
        (999995, 900200, Director.Look),
        (999994, 900300, Hakushi.Look),
        (999993, 900400, OldMill.Look),
        (999992, 900500, NorthWind.Look),
    ];

    /// <summary>
    /// Runs lazily: pictures are set up while the result is enumerated, and again on a second pass.
    /// </summary>
    public static IEnumerable<Sheet> Sheets() =>
        Guests.SelectMany(guest =>
            new StylePictures(guest.Portrait, Rarity.A, guest.Look, Worlds.Of(guest.Portrait))
                .Sheets()
                .Concat(DotSheets.Of($"texture/npc/{guest.Dot}", guest.Look, BattleType.Ken))
        );
}
