using Orvane.Content.Pictures.Things;
using Orvane.Model.Master;

namespace Orvane.Content.Pictures.Outfits;

/// <summary>A picture for each line of armour and each accessory, all on one built-in texture.</summary>
static class OutfitPictures
{
    /// <summary>As large as the detail dialogs show it.</summary>
    const int SIZE = 160;

    public static IEnumerable<Sheet> Sheets(Tables tables)
    {
        var drawings = MainArmors.All.Concat(SubArmors.All).Concat(Accessories.All).ToDictionary();
        var things = tables
            .Array<Armor>()
            .Select(row => (row.name, row.icon))
            .Concat(tables.Array<Accessory>().Select(row => (row.name, row.icon)))
            .Where(thing => drawings.ContainsKey(thing.name));
        yield return Collage.Of(
            PictureStage.BuiltIn + ArmorSprites.FOLDER,
            things.Select(thing => new Scrap(string.Format(ArmorSprites.FILE, thing.icon), SIZE, SIZE, canvas =>
                Showcase.Show(canvas, paper => drawings[thing.name](new Cutter(paper)), SIZE)
            ))
        );
    }
}
