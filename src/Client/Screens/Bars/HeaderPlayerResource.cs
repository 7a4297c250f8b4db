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
        var store = playerDataStore;
        Observable
            .Merge(store.PlayerTotalCoin, store.PlayerAurum, store.PlayerStamina, store.PlayerMaxStamina)
            .Where(static _ => !TutorialProgress.IsTutorial())
            .Subscribe(_ => Refresh())
            .AddTo(this);
        this.Watch(static _ => TutorialProgress.Current).Subscribe(_ => Refresh()).AddTo(this);

        jewelButton.OnClick(() => shopHelper.OpenShopDialog(ShopType.Jewel));
        staminaButton.OnClick(OpenStaminaShop);
    }

    /// <summary>During the tutorial the amounts change only with the step, and the jewels are those that its quests have given.</summary>
    void Refresh()
    {
        int jewels = TutorialProgress.Current switch
        {
            TutorialConstant.Sequence.QUEST_2 => 50,
            TutorialConstant.Sequence.HOME_4 => 150,
            _ => playerDataStore.PlayerTotalCoin.Value,
        };
        Show(jewel, jewels);
        Show(aurum, playerDataStore.PlayerAurum.Value);
        stamina.Set(playerDataStore.PlayerStamina.Value, playerDataStore.PlayerMaxStamina.Value);
    }

    static void Show(Text label, int amount) => label.Value = amount.Grouped();

    void OpenStaminaShop()
    {
        if (playerDataStore.PlayerStamina.Value != playerDataStore.PlayerMaxStamina.Value)
            shopHelper.OpenShopDialog(ShopType.Stamina);
        else
            dialogManager.OpenMessage("", "スタミナが満タンのため、回復できません。", "閉じる");
    }
}
