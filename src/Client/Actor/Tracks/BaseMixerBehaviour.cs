namespace Orvane;

/// <summary>
/// The base of all tracks of the game's own. Its clips are moments, not mixtures: when the time enters one, its action
/// happens once; when the time lies between clips, that is told once too.
/// </summary>
public abstract class BaseMixerBehaviour : TimelineBehaviour
{
    /// <summary>Clips that are meant to start together differ by the rounding of their sums. None may slip into the next frame.</summary>
    const double ROUNDING = 0.0005;

    TimelineClip? clip;
    bool isTrackStart,
        isAction,
        isNoneAction;

    protected internal TimelineDirector? playableDirector;
    protected internal IReadOnlyList<TimelineClip> clips = [];

    /// <summary>The clip that is entered, or none for a gap.</summary>
    protected abstract void ClipAction(TimelineClip? clip);

    /// <summary>Once, before the first evaluation.</summary>
    protected virtual void TrackStartAction() { }

    /// <summary>The timeline has ended or was stopped.</summary>
    protected abstract void TrackEndAction();

    /// <summary>Takes what the director has bound to the track.</summary>
    protected internal virtual void Bind(TimelineTrack track) { }

    protected override void OnGraphStart() => isTrackStart = isAction = isNoneAction = false;

    protected override void OnProcess(float delta)
    {
        if (playableDirector == null || clips.Count == 0)
            return;
        if (!isTrackStart)
        {
            TrackStartAction();
            isTrackStart = true;
            clip = clips[0];
        }
        double time = playableDirector.Time;
        if (clip != null)
        {
            if (Holds(clip, time))
            {
                isNoneAction = false;
                if (isAction)
                    return;
                isAction = true;
                ClipAction(clip);
                return;
            }
            isAction = false;
        }
        if (isNoneAction)
            return;
        clip = Find(static (clip, time) => Holds(clip, time), time);
        if (clip != null)
        {
            isAction = true;
            ClipAction(clip);
            return;
        }
        isNoneAction = true;
        ClipAction(null);
        clip = Find(static (clip, time) => clip.Start > time, time);
    }

    protected override void OnGraphStop() => TrackEndAction();

    static bool Holds(TimelineClip clip, double time) => clip.Start - ROUNDING <= time && time <= clip.End;

    TimelineClip? Find(Func<TimelineClip, double, bool> fits, double time)
    {
        for (int i = 0; i < clips.Count; i++)
            if (fits(clips[i], time))
                return clips[i];
        return null;
    }
}

/// <summary>A mixer that works on one bound thing with the data of its clips.</summary>
public abstract class BaseMixerBehaviour<TBinding, TInfo> : BaseMixerBehaviour
    where TBinding : class
    where TInfo : class, new()
{
    protected TBinding? trackBinding;

    protected internal override void Bind(TimelineTrack track) => trackBinding = playableDirector!.GetBinding<TBinding>(track);

    protected sealed override void ClipAction(TimelineClip? clip)
    {
        if (trackBinding == null)
            return;
        if (clip == null)
            Leave(trackBinding);
        else if (clip.Asset is InfoClip<TInfo> asset)
            Enter(trackBinding, asset.info, (float)clip.Duration);
    }

    protected sealed override void TrackEndAction()
    {
        if (trackBinding != null)
            End(trackBinding);
    }

    protected abstract void Enter(TBinding target, TInfo info, float duration);

    protected virtual void Leave(TBinding target) { }

    protected virtual void End(TBinding target) { }
}

/// <summary>A track that is worked by a mixer of this kind.</summary>
public abstract class MixerTrack<TMixer> : TimelineTrack
    where TMixer : BaseMixerBehaviour, new()
{
    protected override TimelineBehaviour CreateTrackMixer(TimelineGraph graph, GameObject owner, int inputCount)
    {
        var mixer = new TMixer { playableDirector = graph.Director, clips = Clips };
        mixer.Bind(this);
        return mixer;
    }
}

/// <summary>A clip that is nothing but its data, which the track's mixer reads.</summary>
public abstract class InfoClip<TInfo> : ClipAsset
    where TInfo : class, new()
{
    public TInfo info = new();
}
