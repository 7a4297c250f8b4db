namespace Orvane.UI;

/// <summary>Builds the parts of the header and the footer.</summary>
public static class Bars
{
    /// <summary>Sorting order of both bars: above views and panes, below dialogs.</summary>
    public const int ORDER = 10;
    const float BEYOND = 100;

    /// <summary>The back button's distance from the screen's left edge.</summary>
    public const float BACK_LEFT = 14;

    public static Image Header(RowLayout slots) => Skin.Header.Make(Beyond(Theme.Crimson).At(0.5f, 1, 0, BEYOND), slots).At(0.5f, 1);

    /// <summary>Continues a bar to the screen's edge where the safe area holds it back from there.</summary>
    static Image Beyond(Color color)
    {
        var strip = GameObject.Ui("Beyond").Add<Image>().Sized(Canvas.Width, BEYOND);
        strip.Color = color;
        return strip;
    }

    /// <summary>The way back, at the lower left of a screen.</summary>
    public static StandardButton BackButton()
    {
        var button = Buttons.Round(Skin.BackArrow).Named("BackButton");
        // White icons are for dark cards.
        foreach (var icon in button.GetInChildren<CanvasGroup>(true)!.AllInChildren<Image>(true))
            icon.Color = Theme.Crimson;
        return button;
    }

    public static RowLayout Slots(params ReadOnlySpan<UiPart> slots) => Stack.Row(10, slots).Sized(700, 50).At(0.5f, 1, 0, -20);

    /// <summary>A resource counter in the header.</summary>
    public static Image Slot(SkinPiece icon, out Text amount, float width = 222) =>
        Skin
            .HeaderSlot.Make(
                icon.Make().Sized(40, 40).At(0, 0.5f, 4),
                amount = Label.Of(Theme.Number with { Size = TextSize.Body }, "", TextAlignment.MiddleRight).Filling(44, 0, 42)
            )
            .Sized(width, 46);

    /// <summary>A resource counter with a plus button.</summary>
    public static Image Slot(SkinPiece icon, out Text amount, out StandardButton more, float width = 222) =>
        Slot(icon, out amount, width).With(more = More());

    /// <summary>The stamina: an amount over a thin gauge.</summary>
    public static Image StaminaSlot(out StaminaText stamina, out StandardButton more, float width = 222) =>
        StaminaSlot(out stamina, width, right: 44).With(more = More());

    /// <summary>The same without the button.</summary>
    public static Image StaminaSlot(out StaminaText stamina, float width = 222, float right = 16)
    {
        var slot = Skin.HeaderSlot.Make().Sized(width, 46);
        stamina = slot.GameObject.Add<StaminaText>();
        var amounts = Stack
            .Row(
                2,
                stamina.current = Label.Of(Theme.Number with { Size = TextSize.Small }).Fitted(),
                stamina.max = Label.Of(Theme.Number with { Size = TextSize.Small }).Fitted()
            )
            .Filling(44, 12, right);
        amounts.Alignment = TextAlignment.MiddleRight;
        amounts.Need<SizeFitter>().Enabled = false;
        return slot.With(
            Skin.Stamina.Make().Sized(40, 40).At(0, 0.5f, 4),
            amounts,
            stamina.gauge = Gauge.Make(Theme.Life).Filling(46, 6, right, 28)
        );
    }

    static StandardButton More()
    {
        var more = Buttons.Small(Skin.Plus);
        more.Transform.LocalScale = new(0.55f);
        return more.At(1, 0.5f, -5);
    }

    const float TAB = 118;

    /// <summary>The footer. Each tab keeps its position when others are hidden.</summary>
    public static Image Footer(params ReadOnlySpan<FooterButton> tabs)
    {
        var bar = Skin.Footer.Make().At(0.5f, 0);
        for (int i = 0; i < tabs.Length; i++)
            bar.With(tabs[i].At(0.5f, 0, (i - (tabs.Length - 1) / 2f) * TAB));
        return bar.With(Beyond(Theme.PlumDark).At(0.5f, 0, 0, -BEYOND));
    }

    /// <summary>A footer tab; the tab of the current view is taller.</summary>
    public static FooterButton Tab(SkinPiece icon, string text)
    {
        var tab = GameObject.Ui(text).Add<FooterButton>().Sized(Skin.FooterTab.Width, Skin.FooterTab.Height);
        tab.GameObject.Add<TouchArea>();
        tab.button = tab.GameObject.Add<StandardButton>();
        var off = Skin
            .FooterTab.Make(
                icon.Make().Sized(52, 52).At(0.5f, 1, 0, -12),
                Label.Of(Theme.OnDark with { Size = TextSize.Tiny }, text, TextAlignment.MiddleCenter).Sized(100, 30).At(0.5f, 0, 0, 8)
            )
            .At(0.5f, 0);
        var on = Skin
            .FooterTabOn.Make(
                icon.Make().Sized(66, 66).At(0.5f, 1, 0, -14),
                Label.Of(Theme.Heading with { Size = TextSize.Small }, text, TextAlignment.MiddleCenter).Sized(104, 30).At(0.5f, 0, 0, 8)
            )
            .At(0.5f, 0);
        var look = off.GameObject.Add<ButtonLook>();
        (look.control, look.face, look.up, look.pressed) = (tab.button, off, Skin.FooterTab.Sprite, Skin.FooterTabPressed.Sprite);
        (tab.off, tab.on) = (off.GameObject, on.GameObject);
        on.GameObject.SetActive(false);
        return tab.With(off, on);
    }
}
