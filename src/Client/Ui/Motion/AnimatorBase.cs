namespace Orvane.UI;

/// <summary>A UI part that is driven by its animator and reports the end of a clip.</summary>
public class AnimatorBase : Component
{
    Animator? animator;
    List<int> stateHashList = [];

    /// <summary>Called once at the end of a clip, then cleared.</summary>
    public event Action? OnFinishAnimation;

    public string AnimName { get; set; } = "";
    protected bool isPlaying;

    Animator? Animator => animator ??= Get<Animator>();

    public virtual object? GetAnimationController() => null;

    public void SetupHashList() =>
        stateHashList = [.. Animator?.Clips.Select(static clip => Engine.Animator.Hash("Base Layer." + clip.Name)) ?? []];

    /// <summary>Adds the end event to every clip.</summary>
    public void SetupFinishEvent()
    {
        foreach (var clip in Animator?.Clips ?? [])
            if (!clip.Events.Exists(static one => one.Operation == nameof(OnFinishAnimationCallback)))
                clip.Call(clip.Length, nameof(OnFinishAnimationCallback), clip.Name);
    }

    public virtual void Play(int id, Action? callback)
    {
        if (id >= stateHashList.Count)
            return;
        Animator!.Play(stateHashList[id]);
        isPlaying = true;
        if (callback != null)
            OnFinishAnimation = callback;
    }

    [EventOperation]
    protected virtual void OnFinishAnimationCallback(string clip)
    {
        isPlaying = false;
        var told = OnFinishAnimation;
        OnFinishAnimation = null;
        told?.Invoke();
    }
}
