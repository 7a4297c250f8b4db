using R3;

namespace Orvane.UI;

/// <summary>A toggle with something that is shown while it is on, and a stream of its later states.</summary>
public sealed class ToggleButton : Component
{
    public GameObject? active;

    Toggle? toggle;
    OrderedSubject<bool>? onToggledSubject;
    bool isAwaken;

    Toggle? Toggle => toggle ??= Get<Toggle>();

    public bool IsOn => Toggle?.IsOn ?? false;

    /// <summary>Whether it can be operated.</summary>
    public bool CanOff
    {
        get => Toggle?.Interactable ?? false;
        set
        {
            if (Toggle != null)
                Toggle.Interactable = value;
        }
    }

    /// <summary>Sets the initial state once the toggle has been created, and emits all later changes.</summary>
    public Observable<bool> InitializeAsObservable(bool isOn)
    {
        onToggledSubject ??= new();
        if (isAwaken)
            Apply(isOn);
        else
            Observable.EveryUpdate().Where(_ => isAwaken).Take(1).Subscribe(_ => Apply(isOn)).AddTo(this);
        return onToggledSubject;
    }

    protected override void OnCreated()
    {
        if (Toggle != null)
            Toggle.Changed += OnToggled;
        isAwaken = true;
    }

    void OnToggled(bool on)
    {
        Apply(on);
        onToggledSubject?.OnNext(on);
    }

    void Apply(bool on)
    {
        Toggle?.SetSilently(on);
        active?.SetActive(on);
    }
}
