/*
 * Shows the rewards of a first clear, with jewels summed into one amount and everything else as
 * lines. DialogPrepare splits the rewards with ReceiveDialogSelector.IsJewel, and Lines compares
 * the styles among them with those owned before. The results go to the inherited Prepare, and
 * after a story the changed player lists are reloaded last.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>What the first clear of a quest, or the end of a story, has brought.</summary>
[DialogManifest("Quest/FirstClearDialog")]
public sealed class FirstClearDialog : RewardDialog<FirstClearDialog, FirstClearDialog.Argument>
{
    public sealed class Argument
    {
        public Action? onSubmit;
        public List<Reward>? rewards;

        /// <summary>The styles owned before the rewards. Defaults to the current list.</summary>
        public List<StyleDetail>? styles;

        /// <summary>Opened at the end of a story: the dialog reloads the lists that the rewards changed.</summary>
        public bool isDrama;

        /// <summary>They came before, and the player's jewels don't rise now.</summary>
        public bool isPaid;
    }

    public Text paidText = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<FirstClearDialog>(
            "初回クリア報酬",
            d => [d.paidText = Label.Of(Theme.Body, "読みかけのときに、お渡し済みです").Centered(), .. Parts(d)],
            animation: DialogMotions.FirstReward,
            foot: 300
        );

    protected override bool AwaitsPause => true;

    protected override void DialogPrepare(Argument argument)
    {
        paidText.GameObject.SetActive(argument.isPaid);
        // Missing rewards count as none: the dialog then opens without a jewel amount and without
        // lines.
        var rewards = argument.rewards ?? [];
        var jewels = rewards.FindAll(ReceiveDialogSelector.IsJewel);
        // Null rather than 0 tells Prepare that there are no jewels at all.
        Prepare(
            jewels.Count > 0 ? jewels.Sum(reward => reward.Quantity) : null,
            Lines(rewards.FindAll(reward => !ReceiveDialogSelector.IsJewel(reward)), argument.styles ?? playerDataStore.StyleList),
            argument.onSubmit
        );
        // Has to follow Lines, which may read the current StyleList. If the lists were reloaded
        // first, a style just won could count as owned and be shown as pieces.
        if (argument.isDrama)
            playerDataAction.UpdateListsOf(rewards.Select(reward => (RewardType)reward.Type));
        MediaManager.I.PlaySE("se_acquisition_start");
    }

    /// <summary>A style that the player has already, or gets twice, turns into pieces.</summary>
    static List<IAcquireReward> Lines(List<Reward> rewards, List<StyleDetail> owned)
    {
        // The set grows while the lines are made, because Add returns false for an id that it
        // already holds. If style 7 is not owned and comes twice, the first line gets 0 pieces and
        // the second the converted number. The rewards must therefore be gone through once and in
        // order.
        var known = owned.Select(style => style.StyleId).ToHashSet();
        return
        [
            .. rewards.Select(reward => new AcquireReward(
                reward,
                reward.Type != (int)RewardType.Style
                    ? null
                    : new StyleReward
                    {
                        StyleId = reward.Id,
                        AdditionalStylePieceQuantity = known.Add(reward.Id) ? 0 : JudgeStylePieceNumber(reward.Id),
                    }
            )),
        ];
    }

    /// <summary>
    /// The number depends on the style's rarity, which is null when the master table lacks the id.
    /// </summary>
    static int JudgeStylePieceNumber(int id) => StyleConstant.ConvertedPieces(StyleContainer.Get(id)?.rarity);

    /// <summary>
    /// Covers three cases at once: a jewel amount, ordinary lines, and a style that is listed as
    /// owned and so turns into pieces.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                rewards =
                [
                    new()
                    {
                        Type = (int)RewardType.GeneralResource,
                        Id = RewardConstant.FREE_JEWEL_ID,
                        Quantity = 300,
                    },
                    .. Home.RewardSample.All,
                    new()
                    {
                        Type = (int)RewardType.Style,
                        Id = StyleContainer.Array[0].id,
                        Quantity = 1,
                    },
                ],
                styles = [new StyleDetail(StyleContainer.Array[0].id)],
            }
        );
}
