using Orvane.Model;

namespace Orvane.UI;

/// <summary>A value of a style on a button that opens its details.</summary>
public abstract class ValueButton : Component
{
    public StandardButton button = null!;

    protected static T Build<T>(Component caption, Func<T, Component> value)
        where T : ValueButton, new()
    {
        var content = Stack.Free("Value", caption.Filling(18, 4), Images.Icon(Skin.Information, 30).At(Pin.Right, 12, 2));
        var button = Buttons.Make(Skin.RowChosen, Skin.RowPressed, null, 4, content.Filling()).Sized(254, 68);
        var part = button.GameObject.Add<T>();
        part.button = button;
        content.With(value(part).Filling(84, 4, 48));
        return part;
    }
}

public sealed class CombatPowerButton : ValueButton
{
    public Text power = null!;

    public static CombatPowerButton Build() =>
        Build<CombatPowerButton>(Caption(), b =>
            b.power = Label.Of(Theme.Number with { Size = TextSize.Body }, "", TextAlignment.MiddleRight)
        );

    static Component Caption() =>
        Stack.Free(
            "Caption",
            Label.Remark("戦闘力").At(Pin.TopLeft, 0, 4),
            Label.Of(Theme.Remark with { Size = TextSize.Tiny }, "装備を除く").At(Pin.BottomLeft, 0, 6)
        );

    public void Initialize(StyledCharacter character) => power.Value = character.CombatPower.Grouped();
}

public sealed class StyleLevelButton : ValueButton
{
    public RichTextFormat level = null!;

    public static StyleLevelButton Build() =>
        Build<StyleLevelButton>(Label.Remark("Lv."), b => b.level = Label.Number().Formatted("{0} / {1}"));

    public void Initialize(Style style) => level.SetStrings($"{style.PlayerStyle.Level}", $"{style.PlayerStyle.MaxLevel}");
}
