using Orvane.Model;
using R3;

namespace Orvane.UI;

// Marks that are shown or hidden by one flag. Those of the upper right corner overlap: a screen adds the one that fits its list.

/// <summary>Locked by the player, so that it can't be sold or used up.</summary>
public sealed class FavoriteIcon() : Mark<IFavoritable>(static model => model.IsFavorite)
{
    public static FavoriteIcon Build() => Skin.Lock.Make().Sized(30, 30).At(Pin.Left, -4, -4).GameObject.Add<FavoriteIcon>();
}

/// <summary>A skill that comes from another style.</summary>
public sealed class InheritSkillIcon() : Mark<IInheritable>(static model => model.IsInherited)
{
    public static InheritSkillIcon Build(float size) =>
        Tags.Make("継承", Theme.Teal, size * 2, size).At(Pin.TopLeft, -3, -4).GameObject.Add<InheritSkillIcon>();
}

public sealed class OrganizedIcon() : Mark<IOrganizable>(static model => model.IsOrganized)
{
    public static OrganizedIcon Build() => Tags.Corner("編成中", Theme.Teal).GameObject.Add<OrganizedIcon>();
}

public sealed class SelectedIcon() : Mark<ISelectable>(static model => model.IsSelected)
{
    public static SelectedIcon Build() => Tags.Corner("選択中", Theme.Crimson).GameObject.Add<SelectedIcon>();
}

public sealed class TrainingIcon() : Mark<ITrainable>(static model => model.IsTraining)
{
    public static TrainingIcon Build() => Tags.Corner("訓練中", Theme.Night).GameObject.Add<TrainingIcon>();
}

/// <summary>The piece is worn in a party.</summary>
public sealed class AvailableEquipment() : Mark<IAvailable>(static model => model.IsAvailable)
{
    public static AvailableEquipment Build() => Tags.Corner("装備中", Theme.Teal).GameObject.Add<AvailableEquipment>();
}

/// <summary>The screen's operation is possible on this item now.</summary>
public sealed class PossibleIcon() : Mark<IPossible>(static model => model.IsPossible)
{
    public static PossibleIcon Build() => Tags.Corner("可能", Theme.Gain).GameObject.Add<PossibleIcon>();
}

/// <summary>Worn by the member that is being equipped, or by another one.</summary>
public sealed class EquippedIcon : Overlay<IEquippable>
{
    public GameObject own = null!,
        other = null!;

    protected override IDisposable Follow(IEquippable model) =>
        Disposable.Combine(
            model.Watch(static one => one.IsEquippedByOwn).Subscribe(isShown => Show(own, other, isShown)),
            model.Watch(static one => one.IsEquippedByOther).Subscribe(isShown => Show(other, own, isShown))
        );

    static void Show(GameObject mark, GameObject rival, bool isShown)
    {
        mark.SetActive(isShown);
        if (isShown)
            rival.SetActive(false);
    }

    public static EquippedIcon Build()
    {
        var icon = Stack.Free("Equipped").Filling().GameObject.Add<EquippedIcon>();
        (icon.own, icon.other) = (Tags.Corner("装備中", Theme.Crimson).GameObject, Tags.Corner("他装備", Theme.Night).GameObject);
        return icon.With(icon.own, icon.other);
    }
}

/// <summary>Small coloured cards with a word.</summary>
static class Tags
{
    public static Image Corner(string word, Color color) => Make(word, color, 72, 26).At(Pin.TopRight, 0, -11);

    public static Image Make(string word, Color color, float width, float height)
    {
        var tag = Skin
            .Tag.Make(Label.Of(Theme.Small with { Size = TextSize.Tiny }, word, TextAlignment.MiddleCenter).Filling(3, 2, 3))
            .Sized(width, height)
            .Named("Tag");
        (tag.Color, tag.IsTarget) = (color, false);
        return tag;
    }
}
