using System.Numerics;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>The lights, words and moves that the dojo's presentations are put together from. None of the parts takes touches.</summary>
static class Stagecraft
{
    /// <summary>A colour over the whole screen, however tall it is.</summary>
    public static Image Ground(Color color, string name = "Ground") =>
        GameObject.Ui(name).Add<Image>().Loose().Filling(-40, -200, -40, -200).Tinted(color).Untouchable();

    /// <summary>Takes all touches on its screen.</summary>
    public static GameObject Blocker() => GameObject.Ui("Blocker").Add<TouchArea>().Loose().Filling().GameObject;

    /// <summary>An invisible, silent button over the whole screen.</summary>
    public static StandardButton TapArea()
    {
        var button = Blocker().Add<StandardButton>().Named("TapArea");
        button.buttonSEName = "";
        return button;
    }

    public static Image Glow(Color color, float size) => Skin.Glow.Make().Sized(size, size).Tinted(color).Untouchable();

    public static Image Rays(Color color, float size) => Skin.Rays.Make().Sized(size, size).Tinted(color).Untouchable();

    public static Image Seal(Color color, float size) => Hall.Picture(DojoArt.SEAL).Sized(size, size).Tinted(color);

    /// <summary>Turns for as long as it is shown; clockwise, or the other way for negative seconds.</summary>
    public static T Spinning<T>(this T part, float secondsPerTurn)
        where T : Component
    {
        var turn = part.GameObject.Add<TweenRotate>();
        turn.To = new Vector3(0, 0, -360 * MathF.Sign(secondsPerTurn));
        turn.Seconds = MathF.Abs(secondsPerTurn);
        turn.Style = TweenStyle.Loop;
        return part;
    }

    /// <summary>Scales up and down for as long as it is shown.</summary>
    public static T Pulsing<T>(this T part, float scale = 1.15f)
        where T : Component
    {
        var pulse = part.GameObject.Add<TweenAxisScale>();
        pulse.To = new Vector3(scale);
        pulse.Seconds = 0.5f;
        pulse.Ease = Ease.InOutSine;
        pulse.Style = TweenStyle.PingPong;
        return part;
    }

    /// <summary>Large gold letters.</summary>
    public static Text Headline(string text, float size = 84) =>
        Label
            .Of(Theme.Title with { Size = size, Color = Theme.Gold, OutlineWidth = size / 12 }, text, TextAlignment.MiddleCenter)
            .Wide(680)
            .Named("Headline");

    public static NumberPanel GoldNumber(int digits, float height)
    {
        var number = NumberPanel.Build(digits, height);
        number.SetColor(Theme.Gold);
        return number;
    }

    public static Text TapHint() => Label.OnPicture("タップで次へ").Wide(400).Pulsing(1.06f);

    /// <summary>Parts that fade and move as one, around the middle of their parent.</summary>
    public static CanvasGroup Group(string name, params ReadOnlySpan<UiPart> parts) =>
        Stack.Free(name, parts).GameObject.Add<CanvasGroup>();

    /// <summary>A value before and after on a gold-rimmed plate; the new one is written in large digits.</summary>
    public static Image RisePlate(string caption, out Text before, out NumberPanel after) =>
        Skin
            .GoldPanel.Make(
                Label.Heading(caption).Wide(220).Moved(-120, 0),
                before = Label.Of(Theme.Name, "", TextAlignment.MiddleCenter).Wide(90).Moved(30, 0),
                Skin.ChangeArrow.Make().Sized(48, 48).Moved(100, 0),
                after = GoldNumber(2, 68).Moved(190, 0)
            )
            .Sized(560, 112);

    /// <summary>Grows from nothing with a bounce.</summary>
    public static Clip Pop(this Clip clip, string path, float at) => clip.Scale(path, (at, 0), (at + 0.35f, 1, Ease.OutBack));

    /// <summary>Fades in while it shrinks from three times its size, ending at this moment.</summary>
    public static Clip Stamp(this Clip clip, string path, float landing) =>
        clip.Scale(path, (landing - 0.2f, 3), (landing, 0.92f, Ease.InQuad), (landing + 0.15f, 1))
            .Alpha(path, (landing - 0.2f, 0), (landing - 0.05f, 1));

    public static Clip FadeIn(this Clip clip, string path, float at, float seconds = 0.3f) => clip.Alpha(path, (at, 0), (at + seconds, 1));

    /// <summary>Brightest at this moment.</summary>
    public static Clip Flash(this Clip clip, string path, float at) =>
        clip.Alpha(path, (at - 0.15f, 0), (at, 1), (at + 0.6f, 0, Ease.OutQuad));

    /// <summary>Shown between two moments only; particles start when they are shown.</summary>
    public static Clip During(this Clip clip, string path, float from, float to) => clip.Show(path, (0, false), (from, true), (to, false));
}
