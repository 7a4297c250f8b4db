using Orvane.Home;
using Orvane.UI;

namespace Orvane;

// The footer's layout and its two positions.
partial class Footer
{
    const float SECONDS = 0.24f,
        AT_ONCE = 0.02f,
        BACK_PLACE = 16;

    [Template("Prefab/Footer")]
    internal static GameObject Build()
    {
        var root = Screens.Sheet("Footer", Bars.ORDER);
        var footer = root.Add<Footer>();
        root.Add<Animator>().Model = Moves();
        var smith = Bars.Tab(Skin.Smith, "鍛冶屋");
        smith.lockButton = Buttons.Padlock(Skin.Lock.Make().Sized(44, 44).At(0.5f, 1, 26, -6));
        smith.With(smith.lockButton);
        smith.lockObject = smith.lockButton.GameObject;
        footer.buttons =
        [
            Bars.Tab(Skin.Home, "ホーム"),
            Bars.Tab(Skin.People, "編成"),
            Badges.Dojo(Bars.Tab(Skin.Dojo, "道場")),
            smith,
            Badges.Gacha(Bars.Tab(Skin.Summon, "ガチャ")),
            Badges.Shop(Bars.Tab(Skin.Shop, "ショップ")),
        ];
        footer.backButton = Bars.BackButton().At(0, 0, Bars.BACK_LEFT, BACK_PLACE);
        footer.slideSwitch = GameObject.Ui("Switch").Add<FooterSwitch>().Filling();
        footer.slideSwitch.With(
            footer.slideSwitch.slideUpButton = Handle(Skin.ArrowUp).Named("SlideUpButton").At(1, 0, -10, 10),
            footer.slideSwitch.slideDownButton = Handle(Skin.ArrowDown).Named("SlideDownButton").At(1, 0, -10, 122)
        );
        var mask = GameObject.Ui("BlockMask").Add<ScreenTouch>();
        mask.Rect.AnchorMax = new(1, 0);
        mask.Rect.AnchorMin = mask.Rect.Pivot = default;
        mask.Rect.SizeDelta = new(0, 180);
        footer.blockMask = mask.GameObject;
        mask.GameObject.SetActive(false);
        return footer
            .With(
                footer.changeCover = ScreenCover.Build(),
                SafeAreaCanvas.Around(Bars.Footer(footer.buttons).Named("Board"), footer.backButton, footer.slideSwitch, mask)
            )
            .GameObject;
    }

    static StandardButton Handle(SkinPiece arrow)
    {
        var handle = Buttons.Small(arrow);
        handle.Transform.LocalScale = new(0.8f);
        return handle;
    }

    static float BoardGone => -160 - SafeAreaCanvas.GetOffSetBottom();
    static float BackGone => -130 - SafeAreaCanvas.GetOffSetBottom();

    static AnimatorModel Moves() =>
        new AnimatorModel()
            .State("Start")
            .State("In", Move("In", SECONDS, isIn: true))
            .State("InDefault", Stay("InDefault", AT_ONCE, isIn: true))
            .State("Out", Move("Out", SECONDS, isIn: false))
            .State("OutDefault", Stay("OutDefault", AT_ONCE, isIn: false))
            .State("PartIn", StepAside("PartIn", isAside: true))
            .State("PartOut", StepAside("PartOut", isAside: false))
            .State("AllIn", Stay("AllIn", SECONDS, isIn: true))
            .State("Default", Stay("Default", SECONDS, isIn: true));

    static Clip Move(string name, float seconds, bool isIn) =>
        isIn
            ? new Clip(name, seconds)
                .MoveY("Board", (0, BoardGone), (seconds, 0, Ease.OutCubic))
                .MoveY("BackButton", (0, BACK_PLACE), (seconds, BackGone, Ease.InCubic))
            : new Clip(name, seconds)
                .MoveY("Board", (0, 0), (seconds, BoardGone, Ease.InCubic))
                .MoveY("BackButton", (0, BackGone), (seconds, BACK_PLACE, Ease.OutCubic));

    /// <summary>The back button and the handle of the lowered tabs leave the screen, or come back.</summary>
    static Clip StepAside(string name, bool isAside)
    {
        return new Clip(name, SECONDS)
            .MoveY("Board", (0, BoardGone))
            .Scale("Switch", (0, isAside ? 0 : 1))
            .MoveY("BackButton", (0, isAside ? BACK_PLACE : BackGone), (SECONDS, isAside ? BackGone : BACK_PLACE, Ease.OutCubic));
    }

    /// <summary>Everything is in place from the first frame on.</summary>
    static Clip Stay(string name, float seconds, bool isIn) =>
        new Clip(name, seconds).MoveY("Board", (0, isIn ? 0 : BoardGone)).MoveY("BackButton", (0, isIn ? BackGone : BACK_PLACE));
}
