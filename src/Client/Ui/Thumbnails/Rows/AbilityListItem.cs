/*
 * Rows for abilities are built as a template by Build, then filled by Initialize from the ability
 * and the player's status. The factory finds the ability through the id in that status. Build
 * decides by its flag whether a release strip exists at all, and Initialize copes with both forms.
 */
using System.Numerics;
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>An ability with its description and, while it is locked, the level that unlocks it.</summary>
public sealed class AbilityListItem : ListItemBase<Ability, AbilityStatus>
{
    public Text abilityName = null!,
        description = null!;
    /// <summary>
    /// Stays null in a row built as unlocked.
    /// </summary>
    public Text? releaseCondition;

    public override void Initialize(Func<RectTransform, ThumbnailBase?> create, Ability masterData, AbilityStatus? playerData)
    {
        // Stores both rows and creates the thumbnail in thumbnailRect, which Build must therefore
        // have set.
        base.Initialize(create, masterData, playerData);
        abilityName.Value = masterData.name;
        description.Value = masterData.flavor_text;
        // Without a status the strip keeps its earlier text; without a strip the assignment is
        // skipped.
        if (playerData != null)
            releaseCondition?.Value = $"スタイルLv.{playerData.UnlockLevel}で解放";
    }

    public static AbilityListItem Build(bool isLocked)
    {
        // The row is 120 high: the picture's 96 and a margin of 12 above and below.
        const float WIDTH = 568,
            PICTURE = 96;
        var place = Stack.Free("Thumbnail").Sized(PICTURE, PICTURE).At(0, 1, 12, -12);
        Text name = Label.Heading(),
            description = Label.Of(Theme.Remark with { Size = TextSize.Small }, "", TextAlignment.UpperLeft);
        (description.Wraps, description.MinSize) = (true, 14);
        var item = (isLocked ? Skin.Inset : Skin.Panel)
            .Make(
                place,
                name.Sized(WIDTH - PICTURE - 40, 34).At(0, 1, PICTURE + 26, -10),
                description.Sized(WIDTH - PICTURE - 40, 58).At(0, 1, PICTURE + 26, -48)
            )
            .Sized(WIDTH, PICTURE + 24)
            .GameObject.Add<AbilityListItem>();
        (item.thumbnailRect, item.abilityName, item.description) = (place, name, description);
        if (isLocked)
        {
            item.releaseCondition = Label.Of(Theme.Small with { Size = TextSize.Tiny }, "", TextAlignment.MiddleCenter).Filling(8, 0, 8);
            item.With(Skin.ThumbnailFoot.Make(item.releaseCondition).Sized(210, 28).At(1, 1, -10, -10));
            // The strip takes 210 at the right, so the name shrinks from 432 to 216 wide.
            name.Rect.SizeDelta -= new Vector2(216, 0);
        }
        return item;
    }
}

public sealed class AbilityListItemFactory(Context container) : ListItemFactoryBase<AbilityListItem, Ability, AbilityStatus>(container)
{
    protected override Ability? GetMasterData(AbilityStatus playerData) =>
        AbilityContainer.Get(playerData.AbilityId).OrWarn(playerData.AbilityId);
}
