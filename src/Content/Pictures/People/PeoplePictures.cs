using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Pictures.People;

/// <summary>Offers the pictures of everybody who appears in the theatre.</summary>
public static class PeoplePictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) => Troupe.Guises.SelectMany(guise => new StylePictures(guise.Id, guise.Rarity, Wardrobe.Of(guise), Worlds.Of(guise.Id)).Sheets());
}
