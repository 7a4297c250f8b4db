/*
 * Three small displays for chains. The banner slides in from one side and out at the other, the
 * party's counter stays up from the second member until its chain ends, and the two-digit counter
 * hides itself after each number. All are built hidden. Where a hide is still pending from an
 * earlier call, the next showing cancels it, so that a new name or number is not taken away too
 * soon.
 */
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Battle;

/// <summary>The banner with a chain's name.</summary>
public sealed class BattleDisplayCommand : Component
{
    const float AWAY = 760,
        SECONDS = 0.25f;

    public Text commandText = null!;
    public Image panelImage = null!;

    /// <summary>
    /// Set from PlayIn to PlayOut, because PlayOut is also called when no chain was shown and must
    /// not slide a hidden banner.
    /// </summary>
    bool isIn;

    internal static BattleDisplayCommand Build()
    {
        var panel = BattleLook.Cloth("", Theme.Teal).Hemmed(4).Sized(720, 72).At(Pin.Top, 0, 150).Hidden();
        var banner = panel.As<BattleDisplayCommand>();
        banner.panelImage = panel;
        return banner.With(banner.commandText = BattleLook.Centered(Theme.Title with { Outline = Theme.PlumDark }).Filling(24, 4, 24, 4));
    }

    public void SetText(string text, bool isPlayer)
    {
        commandText.Value = text;
        panelImage.Color = isPlayer ? Theme.Teal : Theme.Crimson;
    }

    public void PlayIn()
    {
        isIn = true;
        this.Show(true);
        // An exit still under way would hide the banner again when it completes.
        Rect.KillTweens();
        // Only X changes; the height set in Build stays.
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = AWAY };
        Rect.SlideXTo(0, SECONDS);
    }

    public void PlayOut()
    {
        if (!isIn)
            return;
        isIn = false;
        Rect.KillTweens();
        Rect.SlideXTo(-AWAY, SECONDS).OnCompleted(() => this.Show(false));
    }
}

/// <summary>Counts the members of the party's chain, from the second on.</summary>
public sealed class DisplayChains : Component
{
    const string COMBO = "Combo";

    public Animator anim = null!;
    public Text comboText = null!;

    internal static DisplayChains Build()
    {
        var counter = Stack
            .Free("")
            .Sized(260, 200)
            .At(Pin.BottomLeft, 24, BattleOmen.LOW + BattleOmen.HEIGHT)
            .Hidden()
            .As<DisplayChains>();
        var body = Stack.Free(
            "Body",
            Skin.Rays.Make().Tinted(Theme.Gold).Sized(280, 280).At(Pin.Center, -64),
            counter.comboText = BattleLook
                .Centered(BattleLook.Announcement with { Color = Theme.Gold })
                .Sized(120, 180)
                .At(Pin.Center, -64),
            BattleLook.Centered(Theme.Title with { Size = TextSize.Huge, OutlineWidth = 5 }, "連携").Sized(140, 80).At(Pin.Center, 44, -16)
        );
        counter.anim = counter.Animated(
            new Clip(COMBO, 0.9f).Scale("Body", (0, 1.9f), (0.25f, 1, Ease.OutBack)).Turn("Body/Rays", (0, 0), (0.9f, 30))
        );
        return counter.With(body);
    }

    public void Play(int combo, bool isLastAttack)
    {
        if (combo < 2)
            return;
        // It pops up by itself when it appears.
        if (GameObject.IsActive)
            anim.SetTrigger(COMBO);
        this.Show(true);
        StopTasks();
        comboText.Value = combo.ToString();
        // Other members leave the counter standing for the next one to update.
        if (isLastAttack)
            StartTask(HideAtEnd());
    }

    IEnumerator HideAtEnd()
    {
        yield return anim.Ended();
        Hide();
    }

    public void Hide() => this.Show(false);
}

/// <summary>A small counter of two digits that pops up and hides itself.</summary>
public sealed class BattleUIDamagePopChain : Component
{
    const string CHAIN_ANIM = "ChainAnim";

    public Animator anim = null!;

    /// <summary>The ones first.</summary>
    public Text[] numList = [];

    internal static BattleUIDamagePopChain Build()
    {
        var counter = Stack.Free("").Hidden().As<BattleUIDamagePopChain>();
        counter.numList = [BattleLook.Centered(Theme.Title).Fitted(), BattleLook.Centered(Theme.Title).Fitted()];
        counter.anim = counter.Animated(new Clip(CHAIN_ANIM, 0.6f).Scale("Row", (0, 1.8f), (0.2f, 1, Ease.OutBack)));
        // The tens stand left, though numList holds them second.
        return counter.With(Stack.Row(0, counter.numList[1], counter.numList[0]));
    }

    public void SetChain(int chain)
    {
        this.Show(true);
        anim.Play(CHAIN_ANIM);
        // Digits come off from the right: 12 gives 2, then 1. With 7 the rest is 0 at the second
        // pass, so the tens are hidden; 0 hides both, and of 112 only 12 remains.
        foreach (var digit in numList)
        {
            digit.Show(chain != 0);
            digit.Value = (chain % 10).ToString();
            chain /= 10;
        }
        // The task of an earlier number would cut this one's time short.
        StopTasks();
        StartTask(HideAtEnd());
    }

    IEnumerator HideAtEnd()
    {
        yield return anim.Ended();
        this.Show(false);
    }
}
