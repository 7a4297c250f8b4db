/*
 * Checks how received rewards are merged, which dialog presents them and how the first-clear
 * dialog reveals them, with the small world's tables installed and an empty view on the stage.
 * Tests open dialogs through the project's DialogManager, advance the stage until the expected one
 * is current, and close it directly or through its back action. The onSubmit callbacks raise the
 * submitted counter, which shows whether a dialog finished, and that it did so only once.
 */
using Engine.Tests;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Tests;
using Orvane.UI;

namespace Orvane.Tests.Ui.Rewards;

/// <summary>What the player receives, over the town.</summary>
public sealed class RewardTests : IDisposable
{
    const int POTION = 840001,
        PAID = RewardConstant.PAID_JEWEL_ID,
        FREE = RewardConstant.FREE_JEWEL_ID,
        MONEY = RewardConstant.AURUM_ID;

    readonly Stage stage = new();
    readonly Tables tables = SmallWorld.Tables();
    int submitted;

    public RewardTests()
    {
        Preferences.Player = new Preferences();
        Startup.Begin();
        tables.Install();
        EmptyView.Show(stage);
    }

    public void Dispose()
    {
        tables.Uninstall();
        stage.Dispose();
    }

    static DialogManager Dialogs => Context.Project.Resolve<DialogManager>();

    /// <summary>
    /// Waits until the current dialog is a T that takes touches, since a dialog that is still
    /// opening could ignore the next step. It therefore also proves that no other dialog lies on
    /// top.
    /// </summary>
    T Opened<T>()
        where T : DialogBase
    {
        stage.Until(() => Dialogs.CurrentDialog is T { TakesTouches: true });
        return (T)Dialogs.CurrentDialog!;
    }

    static Reward Potion(int quantity) => new(RewardType.StaminaPotion, POTION, quantity);

    [Fact]
    public void Equal_rewards_are_one_line_but_each_style_is_introduced()
    {
        // Potions of 3 and 2 become one line of 5 at the place of the first. The piece and the
        // style share an id but not a type, so they stay apart, and the two equal styles are kept
        // as two lines.
        var merged = ReceiveDialogSelector.SortingReceiveList([
            Potion(3),
            new(RewardType.StylePiece, SmallWorld.Drawn, 10),
            new(RewardType.Style, SmallWorld.Drawn, 1),
            Potion(2),
            new(RewardType.Style, SmallWorld.Drawn, 1),
        ]);
        Assert.Equal(
            [(POTION, 5), (SmallWorld.Drawn, 10), (SmallWorld.Drawn, 1), (SmallWorld.Drawn, 1)],
            merged.Select(reward => (reward.Id, reward.Quantity))
        );
    }

    [Theory]
    [InlineData("500 of money, 300 of money", 0, typeof(ReceiveResultSingleDialog), "")]
    [InlineData("500 of money", 2, typeof(ReceiveResultMultiDialog), "")]
    [InlineData("50 free, 10 paid, 500 of money", 0, typeof(ReceiveResultMultiJewelDialog), "60")]
    [InlineData("300 free", 0, typeof(ReceiveResultSingleDialog), "300")]
    public void The_dialog_fits_what_was_received(string received, int failed, Type expected, string jewels)
    {
        // The first word is the quantity and the last one the kind: "500 of money" gives 500 and
        // falls through to MONEY.
        var rewards = received
            .Split(", ")
            .Select(line => line.Split(' '))
            .Select(words => new Reward(
                RewardType.GeneralResource,
                words[^1] switch
                {
                    "free" => FREE,
                    "paid" => PAID,
                    _ => MONEY,
                },
                int.Parse(words[0])
            ));
        Context
            .Project.Resolve<ReceiveDialogSelector>()
            .OpenReceiveResultDialog(
                new()
                {
                    RewardList = [.. rewards],
                    FailedCount = failed,
                    onSubmit = () => submitted++,
                }
            );
        stage.Until(() => Dialogs.CurrentDialog is { TakesTouches: true });
        Assert.IsType(expected, Dialogs.CurrentDialog);
        // A dialog without a RewardJewel yields the empty string, which is what the rows with
        // money alone expect.
        Assert.Equal(jewels, Dialogs.CurrentDialog!.GetInChildren<RewardJewel>()?.jewelCount.Value ?? "");
        Dialogs.CurrentDialog.Close();
        stage.Advance(1);
        Assert.Equal(1, submitted);
    }

    [Fact]
    public void Things_drop_one_by_one_and_a_known_style_turns_into_pieces()
    {
        int known = SmallWorld.Starters[0];
        // The known style is both a reward and an entry in styles, and this is what makes its cell
        // change into pieces further down.
        Dialogs.OpenDialog<FirstClearDialog, FirstClearDialog.Argument>(
            new()
            {
                rewards = [Potion(3), new(RewardType.Style, known, 1)],
                styles = [new StyleDetail(known)],
                onSubmit = () => submitted++,
            }
        );
        stage.Until(() => Dialogs.CurrentDialog?.GetInChildren<LabeledThumbnailWithAnimation>() != null);
        var dialog = Dialogs.CurrentDialog!;
        // The argument true brings in inactive cells too; the second cell is still hidden at this
        // point and would otherwise be missing.
        var cells = dialog.AllInChildren<LabeledThumbnailWithAnimation>(true);
        Assert.Equal((true, false), (cells[0].GameObject.ActiveSelf, cells[1].GameObject.ActiveSelf));

        var presentation = Opened<StyleGetAnimationDialog>();
        // Going back from the presentation returns to the same dialog, where the cells stay locked
        // until the remaining animation has run.
        presentation.OnBack()!.Invoke();
        stage.Until(() => Dialogs.CurrentDialog == dialog);
        Assert.False(cells[0].Thumbnail!.Need<StandardButton>().Enabled);
        stage.Advance(2);
        Assert.True(cells[0].Thumbnail!.Need<StandardButton>().Enabled);
        // The style's cell now shows its changed thumbnail, 20 pieces, in place of the first one.
        Assert.Equal("x20", ((ItemThumbnail)cells[1].ChangedThumbnail!).count!.Value);
        Assert.Equal((false, true), (cells[1].thumbnailRect.GameObject.ActiveSelf, cells[1].changedThumbnailRect.GameObject.ActiveSelf));

        stage.Tap(cells[0].Thumbnail!);
        Opened<ItemDetailDialog>().Close();
        stage.Until(() => Dialogs.CurrentDialog == dialog);

        dialog.OnBack()!.Invoke();
        stage.Advance(1);
        Assert.Equal(1, submitted);
    }

    /// <summary>
    /// The second reward is either the known style again or one that is absent from styles. The
    /// same two back steps submit in the first case, but must leave the dialog unsubmitted in the
    /// second.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_who_is_new_keeps_the_dialog_open(bool isNew)
    {
        int known = SmallWorld.Starters[0];
        Dialogs.OpenDialog<FirstClearDialog, FirstClearDialog.Argument>(
            new()
            {
                rewards = [new(RewardType.Style, known, 1), new(RewardType.Style, isNew ? SmallWorld.Drawn : known, 1)],
                styles = [new StyleDetail(known)],
                onSubmit = () => submitted++,
            }
        );
        Opened<StyleGetAnimationDialog>().OnBack()!.Invoke();
        Opened<FirstClearDialog>().OnBack()!.Invoke();
        stage.Advance(1);
        Assert.Equal(isNew ? 0 : 1, submitted);
    }

    [Fact]
    public void A_dialog_that_is_closing_presents_no_more_styles()
    {
        Dialogs.OpenDialog<FirstClearDialog, FirstClearDialog.Argument>(
            new() { rewards = [new(RewardType.Style, SmallWorld.Drawn, 1)], styles = [] }
        );
        // Waits for the start only, not for touches as Opened does, so that Close comes before the
        // presentation.
        stage.Until(() => Dialogs.CurrentDialog is FirstClearDialog { HasStarted: true });
        // The presentation is due within the close animation.
        Dialogs.CurrentDialog!.Close();
        stage.Advance(1);
        // A presentation opened during the close would now be the current dialog.
        Assert.Null(Dialogs.CurrentDialog);
    }

    [Fact]
    public void A_hold_that_is_both_long_press_and_click_opens_one_detail()
    {
        Dialogs.OpenDialog<FirstClearDialog, FirstClearDialog.Argument>(new() { rewards = [Potion(3)], styles = [] });
        var dialog = Opened<FirstClearDialog>();
        stage.Advance(1);
        // A press of 0.7 s counts as a long press and as a click. If both opened a detail, the
        // second would still be current after the first is closed.
        stage.Tap(dialog.GetInChildren<ItemThumbnail>()!, seconds: 0.7f);
        Opened<ItemDetailDialog>().Close();
        stage.Advance(1);
        Assert.Same(dialog, Dialogs.CurrentDialog);
    }

    [Fact]
    public void A_row_shows_one_weapon_of_each_picture()
    {
        // Weapons 1 and 3 share picture 5, so three weapons give two cells and the potion is the
        // third, at index 2.
        tables.Of<Weapon>().SetObjectArray([new() { id = 1, illust = 5 }, new() { id = 2, illust = 6 }, new() { id = 3, illust = 5 }]);
        var row = GameObject.Instantiate(RewardItems.Build(600, showItemCount: false), Scenes.Find<EmptyView>()!.GameObject);
        var shown = row.Initialize([
            new Reward(RewardType.Weapon, 1, 1),
            new(RewardType.Weapon, 2, 1),
            new(RewardType.Weapon, 3, 1),
            Potion(5),
        ]);
        Assert.Equal(3, shown.Count);
        Assert.False(((ItemThumbnail)shown[2]).count!.GameObject.ActiveSelf);
        // Clear must empty the very list that Initialize returned, since the assertion reads that
        // one.
        row.Clear();
        Assert.Empty(shown);
    }
}
