using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>A window in which a script's words are typed.</summary>
public abstract class StoryWindow : Component
{
    public RectTransform promptPos = null!;
    public Color promptColor = Theme.Crimson;

    /// <summary>The ribbon behind the speaker's name; shown only with a name.</summary>
    public GameObject? namePlate;

    protected UIManager Ui => StoryloomEngine.Running.UIManager;

    public abstract Text Text { get; }
    public virtual Text? SpeakerText => null;

    public virtual void Open() => GameObject.SetActive(true);

    public virtual void Close()
    {
        Tweens.Kill(Transform, isCompleted: true);
        GameObject.SetActive(false);
        promptPos.GetInChildren<Prompt>(true)?.GameObject.SetActive(false);
    }

    /// <param name="speed">Seconds for each letter.</param>
    public void ShowText(string text, float speed, bool typeWriter)
    {
        var state = StoryloomEngine.Running.State;
        var writer = Text.Need<TypeWriter>();
        var prompt = Ui.Prompt;
        prompt.GameObject.SetActive(false);
        writer.SetText(text);
        state.BeginReading(Text.CharacterCount);
        state.IsTypeWriter = typeWriter && !state.Skipping;
        if (!state.IsTypeWriter)
            return;
        writer.StartTypeWriter(text, speed, () =>
        {
            state.IsTypeWriter = false;
            if (!writer.IsLive)
                return;
            prompt.MoveTo(promptPos);
            prompt.arrow.Color = promptColor;
            prompt.GameObject.SetActive(true);
        });
    }

    protected override void OnLateUpdate() => namePlate?.SetActive(SpeakerText is { Value: not "" });
}

/// <summary>A window at the foot of the screen with a name and a text of its own.</summary>
public sealed class MessageWindow : StoryWindow
{
    public Text speakerText = null!;
    public Text text = null!;

    public override Text Text => text;
    public override Text SpeakerText => speakerText;

    public override void Close()
    {
        speakerText.Value = "";
        text.Need<TypeWriter>().SetText("");
        base.Close();
    }
}
