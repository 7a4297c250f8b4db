/*
 * Shows a style's master data on a name plate. Build lays out empty labels and icons; Initialize
 * then fills them and can be called again for another style. Its last step, ShowPropers, takes any
 * list of icons, whose length sets how many kinds of spell can appear.
 */
using Orvane.Model.Master;

namespace Orvane.UI;

using Style = Model.Master.Style;

/// <summary>The name plate of a style: rarity, names, weapon and the spells that suit it.</summary>
public sealed class StyleName : Component
{
    public Text styleName = null!,
        anotherName = null!;
    public Image weaponType = null!,
        rarityIcon = null!;
    public List<Image> propers = [];

    public void Initialize(Style masterStyle)
    {
        styleName.Value = masterStyle.name;
        anotherName.Value = masterStyle.another_name;
        weaponType.Sprite = WeaponTypeIcon.I.Large.Get(masterStyle.weapon_type);
        rarityIcon.Sprite = RarityIcon.I.Large.Get(masterStyle.rarity);
        propers.ShowPropers(masterStyle, BattleTypeIcon.I.Large);
    }

    public static StyleName Build(float width)
    {
        var plate = Skin.DarkPanel.Make().Sized(width, 84).GameObject.Add<StyleName>();
        plate.rarityIcon = Images.EmptyIcon(62).At(0, 0.5f, 12);
        // The rarity icon ends at 12 + 62 = 74, and the lower icons reach 42 + 30 = 72 in from the
        // right, so insets of 78 and 76 keep the text clear of both.
        plate.anotherName = Label.Of(Theme.Small with { Color = Theme.Gold, Size = TextSize.Tiny }).Filling(78, 46, 76, 8);
        plate.styleName = Label.Of(Theme.Name with { Size = TextSize.Large, Color = Theme.Cream }).Filling(78, 8, 76, 32);
        plate.weaponType = Images.EmptyIcon(36).At(1, 1, -24, -5);
        plate.propers = [Images.EmptyIcon(30).At(1, 0, -42, 8), Images.EmptyIcon(30).At(1, 0, -10, 8)];
        return plate.With(plate.rarityIcon, plate.anotherName, plate.styleName, plate.weaponType, plate.propers[0], plate.propers[1]);
    }
}

/// <summary>The icons that tell about a style.</summary>
static class StyleIcons
{
    /// <summary>One icon for each kind of spell that suits the style.</summary>
    public static void ShowPropers(this List<Image> places, Style style, BattleTypeSprites sprites)
    {
        for (int i = 0; i < places.Count; i++)
        {
            // A style with fewer kinds than places gives 0 for the rest, which hides them: [3]
            // with two icons shows the first and hides the second. Kinds beyond the last place are
            // left out.
            int proper = style.proper_jutsus.ElementAtOrDefault(i);
            places[i].Sprite = sprites.Get((BattleType)proper);
            places[i].GameObject.SetActive(proper > 0);
        }
    }
}
