/*
 * Keeps the header's figures in step with the player's data and opens the shops from its buttons.
 * Once started, it subscribes to coins, stamina and aurum, and ties the subscriptions to the
 * component. During the tutorial, stamina and aurum updates are dropped, and the jewel label shows
 * fixed amounts instead of the stored coins.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Shop;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>The player's jewels, money and stamina, with the buttons that open their shops.</summary>
public sealed class HeaderPlayerResource : Component
{
    /// <summary>
    /// 12345 becomes 12,345 in a culture that groups with commas, and zero still shows as 0.
    /// </summary>
    const string AMOUNT = "{0:#,0}";

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ShopHelper shopHelper = null!;

    public Text jewel = null!,
        aurum = null!;
    public StaminaText stamina = null!;
    public StandardButton jewelButton = null!,
        staminaButton = null!;

    protected override void OnStarted()
    {
        ShowTutorialJewels();
        playerDataStore
            .PlayerTotalCoin.Subscribe(coins =>
            {
                // Asked at each update, so the real amount appears with the first one after the
                // tutorial.
                if (TutorialManager.IsTutorial())
                    ShowTutorialJewels();
                else
                    Show(jewel, coins);
            })
            .AddTo(this);
        // Pairs the latest two values; nothing is shown until both streams have delivered one.
        playerDataStore
            .PlayerStamina.CombineLatest(playerDataStore.PlayerMaxStamina, static (now, most) => (now, most))
            .Where(static _ => !TutorialManager.IsTutorial())
            .Subscribe(pair => stamina.Set(pair.now, pair.most))
            .AddTo(this);
        playerDataStore.PlayerAurum.Where(static _ => !TutorialManager.IsTutorial()).Subscribe(money => Show(aurum, money)).AddTo(this);

        jewelButton.OnClick(() => shopHelper.OpenShopDialog(ShopType.Jewel));
        staminaButton.OnClick(OpenStaminaShop);
    }

    /// <summary>The tutorial gives its rewards before the server does.</summary>
    void ShowTutorialJewels()
    {
        // When neither step matches, the label keeps its text.
        if (TutorialManager.IsTutorial(TutorialConstant.Sequence.QUEST_2))
            Show(jewel, 50);
        else if (TutorialManager.IsTutorial(TutorialConstant.Sequence.HOME_4))
            Show(jewel, 150);
    }

    static void Show(Text label, int amount) => label.Value = string.Format(AMOUNT, amount);

    void OpenStaminaShop()
    {
        // Both values are read at the tap; only when they are equal does the notice replace the
        // shop.
        if (playerDataStore.PlayerStamina.Value != playerDataStore.PlayerMaxStamina.Value)
            shopHelper.OpenShopDialog(ShopType.Stamina);
        else
            dialogManager.OpenDialog<OKDialog, OKDialog.Argument>(
                new()
                {
                    body = "スタミナが満タンのため、回復できません",
                    buttonLabel = "閉じる",
                    onSubmit = static () => { },
                }
            );
    }
}
