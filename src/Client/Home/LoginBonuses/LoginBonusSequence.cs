using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Title;
using Orvane.UI;

namespace Orvane.Home;

using LoginBonus = Model.Api.LoginBonus;

/// <summary>What the first visit of a day shows: each login bonus, then the notices when they tell something new.</summary>
public sealed class LoginBonusSequence(
    DialogManager dialogManager,
    PlayerDataAction playerDataAction,
    ReceiveDialogSelector receiveDialogSelector,
    NotifyAction notifyAction,
    InformationAction informationAction
)
{
    public IEnumerator Play(HomeResult home)
    {
        // The day may have begun in front of the gachas, and its free draw may be used already.
        notifyAction.SetPlayerDailyGachaState(
            home.Gachas.SelectMany(gacha => gacha.GachaButtons ?? [])
                .Any(button => button is { GachaButton.RequiredQuantity: 0, PlayerGachaDailyReset.AlreadyDrawn: true })
        );
        using var backdrop = dialogManager.KeepBackdrop();
        foreach (var (i, bonus) in home.LoginBonus.Index())
        {
            yield return OpenLoginBonus(bonus);
            PlayerSetting.I.UnseenBonuses.Keep(home.LoginBonus.Skip(i + 1), home.HasNews);
            dialogManager.DeleteAll();
            yield return null;
        }
        if (!home.HasNews)
            yield break;
        var notices = informationAction.OpenInformationDialog(WebAssetDialog.PageType.Information);
        yield return Wait.Until(() => notices.IsDone);
    }

    /// <summary>Whom a draw has brought that was cut off before its results.</summary>
    public IEnumerator ShowUnseenDraw()
    {
        var unseen = PlayerSetting.I.UnseenDraw;
        if (playerDataAction.AskForLostDraw() is { } asked)
            yield return Wait.Until(() => asked.IsCompleted);
        if (unseen.Result() is { } draw)
        {
            bool isSeen = false;
            receiveDialogSelector.OpenReceiveResultDialog(
                new()
                {
                    RewardList = [.. draw.Styles.Select(style => new Reward((int)RewardType.Style, style.StyleId, 1)), .. draw.Items],
                    StyleRewardList = draw.Styles,
                    isDraw = true,
                    onSubmit = () => isSeen = true,
                }
            );
            yield return Wait.Until(() => isSeen);
            unseen.End();
        }
    }

    IEnumerator OpenLoginBonus(LoginBonus bonus)
    {
        if (DialogOf(bonus) is not { } type)
            yield break;
        bool isClosed = false;
        var argument = new LoginBonusDialogBase.Argument(bonus.LoginBonusId, bonus.DaysCount, bonus.TotalDaysCount ?? 0, bonus.EndAt, () =>
            isClosed = true
        )
        {
            GivenAt = TimeUtil.FromUnixTime(bonus.GivenAt),
            Styles = bonus.StyleRewards,
            IsSentToPresentBox = bonus.SendToPresentBox,
        };
        var dialog = dialogManager.OpenDialog(new DialogInfo<LoginBonusDialogBase.Argument>(type, argument));
        yield return Wait.Until(() => isClosed || !dialog.IsAlive());
    }

    /// <summary>Null for a bonus that the master data doesn't know.</summary>
    public static Type? DialogOf(LoginBonus bonus) =>
        LoginBonusContainer.Get(bonus.LoginBonusId)?.login_bonus_type switch
        {
            LoginBonusType.Total => typeof(LoginBonusTotalDialog),
            LoginBonusType.Event or LoginBonusType.Regular or LoginBonusType.Comeback or LoginBonusType.Premium => typeof(LoginBonusDialog),
            _ => null,
        };
}
