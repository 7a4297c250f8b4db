/*
 * Shows tips in a card that slides up from below. Tips drives the Animator and passes each text to
 * its TipsMessageWindow, which types it and waits for a press before it calls back. SetMessage is
 * the way in: it opens the panel first, or types at once when the message is already showing.
 * CloseTips slides the card out when the caller runs it.
 */
using System.Collections;
using R3;

namespace Orvane.UI;

/// <summary>Types a tip and waits until the player has read it.</summary>
public sealed class TipsMessageWindow : Component
{
    const string NEW_LINE_TAG = "<br>";

    public TypeWriter typeWriter = null!;
    public GameObject prompt = null!;

    protected override void OnCreated()
    {
        GameObject.SetActive(false);
        prompt.SetActive(false);
    }

    public static string TextConvert(string text) => text.Replace(NEW_LINE_TAG, "\n");

    public void SetInitText(string text) => typeWriter.SetText(text);

    public void Clear() => typeWriter.SetText("");

    /// <summary>Calls back at the first press after the text is complete.</summary>
    public void Set(string text, Action? onEnd)
    {
        GameObject.SetActive(true);
        // A tap completes the typing on its release, while the wait below looks for a press, so
        // the same tap doesn't also end the tip.
        typeWriter.StartTypeWriter(TextConvert(text), TypeWriter.TEXT_TIME, () =>
        {
            prompt.SetActive(true);
            Observable
                .EveryUpdate()
                .Where(_ => Pointer.Pressed)
                .Take(1)
                .Subscribe(_ =>
                {
                    // Hidden before the callback, which may start the next tip.
                    prompt.SetActive(false);
                    onEnd?.Invoke();
                })
                .AddTo(this);
        });
    }
}

/// <summary>The tips panel: it slides in, shows one tip after another, and slides out.</summary>
public sealed class Tips : Component
{
    public TipsMessageWindow message = null!;
    public Animator animator = null!;

    public void SetMessage(string str, Action? onEnd)
    {
        if (GameObject.IsActive && message.GameObject.IsActive)
        {
            message.Set(str, onEnd);
            return;
        }
        GameObject.SetActive(true);
        StartTask(OpenTips(str, onEnd));
    }

    /// <summary>
    /// Typing starts only after the slide-in: one frame passes, then the current animation must
    /// reach its end, a NormalizedTime of 1.
    /// </summary>
    public IEnumerator OpenTips(string str, Action? onEnd)
    {
        message.SetInitText(str);
        yield return null;
        yield return WaitForAnimation();
        message.Set(str, onEnd);
    }

    public IEnumerator CloseTips(Action? onEnd)
    {
        animator.SetTrigger("Out");
        yield return WaitForAnimation();
        onEnd?.Invoke();
    }

    IEnumerator WaitForAnimation()
    {
        while (animator.GetCurrentState().NormalizedTime < 1)
            yield return null;
    }

    /// <summary>A card at the bottom of the screen.</summary>
    public static Tips Make()
    {
        var root = GameObject.Ui("Tips");
        root.Rect.SizeDelta = new(660, 190);
        var tips = root.Add<Tips>();
        tips.animator = root.Add<Animator>();
        // Both clips find their target by the name "Card", which the panel below must keep. The
        // first lifts it from -260 to its place in 0.25 seconds, the second takes it back in 0.2.
        tips.animator.Model = new AnimatorModel()
            .State("In", new Clip("TipsIn").MoveY("Card", (0, -260), (0.25f, 0, Ease.OutBack)))
            .State("Out", new Clip("TipsOut").MoveY("Card", (0, 0), (0.2f, -260, Ease.InQuad)));
        var card = Skin.Panel.Make().Filling().Named("Card");
        var text = Label.Body().Filling(36, 26, 36, 34);
        text.Alignment = TextAlignment.MiddleLeft;
        // Label.Body adds a fitter that sets the height by the lines; here the text has to fill
        // the card instead.
        text.Need<SizeFitter>().Enabled = false;
        var prompt = Skin.ArrowDown.Make().Sized(32, 32).At(1, 0, -24, 14);
        prompt.Color = Theme.Crimson;
        var window = GameObject.Ui("Message").Add<TipsMessageWindow>().Filling();
        window.typeWriter = text.GameObject.Add<TypeWriter>();
        window.prompt = prompt.GameObject;
        tips.message = window;
        return tips.With(
            card.With(
                Skin.HeadRibbon.Make(Label.OnDark("ひとくちメモ").Filling(30, 6, 30, 2)).Sized(190, 44).At(0, 1, 20, 22),
                window.With(text, prompt)
            )
        );
    }
}
