/*
 * Moves the objects under a component by one clip, a frame step at a time. Play binds the clip and
 * rewinds it, but does nothing while the component isn't live; OnEnabled enters it in
 * FrameSteps.Animators, whose Step then advances the time, shows the pose and tells the events
 * that were passed.
 */
namespace Engine;

/// <summary>Plays one clip on the objects below it, without states.</summary>
public sealed class ClipPlayer : Component, IFrameStep
{
    public Clip? Clip;
    public bool IsLoop,
        PlaysOnStart;

    /// <summary>Made once: a looping clip needs it at every round.</summary>
    readonly Func<bool> isPlaying;
    ClipBinding? binding;
    float time;
    bool isNew;

    public ClipPlayer() => isPlaying = () => IsPlaying;

    public bool IsPlaying { get; private set; }

    /// <summary>Stands still and still counts as playing.</summary>
    [RuntimeOnly]
    public bool IsPaused;

    /// <summary>From its start.</summary>
    public void Play(Clip? clip = null)
    {
        Clip = clip ?? Clip;
        if (Clip == null || !IsLive)
            return;
        if (binding?.Clip != Clip)
            binding = new ClipBinding(Clip, GameObject);
        (time, isNew, IsPlaying) = (0, true, true);
    }

    public void Stop() => IsPlaying = false;

    protected internal override void OnEnabled()
    {
        FrameSteps.Animators.Add(this);
        if (PlaysOnStart)
            Play();
    }

    protected internal override void OnDisabled()
    {
        Stop();
    }

    void IFrameStep.Step()
    {
        // A paused player still gets its first step, so that the starting pose is shown.
        if (!IsPlaying || IsPaused && !isNew || binding == null)
            return;
        float before = isNew ? -1 : time,
            length = binding.Clip.Length;
        time += isNew ? 0 : Time.Delta;
        isNew = false;
        bool isOver = time >= length - 0.0005f;
        if (isOver && IsLoop && length > 0)
        {
            // With length 2 and time 2.1, the old round is told up to 2 here, then the new one
            // from -1 to 0.1 below.
            binding.Tell(before, length, isPlaying);
            (time, before, isOver) = (time % length, -1, false);
        }
        binding.Show(MathF.Min(time, length));
        // Ended before the last events are told, so that an event which calls Play isn't undone.
        if (isOver)
            (IsPlaying, time) = (false, length);
        binding.Tell(before, time, static () => true);
    }
}
