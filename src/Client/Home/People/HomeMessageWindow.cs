/*
 * Shows one speech at a time on a card whose text is typed out. Make builds the card, and Set
 * fills and opens it; the close button works once the typing has ended, then hides the card and
 * runs the callback. IsShown reads the object's active state, so there is no separate flag to keep
 * in step.
 */
using Orvane.UI;

namespace Orvane.Home;

/// <summary>A town figure's speech, with its portrait.</summary>
public sealed class HomeMessageWindow : Component
{
    public Image thumbnail = null!;
    public Text speaker = null!;
    public TypeWriter typeWriter = null!;
    public StandardButton closeButton = null!;

    protected override void OnCreated() => Show(false);

    public bool IsShown => GameObject.ActiveSelf;

    /// <summary>
    /// Leaves onEnd uncalled, unlike the close button.
    /// </summary>
    public void Hide() => Show(false);

    void Show(bool isShown)
    {
        GameObject.SetActive(isShown);
        // Switched separately because Clear turns off the button alone; showing only the card
        // would leave it without one.
        closeButton.GameObject.SetActive(isShown);
    }

    public void Set(string speaker, string text, Sprite? thumbnail, Action? onEnd)
    {
        (this.speaker.Value, this.thumbnail.Sprite) = (speaker, thumbnail);
        Show(true);
        // Locked before the typing starts, since the end of the typing unlocks it; in reverse
        // order, a callback that came at once would be undone.
        closeButton.Interactable = false;
        typeWriter.StartTypeWriter(text, TypeWriter.TEXT_TIME, () => closeButton.Interactable = true);
        closeButton.OnClick(() =>
        {
            // Hidden before onEnd runs, so the callback already sees IsShown as false.
            Show(false);
            onEnd?.Invoke();
        });
    }

    /// <summary>
    /// Drops the content but doesn't hide the card; the manager calls it from onEnd, when the card
    /// is hidden already.
    /// </summary>
    public void Clear()
    {
        speaker.Value = "";
        typeWriter.SetText("");
        thumbnail.Sprite = null;
        closeButton.GameObject.SetActive(false);
    }

    /// <summary>A card above the town's lowest button.</summary>
    public static HomeMessageWindow Make()
    {
        var card = Skin.Panel.Make();
        var window = card.GameObject.Add<HomeMessageWindow>();
        // The portrait stands before the card, a little higher than it.
        window.thumbnail = GameObject.Ui("Thumbnail").Add<Image>().Sized(184, 184).At(0, 0, 16, 12);
        window.speaker = Label.Of(Theme.Name with { Size = TextSize.Large, Color = Theme.Cream }).Filling(26, 6, 26);
        var words = Label.Body().Filling(218, 20, 92, 44);
        words.Alignment = TextAlignment.UpperLeft;
        window.typeWriter = words.GameObject.Add<TypeWriter>();
        window.closeButton = Buttons.Close().At(1, 0.5f, -18, 0).Named("closeButton");
        return window
            .With(window.thumbnail, Skin.HeadRibbon.Make(window.speaker).Sized(260, 48).At(0, 1, 206, 22), words, window.closeButton)
            .Sized(688, 172)
            .At(0.5f, 0, 0, 292);
    }
}
