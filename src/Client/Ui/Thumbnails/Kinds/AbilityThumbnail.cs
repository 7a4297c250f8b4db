/*
 * Shows an ability by its icon alone: Build makes the square template, the factory finds the
 * master record by the player's AbilityId, and Initialize sets the sprite from it.
 */
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.UI;

public sealed class AbilityThumbnail : ThumbnailBase<Ability, AbilityStatus>
{
    public override void Initialize(Ability masterData, AbilityStatus? playerData)
    {
        base.Initialize(masterData, playerData);
        icon.Sprite = AbilityIcon.I.Get(masterData.icon);
    }

    public static AbilityThumbnail Build(float size)
    {
        var thumbnail = ThumbnailLook.Root<AbilityThumbnail>(size, size, ThumbnailLook.Plain(size, out var icon));
        thumbnail.icon = icon;
        return thumbnail;
    }
}

public sealed class AbilityThumbnailFactory(Context container) : ThumbnailFactoryBase<AbilityThumbnail, Ability, AbilityStatus>(container)
{
    /// <summary>
    /// The lookup passes through OrWarn and may still give null, so callers must allow for that.
    /// </summary>
    protected override Ability? GetMasterData(AbilityStatus playerData) =>
        AbilityContainer.Get(playerData.AbilityId).OrWarn(playerData.AbilityId);
}
