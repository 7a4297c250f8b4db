using Orvane.UI;

namespace Orvane.Tutorial;

/// <summary>The overlay of a guided screen: a mask that takes every touch, and above it the speakers and the one control to press.</summary>
public sealed partial class TutorialView : Component
{
    public const string PATH = "Prefab/Tutorial/TutorialView";
    const float MASK_ALPHA = 100 / 255f,
        MASK_SECONDS = 0.4f;

    public Canvas canvas = null!;
    public RectTransform content = null!,
        styleParent = null!,
        spotlight = null!;
    public Image mask = null!;
    public GameObject arrow = null!;
    public TutorialStyle stylePrefab = null!;
    public TutorialMessageWindow messageWindow = null!;
    public TutorialFloatingBox floatingBox = null!;

    readonly List<TutorialStyle> styleList = [];

    /// <summary>The number of lines being typed and of portraits moving.</summary>
    int running;

    /// <summary>Without the shade, the screen looks as if it took touches.</summary>
    EarlyTouch earlyTouch = null!;

    /// <summary>All portraits have loaded.</summary>
    public bool IsReady => styleList.TrueForAll(static style => style.IsReady);

    /// <summary>A line is being typed, or a portrait is moving.</summary>
    public bool Wait => running > 0;

    /// <summary>The player didn't wait for the next control to be offered. If the touch meets it, it counts as its press.</summary>
    public bool IsTouchedEarly => earlyTouch.HasKept;

    /// <summary>A touch on the overlay has ended in this frame. One on an error dialog above it doesn't count.</summary>
    public bool Touch => !Wait && Pointer.Released && Pointer.Hit(Pointer.Position)?.Transform.IsBelow(Transform) == true;

    [Template(PATH)]
    static GameObject Build()
    {
        var view = Screens.Sheet(nameof(TutorialView), Bars.ORDER + 1).Add<TutorialView>();
        view.canvas = view.Need<Canvas>();
        view.mask = GameObject.Ui("Mask").Add<Image>().Tinted(Theme.Shade.WithAlpha(0)).Filling();
        view.stylePrefab = TutorialStyle.Build();
        view.styleParent = Stack.Free("Portraits").Sized(0, 0).At(Pin.Bottom, 0, 170);
        view.messageWindow = TutorialMessageWindow.Build().At(Pin.Bottom, 0, 126);
        view.floatingBox = TutorialFloatingBox.Build();
        view.messageWindow.Inactive();
        view.floatingBox.Inactive();
        view.arrow = BuildArrow();
        view.content = Stack.Free("Content", view.spotlight = BuildSpotlight(), Stack.Free("Pointer", view.arrow)).Filling();
        return view.With(
            view.mask,
            Stack.Free("Templates", view.stylePrefab).Inactive(),
            SafeAreaCanvas.Around(view.styleParent, view.messageWindow),
            view.floatingBox,
            view.content
        ).GameObject;
    }

    protected override void OnCreated() => earlyTouch = mask.GameObject.Add<EarlyTouch>();

    public void Initialize(int[] styleIds)
    {
        foreach (int id in styleIds)
        {
            var style = GameObject.Instantiate(stylePrefab, styleParent.GameObject);
            style.Initialize(id);
            styleList.Add(style);
        }
        SetActiveArrow(false);
    }

    public void ChangeCanvasSortingLayer(SortingLayer layer) => canvas.SortingLayer = layer;

    public void ChangeCanvasSortingOrder(int order) => canvas.SortingOrder = order;

    public void SetupStyle(int idx, TutorialStyle.PositionType pos) => styleList[idx].Setup(pos);

    public void MoveStyle(int idx, TutorialStyle.PositionType pos) => styleList[idx].Move(pos, BeginWait());

    /// <summary>Dims all portraits but this one. The first of the list stands in front.</summary>
    public void TargetStyle(int idx)
    {
        for (int i = 0; i < styleList.Count; i++)
        {
            styleList[i].Transform.SetAsFirstSibling();
            styleList[i].SetTarget(i == idx);
        }
    }

    public void SetMessage(string speaker, string message)
    {
        SetActiveMessage(true);
        messageWindow.SetMessage(speaker, message, BeginWait());
    }

    public void SetActiveMessage(bool isActive) => messageWindow.GameObject.SetActive(isActive);

    public void SetFloatingMessage(int id, string speaker, string message, bool isUp)
    {
        SetFloatingBox(true);
        floatingBox.SetMessage(id, speaker, message, BeginWait());
        floatingBox.SetPosition(isUp);
    }

    public void SetFloatingBox(bool isActive) => floatingBox.GameObject.SetActive(isActive);

    /// <summary>Fades the shade in, or removes it at once. The mask takes touches either way.</summary>
    public void SetMask(bool isOn)
    {
        mask.KillTweens();
        earlyTouch.Enabled = !isOn;
        if (isOn)
            mask.FadeTo(MASK_ALPHA, MASK_SECONDS);
        else
            mask.Color = mask.Color.WithAlpha(0);
    }

    /// <summary>Returns the action that ends the wait.</summary>
    Action BeginWait()
    {
        running++;
        earlyTouch.Forget();
        return () => running--;
    }
}
