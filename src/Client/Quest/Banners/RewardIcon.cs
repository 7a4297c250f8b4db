/*
 * Shows one reward of a banner as a thumbnail beneath two overlays, a check mark and a bonus star.
 * Build lays out the place with both overlays inactive. SetInfo then adds the picture, and
 * SetActiveCheckMark and SetActiveBonusRate switch the overlays independently of it.
 */
using System.Numerics;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>One reward on a banner, with a check mark once it was received and the factor of a bonus.</summary>
public sealed class RewardIcon : Component
{
    const float FORMATION_SCALE = 0.42f;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    [Inject]
    QuestSelectRewardThumbnailFactory rewardFactory = null!;

    [Inject]
    FormationThumbnailFactory formationFactory = null!;

    public GameObject checkMark = null!,
        bonus = null!;
    public RichTextFormat bonusRateText = null!;

    internal static RewardIcon Build()
    {
        var icon = Stack.Free("Reward").Sized(54, 54).GameObject.Add<RewardIcon>();
        icon.bonusRateText = Label.Of(Theme.OnPicture with { Size = TextSize.Tiny }).Centered().Filling().Formatted("×{0}");
        var star = QuestSkin.BonusStar.Make(icon.bonusRateText).At(Pin.Center, 22, -16);
        star.Looping(new Clip("Beat").Scale("", (0, 0.85f), (0.45f, 1, Ease.InOutSine), (0.9f, 0.85f, Ease.InOutSine)));
        return icon.With(
            icon.checkMark = Skin.Check.Make().Sized(34, 34).At(Pin.BottomRight, -10, -6).Inactive(),
            icon.bonus = star.Inactive()
        );
    }

    public void SetInfo(int itemId, int type, int quantity)
    {
        // Without a thumbnail there is nothing to disable or reorder, so the place stays as it
        // was.
        if (SetThumbnail((RewardType)type, itemId, quantity) is not { } thumbnail)
            return;
        thumbnail.EnableButton(false);
        // Later siblings are drawn on top, so the picture has to come first or it would cover the
        // check mark and the star.
        thumbnail.Transform.SetAsFirstSibling();
    }

    ThumbnailBase? SetThumbnail(RewardType type, int id, int quantity)
    {
        if (type != RewardType.Formation)
        {
            rewardFactory.Initialize(Thumbnails.I.QuestSelectRewardThumbnail);
            return rewardFactory.Create(commonItemHelper.ConvertFromRewardType(type, id, quantity), this);
        }
        formationFactory.Initialize(Thumbnails.I.FormationThumbnail128x128);
        var thumbnail = formationFactory.CreateWithMasterData(FormationContainer.Get(id), this);
        // The formation picture is larger than the place: 128 times 0.42 is 53.76, just inside the
        // 54 of Build.
        thumbnail?.Transform.LocalScale = new Vector3(FORMATION_SCALE, FORMATION_SCALE, 1);
        return thumbnail;
    }

    public void SetActiveCheckMark(bool isCheck) => checkMark.SetActive(isCheck);

    /// <returns>Whether the reward has a bonus. Its factor is shown rounded up.</returns>
    public bool SetActiveBonusRate(int itemId, IQuest quest, List<int> campaignEffectId)
    {
        int rate = quest.BonusRate(itemId, campaignEffectId);
        bonus.SetActive(rate > 0);
        // The rate counts hundredths: 150 gives 1.5 and is shown as ×2, while 100 stays ×1. A rate
        // of 0 also sets the text, but its star is hidden.
        bonusRateText.SetStrings(Math.Ceiling(rate / 100.0).ToString());
        return rate > 0;
    }

    public void UnSet()
    {
        // Hides the overlays only; the thumbnail is left in place.
        checkMark.SetActive(false);
        bonus.SetActive(false);
    }
}
