/*
 * Builds the pane's object tree and fills its public fields on the way, through assignments inside
 * the element expressions. PanePrepare and PaneStart use these fields without checking them, so an
 * element dropped here fails there.
 */
using Orvane.UI;

namespace Orvane.Title;

partial class GameStartPane
{
    /// <summary>
    /// The logo's Prefab call adds no element: it sets the field through its out parameter and
    /// returns default. The logo is cloned later into contentRect and the start button into uiRect,
    /// so both containers must be kept.
    /// </summary>
    internal static GameObject Build() =>
        Screens.Free<GameStartPane>(p =>
            [
                p.contentRect = Stack.Free("Content").Filling(),
                p.uiRect = SafeAreaCanvas
                    .Around(
                        p.uiAnimation = TitleUIAnimation.Make(
                            Stack
                                .Shared(
                                    Theme.Gap,
                                    p.accountLinkButton = Buttons.Plain("データ連携").Growing(),
                                    p.informationButton = Buttons.Plain("お知らせ").Growing(),
                                    p.inquiryButton = Buttons.Plain("お問い合わせ").Growing()
                                )
                                .Sized(680, 86)
                                .At(0.5f, 0, 0, 62),
                            p.versionText = Label.Of(Theme.OnPicture with { Size = TextSize.Tiny }).Sized(300, 28).At(0, 0, 66, 16),
                            p.playerIdText = Label
                                .Of(Theme.OnPicture with { Size = TextSize.Tiny }, "", TextAlignment.MiddleRight)
                                .Sized(288, 28)
                                .At(1, 0, -66, 16)
                        )
                    )
                    .Named("Ui"),
                TitleLogoAnimation.Prefab(out p.logoAnimationPrefab),
                TitleTouchButton.Prefab(out p.gameStartButtonPrefab),
            ]
        );
}
