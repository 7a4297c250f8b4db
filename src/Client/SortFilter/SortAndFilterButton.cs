using Orvane.Manager;
using Orvane.Model;
using R3;

namespace Orvane.UI;

/// <summary>Stands beside a list, leads to its sort and filter dialog, and tells whether a filter is in use.</summary>
public sealed class SortAndFilterButton : Component
{
    public StandardButton button = null!;
    public Text label = null!;

    readonly SerialDisposable following = new();

    public static SortAndFilterButton Make()
    {
        var button = Buttons.Plain("ソート/フィルタ").Captioned(out var label).Sized(230, 72);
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

    /// <summary>Opens the dialog on a click, and shows the grid as the player wants it.</summary>
    public void Serve<T>(SortedGrid<T> grid, DialogManager dialogManager)
        where T : ListEntry, IListEntry<T>
    {
        Initialize(grid.Config!);
        OnClick(() =>
            dialogManager
                .OpenDialogAsObservable<SortFilterDialog, SortAndFilterConfig, SortAndFilterConfig?>(grid.Config!)
                .Subscribe(config =>
                {
                    if (config != null)
                        grid.Apply(config);
                })
        );
    }

    protected override void OnDestroyed() => following.Dispose();
}
