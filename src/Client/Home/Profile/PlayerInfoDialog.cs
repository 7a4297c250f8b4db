/*
 * Shows the player's profile and opens the dialogs that change the name, the comment and the
 * favourite style. DialogPrepare fills in everything from the argument, except the style picture,
 * which comes from the player data store. DialogStart connects the buttons. Each change goes
 * through Edit, which after a confirmed answer reads the store again and redraws only the texts
 * and the picture. The master level popup is part of this dialog and is closed whenever the player
 * moves on.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>The player's profile. Name, comment and favourite style are changed from here.</summary>
[DialogManifest("Home/PlayerInfoDialog")]
public sealed class PlayerInfoDialog : DialogBase<PlayerInfoDialog, PlayerInfoDialog.Argument>
{
    /// <summary>
    /// The profile to show. The store should hold the same one already, because the favourite style
    /// is read from there and not from this record.
    /// </summary>
    public sealed record Argument(PlayerDetailResult playerDetailResult);

    const string EXP_GAUGE_LABEL_PREFIX = "あと ",
        MAX_RANK_EXP_GAUGE_LABEL = "MAX";

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    StyleThumbnailFactory styleFactory = null!;

    public StandardButton closeButton = null!,
        nameBoxButton = null!,
        nameEditButton = null!,
        commentBoxButton = null!,
        commentEditButton = null!,
        styleIconButton = null!;

    /// <summary>Lies behind everything; a tap closes the master level's popup.</summary>
    public StandardButton dialogButton = null!;
    public RectTransform styleTransform = null!;
    public Text playerName = null!,
        comment = null!,
        commentHint = null!,
        playerID = null!,
        rank = null!,
        expToNextRankText = null!,
        totalCombatPower = null!;
    public Gauge expGauge = null!;

    /// <summary>In the order of <see cref="MasterLevelDetail.WeaponType"/>.</summary>
    public MasterLevelButton[] masterLevelButtons = [];
    public MasterLevelDetail masterLevelDetail = null!;

    /// <summary>
    /// Looks the profile up at each use, so after a change it gives the store's new values and not
    /// those the dialog was opened with.
    /// </summary>
    PlayerDetail Stored => playerDataStore.PlayerDetailResult.Detail;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PlayerInfoDialog>(
            "プロフィール",
            d =>
            {
                // Makes one button per weapon type in ascending order of the enum values, so that
                // a button's index equals its type.
                d.masterLevelButtons = Array.ConvertAll(Enum.GetValues<MasterLevelDetail.WeaponType>(), MasterLevelButton.Build);
                d.playerName = Label.Of(Theme.Name with { Size = TextSize.Heading }).Typed();
                d.comment = Label.Of(Theme.Body).Typed().Wrapping().Aligned(TextAlignment.MiddleLeft);
                d.commentHint = Label.Remark("まだ書かれていません。").Filling();
                // The hint lies inside the comment's own area and takes the place of the text
                // while there is none.
                d.comment.With(d.commentHint);
                d.rank = Label.Of(Theme.Title with { Size = TextSize.Heading }).Centered().Filling(10, 0, 10);
                // Ten buttons in two rows of five: SWORD to BOW above, SPEAR to STAFF below.
                var levels = Stack.Column(
                    Theme.NarrowGap,
                    Stack.Shared(Theme.NarrowGap, [.. d.masterLevelButtons[..5]]),
                    Stack.Shared(Theme.NarrowGap, [.. d.masterLevelButtons[5..]])
                );
                // The master level popup comes last and is placed loose, outside the column's
                // flow, so that opening it doesn't move the other parts.
                UiPart[] parts =
                [
                    Stack.Row(
                        Theme.WideGap,
                        d.styleIconButton = Favourite(d.styleTransform = HomeParts.ThumbnailPlace()),
                        Stack
                            .Column(
                                Theme.Gap,
                                Editable(d.playerName, 72, out d.nameBoxButton, out d.nameEditButton),
                                Row.Pair("プレイヤーID", out d.playerID)
                            )
                            .Wide(0)
                            .Growing()
                    ),
                    Stack.Column(0, Label.Remark("ひとこと"), Editable(d.comment, 96, out d.commentBoxButton, out d.commentEditButton)),
                    Frame.Inset(
                        Stack.Row(
                            Theme.Gap,
                            Label.Remark("ランク").Wide(70),
                            Skin.RankSeal.Make(d.rank),
                            Stack
                                .Column(0, Row.Pair("次のランクまで", out d.expToNextRankText), d.expGauge = Gauge.Make(Theme.Gold))
                                .Wide(0)
                                .Growing()
                        ),
                        Frame.Divider(),
                        Row.Pair("総合力", out d.totalCombatPower).Padded(0, Theme.NarrowGap)
                    ),
                    Section.Of("マスターレベル", levels),
                    d.closeButton = Buttons.Plain("閉じる"),
                    d.masterLevelDetail = MasterLevelDetail.Build().Loose().At(Pin.Bottom, 0, 420),
                ];
                return parts;
            },
            width: 690,
            titled: (d, _) => d.dialogButton = d.DialogRect.GameObject.Add<StandardButton>()
        );

    static StandardButton Favourite(RectTransform place) =>
        Buttons
            .Make(
                Skin.RowChosen,
                Skin.RowPressed,
                null,
                4,
                place.At(Pin.Top, 0, 12),
                Label.Small("お気に入り").Centered().Wide(140).At(Pin.Bottom, 0, 10)
            )
            .Sized(156, 180);

    /// <summary>
    /// Gives a field and a button beside it, because a tap on either is to open the same dialog.
    /// DialogStart connects both to one handler.
    /// </summary>
    static RowLayout Editable(Text text, float height, out StandardButton box, out StandardButton edit) =>
        Stack.Row(
            Theme.NarrowGap,
            box = Buttons.Make(Skin.Field, Skin.Field, null, 0, text.Filling(18, 6, 18, 6)).Sized(0, height).Growing(),
            edit = Buttons.Plain("変更").Compact("EditButton").Wide(108)
        );

    public override bool ClosableOnBackgroundTouch => true;

    /// <summary>
    /// Rank, experience, combat power and master levels are set only here, as none of the dialogs
    /// opened from the profile is followed by a redraw of them.
    /// </summary>
    protected override void DialogPrepare(Argument argument)
    {
        var result = argument.playerDetailResult;
        ShowTexts(result.Detail);
        playerID.Value = result.Detail.PlayerId.Grouped();
        rank.Value = $"{result.Detail.Rank}";
        totalCombatPower.Value = result.TotalCombatPower.Grouped();
        PrepareExpGauge(result.Detail.Rank, result.Detail.TotalExp);
        SetUpMasterLvButtons(result.MasterLevel, result.MasterLevelExp);
        SetStyleThumbnail();
        // The popup starts hidden, and only a tap on a weapon type shows it.
        masterLevelDetail.Close();
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(Close);
        // This button covers the whole dialog area behind the other parts, so a tap beside them
        // puts the popup away.
        dialogButton.Silent().OnClick(masterLevelDetail.Close);
        nameBoxButton.OnClick(OpenPlayerNameDialog);
        nameEditButton.OnClick(OpenPlayerNameDialog);
        commentBoxButton.OnClick(OpenPlayerCommentDialog);
        commentEditButton.OnClick(OpenPlayerCommentDialog);
        // The style dialog takes no argument, hence the default Unit.
        styleIconButton.OnClick(() => Edit<PlayerStyleListDialog, Unit>(default));
    }

    /// <summary>
    /// Called at the start and again after each change. A missing name or comment becomes an empty
    /// text, and an empty comment brings up the hint.
    /// </summary>
    void ShowTexts(PlayerDetail detail)
    {
        playerName.Value = detail.NickName ?? "";
        comment.Value = detail.Comment ?? "";
        commentHint.GameObject.SetActive(comment.Value.Length == 0);
    }

    /// <summary>
    /// Experience is a running total, and so are the table's entries. With 1000 for this rank, 1500
    /// for the next and a total of 1200, the text says 300 to go and the gauge stands at 200 / 500
    /// = 0.4.
    /// </summary>
    void PrepareExpGauge(int rank, int totalExp)
    {
        // No entry for the next rank means the highest rank: the text reads "MAX", the gauge is
        // full, and the current rank's entry isn't needed.
        if (PlayerExpTableContainer.Get(rank + 1) is not { exp: var next })
        {
            expToNextRankText.Value = MAX_RANK_EXP_GAUGE_LABEL;
            expGauge.Value = 1;
            return;
        }
        // Below the highest rank, the current rank must have an entry too.
        int current = PlayerExpTableContainer.Get(rank)!.exp;
        expToNextRankText.Value = EXP_GAUGE_LABEL_PREFIX + (next - totalExp).Grouped();
        // The cast comes before the division. Whole numbers would give 0 all the way to the next
        // rank.
        expGauge.Value = (float)(totalExp - current) / (next - current);
    }

    /// <summary>
    /// Pairs each weapon's level and points in the order of WeaponType, from Ken for SWORD to Tue
    /// for STAFF. The position alone links a pair to its button and to the type that the popup
    /// shows, so a swapped line would show one weapon's level under another's icon.
    /// </summary>
    void SetUpMasterLvButtons(MasterLevel level, MasterLevelExp exp)
    {
        (int Level, int Points)[] kinds =
        [
            (level.Ken, exp.Ken),
            (level.Taiken, exp.Taiken),
            (level.Ono, exp.Ono),
            (level.Shouken, exp.Shouken),
            (level.Yumi, exp.Yumi),
            (level.Yari, exp.Yari),
            (level.Juu, exp.Juu),
            (level.Konbou, exp.Konbou),
            (level.Taijutsu, exp.Taijutsu),
            (level.Tue, exp.Tue),
        ];
        // The loop variables are new in each round, so every click handler keeps its own index and
        // values.
        foreach (var (i, kind) in kinds.Index())
        {
            masterLevelButtons[i].SetMasterLevel(kind.Level);
            masterLevelButtons[i].OnClick(() => masterLevelDetail.Display((MasterLevelDetail.WeaponType)i, kind.Level, kind.Points));
        }
    }

    void SetStyleThumbnail()
    {
        // Removes the former picture first, since this runs again after each change and the new
        // one would otherwise be added to it.
        styleTransform.DestroyChildren();
        styleFactory.Initialize(Thumbnails.I.StyleThumbnail128x128);
        // If the player's styles don't include the favourite, the place stays empty.
        if (playerDataStore.StyleList.Find(style => style.StyleId == Stored.FavoriteStyleId) is { } favourite)
            styleFactory.CreateWithPlayerData(favourite, styleTransform);
    }

    /// <summary>
    /// Starts from the name on screen, which ShowTexts keeps equal to the stored one and which is
    /// never null.
    /// </summary>
    void OpenPlayerNameDialog() => Edit<PlayerNameDialog, TextInputDialog.Argument>(new() { InitialInput = playerName.Value });

    void OpenPlayerCommentDialog() => Edit<PlayerCommentDialog, TextInputDialog.Argument>(new() { InitialInput = comment.Value });

    /// <summary>Each of these dialogs answers true once the store holds the changed profile.</summary>
    void Edit<TDialog, TArgument>(TArgument argument)
        where TDialog : DialogBase
    {
        // The popup would otherwise still be open when the player comes back from the other
        // dialog.
        masterLevelDetail.Close();
        // An answer of false, for a dialog left without a change, is dropped and nothing is
        // redrawn. The subscription ends with this dialog, so a late answer can't write to texts
        // that are gone.
        dialogManager
            .OpenDialogAsObservable<TDialog, TArgument, bool>(argument)
            .Where(static isChanged => isChanged)
            .Subscribe(_ =>
            {
                ShowTexts(Stored);
                SetStyleThumbnail();
            })
            .AddTo(UntilClosed);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        masterLevelDetail.Close();
    }

    /// <summary>
    /// Fetches the profile first and takes the argument from the store only on success, so on
    /// failure the dialog isn't given one.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        playerDataAction.GetPlayerDetailResult().OnSuccess(_ => callback(new(playerDataStore.PlayerDetailResult)));
}
