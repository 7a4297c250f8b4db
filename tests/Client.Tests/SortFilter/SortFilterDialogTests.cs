/*
 * Plays the sort and filter dialog on a stage as a player would, by taps and the back action, and
 * checks what it stores, answers and offers. The constructor starts the client with a small set of
 * master data and waits for the title, over which Open then shows the dialog. Answers of the
 * dialogs gather in one list. The sort order is edited apart from the caller's config, while the
 * filter is edited in it directly.
 */
using Engine.Tests;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.SortFilter;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Tests.SortFilter;

using Target = SortAndFilterConfig.Target;

public sealed class SortFilterDialogTests : IDisposable
{
    readonly Stage stage = new();
    readonly Tables tables = new();
    /// <summary>
    /// One entry for each dialog that has ended; null stands for one that was left without
    /// confirming.
    /// </summary>
    readonly List<SortAndFilterConfig?> answers = [];

    public SortFilterDialogTests()
    {
        Preferences.Player = new();
        // Only Sea is marked as open, so it is the one series that the filter may offer; Snow is
        // there to be left out.
        tables
            .Of<ReleasedSeries>()
            .SetObjectArray([
                new ReleasedSeries
                {
                    id = 1,
                    series = Series.Sea,
                    open = 1,
                },
                new ReleasedSeries { id = 2, series = Series.Snow },
            ]);
        Startup.Begin();
        tables.Install();
        stage.Until(() => Context.Project.Resolve<ViewManager>().StartedView is TitleTopView);
    }

    public void Dispose()
    {
        tables.Uninstall();
        stage.Dispose();
    }

    static DialogManager Dialogs => Context.Project.Resolve<DialogManager>();

    /// <summary>
    /// Subscribes before the first frame runs, so no answer is missed, and returns only when the
    /// dialog takes touches, so that callers can tap at once.
    /// </summary>
    SortFilterDialog Open(SortAndFilterConfig config)
    {
        Dialogs.OpenDialogAsObservable<SortFilterDialog, SortAndFilterConfig, SortAndFilterConfig?>(config).Subscribe(answers.Add);
        stage.Until(() => Dialogs.CurrentDialog is SortFilterDialog { TakesTouches: true });
        return (SortFilterDialog)Dialogs.CurrentDialog!;
    }

    /// <summary>
    /// Groups and choices are found by the names of their objects, which are the Japanese captions,
    /// so a changed caption breaks these tests.
    /// </summary>
    void Tap(ChoicePanel panel, string group, string choice) =>
        stage.Tap(panel.GameObject.Find(group)!.Find(choice)!.Need<StandardButton>());

    /// <summary>
    /// Joins the names of the groups in their order on the panel, without the dividers; a panel
    /// without groups gives an empty string.
    /// </summary>
    static string Groups(ChoicePanel panel) =>
        string.Join(" ", panel.scrollRect.Content!.Children.Select(child => child.GameObject.Name).Where(name => name != "Divider"));

    [Fact]
    public void What_was_confirmed_is_stored_and_answered()
    {
        var config = SortAndFilterConfig.Load("p", Target.Weapon);
        var dialog = Open(config);
        Tap(dialog.sort, "基礎情報", "レベル");
        stage.Tap(dialog.sortOrder.GameObject.Find("昇順")!.Need<StandardButton>());
        stage.Tap(dialog.okButton);
        // Gives the dialog time to close, since the answer is read right after.
        stage.Advance(0.5f);
        var answer = Assert.Single(answers)!;
        Assert.Equal((SortConfig.Element.Level, true), (answer.SortConfig.SortElement, answer.SortConfig.IsAscending));
        // The caller's config still sorts by Rarity; the new order is found only in the answer and
        // in the store.
        Assert.Equal(SortConfig.Element.Rarity, config.SortConfig.SortElement);
        Assert.Equal(SortConfig.Element.Level, SortAndFilterConfig.Load("p", Target.Weapon).SortConfig.SortElement);
    }

    [Fact]
    public void Another_way_out_answers_nothing_but_the_filter_is_shared()
    {
        var config = SortAndFilterConfig.Load("p", Target.Character);
        // This button stands outside the dialog and holds the same config, so its label shows
        // whether the shared filter is in use.
        var button = stage.Show(SortAndFilterButton.Make());
        button.Initialize(config);
        var dialog = Open(config);
        // The second tab leads to the filter panel.
        dialog.GameObject.AllInChildren<Tab>(true)[1].SetOn(true);
        stage.Frames(2);
        Assert.Equal(
            ["逆さまの海"],
            dialog.filter.GameObject.Find("シリーズ")!.AllInChildren<ChoiceButton>().Select(choice => choice.label.Value)
        );
        Tap(dialog.filter, "性別", "女");
        // The choice is in the caller's config already, before anything is confirmed.
        Assert.True(config.FilterConfig.ContainsElement(FilterConfig.Gender.Female));
        stage.Frames(2);
        Assert.Equal("使用中", button.label.Value);
        // A second tap on the same choice takes it back.
        Tap(dialog.filter, "性別", "女");
        stage.Frames(2);
        Assert.Equal("ソート/フィルタ", button.label.Value);
        BackActionManager.I.Back();
        stage.Advance(0.5f);
        Assert.Equal([null], answers);
    }

    [Fact]
    public void Each_kind_of_list_has_its_own_choices()
    {
        foreach (
            var (target, sort, filter) in new[]
            {
                (Target.Armor, "基礎情報 能力影響 属性耐性 状態異常耐性", "レアリティ 能力影響 属性耐性 状態異常耐性 強化素材"),
                (Target.PresentBox, "基本情報", "アイテムの種類"),
                (Target.Item, "", ""),
            }
        )
        {
            var dialog = Open(SortAndFilterConfig.Load("p", target));
            Assert.Equal((sort, filter), (Groups(dialog.sort), Groups(dialog.filter)));
            BackActionManager.I.Back();
            // Open accepts any dialog of this type that takes touches, so the old one has to be
            // gone before the next round.
            stage.Advance(0.5f);
        }
    }
}
