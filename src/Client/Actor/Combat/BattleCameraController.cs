using System.Numerics;

namespace Orvane.Battle;

/// <summary>Holds the battle's main camera for skill effects, and shakes it by shaking its own object.</summary>
public sealed class BattleCameraController : Singleton<BattleCameraController>
{
    public sealed class ShakeSetting
    {
        public float duration = 1,
            strength = 1;
        public int vibrato = 10;
        public float randomness = 90;
    }

    Camera? mainCamera;

    /// <summary>Kept once found: a camera that is switched off is no longer found as the main one.</summary>
    public Camera? MainCamera => mainCamera ??= Camera.Main;

    public void SwitchMainCamera(bool isEnable) => MainCamera?.Enabled = isEnable;

    public void ShakeCamera(ShakeSetting setting) =>
        Transform.ShakePosition(setting.duration, new Vector3(setting.strength), setting.vibrato, setting.randomness);
}
