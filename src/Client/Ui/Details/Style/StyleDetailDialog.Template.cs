namespace Orvane.UI;

// The illustration fills the window. Everything else keeps to its edges, clear of the face.
partial class StyleDetailDialog
{
    const float BOARD = 330,
        PLATE = 84;

    public StylePager scrollRect = null!;

    /// <summary>All that the zoom hides.</summary>
    public GameObject ui = null!;
    public StyleName styleName = null!;
    public RectTransform characterRect = null!;
    public Text power = null!;
    public RichTextFormat level = null!;
    public StyleTabs tabButtons = null!;
    public StandardButton zoomButton = null!,
        combatPowerButton = null!,
        styleLevelButton = null!,
        closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.FullDialog<StyleDetailDialog>(d =>
        {
            d.scrollRect = StylePager.Build();
            d.tabButtons = StyleTabs.Build(above: BOARD + PLATE + 12);
            d.power = Label.Number();
            d.level = Label.Number().Formatted("{0} / {1}");
            d.ui = Stack
                .Free(
                    "Ui",
                    d.tabButtons.closeArea,
                    Board().Filling(-12, -16, -12, Canvas.Height - BOARD),
                    d.characterRect = Stack.Free("Character").Sized(192, 224).At(0, 0, 44, 86),
                    d.styleName = StyleName.Build(440).At(0, 0, 8, BOARD + 4),
                    d.styleLevelButton = ValueButton("Lv.", d.level).At(1, 0, -10, BOARD + 4),
                    d.combatPowerButton = ValueButton("戦闘力", d.power).At(1, 0, -10, BOARD + 76),
                    d.tabButtons,
                    d.zoomButton = ZoomButton().At(0, 1, 16, -16),
                    d.closeButton = Buttons.Close().Sized(78, 78).At(1, 1, -16, -16)
                )
                .Filling()
                .GameObject;
            return [d.scrollRect, d.ui];
        });

    static Image Board()
    {
        var waves = Skin.WavePattern.Make().Filling(8, 8, 8, 8);
        waves.Mode = ImageMode.Tiled;
        var light = Skin.Glow.Make().Sized(330, 330).At(0, 0, -13, 40);
        (light.Color, light.IsTarget) = (Theme.Gold.WithAlpha(0.5f), false);
        return Skin.DarkPanel.Make(waves, light);
    }

    static StandardButton ValueButton(string caption, Component value)
    {
        var more = Skin.Information.Make().Sized(30, 30).At(1, 0.5f, -12, 2);
        var name = Label.Remark(caption).Filling(18, 4);
        return Buttons.Make(Skin.RowChosen, Skin.RowPressed, null, 4, name, value.Filling(84, 4, 48), more).Sized(254, 68);
    }

    /// <summary>Four arrows that point outwards.</summary>
    static StandardButton ZoomButton()
    {
        var arrows = Stack.Free("Arrows").Sized(58, 58);
        arrows.LocalAngles = new(0, 0, 45);
        foreach (
            var (arrow, x, y) in new[]
            {
                (Skin.ArrowLeft, 0f, 0.5f),
                (Skin.ArrowRight, 1, 0.5f),
                (Skin.ArrowUp, 0.5f, 1),
                (Skin.ArrowDown, 0.5f, 0),
            }
        )
        {
            var head = arrow.Make().Sized(26, 26).At(x, y);
            head.Color = Theme.Crimson;
            arrows.With(head);
        }
        return Buttons.Make(Skin.RoundButton, Skin.RoundButtonPressed, null, 2, arrows).Sized(78, 78);
    }
}
