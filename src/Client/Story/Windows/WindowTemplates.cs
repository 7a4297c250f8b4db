using System.Numerics;
using Orvane.UI;
using UpDown = Orvane.Storyloom.FloatingMessageWindow.UpDown;

namespace Orvane.Storyloom;

/// <summary>How the windows of a story look: people speak on cream cards, the narrator on plum.</summary>
static class WindowTemplates
{
    const float WIDTH = 700;
    const float HEIGHT = 196;
    const float FACE = 196;

    /// <summary>Above the lower edge: a battle's auto buttons stand there, and serve its stories too.</summary>
    const float FOOT = 80;

    static readonly TextStyle speech = Theme.Body with { Size = TextSize.Large };
    static readonly TextStyle narration = Theme.Name with { Size = TextSize.Large, Color = Theme.Cream };
    static readonly TextStyle name = Theme.Name with { Size = TextSize.Large, Color = Theme.Cream };

    public static MessageWindow Message()
    {
        var window = Window<MessageWindow>(Skin.DarkPanel.Make(Tiled(Skin.WavePattern)));
        window.text = Words(narration, TextAlignment.MiddleLeft).Filling(36, 22, 36, 22);
        window.promptColor = Theme.Gold;
        window.speakerText = Name();
        window.namePlate = NamePlate(window.speakerText).At(Pin.TopLeft, 20, -28).GameObject;
        window.promptPos = PromptPlace().At(Pin.BottomRight, 22, 12);
        return window.With(window.text, window.namePlate, window.promptPos).At(Pin.Bottom, 0, FOOT);
    }

    /// <summary>Subtitles for the lower cinema bar; a band keeps them readable without it.</summary>
    public static MessageWindow Cinema()
    {
        var window = Window<MessageWindow>(Skin.Band.Make()).Named("CinemaMessageWindow");
        window.text = Words(narration, TextAlignment.MiddleCenter).Filling(36, 30, 36, 52);
        window.promptColor = Theme.Gold;
        window.speakerText = Label.Of(name with { Color = Theme.Gold }, "", TextAlignment.MiddleCenter).Sized(400, 40).At(Pin.Top, 0, 10);
        window.promptPos = PromptPlace().At(Pin.Bottom);
        return window.With(window.text, window.speakerText, window.promptPos).At(Pin.Bottom, 0, 26);
    }

    public static FloatingMessageWindow Floating(UpDown side)
    {
        bool isUp = side == UpDown.Up;
        var box = Window<FloatingMessageWindow>(Skin.GoldPanel.Make(Tiled(Skin.HempPattern).With(Skin.Veil.Make().Filling())));
        (box.UpOrDown, box.offsetY) = (side, 200);
        // The lower box's tail has to show above the face and the name.
        box.tail = isUp ? Tail(pointsDown: true) : Tail(pointsDown: false, length: 72);
        box.thumbnail = GameObject.Ui("Thumbnail").Add<Image>().Filling(5, 5, 5, 5);
        var ground = Skin.GroundSS.Make().Filling(5, 5, 5, 5);
        var face = Stack.Free("Face", ground, box.thumbnail, Skin.ThumbnailSS.Make().Filling()).Sized(FACE, FACE);
        box.floatingPos = Stack.Free("Words").Sized(SpeechWindow.TEXT_SIZE_MAX, HEIGHT - 60).At(Pin.Center, 0, -8);
        box.speakerPos = Stack.Free("Name");
        box.namePlate = NamePlate(box.speakerPos).At(Pin.Top, 0, -26).GameObject;
        box.promptPos = PromptPlace().At(Pin.Bottom, 0, 10);
        face.At(isUp ? Pin.BottomRight : Pin.BottomLeft, 22, 24);
        return box.With(box.tail, face, box.floatingPos, box.namePlate, box.promptPos).Named($"FloatingBox{side}");
    }

    public static BalloonMessageWindow Balloon()
    {
        var balloon = Window<BalloonMessageWindow>(Skin.Bubble.Make()).Sized(WIDTH - 20, 116);
        balloon.tail = Tail(pointsDown: true);
        balloon.floatingPos = Stack.Free("Words").Sized(SpeechWindow.TEXT_SIZE_MAX, 92);
        balloon.promptPos = PromptPlace().At(Pin.BottomRight, 14, 6);
        return balloon.With(balloon.tail, balloon.floatingPos, balloon.promptPos);
    }

    public static MessageText Speaker() => Name().GameObject.Add<MessageText>().Named("Speaker");

    public static MessageText FloatingText() => Words(speech, TextAlignment.UpperLeft).GameObject.Add<MessageText>().Named("FloatingText");

    public static MessageText BalloonText() => Words(speech, TextAlignment.MiddleCenter).GameObject.Add<MessageText>().Named("BalloonText");

    /// <summary>Words without a window.</summary>
    [Template(StoryloomConstant.TEXT_PATH)]
    static GameObject FreeText() =>
        Words(Theme.Title with { Outline = Theme.PlumDark }, TextAlignment.UpperLeft).Sized(SpeechWindow.TEXT_SIZE_MAX, HEIGHT).GameObject;

    static T Window<T>(Image card)
        where T : StoryWindow, new()
    {
        card.GameObject.Add<FadeIn>();
        return card.GameObject.Add<T>().Sized(WIDTH, HEIGHT).Named(typeof(T).Name);
    }

    static Image Tiled(SkinPiece pattern)
    {
        var image = pattern.Make().Filling(16, 16, 16, 16);
        image.Mode = ImageMode.Tiled;
        return image;
    }

    /// <summary>A long text becomes smaller before it leaves its window.</summary>
    static Text Words(TextStyle style, TextAlignment alignment)
    {
        var words = Label.Of(style, "", alignment).Named("Text");
        words.Wraps = true;
        words.GameObject.Add<TypeWriter>();
        return words;
    }

    static Text Name() => Label.Of(name, "", TextAlignment.MiddleCenter);

    static Image NamePlate(Component speaker) => Skin.HeadRibbon.Make(speaker.Filling(30, 4, 30)).Sized(250, 50).Named("NamePlate");

    static RectTransform PromptPlace() => Stack.Free("PromptPlace").Sized(Prompt.SIZE, Prompt.SIZE);

    static RectTransform Tail(bool pointsDown, float length = 36)
    {
        var tip = Skin.BubbleTail.Make().Filling();
        tip.Transform.LocalScale = new Vector3(1, pointsDown ? 1 : -1, 1);
        return Stack.Free("Tail", tip).Sized(length + 8, length).At(pointsDown ? Pin.Bottom : Pin.Top, 0, 7 - length);
    }
}
