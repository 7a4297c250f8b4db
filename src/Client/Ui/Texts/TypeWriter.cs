using System.Collections;

namespace Orvane.UI;

/// <summary>Types a text letter by letter, pausing at each "&lt;wait&gt;". A tap shows the rest at once.</summary>
public sealed class TypeWriter : Component
{
    public const float WAIT_INTERVAL = 0.5f,
        TEXT_TIME = 0.005f;
    public const string TAG_WAIT = "<wait>";

    Text? label;
    Sequence? sequence;

    Text Label => label ??= Need<Text>();

    /// <summary>Shows a whole text at once. Typing that still runs ends, and so does the wait for a tap.</summary>
    public void SetText(string value)
    {
        sequence?.Kill();
        StopTasks();
        Label.Value = value.Replace(TAG_WAIT, "");
        Label.VisibleCharacters = int.MaxValue;
    }

    /// <param name="speed">Seconds for each letter.</param>
    public void StartTypeWriter(string value, float speed, Action? onEnd)
    {
        var parts = value.Split(TAG_WAIT);
        SetText(value);
        Label.VisibleCharacters = 0;

        var typing = sequence = new Sequence(this);
        int done = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            if (i > 0)
                typing.Wait(WAIT_INTERVAL);
            int from = done;
            // The label counts the letters: tags are not among them.
            Label.Value = string.Concat(parts[..(i + 1)]);
            done = Label.CharacterCount;
            if (done > from)
                typing.Then(
                    this.TweenValue(from, done, (done - from) * speed, shown => Label.VisibleCharacters = (int)(shown + 0.001f))
                        .Eased(Ease.Linear)
                );
        }
        int firstFrame = Time.FrameCount;
        typing.OnUpdated(() =>
        {
            // The press that brought this text must not complete it too.
            if (Time.FrameCount != firstFrame && IsInput())
                typing.Complete();
        });
        typing.OnCompleted(() =>
        {
            Label.VisibleCharacters = int.MaxValue;
            if (sequence == typing)
                sequence = null;
            onEnd?.Invoke();
        });
    }

    /// <summary>Shows the prompt and waits for a tap.</summary>
    public void SetPrompt(GameObject prompt, Action? onEnd) => StartTask(WaitForTap(prompt, onEnd));

    static IEnumerator WaitForTap(GameObject prompt, Action? onEnd)
    {
        yield return null;
        prompt.SetActive(true);
        while (!IsInput())
            yield return null;
        prompt.SetActive(false);
        onEnd?.Invoke();
    }

    /// <summary>A tap counts where it ends over the UI.</summary>
    public static bool IsInput() => Pointer.Released && Pointer.IsOverUI();
}
