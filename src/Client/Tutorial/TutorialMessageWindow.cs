/*
 * Builds the tutorial's two message boxes and types lines into them. The generic Build assembles
 * ribbon, text and tap prompt for either type, and the floating box adds a framed face beside the
 * text. SetMessage hides the prompt, starts the typewriter and reports the end through onEnd, by
 * which TutorialView counts the lines still being typed. The floating box switches the face first,
 * and its picture arrives through a callback.
 */
using Orvane.UI;

namespace Orvane.Tutorial;

/// <summary>Types a speaker's line and then shows the prompt for a tap.</summary>
public class TutorialMessageWindow : Component
{
    const float LETTER_SECONDS = 0.05f;

    public Text speaker = null!;
    public TypeWriter message = null!;
    public GameObject prompt = null!;

    internal static TutorialMessageWindow Build() => Build<TutorialMessageWindow>(height: 236, textLeft: 52);

    protected static T Build<T>(float height, float textLeft)
        where T : TutorialMessageWindow, new()
    {
        var window = Skin.Dialog.Make().Sized(692, height).Named(typeof(T).Name).GameObject.Add<T>();
        window.speaker = Label.Of(Theme.Title with { Size = TextSize.Large, OutlineWidth = 2 }).Centered().Filling(30, 6, 30);
        var words = Label.Of(Theme.Body with { Size = TextSize.Large }).Filling(textLeft, 30, 40, 40);
        words.LineSpacing = 1.2f;
        window.message = words.GameObject.Add<TypeWriter>();
        var mark = Skin.ArrowDown.Make().Tinted(Theme.Crimson).Sized(38, 38).Named("Mark");
        var prompt = Stack.Free("Prompt", mark).Sized(38, 38).At(Pin.BottomRight, 34, 30);
        prompt.Looping(new Clip("Bob").MoveY("Mark", (0, 0), (0.4f, 8, Ease.OutQuad), (0.8f, 0, Ease.InQuad)));
        window.prompt = prompt.Inactive();
        return window.With(Skin.HeadRibbon.Make(window.speaker).Sized(330, 54).At(Pin.TopLeft, textLeft - 22, -24), words, prompt);
    }

    /// <param name="onEnd">Runs when the typing has ended.</param>
    public void SetMessage(string speaker, string message, Action onEnd)
    {
        this.speaker.Value = speaker;
        prompt.SetActive(false);
        this.message.StartTypeWriter(message, LETTER_SECONDS, () =>
        {
            // A window hidden during the typing gets no prompt, but onEnd still runs; otherwise
            // the count in TutorialView would stay up and its Wait would remain true.
            if (GameObject.IsActive)
                this.message.SetPrompt(prompt, null);
            onEnd();
        });
    }
}

/// <summary>A smaller window with the speaker's face, for screens that a portrait would hide.</summary>
public sealed class TutorialFloatingBox : TutorialMessageWindow
{
    const float FACE = 168,
        FADE_SECONDS = 0.2f;

    public Image faceImage = null!;
    public float UpPositionY = 250,
        DownPositionY = -330;

    int faceId;

    internal static new TutorialFloatingBox Build()
    {
        // The text starts at 168 + 50 = 218 and the ribbon at 218 - 22 = 196, just where the face,
        // 168 wide from 28, ends.
        var box = Build<TutorialFloatingBox>(height: 224, textLeft: FACE + 50);
        box.faceImage = GameObject.Ui("Face").Add<Image>().Filling(6, 6, 6, 6);
        var framed = Stack.Free("Framed", Skin.GroundS.Make().Filling(6, 6, 6, 6), box.faceImage, Skin.ThumbnailSS.Make().Filling());
        return box.With(framed.Sized(FACE, FACE).At(Pin.Left, 28, 4));
    }

    public void SetMessage(int id, string speaker, string message, Action onEnd)
    {
        SetFace(id);
        SetMessage(speaker, message, onEnd);
    }

    public void SetFace(int id)
    {
        // A speaker who goes on keeps the face without a new fade. The field starts at 0, so an id
        // of 0 loads nothing before another id was set.
        if (id == faceId)
            return;
        faceId = id;
        // A fade still running would raise the alpha again after the reset below.
        faceImage.KillTweens();
        faceImage.Color = Color.White.WithAlpha(0);
        TutorialStyle.LoadPicture(this, id, AssetConstant.STYLE_BALLOON_ASSET_FILE, sprite =>
        {
            // A picture that arrives after the id has changed is dropped, and a missing one leaves
            // the face transparent.
            if (id != faceId || sprite == null)
                return;
            faceImage.Sprite = sprite;
            faceImage.FadeTo(1, FADE_SECONDS);
        });
    }

    public void SetPosition(bool isUp) => Transform.LocalPosition = new(Transform.LocalPosition.X, isUp ? UpPositionY : DownPositionY, 0);
}
