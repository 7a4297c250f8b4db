using System.Collections;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using SelectType = Orvane.Dojo.DojoConstant.SelectType;
using Stack = Orvane.UI.Stack;

namespace Orvane.Dojo;

/// <summary>The limit break itself: the pieces circle the style, sink into it, and the seal around it bursts. A tap skips.</summary>
[PaneManifest(nameof(DojoLimitBreakAnimationPane), "Dojo")]
public sealed class DojoLimitBreakAnimationPane : PaneBase<DojoLimitBreakAnimationPane, DojoLimitBreakAnimationPane.Argument>
{
    public new sealed class Argument
    {
        public int StyleId,
            BeforeLv,
            AfterLv;
        public Rarity Rarity = Rarity.A;
        public bool UsedStylePiece = true,
            UsedAlmightyPiece;
    }

    const string STATE = "LimitBreakAnimation";
    const float PIECES = 0.1f,
        ABSORB = 1.7f,
        ABSORBED = 3,
        BREAK = 3.8f,
        END = 5.3f;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    [Inject]
    DialogManager dialogManager = null!;

    /// <summary>The style, and two echoes of it that spread when the seal bursts.</summary>
    public StylePicture[] styleImages = [];
    public Image[] stylePieceImages = [];
    public Animator limitBreakAnimator = null!;
    public GameObject particleEffect = null!;
    public StandardButton tapArea = null!;

    Argument argument = null!;

    public override Header.Mode HeaderMode => Header.Mode.None;
    public override Footer.Mode FooterMode => Footer.Mode.None;

    public override Action? OnBack() => SkipAnimation;

    internal static GameObject Build() =>
        Screens.Free<DojoLimitBreakAnimationPane>(p => [p.BuildScene(), p.tapArea = Stagecraft.TapArea()]);

    Animator BuildScene()
    {
        static StylePicture Figure() => StylePicture.Build(AssetConstant.STYLE_ASSET_FILE, 612, 1088);
        styleImages = [Figure(), Figure(), Figure()];
        stylePieceImages = [Images.EmptyIcon(170), Images.EmptyIcon(170)];
        particleEffect = Stack
            .Free(
                "Particles",
                Sparks.Gathering("Gathering", 460),
                Sparks.Burst("Burst", 120, 1400),
                Sparks.Rising("Rising", 720, 40).Moved(0, -500)
            )
            .GameObject;
        var scene = Stack.Free(
            "Scene",
            Stagecraft.Ground(Theme.Night),
            Stagecraft.Group("Light", Stagecraft.Glow(Theme.Crimson, 1700), Stagecraft.Rays(Theme.Gold.WithAlpha(0.6f), 1900)),
            Stagecraft.Seal(Theme.Gold, 700).Named("Seal"),
            Stagecraft.Group("Echo0", styleImages[1]),
            Stagecraft.Group("Echo1", styleImages[2]),
            Stagecraft.Group("Style", styleImages[0].Named("Figure")),
            Stagecraft.Glow(Theme.Cream, 700).Named("Core"),
            Stack.Free(
                "Orbit",
                Stack.Free("Piece0", Stagecraft.Glow(Theme.Gold, 330), stylePieceImages[0]),
                Stack.Free("Piece1", Stagecraft.Glow(Theme.Gold, 330), stylePieceImages[1])
            ),
            particleEffect,
            Stagecraft.Ground(Color.White, "Flash")
        );
        return limitBreakAnimator = scene.Filling().Animated(Score());
    }

    static Clip Score()
    {
        const float TURNS = 900;
        var clip = new Clip(STATE, END)
            .Alpha("Ground", (0, 0.4f), (ABSORB, 0.92f))
            .Tint("Figure", (0, Color.White), (ABSORB, Theme.Dimmed), (BREAK - 0.05f, Theme.Dimmed), (BREAK, Color.White))
            .Scale("Style", (ABSORB, 1), (BREAK - 0.05f, 0.88f, Ease.InQuad), (BREAK + 0.1f, 1.15f), (END, 1.05f, Ease.OutCubic))
            .Turn("Orbit", (ABSORB - 0.5f, 0), (ABSORBED, -TURNS, Ease.InQuad))
            .Turn("Seal", (0, 0), (BREAK, 260, Ease.InCubic))
            .Scale("Seal", (0, 1.3f), (ABSORB, 1, Ease.OutCubic), (BREAK, 0.8f, Ease.InQuad), (BREAK + 0.8f, 3, Ease.OutCubic))
            .Alpha("Seal", (0, 0), (0.8f, 0.8f), (BREAK + 0.2f, 1), (BREAK + 0.8f, 0))
            .Scale(
                "Core",
                (ABSORB, 0),
                (ABSORBED, 0.7f, Ease.InQuad),
                (3.2f, 0.5f),
                (3.4f, 1),
                (3.55f, 0.7f),
                (BREAK, 2.4f),
                (BREAK + 0.01f, 0)
            )
            .Flash("Flash", BREAK)
            .FadeIn("Light", BREAK - 0.1f, 0.1f)
            .Turn("Light", (BREAK, 0), (END, -30, Ease.OutQuad))
            .During("Gathering", ABSORB, BREAK)
            .During("Burst", BREAK, END)
            .During("Rising", BREAK, END);
        for (int i = 0; i < 2; i++)
        {
            float comes = PIECES + i * 0.35f;
            float side = i == 0 ? -1 : 1;
            float echo = BREAK + 0.1f + i * 0.25f;
            clip.Scale($"Piece{i}", (comes, 0), (comes + 0.4f, 1, Ease.OutBack), (ABSORBED - 0.3f, 0.8f), (ABSORBED, 0))
                .MoveX($"Piece{i}", (ABSORB, side * 250), (ABSORBED, 0, Ease.InQuad))
                .MoveY($"Piece{i}", (comes, -260), (comes + 0.6f, 0, Ease.OutCubic))
                .Turn($"Piece{i}", (ABSORB - 0.5f, 0), (ABSORBED, TURNS, Ease.InQuad))
                .Scale($"Echo{i}", (echo, 1.1f), (echo + 0.9f, 1.9f, Ease.OutCubic))
                .Alpha($"Echo{i}", (echo - 0.01f, 0), (echo, 0.6f), (echo + 0.9f, 0));
        }
        return clip;
    }

    protected override void PanePrepare(Argument argument)
    {
        this.argument = argument;
        foreach (var image in styleImages)
            image.Show(argument.StyleId);
        ShowPiece(stylePieceImages[0], isOwn: argument.UsedStylePiece);
        ShowPiece(stylePieceImages[1], isOwn: !argument.UsedAlmightyPiece);
        particleEffect.SetActive(true);
        tapArea.Interactable = false;
        // The first picture stands until the overlay has gone.
        limitBreakAnimator.Speed = 0;
        limitBreakAnimator.Play(STATE);
    }

    void ShowPiece(Image image, bool isOwn)
    {
        var (type, id) = isOwn
            ? (RewardType.StylePiece, argument.StyleId)
            : (RewardType.GeneralPiece, DojoFormula.GeneralPiece(argument.Rarity));
        commonItemHelper.ConvertFromRewardType(type, id, 1).SetIcon?.Invoke(image);
    }

    public override bool PaneStartDelegate() => styleImages[0].IsLoaded;

    public override void PaneStart()
    {
        limitBreakAnimator.Speed = 1;
        tapArea.OnClick(SkipAnimation);
        tapArea.Interactable = true;
        StartTask(Animation());
        StartTask(AnimationSE());
    }

    IEnumerator Animation()
    {
        yield return limitBreakAnimator.Ended();
        OpenLimitBreakResultDialog();
    }

    static IEnumerator AnimationSE() =>
        Cues.Play((PIECES, "se_limitbreak_peace"), (ABSORB, "se_limitbreak_absorption"), (BREAK, "se_limitbreak_styleup"));

    void StopAnimation()
    {
        StopTasks();
        MediaManager.I.StopSEAll();
    }

    void SkipAnimation()
    {
        if (!tapArea.Interactable)
            return;
        StopAnimation();
        limitBreakAnimator.Play(STATE, 0, 1);
        particleEffect.SetActive(false);
        OpenLimitBreakResultDialog();
    }

    void OpenLimitBreakResultDialog()
    {
        tapArea.Interactable = false;
        dialogManager.OpenDialog<StyleLimitBreakResultDialog, StyleLimitBreakResultDialog.Argument>(
            new(argument.BeforeLv, argument.AfterLv, Return)
        );
    }

    void Return()
    {
        if (argument.AfterLv == DojoConstant.FINAL_MAX_LEVEL)
            PaneManager!.ChangeToStyleList(SelectType.LimitBreak);
        else
            PaneManager!.ChangePane<DojoStyleLimitBreakPane, DojoStyleLimitBreakPane.Argument>(new(argument.StyleId));
    }

    public override void OnPaneFinished()
    {
        StopAnimation();
        foreach (var image in styleImages)
            image.Clear();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                StyleId = StyleContainer.Array[0].id,
                Rarity = StyleContainer.Array[0].rarity,
                BeforeLv = DojoConstant.FINAL_MAX_LEVEL - 2,
                AfterLv = DojoConstant.FINAL_MAX_LEVEL,
                UsedAlmightyPiece = true,
            }
        );
}
