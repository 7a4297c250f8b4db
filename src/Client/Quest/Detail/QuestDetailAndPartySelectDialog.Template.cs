/*
 * Lays out the quest dialog and hands its parts to the fields that the dialog's logic fills later.
 * Build stacks three blocks: the quest's boss and rewards, the party with its pages, and the
 * buttons. The boss panel and both reward sections are kept as parents, so that each can be hidden
 * when a quest has nothing for it. Reward rows get their final height only after they are filled,
 * through FitRow.
 */
using Orvane.UI;

namespace Orvane.Quest;

partial class QuestDetailAndPartySelectDialog
{
    /// <summary>
    /// INNER is what the window leaves between its side margins, and REWARD_ROW what a section
    /// leaves of that. Both follow WIDTH, so a change of it carries through to the pages and the
    /// rewards.
    /// </summary>
    const float WIDTH = 690,
        INNER = WIDTH - 2 * Theme.Inside,
        REWARD_ROW = INNER - 2 * Theme.WideGap,
        REWARD_SCALE = 0.66f,
        // The window is about 880 high, and 1,000 with a boss: neither stands far from the middle.
        FOOT = 470;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<QuestDetailAndPartySelectDialog>(
            "クエスト",
            d =>
            {
                var buttons = Buttons.YesNo(out d.questStartButton, out d.cancelButton, "出撃", "戻る");
                // The button itself is silent because QuestStart chooses the sound by what the tap
                // leads to.
                d.questStartButton.buttonSEName = "";
                var quest = Stack.Column(
                    Theme.Gap,
                    d.bossParent = Boss(d).GameObject,
                    d.dropItemsParent = Section.Of("ドロップ", RewardRow(out d.dropItems, showItemCount: false)).GameObject,
                    d.firstRewardParent = Section.Of("初回報酬", RewardRow(out d.firstRewards, showItemCount: true)).GameObject
                );
                // Has to be set before Party runs below, which puts this same object into its
                // column.
                d.scrollRect = QuestPartySelectDialogScrollRect.Build(INNER);
                return [quest, Party(d), buttons];
            },
            WIDTH,
            titled: (d, label) => d.questName = label,
            foot: FOOT
        );

    static Image Boss(QuestDetailAndPartySelectDialog d)
    {
        d.bossIconImage = GameObject.Ui("Icon").Add<Image>().Sized(88, 88);
        var tag = Skin.Tag.Make(Label.Of(Theme.Small, "BOSS").Centered().Filling()).Tinted(Theme.Crimson).Sized(72, 28);
        var words = Stack.Column(
            0,
            Stack.Across(Theme.Gap, tag, d.bossSpeciesText = Label.Of(Theme.Small with { Color = Theme.CreamFaded }).Wide(280)).High(30),
            d.bossNameText = Label.Of(Theme.Title with { Size = TextSize.Heading })
        );
        var row = Stack.Across(Theme.WideGap, d.bossIconImage, words.Growing(), d.bossInfoButton = Buttons.Round(Skin.Information));
        return Skin.DarkPanel.Make(row.Filling(18, 0, 18)).High(108);
    }

    static RectTransform RewardRow(out RewardItems items, bool showItemCount) =>
        Stack.Free("Rewards", items = RewardItems.Build(REWARD_ROW, showItemCount).At(Pin.Left));

    /// <summary>
    /// Must run after the items are initialized, since FitInto measures them. The parent is the
    /// free stack from RewardRow, which takes over the height that FitInto returns.
    /// </summary>
    static void FitRow(RewardItems items) => items.Transform.Parent!.High(items.FitInto(REWARD_ROW, REWARD_SCALE));

    /// <summary>
    /// A pale veil over the whole thumbnail with a check in its corner. It is untouchable, so that
    /// taps still reach the thumbnail below.
    /// </summary>
    static Image ObtainedMark() =>
        Skin
            .Tag.Make(Skin.Check.Make().Sized(72, 72).At(Pin.TopRight, -14, -14))
            .Tinted(Theme.Cream.WithAlpha(0.4f))
            .Filling()
            .Untouchable()
            .Named("Obtained");

    /// <summary>The line below the header keeps its place while it is empty: another party may need it.</summary>
    static UiPart Party(QuestDetailAndPartySelectDialog d)
    {
        d.weakPartyText = Label.Of(Theme.Small with { Color = Theme.Loss }, "", TextAlignment.MiddleRight).High(28);
        return Stack.Column(Theme.NarrowGap, PartyHeader(d), d.weakPartyText, d.scrollRect);
    }

    static RowLayout PartyHeader(QuestDetailAndPartySelectDialog d)
    {
        d.partyNo = Label.Of(Theme.OnDark).Centered().Filling();
        return Stack.Row(
            Theme.Gap,
            Skin.Tag.Make(d.partyNo).Tinted(Theme.Teal).Sized(56, 38),
            d.partyName = Label.Heading().Typed().Growing(),
            Label.Remark("総合力").Wide(68),
            d.combatCapabilityText = Label.Heading().Fitted()
        );
    }
}
