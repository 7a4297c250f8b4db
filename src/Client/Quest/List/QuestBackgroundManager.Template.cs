/*
 * Builds the tree of parts behind the quest list and stores in the manager's fields those that it
 * later fills or switches. The helpers at the end make single pieces, some of them setting fields
 * of the manager as they go. The characters' images come from the QuestCharaManager passed in and
 * are placed in the same tree, so they disappear together with the background. The tree starts
 * hidden until the manager shows it.
 */
using Orvane.UI;

namespace Orvane.Quest;

partial class QuestBackgroundManager
{
    /// <summary>
    /// Distances for the header: its top row, the margin at the sides, and the step from one side
    /// button to the next.
    /// </summary>
    const float BELOW_HEADER = 122,
        EDGE = 24,
        BUTTON_STEP = 116;

    internal static QuestBackgroundManager Build(QuestCharaManager characters)
    {
        var m = Stack.Free("Background").Filling().GameObject.Add<QuestBackgroundManager>();
        // On a tall screen the pictures grow in both directions, and keep their proportions.
        float overhang = Canvas.Width * (ResolutionUtil.CanvasHeight / Canvas.Height - 1) / 2;
        // Negative insets push the picture past both sides. Where the canvas is 1.2 times the base
        // height, overhang is a tenth of the width, so the picture becomes 1.2 times as wide too;
        // at equal heights it is 0.
        m.battleBackgroundImage = Picture("BattlePicture").Filling(left: -overhang, right: -overhang);
        // Raised, so that a landmark in its middle stands above the list.
        m.bannerBackgroundImage = Picture("BannerPicture").Filling(-overhang, 60, -overhang, -60);
        m.battleBackgroundParent = Stack.Free("Battle", m.battleBackgroundImage, Spotlight(-175), Spotlight(130)).Filling().GameObject;
        // Title and countdown are pinned to the same corner spot; the manager shows the title for
        // main quests.
        var header = SafeAreaCanvas.Around(
            m.titleObject = Title(m).At(Pin.TopLeft, EDGE, BELOW_HEADER).GameObject,
            m.timeLimit = AreaCountdown.Build(displaySeconds: false).At(Pin.TopLeft, EDGE, BELOW_HEADER),
            m.detailButton = QuestParts.SideButton(Skin.Help, "ヘルプ").At(Pin.TopRight, EDGE, BELOW_HEADER),
            m.missionMessage = Beside(
                1,
                Count(
                    m.missionMessageCaption = Label.Of(Theme.Small),
                    m.messageExchangeItemImage = Picture("Point"),
                    out m.missionMessageNumberText
                )
            ),
            m.missionButton = QuestParts.SideButton(Skin.Mission, "ミッション").At(Pin.TopRight, EDGE, BELOW_HEADER + BUTTON_STEP),
            m.exchangeItem = Beside(
                2,
                Count(Label.Of(Theme.Small, "所持数"), m.buttonExchangeItemImage = Picture("Point"), out m.exchangeItemCountText)
            ),
            m.exchangeButton = QuestParts.SideButton(Skin.Shop, "交換所").At(Pin.TopRight, EDGE, BELOW_HEADER + 2 * BUTTON_STEP)
        );
        // SetActiveExchangeButton requires this component on the button and gives it the shop id.
        m.exchangeButton.GameObject.Add<OpenExchangeShopDialogButtonAction>();
        var ground = Picture("Ground").Tinted(Theme.PlumDark).Filling();
        // The order matters: ground and pictures first, then the characters, and the header last
        // so that its buttons stay in front.
        var shown = Stack.Free(
            "Shown",
            ground,
            m.bannerBackgroundImage,
            m.battleBackgroundParent,
            characters.enemyImage,
            characters.questSelectCharacterParent,
            header
        );
        // SetActiveQuestSelectBackground turns this on, normally after the picture has loaded.
        return m.With(m.backgroundParent = shown.Filling().Inactive());

        // Puts a count to the left of the side button in the same row. Row 1 lies at 122 + 116 =
        // 238 and row 2 at 354, the heights of the mission and exchange buttons.
        static GameObject Beside(int row, Image count) => count.At(Pin.TopRight, EDGE + 92, BELOW_HEADER + row * BUTTON_STEP).GameObject;
    }

    static Image Picture(string name) => GameObject.Ui(name).Add<Image>();

    static Image Spotlight(float x) => Skin.Glow.Make().Tinted(Theme.Cream.WithAlpha(0.45f)).Sized(460, 300).At(Pin.Center, x, 80);

    static Image Title(QuestBackgroundManager m) =>
        Skin
            .DarkPanel.Make(
                m.titleNumberText = Label.Of(Theme.Title with { Size = TextSize.Heading }).Centered().Filling(12, 30, 12, 4),
                m.titleNameText = Label.Of(Theme.Small with { Color = Theme.Gold }).Centered().At(Pin.Bottom, 0, 9)
            )
            .Sized(180, 84);

    /// <summary>
    /// The number is returned separately because the manager rewrites it, while the panel itself
    /// just gets placed.
    /// </summary>
    static Image Count(Text caption, Image icon, out Text number)
    {
        number = Label
            .Of(Theme.Number with { Color = Theme.Gold }, "", TextAlignment.MiddleRight)
            .Sized(130, 40)
            .At(Pin.BottomRight, 16, 4);
        return Skin.DarkPanel.Make(caption.At(Pin.TopLeft, 18, 7), icon.Sized(40, 40).At(Pin.BottomLeft, 16, 6), number).Sized(204, 78);
    }
}
