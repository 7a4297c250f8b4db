using Orvane.Battle;
using Orvane.Manager;

namespace Orvane.Effect.Skill.Timeline;

/// <summary>Plays a cue of the skill's sheet to its end.</summary>
public sealed class SoundBehaviour
{
    public string SoundName = "";

    /// <summary>Left out when the skill misses.</summary>
    public bool IsHitSound;

    /// <summary>How many seconds it swells. A show at double speed leaves out half of that, so that it is loudest at the same moment.</summary>
    public float Swell;
}

public sealed class SoundClip : InfoClip<SoundBehaviour>;

public sealed class SoundMixerBehaviour : SkillMixerBehaviour<SoundBehaviour>
{
    protected override void Enter(SoundBehaviour info, float duration)
    {
        if (info.SoundName.Length > 0 && !(info.IsHitSound && SkillPlayableDirector.HitType == BattleConstant.HitType.MISS))
            MediaManager.I.PlaySE(info.SoundName, from: info.Swell * (1 - 1 / Math.Max(1, Time.Scale)));
    }
}

public sealed class SoundTrack : MixerTrack<SoundMixerBehaviour>;

/// <summary>Hides actors of the battle for the time of the clip.</summary>
public sealed class DisplayActorBehaviour
{
    public DisplayType DisplayType;
}

public sealed class DisplayActorClip : InfoClip<DisplayActorBehaviour>;

public sealed class DisplayActorMixerBehaviour : SkillMixerBehaviour<DisplayActorBehaviour>
{
    protected override void Enter(DisplayActorBehaviour info, float duration) =>
        BattleStaging.SetDisplay(SkillPlayableDirector, info.DisplayType);

    protected override void Leave() => BattleStaging.SetDisplay(SkillPlayableDirector, DisplayType.AllAppear);

    protected override void End() => Leave();
}

public sealed class DisplayActorTrack : MixerTrack<DisplayActorMixerBehaviour>;
