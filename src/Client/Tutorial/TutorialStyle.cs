using System.Numerics;
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Tutorial;

/// <summary>A speaker's full-length portrait behind the message window.</summary>
public sealed class TutorialStyle : Component
{
    public enum PositionType
    {
        Center = 0,
        Left = 1,
        Right = 2,
        OutLeft = 3,
        OutRight = 4,
    }

    const float MOVE_SECONDS = 0.5f,
        SCALE = 0.7f;

    public Image styleImage = null!;

    /// <summary>Whether the load has ended. A picture that could not be loaded stays invisible.</summary>
    public bool IsReady { get; private set; }

    internal static TutorialStyle Build()
    {
        var style = Stack.Free("Portrait").Sized(0, 0).GameObject.Add<TutorialStyle>();
        style.styleImage = GameObject.Ui("Picture").Add<Image>().At(0.5f, 0);
        style.styleImage.IsTarget = false;
        style.styleImage.Transform.LocalScale = new Vector3(SCALE, SCALE, 1);
        return style.With(style.styleImage);
    }

    public void Initialize(int id)
    {
        styleImage.Color = Color.White.WithAlpha(0);
        styleImage.Enabled = false;
        LoadPicture(styleImage, id, AssetConstant.STYLE_ASSET_FILE, sprite =>
        {
            styleImage.Sprite = sprite;
            styleImage.Enabled = sprite != null;
            styleImage.SetNativeSize();
            IsReady = true;
        });
    }

    /// <param name="onLoaded">Runs while the owner lives; gets null when the picture is missing.</param>
    internal static void LoadPicture(Component owner, int styleId, string file, Action<Sprite?> onLoaded) =>
        AssetBundleManager.I.Take(owner, string.Format(AssetConstant.STYLE_ASSET_BUNDLE, styleId), string.Format(file, styleId), onLoaded);

    public void Setup(PositionType position)
    {
        // The figures are drawn turned to the left; whoever stands there is mirrored to face the middle.
        Transform.LocalScale = new Vector3(GetTargetPosX(position) < 0 ? -1 : 1, 1, 1);
        Transform.LocalPosition = new Vector3(GetTargetPosX(position), 0, 0);
        styleImage.Color = Color.White;
    }

    public void SetTarget(bool isTarget) => styleImage.Color = isTarget ? Color.White : Theme.Dimmed;

    public static float GetTargetPosX(PositionType position) =>
        position switch
        {
            PositionType.Left => -200,
            PositionType.Right => 200,
            PositionType.OutLeft => -1000,
            PositionType.OutRight => 1000,
            _ => 0,
        };

    public void Move(PositionType position, Action onEnd) => Transform.MoveXTo(GetTargetPosX(position), MOVE_SECONDS).OnCompleted(onEnd);
}
