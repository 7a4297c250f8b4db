/*
 * Shows the player's master levels, as a button for each weapon type and a popup with the details
 * of one. The owner sets a button's level and click handler, and the handler calls Display with
 * the type, level and points. Display looks up the bonus and the next level in the master tables
 * and then makes the popup visible. Both classes take their icons from GetIconForWeaponType.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>One weapon type with the player's master level in it.</summary>
public sealed class MasterLevelButton : Component
{
    public StandardButton button = null!;
    public Text levelText = null!;

    /// <summary>
    /// The type only chooses the icon and the object's name and is not kept, so the owner must know
    /// which button stands for which type.
    /// </summary>
    internal static MasterLevelButton Build(MasterLevelDetail.WeaponType type)
    {
        var icon = Images.EmptyIcon(54).At(Pin.Top, 0, 8);
        icon.Sprite = MasterLevelDetail.GetIconForWeaponType(type);
        var level = Label.Number().Centered().Sized(52, 34).At(Pin.BottomRight, 10, 8);
        var button = Buttons.Row(icon, Label.Small("Lv.").Wide(34).At(Pin.BottomLeft, 16, 10), level).High(104).Named($"{type}");
        var made = button.GameObject.Add<MasterLevelButton>();
        (made.button, made.levelText) = (button, level);
        return made;
    }

    public void SetMasterLevel(int masterLevel) => levelText.Value = $"{masterLevel}";

    public void OnClick(Action action) => button.OnClick(action);
}

/// <summary>A popup in the profile: the bonuses of one master level, and the points to the next.</summary>
public sealed class MasterLevelDetail : Component
{
    /// <summary>
    /// The values are used as indexes, here into the icons and in the profile dialog into the
    /// buttons. A new or moved value needs the same change in those arrays.
    /// </summary>
    public enum WeaponType
    {
        SWORD = 0,
        LARGE_SWORD = 1,
        AXE = 2,
        SMALL_SWORD = 3,
        BOW = 4,
        SPEAR = 5,
        GUN = 6,
        CLUB = 7,
        COMBAT = 8,
        STAFF = 9,
    }

    const string DAMAGE_BONUS_PREFIX = "+ ";

    public Image weaponTypeIcon = null!;
    public Text masterLevelText = null!,
        skillDamageText = null!,
        overDriveDamageText = null!,
        masterLevelPointText = null!,
        pointsToNextLevelText = null!;

    /// <summary>
    /// Read from the object itself, so there is no separate flag to keep in step with Display and
    /// Close.
    /// </summary>
    public bool IsDisplayed => GameObject.ActiveSelf;

    internal static MasterLevelDetail Build()
    {
        var detail = Skin.GoldPanel.Make().Sized(560, 272).Named(nameof(MasterLevelDetail)).GameObject.Add<MasterLevelDetail>();
        return detail.With(
            Stack
                .Column(
                    4,
                    Stack.Row(
                        Theme.Gap,
                        detail.weaponTypeIcon = Images.EmptyIcon(56),
                        Label.Heading("マスターレベル").Growing(),
                        detail.masterLevelText = Label.Of(Theme.Proud, "", TextAlignment.MiddleRight)
                    ),
                    Frame.Divider(),
                    Row.Pair("技・術ダメージ(%)", out detail.skillDamageText),
                    Row.Pair("ODダメージ(%)", out detail.overDriveDamageText),
                    Row.Pair("マスターレベル経験値", out detail.masterLevelPointText),
                    Row.Pair("次のレベルまで", out detail.pointsToNextLevelText)
                )
                .Wide(496)
                .At(Pin.Center)
        );
    }

    /// <summary>
    /// Can be called again while the popup is open, as every text and the icon are written anew.
    /// </summary>
    public void Display(WeaponType weaponType, int masterLevel, int masterLevelPoints)
    {
        // A level without an entry in the table has no bonus, and both damage lines then read "+
        // 0".
        var bonus = MasterLevelBonusContainer.Get(masterLevel);
        weaponTypeIcon.Sprite = GetIconForWeaponType(weaponType);
        masterLevelText.Value = $"{masterLevel}";
        skillDamageText.Value = DAMAGE_BONUS_PREFIX + (bonus?.power_coefficient ?? 0);
        overDriveDamageText.Value = DAMAGE_BONUS_PREFIX + (bonus?.od_coefficient ?? 0);
        masterLevelPointText.Value = masterLevelPoints.Grouped();
        // The table holds total points, not the points for one step. With 1200 in the next level's
        // entry and 950 points, 250 are left. Without a next entry the level is the highest, and a
        // dash is shown.
        pointsToNextLevelText.Value = MasterLevelExpTableContainer.Get(masterLevel + 1) is { } next
            ? (next.exp - masterLevelPoints).Grouped()
            : " - ";
        // Made visible last, when all values are in place.
        GameObject.SetActive(true);
    }

    public void Close() => GameObject.SetActive(false);

    /// <summary>
    /// Picks the icon by the position of the type, so the list must follow the order of WeaponType,
    /// although some names differ: SMALL_SWORD takes dagger, COMBAT takes grapple and STAFF takes
    /// wand. A value outside the list gives null.
    /// </summary>
    public static Sprite? GetIconForWeaponType(WeaponType type)
    {
        var icons = WeaponTypeIcon.I.Large;
        Sprite?[] ordered =
        [
            icons.sword,
            icons.largeSword,
            icons.axe,
            icons.dagger,
            icons.bow,
            icons.spear,
            icons.gun,
            icons.club,
            icons.grapple,
            icons.wand,
        ];
        return ordered.ElementAtOrDefault((int)type);
    }
}
