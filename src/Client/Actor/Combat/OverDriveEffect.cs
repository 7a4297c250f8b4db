using System.Numerics;
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>The aura of who is ready to give everything, or has decided to.</summary>
public sealed class OverDriveEffect : Component
{
    public enum State
    {
        READY = 0,
        STANDBY = 1,
        OFF = 2,
    }

    public GameObject ready = null!,
        standby = null!;

    bool canSE = true;

    public void PlayEffect(State type)
    {
        if (type == State.READY && canSE)
        {
            canSE = false;
            MediaManager.I.PlaySE("se_od_full");
        }
        canSE |= type == State.OFF;
        ready.SetActive(type == State.READY);
        standby.SetActive(type == State.STANDBY);
    }

    public static GameObject Make()
    {
        var root = new GameObject("OverDrive");
        var aura = root.Add<OverDriveEffect>();
        (aura.ready, aura.standby) = (Glow("Ready", Theme.Gold, 14, true), Glow("Standby", Theme.Crimson, 30, true));
        aura.ready.SetParent(root, false);
        aura.standby.SetParent(root, false);
        return root;
    }

    /// <summary>Sparks once, and gone.</summary>
    public static GameObject Burst(string name, Color color)
    {
        var root = Glow(name, color, 60, false);
        root.Add<OneShotAnimation>().target = root;
        return root;
    }

    static GameObject Glow(string name, Color color, float rate, bool isLoop)
    {
        var thing = new GameObject(name);
        var sparks = thing.Add<ParticleSystem>();
        sparks.SharedMaterial = new Material(Shader.Sprite) { Name = "Light", Blend = BlendMode.Additive };
        sparks.Recipe = new ParticleRecipe
        {
            Name = name,
            Sprites = [PaperScraps.Spark, PaperScraps.Star],
            Colors = [color, Theme.Cream],
            Rate = rate,
            IsLoop = isLoop,
            Duration = 0.6f,
            Area = new Vector2(0.32f, 0.1f),
            IsRound = true,
            Life = (0.4f, 0.9f),
            Speed = (0.3f, 0.7f),
            Direction = 90,
            Spread = 14,
            Size = (0.03f, 0.07f),
        };
        thing.Transform.LocalPosition = new Vector3(0, -0.16f, -0.01f);
        return thing;
    }
}
