using Orvane.Manager;

namespace Orvane.Effect.Skill;

/// <summary>Hands the picture to a camera of the effect; only in a battle.</summary>
public sealed class EnableCameraPlayable : SkillPlayable
{
    public ExposedReference<Camera> SpSkillCamera = new();

    protected override TimelineBehaviour? Create(PlayableSetup setup) =>
        setup.Need(SpSkillCamera) is { } camera ? Acting(_ => Switch(camera, true), () => Switch(camera, false)) : null;

    static void Switch(Camera camera, bool isOn)
    {
        if (BattleStaging.Camera is not { } battleCamera)
            return;
        BattleStaging.SetActive(camera, isOn);
        battleCamera.Enabled = !isOn;
    }
}

/// <summary>Shakes a camera of the effect, or the main one. The shake runs out by itself.</summary>
public sealed class ShakeCameraPlayable : SkillPlayable
{
    public ExposedReference<Camera> SpSkillCamera = new();
    public float Strength;
    public int Vibrato;
    public float Randomness;

    protected override TimelineBehaviour Create(PlayableSetup setup) =>
        Acting(duration =>
        {
            if ((SpSkillCamera.Resolve(setup.Graph) ?? Camera.Main) is { } camera)
                SkillTimelineUtil.Shake(camera.Transform, duration, Strength, Vibrato, Randomness);
        });
}

public sealed class SoundPlayable : SkillPlayable
{
    public string SoundName = "";

    protected override TimelineBehaviour? Create(PlayableSetup setup) =>
        SoundName.Length == 0 ? null : Acting(_ => MediaManager.I.PlaySE(SoundName, false));
}

/// <summary>Hides actors of the battle, and shows all again at its stop.</summary>
public sealed class DisplayActorPlayable : SkillPlayable
{
    public DisplayType DisplayType;

    protected override TimelineBehaviour Create(PlayableSetup setup) =>
        Acting(
            _ =>
            {
                if (DisplayType <= DisplayType.AllHide)
                    BattleStaging.SetDisplay(setup.Director, DisplayType);
            },
            () => BattleStaging.SetDisplay(setup.Director, DisplayType.AllAppear)
        );
}
