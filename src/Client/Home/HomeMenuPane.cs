using Orvane.Flux;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;
using R3;
using static Orvane.WebAssetDialog;

namespace Orvane.Home;

/// <summary>The home menu.</summary>
[PaneManifest(nameof(HomeMenuPane), "Home")]
public sealed class HomeMenuPane : PaneBase<HomeMenuPane>
{
    [Inject]
    SocialAction socialAction = null!;

    [Inject]
    InformationAction informationAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public StandardButton characterListButton = null!,
        styleEpisodeButton = null!,
        playerInfoButton = null!,
        itemButton = null!,
        optionButton = null!,
        dataCoordinationButton = null!;
    public StandardButton helpButton = null!,
        inquiryButton = null!,
        termsOfServiceButton = null!,
        licensesButton = null!,
        creditButton = null!,
        titleButton = null!;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override Footer.Mode FooterMode => Footer.Mode.Down;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.HOME_MENU;

    public override Action? OnBack() => () => PaneManager!.ChangePane<HomeTopPane>();

    protected override void OnCreated()
    {
        dataCoordinationButton.OnClick(async () => await socialAction.Link());
        characterListButton.OnClick(() => PaneManager!.ChangePane<CharacterListPane>());
        styleEpisodeButton.OnClick(() => PaneManager!.ChangePane<StyleListEpisodePane>());
        playerInfoButton.OnClick(OpenPlayerInfoDialog);
        itemButton.OnClick(OpenMenuItemDialog);
        optionButton.OnClick(OpenOptionDialog);
        helpButton.OnClick(() => informationAction.OpenInformationDialog(PageType.Help));
        inquiryButton.OnClick(() => informationAction.OpenInquiryDialog(0));
        termsOfServiceButton.OnClick(() => informationAction.OpenInformationDialog(PageType.ServiceTerm));
        licensesButton.OnClick(() => informationAction.OpenInformationDialog(PageType.Rights));
        creditButton.OnClick(() => informationAction.OpenInformationDialog(PageType.Credit));
        titleButton.OnClick(() => viewManager.ChangeView<TitleTopView>());
    }

    public void OpenPlayerInfoDialog() =>
        playerDataAction
            .GetPlayerDetailResult()
            .OnSuccess(_ => dialogManager.OpenDialog<PlayerInfoDialog, PlayerInfoDialog.Argument>(new(playerDataStore.PlayerDetailResult)))
            .IfRefusedShowError();

    public void OpenMenuItemDialog() =>
        dialogManager
            .OpenDialogAsObservable<MenuItemDialog, Unit, MenuItemDialog.OnCloseAction>(default)
            .Subscribe(action =>
            {
                if (action == MenuItemDialog.OnCloseAction.CHANGE_ITEM_DETAIL_PANE)
                    PaneManager!.ChangePane<HomeItemListPane>();
                else if (action == MenuItemDialog.OnCloseAction.CHANGE_ITEM_SELL_PANE)
                    PaneManager!.ChangePane<HomeItemSellPane>();
            })
            .AddTo(this);

    public void OpenOptionDialog() =>
        dialogManager
            .OpenDialogAsObservable<OptionSetUpDialog, Unit, OptionSetUpDialog.Result?>(default)
            .Subscribe(result =>
            {
                if (result is { OnCloseAction: OptionSetUpDialog.OnCloseAction.TO_TITLE_AFTER_DATA_DELETE })
                    viewManager.ChangeView<TitleTopView, TitleTopView.Argument>(
                        new() { AssetBundlesToBeRestored = result.AssetBundlesToRestore }
                    );
                else if (result is { OnCloseAction: OptionSetUpDialog.OnCloseAction.TO_HOME })
                    PaneManager!.ChangePane<HomeTopPane>();
            })
            .AddTo(this);

    protected override void PanePrepare()
    {
        base.PanePrepare();
        HomeParts.RaiseCamera();
    }

    internal static GameObject Build()
    {
        var root = Screens.Sheet(nameof(HomeMenuPane));
        var pane = root.Add<HomeMenuPane>();
        return pane.With(
            HomeParts.Shade(),
            SafeAreaCanvas.Around(
                Group(
                    476,
                    pane.characterListButton = Entry(Skin.People, "キャラ一覧"),
                    pane.styleEpisodeButton = Entry(Skin.Story, "エピソード"),
                    pane.playerInfoButton = Entry(Skin.Medal, "プロフィール"),
                    pane.itemButton = Entry(Skin.Bag, "アイテム"),
                    pane.optionButton = Entry(Skin.Settings, "オプション"),
                    pane.dataCoordinationButton = Entry(Skin.Lock, "データ連携")
                ),
                Group(
                    136,
                    pane.helpButton = Entry(Skin.Help, "ヘルプ"),
                    pane.inquiryButton = Entry(Skin.Mail, "お問い合わせ"),
                    pane.termsOfServiceButton = Entry(Skin.Mission, "利用規約"),
                    pane.licensesButton = Entry(Skin.Information, "権利表記"),
                    pane.creditButton = Entry(Skin.Star, "クレジット"),
                    pane.titleButton = Entry(Skin.Home, "タイトルへ")
                )
            )
        ).GameObject;
    }

    static RectTransform Group(float above, params ReadOnlySpan<UiPart> entries)
    {
        var grid = Stack.Free("Entries", entries).Sized(676, 320).At(0.5f, 0, 0, above);
        for (int i = 0; i < grid.ChildCount; i++)
            grid.Child(i).Rect.Hang(0.5f, 1, (i % 3 - 1) * 226, -(i / 3) * 164, 214, 152);
        return grid;
    }

    static StandardButton Entry(SkinPiece icon, string text) =>
        Buttons
            .Make(
                Skin.PlainButton,
                Skin.PlainButtonPressed,
                null,
                5,
                icon.Make().Sized(70, 70).At(0.5f, 1, 0, -16),
                Label.Of(Theme.Heading with { Size = TextSize.Body }, text, TextAlignment.MiddleCenter).Sized(186, 36).At(0.5f, 0, 0, 20)
            )
            .Named(text);
}
