using Orvane.UI;

namespace Orvane.Home;

/// <summary>What one of the people says, with a picture of them.</summary>
public sealed class HomeMessageWindow : Component
{
    public Image thumbnail = null!;
    public Text speaker = null!;
    public TypeWriter typeWriter = null!;
    public StandardButton closeButton = null!;

    protected override void OnCreated() => Show(false);

    public bool IsShown => GameObject.ActiveSelf;

    void Show(bool isShown)
    {
        GameObject.SetActive(isShown);
        closeButton.GameObject.SetActive(isShown);
    }

    public void Set(string speaker, string text, Sprite? thumbnail, Action? onEnd)
    {
        (this.speaker.Value, this.thumbnail.Sprite) = (speaker, thumbnail);
        Show(true);
        closeButton.Interactable = false;
        typeWriter.StartTypeWriter(text, TypeWriter.TEXT_TIME, () => closeButton.Interactable = true);
        closeButton.OnClick(() =>
        {
            Show(false);
            onEnd?.Invoke();
        });
    }

    public void Clear()
    {
        speaker.Value = "";
        typeWriter.SetText("");
        thumbnail.Sprite = null;
        closeButton.GameObject.SetActive(false);
    }

    /// <summary>A card above the footer.</summary>
    public static HomeMessageWindow Make()
    {
        var card = Skin.Panel.Make();
        var window = card.GameObject.Add<HomeMessageWindow>();
        window.thumbnail = GameObject.Ui("Thumbnail").Add<Image>().Sized(176, 176).At(0, 0, 10, 12);
        window.speaker = Label.Of(Theme.Name with { Size = 28, Color = Theme.Cream }).Filling(26, 6, 26);
        var words = Label.Body().Filling(204, 20, 72, 36);
        window.typeWriter = words.GameObject.Add<TypeWriter>();
        window.closeButton = Buttons.Close().At(1, 0.5f, -14, 0);
        return window.With(window.thumbnail, Skin.HeadRibbon.Make(window.speaker).Sized(260, 48).At(0, 1, 196, 22), words, window.closeButton).Sized(696, 196).At(0.5f, 0, 0, 132);
    }
}
