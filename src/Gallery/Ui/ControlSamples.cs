/*
 * Shows the shared controls with fixed example texts and numbers. Most methods build their parts
 * and put them into the common window of `Sheet`; `Bars` fills the screen instead, and `Header`
 * works on the header already in the scene. `Thing` makes the thumbnails for the rows, the party
 * and the dialog. Buttons handed out through `out` are discarded, so nothing here is attached to
 * them.
 */
using System.Numerics;

namespace Orvane.Gallery;

/// <summary>The shared controls, a sheet for each kind.</summary>
static class ControlSamples
{
    /// <summary>
    /// Gives the sheets one title; `LevelDialog` opens its own window because it needs another.
    /// </summary>
    static UiPart Sheet(params UiPart[] parts) => Frame.Window("見本", parts);

    [Sample]
    static UiPart Buttons()
    {
        // Bears the same caption as the first button, so that the enabled and the disabled look
        // can be compared.
        var off = UI.Buttons.Main("強化する");
        off.Interactable = false;
        return Sheet(
            UI.Buttons.Main("強化する"),
            UI.Buttons.Plain("やめる"),
            UI.Buttons.Danger("あきらめる"),
            off,
            Stack.Row(
                Theme.WideGap,
                UI.Buttons.Round(Skin.Gift),
                UI.Buttons.Small(Skin.Plus),
                UI.Buttons.Small(Skin.Minus),
                UI.Buttons.Close()
            ),
            UI.Buttons.YesNo(out _, out _)
        );
    }

    /// <summary>
    /// The last text is long enough to wrap and holds a colour tag, so it tests both.
    /// </summary>
    [Sample]
    static UiPart Labels() =>
        Sheet(
            Label.Name("ヒヨリ"),
            Label.Heading("強化に使う仲間"),
            Label.Remark("暁を縫う槍"),
            Label.Number("48,000"),
            Label.Body(
                "長い文章は折り返して表示されます。行の数に合わせて、下へ伸びていきます。<color=#C93A42>大事なところ</color>は色を変えます。"
            )
        );

    /// <summary>
    /// The third tab is given no page, to show that case as well.
    /// </summary>
    [Sample]
    static UiPart Tabs() =>
        Sheet(
            UI.Tabs.Book(
                UI.Tabs.Tab("武器", Frame.Inset(Label.Body("武器の一覧"))),
                UI.Tabs.Tab("防具", Frame.Inset(Label.Body("防具の一覧"))),
                UI.Tabs.Tab("道具")
            )
        );

    [Sample("Gauge")]
    static UiPart Gauges()
    {
        // Covers the empty, the barely begun, the partly filled and the full gauge. The gain stays
        // at 0.4, so the last one also shows a gain beyond the end. `Select` runs only when the
        // array is filled below, once for each share.
        var gauges = new[] { 0f, 0.05f, 0.36f, 1f }.Select(share =>
        {
            var gauge = Gauge.Make(Theme.Crimson);
            (gauge.Value, gauge.Gain) = (share, 0.4f);
            return (UiPart)gauge;
        });
        return Sheet([.. gauges]);
    }

    [Sample("Row")]
    static UiPart Rows()
    {
        var rows = new List<UiPart>();
        for (int i = 0; i < 3; i++)
        {
            // Rarity alternates between S and the value after it.
            var slot = Thing(72, Skin.Gift, Model.Master.Rarity.S + i % 2);
            // The growing label takes the spare width and pushes the price to the edge; prices are
            // 1200, 2400 and 3600.
            rows.Add(Row.Item(out _, slot, Label.Heading("灯まつりの贈りもの").Growing(), PriceLabel.Make(Skin.Aurum, 1200 * (i + 1))));
        }
        return Sheet([.. rows]);
    }

    /// <summary>
    /// Makes a thumbnail from a picture of the skin in place of a real item; the icon is set
    /// through the callback in the item data.
    /// </summary>
    static ItemThumbnail Thing(float size, SkinPiece picture, Model.Master.Rarity rarity, string caption = "")
    {
        var thing = ItemThumbnail.Build(size);
        thing.Initialize(
            new Model.CommonItemDetail
            {
                HasRarity = true,
                Rarity = rarity,
                SetIcon = icon => icon.Sprite = picture.Sprite,
            }
        );
        // An empty caption means no label at all; null is not allowed, as its length is read.
        if (caption.Length == 0)
            return thing;
        // Built to the size of the thumbnail it is laid on.
        var label = CaptionLabel.Build(size);
        label.text.Value = caption;
        return thing.With(label);
    }

    /// <summary>
    /// Four members at levels 12, 19, 26 and 33 and one empty place with a plus, which agrees with
    /// the "4 / 5" in `LevelDialog`. The rarity starts again at A with the fourth.
    /// </summary>
    static UiPart[] Party() =>
        [
            .. Enumerable.Range(0, 4).Select(i => (UiPart)Thing(106, Skin.People, Model.Master.Rarity.A + i % 3, $"Lv.{12 + i * 7}")),
            Skin.ThumbnailEmpty.Make(Skin.Plus.Make().Sized(40, 40)).Sized(106, 106),
        ];

    [Sample]
    static UiPart Bars()
    {
        // The slots make their own texts and hand them out, so the amounts are filled in
        // afterwards.
        var header = UI.Bars.Header(
            UI.Bars.Slots(
                UI.Bars.Slot(Skin.Jewel, out var jewels, out _),
                UI.Bars.Slot(Skin.Aurum, out var money),
                UI.Bars.StaminaSlot(out var stamina, out _)
            )
        );
        (jewels.Value, money.Value) = ("12,450", "8,306,200");
        stamina.Set(86, 120);
        // Kept in a variable because it alone is marked as the open tab.
        var home = UI.Bars.Tab(Skin.Home, "ホーム");
        home.Show(true);
        var footer = UI.Bars.Footer(
            home,
            UI.Bars.Tab(Skin.People, "編成"),
            UI.Bars.Tab(Skin.Dojo, "道場"),
            UI.Bars.Tab(Skin.Smith, "鍛冶屋"),
            UI.Bars.Tab(Skin.Summon, "ガチャ"),
            UI.Bars.Tab(Skin.Shop, "ショップ")
        );
        // Laid out freely over the whole screen, without the window of the other sheets.
        return Stack.Free("Screen", header, footer).Filling();
    }

    /// <summary>That of the screen itself, as the party will have it: with a notice and help.</summary>
    [Sample]
    static UiPart Header()
    {
        // Needs a scene that has a header and throws in any other.
        var header = Scenes.Find<Header>() ?? throw new InvalidOperationException("Only the menus have a header. Go to the town first.");
        header.ChangeMode(Orvane.Header.Mode.Full);
        header.Tell(PaneConstant.PaneType.PARTY_ORGANIZATION);
        // An empty result, since the change is made to the header already on the screen.
        return default;
    }

    [Sample]
    static UiPart Icons()
    {
        // Picks pieces by their path, so a new one under "/Icon/" appears here without a change.
        var grid = Stack
            .Free("Icons", [.. Skin.All.Where(piece => piece.Path.Contains("/Icon/")).Select(piece => (UiPart)piece.Make())])
            .GameObject.Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Alignment) = (new Vector2(56), new Vector2(14, 10), TextAlignment.UpperCenter);
        // Lets the height follow the number of rows the icons take.
        grid.GameObject.Add<SizeFitter>().Height = true;
        return Sheet(grid);
    }

    [Sample]
    static UiPart Field()
    {
        var field = Fields.Line("名前を入力", 10);
        return Sheet(Label.Body("あなたの名前を教えてください。"), field, UI.Buttons.YesNo(out _, out _, "決定", "戻る"));
    }

    [Sample]
    static UiPart Carousel()
    {
        // The template for each page; it must hold a text, which `CarouselSample` overwrites with
        // the number.
        var page = Skin.Panel.Make(Label.Name("ページ").At(0.5f, 0.5f)).Sized(440, 320);
        var carousel = Pages.Make<FadableScrollRect>(page, repeat: true);
        // Must sit on the same object as the scroll rect, which it asks for when it starts.
        carousel.GameObject.Add<CarouselSample>();
        return Sheet(carousel);
    }

    /// <summary>Numbers the pages of a sample.</summary>
    sealed class CarouselSample : Component, IInitializePageHandler
    {
        protected override void OnStarted() => Need<FadableScrollRect>().Initialize(5, 0);

        /// <summary>
        /// The index counts from 0, so the first page reads 1. Takes the first text found, even on
        /// an inactive object.
        /// </summary>
        public void OnInitializePage(ScrollablePage page) => page.Content.GetInChildren<Text>(true)!.Value = $"{page.Index + 1} ページ";
    }

    /// <summary>A whole dialog with most of the pieces.</summary>
    [Sample("Frame")]
    static UiPart LevelDialog()
    {
        var portrait = Thing(178, Skin.People, Model.Master.Rarity.Ss);
        var gauge = Gauge.Make(Theme.Crimson);
        (gauge.Value, gauge.Gain) = (0.36f, 0.4f);
        var person = Stack.Column(
            4,
            Label.Remark("暁を縫う槍"),
            Label.Name("ヒヨリ"),
            Stack.Row(
                Theme.Gap,
                Label.Of(Theme.Body with { Size = 28 }, "Lv.42").Fitted(),
                Skin.ChangeArrow.Make().Sized(42, 42),
                Label.Of(Theme.Proud, "Lv.48").Fitted()
            ),
            gauge
        );
        // Takes the first row layout below the column, here the line with the levels; a row added
        // above it would be aligned in its place.
        person.GetInChildren<RowLayout>(true)!.Alignment = TextAlignment.MiddleLeft;
        // Each row hands out its two texts, which are filled in together below.
        var figures = Frame.Inset(
            Row.BeforeAfter("体力", out var before, out var after),
            Row.BeforeAfter("攻撃", out var attackBefore, out var attackAfter)
        );
        (before.Value, after.Value, attackBefore.Value, attackAfter.Value) = ("3,120", "3,640", "1,045", "1,228");
        // The heading grows so that the count of the party stands at the right edge.
        return Frame.Window(
            "レベル強化",
            [
                Stack.Row(Theme.WideGap, portrait, person.Growing()),
                Frame.Divider(),
                Stack.Row(0, Label.Heading("強化に使う仲間").Growing(), Label.Of(Theme.Remark with { Size = 24 }, "4 / 5").Fitted()),
                Stack.Row(9, Party()),
                figures,
                PriceLabel.Make(Skin.Aurum, 48000),
                UI.Buttons.YesNo(out _, out _, "強化する", "やめる"),
            ]
        );
    }
}
