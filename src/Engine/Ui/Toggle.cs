namespace Engine;

/// <summary>Is on or off, and changes with each click.</summary>
public class Toggle : Control
{
    [Serialized]
    bool isOn;

    /// <summary>Of the toggles of a group one is on.</summary>
    public ToggleGroup? Group;

    /// <summary>Shown while it is on.</summary>
    public GameObject? Mark;

    /// <summary>Told of changes only.</summary>
    public Action<bool>? Changed { get; set; }

    public bool IsOn
    {
        get => isOn;
        set => Set(value, isSilent: false);
    }

    public void SetSilently(bool on) => Set(on, isSilent: true);

    void Set(bool on, bool isSilent)
    {
        if (isOn == on)
            return;
        if (!on && Group is { AllowsNone: false } && IsLive && !Group.HasOther(this))
            return;
        isOn = on;
        ShowMark();
        if (on && IsLive)
            Group?.TurnOffOthers(this);
        if (!isSilent)
            Raise(Changed, on);
    }

    protected override void OnClicked() => IsOn = !IsOn;

    protected internal override void OnEnabled()
    {
        Group?.Members.Add(this);
        ShowMark();
        if (isOn)
            Group?.TurnOffOthers(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Group?.Members.Remove(this);
    }

    void ShowMark() => Mark?.SetActive(isOn);
}

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    internal readonly List<Toggle> Members = [];

    /// <summary>Whether the toggle that is on may be turned off by a click.</summary>
    public bool AllowsNone;

    internal bool HasOther(Toggle toggle) => Members.Exists(other => other != toggle && other.IsOn);

    internal void TurnOffOthers(Toggle toggle)
    {
        foreach (var other in Members.ToArray())
            if (other != toggle)
                other.IsOn = false;
    }
}
