using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Network;
using R3;
using Outcome = Orvane.Title.AccountLinkResultDialog.LinkResult;

namespace Orvane.Title;

/// <summary>Links, unlinks or restores with one outside service: the questions and messages are the same for all. One object serves one flow.</summary>
public abstract class SocialService
{
    public enum LinkResult
    {
        Success = 0,
        Duplicate = 1,
        Error = 2,
    }

    /// <summary>The outside account is linked to another player.</summary>
    public const int UserDuplicatedErrorCode = 4103;

    [Inject]
    NetworkManager networkManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public abstract SocialServiceType ServiceType { get; }
    public abstract string ServiceName { get; }

    /// <summary>Signs in to the outside service, and keeps the credential for the next request.</summary>
    protected abstract Task<bool> RequestLogin();
    protected abstract Task<LinkResult> RequestLink(bool overwrite);
    protected abstract Task<bool> RequestUnlink();
    protected abstract Task<bool> RequestRestore();

    public async Task<bool> Link()
    {
        if (!await dialogManager.Ask<AccountLinkSettingDialog, SocialServiceType, bool>(ServiceType) || !await Login())
            return false;
        var result = await RequestLink(overwrite: false);
        if (result == LinkResult.Duplicate)
        {
            if (!await dialogManager.Ask<AccountLinkOverwriteDialog, Unit, bool>(default))
                return false;
            result = await RequestLink(overwrite: true);
        }
        await (result == LinkResult.Success ? ShowLinkedDialog() : ShowLinkErrorDialog(null));
        return result == LinkResult.Success;
    }

    public async Task<bool> Unlink()
    {
        if (!await ShowUnlinkDialog())
            return false;
        bool isUnlinked = await RequestUnlink();
        // The error is awaited too: the selection that follows would cover it.
        await (isUnlinked ? ShowUnlinkedDialog() : ShowLinkErrorDialog(null));
        return isUnlinked;
    }

    /// <param name="onRestored">Runs as soon as the device belongs to the other player: the game may be closed before the result is read.</param>
    public async Task<bool> Restore(Action? onRestored = null)
    {
        if (!await Login())
            return false;
        bool isRestored = await RequestRestore();
        if (isRestored)
            onRestored?.Invoke();
        await (isRestored ? ShowLinkedDialog() : ShowLinkErrorDialog(null));
        return isRestored;
    }

    async Task<bool> Login()
    {
        if (await RequestLogin())
            return true;
        await ShowLinkErrorDialog(ServiceName + "アカウントへの\nログインに失敗しました。");
        return false;
    }

    public Task<bool> ShowUnlinkDialog() =>
        dialogManager.Ask<YesNoDialog, YesNoDialog.Argument, bool>(
            new()
            {
                title = "データ連携解除",
                body = ServiceName + "アカウントとの\n連携を解除します。\nよろしいですか？",
                yesButtonLabel = "解除",
                noButtonLabel = "キャンセル",
            }
        );

    public Task ShowLinkedDialog() => ShowResult(Outcome.Linked, null);

    public Task ShowUnlinkedDialog() => ShowResult(Outcome.Unlinked, null);

    public Task ShowLinkErrorDialog(string? overwriteMessage) => ShowResult(Outcome.Error, overwriteMessage);

    Task ShowResult(Outcome result, string? message) =>
        dialogManager.Ask<AccountLinkResultDialog, AccountLinkResultDialog.Argument, Unit>(new(result, ServiceName, message));

    protected async Task<LinkResult> SendLink(ApiRequest request)
    {
        Error? refusal = null;
        if (await networkManager.Connect(request).OnApplicationError(error => refusal = error).Reply() != null)
            return LinkResult.Success;
        return refusal?.Code == UserDuplicatedErrorCode ? LinkResult.Duplicate : LinkResult.Error;
    }

    protected async Task<bool> SendUnlink(ApiRequest request) => await networkManager.Connect(request).Reply() != null;

    protected async Task<bool> SendSignin(ApiRequest<SigninResponse> request)
    {
        // The old token is worthless if the server has moved the device.
        var reply = await networkManager.Connect(request).OnAborted(Authentication.ClearToken).Reply();
        if (reply == null)
            return false;
        // The server has moved the device even when its reply can't be read; the next request then signs in anew.
        (request.Reply(reply) ?? new SigninResponse { Token = "" }).SaveToDataStore();
        return true;
    }
}
