using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using R3;

namespace Orvane.Title;

/// <summary>The screens' way to outside accounts: the menu links and unlinks them, the title restores a player with one.</summary>
public sealed class SocialAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    [Inject]
    Context container = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerAction playerAction = null!;

    /// <summary>Links or unlinks each service that the player chooses, until the selection is closed.</summary>
    public async Task Link()
    {
        try
        {
            while (await SelectService() is { } service && await FetchLinked() is { } linked)
                if (linked[service.ServiceType])
                    await service.Unlink();
                else if (await service.Link())
                    await SendLinkedNotification();
        }
        catch (OperationCanceledException)
        {
            // The title follows.
        }
    }

    /// <summary>Brings the player of an outside account to this device.</summary>
    /// <param name="callback">Runs once when the flow ends, whatever its outcome.</param>
    public async Task Restore(Action? callback)
    {
        try
        {
            if (await dialogManager.Ask<AccountRestoreWarningDialog, Unit, bool>(default) && await SelectService() is { } service)
                await service.Restore(MarkRestored);
        }
        catch (OperationCanceledException)
        {
            // The title follows.
        }
        finally
        {
            callback?.Invoke();
        }
    }

    /// <summary>The restored player has no tutorial; the next visit to the town finds out which features are open.</summary>
    void MarkRestored()
    {
        TutorialProgress.ForceFinish();
        Preferences.Player.SetBool(PlayerPrefsKey.PLAYER_INHERITATION, true);
        Preferences.Player.Flush();
        PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock = true;
        PlayerSetting.I.UnlockMigration.Save();
        // The title shows who plays. If that is refused, the next start finds out.
        playerAction.GetPlayer().IfRefusedStay();
    }

    /// <summary>Null when the player chooses none, or one that this game doesn't have.</summary>
    async Task<SocialService?> SelectService()
    {
        var type = await dialogManager.Ask<AccountLinkSelectDialog, Unit, SocialServiceType>(default);
        var service = GetHelper(type);
        if (service == null && type != SocialServiceType.None)
            ShowMessageDialog("エラー", "このサービスは利用できません。");
        return service;
    }

    /// <summary>Null when the request has not succeeded; the player has been told why.</summary>
    public async Task<LinkedResponse?> FetchLinked()
    {
        LinkedResponse? linked = null;
        await Send(new Network.Auth.LinkedRequest(), reply => linked = reply).IfRefusedShowError();
        return linked;
    }

    public Task SendLinkedNotification() => Connect(new Network.Player.LinkRequest()).Reply();

    public SocialService? GetHelper(SocialServiceType type)
    {
        SocialService? service = type switch
        {
            SocialServiceType.GameCenter => new GameCenter(),
            SocialServiceType.GooglePlay => new PlayGames(),
            SocialServiceType.Facebook => new Facebook(),
            _ => null,
        };
        if (service != null)
            container.Inject(service);
        return service;
    }

    public void ShowMessageDialog(string title, string message) =>
        dialogManager.OpenDialog<OKDialog, OKDialog.Argument>(
            new()
            {
                title = title,
                body = message,
                buttonLabel = "OK",
            }
        );
}
