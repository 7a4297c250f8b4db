/*
 * Builds samples of interface parts, actors and places, and shows one at a time before its own
 * camera. A table maps names to factories; Open runs the factory for a name, puts the result under
 * a new root together with a camera, and moves that root away from the world. The static field
 * shown keeps the root between calls, so that the next Open can destroy it. Header differs from
 * the other factories here: it changes the running screen and hands back nothing to show.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>Shows pieces of the interface by themselves, for the eye: the play-script step "open Buttons".</summary>
public static class Gallery
{
    /// <summary>What can be opened, by name.</summary>
    public static Dictionary<string, Func<UiPart>> All { get; } =
        new()
        {
            ["Buttons"] = Buttons,
            ["Labels"] = Labels,
            ["Tabs"] = Tabs,
            ["Gauge"] = Gauges,
            ["Row"] = Rows,
            ["Thumbnails"] = ThumbnailSheet.Kinds,
            ["Figures"] = ThumbnailSheet.Figures,
            ["Overlays"] = ThumbnailSheet.Overlays,
            ["SkillRows"] = ThumbnailSheet.Rows,
            ["Widgets"] = ThumbnailSheet.Widgets,
            ["Bars"] = Bars,
            ["Header"] = Header,
            ["Frame"] = LevelDialog,
            ["Icons"] = Icons,
            ["Field"] = Field,
            ["Shaders"] = Shaders,
            ["Actors"] = () => ActorSheet.Of(Person),
            ["ActorsMirrored"] = () => ActorSheet.Of(Person, isMirrored: true),
            ["States"] = () =>
                ActorSheet.OfEffects(
                    Person,
                    "Poison",
                    "Darkness",
                    "Paralysis",
                    "Sleep",
                    "Confusion",
                    "Fascination",
                    "Berserker",
                    "StunStars",
                    "Stone",
                    "Faint",
                    "StatusDown",
                    "StatusUp",
                    "Stance",
                    "HealLight",
                    "Breath"
                ),
            ["Fight"] = () => new GameObject("Fight").Add<Battle.FightSample>(),
            ["Enemies"] = () => ActorSheet.Of(Scarecrow, size: 0.6f, lower: 0.66f),
            ["EnemiesMirrored"] = () => ActorSheet.Of(Scarecrow, isMirrored: true, size: 0.6f, lower: 0.66f),
            ["Carousel"] = Carousel,
            ["Particles"] = () => Moving("Particles"),
            ["Effect"] = () => Moving("Effect"),
            ["WorldMap"] = () => Place("prefab/background/quest/10000", 0.14f),
            ["Battlefield"] = () => Place("prefab/background/battle/700000040", 1),
            ["Boss"] = () => Place("prefab/spriteanim/enemy/110001", 0.033f),
            ["Puppet"] = () => Moving("Puppet"),
            ["Timeline"] = () => Moving("Timeline"),
        };

    /// <summary>
    /// Root of the sample on show, null until one has been opened. Camera, canvas and sample hang
    /// below it, so destroying this one object clears them together.
    /// </summary>
    static GameObject? shown;

    /// <summary>
    /// Names are matched with their case, so "buttons" does not find "Buttons". The table holds
    /// factories, not finished parts, so a sample costs nothing until it is opened and is built
    /// afresh each time.
    /// </summary>
    public static void Open(string name)
    {
        // The lookup comes before any change, so an unknown name throws while the current sample
        // still stands.
        if (!All.TryGetValue(name, out var make))
            throw new InvalidOperationException($"There is no sample \"{name}\". Samples: {string.Join(", ", All.Keys)}.");
        // The old sample has to go before the factory runs, or its camera and parts would stay
        // beside the new ones.
        shown?.DestroyNow();
        // A factory may work on the existing screen and return default, as Header does. There is
        // then nothing to hold, and no root or camera is made.
        if (make().Object is not { } thing)
            return;
        shown = new GameObject("Sample");
        var camera = new GameObject("Camera").Add<Camera>();
        (camera.Depth, camera.Background) = (1000, Theme.Plum);
        camera.GameObject.SetParent(shown);
        // Interface parts have a RectTransform and need a Canvas to be drawn. Actors and places
        // made from a plain GameObject skip this and stand directly before the camera.
        if (thing.Transform is RectTransform)
        {
            // A sample that brings its own Canvas keeps it, and any other gets wrapped in a new
            // one.
            var canvas = thing.Get<Canvas>() ?? GameObject.Ui("Canvas", thing).Add<Canvas>();
            // Over the scene that may stand behind it.
            (canvas.Camera, canvas.SortingLayer) = (camera, SortingLayer.Dialog);
            // From here on the canvas object stands for the sample. If the inner part were
            // parented instead, it would be pulled out of its wrapper, and the wrapper would be
            // left outside the root.
            thing = canvas.GameObject;
        }
        // Camera and sample are both parented before the root moves, so they shift together and
        // the camera still faces the sample.
        thing.SetParent(shown);
        // Away from the world that the screens show.
        shown.Transform.LocalPosition = new Vector3(1000, 0, 0);
        Scenes.KeepAlive(shown);
        // Beside the world, which its camera would draw too.
        shown.Transform.LocalPosition = new Vector3(1000, 0, 0);
    }

    /// <summary>
    /// Common window for the interface samples, so that parts are seen inside a real frame and not
    /// on bare ground.
    /// </summary>
    static UiPart Sheet(params UiPart[] parts) => Frame.Window("見本", parts);

    /// <summary>
    /// The prefix in UI.Buttons is needed: inside this class plain Buttons means this method. The
    /// same holds for UI.Tabs and UI.Bars below.
    /// </summary>
    static UiPart Buttons()
    {
        // Built apart from the others because it must be switched off after it is made; its
        // caption equals the first button's, so the two looks can be compared.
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

    static UiPart Tabs() =>
        Sheet(
            UI.Tabs.Book(
                UI.Tabs.Tab("武器", Frame.Inset(Label.Body("武器の一覧"))),
                UI.Tabs.Tab("防具", Frame.Inset(Label.Body("防具の一覧"))),
                UI.Tabs.Tab("道具")
            )
        );

    static UiPart Gauges()
    {
        // One gauge each for empty, nearly empty, partly filled and full, all with the same gain,
        // so both ends of the bar can be judged. Select is lazy: the gauges are made when they are
        // spread into the sheet, and a second enumeration would make a second set.
        var gauges = new[] { 0f, 0.05f, 0.36f, 1f }.Select(share =>
        {
            var gauge = Gauge.Make(Theme.Crimson);
            (gauge.Value, gauge.Gain) = (share, 0.4f);
            return (UiPart)gauge;
        });
        return Sheet([.. gauges]);
    }

    static UiPart Rows()
    {
        var rows = new List<UiPart>();
        for (int i = 0; i < 3; i++)
        {
            // i % 2 makes the rarity alternate between S and the value after it: S, next, S for
            // the three rows. Prices rise with the row: 1200, 2400, 3600.
            var slot = Thing(72, Skin.Gift, Model.Master.Rarity.S + i % 2);
            rows.Add(Row.Item(out _, slot, Label.Heading("灯まつりの贈りもの").Growing(), PriceLabel.Make(Skin.Aurum, 1200 * (i + 1))));
        }
        return Sheet([.. rows]);
    }

    /// <summary>
    /// Makes a thumbnail without master data: a hand-filled item detail carries the rarity, and its
    /// SetIcon callback puts in the picture. With no caption the bare thumbnail is returned;
    /// otherwise a label of the same size is laid on it.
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
        if (caption.Length == 0)
            return thing;
        var label = CaptionLabel.Build(size);
        label.text.Value = caption;
        return thing.With(label);
    }

    /// <summary>
    /// Five slots of size 106. For i from 0 to 3 the rarity runs A, A + 1, A + 2 and A again, and
    /// the captions are Lv.12, Lv.19, Lv.26 and Lv.33; the fifth slot is the empty one with a plus.
    /// </summary>
    static UiPart[] Party() =>
        [
            .. Enumerable.Range(0, 4).Select(i => (UiPart)Thing(106, Skin.People, Model.Master.Rarity.A + i % 3, $"Lv.{12 + i * 7}")),
            Skin.ThumbnailEmpty.Make(Skin.Plus.Make().Sized(40, 40)).Sized(106, 106),
        ];

    static UiPart Bars()
    {
        // The slots hand their value fields back through out parameters, so the figures can be set
        // once the header is built.
        var header = UI.Bars.Header(
            UI.Bars.Slots(
                UI.Bars.Slot(Skin.Jewel, out var jewels, out _),
                UI.Bars.Slot(Skin.Aurum, out var money),
                UI.Bars.StaminaSlot(out var stamina, out _)
            )
        );
        (jewels.Value, money.Value) = ("12,450", "8,306,200");
        stamina.Set(86, 120);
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
        return Stack.Free("Screen", header, footer).Filling();
    }

    /// <summary>That of the screen itself, as the party will have it: with a notice and help.</summary>
    static UiPart Header()
    {
        // Works on the header of the running scene, so it needs a scene that has one and throws
        // otherwise.
        var header = Scenes.Find<Header>() ?? throw new InvalidOperationException("Only the menus have a header. Go to the town first.");
        // The full name is needed because plain Header in an expression would mean this method; as
        // a type argument above, it still finds the class.
        header.ChangeMode(Orvane.Header.Mode.Full);
        header.Tell(PaneConstant.PaneType.PARTY_ORGANIZATION);
        return default;
    }

    static UiPart Icons()
    {
        // Picks pieces by the folder in their path, so a new icon whose path contains "/Icon/"
        // appears here without a change.
        var grid = Stack
            .Free("Icons", [.. Skin.All.Where(piece => piece.Path.Contains("/Icon/")).Select(piece => (UiPart)piece.Make())])
            .GameObject.Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Alignment) = (new Vector2(56), new Vector2(14), TextAlignment.UpperCenter);
        // The number of icons is not fixed, so the height has to follow from the rows of the grid.
        grid.GameObject.Add<SizeFitter>().Height = true;
        return Sheet(grid);
    }

    static UiPart Field()
    {
        var field = Fields.Line("名前を入力", 10);
        return Sheet(Label.Body("あなたの名前を教えてください。"), field, UI.Buttons.YesNo(out _, out _, "決定", "戻る"));
    }

    /// <summary>
    /// Passed to ActorSheet.Of as a method and not as a finished object, so the sheet can create as
    /// many as it needs. Person is used in the same way.
    /// </summary>
    static GameObject Scarecrow() => EnemyActor.Create(102002, false);

    static GameObject Person() => CharacterActor.Create(210100, false, 0, ActorAction.Idle);

    /// <summary>A sample of the engine's own.</summary>
    static UiPart Moving(string name)
    {
        // Registration has to come before the copy, which looks the template up by name: "Puppet"
        // becomes "Samples/Puppet".
        Templates.RegisterAll(typeof(Templates).Assembly);
        return Templates.Copy("Samples/" + name);
    }

    /// <summary>A place, or an enemy as large as one, from the bundle that bears its number.</summary>
    static UiPart Place(string bundle, float size)
    {
        // The last part of the path names both the stage and the object inside the bundle:
        // "prefab/spriteanim/enemy/110001" gives "110001".
        string name = bundle[(bundle.LastIndexOf('/') + 1)..];
        var stage = new GameObject(name);
        stage.Transform.LocalScale = new Vector3(size, size, 1);
        // The stage is returned at once, and the callback fills it when the bundle has loaded.
        // Until then it is empty.
        Manager
            .AssetBundleManager.I.LoadAsync(bundle)
            .OnCompleted(handle =>
            {
                // Another sample may have been opened during the load, which destroys this stage,
                // so it is checked first. Passing false keeps the copy's local values, so the
                // stage's scale applies to it. Build runs where the copy has a PuppetControl.
                if (stage.IsAlive() && handle.Get<GameObject>(name) is { } template)
                    GameObject.Instantiate(template).SetParent(stage, false).Get<PuppetControl>()?.Build();
                // Outside the condition, so the handle is given back even when the stage is gone
                // or the object was not found.
                handle.Release();
            });
        return stage;
    }

    static UiPart Carousel()
    {
        var page = Skin.Panel.Make(Label.Name("ページ").At(0.5f, 0.5f)).Sized(440, 320);
        var carousel = Pages.Make<FadableScrollRect>(page, repeat: true);
        // Must sit on the same object as the scroll view, because CarouselSample asks its own
        // object for it.
        carousel.GameObject.Add<CarouselSample>();
        return Sheet(carousel);
    }

    /// <summary>Numbers the pages of a sample.</summary>
    sealed class CarouselSample : Component, IInitializePageHandler
    {
        protected override void OnStarted() => Need<FadableScrollRect>().Initialize(5, 0);

        /// <summary>
        /// Indexes start at zero, so index 0 is captioned as page 1. The page template must contain
        /// a Text; here the label built in Carousel provides it, and true lets the search reach
        /// inactive objects.
        /// </summary>
        public void OnInitializePage(ScrollablePage page) => page.Content.GetInChildren<Text>(true)!.Value = $"{page.Index + 1} ページ";
    }

    static UiPart Shaders() => new GameObject("Shaders").Add<ShaderSheet>();

    /// <summary>A whole dialog with most of the pieces.</summary>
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
        // The level row is found by searching the column, so a row placed above it would be
        // aligned in its stead.
        person.GetInChildren<RowLayout>(true)!.Alignment = TextAlignment.MiddleLeft;
        var figures = Frame.Inset(
            Row.BeforeAfter("体力", out var before, out var after),
            Row.BeforeAfter("攻撃", out var attackBefore, out var attackAfter)
        );
        (before.Value, after.Value, attackBefore.Value, attackAfter.Value) = ("3,120", "3,640", "1,045", "1,228");
        // The text "4 / 5" is fixed and agrees with Party, which makes four filled slots and one
        // empty. Change the two together.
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
