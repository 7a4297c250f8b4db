using Orvane.Storyloom;
using Orvane.UI;

namespace Orvane.Manager;

/// <summary>The templates of the loading overlays. Each kind has a distinct look.</summary>
static class LoadingTemplates
{
    /// <summary>How far from the middle the walking figure starts.</summary>
    const float WALK = 200;

    /// <summary>A short request must not make the screen blink, nor a change of screens that takes a little longer than most.</summary>
    const float SHORT_REQUEST = 0.4f,
        SHORT_CHANGE = 0.8f;

    static GameObject Sheet<T>(Action<T> fill, params ReadOnlySpan<UiPart> content)
        where T : LoadingViewAbstract, new()
    {
        var root = GameObject.Ui(typeof(T).Name);
        root.Rect.SizeDelta = new(Canvas.Width, Canvas.Height);
        root.Add<Canvas>();
        var view = root.Add<T>();
        view.With(Block()).With(content);
        fill(view);
        return root;
    }

    static ScreenTouch Block() => GameObject.Ui("Block").Add<ScreenTouch>().Filling();

    static Image Cover(Color color, string name = "Cover")
    {
        var cover = GameObject.Ui(name).Add<Image>().Filling(-40, -40, -40, -40);
        cover.Color = color;
        return cover;
    }

    static Image Tiled(SkinPiece pattern, Color tint)
    {
        var paper = pattern.Make().Filling(-40, -40, -40, -40);
        (paper.Mode, paper.Color) = (ImageMode.Tiled, tint);
        return paper;
    }

    static T AnimatedUnscaled<T>(this T part, AnimatorModel model)
        where T : Component
    {
        var animator = part.GameObject.Add<Animator>();
        (animator.Model, animator.IsUnscaled) = (model, true);
        return part;
    }

    [Template(SystemDefine.SIMPLE_LOADING_VIEW)]
    static GameObject Simple() => Sheet<SimpleLoadingView>(_ => { });

    [Template(SystemDefine.NETWORK_LOADING_VIEW)]
    static GameObject Network() => Sheet<NetworkLoadingView>(_ => { }, Sign("通信中…", SHORT_REQUEST));

    /// <summary>
    /// A small sign at the bottom of the screen during a request. Overlays that stand still have one too, for changes of scene that take
    /// long: they must not look as if the game hung.
    /// </summary>
    internal static CanvasGroup Sign(string words = "支度中…", float after = SHORT_CHANGE)
    {
        var tag = Skin.Tag.Make(
            Skin.Summon.Make().Sized(44, 44).At(0, 0.5f, 16).Named("Lantern"),
            Label.Of(Theme.Heading, words).Filling(72, 0, 12)
        );
        var swing = new Clip("Swing").Turn("Lantern", (0, -14), (0.5f, 14, Ease.InOutSine), (1, -14, Ease.InOutSine));
        var sign = GameObject.Ui("Sign").Add<CanvasGroup>().Filling();
        sign.GameObject.Add<WaitingSign>().tag = tag.GameObject;
        return sign.With(tag.Sized(210, 60).At(1, 0, -24, 150).AnimatedUnscaled(new AnimatorModel().State("Swing", swing, isLoop: true)))
            .Appearing(after);
    }

    static CanvasGroup Appearing(this CanvasGroup part, float after)
    {
        part.Alpha = 0;
        return part.AnimatedUnscaled(new AnimatorModel().State("In", new Clip("In").Alpha("", (0, 0), (after, 0), (after + 0.2f, 1))));
    }

    /// <summary>Three lanterns hop while something is prepared. Most preparations are over before they appear.</summary>
    [Template(SystemDefine.ICON_ANIMATION_LOADING_VIEW)]
    static GameObject Icons()
    {
        var hop = new Clip("Hop", 0.9f);
        for (int i = 0; i < 3; i++)
            hop.MoveY($"Lantern{i}", (0, 0), (i * 0.15f, 0), (i * 0.15f + 0.15f, 34, Ease.OutQuad), (i * 0.15f + 0.3f, 0, Ease.InQuad));
        var row = GameObject.Ui("Lanterns").Add<CanvasGroup>().Sized(240, 80).At(0.5f, 0.5f);
        for (int i = 0; i < 3; i++)
            row.With(Skin.Summon.Make().Sized(64, 64).At(0.5f, 0.5f, (i - 1) * 76).Named($"Lantern{i}"));
        row.AnimatedUnscaled(new AnimatorModel().State("Hop", hop, isLoop: true));
        var stage = GameObject.Ui("Stage").Add<CanvasGroup>().Filling().With(Cover(Theme.Shade), row);
        return Sheet<IconAnimationLoadingView>(_ => { }, stage.Appearing(SHORT_REQUEST));
    }

    [Template(SystemDefine.FREEZE_LOADING_VIEW)]
    static GameObject Freeze()
    {
        var image = GameObject.Ui("Picture").Add<RawImage>().Filling();
        return Sheet<FreezeLoadingView>(view => (view.image, view.blockObject) = (image, view.GameObject.Find("Block")!), image, Sign());
    }

    [Template(SystemDefine.PINHOLE_LOADING_VIEW)]
    static GameObject Pinhole()
    {
        var sheet = GameObject.Ui("Sheet").Add<RawImage>().Filling();
        (sheet.Color, sheet.Material) = (Theme.PlumDark, new Material("Orvane/PinholeImage"));
        var star = Skin
            .Star.Make()
            .Sized(84, 84)
            .At(0.5f, 0.5f)
            .AnimatedUnscaled(
                new AnimatorModel().State(
                    "Shine",
                    new Clip("Shine").Scale("", (0, 0.9f), (0.6f, 1.1f, Ease.InOutSine), (1.2f, 0.9f, Ease.InOutSine)),
                    isLoop: true
                )
            );
        return Sheet<PinholeLoadingView>(
            view => (view.sheet, view.loadingObject, view.blockObject) = (sheet, star.GameObject, view.GameObject.Find("Block")!),
            sheet,
            star
        );
    }

    /// <summary>A crimson curtain slides across the screen.</summary>
    [Template(SystemDefine.WIPE_LOADING_VIEW)]
    static GameObject Wipe() =>
        Sheet<WipeLoadingView>(
            view => view.wipeImageRect = view.GameObject.Find("Curtain")!.Rect,
            Curtain(Theme.Crimson, Theme.Gold, Skin.Star),
            Sign()
        );

    /// <summary>A plum curtain with crossed swords.</summary>
    [Template(SystemDefine.BATTLE_LOADING_VIEW)]
    static GameObject Battle() =>
        Sheet<BattleLoadingView>(
            view => view.wipeImageRect = view.GameObject.Find("Curtain")!.Rect,
            Curtain(Theme.PlumDark, Theme.Crimson, Skin.Arena),
            Sign()
        );

    static Image Curtain(Color cloth, Color hem, SkinPiece sign)
    {
        var curtain = GameObject.Ui("Curtain").Add<Image>().Sized(1000, 1700);
        curtain.Color = cloth;
        curtain.With(Tiled(Skin.WavePattern, Color.White.WithAlpha(0.5f)).Filling());
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
        {
            var seam = GameObject.Ui("Hem").Add<Image>();
            (seam.Rect.AnchorMin, seam.Rect.AnchorMax) = (new(side, 0), new(side, 1));
            (seam.Rect.SizeDelta, seam.Color) = (new(16, 0), hem);
            curtain.With(seam);
        }
        return curtain.With(sign.Make().Sized(220, 220));
    }

    /// <summary>Paper diamonds grow row by row until they meet.</summary>
    [Template(SystemDefine.RHOMBUS_LOADING_VIEW)]
    static GameObject Rhombus()
    {
        const int COLUMNS = 5,
            ROWS = 8;
        const float STEP = 0.03f,
            GROW = 0.2f,
            SIDE = 180;
        Clip @in = new("RhombusIn"),
            @out = new("RhombusOut"),
            loop = new("RhombusLoop", 1);
        var grid = GameObject.Ui("Diamonds").Add<CanvasGroup>().Filling();
        for (int i = 0; i < COLUMNS * ROWS; i++)
        {
            int column = i % COLUMNS,
                row = i / COLUMNS;
            var turned = GameObject
                .Ui($"D{i}")
                .Add<Image>()
                .Sized(SIDE * 1.08f, SIDE * 1.08f)
                .At(0.5f, 0.5f, (column - 2) * SIDE + (row % 2) * SIDE / 2, (row - 3.5f) * SIDE);
            turned.Transform.LocalAngles = new(0, 0, 45);
            turned.Color = (column + row) % 2 == 0 ? Theme.Teal : Theme.Night;
            grid.With(turned);
            float at = (column + row) * STEP;
            @in.Scale($"D{i}", (0, 0), (at, 0), (at + GROW, 1, Ease.OutCubic));
            @out.Scale($"D{i}", (0, 1), (at, 1), (at + GROW, 0, Ease.InCubic));
        }
        loop.Alpha("", (0, 1), (1, 1));
        grid.AnimatedUnscaled(new AnimatorModel().State("Idle").State("In", @in).State("Loop", loop, isLoop: true).State("Out", @out));
        return Sheet<RhombusLoadingView>(view => view.anim = grid.Need<Animator>(), grid, Sign());
    }

    /// <summary>A character walks back and forth while a story loads.</summary>
    [Template(SystemDefine.DOT_ANIMATION_LOADING_VIEW)]
    static GameObject DotAnimation()
    {
        var background = Cover(Theme.Night);
        var figure = GameObject.Ui("Figure").Add<Image>().Sized(192, 192).At(0.5f, 0.5f, -WALK);
        (figure.Material, figure.IsTarget) = (new Material("Orvane/IndexColorSprite"), false);
        var stage = GameObject.Ui("Stage").Add<CanvasGroup>().Filling().With(figure);
        stage.GameObject.SetActive(false);
        var sign = GameObject.Ui(nameof(LoadingDot)).Add<CanvasGroup>().Filling().With(stage);
        var dot = sign.GameObject.Add<LoadingDot>();
        (dot.loadImage, dot.dot) = (stage.GameObject, figure.GameObject.Add<DotAnimationLoop>());
        return Sheet<DotAnimationLoadingView>(view => (view.background, view.loadingDot) = (background, dot), background, sign);
    }

    /// <summary>A poster zooms in; plain crimson when none could be loaded.</summary>
    [Template(SystemDefine.DIAMOND_LOADING_VIEW)]
    static GameObject Diamond()
    {
        var picture = GameObject.Ui("Picture").Add<Image>().Filling();
        picture.Color = Theme.Crimson;
        // Below the caption that is printed on each poster.
        var sign = Skin
            .Band.Make(Label.Of(Theme.OnPicture, "次の場へ…", TextAlignment.MiddleCenter).Filling())
            .Sized(420, 48)
            .At(0.5f, 0, 0, 8)
            .Named("Sign");
        var stage = GameObject.Ui("Card").Add<CanvasGroup>().Filling();
        stage
            .With(picture)
            .AnimatedUnscaled(
                new AnimatorModel()
                    .State("Idle")
                    .State(
                        "LoadingAnimation",
                        new Clip("LoadingAnimation")
                            .Alpha("", (0, 0), (0.15f, 1))
                            .Scale("", (0, 0.4f), (0.3f, 1, Ease.OutCubic))
                            .Turn("", (0, -30), (0.3f, 0, Ease.OutCubic))
                    )
                    .State(
                        "LoadingOutAnimation",
                        new Clip("LoadingOutAnimation")
                            .Alpha("", (0, 1), (0.1f, 1), (0.3f, 0))
                            .Scale("", (0, 1), (0.3f, 1.5f, Ease.InCubic))
                    )
            );
        return Sheet<DiamondLoadingView>(
            view => (view.anim, view.image, view.loadingImage) = (stage.Need<Animator>(), picture, sign.GameObject),
            stage,
            sign
        );
    }

    [Template(SystemDefine.BATTLE_START_LOADING_VIEW)]
    static GameObject BattleStart() => WithTips<BattleStartLoadingView>(Theme.PlumDark, Skin.Arena, "決戦の支度中…");

    [Template(SystemDefine.GAME_START_LOADING_VIEW)]
    static GameObject GameStart() => WithTips<GameStartLoadingView>(Theme.Night, Skin.Story, "舞台の支度中…");

    static GameObject WithTips<T>(Color ground, SkinPiece sign, string text)
        where T : TipsLoadingView, new()
    {
        var tips = Tips.Make().At(0.5f, 0, 0, 120);
        var stage = GameObject
            .Ui("Stage")
            .Add<CanvasGroup>()
            .Filling()
            .With(
                Cover(ground),
                Tiled(Skin.HempPattern, Color.White.WithAlpha(0.6f)),
                sign.Make().Sized(200, 200).At(0.5f, 0.5f, 0, 120).Named("Sign"),
                Label.Of(Theme.Title, text, TextAlignment.MiddleCenter).Sized(640, 70).At(0.5f, 0.5f, 0, -40)
            );
        stage.AnimatedUnscaled(
            new AnimatorModel()
                .State("In", new Clip("TipsFadeIn").Alpha("", (0, 0), (0.3f, 1)))
                .State("Out", new Clip("TipsFadeOut").Alpha("", (0, 1), (0.3f, 0)))
        );
        return Sheet<T>(view => (view.anim, view.tips) = (stage.Need<Animator>(), tips), stage, tips);
    }
}
