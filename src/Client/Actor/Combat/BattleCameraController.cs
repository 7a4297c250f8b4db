using System.Numerics;

namespace Orvane.Battle;

/// <summary>Holds the battle's main camera, also while a skill's own camera has switched it off.</summary>
public sealed class BattleCameraController : Singleton<BattleCameraController>
{
    public sealed class ShakeSetting
    {
        public float duration = 1,
            strength = 1,
            randomness = 90;
        public int vibrato = 10;
    }

    Tween? move,
        zoom;

    public Camera MainCamera => field ??= GetInChildren<Camera>(true) ?? Camera.Main!;

    public void SwitchMainCamera(bool isEnable) => MainCamera.Enabled = isEnable;

    public void ShakeCamera(ShakeSetting setting) =>
        Transform.ShakePosition(setting.duration, new Vector3(setting.strength), setting.vibrato, setting.randomness);

    /// <summary>Takes a move that is still under way to its end.</summary>
    public void FinishMove()
    {
        move?.Complete();
        zoom?.Complete();
    }

    /// <summary>Moves and zooms the camera, in place of a move that is still under way.</summary>
    public Tween MoveTo(Vector3 place, float orthographicSize, float seconds, Ease ease = Ease.OutCubic)
    {
        move?.Kill();
        zoom?.Kill();
        zoom = MainCamera.SizeTo(orthographicSize, seconds).Eased(Ease.OutCubic);
        return move = MainCamera.Transform.MoveTo(place, seconds).Eased(ease);
    }
}
