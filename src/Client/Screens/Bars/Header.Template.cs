using Orvane.UI;

namespace Orvane;

// The header's layout and its three positions.
partial class Header
{
    /// <summary>The upward offsets at which only the title, and nothing, is visible.</summary>
    const float TITLE_ONLY = 84,
        SECONDS = 0.22f,
        SLOT = 222;

    [Template("Prefab/Header")]
    internal static GameObject Build()
    {
        var root = Screens.Sheet("Header", Bars.ORDER);
        var header = root.Add<Header>();
        root.Add<Animator>().Model = new AnimatorModel()
            .State("Start")
            .State("ToLower", Slide("ToLower", Gone, 0))
            .State("ToMiddle", Slide("ToMiddle", Gone, TITLE_ONLY))
            .State("ToUpper", Slide("ToUpper", TITLE_ONLY, Gone));

        var slots = Bars.Slots();
        var resource = header.resource = slots.GameObject.Add<HeaderPlayerResource>();
        slots.With(
            Bars.Slot(Skin.Jewel, out resource.jewel, out resource.jewelButton, SLOT),
            Bars.Slot(Skin.Aurum, out resource.aurum, SLOT),
            Bars.StaminaSlot(out resource.stamina, out resource.staminaButton, SLOT)
        );

        resource.jewelButton.Name = "jewelButton";
        resource.staminaButton.Name = "staminaButton";

        header.title = Skin.HeadRibbon.Make().GameObject.Add<HeaderTitle>().Sized(244, 46).At(0, 1, 6, -108);
        header.title.With(
            header.title.text = Label
                .Of(Theme.OnDark with { Size = TextSize.Body, Serif = true }, "", TextAlignment.MiddleCenter)
                .Filling(32, 2, 32)
        );

        header.marquee = Skin.HeaderSlot.Make().GameObject.Add<HeaderMarquee>().Sized(396, 42).At(0, 1, 256, -110);
        header.marquee.text = Label.Of(Theme.Body with { Size = TextSize.Small }).Filling();
        header.marquee.text.MinSize = 0;
        header.marquee.With(GameObject.Ui("Window").Add<RectMask>().Filling(16, 2, 16, 2).With(header.marquee.text));

        header.help = Buttons.Round(Skin.Help).Named("HelpButton");
        header.help.Transform.LocalScale = new(0.66f);
        header.blockMaskObject = GameObject.Ui("BlockMask").Add<ScreenTouch>().Filling().GameObject;
        header.blockMaskObject.SetActive(false);

        var bar = Stack.Free(
            "Bar",
            Bars.Header(slots),
            header.title,
            header.marquee,
            header.help.At(1, 1, -6, -104),
            header.blockMaskObject
        );
        bar.AnchorMin = new(0, 1);
        bar.AnchorMax = bar.Pivot = System.Numerics.Vector2.One;
        bar.SizeDelta = new(0, 104);
        bar.AnchoredPosition = default;
        header.slideRect = bar;
        return header.With(SafeAreaCanvas.Around(bar)).GameObject;
    }

    static float Gone => 190 - SafeAreaCanvas.GetOffSetTop();

    static Clip Slide(string name, float from, float to) => new Clip(name, SECONDS).MoveY("Bar", (0, from), (SECONDS, to, Ease.OutCubic));
}
