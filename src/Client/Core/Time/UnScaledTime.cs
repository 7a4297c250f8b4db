/*
 * Samples the real clock once per update and keeps the reading and the step, creating its
 * component on first read.
 */
namespace Orvane;

/// <summary>Per-frame real time, independent of the time scale.</summary>
public sealed class UnScaledTime : Component
{
    float realTime,
        realDeltaTime;

    public static UnScaledTime? Instance { get; private set; }

    public static float time => (Instance.Alive() ?? Spawn()).realTime;
    public static float deltaTime => (Instance.Alive() ?? Spawn()).realDeltaTime;

    public static UnScaledTime Spawn()
    {
        var home = new GameObject("_UnScaledTime");
        Scenes.KeepAlive(home);
        Instance = home.Add<UnScaledTime>();
        // Otherwise the first step would count from 0.
        Instance.realTime = (float)Time.Real;
        return Instance;
    }

    protected override void OnUpdate()
    {
        float now = (float)Time.Real;
        // After a stall of 5 s the step is 1, yet time advances by 5.
        realDeltaTime = Math.Clamp(now - realTime, 0, 1);
        realTime = now;
    }
}
