/*
 * Decides whether to ask the player for a rating, shows the question and stores the answer as JSON
 * under a preferences key. Remind reads the version once, lets CheckRemind weigh it against the
 * client configuration and the stored state, and opens the dialog. The dialog only turns its four
 * buttons into Result values. Follow then saves the answer with that same version and opens the
 * review page or the inquiry dialog where one was chosen.
 */
using System.Text.Json.Serialization;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Title;
using Orvane.UI;
using R3;
using Result = Orvane.Gacha.GachaAfterReviewDialog.Result;

namespace Orvane.Gacha;

/// <summary>Asks a lucky player to rate the game, until there is an answer for this version.</summary>
public sealed partial class ReviewManager
{
    /// <summary>
    /// IsReviewed counts for every version, IsReminded only for the stored one. After a reminder
    /// without a review in "2.3", the question stays away in "2.3" and returns in "2.4".
    /// </summary>
    public sealed record ReviewedState(bool IsReminded = false, bool IsReviewed = false, string? Version = null);

    [JsonSerializable(typeof(ReviewedState))]
    sealed partial class Json : JsonSerializerContext;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    InformationAction informationAction = null!;

    public ReviewedState State
    {
        // Storage is read on each access. When nothing is stored the defaults apply, so a new
        // player counts as neither reminded nor reviewed.
        get => LocalJson.Read(PlayerPrefsKey.REVIEWED_STATE, Json.Default.ReviewedState) ?? new();
        set => LocalJson.Write(PlayerPrefsKey.REVIEWED_STATE, value, Json.Default.ReviewedState);
    }

    /// <summary>The application's major and minor version.</summary>
    public string GetVersion() => string.Join('.', Morrowen.DeviceInfo.GetVersion().Split('.').Take(2));

    /// <summary>
    /// Only a first configuration entry that forbids the question blocks it; a missing or empty
    /// array lets it through. Versions are compared as text for equality, so any different version,
    /// even a lower one, allows a new question.
    /// </summary>
    public bool CheckRemind(string version) =>
        ClientConfigContainer.Array is not [{ allow_recommend_review: false }, ..]
        && State is { IsReviewed: false } state
        && (!state.IsReminded || state.Version != version);

    /// <summary>
    /// Replaces the whole state. Once reviewed is saved as true, CheckRemind refuses for all later
    /// versions.
    /// </summary>
    public void SaveReminded(bool reviewed, string version) => State = new(IsReminded: true, reviewed, version);

    public void Remind()
    {
        string version = GetVersion();
        if (CheckRemind(version))
            dialogManager
                .OpenDialogAsObservable<GachaAfterReviewDialog, Unit, Result>(default)
                .Subscribe(answer => Follow(answer, version));
    }

    void Follow(Result answer, string version)
    {
        // Nothing is saved here, so the next call of Remind may ask again in the same version.
        if (answer == Result.RemindAfter)
            return;
        // Saved before any page opens, so the answer counts whatever the player does there.
        // NeverReview and Inquiry are both stored as reminded but not reviewed, which keeps the
        // question away until the version changes.
        SaveReminded(answer == Result.Review, version);
        // The follow-up opens one frame later, not inside the callback that delivers the answer of
        // the closing dialog.
        if (answer == Result.Review)
            Observable.NextFrame().Subscribe(_ => informationAction.OpenInformationDialog(WebAssetDialog.PageType.Review));
        else if (answer == Result.Inquiry)
            Observable.NextFrame().Subscribe(_ => informationAction.OpenInquiryDialog(0));
    }
}

/// <summary>The question itself. The back key puts it off.</summary>
[DialogManifest("Gacha/GachaAfterReviewDialog")]
public sealed class GachaAfterReviewDialog : DialogBase<GachaAfterReviewDialog, Unit, Result>
{
    public enum Result
    {
        /// <summary>
        /// As the value 0 this is also default(Result), so a default answer counts as putting the
        /// question off.
        /// </summary>
        RemindAfter = 0,
        Review = 1,
        NeverReview = 2,
        Inquiry = 3,
    }

    public StandardButton reviewButton = null!,
        remindAfterButton = null!,
        neverReviewButton = null!,
        inquiryButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<GachaAfterReviewDialog>("レビューのお願い", d =>
            [
                Stack.Row(Theme.Gap, [.. Enumerable.Range(0, 5).Select(_ => (UiPart)Skin.Star.Make())]),
                Label.Body("SSスタイルの獲得、おめでとうございます！\nよろしければ、ご感想をお聞かせください。"),
                Stack.Column(
                    Theme.Gap,
                    d.reviewButton = Buttons.Main("レビューする"),
                    d.inquiryButton = Buttons.Plain("ご意見・お問い合わせ"),
                    Stack.Shared(
                        Theme.Gap,
                        d.neverReviewButton = Buttons.Plain("レビューしない"),
                        d.remindAfterButton = Buttons.Plain("あとで")
                    )
                ),
            ]
        );

    protected override void DialogStart()
    {
        reviewButton.OnClick(() => Close(Result.Review));
        remindAfterButton.OnClick(() => Close(Result.RemindAfter));
        neverReviewButton.OnClick(() => Close(Result.NeverReview));
        inquiryButton.OnClick(() => Close(Result.Inquiry));
    }
}
