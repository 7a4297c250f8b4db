using Orvane.Model;

namespace Orvane.UI;

/// <summary>A value of a style on a button that opens its details.</summary>
public abstract class ValueButton : Component
{
    public StandardButton button = null!;

    protected static T Build<T>(string caption, Func<T, Component> value)
        where T : ValueButton, new()
    {
        var content = Stack.Free("Value", Label.Remark(caption).Filling(18, 4), Images.Icon(Skin.Information, 30).At(Pin.Right, 12, 2));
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

    public static CombatPowerButton Build() => Build<CombatPowerButton>("戦闘力", b => b.power = Label.Number());

    public void Initialize(StyledCharacter character) => power.Value = character.CombatPower.Grouped();
}

public sealed class StyleLevelButton : ValueButton
{
    public RichTextFormat level = null!;

    public static StyleLevelButton Build() => Build<StyleLevelButton>("Lv.", b => b.level = Label.Number().Formatted("{0} / {1}"));

    public void Initialize(Style style) => level.SetStrings($"{style.PlayerStyle.Level}", $"{style.PlayerStyle.MaxLevel}");
}
