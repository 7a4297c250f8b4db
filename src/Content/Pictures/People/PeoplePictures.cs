using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Pictures.People;

/// <summary>Offers the pictures of everybody who appears in the theatre.</summary>
public static class PeoplePictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            .. Troupe.Guises.SelectMany(guise =>
                new StylePictures(guise.Id, guise.Rarity, Wardrobe.Of(guise), Worlds.Of(guise.Id)).Sheets()
            ),
            .. Dots(tables),
            .. CutOuts(),
            .. Guestbook.Sheets(),
            .. Speakers.Sheets(tables),
        ];

    /// <summary>Each person has a sheet in the everyday guise, and each style that names one of its own.</summary>
    static IEnumerable<Sheet> Dots(Tables tables)
    {
        var own = tables.Array<Style>().Select(row => row.dot_id).ToHashSet();
        return Troupe
            .People.SelectMany(person =>
                person
                    .Guises.Where(guise => own.Contains(guise.Id))
                    .Select(guise => (guise.Id, Guise: guise))
                    .Prepend((person.Id, Guise: person.Guises[0]))
            )
            .SelectMany(dot => DotSheets.Of($"texture/character/{dot.Id:D6}", Wardrobe.Of(dot.Guise), dot.Guise.Weapon));
    }

    /// <summary>Enemies that were cut out of paper after somebody of the troupe.</summary>
    static IEnumerable<Sheet> CutOuts() =>
        Bestiary
            .Beasts.Where(beast => beast.DotId > 0)
            .SelectMany(beast =>
            {
                var guise = Array.Find(Troupe.People, person => person.Id == beast.DotId)!.Guises[0];
                return DotSheets.Of($"texture/character/{beast.Id:D6}", Wardrobe.Of(guise), guise.Weapon, isCutOut: true);
            });
}
