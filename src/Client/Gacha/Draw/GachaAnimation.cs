using System.Collections;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Gacha;

public enum GachaState
{
    BEGINNING_FIRST_HALF,
    BEGINNING_SECOND_HALF,
    INTRODUCTION,
    RESULT,
}

/// <summary>
/// The draw's presentation: two timelines, then each drawn style. The timelines hold all variants as groups of tracks;
/// the rarities of the result decide which groups are muted.
/// </summary>
public sealed partial class GachaAnimation : Component
{
    const string BEGINNING_FIRST_TRACK_GROUP_NAME = "BeginningFirstPart",
        RANKUP_TRACK_GROUP_NAME = "RankUp",
        NORMAL_TRACK_GROUP_NAME = "Normal",
        STEP_UP_BIG_TRACK_GROUP_NAME = "StepUpBig",
        STEP_UP_MIDDLE_TRACK_GROUP_NAME = "StepUpMiddle",
        THUNDER_BIG_TRACK_GROUP_NAME = "Big",
        THUNDER_MIDDLE_TRACK_GROUP_NAME = "Middle",
        THUNDER_SMALL_TRACK_GROUP_NAME = "Small",
        BEAM_BIG_TRACK_GROUP_NAME = "BeamBig",
        BEAM_MIDDLE_TRACK_GROUP_NAME = "BeamMiddle",
        BEAM_SMALL_TRACK_GROUP_NAME = "BeamSmall",
        ADD_THUNDER_TRACK_GROUP_NAME = "AddThunder";

    [Inject]
    StyleGetAnimationFactory styleGetAnimationFactory = null!;

    public RectTransform resultParent = null!;
    public TimelineDirector beginningDirector = null!,
        introductionDirector = null!;
    public WaitTimeline waitTimeline = null!;

    /// <summary>What only some variants show. A muted track would leave it as the last draw did.</summary>
    public List<GameObject> branchEffects = [];

    /// <summary>For results with several SS styles, with one, with an S at best, and with neither.</summary>
    public ProbabilityList SS2Probability = new(),
        SS1Probability = new(),
        S1Probability = new(),
        S0Probability = new();

    readonly TaskSlot sequence = new();
    List<StyleReward> styles = [];
    StyleGetAnimation? styleGetAnimation;

    public GachaState State { get; private set; }

    public void SetUpResult(List<StyleReward> styles)
    {
        this.styles = styles;
        styleGetAnimation ??= styleGetAnimationFactory.Create(resultParent);
        styleGetAnimation.Initialize(isGacha: true);
        BrachGachaAnimation(styles);
    }

    public void StartAnimation(Action action)
    {
        State = GachaState.BEGINNING_FIRST_HALF;
        branchEffects.ForEach(effect => effect.SetActive(false));
        waitTimeline.Trigger = false;
        introductionDirector.Stop();
        sequence.Run(Play(action));
    }

    IEnumerator Play(Action endAction)
    {
        yield return Play(beginningDirector);
        State = GachaState.INTRODUCTION;
        yield return Play(introductionDirector);
        State = GachaState.RESULT;
        foreground.SetActive(false);
        styleGetAnimation!.StartAnimation(styles, endAction);
    }

    static IEnumerator Play(TimelineDirector director)
    {
        director.GameObject.SetActive(true);
        director.Play();
        yield return Wait.While(() => director.IsPlaying);
        director.GameObject.SetActive(false);
    }

    public void StopAnimation()
    {
        beginningDirector.Stop();
        introductionDirector.Stop();
        sequence.Stop();
    }

    protected override void OnDisabled() => sequence.Stop();

    public void SwipeDownAction()
    {
        MediaManager.I.StopSEAll();
        if (State != GachaState.BEGINNING_FIRST_HALF)
            return;
        waitTimeline.Trigger = true;
        State = GachaState.BEGINNING_SECOND_HALF;
    }

    void BrachGachaAnimation(List<StyleReward> styles)
    {
        int Count(Rarity rarity) => styles.Count(style => StyleContainer.Get(style.StyleId)?.rarity == rarity);
        var weights = (Count(Rarity.Ss), Count(Rarity.S)) switch
        {
            (> 1, _) => SS2Probability,
            (1, _) => SS1Probability,
            (_, > 0) => S1Probability,
            _ => S0Probability,
        };
        SelectAnimation(SetProbabilityTransition(weights));
    }

    internal static ProbabilityTransition SetProbabilityTransition(ProbabilityList weights)
    {
        var opening = (BeginningFirst)CalcProbability(weights.BeginningFirstProbability);
        var thunder = (ThunderState)CalcProbability(weights.ThunderStateProbability);
        var middle = (Hirameki)CalcProbability(weights.MiddleHiramekiProbability);
        var small = (Hirameki)CalcProbability(weights.SmallHiramekiProbability);
        var added = (AddThunder)CalcProbability(weights.AddThunderProbability);
        return thunder switch
        {
            ThunderState.Small => new(
                opening,
                thunder,
                Hirameki.OFF,
                small,
                small == Hirameki.ON ? LaserState.Middle : LaserState.Small,
                added
            ),
            ThunderState.Middle => new(
                opening,
                thunder,
                middle,
                Hirameki.OFF,
                middle == Hirameki.ON ? LaserState.Big : LaserState.Middle,
                added
            ),
            _ => new(opening, thunder, Hirameki.OFF, Hirameki.OFF, LaserState.Big, added),
        };
    }

    internal static int CalcProbability(List<int> weights)
    {
        int lot = Randomness.Range(0, 101);
        for (int i = 0; i < weights.Count; i++)
            if ((lot -= weights[i]) < 0)
                return i;
        return 0;
    }

    internal void SelectAnimation(ProbabilityTransition transition)
    {
        SelectBeginningFirstAnimation(transition);
        SelectBeginningAnimation(transition);
        SelectIntroductionAnimation(transition);
    }

    void SelectBeginningFirstAnimation(ProbabilityTransition transition)
    {
        foreach (var opening in Enum.GetValues<BeginningFirst>())
            SetMuteTrack(beginningDirector.Timeline!, GroupOf(opening), opening != transition.BeginningFirst);
    }

    static string GroupOf(BeginningFirst opening) => BEGINNING_FIRST_TRACK_GROUP_NAME + ((int)opening + 1);

    /// <summary>The outer groups first: unmuting one also unmutes the groups in it.</summary>
    void SelectBeginningAnimation(ProbabilityTransition transition)
    {
        var timeline = beginningDirector.Timeline!;
        var thunder = transition.ThunderState;
        bool isRankUp = transition.SmallHirameki == Hirameki.ON || transition.MiddleHirameki == Hirameki.ON;
        SetMuteTrack(timeline, RANKUP_TRACK_GROUP_NAME, !isRankUp);
        SetMuteTrack(timeline, NORMAL_TRACK_GROUP_NAME, isRankUp);
        if (isRankUp)
        {
            SetMuteTrack(timeline, STEP_UP_BIG_TRACK_GROUP_NAME, thunder != ThunderState.Middle);
            SetMuteTrack(timeline, STEP_UP_MIDDLE_TRACK_GROUP_NAME, thunder == ThunderState.Middle);
            return;
        }
        SetMuteTrack(timeline, THUNDER_BIG_TRACK_GROUP_NAME, thunder != ThunderState.Big);
        SetMuteTrack(timeline, THUNDER_MIDDLE_TRACK_GROUP_NAME, thunder != ThunderState.Middle);
        SetMuteTrack(timeline, THUNDER_SMALL_TRACK_GROUP_NAME, thunder is ThunderState.Middle or ThunderState.Big);
    }

    void SelectIntroductionAnimation(ProbabilityTransition transition)
    {
        var timeline = introductionDirector.Timeline!;
        var laser = transition.LaserState;
        SetMuteTrack(timeline, BEAM_BIG_TRACK_GROUP_NAME, laser != LaserState.Big);
        SetMuteTrack(timeline, BEAM_MIDDLE_TRACK_GROUP_NAME, laser != LaserState.Middle);
        SetMuteTrack(timeline, BEAM_SMALL_TRACK_GROUP_NAME, laser is LaserState.Middle or LaserState.Big);
        SetMuteTrack(timeline, ADD_THUNDER_TRACK_GROUP_NAME, transition.AddThunder == AddThunder.OFF);
    }

    static void SetMuteTrack(Timeline timeline, string groupName, bool mute)
    {
        foreach (var track in timeline.OutputTracks)
            for (var group = track.Parent; group != null; group = group.Parent)
                if (group.Name == groupName)
                    track.IsMuted = mute;
    }
}
