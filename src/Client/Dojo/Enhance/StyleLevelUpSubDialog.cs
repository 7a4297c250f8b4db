using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>What new levels have unlocked, one card a tap: bonuses, abilities, upgraded abilities, and last the master level.</summary>
[DialogManifest("Dojo/StyleLevelUpSubDialog")]
public sealed class StyleLevelUpSubDialog : DialogBase<StyleLevelUpSubDialog, StyleLevelUpSubDialog.Argument, bool>
{
    public sealed class Argument
    {
        public int StyleId,
            BeforeMasterLevelExp,
            AfterMasterLevelExp;
        public List<int> StatusBonusIds = [],
            AbilityGetIds = [];
        public List<(int Before, int After)> AbilityGradeUpIds = [];
    }

    public StyleStatusBonusPart styleStatusBonusPart = null!;
    public AbilityGetPart abilityGetPart = null!;
    public AbilityGradeUpPart abilityGradeUpPart = null!;
    public MasterLevelPart masterLevelPart = null!;

    readonly Queue<(LevelUpCard Card, Action Set)> cards = [];

    public override bool ClosableOnBackgroundTouch => true;

    public override Action? OnBack() => DisplayPart;

    [Template]
    static GameObject Build() =>
        Frame.FullDialog<StyleLevelUpSubDialog>(d =>
            [
                d.styleStatusBonusPart = StyleStatusBonusPart.Build(),
                d.abilityGetPart = AbilityGetPart.Build(),
                d.abilityGradeUpPart = AbilityGradeUpPart.Build(),
                d.masterLevelPart = MasterLevelPart.Build(),
                Stagecraft.TapHint().Moved(0, -330),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        EarlyTouch.Lost = FollowingTaps.One;
        HideCards();
        cards.Clear();
        var bonuses = argument.StatusBonusIds.ToLookup(id =>
            StyleBonusContainer.Get(id)?.style_bonus_type == StyleBonusType.MasterLevelExp
        );
        foreach (int id in bonuses[false])
            cards.Enqueue((styleStatusBonusPart, () => styleStatusBonusPart.Set(id)));
        foreach (int id in argument.AbilityGetIds)
            cards.Enqueue((abilityGetPart, () => abilityGetPart.Set(id)));
        foreach (var (before, after) in argument.AbilityGradeUpIds)
            cards.Enqueue((abilityGradeUpPart, () => abilityGradeUpPart.Set(before, after)));
        if (bonuses.Contains(true) && argument.AfterMasterLevelExp != argument.BeforeMasterLevelExp)
            cards.Enqueue(
                (masterLevelPart, () => masterLevelPart.Set(argument.StyleId, argument.BeforeMasterLevelExp, argument.AfterMasterLevelExp))
            );
    }

    protected override void DialogStart()
    {
        if (cards.Count > 0)
            DisplayPart();
    }

    /// <summary>Shows the next card, once the gauge of this one is full; closes after the last.</summary>
    void DisplayPart()
    {
        if (!HasStarted || masterLevelPart.Fill())
            return;
        HideCards();
        if (!cards.TryDequeue(out var next))
        {
            Close();
            return;
        }
        MediaManager.I.PlaySE("se_enhancement_bonus");
        next.Card.Appear(true);
        next.Set();
    }

    void HideCards()
    {
        foreach (var card in AllInChildren<LevelUpCard>(true))
            card.Appear(false);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        var bonuses = StyleBonusContainer.Array;
        var abilities = AbilityContainer.Array;
        callback(
            new()
            {
                StyleId = StyleContainer.Array[0].id,
                StatusBonusIds =
                [
                    bonuses.First(row => row.style_bonus_type < StyleBonusType.AbilityRelease1).id,
                    bonuses.First(row => row.style_bonus_type == StyleBonusType.MasterLevelExp).id,
                ],
                AbilityGetIds = [abilities[0].id],
                AbilityGradeUpIds = [(abilities[0].id, abilities[1].id)],
                AfterMasterLevelExp = MasterLevelExpTableContainer.Get(2)!.exp + 1,
            }
        );
    }
}
