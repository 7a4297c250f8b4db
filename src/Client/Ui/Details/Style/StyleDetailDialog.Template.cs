/*
 * Builds the object tree of the dialog and fills the fields that its logic reads. The pager stands
 * apart from everything else, which is gathered in one group, so switching that group off leaves
 * the illustration alone. The lower parts take their heights from BOARD and move with it.
 */
namespace Orvane.UI;

// The illustration fills the window. Everything else keeps to its edges, clear of the face.
partial class StyleDetailDialog
{
    /// <summary>
    /// BOARD is how far the lower panel reaches up: its inset from the top is Canvas.Height -
    /// BOARD.
    /// </summary>
    const float BOARD = 330,
        PLATE = 84;

    public StylePager scrollRect = null!;

    /// <summary>All that the zoom hides.</summary>
    public GameObject ui = null!;
    public StyleName styleName = null!;
    public RectTransform characterRect = null!;
    public CombatPowerButton combatPowerButton = null!;
    public StyleLevelButton styleLevelButton = null!;
    public StyleTabs tabButtons = null!;
    public StandardButton zoomButton = null!,
        closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.FullDialog<StyleDetailDialog>(d =>
        {
            d.scrollRect = StylePager.Build();
            // 330 + 84 + 12 = 426, which clears the board and the plate with a gap of 12.
            d.tabButtons = StyleTabs.Build(above: BOARD + PLATE + 12);
            d.ui = Stack
                .Free(
                    "Ui",
                    d.tabButtons.closeArea,
                    Board().Filling(-12, -16, -12, Canvas.Height - BOARD),
                    d.characterRect = Stack.Free("Character").Sized(192, 224).At(0, 0, 44, 86),
                    d.styleName = StyleName.Build(440).At(0, 0, 8, BOARD + 4),
                    d.styleLevelButton = StyleLevelButton.Build().At(1, 0, -10, BOARD + 4),
                    d.combatPowerButton = CombatPowerButton.Build().At(1, 0, -10, BOARD + 76),
                    d.tabButtons,
                    d.zoomButton = StyleImage.ZoomButton().At(0, 1, 16, -16),
                    d.closeButton = Buttons.Close().Sized(78, 78).At(1, 1, -16, -16)
                )
                .Filling()
                .GameObject;
            // The group comes after the pager so that it lies over the illustration.
            return [d.scrollRect, d.ui];
        });

    static Image Board()
    {
        var waves = Skin.WavePattern.Make().Filling(8, 8, 8, 8);
        waves.Mode = ImageMode.Tiled;
        // The board starts 12 left of the group, so the glow's middle is at -12 - 13 + 165 = 140,
        // the same as the character's at 44 + 96.
        var light = Skin.Glow.Make().Sized(330, 330).At(0, 0, -13, 40);
        (light.Color, light.IsTarget) = (Theme.Gold.WithAlpha(0.5f), false);
        return Skin.DarkPanel.Make(waves, light);
    }
}
