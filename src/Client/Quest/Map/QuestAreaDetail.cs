using System.Numerics;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>The balloon with an area's name and description. It follows the symbol while the camera moves and zooms.</summary>
public sealed class QuestAreaDetail : Component
{
    public const float HIDE_AREA_OFFSET = 50;

    const float BELOW_SYMBOL = 105;

    public OperateCamera operateCamera = null!;
    public RectTransform rootCanvasTransform = null!;
    public Text areaName = null!,
        areaDetailExplanation = null!;
    public StandardButton touchArea = null!;

    public Transform? TargetTransform { get; private set; }

    internal static QuestAreaDetail Build(OperateCamera camera, RectTransform canvas)
    {
        var detail = Skin.Bubble.Make().Sized(356, 142).Named("AreaDetail").GameObject.Add<QuestAreaDetail>();
        (detail.operateCamera, detail.rootCanvasTransform) = (camera, canvas);
        detail.touchArea = detail.GameObject.Add<StandardButton>();
        var tail = Skin.BubbleTail.Make().At(Pin.Top, 0, 3);
        tail.Transform.LocalScale = new Vector3(1, -1, 1);
        detail.areaDetailExplanation = Label.Of(Theme.Body with { Size = TextSize.Tiny }, "", TextAlignment.MiddleCenter);
        detail.areaDetailExplanation.Wraps = true;
        return detail.With(
            tail,
            detail.areaName = Label.Of(Theme.Proud with { Size = TextSize.Large }).Centered().Filling(16, 90, 16, 10),
            Frame.Divider().Wide(300).At(Pin.Top, 0, 54),
            detail.areaDetailExplanation.Filling(16, 10, 16, 60)
        );
    }

    protected override void OnStarted() => touchArea.OnClick(() => GameObject.SetActive(false), "se_select");

    protected override void OnLateUpdate() => SetPosition(TargetTransform);

    public void SetDetail(string areaName, string explanation, Transform target)
    {
        this.areaName.Value = areaName;
        // One sentence a line.
        areaDetailExplanation.Value = explanation.Replace("。", "。\n").TrimEnd();
        SetPosition(TargetTransform = target);
    }

    public void SetPosition(Transform? target)
    {
        if (!target.IsAlive() || Camera.Main is not { } camera)
            return;
        var onScreen = camera.WorldToScreen(target.Position);
        if (rootCanvasTransform.FromScreen(new Vector2(onScreen.X, onScreen.Y)) is not { } place)
            return;
        float zoom = CameraUtil.GetDefaultOrthographicSize() / operateCamera.CameraSize;
        place.Y -= BELOW_SYMBOL * zoom;
        Transform.LocalPosition = new Vector3(place, 0);
        Transform.LocalScale = new Vector3(zoom, zoom, 1);
        var limit = rootCanvasTransform.Size / 2 - new Vector2(HIDE_AREA_OFFSET);
        if (MathF.Abs(place.X) > limit.X || MathF.Abs(place.Y) > limit.Y)
            GameObject.SetActive(false);
    }
}
