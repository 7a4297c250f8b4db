using System.Numerics;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>
/// The stage of one story. The main camera draws its world; a camera with the image effects draws pictures, frames and windows over
/// that; a last one draws what the effects must not touch.
/// </summary>
public sealed class StoryloomRoot : Component
{
    public const string TAP_AREA = "StoryTapArea";

    public GraphicManager GraphicManager = null!;
    public UIManager UIManager = null!;
    public CameraManager CameraManager = null!;
    public AssetManager AssetManager = null!;

    /// <summary>A new stage, inactive until its story starts.</summary>
    public static StoryloomRoot Create(Context context) =>
        context.Instantiate(Templates.Get(StoryloomConstant.ROOT_PATH)!, isActive: false).Need<StoryloomRoot>();

    [Template(StoryloomConstant.ROOT_PATH)]
    static GameObject Build()
    {
        var root = new GameObject(nameof(StoryloomRoot)).Add<StoryloomRoot>();
        var cameras = root.CameraManager = CameraManager.Build();
        root.GraphicManager = GraphicManager.Build(Sheet("UIContents", cameras.EffectedCamera, 0));
        root.AssetManager = new GameObject(nameof(AssetManager)).Add<AssetManager>();
        var effected = Sheet("EffectedUI", cameras.EffectedCamera, 1);
        root.UIManager = UIManager.Build(effected, Sheet(nameof(UIManager), cameras.NonEffectedCamera, 0));
        var footprints = new GameObject("Footprints") { Tag = FootPrint.BOX };
        return root.With(cameras, root.GraphicManager, root.AssetManager, footprints, effected, root.UIManager, TapArea()).GameObject;
    }

    static Canvas Sheet(string name, Camera camera, int order)
    {
        var canvas = GameObject.Ui(name).Add<Canvas>();
        canvas.GameObject.Layer = StoryloomConstant.UI_LAYER;
        canvas.Rect.SizeDelta = new Vector2(Canvas.Width, Canvas.Height);
        (canvas.Camera, canvas.SortingOrder) = (camera, order);
        return canvas;
    }

    /// <summary>Typing ends with a tap on the UI, so there is UI everywhere: behind all else, also behind a battle's own buttons.</summary>
    static GameObject TapArea()
    {
        var sheet = Screens.Sheet("Back", order: -1000);
        GameObject.Ui(TAP_AREA).Add<TouchArea>().Filling().GameObject.SetParent(sheet, false);
        return sheet;
    }
}

/// <summary>Lets touches pass through all that stands below its object.</summary>
public sealed class IgnoreRaycaster : Component, ITouchFilter
{
    public bool ignoreRaycaster = true;

    public bool Accepts(Vector2 screenPoint) => !ignoreRaycaster;
}

/// <summary>Fades its object in when it is enabled, in unscaled time because a choice pauses the game.</summary>
public sealed class FadeIn : Component
{
    const float SECONDS = 0.2f;

    protected override void OnEnabled()
    {
        var group = GameObject.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        Tweens.Kill(group);
        group.FadeTo(1, SECONDS).Unscaled();
    }
}
