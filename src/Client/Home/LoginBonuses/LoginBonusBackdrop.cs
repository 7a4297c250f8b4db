using System.Collections;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Home;

// The components of a login bonus's backdrop, which comes in a bundle of its own.

/// <summary>Today's message and the count of all visits.</summary>
public sealed class LoginBonusTexts : Component
{
    public List<RichTextFormat> texts = [];
    public RichTextFormat? totalCountText;

    public void SetText(int idx, string text) => texts.ElementAtOrDefault(idx)?.SetStrings(text);

    public void SetTotalCountText(int totalCount) => totalCountText?.SetStrings($"{totalCount}");
}

/// <summary>The chime as the backdrop appears.</summary>
public sealed class LoginBonusStartSE : Component
{
    public float startSeWait = 0.5f;

    protected override void OnEnabled() => StartTask(Play());

    IEnumerator Play()
    {
        yield return null;
        yield return Wait.Seconds(startSeWait);
        MediaManager.I.PlaySE("se_loginbonus_start");
    }
}

/// <summary>The usher's greeting: the line whose turn it is today, written in the balloon and spoken once that has opened.</summary>
public sealed class LoginBonusStartVoice : Component
{
    const string CUE_SHEET_NAME = "VOICELogin",
        VOICE_TYPE = "login_";

    public Animator animator = null!;
    public RichTextFormat balloonText = null!;
    public List<int> voiceMasterIds = [];

    List<Voice> targetVoiceMasterList = [];
    IDisposable? cueSheetDisposable;
    bool isLoading;

    protected override void OnCreated()
    {
        targetVoiceMasterList = [.. voiceMasterIds.Select(VoiceContainer.Get).OfType<Voice>().Where(voice => voice.on_flag)];
        var loading = MediaManager.I.LoadCueSheetsAsObservable(CUE_SHEET_NAME);
        isLoading = loading != null;
        cueSheetDisposable = loading?.Subscribe(_ => isLoading = false, _ => isLoading = false, _ => isLoading = false);
    }

    protected override void OnEnabled()
    {
        if (targetVoiceMasterList.Count > 0)
            StartTask(Speak(targetVoiceMasterList[TimeUtil.GetDayNumber(TimeManager.Now) % targetVoiceMasterList.Count]));
    }

    IEnumerator Speak(Voice voice)
    {
        balloonText.SetStrings(voice.text);
        yield return null;
        yield return animator.Ended();
        yield return Wait.Until(() => !isLoading);
        MediaManager.I.StopVoice();
        MediaManager.I.PlayVoice(VOICE_TYPE + voice.sound_id);
    }

    protected override void OnDisabled()
    {
        cueSheetDisposable?.Dispose();
        (cueSheetDisposable, isLoading) = (null, false);
    }
}
