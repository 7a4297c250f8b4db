/*
 * Builds the story's UI on two canvases and keeps the references through which other code reaches
 * its parts. Build fills the effected canvas with film noise, frames, item window and message
 * windows, and the plain one with a second place for messages, the controls and the fade sheet.
 * ChangeUIMessageParent moves a window between the two message places. The engine calls Clear
 * before a script starts and again when it is skipped.
 */
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>Every window, frame and control of the story screen. Its own object is the canvas that image effects leave alone.</summary>
public sealed class UIManager : Component
{
    public MessageWindow MessageWindow = null!;
    public MessageWindow CinemaMessageWindow = null!;
    public FloatingMessageWindow FloatingBoxUp = null!;
    public FloatingMessageWindow FloatingBoxDown = null!;
    public BalloonMessageWindow BalloonBox = null!;
    public ItemWindow ItemWindow = null!;
    public Frame FrameTop = null!;
    public Frame FrameBottom = null!;
    public Frame CinemaFrameTop = null!;
    public Frame CinemaFrameBottom = null!;
    public StoryloomFadeManager FadeManager = null!;
    public Canvas UICanvas = null!;
    public GameObject FilmNoise = null!;
    public GameObject DotUIButton = null!;
    public Transform effectedUIMessageParent = null!;
    public Transform nonEffectedUIMessageParent = null!;

    // Shared by all windows; each is a child of the window that was opened last.
    public Prompt Prompt = null!;
    public MessageText Speaker = null!;
    public MessageText FloatingText = null!;
    public MessageText BalloonText = null!;

    internal static UIManager Build(Canvas effected, Canvas plain)
    {
        var ui = plain.GameObject.Add<UIManager>();
        ui.UICanvas = plain;
        ui.effectedUIMessageParent = SafeArea(
            "Messages",
            ui.MessageWindow = WindowTemplates.Message(),
            ui.CinemaMessageWindow = WindowTemplates.Cinema(),
            ui.FloatingBoxUp = WindowTemplates.Floating(FloatingMessageWindow.UpDown.Up),
            ui.FloatingBoxDown = WindowTemplates.Floating(FloatingMessageWindow.UpDown.Down),
            ui.BalloonBox = WindowTemplates.Balloon(),
            ui.Speaker = WindowTemplates.Speaker(),
            ui.FloatingText = WindowTemplates.FloatingText(),
            ui.BalloonText = WindowTemplates.BalloonText(),
            ui.Prompt = Prompt.Build()
        );
        // Touches pass through the noise, the frames and the windows to what lies behind them. The
        // controls get no such filter, so their buttons can still be pressed.
        effected.GameObject.Add<IgnoreRaycaster>();
        effected.With(
            ui.FilmNoise = Noise(),
            ui.FrameTop = Frame.Pelmet(),
            ui.FrameBottom = Frame.Apron(),
            ui.CinemaFrameTop = Frame.Letterbox(Frame.FrameType.Top),
            ui.CinemaFrameBottom = Frame.Letterbox(Frame.FrameType.Bottom),
            ui.ItemWindow = ItemWindow.Build(),
            ui.effectedUIMessageParent
        );
        ui.nonEffectedUIMessageParent = SafeArea("Messages");
        ui.nonEffectedUIMessageParent.GameObject.Add<IgnoreRaycaster>();
        // The order counts: the fade sheet comes last and so covers the controls, yet its image is
        // no touch target and takes no touches from them.
        ui.With(
            ui.nonEffectedUIMessageParent,
            SafeArea("Controls", ui.DotUIButton = StoryControls.Build()),
            ui.FadeManager = StoryloomFadeManager.Build()
        );
        // Both start hidden and Clear leaves them alone, so whoever shows one must hide it again;
        // the engine does that when a story is skipped.
        ui.FilmNoise.SetActive(false);
        ui.ItemWindow.GameObject.SetActive(false);
        return ui;
    }

    static RectTransform SafeArea(string name, params ReadOnlySpan<UiPart> content)
    {
        var area = Stack.Free(name, content).Filling();
        // The assignment yields area itself, so callers get the rect and not the component.
        return area.GameObject.Add<SafeAreaCanvas>().contentRect = area;
    }

    static GameObject Noise()
    {
        var film = GameObject.Ui("FilmNoise").Add<Image>().Filling();
        film.Material = new Material("Orvane/FilmNoise");
        return film.GameObject;
    }

    public void SetParentToCanvas(GameObject go, bool worldPositionStays)
    {
        go.SetParent(GameObject, worldPositionStays).Layer = StoryloomConstant.UI_LAYER;
        go.SetActive(true);
    }

    /// <summary>Moves a window to where image effects alter it, or to where they don't. Both places cover the same area.</summary>
    public void ChangeUIMessageParent(Transform uiTransform, bool isEffected)
    {
        uiTransform.GameObject.SetParent((isEffected ? effectedUIMessageParent : nonEffectedUIMessageParent).GameObject, false);
        // As first sibling the window lies behind whatever else is in that place. It keeps its
        // local placement, which fits because both parents fill the same area.
        uiTransform.SetAsFirstSibling();
    }

    /// <summary>The item window, the fade sheet and the film noise stay.</summary>
    public void Clear()
    {
        foreach (var window in new StoryWindow[] { MessageWindow, CinemaMessageWindow, FloatingBoxUp, FloatingBoxDown, BalloonBox })
            window.Close();
        foreach (var frame in new[] { FrameTop, FrameBottom, CinemaFrameTop, CinemaFrameBottom })
            frame.Off();
        // The base Close hides a prompt only below that window's own promptPos. These parts hang
        // under the window opened last and would show again with it, so each is switched off by
        // itself.
        foreach (var shared in new Positioning[] { Prompt, Speaker, FloatingText, BalloonText })
            shared.GameObject.SetActive(false);
        DotUIButton.SetActive(false);
    }
}
