using System.Numerics;

namespace Orvane.UI;

/// <summary>On a camera: a burst of sparks wherever a touch begins.</summary>
public class TouchEffect : Component
{
    const float DISTANCE = 10;

    public ParticleSystem? tapEffect;

    protected override void OnUpdate()
    {
        if (!Pointer.Pressed || tapEffect == null)
            return;
        var touched = Need<Camera>().ScreenToWorld(new Vector3(Pointer.Position, DISTANCE));
        tapEffect.Transform.Position = touched with { Z = tapEffect.Transform.Position.Z };
        tapEffect.Play();
    }

    /// <summary>Gives the camera sparks of its own, drawn above everything else that it sees.</summary>
    public static void AddTo(Camera camera)
    {
        var sparks = new GameObject("TapEffect") { Layer = Layer.TouchEffect }.Add<ParticleSystem>();
        sparks.Recipe = new ParticleRecipe
        {
            Sprites = [Skin.Twinkle.Sprite],
            Colors = [Theme.Gold, Theme.Cream, Theme.Apricot],
            Duration = 0.1f,
            IsLoop = false,
            Rate = 0,
            Bursts = [new(0, 9)],
            Area = new Vector2(0.2f),
            IsRound = true,
            Spread = 360,
            Life = (0.3f, 0.45f),
            Speed = (1.4f, 2.6f),
            Drag = 4,
            Size = (0.22f, 0.42f),
            Spin = (-180, 180),
        };
        (sparks.PlaysOnStart, sparks.StaysInWorld) = (false, true);
        sparks.IsUnscaled = true;
        (sparks.SortingLayer, sparks.SortingOrder) = (SortingLayer.Dialog, int.MaxValue);
        sparks.GameObject.SetParent(camera.GameObject, false);
        sparks.Transform.LocalPosition = new Vector3(0, 0, 1);
        camera.Layers |= Layer.TouchEffect;
        camera.GameObject.Add<TouchEffect>().tapEffect = sparks;
    }
}
