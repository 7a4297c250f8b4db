using System.Numerics;
using Engine;
using Orvane.UI;

namespace Orvane.Game;

/// <summary>What the window shows while the game's content is being made, which takes minutes at the first start.</summary>
sealed class MakingScreen : Component
{
    const float WIDTH = 520,
        BAR_HEIGHT = 14;

    /// <summary>
    /// Each kind of content, as the generator names it and in its order, and how full the bar is when it is made: about as much of the time
    /// has passed by then at a first start.
    /// </summary>
    static readonly (string Subject, string Name, float End)[] kinds =
    [
        ("stories", "物語", 0.08f),
        ("tables", "文字", 0.1f),
        ("sounds", "音", 0.28f),
        ("pictures", "絵", 0.95f),
        ("effects", "光と影", 0.97f),
        ("shows", "技", 1),
    ];

    Text stage = null!;
    Image bar = null!;

    /// <summary>Waits until the content is there. False when the player has closed the window instead.</summary>
    /// <exception cref="IOException">It could not be made.</exception>
    public static bool ShowDuring(Task making)
    {
        if (Display.Window is not HeadlessWindow && !making.IsCompleted)
        {
            GameLoop.Prepare(Build);
            GameLoop.Run(isFast: false, () => making.IsCompleted);
            FrameLoop.Reset();
        }
        if (Display.Window.IsClosing)
            return false;
        making.GetAwaiter().GetResult();
        return true;
    }

    static void Build()
    {
        var root = new GameObject(nameof(MakingScreen));
        var camera = root.Add<Camera>();
        camera.Background = Theme.Plum;
        var screen = GameObject.Ui("Screen").SetParent(root, false);
        screen.Rect.SizeDelta = new Vector2(Canvas.Width, Canvas.Height);
        screen.Add<Canvas>().Camera = camera;

        var shown = root.Add<MakingScreen>();
        Write(screen, "オルヴェイン", Font.Serif, TextSize.Giant, Theme.Cream, 120);
        Write(screen, "舞台の準備をしています", Font.Sans, TextSize.Large, Theme.Cream, 20);
        Write(screen, "はじめてのときは数分かかります", Font.Sans, TextSize.Small, Theme.CreamFaded, -30);
        Box(screen, WIDTH, BAR_HEIGHT, -100).Color = Theme.PlumDark;
        shown.bar = Box(screen, WIDTH, BAR_HEIGHT, -100);
        (shown.bar.Color, shown.bar.Mode, shown.bar.FillAmount) = (Theme.Gold, ImageMode.Filled, 0);
        shown.stage = Write(screen, "", Font.Sans, TextSize.Small, Theme.CreamFaded, -140);
        root.Place();
    }

    protected override void OnUpdate()
    {
        // "content: pictures 12 of 400"
        if (Generator.Said.Split(' ') is not [_, var subject, var done, "of", var count])
            return;
        int place = Array.FindIndex(kinds, kind => kind.Subject == subject);
        if (place < 0)
            return;
        float start = place == 0 ? 0 : kinds[place - 1].End,
            share = kinds[place].End - start;
        stage.Value = kinds[place].Name;
        // A kind that is made in several rounds counts from 1 again.
        bar.FillAmount = MathF.Max(bar.FillAmount, start + share * float.Parse(done) / float.Parse(count));
    }

    static Text Write(GameObject parent, string words, Font font, float size, Color color, float y)
    {
        var text = Part(parent, Canvas.Width, size * 2, y).Add<Text>();
        (text.Font, text.Value, text.Size, text.Color, text.Alignment) = (font, words, size, color, TextAlignment.MiddleCenter);
        return text;
    }

    static Image Box(GameObject parent, float width, float height, float y) => Part(parent, width, height, y).Add<Image>();

    /// <summary>In the middle of the screen, this far above its centre.</summary>
    static GameObject Part(GameObject parent, float width, float height, float y)
    {
        var part = GameObject.Ui("Part").SetParent(parent, false);
        (part.Rect.AnchoredPosition, part.Rect.SizeDelta) = (new Vector2(0, y), new Vector2(width, height));
        return part;
    }
}
