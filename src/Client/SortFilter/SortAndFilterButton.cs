using Orvane.Manager;
using Orvane.Model;
using R3;

namespace Orvane.UI;

/// <summary>Opens a list's sort and filter dialog, and shows whether a filter is in use.</summary>
public sealed class SortAndFilterButton : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    public StandardButton button = null!;
    public Text label = null!;

    readonly SerialDisposable following = new();

    public static SortAndFilterButton Make()
    {
        var button = Buttons.Plain("ソート/フィルタ").Captioned(out var label);
        var made = button.GameObject.Add<SortAndFilterButton>().Named("SortAndFilterButton");
        (made.button, made.label) = (button, label);
        return made;
    }

    public void OnClick(Action callback) => button.OnClick(callback);

    /// <summary>Follows these settings in place of earlier ones.</summary>
    public void Initialize(SortAndFilterConfig config) =>
        following.Disposable = config
            .Watch(static one => one.IsApplyingFilter)
            .Subscribe(isApplying => label.Value = isApplying ? "使用中" : "ソート/フィルタ");

    /// <summary>Follows these settings, and lets the player change them in the dialog on a click.</summary>
    public void Serve(SortAndFilterConfig config, Action<SortAndFilterConfig> onChanged)
    {
        Initialize(config);
        OnClick(() =>
            dialogManager
                .OpenDialogAsObservable<SortFilterDialog, SortAndFilterConfig, SortAndFilterConfig?>(config)
                .WhereNotNull()
                .Subscribe(onChanged)
        );
    }

    protected override void OnDestroyed() => following.Dispose();
}
